/*
 * Checks both sides of the limits at 100 and 1000 ms, and that the estimated speed stops falling
 * at 3.00Mbps.
 */
import { expect, test } from 'vitest';
import { QualityOf, SpeedText } from './signal';

test.each([
  [0, 'green', '6.00Mbps'],
  [99, 'green', '5.01Mbps'],
  [100, 'yellow', '5.00Mbps'],
  [999, 'yellow', '3.00Mbps'],
  [1000, 'red', '3.00Mbps'],
])('a round trip of %i ms is %s at %s', (time, quality, speed) => {
  expect([QualityOf(time), SpeedText(time)]).toEqual([quality, speed]);
});

test('a failed test is red', () => expect(QualityOf(-1)).toBe('red'));
