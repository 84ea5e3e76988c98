/*
 * Checks the card games with two sides by dealing fixed cards and comparing what each bet returns.
 * A helper plays the round and leaves out the losing areas, so an expected object names every bet
 * that gives anything back, and an unexpected payout fails the test too. A long simulation with a
 * seeded shoe then compares the shares of the winners with known figures.
 */
import { describe, expect, it } from 'vitest';
import { Range } from '../../src/common/numbers';
import { PlayFixed, PlayOut } from '../engine/playOut';
import type { Outcome, Rules } from '../engine/rules';
import { Shoe } from '../engine/shoe';
import { Random } from '../random';
import { andarBaharRules } from './andarBahar';
import { baccaratRules } from './baccarat';
import { dragonTiger2Rules } from './dragonTiger';

/** What every area that is not simply lost returns for a stake of 1. */
function Returns<O extends Outcome>(rules: Rules<O>, cards: number[], commission = 0) {
  const { outcome } = PlayFixed(rules, cards);
  const wager = { stakes: new Map(), commission };
  // Areas are asked directly for their multiple, and the empty stakes show that no bet needs to be
  // placed for that.
  const all = rules.game.areas.map((area): [string, number] => [area.name, rules.Pays(area, outcome, wager)]);
  return Object.fromEntries(all.filter(([, multiple]) => multiple !== 0));
}

// Cards fall player, banker, player, banker, then the third cards. Codes 1 to 13 are clubs.
describe('baccarat', () => {
  it("follows the banker's drawing table", () => {
    // The player's 10 and 11 make zero, so the player always draws, and the banker's total rests
    // on its second card alone. As 0 is no card code, a total of 0 is dealt as a 12 or 13, worth
    // nothing.
    const Row = (banker: number) =>
      Range(0, 9)
        .map((third) => (PlayFixed(baccaratRules, [10, 10, 11, banker || 12, third || 13]).round.dtCard[6] ? 'D' : '-'))
        .join('');
    // Rows are the banker's points from 0 to 7 and columns the points of the player's third card.
    // On 3 the banker stands against an 8 only.
    expect(Range(0, 7).map(Row)).toEqual([
      'DDDDDDDDDD',
      'DDDDDDDDDD',
      'DDDDDDDDDD',
      'DDDDDDDD-D',
      '--DDDDDD--',
      '----DDDD--',
      '------DD--',
      '----------',
    ]);
  });

  it.each([
    ['a natural stops both hands', [8, 1, 10, 2], [1, 2, 3, 4]],
    ['the banker draws on 5 when the player stands', [6, 5, 10, 11], [1, 2, 3, 4, 6]],
    ['both stand on 6', [6, 26, 10, 11], [1, 2, 3, 4]],
  ])('%s', (_, cards, areas) => {
    expect(Object.keys(PlayFixed(baccaratRules, cards).round.dtCard).map(Number)).toEqual(areas);
  });

  // Multiples include the stake. In the first case the player has 4 and 24, a pair worth 8, and
  // the banker 9 and 10, worth 9: two naturals in four cards, so the banker returns 1.95 and its
  // bonus 2.
  it.each([
    [
      [4, 9, 24, 10],
      { Banker: 1.95, PPair: 12, AnyPair: 6, Small: 2.5, BankerNatural: 5, PlayerNatural: 5, BankerDragonBonus: 2 },
    ],
    [
      [10, 3, 11, 3, 1],
      { Banker: 1.95, BPair: 12, AnyPair: 6, PerfectPair: 26, Big: 1.5, Super6: 13, BankerDragonBonus: 3 },
    ],
    [[10, 11, 12, 13, 9, 30], { Player: 2, Big: 1.5, PlayerDragonBonus: 31 }],
    [[7, 27, 10, 11], { Banker: 1, Player: 1, Tie: 9, Small: 2.5, SuperTie7: 41 }],
  ])('settles the cards %j', (cards, returns) => expect(Returns(baccaratRules, cards)).toEqual(returns));

  it('pays the banker even money without commission, but half on a six', () => {
    expect(Returns(baccaratRules, [4, 9, 24, 10], 1).Banker).toBe(2);
    // The banker wins with 3 and 3 against a 1, so the gain is half the stake.
    expect(Returns(baccaratRules, [10, 3, 11, 3, 1], 1).Banker).toBe(1.5);
  });

  it('writes the result, the record and the bead of a round', () => {
    const { outcome } = PlayFixed(baccaratRules, [1, 4, 41, 24]);
    // The player has two aces and the banker two fours, so 25 holds the banker's win and both
    // pairs.
    expect(outcome).toMatchObject({ result: 25, playerScore: 2, bankerScore: 8, resultContent: 'b:4,24;p:1,41' });
    // The bead 2528 joins the result 25, the player's 2 and the banker's 8.
    expect(baccaratRules.Roads([outcome])).toMatchObject({ dataArr6: [2528], bankerPairCount: 1, smallCount: 1 });
  });

  it('comes out near 45.86 %, 44.62 % and 9.52 %', () => {
    const rounds = 200_000;
    const shoe = new Shoe(baccaratRules.deck ?? [], new Random(1));
    // The mask drops the pair bits, leaving 1 for the banker, 2 for the player and 4 for a tie.
    const winners = Range(1, rounds).map(() => PlayOut(baccaratRules, shoe).outcome.result & 7);
    const Share = (winner: number) => (100 * winners.filter((code) => code === winner).length) / rounds;
    // The tolerances are about three standard errors for 200,000 rounds, so a smaller sample would
    // need wider ones.
    expect(Math.abs(Share(1) - 45.86)).toBeLessThan(0.35);
    expect(Math.abs(Share(2) - 44.62)).toBeLessThan(0.35);
    expect(Math.abs(Share(4) - 9.52)).toBeLessThan(0.2);
  });
});

describe('dragon tiger', () => {
  // The dragon's card comes first. On a tie both sides get half of their stake back, so they
  // appear among the returns.
  it.each([
    [[73, 22], { Dragon: 2, DragonOdd: 1.75, TigerEven: 2.05, DragonBlack: 1.9, TigerRed: 1.9 }],
    [[41, 2], { Tiger: 2, DragonOdd: 1.75, TigerEven: 2.05, DragonRed: 1.9, TigerBlack: 1.9 }],
    [
      [8, 8],
      {
        Dragon: 0.5,
        Tiger: 0.5,
        Tie: 9,
        DragonEven: 2.05,
        TigerEven: 2.05,
        DragonBlack: 1.9,
        TigerBlack: 1.9,
        Pair: 51,
      },
    ],
  ])('settles the cards %j', (cards, returns) => expect(Returns(dragonTiger2Rules, cards)).toEqual(returns));

  it("puts the tiger's card before the dragon's in a bead", () => {
    // The dragon's 12 and the tiger's 5, written with two digits, end the bead as 0512.
    expect(dragonTiger2Rules.Roads([PlayFixed(dragonTiger2Rules, [12, 5]).outcome]).dataArr6).toEqual([10512]);
  });
});

describe('andar bahar', () => {
  it("deals to the sides in turn until one matches the joker's rank", () => {
    // The codes 27 and 7 are both sevens. Andar fills 101 and 102, Bahar 201 and 202, and dealing
    // stops at the match.
    expect(PlayFixed(andarBaharRules, [27, 61, 33, 2, 7]).round.dtCard).toEqual({
      1: 27,
      101: 61,
      201: 33,
      102: 2,
      202: 7,
    });
    expect(Returns(andarBaharRules, [27, 61, 7])).toEqual({ Bahar: 2 });
    expect(Returns(andarBaharRules, [27, 7])).toEqual({ Andar: 1.9 });
  });
});
