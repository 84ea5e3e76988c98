import type { TextID } from '../texts/texts';
import { type Card, type CardCode, DecodeCard } from './cards';

/** The name of a hand: the words of `text`, then `detail`, then the words of `unit`. Any of them may be absent. */
export interface HandLabel {
  text?: TextID;
  detail?: string;
  unit?: TextID;
}

/** The places of a hand. One that is not dealt yet is empty. */
export type DealtHand = readonly (CardCode | undefined)[];

/** What lies in the given card areas of a table's `dtCard`. */
export const HandAt = (dtCard: Readonly<Record<number, CardCode>> | undefined, areas: readonly number[]): DealtHand =>
  areas.map((area) => dtCard?.[area]);

/** The cards of a hand of `size`, or nothing while one of them is missing. */
export function WholeHand(hand: DealtHand, size: number): Card[] | undefined {
  const cards = hand.map(DecodeCard).filter((card) => card !== undefined);
  return hand.length === size && cards.length === size ? cards : undefined;
}

export const IsFaceCard = (card: Card): boolean => card.rank > 10;

/** A round without a result has -1. */
export const IsResult = (code: number | undefined): code is number =>
  code !== undefined && Number.isSafeInteger(code) && code >= 0;

/** The digit of `code` in the given base at `place`, counted from the right from 0. */
export const DigitAt = (code: number, base: number, place: number): number => Math.floor(code / base ** place) % base;

/** Reads "b:1,13;p1:22,30" in its order. A code that is 0 or no number is dropped. */
export function ReadHandList(list: unknown): [key: string, codes: CardCode[]][] {
  if (typeof list !== 'string' || list === '') return [];
  return list.split(';').map((piece) => {
    const [key = '', codes = ''] = piece.split(':');
    return [key, codes.split(',').map(Number).filter(Boolean)];
  });
}
