// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PostToTop } from '../common/frames';
import { main } from '../frame/main';
import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { lobby_sr } from './lobby_sr';
import { type MultiTablePage, modules } from './modules';

vi.mock('../common/frames');
vi.mock('./lobby_ui_lobby');

const table = { gameID: 101, groupID: 1 };
/** The operations called on the multi-table page, in order, besides its feed of every message. */
let steps: string[] = [];

const Receive = (protocol: number, data: ServerData) => gData.SetDataFromServer({ protocol, data }, LOBBY);
const Posted = () => vi.mocked(PostToTop).mock.calls.map(([name]) => name);

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  steps = [];
  // Reading any name gives a function that notes the name when called. The feed is left out
  // because it is called for each message and would drown the steps.
  modules.multi = new Proxy({} as MultiTablePage, {
    get: (_, name: string) => () => name !== 'SetDataFromServer' && steps.push(name),
  });
  // The dispatcher is shared by all tests here, so the flag would otherwise survive from an
  // earlier one.
  lobby_sr.bGetFirstProtocol35 = false;
  lobby_sr.Init();
  main.showNow = true;
  main.tick.StartRun();
});

afterEach(() => {
  main.tick.StopRun();
  vi.useRealTimers();
});

it('announces a first snapshot that came while hidden once it is shown, and only that one', () => {
  main.showNow = false;
  main.tick.StopRun();
  // Only a login to the lobby itself counts. If this one did too, LoadingShow would be posted
  // twice.
  Receive(Protocol.LoginByAccount, { gameID: 101, accountType: 1, bOk: true });
  Receive(Protocol.LoginByAccount, { gameID: LOBBY, accountType: 1, bOk: true });
  Receive(Protocol.GetTableList, {});
  Receive(Protocol.TableInfo, table);
  vi.advanceTimersByTime(100);
  // The snapshot's work is queued, and the stopped tick has not run it yet.
  expect(Posted()).toEqual(['LoadingShow']);

  main.showNow = true;
  main.tick.StartRun();
  vi.advanceTimersByTime(100);
  // With the first snapshot announced, another login only queues a reset, so neither LoadingShow
  // nor DataReady is posted again.
  Receive(Protocol.LoginByAccount, { gameID: LOBBY, accountType: 1, bOk: true });
  vi.advanceTimersByTime(1000);
  expect(Posted()).toEqual(['LoadingShow', 'DataReady', 'LoadingHide']);
  expect(steps).toEqual([]);
});

it.each<[number, ServerData, string[]]>([
  [Protocol.TableStage, { gameStage: Stage.Betting }, ['CloseOpenCardBox']],
  [Protocol.TableStage, { gameStage: Stage.Dealing }, ['CloseOpenCardBox']],
  [Protocol.TableStage, { gameStage: Stage.Result }, []],
  [Protocol.PlaceBet, { bOk: true }, ['SetAlertMsg']],
  [Protocol.PlaceBet, { bOk: false }, []],
])('hands protocol %i with %o to the multi-table page', (protocol, data, expected) => {
  // Both table ids are needed, as a message without them gets no reaction.
  Receive(protocol, { ...table, ...data });
  vi.advanceTimersByTime(100);
  expect(steps).toEqual(expected);
});

it('shows a card when the video does, unless its round is over by then', () => {
  Receive(Protocol.TableInfo, { ...table, gameNo: 1, gameNoRound: 1 });
  Receive(Protocol.DealCard, { ...table, cardArea: 1 });
  vi.advanceTimersByTime(2900);
  expect(steps).not.toContain('SetShowCard');
  // The score comes 2900 ms after the card, so its own delay is still running when round 2 begins
  // at 3100 ms. SetScore therefore never appears among the steps.
  Receive(Protocol.RoundScore, table);
  vi.advanceTimersByTime(200);
  Receive(Protocol.TableInfo, { ...table, gameNo: 1, gameNoRound: 2 });
  vi.advanceTimersByTime(5000);
  expect(steps).toEqual(['SetGameInfo', 'SetShowCard', 'SetGameInfo']);
});
