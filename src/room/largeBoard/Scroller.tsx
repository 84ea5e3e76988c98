import type { Child } from '../../common/jsx';
import { Range } from '../../common/numbers';
import { IconButton } from '../../ui/IconButton';
import { ScrollSideways } from '../../ui/scrolling';
import { Layout } from '../layouts';
import { PagesTurned, TAP_SLACK } from './swipe';

/**
 * A board that may be wider than its box, with arrows to its ends while it is. It scrolls freely, by finger or wheel;
 * in a layout that swipes, it goes a whole page at a time. A child of class "table_list" is one page wide.
 */
export class Scroller {
  readonly element: HTMLElement;
  private readonly bPaged = Layout().bSwipesPages;
  /** The page that swiping has reached, from 1. */
  private betAreaIndex = 1;
  private touch?: { x: number; time: number; distance: number };

  private readonly strip: HTMLElement;
  private readonly dots = <span class="scroller-dots" />;
  private readonly left = (
    <IconButton id="leftArrow" class="glass" icon="back" name="room_bets_back" onClick={() => this.TurnTo(1)} />
  );
  private readonly right = (
    <IconButton
      id="rightArrow"
      class="glass"
      icon="forward"
      name="room_more_bets"
      onClick={() => this.TurnTo(this.pages)}
    />
  );
  private readonly arrows = (
    <div class="scroller-arrows" hidden>
      {this.left}
      {this.dots}
      {this.right}
    </div>
  );

  constructor(content: Child) {
    this.strip = (
      <div
        id="table_bg"
        class={['scroll', this.bPaged && 'paged']}
        onScroll={() => this.RefreshBoardArrows()}
        onWheel={(event) => this.OnBoardWheel(event)}
      >
        {content}
      </div>
    );
    this.element = (
      <div class="scroller">
        {this.strip}
        {this.arrows}
      </div>
    );
    if (this.bPaged) {
      this.strip.addEventListener('touchstart', (event) => this.OnBoardTouchStart(event), { passive: true });
      this.strip.addEventListener('touchmove', (event) => this.OnBoardTouchMove(event), { passive: false });
      this.strip.addEventListener('touchend', (event) => this.OnBoardTouchEnd(event));
      this.strip.addEventListener('focusin', ({ target }) => target instanceof Element && this.TurnToShow(target));
      this.strip.addEventListener('touchcancel', () => this.TurnTo(this.betAreaIndex));
    }
    // The arrows take room from the strip, which must not happen while its size is being reported.
    new ResizeObserver(() => requestAnimationFrame(() => this.Fit())).observe(this.strip);
  }

  private get pages(): number {
    return Math.ceil((this.strip.scrollWidth - 2) / (this.strip.clientWidth || 1));
  }

  private get offset(): number {
    return (this.betAreaIndex - 1) * this.strip.getBoundingClientRect().width;
  }

  private Fit(): void {
    const { pages } = this;
    this.arrows.hidden = pages < 2;
    this.dots.replaceChildren(...Range(1, pages).map(() => <i />));
    if (this.bPaged) this.strip.scrollLeft = this.offset;
    this.RefreshBoardArrows();
  }

  private TurnTo(page: number): void {
    this.betAreaIndex = Math.max(1, Math.min(page, this.pages));
    const bStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    this.strip.scrollTo({ left: this.offset, behavior: bStill ? 'instant' : 'smooth' });
  }

  /** The keyboard can go to an area on another page. */
  private TurnToShow(area: Element): void {
    const { x, width } = this.strip.getBoundingClientRect();
    this.TurnTo(1 + Math.floor((area.getBoundingClientRect().x - x + this.strip.scrollLeft) / width));
  }

  private RefreshBoardArrows(): void {
    const { scrollLeft, scrollWidth, clientWidth } = this.strip;
    const end = scrollWidth - clientWidth;
    this.left.toggleAttribute('disabled', scrollLeft < 2);
    this.right.toggleAttribute('disabled', scrollLeft > end - 2);
    const shown = Math.round((scrollLeft / end) * (this.pages - 1));
    for (const [index, dot] of [...this.dots.children].entries()) dot.classList.toggle('on', index === shown);
  }

  private OnBoardWheel(event: WheelEvent): void {
    if (this.bPaged) this.TurnTo(this.betAreaIndex + Math.sign(event.deltaY));
    else ScrollSideways(this.strip, event);
  }

  private OnBoardTouchStart({ touches: [finger] }: TouchEvent): void {
    this.touch = finger && { x: finger.clientX, time: Date.now(), distance: 0 };
  }

  private OnBoardTouchMove(event: TouchEvent): void {
    const [finger] = event.touches;
    if (!this.touch || !finger) return;
    this.touch.distance = this.touch.x - finger.clientX;
    // Chrome would start a fling that moves nothing, and spend the next tap on stopping it.
    if (Math.abs(this.touch.distance) >= TAP_SLACK && event.cancelable) event.preventDefault();
    this.strip.scrollLeft = this.offset + this.touch.distance;
  }

  private OnBoardTouchEnd(event: TouchEvent): void {
    const { distance = 0, time = 0 } = this.touch ?? {};
    this.touch = undefined;
    if (distance === 0) return;
    // The area under the finger moved along with it, and must not take a chip.
    if (Math.abs(distance) >= TAP_SLACK && event.cancelable) event.preventDefault();
    this.TurnTo(this.betAreaIndex + PagesTurned({ distance, duration: Date.now() - time }, this.strip.clientWidth));
  }
}
