/*
 * Checks how a count of red discs and a big/small road code are decoded, and how the counters add
 * up.
 */
import { expect, it } from 'vitest';
import { CountSeDie, DecodeDiscSizeCode, DecodeDiscs } from './seDie';

it('calls two red discs even, and neither big nor small', () => {
  expect(DecodeDiscs(2)).toEqual({ discs: ['white', 'white', 'red', 'red'], parity: 'even' });
  expect(DecodeDiscs(3)).toEqual({ discs: ['red', 'red', 'red', 'white'], parity: 'odd', size: 'big' });
  // Distinct powers of ten show which counters were added: 1010 is counts 1 and 3. The absent
  // `number4Count` reads as 0.
  const history = { number0Count: 1, number1Count: 10, number2Count: 100, number3Count: 1000 };
  expect(CountSeDie(history)).toMatchObject({ oddCount: 1010, evenCount: 101, bigCount: 1000, smallCount: 11 });
});

it('names no result for a count that four discs cannot show', () => {
  for (const count of [-1, 5, undefined]) expect(DecodeDiscs(count)).toBeUndefined();
});

// From 5 up the tie mark is included: 8 leaves 3, which is big.
it.each([
  [2, 'small', false],
  [3, 'big', false],
  [5, 'small', true],
  [7, 'small', true],
  [8, 'big', true],
])('reads the big/small code %i', (code, size, bTie) => {
  expect(DecodeDiscSizeCode(code)).toEqual({ size, bTie });
});
