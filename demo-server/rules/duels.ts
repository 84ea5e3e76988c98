// Golden flower and red black: the same two hands of three cards, with different side bets.

import {
  type DuelGame,
  type DuelHandType,
  type DuelSide,
  type DuelWinner,
  duelHandAreas,
  handTypeBits,
  winnerCodes,
} from '../../src/games/duel';
import { goldenFlower } from '../../src/games/goldenFlower';
import { RankHand, type Shape } from '../../src/games/pokerHands';
import { LuckOddsKey, redBlack } from '../../src/games/redBlack';
import { BigRoad } from '../engine/roads';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { Decks } from '../engine/shoe';
import { CardsAt, DealTo, HandList } from './dealing';
import { Strength } from './pokerHands';

interface Hand {
  type: DuelHandType;
  ranks: number[];
}

interface Duel extends Outcome {
  /**
   * On a tie this is blue's hand, which is then as strong as red's.
   */
  winner: DuelWinner;
  /** The winning hand, on which the side bets are settled. */
  best: Hand;
}

const SIDE_ODDS = 0.97;

const typeOfShape: Partial<Record<Shape, DuelHandType>> = {
  OnePair: 'Pair',
  Straight: 'Straight',
  Flush: 'Flush',
  StraightFlush: 'StraightFlush',
  ThreeOfAKind: 'AnyTriple',
};

/**
 * The shape is looked up first, so a suited 5-3-2 is a flush and only a mixed one becomes
 * TwoThreeFive. With the flag off it is an ordinary high card.
 */
function Judge(cards: readonly number[], bTwoThreeFive: boolean): Hand {
  const { shape, ranks } = RankHand(cards);
  const type = typeOfShape[shape] ?? (bTwoThreeFive && ranks.join() === '5,3,2' ? 'TwoThreeFive' : 'HighCard');
  return { type, ranks };
}

/** The 2-3-5 hand is the lowest of all, yet it beats three of a kind. */
const Beats = (hand: Hand, other: Hand) =>
  [hand.type, other.type].sort().join() === 'AnyTriple,TwoThreeFive'
    ? hand.type === 'TwoThreeFive'
    : Strength(handTypeBits[hand.type], hand.ranks) > Strength(handTypeBits[other.type], other.ranks);

const TopRank = ({ ranks: [top = 0] }: Hand) => top;
/**
 * Type and top rank in decimal places: a type code of 2 with top rank 13 gives 213. Play gives
 * each block four digits, so type codes must stay below 100.
 */
const Block = (hand: Hand) => handTypeBits[hand.type] * 100 + TopRank(hand);

/**
 * A pair of eights fails and a pair of nines passes. Other hands pass only if their type code is
 * above that of a pair.
 */
const IsNinesOrBetter = (hand: Hand) =>
  hand.type === 'Pair' ? TopRank(hand) >= 9 : handTypeBits[hand.type] > handTypeBits.Pair;

const SidePays = (side: DuelSide, { winner }: Duel) => (winner === 'tie' ? 1 : WinsAt(SIDE_ODDS, winner === side));

/**
 * Holds what the two games share. The first hand key labels blue's cards and the second red's.
 */
function DuelRules(
  game: DuelGame,
  { handKeys: [blueKey, redKey], bTwoThreeFive }: { handKeys: [string, string]; bTwoThreeFive: boolean },
): Omit<Rules<Duel>, 'odds' | 'Pays'> {
  return {
    game,
    deck: Decks(1),
    bFreshDeck: true,

    *Play(round) {
      yield* round.Betting();
      yield* DealTo(round, [1, 2, 3, 4, 5, 6]);
      const [blueCards, redCards] = [CardsAt(round, duelHandAreas.blue), CardsAt(round, duelHandAreas.red)];
      const [blue, red] = [Judge(blueCards, bTwoThreeFive), Judge(redCards, bTwoThreeFive)];
      // Beats is asked in both directions, because a false answer alone could also mean equal
      // hands.
      const winner = Beats(blue, red) ? 'blue' : Beats(red, blue) ? 'red' : 'tie';
      // The result packs three fields into one number. Winner code 1 with blocks 213 and 114 gives
      // 102130114, so each block keeps its leading zero.
      return {
        winner,
        best: winner === 'red' ? red : blue,
        result: winnerCodes[winner] * 1e8 + Block(blue) * 1e4 + Block(red),
        resultContent: HandList({ [blueKey]: blueCards, [redKey]: redCards }),
      };
    },

    Roads: (duels) => ({
      dataArr1: duels.map(({ result }) => result),
      dataArr2: BigRoad(duels.map(({ winner }) => winnerCodes[winner])),
      ...Object.fromEntries(
        Object.entries(game.counters).map(([side, key]) => [key, duels.filter(({ winner }) => winner === side).length]),
      ),
    }),
  };
}

const handBets: Readonly<Record<string, number>> = {
  Pair9Plus: 2,
  Straight: 7,
  Flush: 8,
  StraightFlush: 100,
  AnyTriple: 120,
};

export const goldenFlowerRules: Rules<Duel> = {
  ...DuelRules(goldenFlower, { handKeys: ['d', 'p'], bTwoThreeFive: true }),
  odds: PlainOdds({ Phoenix: SIDE_ODDS, Dragon: SIDE_ODDS, ...handBets }),
  tables: [{ groupID: 1 }, { groupID: 2, betMillisecond: 15_000 }],

  // Areas outside handBets are the two sides, Phoenix for red and the other for blue.
  Pays({ name }, duel) {
    const odds = handBets[name];
    if (odds === undefined) return SidePays(name === 'Phoenix' ? 'red' : 'blue', duel);
    // Apart from Pair9Plus a bet needs the exact type, so a straight flush wins neither Straight
    // nor Flush. When 2-3-5 beats three of a kind, AnyTriple loses, since the winning hand counts.
    return WinsAt(odds, name === 'Pair9Plus' ? IsNinesOrBetter(duel.best) : name === duel.best.type);
  },
};

const luckOdds: Readonly<Record<string, number>> = {
  Pair9Plus: 1,
  Straight: 2,
  Flush: 3,
  StraightFlush: 10,
  AnyTriple: 15,
};

export const redBlackRules: Rules<Duel> = {
  ...DuelRules(redBlack, { handKeys: ['b', 'r'], bTwoThreeFive: false }),
  odds: PlainOdds({ Red: SIDE_ODDS, Black: SIDE_ODDS, ...luckOdds }),

  Pays({ name }, duel) {
    if (name !== 'Luck') return SidePays(name === 'Red' ? 'red' : 'blue', duel);
    // One area carries several odds, chosen by the winning hand. A flush pays 3 and so gives back
    // 4, while a pair below nines loses whatever its key.
    return WinsAt(luckOdds[LuckOddsKey(duel.best) ?? ''] ?? 0, IsNinesOrBetter(duel.best));
  },
};
