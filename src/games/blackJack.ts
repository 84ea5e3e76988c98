import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import { DecodeCard } from './cards';
import type { DealtHand } from './hands';
import { type BetArea, DefineGame } from './types';

/** The seats that a table has places for. The protocol also numbers a seat 4. */
export const seats: readonly number[] = [1, 2, 3, 5, 6, 7, 8];

/** A bet area's id is seat × 100 + kind. The kinds from 11 to 16 are bets behind another player's seat. */
export const BetKind = {
  Ante: 1,
  Split: 2,
  DoubleH1: 3,
  DoubleH2: 4,
  Surrender: 5,
  Insurance: 6,
  SideAnte: 11,
  SideSplit: 12,
  SideDoubleH1: 13,
  SideDoubleH2: 14,
  SideSurrender: 15,
  SideInsurance: 16,
  Pair: 21,
  _21Plus3: 22,
} as const;

/** The kinds that take chips. The others follow from a decision, in an amount that the ante fixes. */
export const chipKinds: readonly number[] = [BetKind.Ante, BetKind.SideAnte, BetKind.Pair, BetKind._21Plus3];

export const SeatArea = (seat: number, kind: number): number => seat * 100 + kind;
/** The seat of a bet area or card area; 0 for the dealer's cards. */
export const SeatOf = (area: number): number => Math.floor(area / 100);
export const KindOf = (area: number): number => area % 100;

/** The side bets have no single odds: what they pay depends on the hand made. */
export const PaysByHand = (area: number): boolean => KindOf(area) === BetKind.Pair || KindOf(area) === BetKind._21Plus3;

// A decision bet has no limits of its own; it is filed under the pair of the stake it follows.
const kinds: Record<keyof typeof BetKind, Pick<BetArea, 'limit' | 'oddsKey' | 'text'>> = {
  Ante: { limit: '02', oddsKey: 'Win', text: 6219 },
  Split: { limit: '02', oddsKey: 'Win', text: 'blackJack_split' },
  DoubleH1: { limit: '02', oddsKey: 'Win', text: 'blackJack_double' },
  DoubleH2: { limit: '02', oddsKey: 'Win', text: 'blackJack_double' },
  Surrender: { limit: '02', oddsKey: 'Surrender', text: 725 },
  Insurance: { limit: '02', oddsKey: 'Insurance', text: 729 },
  SideAnte: { limit: '05', oddsKey: 'Win', text: 6623 },
  SideSplit: { limit: '05', oddsKey: 'Win', text: 'blackJack_split' },
  SideDoubleH1: { limit: '05', oddsKey: 'Win', text: 'blackJack_double' },
  SideDoubleH2: { limit: '05', oddsKey: 'Win', text: 'blackJack_double' },
  SideSurrender: { limit: '05', oddsKey: 'Surrender', text: 725 },
  SideInsurance: { limit: '05', oddsKey: 'Insurance', text: 729 },
  Pair: { limit: '04', oddsKey: 'PerfectPair', text: 6317 },
  _21Plus3: { limit: '03', oddsKey: 'Flush', text: 6624 },
};

const areas = Range(1, 8).flatMap((seat) =>
  (Object.keys(kinds) as (keyof typeof BetKind)[]).map(
    (kind): BetArea => ({
      ...kinds[kind],
      id: SeatArea(seat, BetKind[kind]),
      // The seat stands before the hand: "DoubleP3H2".
      name: kind.replace(/(H\d)?$/, `P${seat}$1`),
    }),
  ),
);

export const blackJack = DefineGame(dtGameID.blackJack2Net, 8, areas);

/** The table has no place for a sixth card. */
export const MAX_HAND_SIZE = 5;

/** The card areas of a seat's first hand, or of its second after a split. The dealer is seat 0. */
export function SeatHandAreas(seat: number, hand: 1 | 2 = 1): number[] {
  const before = seat * 100 + (hand === 2 ? 20 : 0);
  return Range(before + 1, before + MAX_HAND_SIZE);
}

interface BlackJackTotal {
  /** With every ace as 1; 0 without cards. */
  hard: number;
  /** With one ace as 11, if that does not bust the hand. */
  best: number;
  bBlackJack: boolean;
  bBust: boolean;
}

/** The total of the cards dealt so far. */
export function TotalOf(hand: DealtHand): BlackJackTotal {
  const ranks = hand.flatMap((code) => DecodeCard(code)?.rank ?? []);
  const hard = ranks.reduce((sum, rank) => sum + Math.min(rank, 10), 0);
  const best = ranks.includes(1) && hard <= 11 ? hard + 10 : hard;
  return { hard, best, bBlackJack: best === 21 && ranks.length === 2, bBust: hard > 21 };
}

/** While a hand may still draw, a soft total shows both ways: "7/17". */
export function TotalText({ hard, best, bBlackJack }: BlackJackTotal, bFinal: boolean): string {
  if (bBlackJack) return 'BJ';
  return bFinal || best === 21 || best === hard ? String(best) : `${hard}/${best}`;
}
