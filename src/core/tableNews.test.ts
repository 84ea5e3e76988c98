import { beforeEach, expect, test, vi } from 'vitest';
import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { IsOldRecord, tableNews } from './tableNews';

vi.mock('../common/frames');

const [BAC, ME] = [101, 7];
const ids = { gameID: BAC, groupID: 1 };

/** The round, stage, cards and stake that the store holds after a message. */
function Hear(socket: number, protocol: number, data: ServerData) {
  const groupArr = [{ groupID: 1, ...data }];
  const bList = protocol === Protocol.GetTableList;
  const news = bList ? { gameArr: [{ gameID: BAC, groupArr }] } : { ...ids, ...data };
  const message = tableNews.Sift({ protocol, data: news }, socket);
  if (message) gData.SetDataFromServer(message, socket);
  const group = gData.GetGroup(BAC, 1);
  const stake = gData.GetMyMember(group)?.totalBetMoney ?? 0;
  return [group?.gameNoRound, group?.gameStage, Object.values(group?.dtCard ?? {}), stake];
}

const At = (gameNoRound: number, gameStage: number) => ({ gameNo: 1, gameNoRound, gameStage });
const Staked = (totalBetMoney: number) => ({
  ...{ areaID: 1, memberID: ME, totalBetMoney },
  dtAreaBetMoney: { 1: totalBetMoney },
});

beforeEach(() => {
  gData.dtGame = {};
  gData.myData.memberID = ME;
  tableNews.Reset();
  Hear(LOBBY, Protocol.GetTableList, At(1, Stage.Betting));
  Hear(BAC, Protocol.MemberBet, Staked(50));
});

test('a socket that lags takes nothing back, and a late list only adds cards', () => {
  Hear(BAC, Protocol.TableStage, At(1, Stage.Dealing));
  Hear(BAC, Protocol.DealCard, { cardArea: 3, cardID: 13 });
  expect(Hear(LOBBY, Protocol.TableStage, At(1, Stage.Betting))).toEqual([1, Stage.Dealing, [13], 50]);
  const late = { ...At(1, Stage.Betting), dtCard: { 1: 11 }, areaArr: [{ areaID: 1, memberArr: [Staked(0)] }] };
  expect(Hear(LOBBY, Protocol.GetTableList, late)).toEqual([1, Stage.Dealing, [11, 13], 50]);
  expect(Hear(LOBBY, Protocol.TakeSeat, Staked(0))[3]).toBe(50);

  Hear(BAC, Protocol.TableStage, At(2, Stage.Betting));
  Hear(BAC, Protocol.MemberBet, Staked(20));
  for (const protocol of [Protocol.TableInfo, Protocol.GetTableList]) {
    expect(Hear(LOBBY, protocol, { ...late, ...At(1, Stage.Result) })).toEqual([2, Stage.Betting, [], 20]);
  }
  Hear(BAC, Protocol.DealCard, { cardArea: 3, cardID: 13 });
  expect(Hear(LOBBY, Protocol.GetTableList, { ...late, ...At(3, Stage.Dealing) })).toEqual([3, Stage.Dealing, [11], 0]);
});

test('numbers that begin anew are followed, and a shoe that is over does not come back', () => {
  Hear(LOBBY, Protocol.TableStage, At(9, Stage.Result));
  Hear(BAC, Protocol.TableStage, At(9, Stage.Result));
  const next = { ...At(1, Stage.Betting), gameNo: 0 };
  expect(Hear(BAC, Protocol.TableStage, next)).toEqual([1, Stage.Betting, [], 0]);
  expect(Hear(LOBBY, Protocol.TableStage, At(10, Stage.Betting))).toEqual([1, Stage.Betting, [], 0]);
  expect(tableNews.Sift({ protocol: Protocol.TableStage, data: { ...ids, ...next } }, LOBBY)).toBeUndefined();
  Hear(BAC, Protocol.TableStage, { ...next, gameNoRound: 5 });
  expect(Hear(BAC, Protocol.TableStage, next)).toEqual([1, Stage.Betting, [], 0]);
});

test('while a game’s own socket stalls, the lobby’s tells of its tables, and what the own one then says of the past is no news', () => {
  Hear(BAC, Protocol.TableStage, At(1, Stage.Betting));
  Hear(LOBBY, Protocol.TableStage, At(1, Stage.Dealing));
  expect(Hear(LOBBY, Protocol.TableStage, At(2, Stage.Betting))).toEqual([2, Stage.Betting, [], 0]);
  Hear(BAC, Protocol.DealCard, { cardArea: 3, cardID: 13 });
  Hear(BAC, Protocol.TableStage, At(1, Stage.Result));
  expect(Hear(BAC, Protocol.MemberBet, Staked(50))).toEqual([2, Stage.Betting, [], 0]);
  Hear(BAC, Protocol.TableStage, At(2, Stage.Betting));
  expect(Hear(BAC, Protocol.MemberBet, Staked(20))).toEqual([2, Stage.Betting, [], 20]);
});

test('a countdown counts once, and the next one in the same stage too', () => {
  const End = () => gData.GetGroup(BAC, 1)?.betTimeMillisecondEnd ?? 0;
  vi.useFakeTimers();
  const end = Date.now() + 9000;
  Hear(LOBBY, Protocol.BetCountdown, { betTimeCount: 1, timeMillisecond: 9000 });
  vi.advanceTimersByTime(2000);
  Hear(BAC, Protocol.BetCountdown, { betTimeCount: 1, timeMillisecond: 9000 });
  Hear(BAC, Protocol.TableInfo, { ...At(1, Stage.Betting), betTimeCount: 1, timeMillisecond: 9000 });
  expect(End()).toBe(end);
  Hear(BAC, Protocol.BetCountdown, { betTimeCount: 2, timeMillisecond: 9000 });
  expect(End()).toBe(end + 2000);
  // Whoever told the stage first need not be the first to tell the time.
  for (const socket of [LOBBY, BAC]) Hear(socket, Protocol.TableStage, At(2, Stage.Betting));
  Hear(BAC, Protocol.BetCountdown, { timeMillisecond: 20_000 });
  expect(End()).toBe(end + 13_000);
});

test('a server that names no round, no stakes or an old card in some message takes no stake away', () => {
  const { Betting, Dealing, Result } = Stage;
  Hear(BAC, Protocol.TableStage, At(1, Dealing));
  Hear(LOBBY, Protocol.TableStage, At(1, Dealing));
  for (const gameStage of [Result, Betting]) Hear(BAC, Protocol.TableStage, { gameStage });
  Hear(BAC, Protocol.MemberBet, Staked(50));
  for (const gameStage of [Result, Betting]) {
    expect(Hear(LOBBY, Protocol.TableStage, { gameStage })).toEqual([1, Betting, [], 50]);
  }
  const record = { protocol: Protocol.MemberBet, data: { ...ids, areaID: 1, memberID: ME, balance: 900 } };
  expect(IsOldRecord(record)).toBe(false);

  Hear(BAC, Protocol.DealCard, { cardArea: 1, cardID: 13 });
  expect(Hear(BAC, Protocol.TableInfo, { gameStage: Betting, dtCard: { 1: 14 } })).toEqual([1, Betting, [14], 50]);
});
