/*
 * Builds a hidden block with a row of card places and a score for each side, and files the places
 * by card area so that later calls can fill them from a GroupRecord. SetScore redraws the cards
 * before it writes the numbers, and SetShowCard decides whether the block is visible.
 * CloseOpenCard hides and empties it, keeping the same elements for the next round.
 */
import { Card } from '../../../art/Card';
import { Fill } from '../../../common/jsx';
import { Text } from '../../../common/Text';
import { baccaratCardAreas } from '../../../games/baccarat';
import { DecodeCard } from '../../../games/cards';
import type { GroupRecord } from '../../../protocol/records';

const sides = [
  { name: 'player', text: 25, score: 'playerScore' },
  { name: 'banker', text: 24, score: 'bankerScore' },
] as const;

/** The two hands of a listed table. They cover its road from the first card to the next round. */
export class OpenCards {
  readonly element: HTMLElement;
  private readonly slots = new Map<number, HTMLElement>();
  private readonly scores = { playerScore: <b />, bankerScore: <b /> };

  constructor(id: string) {
    this.element = (
      <div id={`${id}_opencard`} class="goodroad-cards" hidden>
        {sides.map(({ name, text, score }) => {
          this.scores[score].id = `${id}_${score}`;
          return (
            <div class={name}>
              <p>
                <Text id={text} /> {this.scores[score]}
              </p>
              {baccaratCardAreas[name].map((area) => {
                const slot = <span id={`${id}_miCardContainer${area}`} />;
                this.slots.set(area, slot);
                return slot;
              })}
            </div>
          );
        })}
      </div>
    );
  }

  /** One card, or all of them. */
  SetShowCard({ dtCard }: GroupRecord, cardArea?: number): void {
    for (const [area, slot] of this.slots) {
      // Without cardArea the fallback makes each slot match itself, so all are redrawn; with
      // cardArea 5 only slot 5 is.
      if ((cardArea ?? area) === area) Fill(slot, DecodeCard(dtCard[area]) && <Card code={dtCard[area]} />);
    }
    // Visibility depends on the whole record, even when a single card was asked for.
    this.element.hidden = Object.keys(dtCard).length === 0;
  }

  SetScore(group: GroupRecord): void {
    this.SetShowCard(group);
    // Zero is a real score and must show: 0 passes the test and yields 0, while -1 yields false.
    for (const { score } of sides) Fill(this.scores[score], group[score] >= 0 && group[score]);
  }

  CloseOpenCard(): void {
    this.element.hidden = true;
    for (const place of [...this.slots.values(), ...Object.values(this.scores)]) place.replaceChildren();
  }
}
