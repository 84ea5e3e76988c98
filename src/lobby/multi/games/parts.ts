// What the definitions of several games are made from.

import { type Trait, traitTexts } from '../../../games/traits';
import { DefineGame, type Game } from '../../../games/types';
import type { Figure } from '../../../roads/Figures';
import type { Tone } from '../../../roads/marks';
import { TraitFigure, traitTones } from '../../../roads/traitMarks';
import type { CellDefinition, SideFigure } from '../CellDefinition';

/** The game with no areas but those of `zones`, which keep the order in which they are sent. */
export function Offering(game: Game, zones: CellDefinition['zones']): Pick<CellDefinition, 'games' | 'zones'> {
  const names = Object.values(zones).flat(2);
  const areas = game.areas.filter(({ name }) => names.includes(name));
  return { games: [DefineGame(game.id, game.text, areas)], zones };
}

export const InEveryForm = (...rows: (readonly string[])[]) => ({
  phone: rows,
  slots: rows,
  list: rows,
  classic: rows,
});

/** A trait's area is named after it. */
const AreaName = (trait: Trait): string => trait.charAt(0).toUpperCase() + trait.slice(1);

export const TraitTones = (tones: Partial<Record<Trait, Tone>> = traitTones): CellDefinition['tones'] =>
  Object.fromEntries(Object.entries(tones).map(([trait, tone]) => [AreaName(trait as Trait), tone]));

/** How often a trait came up, by the server's counter unless `Value` works it out. */
export const TraitCount = (trait: Trait, Value?: Figure['Value'], area = AreaName(trait)): SideFigure => ({
  ...TraitFigure(trait, `${area}-box-total`, Value),
  area,
});

/** How often a trait came up, under its whole name. */
export const TraitStatistic = (trait: Trait, Value?: Figure['Value']): SideFigure => ({
  ...TraitCount(trait, Value),
  label: traitTexts[trait].word,
});
