import { expect, test } from 'vitest';
import { GetCrop } from './crops';

test.each([
  // game, table type, layout, upright, zoomed
  [101, 21, 6, false, true, [-132, -150, 350, 350]],
  [101, 1, 8, false, false, [-74, -4, 250, 150]],
  [126, 21, 4, false, true, [-25, -35, 150, 150]],
  [103, 1, 7, true, true, [0, 0, 100, 100]],
  [104, 1, 4, true, false, [0, 0, 100, 100]],
  [107, 1, 7, true, true, [-25, -45, 150, 150]],
  [107, 1, 7, false, true, [-25, -50, 150, 150]],
  [128, 1, 6, false, false, undefined],
  [128, 1, 4, true, false, undefined],
] as const)('game %i of type %i in layout %i', (gameID, groupType, ui, bPortrait, bZoomed, crop) => {
  expect(GetCrop({ gameID, groupType }, { ui, bPortrait }, bZoomed)).toEqual(crop);
});
