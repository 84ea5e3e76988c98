// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import { session } from '../../common/session';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { boxes } from '../boxes';
import { choices } from '../choices';
import { lists } from './lists';

/**
 * Stores a table as if the server had sent it. By default its sort number equals its id; `keys` is
 * spread last and so overrides the defaults.
 */
function SetTable(gameID: number, groupID: number, keys: ServerData = {}): void {
  const open = { groupType: 1, gameStage: 1, keyStatus: 1, tableStatus: 1, tableSort2: groupID };
  const data = { gameID, groupID, ...open, ...keys };
  gData.SetDataFromServer({ protocol: Protocol.TableInfo, data }, gameID);
}

const ListOf = (gameID: number) => lists.find((list) => list.gameIDs.includes(gameID));

/** The cards' ids without their prefixes, after the lists of these games have been shown. */
function Show(...gameIDs: number[]): string[] {
  for (const gameID of gameIDs) ListOf(gameID)?.ShowPage();
  return [...boxes.tablesContainer.children].map(({ id }) => id.replace(/^[a-z]+_/i, ''));
}

function ResetAll(): void {
  for (const list of lists) list.Reset();
}

beforeEach(() => {
  Object.assign(session, { ui: 4, co: 'zq' });
  Object.assign(gData.myData, { identity: 0, currencyCode: 'USD', liOpenGame: lists.flatMap((list) => list.gameIDs) });
  gData.dtGame = {};
  choices.hallType = '';
  // Vitest runs a function returned from `beforeEach` after the test, so cards and timers do not
  // reach the next one.
  return ResetAll;
});

it('orders the cards by table number, and keeps them in step with the store', () => {
  // The sort numbers are 9, 3 and, by default, 3, so tables 2 and 3 tie and come before table 1.
  // Table 4 is left out for its `keyStatus`.
  SetTable(101, 1, { tableSort2: 9 });
  SetTable(101, 2, { tableSort2: 3 });
  SetTable(101, 3);
  SetTable(101, 4, { keyStatus: 0 });
  expect(Show(101)).toEqual(['101_2_1', '101_3_1', '101_1_1']);

  const kept = boxes.tablesContainer.firstElementChild;
  SetTable(101, 3, { groupType: 32 });
  SetTable(101, 1, { gameStage: 4 });
  // Without a game id nothing is added: table 3's old card and table 1's card go, and table 2's
  // stays. The next Show(101) brings table 3 back under its new type.
  ListOf(101)?.SetGroupList();
  expect(Show()).toEqual(['101_2_1']);
  expect(Show(101)).toEqual(['101_2_1', '101_3_32']);
  expect(boxes.tablesContainer.firstElementChild).toBe(kept);
  expect(boxes.tablesContainer.lastElementChild?.classList).toContain('qe');
});

it('lists a second game after the first, if it is open and the layout is not a compact one', () => {
  SetTable(126, 1);
  SetTable(102, 2);
  SetTable(103, 1);
  SetTable(129, 1);
  // Game 103 is closed, yet its list still shows its second game, 129.
  gData.myData.liOpenGame = [102, 126, 129];
  expect(Show(102, 103)).toEqual(['102_2_1', '126_1_1', '129_1_1']);
  // The new card has to go before 102_2, not to the end of the container behind the other games.
  SetTable(102, 1);
  expect(Show(102)).toEqual(['102_1_1', '102_2_1', '126_1_1', '129_1_1']);
  ResetAll();
  session.ui = 1;
  expect(Show(102, 103)).toEqual(['102_1_1', '102_2_1']);
});

it('hides special tables from baht players in baccarat and andar bahar only', () => {
  for (const gameID of [101, 128, 102]) SetTable(gameID, 1, { groupType: 21 });
  gData.myData.currencyCode = 'THB';
  expect(Show(101, 128, 102)).toEqual(['102_1_21']);
});

it.each([
  ['zq', ['101_1_1', '103_1_1']],
  ['pmr', ['101_1_1']],
  ['oz', ['103_1_1']],
  ['qe', []],
])('applies another hall than the tables’ as the brand %s has it', (co, expected) => {
  // Both tables are in hall 6446. With 6447 chosen, the brand decides which list still shows its
  // table; with 6446 chosen, both do.
  for (const gameID of [101, 103]) SetTable(gameID, 1, { tableDtExtend: { netGroupName: '6446' } });
  session.co = co;
  choices.hallType = '6447';
  expect(Show(101, 103)).toEqual(expected);
  choices.hallType = '6446';
  expect(Show(101, 103)).toHaveLength(2);
});

it('has all eighteen lists remove their own cards, and no others, when the layout changes', () => {
  // One game per list, the first, because the compact layout used further down shows no other.
  const gameIDs = lists.flatMap((list) => list.gameIDs.slice(0, 1));
  for (const gameID of gameIDs) SetTable(gameID, 1);
  expect(Show(...gameIDs)).toHaveLength(18);
  session.ui = 1;
  // Each Init takes away one card: 17 are left after the first list and 0 after the last.
  for (const [index, list] of lists.entries()) {
    list.Init();
    expect(Show()).toHaveLength(17 - index);
  }
  expect(Show(...gameIDs)).toHaveLength(18);
});
