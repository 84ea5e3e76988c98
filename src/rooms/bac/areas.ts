// Where baccarat's areas lie, each list from left to right.

import { baccarat } from '../../games/baccarat';
import { AreasNamed, type BetArea } from '../../games/types';

export const mainAreas = AreasNamed(baccarat, ['Player', 'Tie', 'Banker']);
/**
 * `AnyPair` and `PerfectPair` are also in `sideAreas`, while `PPair` and `BPair` are on the board
 * alone.
 */
export const pairAreas = AreasNamed(baccarat, ['PPair', 'AnyPair', 'PerfectPair', 'BPair']);
export const bonusAreas = AreasNamed(baccarat, [
  'PlayerDragonBonus',
  'PlayerNatural',
  'BankerNatural',
  'BankerDragonBonus',
]);
export const sizeAreas = AreasNamed(baccarat, ['Big', 'Small']);
export const superSixAreas = AreasNamed(baccarat, ['Super6']);

/** The side panel's, but for the super ties. */
export const sideAreas = AreasNamed(baccarat, [
  'PlayerNatural',
  'BankerNatural',
  'PlayerDragonBonus',
  'BankerDragonBonus',
  'AnyPair',
  'PerfectPair',
  'Big',
  'Small',
  'Super6',
]);

/**
 * The two pairs are matched by full name, since `PerfectPair` and `BankerNatural` share their
 * first letters. Big, Small, `AnyPair` and `PerfectPair` match nothing and stay plain, while
 * Super6 takes Banker's red.
 */
export function ToneOf({ name }: BetArea): string {
  if (name.includes('Tie')) return 'hue-green';
  if (name.startsWith('Player') || name === 'PPair') return 'hue-blue';
  return name.startsWith('Banker') || name === 'BPair' || name === 'Super6' ? 'hue-red' : 'hue-plain';
}
