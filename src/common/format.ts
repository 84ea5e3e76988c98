import { Exact } from './money';

/** A number with thousands grouped, at a fixed number of decimals or, for -1, with those it has. */
export function format(value: number, decimals = -1, groupSize = 3, separator = ',', point = '.'): string {
  const figure = decimals === -1 ? String(Exact(value)) : value.toFixed(Math.max(0, Math.trunc(decimals)));
  const [whole = '', fraction] = figure.split('.');
  const grouped = whole.replace(new RegExp(`\\d(?=(\\d{${groupSize}})+$)`, 'g'), (digit) => digit + separator);
  return fraction === undefined ? grouped : grouped + point + fraction;
}

/** Puts `values` in the places "{0}", "{1}", ... */
export function Format(template: string, values?: readonly unknown[] | null): string {
  return (values ?? []).reduce<string>(
    (result, value, index) => result.replace(`{${index}}`, () => String(value)),
    template,
  );
}

export function PadLeft(value: number | string, width: number): string {
  let figure = String(value);
  while (figure.length > width && figure.startsWith('0')) figure = figure.slice(1);
  return figure.padStart(width, '0');
}

/** Rounds to `decimals` places, halves upward. */
export function FormatFloat(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  return Math.round(Exact(value * scale)) / scale;
}

const magnitudes = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

/** 1500 as "2K", or as "1.5K" with a decimal. */
export function AbbreviateNumber(value: number, decimals = 0): string {
  if (!Number.isFinite(value)) return '';
  const [unit, suffix] = magnitudes.find(([size]) => value >= size) ?? [1, ''];
  return FormatFloat(value / unit, decimals) + suffix;
}

/** Cuts a text to a display width in which a Chinese character counts twice. */
export function AbbreviateText(text: string, width: number): string {
  let used = 0;
  let length = 0;
  for (; length < text.length && used < width; length++) {
    const unit = text.charCodeAt(length);
    used += unit >= 0x4e00 && unit <= 0x9fa5 ? 2 : 1;
  }
  return text.slice(0, length) + (used === width && length < text.length ? '...' : '');
}
