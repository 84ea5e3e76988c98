import { afterEach, beforeEach, expect, test } from 'vitest';
import { baccarat } from '../games/baccarat';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { Bet } from '../protocol/requests';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { BetBook, type BetRules } from './BetBook';
import type { Refusal } from './refusal';
import { SelectChip, SelectedChip } from './selectedChip';

const [BANKER, PLAYER, TIE, BIG] = [1, 2, 3, 6];
const ME = 7;
let books: BetBook[] = [];
let sent: Bet[][] = [];

function Hear(protocol: number, data: ServerData, groupID = 1): void {
  const message = { protocol, data: { gameID: baccarat.id, groupID, ...data } };
  gData.SetDataFromServer(message, baccarat.id);
  for (const book of books) book.SetDataFromServer(message);
}

function Book(rules: Partial<BetRules> = {}, groupID = 1): BetBook {
  const Group = () => gData.GetGroup(baccarat.id, groupID);
  const book = new BetBook({ game: baccarat, Group, Send: (betArr) => sent.push(betArr), OnChange() {}, ...rules });
  books.push(book);
  return book;
}

const Record = (chips: number[], amount: number, memberID = ME) =>
  Hear(Protocol.MemberBet, {
    areaID: 5,
    memberID,
    dtAreaBetMoney: { [BANKER]: amount },
    dtAreaBetMoneyArr: { [BANKER]: chips },
  });

beforeEach(() => {
  gData.dtGame = {};
  Object.assign(gData.myData, { memberID: ME, accountType: 1, balance: 1000 });
  BetBook.bAutoBet = false;
  const limits = { minBet02: 0, maxBet02: 500, minBet03: 49.2, maxBet03: 100, minBet05: 1, maxBet05: 100 };
  for (const groupID of [1, 2])
    Hear(Protocol.TableStage, { ...limits, gameStage: Stage.Betting, timeMillisecond: 9000 }, groupID);
});

afterEach(() => {
  for (const book of books) book.SetComfirmChips();
  books = [];
  sent = [];
});

const cases: [what: string, table: ServerData, areaID: number, chip: number, outcome: Refusal | number][] = [
  ['a short chip becomes the minimum', {}, TIE, 10, 50],
  ['the raised chip must be affordable', { memberID: ME, balance: 49 }, TIE, 10, 'balance'],
  ['the maximum itself', {}, BANKER, 500, 500],
  ['above the maximum', {}, BANKER, 501, 'maximum'],
  ['nothing', {}, TIE, 0, 'amount'],
  ['not a number', {}, TIE, Number.NaN, 'amount'],
  ['a side bet in round 30', { gameNo: 1, gameNoRound: 30 }, BIG, 10, 10],
  ['a side bet in round 31', { gameNo: 1, gameNoRound: 31 }, BIG, 10, 'closed'],
  ['a banned area', { liBanBetArea: ['Tie'] }, TIE, 50, 'banned'],
  ['while dealing', { gameStage: Stage.Dealing }, TIE, 50, 'stage'],
  ['after the countdown', { timeMillisecond: -1 }, TIE, 50, 'late'],
  ['a table for watching', { tableDtExtend: { netType: 1 } }, TIE, 50, 'barred'],
  ['a table reserved for others', { reservedTable: 1, reservedTableMemberIDArr: [8] }, TIE, 50, 'barred'],
  ['a table reserved for the player', { reservedTable: 1, reservedTableMemberIDArr: [ME] }, TIE, 50, 50],
];

test.each(cases)('a tap: %s', (_, table, areaID, chip, outcome) => {
  Hear(Protocol.TableInfo, table);
  const book = Book({ bWatchesClock: true });
  expect([book.Tap(areaID, chip), book.Stake(areaID).amount]).toEqual(
    typeof outcome === 'number' ? [undefined, outcome] : [outcome, 0],
  );
});

test('chips go out in the order of the areas, and the book is locked until the player’s own record comes', () => {
  const book = Book();
  book.Submit();
  for (const [areaID, chip] of [
    [PLAYER, 5],
    [BANKER, 0.1],
    [BANKER, 0.2],
  ] as const)
    book.Tap(areaID, chip);
  expect(book.Stake(BANKER).amount).toBe(0.3);
  book.Submit();
  expect(sent.map((bets) => bets.map(Object.values))).toEqual([
    [
      [BANKER, 0.1],
      [BANKER, 0.2],
      [PLAYER, 5],
    ],
  ]);
  Record([100], 100, ME + 1);
  expect(book.Tap(BANKER, 1)).toBe('locked');
  Record([400], 400);
  expect(book.Stake(BANKER)).toEqual({ amount: 400, unconfirmed: 0, chips: [400] });
  expect([book.Tap(BANKER, 101), book.Tap(BANKER, 100)]).toEqual(['maximum', undefined]);
});

test('a refusal, even one that names no table, leaves the recorded chips and unlocks', () => {
  const book = Book();
  Record([20], 20);
  book.Tap(BANKER, 10);
  book.Submit();
  book.SetDataFromServer({ protocol: Protocol.PlaceBet, data: { bOk: false } });
  expect([book.Stake(BANKER).amount, book.Tap(BANKER, 10)]).toEqual([20, undefined]);
});

test('chips on other tables tie up the balance until their betting ends', () => {
  gData.myData.balance = 105.5;
  const [room, other] = [Book({ bLaysRest: true }), Book({}, 2)];
  other.Tap(BANKER, 100);
  other.Submit();
  room.Tap(BANKER, 10);
  expect([room.Stake(BANKER).amount, room.Tap(BANKER, 10)]).toEqual([5, 'balance']);
  // The other book is not told.
  gData.SetDataFromServer(
    { protocol: Protocol.TableStage, data: { gameID: baccarat.id, groupID: 2, gameStage: Stage.Dealing } },
    baccarat.id,
  );
  expect(room.Tap(BANKER, 100)).toBeUndefined();
});

test('repeat lays the recorded and the sent chips of the last submit, under the same tests', () => {
  const book = Book();
  Record([100], 100);
  book.Tap(BANKER, 50);
  book.Submit();
  Hear(Protocol.TableStage, { gameStage: Stage.Dealing });
  Hear(Protocol.TableStage, { gameStage: Stage.Betting, reservedTable: 1, memberID: ME, balance: 149 });
  expect(book.Repeat()).toBe('barred');
  Hear(Protocol.TableInfo, { reservedTable: 0 });
  expect([book.Repeat(), book.bPending]).toEqual(['balance', false]);
  gData.myData.balance = 150;
  BetBook.bAutoBet = true;
  book.Repeat();
  expect(sent.at(-1)?.map((bet) => bet.addBetMoney)).toEqual([100, 50]);
});

test.each([
  ['10,20,50,100', 50],
  ['10,20', 20],
  ['', 0],
])('a chosen chip that has left the rail "%s" never stakes the whole balance', (chipsSetting, staked) => {
  gData.myGameID = baccarat.id;
  gData.myData.chipsSetting = chipsSetting;
  SelectChip(5000);
  const book = Book({ bLaysRest: true });
  book.Tap(BANKER, SelectedChip());
  expect(book.Stake(BANKER).amount).toBe(staked);
});
