// Sic bo and fish shrimp crab.

import { Die, PictureDie } from '../art/Die';
import { Range } from '../common/numbers';
import { CountDice, type DiceRound, DiceRounds, type DiceStatistics, dieFaces } from '../games/dice';
import { Ui } from '../protocol/layouts';
import {
  Beside,
  type Board,
  InSteps,
  type Painter,
  type Reader,
  RoundRoad,
  type RoundWindow,
  Statistics,
  StepsOf,
} from './Board';
import { Count, type Figure, Figures } from './Figures';
import type { BoardView, GameBoards } from './gameBoards';
import { Mark } from './marks';
import { TraitFigure, TraitLook } from './traitMarks';

/**
 * Builds the boards of the two dice games, which differ in the drawing of a die, the details on
 * the strip and the source of the triple count. A round road gives each round a column, with its
 * dice on top and the chosen details below. The larger shells put statistics beside it, whose
 * figures all read one shared count that is renewed at the start of each drawing.
 */
type Face = typeof Die;

const details = {
  sum: (cell, { sum }) => cell.append(<b>{sum}</b>),
  size: (cell, { size }) => Mark(cell, TraitLook(size)),
  parity: (cell, { parity }) => Mark(cell, TraitLook(parity)),
} satisfies Record<string, Painter<DiceRound>>;

export type RoundDetail = keyof typeof details;

/** A column a round: its three dice, and under them the details named. */
export function DiceRoundRoad(Face: Face, shown: readonly RoundDetail[], rounds: RoundWindow): Board {
  const DieRow =
    (die: number): Painter<DiceRound> =>
    (cell, { faces }) =>
      cell.append(<Face face={faces[die]} />);
  // The order of `shown` is the order of the rows under the dice, so `['sum', 'size']` makes five
  // rows.
  return RoundRoad(DiceRounds, [...[0, 1, 2].map(DieRow), ...shown.map((detail) => details[detail])], rounds);
}

/** How often each face came up. */
export const FaceFigures = (Face: Face, Counts: Reader<DiceStatistics> = CountDice): Figure[] =>
  dieFaces.map((face) => ({
    name: `dice${face}Count`,
    label: () => <Face face={face} />,
    Value: (history) => Counts(history).dtFaceCount.get(face) ?? 0,
  }));

/** How often each face and each sum from 4 to 17 came up. */
export function DiceCounts(Face: Face): Board {
  // An empty count, so that the figures have something to read before the first drawing.
  let counts: DiceStatistics = CountDice(undefined);
  const SumCount = (sum: number): Figure => ({
    name: `sum${sum}Count`,
    label: () => String(sum),
    tone: sum > 10 ? 'red' : 'blue',
    Value: () => counts.dtSumCount.get(sum) ?? 0,
  });
  // The lines part where the tone changes: sums 4 to 10 are blue, 11 to 17 red. The faces read the
  // shared `counts` too, so a record is counted once and not for each figure.
  const lines = [FaceFigures(Face, () => counts), Range(4, 10).map(SumCount), Range(11, 17).map(SumCount)];
  const board = Statistics(lines.map((line) => Figures(line)));
  return InSteps(board.element, (history) => {
    // Must come before the steps are made, since the figures read `counts` and not the history
    // they are given; otherwise they could show the previous record.
    counts = CountDice(history);
    return StepsOf(board, history);
  });
}

/**
 * A view listed here gets only dice, sum and size, oldest round first and without statistics.
 */
const linkRounds: Partial<Record<BoardView, number>> = { narrow: 7, wide: 18, [Ui.ClassicDesktop]: 14 };
const traits = (['big', 'small', 'odd', 'even'] as const).map((trait) => TraitFigure(trait, `${trait}-box-no`));

function DiceBoards(Face: Face, stripDetails: RoundDetail[], Triples: Figure['Value']): GameBoards {
  return {
    Board(view) {
      if (view === 'strip') return DiceRoundRoad(Face, stripDetails, { columns: 6 });
      const rounds = linkRounds[view];
      if (rounds) return DiceRoundRoad(Face, ['sum', 'size'], { columns: rounds });
      const columns = view === Ui.CardsDesktop ? 15 : 10;
      // Parity joins the rows here, and the newest round comes first.
      const road = DiceRoundRoad(Face, ['sum', 'size', 'parity'], { columns, bNewestFirst: true });
      // The road's share of the width is its number of columns: 15 to 9 on `CardsDesktop`, 10 to
      // 8.5 in the other shells.
      return view === 'plain' ? road : Beside([road, columns], [DiceCounts(Face), view === Ui.CardsDesktop ? 9 : 8.5]);
    },
    counters: { link: traits, compact: [], section: [...traits, TraitFigure('triple', 'tripleNum', Triples)] },
  };
}

export const sicBoBoards = DiceBoards(Die, ['size', 'parity'], Count('tripleCount'));
/**
 * Counts the triples from the rounds themselves and ignores the record's `tripleCount`, which sic
 * bo reads.
 */
export const fishShrimpCrabBoards = DiceBoards(PictureDie, ['sum'], (history) => CountDice(history).tripleCount);
