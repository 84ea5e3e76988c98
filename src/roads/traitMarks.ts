import { type Trait, traitTexts } from '../games/traits';
import type { Reader } from './Board';
import { Count, type Figure } from './Figures';
import type { Look, Tone } from './marks';

export const traitTones: Record<Trait, Tone> = {
  big: 'red',
  small: 'blue',
  odd: 'blue',
  even: 'red',
  red: 'red',
  black: 'black',
  zero: 'green',
  triple: 'green',
};

/** A bead with the trait's letter. */
export const TraitLook = (trait: Trait, tone = traitTones[trait]): Look => ({
  shape: 'bead',
  tone,
  text: traitTexts[trait].mark,
});

/** The server's count of a trait, unless `Value` works it out. */
export const TraitFigure = (
  trait: Trait,
  name: string,
  Value: Reader<number | string> = Count(`${trait}Count`),
): Figure => ({ name, label: traitTexts[trait].mark, tone: traitTones[trait], Value });
