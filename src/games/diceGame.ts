import type { LimitCode } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import { type Dice, type DiceRound, ScoreDice } from './dice';
import { type Parity, type Size, traitTexts } from './traits';
import { type BetArea, DefineGame, type Game } from './types';

export type DieColor = 'red' | 'green' | 'blue';

/** What an area bets on, which is also what its picture shows. */
type DiceBet =
  | { kind: 'trait'; trait: Size | Parity }
  | { kind: 'sum'; sum: number }
  /** All of these faces are among the dice. */
  | { kind: 'faces'; faces: readonly number[] }
  | { kind: 'anyTriple' }
  | { kind: 'color'; color: DieColor; count: number }
  | { kind: 'anyColor' };

export type DiceSpot = Omit<BetArea, 'id' | 'oddsKey'> & DiceBet;
export type DiceArea = BetArea & DiceBet;

export interface DiceGame extends Game<DiceArea> {
  /** What this game calls a throw. */
  Score(faces: Dice): DiceRound;
}

/** The areas are numbered from 1 in the order given. */
export function DefineDiceGame(id: number, text: TextID, spots: readonly DiceSpot[], Score = ScoreDice): DiceGame {
  const areas = spots.map((spot, index): DiceArea => ({ ...spot, id: index + 1, oddsKey: spot.name }));
  return { ...DefineGame(id, text, areas), Score };
}

export function TraitSpots(limit: LimitCode): DiceSpot[] {
  const Spot = (name: string, trait: Size | Parity): DiceSpot => {
    return { kind: 'trait', trait, name, limit, text: traitTexts[trait].word };
  };
  return [Spot('Big', 'big'), Spot('Small', 'small'), Spot('Odd', 'odd'), Spot('Even', 'even')];
}

/** The labels of the sums 3 to 18. */
const sumTexts: TextID[] = [6509, 863, 864, 865, 866, 867, 868, 869, 870, 871, 872, 873, 874, 875, 876, 6510];

/** The limits of the sums up to 10, in rising order. The sums from 11 mirror them, being as likely. */
export function SumSpots(limits: readonly LimitCode[]): DiceSpot[] {
  return [...limits, ...[...limits].reverse()].map((limit, index) => {
    const sum = 11 - limits.length + index;
    return { kind: 'sum', sum, name: `Sum${sum}`, limit, text: sumTexts[sum - 3] };
  });
}
