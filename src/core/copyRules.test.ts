/*
 * Checks which loaded frames get a copy of a server message, and whether it comes whole or cut
 * down to the balance. 109 is the lobby and 101 baccarat.
 */
import { expect, test } from 'vitest';
import { CopiesOf } from './copyRules';

const ME = 7;

// In the rows on signed addresses, the id divided by `STREAM_ID_RANGE` and rounded down names the
// frame: 1010003 gives 101, while 5 gives 0, which no frame here has.
test.each([
  ["a game's stage goes everywhere", 103, 20, { gameID: 103 }, 6, [109, 101, 102]],
  ["a game's totals go to the lobby", 103, 33, { gameID: 103 }, 4, [109]],
  ["the player's own bets go everywhere", 103, 23, { gameID: 103, memberID: ME }, 4, [109, 101, 102]],
  ["another member's do not", 103, 23, { gameID: 103, memberID: 8 }, 4, []],
  ['a limit change goes everywhere', 103, 60, {}, 6, [109, 101, 102]],
  [
    "baccarat's cards reach the other rooms in layout 4, and the lobby once",
    101,
    24,
    { gameID: 101 },
    4,
    [109, 102, 103],
  ],
  ['but only the lobby in layout 6', 101, 24, { gameID: 101 }, 6, [109]],
  ["a quick bet's answer reaches the other rooms in any layout", 101, 22, { gameID: 101 }, 6, [109, 102, 103]],
  ["the lobby's roads skip the room that has them from its own server", 109, 26, { gameID: 102 }, 6, [101, 103]],
  ['a signed address goes to the frame that asked', 109, 19, { callbackID: 1010003 }, 6, [101]],
  ["and to no frame when it is the top window's", 109, 19, { callbackID: 5 }, 6, []],
] as const)('%s', (_, socket, protocol, data, ui, targets) => {
  const message = { protocol, data };
  const copies = CopiesOf(socket, message, { ui, memberID: ME, loaded: [109, 101, 102, 103] });
  // Copies follow the order of `loaded` without the socket's own frame, so each row must list its
  // targets in that order.
  expect(copies).toEqual(targets.map((gameID) => [gameID, message]));
});

test('every window hears of a new balance, and only those that need it of the rest', () => {
  const message = { protocol: 31, data: { gameID: 103, groupID: 1, memberID: ME, balance: 196, moneyWin: 96 } };
  // Room 101 has no use for a round of 103, so it gets only the balance, as a message of its own.
  const balance = { protocol: 30, data: { memberID: ME, balance: 196 } };
  expect(CopiesOf(103, message, { ui: 4, memberID: ME, loaded: [109, 101, 103] })).toEqual([
    [109, message],
    [101, balance],
  ]);
});
