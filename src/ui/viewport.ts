import { Guard } from '../common/guard';

/** A card as the viewport knows it. */
export interface Watched {
  readonly element: HTMLElement;
  /** To bring the card back into view costs as much as a step, so that waits for its turn, ahead of the other steps. */
  readonly bReturnsInTurn?: boolean;
  /** Brings it up to date; it has come into view or changed its size. */
  Refresh(): void;
  /** Does one costly step: its face if it has none, else one of its roads. */
  DrawStep(): void;
  /** Gives up what it has drawn; it has long been out of view. */
  Release?(): void;
}

/** Between the least and the most, a frame is followed by as many steps as begin within `STEPS_MS`. */
const STEPS_PER_FRAME = { scrolling: 1, still: 4, most: 12 };
const STEPS_MS = 6;
const SCROLL_PAUSE_MS = 500;
/** So many cards keep their faces after leaving the view. The rest would only weigh on every frame. */
const KEPT_OUT_OF_VIEW = 18;
const OUT_OF_VIEW = 'next_display_none';

/** Knows which cards are in view, and spreads the costly steps of drawing them over frames. */
class Viewport {
  /** False while the player scrolls the lobby's cards, and for half a second after. */
  bRunAnime = true;
  /** Nobody sees the cards or can touch them yet, so nothing is gained by drawing them bit by bit. */
  bCovered = false;
  /** Called each time that nothing in view is left to draw. */
  OnDrawn?: () => void;
  private readonly cards = new Map<Element, Watched>();
  private readonly inView = new Set<Watched>();
  private readonly waiting = new Set<Watched>();
  private readonly returning = new Set<Watched>();
  private readonly kept = new Set<Watched>();
  private bAwaitsFrame = false;
  private pauseTimer = 0;

  private readonly intersections = new IntersectionObserver(
    (entries) => {
      for (const { target, isIntersecting } of entries) this.SetInView(target, isIntersecting);
    },
    // Where the browser knows this margin, a card is ready before it is scrolled in.
    { threshold: [0, 0.01], scrollMargin: '120px' } as IntersectionObserverInit,
  );

  private readonly sizes = new ResizeObserver((entries) => {
    for (const { target } of entries) this.cards.get(target)?.Refresh();
  });

  Watch(card: Watched): void {
    this.cards.set(card.element, card);
    this.intersections.observe(card.element);
  }

  Forget(card: Watched): void {
    const { element } = card;
    this.SetInView(element, false);
    this.kept.delete(card);
    this.intersections.unobserve(element);
    this.cards.delete(element);
  }

  Shows(card: Watched): boolean {
    return this.inView.has(card);
  }

  Queue(card: Watched): void {
    this.waiting.add(card);
    this.RequestFrame();
  }

  /** For the scroll event of a list of cards. */
  PauseRefresh(): void {
    this.bRunAnime = false;
    clearTimeout(this.pauseTimer);
    this.pauseTimer = window.setTimeout(() => {
      this.bRunAnime = true;
    }, SCROLL_PAUSE_MS);
  }

  private SetInView(element: Element, bInView: boolean): void {
    const card = this.cards.get(element);
    if (!card) return;
    if (!bInView) this.Hide(card);
    else if (card.bReturnsInTurn && !this.inView.has(card)) {
      this.returning.add(card);
      this.RequestFrame();
    } else this.Show(card);
  }

  private Show(card: Watched): void {
    card.element.classList.remove(OUT_OF_VIEW);
    this.inView.add(card);
    this.kept.delete(card);
    this.sizes.observe(card.element);
    card.Refresh();
  }

  private Hide(card: Watched): void {
    card.element.classList.add(OUT_OF_VIEW);
    if (this.inView.delete(card)) this.Keep(card);
    this.returning.delete(card);
    this.waiting.delete(card);
    this.sizes.unobserve(card.element);
  }

  /** The steps follow a frame in a task of their own, so that a touch can come between them and the painting. */
  private RequestFrame(): void {
    if (this.bAwaitsFrame) return;
    this.bAwaitsFrame = true;
    requestAnimationFrame(() => setTimeout(() => this.DrawSome()));
  }

  private Keep(card: Watched): void {
    const [oldest] = this.kept.add(card);
    if (!oldest || this.kept.size <= KEPT_OUT_OF_VIEW) return;
    this.kept.delete(oldest);
    oldest.Release?.();
  }

  private DrawSome(): void {
    const least = this.bCovered ? Infinity : STEPS_PER_FRAME[this.bRunAnime ? 'still' : 'scrolling'];
    const most = Math.max(least, STEPS_PER_FRAME.most);
    const end = performance.now() + STEPS_MS;
    for (let steps = 0; steps < most && (steps < least || performance.now() < end); steps++) {
      const [card] = this.returning.size > 0 ? this.returning : this.waiting;
      if (!card) break;
      this.Step(card);
    }
    this.bAwaitsFrame = false;
    if (this.waiting.size + this.returning.size > 0) this.RequestFrame();
    else this.OnDrawn?.();
  }

  /** A card with more to do queues itself again, behind the others. */
  private Step(card: Watched): void {
    this.waiting.delete(card);
    Guard(() => (this.returning.delete(card) ? this.Show(card) : card.DrawStep()));
    // Measuring lays it out now, and leaves the next frame only the painting.
    card.element.getBoundingClientRect();
  }
}

export const viewport = new Viewport();
