/*
 * Shows the table's name, round and dealer on the room's page, and builds a drawer with further
 * figures and buttons. `Init` places the elements in the shared slots and takes the figures from
 * `totals`; `Reset` then marks the page with the joined table and brings hidden buttons back.
 * Whether the buttons are hidden is kept as a class on the main container, which the methods here
 * set and read. The drawer opens and closes through `sidePanels`, under one name.
 */
import { format } from '../../common/format';
import { PostToTop } from '../../common/frames';
import type { Child } from '../../common/jsx';
import { InflateOnlinePeople } from '../../common/numbers';
import { view } from '../../common/session';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { SetText, Text } from '../../common/Text';
import { main } from '../../frame/main';
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { IconButton } from '../../ui/IconButton';
import { DealerNameOf } from '../../ui/tableNames';
import { SetShown } from '../../ui/tapShield';
import type { TableTotals } from '../bet/TableTotals';
import { IsSideDocked, Layout } from '../layouts';
import { SetOn, SetPressed } from '../marks';
import { PanelHead } from '../PanelHead';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { slots } from '../slots';
import { IsRoomAlone, thisRoom } from '../thisRoom';
import { VerifyBox } from './VerifyBox';

/**
 * The key under which `BuildPanel` registers the drawer. Opening, closing and toggling must use
 * the same one.
 */
const NAME = 'info';
/**
 * The class is itself the state: `ToggleButtons` and `ResponsiveView` read it back, so no field
 * has to be kept in step with it.
 */
const HIDDEN = 'js_btnHidden';

interface InfoOptions {
  totals: TableTotals;
  /** The words before the table's number. */
  RoomName(group: GroupRecord): TextID;
  /** The game's own `InfoRow`s and sections, built for the present layout. */
  Details?(): Child;
  /** What stands between the shoe and the round, where it is not a slash. */
  Separator?(): string;
  /** The room has the video verification box. */
  bVerify?: boolean;
}

/**
 * A text ID is wrapped in `Text`, while a ready element is placed as it is, for titles that are
 * more than one text.
 */
export function InfoRow({ title, children }: { title: TextID | HTMLElement; children?: Child }) {
  return (
    <div class="info-row">
      <span class="dim">{title instanceof HTMLElement ? title : <Text id={title} />}</span>
      <b>{children}</b>
    </div>
  );
}

/** Where the player sits: the table's name, the round and the dealer, with a panel of further figures and buttons. */
export class InfoPanel implements RoomModule {
  /**
   * Stays undefined unless the room asks for it, so each use has to allow for its absence.
   */
  private readonly verify?: VerifyBox;
  /**
   * One element that moves between two slots: `PortraitBtnHide` prepends it elsewhere, which takes
   * it out of its former place.
   */
  private readonly hideButton = (
    <IconButton
      id="btnHidden"
      class="glass"
      icon="eye-off"
      name="room_hide_buttons"
      onClick={() => this.ToggleButtons()}
    />
  );

  /** With the video off, the board may take more of its place. */
  private readonly modeButton: HTMLElement = (
    <IconButton
      id="diantou_switch_btn"
      class="glass"
      icon="fullscreen"
      name="room_large_board"
      onClick={() => SetPressed(this.modeButton, main.container.classList.toggle('switchmode'))}
    />
  );

  constructor(private readonly options: InfoOptions) {
    if (options.bVerify) this.verify = new VerifyBox();
  }

  Init(): void {
    const { totals, RoomName } = this.options;
    const roomName = <span class="ellipsis" />;
    totals.Watch((group) => SetText(roomName, RoomName(group)));
    slots.header.prepend(
      <h1 id="roominfo-box-areaname-value" class="room-name">
        {roomName}
        {totals.Figure((group) => gData.GetGroupTableSort(group), 'gameName')}
      </h1>,
    );
    slots.labels.prepend(
      <div class="pill room-round">
        <span class="ellipsis">{totals.Figure(DealerNameOf, 'roominfo-box-dealername-value')}</span>
        <Text id="room_round" class="dim" />
        {totals.Figure((group) => group.gameNoRound, 'gameRound')}
      </div>,
    );
    // The button is a field, so running `Init` again moves the same element and does not add a
    // second one.
    slots.tools.append(this.modeButton);
    slots.moreTools.append(this.hideButton);
    if (thisRoom.bMusic)
      slots.moreTools.append(
        <IconButton
          id="openMusicBtn"
          class="glass"
          icon="music"
          name="room_music"
          onClick={WithSound(Effect.Open, () => PostToTop('SoundsAction', { action: 'ShowMusicBox' }))}
        />,
      );
    // The button goes among the drawer's tools, but the box itself goes to the overlay, outside
    // the drawer.
    if (this.verify) {
      slots.moreTools.append(this.verify.button);
      slots.overlay.append(this.verify.element);
    }
    this.BuildPanel();
  }

  /**
   * Without a joined group nothing changes: the container keeps its former data and the buttons
   * stay as they were.
   */
  Reset(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    const { classList, dataset } = main.container;
    Object.assign(dataset, { game: group.gameID, group: group.groupID, grouptype: group.groupType });
    // With no other table to go to, the ways to one are put away.
    classList.toggle('onlymode', IsRoomAlone() && gData.GetVisibleGroups(group.gameID).length < 2);
    this.verify?.CloseVerifyFunc();
    // Buttons hidden at the former table would otherwise stay hidden at this one.
    this.PortraitBtnHide('Show');
  }

  /**
   * Hiding is offered in portrait only. On a turn to landscape the hide button disappears, so
   * hidden buttons must come back at once, or there would be no way to reach them.
   */
  ResponsiveView(): void {
    this.hideButton.hidden = !view.bPortrait;
    if (!view.bPortrait && main.container.classList.contains(HIDDEN)) this.PortraitBtnHide('Show');
  }

  /** Clears the video of the room's buttons and of the top window's, or brings them back. */
  PortraitBtnHide(action: 'Show' | 'Hide'): void {
    main.container.classList.toggle(HIDDEN, action === 'Hide');
    SetPressed(this.hideButton, action === 'Hide');
    // This button alone stays on the video, as the way back.
    (action === 'Hide' ? slots.tools : slots.moreTools).prepend(this.hideButton);
    // The page's own state is already set by now; only the messages to the top window are held
    // back while the room is not showing.
    if (!main.showNow) return;
    PostToTop('AudioBtnAction', { action });
    PostToTop(Layout().bHidesSettings ? 'SetBtnAction' : 'NewsAction', { action });
  }

  private ToggleButtons(): void {
    // Read before anything changes. With the class absent `bHide` is true, so the closing sound
    // plays and "Hide" is passed on; with it present, the reverse.
    const bHide = !main.container.classList.contains(HIDDEN);
    PlaySound(bHide ? Effect.Close : Effect.Open);
    sidePanels.CloseTipList?.();
    sidePanels.Close(NAME);
    this.PortraitBtnHide(bHide ? 'Hide' : 'Show');
  }

  private BuildPanel(): void {
    const { totals, Details, Separator } = this.options;
    // Beside a docked side panel the button only opens, so a second press does not close the
    // drawer. Elsewhere it toggles.
    const Toggle = () => (IsSideDocked() ? sidePanels.Open(NAME) : sidePanels.Toggle(NAME));
    const button = (
      <IconButton
        id="table_info_btn"
        class="glass"
        icon="info"
        name="room_info"
        onClick={WithSound(Effect.Open, Toggle)}
      />
    );
    // `slots.moreTools` is placed inside the panel, so whatever is appended to that slot appears
    // in the drawer. With shoe 12, round 5 and no `Separator`, the first row reads "12 / 5".
    const panel = (
      <section id="table_info_box" class="room-panel">
        <PanelHead title="room_info" closeID="panelcontrol-box" onClose={() => sidePanels.Close(NAME)} />
        <div class="info-body scroll">
          {slots.moreTools}
          <InfoRow title="room_shoe_round">
            {totals.Figure(
              (group) => `${group.gameNo} ${Separator?.() ?? '/'} ${group.gameNoRound}`,
              'roominfo-box-gameno-gamenoround-value',
            )}
          </InfoRow>
          <InfoRow title="room_table_limit">
            {totals.Figure((group) => format(group.singleLimit, 2), 'taihong-box-title')}
          </InfoRow>
          <InfoRow title="room_players">
            {totals.Figure((group) => InflateOnlinePeople(group.userCount), 'thistableCount')}
          </InfoRow>
          {Details?.()}
        </div>
      </section>
    );
    // A tap on the video puts the tips away, or else the drawer.
    const PutAway = () => sidePanels.CloseTipList?.() || sidePanels.Close(NAME);
    // `PutAway` stops at the tips if `CloseTipList` reports that it closed them, which leaves the
    // drawer for the next tap. If there is no such function, the drawer closes directly.
    const mask = <div id="menuMask" onClick={WithSound(Effect.Close, PutAway)} />;
    slots.scene.append(mask);
    slots.sideTabs.append(button);
    slots.side.append(panel);
    // Panel, mask and button change together here. Code that wants the drawer open or closed
    // should go through `sidePanels`, which is given this function.
    const SetOpen = (bOpen: boolean) => {
      SetShown(panel, bOpen);
      SetOn(mask, bOpen);
      SetPressed(button, bOpen);
    };
    sidePanels.Add(NAME, SetOpen, { bHome: true });
  }
}
