// What a table and its dealer are called, by game and group type.

import type { ClassValue } from '../common/jsx';
import { TextClass } from '../common/Text';
import { type Studio, TableTypeOf } from '../games/tableTypes';
import { dtGameID } from '../protocol/gameID';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';

const markedStudios: readonly Studio[] = ['fy', 'zq', 'lmo', 'qe', 'pf', 'tc', 'ek'];

/** The class that a card has from the brand in whose studio its table stands. */
export function StudioClass(groupType: number, studios = markedStudios): Studio | undefined {
  const { studio } = TableTypeOf(groupType);
  return studio && studios.includes(studio) ? studio : undefined;
}

/** A game's name with a table's number after it. */
export function TableName(props: { id?: string; text?: TextID; number?: number; class?: ClassValue }) {
  return (
    <span id={props.id} class={['table-name', props.text && TextClass(props.text), props.class]}>
      {props.number}
    </span>
  );
}

const dragonTiger = { studio: 'pf', bRobotByID: true };

/** The games whose dealers may go by the table's number or be robots; at the tables of one `studio`, if given. */
const namelessDealers: Partial<Record<number, { studio?: string; bRobotByID?: boolean }>> = {
  [dtGameID.bacNet]: {},
  [dtGameID.andarBaharNet]: { studio: 'fy' },
  [dtGameID.dgTgNet]: dragonTiger,
  [dtGameID.dgTg2Net]: dragonTiger,
};

export function DealerNameOf(group: GroupRecord): string {
  const rule = namelessDealers[group.gameID];
  const { kind, studio, bNumberedDealer } = TableTypeOf(group.groupType);
  const number = gData.GetGroupTableSort(group);
  if (rule && kind === 'robot') return `Robot${rule.bRobotByID ? group.groupID : number}`;
  const bNumbered = rule && bNumberedDealer && (rule.studio ?? studio) === studio;
  return bNumbered ? `Dealer${number}` : group.dealerName;
}
