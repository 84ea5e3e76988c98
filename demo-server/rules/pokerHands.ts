import type { Shape } from '../../src/games/pokerHands';

/** One number to compare hands by, from the place of the hand's type in its game and its `ranks`. */
export const Strength = (place: number, ranks: readonly number[]): number =>
  ranks.reduce((strength, rank, index) => strength + rank * 16 ** (4 - index), place * 16 ** 5);

/** The usual table of a side bet on three cards of a pair or better. */
export const pairPlusOdds: Readonly<Partial<Record<Shape, number>>> = {
  OnePair: 1,
  Flush: 4,
  Straight: 6,
  ThreeOfAKind: 30,
  StraightFlush: 40,
};
