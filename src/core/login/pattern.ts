// The points of the pad are numbered 0 to 8, row by row.

export const SIDE = 3;
/** The fewest points of a pattern. */
export const pwdLength = 5;

export const Row = (point: number): number => Math.floor(point / SIDE);
export const Column = (point: number): number => point % SIDE;

/** The path after the finger has reached `point`. A point passed on the way joins it, or blocks it if already taken. */
export function ExtendPattern(path: readonly number[], point: number): readonly number[] {
  const last = path.at(-1);
  if (path.includes(point)) return path;
  if (last === undefined || (Row(last) + Row(point)) % 2 || (Column(last) + Column(point)) % 2) return [...path, point];
  const between = (last + point) / 2;
  return path.includes(between) ? path : [...path, between, point];
}

/** The form in which a pattern is stored and compared. */
export const PatternText = (path: readonly number[]): string =>
  JSON.stringify(path.map((point) => `${Row(point)}-${Column(point)}`));
