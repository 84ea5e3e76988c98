const MSB_CONV = 2 ** 32;

/**
 * AND for masks of up to 53 bits, where `&` would keep only the low 32. It is for whoever has to take roulette's area
 * ids apart: the client only compares whole ids.
 */
export function BitwiseAND(a: number, b: number): number {
  const high = Math.floor(a / MSB_CONV) & Math.floor(b / MSB_CONV);
  return high * MSB_CONV + ((a & b) >>> 0);
}

/** A whole number from 0 to n - 1. */
export const GetRandom = (n: number): number => Math.floor(Math.random() * n);

/** `count` different whole numbers from `min` to `max`, in drawing order. */
export function GetRandomArray(min: number, max: number, count: number): number[] {
  const size = max - min + 1;
  const drawn = new Set<number>();
  while (drawn.size < Math.min(count, size)) drawn.add(min + GetRandom(size));
  return [...drawn];
}

export const Clamp = (value: number, min: number, max: number): number => Math.min(max, Math.max(min, value));

/** The whole numbers from `first` to `last`, both included. */
export const Range = (first: number, last: number): number[] =>
  Array.from({ length: Math.max(0, last - first + 1) }, (_, index) => first + index);

/** The bettor count that is shown for a real one. */
export function InflateTheBetPeople(count: number): number {
  if (count > 40) return 5 * count - 40 + (count % 3);
  if (count > 30) return 4 * count - 30 + (count % 2);
  if (count > 20) return 3 * count - 20 + (count % 3);
  if (count > 10) return 2 * count - 10 + (count % 2);
  return Math.max(count || 0, 0);
}

/** The head count that is shown for a real number of people online or at a table. */
export const InflateOnlinePeople = (count: number): number => 2 * Math.trunc(count) + (count % 10);
