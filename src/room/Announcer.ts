import { PlaySound } from '../common/sounds';

/** Speaks a round's announcements one after another. */
export class Announcer {
  private timers: number[] = [];

  /** Replaces whatever is still to be said. An entry without a sound keeps its turn and stays silent. */
  Say(soundIDs: readonly (string | undefined)[], pause = 1200): void {
    this.Stop();
    this.timers = soundIDs.map((soundID, turn) => window.setTimeout(() => soundID && PlaySound(soundID), turn * pause));
  }

  Stop(): void {
    for (const timer of this.timers.splice(0)) clearTimeout(timer);
  }
}
