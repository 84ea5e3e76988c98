/*
 * Deals four hands of tiles and gives each a single strength, so that a player is settled against
 * hand 0 by comparing two numbers. Play stores the outcomes and packs them, with the pair flags,
 * into the result. Pays works from the outcomes and the tiles, not from the packed number.
 */
import { type CardCode, EncodeCard } from '../../src/games/cards';
import { Against, players } from '../../src/games/fourHands';
import {
  HALF_TILE,
  JudgeThisBar,
  outcomeCodes,
  PAIR_CODE,
  ROUNDS_PER_SET,
  thisBar,
  tileValues,
} from '../../src/games/thisBar';
import { PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { CardsAt, HandList } from './dealing';
import { ByHandKey, DealFourHands, FourHandRoads, type FourHands, FromDigits } from './fourHands';

/**
 * Keyed by the area's kind; the published odds and Pays both read from here.
 */
const wins = { Win: 0.97, Lose: 0.97, Tie: 60, Pair: 6 };

const IsPair = (tiles: readonly CardCode[]) => JudgeThisBar(tiles)?.kind === 'pair';

/** Pairs, then the 2-8 hand, then points. Equal points go to the higher tile, so only hands alike tie. */
function Strength(tiles: readonly CardCode[]): number {
  const hand = JudgeThisBar(tiles);
  if (hand?.kind === 'pair') return 2000 + hand.value;
  if (hand?.kind !== 'points') return 2000;
  // Half tiles do not count as the higher tile. At least one other tile must remain, because
  // Math.max of nothing is -Infinity.
  const dots = tiles.map((tile) => tile % 20).filter((value) => value !== HALF_TILE);
  // A tile adds less than 20, so it decides only between equal points: 7 points with a 5 high make
  // 705, with a 4 high 704, and 8 points start at 800.
  return 100 * hand.points + Math.max(...dots);
}

export const thisBarRules: Rules<FourHands> = {
  game: thisBar,
  odds: PlainOdds(Object.fromEntries(thisBar.areas.map(({ oddsKey, kind }) => [oddsKey, wins[kind]]))),
  // Five rounds use the set up exactly, and the shoe then starts on a fresh one.
  deck: [0, 1, 2, 3].flatMap((copy) => tileValues.map((value) => EncodeCard(copy, value))),
  roundsPerShoe: 12 * ROUNDS_PER_SET,

  *Play(round) {
    const cards = yield* DealFourHands(round, thisBar, () => round.Roll(1, 6));
    const Fared = (tiles: readonly CardCode[]) => Against(Strength(tiles), Strength(cards[0]));
    const playerTiles = players.map((player) => cards[player]);
    // Each player takes one base-100 digit, so an outcome code plus PAIR_CODE must stay below 100.
    const fields = playerTiles.map((tiles) => outcomeCodes[Fared(tiles)] + (IsPair(tiles) ? PAIR_CODE : 0));
    return {
      cards,
      outcomes: playerTiles.map(Fared),
      result: FromDigits(fields, 100),
      resultContent: HandList({ d: CardsAt(round, thisBar.openingAreas), ...ByHandKey(cards) }),
    };
  },

  Pays({ id }, { cards, outcomes }) {
    const area = thisBar.areaByID.get(id);
    if (!area) return 0;
    const { player, kind } = area;
    const outcome = outcomes[player - 1];
    // A pair bet looks only at the player's own tiles, so it can win on a hand that loses or ties.
    if (kind === 'Pair') return WinsAt(wins.Pair, IsPair(cards[player]));
    return outcome === 'tie' && kind !== 'Tie' ? 1 : WinsAt(wins[kind], outcome === kind.toLowerCase());
  },

  // The last road covers the current tile set only. With five rounds to a set, 12 rounds leave 12
  // % 5 = 2, so two are sent. After 10 the remainder is 0 and `||` takes five instead, as
  // slice(-0) would return the whole shoe.
  Roads: (rounds) => ({
    ...FourHandRoads(thisBar, rounds),
    lastFiveRoundArr: rounds
      .slice(-(rounds.length % ROUNDS_PER_SET || ROUNDS_PER_SET))
      .map(({ cards }) => ByHandKey(cards)),
  }),
};
