import type { HistoryData, StreakColumns } from '../protocol/serverMessage';

// A road record's keys differ by game, so they are checked where they are read:
// a missing or misshapen road is empty and a missing counter is 0.

const IsCode = (value: unknown): value is number => typeof value === 'number';
export const Codes = (value: unknown): number[] => (Array.isArray(value) ? value.filter(IsCode) : []);

/** A copy of a road that is a plain list of codes. */
export const FlatRoad = (history: HistoryData | undefined, key: string): number[] => Codes(history?.[key]);

/** A copy of a road whose entries are texts of comma-separated fields. */
export function TextRoad(history: HistoryData | undefined, key: string): string[] {
  const road = history?.[key];
  return Array.isArray(road) ? road.filter((entry) => typeof entry === 'string') : [];
}

/** A copy of a road that is a list of streaks. */
export function StreakRoad(history: HistoryData | undefined, key: string): StreakColumns {
  const road = history?.[key];
  return Array.isArray(road) ? road.map(Codes).filter((streak) => streak.length > 0) : [];
}

export function Counter(history: HistoryData | undefined, key: string): number {
  const value = history?.[key];
  return IsCode(value) ? value : 0;
}

/** The streaks as they would be after one more code. Code 0 adds nothing. */
export function AddOneResultToArr2(streaks: StreakColumns, code: number): StreakColumns {
  if (code === 0) return [...streaks];
  const last = streaks.at(-1) ?? [];
  return (last.at(-1) ?? 0) & code ? [...streaks.slice(0, -1), [...last, code]] : [...streaks, [code]];
}
