/*
 * Runs a game of four discs whose whole result is the number of red ones, 0 to 4. Payouts and
 * roads are all derived from that count. A count of two needs care in both places: it returns the
 * size bets, and the size road shows it only as a mark on another cell.
 */
import { Range } from '../../src/common/numbers';
import {
  DecodeDiscSizeCode,
  DISC_TIE_MARK,
  DISCS_POSITION,
  type RedDiscCount,
  redDiscCounts,
  type SeDieArea,
  seDie,
} from '../../src/games/seDie';
import { ParityOf } from '../../src/games/traits';
import type { StreakColumns } from '../../src/protocol/serverMessage';
import { Streaks } from '../engine/roads';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { NumberCounters } from './traitRoads';

const SHAKE_TIME = 2000;
/** Two red and two white: neither big nor small. */
const TIE = 2;

const odds: Readonly<Record<string, number>> = {
  Odd: 0.96,
  Even: 0.96,
  Big: 0.96,
  Small: 0.96,
  R4: 12,
  W4: 12,
  R3W1: 2.6,
  W3R1: 2.6,
};

/** As on a big road, a tie has no cell: it marks the one before it, or the shoe's first. */
function SizeRoad(results: readonly RedDiscCount[]): StreakColumns {
  // This is -1 when every round was a tie, but then no cell is made and the index is not used.
  const first = results.findIndex((result) => result !== TIE);
  // Results 2, 3, 2, 2, 1 give two cells: 3 with the mark and 1 without. A run of ties leaves a
  // single mark, since only the next result is looked at.
  const cells = results.flatMap((result, index) => {
    if (result === TIE) return [];
    const bTie = results[index + 1] === TIE || (index === first && first > 0);
    return bTie ? result + DISC_TIE_MARK : result;
  });
  // Columns are split by the decoded size, not by the code, which differs between marked and
  // unmarked cells.
  return Streaks(cells, (code) => DecodeDiscSizeCode(code).size);
}

export const seDieRules: Rules<Outcome, SeDieArea> = {
  game: seDie,
  odds: PlainOdds(odds),
  tables: [{ groupID: 1 }, { groupID: 2, betMillisecond: 15_000 }],
  roundsPerShoe: 80,

  /** Each disc is a roll of its own, 1 for red. */
  *Play(round) {
    yield* round.Betting();
    yield* round.Pause(SHAKE_TIME);
    // Rolls of 1, 0, 1, 1 keep three discs, so the result is 3; which discs were red is not kept.
    const redDiscs = Range(1, 4).filter(() => round.Roll(0, 1) === 1);
    const result = yield* round.Show(DISCS_POSITION, redDiscs.length);
    return { result, resultContent: `${result}` };
  },

  Pays({ name, wins }, { result }) {
    // This must come before the ordinary win test, which would settle the bet as won or lost
    // instead of returning the stake. Odd and Even are settled as usual on a two.
    if (result === TIE && (name === 'Big' || name === 'Small')) return 1;
    return WinsAt(odds[name] ?? 0, wins.includes(result));
  },

  Roads(outcomes) {
    const results = outcomes.map(({ result }) => result);
    return {
      dataArr1: results,
      dataArr2: Streaks(results, ParityOf),
      dataArr3: SizeRoad(results),
      ...NumberCounters(redDiscCounts, results),
    };
  },
};
