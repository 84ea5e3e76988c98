/** Runs `step` at the next animation frame, or by a timer where there are none. Returns the way to call it off. */
export function onAnimationFrame(step: () => void): () => void {
  if (typeof requestAnimationFrame !== 'function') return afterWait(1000 / 60, step);
  const request = requestAnimationFrame(step);
  return () => cancelAnimationFrame(request);
}

export function afterWait(milliseconds: number, step: () => void): () => void {
  const timer = setTimeout(step, milliseconds);
  return () => clearTimeout(timer);
}
