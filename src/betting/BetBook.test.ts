import { beforeEach, expect, test, vi } from 'vitest';
import { PostToTop } from '../common/frames';
import { baccarat } from '../games/baccarat';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { autoBet } from './autoBet';
import type { BetBook, BetRules } from './BetBook';
import { ANSWER_MS, betDesk, LATE_MS } from './betDesk';
import { SwitchCommission } from './commission';
import { WhenLate } from './gates';
import type { Refusal } from './refusal';
import { SelectChip, SelectedChip } from './selectedChip';
import { ME, TestTable } from './testTable';

vi.mock('../common/frames');

const [BANKER, PLAYER, TIE, BIG] = [1, 2, 3, 6];
let table: TestTable;
let other: TestTable;

const Hear = (protocol: number, data: ServerData) => table.Hear(protocol, data);
const Book = (rules: Partial<BetRules> = {}) => table.Book(rules);

function Bet(book: BetBook, areaID: number, chip: number): void {
  expect([book.Tap(areaID, chip), book.Submit()]).toEqual([undefined, undefined]);
}

const Record = (chips: number[], amount: number, memberID = ME) =>
  Hear(Protocol.MemberBet, {
    areaID: 5,
    memberID,
    dtAreaBetMoney: { [BANKER]: amount },
    dtAreaBetMoneyArr: { [BANKER]: chips },
  });

beforeEach(() => {
  TestTable.Reset(1000);
  const limits = { minBet02: 0, maxBet02: 500, minBet03: 49.2, maxBet03: 100, minBet05: 1, maxBet05: 100 };
  table = new TestTable(baccarat, limits);
  other = new TestTable(baccarat, limits, 2);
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

test.each(cases)('a tap: %s', (_, keys, areaID, chip, outcome) => {
  Hear(Protocol.TableInfo, keys);
  const book = Book({ TapGate: WhenLate('late') });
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
  expect(table.sent.map(({ betArr }) => betArr.map(Object.values))).toEqual([
    [
      [BANKER, 0.1],
      [BANKER, 0.2],
      [PLAYER, 5],
    ],
  ]);
  Record([100], 100, ME + 1);
  expect(book.Tap(BANKER, 1)).toBe('locked');
  Hear(Protocol.PlaceBet, { bOk: true });
  Hear(Protocol.MemberBet, {
    ...{ areaID: 5, memberID: ME },
    dtAreaBetMoney: { [BANKER]: 400, [PLAYER]: 5 },
    dtAreaBetMoneyArr: { [BANKER]: [400], [PLAYER]: [5] },
  });
  expect(book.Stake(BANKER)).toEqual({ amount: 400, unconfirmed: 0, chips: [400] });
  expect([book.Tap(BANKER, 101), book.Tap(BANKER, 100)]).toEqual(['maximum', undefined]);
});

test('chips that were not sent lapse when the betting time is up, and are drawn no longer', () => {
  const drawn: number[] = [];
  const book: BetBook = Book({ TapGate: WhenLate('late'), OnChange: () => drawn.push(book.Stake(BANKER).amount) });
  book.Tap(BANKER, 10);
  Hear(Protocol.BetCountdown, { timeMillisecond: 30_000 });
  vi.advanceTimersByTime(30_000);
  expect([drawn.at(-1), betDesk.free]).toEqual([10, 990]);
  vi.advanceTimersByTime(1);
  expect([drawn.at(-1), betDesk.free, book.Submit()]).toEqual([0, 1000, undefined]);
  Hear(Protocol.BetCountdown, { timeMillisecond: 30_000 });
  book.Submit();
  expect([book.bPending, table.sent]).toEqual([false, []]);
});

test('Cancel leaves a sent bet drawn, counted and locked, and so does a record that is older than the bet', () => {
  gData.myData.balance = 50;
  const book = Book();
  Record([20], 20);
  Bet(book, BANKER, 50);
  book.SetComfirmChips();
  Record([20], 20);
  expect([book.Stake(BANKER).amount, book.Tap(BANKER, 50), other.Book().Tap(BANKER, 1)]).toEqual([
    70,
    'locked',
    'balance',
  ]);
});

test.each<[string, () => void]>([
  [
    'a refusal that names nothing',
    () => betDesk.SetDataFromServer({ protocol: Protocol.PlaceBet, data: {} }, baccarat.id),
  ],
  ['a new login', () => betDesk.AnswersLost(baccarat.id, Date.now())],
  ['five silent seconds', () => vi.advanceTimersByTime(ANSWER_MS)],
])('a bet is let go after %s, and a late record still draws it', (_, Lose) => {
  const drawn: number[] = [];
  const book: BetBook = Book({ OnChange: () => drawn.push(book.Stake(BANKER).amount) });
  Bet(book, BANKER, 10);
  betDesk.SetDataFromServer({ protocol: Protocol.PlaceBet, data: {} }, baccarat.id + 1);
  betDesk.AnswersLost(baccarat.id + 1, Date.now());
  vi.advanceTimersByTime(ANSWER_MS - 1);
  expect([drawn.at(-1), book.affirmative, betDesk.free]).toEqual([10, false, 990]);
  Lose();
  expect([drawn.at(-1), book.affirmative, betDesk.free]).toEqual([0, true, 1000]);
  Record([10], 10);
  expect([drawn.at(-1), table.sent.length]).toEqual([10, 1]);
});

test('a bet that goes out between a new socket’s opening and its login’s reply is not lost with the old one', () => {
  const opened = Date.now();
  vi.advanceTimersByTime(100);
  const book = Book();
  Bet(book, BANKER, 10);
  betDesk.AnswersLost(baccarat.id, opened);
  expect([book.Stake(BANKER).amount, book.affirmative]).toEqual([10, false]);
});

test('an accepted bet whose record never comes stays for its round, is charged once and frees the table', () => {
  const book = Book();
  Bet(book, BANKER, 400);
  Hear(Protocol.PlaceBet, { bOk: true });
  Hear(Protocol.BalanceUpdate, { memberID: ME, balance: 600 });
  vi.advanceTimersByTime(ANSWER_MS);
  expect([book.Stake(BANKER).amount, betDesk.free, book.Tap(BANKER, 101)]).toEqual([400, 600, 'maximum']);
  table.NextRound();
  expect(book.Stake(BANKER).amount).toBe(0);
});

test.each([
  ['with its serial number, after it was given up', 1, ANSWER_MS],
  ['without one', undefined, 0],
  ['without one, after it was given up', undefined, ANSWER_MS],
])('a refusal of last round’s bet, %s, leaves this round’s', (_, betSerialNumber, wait) => {
  const book = Book();
  Bet(book, BANKER, 10);
  vi.advanceTimersByTime(wait);
  table.NextRound();
  Bet(book, PLAYER, 20);
  Hear(Protocol.PlaceBet, { bOk: false, betSerialNumber });
  Record([], 0);
  expect([book.Stake(PLAYER).amount, book.affirmative, betDesk.free]).toEqual([20, false, 980]);
});

test('a bare yes to a bet that was given up does not vouch for the next, and is not waited for without end', () => {
  const book = Book();
  Bet(book, BANKER, 10);
  vi.advanceTimersByTime(ANSWER_MS);
  Bet(book, PLAYER, 20);
  Hear(Protocol.PlaceBet, { bOk: true });
  Record([10], 10);
  expect(book.Stake(PLAYER).unconfirmed).toBe(20);

  vi.advanceTimersByTime(ANSWER_MS + LATE_MS);
  Bet(book, TIE, 50);
  Hear(Protocol.PlaceBet, { bOk: false });
  expect([BANKER, PLAYER, TIE].map((id) => book.Stake(id).amount)).toEqual([10, 0, 0]);
});

test.each([
  ['yes', [Protocol.PlaceBet, Protocol.MemberBet]],
  ['record', [Protocol.MemberBet, Protocol.PlaceBet]],
])('a bet laid again after a silence is drawn once when the %s comes first', (_, answers) => {
  const book = Book();
  Bet(book, BANKER, 10);
  vi.advanceTimersByTime(ANSWER_MS);
  Bet(book, BANKER, 10);
  for (const protocol of answers) protocol === Protocol.MemberBet ? Record([10], 10) : Hear(protocol, { bOk: true });
  expect([book.Stake(BANKER), book.affirmative]).toEqual([{ amount: 10, unconfirmed: 0, chips: [10] }, true]);
});

test('a yes that comes after its record and a change of layout does not vouch for the next bet', () => {
  const book = Book();
  Bet(book, BANKER, 10);
  vi.advanceTimersByTime(ANSWER_MS);
  Record([10], 10);
  // The frame's desk is handed over anew.
  betDesk.Restore(structuredClone(betDesk.state));
  vi.advanceTimersByTime(1);
  Bet(book, PLAYER, 20);
  Hear(Protocol.PlaceBet, { bOk: true });
  Hear(Protocol.PlaceBet, { bOk: false });
  expect([BANKER, PLAYER].map((id) => book.Stake(id).amount)).toEqual([10, 0]);
});

test('an accepted bet whose record went down with the socket counts once when the new login lists it', () => {
  Hear(Protocol.MemberBet, { areaID: 5, memberID: ME });
  const book = Book({ bQuick: true });
  Bet(book, BANKER, 10);
  Hear(Protocol.PlaceBet, { bOk: true });
  const List = (staked: number) => {
    const areaArr = [{ areaID: 5, memberArr: [{ memberID: ME, dtAreaBetMoney: { [BANKER]: staked } }] }];
    Hear(Protocol.GetTableList, { gameArr: [{ gameID: baccarat.id, groupArr: [{ groupID: 1, areaArr }] }] });
    return [book.Stake(BANKER).amount, book.Stake(BANKER).unconfirmed];
  };
  expect([List(0), List(10)]).toEqual([
    [10, 10],
    [10, 0],
  ]);
});

test('a refusal that reaches a frame before the top window has heard of its bet is not about that bet', () => {
  vi.mocked(PostToTop).mockReset();
  const book = Book();
  Bet(book, BANKER, 10);
  Hear(Protocol.PlaceBet, { bOk: false });
  expect(book.Stake(BANKER).amount).toBe(10);
});

test('a tap lays the whole units that other tables’ chips leave, and those lapse with their betting', () => {
  gData.myData.balance = 105.5;
  const room = Book({ bLaysRest: true });
  other.Book().Tap(BANKER, 100);
  room.Tap(BANKER, 10);
  expect([room.Stake(BANKER).amount, room.Tap(BANKER, 10)]).toEqual([5, 'balance']);
  other.Hear(Protocol.TableStage, { gameStage: Stage.Dealing });
  expect(room.Tap(BANKER, 100)).toBeUndefined();
});

test('unsent chips outlive a record, and the player is told when their time runs out', () => {
  const OnLapse = vi.fn();
  const book = Book({ OnLapse });
  book.Tap(BANKER, 10);
  Record([], 0);
  book.SetComfirmChips();
  book.Tap(PLAYER, 10);
  Record([], 0);
  expect([book.bPending, OnLapse.mock.calls.length]).toEqual([true, 0]);
  for (const gameStage of [Stage.Dealing, Stage.Result]) Hear(Protocol.TableStage, { gameStage });
  expect([book.bPending, OnLapse.mock.calls.length]).toEqual([false, 1]);
});

test('a chip that was laid on top of another does not go out below the minimum once that is given back', () => {
  const book = Book();
  Hear(Protocol.TableInfo, { minBet02: 20 });
  Record([20], 20);
  book.Tap(BANKER, 10);
  Record([], 0);
  expect([book.Submit(), table.sent]).toEqual(['minimum', []]);
});

test('a board repeats no bet that was made elsewhere on an area that it lacks', () => {
  const [room, quick] = [Book(), Book({ bQuick: true, Repeats: (areaID) => areaID === BANKER })];
  for (const [book, areaID] of [
    [room, TIE],
    [quick, BANKER],
  ] as const) {
    Bet(book, areaID, 50);
    table.Accept();
  }
  table.NextRound();
  quick.Repeat();
  expect([BANKER, TIE].map((id) => quick.Stake(id).amount)).toEqual([50, 0]);
});

test('an area that has closed since is not repeated', () => {
  const book = Book();
  for (const [areaID, bRepeatable] of [
    [BIG, false],
    [BANKER, true],
  ] as const) {
    Hear(Protocol.TableInfo, { gameNo: 1, gameNoRound: 30 });
    Bet(book, areaID, 10);
    table.Accept();
    table.NextRound();
    expect(book.bRepeatable).toBe(bRepeatable);
  }
});

test('a quick bet at the joined table is read from the area that its record names', () => {
  Hear(Protocol.JoinTable, { bOk: true, areaID: 4 });
  const [room, quick] = [Book(), Book({ bQuick: true })];
  Bet(quick, BANKER, 30);
  Record([30], 30);
  expect([room, quick].map((book) => book.Stake(BANKER))).toEqual(
    Array(2).fill({ amount: 30, unconfirmed: 0, chips: [30] }),
  );
});

test.each([
  ['there and back', [1, 2, 1], [1, 2, 1]],
  ['asked for again by a new login', [1, 1], [1]],
  ['after one that was lost', [2, 1], [1]],
])('a room’s book is shut until the last reply to joins %s', (_, asked, replies) => {
  const book = Book();
  for (const groupID of asked) betDesk.JoinSent({ gameID: baccarat.id, groupID });
  for (const groupID of replies) {
    expect(book.Admit()).toBe('joining');
    Hear(Protocol.JoinTable, { bOk: true, groupID });
  }
  expect(book.Admit()).toBeUndefined();
});

test('the commission mode can be switched over pending chips, but not over sent ones', () => {
  const book = Book();
  book.Tap(BANKER, 10);
  expect(SwitchCommission(table.group)).toBe(true);
  book.Submit();
  expect(SwitchCommission(table.group)).toBe(false);
});

test('repeat tells of the maximum although a closed area was passed over first', () => {
  const book = Book({
    Refuse: (areaID, { gameNoRound }) => (areaID === BANKER && gameNoRound > 1 ? 'closed' : undefined),
  });
  book.Tap(BANKER, 10);
  Bet(book, TIE, 100);
  table.NextRound();
  book.Tap(TIE, 50);
  expect(book.Repeat()).toBe('maximum');
});

test('repeat lays the recorded and the sent chips of the last submit, under the same tests', () => {
  const book = Book();
  Record([100], 100);
  book.Tap(BANKER, 50);
  book.Submit();
  Record([100, 50], 150);
  Hear(Protocol.TableStage, { gameStage: Stage.Dealing });
  Hear(Protocol.TableStage, { gameStage: Stage.Betting, reservedTable: 1, memberID: ME, balance: 149 });
  expect(book.Repeat()).toBe('barred');
  Hear(Protocol.TableInfo, { reservedTable: 0 });
  expect([book.Repeat(), book.bPending]).toEqual(['balance', false]);
  gData.myData.balance = 150;
  autoBet.bAutoBet = true;
  book.Repeat();
  expect(table.sent.at(-1)?.betArr.map((bet) => bet.addBetMoney)).toEqual([100, 50]);

  // The answer comes before the second tap of a double one.
  gData.myData.balance = 1000;
  Record([100, 50], 150);
  const { length } = table.sent;
  expect(book.bRepeatable).toBe(true);
  book.Repeat();
  expect(table.sent).toHaveLength(length);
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
