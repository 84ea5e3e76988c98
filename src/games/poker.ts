// What caribbean poker and triple edge poker share: one hand against the dealer's, an ante, and a call
// in a second betting round. Their results and roads are baccarat's, with the dealer as the banker.

import type { TextID } from '../texts/texts';
import { ACE, type PokerHand, type Shape } from './pokerHands';
import type { Game } from './types';

export const PokerArea = { Ante: 1, Call: 2, Side: 3 } as const;

/** The table's `betTimeCount` while the call may be made. */
export const CALL_ROUND = 2;

export type PokerHandType = Shape | 'AceKing' | 'RoyalFlush';

export const pokerHandTexts: Readonly<Record<PokerHandType, TextID>> = {
  None: 6499,
  AceKing: 'poker_aceKing',
  OnePair: 198,
  TwoPair: 'poker_twoPair',
  ThreeOfAKind: 691,
  Straight: 690,
  Flush: 689,
  FullHouse: 'poker_fullHouse',
  FourOfAKind: 'poker_fourOfAKind',
  StraightFlush: 692,
  RoyalFlush: 'poker_royalFlush',
};

export interface PokerGame extends Game {
  dealerAreas: readonly number[];
  playerAreas: readonly number[];
  /** The call is this many times the ante. */
  callFactor: number;
  /** Weakest first. */
  handTypes: readonly PokerHandType[];
}

const KING = 13;
/** What a shape is called when it is headed by ace and king, in a game that tells those apart. */
const aceKingTypes: Partial<Record<Shape, PokerHandType>> = { None: 'AceKing', StraightFlush: 'RoyalFlush' };

export function HandTypeOf({ handTypes }: PokerGame, { shape, ranks: [top, next] }: PokerHand): PokerHandType {
  const type = top === ACE && next === KING && aceKingTypes[shape];
  return type && handTypes.includes(type) ? type : shape;
}
