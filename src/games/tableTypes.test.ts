/*
 * Pins the table-type rows to literal lists of type numbers, so that an edit to one row cannot
 * silently move a type in or out of a group. The first test compares lists picked by flag or
 * studio, and the second compares the texts that `KindText` gives for a type in different places.
 * Both turn lists and lookups into the same shape, an object from type to value, before comparing.
 */
import { expect, test } from 'vitest';
import { Range } from '../common/numbers';
import {
  betAreaStyleSettingArr,
  defaultTwoVideos,
  disableOpenCardArr,
  hideCommissionArr,
  KindText,
  type KindTexts,
  kindBadges,
  kindNames,
  panoramaTypes,
  sideBySideTypes,
  squeezeGroupTypes,
  TableTypeOf,
  TypesWith,
} from './tableTypes';

/**
 * Pairs of a value and the types that have it. A type should stand under one value only, since on
 * flattening a later entry would overwrite an earlier one.
 */
type Lists = readonly (readonly [unknown, readonly number[]])[];

/** For each type, what stands in the list that it is in. */
const Flat = (lists: Lists) =>
  Object.fromEntries(lists.flatMap(([value, types]) => types.map((type) => [type, value] as const)));

/**
 * Tries the types 0 to 99 and leaves out those without a value. A type that gains a value by
 * mistake thus appears as an extra key and fails the comparison.
 */
const Found = (Find: (groupType: number) => unknown) =>
  Object.fromEntries(Range(0, 99).flatMap((type) => (Find(type) === undefined ? [] : [[type, Find(type)]])));

const inPf = (type: number) => TableTypeOf(type).studio === 'pf';
/**
 * Sorts by number, as the default sort compares texts and would put 10 before 4. The lists under
 * test are not sorted here, so they must already be ascending.
 */
const Types = (types: readonly number[]) => types.toSorted((a, b) => a - b);

test('the rows hold what the lists held', () => {
  // The two outer arrays are matched by position, so a new entry needs its expected list at the
  // same place below. The last four entries are subsets of earlier ones: without the `pf` types 40
  // to 44, for instance, 32, 40, 68 becomes 32, 68.
  expect([
    disableOpenCardArr,
    hideCommissionArr,
    TypesWith(({ noCommissionSwitch }) => noCommissionSwitch),
    squeezeGroupTypes,
    betAreaStyleSettingArr,
    defaultTwoVideos,
    sideBySideTypes,
    panoramaTypes,
    TypesWith(({ studio }) => studio === 'qe'),
    TypesWith(({ bSlowVideo }) => bSlowVideo),
    TypesWith(({ bOddAreas }) => bOddAreas),
    TypesWith(({ bCardDevice }) => bCardDevice),
    TypesWith(({ bQuietDraws }) => bQuietDraws),
    TypesWith(({ kind }) => kind === 'robot'),
    TypesWith(({ bNumberedDealer }) => bNumberedDealer),
    TypesWith(({ bNumberedDealer, studio }) => bNumberedDealer && studio === 'pf'),
    TypesWith(({ bNumberedDealer, studio }) => bNumberedDealer && studio === 'fy'),
    // Dragon tiger's.
    defaultTwoVideos.filter((type) => !inPf(type)),
    sideBySideTypes.filter((type) => !inPf(type)),
    panoramaTypes.filter((type) => !inPf(type)),
    betAreaStyleSettingArr.filter((type) => type !== 62),
  ]).toEqual(
    [
      [6, 30, 31, 32, 40, 44, 45, 49, 53],
      [6, 30, 31, 32, 40],
      [6, 30, 31, 32, 40, 68],
      [4, 8, 13, 19],
      [32, 40, 44, 45, 49, 53, 62, 68],
      [32, 40, 68],
      [32, 40],
      [24, 25, 26, 30, 32, 33, 34, 35, 40, 41, 42, 43, 44, 68, 69, 70, 71],
      [32, 33, 34, 35],
      [17],
      [57],
      [4],
      [16],
      [10],
      [11, 16, 40, 41, 44],
      [40, 41, 44],
      [11, 16],
      [32, 68],
      [32],
      [24, 25, 26, 30, 32, 33, 34, 35, 68, 69, 70, 71],
      [32, 40, 44, 45, 49, 53, 68],
    ].map(Types),
  );
  // Types in none of these lists, such as 4, must have no studio.
  expect(Found((type) => TableTypeOf(type).studio)).toEqual(
    Flat([
      ['fy', [11, 16]],
      ['zq', [22]],
      ['lmo', [27, 28, 29, 31]],
      ['qe', Range(32, 35)],
      ['pf', Range(40, 44)],
      ['tc', Range(45, 48)],
      ['ek', Range(49, 52)],
      ['hq', [58]],
      ['oz', Range(68, 71)],
    ]),
  );
});

/**
 * The room uses its own text for three kinds. Type 13 is therefore 6358 there but 6362 in the
 * lobby and the list.
 */
const roomNames: KindTexts = { ...kindNames, vipSqueeze: 6358, vipSpeed: 6357, robot: 6255 };

// Each case is a place, the texts by kind, and the text expected for each type. The same type can
// differ by place: 25 has a name in the lobby and none in the list. Where a kind's text is set to
// undefined, its types drop out, as 6, 11, 16, 22 and 30 do without `classic`.
test.each<[Parameters<typeof KindText>[1], KindTexts, Lists]>([
  [
    'lobbyName',
    { ...kindNames, classic: 6434 },
    [
      [6358, [4, 8, 19, 25, 34]],
      [6357, [5, 9, 26, 35]],
      [6359, [7]],
      [6362, [13]],
      [6361, [14, 20]],
      [6434, [6, 11, 16, 22, 30]],
      [6443, [21, 36]],
      [6622, [58]],
    ],
  ],
  [
    'lobbyBadge',
    kindBadges,
    [
      [764, [4, 8, 13, 19, 25, 34, 70]],
      [226, [5, 9, 14, 20, 26, 35, 71]],
      [6217, [7]],
      [6256, [10]],
      [6434, [6, 11, 16, 22, 30]],
      [6442, [21]],
      [6530, [58]],
    ],
  ],
  [
    'room',
    roomNames,
    [
      [6358, [4, 8, 13, 19, 70]],
      [6357, [5, 9, 14, 20, 71]],
      [6359, [7]],
      [6255, [10]],
      [6443, [21]],
      [6435, [6, 11, 16, 22, 30]],
    ],
  ],
  [
    'listName',
    kindNames,
    [
      [6358, [4, 8, 19]],
      [6357, [5, 9]],
      [6359, [7]],
      [6362, [13]],
      [6361, [14, 20]],
      [6435, [6, 11, 16, 22, 30]],
      [6443, [21, 36]],
    ],
  ],
  [
    'listName',
    { ...kindNames, classic: undefined },
    [
      [6358, [4, 8, 19]],
      [6357, [5, 9]],
      [6359, [7]],
      [6362, [13]],
      [6361, [14, 20]],
      [6443, [21, 36]],
    ],
  ],
  [
    'listBadge',
    kindBadges,
    [
      [764, [4, 8, 13, 19]],
      // Of these the classic drawer leaves type 20 without one.
      [226, [5, 9, 14, 20]],
      [6217, [7]],
      [6256, [10]],
      [6434, [6, 11, 16, 22, 30]],
      [6442, [21]],
    ],
  ],
  [
    'listBadge',
    { ...kindBadges, classic: undefined, special: undefined },
    [
      [764, [4, 8, 13, 19]],
      [226, [5, 9, 14, 20]],
      [6217, [7]],
      [6256, [10]],
    ],
  ],
])('%s with %o', (place, texts, lists) => {
  expect(Found((type) => KindText(type, place, texts))).toEqual(Flat(lists));
});
