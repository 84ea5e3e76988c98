// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { DrawResult } from './drawings';

/**
 * Most games ignore the analysis, so it defaults to an empty text.
 */
const Draw = (gid: number, gameResult: string, resultAnalysis = '') => DrawResult({ gid, gameResult, resultAnalysis });

/** What a drawing says, in order: text ids with a "t", and figures. */
function Labels(drawing: HTMLElement | undefined): string {
  // querySelectorAll looks at descendants only. Without this holder a drawing whose root is itself
  // a text, such as the one for "cancel", would give no label.
  const holder = document.createElement('div');
  holder.append(drawing ?? '');
  const labels = [...holder.querySelectorAll('[class*="text_"], b')];
  return labels
    .map((label) => /text_(\w+)/.exec(label.className)?.[1]?.replace(/^/, 't') ?? label.textContent)
    .join(' ');
}

// The pairs 103 and 129, and 104 and 125, get the same throw and must name it with opposite words:
// 19 is t118 t17 t270 in one and t117 t18 t271 in the other. In game 128 the empty hand "b:" still
// counts as dealt, so its title t6495 appears.
test.each([
  [101, 'p:1,13,0;b:22,30', 't286 1 t283 2'],
  [126, 'd:52;t:1', 't302 12 t301 1'],
  [103, '0', '0 t119'],
  [103, '19', '19 t118 t17 t270'],
  [129, '19', '19 t117 t18 t271'],
  [104, '4,3,3', 't271 t18 10'],
  [125, '4,3,3', 't270 t17 10'],
  [110, '5,5,5', 't542 15'],
  [105, 'b:1,21,41,61,2;p1:1,2,3,4,6;p2:10,11,12,13,30;p3:11,12,13,31,32', 't281 t38 6 t287 t44 t290 t682 t283 t681'],
  [106, 'b:11,1,2;p1:11,12,5;p2:10,30,50;p3:11,12,13', 't281 t6262 5 t287 0 t6263 t290 t27 t283 t6261 3'],
  [113, 'b:4,3;p1:8,2;p2:5,5;p3:17,3', 't281 t6173 t287 t6211 t290 t6279 t283 t6273'],
  [107, '3', 't17'],
  [108, '2', 't18'],
  [108, '3', 't17 t270'],
  [128, 'g:5;a:25;b:', 't680 t6494 t6495'],
  [105, 'cancel', 't778'],
])('game %i with the result %s', (gid, gameResult, labels) => {
  expect(Labels(Draw(gid, gameResult))).toBe(labels);
});

test('a card code of 0 is dropped', () => {
  const cards = Draw(101, 'p:1,13,0;b:22,30')?.querySelectorAll('[data-card]') ?? [];
  expect([...cards].map((card) => card.getAttribute('data-card'))).toEqual(['1', '13', '22', '30']);
});

test('the gateway’s words go to the hands in its own order, and stay text', () => {
  expect(Labels(Draw(111, 'p:1,2,3;d:4,5,6', '<i>Run</i>,Pair'))).toBe('t302 Pair t91 <i>Run</i>');
  // Game 112 has no drawing of its own and falls back to plain lines split at white space.
  const lines = Draw(112, '<i>one</i>  two')?.children ?? [];
  expect([...lines].map((line) => line.textContent)).toEqual(['<i>one</i>', 'two']);
});

// In order: no "b" hand, no player hands, a number above 36, two dice in place of three, and no
// number at all.
test.each([
  [101, 'p:1,2'],
  [105, 'b:1,2,3,4,5'],
  [103, '37'],
  [104, '1,2'],
  [108, ''],
])('game %i draws nothing for "%s"', (gid, gameResult) => {
  expect(Draw(gid, gameResult)).toBeUndefined();
});
