// Where the codes of a road lie on a grid. Column 0 is the oldest side.

export interface Place {
  column: number;
  row: number;
}

/** The places of the newest codes, oldest first. The codes before them did not fit. */
export type Placement = Place[];

/** Column by column. A grid loses whole columns, so that every code keeps its row; a single line loses single codes. */
export function PlaceFlat(count: number, columns: number, rows: number): Placement {
  const step = columns === 1 ? 1 : rows;
  const dropped = Math.ceil(Math.max(0, count - columns * rows) / step) * step;
  return Array.from({ length: Math.max(0, count - dropped) }, (_, index) => ({
    column: Math.floor(index / rows),
    row: index % rows,
  }));
}

/** The placement of all the streaks, or else how many of the oldest must go before the next try. */
function TryStreaks(lengths: readonly number[], columns: number, rows: number): Placement | number {
  const places: Placement = [];
  // For each column that tails run through, the row of the highest.
  const floors: number[] = [];
  let column = 0;
  for (const [index, whole] of lengths.entries()) {
    if (column >= columns) return 1;
    // A streak that outgrows the whole grid shows its newest end.
    const length = index === 0 ? Math.min(whole, rows + columns - 1) : whole;
    const depth = Math.min(length, floors[column] ?? rows);
    const end = column + length - depth;
    if (end >= columns) return Math.min(index, end - columns + 1);
    for (let row = 0; row < depth; row++) places.push({ column, row });
    for (let tail = column + 1; tail <= end; tail++) {
      places.push({ column: tail, row: depth - 1 });
      floors[tail] = depth - 1;
    }
    column = (depth === 1 ? end : column) + 1;
  }
  return places;
}

/** A streak to a column. One that meets the bottom or an earlier tail turns right along its row. */
export function PlaceStreaks(streaks: readonly (readonly unknown[])[], columns: number, rows: number): Placement {
  const lengths = streaks.map((streak) => streak.length).filter((length) => length > 0);
  let first = Math.max(0, lengths.length - columns);
  for (;;) {
    const outcome = TryStreaks(lengths.slice(first), columns, rows);
    if (typeof outcome !== 'number') return outcome;
    first += outcome;
  }
}
