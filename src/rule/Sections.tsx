/*
 * Turns the sections of a rule text into elements. Sections draws the headings and passes the
 * blocks to BlockContent, which makes a paragraph, a list or a table; RuleTable in turn leaves its
 * body cells to CellContent.
 */
import { Card } from '../art/Card';
import { PaiGowTile, ThisBarTile } from '../art/Tiles';
import type { Child } from '../common/jsx';
import { Text } from '../common/Text';
import { type Block, type Cell, englishTopics, type RuleContent, type Section, type Table } from './content';

const dtArt = { card: Card, domino: PaiGowTile, tile: ThisBarTile };

/**
 * The type of the cell decides its look: 8 becomes a bold 1:8, a string stays as it is, and an
 * object is either a shared text or a hand drawn from its codes.
 */
function CellContent(cell: Cell): Child {
  if (typeof cell === 'string') return cell;
  if (typeof cell === 'number') return <b>1:{cell}</b>;
  if ('text' in cell) return <Text id={cell.text} />;
  const Art = dtArt[cell.art];
  return (
    <span class="hand">
      {cell.codes.map((code) => (
        <Art code={code} />
      ))}
    </span>
  );
}

/**
 * If the second of three columns holds a number in some row, the second and third columns get the
 * class, including their cells with words.
 */
function RuleTable({ head, rows }: Table) {
  // The first column with odds, and those after it, are set to the right.
  const columnClasses = head.map(
    (_, column) => rows.some((row) => row.slice(0, column + 1).some((cell) => typeof cell === 'number')) && 'odds',
  );
  return (
    <table class={head.length === 2 && 'narrow'}>
      <thead>
        <tr>
          {head.map((title, column) => (
            <th class={columnClasses[column]}>{title}</th>
          ))}
        </tr>
      </thead>
      <tbody>
        {rows.map((row) => (
          <tr>
            {row.map((cell, column) => (
              <td class={columnClasses[column]}>{CellContent(cell)}</td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  );
}

function BlockContent(block: Block): Child {
  if (typeof block === 'string') return <p>{block}</p>;
  if (!Array.isArray(block)) return <RuleTable {...block} />;
  return (
    <ul>
      {block.map((item) => (
        <li>{item}</li>
      ))}
    </ul>
  );
}

/**
 * The English subtitle is left out where the title already equals it.
 */
export function Sections({ sections, content }: { sections: readonly Section[]; content: RuleContent }) {
  return (
    <div>
      {sections.map(([topic, ...blocks]) => (
        <section>
          <h2>
            {content.topics[topic]}
            {content.topics[topic] !== englishTopics[topic] && <small lang="en">{englishTopics[topic]}</small>}
          </h2>
          {blocks.map(BlockContent)}
        </section>
      ))}
    </div>
  );
}
