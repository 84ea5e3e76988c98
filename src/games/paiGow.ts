/*
 * Judges two-tile hands and turns round codes into outcomes for three players against the banker.
 * `JudgePaiGow` tries the named hands from the strongest down and falls back to points, and
 * `paiGow` takes its labels from there. The road comes from win digits alone, while the tiles of
 * recent rounds are read separately by `LastTwoRounds`.
 */
import { dtGameID } from '../protocol/gameID';
import type { HistoryData } from '../protocol/serverMessage';
import { IsRecord } from '../protocol/shape';
import type { TextID } from '../texts/texts';
import type { CardCode } from './cards';
import { type FourHandGame, type FourHandRound, handKeys, type Outcome, PerHand, players } from './fourHands';
import { type DealtHand, DigitAt, type HandLabel, IsResult, WholeHand } from './hands';
import { Codes, FlatRoad } from './roadData';
import { type BetArea, DefineGame } from './types';

/** One decimal digit a player, player 1 last: 1 when that hand beat the banker. */
type PlayerWinDigits = number;

/** The ace of spades stands for the six-spot tile of the supreme pair. */
const SUPREME_SIX = 61;

const TileSpots = (tile: CardCode): number => (tile === SUPREME_SIX ? 6 : tile % 20);

/**
 * Expects the two codes in ascending order; the pair tests rely on it.
 */
type Meets = (low: CardCode, high: CardCode) => boolean;

const RedPair =
  (rank: number): Meets =>
  (low, high) =>
    low === 20 + rank && high === 40 + rank;
const BlackPair =
  (rank: number): Meets =>
  (low, high) =>
    low === rank && high === 60 + rank;
/**
 * Accepts either order, because the lower code may belong to either rank: 12 and 49 match
 * `Ranks(12, 9)`, and so would 9 and 52.
 */
const Ranks =
  (a: number, b: number): Meets =>
  (low, high) =>
    (low % 20 === a && high % 20 === b) || (low % 20 === b && high % 20 === a);
/**
 * 61 with 63 and 53 with 71 both add up to 124. So do 52 and 72, which the second condition keeps
 * out; they count as points, 12 + 12 = 24, hence 4.
 */
const Supreme: Meets = (low, high) => low + high === 124 && low % 10 !== 2;

/** Strongest first. Each beats any number of points. */
const namedHands: readonly (readonly [TextID, Meets])[] = [
  [6187, Supreme],
  [6185, RedPair(12)],
  [6186, RedPair(2)],
  [6188, RedPair(8)],
  [6189, RedPair(4)],
  [6190, BlackPair(10)],
  [6191, BlackPair(6)],
  [6192, BlackPair(4)],
  [6193, RedPair(11)],
  [6194, RedPair(10)],
  [6195, RedPair(7)],
  [6196, RedPair(6)],
  [6197, RedPair(9)],
  [6198, BlackPair(8)],
  [6199, BlackPair(7)],
  [6200, RedPair(5)],
  [6201, Ranks(12, 9)],
  [6202, Ranks(12, 8)],
  [6203, Ranks(2, 8)],
  [6204, Ranks(12, 7)],
  [6205, Ranks(2, 7)],
];

interface PaiGowHand {
  /** Its points, or 10 and more for a named hand. */
  strength: number;
  label: HandLabel;
}

export function JudgePaiGow(hand: DealtHand): PaiGowHand | undefined {
  const [a, b] = hand;
  if (a === undefined || b === undefined || !WholeHand(hand, 2)) return undefined;
  // Without a match the index is -1, `named` is undefined and the hand is scored by points.
  const index = namedHands.findIndex(([, Meets]) => Meets(Math.min(a, b), Math.max(a, b)));
  const named = namedHands[index];
  // With 21 named hands, strength runs from 30 for the first down to 10 for the last, just above
  // the best 9 points. Moving an entry changes what it beats.
  if (named) return { strength: 9 + namedHands.length - index, label: { text: named[0] } };
  // Only the last digit counts: 61 and 29 give 6 + 9 = 15, so 5 points.
  const points = (TileSpots(a) + TileSpots(b)) % 10;
  return { strength: points, label: { detail: String(points) } };
}

export function DecodePaiGowRound(code: PlayerWinDigits | undefined): FourHandRound | undefined {
  if (!IsResult(code)) return undefined;
  // The banker has no digit here, so player 1 stands at place 0. Code 101 means that players 1 and
  // 3 won; any digit other than 1 is a loss, and there is no tie.
  return {
    outcomes: players.map((player): Outcome => (DigitAt(code, 10, player - 1) === 1 ? 'win' : 'lose')),
    labels: [],
  };
}

/** The tiles of the last two rounds, each round's hands banker first. */
export function LastTwoRounds(history: HistoryData | undefined): CardCode[][][] {
  const rounds: unknown = history?.lastTwoRoundArr;
  if (!Array.isArray(rounds)) return [];
  // Entries that are no records are skipped, so the result may hold fewer rounds than the list.
  return rounds.filter(IsRecord).map((round) => handKeys.map((key) => Codes(round[key])));
}

/**
 * Odd ids are wins and even ids losses, player 2 having 3 and 4. `winAreas` below repeats the odd
 * ones and must change with them.
 */
const areas = players.flatMap((player): BetArea[] => [
  { id: 2 * player - 1, name: `Player${player}win`, limit: '01', oddsKey: `Player${player}win`, text: 29 },
  { id: 2 * player, name: `Player${player}lose`, limit: '02', oddsKey: `Player${player}lose`, text: 30 },
]);

export const paiGow: FourHandGame = {
  ...DefineGame(dtGameID.paiGowNet, 6174, areas),
  handAreas: PerHand((hand) => [2 * hand + 3, 2 * hand + 4]),
  handTexts: [283, 667, 668, 669],
  openingAreas: [],
  winAreas: [1, 3, 5],
  winCounters: ['player1WinCount', 'player2WinCount', 'player3WinCount'],
  Label: (hand) => JudgePaiGow(hand)?.label,
  Rounds: (history) => FlatRoad(history, 'dataArr1').flatMap((code) => DecodePaiGowRound(code) ?? []),
};
