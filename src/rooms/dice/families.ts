import type { DiceArea, DiceGame } from '../../games/diceGame';
import { sicBo, sums } from '../../games/printedOdds';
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

/** What is printed on the cloth: nothing for the areas that show dice. */
export function PrintedOdds(area: DiceArea): number | false | undefined {
  if (area.kind === 'trait') return sicBo.Big;
  return area.kind === 'sum' && sums[Math.min(area.sum, 21 - area.sum)];
}
