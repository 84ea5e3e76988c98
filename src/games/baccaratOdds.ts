export const baccarat = {
  Banker: 0.95,
  Player: 1,
  Tie: 8,
  BPair: 11,
  PPair: 11,
  Big: 0.5,
  Small: 1.5,
  BankerNatural: 4,
  PlayerNatural: 4,
  Super6: 12,
  AnyPair: 5,
  PerfectPair: 25,
  BankerDragonBonus: 1,
  PlayerDragonBonus: 1,
};
export const noCommission = { Banker: 1, BankerSix: 0.5 };
/** By the points of the tie, from 0. */
export const superTie = [150, 215, 225, 200, 120, 110, 40, 40, 80, 80];
/** The margin of a win without a natural, and its odds. */
export const dragonBonus = [
  [9, 30],
  [8, 10],
  [7, 6],
  [6, 4],
  [5, 2],
  [4, 1],
] as const;
