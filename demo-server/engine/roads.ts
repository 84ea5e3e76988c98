import { goodRoads } from '../../src/games/goodRoads';
import { ResultBits } from '../../src/games/resultBits';
import type { HistoryData, StreakColumns } from '../../src/protocol/serverMessage';

const RED = 1;
const BLUE = 2;
const LONG_STREAK = 4;

const Side = (code: number) => code & (ResultBits.SideA | ResultBits.SideB);

/** Groups codes into runs of the same `Kind`. */
export function Streaks(codes: readonly number[], Kind: (code: number) => unknown = (code) => code): StreakColumns {
  const streaks: StreakColumns = [];
  for (const code of codes) {
    const streak = streaks.at(-1);
    if (streak?.[0] !== undefined && Kind(streak[0]) === Kind(code)) streak.push(code);
    else streaks.push([code]);
  }
  return streaks;
}

/** The big road of `ResultBits` results: a tie marks the cell before it, or the shoe's first cell. */
export function BigRoad(results: readonly number[]): StreakColumns {
  const cells: number[] = [];
  let openingTie = 0;
  for (const result of results) {
    if (Side(result)) cells.push(cells.length === 0 ? result | openingTie : result);
    else if (cells.length === 0) openingTie = ResultBits.Tie;
    else cells.push((cells.pop() ?? 0) | ResultBits.Tie);
  }
  return Streaks(cells, Side);
}

/** The mark for the big-road cell at `depth` of streak `column`, looking `back` streaks back; 0 for none. */
function DerivedMark(road: StreakColumns, column: number, depth: number, back: number): number {
  if (depth > 0) return column < back ? 0 : road[column - back]?.length === depth ? BLUE : RED;
  if (column <= back) return 0;
  return road[column - 1]?.length === road[column - 1 - back]?.length ? RED : BLUE;
}

/** The big eye road (`back` 1), the small road (2) and the cockroach road (3) of any streak road. */
export function DerivedRoads(road: StreakColumns): Record<'dataArr3' | 'dataArr4' | 'dataArr5', StreakColumns> {
  const Derive = (back: number) =>
    Streaks(
      road
        .flatMap((streak, column) => streak.map((_, depth) => DerivedMark(road, column, depth, back)))
        .filter(Boolean),
    );
  return { dataArr3: Derive(1), dataArr4: Derive(2), dataArr5: Derive(3) };
}

/** `<name>Ask3` to `<name>Ask5`: what the next win of `side` would add to the derived roads. */
export function AskCodes(road: StreakColumns, name: string, side: number): Record<string, number> {
  const streak = road.at(-1) ?? [];
  const [column, depth] = Side(streak[0] ?? 0) === side ? [road.length - 1, streak.length] : [road.length, 0];
  return Object.fromEntries([1, 2, 3].map((back) => [`${name}Ask${back + 2}`, DerivedMark(road, column, depth, back)]));
}

export const CountBit = (results: readonly number[], bit: number): number =>
  results.filter((result) => result & bit).length;

/** Roads 1 to 5, the wins and the ask codes of a game of two sides, named as in `bankerCount` and `bankerAsk3`. */
export function TwoSidedRoads(results: readonly number[], sideA: string, sideB: string): HistoryData {
  const road = BigRoad(results);
  return {
    dataArr1: [...results],
    dataArr2: road,
    ...DerivedRoads(road),
    [`${sideA}Count`]: CountBit(results, ResultBits.SideA),
    [`${sideB}Count`]: CountBit(results, ResultBits.SideB),
    tieCount: CountBit(results, ResultBits.Tie),
    ...AskCodes(road, sideA, ResultBits.SideA),
    ...AskCodes(road, sideB, ResultBits.SideB),
  };
}

function EndsIn(road: StreakColumns, sample: StreakColumns): boolean {
  return sample.every((wanted, index) => {
    const streak = road[road.length - sample.length + index] ?? [];
    const length = wanted.length === LONG_STREAK ? Math.min(streak.length, LONG_STREAK) : streak.length;
    return length === wanted.length && Side(streak[0] ?? 0) === wanted[0];
  });
}

/** The good-road pattern that a big road ends in, or 0. */
export const GoodRoadOf = (road: StreakColumns): number =>
  goodRoads.find(({ sample }) => EndsIn(road, sample))?.id ?? 0;
