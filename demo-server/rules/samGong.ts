/*
 * Deals four hands, compares each player's hand with hand 0 and packs all four hands into one
 * result number. Play settles win, lose or tie once and stores it as outcomes. Pays uses those
 * outcomes, but reads points and pair types back out of the result, so the packing in Play must
 * match DecodeSamGongRound.
 */
import { Against, PerHand, players } from '../../src/games/fourHands';
import { RankHand, type Shape } from '../../src/games/pokerHands';
import {
  DecodeSamGongRound,
  pairTypes,
  SAM_GONG_BASE,
  SamGongPointsOf,
  samGong,
  THREE_FACES,
} from '../../src/games/samGong';
import { PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { Decks } from '../engine/shoe';
import { HandList } from './dealing';
import { ByHandKey, DealFourHands, FourHandRoads, type FourHands, FromDigits } from './fourHands';
import { pairPlusOdds } from './pokerHands';

/**
 * The shared odds say OnePair where this game's pair types say Pair, so that entry is renamed and
 * the other shapes keep their keys.
 */
const { OnePair: Pair = 0, ...betterThanPair } = pairPlusOdds;
const wins: Readonly<Record<string, number>> = {
  Win: 0.96,
  Lose: 0.96,
  Tie: 8,
  ThreeFace: 16,
  Pair,
  ...betterThanPair,
};

const typeCodes: Partial<Record<Shape, number>> = { ...pairTypes, OnePair: pairTypes.Pair };

export const samGongRules: Rules<FourHands> = {
  game: samGong,
  odds: PlainOdds(wins),
  deck: Decks(1),
  bFreshDeck: true,

  *Play(round) {
    const cards = yield* DealFourHands(round, samGong);
    const points = PerHand((hand) => SamGongPointsOf(cards[hand]) ?? 0);
    // Points and pair type share one digit, so their sum must stay below SAM_GONG_BASE. A shape
    // without a code adds 0.
    const handCodes = PerHand((hand) => points[hand] + (typeCodes[RankHand(cards[hand]).shape] ?? 0));
    return {
      cards,
      outcomes: players.map((player) => Against(points[player], points[0])),
      result: FromDigits(handCodes, SAM_GONG_BASE),
      resultContent: HandList(ByHandKey(cards)),
    };
  },

  Pays({ id, oddsKey }, { result, outcomes }) {
    const area = samGong.areaByID.get(id);
    const round = DecodeSamGongRound(result);
    if (!area || !round) return 0;
    const PaysAs = (key: string | undefined, bWon: boolean) => WinsAt(wins[key ?? ''] ?? 0, bWon);
    const pairKey = round.pairKeys[area.hand];
    // A pair bet is paid at the odds of the shape the hand holds, not at one rate for the area.
    if (area.kind === 'pair') return PaysAs(pairKey, pairKey !== undefined);
    if (area.kind === 'samgong') return PaysAs(oddsKey, round.points[area.hand] === THREE_FACES);
    const outcome = outcomes[area.hand - 1];
    // `outcomes` leaves out hand 0, so hand 1 is at index 0. On a tie, win and lose bets get their
    // stake back.
    return outcome === 'tie' && area.kind !== 'tie' ? 1 : PaysAs(oddsKey, outcome === area.kind);
  },

  Roads: (rounds) => FourHandRoads(samGong, rounds),
};
