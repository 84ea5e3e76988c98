import { expect, test, vi } from 'vitest';
import { TestTable } from '../../betting/testTable';
import { baccarat } from '../../games/baccarat';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { TipPurse } from './TipPurse';

vi.mock('../../common/frames');

test('only tips that were sent and not refused count, and a refused one comes back once', () => {
  Object.assign(gData.myData, { memberID: 7, balance: 1 });
  const purse = new TipPurse();
  const Hear = (protocol: number, data: ServerData) => {
    gData.SetDataFromServer({ protocol, data }, 101);
    purse.SetDataFromServer({ protocol, data });
  };
  const Money = () => [gData.myData.balance, purse.Total(1)];

  expect([0.1, 0.2, 5, 0].map((amount) => purse.Take(1, amount))).toEqual([true, true, false, false]);
  expect(Money()).toEqual([0.7, 0.3]);
  Hear(Protocol.DealerTip, { bOk: true, memberID: 8 });
  Hear(Protocol.DealerTip, { bOk: false });
  expect(Money()).toEqual([0.8, 0.2]);
  // The server's own figure never had the second tip taken from it.
  Hear(Protocol.BalanceUpdate, { memberID: 7, balance: 1 });
  Hear(Protocol.DealerTip, { bOk: false });
  expect(Money()).toEqual([1, 0]);
});

test('a tip cannot take what pending and sent chips need', () => {
  TestTable.Reset(100);
  const book = new TestTable(baccarat, { maxBet02: 500 }).Book();
  const purse = new TipPurse();
  book.Tap(1, 60);
  expect(purse.Take(1, 50)).toBe(false);
  book.Submit();
  expect([purse.Take(1, 50), purse.Take(1, 40)]).toEqual([false, true]);
});
