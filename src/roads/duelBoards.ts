// Golden flower and red black.

import { DecodeDuel, type DuelGame, type DuelRound, type DuelSide, type DuelWinner, winnerCodes } from '../games/duel';
import { goldenFlower } from '../games/goldenFlower';
import { redBlack } from '../games/redBlack';
import { FlatRoad, StreakRoad } from '../games/roadData';
import { Ui } from '../protocol/layouts';
import { Above, Beside, type Board, MarkRoad, type Reader } from './Board';
import { Count, type Figure, ShareOf } from './Figures';
import { type BoardView, Everywhere, type GameBoards } from './gameBoards';
import { type HandRow, HandTable, HandWords } from './HandTable';
import type { Look, Tone } from './marks';

/**
 * Draws the roads and counters of two games in which a red and a blue side meet and may tie.
 * Everything takes the `DuelGame` as a parameter, so tones, letters, labels and counter names come
 * from one place; red black shows its blue side in black. The big road reads the streaks in
 * `dataArr2`, while the hands and the line of winners both decode `dataArr1`.
 */
export const DuelTones = (game: DuelGame): Record<DuelWinner, Tone> => ({
  red: 'red',
  blue: game === redBlack ? 'black' : 'blue',
  tie: 'green',
});

const Label = (game: DuelGame, winner: DuelWinner) => (winner === 'tie' ? 337 : game.sideTexts[winner]);
/**
 * A tie, or a game without letters for its sides, falls back to the full label.
 */
export const DuelLetter = (game: DuelGame, winner: DuelWinner) =>
  (winner !== 'tie' && game.sideLetters?.[winner]) || Label(game, winner);
const Codes: Reader<number[]> = (history) => FlatRoad(history, 'dataArr1');

function DuelBigLook(game: DuelGame, code: number): Look | undefined {
  // The two lowest bits tell the side and the tie has a bit of its own, so a win with a tie still
  // finds its side and only adds `bTie`. A code with neither side gives no mark.
  const side = (['red', 'blue'] as const).find((each) => winnerCodes[each] === (code & 3));
  return side && { shape: 'ring', tone: DuelTones(game)[side], bTie: (code & winnerCodes.tie) !== 0 };
}

export const DuelBigRoad = (game: DuelGame, columns: number): Board =>
  MarkRoad({ columns, Codes: (history) => StreakRoad(history, 'dataArr2'), Look: (code) => DuelBigLook(game, code) });

/** The two hands of the latest rounds. */
export function DuelHandRoad(game: DuelGame, columns = 5): Board {
  const Row = (side: DuelSide): HandRow<DuelRound> => ({
    title: DuelLetter(game, side),
    tone: DuelTones(game)[side],
    Content: (round) => HandWords(game.RoadLabel(round[side])),
    // In a tie the winner is 'tie', so neither hand is marked.
    Won: (round) => round.winner === side,
  });
  // A code that does not decode is left out and takes no column.
  const Rounds: Reader<DuelRound[]> = (history) => Codes(history).flatMap((code) => DecodeDuel(code) ?? []);
  const board = HandTable(Rounds, [Row('blue'), Row('red')], { columns });
  board.element.classList.add('duel-hands');
  return board;
}

/** One line of the latest winners. */
export const DuelWinnerRoad = (game: DuelGame, columns: number): Board =>
  MarkRoad({
    columns,
    rows: 1,
    Codes,
    Look(code) {
      const winner = DecodeDuel(code)?.winner;
      return winner && { shape: 'bead', tone: DuelTones(game)[winner], text: DuelLetter(game, winner) };
    },
  });

/** The latest hands over a longer line of winners. */
export const DuelRounds = (game: DuelGame, hands: number, winners: number): Board =>
  Above([DuelHandRoad(game, hands), 6], [DuelWinnerRoad(game, winners), 1]);

/**
 * `name` is separate from `winner` because the two can differ: red black's blue side is named
 * 'black'.
 */
const Wins = (game: DuelGame, winner: DuelWinner, name: string): Figure => ({
  name: `${name}-box-total`,
  label: Label(game, winner),
  tone: DuelTones(game)[winner],
  Value: Count(game.counters[winner]),
});

/**
 * The views left out are those with room for more: golden flower adds its hands there, while red
 * black falls back to 20 columns.
 */
const bigRoadColumns: Partial<Record<BoardView, number>> = {
  strip: 10,
  narrow: 10,
  plain: 10,
  wide: 32,
  [Ui.ClassicDesktop]: 20,
};

export const goldenFlowerBoards: GameBoards = {
  Board(view) {
    const columns = bigRoadColumns[view];
    if (columns) return DuelBigRoad(goldenFlower, columns);
    // The big road takes 3 parts of the room and the rounds 5: five rounds of hands over a line of
    // 20 winners on `CardsDesktop`, or 14 in the other shells.
    return Beside(
      [DuelBigRoad(goldenFlower, 10), 3],
      [DuelRounds(goldenFlower, 5, view === Ui.CardsDesktop ? 20 : 14), 5],
    );
  },
  counters: Everywhere([
    Wins(goldenFlower, 'blue', 'dragon'),
    Wins(goldenFlower, 'red', 'phoenix'),
    Wins(goldenFlower, 'tie', 'tie'),
  ]),
};

/**
 * Winner and shown name, in the order of the link card. The other shells reverse a mapped copy, so
 * this list keeps its order.
 */
const redBlackSides = [
  ['red', 'red'],
  ['tie', 'tie'],
  ['blue', 'black'],
] as const;
/**
 * The sum of the three counters is the whole for each share. Before the first round it is 0, and
 * the 33 given to `ShareOf` shows instead.
 */
const AllRounds = Count(...Object.values(redBlack.counters));

export const redBlackBoards: GameBoards = {
  Board: (view) => DuelBigRoad(redBlack, bigRoadColumns[view] ?? 20),
  counters: {
    ...Everywhere(redBlackSides.map(([winner, name]) => Wins(redBlack, winner, name)).reverse()),
    link: redBlackSides.map(([winner, name]) => ({
      ...Wins(redBlack, winner, name),
      share: { name: `${name}-box`, Percent: ShareOf(Count(redBlack.counters[winner]), AllRounds, 33) },
    })),
  },
};
