import type { CardCode } from '../../src/games/cards';
import { players } from '../../src/games/fourHands';
import { JudgePaiGow, paiGow } from '../../src/games/paiGow';
import { PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { HandList } from './dealing';
import { ByHandKey, DealFourHands, FourHandRoads, type FourHands, FromDigits } from './fourHands';

const Red = (rank: number) => [20 + rank, 40 + rank];
const Black = (rank: number) => [rank, 60 + rank];

/** The 32 tiles in pairs of equal worth, highest first. Alone, the tiles of the supreme pair are the lowest. */
const tilePairs = [
  ...[12, 2, 8, 4].map(Red),
  ...[10, 6, 4].map(Black),
  ...[11, 10, 7, 6, 9].map(Red),
  ...[8, 7].map(Black),
  Red(5),
  [61, 63],
];

const WIN_ODDS = 0.99;
const LOSE_ODDS = 0.93;
const OddsOfArea = (id: number) => (paiGow.winAreas.includes(id) ? WIN_ODDS : LOSE_ODDS);

/** Equal points go to the higher tile. Zero against zero, like two hands alike, goes to the banker. */
function Strength(tiles: readonly CardCode[]): number {
  const strength = JudgePaiGow(tiles)?.strength ?? 0;
  const topTile = tilePairs.findIndex((pair) => tiles.some((tile) => pair.includes(tile)));
  return strength === 0 ? 0 : strength * tilePairs.length - topTile;
}

export const paiGowRules: Rules<FourHands> = {
  game: paiGow,
  odds: PlainOdds(Object.fromEntries(paiGow.areas.map(({ id, oddsKey }) => [oddsKey, OddsOfArea(id)]))),
  deck: tilePairs.flat(),
  bFreshDeck: true,

  *Play(round) {
    const cards = yield* DealFourHands(round, paiGow);
    const won = players.map((player) => Strength(cards[player]) > Strength(cards[0]));
    return {
      cards,
      outcomes: won.map((bWon) => (bWon ? 'win' : 'lose')),
      result: FromDigits(won.map(Number), 10),
      resultContent: HandList(ByHandKey(cards)),
    };
  },

  Pays({ id }, { outcomes }) {
    const bPlayerWon = outcomes[Math.ceil(id / 2) - 1] === 'win';
    return WinsAt(OddsOfArea(id), bPlayerWon === paiGow.winAreas.includes(id));
  },

  Roads: (rounds) => ({
    ...FourHandRoads(paiGow, rounds),
    // The newer round comes first.
    lastTwoRoundArr: rounds
      .slice(-2)
      .reverse()
      .map(({ cards }) => ByHandKey(cards)),
  }),
};
