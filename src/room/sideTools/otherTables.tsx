// What the table strip and the good-road panel both show of a baccarat table.

import { PadLeft } from '../../common/format';
import { PostToTop, SendToGame } from '../../common/frames';
import { Text } from '../../common/Text';
import { StreakRoad } from '../../games/roadData';
import { KindText, type KindTexts, kindBadges } from '../../games/tableTypes';
import { dtGameID, Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import type { Requests } from '../../protocol/requests';
import { Write } from '../../roads/Figures';
import { baccaratRoads } from '../../roads/families';
import { Mark } from '../../roads/marks';
import { Road } from '../../roads/Road';
import { gData } from '../../store/gData';
import { SecondsLeft } from '../../ui/StageBadge';
import { TableName } from '../../ui/tableNames';

export const BACCARAT = dtGameID.bacNet;
/**
 * Inclusive: a counter at 5 is already red, one at 6 is not.
 */
const URGENT_SECONDS = 5;

/** The others go by the game's name alone. */
const tableKinds: KindTexts = { ...kindBadges, classic: undefined, special: undefined };

export function TableTitle({ group }: { group: GroupRecord }) {
  // A kind without a text, such as the two set to undefined in `tableKinds`, gets no badge, and
  // the title is then the table name alone.
  const kind = KindText(group.groupType, 'listBadge', tableKinds);
  return (
    <span class="other-table-name">
      <TableName text={40} number={gData.GetGroupTableSort(group)} />
      {kind && <Text id={kind} class="gold ellipsis" />}
    </span>
  );
}

/**
 * The caller sets the number of columns; the look of each cell comes from the baccarat road
 * family.
 */
export class BigRoad extends Road {
  constructor(columns: number, id?: string) {
    super({ id, columns, Render: (cell, code) => Mark(cell, baccaratRoads.BigLook(code)) });
  }

  /**
   * Works from the group's history on each call, so a caller has to call it again after the
   * history changes.
   */
  Show(group: GroupRecord): void {
    this.Draw(StreakRoad(group.historyData, 'dataArr2'));
  }
}

/**
 * A closed table shows an empty counter. The red mark goes by the seconds alone, whatever the
 * stage, so it is set or cleared on each call.
 */
export function ShowSeconds(counter: HTMLElement, group: GroupRecord): void {
  const seconds = SecondsLeft(group);
  Write(counter, group.gameStage === Stage.Closed ? '' : PadLeft(seconds, 2));
  counter.classList.toggle('red', seconds <= URGENT_SECONDS);
}

/** The table that an item was built for, unless it has gone or become another kind of table. */
export function SameTable({ groupID, groupType }: Pick<GroupRecord, 'groupID' | 'groupType'>): GroupRecord | undefined {
  return gData.GetSameGroup({ gameID: BACCARAT, groupID, groupType });
}

/**
 * The frame change is requested before the join is sent, and the join is addressed to baccarat,
 * whichever game the player is in now. The request goes through unchanged: the strip gives just a
 * groupID, the good-road panel adds the bet limit selection.
 */
export function JoinBaccarat(request: Requests[typeof Protocol.JoinTable]): void {
  PostToTop('ChangeIFrame', { gameID: BACCARAT });
  SendToGame(BACCARAT, Protocol.JoinTable, request);
}
