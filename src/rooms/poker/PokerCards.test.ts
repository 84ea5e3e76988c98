// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { tripleEdgePoker } from '../../games/tripleEdgePoker';
import type { Hand } from '../../room/cardTable/Hands';
import { NewGroup } from '../../store/defaults';
import { PokerCardRules } from './PokerCards';

const { hands, Total, Leaders } = PokerCardRules(tripleEdgePoker);

// Each row gives the scores of player and dealer, the dealer areas already on show, the expected
// labels and the expected leaders. A score of -1 means no value yet. In the second row the
// dealer's 3 beats the player's 1, but no lead may show before the last card does.
test.each([
  ['the player alone has a value', [1, -1], [1, 2], ['text_198', undefined], ['xian']],
  ['the video lacks the dealer’s last card', [1, 3], [1, 2], ['text_198', undefined], []],
  ['both hands are whole', [1, 3], [1, 2, 3], ['text_198', 'text_690'], ['zhuang']],
  ['the values are equal and have no name', [12, 12], [1, 2, 3], [12, 12], []],
])('values and lead when %s', (_, [playerScore = -1, bankerScore = -1], dealerShown, labels, leaders) => {
  const group = { ...NewGroup(tripleEdgePoker.id, 1), playerScore, bankerScore };
  const shown = [...tripleEdgePoker.playerAreas, ...dealerShown];
  // The area's own number serves as its card, because the rules only ask whether a card is there.
  const CardsOf = ({ cardAreas }: Hand) => cardAreas.map((area) => (shown.includes(area) ? area : undefined));
  const totals = hands.map((hand) => Total?.(CardsOf(hand), { hand, group, bScored: false }));
  // A named value comes back as an element and is compared by its class; numbers and undefined are
  // compared as they are.
  expect(totals.map((total) => (total instanceof Element ? total.className : total))).toEqual(labels);
  expect(Leaders?.(CardsOf, group).map(({ name }) => name)).toEqual(leaders);
});
