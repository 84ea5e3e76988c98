import { Clamp } from '../common/numbers';

const LARGEST = 2;

/** Two fingers set the size of the text, since the client around these pages cannot be zoomed. */
export function ZoomText(): void {
  const Distance = ([a, b]: Iterable<Touch>) => (a && b ? Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY) : 0);
  let zoom = 1;
  let startDistance = 0;
  let startZoom = zoom;
  function Begin(event: TouchEvent): void {
    if (event.touches.length !== 2) return;
    // Else the browser scrolls with two fingers, and tells no more of them.
    if (event.cancelable) event.preventDefault();
    startDistance = Distance(event.touches);
    startZoom = zoom;
  }
  function Move({ touches }: TouchEvent): void {
    if (touches.length !== 2) return;
    zoom = Clamp((startZoom * Distance(touches)) / startDistance, 1, LARGEST);
    document.body.style.setProperty('--zoom', String(zoom));
  }
  document.addEventListener('touchstart', Begin, { passive: false });
  document.addEventListener('touchmove', Move, { passive: true });
}
