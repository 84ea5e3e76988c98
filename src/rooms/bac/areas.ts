// Where baccarat's areas lie, each list from left to right.

import { baccarat } from '../../games/baccarat';
import { AreasNamed, type BetArea } from '../../games/types';

export const mainAreas = AreasNamed(baccarat, ['Player', 'Tie', 'Banker']);
export const pairAreas = AreasNamed(baccarat, ['PPair', 'AnyPair', 'PerfectPair', 'BPair']);
export const bonusAreas = AreasNamed(baccarat, [
  'PlayerDragonBonus',
  'PlayerNatural',
  'BankerNatural',
  'BankerDragonBonus',
]);
export const sizeAreas = AreasNamed(baccarat, ['Big', 'Small']);
export const superSixAreas = AreasNamed(baccarat, ['Super6']);

/** The side panel's areas, with the fixed odds that it prints. */
export const sideOdds: Readonly<Record<string, string>> = {
  PlayerNatural: '1:4',
  BankerNatural: '1:4',
  PlayerDragonBonus: '1:1',
  BankerDragonBonus: '1:1',
  AnyPair: '1:5',
  PerfectPair: '1:25',
  Big: '1:0.5',
  Small: '1:1.5',
  Super6: '1:12',
};

export const superTieOdds = [150, 215, 225, 200, 120, 110, 40, 40, 80, 80].map((odds) => `1:${odds}`);

export function ToneOf({ name }: BetArea): string {
  if (name.includes('Tie')) return 'hue-green';
  if (name.startsWith('Player') || name === 'PPair') return 'hue-blue';
  return name.startsWith('Banker') || name === 'BPair' || name === 'Super6' ? 'hue-red' : 'hue-plain';
}
