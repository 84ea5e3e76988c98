/*
 * Defines the Andar Bahar cell and draws its card box as three rows. `ThreeBoxes` sorts the
 * round's cards into the rows by area on every `Draw`, keeps the latest few of each and reuses
 * elements that are drawn already. The module at the end hands this to `CellModule` with the
 * zones, colours, roads and counters.
 */
import { Card } from '../../../art/Card';
import { Text } from '../../../common/Text';
import { AndarBaharCardPlace, andarBahar } from '../../../games/andarBahar';
import { DecodeCard } from '../../../games/cards';
import { andarBaharRoads } from '../../../roads/families';
import { HasCards, type Outcome } from '../CellDefinition';
import { CellModule } from '../CellModule';
import { FamilyRoads, Wins } from './familyRoads';

const CARDS_SHOWN = 9;

const boxes = [
  { name: 'Joker', text: 680, tone: 'gold' },
  { name: 'Andar', text: 6494, tone: 'blue' },
  { name: 'Bahar', text: 6495, tone: 'red' },
] as const;

/** The joker, and each side's latest cards. */
function ThreeBoxes(cellID: string): Outcome {
  const views = boxes.map((box) => ({
    ...box,
    row: <div id={`${cellID}_${box.name.toLowerCase()}_card_box`} class="card_box" />,
    /** By position and code, so that a card is never drawn twice. */
    drawn: new Map<string, HTMLElement>(),
  }));
  const element = (
    <div class="multi-andar-bahar">
      {views.map(({ text, tone, row }) => (
        <div class={`tone-${tone}`}>
          <Text id={text} />
          {row}
        </div>
      ))}
    </div>
  );
  return {
    element,
    Draw({ cards }) {
      // One card alone leaves the box without `open`; the second adds it.
      element.classList.toggle('open', Object.keys(cards).length > 1);
      for (const view of views) {
        // Whole-number keys come in ascending order, so the cards run by area and the slice below
        // keeps those with the highest areas: of 12 in a row, the last 9. A code that `DecodeCard`
        // finds nothing for is left out.
        const dealt = Object.entries(cards).filter(
          ([cardArea, code]) => DecodeCard(code) && AndarBaharCardPlace(Number(cardArea)).box === view.name,
        );
        // The old map is still in place while the new one is built from it. Cards that have
        // dropped out are not carried over, and a new code in the same area makes a new key and so
        // a new card.
        view.drawn = new Map(
          dealt.slice(-CARDS_SHOWN).map(([cardArea, code]) => {
            const key = `${cardArea}:${code}`;
            return [key, view.drawn.get(key) ?? <Card code={code} />];
          }),
        );
        view.row.replaceChildren(...view.drawn.values());
      }
    },
  };
}

const sides = [['Andar', 'Bahar']];
const counters = [
  { ...Wins('andar', 6494, 'blue', 'andarCount'), area: 'Andar' },
  { ...Wins('bahar', 6495, 'red', 'baharCount'), area: 'Bahar' },
];

export const lobby_ui_group_andarBahar_Multiple = new CellModule({
  games: [andarBahar],
  gameClass: 'ab',
  moreParts: { slots: ['repeat'] },
  zones: { phone: sides, classic: sides, list: sides, slots: sides },
  tones: { Andar: 'blue', Bahar: 'red' },
  roads: FamilyRoads(andarBaharRoads),
  counters,
  Outcome: ThreeBoxes,
  Opens: HasCards,
  bCardsWithInfo: true,
  bKeepsEarlyCards: true,
});
