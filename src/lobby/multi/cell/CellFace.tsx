/*
 * Builds the inside of one betting cell and keeps it drawn. The constructor makes the roads, card
 * box, alert and video, but only lists the building steps in `parts`; each step puts a section in
 * place and registers its readouts through Add. From then on Draw hands the group record to the
 * registered readouts, while the roads are checked and fed apart from them, through
 * HasCurrentRoads and SetHistory. The form and the definition together decide, through Has, which
 * parts a cell gets.
 */
import { Icon } from '../../../art/Icon';
import { MayEnter } from '../../../betting/admission';
import { AbbreviateNumber } from '../../../common/format';
import { PostToTop, SendToGame } from '../../../common/frames';
import { type Child, Fill } from '../../../common/jsx';
import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { Stage } from '../../../protocol/gameID';
import { Protocol } from '../../../protocol/protocol';
import type { GroupRecord } from '../../../protocol/records';
import { Write } from '../../../roads/Figures';
import { gData } from '../../../store/gData';
import { CommissionSwitch } from '../../../ui/CommissionSwitch';
import { IconButton } from '../../../ui/IconButton';
import { Notice } from '../../../ui/Notice';
import { StageBadge } from '../../../ui/StageBadge';
import { TableName } from '../../../ui/tableNames';
import type { RoadView } from '../CellDefinition';
import { type CellPart, cellParts, type Form } from '../forms';
import type { LiveTable } from '../LiveTable';
import { multiVideo } from '../video/multiVideo';
import { VideoBox } from '../video/VideoBox';
import { BetZones } from './BetZones';
import { CardBox } from './CardBox';
import { CellButtons } from './CellButtons';
import { CellRoads } from './CellRoads';
import { Bettors, Counters, GoodRoadBadge, Payout, type Readout, Rounds, SideTotals } from './figures';
import type { Face, Step } from './LazyView';

/** What a cell is told by the list or the slot that holds it. */
export interface CellPlace {
  form: Form;
  /**
   * Asked anew at each check of the roads, so a changed choice is seen without building the cell
   * again.
   */
  RoadView(): RoadView;
  /** A slot's number, and its button to the first place. */
  marks?: { number: HTMLElement; setToTop: HTMLElement };
}

/** "100-20000" as "100-20K". */
const LimitText = (gameID: number): string =>
  gData
    .GetBetLimit(gameID)
    .data.split('-')
    .map((half) => AbbreviateNumber(Number.parseInt(half, 10)))
    .join('-');

/** All that is inside a betting cell. */
export class CellFace implements Face {
  readonly element = <div class="multi-face" />;
  readonly parts: readonly Step[];
  readonly video?: VideoBox;
  readonly alert: Notice;
  private readonly id: string;
  /**
   * Grows as the steps run: a part added after a Draw gets its figures only at the next one.
   */
  private readonly readouts: Readout[] = [];
  private readonly roads: CellRoads;
  private readonly cardBox: ReturnType<typeof CardBox>;
  private readonly tools = <div class="multi-tools" />;
  private readonly stage = <div class="multi-stage" />;

  constructor(
    cell: HTMLElement,
    private readonly table: LiveTable,
    private readonly place: CellPlace,
  ) {
    this.id = cell.id;
    this.roads = new CellRoads(table.definition.roads, this.id, place.form === 'slots');
    this.alert = new Notice(`${this.id}_alert`);
    this.cardBox = CardBox(this.id, table, this.Has('banner'));
    const zones = new BetZones(table, this.id, place.form);
    // The header must come first, because it puts the stage into the element. The steps for the
    // tools and the zones place things beside the stage, which does nothing while it has no
    // parent.
    this.parts = [
      () => this.AddHeader(),
      () => this.AddTools(),
      () => this.AddStage(),
      () => this.AddFooter(),
      // Last, because they take the room that is left and must not move under a finger.
      ...zones.rows.map((FillRow, row) => () => {
        // The first row brings the zones' box in between the stage and the footer, and the later
        // rows fill it there. With no zones for this form there are no rows, and the box is never
        // put in.
        if (row === 0) this.stage.after(this.Add(zones));
        FillRow();
      }),
    ];
    if (this.Has('video')) {
      this.video = new VideoBox(cell, table, {
        form: place.form,
        bZoom: this.Has('zoom'),
        bRefresh: this.Has('refresh'),
        bLine: this.Has('line'),
      });
    }
  }

  get bBehind(): boolean {
    return this.cardBox.bBehind;
  }

  Draw(group: GroupRecord): void {
    for (const readout of this.readouts) readout.Draw(group);
  }

  /**
   * The roads are narrow while the video is beside them, so a change of that also makes them out
   * of date.
   */
  HasCurrentRoads({ historyData }: GroupRecord): boolean {
    return this.roads.Shows(historyData, this.place.RoadView(), this.video?.bBeside ?? false);
  }

  SetHistory({ historyData }: GroupRecord): Step[] {
    return this.roads.SetHistory(historyData, this.place.RoadView(), this.video?.bBeside ?? false);
  }

  /** The form whose parts it has. */
  private get kind(): Form {
    // With 'list' in classicIn, a cell of a list has the parts of 'classic', but its zones still
    // go by place.form, which stays 'list'.
    const { form } = this.place;
    return this.table.definition.classicIn?.includes(form) ? 'classic' : form;
  }

  private Has(part: CellPart): boolean {
    const { kind } = this;
    const { moreParts, lessParts } = this.table.definition;
    // A part named in both moreParts and lessParts is left out. Both are read under the kind, so a
    // classic cell ignores what they hold for its place's form.
    return [...cellParts[kind], ...(moreParts?.[kind] ?? [])].includes(part) && !lessParts?.[kind]?.includes(part);
  }

  /** Keeps a part drawn from now on. */
  private Add(readout: Readout): HTMLElement {
    this.readouts.push(readout);
    return readout.element;
  }

  private AddHeader(): void {
    const { marks } = this.place;
    const badge = new StageBadge(this.id, { shuffling: 245, dealing: 54 });
    Fill(
      this.element,
      <header>
        {marks?.number}
        {this.Title()}
        {this.tools}
        {this.Add({ element: badge.element, Draw: (group) => badge.Draw(this.StageOf(group)) })}
      </header>,
      badge.timeBar,
      this.stage,
    );
  }

  private AddTools(): void {
    if (this.video) this.stage.before(this.video.element);
    Fill(
      this.tools,
      this.LimitButton(),
      this.place.marks?.setToTop,
      this.video?.button,
      this.Has('statistics') && this.StatisticsButton(),
      this.Has('enter') && (
        <button type="button" id={`${this.id}_enter`} class="multi-enter" onClick={() => this.OnTableClick()}>
          <Text id={87} />
        </button>
      ),
    );
  }

  /**
   * With bWaitsForCountdown, a list cell in the betting stage with a betTimeCount of 0 has the
   * badge of shuffling. Only the badge gets this copy; the stored record is untouched, and the
   * zones go by its real stage.
   */
  private StageOf(group: GroupRecord): GroupRecord {
    const bWaits = this.kind === 'list' && this.table.definition.bWaitsForCountdown;
    const bEarly = group.gameStage === Stage.Betting && group.betTimeCount === 0;
    return bWaits && bEarly ? { ...group, gameStage: Stage.Shuffling } : group;
  }

  private AddStage(): void {
    // Prepended, so that the roads come first even if a quick press on the statistics button,
    // added one step earlier, has already put its box in the stage.
    this.stage.prepend(this.roads.element);
    if (this.Has('shuffleCover')) this.stage.append(this.ShuffleCover());
    this.stage.append(this.Add(this.cardBox), this.alert.element);
  }

  private AddFooter(): void {
    const { id, table } = this;
    this.element.append(
      <footer>
        {table.definition.bPayout && this.Add(Payout(id, table))}
        {this.Has('counters') && this.Counts()}
        {table.definition.bCommission && this.Add(new CommissionSwitch(`${id}_commissionBtn`, table, this.alert))}
        {this.Add(new CellButtons(table, id, this.Has('repeat')))}
      </footer>,
    );
  }

  private OnTableClick(): void {
    const { gameID, groupID, group } = this.table;
    // Checked at the press, since the table may have gone or stopped admitting the player after
    // the button was built.
    if (!group || !MayEnter(group)) return;
    multiVideo.CloseMultiVideo();
    PostToTop('ChangeIFrame', { gameID });
    SendToGame(gameID, Protocol.JoinTable, { groupID });
    PostToTop('SetSideGameBtn', { gameID });
  }

  private Title(): Child {
    const round = <span id={`${this.id}_room-info`} />;
    const separator = this.place.form === 'slots' ? ' - ' : ' / ';
    return this.Add({
      element: (
        <div class="multi-title">
          <h3>
            <TableName id={`${this.id}_room-name`} text={this.table.text} number={this.table.number} />
          </h3>
          <small>
            {round}
            {this.Has('bettors') && this.Add(Bettors(this.id))}
            {this.Has('goodRoad') && this.table.definition.bGoodRoads && this.Add(GoodRoadBadge(this.id))}
          </small>
        </div>
      ),
      // Game 3, round 12 reads "3 - 12" in a slot and "3 / 12" elsewhere. The name and number of
      // the table are read once, when the header is built.
      Draw: ({ gameNo, gameNoRound }) => Write(round, `${gameNo}${separator}${gameNoRound}`),
    });
  }

  private LimitButton(): Child {
    const { gameID } = this.table;
    // Without figures the button shows its words and Draw writes nothing; with them, the limit is
    // read afresh at each Draw.
    const figures = this.Has('limitFigures') ? <span class="limitTxt" /> : undefined;
    const Choose = WithSound(Effect.Open, () => PostToTop('MultipleAction', { action: 'LimitRequest', gameID }));
    return this.Add({
      element: (
        <button type="button" id={`${this.id}_room-limit`} class="multi-limit" onClick={Choose}>
          <Text id={13} class={figures && 'sr'} />
          {figures}
          <Icon name="down" />
        </button>
      ),
      Draw: () => figures && Write(figures, LimitText(gameID)),
    });
  }

  private Counts(): Child {
    const { definition } = this.table;
    // A classic cell falls back on the common counters when the definition has none for it, and it
    // goes without the count of rounds.
    const figures = (this.kind === 'classic' && definition.classicCounters) || definition.counters;
    return (
      <div class="multi-counts">
        {this.Add(Counters(this.id, figures))}
        {this.kind !== 'classic' && this.Add(Rounds(this.id, definition))}
      </div>
    );
  }

  private ShuffleCover(): HTMLElement {
    const element = <p id={`${this.id}_cardRoadCover`} class="multi-cover text_499" />;
    return this.Add({
      element,
      Draw: (group) => element.toggleAttribute('hidden', group.gameStage !== Stage.Shuffling),
    });
  }

  /** Most players never open the statistics, so they are built at the first press. */
  private StatisticsButton(): HTMLElement {
    const { id, table } = this;
    let box: HTMLElement | undefined;
    const Toggle = () => {
      // Built once, then only hidden and shown. `button` is declared further down, but exists by
      // the time of a press.
      box ??= this.stage.appendChild(this.Statistics());
      box.hidden = !button.classList.toggle('on');
      // The readouts just added have missed every earlier Draw, so the table's views are asked to
      // refresh now.
      table.Refresh();
    };
    const OnClick = this.place.form === 'slots' ? Toggle : WithSound(Effect.Button, Toggle);
    const button: HTMLElement = <IconButton id={`${id}_statisticsBtn`} icon="report" name={6610} onClick={OnClick} />;
    return button;
  }

  private Statistics(): HTMLElement {
    const { id, table } = this;
    const { definition } = table;
    const readouts =
      this.place.form === 'slots'
        ? [SideTotals(id, table)]
        : [Rounds(id, definition), Counters(id, definition.statistics ?? definition.counters)];
    return (
      <div id={`${id}_statistics_box`} class="multi-statistics scroll">
        <div>{readouts.map((readout) => this.Add(readout))}</div>
      </div>
    );
  }
}
