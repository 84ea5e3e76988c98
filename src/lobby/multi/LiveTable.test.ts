// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest';
import { session } from '../../common/session';
import { Stage } from '../../protocol/gameID';
import type { ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { choices } from '../choices';
import { BuildRegistry } from './registry';

const Tell = (data: ServerData) => gData.SetDataFromServer({ protocol: 21, data }, 109);

function AddTable(gameID: number, groupID: number, keys: ServerData = {}) {
  Tell({ gameID, groupID, tableStatus: 1, keyStatus: 1, gameNo: 1, gameNoRound: 1, gameStage: Stage.Dealing, ...keys });
}

const Listed = (gameID: number) => BuildRegistry('zq').get(gameID)?.GetListedTables(gameID) ?? [];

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
  const afterEachCard = [1, 2, 3, 4, 5].map((cardArea) => {
    Tell({ gameID: 101, groupID: 1, cardArea, cardID: cardArea });
    table?.SetShowCard(cardArea);
    return Shown();
  });
  expect(afterEachCard).toEqual(['', '', '', '', '1234']);
  table?.SetScore();
  expect(Shown()).toBe('12345');

  Tell({ gameID: 101, groupID: 1, gameStage: Stage.Betting });
  expect(table?.shown).toEqual({ cards: {} });
});

test('tables are listed by number, less those of another hall and the special ones for players in baht', () => {
  AddTable(101, 1, { tableSort2: 9, tableSort: 9, tableDtExtend: { netGroupName: 'A' } });
  AddTable(101, 2, { tableSort2: 3, tableSort: 3, groupType: 21 });
  const IDs = () => Listed(101).map((table) => table.groupID);
  choices.hallType = 'A';
  expect(IDs()).toEqual([2, 1]);
  session.co = 'qe';
  expect(IDs()).toEqual([1]);
  choices.hallType = '';
  gData.myData.currencyCode = 'THB';
  expect(IDs()).toEqual([1]);
});

test('two brands have only some of the games', () => {
  expect([...BuildRegistry('fy').keys()]).toEqual([101]);
  expect(BuildRegistry('lumio').has(102)).toBe(true);
  expect(BuildRegistry('lumio').has(126)).toBe(false);
});
