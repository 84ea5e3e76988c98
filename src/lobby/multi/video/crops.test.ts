/*
 * Checks GetCrop for chosen combinations of game, table type, form, orientation and zoom. Each row
 * ends with the four numbers expected, or with undefined where no crop is expected.
 */
import { expect, test } from 'vitest';
import { GetCrop } from './crops';

test.each([
  // game, table type, form, upright, zoomed
  [101, 21, 'slots', false, true, [-132, -150, 350, 350]],
  [104, 1, 'slots', false, false, [-10, 0, 130, 130]],
  [101, 1, 'list', false, false, [-74, -4, 250, 150]],
  [126, 21, 'phone', false, true, [-25, -35, 150, 150]],
  [103, 1, 'phone', true, true, [0, 0, 100, 100]],
  [104, 1, 'phone', true, false, [0, 0, 100, 100]],
  [107, 1, 'phone', true, true, [-25, -45, 150, 150]],
  [107, 1, 'phone', false, true, [-25, -50, 150, 150]],
  [128, 1, 'slots', false, false, undefined],
  [128, 1, 'phone', true, false, undefined],
] as const)('game %i of type %i in form %s', (gameID, groupType, form, bPortrait, bZoomed, crop) => {
  // The arrays are compared by content, so GetCrop may return a new one each time.
  expect(GetCrop({ gameID, groupType }, { form, bPortrait }, bZoomed)).toEqual(crop);
});
