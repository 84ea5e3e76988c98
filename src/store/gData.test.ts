/*
 * Drives a Store with raw messages and checks what it then holds of the player and the tables.
 * Each test starts from a fresh store with member 7 logged in over game 101, and most messages
 * pass through ReadServerMessage first, so reading and merging are tested together. The later
 * tests cover malformed input, which is either refused whole or stripped of its odd keys.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { session } from '../common/session';
import { ReadServerMessage } from '../protocol/serverMessage';
import { Store } from './gData';

// Vitest hoists this above the imports. With no maker domains, only a private host can show guests
// the providers' games.
vi.mock('../common/settings', () => ({ GetSettings: () => ({ makerDomains: [] }) }));

const ME = 7;
const table = { gameID: 101, groupID: 3 };
const area = { ...table, areaID: 3001 };

let store: Store;
/**
 * The data is raw, as a server would send it: numbers may be text and flags may be 1.
 */
const Merge = (protocol: number, data: object) => store.SetDataFromServer(ReadServerMessage({ protocol, data }), 101);
const Group = () => store.GetGroup(101, 3);

beforeEach(() => {
  store = new Store();
  // The guid marks this login; bets that carry another one are ignored further down. The zero head
  // and the null chips are there to reach the fallbacks.
  Merge(0, {
    bOk: 1,
    gameID: 101,
    guid: 'mine',
    memberID: ME,
    accountType: 1,
    sid: 's',
    headID: 0,
    chipsSetting: null,
    balance: 50,
  });
});
afterEach(() => vi.unstubAllGlobals());

describe('the player', () => {
  test('takes the login, then the balance from any message about them, and is cleared by a refusal', () => {
    expect(store.myData).toMatchObject({ headID: 1, chipsSetting: store.initChipsSetting, balance: 50 });
    Merge(30, { memberID: ME + 1, balance: 1 });
    Merge(23, { memberID: ME, balance: '40.5' });
    expect(store.myData.balance).toBe(40.5);
    Merge(0, { bOk: 0 });
    expect(store.myData).toMatchObject({ memberID: -1, sid: '', balance: 0, headID: 0 });
  });

  test('has follow lists parsed, without their broken entries', () => {
    // "broken,1" has two fields and is dropped, and "extra" is a fourth field and is ignored.
    // Members are sorted by id, so Al (4) comes before Bo (9).
    Merge(68, { follow1: '9,2,Bo;broken,1;4,1,Al,extra' });
    Merge(69, { follow2: '9,b.png,Mira;4,a.png,Jun' });
    // A message without the list must leave the stored one alone.
    Merge(68, {});
    expect(store.myData.follow1InfoArr.map(({ userName }) => userName)).toEqual(['Al', 'Bo']);
    expect(store.myData.follow2InfoArr.map(({ dealerID }) => dealerID)).toEqual([9, 4]);
  });

  // Each later row changes one condition of the first, the host, the layout or the brand, and any
  // of them alone removes the six extra games.
  test.each([
    ['192.168.1.20', 'zq', 4, 35],
    ['192.169.1.20', 'zq', 4, 29],
    ['192.168.1.20', 'zq', 98, 29],
    ['192.168.1.20', 'ek', 4, 29],
  ] as const)('as a guest on %s, brand %s, layout %i has %i games', (hostname, co, ui, count) => {
    vi.stubGlobal('location', { hostname });
    Object.assign(session, { co, ui });
    Merge(0, { bOk: 1, memberID: -5, accountType: 0, liOpenGame: null, headID: 7 });
    expect([store.myData.liOpenGame.length, store.myData.headID]).toEqual([count, 1]);
  });
});

describe('a table', () => {
  // The order of the keys in these literals matters. They are applied as written, and stage 1
  // clears the cards, so a card written before the stage is lost and one written after it stays.
  test.each([
    ['the same round', { gameNo: 1, gameNoRound: 5, gameStage: 3 }, { 1: 43 }],
    ['a new round number', { gameNo: 1, gameNoRound: 6 }, {}],
    ['cards before the stage', { dtCard: { 2: 5 }, gameStage: 1 }, {}],
    ['cards after the stage', { gameStage: 1, dtCard: { 2: 5 } }, { 2: 5 }],
    ['a withdrawn card', { cardArea: 1, cardID: -1 }, {}],
  ])('after %s', (_, data, dtCard) => {
    Merge(21, { ...table, gameNo: 1, gameNoRound: 5, gameStage: 3, cardArea: 1, cardID: 43 });
    Merge(21, { ...table, ...data });
    expect(Group()?.dtCard).toEqual(dtCard);
  });

  // Stage 1 has already begun the new round when number 6 arrives, so the card dealt in between
  // must survive. Number 7 comes with no new stage and therefore clears the cards itself.
  test('begins a round once, when its number comes after its stage', () => {
    Merge(21, { ...table, gameNo: 1, gameNoRound: 5, gameStage: 3 });
    Merge(20, { ...table, gameStage: 1 });
    Merge(24, { ...table, cardArea: 1, cardID: 43 });
    Merge(21, { ...table, gameNo: 1, gameNoRound: 6 });
    expect(Group()?.dtCard).toEqual({ 1: 43 });
    Merge(21, { ...table, gameNo: 1, gameNoRound: 7 });
    expect(Group()?.dtCard).toEqual({});
  });

  // Totals only grow within a round, so 500 after 800 counts as late. A single result pushes out
  // the oldest: [1, 2] and 9 give [2, 9].
  test('ignores totals that are older, and shifts its window of results', () => {
    Merge(33, { ...table, liResult: [1, 2], dtNowBet: { '-1': { value: 800, playerCount: 4 } } });
    Merge(33, { ...table, result: 9, dtNowBet: { '-1': { value: 500, playerCount: 3 } } });
    expect([Group()?.dtNowBet[-1]?.value, Group()?.liResult]).toEqual([800, [2, 9]]);
  });

  test("is listed by its stage, the account's side and the gateway's override, which frames get with the message", () => {
    const IsListed = () => store.CheckGroupShouldVisible(Group());
    Merge(35, { gameArr: [{ gameID: 101, onlinePeople: 123, groupArr: [{ groupID: 3, tableStatus: 1 }] }] });
    expect([IsListed(), store.dtGame[101]?.onlinePeople]).toEqual([false, 249]);
    // The account type is 1, so netType decides and a phoneType of 0 does not hide the table.
    Merge(20, { ...table, gameStage: 1, tableDtExtend: { phoneType: 0 } });
    expect(IsListed()).toBe(true);

    store.dtGameAssign = { 101: { dtGroup: { 3: { tableStatus: 0 } } } };
    // Built by hand instead of through Merge, so that the same object can be looked at afterwards.
    // The override replaces the 1 in the message itself, and that is what the handlers receive.
    const message = { protocol: 21, data: { ...table, tableStatus: 1 } };
    store.SetDataFromServer(message, 101);
    expect([IsListed(), message.data.tableStatus]).toEqual([false, 0]);
  });

  test("has the commission mode of the player's own recorded bet, told alone or in a list", () => {
    const Bet = (memberID: number, commission: number) => ({ memberID, totalBetMoney: 20, commission });
    Merge(23, { ...area, ...Bet(ME, 1) });
    expect(Group()?.commission).toBe(1);
    // The other player's mode comes last, and must not overwrite the player's own 0.
    const memberArr = [Bet(ME, 0), Bet(ME + 1, 1)];
    Merge(35, { gameArr: [{ gameID: 101, groupArr: [{ groupID: 3, areaArr: [{ ...area, memberArr }] }] }] });
    expect(Group()?.commission).toBe(0);
    // The member id matches but the guid does not, so the mode stays 0.
    const others = [{ ...Bet(ME, 1), guid: 'another' }];
    Merge(35, { gameArr: [{ gameID: 101, groupArr: [{ groupID: 3, areaArr: [{ ...area, memberArr: others }] }] }] });
    expect(Group()?.commission).toBe(0);
  });

  test("keeps the player's bets of this login only, and seats across rounds", () => {
    // This joins the table; without it GetJoinedGroup would find nothing.
    Merge(10, { ...area, bOk: 1, areaType: 1 });
    Merge(28, { ...area, memberID: ME, seatID: 4, totalBetMoney: 20 });
    Merge(23, { ...area, memberID: ME, guid: 'another', totalBetMoney: 99 });
    expect(store.GetMyMember(store.GetJoinedGroup(101))).toMatchObject({ totalBetMoney: 20, seatIDArr: [4] });
    // A new round drops the bets but keeps the seat, with its stake back at 0. Only message 29
    // empties the seat.
    Merge(20, { ...table, gameStage: 1 });
    expect(store.GetMyMember(Group())).toBeUndefined();
    expect(Group()?.dtArea[3001]?.dtSeat[4]).toMatchObject({ memberID: ME, totalBetMoney: 0 });
    Merge(29, { ...area, memberID: ME, seatID: 4 });
    expect(Group()?.dtArea[3001]?.dtSeat).toEqual({});
  });
});

// Reading throws before the store is touched, so nothing is half merged.
test.each([null, [], { protocol: 'x' }, { protocol: 30, data: 'much' }])(
  'the malformed message %j is refused',
  (message) => {
    expect(() => ReadServerMessage(message)).toThrow(TypeError);
  },
);

test('a key of an odd shape is left out, and costs neither its record nor the rest of the message', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const dtBetLimitInfoList = { 101: { 1: { id: '1', data: '5-500' }, 2: 'none' }, 102: '' };
  // The identity is no number, so the default of 1 stays. In the limits, text ids become numbers,
  // a missing sort becomes 0, and entries that are not records are left out.
  Merge(0, { bOk: 1, memberID: ME, accountType: 1, balance: '12.5', identity: {}, dtBetLimitInfoList });
  expect(store.myData).toMatchObject({ balance: 12.5, identity: 1 });
  expect(store.myData.dtBetLimitInfoList).toEqual({ 101: { 1: { id: 1, sort: 0, data: '5-500' } } });

  // One null in resultObjArr costs that whole key, but not its neighbours.
  const historyData = { totalCount: 2, dataArr1: [1, 2], resultObjArr: [{ result: 1 }, null] };
  // The cards keep their positions when one is unreadable: [7, 'x', 9] becomes { 0: 7, 2: 9 }.
  const group = { groupID: 3, tableDtExtend: '', gameStage: 1, dealerID: 'secret', dtCard: [7, 'x', 9], historyData };
  Merge(35, { gameArr: [null, { gameID: '__proto__', groupID: 1 }, { gameID: 101, groupArr: [7, group] }] });
  expect(Object.keys(store.dtGame)).toEqual(['101']);
  expect(Group()).toMatchObject({ gameStage: 1, dealerID: 0, dtCard: { 0: 7, 2: 9 } });
  expect(Group()?.historyData).toEqual({ totalCount: 2, dataArr1: [1, 2] });
  // The log names the key that was left out but must not repeat its value.
  expect(logged.mock.calls.join()).toContain('dealerID');
  expect(logged.mock.calls.join()).not.toContain('secret');
  logged.mockRestore();
});
