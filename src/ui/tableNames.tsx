// What a table and its dealer are called, by game and group type.

import type { ClassValue } from '../common/jsx';
import { Range } from '../common/numbers';
import { TextClass } from '../common/Text';
import { dtGameID } from '../protocol/gameID';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';

export type ByGroupType<T> = readonly (readonly [value: T, groupTypes: readonly number[]])[];

export const OfGroupType = <T,>(table: ByGroupType<T>, groupType: number): T | undefined =>
  table.find(([, groupTypes]) => groupTypes.includes(groupType))?.[0];

/** The brand whose studio a table stands in. */
export const brandClasses: ByGroupType<string> = [
  ['fy', [11, 16]],
  ['zq', [22]],
  ['lmo', [27, 28, 29, 31]],
  ['qe', Range(32, 35)],
  ['pf', Range(40, 44)],
  ['tc', Range(45, 48)],
  ['ek', Range(49, 52)],
];

/** A game's name with a table's number after it. */
export function TableName(props: { id?: string; text?: TextID; number?: number; class?: ClassValue }) {
  return (
    <span id={props.id} class={['table-name', props.text && TextClass(props.text), props.class]}>
      {props.number}
    </span>
  );
}

const ROBOT_TABLE = 10;
const dragonTiger = { numbered: [40, 41, 44], bRobotByID: true };

/** The games with robot tables, and their group types whose dealers go by the table's number. */
const namelessDealers: Partial<Record<number, { numbered: number[]; bRobotByID?: boolean }>> = {
  [dtGameID.bacNet]: { numbered: [11, 16, 40, 41, 44] },
  [dtGameID.andarBaharNet]: { numbered: [11, 16] },
  [dtGameID.dgTgNet]: dragonTiger,
  [dtGameID.dgTg2Net]: dragonTiger,
};

export function DealerNameOf(group: GroupRecord): string {
  const rule = namelessDealers[group.gameID];
  const number = gData.GetGroupTableSort(group);
  if (rule && group.groupType === ROBOT_TABLE) return `Robot${rule.bRobotByID ? group.groupID : number}`;
  return rule?.numbered.includes(group.groupType) ? `Dealer${number}` : group.dealerName;
}
