/*
 * Checks the three dice games from their area tables to their roads. The tables fix each sampled
 * area's id, name and limit, since ids follow from the order of the spots. The later tests follow
 * a throw from its raw forms through scoring, the server's marks and the statistics.
 */
import { describe, expect, it } from 'vitest';
import { CountDice, DecodeDiceRound, type Dice, DiceOfCards, DiceOfResult, DiceOfText } from './dice';
import { fishShrimpCrab } from './fishShrimpCrab';
import { sicBo } from './sicBo';
import { sicBoReverseScoring } from './sicBoReverseScoring';

describe('dice areas', () => {
  // Each entry is id, name and limit pair.
  it.each([
    {
      game: sicBo,
      count: 102,
      samples: `1 Big 02, 4 Even 02, 10 OneDice6 03, 16 TwoDice23 04, 25 TwoDice56 04, 26 Sum4 12, 27 Sum5 09,
        28 Sum6 08, 29 Sum7 07, 30 Sum8 06, 31 Sum9 05, 34 Sum12 05, 35 Sum13 06, 39 Sum17 12, 40 DoubleDice1 06,
        51 Leopard6 14, 52 AllLeopard 10, 53 Dice112 13, 58 Dice221 13, 82 Dice665 13, 83 Dice123 11, 93 Dice234 11,
        102 Dice456 11`,
    },
    {
      game: sicBoReverseScoring,
      count: 20,
      samples: '2 Small 01, 5 Sum3 02, 6 Sum4 03, 12 Sum10 09, 13 Sum11 09, 16 Sum14 06, 20 Sum18 02',
    },
    {
      game: fishShrimpCrab,
      count: 41,
      samples: `3 Odd 02, 5 Triples1 14, 11 Anytriples 12, 12 Anycolor 06, 13 Color1r 02, 17 Color2g 04, 21 Color3b 11,
        22 Dice1 03, 28 Sum4 13, 29 Sum5 10, 30 Sum6 09, 31 Sum7 08, 32 Sum8 07, 36 Sum12 05, 41 Sum17 13`,
    },
  ])('numbers the areas of game $game.id', ({ game, count, samples }) => {
    const table = game.areas.map((area) => `${area.id} ${area.name} ${area.limit}`);
    expect(table).toHaveLength(count);
    // Only the samples are compared, while the count above guards the rest. Splitting on a comma
    // plus whitespace lets the lists wrap.
    expect(table).toEqual(expect.arrayContaining(samples.split(/,\s+/)));
  });

  // The labels start at sum 3. Sic bo offers 4 to 17, whereas the reverse game also has 3 and 18,
  // the two ends of the list.
  it('labels the sums', () => {
    expect([26, 39].map((id) => sicBo.areaByID.get(id)?.text)).toEqual([863, 876]);
    expect([5, 20].map((id) => sicBoReverseScoring.areaByID.get(id)?.text)).toEqual([6509, 6510]);
  });
});

describe('a throw', () => {
  // 10 and 11 straddle the border between small and big. The reverse game swaps both marks but
  // leaves triples alone.
  it.each<[Dice, string, string]>([
    [[4, 3, 3], '10 small even', '10 big odd'],
    [[1, 4, 6], '11 big odd', '11 small even'],
    [[5, 5, 5], '15 triple triple', '15 triple triple'],
  ])('%j is %s, in reverse %s', (faces, plain, reverse) => {
    const rounds = [sicBo.Score(faces), sicBoReverseScoring.Score(faces)];
    expect(rounds.map(({ sum, size, parity }) => `${sum} ${size} ${parity}`)).toEqual([plain, reverse]);
  });

  it('is read only when all three dice are there', () => {
    for (const dice of [DiceOfResult(254), DiceOfText('2,5,4'), DiceOfCards({ 3: 4, 1: 2, 2: 5 })]) {
      expect(dice).toEqual([2, 5, 4]);
    }
    // The digits are split singly, so 25 is too short, 2541 too long, and 207 has a 0 and a 7,
    // which no die shows.
    for (const result of [-1, 25, 2541, 207]) expect(DiceOfResult(result)).toBeUndefined();
    expect(DiceOfText('cancel')).toBeUndefined();
    expect(DiceOfCards({ 1: 2, 3: 4 })).toBeUndefined();
  });
});

describe('dice roads', () => {
  // The first two rows have the same dice but opposite marks, so scoring them again would fail
  // one. Size code 0 means a triple and overrides the parity code 2.
  it.each([
    ['1,3,6,10,2,2', { faces: [1, 3, 6], sum: 10, size: 'small', parity: 'even' }],
    ['1,3,6,10,1,1', { faces: [1, 3, 6], sum: 10, size: 'big', parity: 'odd' }],
    ['2,2,2,6,3,3', { faces: [2, 2, 2], sum: 6, size: 'triple', parity: 'triple' }],
    ['2,2,2,6,0,2', { faces: [2, 2, 2], sum: 6, size: 'triple', parity: 'triple' }],
    ['2,2', undefined],
  ])("keeps the server's marks of %s", (code, round) => {
    expect(DecodeDiceRound(code)).toEqual(round);
  });

  it('counts every die, the sums 4 to 17 and the triples', () => {
    // The 1,1,1 throw adds to the faces and triples, but its sum 3 has no entry in the sum counts.
    const counts = CountDice({ dataArr1: ['1,1,1', '2,2,5', '5,5,5'], dataArr2: [3, 9, 15] });
    expect([...counts.dtFaceCount.values()]).toEqual([3, 2, 0, 0, 4, 0]);
    expect([...counts.dtSumCount].filter(([, rounds]) => rounds > 0).map(([sum]) => sum)).toEqual([9, 15]);
    expect(counts.tripleCount).toBe(2);
  });
});
