// What a table's `groupType` changes in the baccarat room.

import { hideCommissionArr } from '../../betting/commission';
import type { GroupRecord } from '../../protocol/records';
import type { TextID } from '../../texts/texts';

/** Its video runs two seconds behind the others'. */
export const SLOW_VIDEO_TABLE = 17;
/** Its bet areas have a style of their own. */
export const ODD_TABLE = 57;

export const betAreaStyleSettingArr = [32, 40, 44, 45, 49, 53, 62, 68];
export const defaultTwoVideos = [32, 40, 68];
export const sideBySideTypes = [32, 40];
export const panoramaTypes = [24, 25, 26, 30, 32, 33, 34, 35, 40, 41, 42, 43, 44, 68, 69, 70, 71];

export const HasCommissionSwitch = ({ groupType }: GroupRecord): boolean =>
  ![...hideCommissionArr, 68].includes(groupType);

const roomNames: readonly [TextID, groupTypes: number[]][] = [
  [6358, [4, 8, 13, 19, 70]],
  [6357, [5, 9, 14, 20, 71]],
  [6359, [7]],
  [6255, [10]],
  [6443, [21]],
  [6435, [6, 11, 16, 22, 30]],
];

export const RoomName = ({ groupType }: GroupRecord): TextID =>
  roomNames.find(([, types]) => types.includes(groupType))?.[0] ?? 40;
