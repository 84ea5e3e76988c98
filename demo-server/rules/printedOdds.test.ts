/*
 * Compares the odds that the client prints with those the rules publish, so that neither can
 * change alone. Each row names a game, a position in its odds entries and the printed figures; niu
 * niu appears twice, for its losses at 0 and its wins at 1.
 */
import { expect, test } from 'vitest';
import * as printed from '../../src/games/printedOdds';
import { allRules } from './allRules';

/**
 * Opposite sums pay alike and are printed once, so an entry for 4 also yields Sum17.
 */
const Sums = (odds: Record<number, number>) =>
  Object.fromEntries(
    Object.entries(odds).flatMap(([sum, pays]) => [sum, 21 - Number(sum)].map((each) => [`Sum${each}`, pays])),
  );
const superTies = Object.fromEntries(printed.superTie.map((pays, points) => [`SuperTie${points}`, pays]));
const { straight, split, street, corner, sixLine, dozen, evenMoney } = printed.roulette;
const reverse = printed.rouletteReverse;

// A game, the place in its `dtOdds` entries, and what its board and its rule page print for them.
test.each<[number, number, Record<string, number>]>([
  [101, 1, { ...printed.baccarat, ...superTies }],
  [126, 1, printed.dragonTiger],
  [
    103,
    1,
    {
      Num1: straight,
      Num1_2: split,
      Num1_2_3: street,
      Num1_2_4_5: corner,
      Num1_2_3_4_5_6: sixLine,
      Column1: dozen,
      Red: evenMoney,
    },
  ],
  [129, 1, { Num1: reverse.straight, Column1: reverse.dozen, Red: reverse.evenMoney }],
  [104, 1, { ...printed.sicBo, ...Sums(printed.sums) }],
  [125, 1, { ...printed.sicBoReverse, ...Sums(printed.reverseSums) }],
  [105, 0, printed.niuNiuLoss],
  [105, 1, printed.niuNiu],
  [106, 1, printed.samGong],
  [107, 1, printed.fanTan],
  [108, 1, printed.seDie],
  [110, 1, { ...printed.fishShrimpCrab, ...Sums(printed.sums) }],
  [111, 1, printed.goldenFlower],
  [112, 1, printed.paiGow],
  [113, 1, printed.thisBar],
  [117, 1, printed.caribbeanCall],
  [121, 1, printed.anteBonus],
  [121, 2, printed.pairPlus],
  [122, 1, printed.redBlack],
  [127, 1, printed.blackJack],
  [128, 1, printed.andarBahar],
])('game %i pays what is printed (multiple %i)', (gameID, index, odds) => {
  // An unknown game or area gives undefined, which differs from a printed figure and fails. Only
  // printed names are looked up, so odds that are not printed go unnoticed.
  const paid = allRules.find(({ game }) => game.id === gameID)?.odds ?? {};
  expect(Object.fromEntries(Object.keys(odds).map((name) => [name, paid[name]?.[index]]))).toEqual(odds);
});
