/*
 * Settles a game in which one card goes to each of two sides and the higher rank wins. The bets
 * table pairs each area's odds with its winning condition, so the published odds and Pays draw on
 * the same figures. Play records both cards in the outcome, and Pays and Roads later work from
 * that record alone. The second game takes over these rules with its own areas and tables.
 */
import { DecodeCard } from '../../src/games/cards';
import {
  dragonTiger,
  dragonTiger2,
  dragonTigerCardAreas,
  EncodeDragonTigerBead,
  IsDragonTigerAreaClosed,
} from '../../src/games/dragonTiger';
import { ResultBits, WinnerBit } from '../../src/games/resultBits';
import { TwoSidedRoads } from '../engine/roads';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { Decks } from '../engine/shoe';

interface Duel extends Outcome {
  /**
   * Both fields hold card codes with their suit, not ranks, since the colour and pair bets need
   * the suit.
   */
  dragon: number;
  tiger: number;
}

/**
 * A code that does not decode gets rank 0, which the parity bets would take as even.
 */
const Rank = (card: number) => DecodeCard(card)?.rank ?? 0;
const IsOdd = (card: number) => Rank(card) % 2 === 1;
const IsRed = (card: number) => [1, 2].includes(DecodeCard(card)?.suit ?? 0);

/**
 * Odds leave out the stake, which WinsAt adds to a win: a tie at 8 gives back 9.
 */
const bets: Readonly<Record<string, [odds: number, IsWon: (duel: Duel) => boolean]>> = {
  Dragon: [1, (duel) => duel.result === ResultBits.SideA],
  Tiger: [1, (duel) => duel.result === ResultBits.SideB],
  Tie: [8, (duel) => duel.result === ResultBits.Tie],
  DragonOdd: [0.75, (duel) => IsOdd(duel.dragon)],
  DragonEven: [1.05, (duel) => !IsOdd(duel.dragon)],
  TigerOdd: [0.75, (duel) => IsOdd(duel.tiger)],
  TigerEven: [1.05, (duel) => !IsOdd(duel.tiger)],
  DragonRed: [0.9, (duel) => IsRed(duel.dragon)],
  DragonBlack: [0.9, (duel) => !IsRed(duel.dragon)],
  TigerRed: [0.9, (duel) => IsRed(duel.tiger)],
  TigerBlack: [0.9, (duel) => !IsRed(duel.tiger)],
  // Equal ranks alone are the tie, so a pair takes the same suit as well.
  Pair: [50, (duel) => duel.dragon === duel.tiger],
};

/**
 * Pair needs the same card twice, so the deck must hold more than one pack.
 */
export const dragonTigerRules: Rules<Duel> = {
  game: dragonTiger,
  odds: PlainOdds(Object.fromEntries(Object.entries(bets).map(([name, [odds]]) => [name, odds]))),
  tables: [{ groupID: 1 }, { groupID: 2, betMillisecond: 15_000 }],
  deck: Decks(8),
  roundsPerShoe: 70,
  crowdAreas: [1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 3, 3, 4, 7, 8, 11],
  Admits: (area, round) => !IsDragonTigerAreaClosed(area.id, round.gameNoRound),

  *Play(round) {
    yield* round.Betting();
    const dragon = yield* round.Deal(dragonTigerCardAreas.dragon);
    const tiger = yield* round.Deal(dragonTigerCardAreas.tiger);
    // The dragon takes the banker's place and the tiger the player's, which is why SideA means the
    // dragon in bets. Only ranks are compared, so a suit never breaks a tie.
    const [bankerScore, playerScore] = [Rank(dragon), Rank(tiger)];
    const result = WinnerBit(bankerScore, playerScore);
    return { result, dragon, tiger, bankerScore, playerScore, resultContent: `d:${dragon};t:${tiger}` };
  },

  Pays({ name }, duel) {
    // A tie costs these two bets half the stake. This must come before the table lookup, where a
    // tie fails both conditions and would take it all.
    if ((name === 'Dragon' || name === 'Tiger') && duel.result === ResultBits.Tie) return 0.5;
    const bet = bets[name];
    return bet ? WinsAt(bet[0], bet[1](duel)) : 0;
  },

  Roads(duels) {
    const results = duels.map((duel) => duel.result);
    return {
      ...TwoSidedRoads(results, 'dragon', 'tiger'),
      dragonOddCount: duels.filter((duel) => IsOdd(duel.dragon)).length,
      dragonEvenCount: duels.filter((duel) => !IsOdd(duel.dragon)).length,
      tigerOddCount: duels.filter((duel) => IsOdd(duel.tiger)).length,
      tigerEvenCount: duels.filter((duel) => !IsOdd(duel.tiger)).length,
      dataArr6: duels.map((duel) => EncodeDragonTigerBead(duel.result, duel.tiger, duel.dragon)),
    };
  },
};

export const dragonTiger2Rules: Rules<Duel> = { ...dragonTigerRules, game: dragonTiger2, tables: [{ groupID: 1 }] };
