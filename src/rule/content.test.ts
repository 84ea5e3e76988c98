/*
 * Compares every language with the English rules by structure, so a translation may change words
 * but not sections, row counts, sample hands or odds.
 */
import { expect, test } from 'vitest';
import { languages } from '../texts/texts';
import type { Block, RuleContent } from './content';
import { contents } from './contents';
import { content as en } from './lang/en';

/** A block without its words: what is left must be the same in every language. */
function Skeleton(block: Block): unknown {
  // Odds written inside prose are kept, as in 1:0.95; a string without them gives null in both
  // languages.
  if (typeof block === 'string') return block.match(/1:\d+(\.\d+)?/g);
  if (Array.isArray(block)) return block.map(Skeleton);
  for (const row of block.rows) expect(row).toHaveLength(block.head.length);
  return block.rows.map((row) => row.map((cell) => (typeof cell === 'string' ? '' : cell)));
}

const Games = ({ games }: RuleContent) =>
  Object.entries(games).map(([id, sections]) => [
    id,
    sections.map(([topic, ...blocks]) => [topic, blocks.map(Skeleton)]),
  ]);

test.each(languages)('the rules in %s have the sections, rows and odds of the English ones', async (lang) => {
  const { content } = await contents[lang]();
  expect(Games(content)).toEqual(Games(en));
  // Notices are compared by ID alone, and the Chinese texts have one more.
  expect(content.notices.map(({ id }) => id)).toEqual(lang === 'cn' ? [98, 99] : [98]);
});
