import { expect, test } from 'vitest';
import { type Lang, languages } from '../texts/texts';
import { ReadAmount } from './ReadAmount';

const pointGroups: Lang[] = ['vi', 'in', 'es'];
const commaGroups: Lang[] = ['cn', 'tw', 'en', 'th', 'ja', 'ko', 'hi', 'ms'];

test.each([
  ['250', 250],
  [' 20000 ', 20_000],
  ['1.5', 1.5],
  ['1,50', 1.5],
  ['1,234,567', 1_234_567],
  ['1.234.567', 1_234_567],
  ['1.500,00', 1500],
  ['1,500.00', 1500],
  ['1 500,5', 1500.5],
  ['1\u00a0500', 1500],
  ['20\u202f000', 20_000],
  ['1’500.50', 1500.5],
  ['1,00,000', 100_000],
  ['12,34,567.5', 1_234_567.5],
  ['２０，０００．５０', 20_000.5],
  ['๑๕๐๐', 1500],
  ['१,००,०००', 100_000],
])('%j is %d in every language', (text, amount) => {
  for (const lang of languages) expect(ReadAmount(text, lang), lang).toBe(amount);
});

test.each([
  ['20.000', 20_000, pointGroups],
  ['1,500', 1500, commaGroups],
  ['１，５００', 1500, commaGroups],
] as const)(
  '%j is %d where the language groups so, and in doubt elsewhere',
  (text, amount, groupers: readonly Lang[]) => {
    for (const lang of languages)
      expect(ReadAmount(text, lang), lang).toBe(groupers.includes(lang) ? amount : undefined);
  },
);

test.each([
  '',
  'abc',
  '-5',
  '80abc',
  '1e3',
  '10²',
  '0.500',
  '1.5000',
  '1,0000',
  '1,500,00',
  '1,234 567',
  '15 00',
  '1.',
  '1.00.000',
])('%j is no amount', (text) => {
  for (const lang of languages) expect(ReadAmount(text, lang), lang).toBeUndefined();
});
