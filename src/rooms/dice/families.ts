import type { DiceArea, DiceGame } from '../../games/diceGame';
import { AreasNamed } from '../../games/types';
import type { Family } from './variant';

/** The areas whose names are `prefix` and digits. */
export const Numbered = ({ areas }: DiceGame, prefix: string): DiceArea[] =>
  areas.filter(({ name }) => name.replace(/\d+$/, '') === prefix);

export const Traits = (game: DiceGame, order = ['Big', 'Odd', 'Even', 'Small']): Family => ({
  areas: AreasNamed(game, order),
  across: 4,
});

export const Sums = (areas: readonly DiceArea[]): Family => ({
  areas,
  across: areas.length / 2,
  acrossLow: areas.length,
});

const FaceCount = (area: DiceArea) => (area.kind === 'faces' ? area.faces.length : 0);

const IsSingle = (area: DiceArea): boolean => FaceCount(area) === 1;

/** The table's totals are shown for these. */
export const HasPool = (area: DiceArea): boolean => area.kind === 'trait' || area.kind === 'sum' || IsSingle(area);

/** Of the sums 4 to 10; those from 11 mirror them. */
const sumOdds = [50, 18, 14, 12, 8, 6, 6];

/** What is printed on the cloth, whatever the server's odds. */
export function PrintedOdds(area: DiceArea): string | false {
  if (area.kind === 'trait') return '1:1';
  return area.kind === 'sum' && `1:${sumOdds[Math.min(area.sum, 21 - area.sum) - 4]}`;
}
