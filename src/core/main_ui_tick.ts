import { Tick } from '../common/Tick';

/** The top window's tick. It has no idle work, so it asks for frames only while steps are queued. */
class TopTick extends Tick {
  override readonly idleFunArr = [() => this.StopRun()];

  Queue(step: () => void): void {
    this.funArr.push(step);
    this.StartRun();
  }
}

export const main_ui_tick = new TopTick();
