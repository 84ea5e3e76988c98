import { Sum } from '../common/money';
import { InflateTheBetPeople } from '../common/numbers';
import type { GroupRecord } from '../protocol/records';

/** How many have really bet on these areas. Only the room's capacity rows show this; all else shows `ShownBettors`. */
export const RealBettors = (group: GroupRecord, ...areaIDs: readonly number[]): number =>
  Sum(areaIDs.map((areaID) => group.dtNowBet[areaID]?.playerCount ?? 0));

export const ShownBettors = (group: GroupRecord, ...areaIDs: readonly number[]): number =>
  InflateTheBetPeople(RealBettors(group, ...areaIDs));
