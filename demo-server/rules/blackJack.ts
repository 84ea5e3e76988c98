import {
  BetKind,
  blackJack,
  chipKinds,
  KindOf,
  SeatArea,
  SeatHandAreas,
  SeatOf,
  TotalOf,
} from '../../src/games/blackJack';
import { type CardCode, DecodeCard } from '../../src/games/cards';
import type { Round, Script } from '../engine/round';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { Decks } from '../engine/shoe';
import { CardsAt, DealTo, HandList } from './dealing';
import { RankHand } from './pokerHands';

interface Hands extends Outcome {
  dealer: CardCode[];
  bySeat: Readonly<Record<number, CardCode[]>>;
}

const DEALER = 0;
const DEALER_STANDS = 17;
const crowdSeats = [2, 5, 7];

const wins = { Win: 1, BlackJack: 1.5, PerfectPair: 25, ColouredPair: 12, MixedPair: 6 };
/** 21+3: a seat's first two cards and the dealer's first, as a poker hand. */
const threeCardOdds: Readonly<Record<string, number>> = {
  Flush: 5,
  Straight: 10,
  ThreeOfAKind: 30,
  StraightFlush: 40,
  SuitedTrips: 100,
};

const CardsOf = (round: Round, seat: number) => CardsAt(round, SeatHandAreas(seat));

/** Deals to a seat while it wants a card and has a place for one. */
function* DrawWhile(round: Round, seat: number, Wants: (cards: CardCode[]) => boolean): Script {
  for (const area of SeatHandAreas(seat).slice(CardsOf(round, seat).length)) {
    if (!Wants(CardsOf(round, seat))) return;
    yield* round.Deal(area);
  }
}

/** A simulated player hits and stands by the book. */
function WantsCard(cards: readonly CardCode[], dealerShows: number): boolean {
  const { hard, best } = TotalOf(cards);
  if (best > hard) return best < (dealerShows > 8 ? 19 : 18);
  return best < (dealerShows > 6 ? 17 : dealerShows > 3 ? 12 : 13);
}

function AntePays(cards: readonly CardCode[], dealerCards: readonly CardCode[]): number {
  const [hand, dealer] = [TotalOf(cards), TotalOf(dealerCards)];
  if (hand.bBlackJack) return dealer.bBlackJack ? 1 : 1 + wins.BlackJack;
  if (hand.bBust || dealer.bBlackJack) return 0;
  return hand.best === dealer.best ? 1 : WinsAt(wins.Win, dealer.bBust || hand.best > dealer.best);
}

function PairPays(cards: readonly CardCode[]): number {
  const [a, b] = cards.map(DecodeCard);
  if (!a || !b || a.rank !== b.rank) return 0;
  if (a.suit === b.suit) return 1 + wins.PerfectPair;
  // Clubs and spades are 0 and 3, diamonds and hearts 1 and 2.
  return 1 + (a.suit + b.suit === 3 ? wins.ColouredPair : wins.MixedPair);
}

function ThreeCardPays(cards: readonly CardCode[]): number {
  const { shape } = RankHand(cards);
  const bSuited = new Set(cards.map((code) => DecodeCard(code)?.suit)).size === 1;
  // With several packs a pair or three of a kind can be of one suit.
  const suitedName = shape === 'ThreeOfAKind' ? 'SuitedTrips' : shape === 'OnePair' ? 'Flush' : shape;
  const odds = threeCardOdds[bSuited ? suitedName : shape];
  return odds === undefined ? 0 : 1 + odds;
}

export const blackJackRules: Rules<Hands> = {
  game: blackJack,
  odds: PlainOdds({ ...wins, ...threeCardOdds }),
  deck: Decks(8),
  roundsPerShoe: 20,
  bOwnSeats: true,
  crowdSeats: crowdSeats.map((seatID) => ({ seatID, betArea: SeatArea(seatID, BetKind.Ante) })),
  crowdAreas: crowdSeats.map((seat) => SeatArea(seat, BetKind.SideAnte)),
  Admits: ({ id }) => crowdSeats.includes(SeatOf(id)) && chipKinds.includes(KindOf(id)),

  *Play(round) {
    yield* round.Betting();
    const Place = (index: number) => (seat: number) => SeatHandAreas(seat).slice(index, index + 1);
    // The dealer takes no hole card: the second comes after the seats have played.
    yield* DealTo(round, [...[...crowdSeats, DEALER].flatMap(Place(0)), ...crowdSeats.flatMap(Place(1))]);
    const dealerShows = TotalOf(CardsOf(round, DEALER)).best;
    for (const seat of crowdSeats) yield* DrawWhile(round, seat, (cards) => WantsCard(cards, dealerShows));
    yield* DrawWhile(round, DEALER, (cards) => TotalOf(cards).best < DEALER_STANDS);

    const dealer = CardsOf(round, DEALER);
    const bySeat = Object.fromEntries(crowdSeats.map((seat) => [seat, CardsOf(round, seat)]));
    const named = Object.fromEntries(Object.entries(bySeat).map(([seat, cards]) => [`p${seat}`, cards]));
    const total = TotalOf(dealer).best;
    return { result: total, bankerScore: total, dealer, bySeat, resultContent: HandList({ b: dealer, ...named }) };
  },

  Pays({ id }, { dealer, bySeat }) {
    const cards = bySeat[SeatOf(id)];
    if (!cards) return 1;
    switch (KindOf(id)) {
      case BetKind.Ante:
      case BetKind.SideAnte:
        return AntePays(cards, dealer);
      case BetKind.Pair:
        return PairPays(cards);
      case BetKind._21Plus3:
        return ThreeCardPays([...cards.slice(0, 2), ...dealer.slice(0, 1)]);
      default:
        // Nothing is staked on the decisions that these seats never make.
        return 1;
    }
  },

  Roads: (rounds) => ({ dataArr1: rounds.map(({ result }) => result) }),
};
