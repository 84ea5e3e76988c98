import type { ClassValue } from '../common/jsx';
import { logoWidth, monogram, ring, wordMark } from './brand';

/** The mark and the name, 1em HIGH and about 4em wide; with `markOnly` 1em square. */
export function Logo({ markOnly, class: extra }: { markOnly?: boolean; class?: ClassValue }) {
  return (
    <svg class={['art-logo', extra]} viewBox={`0 0 ${markOnly ? 48 : logoWidth} 48`} role="img" aria-label="VO Vorivo">
      <path d={ring + monogram + (markOnly ? '' : wordMark)} />
    </svg>
  );
}
