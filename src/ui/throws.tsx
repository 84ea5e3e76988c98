// The results that are no hands: a number, three dice, four discs or a few beads, with what the game calls them.

import type { Die } from '../art/Die';
import { Discs } from '../art/Discs';
import { FanTanBeads } from '../art/FanTanBeads';
import { RouletteNumber } from '../art/Roulette';
import type { Child } from '../common/jsx';
import type { Dice } from '../games/dice';
import type { DiceGame } from '../games/diceGame';
import { IsFanTanResult } from '../games/fanTan';
import type { RouletteGame } from '../games/roulette';
import { DecodeDiscs } from '../games/seDie';
import { ParityOf, type Trait } from '../games/traits';

export interface Throw {
  /** Each of its pieces is 1em across. */
  picture: Child;
  /** A zero or a triple has one name for all its traits. */
  traits: readonly Trait[];
  sum?: number;
}

const Named = (...traits: (Trait | undefined)[]): Trait[] => [...new Set(traits.flatMap((trait) => trait ?? []))];

// Each gives nothing for a value that is no result of its game.

export function SpinThrow(game: RouletteGame, number = -1): Throw | undefined {
  const traits = game.Traits(number);
  return (
    traits && { picture: <RouletteNumber number={number} />, traits: Named(traits.color, traits.parity, traits.size) }
  );
}

export function DiceThrow(game: DiceGame, faces: Dice | undefined, Face: typeof Die): Throw | undefined {
  if (!faces) return undefined;
  const { size, parity, sum } = game.Score(faces);
  return { picture: faces.map((face) => <Face face={face} />), traits: Named(size, parity), sum };
}

export function BeadsThrow(count: number | undefined): Throw | undefined {
  return IsFanTanResult(count) ? { picture: <FanTanBeads count={count} />, traits: [ParityOf(count)] } : undefined;
}

export function DiscsThrow(red = -1): Throw | undefined {
  const round = DecodeDiscs(red);
  return round && { picture: <Discs red={red} />, traits: Named(round.parity, round.size) };
}
