/*
 * Settles rounds of the card, tile and poker games from fixed values and compares the result and
 * the payouts with worked examples. Settle plays one such round and asks the rules what each area
 * pays, while Rounds plays many in a row from one seeded shoe, for the roads and for the long-run
 * averages. Payouts include the stake, so 1 is a bet returned and 0 a bet lost.
 */
import { describe, expect, test } from 'vitest';
import { Range } from '../../src/common/numbers';
import { SeatOf } from '../../src/games/blackJack';
import { LastTwoRounds } from '../../src/games/paiGow';
import { WinnerBit } from '../../src/games/resultBits';
import { OpenedTiles } from '../../src/games/thisBar';
import { PlayFixed, PlayOut } from '../engine/playOut';
import type { Outcome, Rules, Wager } from '../engine/rules';
import { Shoe } from '../engine/shoe';
import { Random } from '../random';
import { blackJackRules } from './blackJack';
import { goldenFlowerRules, redBlackRules } from './duels';
import { niuNiuRules } from './niuNiu';
import { paiGowRules } from './paiGow';
import { caribbeanPokerRules, tripleEdgePokerRules } from './pokers';
import { samGongRules } from './samGong';
import { Cards } from './testCards';
import { thisBarRules } from './thisBar';

const Staking = (stakes: Record<number, number>): Wager => ({
  stakes: new Map(Object.entries(stakes).map(([id, amount]) => [Number(id), amount])),
  commission: 0,
});
/**
 * The default wager has a stake on area 2 as well, which the pokers need in order to treat the
 * hand as played and not folded.
 */
const called = Staking({ 1: 10, 2: 10 });

/** The result of a fixed round, and what every area pays that is not simply lost. */
function Settle(rules: Rules, values: number[], wager = called) {
  const { outcome } = PlayFixed(rules, values);
  // Rounding to cents keeps floating-point remainders out of the comparison. An area missing from
  // the expected payouts has therefore lost its stake, and a negative amount means that it costs
  // more than the stake.
  const pays = rules.game.areas.map((area) => [area.name, Number(rules.Pays(area, outcome, wager).toFixed(2))]);
  return { result: outcome.result, pays: Object.fromEntries(pays.filter(([, amount]) => amount !== 0)) };
}

function Rounds<O extends Outcome>(rules: Rules<O>, count: number): O[] {
  // One shoe serves all the rounds, so each round depends on the cards drawn before it. The fixed
  // seed makes every run the same.
  const shoe = new Shoe(rules.deck ?? [], new Random(3));
  return Range(1, count).map(() => PlayOut(rules, shoe).outcome);
}

test('niu niu: a double bet follows the winning class, and equal classes go to the highest card', () => {
  // The banker has bull 8. The first player has no bull and loses twice the stake, 1 - 2 = -1. The
  // second has five tens and wins three times at 0.95, which gives 3.85. The third also has bull
  // 8, but the king of spades beats the king of hearts, and twice 0.95 gives 2.9.
  const cards = Cards('2c', 'Kh Qh Jh 4d 4h', 'Ac Ad 2d 2h 9c', 'Td Jd Qd Kd Th', 'Ks Qs Js 5c 3c');
  expect(Settle(niuNiuRules, cards)).toEqual({
    result: 29310109,
    pays: { Player1double: -1, Player2equal: 1.95, Player2double: 3.85, Player3equal: 1.95, Player3double: 2.9 },
  });
});

test('sam gong: a tie gives win and lose back, and a pair bet pays by type', () => {
  // The banker's 2 and 4 and the second player's two threes both count six, which is the tie.
  expect(Settle(samGongRules, Cards('2c', 'Kc 2d 4h', 'Jh Qh Kh', 'Qs 3c 3d', 'Ac 4d 6s'))).toEqual({
    result: 20 + 191 * 200 + 52 * 200 ** 2 + 4 * 200 ** 3,
    pays: {
      ...{ Player1win: 1.96, Player1samgong: 17, Player1pair: 41 },
      ...{ Player2win: 1, Player2lose: 1, Player2tie: 9, Player2pair: 2 },
      Player3lose: 1.96,
    },
  });
});

test('pai gow: a named hand or the higher tile wins, and a hand alike loses', () => {
  const tiles = Cards('8d Jd', '8h Jh', '2d 8c', 'Qd Th');
  expect(Settle(paiGowRules, tiles)).toEqual({
    result: 10,
    pays: { Player1lose: 1.93, Player2win: 1.99, Player3lose: 1.93 },
  });
  expect(Settle(paiGowRules, Cards('8c Jd', '4d 5d', 'As 3s', '6c 7c')).result).toBe(11);
  // Only the supreme pair beats the heaven pair.
  expect(Settle(paiGowRules, Cards('Qd Qh', '2d 2h', 'As 3s', '8d 8h')).result).toBe(10);
  const history = paiGowRules.Roads([...Rounds(paiGowRules, 3), PlayFixed(paiGowRules, tiles).outcome]);
  // The fixed round was added last and is found at index 0, so the latest round comes first here.
  expect(LastTwoRounds(history)[0]?.flat()).toEqual(tiles);
});

describe('this bar', () => {
  test('only a hand alike ties', () => {
    expect(Settle(thisBarRules, [1, 2, 3, ...[4, 9], ...[1, 2], ...[24, 29], ...[6, 26]])).toEqual({
      result: 90402,
      pays: { Player1Lose: 1.97, Player2Win: 1, Player2Lose: 1, Player2Tie: 61, Player3Win: 1.97, Player3Pair: 7 },
    });
    expect(Settle(thisBarRules, [1, 2, 3, ...[9, 17], ...[2, 8], ...[4, 5], ...[1, 21]]).result).toBe(90201);
  });

  test('five rounds use up one set of tiles', () => {
    const rounds = Rounds(thisBarRules, 10);
    // Five rounds of four hands with two tiles each take 40 tiles. Looking at rounds six to ten
    // proves that the second set is complete too, with no tile left over from the first.
    expect(new Set(rounds.slice(5).flatMap(({ cards }) => cards.flat())).size).toBe(40);
    // Each round opens eight tiles, and the count starts again after the fifth: seven rounds leave
    // two of the new set, or 16 tiles.
    expect([0, 4, 5, 7].map((count) => OpenedTiles(thisBarRules.Roads(rounds.slice(0, count))).length)).toEqual([
      0, 32, 0, 16,
    ]);
  });
});

// The two sides get their cards in turn, blue first.
test.each([
  ['5c 9c 6d 9d 7h 2s', 2_0807_0409, { Dragon: 1.97, Pair9Plus: 3, Straight: 8 }, { Black: 1.97, Luck: 3 }],
  ['Ac 2h Kd 6h Qs 9h', 1_0814_1609, { Phoenix: 1.97, Pair9Plus: 3, Flush: 9 }, { Red: 1.97, Luck: 4 }],
  ['8c 8h 8d 8s 3c 3d', 4_0408_0408, { Phoenix: 1, Dragon: 1 }, { Red: 1, Black: 1 }],
  ['2c Kc 3d Kd 5h Kh', 2_0105_6413, { Dragon: 1.97 }, { Red: 1.97, Luck: 16 }],
])('golden flower and red black settle %s', (cards, result, pays, redBlackPays) => {
  // The third row deals 8c 8d 3c against 8h 8s 3d, a tie that returns the stakes on both sides. In
  // the last row 2c 3d 5h meets three kings: golden flower lets the first hand win, but red black
  // gives it to the kings.
  expect(Settle(goldenFlowerRules, Cards(cards))).toEqual({ result, pays });
  expect(Settle(redBlackRules, Cards(cards)).pays).toEqual(redBlackPays);
});

describe('the pokers', () => {
  test.each([
    [caribbeanPokerRules, 'Ac 2d 3h 4s 5c', 'Ad Kd 9c 7h 2s', { Stage_1: 2, Stage_2: 5 }],
    [caribbeanPokerRules, '2c 3d 5h 7s 9c', 'Ad Qd Tc 7h 2s', { Stage_1: 2, Stage_2: 1 }],
    [caribbeanPokerRules, '9c 9d 4h 4s 2c', '9h 9s 4c 4d 3c', {}],
    [caribbeanPokerRules, 'Ts Js Qs Ks As', '2c 2d 2h 3c 3d', { Stage_1: 2, Stage_2: 101 }],
    [tripleEdgePokerRules, '4c 5d 6h', '2s 2d 2h', { Stage_1: 1, Stage_3: 7 }],
    [tripleEdgePokerRules, '4c 5d 6h', 'As 9s 2s', { Stage_1: 3, Stage_2: 2, Stage_3: 7 }],
    [tripleEdgePokerRules, 'Qc 5d 2h', 'Qs 5s 2d', { Stage_1: 1, Stage_2: 1 }],
  ])('round %# is paid by the hands, and its scores rank them', (rules, player, dealer, pays) => {
    expect(Settle(rules, Cards(player, dealer)).pays).toEqual(pays);
    const { result, bankerScore = -1, playerScore = -1 } = PlayFixed(rules, Cards(player, dealer)).outcome;
    // The result has to agree with the order of the two scores. A score that the outcome lacks
    // becomes -1.
    expect(WinnerBit(bankerScore, playerScore)).toBe(result);
  });

  test('a fold loses the ante only', () => {
    // The pair of fours would beat the dealer's nine high, but without a stake on area 2 the ante
    // is lost. Area 3 is still paid for the pair.
    const { pays } = Settle(tripleEdgePokerRules, Cards('4c 4d 6h', '2s 7d 9h'), Staking({ 1: 10, 3: 10 }));
    expect([pays.Stage_1, pays.Stage_3]).toEqual([undefined, 2]);
  });

  // Area 1 is open in the first betting round only. Area 2 needs the second round and exactly
  // twice the ante, so 20 on an ante of 10 passes, while 40, or 20 without an ante, does not.
  test.each([
    [1, 1, { 1: 10 }, true],
    [1, 2, { 1: 10, 2: 20 }, false],
    [2, 1, { 1: 20 }, false],
    [2, 2, { 1: 10, 2: 20 }, true],
    [2, 2, { 1: 10, 2: 40 }, false],
    [2, 2, { 2: 20 }, false],
  ])('in betting round %i, area %i with stakes %j is admitted: %s', (betTimeCount, id, stakes, bAdmitted) => {
    // An ordinary round is played just to have a round object, whose count is then set to the
    // betting round in question.
    const { round } = PlayFixed(caribbeanPokerRules, []);
    round.betTimeCount = betTimeCount;
    const area = caribbeanPokerRules.game.areaByID.get(id);
    expect(area && caribbeanPokerRules.Admits?.(area, round, Staking(stakes))).toBe(bAdmitted);
  });
});

test('blackjack: the seats play by the book and the dealer draws to 17', () => {
  // Seats 2, 5 and 7 get A-K, 10-5 and 8-8 against a dealer's 9. Seat 5 draws a king and busts.
  // Seat 7 splits, doubles 8-3 into 19 and stands on 18 with the other hand. The dealer draws
  // 9-5-5 for 19, so the bet behind seat 7, which follows the first hand, is a push.
  const { result, pays } = Settle(blackJackRules, Cards('As Th 8d 9h', 'Ks 5h 8h', 'Kd', '3c 8c Ts', '5c 5d'));
  expect(result).toBe(19);
  // Seats without a player give every stake back, so only some of the bets at the played seats are
  // compared.
  const open = Object.entries(pays).filter(([name]) => /^(SideAnte|Pair|_21Plus3)P[257]/.test(name));
  expect(Object.fromEntries(open)).toEqual({ SideAnteP2: 2.5, _21Plus3P5: 6, SideAnteP7: 1, PairP7: 13 });
});

describe('over many rounds the house keeps a share of every bet', () => {
  const ROUNDS = 20_000;
  // The printed odds of these long shots leave the player far less.
  const longShot = /tie$|samgong$|Tie$|^Player.Pair$|^Straight|^AnyTriple$/;

  test.each<Rules>([
    niuNiuRules,
    samGongRules,
    paiGowRules,
    thisBarRules,
    goldenFlowerRules,
    redBlackRules,
    blackJackRules,
  ])('game $game.id', (rules) => {
    const outcomes = Rounds(rules, ROUNDS);
    const areas = rules.game.areas.filter(({ id }) => SeatOf(id) === 0 || [211, 221, 222].includes(id));
    for (const area of areas) {
      // The mean is what comes back for each unit staked, so 1 would be an even game. The upper
      // limit lies slightly above that because chance still shows in 20,000 rounds.
      const mean = outcomes.reduce((sum, outcome) => sum + rules.Pays(area, outcome, called), 0) / ROUNDS;
      expect(mean, area.name).toBeGreaterThan(longShot.test(area.name) ? 0.12 : 0.84);
      expect(mean, area.name).toBeLessThan(1.03);
    }
  });
});
