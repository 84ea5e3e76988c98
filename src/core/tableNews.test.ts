import { expect, test, vi } from 'vitest';
import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { TableNews } from './tableNews';

vi.mock('../common/frames');

const BAC = 101;

test('the lobby’s socket tells of a table only what the game’s own does not, and a late list takes no card away', () => {
  const loggedIn = new Set([BAC]);
  const news = new TableNews(loggedIn);
  const Hear = (socket: number, protocol: number, data: ServerData, ids = { gameID: BAC, groupID: 1 }) => {
    const bList = protocol === Protocol.GetTableList;
    const message = news.Sift(
      { protocol, data: bList ? { gameArr: [{ gameID: BAC, groupArr: [{ ...ids, ...data }] }] } : { ...ids, ...data } },
      socket,
    );
    if (message) gData.SetDataFromServer(message, socket);
    const { gameNoRound, gameStage, dtCard, dealerName } = gData.GetGroup(BAC, 1) ?? {};
    return [gameNoRound, gameStage, Object.values(dtCard ?? {}), dealerName];
  };
  const [first, second] = [
    { gameNo: 1, gameNoRound: 1 },
    { gameNo: 1, gameNoRound: 2 },
  ];

  // The lobby's stands in until the own one has told of a stage.
  expect(Hear(LOBBY, Protocol.GetTableList, { ...first, gameStage: Stage.Dealing, dtCard: { 1: 11 } })).toEqual([
    1,
    Stage.Dealing,
    [11],
    '',
  ]);
  Hear(BAC, Protocol.DealCard, { cardArea: 3, cardID: 13 });
  expect(
    Hear(LOBBY, Protocol.GetTableList, { ...first, gameStage: Stage.Dealing, dtCard: { 1: 11, 2: 12 } })[2],
  ).toEqual([11, 12, 13]);

  Hear(BAC, Protocol.TableStage, { ...second, gameStage: Stage.Betting });
  const late = { ...first, gameStage: Stage.Result, dtCard: { 1: 11 } };
  expect(Hear(LOBBY, Protocol.TableStage, late)).toEqual([2, Stage.Betting, [], '']);
  expect(Hear(LOBBY, Protocol.TableInfo, { ...late, dealerName: 'Mia' })).toEqual([2, Stage.Betting, [], 'Mia']);

  loggedIn.clear();
  expect(Hear(LOBBY, Protocol.TableStage, late)[0]).toBe(2);
  expect(Hear(LOBBY, Protocol.TableStage, { ...second, gameStage: Stage.Dealing })[1]).toBe(Stage.Dealing);
});
