// What caribbean poker and triple edge poker share: one hand against the dealer's, an ante, and a call
// in a second betting round. Their results and roads are baccarat's, with the dealer as the banker.

import type { TextID } from '../texts/texts';
import type { Game } from './types';

export const PokerArea = { Ante: 1, Call: 2, Side: 3 } as const;

/** The table's `betTimeCount` while the call may be made. */
export const CALL_ROUND = 2;

export interface PokerHandType {
  oddsKey: string;
  text: TextID;
}

export interface PokerGame extends Game {
  dealerAreas: readonly number[];
  playerAreas: readonly number[];
  /** The call is this many times the ante. */
  callFactor: number;
  /** Weakest first. A table's `playerScore` and `bankerScore` are places in this list; -1 is none. */
  handTypes: readonly PokerHandType[];
}
