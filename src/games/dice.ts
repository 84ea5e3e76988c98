import { Range } from '../common/numbers';
import type { HistoryData } from '../protocol/serverMessage';
import { FlatRoad, TextRoad } from './roadData';
import { IsWholeBetween, type Parity, ParityOf, type Size } from './traits';

/** The dice's places in `dtCard`. */
export const dicePositions = [1, 2, 3] as const;
export const dieFaces: readonly number[] = Range(1, 6);

export type Dice = readonly [number, number, number];

/** Three dice and what the game, or the server's road, calls them. */
export interface DiceRound {
  faces: Dice;
  sum: number;
  size: Size | 'triple';
  parity: Parity | 'triple';
}

export const IsFace = (value: number | undefined): value is number => IsWholeBetween(value, 1, 6);

function ToDice(values: readonly (number | undefined)[]): Dice | undefined {
  const [a, b, c] = values;
  return values.length === 3 && IsFace(a) && IsFace(b) && IsFace(c) ? [a, b, c] : undefined;
}

/** The dice on the table, once all three are known. */
export const DiceOfCards = (dtCard: Readonly<Record<number, number>>): Dice | undefined =>
  ToDice(dicePositions.map((position) => dtCard[position]));

/** A `result` holds one face a digit: 254 is 2, 5 and 4. */
export const DiceOfResult = (result: number): Dice | undefined => ToDice([...String(result)].map(Number));

/** "2,5,4", as in `dataArr1` and a report's `gameResult`. */
export const DiceOfText = (text: string): Dice | undefined => ToDice(text.split(',').map(Number));

const IsTriple = ([a, b, c]: Dice): boolean => a === b && b === c;

export function ScoreDice(faces: Dice): DiceRound {
  const sum = faces[0] + faces[1] + faces[2];
  if (IsTriple(faces)) return { faces, sum, size: 'triple', parity: 'triple' };
  return { faces, sum, size: sum > 10 ? 'big' : 'small', parity: ParityOf(sum) };
}

/** The streak roads: where each lies in the road record, and its codes 1 and 2. Any other code is a triple. */
export const diceRoads = {
  size: { key: 'dataArr3', traits: ['big', 'small'] },
  parity: { key: 'dataArr4', traits: ['odd', 'even'] },
} as const;

const DecodeSizeCode = (code: number): DiceRound['size'] => diceRoads.size.traits[code - 1] ?? 'triple';
const DecodeParityCode = (code: number): DiceRound['parity'] => diceRoads.parity.traits[code - 1] ?? 'triple';

/** "face,face,face,sum,size,parity" */
type DiceRoundCode = string;

/** The sum and the marks are the server's and are never worked out again. */
export function DecodeDiceRound(code: DiceRoundCode): DiceRound | undefined {
  const fields = code.split(',').map(Number);
  const faces = ToDice(fields.slice(0, 3));
  const [sum, sizeCode = 0, parityCode = 0] = fields.slice(3);
  if (!faces || !IsWholeBetween(sum, 3, 18)) return undefined;
  const size = DecodeSizeCode(sizeCode);
  return { faces, sum, size, parity: size === 'triple' ? size : DecodeParityCode(parityCode) };
}

// The three readers of roads give the oldest round first, and leave out an entry that cannot be read.

export const DiceRoad = (history: HistoryData | undefined): Dice[] =>
  TextRoad(history, 'dataArr1')
    .map(DiceOfText)
    .filter((dice) => dice !== undefined);

export const SumRoad = (history: HistoryData | undefined): number[] => FlatRoad(history, 'dataArr2');

export const DiceRounds = (history: HistoryData | undefined): DiceRound[] =>
  TextRoad(history, 'dataArr5')
    .map(DecodeDiceRound)
    .filter((round) => round !== undefined);

export interface DiceStatistics {
  /** Face 1 to 6 → the dice that showed it. */
  dtFaceCount: ReadonlyMap<number, number>;
  /** Sum 4 to 17 → the rounds that came to it. */
  dtSumCount: ReadonlyMap<number, number>;
  /** Counted from the dice, since fish shrimp crab's record has no such counter. */
  tripleCount: number;
}

const Tally = (keys: readonly number[], values: readonly number[]) =>
  new Map(keys.map((key) => [key, values.filter((value) => value === key).length]));

export function CountDice(history: HistoryData | undefined): DiceStatistics {
  const throws = DiceRoad(history);
  return {
    dtFaceCount: Tally(dieFaces, throws.flat()),
    dtSumCount: Tally(Range(4, 17), SumRoad(history)),
    tripleCount: throws.filter(IsTriple).length,
  };
}
