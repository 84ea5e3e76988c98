import type { ClassValue } from '../common/jsx';
import { Circles, faceKeys, IsRedFace, Keypad } from './pips';

interface DieProps {
  /** 1 to 6. Anything else gives a blank die. */
  face?: number;
  class?: ClassValue;
}

/** 1em square. */
export function Die({ face = 0, class: extra }: DieProps) {
  return (
    <svg class={['art-die', extra]} viewBox="0 0 40 40" data-face={face} role="img" aria-label={face || undefined}>
      <path
        d={Circles(Keypad(faceKeys[face] ?? '', [20, 19.5], 9.5), face === 1 ? 7 : 4)}
        fill={IsRedFace(face) ? '#d3222a' : '#17233f'}
      />
    </svg>
  );
}

/** A die of fish shrimp crab, 1em square: fish, prawn, calabash, coin, crab, chicken. */
export function PictureDie({ face = 0, class: extra }: DieProps) {
  return <span class={['art-die', 'pictured', extra]} data-face={face} style={{ '--die-face': face }} />;
}
