import { dtGameID } from '../protocol/gameID';
import { DefineGame, NamedArea } from './types';

export const andarBahar = DefineGame(dtGameID.andarBaharNet, 6493, [
  NamedArea(1, 'Andar', '01', 6494),
  NamedArea(2, 'Bahar', '02', 6495),
]);

export type AndarBaharSide = 'Andar' | 'Bahar';

/** The keys of `dtCard`: the joker's own, and for a side the number to which its n-th card adds n. */
export const andarBaharCardAreas = { Joker: 1, Andar: 100, Bahar: 200 } as const;

/** The box of a card area, and the card's position in it from 1. */
export function AndarBaharCardPlace(cardArea: number): { box: AndarBaharSide | 'Joker'; position: number } {
  if (cardArea === andarBaharCardAreas.Joker) return { box: 'Joker', position: 1 };
  return { box: cardArea >= 100 && cardArea < 200 ? 'Andar' : 'Bahar', position: cardArea % 100 };
}

const sides: Partial<Record<string, AndarBaharSide>> = { 1: 'Andar', 2: 'Bahar' };

/** The winner is the first decimal digit of a `result` or of a bead-road code. */
export const AndarBaharWinner = (code: number): AndarBaharSide | undefined => sides[String(code).charAt(0)];

/** The winner of a big-road cell. */
export const AndarBaharStreakWinner = (code: number): AndarBaharSide | undefined => sides[code & 31];
