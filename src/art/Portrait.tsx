import { PadLeft } from '../common/format';
import type { ClassValue } from '../common/jsx';

export const portraitCount = 12;

/** A player's avatar, 1em across. A number that names no avatar shows the first. */
export function Portrait({ headID, class: extra }: { headID: number; class?: ClassValue }) {
  const known = Number.isInteger(headID) && headID >= 1 && headID <= portraitCount;
  return <span class={['art-portrait', `pb1${PadLeft(known ? headID : 1, 2)}`, extra]} />;
}
