/*
 * Feeds messages from two sockets, the lobby's and a game's own, through `tableNews.Sift` into the
 * real store and checks what the store then holds. Both objects outlive a single call, so within a
 * test the order of the messages matters. The clock is faked, which keeps the countdown exact.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { tableNews } from './tableNews';

vi.mock('../common/frames');

const [BAC, ME] = [101, 7];

/** The round, stage, cards, stake and end of the countdown that the store holds after a message. */
function Hear(socket: number, protocol: number, data: ServerData) {
  const groupArr = [{ groupID: 1, ...data }];
  const bList = protocol === Protocol.GetTableList || protocol === Protocol.LoginByAccount;
  // The list and the login carry tables inside `gameArr`, the other messages name one table
  // directly; the same data fits both.
  const news = bList
    ? { bOk: true, memberID: ME, accountType: 1, gameArr: [{ gameID: BAC, groupArr }] }
    : { gameID: BAC, groupID: 1, ...data };
  const message = tableNews.Sift({ protocol, data: news }, socket);
  if (message) gData.SetDataFromServer(message, socket);
  const group = gData.GetGroup(BAC, 1);
  const stake = gData.GetMyMember(group)?.totalBetMoney ?? 0;
  const left = Math.max(0, (group?.betTimeMillisecondEnd ?? 0) - Date.now());
  return [group?.gameNoRound, group?.gameStage, Object.values(group?.dtCard ?? {}), stake, left];
}

const At = (gameNoRound: number, gameStage: number) => ({ gameNo: 1, gameNoRound, gameStage });
const Staked = (totalBetMoney: number) => ({
  ...{ areaID: 1, memberID: ME, totalBetMoney },
  dtAreaBetMoney: { 1: totalBetMoney },
});
const { Betting, Dealing, Result } = Stage;

beforeEach(() => {
  vi.useFakeTimers();
  gData.dtGame = {};
  gData.myData.memberID = ME;
  // The sifter outlives a test. Were the game's socket still counted as up, the lobby's stage that
  // opens the first test would be ignored.
  tableNews.SocketDown(BAC);
  Hear(LOBBY, Protocol.GetTableList, At(1, Dealing));
});

test('while a game’s own socket is up, the lobby’s takes nothing back and puts off no end, and stands in when it is down', () => {
  expect(Hear(LOBBY, Protocol.TableStage, At(2, Betting))).toEqual([2, Betting, [], 0, 0]);
  // The first word from the game's own socket: from here on the lobby is not believed about this
  // table's round.
  Hear(BAC, Protocol.LoginByAccount, { ...At(2, Betting), timeMillisecond: 9000 });
  const now = Hear(BAC, Protocol.MemberBet, Staked(50));
  expect(now).toEqual([2, Betting, [], 50, 9000]);

  const late = { ...At(1, Result), dtCard: { 1: 11 }, areaArr: [{ areaID: 1, memberArr: [Staked(0)] }] };
  const old: [number, ServerData][] = [
    [Protocol.TableStage, At(1, Result)],
    [Protocol.TableInfo, late],
    [Protocol.GetTableList, late],
    [Protocol.TakeSeat, Staked(0)],
    [Protocol.DealCard, { cardArea: 1, cardID: 11 }],
    [Protocol.BetCountdown, { betTimeCount: 1, timeMillisecond: 23_000 }],
  ];
  // Events shrink to a balance at most, and the rest lose what holds for one moment only, so none
  // of the five values may move.
  for (const [protocol, data] of old) expect(Hear(LOBBY, protocol, data), `${protocol}`).toEqual(now);
  // A round that is played again under its own number begins without the old stakes.
  for (const gameStage of [Dealing, Betting]) Hear(BAC, Protocol.TableStage, At(2, gameStage));
  expect(Hear(BAC, Protocol.MemberBet, Staked(20))[3]).toBe(20);
  expect(Hear(LOBBY, Protocol.TableStage, At(2, Dealing))[3]).toBe(20);

  tableNews.SocketDown(BAC);
  // The lobby counts again, but round 1 is below the stored 2 under the same `gameNo`.
  expect(Hear(LOBBY, Protocol.TableStage, At(1, Result)), 'no earlier round').toEqual([2, Betting, [], 20, 9000]);
  expect(Hear(LOBBY, Protocol.GetTableList, late)[3]).toBe(20);
  // Round 3 is taken and clears the stake. The 9000 stays, as the message brings no countdown and
  // the clock stands still.
  expect(Hear(LOBBY, Protocol.TableStage, At(3, Betting))).toEqual([3, Betting, [], 0, 9000]);
});

test('a settlement that comes in the next round tells its balance alone', () => {
  expect(Hear(BAC, Protocol.RoundSettlement, Staked(50))[3]).toBe(50);
  Hear(BAC, Protocol.TableStage, At(2, Betting));
  // `Betting` comes before `Dealing`, so even the game's own socket gets only the balance through.
  expect(Hear(BAC, Protocol.RoundSettlement, { ...Staked(50), balance: 70 })[3]).toBe(0);
  expect(gData.myData.balance).toBe(70);
});

test('a balance, a new table and what a table keeps are heard from any socket', () => {
  Hear(BAC, Protocol.TableStage, At(2, Betting));
  Hear(LOBBY, Protocol.MemberBet, { ...Staked(0), balance: 77 });
  expect(gData.myData.balance).toBe(77);
  Hear(LOBBY, Protocol.GetTableList, { ...At(1, Result), dealerName: 'Ann' });
  // Table 2 is not in the store yet, so nothing is stripped from it and round 5 arrives.
  Hear(LOBBY, Protocol.GetTableList, { ...At(5, Dealing), groupID: 2 });
  expect(gData.GetGroup(BAC, 1)).toMatchObject({ dealerName: 'Ann', gameNoRound: 2 });
  expect(gData.GetGroup(BAC, 2)).toMatchObject({ gameNoRound: 5 });
});
