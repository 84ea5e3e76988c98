import { Range } from '../common/numbers';
import type { HistoryData } from '../protocol/serverMessage';
import { FlatRoad, TextRoad } from './roadData';
import { IsWholeBetween, type Parity, ParityOf, type Size } from './traits';

/** The winning number is dealt to this place in `dtCard`. */
export const BALL_POSITION = 1;

/** The pockets, clockwise. */
export const wheelOrder: readonly number[] = [
  0, 32, 15, 19, 4, 21, 2, 25, 17, 34, 6, 27, 13, 36, 11, 30, 8, 23, 10, 5, 24, 16, 33, 1, 20, 14, 31, 9, 22, 18, 29, 7,
  28, 12, 35, 3, 26,
];

export const redArea: readonly number[] = [1, 3, 5, 7, 9, 12, 14, 16, 18, 19, 21, 23, 25, 27, 30, 32, 34, 36];

// The first three sectors share out the wheel; jeu zero lies inside voisins.
export const tiersArea: readonly number[] = [5, 8, 10, 11, 13, 16, 23, 24, 27, 30, 33, 36];
export const orphelinsArea: readonly number[] = [1, 6, 9, 14, 17, 20, 31, 34];
export const voisinsArea: readonly number[] = [0, 2, 3, 4, 7, 12, 15, 18, 19, 21, 22, 25, 26, 28, 29, 32, 35];
export const jeuZeroArea: readonly number[] = [0, 3, 12, 15, 26, 32, 35];

/** By number: itself, then the two pockets at each distance from 1 to 5, the smaller first. */
export const betAreaNeighbor: readonly (readonly number[])[] = Range(0, 36).map((number) => {
  const place = wheelOrder.indexOf(number);
  const AtDistance = (distance: number) =>
    wheelOrder.filter((_, other) => [distance, wheelOrder.length - distance].includes(Math.abs(other - place)));
  return Range(0, 5).flatMap((distance) => AtDistance(distance).sort((a, b) => a - b));
});

export const IsPocket = (value: number | undefined): value is number => IsWholeBetween(value, 0, 36);

/** The colour a number is painted in, in both games. */
export function PocketColor(number: number): 'red' | 'black' | 'green' {
  if (number === 0) return 'green';
  return redArea.includes(number) ? 'red' : 'black';
}

export interface SpinTraits {
  color: 'red' | 'black' | 'zero';
  parity: Parity | 'zero';
  size: Size | 'zero';
}

export function TraitsOfPocket(number: number | undefined): SpinTraits | undefined {
  if (!IsPocket(number)) return undefined;
  const color = PocketColor(number);
  if (color === 'green') return { color: 'zero', parity: 'zero', size: 'zero' };
  return { color, parity: ParityOf(number), size: number > 18 ? 'big' : 'small' };
}

/** The streak roads: where each lies in the road record, and its codes 1 and 2. Any other code is a zero. */
export const spinRoads = {
  color: { key: 'dataArr3', traits: ['red', 'black'] },
  size: { key: 'dataArr4', traits: ['big', 'small'] },
  parity: { key: 'dataArr5', traits: ['odd', 'even'] },
} as const;

/** The winning numbers, oldest first. */
export const SpinRoad = (history: HistoryData | undefined): number[] => FlatRoad(history, 'dataArr1').filter(IsPocket);

/** The server's own hot list, in its order. */
export const HotNumbers = (history: HistoryData | undefined): number[] =>
  TextRoad(history, 'dataArr6')
    .map((entry) => Number.parseInt(entry, 10))
    .filter(IsPocket);

export interface NumberCount {
  area: number;
  count: number;
}

const SortRule = (a: NumberCount, b: NumberCount): number => b.count - a.count || a.area - b.area;

/** All 37 numbers, the most frequent first. The first six are the hot numbers and the last six the cold. */
export const RankNumbers = (results: readonly number[]): NumberCount[] =>
  Range(0, 36)
    .map((area) => ({ area, count: results.filter((result) => result === area).length }))
    .sort(SortRule);
