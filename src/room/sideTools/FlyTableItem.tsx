/*
 * Builds the button for one table and keeps its countdown, status text and time bar in step with
 * the table's record. The constructor lays out the parts but sets no stage, so SetStage has to
 * follow it. The road is public and is drawn from outside.
 */
import { SetText } from '../../common/Text';
import { Stage } from '../../protocol/gameID';
import type { GroupRecord } from '../../protocol/records';
import type { TextID } from '../../texts/texts';
import { SecondsLeft } from '../../ui/StageBadge';
import { BigRoad, ShowSeconds, TableTitle } from './otherTables';

const statuses: Partial<Record<number, TextID>> = { [Stage.Shuffling]: 499, [Stage.Dealing]: 54, [Stage.Result]: 54 };

/** One table of the strip. */
export class FlyTableItem {
  readonly groupID: number;
  readonly groupType: number;
  readonly element: HTMLElement;
  readonly road: BigRoad;
  private readonly timeCount = <span class="time_count" />;
  private readonly bar = <span class="bar" />;
  private readonly status = <span class="status" />;

  constructor(group: GroupRecord, columns: number, OnClick: () => void) {
    const { gameID, groupID, groupType } = group;
    this.groupID = groupID;
    this.groupType = groupType;
    this.road = new BigRoad(columns);
    this.element = (
      <button
        type="button"
        id={`flytableItem_${gameID}_${groupID}_${groupType}`}
        class="flytable_table_list"
        onClick={OnClick}
      >
        <TableTitle group={group} />
        {this.timeCount}
        {this.bar}
        {this.road.element}
        {this.status}
      </button>
    );
  }

  SetStage(group: GroupRecord): void {
    const status = statuses[group.gameStage];
    // The total is cut to whole seconds: with 25500 ms to bet and 10 seconds left the share is 10
    // / 25 = 0.4. The minimum of 1 avoids a division by zero when the betting time is under a
    // second.
    const share = SecondsLeft(group) / Math.max(1, Math.trunc(group.betMillisecond / 1000));
    ShowSeconds(this.timeCount, group);
    SetText(this.status, status);
    this.status.hidden = !status;
    // Capped at full width, as the cut total can be less than the seconds left.
    this.bar.style.scale = `${Math.min(1, share)} 1`;
  }
}
