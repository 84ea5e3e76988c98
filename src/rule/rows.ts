// Sample hands, and the table rows that hold no words of their own. Every language shares them.

import { EncodeCard } from '../games/cards';
import { JudgePaiGow } from '../games/paiGow';
import { type PokerHandType, pokerHandTexts } from '../games/poker';
import * as odds from '../games/printedOdds';
import { HALF_TILE } from '../games/thisBar';
import type { Cell } from './content';

/** "Ah Tc" is the ace of hearts and the ten of clubs. */
const Codes = (hand: string) =>
  hand.split(' ').map((card) => EncodeCard('cdhs'.indexOf(card.charAt(1)), ' A23456789TJQK'.indexOf(card.charAt(0))));

/**
 * Each card's letters become numbers by their place in two strings: in "Ah" the h stands at 2 of
 * 'cdhs', and the A at 1, because the leading blank keeps the ace off 0. Any other letter would
 * give -1.
 */
const Cards = (hand: string): Cell => ({ art: 'card', codes: Codes(hand) });
const Tiles = (...codes: number[]): Cell => ({ art: 'tile', codes });

/**
 * PlusThreeRows uses four of these hands as well, so a change here changes its rows.
 */
export const threeCards = {
  triple: Cards('9s 9h 9c'),
  straightFlush: Cards('Jh Th 9h'),
  flush: Cards('Ks 9s 4s'),
  straight: Cards('8d 7c 6h'),
  pair: Cards('Qd Qc 5s'),
  highCard: Cards('Ac Jd 6s'),
  twoThreeFive: Cards('5h 3c 2d'),
};

/**
 * Faces count ten. In niuNiu K + 7 + 3 make 20 and 6 + 4 make 10, so nothing is left over; in niu8
 * 9 + 6 + 5 make 20, and Q + 8 leave 8.
 */
export const niuHands = {
  fiveFaces: Cards('Ks Qh Jc Kd Js'),
  niuNiu: Cards('Kh 7c 3d 6s 4h'),
  niu8: Cards('9d 6c 5h Qs 8d'),
  noNiu: Cards('Ac 2h 4s 8d Kc'),
};

/**
 * With faces counting ten, twoFaces adds up to 28 and noFaces to 18. Both are worth 8 points and
 * differ in their number of faces.
 */
export const samGongHands = { threeFaces: Cards('Ks Qh Jc'), twoFaces: Cards('Kd Jc 8h'), noFaces: Cards('9s 6d 3c') };

export const barHands = {
  blanks: Tiles(HALF_TILE, HALF_TILE),
  pair: Tiles(9, 9),
  twoEight: Tiles(2, 8),
  half: Tiles(9, HALF_TILE),
  points: Tiles(7, 6),
};

/**
 * The order of the keys is the order of the rows in caribbeanRows. The Record type makes a missing
 * hand a compile error.
 */
const dtFiveCards: Record<PokerHandType, string> = {
  RoyalFlush: 'As Ks Qs Js Ts',
  StraightFlush: '9h 8h 7h 6h 5h',
  FourOfAKind: 'Qs Qh Qc Qd 4s',
  FullHouse: '8s 8h 8c Kd Ks',
  Flush: 'Kd Jd 8d 5d 2d',
  Straight: '7c 6h 5s 4d 3c',
  ThreeOfAKind: '5s 5h 5c Kd 9s',
  TwoPair: 'Jh Jc 4d 4s Ah',
  OnePair: 'Ts Td Kc 7h 3s',
  AceKing: 'Ac Kh 9s 6d 2c',
  None: 'Qh Tc 8d 5s 3h',
};

export const caribbeanRows = (Object.keys(dtFiveCards) as PokerHandType[]).map((type): Cell[] => [
  { text: pokerHandTexts[type] },
  Cards(dtFiveCards[type]),
  odds.caribbeanCall[type],
]);

/** The hands of blackjack's 21+3. The best has no name in the catalogue. */
export const PlusThreeRows = (suitedTrips: string): Cell[][] => [
  [suitedTrips, Cards('7h 7h 7h'), odds.blackJack.SuitedTrips],
  [{ text: pokerHandTexts.StraightFlush }, threeCards.straightFlush, odds.blackJack.StraightFlush],
  [{ text: pokerHandTexts.ThreeOfAKind }, threeCards.triple, odds.blackJack.ThreeOfAKind],
  [{ text: pokerHandTexts.Straight }, threeCards.straight, odds.blackJack.Straight],
  [{ text: pokerHandTexts.Flush }, threeCards.flush, odds.blackJack.Flush],
];

/** One of each named hand. */
export const paiGowRows =
  `Qd Qh,2d 2h,As 3s,8d 8h,4d 4h,Tc Ts,6c 6s,4c 4s,Jd Jh,Td Th,7d 7h,6d 6h,9d 9h,8c 8s,7c 7s,5d 5h,Qd 9h,Qd 8h,2d 8h,Qd 7h,2d 7h`
    .split(',')
    .map(Codes)
    .map((codes) => ({ codes, hand: JudgePaiGow(codes) }))
    .sort((a, b) => (b.hand?.strength ?? 0) - (a.hand?.strength ?? 0))
    .map(({ codes, hand }, index): Cell[] => [
      `${index + 1}`,
      hand?.label.text ? { text: hand.label.text } : '',
      { art: 'domino', codes },
    ]);

/**
 * The place in the list is the tied score, so the first payout belongs to 0 : 0.
 */
export const superTieRows = odds.superTie.map((pays, points): Cell[] => [`${points} : ${points}`, pays]);
export const dragonBonusRows = odds.dragonBonus.map(([margin, pays]): Cell[] => [`${margin}`, pays]);
export const wheelRows = odds.wheelOfFortune.map(([symbol, segments, pays]): Cell[] => [symbol, `${segments}`, pays]);

/**
 * One row stands for two sums that add up to 21: key 4 gives "4 / 17". Object.entries yields
 * number keys in ascending order, however the table is written.
 */
const SumRows = (table: Record<number, number>) =>
  Object.entries(table).map(([sum, pays]): Cell[] => [`${sum} / ${21 - Number(sum)}`, pays]);
export const sumRows = SumRows(odds.sums);
export const reverseSumRows = SumRows(odds.reverseSums);
