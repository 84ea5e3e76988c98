import { session } from '../common/session';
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

/** The brands that group their tables in halls. */
export const hallBrands: readonly string[] = ['pmr', 'qe', 'lumio', 'pf', 'tc'];

export const GetHallName = ({ tableDtExtend }: GroupRecord): string =>
  (gData.myData.accountType === 2 ? tableDtExtend.phoneGroupName : tableDtExtend.netGroupName) ?? '';

/** Only the given brands divide their tables by hall. */
export const IsInChosenHall = (group: GroupRecord, brands = hallBrands): boolean =>
  !choices.hallType || !brands.includes(session.co) || GetHallName(group) === choices.hallType;

/** The name of a table's good road, if it is on one that the player wants marked. */
export const GoodRoadOf = ({ historyData }: GroupRecord): TextID | undefined =>
  ChosenGoodRoad(historyData, choices.setGoodroadType)?.text;
