// Fan tan and se die, whose result is a small count: of beads left over, or of red discs.

import { Disc } from '../art/Discs';
import { CountFanTan, fanTanResults } from '../games/fanTan';
import { FlatRoad, StreakRoad } from '../games/roadData';
import { CountSeDie, DecodeDiscSizeCode, DecodeDiscs, redDiscCounts, type SeDieRound } from '../games/seDie';
import { ParityOf } from '../games/traits';
import { Ui } from '../protocol/layouts';
import { Above, Beside, type Board, MarkRoad, type Painter, type Reader, RoundRoad } from './Board';
import { AsPercent, Count, type Figure, ShareOf } from './Figures';
import type { BoardView, GameBoards } from './gameBoards';
import { type Look, Mark, type Tone } from './marks';
import { TraitFigure, TraitLook } from './traitMarks';

/**
 * Turns the counts of fan tan and se die into beads, roads and counter figures. A look function
 * maps one count to a mark, and the same function serves the road, the figure labels and the
 * results, so a count has one colour wherever it shows. Readers take the flat or streak lists from
 * the history, and `MarkRoad` or `RoundRoad` lays them out. Each `Board` picks its columns by view
 * and joins several roads only where the shell has room.
 */
type CountLook = (count: number) => Look | undefined;

/**
 * The place in `tones` is the count itself. A count without a tone, such as 0 in fan tan or one
 * past the end, gives no look; fan tan's 3 gives a gold bead with 3 points.
 */
const Beads =
  (tones: readonly (Tone | undefined)[]): CountLook =>
  (count) => {
    const tone = tones[count];
    return tone && { shape: 'bead', tone, points: count };
  };

const Streaks =
  (key: string): Reader<number[][]> =>
  (history) =>
    StreakRoad(history, key);

const words = ['zero', 'one', 'two', 'three', 'four'];
/**
 * `Rounds(2)` reads `number2Count`; given several counts it reads the sum of their fields, which
 * serves as the whole in a share.
 */
const Rounds = (...counts: readonly number[]) => Count(...counts.map((count) => `number${count}Count`));

/** A count's bead, outside a road. */
export function CountBead(Look: CountLook, count: number): HTMLElement {
  const bead = <i />;
  Mark(bead, Look(count));
  return bead;
}

/**
 * The label is a function because an element can stand in only one place of the page: each call
 * makes a new bead.
 */
export const ResultFigure = (
  Look: CountLook,
  count: number,
  name: string,
  Value: Figure['Value'] = Rounds(count),
): Figure => ({ name, label: () => CountBead(Look, count), Value });

export const FanTanLook = Beads([undefined, 'black', 'green', 'gold', 'red']);

// Unlike the other games, fan tan has odd in red.
export const fanTanTones = { odd: 'red', even: 'blue' } as const;
export const FanTanParityLook = (result: number): Look => TraitLook(ParityOf(result), fanTanTones[ParityOf(result)]);

/**
 * `Look` changes only how a streak is drawn; the codes come from `dataArr2` either way.
 */
export const FanTanRoad = (columns: number, Look: CountLook = FanTanLook): Board =>
  MarkRoad({ columns, Codes: Streaks('dataArr2'), Look });

const fanTanColumns: Record<BoardView, number> = {
  strip: 10,
  narrow: 8,
  wide: 27,
  plain: 8,
  [Ui.ClassicDesktop]: 20,
  [Ui.CardsPhone]: 8,
  [Ui.CardsDesktop]: 10,
  [Ui.FullVideoPhone]: 8,
  [Ui.FullVideoDesktop]: 6,
};

export const fanTanBoards: GameBoards = {
  Board(view) {
    const columns = fanTanColumns[view];
    if (typeof view === 'string' || view === Ui.ClassicDesktop) return FanTanRoad(columns);
    // The same streaks twice, as numbers and as odd or even, each at full `columns`: on
    // `CardsDesktop` that is two roads of 10.
    return Beside([FanTanRoad(columns), 1], [FanTanRoad(columns, FanTanParityLook), 1]);
  },
  counters: {
    link: fanTanResults.map((result) => ResultFigure(FanTanLook, result, `${words[result]}-box-no`)),
    compact: fanTanResults.map((result) => {
      // The whole is the sum of the results' own counters, not a total from the record, and the
      // percentage takes the place of the number.
      const Share = AsPercent(ShareOf(Rounds(result), Rounds(...fanTanResults)));
      return ResultFigure(FanTanLook, result, `${words[result]}_box_no`, Share);
    }),
    section: (['odd', 'even'] as const).map((trait) => ({
      ...TraitFigure(trait, `${trait}Num`, (history) => CountFanTan(history)[`${trait}Count`]),
      tone: fanTanTones[trait],
    })),
  },
  results: fanTanResults.map((result) => ResultFigure(FanTanLook, result, `num${result}Num`)),
};

/**
 * Unlike fan tan, se die has a result of 0, so the first place holds a tone.
 */
export const SeDieLook = Beads(['black', 'blue', 'green', 'gold', 'red']);

function SeDieSizeLook(code: number): Look {
  const { size, bTie } = DecodeDiscSizeCode(code);
  return { ...TraitLook(size), bTie };
}

/**
 * `streak` and `parity` read the same codes, while `size` has its own, which also carry a tie
 * flag. `satisfies` checks the entries but keeps their names, on which the type of `kind` in
 * `SeDieRoad` rests.
 */
const seDieRoads = {
  bead: { Codes: (history) => FlatRoad(history, 'dataArr1'), Look: SeDieLook },
  streak: { Codes: Streaks('dataArr2'), Look: SeDieLook },
  parity: { Codes: Streaks('dataArr2'), Look: (count) => TraitLook(ParityOf(count)) },
  size: { Codes: Streaks('dataArr3'), Look: SeDieSizeLook },
} satisfies Record<string, { Codes: Reader<number[] | number[][]>; Look: CountLook }>;

export const SeDieRoad = (kind: keyof typeof seDieRoads, columns: number): Board =>
  MarkRoad({ columns, ...seDieRoads[kind] });

/** A column a round: its four discs and its parity. */
export function DiscRoad(columns: number): Board {
  const DiscRow =
    (place: number): Painter<SeDieRound> =>
    (cell, { discs }) =>
      cell.append(<Disc side={discs[place] ?? 'white'} />);
  // A count that does not decode is dropped and takes no column. The rows are the four discs and,
  // last, the parity.
  return RoundRoad(
    (history) => FlatRoad(history, 'dataArr1').flatMap((count) => DecodeDiscs(count) ?? []),
    [...[0, 1, 2, 3].map(DiscRow), (cell, { parity }) => Mark(cell, TraitLook(parity))],
    { columns },
  );
}

/** The columns of the bead road and, where they show, of the streak road and of each road under that. */
const seDieColumns: Record<Exclude<BoardView, 'strip'>, [bead: number, streak?: number, under?: number]> = {
  narrow: [10],
  wide: [32],
  plain: [8],
  [Ui.ClassicDesktop]: [20],
  [Ui.CardsPhone]: [6, 20, 10],
  [Ui.CardsDesktop]: [10, 20, 10],
  [Ui.FullVideoPhone]: [6, 18, 9],
  [Ui.FullVideoDesktop]: [6, 16, 8],
};

export const seDieBoards: GameBoards = {
  Board(view) {
    // Must come first: `seDieColumns` has no entry for the strip.
    if (view === 'strip') return DiscRoad(6);
    const [bead, streak, under] = seDieColumns[view];
    // A view with one number, such as `narrow`, has the bead road alone.
    if (!streak || !under) return SeDieRoad('bead', bead);
    const traitRoads = Beside([SeDieRoad('parity', under), 1], [SeDieRoad('size', under), 1]);
    const streakRoads = Above([SeDieRoad('streak', streak), 1], [traitRoads, 1]);
    // The widths follow the columns: on `CardsDesktop` the bead road has 10 parts and the streak
    // roads 10 × 1.2 = 12.
    return Beside([SeDieRoad('bead', bead), bead], [streakRoads, under * 1.2]);
  },
  counters: {
    link: redDiscCounts.map((count) => ResultFigure(SeDieLook, count, `${words[count]}-box-no`)),
    compact: [],
    section: (['big', 'small', 'odd', 'even'] as const).map((trait) =>
      TraitFigure(trait, `${trait}Num`, (history) => CountSeDie(history)[`${trait}Count`]),
    ),
  },
  results: redDiscCounts.map((count) => ResultFigure(SeDieLook, count, `num${count}Num`)),
};
