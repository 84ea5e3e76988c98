/*
 * Checks the limit rows against the game definitions: each row must name an existing area, and the
 * order of the rows is pinned through the limit codes of their areas.
 */
import { expect, test } from 'vitest';
import { games } from '../../../games/games';
import type { Form } from '../forms';
import { LimitRows } from './rows';

/**
 * A misspelt area name comes out as undefined, which is what the first test looks for.
 */
const Codes = (gameID: number, form: Form, brand = 'zq') =>
  LimitRows(gameID, form, brand).map((row) => games.get(gameID)?.areas.find(({ name }) => name === row.area)?.limit);

test('every row names an area of its game', () => {
  for (const gameID of games.keys()) expect(Codes(gameID, 'card'), `game ${gameID}`).not.toContain(undefined);
});

// For 101 the card form adds nine side bets to the five rows of the classic one. For 126 the
// brand's extra row is the closing 06, and the unknown game 999 gives no rows.
test.each([
  [101, 'classic', 'zq', '02 02 03 04 04'],
  [101, 'card', 'zq', '02 02 03 04 04 05 05 06 06 07 08 09 10 10'],
  [126, 'classic', 'qe', '02 02 03 06'],
  [102, 'classic', 'qe', '02 02 03'],
  [103, 'card', 'zq', '02 02 02 03 04 05 06 07 08'],
  [104, 'card', 'zq', '02 02 03 04 05 06 06 07 08 09 10 11 12 13 14'],
  [125, 'card', 'zq', '01 01 02 03 04 05 06 07 08 09'],
  [110, 'card', 'zq', '12 14 02 02 03 05 07 08 09 10 13'],
  [127, 'card', 'zq', '02 05 03 04'],
  [999, 'card', 'zq', ''],
] as const)('the limit pairs of game %i in the %s form for brand %s', (gameID, form, brand, codes) => {
  expect(Codes(gameID, form, brand).join(' ')).toBe(codes);
});
