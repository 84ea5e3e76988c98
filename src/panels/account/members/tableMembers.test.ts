/*
 * Checks the order in which TableMembers puts a round's members, gathered from two areas of one
 * table.
 */
import { expect, test } from 'vitest';
import { Protocol } from '../../../protocol/protocol';
import { Store } from '../../../store/gData';
import { TableMembers } from './tableMembers';

// Member 1 stakes 100,000 / 100 = 1000, level with -7, 2 and 5, so the win rate decides: 60, then
// 40 twice, then 30. Member 3 leads with no bet because it is followed.
test('the followed come first, then by the bet in the base currency, the win rate, and members before guests', () => {
  const store = new Store();
  const memberArr = [
    { memberID: -7, totalBetMoney: 1000, currencyRate: 1, winRate: 40 },
    { memberID: 1, totalBetMoney: 100_000, currencyRate: 100, winRate: 30 },
    { memberID: 2, totalBetMoney: 1000, currencyRate: 1, winRate: 60 },
    { memberID: 3, totalBetMoney: 0, currencyRate: 1, winRate: 0 },
    { memberID: 4, totalBetMoney: 1001, currencyRate: 1, winRate: 0 },
  ];
  // Equals guest -7 in bet and win rate but is stored later, so only the rule of members before
  // guests can move it ahead.
  const late = { memberID: 5, totalBetMoney: 1000, currencyRate: 1, winRate: 40 };
  const areaArr = [
    { areaID: 1, memberArr },
    { areaID: 2, memberArr: [late] },
  ];
  store.SetDataFromServer({ protocol: Protocol.TableInfo, data: { gameID: 101, groupID: 1, areaArr } }, 101);
  const group = store.GetGroup(101, 1);
  expect(group && TableMembers(group, { 3: true }).map(({ memberID }) => memberID)).toEqual([3, 4, 2, 5, -7, 1]);
});
