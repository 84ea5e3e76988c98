/*
 * Listens to touches on the whole document and writes the pinch result into the --zoom property.
 * Begin records the start of a pinch, Move works from that record, and Scrolled keeps a scroll
 * from turning into a pinch.
 */
import { Clamp } from '../common/numbers';

const LARGEST = 2;

/** Two fingers set the size of the text, since the client around these pages cannot be zoomed. */
export function ZoomText(scrollers: readonly Element[]): void {
  const Distance = ([a, b]: Iterable<Touch>) => (a && b ? Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY) : 0);
  let zoom = 1;
  let bScrolled = false;
  let pinch: { distance: number; zoom: number; held: Element; top: number } | undefined;
  function Begin(event: TouchEvent): void {
    const { touches, changedTouches, target } = event;
    pinch = undefined;
    // When all touches are new, a fresh gesture begins and an earlier scroll no longer counts.
    if (touches.length === changedTouches.length) bScrolled = false;
    if (touches.length !== 2 || bScrolled || !(target instanceof Element)) return;
    if (event.cancelable) event.preventDefault();
    pinch = { distance: Distance(touches), zoom, held: target, top: target.getBoundingClientRect().top };
  }
  function Move({ touches }: TouchEvent): void {
    if (!pinch || touches.length !== 2) return;
    // From zoom 1, fingers moving from 100 to 150 pixels apart give 1.5; 300 pixels stop at 2.
    zoom = Clamp((pinch.zoom * Distance(touches)) / pinch.distance, 1, LARGEST);
    document.body.style.setProperty('--zoom', String(zoom));
    // What the fingers lie on stays there.
    const moved = pinch.held.getBoundingClientRect().top - pinch.top;
    for (const scroller of scrollers) scroller.scrollTop += moved;
  }
  const Scrolled = () => {
    bScrolled ||= !pinch;
  };
  document.addEventListener('scroll', Scrolled, { capture: true, passive: true });
  document.addEventListener('touchstart', Begin, { passive: false });
  document.addEventListener('touchmove', Move, { passive: true });
}
