import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import type { LimitCode } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import { redArea, type SpinTraits, TraitsOfPocket } from './rouletteWheel';
import { type BetArea, DefineGame, type Game } from './types';

/** Its id has bit n set for each number n that it covers. */
export interface RouletteArea extends BetArea {
  kind: 'straight' | 'split' | 'street' | 'corner' | 'sixLine' | 'dozen' | 'column' | 'evenMoney';
  /** 1 to 37 straight up, 38 to 49 outside, 50 to 157 combinations. */
  ordinal: number;
  /** In ascending order. */
  numbers: readonly number[];
}

export interface RouletteGame extends Game<RouletteArea> {
  /** What this game calls a winning number; nothing when it is not one. */
  Traits(number: number | undefined): SpinTraits | undefined;
}

type Spot = Pick<RouletteArea, 'kind' | 'name' | 'limit' | 'text' | 'detail' | 'numbers'>;

const insideKinds = {
  straight: { limit: '08', text: 315 },
  split: { limit: '07', text: 314 },
  street: { limit: '06', text: 313 },
  corner: { limit: '05', text: 312 },
  sixLine: { limit: '04', text: 311 },
} as const satisfies Record<string, { limit: LimitCode; text: TextID }>;

function Inside(kind: keyof typeof insideKinds, numbers: number[]): Spot {
  const detail = kind === 'sixLine' ? `${numbers[0]}–${numbers.at(-1)}` : numbers.join(', ');
  return { kind, name: `Num${numbers.join('_')}`, ...insideKinds[kind], detail, numbers };
}

function Outside(kind: Spot['kind'], name: string, text: TextID, Covers: (number: number) => boolean): Spot {
  return { kind, name, limit: kind === 'evenMoney' ? '02' : '03', text, numbers: Range(1, 36).filter(Covers) };
}

/** The first number of each row of three. */
const rows = Range(0, 11).map((row) => 3 * row + 1);
const rowsButLast = rows.slice(0, -1);

const spots: Spot[] = [
  ...Range(0, 36).map((n) => Inside('straight', [n])),
  Outside('evenMoney', 'Red', 118, (n) => redArea.includes(n)),
  Outside('evenMoney', 'Black', 117, (n) => !redArea.includes(n)),
  Outside('evenMoney', 'Odd', 17, (n) => n % 2 === 1),
  Outside('evenMoney', 'Even', 18, (n) => n % 2 === 0),
  Outside('evenMoney', 'Big', 270, (n) => n > 18),
  Outside('evenMoney', 'Small', 271, (n) => n <= 18),
  Outside('dozen', 'Dozen1_12', 324, (n) => n <= 12),
  Outside('dozen', 'Dozen13_24', 325, (n) => n > 12 && n <= 24),
  Outside('dozen', 'Dozen25_36', 326, (n) => n > 24),
  Outside('column', 'Column1', 327, (n) => n % 3 === 1),
  Outside('column', 'Column2', 328, (n) => n % 3 === 2),
  Outside('column', 'Column3', 329, (n) => n % 3 === 0),
  ...rows.map((n) => Inside('street', Range(n, n + 2))),
  ...rowsButLast.map((n) => Inside('sixLine', Range(n, n + 5))),
  ...rowsButLast.flatMap((n) => [n, n + 1]).map((n) => Inside('corner', [n, n + 1, n + 3, n + 4])),
  ...rows.flatMap((n) => [n, n + 1]).map((n) => Inside('split', [n, n + 1])),
  ...Range(1, 33).map((n) => Inside('split', [n, n + 3])),
  Inside('corner', [0, 1, 2, 3]),
  Inside('street', [0, 1, 2]),
  Inside('street', [0, 2, 3]),
  ...Range(1, 3).map((n) => Inside('split', [0, n])),
];

const areas = spots.map(
  (spot, index): RouletteArea => ({
    ...spot,
    id: spot.numbers.reduce((mask, number) => mask + 2 ** number, 0),
    oddsKey: spot.name,
    ordinal: index + 1,
  }),
);

// Ids of up to 32 bits are sent in ascending order, the wider ones after them by ordinal.
const SendRank = (area: RouletteArea) => (area.id < 2 ** 32 ? area.id : 2 ** 32 + area.ordinal);

export const roulette: RouletteGame = {
  ...DefineGame(
    dtGameID.rouNet,
    42,
    areas.sort((a, b) => SendRank(a) - SendRank(b)),
  ),
  Traits: TraitsOfPocket,
};

/** Zero lies beyond the first row and touches all of it. */
function Touches(a: number, b: number): boolean {
  if (a === 0 || b === 0) return Math.max(a, b) <= 3;
  const rowGap = Math.ceil(a / 3) - Math.ceil(b / 3);
  const columnGap = ((a - 1) % 3) - ((b - 1) % 3);
  return Math.abs(rowGap) <= 1 && Math.abs(columnGap) <= 1;
}

/** By number: the straight-up areas that a fired bet covers, which are the number and all that touch it. */
export const betAreaClickToFired: readonly (readonly string[])[] = Range(0, 36).map((number) =>
  Range(0, 36)
    .filter((other) => Touches(number, other))
    .map((other) => `Num${other}`),
);
