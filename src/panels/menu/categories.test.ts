/*
 * Tests the side menu's categories against a few tables that are set up afresh in the shared
 * session and gData before each test. AddTable feeds them in as server messages, so the store's
 * own rules decide which are visible, and Category looks in the menu of the current brand.
 */
import { beforeEach, expect, test } from 'vitest';
import { session } from '../../common/session';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { CountTables, GetCategories, WhyEmpty } from './categories';

/**
 * The two sides of a table get different hall names, so a test can tell which one was read. Fields
 * in more override the defaults.
 */
function AddTable(gameID: number, groupID: number, more?: ServerData): void {
  const tableDtExtend = { netType: 1, phoneType: 1, netGroupName: 'Jade', phoneGroupName: 'Ruby' };
  const data = { gameID, groupID, gameStage: Stage.Betting, tableStatus: 1, keyStatus: 1, tableDtExtend, ...more };
  gData.SetDataFromServer({ protocol: Protocol.TableInfo, data }, gameID);
}

function Category(type: string) {
  const category = GetCategories().find((each) => each.type === type);
  if (!category) throw new Error(`No category ${type}`);
  return category;
}

// Game 102 is open with only a closed table, while 103 has a table but is not open. The list of
// open games is a new array each time, so a test may push to it.
beforeEach(() => {
  Object.assign(session, { ui: 3, co: 'zq' });
  Object.assign(gData.myData, { accountType: 1, currencyCode: 'USD', liOpenGame: [101, 102, 127] });
  gData.dtGame = {};
  AddTable(101, 1);
  AddTable(101, 2, { groupType: 21 });
  AddTable(102, 1, { gameStage: Stage.Closed });
  AddTable(103, 1);
  AddTable(127, 1);
});

test('a category says whether its games or only its tables are closed', () => {
  expect(['101', '102', '103'].map((type) => WhyEmpty(Category(type)))).toEqual([undefined, 10021, 10022]);
});

test("a hall is known by the name of the account's side of the table", () => {
  const InHalls = () => ['Jade', 'Ruby'].filter((hall) => !WhyEmpty(Category('101'), hall));
  expect(InHalls()).toEqual(['Jade']);
  gData.myData.accountType = 2;
  expect(InHalls()).toEqual(['Ruby']);
});

test('the count leaves out what the lobby does not list: closed tables and games, this bar, and type 21 in baht', () => {
  gData.myData.liOpenGame.push(113);
  AddTable(113, 1);
  // Two tables of 101 and one of 127 remain. In baht the one of type 21 goes as well, which leaves
  // 2.
  expect(CountTables(Category('all'))).toBe(3);
  gData.myData.currencyCode = 'THB';
  expect(CountTables(Category('all'))).toBe(2);
});

test.each([
  ['lumio', [11, 1, 2, 10, 6], true],
  ['pmr', [11, 6, 1, 2, 10, 3, 4, 5], false],
])('%s has its own categories, without blackjack', (co, items, bMultiOffered) => {
  session.co = co;
  expect(GetCategories().map(({ btnID }) => btnID)).toEqual(items.map((item) => `btn_game_item${item}`));
  // Neither brand's list of all games holds 127, so only the two tables of 101 count.
  expect(CountTables(Category('all'))).toBe(2);
  // The lobby's own id is not among this account's open games.
  expect(gData.IsMultiOffered()).toBe(bMultiOffered);
});
