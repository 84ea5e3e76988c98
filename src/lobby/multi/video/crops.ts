// The part of the dealer's picture that a cell shows.

import { Clamp } from '../../../common/numbers';
import { SPECIAL_TABLE } from '../../../games/tableTypes';
import type { Form } from '../forms';

/** The picture's shift and size, in per cent of its box. */
type Crop = readonly [x: number, y: number, width: number, height: number];

/**
 * The order is fixed, because GetCrop turns the zoom flag into index 0 or 1 of this pair.
 */
type Crops = readonly [normal: Crop, zoomed: Crop];

/** By a desktop's form of the page, and else by the screen's orientation. `sideways` is `upright` unless given. */
type GameCrops = Partial<Record<'slots' | 'list' | 'upright' | 'sideways', Crops>>;

/**
 * It serves both as the normal view of a table on phones and as the crop for a video holder that
 * sets no zoom at all.
 */
export const wholePicture: Crop = [0, 0, 100, 100];

/**
 * Both desktop forms get the same pair. A row that spreads this can still replace one of them, as
 * long as its own key comes after the spread.
 */
const Desktops = (crops: Crops): GameCrops => ({ slots: crops, list: crops });
const Unzoomed = (crop: Crop): Crops => [crop, crop];

// biome-ignore-start format: one row for each screen
const wholeTable: Crops = [wholePicture, [-25, -35, 150, 150]];

/**
 * The fallback for a game id without a row of its own. It has no `sideways`, so a phone shows
 * `wholeTable` in either orientation. Zoomed, that is [-25, -35, 150, 150]: of the 50 per cent
 * that overhang, the width loses 25 on each side, and the height loses 35 at the top and 15 at the
 * bottom.
 */
const baccarat: GameCrops = {
  slots: [
    [-27, -5, 150, 150],
    [-97, -105, 300, 300],
  ],
  list: [
    [-74, -4, 250, 150],
    [-97, -105, 300, 300],
  ],
  upright: wholeTable,
};
const specialBaccarat: GameCrops = {
  ...Desktops([
    [-37, -30, 180, 180],
    [-132, -150, 350, 350],
  ]),
  upright: [
    [0, -10, 100, 100],
    [-25, -50, 150, 150],
  ],
};
const dragonTiger: GameCrops = {
  slots: [
    [-22, -3, 150, 150],
    [-98, -102, 300, 300],
  ],
  list: [
    [-74, 0, 250, 150],
    [-98, -102, 300, 300],
  ],
  upright: wholeTable,
};
const wheel: GameCrops = {
  ...Desktops(Unzoomed([-18, 0, 130, 100])),
  upright: Unzoomed([10, 0, 80, 70]),
  sideways: [
    [0, 0, 100, 70],
    [-47, 0, 100, 70],
  ],
};
const shaker: GameCrops = {
  ...Desktops(Unzoomed([-10, 0, 130, 100])),
  upright: Unzoomed([0, -25, 100, 100]),
  sideways: [
    [0, 0, 100, 70],
    [-15, 0, 100, 70],
  ],
};

/**
 * The spreads come first, so keys written after them win: 103 keeps the slots and phone crops of
 * `wheel` but has its own list, while 129 takes `wheel` whole. 128 has only a list, so in the
 * other forms GetCrop returns undefined and the picture is left alone.
 */
const cropsByGame: Partial<Record<number, GameCrops>> = {
  102: dragonTiger,
  126: dragonTiger,
  103: {
    ...wheel,
    list: [
      [-32, -22, 160, 140],
      [-18, 0, 160, 140],
    ],
  },
  129: wheel,
  104: {
    ...shaker,
    list: [
      [-42, 0, 200, 100],
      [-10, 0, 200, 100],
    ],
  },
  125: shaker,
  105: {
    slots: [
      [-22, -10, 150, 150],
      [-89, -105, 280, 280],
    ],
    list: [
      [-74, -3, 250, 140],
      [-89, -105, 280, 280],
    ],
    upright: [
      [0, -5, 100, 100],
      [-25, -40, 150, 150],
    ],
    sideways: [
      [0, -5, 100, 100],
      [-25, -45, 150, 150],
    ],
  },
  106: {
    ...Desktops([
      [-28, 0, 150, 150],
      [-94, -83, 280, 280],
    ]),
    upright: wholeTable,
  },
  107: {
    slots: [
      [-22, -6, 150, 120],
      [-74, -106, 250, 230],
    ],
    list: [
      [-58, -4, 220, 130],
      [-74, -106, 250, 230],
    ],
    upright: [
      [0, -10, 100, 100],
      [-25, -45, 150, 150],
    ],
    sideways: [
      [0, 0, 100, 70],
      [-25, -50, 150, 120],
    ],
  },
  108: {
    slots: [
      [-24, -5, 150, 150],
      [-100, -80, 300, 300],
    ],
    list: [
      [-74, -4, 250, 150],
      [-100, -80, 300, 300],
    ],
    upright: wholeTable,
  },
  110: {
    ...shaker,
    slots: Unzoomed([-15, -20, 150, 120]),
    list: [
      [-33, 0, 180, 100],
      [-15, -20, 180, 100],
    ],
  },
  111: {
    ...Desktops([
      [-40, -20, 180, 180],
      [-100, -100, 300, 300],
    ]),
    upright: [
      [0, -5, 100, 100],
      [-25, -45, 150, 150],
    ],
    sideways: [
      [0, 0, 100, 100],
      [-26, -40, 150, 150],
    ],
  },
  112: {
    ...Desktops(Unzoomed([0, 0, 100, 100])),
    upright: [
      [-25, 5, 150, 46],
      [-100, -36, 300, 100],
    ],
    sideways: Unzoomed([0, 0, 100, 100]),
  },
  113: {
    ...Desktops([
      [-23, -7, 150, 150],
      [-88, -103, 280, 280],
    ]),
    upright: [
      [0, -3, 100, 100],
      [-25, -38, 150, 150],
    ],
    sideways: [
      [0, -3, 100, 100],
      [-25, -48, 150, 150],
    ],
  },
  128: {
    list: [
      [-74, -1, 250, 170],
      [-97, -105, 300, 300],
    ],
  },
};
// biome-ignore-end format: see above

/** Most boxes have the picture's own shape, so there a crop must neither squash it nor leave a part of the box black. */
function Covering([x, y, width, height]: Crop): Crop {
  // The larger side is used for both, and never less than 100, so the picture keeps its shape and
  // fills the box. For game 112 held upright, [-25, 5, 150, 46] gives a size of 150.
  const size = Math.max(width, height, 100);
  // A shift above 0 would bare the left or top edge, and one below 100 - size the right or bottom
  // edge. With size 150 the range is -50 to 0, so [-25, 5, 150, 46] becomes [-25, 0, 150, 150].
  return [Clamp(x, 100 - size, 0), Clamp(y, 100 - size, 0), size, size];
}

/** Nothing where the picture is to stay as it was. */
export function GetCrop(
  { gameID, groupType }: { gameID: number; groupType: number },
  { form, bPortrait }: { form: Form; bPortrait: boolean },
  bZoomed: boolean,
): Crop | undefined {
  // The group type counts only for games without a row; a game listed above uses its own crops
  // even at a special table.
  const crops = cropsByGame[gameID] ?? (groupType === SPECIAL_TABLE ? specialBaccarat : baccarat);
  const phone = bPortrait ? crops.upright : (crops.sideways ?? crops.upright);
  const zoom = bZoomed ? 1 : 0;
  // List crops skip Covering and are used as written, so a row such as [-74, -4, 250, 150] keeps
  // its unequal width and height.
  if (form === 'list') return crops.list?.[zoom];
  const crop = (form === 'slots' ? crops.slots : phone)?.[zoom];
  return crop && Covering(crop);
}
