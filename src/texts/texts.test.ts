/*
 * Holds the translations against the English texts: first the marks inside each text, then which
 * message rows are still in English.
 */
import { expect, test } from 'vitest';
import { catalogues } from './catalogues';
import { GetMessageTable } from './messageTables';
import { languages } from './texts';

/** What no translation may lose: the placeholders, in any order, the odds and the line breaks. */
const Marks = (texts: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(texts).map(([id, words]) => [id, words.match(/\{\d+\}|1:\d+(\.\d+)?|\n/g)?.sort() ?? []]),
  );

test.each(languages)('the texts and messages in %s have the placeholders of the English ones', (lang) => {
  // The ids are compared along with their marks, so a missing or extra id fails too.
  expect(Marks(catalogues[lang])).toEqual(Marks(catalogues.en));
  expect(Marks(GetMessageTable(lang))).toEqual({
    ...Marks(GetMessageTable('en')),
    ...(lang === 'cn' && { 10026: [] }),
  });
});

test.each([
  ['tw', [0]],
  ['ko', [0, 8, 20, 21, 22, 10027, 10035]],
  ['th', [0, 6, 8, 20, 21, 22, 10027, 10035]],
  ['vi', [0, 6, 8, 20, 21, 22, 10027, 10035]],
] as const)('the messages in %s are English in the rows %j alone', (lang, ids) => {
  const en = GetMessageTable('en');
  const same = Object.entries(GetMessageTable(lang)).filter(([id, words]) => words === en[Number(id)]);
  // Number-like keys are listed in ascending order, so `ids` must ascend. Translating a row means
  // taking its number out of the list.
  expect(same.map(([id]) => Number(id))).toEqual(ids);
});
