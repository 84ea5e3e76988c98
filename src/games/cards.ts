/** suit × 20 + rank. Tiles use the same code; -1 withdraws a card. */
export type CardCode = number;

const suits = ['clubs', 'diamonds', 'hearts', 'spades'] as const;

export interface Card {
  /** 0 clubs, 1 diamonds, 2 hearts, 3 spades. */
  suit: number;
  /** 1 (ace) to 13 (king). */
  rank: number;
}

export const EncodeCard = (suit: number, rank: number): CardCode => suit * 20 + rank;

/** The card of a code, or nothing when the code names none. */
export function DecodeCard(code: CardCode | undefined): Card | undefined {
  if (code === undefined || !Number.isInteger(code) || code < 0) return undefined;
  const card = { suit: Math.floor(code / 20), rank: code % 20 };
  return card.suit < suits.length && card.rank >= 1 && card.rank <= 13 ? card : undefined;
}
