import type { Trait } from '../../src/games/traits';
import type { StreakColumns } from '../../src/protocol/serverMessage';

/** The code of a zero or a triple. */
const NEITHER = 3;

/** 1 or 2 for the two sides of a road. */
export const TraitCode = (sides: readonly Trait[], trait: Trait): number => sides.indexOf(trait) + 1 || NEITHER;

/** A zero or a triple takes a cell of the streak that it falls in, and does not end it. */
export function TraitRoad(sides: readonly Trait[], traits: readonly Trait[]): StreakColumns {
  const streaks: StreakColumns = [];
  for (const trait of traits) {
    const code = TraitCode(sides, trait);
    const streak = streaks.at(-1);
    if (streak && (code === NEITHER || streak.every((other) => other === code || other === NEITHER))) streak.push(code);
    else streaks.push([code]);
  }
  return streaks;
}

/** `bigCount` and the like: the rounds that had each of the traits. */
export const TraitCounters = (counted: readonly Trait[], rounds: readonly (readonly Trait[])[]) =>
  Object.fromEntries(counted.map((trait) => [`${trait}Count`, rounds.filter((round) => round.includes(trait)).length]));

/** `number1Count` and the like: the rounds that ended in each of the numbers. */
export const NumberCounters = (counted: readonly number[], results: readonly number[]) =>
  Object.fromEntries(counted.map((n) => [`number${n}Count`, results.filter((result) => result === n).length]));
