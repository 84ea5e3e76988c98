/*
 * Shows a table's roads in a cell and lets the player ask what the next win would add to them. The
 * owner calls Shows to learn whether the roads are current and SetHistory to pass a record, which
 * keeps or replaces the board and returns the drawing steps for the owner to run. Zoom, width and
 * liveliness reach a board only when it is made, so a press that changes the zoom swaps the whole
 * board through Rebuild and draws it at once.
 */
import type { IconName } from '../../../art/Icon';
import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import type { HistoryData } from '../../../protocol/serverMessage';
import { AskMarks } from '../../../roads/AskMarks';
import { StepsOf } from '../../../roads/Board';
import type { Side } from '../../../roads/families';
import type { TextID } from '../../../texts/texts';
import { IconButton } from '../../../ui/IconButton';
import { MarkChosen } from '../../screen/Choice';
import type { CellBoard, CellRoadsDefinition, RoadView, RoadZoom } from '../CellDefinition';
import type { Step } from './LazyView';

/** A cell's roads, with the ask buttons and, in a slot, the switches. */
export class CellRoads {
  readonly element: HTMLElement;
  private readonly paper = <div class="multi-paper" />;
  private readonly askMarks: AskMarks[] = [];
  private readonly zoomButtons = new Map<RoadZoom, HTMLElement>();
  private board?: CellBoard;
  private history?: HistoryData;
  private view?: RoadView;
  private bNarrow = false;
  private zoom?: RoadZoom;
  /** In a list the roads are plain pictures until the player first asks one. */
  private bLively: boolean;
  /** What the player has asked of roads that were still to be drawn. */
  private askedEarly?: Side;

  constructor(
    private readonly definition: CellRoadsDefinition,
    private readonly cellID: string,
    bSlot: boolean,
  ) {
    this.bLively = bSlot;
    this.element = (
      <div id={`${cellID}_cardroadBox`} class="multi-roads">
        {this.paper}
        {bSlot && definition.switches && this.Switches(definition.switches)}
        {bSlot && definition.tabs && this.Tabs(definition.tabs)}
        {this.AskButtons()}
      </div>
    );
  }

  /** The store replaces a road record and never changes one. */
  Shows(history: HistoryData, view: RoadView, bNarrow: boolean): boolean {
    return history === this.history && view === this.view && bNarrow === this.bNarrow;
  }

  SetHistory(history: HistoryData, view: RoadView, bNarrow: boolean): Step[] {
    // Compared before the new width and view are stored, or a change would go unseen and the old
    // board would stay.
    const bSame = view === this.view && bNarrow === this.bNarrow;
    this.bNarrow = bNarrow;
    const board = bSame && this.board ? this.board : this.SetBoard(view);
    // Noted before the steps have run, so Shows already answers true while the drawing is under
    // way.
    this.history = history;
    for (const marks of this.askMarks) marks.Draw(history);
    const steps = StepsOf(board, history);
    const side = this.askedEarly;
    this.askedEarly = undefined;
    // The waiting question goes last, when the roads it adds to are drawn, and it was cleared
    // above so that it is asked once.
    return side === undefined ? steps : [...steps, () => board.Ask?.(side)];
  }

  private SetBoard(view: RoadView): CellBoard {
    this.view = view;
    this.board = this.definition.Board(view, { zoom: this.zoom, bNarrow: this.bNarrow, bLively: this.bLively });
    this.paper.replaceChildren(this.board.element);
    return this.board;
  }

  private AskButtons() {
    const { asks } = this.definition;
    if (!asks) return undefined;
    return (
      <div class="multi-asks">
        {asks.buttons.map(({ name, side, text, tone }) => {
          const marks = new AskMarks(asks.family, side);
          this.askMarks.push(marks);
          const Ask = WithSound(Effect.AskRoad, () => this.Wenlu(side));
          return (
            <button type="button" id={`${this.cellID}_${name}`} class={`tone-${tone}`} onClick={Ask}>
              <Text id={text} />
              {marks.element}
            </button>
          );
        })}
      </div>
    );
  }

  /** "Wen lu" is to ask the road: what would it be if `side` won next? */
  private Wenlu(side: Side): void {
    // The first ask in a list swaps the plain board for a lively one. With no board yet, Rebuild
    // does nothing and the first SetHistory makes a lively one.
    if (!this.bLively) {
      this.bLively = true;
      this.Rebuild();
    }
    // Before the first record there is no board; the side is kept, and a second early press
    // replaces the first.
    if (this.board) this.board.Ask?.(side);
    else this.askedEarly = side;
  }

  private Rebuild(): void {
    if (this.view) this.SetBoard(this.view).Draw(this.history);
  }

  private Switches(kinds: NonNullable<CellRoadsDefinition['switches']>) {
    const Switch = (suffix: string, icon: IconName, name: TextID, OnClick: () => void) => (
      <IconButton id={`${this.cellID}_${suffix}`} icon={icon} name={name} onClick={WithSound(Effect.Button, OnClick)} />
    );
    // The class sits on the paper, which outlives its boards, so the points need no rebuild and
    // stay on through a zoom.
    const points = Switch('zhuRoadSwitchBtn', 'cards', 'multi_points', () =>
      points.classList.toggle('on', this.paper.classList.toggle('points')),
    );
    // Both buttons are made whatever `kinds` holds, but only the listed ones are placed.
    this.zoomButtons
      .set(
        'big',
        Switch('bigRoadSwitchBtn', 'zoom-in', 'multi_zoom_big', () => this.ToggleZoom('big')),
      )
      .set(
        'derived',
        Switch('threeRoadSwitchBtn', 'grid', 'multi_zoom_derived', () => this.ToggleZoom('derived')),
      );
    return (
      <div class="multi-road-switches">
        {kinds.map((kind) => (kind === 'points' ? points : this.zoomButtons.get(kind)))}
      </div>
    );
  }

  private Tabs(tabs: NonNullable<CellRoadsDefinition['tabs']>) {
    const buttons: HTMLElement[] = tabs.map(({ name, text, zoom }, index) => {
      const Choose = () => {
        MarkChosen(buttons, buttons[index]);
        this.zoom = zoom;
        this.Rebuild();
      };
      return (
        <button type="button" id={`${this.cellID}_${name}`} onClick={Choose}>
          <Text id={text} />
        </button>
      );
    });
    // The zoom starts undefined, so the tab without one is marked at first.
    MarkChosen(buttons, buttons[tabs.findIndex(({ zoom }) => !zoom)]);
    return <div class="multi-asks multi-road-tabs">{buttons}</div>;
  }

  private ToggleZoom(zoom: RoadZoom): void {
    // A second press on 'big' goes back to no zoom, while 'derived' pressed during 'big' replaces
    // it, so at most one button is on.
    this.zoom = zoom === this.zoom ? undefined : zoom;
    for (const [kind, button] of this.zoomButtons) button.classList.toggle('on', kind === this.zoom);
    this.Rebuild();
  }
}
