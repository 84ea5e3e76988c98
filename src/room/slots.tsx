import { Fill } from '../common/jsx';
import { main } from '../frame/main';
import { IsSideDocked } from './layouts';

const Slot = (name: string) => <div class={['slot', `slot-${name}`]} />;

/**
 * The places of a room. A module appends its elements in `Init`; slots.css and its three sister sheets lay the slots
 * out. A slot itself lets taps through, and what is in it takes them.
 */
export const slots = {
  /** One line, 40dp high. Phones: the header bar, 130 to 460dp wide. Desktops: above `labels`, over the video. */
  header: Slot('header'),
  /** `.pill`s over the video's top left corner; they wrap. */
  labels: Slot('labels'),
  /** The countdown, in the video's top right corner. */
  timer: Slot('timer'),
  /** `.icon-btn.glass` buttons along the video's edge. Phones have room for five or six, tabs included. */
  tools: Slot('tools'),
  /** Buttons that are seldom needed, in the table information panel, where their names show. */
  moreTools: Slot('more-tools'),
  /** The buttons that open side panels: a tab row over a docked `side`, otherwise among the tools. */
  sideTabs: Slot('side-tabs'),
  /**
   * Side panels; each fills the slot and shows while it has the class "on". Docked it is a column,
   * `--side-column` wide; otherwise a drawer at the right (360dp, 320dp sideways) or an upright phone's lower half.
   */
  side: Slot('side'),
  /** Over the video: cards, dice, notices. Its elements place themselves. */
  scene: Slot('scene'),
  /** What the labels leave of the video: the dealt hands, whose cards take their size from it. */
  hands: Slot('hands'),
  board: Slot('board'),
  /** The chip rail and the bet buttons. */
  controls: Slot('controls'),
  roads: Slot('roads'),
  /** The settlement. It lies where no card and no bet does: over the roads, unless they are too small. */
  result: Slot('result'),
  /** The tips, which also leave the results and the chips free. */
  tips: Slot('tips'),
  /** A band over the roads, or over the video's foot where the roads are small. It leaves the board free. */
  strip: Slot('strip'),
  /** The whole room, above everything else: dialogs and wide panels. Its elements place themselves. */
  overlay: Slot('overlay'),
};

const toolbar = <div class="room-toolbar">{slots.tools}</div>;
const sideColumn = <aside class="room-side">{slots.side}</aside>;

/** Empties every slot and puts the room's frame into the container. */
export function BuildSlots(): void {
  for (const slot of Object.values(slots)) slot.replaceChildren();
  Fill(
    main.container,
    slots.header,
    <div class="room-stage">
      {slots.scene}
      {slots.hands}
      {slots.labels}
      {slots.timer}
      {toolbar}
    </div>,
    slots.board,
    slots.controls,
    slots.roads,
    sideColumn,
    slots.tips,
    slots.result,
    slots.strip,
    slots.overlay,
  );
}

export function ArrangeSlots(): void {
  const bDocked = IsSideDocked();
  main.container.classList.toggle('docked', bDocked);
  const home = bDocked ? sideColumn : toolbar;
  if (slots.sideTabs.parentNode !== home) home.prepend(slots.sideTabs);
}
