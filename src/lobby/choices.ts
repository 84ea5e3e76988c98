import { GetBrand, type HallPlace } from '../common/brands';
import { ChosenGoodRoad } from '../games/goodRoads';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';

/** What the player has chosen on the lobby screen, for the lists and the multi-table page to read. */
export const choices = {
  /** The selected hall; empty for all of them. */
  hallType: '',
  /** The kinds of good road that the player wants marked. */
  setGoodroadType: [] as readonly number[],
};

export const GetHallName = ({ tableDtExtend }: GroupRecord): string =>
  (gData.myData.accountType === 2 ? tableDtExtend.phoneGroupName : tableDtExtend.netGroupName) ?? '';

/** Whether `place` keeps to the chosen hall is up to the brand. */
export const IsInChosenHall = (group: GroupRecord, place: HallPlace = 'buttons'): boolean =>
  !choices.hallType || !GetBrand().halls?.includes(place) || GetHallName(group) === choices.hallType;

/** The name of a table's good road, if it is on one that the player wants marked. */
export const GoodRoadOf = ({ historyData }: GroupRecord): TextID | undefined =>
  ChosenGoodRoad(historyData, choices.setGoodroadType)?.text;
