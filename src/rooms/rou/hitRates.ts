import type { RouletteArea } from '../../games/roulette';

/** Whole per cent. The division comes first, so 29 of 200 is 14. */
export const Rate = (count: number, total: number): number => (total > 0 ? Math.round((count / total) * 100) : 0);

export const HitRate = (results: readonly number[], numbers: readonly number[]): number =>
  Rate(results.filter((result) => numbers.includes(result)).length, results.length);

/** How often an outside bet would have won. Zero loses them all, in both games. */
export function OutsideRate(results: readonly number[], { numbers }: RouletteArea, bReverse: boolean): number {
  const wins = results.filter((result) => result > 0 && numbers.includes(result) !== bReverse);
  return Rate(wins.length, results.length);
}
