import { expect, test, vi } from 'vitest';
import { LOBBY } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import { gData } from '../store/gData';
import { balances } from './balances';

const [BAC, ME] = [101, 7];

function Hear(socket: number, balance: number, protocol: Protocol = Protocol.BalanceUpdate): number | undefined {
  return balances.Correct({ protocol, data: { memberID: ME, balance } }, socket).data.balance;
}

test('a socket that lags brings no old balance back, and the same sum after a win is news', () => {
  vi.useFakeTimers();
  gData.myData.memberID = ME;
  for (const socket of [LOBBY, BAC]) Hear(socket, 100, Protocol.LoginByAccount);
  expect([90, 140, 90].map((balance) => Hear(BAC, balance))).toEqual([90, 140, 90]);
  expect([100, 90, 140].map((balance) => Hear(LOBBY, balance))).toEqual([90, 90, 90]);
  expect(Hear(BAC, 140)).toBe(140);
  expect([90, 140, 200].map((balance) => Hear(LOBBY, balance))).toEqual([140, 140, 200]);

  // The one that is ahead now has nothing to say for a while; no socket lags for so long.
  vi.advanceTimersByTime(60_000);
  expect(Hear(BAC, 200)).toBe(200);
  expect(Hear(BAC, 140)).toBe(140);
  expect(Hear(LOBBY, 90, Protocol.LoginByAccount)).toBe(90);
  const others = { protocol: Protocol.MemberBet, data: { memberID: 8, balance: 5 } };
  expect(balances.Correct(others, LOBBY)).toEqual(others);
});
