// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { ME, TestTable } from '../../betting/testTable';
import { session } from '../../common/session';
import { sicBo } from '../../games/sicBo';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { choices } from '../choices';
import { BuildRegistry } from './registry';

vi.mock('../../common/frames');

const open = { tableStatus: 1, keyStatus: 1 };
const Tell = (data: ServerData) => gData.SetDataFromServer({ protocol: 21, data }, 109);

function AddTable(gameID: number, groupID: number, keys: ServerData = {}) {
  Tell({ gameID, groupID, ...open, gameNo: 1, gameNoRound: 1, gameStage: Stage.Dealing, ...keys });
}

/**
 * Each call builds a new registry with new tables, so a test that follows one table must hold on
 * to the result of a single call.
 */
const Listed = (gameID: number) => BuildRegistry('zq').get(gameID)?.GetListedTables(gameID) ?? [];

// The store, the session and the choices are shared by the tests, and a hall or currency left over
// from one would change the lists of the next.
beforeEach(() => {
  gData.dtGame = {};
  gData.myData.currencyCode = 'USD';
  session.co = 'zq';
  choices.hallType = '';
});

test('a squeeze table holds its cards back until a fifth, and the newest until the score', () => {
  AddTable(101, 1, { groupType: 8 });
  const [table] = Listed(101);
  const Shown = () => Object.keys(table?.shown.cards ?? {}).join('');
  // The store must have the card before SetShowCard is called, because the table reads it from
  // there. Cards 1 to 4 show nothing; the fifth releases 1234 and is itself held back.
  const afterEachCard = [1, 2, 3, 4, 5].map((cardArea) => {
    Tell({ gameID: 101, groupID: 1, cardArea, cardID: cardArea });
    table?.SetShowCard(cardArea);
    return Shown();
  });
  expect(afterEachCard).toEqual(['', '', '', '', '1234']);
  table?.SetScore();
  expect(Shown()).toBe('12345');

  // Betting opens a new round, so the cards of the old one are no longer shown, although
  // CloseOpenCardBox was not called.
  Tell({ gameID: 101, groupID: 1, gameStage: Stage.Betting });
  expect(table?.shown).toEqual({ cards: {} });
});

test('tables are listed by number, less those of another hall and the special ones for players in baht', () => {
  AddTable(101, 1, { tableSort2: 9, tableSort: 9, tableDtExtend: { netGroupName: 'A' } });
  AddTable(101, 2, { tableSort2: 3, tableSort: 3, groupType: 21 });
  const IDs = () => Listed(101).map((table) => table.groupID);
  // Under zq the chosen hall drops nothing, and sort number 3 comes before 9. Under qe only the
  // table whose netGroupName is A is left.
  choices.hallType = 'A';
  expect(IDs()).toEqual([2, 1]);
  session.co = 'qe';
  expect(IDs()).toEqual([1]);
  // With no hall chosen, only the baht rule can drop table 2.
  choices.hallType = '';
  gData.myData.currencyCode = 'THB';
  expect(IDs()).toEqual([1]);
});

test('two brands have only some of the games', () => {
  expect([...BuildRegistry('fy').keys()]).toEqual([101]);
  expect(BuildRegistry('lumio').has(102)).toBe(true);
  expect(BuildRegistry('lumio').has(126)).toBe(false);
});

test('Repeat lays nothing on an area that the cell has no zone for', () => {
  session.ui = 8;
  TestTable.Reset(1000);
  const table = new TestTable(sicBo, { ...open, minBet02: 1, maxBet02: 100, minBet10: 1, maxBet10: 100 });
  const inRoom = { dtAreaBetMoney: { 52: 30 }, dtAreaBetMoneyArr: { 52: [30] } };
  table.Hear(Protocol.MemberBet, { areaID: 5, memberID: ME, ...inRoom });
  // The table is made after the room's bet was heard, so its book starts with the 30 on area 52.
  const book = Listed(104)[0]?.book;
  expect([book?.Tap(1, 10), book?.Submit(), book?.Stake(52).amount]).toEqual([undefined, undefined, 30]);
  table.Hear(Protocol.PlaceBet, { bOk: true });
  table.NextRound();
  // Of the 10 on area 1 and the 30 on area 52, only the 10 comes back.
  expect([book?.Repeat(), book?.Stake(1).amount, book?.Stake(52).amount]).toEqual([undefined, 10, 0]);
});
