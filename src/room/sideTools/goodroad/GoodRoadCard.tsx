/*
 * Assembles one table's card from a road, open cards, a quick bet board, a commission switch and a
 * notice. The constructor arranges them and ends with CatchUp, which brings the cards and the lit
 * winners into line with the group record. The road, the round number and the countdown are not
 * filled there, so SetRoad and SetStage have to be called as well. The board, cards and notice are
 * public and can be driven directly.
 */
import { Icon } from '../../../art/Icon';
import { lateText } from '../../../betting/refusal';
import { SelectedChip } from '../../../betting/selectedChip';
import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { baccarat } from '../../../games/baccarat';
import { Stage } from '../../../protocol/gameID';
import type { GroupRecord } from '../../../protocol/records';
import { Write } from '../../../roads/Figures';
import { CommissionSwitch } from '../../../ui/CommissionSwitch';
import { Notice } from '../../../ui/Notice';
import { QuickBoard, type QuickZone } from '../../../ui/QuickBoard';
import { BigRoad, ShowSeconds, TableTitle } from '../otherTables';
import { OpenCards } from './OpenCards';

/**
 * Both forms use these two zones; the form for many cards copies them and adds a text to each.
 */
const player: QuickZone = { name: 'Player', tone: 'blue' };
const banker: QuickZone = { name: 'Banker', tone: 'red' };

/** A card that is shown alone, and one of the many that stand side by side. */
const forms = {
  single: { columns: 20, zones: [player, banker] },
  many: {
    columns: 10,
    zones: [
      { ...player, text: 286 },
      { name: 'Tie', tone: 'green', text: 337 },
      { ...banker, text: 283 },
      { name: 'PPair', tone: 'blue', text: 160 },
      { name: 'BPair', tone: 'red', text: 164 },
    ],
  },
} satisfies Record<string, { columns: number; zones: QuickZone[] }>;

/** A table with a good road: its big road, its round and its quick bets. */
export class GoodRoadCard {
  readonly element: HTMLElement;
  readonly board: QuickBoard;
  readonly cards: OpenCards;
  readonly notice: Notice;
  private readonly commission: CommissionSwitch;
  private readonly road: BigRoad;
  private readonly round: HTMLElement;
  private readonly timeCounter: HTMLElement;

  /** Only a card that is shown alone has a join button. */
  constructor(group: GroupRecord, Join?: () => void) {
    const { gameID, groupID } = group;
    const id = `goodroadBetArea_${gameID}_${groupID}`;
    // Join alone decides the form: with it the card has 20 road columns and two zones, without it
    // 10 columns and five zones, the extra ones being Tie and the two pairs.
    const { columns, zones } = Join ? forms.single : forms.many;
    // Made before the commission switch, which is handed the object itself. The board only reaches
    // it through a callback, so late bets and the switch share one notice.
    this.notice = new Notice(`${id}_alert`);
    this.board = new QuickBoard({
      id,
      game: baccarat,
      groupID,
      zones,
      Chip: SelectedChip,
      OnLate: () => this.notice.Show(lateText),
    });
    this.commission = new CommissionSwitch(`${id}_commission`, { gameID, groupID }, this.notice);
    this.cards = new OpenCards(id);
    this.road = new BigRoad(columns);
    this.round = <span id={`${id}_gameNoRound`} class="goodroad-round dim" />;
    this.timeCounter = <span id={`${id}_timeCounter`} class="time_count" />;
    this.element = (
      <article id={id} class="goodroad-card">
        <header>
          <TableTitle group={group} />
          {this.round}
          {this.timeCounter}
        </header>
        {Join && (
          <button type="button" id={`${id}_navigate`} class="go_table" onClick={WithSound(Effect.Button, Join)}>
            <Text id={87} />
            <Icon name="forward" />
          </button>
        )}
        {this.cards.element}
        {this.road.element}
        {this.board.element}
        {this.commission.element}
        <footer>
          {this.board.cancel}
          {this.board.confirm}
        </footer>
        {this.notice.element}
      </article>
    );
    this.CatchUp(group);
  }

  /** Takes the round from the store, after a time in which its messages were not heard. */
  CatchUp(group: GroupRecord): void {
    // Both stages count as dealt, so cards can show before there is a winner: Dealing with a
    // result of 0 sets the score but lights nothing. Any other stage closes the cards and passes
    // an empty list of winners.
    const bDealt = group.gameStage === Stage.Dealing || group.gameStage === Stage.Result;
    if (bDealt) this.cards.SetScore(group);
    else this.cards.CloseOpenCard();
    // The winners on record are the last round's until there is a result.
    this.board.Light(bDealt && Number(group.result) > 0 ? group.winBetAreaArr : []);
    this.board.Draw();
  }

  SetRoad(group: GroupRecord): void {
    this.road.Show(group);
  }

  SetStage(group: GroupRecord): void {
    // Game 7 and round 23 are written as 7-23.
    Write(this.round, `${group.gameNo}-${group.gameNoRound}`);
    ShowSeconds(this.timeCounter, group);
  }

  SetOdds(): void {
    this.board.SetOdds();
    this.commission.Draw();
  }
}
