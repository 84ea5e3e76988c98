/*
 * Checks the road functions against roads worked out by hand, against each other on a random shoe,
 * and against the shared good-road samples.
 */
import { describe, expect, it } from 'vitest';
import { Range } from '../../src/common/numbers';
import { goodRoads } from '../../src/games/goodRoads';
import { Random } from '../random';
import { AskCodes, BigRoad, DerivedRoads, GoodRoadOf } from './roads';

/**
 * B, P and T become 1, 2 and 4. Spaces only group the letters and must go, as `indexOf` would give
 * -1 for them.
 */
const Road = (rounds: string) => BigRoad([...rounds.replaceAll(' ', '')].map((side) => 2 ** 'BPT'.indexOf(side)));

describe('roads', () => {
  it('hangs ties on the cell before them, and opening ties on the first cell', () => {
    // The opening ties turn 9 into 13, and 20 adds just its tie bit to the 1 before it, making 5.
    // Extra bits of a winning result stay, as in 18.
    expect(BigRoad([4, 4, 9, 1, 20, 2, 4, 4, 18])).toEqual([
      [13, 5],
      [6, 18],
    ]);
    expect(BigRoad([4])).toEqual([]);
  });

  it('derives the three roads as they are worked out by hand', () => {
    expect(DerivedRoads(Road('BB PPPP B T P BB'))).toEqual({
      dataArr3: [[1], [2], [1], [2, 2], [1], [2]],
      dataArr4: [[2, 2, 2]],
      dataArr5: [[2], [1]],
    });
  });

  it('asks for exactly what the next win then adds', () => {
    const random = new Random(5);
    const results = Range(1, 60).map(() => random.Pick([1, 1, 2, 2, 4]));
    for (const count of Range(0, results.length)) {
      for (const side of [1, 2]) {
        const shoe = results.slice(0, count);
        const before = Object.values(DerivedRoads(BigRoad(shoe)));
        const after = Object.values(DerivedRoads(BigRoad([...shoe, side])));
        // A further win only appends marks, so the new one sits at the old length; 0 stands for no
        // new mark.
        const added = after.map((road, index) => road.flat()[before[index]?.flat().length ?? 0] ?? 0);
        expect(Object.values(AskCodes(BigRoad(shoe), 'side', side))).toEqual(added);
      }
    }
  });

  it('finds every good road in its own sample', () => {
    // `GoodRoadOf` returns the first match, so a sample that also ends in an earlier pattern would
    // fail here.
    for (const { id, sample } of goodRoads) expect(GoodRoadOf(sample)).toBe(id);
  });

  // The tie in the first case does not break the streak, and its six wins count as a long streak
  // of four. 0 means that no pattern fits the road's end, as for an empty road.
  it.each([
    ['P BBTBBBB', 1],
    ['PP BBBBBB P BB P', 8],
    ['PPP B P B P', 4],
    ['BB P B P', 0],
    ['BBB', 0],
    ['PPPP B', 0],
    ['', 0],
  ])('classes "%s" as %i', (rounds, id) => expect(GoodRoadOf(Road(rounds))).toBe(id));
});
