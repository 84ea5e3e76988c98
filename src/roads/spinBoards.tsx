// Roulette. A reverse-scoring table's record is drawn as it comes.

import { Icon } from '../art/Icon';
import { RouletteNumber } from '../art/Roulette';
import { Fill } from '../common/jsx';
import { Text } from '../common/Text';
import { type NumberCount, PocketColor, RankNumbers, SpinRoad } from '../games/rouletteWheel';
import { type Trait, traitTexts } from '../games/traits';
import { Ui } from '../protocol/layouts';
import { Beside, type Board, MarkRoad, Statistics } from './Board';
import { AsPercent, Count, Figures, ShareOf } from './Figures';
import type { BoardView, GameBoards } from './gameBoards';
import type { Look } from './marks';
import { TraitFigure } from './traitMarks';

const RANKED = 6;

/**
 * Zero gets its label too, since `Mark` leaves out only undefined points.
 */
export const SpinLook = (number: number): Look => ({ shape: 'bead', tone: PocketColor(number), points: number });

export const NumberRoad = (columns: number, bNewestFirst = false, rows = 6): Board =>
  MarkRoad({
    columns,
    rows,
    // The halo depends on the reversed order, in which place 0 is the newest number.
    Look: (number, place) => ({ ...SpinLook(number), bHalo: bNewestFirst && place === 0 }),
    Codes(history) {
      const spins = SpinRoad(history);
      // The cut comes before the reversal, so that the newest spins are the ones kept: 9 columns
      // of 6 rows hold the last 54. `slice` also makes the copy that `reverse` then changes in
      // place, leaving `spins` as it was.
      return bNewestFirst ? spins.slice(-columns * rows).reverse() : spins;
    },
  });

/** A number with how often it came up. */
export const CountedNumber = ({ area, count }: NumberCount) => (
  <span class="points_item">
    <RouletteNumber number={area} />
    <span class="times">
      {count}
      <Text id={6310} />
    </span>
  </span>
);

/** The six most and the six least frequent numbers of the whole record. */
export function HotAndCold(): Board {
  // Both boxes are created once per board and stay in its element; each `Draw` fills them anew.
  const hot = <div class="hot_points" />;
  const cold = <div class="cold_points" />;
  return {
    element: (
      <div class="hot-and-cold">
        <Icon name="flame" class="tone-red" />
        <Text id="numbers_hot" class="sr" />
        {hot}
        <Icon name="frost" class="tone-blue" />
        <Text id="numbers_cold" class="sr" />
        {cold}
      </div>
    ),
    Draw(history) {
      const ranked = RankNumbers(SpinRoad(history));
      Fill(hot, ranked.slice(0, RANKED).map(CountedNumber));
      // The tail keeps the order of the ranking, so the rarest number stands last. In a ranking of
      // fewer than twelve entries the two slices would overlap.
      Fill(cold, ranked.slice(-RANKED).map(CountedNumber));
    },
  };
}

/**
 * The order here is also the order of the rates and of the `section` counters.
 */
const pairs: [Trait, Trait][] = [
  ['red', 'black'],
  ['big', 'small'],
  ['odd', 'even'],
];

/** Each trait's share of its pair, in which zeros have no part. */
export const SpinRates = (): Board =>
  Figures(
    pairs.flatMap((pair) => {
      // Both traits of a pair share this divisor. With 12 red, 8 black and 1 zero, red is measured
      // against 20, not 21.
      const Both = Count(...pair.map((trait) => `${trait}Count`));
      return pair.map((trait) => TraitFigure(trait, `${trait}Rate`, AsPercent(ShareOf(Count(`${trait}Count`), Both))));
    }),
    undefined,
    'spin-rates',
  );

function SpinBoard(view: BoardView): Board {
  // Columns for the views that show just the road, oldest number first. A view without an entry
  // falls through to the newest-first boards below.
  const roadOnly: Partial<Record<BoardView, number>> = { strip: 10, narrow: 10, wide: 32, [Ui.ClassicDesktop]: 19 };
  const columns = roadOnly[view];
  if (columns) return NumberRoad(columns);
  if (view === 'plain') return NumberRoad(9, true);
  const shown = view === Ui.FullVideoDesktop ? 6 : 9;
  const statistics = Statistics([HotAndCold(), SpinRates()]);
  // `shown` is both the road's column count and its figure in `Beside`, so the two change
  // together: 6 against 9 in the full video desktop layout, otherwise 9 against 9.
  return Beside([NumberRoad(shown, true), shown], [statistics, 9]);
}

/**
 * Unlike `SpinRates`, this divides by the total count, so zeros lower the shares of red and black.
 * The label must follow the spread, or the trait's short mark would replace the word.
 */
const ColourShare = (trait: Trait, name: string) => ({
  ...TraitFigure(trait, name, AsPercent(ShareOf(Count(`${trait}Count`), Count('totalCount')))),
  label: traitTexts[trait].word,
});

/**
 * The `compact` colours go under the same names that `link` gives to odd, even and zero, so a name
 * alone does not tell the trait. `section` has no zero, because `pairs` has none.
 */
export const spinBoards: GameBoards = {
  Board: SpinBoard,
  counters: {
    link: (['odd', 'even', 'zero'] as const).map((trait) => ({
      ...TraitFigure(trait, `${trait}-box-no`),
      label: traitTexts[trait].word,
    })),
    compact: [
      ColourShare('black', 'odd-box-no'),
      ColourShare('red', 'even-box-no'),
      ColourShare('zero', 'zero-box-no'),
    ],
    section: pairs.flat().map((trait) => TraitFigure(trait, `${trait}Num`)),
  },
};
