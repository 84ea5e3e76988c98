/*
 * Tells the card table how to show a poker game: the two hands, the label of each, who leads and
 * how the round ended. Labels come from ranking the cards seen, while the order of the hands comes
 * from the server's scores. Hands are told apart by identity, so callers must pass back the
 * objects listed in hands.
 */
import { Text } from '../../common/Text';
import { type CardCode, DecodeCard } from '../../games/cards';
import { HandTypeOf, type PokerGame, pokerHandTexts } from '../../games/poker';
import { RankHand } from '../../games/pokerHands';
import { TypesWith } from '../../games/tableTypes';
import type { GroupRecord } from '../../protocol/records';
import type { Hand } from '../../room/cardTable/Hands';
import type { CardRules, Cards } from '../../room/cardTable/OpenCard';

/**
 * One card that does not decode makes the hand incomplete, while an empty list passes.
 */
export const IsWhole = (cards: Cards): cards is CardCode[] => cards.every(DecodeCard);

export function PokerCardRules(game: PokerGame): CardRules {
  const { playerAreas, dealerAreas } = game;
  const player: Hand = { name: 'xian', text: 25, tone: 'blue', cardAreas: playerAreas };
  const dealer: Hand = { name: 'zhuang', text: 24, tone: 'red', cardAreas: dealerAreas };
  const hands = [player, dealer];
  const ValueOf = (hand: Hand, group: GroupRecord) => (hand === player ? group.playerScore : group.bankerScore);

  function Higher({ playerScore, bankerScore }: GroupRecord): Hand[] {
    if (playerScore === bankerScore) return [];
    return [playerScore > bankerScore ? player : dealer];
  }

  return {
    hands,
    arrangement: 'spread',
    duringBetting: 'silent',
    leastCards: 1,
    bAlwaysDisabled: true,
    bDevice: true,
    promptedTypes: TypesWith(({ bCardDevice }) => bCardDevice),
    // The values only rank the hands: how a server numbers them is its own affair, so the name comes from the cards.
    // The store is ahead of the video, and the name waits for the last of them.
    Total(cards, { hand, group, bScored }) {
      const value = ValueOf(hand, group);
      if (value < 0) return undefined;
      if (IsWhole(cards)) return <Text id={pokerHandTexts[HandTypeOf(game, RankHand(cards))]} />;
      // With a card still missing after scoring, the bare value stands in for the name.
      return bScored ? value : undefined;
    },
    // A hand without a value holds nobody back: at 1 against -1 the player leads once its own
    // cards are whole.
    Leaders: (CardsOf, group) =>
      hands.every((hand) => ValueOf(hand, group) < 0 || IsWhole(CardsOf(hand))) ? Higher(group) : [],
    Outcome(group) {
      const winners = Higher(group);
      return { winners, ties: winners.length > 0 ? [] : hands };
    },
  };
}
