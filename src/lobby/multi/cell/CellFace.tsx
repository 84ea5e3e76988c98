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
import type { Outcome, RoadView, ShownRound } from '../CellDefinition';
import { type CellPart, cellParts, type Form } from '../forms';
import type { LiveTable } from '../LiveTable';
import { multiVideo } from '../video/multiVideo';
import { VideoBox } from '../video/VideoBox';
import { BetButtons } from './BetButtons';
import { BetZones } from './BetZones';
import { CellRoads } from './CellRoads';
import { Bettors, Counters, GoodRoadBadge, type Readout, Rounds, SideTotals } from './figures';
import type { Face, Step } from './LazyView';

/** What a cell is told by the list or the slot that holds it. */
export interface CellPlace {
  form: Form;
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
  readonly video?: VideoBox;
  readonly alert: Notice;
  private readonly id: string;
  private readonly readouts: Readout[] = [];
  private readonly roads: CellRoads;
  private readonly outcome: Outcome;
  private readonly cardBox: HTMLElement;
  private drawnRound?: ShownRound;

  constructor(
    private readonly cell: HTMLElement,
    private readonly table: LiveTable,
    private readonly place: CellPlace,
  ) {
    const { id } = cell;
    const { definition } = table;
    this.id = id;
    this.roads = new CellRoads(definition.roads, id, place.form === 'slots');
    this.outcome = definition.Outcome(id, { bBanner: this.Has('banner') });
    this.cardBox = (
      <div id={`${id}_opencard`} class="multi-card-box" hidden>
        {this.outcome.element}
      </div>
    );
    this.alert = new Notice(`${id}_alert`);
    if (this.Has('video')) {
      this.video = new VideoBox(cell, table, { form: place.form, bZoom: this.Has('zoom'), bLine: this.Has('line') });
    }
    const stage = new StageBadge(id, { shuffling: 245, dealing: 54 });
    const buttons = new BetButtons(table, id, this.Has('repeat'));
    const statistics = this.Has('statistics') ? this.Statistics() : undefined;

    Fill(
      cell,
      <header>
        {place.marks?.number}
        {this.Title()}
        <div class="multi-tools">
          {this.LimitButton()}
          {place.marks?.setToTop}
          {this.video?.button}
          {statistics?.button}
          {this.Has('enter') && (
            <button type="button" id={`${id}_enter`} class="multi-enter" onClick={() => this.OnTableClick()}>
              <Text id={87} />
            </button>
          )}
        </div>
        {this.Add(stage)}
      </header>,
      stage.timeBar,
      this.video?.element,
      <div class="multi-stage">
        {this.roads.element}
        {this.Has('goodRoad') && definition.bGoodRoads && this.Add(GoodRoadBadge(id))}
        {this.Has('shuffleCover') && this.ShuffleCover()}
        {this.cardBox}
        {statistics?.box}
        {this.Has('alert') && this.alert.element}
      </div>,
      this.Add(new BetZones(table, id, place.form)),
      <footer>
        {this.Has('counters') && this.Counts()}
        {definition.bCommission && this.Add(new CommissionSwitch(`${id}_commissionBtn`, table, this.alert))}
        {this.Add(buttons)}
      </footer>,
    );
  }

  Draw(group: GroupRecord): void {
    for (const readout of this.readouts) readout.Draw(group);
    const { shown, definition } = this.table;
    if (shown !== this.drawnRound) this.outcome.Draw(shown);
    this.drawnRound = shown;
    const bDealing = group.gameStage === Stage.Dealing || group.gameStage === Stage.Result;
    const bOpen = Object.keys(shown.cards).length > 0 || (bDealing && !definition.bOpensWithCard);
    this.cardBox.toggleAttribute('hidden', !bOpen);
  }

  HasCurrentRoads({ historyData }: GroupRecord): boolean {
    return this.roads.Shows(historyData, this.place.RoadView());
  }

  SetHistory({ historyData }: GroupRecord): Step[] {
    return this.roads.SetHistory(historyData, this.place.RoadView());
  }

  private Has(part: CellPart): boolean {
    const { form } = this.place;
    return cellParts[form].includes(part) || (this.table.definition.moreParts?.[form]?.includes(part) ?? false);
  }

  /** Keeps a part drawn from now on. */
  private Add(readout: Readout): HTMLElement {
    this.readouts.push(readout);
    return readout.element;
  }

  private OnTableClick(): void {
    const { gameID, groupID, group } = this.table;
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
          </small>
        </div>
      ),
      Draw: ({ gameNo, gameNoRound }) => Write(round, `${gameNo}${separator}${gameNoRound}`),
    });
  }

  private LimitButton(): Child {
    const { gameID } = this.table;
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
    return (
      <div class="multi-counts">
        {this.Add(Counters(this.id, this.table.definition.counters))}
        {this.Add(Counters(this.id, [Rounds(6258)]))}
      </div>
    );
  }

  private ShuffleCover(): Child {
    const element = <p id={`${this.id}_cardRoadCover`} class="multi-cover text_499" />;
    return this.Add({
      element,
      Draw: (group) => element.toggleAttribute('hidden', group.gameStage !== Stage.Shuffling),
    });
  }

  private Statistics() {
    const { id, table } = this;
    const readout =
      this.place.form === 'slots'
        ? SideTotals(id, table)
        : Counters(id, [Rounds(6258), ...table.definition.statistics]);
    const box = (
      <div id={`${id}_statistics_box`} class="multi-statistics">
        {this.Add(readout)}
      </div>
    );
    const Toggle = () => button.classList.toggle('on', this.cell.classList.toggle('openStatistics'));
    const button: HTMLElement = (
      <IconButton id={`${id}_statisticsBtn`} icon="report" name={6610} onClick={WithSound(Effect.Button, Toggle)} />
    );
    return { box, button };
  }
}
