import type { CardCode } from '../../src/games/cards';
import type { Round, Script } from '../engine/round';

/** With many cards to show, the dealer is quicker than at baccarat. */
const QUICK_PAUSE = 700;

/** Deals a card to each of the areas in turn. */
export function* DealTo(round: Round, areas: readonly number[]): Script<CardCode[]> {
  const cards: CardCode[] = [];
  for (const area of areas) cards.push(yield* round.Deal(area, QUICK_PAUSE));
  return cards;
}

/** The cards in the given areas, as far as they are dealt. */
export const CardsAt = (round: Round, areas: readonly number[]): CardCode[] =>
  areas.flatMap((area) => round.dtCard[area] ?? []);

/** Hands as a report has them: "b:1,13;p1:22,30". */
export const HandList = (hands: Readonly<Record<string, readonly CardCode[]>>): string =>
  Object.entries(hands)
    .map(([key, codes]) => `${key}:${codes.join()}`)
    .join(';');
