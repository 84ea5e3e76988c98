import { PlaceFlat, type Placement, PlaceStreaks } from './placement';

/** Draws one code into its cell. `index` is the code's place in the whole road, dropped codes included. */
export type HistoryItemRenderer<Code = number> = (cell: HTMLElement, code: Code, index: number) => void;

export interface Grid<Code> {
  columns: number;
  rows: number;
  Render: HistoryItemRenderer<Code>;
  /** How many further rounds a code stands for, such as ties folded into it. Later indexes are that much higher. */
  Folded?: (code: Code, index: number) => number;
  /** The newest code is a preview: its cell gets the class `historyAsk`. */
  bAsk?: boolean;
}

function BuildCells<Code>(codes: readonly Code[], places: Placement, grid: Grid<Code>): DocumentFragment {
  const cells = document.createDocumentFragment();
  const dropped = codes.length - places.length;
  let index = 0;
  for (const [position, code] of codes.entries()) {
    const place = position < dropped ? undefined : places[position - dropped];
    if (place) {
      const cell = document.createElement('i');
      cell.style.gridArea = `${place.row + 1} / ${place.column + 1}`;
      grid.Render(cell, code, index);
      cells.append(cell);
    }
    index += 1 + (grid.Folded?.(code, index) ?? 0);
  }
  if (grid.bAsk) cells.lastElementChild?.classList.add('historyAsk');
  return cells;
}

/** Both builders return one element per code that fits, oldest first, placed for a CSS grid. The input is left as it is. */
export const historyController = {
  /** A flat list of codes, oldest first. */
  GetHistoryFragment1<Code>(codes: readonly Code[], grid: Grid<Code>): DocumentFragment {
    return BuildCells(codes, PlaceFlat(codes.length, grid.columns, grid.rows), grid);
  },

  /** A list of streaks, oldest first. */
  GetHistoryFragment2<Code>(streaks: readonly (readonly Code[])[], grid: Grid<Code>): DocumentFragment {
    return BuildCells(streaks.flat(), PlaceStreaks(streaks, grid.columns, grid.rows), grid);
  },
};
