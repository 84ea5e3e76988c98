/** A small seeded generator (mulberry32): the same seed deals the same games. */
export class Random {
  constructor(private state: number) {}

  /** From 0 up to, but not including, 1. */
  Next(): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), this.state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }

  /** A whole number from `min` to `max`, both included. */
  Between(min: number, max: number): number {
    return min + Math.floor(this.Next() * (max - min + 1));
  }

  Pick<T>(items: readonly T[]): T {
    const item = items[this.Between(0, items.length - 1)];
    if (item === undefined) throw new RangeError('nothing to pick from');
    return item;
  }

  /** A generator of its own for each `key`, so that what one user draws does not change what another gets. */
  Fork(key: number): Random {
    return new Random(new Random(this.state ^ Math.imul(key, 0x9e3779b1)).Between(0, 2 ** 32 - 1));
  }
}
