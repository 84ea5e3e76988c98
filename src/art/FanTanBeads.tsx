import type { ClassValue } from '../common/jsx';
import { Circles, type Point } from './pips';

// biome-ignore format: a row for each count
const heaps: readonly (readonly Point[])[] = [
  [],
  [[20, 20]],
  [[12, 20], [28, 20]],
  [[20, 11.5], [12, 25], [28, 25]],
  [[12.5, 12.5], [27.5, 12.5], [12.5, 27.5], [27.5, 27.5]],
];

/** The 1 to 4 beads left over in fan tan, on a dish 1em across. */
export function FanTanBeads({ count, class: extra }: { count: number; class?: ClassValue }) {
  const beads = heaps[count] ?? [];
  return (
    <svg class={['art-beads', extra]} viewBox="-1 -1 42 42" data-count={count} role="img" aria-label={count}>
      <path d={Circles(beads, 6.5)} transform="translate(.3 1)" fill="#0007" />
      <path d={Circles(beads, 6.5)} fill="#e4ddca" />
      <path d={Circles(beads, 5)} transform="translate(-.6 -.8)" fill="#fffdf7" />
    </svg>
  );
}
