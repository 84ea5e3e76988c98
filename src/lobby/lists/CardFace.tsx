/*
 * Builds and updates the contents of one table card in the lobby. The constructor makes the nodes
 * from the card layout and the list's definition, but puts just the dealer and the empty board box
 * into the face; the head and the foot wait in `stepsLeft`. Draw writes the group's current values
 * into nodes held in fields, so it also works on a head or foot that is not attached yet. DrawStep
 * adds one piece per call until IsComplete is true. TableCard drives all three.
 */
import { Logo } from '../../art/Logo';
import { session } from '../../common/session';
import { SetText, Text, TextClass } from '../../common/Text';
import { KindText } from '../../games/tableTypes';
import type { GroupRecord } from '../../protocol/records';
import type { Board } from '../../roads/Board';
import { boardsByGame } from '../../roads/boardsByGame';
import { Figures, Write } from '../../roads/Figures';
import { SteppedBoard } from '../../roads/SteppedBoard';
import { gData } from '../../store/gData';
import { BetTotals, betSidesByGame } from '../../ui/BetTotals';
import { DealerImageOf, DealerPicture } from '../../ui/DealerPicture';
import { SeatList } from '../../ui/SeatList';
import { StageBadge } from '../../ui/StageBadge';
import { DealerNameOf, TableName } from '../../ui/tableNames';
import { GoodRoadOf } from '../choices';
import { type CardLayout, CurrentView } from './cardLayouts';
import type { ListDefinition } from './ListDefinition';

/** A compact card shows this baccarat table's number alone. */
const UNNAMED_TABLE = { prefix: 'groupBac', groupID: 20 };

/**
 * The kind name is looked up just for section cards that are not bare. Where that gives nothing,
 * the name is the text of the game whose id matches the group's, which tells the two games of a
 * shared list apart.
 */
function NameOf({ games, prefix, kindNames = {} }: ListDefinition, layout: CardLayout, group: GroupRecord) {
  if (layout.shell === 'compact' && prefix === UNNAMED_TABLE.prefix && group.groupID === UNNAMED_TABLE.groupID) return;
  const kindName = layout.shell === 'section' && !layout.bBare && KindText(group.groupType, 'lobbyName', kindNames);
  return kindName || games.find((game) => game.id === group.gameID)?.text;
}

/** All that a card holds. The three shells share it; the style sheet arranges it for each. */
export class CardFace {
  readonly element: HTMLElement;
  private readonly name: HTMLElement;
  /**
   * Made for each card, even where the head leaves it out, so that Draw can switch its class
   * without a check.
   */
  private readonly reserved = <Text id={6516} class="tag private_table" />;
  private readonly goodRoad?: HTMLElement;
  private readonly stage?: StageBadge;
  private readonly picture: DealerPicture;
  private readonly dealerName: HTMLElement;
  private readonly round: HTMLElement;
  private readonly totals?: BetTotals;
  private readonly seats?: SeatList;
  private readonly counters: Board;
  private readonly results?: Board;
  private readonly boardBox = <div class="card-board" />;
  /** The head and the foot join it in turn: a whole face is too much for one frame of a slow phone. */
  private readonly stepsLeft: (() => void)[];
  /**
   * Field initialisers run in order, so `boardBox` has to stand above this one. The view is passed
   * as a function because the screen's turn and the road style can change while the card lives.
   */
  private readonly roads = new SteppedBoard(this.boardBox, () => CurrentView(this.layout));

  constructor(
    id: string,
    private readonly definition: ListDefinition,
    private readonly layout: CardLayout,
    group: GroupRecord,
  ) {
    const { shell, bBare, bBetsOnTop } = layout;
    const boards = boardsByGame[group.gameID];
    // A kind is told in the name or by this badge, not by both: NameOf skips link cards and bare
    // ones, which get the badge here. Compact cards have neither.
    const kind = (shell === 'link' || bBare) && KindText(group.groupType, 'lobbyBadge', definition.kindBadges ?? {});

    this.name = <TableName id={`${id}_room-name`} text={NameOf(definition, layout, group)} />;
    this.picture = new DealerPicture(`${id}_dealer-pic`);
    this.dealerName = <span id={`${id}_dealer-name`} class="card-dealer-name ellipsis" />;
    this.round = <b id={`${id}_board-no`} />;
    const counters = boards?.counters[shell] ?? [];
    const bShares = counters.some(({ share }) => share);
    // The class "many" starts at four counters. A game without boards gives an empty list, so
    // `counters` is set whatever the game.
    this.counters = Figures(counters, id, ['card-counters', bShares && 'with-shares', counters.length > 3 && 'many']);
    if (!bBare) this.stage = new StageBadge(id, layout.stageTexts);
    if (definition.bGoodRoads && !bBare) {
      this.goodRoad = <span id={`goodRoadBox_${group.gameID}_${group.groupID}`} class="tag card-good-road ellipsis" />;
    }
    if (shell === 'section') {
      // A bare card names no bet sides but still makes the totals, because the head takes the
      // total from them.
      this.totals = new BetTotals(id, bBare ? [] : betSidesByGame[group.gameID]);
      this.results = boards?.results && Figures(boards.results, id, 'card-results');
    }
    if (definition.bSeats) {
      this.seats = new SeatList(`${id}_playerList`);
      this.boardBox.append(this.seats.element);
    }

    // A node can stand in one place only, so these go either into the head's bet line or into the
    // foot, as `bBetsOnTop` decides.
    const sideFigures = [this.totals?.sides, this.results?.element];
    const head = (
      <>
        {bBetsOnTop && <div class="card-bets">{[sideFigures, this.totals?.total]}</div>}
        <header class="card-head">
          <span class="card-title">{this.name}</span>
          {kind && <span id={`${id}_mipai-status`} class={['tag', 'card-kind', TextClass(kind)]} />}
          {(definition.privateBadgeIn?.includes(session.ui) ?? shell === 'link') && this.reserved}
          {this.goodRoad}
          {!bBetsOnTop && this.totals?.total}
          {this.stage?.element}
        </header>
        {this.stage?.timeBar}
      </>
    );
    const foot = (
      <footer class="card-foot">
        {this.counters.element}
        {!bBare && (
          <span class="figure card-round">
            <Text id={shell === 'compact' ? 343 : 16} />
            {this.round}
          </span>
        )}
        {!bBetsOnTop && sideFigures}
      </footer>
    );
    this.element = (
      <div class="card-face">
        <div class="card-dealer">{bBare ? <Logo markOnly /> : [this.picture.element, this.dealerName]}</div>
        {this.boardBox}
      </div>
    );
    // Prepending the one and appending the other gives the order head, dealer, boards, foot.
    this.stepsLeft = [() => this.element.prepend(head), () => this.element.append(foot)];
  }

  /**
   * While the head or the foot is missing the roads are not asked. After that the answer rests
   * with them alone.
   */
  IsComplete(group: GroupRecord): boolean {
    return this.stepsLeft.length === 0 && this.roads.IsCurrent(group);
  }

  /**
   * On a new face the first call adds the head, the second the foot, and the roads are drawn from
   * the third on.
   */
  DrawStep(group: GroupRecord): void {
    const Step = this.stepsLeft.shift();
    if (Step) Step();
    else this.roads.DrawStep(group);
  }

  /** Everything but the roads. What has not changed is not touched. */
  Draw(group: GroupRecord): void {
    const { bNumberedByID, bRoundNumber } = this.definition;
    Write(this.name, bNumberedByID ? group.groupID : gData.GetGroupTableSort(group));
    // A missing road length shows as 0.
    Write(this.round, bRoundNumber ? group.gameNoRound : (group.historyData.totalCount ?? 0));
    this.reserved.classList.toggle('on', group.reservedTable !== 0);
    // A bare card has the logo in place of this picture, so no image is set on it.
    if (!this.layout.bBare) this.picture.Show(DealerImageOf(group));
    Write(this.dealerName, DealerNameOf(group));
    this.stage?.Draw(group);
    this.counters.Draw(group.historyData);
    this.results?.Draw(group.historyData);
    this.DrawBets(group);
    this.seats?.Draw(group);
    if (this.goodRoad) {
      const text = GoodRoadOf(group);
      SetText(this.goodRoad, text);
      this.goodRoad.classList.toggle('on', text !== undefined);
    }
  }

  /**
   * Stands apart so that a change of bets can redraw the totals without the rest. Without totals,
   * as on link and compact cards, it does nothing.
   */
  DrawBets(group: GroupRecord): void {
    this.totals?.Draw(group);
  }
}
