export type Cancel = () => void;

export interface Clock {
  Now(): number;
  After(milliseconds: number, Run: () => void): Cancel;
}

export const realClock: Clock = {
  Now: () => Date.now(),
  After(milliseconds, Run) {
    const timer = setTimeout(Run, milliseconds);
    return () => clearTimeout(timer);
  },
};

interface Timer {
  due: number;
  Run: () => void;
}

/** A clock for tests: it stands still until it is told to move. */
export class ManualClock implements Clock {
  private readonly timers = new Set<Timer>();

  constructor(private now = Date.now()) {}

  Now(): number {
    return this.now;
  }

  After(milliseconds: number, Run: () => void): Cancel {
    const timer = { due: this.now + milliseconds, Run };
    this.timers.add(timer);
    return () => this.timers.delete(timer);
  }

  /** Moves on, and runs what falls due on the way in its order. */
  Advance(milliseconds: number): void {
    const end = this.now + milliseconds;
    for (let timer = this.Earliest(); timer && timer.due <= end; timer = this.Earliest()) {
      this.timers.delete(timer);
      this.now = timer.due;
      timer.Run();
    }
    this.now = end;
  }

  private Earliest(): Timer | undefined {
    let earliest: Timer | undefined;
    for (const timer of this.timers) if (!earliest || timer.due < earliest.due) earliest = timer;
    return earliest;
  }
}
