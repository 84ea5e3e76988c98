// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { goldenFlower } from '../../games/goldenFlower';
import { redBlack } from '../../games/redBlack';
import type { HistoryData } from '../../protocol/serverMessage';
import { type CounterOptions, RoadCounters } from '../../room/roads/RoadCounters';
import { DuelCounters } from './roads';

/** The blue side, the red side and the tie: the bar's width, then the written share if there is one. */
function Shares(options: CounterOptions, history: HistoryData): string[] {
  const counters = RoadCounters(options);
  counters.Draw(history);
  return [...counters.element.querySelectorAll<HTMLElement>('[class*="hue-"]')].map((counter) =>
    `${counter.style.getPropertyValue('--share')} ${counter.querySelector('small')?.textContent ?? ''}`.trim(),
  );
}

test.each([
  [7, 2, 1, ['70% 70%', '20% 20%', '15% 10%']],
  [0, 0, 0, ['33% 33%', '33% 33%', '33% 34%']],
  // Both sides are rounded up, to 101 together.
  [1, 7, 0, ['15% 13%', '88% 88%', '15% 0%']],
])('red black at %i black, %i red and %i tied', (blackCount, redCount, tieCount, shares) => {
  expect(Shares(DuelCounters(redBlack, true), { blackCount, redCount, tieCount })).toEqual(shares);
});

test.each([
  [30, 18, 2, ['60%', '36%', '15%']],
  [0, 0, 0, ['0%', '0%', '0%']],
])('golden flower at %i dragon, %i phoenix and %i tied', (dragonCount, phoenixCount, tieCount, shares) => {
  expect(Shares(DuelCounters(goldenFlower, false), { dragonCount, phoenixCount, tieCount })).toEqual(shares);
});
