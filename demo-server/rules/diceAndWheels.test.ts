/*
 * Checks the rule objects of the dice and wheel games against worked figures, leaving nothing to
 * chance. Falls lists the possible rolls of a round and PlayFixed plays a round with given rolls,
 * so a return is an exact average and not a sample. The outcome then goes to Pays, which settles
 * an area, or to Roads, which builds the history. What Pays gives includes the stake: 0 is a loss,
 * 1 is the stake handed back, and more than 1 is a win.
 */
import { describe, expect, it } from 'vitest';
import { Range } from '../../src/common/numbers';
import { diceRoads } from '../../src/games/dice';
import { StreakRoad } from '../../src/games/roadData';
import { spinRoads } from '../../src/games/rouletteWheel';
import { PlayFixed } from '../engine/playOut';
import type { Rules } from '../engine/rules';
import { fishShrimpCrabRules, sicBoReverseScoringRules, sicBoRules } from './dice';
import { fanTanRules } from './fanTan';
import { rouletteReverseScoringRules, rouletteRules } from './roulette';
import { seDieRules } from './seDie';

/**
 * With no stakes and no commission, Pays is tested per unit staked. A rule that read either one
 * would meet only the empty case here.
 */
const wager = { stakes: new Map(), commission: 0 };

/** Every way that `count` rolls can fall, each as likely as the next. */
const Falls = (count: number, min: number, max: number): number[][] =>
  count === 0 ? [[]] : Falls(count - 1, min, max).flatMap((rest) => Range(min, max).map((roll) => [...rest, roll]));

const Play = (rules: Rules, falls: number[][]) => falls.map((rolls) => PlayFixed(rules, rolls).outcome);

/** What comes back on each area that is not lost. */
function Payouts(rules: Rules, rolls: number[]): Record<string, number> {
  const { outcome } = PlayFixed(rules, rolls);
  // Rounding to three places removes floating-point noise, so that toEqual can compare with
  // figures such as 1.96.
  const payouts = rules.game.areas.map((area) => [area.name, Number(rules.Pays(area, outcome, wager).toFixed(3))]);
  // Only areas that pay 0 are dropped. A push pays 1 and stays, as Big and Small do in the se die
  // tie.
  return Object.fromEntries(payouts.filter(([, pays]) => pays !== 0));
}

/**
 * Shared by sic bo and fish shrimp crab. A sum of 9 falls in 25 of the 216 throws and gives back
 * 7, which makes 175 / 216 = 81.02 %.
 */
const sumReturns = {
  'Sum(4|17)': 70.83,
  'Sum(5|16)': 52.78,
  'Sum(6|15)': 69.44,
  'Sum(7|14)': 90.28,
  'Sum(8|13)': 87.5,
  'Sum(9|12)': 81.02,
  'Sum1[01]': 87.5,
};

describe('long-run returns', () => {
  // Area names as patterns, and the percentage that each returns over all outcomes.
  it.each<[string, Rules, number[][], Record<string, number>]>([
    ['roulette', rouletteRules, Falls(1, 0, 36), { '.*': 97.3 }],
    ['reverse roulette', rouletteReverseScoringRules, Falls(1, 0, 36), { 'Num.*': 99.24, '.*': 97.3 }],
    [
      'sic bo',
      sicBoRules,
      Falls(3, 1, 6),
      {
        'Big|Small|Odd|Even': 97.22,
        'OneDice.': 92.13,
        'TwoDice..': 83.33,
        'DoubleDice.': 66.67,
        'Leopard.': 69.91,
        AllLeopard: 69.44,
        'Dice(.)\\2.': 84.72,
        'Dice...': 86.11,
        ...sumReturns,
      },
    ],
    [
      'reverse sic bo',
      sicBoReverseScoringRules,
      Falls(3, 1, 6),
      {
        'Big|Small|Odd|Even': 94.79,
        'Sum(3|18)': 99.94,
        'Sum(4|17)': 99.89,
        'Sum(5|16)': 99.75,
        'Sum(6|15)': 99.47,
        'Sum(7|14)': 99.2,
        'Sum(8|13)': 98.58,
        'Sum(9|12)': 98.06,
        'Sum1[01]': 97.825,
      },
    ],
    [
      'fish shrimp crab',
      fishShrimpCrabRules,
      Falls(3, 1, 6),
      {
        'Big|Small|Odd|Even': 97.22,
        'Dice.': 92.13,
        'Triples.': 69.91,
        Anytriples: 69.44,
        'Anycolor|Color[12].': 88.89,
        'Color3.': 77.78,
        ...sumReturns,
      },
    ],
    [
      'fan tan',
      fanTanRules,
      Falls(1, 1, 4),
      { 'Odd|Even|Nim..|Kwok..': 97.5, 'Fan.': 96.25, 'Nga...': 98.75, 'Ssh...': 98.7 },
    ],
    ['se die', seDieRules, Falls(4, 0, 1), { 'Odd|Even': 98, 'Big|Small': 98.75, '.4': 81.25, '.3.1': 90 }],
  ])('%s', (_, rules, falls, returns) => {
    const outcomes = Play(rules, falls);
    for (const area of rules.game.areas) {
      // Each fall weighs the same, so the plain mean is the return: Num0 gets 36 back in one fall
      // of 37, which is 97.30 %.
      const total = outcomes.reduce((sum, outcome) => sum + rules.Pays(area, outcome, wager), 0);
      // The first matching pattern counts, so a narrow one such as Num.* has to stand before .* in
      // its table. The whole pattern is wrapped in a group, which is why the back-reference to a
      // repeated digit is number 2 and not 1.
      const expected = Object.entries(returns).find(([pattern]) => new RegExp(`^(${pattern})$`).test(area.name));
      // An area that no pattern covers is compared with NaN and fails, so a new area cannot go in
      // without a figure.
      expect((100 * total) / outcomes.length, area.name).toBeCloseTo(expected?.[1] ?? Number.NaN, 2);
      // The odds on show are those of the area's least win.
      const wins = outcomes.map((outcome) => rules.Pays(area, outcome, wager) - 1).filter((win) => win > 0);
      // A OneDice area wins 1, 2 or 3 by the number of matching dice, so its entry at index 1 must
      // be 1. An area without a single win would give Infinity and fail.
      expect(rules.odds[area.oddsKey]?.[1], area.name).toBeCloseTo(Math.min(...wins), 6);
    }
  });
});

describe('settlement', () => {
  // An area missing from a row must pay 0, because the whole record is compared. The throw 2, 5, 2
  // adds up to 9, so it is small and odd; two dice show 2, hence 3 back on OneDice2 against 2 on
  // OneDice5.
  it.each<[string, Rules, number[], Record<string, number>]>([
    [
      'roulette zero',
      rouletteRules,
      [0],
      { Num0: 36, Num0_1: 18, Num0_2: 18, Num0_3: 18, Num0_1_2: 12, Num0_2_3: 12, Num0_1_2_3: 9 },
    ],
    [
      'sic bo pair',
      sicBoRules,
      [2, 5, 2],
      { Small: 2, Odd: 2, OneDice2: 3, OneDice5: 2, TwoDice25: 6, Sum9: 7, DoubleDice2: 9, Dice225: 61 },
    ],
    ['sic bo triple', sicBoRules, [4, 4, 4], { OneDice4: 4, Sum12: 7, DoubleDice4: 9, Leopard4: 151, AllLeopard: 25 }],
    [
      'fish, coin and chicken',
      fishShrimpCrabRules,
      [1, 4, 6],
      { Big: 2, Odd: 2, Color1b: 2, Color2r: 4, Dice1: 2, Dice4: 2, Dice6: 2, Sum11: 7 },
    ],
    ['se die tie', seDieRules, [1, 0, 0, 1], { Even: 1.96, Big: 1, Small: 1 }],
    ['se die three red', seDieRules, [1, 1, 0, 1], { Odd: 1.96, R3W1: 3.6, Big: 1.96 }],
  ])('%s', (_, rules, rolls, payouts) => {
    expect(Payouts(rules, rolls)).toEqual(payouts);
  });

  it.each<[string, Rules, number[], string]>([
    ['roulette 19', rouletteReverseScoringRules, [19], 'Num19 Dozen13_24 Red Odd Big Column1'],
    ['sic bo 10', sicBoReverseScoringRules, [2, 3, 5], 'Small Even Sum10'],
    ['sic bo triple', sicBoReverseScoringRules, [1, 1, 1], 'Big Small Odd Even Sum3'],
  ])('reverse %s loses only what it hits', (_, rules, rolls, lost) => {
    const payouts = Payouts(rules, rolls);
    // Payouts leaves out what pays 0, so the names it lacks are the lost areas. They come in the
    // order of the game's areas, and the expected text has to keep that order.
    expect(rules.game.areas.map(({ name }) => name).filter((name) => !(name in payouts))).toEqual(lost.split(' '));
  });
});

describe('roads', () => {
  it.each<[string, Rules, number[][], Record<string, { key: string; traits: readonly string[] }>]>([
    ['sic bo', sicBoRules, Falls(3, 1, 6), diceRoads],
    ['reverse sic bo', sicBoReverseScoringRules, Falls(3, 1, 6), diceRoads],
    ['fish shrimp crab', fishShrimpCrabRules, Falls(3, 1, 6), diceRoads],
    ['roulette', rouletteRules, Falls(1, 0, 36), spinRoads],
    ['reverse roulette', rouletteReverseScoringRules, Falls(1, 0, 36), spinRoads],
  ])('%s marks and counts a round as what it pays', (_, rules, falls, roads) => {
    // A trait's mark in its road is its place in the list counted from 1, as 0 would stand for no
    // trait here.
    const sides = Object.values(roads).flatMap(({ key, traits }) =>
      traits.map((trait, index) => ({ key, trait, code: index + 1 })),
    );
    const areas = new Map(rules.game.areas.map((area) => [area.name.toLowerCase(), area]));
    for (const outcome of Play(rules, falls)) {
      // In a history of one round a trait's count is 1 only if this round has it, and the first
      // mark of a road is this round's own.
      const history = rules.Roads([outcome]);
      // The paid side decides, also in the reverse games: a 19 there loses Red, Odd and Big, so
      // the roads must not mark or count it as those.
      const paid = sides.filter(({ trait }) => {
        const area = areas.get(trait);
        return area && rules.Pays(area, outcome, wager) > 1;
      });
      expect(sides.filter(({ trait }) => history[`${trait}Count`] === 1)).toEqual(paid);
      expect(sides.filter(({ key, code }) => StreakRoad(history, key)[0]?.[0] === code)).toEqual(paid);
    }
  });

  it('roulette', () => {
    // Zero has the code 3 and joins the running streak instead of starting one, so 19, 0, 1 stay
    // together as 1, 3, 1. It adds to zeroCount alone. In dataArr6 each entry is a number and how
    // often it fell, the most frequent first and equal counts by number.
    expect(rouletteRules.Roads(Play(rouletteRules, [[19], [0], [1], [10], [10]]))).toEqual({
      dataArr1: [19, 0, 1, 10, 10],
      dataArr3: [
        [1, 3, 1],
        [2, 2],
      ],
      dataArr4: [
        [1, 3],
        [2, 2, 2],
      ],
      dataArr5: [
        [1, 3, 1],
        [2, 2],
      ],
      dataArr6: ['10,2', '0,1', '1,1', '19,1'],
      redCount: 2,
      blackCount: 2,
      zeroCount: 1,
      oddCount: 2,
      evenCount: 2,
      bigCount: 1,
      smallCount: 3,
    });
  });

  it('dice', () => {
    const falls = [
      [2, 2, 2],
      [1, 3, 6],
      [6, 5, 1],
    ];
    // The triple is marked 3 and counts as neither big, small, odd nor even. An entry of dataArr5
    // holds the three dice, their sum, the size mark and the parity mark: 6,5,1 gives 12, big as 1
    // and even as 2.
    expect(sicBoRules.Roads(falls.map((rolls) => PlayFixed(sicBoRules, rolls).outcome))).toEqual({
      dataArr1: ['2,2,2', '1,3,6', '6,5,1'],
      dataArr2: [6, 10, 12],
      dataArr3: [[3, 2], [1]],
      dataArr4: [[3, 2, 2]],
      dataArr5: ['2,2,2,6,3,3', '1,3,6,10,2,2', '6,5,1,12,1,2'],
      bigCount: 1,
      smallCount: 1,
      oddCount: 0,
      evenCount: 2,
      tripleCount: 1,
    });
  });

  it('fan tan', () => {
    // Streaks break where parity changes, but they hold the numbers themselves: 1 and 3 share a
    // column, 4 opens the next.
    expect(fanTanRules.Roads([1, 3, 4, 1].map((result) => ({ result })))).toEqual({
      dataArr1: [1, 3, 4, 1],
      dataArr2: [[1, 3], [4], [1]],
      number1Count: 2,
      number2Count: 0,
      number3Count: 1,
      number4Count: 1,
    });
  });

  it('se die', () => {
    // In dataArr3 a 3 appears as 8 and a 4 as 9, while 0 and 1 keep their values. A 2 is the tie
    // of this road and leaves no mark.
    expect(seDieRules.Roads([2, 3, 4, 2, 2, 0, 1].map((result) => ({ result })))).toMatchObject({
      dataArr2: [[2], [3], [4, 2, 2, 0], [1]],
      dataArr3: [
        [8, 9],
        [0, 1],
      ],
      number0Count: 1,
      number2Count: 3,
    });
  });
});
