/*
 * Plays and settles a game in which a joker is turned up and two sides are dealt cards in turn
 * until one matches its rank. The script returns the winning side's area id, which both the payout
 * and the roads then read.
 */
import { andarBahar, andarBaharCardAreas } from '../../src/games/andarBahar';
import { DecodeCard } from '../../src/games/cards';
import { TwoSidedRoads } from '../engine/roads';
import { PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { Decks } from '../engine/shoe';

const wins = { Andar: 0.9, Bahar: 1 };
/** A result is the id of the winning side's bet area. */
const ANDAR = 1;
const BAHAR = 2;

export const andarBaharRules: Rules = {
  game: andarBahar,
  odds: PlainOdds(wins),
  deck: Decks(1),
  bFreshDeck: true,

  *Play(round) {
    round.OpenBetting();
    const joker = yield* round.Deal(andarBaharCardAreas.Joker);
    yield* round.UntilCountdownEnds();
    yield* round.CloseBetting();
    // Needs no upper bound: a whole deck holds three more cards of the joker's rank.
    for (let dealt = 0; ; dealt++) {
      const bAndar = dealt % 2 === 0;
      // Cards 0, 1 and 2 go to areas 101, 201 and 102.
      const cardArea = andarBaharCardAreas[bAndar ? 'Andar' : 'Bahar'] + Math.floor(dealt / 2) + 1;
      const card = yield* round.Deal(cardArea, 900);
      if (DecodeCard(card)?.rank === DecodeCard(joker)?.rank) return { result: bAndar ? ANDAR : BAHAR };
    }
  },

  Pays: (area, { result }) => WinsAt(area.id === ANDAR ? wins.Andar : wins.Bahar, area.id === result),

  Roads: (outcomes) =>
    TwoSidedRoads(
      outcomes.map(({ result }) => result),
      'andar',
      'bahar',
    ),
};
