const MAX_LATENESS_MS = 20;
const IDLE_REPAYMENT_MS = 10;

/** Works out the wait between pictures, making up for a late one over the next few. */
export class Pacer {
  /** Lateness not yet made up, in milliseconds. */
  private shiftTime = 0;
  private saveDateTime?: number;
  private lastDelay = 0;

  /** There was nothing to show, so hurrying would not help. */
  idle(): void {
    if (this.shiftTime >= IDLE_REPAYMENT_MS) this.shiftTime -= IDLE_REPAYMENT_MS;
  }

  /** A picture is handed over at `now`: how long until the next? */
  nextWait(delay: number, now: number): number {
    let late = this.saveDateTime === undefined ? 0 : now - this.saveDateTime - this.lastDelay;
    if (late > MAX_LATENESS_MS || this.shiftTime > 0) {
      this.shiftTime += late - MAX_LATENESS_MS;
      late = MAX_LATENESS_MS;
    }
    this.saveDateTime = now;
    this.lastDelay = Math.max(delay - Math.max(late, 0), 1);
    return this.lastDelay;
  }
}
