// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { Ui } from '../protocol/layouts';
import { ApplyAppearance } from './appearance';
import { session, view } from './session';

test.each([
  ['a phone', 390, 780, 1],
  ['a phone in its browser', 390, 664, 1],
  ['a small phone in its browser', 351, 562, 0.9],
  ['a tablet, which shows as much as a phone', 780, 1170, 1.5],
  ['a phone on its side', 693, 390, 693 / 780],
])('scales the design to %s', (_, width, height, dp) => {
  session.ui = Ui.CardsPhone;
  Object.assign(view, { width, height, bPortrait: width < height });
  ApplyAppearance();
  expect(Number.parseFloat(document.documentElement.style.getPropertyValue('--dp'))).toBeCloseTo(dp);
});
