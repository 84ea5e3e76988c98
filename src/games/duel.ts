// What golden flower and red black share: two hands of three cards, told by one result code.
// Phoenix and Red are the red side, Dragon and Black the blue.

import type { TextID } from '../texts/texts';
import { DigitAt, type HandLabel, IsResult } from './hands';
import type { Game } from './types';

export type DuelSide = 'red' | 'blue';
export type DuelWinner = DuelSide | 'tie';

/** The winner's digit of a result. A big-road cell holds a side's, plus the tie's when a tie followed. */
export const winnerCodes = { red: 1, blue: 2, tie: 4 } as const;

/** Strongest first: a hand is named by its highest bit. */
export const handTypeBits = {
  AnyTriple: 64,
  StraightFlush: 32,
  Flush: 16,
  Straight: 8,
  Pair: 4,
  HighCard: 2,
  TwoThreeFive: 1,
} as const;
export type DuelHandType = keyof typeof handTypeBits;
export type HandTypeTexts = Readonly<Partial<Record<DuelHandType, TextID>>>;

/** The names that both games use. */
export const handTypeTexts: HandTypeTexts = {
  AnyTriple: 6168,
  StraightFlush: 6167,
  Flush: 6166,
  Straight: 6165,
  Pair: 198,
  HighCard: 6162,
};

/** The card areas of the two hands. The blue side is dealt first. */
export const duelHandAreas = { blue: [1, 3, 5], red: [2, 4, 6] } as const;

export interface DuelHand {
  type: DuelHandType | undefined;
  /** Its top card, "2" to "A". */
  rank: string;
}

export interface DuelRound extends Record<DuelSide, DuelHand> {
  winner: DuelWinner;
}

export interface DuelGame extends Game {
  /** The short names of the sides, as beside a count. */
  sideTexts: Readonly<Record<DuelSide, TextID>>;
  /** One letter each, where those names are too long for a bead. */
  sideLetters?: Readonly<Record<DuelSide, TextID>>;
  /** The road record's counters. */
  counters: Readonly<Record<DuelWinner, string>>;
  /** A hand's name over its cards. */
  Label(hand: DuelHand): HandLabel;
  RoadLabel(hand: DuelHand): HandLabel;
}

const rankLetters: Readonly<Record<number, string>> = { 1: 'A', 11: 'J', 12: 'Q', 13: 'K', 14: 'A' };
const handTypes = Object.keys(handTypeBits) as DuelHandType[];

/** A block is type bits × 100 + the top card, which may carry its suit. */
function DecodeBlock(block: number): DuelHand {
  const rank = (block % 100) % 20;
  return {
    type: handTypes.find((type) => Math.floor(block / 100) & handTypeBits[type]),
    rank: rankLetters[rank] ?? String(rank),
  };
}

/** Reads the result of either game: winner × 10^8 + blue block × 10^4 + red block. */
export function DecodeDuel(code: number | undefined): DuelRound | undefined {
  if (!IsResult(code)) return undefined;
  const digit = Math.floor(code / 1e8);
  if (digit === 0) return undefined;
  return {
    winner: digit >= winnerCodes.tie ? 'tie' : digit >= winnerCodes.blue ? 'blue' : 'red',
    blue: DecodeBlock(DigitAt(code, 1e4, 1)),
    red: DecodeBlock(DigitAt(code, 1e4, 0)),
  };
}

export const DuelLabel = ({ type, rank }: DuelHand, texts: HandTypeTexts): HandLabel => ({
  text: type && texts[type],
  detail: rank,
});
