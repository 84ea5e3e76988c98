import { Exact, IsPositiveAmount } from '../src/common/money';

/** The server counts money in whole hundredths; the wire carries amounts. */
export type Cents = number;

export const Amount = (cents: Cents): number => cents / 100;

/** The hundredths of an amount that a client names, or nothing unless they are a positive whole number. */
export function ReadCents(amount: unknown): Cents | undefined {
  const cents = IsPositiveAmount(amount) ? Exact(amount * 100) : 0;
  return Number.isSafeInteger(cents) && cents > 0 ? cents : undefined;
}

/** What a stake returns; the house keeps the fraction of a hundredth. */
export const Times = (cents: Cents, multiple: number): Cents => Math.floor(Exact(cents * multiple));
