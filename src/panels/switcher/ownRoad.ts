import { main } from '../../core/main';
import { AfterVideo } from '../../frame/delays';
import type { GroupRecord } from '../../protocol/records';
import type { HistoryData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { IsHere } from './tables';

/** The player's own table gets its new roads when the room does: once the video has shown the result. */
class OwnRoad {
  /** Draws the table's card anew. */
  OnSeen?: (group: GroupRecord) => void;
  private group?: GroupRecord;
  private latest?: HistoryData;
  private shown?: HistoryData;

  /** The player has come to a table, whose roads are drawn as they are. */
  Reset(): void {
    this.group = undefined;
    this.Follow();
  }

  /** Takes note of new roads, whether or not a card is there to draw them. */
  Follow(group = gData.GetJoinedGroup(main.nowGameID)): void {
    if (!group) return;
    const { historyData } = group;
    if (group !== this.group) {
      this.group = group;
      this.latest = historyData;
      this.shown = historyData;
    }
    if (historyData === this.latest) return;
    this.latest = historyData;
    AfterVideo(() => {
      if (group !== this.group) return;
      this.shown = historyData;
      this.OnSeen?.(group);
    });
  }

  /** A table as its card may draw it. */
  Seen(group: GroupRecord): GroupRecord {
    if (!IsHere(group)) return group;
    this.Follow(group);
    return { ...group, historyData: this.shown ?? group.historyData };
  }
}

export const ownRoad = new OwnRoad();
