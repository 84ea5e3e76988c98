/*
 * Builds a table card's contents once, in the constructor, and afterwards writes new values into
 * the elements it kept. Draw hands a table record to the picture, names, figures, stage, totals
 * and seats, then redraws the quick panel if one is open. The bet button makes and drops that
 * panel through SwitchPanel, so `panel` is both the open panel and the sign that one is open.
 */
import { Fill } from '../../common/jsx';
import { SetText, Text } from '../../common/Text';
import { games } from '../../games/games';
import { KindText, type KindTexts, kindNames } from '../../games/tableTypes';
import { dtGameID } from '../../protocol/gameID';
import type { GroupRecord } from '../../protocol/records';
import type { Board } from '../../roads/Board';
import { boardsByGame } from '../../roads/boardsByGame';
import { Figures, Write } from '../../roads/Figures';
import type { BoardView } from '../../roads/gameBoards';
import { SteppedBoard } from '../../roads/SteppedBoard';
import { gData } from '../../store/gData';
import { BetTotals, betSidesByGame } from '../../ui/BetTotals';
import { DealerImageOf, DealerPicture } from '../../ui/DealerPicture';
import { SeatList } from '../../ui/SeatList';
import { StageBadge } from '../../ui/StageBadge';
import { TableName } from '../../ui/tableNames';
import { ShieldTaps } from '../../ui/tapShield';
import type { Face } from './Card';
import { Mark, Pressed } from './controls';
import { Layout } from './layouts';
import type { QuickPanel } from './QuickPanel';
import { GoodRoadOf } from './tables';

/** The classic kind goes by the game's own name. */
const baccaratNames: KindTexts = { ...kindNames, classic: undefined };

/**
 * Only a baccarat table is asked for its kind's name. An empty answer, like any other game, falls
 * through to the game's own text, which is undefined for a game that `games` does not hold.
 */
const NameOf = ({ gameID, groupType }: GroupRecord) =>
  (gameID === dtGameID.bacNet && KindText(groupType, 'listName', baccaratNames)) || games.get(gameID)?.text;

/** Golden flower counts the rounds of its shoe, not those of its road. */
const RoundsOf = ({ gameID, gameNoRound, historyData }: GroupRecord) =>
  gameID === dtGameID.goldenFlowerNet ? Math.max(0, gameNoRound - 1) : (historyData.totalCount ?? 0);

/** The card of the card drawer: dealer, bets, stage, roads and counters, and the way to its quick bets. */
export class FullFace implements Face {
  /**
   * Draw leaves this board alone; what it shows comes by way of the `View` callback given to the
   * constructor.
   */
  readonly roads: SteppedBoard;
  private readonly picture: DealerPicture;
  private readonly dealerName: HTMLElement;
  private readonly totals: BetTotals;
  private readonly stage: StageBadge;
  private readonly goodRoad: HTMLElement;
  private readonly round: HTMLElement;
  private readonly counters: Board;
  private readonly results: Board;
  /**
   * Set for `blackJack2Net` alone, hence the optional call in Draw.
   */
  private readonly seats?: SeatList;
  private readonly betButton: HTMLElement;
  /** While it is open. */
  private panel?: QuickPanel;

  /** A card without `GetPanel` has no quick bets. */
  constructor(
    private readonly card: HTMLElement,
    group: GroupRecord,
    View: () => BoardView,
    private readonly GetPanel?: () => QuickPanel,
  ) {
    const { id } = card;
    const { gameID, groupID, groupType } = group;
    const { bCompact, bSeats } = Layout();
    const boards = boardsByGame[gameID];
    const board = <div class="switcher-board" />;
    this.roads = new SteppedBoard(board, View);
    this.picture = new DealerPicture(`${id}_dealer-pic`);
    this.dealerName = <span id={`${id}_dealer-name`} class="switcher-dealer ellipsis" />;
    this.totals = new BetTotals(id, betSidesByGame[gameID]);
    this.stage = new StageBadge(id);
    this.goodRoad = (
      <span id={`goodRoadBoxItem_${gameID}_${groupID}_${groupType}`} class="tag switcher-good-road ellipsis" />
    );
    this.round = <b id={`${id}_board-no`} />;
    // A game without an entry in `boardsByGame` gets empty figures instead of an error, and its
    // round counter is left out below.
    this.counters = Figures(boards?.counters.section ?? [], id);
    this.results = Figures(boards?.results ?? [], id, 'switcher-results');
    // Made even when there is no `GetPanel`, so the field is never unset; the footer then simply
    // leaves it out.
    this.betButton = (
      <button type="button" id={`${id}_bet`} class="btn bet_btn" onClick={Pressed(() => this.SwitchPanel())}>
        <Text id={582} />
      </button>
    );
    if (gameID === dtGameID.blackJack2Net) {
      this.seats = new SeatList(`${id}_playerList`);
      // Inert seats still show who sits where but take no clicks themselves, so a click there
      // lands on the card around them.
      this.seats.element.inert = !bSeats;
      board.append(this.seats.element);
    }

    // The title and table number are written here only, and Draw does not renew them.
    Fill(
      card,
      <div class="switcher-face">
        {this.picture.element}
        <header>
          {/* The keyboard's way in: its click reaches the list like any other. */}
          <button type="button" class="switcher-title">
            <TableName id={`${id}_room-name`} text={NameOf(group)} number={gData.GetGroupTableSort(group)} />
          </button>
          {this.stage.element}
        </header>
        <p class="switcher-bets">{[this.dealerName, this.totals.sides, this.results.element, this.totals.total]}</p>
        {!bCompact && this.stage.timeBar}
        {board}
        <footer>
          <p class="switcher-counters">
            {this.counters.element}
            {boards && (
              <span class="figure switcher-round">
                <Text id={16} />
                {this.round}
              </span>
            )}
            <Text id={246} class="tag switcher-here" />
            {this.goodRoad}
          </p>
          {GetPanel && this.betButton}
        </footer>
      </div>,
    );
  }

  Draw(group: GroupRecord): void {
    this.picture.Show(DealerImageOf(group));
    Write(this.dealerName, group.dealerName);
    // Golden flower at round 8 shows 7, and at round 0 shows 0 instead of -1. Other games show
    // their road's total, or 0 before there is one.
    Write(this.round, RoundsOf(group));
    SetText(this.goodRoad, GoodRoadOf(group));
    for (const figures of [this.counters, this.results]) figures.Draw(group.historyData);
    for (const part of [this.stage, this.totals, this.seats]) part?.Draw(group);
    // The panel takes no record, because it looks up its own table in the store.
    this.panel?.Draw();
  }

  /**
   * Closes the panel's bets before its element goes, then forgets it, so that the next press makes
   * a new one. Without an open panel it does nothing. The card's class and the button's mark are
   * left to SwitchPanel.
   */
  Remove(): void {
    this.panel?.Close();
    this.panel?.element.remove();
    this.panel = undefined;
  }

  private SwitchPanel(): void {
    ShieldTaps(this.card);
    if (this.panel) this.Remove();
    else this.panel = this.GetPanel?.();
    // Read after the switch above, so from here on `panel` is the new state: a panel just made, or
    // undefined after a closing.
    const { panel, card } = this;
    card.classList.toggle('open_bet', panel !== undefined);
    Mark(this.betButton, panel !== undefined);
    if (!panel) return;
    // Drawn before it is attached, so it comes into view with its lights and odds already in
    // place.
    panel.Draw();
    card.append(panel.element);
    // The panel comes last, so it wins where card and panel do not both fit. With 'nearest',
    // whatever is already in full view does not move.
    for (const element of [card, panel.element]) element.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  }
}
