import { type CardCode, DecodeCard } from './cards';

export const ACE = 14;

export type Shape =
  | 'None'
  | 'OnePair'
  | 'TwoPair'
  | 'ThreeOfAKind'
  | 'Straight'
  | 'Flush'
  | 'FullHouse'
  | 'FourOfAKind'
  | 'StraightFlush';

export interface PokerHand {
  shape: Shape;
  /** What decides between equal shapes, most telling first. An ace is high, except at the foot of a straight. */
  ranks: number[];
}

/** By how many cards share the most frequent rank and the next. */
const groupShapes: Readonly<Record<string, Shape>> = {
  '2,1': 'OnePair',
  '2,2': 'TwoPair',
  '3': 'ThreeOfAKind',
  '3,1': 'ThreeOfAKind',
  '3,2': 'FullHouse',
  '4,1': 'FourOfAKind',
};

const IsRun = (ranks: readonly number[]) => ranks.every((rank, index) => rank + index === ranks[0]);

/** Ranks a hand of three or five cards. Which shape beats which is the game's affair. */
export function RankHand(codes: readonly CardCode[]): PokerHand {
  const cards = codes.flatMap((code) => DecodeCard(code) ?? []);
  const all = cards.map(({ rank }) => (rank === 1 ? ACE : rank));
  const Count = (rank: number) => all.filter((other) => other === rank).length;
  const ranks = [...new Set(all)].sort((a, b) => Count(b) - Count(a) || b - a);
  const group = groupShapes[ranks.slice(0, 2).map(Count).join()];
  if (group) return { shape: group, ranks };

  const bFlush = new Set(cards.map(({ suit }) => suit)).size === 1;
  const run = [ranks, ranks[0] === ACE ? [...ranks.slice(1), 1] : ranks].find(IsRun);
  if (run) return { shape: bFlush ? 'StraightFlush' : 'Straight', ranks: run };
  return { shape: bFlush ? 'Flush' : 'None', ranks };
}
