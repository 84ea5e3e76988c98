/** A touch no longer than this turns the page however short its way. */
const FLICK_TIME = 300;
/** In pixels. A finger that moved less was tapping. */
export const TAP_SLACK = 10;

interface Swipe {
  /** In pixels, towards the last page. */
  distance: number;
  duration: number;
}

/** How many pages a swipe turns: -1, 0 or 1. */
export function PagesTurned({ distance, duration }: Swipe, pageWidth: number): number {
  return Math.abs(distance) >= (duration > FLICK_TIME ? pageWidth / 2 : TAP_SLACK) ? Math.sign(distance) : 0;
}
