import { Guard } from '../../common/guard';
import { choices } from '../choices';

/** A card as the viewport knows it. */
export interface Watched {
  readonly element: HTMLElement;
  /** Brings it up to date; it has come into view or changed its size. */
  Refresh(): void;
  DrawBoard(): void;
}

/** Roads are the costly part of a card, so only so many are drawn in one frame. */
const BOARDS_PER_FRAME = { scrolling: 1, still: 3 };
const OUT_OF_VIEW = 'next_display_none';

/** Knows which cards are in view, and spreads the drawing of their roads over frames. */
class Viewport {
  private readonly cards = new Map<Element, Watched>();
  private readonly inView = new Set<Watched>();
  private readonly waiting = new Set<Watched>();
  private frame = 0;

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

  Forget({ element }: Watched): void {
    this.SetInView(element, false);
    this.intersections.unobserve(element);
    this.cards.delete(element);
  }

  Shows(card: Watched): boolean {
    return this.inView.has(card);
  }

  QueueBoard(card: Watched): void {
    this.waiting.add(card);
    this.frame ||= requestAnimationFrame(() => this.DrawBoards());
  }

  private SetInView(element: Element, bInView: boolean): void {
    const card = this.cards.get(element);
    if (!card) return;
    element.classList.toggle(OUT_OF_VIEW, !bInView);
    if (bInView) {
      this.inView.add(card);
      this.sizes.observe(element);
      card.Refresh();
    } else {
      this.inView.delete(card);
      this.waiting.delete(card);
      this.sizes.unobserve(element);
    }
  }

  private DrawBoards(): void {
    for (const card of [...this.waiting].slice(0, BOARDS_PER_FRAME[choices.bRunAnime ? 'still' : 'scrolling'])) {
      this.waiting.delete(card);
      Guard(() => card.DrawBoard());
    }
    this.frame = this.waiting.size > 0 ? requestAnimationFrame(() => this.DrawBoards()) : 0;
  }
}

export const viewport = new Viewport();
