import type { BetArea, Game } from '../../src/games/types';
import type { HistoryData } from '../../src/protocol/serverMessage';
import type { Round, Script } from './round';

/** How a round ended. A game extends it with whatever its `Pays` and `Roads` need. */
export interface Outcome {
  /** The game's result code. */
  result: number;
  playerScore?: number;
  bankerScore?: number;
  /** The hands or dice as a text, such as "b:1,13;p:22,30", for the round's entry of `resultObjArr`. */
  resultContent?: string;
  /** Only where the areas to light up are not simply those that pay more than the stake. */
  winBetAreaArr?: number[];
}

/** One member's bets in a round. */
export interface Wager {
  /** Area id to the sum staked on it. */
  stakes: ReadonlyMap<number, number>;
  /** Baccarat's no-commission option: 1 when it is on. */
  commission: number;
}

export interface TableSetup {
  groupID: number;
  /** 1, a plain table, when left out. */
  groupType?: number;
  /** 20 s when left out. */
  betMillisecond?: number;
  /** 1: only the demo member may bet; 2: only the demo member may enter. */
  reservedTable?: number;
}

/** All that the engine needs to know of a game. Register it in `rules/allRules.ts`. */
export interface Rules<O extends Outcome = Outcome, Area extends BetArea = BetArea> {
  game: Game<Area>;
  /** `dtOdds`: name to [lose multiple, win multiple]. The limit pairs are scaled down by them. */
  odds: Readonly<Record<string, readonly number[]>>;
  /** Table 1 alone when left out. */
  tables?: readonly TableSetup[];
  /** The cards or tiles that `round.Draw` takes from; dice and wheels have none. */
  deck?: readonly number[];
  /** The whole deck goes back before every round. */
  bFreshDeck?: boolean;
  /** Rounds until the table shuffles and its roads start afresh; 60 when left out. */
  roundsPerShoe?: number;
  /** Length of `liResult`, the latest results across shoes, for a game that shows statistics. */
  recentResults?: number;
  /** Where the simulated players bet; anywhere, with a liking for low odds, when left out. */
  crowdAreas?: readonly number[];
  /** Only for a game that is played at `Seats`: those that simulated players hold, with an ante every round. */
  crowdSeats?: readonly number[];

  /**
   * One round, from the opening of the betting to its outcome. The engine does what follows: stage 3,
   * the score, settlement and roads.
   *
   *     yield* round.Betting();                    // stage 1, the countdown, stage 2
   *     const card = yield* round.Deal(1);         // a card or tile from the deck to card area 1
   *     const die = yield* round.Show(2, round.Roll(1, 6));   // a die, a disc or a wheel's number
   *     return { result };
   *
   * To deal during the betting, or to hold a second countdown, take `Betting` apart:
   *
   *     round.OpenBetting();
   *     yield* round.Deal(0);
   *     yield* round.UntilCountdownEnds();
   *     round.Countdown();                         // betTimeCount 2, still stage 1
   *     yield* round.UntilCountdownEnds();
   *     yield* round.CloseBetting();
   *
   * A countdown in stage 2 takes no bets and may carry a prompt: `round.Countdown(10_000, betTimeContent)`.
   */
  Play(round: Round): Script<O>;

  /**
   * What comes back for a stake of 1, the stake included: 0 lost, 1 a push, 1.95 a win at 0.95.
   * Below 0 for a bet that loses more than its stake (see `Risk`).
   */
  Pays(area: Area, outcome: O, wager: Wager): number;

  /** The shoe's roads and counters, oldest round first. `totalCount` and `resultObjArr` are added unless given. */
  Roads(outcomes: readonly O[]): HistoryData;

  /** Whether the area takes a bet now. `wager` is the member's as it would stand with that bet. */
  Admits?(area: Area, round: Round, wager: Wager): boolean;
  /** How many stakes a bet on the area can lose; the balance must cover them all. 1 when left out. */
  Risk?(area: Area): number;
}

/** `Pays` of a bet that either wins at `odds` or is lost. */
export const WinsAt = (odds: number, bWon: boolean): number => (bWon ? 1 + odds : 0);

/** `odds` of a game in which a lost bet costs its stake, from the win multiples. */
export const PlainOdds = (wins: Readonly<Record<string, number>>): Record<string, number[]> =>
  Object.fromEntries(Object.entries(wins).map(([name, odds]) => [name, [1, odds]]));
