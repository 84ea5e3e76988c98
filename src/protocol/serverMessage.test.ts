/*
 * Feeds raw records to `ReadServerData` and checks what comes out: strict booleans for `bOk`, and
 * nothing that breaks conversion to text.
 */
import { expect, test } from 'vitest';
import { ReadServerData } from './serverMessage';

test('only 1 counts as success, as a number, a text or true', () => {
  const IsOk = (bOk: unknown) => ReadServerData({ bOk }).bOk;
  expect([1, '1', true, 'true'].map(IsOk)).toEqual([true, true, true, true]);
  for (const refusal of [0, '0', false, -1, '-1', 2, 0.5, 'no', '', [1], {}]) expect(IsOk(refusal)).toBe(false);
});

test('keys and values that would throw when they are shown do not get in', () => {
  // `String` would throw on this, as its own `toString` is no function.
  const odd = { toString: 1 };
  const data = ReadServerData({ dtMoneyWin: { 1: 5, constructor: 1, valueOf: 2 }, arguments: odd, args: [7, [odd]] });
  expect(Object.entries(data.dtMoneyWin ?? {})).toEqual([['1', 5]]);
  expect(String(data.arguments)).toBe('');
  // `flat` opens one level, leaving 7 and `['']`, whose text is empty.
  expect([data.args].flat().map(String)).toEqual(['7', '']);
});
