// The odds that boards and rule pages print, whatever the server's are. They have the names of its `dtOdds`, where it
// has them. A board looks its areas up by name, so there each has an entry of its own.

// In a file of its own, as every room fetches what baccarat's imports.
export * from './baccaratOdds';

export const dragonTiger = {
  Dragon: 1,
  Tiger: 1,
  Tie: 8,
  DragonOdd: 0.75,
  TigerOdd: 0.75,
  DragonEven: 1.05,
  TigerEven: 1.05,
  DragonRed: 0.9,
  TigerRed: 0.9,
  DragonBlack: 0.9,
  TigerBlack: 0.9,
  Pair: 50,
};

export const roulette = { straight: 35, split: 17, street: 11, corner: 8, sixLine: 5, dozen: 2, evenMoney: 1 };
export const rouletteReverse = { straight: 0.02, dozen: 0.5, evenMoney: 1 };

export const sicBo = {
  Big: 1,
  OneDice1: 1,
  TwoDice12: 5,
  DoubleDice1: 8,
  AllLeopard: 24,
  Dice123: 30,
  Dice112: 60,
  Leopard1: 150,
};
export const fishShrimpCrab = {
  Big: 1,
  Dice1: 1,
  Anytriples: 24,
  Triples1: 150,
};
export const sicBoReverse = { Big: 0.95 };
/** A total of three dice up to 10, and its odds. The total 21 - n pays like n. */
export const sums: Readonly<Record<number, number>> = { 4: 50, 5: 18, 6: 14, 7: 12, 8: 8, 9: 6, 10: 6 };
export const reverseSums = { 3: 0.004, 4: 0.013, 5: 0.026, 6: 0.043, 7: 0.066, 8: 0.092, 9: 0.109, 10: 0.118 };

export const niuNiu = { Equal: 0.95, NoNiu: 0.95, Niu7: 1.9, NiuNiu: 2.85, WuGong: 4.75 };
/** How many stakes a lost bet costs. */
export const niuNiuLoss = { Equal: 1, NoNiu: 1, Niu7: 2, NiuNiu: 3, WuGong: 5 };

export const samGong = {
  Win: 0.96,
  Lose: 0.96,
  Tie: 8,
  ThreeFace: 16,
  Pair: 1,
  Flush: 4,
  Straight: 6,
  ThreeOfAKind: 30,
  StraightFlush: 40,
};

export const fanTan = { Odd: 0.95, Even: 0.95, Fan: 2.85, Nim: 1.9, Kwok: 0.95, Nga: 0.475, Ssh: 0.316 };
export const seDie = { Odd: 0.96, Even: 0.96, Big: 0.96, Small: 0.96, R3W1: 2.6, W3R1: 2.6, R4: 12, W4: 12 };
export const goldenFlower = {
  Dragon: 0.97,
  Phoenix: 0.97,
  Pair9Plus: 2,
  Straight: 7,
  Flush: 8,
  StraightFlush: 100,
  AnyTriple: 120,
};
export const redBlack = { Red: 0.97, Pair9Plus: 1, Straight: 2, Flush: 3, StraightFlush: 10, AnyTriple: 15 };
export const paiGow = { Player1win: 0.99, Player1lose: 0.93 };
export const thisBar = { Player1Win: 0.97, Player1Lose: 0.97, Player1Tie: 60, Player1Pair: 6 };
export const andarBahar = { Andar: 0.9, Bahar: 1 };

export const caribbeanCall = {
  RoyalFlush: 100,
  StraightFlush: 50,
  FourOfAKind: 20,
  FullHouse: 7,
  Flush: 5,
  Straight: 4,
  ThreeOfAKind: 3,
  TwoPair: 2,
  OnePair: 1,
  AceKing: 1,
  None: 1,
};
export const anteBonus = { StraightFlush: 5, ThreeOfAKind: 4, Straight: 1 };
export const pairPlus = { StraightFlush: 40, ThreeOfAKind: 30, Straight: 6, Flush: 4, OnePair: 1 };

/** What the ante, the insurance, a pair and the three cards of 21+3 pay. */
export const blackJack = {
  Win: 1,
  BlackJack: 1.5,
  Insurance: 2,
  PerfectPair: 25,
  ColouredPair: 12,
  MixedPair: 6,
  SuitedTrips: 100,
  StraightFlush: 40,
  ThreeOfAKind: 30,
  Straight: 10,
  Flush: 5,
};

/** The symbol, the wheel's segments that show it, and its odds. */
export const wheelOfFortune = [
  ['1', 24, 1],
  ['2', 15, 2],
  ['5', 7, 5],
  ['10', 4, 10],
  ['20', 2, 20],
  ['25', 2, 25],
] as const;
