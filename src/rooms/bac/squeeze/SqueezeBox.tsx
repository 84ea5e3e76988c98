import { OfferReload } from '../../../common/release';
import { cardDevice } from '../../../room/cardTable/cardDevice';
import { SetOn } from '../../../room/marks';

/** The least time, in ms, between two squeezes, and the least that one card or several are worth starting for. */
const least = { pause: 3000, oneCard: 3000, several: 6000 };

// Most tables never squeeze, so the drawing and the full-size cards are fetched on demand.
const LoadTurns = () => import('./turns');

/** The face-down cards of a squeeze, over the rest of the room. */
export class SqueezeBox {
  readonly element = <div id="mipai-box" />;
  private lastMiCardTime = 0;
  private running?: AbortController;

  Prepare(): void {
    LoadTurns().catch(OfferReload);
  }

  /** False when the squeeze is not worth starting. A player without a bet watches the cards turn by themselves. */
  Start(dtMiCard: Readonly<Record<string, number>>, timeLeft: number, bByHand: boolean): boolean {
    const codes = Object.values(dtMiCard);
    const now = Date.now();
    if (now - this.lastMiCardTime < least.pause || timeLeft < (codes.length === 1 ? least.oneCard : least.several))
      return false;
    this.lastMiCardTime = now;
    this.Close();
    this.running = new AbortController();
    const { signal } = this.running;
    SetOn(this.element, true);
    for (const code of codes) cardDevice.PrintCard(code);
    LoadTurns()
      .then(({ StartMiCard }) => StartMiCard(this.element, dtMiCard, bByHand, signal))
      .catch(console.error);
    return true;
  }

  Close(): void {
    this.running?.abort();
    this.element.replaceChildren();
    SetOn(this.element, false);
  }
}
