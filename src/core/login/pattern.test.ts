/*
 * Replays touched points through ExtendPattern; in the last case 2 to 6 has midpoint 4, already
 * taken, so 6 stays out.
 */
import { expect, test } from 'vitest';
import { ExtendPattern, PatternText } from './pattern';

test.each([
  ['a stroke takes the point that it passes', [0, 2, 6], '["0-0","0-1","0-2","1-1","2-0"]'],
  ["a knight's move passes none", [0, 5], '["0-0","1-2"]'],
  ['a taken point blocks the one beyond it', [4, 2, 6, 4], '["1-1","0-2"]'],
])('%s', (_, touched, text) => {
  expect(PatternText(touched.reduce(ExtendPattern, []))).toBe(text);
});
