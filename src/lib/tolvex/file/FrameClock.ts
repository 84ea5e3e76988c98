import { afterWait, onAnimationFrame } from '../schedule';

/** A wait shorter than this is left to the next animation frame. */
const SHORT_WAIT_MS = 18;
const BENCH_FRAMES = 120;

/** Times the pictures of a file against a target, so that delays do not add up. */
export class FrameClock {
  benchAvgFrameTime = 0;
  benchDecodeTimes = 0;
  private benchFrame = 0;
  private targetTime = 0;
  private cancel?: () => void;

  constructor(
    private readonly benchmark: boolean,
    private readonly nextFrame: () => void,
  ) {}

  restart(): void {
    this.targetTime = performance.now();
  }

  scheduleNextFrame(pictureRate: number): void {
    // Two pending pictures would each schedule their successor, and the film would run at double speed.
    this.cancel?.();
    const now = performance.now();
    const lateTime = now - this.targetTime;
    const wait = Math.max(0, 1000 / pictureRate - lateTime);
    this.targetTime = now + wait;

    if (this.benchmark) {
      this.countBenchFrame();
      this.cancel = afterWait(0, this.nextFrame);
    } else if (wait < SHORT_WAIT_MS) this.scheduleAnimation();
    else this.cancel = afterWait(wait, () => this.scheduleAnimation());
  }

  private scheduleAnimation(): void {
    this.cancel = onAnimationFrame(this.nextFrame);
  }

  private countBenchFrame(): void {
    if (++this.benchFrame < BENCH_FRAMES) return;
    this.benchAvgFrameTime = this.benchDecodeTimes / this.benchFrame;
    this.benchFrame = this.benchDecodeTimes = 0;
    console.log('Average time per frame:', this.benchAvgFrameTime, 'ms');
  }
}
