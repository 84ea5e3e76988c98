/*
 * Builds the cells of both roulette games from one function, so they differ only in the game
 * passed in. The zones mix the even-money bets with a row of red, zero and black, and the same
 * traits feed the counters and statistics. The board shows the road of numbers, the shares of the
 * results, or both, depending on the view.
 */
import { Text } from '../../../common/Text';
import { type RouletteGame, roulette } from '../../../games/roulette';
import { rouletteReverseScoring } from '../../../games/rouletteReverseScoring';
import { Beside, Statistics } from '../../../roads/Board';
import { HotAndCold, NumberRoad, SpinRates } from '../../../roads/spinBoards';
import { SpinThrow } from '../../../ui/throws';
import type { CellRoadsDefinition } from '../CellDefinition';
import { CellModule } from '../CellModule';
import { GetForm } from '../forms';
import { Offering, TraitCount, TraitStatistic, TraitTones } from './parts';
import { Thrown } from './Thrown';

/**
 * The text for zero, used for the zone's label and again in the list form.
 */
const ZERO = 119;
const PHONE_ROWS = 4;

const Board: CellRoadsDefinition['Board'] = (view, { bNarrow } = {}) => {
  // A function, so the statistics are built only for the views that show them.
  const Shares = () => Statistics([HotAndCold(), SpinRates()]);
  // Comes before the switch, so a narrow cell shows just the numbers in every view, even in pick,
  // which otherwise has no number road.
  if (bNarrow) return NumberRoad(view === 'four' || view === 'list' ? 11 : 7, true);
  switch (view) {
    case 'classic':
      return NumberRoad(14);
    case 'pick':
      return Shares();
    case 'plain':
    case 'eight':
      return NumberRoad(12, true, PHONE_ROWS);
    case 'list':
      return NumberRoad(15, true, PHONE_ROWS);
    default:
      // Reached by phone and four, which split the width equally between numbers and shares.
      return Beside([NumberRoad(10, true), 1], [Shares(), 1]);
  }
};

/** The half of the numbers that a result lies in, whatever the game calls that half. */
const HalfOf = (number = 0) => (number === 0 ? undefined : number <= 18 ? '1-18' : '19-36');

/**
 * The classic form shows this row backwards. It reverses a copy, because reverse works in place
 * and would turn the row round for the other forms as well.
 */
const colours = ['Red', 'Num0', 'Black'];
const evenMoney = ['big', 'small', 'odd', 'even', 'red', 'black'] as const;

const RouletteModule = (game: RouletteGame) =>
  new CellModule({
    ...Offering(game, {
      phone: [['Big', 'Small', 'Odd', 'Even'], colours],
      slots: [colours, ['Big', 'Odd', 'Even', 'Small']],
      list: [colours, ['Big', 'Small', 'Even', 'Odd']],
      classic: [['Small', 'Big', 'Odd', 'Even'], [...colours].reverse()],
    }),
    gameClass: 'rou',
    lessParts: { phone: ['zoom'] },
    bLevelRows: true,
    tones: { ...TraitTones(), Num0: 'green' },
    ZoneLabel: ({ name }) => (name === 'Num0' ? <Text id={ZERO} /> : undefined),
    listTexts: { Num0: ZERO },
    roads: { Board, bTall: true },
    counters: [],
    classicCounters: [...evenMoney.map((trait) => TraitCount(trait)), TraitStatistic('zero')],
    sideTotals: evenMoney.map((trait) => TraitStatistic(trait)),
    statistics: [...evenMoney, 'zero' as const].map((trait) => TraitStatistic(trait)),
    ...Thrown(({ score }) => {
      const thrown = SpinThrow(game, score?.result);
      // Only the classic form names the half: 18 gives 1-18, 19 gives 19-36, and 0 gives none.
      return thrown && { ...thrown, range: GetForm() === 'classic' ? HalfOf(score?.result) : undefined };
    }),
  });

export const lobby_ui_group_rou_Multiple = RouletteModule(roulette);
export const lobby_ui_group_rouReverseScoring_Multiple = RouletteModule(rouletteReverseScoring);
