import type { ClassValue } from '../common/jsx';
import { Range } from '../common/numbers';
import type { HistoryData } from '../protocol/serverMessage';
import { type Look, Mark } from './marks';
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

interface MarkRoadOptions {
  columns: number;
  rows?: number;
  Codes: Reader<number[] | number[][]>;
  Look(code: number): Look | undefined;
  class?: ClassValue;
}

/** A road with one mark a code. */
export function MarkRoad({ Codes, Look, ...grid }: MarkRoadOptions): Board {
  const road = new Road({ ...grid, Render: (cell, code) => Mark(cell, Look(code)) });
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
  return {
    element: road.element,
    Draw(history) {
      rounds = Latest(Rounds(history), shown);
      road.Draw(Range(0, rounds.length * rows.length - 1));
    },
  };
}
