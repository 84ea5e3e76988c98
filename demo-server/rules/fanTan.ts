/*
 * Plays a round whose whole result is one number from 1 to 4, rolled only after the betting and a
 * counting pause. Each area brings its own winning and pushing results, so Pays needs no case per
 * bet.
 */
import { FAN_TAN_POSITION, type FanTanArea, type FanTanFamily, fanTan, fanTanResults } from '../../src/games/fanTan';
import { ParityOf } from '../../src/games/traits';
import { Streaks } from '../engine/roads';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { NumberCounters } from './traitRoads';

const COUNTING_TIME = 4000;

/** The true odds, less 5 % of the win. */
const odds: Readonly<Record<FanTanFamily, number>> = {
  Odd: 0.95,
  Even: 0.95,
  Fan: 2.85,
  Nim: 1.9,
  Kwok: 0.95,
  Nga: 0.475,
  Ssh: 0.316,
};

export const fanTanRules: Rules<Outcome, FanTanArea> = {
  game: fanTan,
  odds: PlainOdds(odds),
  tables: [{ groupID: 1, betMillisecond: 25_000 }],
  roundsPerShoe: 80,

  *Play(round) {
    yield* round.Betting();
    yield* round.Pause(COUNTING_TIME);
    const result = yield* round.Show(FAN_TAN_POSITION, round.Roll(1, 4));
    return { result, resultContent: `${result}` };
  },

  // An Nga area wins on two results and pushes on one, so it returns (2 × 1.475 + 1) / 4 = 98.75
  // %.
  Pays: ({ oddsKey, wins, pushes }, { result }) =>
    pushes.includes(result) ? 1 : WinsAt(odds[oddsKey], wins.includes(result)),

  Roads(outcomes) {
    const results = outcomes.map(({ result }) => result);
    return { dataArr1: results, dataArr2: Streaks(results, ParityOf), ...NumberCounters(fanTanResults, results) };
  },
};
