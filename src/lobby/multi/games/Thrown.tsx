/*
 * Makes the part of a cell definition that shows a throw: its picture, its sum, its traits as
 * coloured words and a range. `Opens` and `Draw` both ask `Read`, so the box is open exactly when
 * there is a throw to fill in.
 */
import { Fill } from '../../../common/jsx';
import { Text } from '../../../common/Text';
import { type Trait, traitTexts } from '../../../games/traits';
import type { Tone } from '../../../roads/marks';
import { traitTones } from '../../../roads/traitMarks';
import type { Throw } from '../../../ui/throws';
import type { CellDefinition, ShownRound } from '../CellDefinition';

/** The card box of a game whose result is a throw. It is open while `Read` finds one. */
export const Thrown = (
  Read: (round: ShownRound) => (Throw & { range?: string }) | undefined,
  tones: Partial<Record<Trait, Tone>> = {},
): Pick<CellDefinition, 'Opens' | 'Outcome'> => ({
  Opens: (round) => Read(round) !== undefined,
  Outcome() {
    const element = <div class="multi-thrown" />;
    return {
      element,
      Draw(round) {
        // The empty object lets a round without a throw clear the old one. A sum of 0 is drawn, as
        // just undefined is left out.
        const { picture, traits = [], sum, range } = Read(round) ?? {};
        Fill(
          element,
          <div>{picture}</div>,
          <p>
            {sum !== undefined && <b>{sum}</b>}
            {traits.map((trait) => (
              <Text id={traitTexts[trait].word} class={`mark-${tones[trait] ?? traitTones[trait]}`} />
            ))}
            {range && <b>{range}</b>}
          </p>,
        );
      },
    };
  },
});
