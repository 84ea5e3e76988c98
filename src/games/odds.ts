import type { BetArea } from './types';

/** A multiple from a game's `dtOdds`, by default the winning one. Servers differ in the case of their keys. */
export function OddsOf(
  dtOdds: Readonly<Record<string, readonly number[]>> | undefined,
  key: string,
  index = 1,
): number | undefined {
  const entry =
    dtOdds?.[key] ?? Object.entries(dtOdds ?? {}).find(([name]) => name.toLowerCase() === key.toLowerCase())?.[1];
  return entry?.[index];
}

/** An area's entry in one of the tables of `printedOdds.ts`. */
export const OddsFor = ({ name }: BetArea, table: Readonly<Record<string, number>>): number | undefined => table[name];
