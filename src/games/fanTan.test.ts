/*
 * Checks that fan tan's area ids, built from winning and returned results, stay sorted and match
 * their bets, and that the counters add up.
 */
import { expect, it } from 'vitest';
import { CountFanTan, fanTan } from './fanTan';

it('sends the 38 areas in ascending order of id', () => {
  expect(fanTan.areas.map((area) => area.id)).toEqual([
    1, 4, 5, 6, 9, 16, 17, 18, 20, 21, 22, 24, 25, 33, 36, 37, 64, 65, 66, 68, 69, 70, 72, 73, 80, 81, 82, 84, 88, 96,
    97, 100, 129, 132, 133, 144, 145, 148,
  ]);
});

// Result n weighs 4 ** (n - 1), doubled for a push: area 22 wins on 2 and 3 (4 + 16) and returns
// on 1 (2).
it.each([
  [17, 'Odd', 'Odd', '02', [1, 3], []],
  [64, 'Fan4', 'Fan', '03', [4], []],
  [9, 'Nim12', 'Nim', '04', [1], [2]],
  [96, 'Nim43', 'Nim', '04', [4], [3]],
  [65, 'Kwok14', 'Kwok', '05', [1, 4], []],
  [148, 'Nga231', 'Nga', '06', [2, 3], [4]],
  [22, 'Nga234', 'Nga', '06', [2, 3], [1]],
  [81, 'Ssh134', 'Ssh', '07', [1, 3, 4], []],
])('area %i is %s', (id, name, oddsKey, limit, wins, pushes) => {
  expect(fanTan.areaByID.get(id)).toMatchObject({ name, oddsKey, limit, wins, pushes });
});

it('counts odd and even, a missing counter as 0', () => {
  expect(CountFanTan({ number1Count: 3, number2Count: 1 })).toMatchObject({ oddCount: 3, evenCount: 1 });
});
