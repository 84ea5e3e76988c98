// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { AskMarks } from './AskMarks';
import { andarBaharRoads, baccaratRoads, dragonTigerRoads } from './families';
import { RoadSet } from './RoadSet';

/**
 * Gives each cell's classes without the two prefixes, then its points. A cell without a mark gives
 * an empty string.
 */
const Looks = (root: HTMLElement, selector = 'i') =>
  [...root.querySelectorAll<HTMLElement>(selector)].map((cell) =>
    `${cell.className.replace(/mark-|text_bead_/g, '')} ${cell.dataset.points ?? ''}`.trim(),
  );

it.each([
  [baccaratRoads, 137, 'bead red banker 7'],
  [baccaratRoads, 274, 'bead blue player 7'],
  [baccaratRoads, 466, 'bead green tie 6'],
  [baccaratRoads, 928, 'bead red banker red-pair 8'],
  [baccaratRoads, 2683, 'bead blue player red-pair blue-pair 8'],
  [baccaratRoads, 99, ''],
  [dragonTigerRoads, 10573, 'bead red dragon 13'],
  [dragonTigerRoads, 25223, 'bead blue tiger 12'],
  [dragonTigerRoads, 44707, 'bead green equal 7'],
  [andarBaharRoads, 12, 'bead blue andar'],
  [andarBaharRoads, 205, 'bead red bahar'],
])('decodes bead %#', (family, code, look) => {
  const set = new RoadSet(family, { bead: 6 }, { bPoints: true });
  set.Draw({ [family.beadsWithPoints.key]: [code] });
  expect(Looks(set.element)).toEqual([look]);
});

it('draws ties and pairs on the big road, and keeps the table over a change of layout', () => {
  const set = new RoadSet(baccaratRoads, { big: 1 });
  set.Draw({ dataArr2: [[4], [13], [18]] });
  expect(Looks(set.element)).toEqual(['ring blue blue-pair']);
  // `SetLayout` builds new roads and fills them from the history that the set kept. The single
  // column had room for the last streak only.
  set.SetLayout({ big: 10 });
  expect(Looks(set.element)).toEqual(['', 'ring red tie red-pair', 'ring blue blue-pair']);
});

it('previews one result at a time, until the next drawing', () => {
  const history = { dataArr6: [274], dataArr2: [[6]], dataArr3: [[1]], dataArr4: [[1]], playerAsk3: 2, playerAsk5: 1 };
  const set = new RoadSet(baccaratRoads, { bead: 6, big: 9, eye: 9, small: 9, cockroach: 9 }, { bPoints: true });
  set.Draw(history);
  set.Ask(1);
  // Each `Ask` starts from the drawn history, so nothing of side 1 may remain. The small road
  // previews nothing, as there is no `playerAsk4`.
  set.Ask(2);
  expect(Looks(set.element, '.historyAsk')).toEqual([
    'bead blue player historyAsk 0',
    'ring blue historyAsk',
    'ring blue historyAsk',
    'slash red historyAsk',
  ]);
  const Place = (road: string) => set.element.querySelector<HTMLElement>(`${road} .historyAsk`)?.style.gridArea;
  // Row, then column: side 2 continues the streak of the 6 downwards, while the eye road's 2
  // differs from its 1 and opens a column.
  expect([Place('.road-big'), Place('.road-eye')]).toEqual(['2 / 1', '1 / 2']);

  set.Draw(history);
  expect(Looks(set.element)).toEqual(['bead blue player 7', 'ring blue tie', 'ring red', 'dot red']);
});

it('shows on an ask button what its own side would add', () => {
  const marks = new AskMarks(dragonTigerRoads, 1);
  marks.Draw({ dragonAsk3: 1, dragonAsk4: 1, dragonAsk5: 1 });
  // The third mark of the first drawing must go: `dragonAsk5` is missing now, and `tigerAsk5`
  // counts for the other side.
  marks.Draw({ dragonAsk3: 2, dragonAsk4: 1, tigerAsk5: 1 });
  expect(Looks(marks.element)).toEqual(['ring blue', 'dot red', '']);
});

it('lists the rounds behind each big-road mark, opening ties included', () => {
  const resultObjArr = [4, 4, 1, 4, 2, 2, 12].map((result) => ({
    gameNo: 1,
    gameNoRound: 1,
    result,
    resultContent: '',
  }));
  const set = new RoadSet(baccaratRoads, { big: 9 }, { bRounds: true });
  set.Draw({ dataArr2: [[5], [2, 6]], resultObjArr });
  // The 5 takes the two opening ties, the 1 and the tie after it. The 2 takes one round, and the 6
  // takes the second 2 with the 12.
  expect([...set.element.querySelectorAll('i')].map((cell) => cell.dataset.index)).toEqual(['0,1,2,3', '4', '5,6']);
});
