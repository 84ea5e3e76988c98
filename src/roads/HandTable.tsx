/*
 * Draws a table of rounds, with a column of titles before them. `HandTable` reads the latest
 * rounds, turns titles and cells into one flat list, column after column, and passes it to the
 * batching helper, whose steps `InSteps` makes into a board. The rounds are read anew for each
 * drawing, and the grid element stays the same.
 */
import type { Child } from '../common/jsx';
import { Text } from '../common/Text';
import type { HandLabel } from '../games/hands';
import type { TextID } from '../texts/texts';
import { type Board, InSteps, Latest, type Reader, type RoundWindow } from './Board';
import { ReplaceInBatches } from './batches';
import type { Tone } from './marks';

export interface HandRow<Round> {
  title: TextID;
  tone: Tone;
  Content(round: Round): Child;
  Won?(round: Round): boolean;
}

export const HandWords = (label: HandLabel | undefined): Child => [
  label?.text !== undefined && <Text id={label.text} />,
  label?.detail !== undefined && <b>{label.detail}</b>,
  label?.unit !== undefined && <Text id={label.unit} />,
];

/** A row a hand and a column a round. A hand that won has the class `win`, and the newest round `on`. */
export function HandTable<Round>(Rounds: Reader<Round[]>, rows: HandRow<Round>[], shown: RoundWindow): Board {
  const grid = <div class="hand-table-grid" />;
  const Titles = () => rows.map(({ title, tone }) => <Text id={title} class={['hand-title', `mark-${tone}`]} />);
  const Cells = (round: Round, bNewest: boolean) =>
    rows.map((row) => (
      <span class={['hand-cell', `mark-${row.tone}`, row.Won?.(round) && 'win', bNewest && 'on']}>
        {row.Content(round)}
      </span>
    ));
  const element = (
    <div class="hand-table" style={{ '--columns': shown.columns, '--rows': rows.length }}>
      {grid}
    </div>
  );
  // One column more than the rounds take, for the titles: 20 columns and 3 rows make 63 places.
  return InSteps(element, (history) =>
    ReplaceInBatches(grid, (shown.columns + 1) * rows.length, () => {
      const rounds = Latest(Rounds(history), shown);
      // Of 5 rounds, oldest first, this is 4. Without rounds it is -1, and the titles stand alone.
      const newest = shown.bNewestFirst ? 0 : rounds.length - 1;
      return [...Titles(), ...rounds.flatMap((round, column) => Cells(round, column === newest))];
    }),
  );
}
