import { IsRecord } from '../../protocol/shape';

// The gateway leaves keys out, and writes a collection as a list or as a record as it pleases.
// These readers take what is there, so that one odd entry does not cost the player a whole table.

export const Fields = (value: unknown): Record<string, unknown> => (IsRecord(value) ? value : {});

export const Entries = (value: unknown): [key: string, value: unknown][] =>
  Object.entries(Array.isArray(value) ? value : Fields(value));

export const Items = (value: unknown): Record<string, unknown>[] =>
  Array.isArray(value) ? value.filter(IsRecord) : [];

export const Words = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** NaN for what is no number. */
export const Decimal = (value: unknown): number => Number.parseFloat(Words(value));

/** A game's entry of `TodayWirate`, in percent. A player who is not ranked yet gets words in its place. */
export const WinRate = (entry: unknown): number => Decimal(Fields(entry).winrate) || 0;

/** A series of requests of which only the newest counts. */
export class Newest {
  private serial = 0;

  /** Gives nothing when a later request has been made meanwhile. */
  async Of<T>(request: Promise<T>): Promise<T | undefined> {
    const serial = ++this.serial;
    const reply = await request;
    return serial === this.serial ? reply : undefined;
  }
}
