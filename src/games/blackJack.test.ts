/*
 * Checks how blackjack numbers its bet and card areas, and how a hand's total is worded during and
 * after drawing.
 */
import { expect, test } from 'vitest';
import { blackJack, SeatHandAreas, TotalOf, TotalText } from './blackJack';

test('areas are named by kind, seat and hand', () => {
  // Eight seats, the unused seat 4 included, times 14 kinds.
  expect(blackJack.areaByID.size).toBe(112);
  expect(blackJack.betAreaIntToStr).toMatchObject({
    101: 'AnteP1',
    304: 'DoubleP3H2',
    816: 'SideInsuranceP8',
    522: '_21Plus3P5',
  });
  expect([301, 311, 321, 322].map((id) => blackJack.areaByID.get(id)?.limit)).toEqual(['02', '05', '04', '03']);
  expect(SeatHandAreas(3, 2)).toEqual([321, 322, 323, 324, 325]);
});

// An ace counts 11 only while the hard total is at most 11, so ace, 6 and king stay at 17.
test.each([
  [[61, 53], 'BJ', 'BJ', false],
  [[1, undefined, 6], '7/17', '17', false],
  [[1, 6, 13], '17', '17', false],
  [[1, 21], '2/12', '12', false],
  [[1, 5, 25], '21', '21', false],
  [[10, 8, 5], '23', '23', true],
])('%j shows %s while drawing and %s at the end', (hand, running, final, bBust) => {
  const total = TotalOf(hand);
  expect([TotalText(total, false), TotalText(total, true), total.bBust]).toEqual([running, final, bBust]);
});
