import { GetMainVideoDelay } from '../common/videoInfo';
import type { Table } from '../protocol/frameMessages';
import { gData } from '../store/gData';

const timers = new Set<number>();

/** Runs a display when the video has caught up with the server, `extraMs` later if asked. */
export function AfterVideo(step: () => void, extraMs = 0): void {
  const timer = window.setTimeout(
    () => {
      timers.delete(timer);
      step();
    },
    Math.max(0, GetMainVideoDelay() + extraMs),
  );
  timers.add(timer);
}

/** `AfterVideo` for a display that belongs to a table's present round: it is dropped once that round is over. */
export function AfterVideoInRound({ gameID, groupID }: Table, step: () => void, extraMs = 0): void {
  const Round = () => gData.GetGroup(gameID, groupID)?.roundSerial;
  const round = Round();
  AfterVideo(() => Round() === round && step(), extraMs);
}

/** Drops this frame's delayed displays, and no other timer. */
export function CancelDelayedDisplays(): void {
  for (const timer of timers) clearTimeout(timer);
  timers.clear();
}
