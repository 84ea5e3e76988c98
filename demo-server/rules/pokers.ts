// Caribbean poker and triple edge poker: everybody plays the same hand against the dealer's.

import { caribbeanPoker } from '../../src/games/caribbeanPoker';
import { CALL_ROUND, HandTypeOf, PokerArea, type PokerGame } from '../../src/games/poker';
import { type PokerHand, RankHand } from '../../src/games/pokerHands';
import { ResultBits, WinnerBit } from '../../src/games/resultBits';
import { tripleEdgePoker } from '../../src/games/tripleEdgePoker';
import { TwoSidedRoads } from '../engine/roads';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { Decks } from '../engine/shoe';
import { CardsAt, DealTo, HandList } from './dealing';
import { pairPlusOdds, Strength } from './pokerHands';

interface Showdown extends Outcome {
  /** What each area pays a player who has called. */
  pays: Readonly<Record<number, number>>;
}

interface Variant {
  game: PokerGame;
  /** How many of the dealer's cards are seen before the call. */
  upCards: number;
  Qualifies(dealer: PokerHand): boolean;
  /** What the player's hand earns: on a winning call, as a bonus on the ante, and on the side bet. */
  Earns(player: PokerHand): { call: number; bonus?: number; side?: number };
}

const CALL_MILLISECOND = 15_000;

function Settle(variant: Variant, result: number, dealer: PokerHand, player: PokerHand): Showdown['pays'] {
  const { call, bonus = 0, side } = variant.Earns(player);
  const Against = (odds: number) => (result === ResultBits.Tie ? 1 : WinsAt(odds, result === ResultBits.SideB));
  // A dealer who does not qualify pays the ante and gives the call back.
  const bQualified = variant.Qualifies(dealer);
  return {
    [PokerArea.Ante]: (bQualified ? Against(1) : 2) + bonus,
    [PokerArea.Call]: bQualified ? Against(call) : 1,
    [PokerArea.Side]: side === undefined ? 0 : 1 + side,
  };
}

function PokerRules(variant: Variant): Omit<Rules<Showdown>, 'odds'> {
  const { game, upCards } = variant;
  const Place = (hand: PokerHand) => game.handTypes.indexOf(HandTypeOf(game, hand));
  return {
    game,
    deck: Decks(1),
    bFreshDeck: true,

    Admits({ id }, round, { stakes }) {
      const ante = stakes.get(PokerArea.Ante) ?? 0;
      if (id !== PokerArea.Call) return round.betTimeCount !== CALL_ROUND && ante > 0;
      return round.betTimeCount === CALL_ROUND && stakes.get(PokerArea.Call) === game.callFactor * ante;
    },

    *Play(round) {
      round.OpenBetting();
      yield* round.UntilCountdownEnds();
      const p = yield* DealTo(round, game.playerAreas);
      yield* DealTo(round, game.dealerAreas.slice(0, upCards));
      round.Countdown(CALL_MILLISECOND);
      yield* round.UntilCountdownEnds();
      yield* round.CloseBetting();
      yield* DealTo(round, game.dealerAreas.slice(upCards));

      const b = CardsAt(round, game.dealerAreas);
      const [dealer, player] = [RankHand(b), RankHand(p)];
      const result = WinnerBit(Strength(Place(dealer), dealer.ranks), Strength(Place(player), player.ranks));
      // A score has two digits, too few to tell all hands apart. The better hand gets one more, for its kickers.
      const bankerScore = 2 * Place(dealer) + Number(result === ResultBits.SideA);
      const playerScore = 2 * Place(player) + Number(result === ResultBits.SideB);
      const pays = Settle(variant, result, dealer, player);
      const winBetAreaArr = game.areas.map(({ id }) => id).filter((id) => (pays[id] ?? 0) > 1);
      return { result, bankerScore, playerScore, pays, winBetAreaArr, resultContent: HandList({ b, p }) };
    },

    // Whoever does not call has folded and loses the ante. The side bet stands.
    Pays: ({ id }, { pays }, { stakes }) =>
      id === PokerArea.Ante && !stakes.get(PokerArea.Call) ? 0 : (pays[id] ?? 0),

    Roads: (rounds) =>
      TwoSidedRoads(
        rounds.map(({ result }) => result),
        'banker',
        'player',
      ),
  };
}

const callOdds: Readonly<Record<string, number>> = {
  None: 1,
  AceKing: 1,
  OnePair: 1,
  TwoPair: 2,
  ThreeOfAKind: 3,
  Straight: 4,
  Flush: 5,
  FullHouse: 7,
  FourOfAKind: 20,
  StraightFlush: 50,
  RoyalFlush: 100,
};

export const caribbeanPokerRules: Rules<Showdown> = {
  ...PokerRules({
    game: caribbeanPoker,
    upCards: 1,
    Qualifies: (dealer) => HandTypeOf(caribbeanPoker, dealer) !== 'None',
    Earns: (player) => ({ call: callOdds[HandTypeOf(caribbeanPoker, player)] ?? 1 }),
  }),
  odds: PlainOdds(callOdds),
};

const QUEEN = 12;
const anteBonus: Readonly<Record<string, number>> = { Straight: 1, ThreeOfAKind: 4, StraightFlush: 5 };

export const tripleEdgePokerRules: Rules<Showdown> = {
  ...PokerRules({
    game: tripleEdgePoker,
    upCards: 0,
    Qualifies: ({ shape, ranks: [top = 0] }) => shape !== 'None' || top >= QUEEN,
    Earns: ({ shape }) => ({ call: 1, bonus: anteBonus[shape], side: pairPlusOdds[shape] }),
  }),
  odds: Object.fromEntries(
    Object.entries(pairPlusOdds).map(([shape, side]) => [shape, [1, anteBonus[shape] ?? 0, side]]),
  ),
};
