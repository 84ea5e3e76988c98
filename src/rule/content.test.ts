import { expect, test } from 'vitest';
import type { Block, RuleContent } from './content';
import { content as cn } from './lang/cn';
import { content as en } from './lang/en';

/** A block without its words: what is left must be the same in every language. */
function Skeleton(block: Block): unknown {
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

test('the Chinese rules have the sections, rows and odds of the English ones', () => {
  expect(Games(cn)).toEqual(Games(en));
});
