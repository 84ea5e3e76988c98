/*
 * Builds a list button for one table, with a countdown ring, a status and the name of its road
 * pattern. The constructor starts the ring if betting is under way, but the texts wait for
 * SetPattern and SetStage. SetStage does not touch the ring, so a change of stage also needs
 * SetTime or StopRing.
 */
import { Icon } from '../../../art/Icon';
import { PadLeft } from '../../../common/format';
import { SetText } from '../../../common/Text';
import { goodRoads } from '../../../games/goodRoads';
import { Stage } from '../../../protocol/gameID';
import type { GroupRecord } from '../../../protocol/records';
import { gData } from '../../../store/gData';
import type { TextID } from '../../../texts/texts';
import { ShowSeconds } from '../otherTables';

const MIN_RING_MS = 1000;
const statuses: Partial<Record<number, TextID>> = {
  [Stage.Shuffling]: 499,
  [Stage.Betting]: 50,
  [Stage.Dealing]: 54,
  [Stage.Result]: 54,
};

/** A table in the list from which the player picks the card to see. */
export class GoodRoadEntry {
  readonly element: HTMLElement;
  private readonly status = <span class="room_status dim" />;
  private readonly pattern = <span class="goodroad-pattern ellipsis" />;
  private readonly seconds = <b />;
  /**
   * The path length of 1 lets a dash offset from 0 to 1 cover the whole circle, whatever its
   * radius.
   */
  private readonly ring = <circle cx="18" cy="18" r="16.5" pathLength="1" />;
  private countdown?: Animation;

  constructor(group: GroupRecord, OnClick: (event: MouseEvent) => void) {
    const { gameID, groupID, groupType } = group;
    this.element = (
      <button
        type="button"
        id={`goodroadBtn_${gameID}_${groupID}_${groupType}`}
        class="goodroad_list"
        onClick={OnClick}
      >
        <span class="goodroad-ring">
          <svg viewBox="0 0 36 36" aria-hidden="true">
            {this.ring}
          </svg>
          {this.seconds}
          <Icon name="cards" />
        </span>
        <span class="ellipsis">
          <b>B{PadLeft(gData.GetGroupTableSort(group), 2)}</b> {this.status}
        </span>
        {this.pattern}
      </button>
    );
    if (group.gameStage === Stage.Betting) this.SetTime(group.betMillisecond, group.betTimeMillisecondEnd);
  }

  SetPattern({ historyData }: GroupRecord): void {
    SetText(this.pattern, goodRoads.find(({ id }) => id === historyData.historyStatus)?.text);
  }

  SetStage(group: GroupRecord): void {
    SetText(this.status, statuses[group.gameStage]);
    ShowSeconds(this.seconds, group);
    this.element.classList.toggle('betting', group.gameStage === Stage.Betting);
  }

  /** Runs the ring down over `length` ms, until the local time `end`. */
  SetTime(length: number, end: number): void {
    const left = end - Date.now();
    // With a second or less left, or no length, no ring is started, and one already running is
    // left alone.
    if (left <= MIN_RING_MS || length <= 0) return;
    // Without this the earlier animation would go on beside the new one, and StopRing could no
    // longer reach it.
    this.StopRing();
    // A negative delay starts the run part way in: for 20000 ms with 15000 left it is -5000, a
    // quarter gone. If more is left than the length, the delay is 0 and the full run begins at
    // once.
    this.countdown = this.ring.animate(
      { strokeDashoffset: [0, 1] },
      { duration: length, delay: Math.min(0, left - length), easing: 'steps(360)' },
    );
  }

  StopRing(): void {
    this.countdown?.cancel();
  }
}
