import { IsPositiveAmount } from './money';

/** The chips a player can choose from. */
export const chipValues: readonly number[] = [
  1, 5, 10, 20, 50, 100, 500, 1e3, 5e3, 1e4, 2e4, 5e4, 1e5, 2e5, 1e6, 5e6, 1e7, 2e7, 5e7, 1e8, 2e8, 5e8, 1e9,
];

/** The chip values of a `chipsSetting` text, in its order, positive amounts only. "05" is 0.5. */
export const ParseChips = (chipsSetting: string): number[] =>
  chipsSetting
    .split(',')
    .map((entry) => Number(entry.replace(/^0(?=\d)/, '0.')))
    .filter(IsPositiveAmount);
