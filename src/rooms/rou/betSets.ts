// The bets that lay several chips at a tap, each as the names of its areas in the order laid.

import { Range } from '../../common/numbers';
import { betAreaNeighbor, jeuZeroArea, orphelinsArea, tiersArea, voisinsArea } from '../../games/rouletteWheel';

const Names = (list: string) => list.split(' ').map((numbers) => `Num${numbers}`);

export const Straights = (numbers: readonly number[]): string[] => numbers.map((number) => `Num${number}`);

/** `ids` are those of its buttons in the special-bet panel and in the side panel. */
export const fixedBets = [
  {
    name: 'between_red',
    title: 583,
    rule: 6339,
    ids: { panel: 'btn-redall', attach: 'attachBetweenRed' },
    areas: Names('9_12 16_19 18_21 27_30'),
  },
  {
    name: 'between_black',
    title: 584,
    rule: 6340,
    ids: { panel: 'btn-blackall', attach: 'attachBetweenBlack' },
    areas: Names('8_11 10_13 10_11 17_20 26_29 28_31 28_29'),
  },
  {
    name: 'ooseven',
    title: 'rou_007',
    rule: 6341,
    ids: { panel: 'btn-zerozeroseven', attach: 'attachOOSeven' },
    areas: Names(
      '1_2_4_5 4 7 7_8_10_11 2_3_5_6 6 9 8_9_11_12 13_14_16_17 16 19 19_20_22_23 14_15_17_18 18 21 20_21_23_24 30 33 36 32 28',
    ),
  },
  {
    name: 'snake_road',
    title: 585,
    rule: 6342,
    ids: { panel: 'btn-snakeroad', attach: 'attachSnakeRoad' },
    areas: Names('1 5 9 12 14 16 19 23 27 30 32 34'),
  },
  {
    name: 'black_diamond',
    title: 586,
    rule: 6343,
    ids: { panel: 'btn-blackdiamond', attach: 'attachBlackDiamond' },
    areas: Names('2 4 6 8_11 13 15 17_20 22 24 26_29 31 33 35'),
  },
] as const;

export type FixedBet = (typeof fixedBets)[number];

export const sectors = [
  { name: 'tiers', title: 588, numbers: tiersArea },
  { name: 'orphelins', title: 589, numbers: orphelinsArea },
  { name: 'voisins', title: 590, numbers: voisinsArea },
  { name: 'jeuZero', title: 591, numbers: jeuZeroArea },
] as const;

export const Tail = (digit: number): number[] => Range(0, 36).filter((number) => number % 10 === digit);

/** A number and `count` pockets on each side of it. */
export const Neighbors = (number: number, count: number): number[] =>
  betAreaNeighbor[number]?.slice(0, 1 + 2 * count) ?? [];
