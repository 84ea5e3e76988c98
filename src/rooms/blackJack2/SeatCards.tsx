/*
 * Puts the cards of the dealer and of two hands at each seat into the seat panel, and derives from
 * them the totals on the tabs and the end of a turn by a bust. One list of hands drives it all,
 * since it ties a hand to its seat, its card areas and its bet. The panel's seats must exist
 * before the constructor runs, which moves the card boxes into them.
 */
import { Fill } from '../../common/jsx';
import { BetKind, SeatArea, SeatHandAreas, seats, TotalOf, TotalText } from '../../games/blackJack';
import type { GroupRecord } from '../../protocol/records';
import type { Hand } from '../../room/cardTable/Hands';
import { type CardRules, type Cards, OpenCard } from '../../room/cardTable/OpenCard';
import { SeatName } from './DecisionBoxes';
import type { SeatPanel } from './SeatPanel';

interface SeatHand extends Hand {
  /** 0 for the dealer. */
  seat: number;
  /** The bet area that wins when the hand does. */
  betArea?: number;
}

const hands: SeatHand[] = [
  { name: 'Banker', text: 221, tone: 'red', cardAreas: SeatHandAreas(0), seat: 0 },
  ...seats.flatMap((seat) =>
    ([1, 2] as const).map((hand) => ({
      name: `P${seat}H${hand}`,
      tone: 'plain',
      cardAreas: SeatHandAreas(seat, hand),
      seat,
      betArea: SeatArea(seat, hand === 1 ? BetKind.Ante : BetKind.Split),
    })),
  ),
];

/**
 * Gives false instead of an element while the hard total is 0, so a hand without cards, such as
 * the second before a split, shows nothing.
 */
function Total(cards: Cards, bFinal: boolean, name = 'cardNum') {
  const total = TotalOf(cards);
  return total.hard > 0 && <span class={[name, 'on', total.bBust && 'red']}>{TotalText(total, bFinal)}</span>;
}

const rules: CardRules = {
  hands,
  Name: ({ name }) => <SeatName seat={hands.find((hand) => hand.name === name)?.seat ?? 0} />,
  bWinMarks: true,
  bSilent: true,
  duringBetting: 'silent',
  Total: (cards, { bScored }) => Total(cards, bScored),
  // The dealer has no bet area and is looked up as 0.
  Outcome: ({ scoredAreas }) => ({ winners: hands.filter(({ betArea = 0 }) => scoredAreas.includes(betArea)) }),
};

/** The dealer's hand over the video, and the others at their seats. */
export class SeatCards extends OpenCard {
  constructor(private readonly panel: SeatPanel) {
    super(rules);
    for (const hand of hands) {
      const box = this.hands.BoxOf(hand);
      if (!box) continue;
      box.id = `openCardList${hand.name}`;
      // A box stays where the base class put it if the panel has no seat of that number.
      panel.seats.find(({ number }) => number === hand.seat)?.hands.append(box);
    }
  }

  protected override Draw(group: GroupRecord, cardAreas: readonly number[]): void {
    super.Draw(group, cardAreas);
    this.DrawTabs();
    // A bust ends a seat's turn, and the dealer's ends everybody's.
    for (const hand of hands.filter((each) => each.cardAreas.some((area) => cardAreas.includes(area)))) {
      // The dealer's seat is 0, which SetState takes for every seat, so a dealer's bust clears all
      // the icons.
      if (TotalOf(this.hands.CardsOf(hand)).bBust) this.panel.SetState(hand.seat);
    }
  }

  protected override Close(): void {
    super.Close();
    this.DrawTabs();
  }

  private DrawTabs(): void {
    for (const { number, totals } of this.panel.seats) {
      const own = hands.filter(({ seat }) => seat === number);
      Fill(
        totals,
        own.map((hand) => Total(this.hands.CardsOf(hand), true, 'seat-total')),
      );
    }
  }
}
