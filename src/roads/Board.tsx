import { Range } from '../common/numbers';
import type { HistoryData } from '../protocol/serverMessage';
import { PathRoad, type PathRoadOptions } from './PathRoad';
import { Road } from './Road';

/** Anything that shows a table's road record. Its element fills the box that it is given. */
export interface Board {
  readonly element: HTMLElement;
  Draw(history: HistoryData | undefined): void;
  /** `Draw` in several steps, for a caller that spreads them over frames. */
  Steps?(history: HistoryData | undefined): (() => void)[];
}

export const StepsOf = (board: Board, history: HistoryData | undefined): (() => void)[] =>
  board.Steps?.(history) ?? [() => board.Draw(history)];

export type Reader<T> = (history: HistoryData | undefined) => T;

/** A board whose `Draw` is all its steps at once. */
export const InSteps = (element: HTMLElement, Steps: Reader<(() => void)[]>): Board => ({
  element,
  Steps,
  Draw(history) {
    for (const Step of Steps(history)) Step();
  },
});

/** Several boards in one element. */
export function Group(boards: readonly Board[], element: HTMLElement): Board {
  element.append(...boards.map((board) => board.element));
  return {
    element,
    Draw(history) {
      for (const board of boards) board.Draw(history);
    },
  };
}

type Part = readonly [board: Board, weight: number];

const Split = (direction: 'columns' | 'rows', parts: Part[]): Board => ({
  Steps: (history) => parts.flatMap(([board]) => StepsOf(board, history)),
  ...Group(
    parts.map(([board]) => board),
    <div
      class="board-split"
      style={{ [`grid-template-${direction}`]: parts.map(([, weight]) => `minmax(0, ${weight}fr)`).join(' ') }}
    />,
  ),
});

export const Beside = (...parts: Part[]): Board => Split('columns', parts);
export const Above = (...parts: Part[]): Board => Split('rows', parts);

/** Lines of figures beside a road. Each joins the page with its first drawing, so that no step lays out them all. */
export function Statistics(lines: readonly Board[]): Board {
  const element = <div class="board-statistics" />;
  return InSteps(element, (history) =>
    lines.map((line) => () => {
      line.Draw(history);
      if (!line.element.parentNode) element.append(line.element);
    }),
  );
}

/** A road with one mark a code. */
export function MarkRoad({ Codes, ...options }: PathRoadOptions & { Codes: Reader<number[] | number[][]> }): Board {
  const road = new PathRoad(options);
  return { element: road.element, Draw: (history) => road.Draw(Codes(history)) };
}

export interface RoundWindow {
  /** How many of the latest rounds are shown. */
  columns: number;
  bNewestFirst?: boolean;
}

export function Latest<Round>(rounds: readonly Round[], { columns, bNewestFirst }: RoundWindow): Round[] {
  const latest = rounds.slice(-columns);
  return bNewestFirst ? latest.reverse() : latest;
}

export type Painter<Round> = (cell: HTMLElement, round: Round) => void;

/** A road with one column a round and one painter a row. The newest round's cells have the class `on`. */
export function RoundRoad<Round>(Rounds: Reader<Round[]>, rows: Painter<Round>[], shown: RoundWindow): Board {
  let rounds: Round[] = [];
  const road = new Road({
    columns: shown.columns,
    rows: rows.length,
    class: 'round-road',
    Render(cell, place) {
      const column = Math.floor(place / rows.length);
      const round = rounds[column];
      if (round !== undefined) rows[place % rows.length]?.(cell, round);
      cell.classList.toggle('on', column === (shown.bNewestFirst ? 0 : rounds.length - 1));
    },
  });
  return InSteps(road.element, (history) => {
    rounds = Latest(Rounds(history), shown);
    return road.Steps(Range(0, rounds.length * rows.length - 1));
  });
}
