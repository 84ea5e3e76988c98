import { expect, test } from 'vitest';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { TipPurse } from './TipPurse';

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
