import type { ServerData } from '../protocol/serverMessage';

/** The keys that a record `T` can take from a message as they are. */
export type SharedKey<T> = {
  [Key in keyof T & keyof ServerData]: NonNullable<ServerData[Key]> extends T[Key] ? Key : never;
}[keyof T & keyof ServerData];

/** Copies those of `keys` that the message carries. */
export function Copy<T extends object>(record: T, data: ServerData, keys: readonly SharedKey<T>[]): void {
  for (const key of keys) if (data[key] !== undefined) Object.assign(record, { [key]: data[key] });
}
