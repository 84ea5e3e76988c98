import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';

/** The value of `netType` or `phoneType` at which that side of a table may watch but not bet. */
const WATCH_ONLY = 1;

function IsBarred({ tableDtExtend: { netType, phoneType } }: GroupRecord): boolean {
  const { accountType } = gData.myData;
  return accountType < 2 ? netType === WATCH_ONLY : accountType === 2 && phoneType === WATCH_ONLY;
}

function IsReservedForOthers(group: GroupRecord): boolean {
  const { memberID, orgParentID } = gData.myData;
  return (
    group.reservedTable > 0 &&
    !group.reservedTableMemberIDArr.includes(memberID) &&
    !group.reservedTableParentIDArr.includes(orgParentID)
  );
}

/** The value of `reservedTable` at which the others may not even watch. */
const CLOSED_TO_OTHERS = 2;

export const MayEnter = (group: GroupRecord): boolean =>
  group.reservedTable !== CLOSED_TO_OTHERS || !IsReservedForOthers(group);

/** The one test that every way of laying a chip passes. */
export const MayBetAt = (group: GroupRecord): boolean => !IsBarred(group) && !IsReservedForOthers(group);
