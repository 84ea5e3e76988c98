import { bMobile } from '../common/device';
import { type Child, Fill } from '../common/jsx';
import { view } from '../common/session';
import { Layout } from './layouts';
import { SetOn } from './marks';
import { slots } from './slots';
import { Timer } from './Timer';

const HOLD_TIME = 1000;

/** The box over the video that holds a round's cards or dice. In some layouts it makes way for the video. */
export class SceneBox {
  private readonly holdTimer = new Timer();
  private readonly leaveTimer = new Timer();
  readonly element = (
    <div
      id="opencard-box"
      onPointerdown={() => this.Hold()}
      onPointerup={() => this.Release()}
      onPointercancel={() => this.Release()}
      onPointerleave={() => this.Release()}
    />
  );

  /** Not every screen reader hears of an element that has just come into sight, so this one is always there. */
  private readonly report = <p class="sr" role="status" />;

  constructor(private readonly slot = slots.scene) {}

  Init(): void {
    this.slot.append(this.element, this.report);
  }

  /** Tells a screen reader the round's result, whether or not the player has bet. */
  Report(parts: readonly Child[]): void {
    Fill(
      this.report,
      parts.map((part) => [part, ' ']),
    );
  }

  Show(bShow: boolean): void {
    if (!bShow) this.leaveTimer.Stop();
    SetOn(this.element, bShow);
  }

  /** After the result, gives an upright phone its video back. */
  LeaveSoon(): void {
    const { cardsLeaveAfter } = Layout();
    if (bMobile && view.bPortrait && cardsLeaveAfter) this.leaveTimer.Start(() => this.Show(false), cardsLeaveAfter);
  }

  private Hold(): void {
    if (Layout().bHoldHidesCards) this.holdTimer.Start(() => this.element.classList.add('off'), HOLD_TIME);
  }

  private Release(): void {
    this.holdTimer.Stop();
    this.element.classList.remove('off');
  }
}
