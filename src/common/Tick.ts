import { Guard } from './guard';

type Step = () => void;

/** A window's animation-frame loop. Handlers only queue steps, so a burst of messages is drawn in one frame. */
export class Tick {
  bTickRun = false;
  /** Lays the page out on the next frame. */
  bResponsiveView = false;
  /** The player's input; it runs before anything the server caused. */
  priorityFunArr: Step[] = [];
  funArr: Step[] = [];
  /** The work of frames that have nothing queued, such as countdowns. */
  readonly idleFunArr: ((now: number) => void)[] = [];
  private frame = 0;

  constructor(private readonly ResponsiveView?: Step) {
    document.addEventListener('visibilitychange', () => this.DropInput());
  }

  StartRun(): void {
    if (this.bTickRun) return;
    this.bTickRun = true;
    this.RequestFrame();
  }

  /** What the server caused waits for the next start. */
  StopRun(): void {
    this.bTickRun = false;
    cancelAnimationFrame(this.frame);
    this.DropInput();
  }

  Reset(): void {
    this.DropInput();
    this.funArr.length = 0;
  }

  /** A tap that no frame has heard by now would count in a later round. */
  private DropInput(): void {
    this.priorityFunArr.length = 0;
  }

  private RequestFrame(): void {
    this.frame = requestAnimationFrame(() => {
      this.RequestFrame();
      this.RunFrame();
    });
  }

  private RunFrame(): void {
    const queue = this.priorityFunArr.length > 0 ? this.priorityFunArr : this.funArr;
    if (this.bResponsiveView) {
      this.bResponsiveView = false;
      Guard(() => this.ResponsiveView?.());
    } else if (queue.length > 0) {
      for (let step = queue.shift(); step; step = queue.shift()) Guard(step);
    } else {
      const now = Date.now();
      for (const idle of this.idleFunArr) Guard(() => idle(now));
    }
  }
}
