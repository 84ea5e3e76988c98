/*
 * Checks the result decoder that golden flower and red black share, then where their hand names
 * and Luck odds differ.
 */
import { expect, test } from 'vitest';
import { DecodeDuel } from './duel';
import { goldenFlower } from './goldenFlower';
import { LuckOddsKey, redBlack } from './redBlack';

// In the last row blue's 6810 has type bits 68 = 64 + 4, and the highest names the triple. Red's
// 0009 has no type bits, so only its rank is known.
test.each([
  [2_0807_0409, 'blue', ['Straight', '7'], ['Pair', '9']],
  [4_0413_0433, 'tie', ['Pair', 'K'], ['Pair', 'K']],
  [1_0301_2414, 'red', ['HighCard', 'A'], ['Flush', 'A']],
  [2_6810_0009, 'blue', ['AnyTriple', '10'], [undefined, '9']],
])('decodes %i', (code, winner, blue, red) => {
  expect(DecodeDuel(code)).toEqual({
    winner,
    blue: { type: blue[0], rank: blue[1] },
    red: { type: red[0], rank: red[1] },
  });
});

test('a round without a result has no winner', () => {
  expect([-1, 0, undefined].map(DecodeDuel)).toEqual([undefined, undefined, undefined]);
});

test('only golden flower names the 2-3-5 hand, and Luck pays from a pair up', () => {
  const hand = { type: 'TwoThreeFive', rank: '5' } as const;
  expect(goldenFlower.Label(hand)).toEqual({ text: 6497 });
  expect(goldenFlower.RoadLabel(hand)).toEqual({ text: 166, detail: '5' });
  // `toEqual` ignores undefined keys, so a label with an undefined `text` still matches.
  expect(redBlack.Label(hand)).toEqual({ detail: '5' });
  const keys = (['HighCard', 'Pair', 'Flush'] as const).map((type) => LuckOddsKey({ type }));
  expect(keys).toEqual([undefined, 'Pair9Plus', 'Flush']);
});
