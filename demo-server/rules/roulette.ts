/*
 * Builds the server's rules for two roulette games that share one wheel. WheelRules takes an odds
 * function and a win test and returns the table settings, the spin, the payout and the road
 * statistics. Payouts and roads are both worked out from the number drawn, and the published odds
 * come from the same function that Pays uses.
 */
import { type RouletteArea, type RouletteGame, roulette } from '../../src/games/roulette';
import { rouletteReverseScoring } from '../../src/games/rouletteReverseScoring';
import { BALL_POSITION, RankNumbers, spinRoads } from '../../src/games/rouletteWheel';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { TraitCounters, TraitRoad } from './traitRoads';

const SPIN_TIME = 6000;

function WheelRules(
  game: RouletteGame,
  Odds: (area: RouletteArea) => number,
  IsWon: (area: RouletteArea, number: number) => boolean,
): Rules<Outcome, RouletteArea> {
  return {
    game,
    odds: PlainOdds(Object.fromEntries(game.areas.map((area) => [area.oddsKey, Odds(area)]))),
    tables: [{ groupID: 1, betMillisecond: 30_000 }],
    roundsPerShoe: 150,
    // The room's statistics reach back this far.
    recentResults: 500,

    *Play(round) {
      yield* round.Betting();
      yield* round.Pause(SPIN_TIME);
      // The number is drawn only after the betting and the pause, so no result exists while bets
      // are still being taken.
      const result = yield* round.Show(BALL_POSITION, round.Roll(0, 36));
      return { result, resultContent: `${result}` };
    },

    Pays: (area, { result }) => WinsAt(Odds(area), IsWon(area, result)),

    Roads(outcomes) {
      const numbers = outcomes.map(({ result }) => result);
      // A number without traits drops out here, so `spins` can be shorter than `numbers`. The
      // streak roads and trait counters use `spins`; dataArr1 and dataArr6 use every number.
      const spins = numbers.flatMap((number) => game.Traits(number) ?? []);
      const StreakRoad = (road: keyof typeof spinRoads) => ({
        [spinRoads[road].key]: TraitRoad(
          spinRoads[road].traits,
          spins.map((spin) => spin[road]),
        ),
      });
      return {
        dataArr1: numbers,
        ...StreakRoad('color'),
        ...StreakRoad('size'),
        ...StreakRoad('parity'),
        dataArr6: RankNumbers(numbers)
          .filter(({ count }) => count > 0)
          .map(({ area, count }) => `${area},${count}`),
        ...TraitCounters(
          ['red', 'black', 'zero', 'odd', 'even', 'big', 'small'],
          spins.map(({ color, parity, size }) => [color, parity, size]),
        ),
      };
    },
  };
}

/**
 * Odds follow from the area's size: one number gives 36 / 1 - 1 = 35, twelve give 2, eighteen give
 * 1. The three tables must come after the spread, or the single default table would replace them.
 */
export const rouletteRules: Rules<Outcome, RouletteArea> = {
  ...WheelRules(
    roulette,
    (area) => 36 / area.numbers.length - 1,
    (area, number) => area.numbers.includes(number),
  ),
  tables: [
    { groupID: 1, betMillisecond: 30_000 },
    { groupID: 2, betMillisecond: 25_000 },
    { groupID: 3, betMillisecond: 20_000 },
  ],
};

/**
 * A straight area of one number wins on 36 of the 37 results here, so 36 × 0.02 = 0.72 is gained
 * for each 1 lost.
 */
function ReverseOdds({ kind }: RouletteArea): number {
  if (kind === 'straight') return 0.02;
  return kind === 'evenMoney' ? 1 : 0.5;
}

export const rouletteReverseScoringRules = WheelRules(
  rouletteReverseScoring,
  ReverseOdds,
  // Zero loses every outside bet: at these odds a dozen that won on it would beat the house.
  (area, number) => !area.numbers.includes(number) && (number !== 0 || area.kind === 'straight'),
);
