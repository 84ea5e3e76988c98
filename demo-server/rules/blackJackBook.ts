// The usual strategy for eight packs, a dealer who stands on soft 17 and no hole card.
import { TotalOf } from '../../src/games/blackJack';
import type { CardCode } from '../../src/games/cards';

export type Move = 'Stand' | 'Hit' | 'Double' | 'Split';

/** By a card's value or a hand's total, the least and the most that the dealer may show. */
type Chart = Partial<Record<number, readonly [number, number]>>;

const splits: Chart = { 2: [2, 7], 3: [2, 7], 4: [5, 6], 6: [2, 6], 7: [2, 7], 8: [2, 9], 9: [2, 9], 11: [2, 10] };
const hardDoubles: Chart = { 9: [3, 6], 10: [2, 9], 11: [2, 9] };
const softDoubles: Chart = { 13: [5, 6], 14: [5, 6], 15: [4, 6], 16: [4, 6], 17: [3, 6], 18: [3, 6] };
const surrenders: Chart = { 14: [10, 10], 15: [10, 10], 16: [9, 10] };

const Says = (chart: Chart, key: number, dealerShows: number) => {
  const [least, most] = chart[key] ?? [0, 0];
  return dealerShows >= least && dealerShows <= most;
};

/** An ace is 11. */
export const ValueOf = (card: CardCode | undefined): number => TotalOf([card]).best;

export function BookSurrenders(cards: readonly CardCode[], dealerShows: number): boolean {
  const { hard, best } = TotalOf(cards);
  const bSplits = ValueOf(cards[0]) === ValueOf(cards[1]) && Says(splits, ValueOf(cards[0]), dealerShows);
  return best === hard && !bSplits && Says(surrenders, hard, dealerShows);
}

export function BookMove(cards: readonly CardCode[], dealerShows: number, offered: readonly Move[]): Move {
  const { hard, best } = TotalOf(cards);
  const bSoft = best > hard;
  const bNinesOnSeven = hard === 18 && dealerShows === 7;
  if (offered.includes('Split') && Says(splits, ValueOf(cards[0]), dealerShows) && !bNinesOnSeven) return 'Split';
  if (offered.includes('Double') && Says(bSoft ? softDoubles : hardDoubles, best, dealerShows)) return 'Double';
  const hardStand = dealerShows > 6 ? 17 : dealerShows > 3 ? 12 : 13;
  const softStand = dealerShows > 8 ? 19 : 18;
  return best < (bSoft ? softStand : hardStand) ? 'Hit' : 'Stand';
}
