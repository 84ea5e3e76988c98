/*
 * Checks the hit rates against a short list of results, for the plain and the reverse game, and
 * the rounding of a single rate.
 */
import { expect, test } from 'vitest';
import { roulette } from '../../games/roulette';
import { OutsideRate, Rate } from './hitRates';

/**
 * Ten rounds, so each is worth 10%. The one zero loses both ways, which is why every pair below
 * adds up to 90.
 */
const results = [5, 5, 5, 17, 17, 0, 32, 32, 8, 1];

test.each([
  ['Dozen1_12', 50, 40],
  ['Dozen25_36', 20, 70],
  ['Column2', 80, 10],
  ['Column3', 0, 90],
  ['Small', 70, 20],
  ['Even', 30, 60],
  ['Red', 60, 30],
])('%s hit %i%% of the time, and %i%% in reverse', (name, plain, reverse) => {
  const areas = roulette.areas.filter((area) => area.name === name);
  const rates = areas.flatMap((area) => [false, true].map((bReverse) => OutsideRate(results, area, bReverse)));
  expect(rates).toEqual([plain, reverse]);
});

test('a rate rounds its quotient, and is 0 of no rounds', () => {
  expect([Rate(29, 200), Rate(1, 200), Rate(0, 0)]).toEqual([14, 1, 0]);
});
