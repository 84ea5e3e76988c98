import type { FlvTag } from './FlvReader';

/** Holds tags back for a while and lets them go at their own pace, so that an uneven network does not show. */
export class JitterBuffer {
  private readonly tags: FlvTag[] = [];
  /** Stream time less clock time; none while the buffer fills. */
  private offset?: number;

  constructor(private readonly bufferTime: number) {}

  Add(tag: FlvTag): void {
    this.tags.push(tag);
  }

  /** The tags that are due at `now`, each with the ms by which it is late. */
  Take(now: number): { tag: FlvTag; late: number }[] {
    const { tags, bufferTime } = this;
    const [first, newest] = [tags[0], tags.at(-1)];
    if (!first || !newest) {
      this.offset = undefined;
      return [];
    }
    if (this.offset === undefined) {
      if (newest.time - first.time < bufferTime) return [];
      this.offset = first.time - now;
    }
    if (newest.time - (now + this.offset) > 2 * bufferTime) this.offset = newest.time - bufferTime - now;

    const playhead = now + this.offset;
    const waiting = tags.findIndex((tag) => tag.time > playhead);
    return tags.splice(0, waiting < 0 ? tags.length : waiting).map((tag) => ({ tag, late: playhead - tag.time }));
  }
}
