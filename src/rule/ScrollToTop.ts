const DURATION = 800;

/** Glides a box to its top, or jumps there for a player who asked for less motion. */
export function ScrollToTop(box: Element): void {
  const from = box.scrollTop;
  const start = performance.now();
  const bJump = matchMedia('(prefers-reduced-motion: reduce)').matches;
  function Step(): void {
    const along = bJump ? 1 : Math.min(1, (performance.now() - start) / DURATION);
    box.scrollTop = (from * (1 + Math.cos(Math.PI * along))) / 2;
    if (along < 1) requestAnimationFrame(Step);
  }
  if (from > 0) Step();
}
