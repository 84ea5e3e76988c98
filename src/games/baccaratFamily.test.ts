/*
 * Pins down how two-sided card games turn packed numbers into winners, pairs, points and card
 * places, and which bets close late in a shoe. Dragon tiger's bead reader builds on the result
 * bits tested first, so a mistake in those shows up in both blocks. The tests share no state;
 * `ClosedAreas` turns a closing rule into a list of ids for comparison.
 */
import { describe, expect, it } from 'vitest';
import { AndarBaharCardPlace, AndarBaharStreakWinner, AndarBaharWinner } from './andarBahar';
import { BaccaratPoints, baccarat, DecodeBaccaratBead } from './baccarat';
import { DecodeDragonTigerBead, dragonTiger, dragonTiger2, IsDragonTigerAreaClosed } from './dragonTiger';
import { DecodeResultBits } from './resultBits';
import type { Game } from './types';

/**
 * Passing undefined for `IsClosed` selects the game's own rule, which a later test relies on. A
 * game without a rule closes nothing.
 */
const ClosedAreas = (game: Game, round: number, IsClosed = game.IsAreaClosed) =>
  game.areas.filter((area) => IsClosed?.(area.id, round)).map((area) => area.id);

describe('result bits', () => {
  // The rows show 1 for SideA, 2 for SideB, 4 for a tie, 8 and 16 for the pairs: 25 is 1 + 8 + 16.
  // A tie beside a side keeps that side as winner.
  it.each([
    [25, { winner: 'SideA', bTie: false, bPairA: true, bPairB: true }],
    [13, { winner: 'SideA', bTie: true, bPairA: true, bPairB: false }],
    [22, { winner: 'SideB', bTie: true, bPairA: false, bPairB: true }],
    [4, { winner: 'Tie', bTie: true, bPairA: false, bPairB: false }],
  ])('reads %i', (code, result) => expect(DecodeResultBits(code)).toEqual(result));

  it.each([-1, 0, 3, 8, Number.NaN, undefined])('names no winner for %s', (code) => {
    expect(DecodeResultBits(code)).toBeUndefined();
  });
});

describe('baccarat', () => {
  it.each([
    [[45, 12], 5],
    [[61, 30], 1],
    [[45, 12, 7], 2],
    [[45, undefined, -1], 5],
  ])('counts %j as %i', (cards, points) => expect(BaccaratPoints(cards)).toBe(points));

  // The hundreds hold the result bits, so 928 starts with 1 + 8. SideA's points are the last
  // digit, SideB's the tens: 274 gives 7.
  it.each([
    [137, { winner: 'SideA', points: 7 }],
    [274, { winner: 'SideB', points: 7 }],
    [466, { winner: 'Tie', points: 6 }],
    [928, { winner: 'SideA', bPairA: true, points: 8 }],
  ])('reads the bead %i', (code, bead) => expect(DecodeBaccaratBead(code)).toMatchObject(bead));

  it('finds no bead in a code without a result', () => {
    expect(DecodeBaccaratBead(-1)).toBeUndefined();
  });

  it('closes Big, Small and the super ties after round 30', () => {
    expect(ClosedAreas(baccarat, 30)).toEqual([]);
    expect(ClosedAreas(baccarat, 31)).toEqual([6, 7, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24]);
  });
});

describe('dragon tiger', () => {
  // 250133 splits into result 25, tiger 01 and dragon 33, whose rank is 33 % 20 = 13.
  it.each([
    [10512, { winner: 'SideA', points: 12 }],
    [20305, { winner: 'SideB', points: 3 }],
    [250133, { winner: 'SideA', bPairA: true, bPairB: true, points: 13 }],
    [40909, { winner: 'Tie', points: 9 }],
  ])('reads the bead %i', (code, bead) => expect(DecodeDragonTigerBead(code)).toMatchObject(bead));

  it('has the pair in the second game only, where it outlasts the other side bets', () => {
    expect(dragonTiger.betAreaStrToInt.Pair).toBeUndefined();
    expect(dragonTiger2.betAreaStrToInt.Pair).toBe(12);
    expect(ClosedAreas(dragonTiger2, 31)).toEqual([4, 5, 6, 7, 8, 9, 10, 11]);
  });

  it('closes the side bets after round 30 in the room, and after round 50 everywhere', () => {
    // The first column is the room's rule, reached through undefined, and the second the servers'.
    const Closed = (round: number) =>
      [undefined, IsDragonTigerAreaClosed].map((Is) => ClosedAreas(dragonTiger, round, Is));
    expect([30, 31, 50, 51].map((round) => Closed(round).map((ids) => ids.length))).toEqual([
      [0, 0],
      [8, 0],
      [8, 0],
      [8, 8],
    ]);
  });
});

describe('andar bahar', () => {
  it('places cards in their boxes', () => {
    expect([1, 110, 201].map(AndarBaharCardPlace)).toEqual([
      { box: 'Joker', position: 1 },
      { box: 'Andar', position: 10 },
      { box: 'Bahar', position: 1 },
    ]);
  });

  // 33 is 32 + 1, so its low bits name Andar although its first digit is 3.
  it('takes the winner from the first digit, and on the big road from the low bits', () => {
    expect([1, 2013, 3, -1].map(AndarBaharWinner)).toEqual(['Andar', 'Bahar', undefined, undefined]);
    expect([33, 2, -1].map(AndarBaharStreakWinner)).toEqual(['Andar', 'Bahar', undefined]);
  });
});
