import type { GroupRecord, MemberRecord } from '../../../protocol/records';

/** An amount of a member's in the base currency. */
export const InBaseCurrency = (amount: number, { currencyRate }: MemberRecord): number => amount / (currencyRate || 1);

const Staked = (member: MemberRecord) => InBaseCurrency(member.totalBetMoney, member);
const First = (Test: (member: MemberRecord) => boolean, a: MemberRecord, b: MemberRecord) =>
  Number(Test(b)) - Number(Test(a));

const MemberSort = (a: MemberRecord, b: MemberRecord) =>
  Staked(b) - Staked(a) || b.winRate - a.winRate || First(({ memberID }) => memberID > 0, a, b);

/** Who is at a table this round: the followed first, and within each part the larger bet first. */
export const TableMembers = (group: GroupRecord, followed: Readonly<Record<number, unknown>>): MemberRecord[] =>
  Object.values(group.dtArea)
    .flatMap((area) => Object.values(area.dtMember))
    .sort((a, b) => First(({ memberID }) => memberID in followed, a, b) || MemberSort(a, b));
