// @vitest-environment happy-dom
import { describe, expect, it } from 'vitest';
import { Range } from '../common/numbers';
import { type Grid, historyController } from './historyController';

function Render(cell: HTMLElement, code: string | number, index: number) {
  cell.textContent = String(code);
  cell.dataset.index = String(index);
}

const Cells = (fragment: DocumentFragment) => [...fragment.querySelectorAll('i')];
const Indexes = (cells: HTMLElement[]) => cells.map((cell) => Number(cell.dataset.index));

/**
 * Each letter of `road` is a code and each space starts a new streak. An empty `road` still gives
 * one empty streak, which the placement filters out, so no cells come back.
 */
function Streaks(road: string, columns: number, more?: Partial<Grid<string>>) {
  const streaks = road.split(' ').map((streak) => [...streak]);
  return Cells(historyController.GetHistoryFragment2(streaks, { columns, rows: 6, Render, ...more }));
}

/** The rows from top to bottom, with a dot for an empty cell. */
function Picture(cells: HTMLElement[]): string {
  const rows: string[][] = [];
  for (const cell of cells) {
    // `gridArea` counts lines from 1, so '4 / 2' becomes row 3, column 1.
    const [row = 0, column = 0] = cell.style.gridArea.split('/').map((line) => Number(line) - 1);
    const line = rows[row] ?? [];
    // Appending instead of assigning makes two codes in one cell show up as two letters, so an
    // overlap breaks the expected picture.
    line[column] = (line[column] ?? '') + cell.textContent;
    rows[row] = line;
  }
  // `Array.from` also visits the holes of a sparse row, which `map` would skip. Empty cells after
  // a row's last code get no dot.
  return rows.map((line) => Array.from(line, (code) => code ?? '.').join('')).join(' ');
}

// In a grid of 3 by 6 the longest streak is 6 + 3 - 1 = 8 codes. Of 'B abcdefghijk' the B goes
// first, then the eleven letters lose their oldest three, so the first index is 4.
describe('streaks', () => {
  it.each([
    ['nothing', '', 5, '', undefined],
    ['a tail over a tail', 'BBBBBBBB P bbbbbbb', 5, 'BPb B.b B.b B.b B.bbb BBB', 0],
    [
      'tails nested up to the top row',
      'aaaaaaaa bbbbbbb cccccc ddddd eeee fff ggg h',
      12,
      'abcdefffgh abcdeee.g abcddd..g abccc abbb aaa',
      0,
    ],
    ['the longest streak that fits', 'BBBBBBBB', 3, 'B B B B B BBB', 0],
    ['the newest end of a streak too long for the grid', 'B abcdefghijk', 3, 'd e f g h ijk', 4],
    ['what follows such a streak', 'B PPPPPPPPPPPP B', 4, 'PB P P P P PPPP', 4],
    ['a tail that pushes old streaks out', 'BB PPP B PPPPPPPPP', 5, 'BP .P .P .P .P .PPPP', 5],
    ['a streak more than there are columns', 'a b c d', 3, 'bcd', 1],
  ])('lays %s', (_, road, columns, picture, firstIndex) => {
    const cells = Streaks(road, columns);
    expect(Picture(cells)).toBe(picture);
    expect(Indexes(cells)[0]).toBe(firstIndex);
  });

  // With all four streaks, the b tail runs along row 0 to the last column and leaves none for c.
  // Without the a streak, b goes down two rows and its tail takes row 1.
  it('drops the oldest streak when a tail along the top row uses up the columns', () => {
    expect(Picture(Streaks('aaa bbb c d', 4, { rows: 2 }))).toBe('bcd bb');
  });

  // The star at index 1 stands for two further rounds, so the code after it has index 4, whether
  // or not the star itself is drawn.
  it('counts the rounds folded into dropped codes and into placed ones', () => {
    const Folded = (code: string) => (code === '*' ? 2 : 0);
    expect(Indexes(Streaks('B* P B P BB', 3, { Folded }))).toEqual([5, 6, 7, 8]);
    expect(Indexes(Streaks('B* P', 3, { Folded }))).toEqual([0, 1, 4]);
  });

  it('marks only the newest code of a preview', () => {
    const marked = Streaks('BB Px', 5, { bAsk: true }).filter((cell) => cell.classList.contains('historyAsk'));
    expect(marked.map((cell) => cell.textContent)).toEqual(['x']);
  });
});

describe('flat lists', () => {
  // 16 codes on 2 x 6 are 4 too many, but a whole column of 6 goes. The 10 left end in the second
  // column's fourth row, '4 / 2'. A single column or a single row drops just the surplus.
  it.each([
    [16, 2, 6, 6, '4 / 2'],
    [13, 2, 6, 6, '1 / 2'],
    [12, 2, 6, 0, '6 / 2'],
    [16, 1, 6, 10, '6 / 1'],
    [16, 5, 1, 11, '1 / 5'],
  ])('%i codes on %i x %i start at index %i and end at %s', (count, columns, rows, first, last) => {
    // Each code equals its own index, so text and index must agree in the first cell.
    const cells = Cells(historyController.GetHistoryFragment1(Range(0, count - 1), { columns, rows, Render }));
    expect(Indexes(cells)).toEqual(Range(first, count - 1));
    expect(cells[0]?.textContent).toBe(String(first));
    expect(cells.at(-1)?.style.gridArea).toBe(last);
  });
});
