/*
 * Checks both roulette games against worked values: the bet areas with their ids, limits and
 * sending order, and the wheel with its sectors, traits and road readers. The areas are computed
 * from the numbers they cover, so the literals here are what pins the ids that go to the server. A
 * failure in the first group therefore means that a changed table or sort has altered those ids or
 * their order.
 */
import { describe, expect, it } from 'vitest';
import { betAreaClickToFired, roulette } from './roulette';
import { rouletteReverseScoring } from './rouletteReverseScoring';
import {
  betAreaNeighbor,
  HotNumbers,
  jeuZeroArea,
  orphelinsArea,
  RankNumbers,
  SpinRoad,
  tiersArea,
  voisinsArea,
  wheelOrder,
} from './rouletteWheel';

const Names = (areas: readonly { name: string }[]) => areas.map((area) => area.name).join(' ');

describe('roulette areas', () => {
  // Columns are ordinal, name, id and limit. An id adds 2 ** n for each covered number, so 2, 3, 5
  // and 6 give 4 + 8 + 32 + 64 = 108. `Num31` and `Num36` show why powers are summed: bitwise
  // operators work on signed 32 bits and would spoil such ids.
  it.each([
    [1, 'Num0', 1, '08'],
    [32, 'Num31', 2147483648, '08'],
    [37, 'Num36', 68719476736, '08'],
    [38, 'Red', 91447186090, '02'],
    [39, 'Black', 45991767380, '02'],
    [40, 'Odd', 45812984490, '02'],
    [41, 'Even', 91625968980, '02'],
    [42, 'Big', 137438429184, '02'],
    [43, 'Small', 524286, '02'],
    [44, 'Dozen1_12', 8190, '03'],
    [45, 'Dozen13_24', 33546240, '03'],
    [46, 'Dozen25_36', 137405399040, '03'],
    [47, 'Column1', 19634136210, '03'],
    [48, 'Column2', 39268272420, '03'],
    [49, 'Column3', 78536544840, '03'],
    [61, 'Num34_35_36', 120259084288, '06'],
    [72, 'Num31_32_33_34_35_36', 135291469824, '04'],
    [74, 'Num2_3_5_6', 108, '05'],
    [93, 'Num31_32_34_35', 57982058496, '05'],
    [118, 'Num35_36', 103079215104, '07'],
    [146, 'Num28_31', 2415919104, '07'],
    [152, 'Num0_1_2_3', 15, '05'],
    [154, 'Num0_2_3', 13, '06'],
    [157, 'Num0_3', 9, '07'],
  ])('area %i is %s', (ordinal, name, id, limit) => {
    expect(roulette.areaByID.get(id)).toMatchObject({ ordinal, name, limit, oddsKey: name });
  });

  it('sends the narrow ids in ascending order, then the wide ones by ordinal', () => {
    // Areas with equal ids would collapse into one entry, so the size also proves the ids
    // distinct.
    expect(roulette.areaByID.size).toBe(157);
    // These are the ids 1 to 8 in turn: `Num0_1` is 1 + 2 = 3 and so comes before `Num2`, which is
    // 4.
    expect(Names(roulette.areas.slice(0, 8))).toBe('Num0 Num1 Num0_1 Num2 Num0_2 Num1_2 Num0_1_2 Num3');
    // `Num28_31` is the last id below 2 ** 32 and `Num32` the first at it. `Small` and the first
    // two dozens are missing here because their ids are narrow and were sent earlier.
    expect(Names(roulette.areas.slice(124, 137))).toBe(
      'Num31 Num28_31 Num32 Num33 Num34 Num35 Num36 Red Black Odd Even Big Dozen25_36',
    );
    // The combinations with zero have higher ordinals, but their ids are at most 15, so they go
    // out near the start.
    expect(roulette.areas.at(-1)?.name).toBe('Num33_36');
  });

  it('keeps only straight-up and outside bets when scoring in reverse', () => {
    const { areas, areaByID, betAreaStrToInt } = rouletteReverseScoring;
    expect(areas).toHaveLength(49);
    expect(betAreaStrToInt.Num1_2).toBeUndefined();
    // The filter keeps the sending order: 4096, then 8190, then 8192.
    expect(Names(areas.slice(12, 15))).toBe('Num12 Dozen1_12 Num13');
    // Of the three, only the straight-up bet on zero has a limit of its own here, `04` in place of
    // `08`.
    expect([1, 524286, 8190].map((id) => areaByID.get(id)?.limit)).toEqual(['04', '02', '03']);
  });

  // 17 is in the middle column and has a full block of nine. 34 and 36 are in the last row, at its
  // two edges, and 1 also touches zero.
  it.each([
    [0, [0, 1, 2, 3]],
    [1, [0, 1, 2, 4, 5]],
    [2, [0, 1, 2, 3, 4, 5, 6]],
    [17, [13, 14, 15, 16, 17, 18, 19, 20, 21]],
    [34, [31, 32, 34, 35]],
    [36, [32, 33, 35, 36]],
  ])('fires %i at the numbers around it', (number, block) => {
    expect(betAreaClickToFired[number]).toEqual(block.map((other) => `Num${other}`));
  });
});

describe('the wheel', () => {
  it('lists neighbours around the circle', () => {
    // The smaller number comes first at each distance, whichever side it is on: 26 before 32 at
    // distance 1, then 3 before 15.
    expect(betAreaNeighbor[0]).toEqual([0, 26, 32, 3, 15, 19, 35, 4, 12, 21, 28]);
    expect(betAreaNeighbor[10]).toEqual([10, 5, 23, 8, 24, 16, 30, 11, 33, 1, 36]);
  });

  it('has sectors that are arcs of it', () => {
    // The wheel is laid out twice so that an arc can run past its end, as the one from 22 through
    // 26 and 0 to 25 does.
    const twice = [...wheelOrder, ...wheelOrder];
    const Arc = (from: number, to: number) =>
      twice.slice(twice.indexOf(from), twice.indexOf(to, twice.indexOf(from)) + 1);
    // Orphelins is two separate arcs, 17 to 6 and 1 to 9. The sectors are listed in ascending
    // order, hence the sort below.
    const arcs = [Arc(22, 25), Arc(12, 15), Arc(27, 33), [...Arc(17, 6), ...Arc(1, 9)]];
    expect([voisinsArea, jeuZeroArea, tiersArea, orphelinsArea]).toEqual(arcs.map((arc) => arc.sort((a, b) => a - b)));
  });

  it('names a number, and the other way round when scoring in reverse', () => {
    expect(roulette.Traits(19)).toEqual({ color: 'red', parity: 'odd', size: 'big' });
    expect(roulette.Traits(10)).toEqual({ color: 'black', parity: 'even', size: 'small' });
    expect(rouletteReverseScoring.Traits(19)).toEqual({ color: 'black', parity: 'even', size: 'small' });
    // Zero has no opposite side and stays zero.
    expect(rouletteReverseScoring.Traits(0)).toEqual({ color: 'zero', parity: 'zero', size: 'zero' });
    for (const bad of [-1, 37, 1.5, undefined]) expect(rouletteReverseScoring.Traits(bad)).toBeUndefined();
  });

  it('ranks hot and cold numbers, the lower first among equals', () => {
    const ranked = RankNumbers([5, 5, 5, 17, 17, 0, 32, 32, 8, 1]);
    // Numbers drawn equally often go by value, so 17 precedes 32, and 0, 1 and 8 follow in that
    // order.
    expect(
      ranked
        .slice(0, 6)
        .map(({ area, count }) => `${area}x${count}`)
        .join(' '),
    ).toBe('5x3 17x2 32x2 0x1 1x1 8x1');
    // These were not drawn at all; 32 is absent because it came up twice.
    expect(ranked.slice(-6).map(({ area }) => area)).toEqual([30, 31, 33, 34, 35, 36]);
  });

  it('reads the roads and skips what is no number of the wheel', () => {
    // -1 and 40 lie outside 0 to 36. In the texts the leading number counts, so `17,9,x` gives 17,
    // while `x` parses to NaN and is dropped.
    const history = { dataArr1: [7, -1, 0, 40], dataArr6: ['17,9,x', 'x', '0,4'] };
    expect(SpinRoad(history)).toEqual([7, 0]);
    expect(HotNumbers(history)).toEqual([17, 0]);
  });
});
