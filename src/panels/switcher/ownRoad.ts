import { main } from '../../core/main';
import { AfterVideo } from '../../frame/delays';
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import { IsHere } from './tables';

/** What tells a table's result. */
type News = Pick<GroupRecord, 'historyData' | 'scoredAreas'>;

/** The player's own table gets its new roads and lights when the room does: once the video has shown the result. */
class OwnRoad {
  /** Draws the table's card anew. */
  OnSeen?: (group: GroupRecord) => void;
  private group?: GroupRecord;
  private latest?: News;
  private shown?: News;

  /** The player has come to a table, whose roads are drawn as they are. */
  Reset(): void {
    this.group = undefined;
    this.Follow();
  }

  /** Takes note of new roads, whether or not a card is there to draw them. */
  Follow(group = gData.GetJoinedGroup(main.nowGameID)): void {
    if (!group) return;
    const { historyData, scoredAreas } = group;
    const news = { historyData, scoredAreas };
    if (group !== this.group) {
      this.group = group;
      this.latest = news;
      this.shown = news;
    }
    if (historyData === this.latest?.historyData && scoredAreas === this.latest.scoredAreas) return;
    this.latest = news;
    AfterVideo(() => {
      if (group !== this.group) return;
      this.shown = news;
      this.OnSeen?.(group);
    });
  }

  /** A table as its card may draw it. */
  Seen(group: GroupRecord): GroupRecord {
    if (!IsHere(group)) return group;
    this.Follow(group);
    const { historyData, scoredAreas } = this.shown ?? group;
    // The lights of a round go with it at once.
    return { ...group, historyData, scoredAreas: group.scoredAreas.length > 0 ? scoredAreas : [] };
  }
}

export const ownRoad = new OwnRoad();
