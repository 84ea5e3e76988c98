import type { TextID } from '../texts/texts';

export type Size = 'big' | 'small';
export type Parity = 'odd' | 'even';
/** What a spin, a throw or a count is called, besides its number. */
export type Trait = Size | Parity | 'red' | 'black' | 'zero' | 'triple';

/** `word` stands on bet areas and results, `mark` in road cells and beside counters. */
export const traitTexts = {
  big: { word: 270, mark: 19 },
  small: { word: 271, mark: 20 },
  odd: { word: 17, mark: 260 },
  even: { word: 18, mark: 261 },
  red: { word: 118, mark: 319 },
  black: { word: 117, mark: 336 },
  zero: { word: 119, mark: 342 },
  triple: { word: 542, mark: 262 },
} as const satisfies Record<Trait, { word: TextID; mark: TextID }>;

/** What the reverse-scoring games call each trait. */
export const opposite = {
  big: 'small',
  small: 'big',
  odd: 'even',
  even: 'odd',
  red: 'black',
  black: 'red',
  zero: 'zero',
  triple: 'triple',
} as const satisfies Record<Trait, Trait>;

export const ParityOf = (value: number): Parity => (value % 2 === 1 ? 'odd' : 'even');

export const IsWholeBetween = (value: number | undefined, min: number, max: number): value is number =>
  value !== undefined && Number.isInteger(value) && value >= min && value <= max;
