// @vitest-environment happy-dom
import { describe, expect, it } from 'vitest';
import { Range } from '../common/numbers';
import type { HistoryData } from '../protocol/serverMessage';
import { StepsOf } from './Board';
import { boardsByGame } from './boardsByGame';
import { sicBoBoards } from './diceBoards';
import { Figures } from './Figures';
import type { BoardView, CardShell } from './gameBoards';

/**
 * Checks that the boards and counter lines in `boardsByGame` show the expected texts, marks and
 * classes for small hand-written records. `Drawn` builds a new board for a game and view, draws
 * one record and returns the elements that match a selector; a game without boards gives an empty
 * list instead of an error. Two more helpers reduce elements to their text or to the ID in their
 * `text_` class, so that expectations stay short. The counter cases run through one table, while
 * each board case writes its own record.
 */
function Drawn(gameID: number, view: BoardView, history: HistoryData, selector: string): HTMLElement[] {
  const board = boardsByGame[gameID]?.Board(view);
  board?.Draw(history);
  return [...(board?.element.querySelectorAll<HTMLElement>(selector) ?? [])];
}

const Texts = (elements: Element[]) => elements.map((element) => element.textContent);
const TextID = (element: Element | null) => /text_(\w+)/.exec(element?.className ?? '')?.[1] ?? '';

describe('counters', () => {
  // The first item of a row is its title, through `%s`. Each expected string is one figure: the
  // text ID of its label, then its number, its share or both.
  it.each<[string, number, CardShell, HistoryData, string[]]>([
    ['missing ones are 0', 101, 'section', {}, ['283 0', '286 0', '337 0']],
    [
      'poker shares round up, each by itself',
      117,
      'link',
      { totalCount: 8, bankerCount: 5, playerCount: 2, tieCount: 1 },
      ['283 5 63%', '286 2 25%', '337 1 13%'],
    ],
    ['red black names its own sides, and starts at thirds', 122, 'link', {}, ['319 0 33%', '337 0 33%', '336 0 33%']],
    ['so does its compact card', 122, 'compact', { redCount: 2, blackCount: 1 }, ['336 1', '337 0', '319 2']],
    [
      'roulette calls its colours black and red',
      103,
      'compact',
      { totalCount: 100, blackCount: 48, redCount: 50, zeroCount: 2, oddCount: 7 },
      ['117 48%', '118 50%', '119 2%'],
    ],
    [
      'pai gow shares are of the wins',
      112,
      'link',
      { totalCount: 20, player1WinCount: 1, player2WinCount: 2, player3WinCount: 5 },
      ['667 1 13%', '668 2 25%', '669 5 63%'],
    ],
    [
      'two red discs are even, but neither big nor small',
      108,
      'section',
      { number2Count: 4, number3Count: 1 },
      ['19 1', '20 0', '260 1', '261 4'],
    ],
    [
      'fish shrimp crab counts its triples itself',
      110,
      'section',
      { dataArr1: ['2,2,2', '2,2,5', '5,5,5'], tripleCount: 9 },
      ['19 0', '20 0', '260 0', '261 0', '262 2'],
    ],
  ])('%s', (_, gameID, shell, history, expected) => {
    const line = Figures(boardsByGame[gameID]?.counters[shell] ?? []);
    line.Draw(history);
    // Numbers sit in `b` and shares in `small`, so 5 bankers in 8 rounds read '283 5 63%'. The
    // shares 62.5, 25 and 12.5 round to 63, 25 and 13, which add up to 101.
    const Read = (figure: Element) =>
      [TextID(figure.firstElementChild), ...Texts([...figure.querySelectorAll('b, small')])].join(' ');
    expect([...line.element.children].map(Read)).toEqual(expected);
  });
});

describe('boards', () => {
  it('draw nothing, and throw nothing, for a record without roads or with misshapen ones', () => {
    const misshapen = { dataArr1: [null, 'x', -1.5, {}], dataArr2: 'x', dataArr3: [['x']], dataArr5: ['9,9', 4] };
    for (const gameID of Object.keys(boardsByGame).map(Number)) {
      // The digits are `Ui` shells and the words are the smaller views, so each game's choice of
      // layout runs through every branch.
      for (const view of ['strip', 'narrow', 'wide', 'plain', 3, 4, 6, 7, 8] as const) {
        expect(Drawn(gameID, view, {}, '.road path, .road-paper > i, .hand-cell')).toEqual([]);
        expect(() => Drawn(gameID, view, misshapen, '*')).not.toThrow();
      }
    }
  });

  it('show the newest spins first, and rank the numbers of the whole record', () => {
    // Seventy spins: 3 and 7 come up four times each, 10 to 36 twice, and the other numbers once.
    const history = { dataArr1: [7, 7, 7, 3, 3, 3, ...Range(0, 36), ...Range(10, 36)], redCount: 1, blackCount: 2 };
    // Of the 70 spins 54 show, newest first, which gives 36 down to 10 twice; the older 3s and 7s
    // are out of sight and still lead the ranking.
    expect(Texts(Drawn(103, 4, history, '.road text'))).toEqual([Range(10, 36).reverse().join('').repeat(2)]);
    // Exactly one `M`, starting in the first cell, means that only the newest spin has a halo.
    expect(Drawn(103, 4, history, '.stroke-halo')[0]?.getAttribute('d')).toMatch(/^M0.50 0.50[^M]*$/);
    expect(Texts(Drawn(103, 4, history, '.hot_points b')).join()).toBe('3,7,10,11,12,13');
    // Eight numbers came up once, and only six have room, so 0 and 1 drop out.
    expect(Texts(Drawn(103, 4, history, '.cold_points b')).join()).toBe('2,4,5,6,8,9');
    expect(Texts(Drawn(103, 4, history, '.spin-rates b')).join()).toBe('33%,67%,0%,0%,0%,0%');
  });

  it('put each mark, tie and pair of a big road in its cell', () => {
    // 5 is a red win (1) with a tie (4), and 18 a blue win (2) with a blue pair (16). The empty
    // streak takes no column, so 18 lands in the second.
    const paths = Drawn(101, 'plain', { dataArr2: [[1, 5], [], [18]] }, 'path');
    // Each mark starts a new subpath, so the coordinates after every `M` tell which cells hold
    // one.
    const Starts = (path: Element) => path.getAttribute('d')?.match(/(?<=M)[\d. ]+/g);
    expect(Object.fromEntries(paths.map((path) => [path.getAttribute('class'), Starts(path)]))).toMatchObject({
      'stroke-ring mark-red': ['0.50 0.50', '0.50 1.50'],
      'stroke-ring mark-blue': ['1.50 0.50'],
      'stroke-tie mark-green': ['0.16 1.84'],
      'stroke-pair mark-blue': ['1.79 0.79'],
    });
  });

  it('leave nothing of a longer record behind, even when its drawing was cut short', () => {
    const board = sicBoBoards.Board(3);
    const Rounds = (count: number, code: string) => ({ dataArr5: Range(1, count).map(() => code) });
    board.Draw(Rounds(14, '1,1,2,4,2,2'));
    // Runs only the first step of a second drawing and leaves the rest undone, as a list does when
    // a new record arrives midway.
    StepsOf(board, Rounds(14, '1,2,2,5,2,1'))[0]?.();
    board.Draw(Rounds(2, '1,2,4,7,2,1'));
    // Two sums for two rounds: any `b` left from the 14 earlier rounds would make this list
    // longer.
    expect(Texts([...board.element.querySelectorAll('b')])).toEqual(['7', '7']);
  });

  it('keep the dice in the order of their shell, under the marks that the server gave them', () => {
    // Each record is three dice, their sum, then a size and a parity code. The last one says big
    // and even for a sum of 7, to prove that the codes are used and not the sum.
    const history = { dataArr5: [...Range(1, 20).map(() => '1,1,2,4,2,2'), '3,3,3,9,0,0', '1,2,4,7,1,2'] };
    expect(Texts(Drawn(125, 'narrow', history, '.road-paper b')).join()).toBe('4,4,4,4,4,9,7');
    expect(Texts(Drawn(125, 4, history, '.road-paper b')).join()).toBe('7,9,4,4,4,4,4,4,4,4');
    // The newest round gives big (19) and even (261); the triple before it gives 262 in both rows.
    expect(Drawn(125, 4, history, '.mark-bead').slice(0, 4).map(TextID)).toEqual(['19', '261', '262', '262']);
  });

  it('mark the player hands that won, or else the banker', () => {
    // Cells come round by round, newest first, with the banker's hand before the three players':
    // places 0 to 3 are the second code, 4 to 7 the first.
    const cells = Drawn(105, 4, { dataArr1: [28310305, 5030211] }, '.hand-cell');
    const Places = (name: string) => cells.flatMap((cell, place) => (cell.classList.contains(name) ? [place] : []));
    expect(Places('on')).toEqual([0, 1, 2, 3]);
    // No player won the newest round, so its banker is marked; in the older one players 2 and 3
    // won.
    expect(Places('win')).toEqual([0, 6, 7]);
    expect(Texts(cells).join()).toBe(',1,2,4,4,2,,7');
    // A road that begins with the oldest round leaves the banker unmarked.
    expect(Drawn(105, 'narrow', { dataArr1: [5030211] }, '.hand-cell.win')).toEqual([]);
  });

  it('name the two hands of golden flower, and mark neither in a tie', () => {
    const cells = Drawn(111, 4, { dataArr1: [216130411, 404130433] }, '.hand-cell');
    expect(
      cells.map((cell) => `${TextID(cell.firstElementChild)} ${cell.textContent} ${cell.matches('.win')}`),
    ).toEqual(['6166 K true', '198 J false', '198 K false', '198 K false']);
  });
});
