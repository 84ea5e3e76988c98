/*
 * Plays the lobby's socket and a room's against the shared `balances`, whose history carries over
 * from step to step, so the order of the lines matters.
 */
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
  // The lobby walks through entries that the room has already passed, 100, 90 and 140, and gets
  // the last one, 90, each time.
  expect([100, 90, 140].map((balance) => Hear(LOBBY, balance))).toEqual([90, 90, 90]);
  expect(Hear(BAC, 140)).toBe(140);
  expect([90, 140, 200].map((balance) => Hear(LOBBY, balance))).toEqual([140, 140, 200]);

  // No socket lags for a minute.
  expect(Hear(BAC, 200)).toBe(200);
  expect(Hear(BAC, 140)).toBe(140);
  // After exactly 60000 ms the next call keeps only the newest entry, 140. The lobby's place, 200,
  // has left the list, so `indexOf` gives -1 and the whole list is searched.
  vi.advanceTimersByTime(60_000);
  expect([140, 200].map((balance) => Hear(LOBBY, balance))).toEqual([140, 200]);

  // A login's reply may be late too, but what the only socket says stands.
  balances.SocketDown(LOBBY);
  expect([Hear(BAC, 90), Hear(LOBBY, 200, Protocol.LoginByAccount)]).toEqual([90, 90]);
  for (const socket of [LOBBY, BAC]) balances.SocketDown(socket);
  // With no other socket up there is nothing to lag behind, so 200 counts as news although the
  // list holds it already.
  expect(Hear(BAC, 200, Protocol.LoginByAccount)).toBe(200);
  const others = { protocol: Protocol.MemberBet, data: { memberID: 8, balance: 5 } };
  expect(balances.Correct(others, LOBBY)).toEqual(others);
});
