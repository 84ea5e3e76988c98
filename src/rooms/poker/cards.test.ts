// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { caribbeanPoker } from '../../games/caribbeanPoker';
import type { PokerGame } from '../../games/poker';
import { tripleEdgePoker } from '../../games/tripleEdgePoker';
import type { Hand } from '../../room/cardTable/Hands';
import type { Cards } from '../../room/cardTable/OpenCard';
import { NewGroup } from '../../store/defaults';
import { PokerCardRules } from './cards';

/** The player's cards and value come first. */
function Shown(game: PokerGame, cards: Cards[], [playerScore = -1, bankerScore = -1]: number[], bScored = false) {
  // Runs the card rules without a room and returns each hand's label and the names of the leaders.
  // A label drawn as an element is reduced to its class name, while a bare value or undefined is
  // kept. Scores left out become -1, the mark of a hand without a value.
  const { hands, Total, Leaders } = PokerCardRules(game);
  const group = { ...NewGroup(game.id, 1), playerScore, bankerScore };
  // A card left out of the list comes back as undefined in its area, which is how a case stands
  // for a card the video has not shown.
  const CardsOf = (hand: Hand) => hand.cardAreas.map((_, index) => cards[hands.indexOf(hand)]?.[index]);
  const totals = hands.map((hand) => Total?.(CardsOf(hand), { hand, group, bScored }));
  return {
    labels: totals.map((total) => (total instanceof Element ? total.className : total)),
    leaders: Leaders?.(CardsOf, group).map(({ name }) => name),
  };
}

const pair = [4, 24, 9];
const straight = [4, 25, 46];

// The fourth case keeps names and values apart: 40 beats 20, so the dealer leads, yet both names
// come from the cards alone.
test.each([
  ['the player alone has a value', [1, -1], straight, false, ['text_198', undefined], ['xian']],
  ['the video lacks the dealer’s last card', [1, 3], [4, 25], false, ['text_198', undefined], []],
  ['that card is never reported', [1, 3], [4, 25], true, ['text_198', 3], []],
  ['the server numbers the hands its own way', [20, 40], straight, false, ['text_198', 'text_690'], ['zhuang']],
  ['the values are equal', [1, 1], pair, false, ['text_198', 'text_198'], []],
])('names and lead when %s', (_, values, dealer, bScored, labels, leaders) => {
  expect(Shown(tripleEdgePoker, [pair, dealer], values, bScored)).toEqual({ labels, leaders });
});

test.each([
  [caribbeanPoker, [1, 13, 12, 11, 10], 'text_poker_royalFlush'],
  [caribbeanPoker, [1, 2, 3, 4, 5], 'text_692'],
  [caribbeanPoker, [1, 33, 2, 3, 4], 'text_poker_aceKing'],
  [tripleEdgePoker, [1, 13, 12], 'text_692'],
  [tripleEdgePoker, [1, 33, 2], 'text_6499'],
])('only caribbean poker names ace and king apart: %#', (game, cards, label) => {
  // A value of 0 is enough for a name, since only those below zero count as missing. The dealer
  // has neither cards nor a value here.
  expect(Shown(game, [cards], [0]).labels[0]).toBe(label);
});
