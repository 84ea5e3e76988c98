/*
 * Settles three players against the banker, each by the class of the hand and then by its highest
 * card. Play packs classes and winners into one result number, and Pays reads the multiple back
 * from it.
 */
import { Range } from '../../src/common/numbers';
import type { CardCode } from '../../src/games/cards';
import { PerHand, players } from '../../src/games/fourHands';
import {
  DEPOSIT_FACTOR,
  NIU_NIU,
  NIU_WON,
  NiuClassOf,
  NiuOdds,
  NO_NIU,
  niuNiu,
  oddsIntToStr,
  WU_GONG,
} from '../../src/games/niuNiu';
import type { Rules } from '../engine/rules';
import { Decks } from '../engine/shoe';
import { HandList } from './dealing';
import { ByHandKey, DealFourHands, FourHandRoads, type FourHands, FromDigits } from './fourHands';

const NIU_7 = 8;

/**
 * The first multiple is what a loser pays, the second what a winner gets, 5 % less: 3 becomes
 * 2.85.
 */
function OddsOfClass(handClass: number): number[] {
  if (handClass === WU_GONG) return [5, 4.75];
  if (handClass === NIU_NIU) return [3, 2.85];
  return handClass >= NIU_7 ? [2, 1.9] : [1, 0.95];
}

const odds: Readonly<Record<string, number[]>> = Object.fromEntries(
  Range(0, WU_GONG).map((code) => [oddsIntToStr[code], OddsOfClass(code)]),
);

/** Equal classes go to the highest card: kings high, then by suit, so there is no tie. */
const TopCard = (cards: readonly CardCode[]) => Math.max(...cards.map((code) => (code % 20) * 100 + code));

export const niuNiuRules: Rules<FourHands> = {
  game: niuNiu,
  odds,
  tables: [{ groupID: 1 }, { groupID: 2, betMillisecond: 25_000 }],
  deck: Decks(1),
  bFreshDeck: true,
  // A loss on a double area can exceed the stake, so the deposit is held as well.
  Risk: ({ id }) => (niuNiu.areaByID.get(id)?.bDouble ? 1 + DEPOSIT_FACTOR : 1),

  *Play(round) {
    const cards = yield* DealFourHands(round, niuNiu);
    const classes = PerHand((hand) => NiuClassOf(cards[hand]) ?? NO_NIU);
    // The top card counts only when the classes differ by 0. The banker, compared with itself,
    // never wins.
    const won = PerHand((hand) => (classes[hand] - classes[0] || TopCard(cards[hand]) - TopCard(cards[0])) > 0);
    return {
      cards,
      outcomes: players.map((player) => (won[player] ? 'win' : 'lose')),
      result: FromDigits(
        PerHand((hand) => classes[hand] + (won[hand] ? NIU_WON : 0)),
        100,
      ),
      resultContent: HandList(ByHandKey(cards)),
    };
  },

  Pays({ id }, { result }) {
    const place = NiuOdds(id, result);
    const multiple = (place && odds[place.key]?.[place.index]) ?? 0;
    // A loss at 3 gives -2: the stake is gone and two more are owed. Without a place the multiple
    // is 0 and the stake comes back.
    return place?.index === 1 ? 1 + multiple : 1 - multiple;
  },

  Roads: (rounds) => FourHandRoads(niuNiu, rounds),
};
