import { Text } from '../../common/Text';
import type { PokerGame } from '../../games/poker';
import type { GroupRecord } from '../../protocol/records';
import type { Hand } from '../../room/cardTable/Hands';
import { type CardRules, type Cards, OpenCard } from '../../room/cardTable/OpenCard';

const IsWhole = (cards: Cards) => !cards.includes(undefined);

export function PokerCardRules({ playerAreas, dealerAreas, handTypes }: PokerGame): CardRules {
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
    // The store is ahead of the video, so a value waits for its hand's last card.
    Total(cards, { hand, group, bScored }) {
      const value = ValueOf(hand, group);
      if (value < 0 || !(bScored || IsWhole(cards))) return undefined;
      const type = handTypes[value];
      return type ? <Text id={type.text} /> : value;
    },
    Leaders: (CardsOf, group) =>
      hands.every((hand) => ValueOf(hand, group) < 0 || IsWhole(CardsOf(hand))) ? Higher(group) : [],
    Outcome: (group) => ({ winners: Higher(group) }),
  };
}

export class PokerCards extends OpenCard {
  constructor(game: PokerGame) {
    super(PokerCardRules(game));
  }

  /** The countdown does not wait for the video, so neither do the cards that the player must decide on. */
  CatchUp(): void {
    this.SetShowCard();
  }
}
