/** Checks one value from outside and returns it typed; throws when it has another shape. */
export type Reader<T> = (value: unknown) => T;
type Fields = Record<string, Reader<unknown>>;

/** The record that `Shape` reads from `F`: the keys `K` are there, the others may be. */
export type Shaped<F extends Fields, K extends keyof F = never> = { [P in K]: ReturnType<F[P]> } & {
  [P in keyof F]?: ReturnType<F[P]>;
};

// The value is left out of the message: it may be a session id or a password.
function Refuse(expected: string): never {
  throw new TypeError(`expected ${expected}`);
}

export const IsRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const anything: Reader<unknown> = (value) => value;

function Figure(value: unknown): number | undefined {
  const figure = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof figure === 'number' && Number.isFinite(figure) ? figure : undefined;
}

/** A finite number; servers write some of them as decimal text. */
export const number: Reader<number> = (value) => Figure(value) ?? Refuse('a number');

export const text: Reader<string> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : Refuse('a text');

/** A switch that may come as true or false, or as 1 or 0, either of them also as text. */
export const flag: Reader<boolean> = (value) =>
  value === true ||
  value === 'true' ||
  (value !== false && value !== 'false' && (Figure(value) ?? Refuse('true or false')) !== 0);

export function ListOf<T>(item: Reader<T>): Reader<T[]> {
  return (value) => (Array.isArray(value) ? value.map((entry) => item(entry)) : Refuse('a list'));
}

/**
 * The entries of a record, without nulls, and without keys such as "constructor" that every map seems to have.
 * An empty record may come as an empty list.
 */
function Entries(value: unknown): [string, unknown][] {
  if (Array.isArray(value) && value.length === 0) return [];
  if (!IsRecord(value)) Refuse('a record');
  return Object.entries(value).filter(
    ([key, entry]) => entry !== null && entry !== undefined && !(key in Object.prototype),
  );
}

export function MapOf<T>(item: Reader<T>): Reader<Record<string, T>> {
  return (value) => Object.fromEntries(Entries(value).map(([key, entry]) => [key, item(entry)]));
}

/** Gives what `Read` gives, in a list. When that fails, the attempt throws or the list is empty. */
type Attempt = <T>(name: string, Read: () => T) => [T] | [];

const OrThrow: Attempt = (name, Read) => {
  try {
    return [Read()];
  } catch (error) {
    throw new TypeError(`${name}: ${(error as Error).message}`);
  }
};

const ShapeWith =
  (Try: Attempt) =>
  <F extends Fields, K extends keyof F & string = never>(
    fields: F,
    required: readonly K[] = [],
  ): Reader<Shaped<F, K>> =>
  (value) => {
    const record: Record<string, unknown> = {};
    for (const [key, entry] of Entries(value)) {
      const Read = (Object.hasOwn(fields, key) && fields[key]) || anything;
      const result = Try(key, () => Read(entry));
      if (result.length === 1) record[key] = result[0];
    }
    for (const key of required) if (!(key in record)) Refuse(`the key ${key}`);
    return record as Shaped<F, K>;
  };

/** A record whose known keys are checked. Other keys pass unread, and all keep their order. */
export const Shape = ShapeWith(OrThrow);

/** A record that has every one of `fields`. */
export function FullShape<F extends Fields>(fields: F): Reader<{ [P in keyof F]: ReturnType<F[P]> }> {
  return Shape(fields, Object.keys(fields)) as Reader<{ [P in keyof F]: ReturnType<F[P]> }>;
}

// The lenient readers are for what a server may send in shapes that we have not seen: they leave out the odd
// entry and keep the rest, since one table's bad key must not cost the player the whole lobby.

const reported = new Set<string>();

const OrNothing: Attempt = (name, Read) => {
  try {
    return [Read()];
  } catch (error) {
    const report = `Left out ${name}: ${(error as Error).message}`;
    if (!reported.has(report)) console.error(report);
    reported.add(report);
    return [];
  }
};

/** For lists in which an entry's position means nothing. */
export function LenientListOf<T>(item: Reader<T>): Reader<T[]> {
  return (value) => ListOf(anything)(value).flatMap((entry) => OrNothing('an entry', () => item(entry)));
}

/** A map whose keys count from 0 may come as a list. */
export function LenientMapOf<T>(item: Reader<T>): Reader<Record<string, T>> {
  return (value) =>
    Object.fromEntries(
      Entries(Array.isArray(value) ? { ...value } : value).flatMap(([key, entry]) =>
        OrNothing('an entry', () => [key, item(entry)] as const),
      ),
    );
}

export const LenientShape = ShapeWith(OrNothing);
