import { PostToTop } from '../common/frames';
import { Effect, WithSound } from '../common/sounds';
import { main } from '../frame/main';
import type { Handlers, ToFrame } from '../protocol/frameMessages';
import { ChipRail } from '../ui/ChipRail';
import { IconButton } from '../ui/IconButton';
import { ScrollSideways } from '../ui/scrolling';
import { Layout } from './layouts';
import type { RoomModule } from './RoomModule';
import { slots } from './slots';

const SCROLL_STEP = 150;

/** The height of the chips' arc at `t`, from 0 to 1: a quadratic Bezier curve over 10, -15 and 10. */
const ArcHeight = (t: number) => (1 - t) ** 2 * 10 + 2 * t * (1 - t) * -15 + t ** 2 * 10;

/** The room's chip rail, with its arrows and the way to the chip settings. */
export class ChipsBox implements RoomModule {
  private readonly rail = new ChipRail({
    id: 'chip_box',
    OnDraw: (selectChipsNum) => {
      PostToTop('SetChangeTableSelectChipNum', { selectChipsNum });
      this.MoveChipsPosition();
    },
  });
  private readonly element = (
    <div class="chips-box">
      <IconButton
        id="chip_arrow_1"
        class="chip-arrow"
        icon="back"
        name="room_chips_back"
        onClick={() => this.Scroll(-1)}
      />
      {this.rail.element}
      <IconButton
        id="chip_arrow_2"
        class="chip-arrow"
        icon="forward"
        name="room_chips_forward"
        onClick={() => this.Scroll(1)}
      />
      <IconButton
        id="openChipsBtn"
        class="glass"
        icon="chip"
        name={168}
        onClick={WithSound(Effect.Open, () => PostToTop('SetChipsAction', { action: 'Show' }))}
      />
    </div>
  );

  readonly frameMessages: Handlers<ToFrame> = { UpdateChipsSetting: () => this.SetChipsBox() };

  constructor() {
    this.rail.element.addEventListener('scroll', () => this.MoveChipsPosition(), { passive: true });
    this.rail.element.addEventListener('wheel', (event) => ScrollSideways(this.rail.element, event));
    // This also tells when a rail that was drawn out of sight has been laid out.
    new ResizeObserver(() => this.MoveChipsPosition()).observe(this.rail.element);
  }

  Init(): void {
    slots.controls.append(this.element);
    this.element.classList.toggle('arc', Layout().bChipArc);
  }

  Reset(): void {
    this.SetChipsBox();
  }

  SetChipsBox(): void {
    // A hidden room's chip must not become the table switcher's; the join draws it.
    if (main.showNow) this.rail.SetChipsBox();
  }

  private Scroll(direction: number): void {
    // The layout's sheet lets the rail scroll one way only.
    const { element } = this.rail;
    const axis = getComputedStyle(element).overflowX === 'hidden' ? 'top' : 'left';
    element.scrollBy({ [axis]: direction * SCROLL_STEP, behavior: 'smooth' });
  }

  private MoveChipsPosition(): void {
    if (!Layout().bChipArc) return;
    const { children, clientWidth, scrollLeft } = this.rail.element;
    const chips = [...children].filter((chip) => chip instanceof HTMLElement);
    const places = chips.map((chip) => (chip.offsetLeft - scrollLeft) / (clientWidth - chip.offsetWidth || 1));
    chips.forEach((chip, index) => {
      const place = Math.min(1, Math.max(0, places[index] ?? 0));
      chip.style.setProperty('--arc', (-ArcHeight(place * 0.5 + 0.25)).toFixed(3));
    });
  }
}
