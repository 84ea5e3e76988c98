/*
 * Checks the stage's size and place for one window per case; fields that a row leaves out are not
 * compared.
 */
import { expect, test } from 'vitest';
import { FitStage } from './fitStage';

// In the turned case 844 / 390 is cut to 2, so the long side is 390 * 2 = 780 and `left` is (844 -
// 780) / 2 = 32.
test.each([
  ['a tall phone', 4, [400, 1000, true], { width: 400, height: 800, top: 100, left: 0, bPortrait: true }],
  [
    'a desktop layout on an upright phone',
    8,
    [390, 844, true],
    { width: 780, height: 390, top: -390, left: 32, bRotate90: true },
  ],
  [
    'a square desktop window',
    1,
    [1000, 1000, false],
    { width: 563, height: 1000, top: 0, left: 218.5, bPortrait: true },
  ],
  ['a wide desktop window', 6, [2400, 900, false], { width: 1600, height: 900, top: 0, left: 400, bPortrait: false }],
  ['the square layout', 5, [390, 780, true], { width: 390, height: 390, top: 195, left: 0 }],
] as const)('fits %s', (_, ui, [width, height, bMobile], stage) => {
  expect(FitStage(ui, { width, height, bMobile })).toMatchObject(stage);
});
