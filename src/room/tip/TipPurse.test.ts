/*
 * Checks that the purse keeps exact sums, both for the player's balance and for the tips accepted
 * by table. Each test gets a new purse and a balance of 100.
 */
import { beforeEach, expect, test } from 'vitest';
import { baccarat } from '../../games/baccarat';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { TipPurse } from './TipPurse';

const ME = 7;
let purse: TipPurse;

beforeEach(() => {
  gData.myGameID = baccarat.id;
  Object.assign(gData.myData, { memberID: ME, balance: 100 });
  purse = new TipPurse();
});

const Answer = (data: ServerData) =>
  purse.SetDataFromServer({ protocol: Protocol.DealerTip, data: { gameID: baccarat.id, groupID: 1, ...data } });

test('a tip lowers the balance at once and exactly, and one that it does not cover is not taken', () => {
  // 100 falls to 99.9 and 99.7; 99.8 is then too much, 0 is no tip, and 99.7 leaves exactly 0.
  expect([0.1, 0.2, 99.8, 0, 99.7].map((amount) => purse.Take(amount))).toEqual([true, true, false, false, true]);
  expect(gData.myData.balance).toBe(0);
});

test('what the table has been given is what the server has accepted from the player', () => {
  // Plain floating-point addition would give 0.30000000000000004 here.
  Answer({ bOk: true, memberID: ME, tipMoney: 0.1 });
  Answer({ bOk: true, memberID: ME, tipMoney: 0.2 });
  Answer({ bOk: true, memberID: ME + 1, tipMoney: 30 });
  Answer({ bOk: false });
  expect([purse.Total(1), purse.Total(2)]).toEqual([0.3, 0]);
});
