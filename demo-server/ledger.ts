import { Sum } from '../src/common/money';
import type { BetArea } from '../src/games/types';
import type { Outcome } from './engine/rules';

// Amounts here are in the account's currency, and times are the server clock's.

export interface SettledBet {
  area: BetArea;
  stake: number;
  /** The stake included. */
  returned: number;
}

export const Staked = (bets: readonly SettledBet[]): number => Sum(bets.map(({ stake }) => stake));
/** A stake that simply came back does not count. */
export const Valid = (bets: readonly SettledBet[]): number => Staked(bets.filter((bet) => bet.returned !== bet.stake));
export const Net = (bets: readonly SettledBet[]): number => Sum(bets.map((bet) => bet.returned - bet.stake));

export interface SettledRound {
  gameID: number;
  groupID: number;
  gameNo: number;
  gameNoRound: number;
  betTime: number;
  settleTime: number;
  bets: SettledBet[];
  dtCard: Readonly<Record<number, number>>;
  outcome: Outcome;
  bRakebackPaid?: boolean;
}

interface Tip {
  time: number;
  gameID: number;
  groupID: number;
  dealerID: number;
  amount: number;
}

export type TradeKind = 'deposit' | 'bet' | 'payout' | 'refund' | 'tip' | 'redPacket' | 'rakeback';

/** One movement of the balance. */
interface Trade {
  time: number;
  kind: TradeKind;
  amount: number;
  /** After the movement. */
  balance: number;
}

/** The server may run for days, so a list forgets its oldest entries. */
const MAX_ENTRIES = 1000;

export function Append<T>(list: T[], entry: T, maxEntries = MAX_ENTRIES): void {
  if (list.push(entry) > maxEntries) list.shift();
}

/** What a member has done, oldest first: the source of reports and leaderboards. */
export class Ledger {
  readonly rounds: SettledRound[] = [];
  readonly tips: Tip[] = [];
  readonly trades: Trade[] = [];
}
