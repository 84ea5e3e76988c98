// Amounts are doubles on the wire. Every sum, difference and product goes through here,
// so that 0.1 + 0.2 is 0.3 wherever it is compared, sent or shown.

/** Drops the binary noise from the result of arithmetic on decimal amounts or odds. */
export function Exact(value: number): number {
  // A double holds 15 decimal digits; beyond six places a difference of large amounts is only noise.
  return Number(Number(value.toPrecision(15)).toFixed(6)) + 0;
}

export function Sum(amounts: Iterable<number>): number {
  let total = 0;
  for (const amount of amounts) total = Exact(total + amount);
  return total;
}

export const IsPositiveAmount = (amount: unknown): amount is number =>
  typeof amount === 'number' && Number.isFinite(amount) && amount > 0;
