import {
  BetKind,
  blackJack,
  KindOf,
  MAX_HAND_SIZE,
  SeatArea,
  SeatHandAreas,
  SeatOf,
  TotalOf,
} from '../../src/games/blackJack';
import { type CardCode, DecodeCard } from '../../src/games/cards';
import { RankHand } from '../../src/games/pokerHands';
import type { Round, Script } from '../engine/round';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import type { SeatPlayers } from '../engine/seats';
import { Decks } from '../engine/shoe';
import { BookMove, BookSurrenders, type Move, ValueOf } from './blackJackBook';
import { CardsAt, DealTo, HandList } from './dealing';

interface Hand {
  cards: CardCode[];
  bDoubled?: boolean;
}

interface SeatPlay {
  /** The two cards that were dealt, which the side bets are about. */
  dealt: CardCode[];
  /** Two after a split. */
  hands: Hand[];
  bSurrendered?: boolean;
}

interface Hands extends Outcome {
  dealer: CardCode[];
  bySeat: Readonly<Record<number, SeatPlay>>;
}

const DEALER = 0;
const DEALER_STANDS = 17;
const ACE = 11;
const SURRENDER_RETURNS = 0.5;
const crowdSeats = [2, 5, 7];

const wins = { Win: 1, BlackJack: 1.5, Insurance: 2, PerfectPair: 25, ColouredPair: 12, MixedPair: 6 };
/** 21+3: a seat's first two cards and the dealer's first, as a poker hand. */
const threeCardOdds: Readonly<Record<string, number>> = {
  Flush: 5,
  Straight: 10,
  ThreeOfAKind: 30,
  StraightFlush: 40,
  SuitedTrips: 100,
};

function* AtOnce<T>(answer: T): Script<T> {
  yield 0;
  return answer;
}

/** In a round that nobody watches, only the simulated players play. */
const unwatched: SeatPlayers = {
  Playing: () => crowdSeats,
  Offer: (_offer, _open, byTheBook) => AtOnce(byTheBook),
  Turn: (_seat, _actions, byTheBook) => AtOnce(byTheBook),
};

const CardsOf = (round: Round, seat: number, hand: 1 | 2 = 1) => CardsAt(round, SeatHandAreas(seat, hand));
const DealerShows = (round: Round) => ValueOf(CardsOf(round, DEALER)[0]);

function* Hit(round: Round, seat: number, hand: 1 | 2 = 1): Script {
  const area = SeatHandAreas(seat, hand)[CardsOf(round, seat, hand).length];
  if (area !== undefined) yield* round.Deal(area);
}

/** A hand stands when its holder says nothing. */
function* Choose(round: Round, seat: number, hand: 1 | 2, moves: readonly Move[]): Script<Move> {
  const Action = (move: Move) => `${move}P${seat}${move === 'Split' ? '' : `H${hand}`}`;
  const book = BookMove(CardsOf(round, seat, hand), DealerShows(round), moves);
  const action = yield* (round.seats ?? unwatched).Turn(seat, moves.map(Action), Action(book));
  return moves.find((move) => Action(move) === action) ?? 'Stand';
}

/** Gives the move that ended the hand. Any two cards may double, and two of one value may split, once. */
function* PlayHand(round: Round, seat: number, hand: 1 | 2, bMaySplit: boolean): Script<Move> {
  for (;;) {
    const cards = CardsOf(round, seat, hand);
    if (TotalOf(cards).best >= 21 || cards.length === MAX_HAND_SIZE) return 'Stand';
    const moves: Move[] = ['Stand', 'Hit'];
    if (cards.length === 2) moves.push('Double');
    if (cards.length === 2 && bMaySplit && ValueOf(cards[0]) === ValueOf(cards[1])) moves.push('Split');
    const move = yield* Choose(round, seat, hand, moves);
    if (move === 'Hit' || move === 'Double') yield* Hit(round, seat, hand);
    if (move !== 'Hit') return move;
  }
}

function* PlaySeat(round: Round, seat: number): Script<Hand[]> {
  const Played = (hand: 1 | 2, last: Move) => ({ cards: CardsOf(round, seat, hand), bDoubled: last === 'Double' });
  const last = yield* PlayHand(round, seat, 1, true);
  if (last !== 'Split') return [Played(1, last)];

  const [, from = 0] = SeatHandAreas(seat);
  const [to = 0] = SeatHandAreas(seat, 2);
  round.Move(from, to);
  yield* round.UntilSeen();
  const bAces = ValueOf(round.dtCard[to]) === ACE;
  const hands: Hand[] = [];
  for (const hand of [1, 2] as const) {
    yield* Hit(round, seat, hand);
    // Split aces get one card each.
    hands.push(Played(hand, bAces ? 'Stand' : yield* PlayHand(round, seat, hand, false)));
  }
  return hands;
}

/**
 * Insurance against an ace, surrender against any other card. A natural may be insured, but there is no giving it up.
 * Gives the seats that surrender.
 */
function* MakeOffer(round: Round, playing: readonly number[]): Script<readonly number[]> {
  const players = round.seats ?? unwatched;
  const shows = DealerShows(round);
  if (shows === ACE) {
    yield* players.Offer('Insurance', playing, []);
    return [];
  }
  const open = playing.filter((seat) => !TotalOf(CardsOf(round, seat)).bBlackJack);
  const byTheBook = open.filter((seat) => BookSurrenders(CardsOf(round, seat), shows));
  return yield* players.Offer('Surrender', open, byTheBook);
}

/** Of a hand that was never played, the stake comes back. 21 after a split is no blackjack. */
function HandPays({ hands, bSurrendered }: SeatPlay, index: number, dealerCards: readonly CardCode[]): number {
  const cards = hands[index]?.cards;
  if (!cards) return 1;
  if (bSurrendered) return SURRENDER_RETURNS;
  const [hand, dealer] = [TotalOf(cards), TotalOf(dealerCards)];
  if (hand.bBlackJack && hands.length === 1) return dealer.bBlackJack ? 1 : 1 + wins.BlackJack;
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
  crowdSeats,
  crowdAreas: crowdSeats.map((seat) => SeatArea(seat, BetKind.SideAnte)),

  *Play(round) {
    yield* round.Betting();
    const playing = (round.seats ?? unwatched).Playing();
    const Place = (index: number) => (seat: number) => SeatHandAreas(seat).slice(index, index + 1);
    // The dealer takes no hole card: the second comes after the seats have played.
    yield* DealTo(round, [...[...playing, DEALER].flatMap(Place(0)), ...playing.flatMap(Place(1))]);
    const surrendered = yield* MakeOffer(round, playing);
    const bySeat: Record<number, SeatPlay> = {};
    for (const seat of playing) {
      const [dealt, bSurrendered] = [CardsOf(round, seat), surrendered.includes(seat)];
      bySeat[seat] = { dealt, bSurrendered, hands: bSurrendered ? [{ cards: dealt }] : yield* PlaySeat(round, seat) };
    }
    round.ClosePrompt();
    for (const area of SeatHandAreas(DEALER).slice(1)) {
      if (TotalOf(CardsOf(round, DEALER)).best < DEALER_STANDS) yield* round.Deal(area);
    }

    const dealer = CardsOf(round, DEALER);
    const named = Object.entries(bySeat).flatMap(([seat, { hands }]) =>
      hands.map(({ cards }, index) => [`p${seat}${hands.length > 1 ? `h${index + 1}` : ''}`, cards] as const),
    );
    const total = TotalOf(dealer).best;
    const resultContent = HandList({ b: dealer, ...Object.fromEntries(named) });
    return { result: total, bankerScore: total, dealer, bySeat, resultContent };
  },

  Pays({ id }, { dealer, bySeat }, { stakes }) {
    const play = bySeat[SeatOf(id)];
    if (!play) return 1;
    const DoublePays = (index: number) => (play.hands[index]?.bDoubled ? HandPays(play, index, dealer) : 1);
    switch (KindOf(id)) {
      case BetKind.Ante:
        return HandPays(play, 0, dealer);
      case BetKind.SideAnte:
        // A bet behind a seat shares the fate of its first hand, unless the bettor has surrendered.
        return stakes.has(SeatArea(SeatOf(id), BetKind.SideSurrender)) ? SURRENDER_RETURNS : HandPays(play, 0, dealer);
      case BetKind.Split:
        return HandPays(play, 1, dealer);
      case BetKind.DoubleH1:
        return DoublePays(0);
      case BetKind.DoubleH2:
        return DoublePays(1);
      case BetKind.Insurance:
      case BetKind.SideInsurance:
        return WinsAt(wins.Insurance, ValueOf(dealer[0]) === ACE && TotalOf(dealer).bBlackJack);
      case BetKind.Pair:
        return PairPays(play.dealt);
      case BetKind._21Plus3:
        return ThreeCardPays([...play.dealt, ...dealer.slice(0, 1)]);
      default:
        // A surrender stakes nothing, and a bet behind neither splits nor doubles.
        return 1;
    }
  },

  Roads: (rounds) => ({ dataArr1: rounds.map(({ result }) => result) }),
};
