/** One pending step; starting another replaces it. */
export class Timer {
  private handle = 0;

  Start(step: () => void, milliseconds: number): void {
    this.Stop();
    this.handle = window.setTimeout(step, milliseconds);
  }

  Stop(): void {
    clearTimeout(this.handle);
  }
}
