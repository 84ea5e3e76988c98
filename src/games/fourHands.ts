// What niu niu, sam gong, pai gow and this bar share: three player hands, each against the banker's.

import type { HistoryData } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import type { DealtHand, HandLabel } from './hands';
import type { BetArea, Game } from './types';

export const players = [1, 2, 3] as const;
export type Player = (typeof players)[number];

/** The banker is hand 0. */
export const hands = [0, ...players] as const;
export type PerHand<T> = readonly [banker: T, player1: T, player2: T, player3: T];

/** The keys of the hands in a report's `gameResult` and in the road record. */
export const handKeys = ['b', 'p1', 'p2', 'p3'] as const;

/** How a player hand fared against the banker. */
export type Outcome = 'win' | 'lose' | 'tie';

export interface FourHandRound {
  /** Of players 1 to 3; empty where the code names none. */
  outcomes: readonly (Outcome | undefined)[];
  /** Banker first. An empty list where the road does not tell the hands. */
  labels: readonly (HandLabel | undefined)[];
}

export interface FourHandGame<Area extends BetArea = BetArea> extends Game<Area> {
  /** The card areas of each hand, in dealing order. */
  handAreas: PerHand<readonly number[]>;
  /** The titles of the hands on a road. */
  handTexts: PerHand<TextID>;
  /** The card areas that are dealt during betting and never shown. Repeat waits for them. */
  openingAreas: readonly number[];
  /** The bet areas that win when players 1 to 3 beat the banker. */
  winAreas: readonly number[];
  /** The road record's counters of the wins of players 1 to 3. */
  winCounters: readonly string[];
  /** Names a hand once all of it is dealt. */
  Label(hand: DealtHand): HandLabel | undefined;
  /** The road, oldest first. */
  Rounds(history: HistoryData | undefined): FourHandRound[];
}

export const Against = (player: number, banker: number): Outcome =>
  player === banker ? 'tie' : player > banker ? 'win' : 'lose';

export const PerHand = <T>(Make: (hand: 0 | Player) => T): PerHand<T> => [Make(0), Make(1), Make(2), Make(3)];

/** A road marks the banker when the round is decided and no player hand won. */
export const BankerWon = ({ outcomes }: FourHandRound): boolean =>
  outcomes.some((outcome) => outcome !== undefined) && !outcomes.includes('win');

/** The players whose hands won, by a table's `winBetAreaArr`. */
export const WinningPlayers = (game: FourHandGame, winBetAreaArr: readonly number[]): Player[] =>
  players.filter((_, index) => winBetAreaArr.some((id) => id === game.winAreas[index]));
