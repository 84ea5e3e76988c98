/*
 * Tests how a BetBook takes chips, sends them and settles them against what the server says. A
 * test taps and submits through a book, plays server messages into a TestTable with Hear, and then
 * reads the stake, the refusal or the messages sent. A sent bet may be answered by a reply to
 * PlaceBet, by the player's record or by a table list, and much of what follows is about these
 * coming late, twice, out of order or not at all. Books of one table share its bets, and betDesk
 * keeps the bets that await an answer.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { IsMainPage, PostToTop } from '../common/frames';
import { Message } from '../common/messages';
import { baccarat } from '../games/baccarat';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { autoBet } from './autoBet';
import type { BetBook, BetRules } from './BetBook';
import { betDesk } from './betDesk';
import { SwitchCommission } from './commission';
import { WhenLate } from './gates';
import type { Refusal } from './refusal';
import { SelectChip, SelectedChip } from './selectedChip';
import { ME, TestTable } from './testTable';

// Vitest replaces the module's functions by mocks that return undefined, so IsMainPage is falsy
// unless a test says otherwise. Tests that make it true reset it afterwards, or the following ones
// would run as the main page too.
vi.mock('../common/frames');

const [BANKER, PLAYER, TIE, BIG] = [1, 2, 3, 6];
let table: TestTable;
let other: TestTable;

const Hear = (protocol: number, data: ServerData) => table.Hear(protocol, data);
const Book = (rules: Partial<BetRules> = {}) => table.Book(rules);

/**
 * Both calls return the reason of a refusal, or undefined when there is none, so a bet that is
 * refused while a test is being set up fails here and not in a later line.
 */
function Bet(book: BetBook, areaID: number, chip: number): void {
  expect([book.Tap(areaID, chip), book.Submit()]).toEqual([undefined, undefined]);
}

/**
 * The areaID in the message is not a bet area: the bet areas are the keys of the two dictionaries.
 * A record states the whole stake, not an addition, so a second chip of 10 is told as [10, 10] and
 * 20.
 */
const Record = (chips: number[], amount: number, memberID = ME) =>
  Hear(Protocol.MemberBet, {
    areaID: 5,
    memberID,
    dtAreaBetMoney: { [BANKER]: amount },
    dtAreaBetMoneyArr: { [BANKER]: chips },
  });

// The minimum of 49.2 is no whole number on purpose of the first case below, where a chip of 10 on
// TIE becomes 50. New tables for each test also start with nothing sent.
beforeEach(() => {
  TestTable.Reset(1000);
  const limits = { minBet02: 0, maxBet02: 500, minBet03: 49.2, maxBet03: 100, minBet05: 1, maxBet05: 100 };
  table = new TestTable(baccarat, limits);
  other = new TestTable(baccarat, limits, 2);
});

/**
 * A number as the outcome is the stake after the tap; a word is the refusal, and then the stake
 * must still be 0.
 */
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

// The message is heard before the book is made, so a book has to respect a state that the table
// was already in. The gate matters for the countdown case, which expects the very word given to
// WhenLate.
test.each(cases)('a tap: %s', (_, keys, areaID, chip, outcome) => {
  Hear(Protocol.TableInfo, keys);
  const book = Book({ TapGate: WhenLate('late') });
  expect([book.Tap(areaID, chip), book.Stake(areaID).amount]).toEqual(
    typeof outcome === 'number' ? [undefined, outcome] : [outcome, 0],
  );
});

test('chips go out in the order of the areas, and the book is locked until the player’s own record comes', () => {
  const book = Book();
  // Submitting an empty book sends nothing: the list of sent messages below holds a single entry.
  book.Submit();
  for (const [areaID, chip] of [
    [PLAYER, 5],
    [BANKER, 0.1],
    [BANKER, 0.2],
  ] as const)
    book.Tap(areaID, chip);
  // Plain addition would give 0.30000000000000004, and toBe allows no tolerance, so the sum has to
  // be rounded.
  expect(book.Stake(BANKER).amount).toBe(0.3);
  book.Submit();
  expect(table.sent.map(({ betArr }) => betArr.map(Object.values))).toEqual([
    [
      [BANKER, 0.1],
      [BANKER, 0.2],
      [PLAYER, 5],
    ],
  ]);
  // Another player's record for the same table must not unlock the book.
  Record([100], 100, ME + 1);
  expect(book.Tap(BANKER, 1)).toBe('locked');
  Hear(Protocol.PlaceBet, { bOk: true });
  Hear(Protocol.MemberBet, {
    ...{ areaID: 5, memberID: ME },
    dtAreaBetMoney: { [BANKER]: 400, [PLAYER]: 5 },
    dtAreaBetMoneyArr: { [BANKER]: [400], [PLAYER]: [5] },
  });
  // The record wins over what the book itself had sent: BANKER shows 400 and not 0.3.
  expect(book.Stake(BANKER)).toEqual({ amount: 400, unconfirmed: 0, chips: [400] });
  // The limit counts what is already booked. 400 + 101 is above 500 and refused, 400 + 100 is
  // exactly the maximum and allowed.
  expect([book.Tap(BANKER, 101), book.Tap(BANKER, 100)]).toEqual(['maximum', undefined]);
});

test('chips that were not sent can be sent until the cards come, though no tap is taken any longer', () => {
  const book = Book({ TapGate: WhenLate('late') });
  // Lays one chip in time, lets the countdown run out by a millisecond and tries another, which
  // must be refused while the first stays.
  const Lay = () => {
    Hear(Protocol.BetCountdown, { timeMillisecond: 30_000 });
    book.Tap(BANKER, 10);
    vi.advanceTimersByTime(30_001);
    return [book.Tap(BANKER, 10), book.Stake(BANKER).amount];
  };
  // The gate holds back taps alone; Submit still sends the chip that was laid in time.
  expect([Lay(), book.Submit(), table.sent.length]).toEqual([['late', 10], undefined, 1]);
  table.Accept();
  Lay();
  // Dealing drops the second, unsent chip. The accepted 10 remains, and Submit has nothing to
  // send, which is no refusal.
  Hear(Protocol.TableStage, { gameStage: Stage.Dealing });
  expect([book.Stake(BANKER).amount, book.bPending, book.Submit(), table.sent.length]).toEqual([
    10,
    false,
    undefined,
    1,
  ]);
});

// SetComfirmChips takes back unsent chips alone. The second record still says 20, as before the
// bet, so it cannot be the answer to it: 20 + 50 stay drawn.
test('Cancel leaves a sent bet drawn and locked, and so does a record that is older than the bet', () => {
  const book = Book();
  Record([20], 20);
  Bet(book, BANKER, 50);
  book.SetComfirmChips();
  Record([20], 20);
  expect([book.Stake(BANKER).amount, book.Tap(BANKER, 50)]).toEqual([70, 'locked']);
});

// Word about another game, here the next id, and a whole minute of waiting change nothing. An
// answer without bOk counts as a no and frees the table. If a record then shows the bet after all,
// the book follows the record and sends nothing again.
test('silence settles nothing: the chips stay drawn and the table shut until there is word', () => {
  const book = Book();
  const State = () => [book.Stake(BANKER).amount, book.affirmative];
  Bet(book, BANKER, 10);
  betDesk.SetDataFromServer({ protocol: Protocol.PlaceBet, data: {} }, baccarat.id + 1);
  betDesk.AnswersLost(baccarat.id + 1, Date.now());
  vi.advanceTimersByTime(60_000);
  expect(State()).toEqual([10, false]);
  betDesk.SetDataFromServer({ protocol: Protocol.PlaceBet, data: {} }, baccarat.id);
  expect(State()).toEqual([0, true]);
  Record([10], 10);
  expect([State()[0], table.sent.length]).toEqual([10, 1]);
});

test.each([
  ['was booked', 10],
  ['was not', 0],
])('after a new login a bet stays until the table tells that it %s', (_, staked) => {
  // AnswersLost means that no reply to the bet will come any more, so the next record decides
  // alone, whether it holds the bet or not.
  const book = Book();
  Bet(book, BANKER, 10);
  betDesk.AnswersLost(baccarat.id, Date.now());
  expect([book.Stake(BANKER).unconfirmed, book.affirmative]).toEqual([10, false]);
  Record([staked], staked);
  expect([book.Stake(BANKER).amount, book.Stake(BANKER).unconfirmed, book.affirmative]).toEqual([staked, 0, true]);
});

/** The ids of the messages that the player has seen. */
const Told = () =>
  vi.mocked(PostToTop).mock.calls.flatMap((post) => (post[0] === 'ShowMessage' ? [post[1].data.msgID] : []));

// Both ways for a round to end are run in turn. Dealing alone must neither remove the chips nor
// tell anything, and the TableInfo at the end shows that the message is not repeated. The mock is
// cleared in each pass, or the second would count the first one's message.
test('a round that ends over a bet without a word asks to check it, once, and a table that closes ends its round', () => {
  const book = Book();
  vi.mocked(IsMainPage).mockReturnValue(true);
  const outcomes = [Stage.Betting, Stage.Closed].map((gameStage) => {
    vi.mocked(PostToTop).mockClear();
    Bet(book, BANKER, 10);
    Hear(Protocol.TableStage, { gameStage: Stage.Dealing });
    const before = [book.Stake(BANKER).amount, ...Told()];
    Hear(Protocol.TableStage, { gameStage });
    Hear(Protocol.TableInfo, {});
    return [before, book.Stake(BANKER).amount, Told()];
  });
  vi.mocked(IsMainPage).mockReset();
  expect(outcomes).toEqual(Array(2).fill([[10], 0, [Message.CheckBet]]));
});

// The time given to AnswersLost is that of the new socket's opening. This bet went out 100 ms
// later, so its answer can still come, and a record without it is taken for an older one instead
// of a failure.
test('a bet that goes out between a new socket’s opening and its login’s reply is not lost with the old one', () => {
  const opened = Date.now();
  vi.advanceTimersByTime(100);
  const book = Book();
  Bet(book, BANKER, 10);
  betDesk.AnswersLost(baccarat.id, opened);
  Record([], 0);
  expect([book.Stake(BANKER).amount, book.affirmative]).toEqual([10, false]);
  Record([10], 10);
  expect(book.Stake(BANKER)).toEqual({ amount: 10, unconfirmed: 0, chips: [10] });
});

// A yes keeps the stake but does not unlock the book; that takes the record or the next round.
test('an accepted bet whose record never comes stays for its round', () => {
  const book = Book();
  Bet(book, BANKER, 400);
  Hear(Protocol.PlaceBet, { bOk: true });
  expect([book.Stake(BANKER).amount, book.Tap(BANKER, 1)]).toEqual([400, 'locked']);
  table.NextRound();
  expect([book.Stake(BANKER).amount, book.Tap(BANKER, 1)]).toEqual([0, undefined]);
});

test.each<[string, ServerData[], number]>([
  ['a no that names last round’s bet leaves this round’s', [{ bOk: false, betSerialNumber: 1 }], 20],
  ['a no that names none is to this round’s', [{ bOk: false }], 0],
  ['a yes that names none is to the older one, and the no that follows to this round’s', [{ bOk: true }, {}], 0],
])('%s', (_, answers, staked) => {
  // Two bets are unanswered here, 10 from the round before and 20 from this one, and the answers
  // have to be matched to the right one.
  const book = Book();
  Bet(book, BANKER, 10);
  table.NextRound();
  Bet(book, PLAYER, 20);
  for (const answer of answers) Hear(Protocol.PlaceBet, answer);
  expect(book.Stake(PLAYER).amount).toBe(staked);
});

// A record can settle a bet before its yes arrives. That yes is still expected, and must be
// counted for the first bet, so that the no after it strikes the second. The expectation has to
// survive the cloning and restoring of the desk's state.
test('a yes that comes after its record does not vouch for the next bet, and is not waited for without end', () => {
  const book = Book();
  Bet(book, BANKER, 10);
  Record([10], 10);
  // The frame's desk is handed over anew.
  betDesk.Restore(structuredClone(betDesk.state));
  Bet(book, PLAYER, 20);
  Hear(Protocol.PlaceBet, { bOk: true });
  Hear(Protocol.PlaceBet, { bOk: false });
  expect([BANKER, PLAYER].map((id) => book.Stake(id).amount)).toEqual([10, 0]);

  // Here the yes is still missing after 30 seconds and is given up. The next yes therefore belongs
  // to the new bet, and the no after it finds nothing to strike: PLAYER keeps its 20.
  Bet(book, BANKER, 10);
  Record([10, 10], 20);
  table.NextRound();
  vi.advanceTimersByTime(30_000);
  Hear(Protocol.TableInfo, {});
  Bet(book, PLAYER, 20);
  Hear(Protocol.PlaceBet, { bOk: true });
  Hear(Protocol.PlaceBet, { bOk: false });
  expect(book.Stake(PLAYER).amount).toBe(20);
});

// A book made with bQuick does not wait for the record, but for one second. That second also locks
// the ordinary book of the same table.
test('quick bets shut their table for a second at most, and each finds its own record', () => {
  const [room, quick] = [Book(), Book({ bQuick: true })];
  Bet(quick, BANKER, 10);
  expect(quick.Tap(BANKER, 10)).toBe('locked');
  vi.advanceTimersByTime(1000);
  Bet(quick, BANKER, 10);
  expect([quick.Stake(BANKER).amount, room.Tap(BANKER, 10)]).toEqual([20, 'locked']);
  vi.advanceTimersByTime(1000);
  expect(room.Tap(BANKER, 10)).toBeUndefined();
  room.SetComfirmChips();
  // This record holds one of two equal bets, so 10 of the 20 stay unconfirmed until the second
  // record tells of both.
  Record([10], 10);
  expect(quick.Stake(BANKER)).toEqual({ amount: 20, unconfirmed: 10, chips: [10, 10] });
  Record([10, 10], 20);
  expect(quick.Stake(BANKER).unconfirmed).toBe(0);
});

// Both bets are open when the no arrives. Marked bUnsent, it strikes the later one, and the older
// 100 goes on waiting for its own answer.
test('a bet that could not go out is refused by itself, beside one that may be booked', () => {
  const quick = Book({ bQuick: true });
  Bet(quick, BANKER, 100);
  vi.advanceTimersByTime(1000);
  Bet(quick, PLAYER, 10);
  Hear(Protocol.PlaceBet, { bOk: false, bUnsent: true });
  expect([BANKER, PLAYER].map((id) => quick.Stake(id).amount)).toEqual([100, 0]);
});

// The record after a join can have been written before the casino handled the bet. With no reply
// to the bet yet, its absence from that record proves nothing.
test('a join that is answered before an older bet does not settle it', () => {
  const book = Book();
  Bet(book, BANKER, 10);
  betDesk.JoinSent({ gameID: baccarat.id, groupID: 1 });
  Hear(Protocol.JoinTable, { bOk: true });
  Record([], 0);
  expect([book.Stake(BANKER).amount, book.Tap(BANKER, 10)]).toEqual([10, 'locked']);
  Hear(Protocol.PlaceBet, { bOk: true });
  Record([10], 10);
  expect([book.Stake(BANKER).amount, book.Tap(BANKER, 10)]).toEqual([10, undefined]);
});

// The order of the two lists matters, as both meet the same bet. An entry without areaArr says
// nothing about stakes and leaves the 10; an empty areaArr says that there are none, so the bet
// has failed and the player is told.
test('after a new login a bet has failed when the stakes are told without it, and not when a list tells none', () => {
  const book = Book();
  vi.mocked(IsMainPage).mockReturnValue(true);
  vi.mocked(PostToTop).mockClear();
  Bet(book, BANKER, 10);
  betDesk.AnswersLost(baccarat.id, Date.now());
  // The parameter hides the outer `table` inside the callback, but Hear still speaks to the outer
  // one.
  const outcomes = [{}, { areaArr: [] }].map((table) => {
    Hear(Protocol.GetTableList, { gameArr: [{ gameID: baccarat.id, groupArr: [{ groupID: 1, ...table }] }] });
    return [book.Stake(BANKER).amount, ...Told()];
  });
  vi.mocked(IsMainPage).mockReset();
  expect(outcomes).toEqual([[10], [0, Message.BetFailed]]);
});

// The yes protects the bet from a list that is silent about stakes. A record that names the
// player's stakes without it is stronger and removes it.
test('an accepted bet outlives a login and a list that leaves the player out, but no record without it', () => {
  const book = Book();
  Bet(book, BANKER, 10);
  Hear(Protocol.PlaceBet, { bOk: true });
  betDesk.AnswersLost(baccarat.id, Date.now());
  Hear(Protocol.GetTableList, { gameArr: [{ gameID: baccarat.id, groupArr: [{ groupID: 1 }] }] });
  expect(book.Stake(BANKER).amount).toBe(10);
  Record([], 0);
  expect(book.Stake(BANKER).amount).toBe(0);
});

// The first list still tells 0 and leaves the accepted 10 unconfirmed. The second tells 10, which
// has to confirm the bet and not be added to it, or the stake would read 20.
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
  // mockReset takes away any behaviour that PostToTop was given, so the bet's message reaches no
  // top window and no word of it comes back. The refusal must then concern some other bet.
  vi.mocked(PostToTop).mockReset();
  const book = Book();
  Bet(book, BANKER, 10);
  Hear(Protocol.PlaceBet, { bOk: false });
  expect(book.Stake(BANKER).amount).toBe(10);
});

test('a table counts its own unsent chips alone, and what the balance no longer covers is for the casino to refuse', () => {
  // The 100 laid at the other table does not reduce what this one may take. With bLaysRest a chip
  // beyond the balance is cut to the rest in whole units: after 100 of 105.5, the chip of 10 lays
  // 5, and the next finds nothing left.
  gData.myData.balance = 105.5;
  const [room, quick] = [Book({ bLaysRest: true }), other.Book()];
  expect([quick.Tap(BANKER, 100), room.Tap(BANKER, 100), room.Tap(BANKER, 10)]).toEqual(Array(3).fill(undefined));
  expect([room.Stake(BANKER).amount, room.Tap(BANKER, 10)]).toEqual([105, 'balance']);
  // The balance is tested at the tap and not again by Submit, so the 105 still go out.
  gData.myData.balance = 5.5;
  expect([room.Submit(), table.sent.length]).toEqual([undefined, 1]);
});

test('unsent chips outlive a record', () => {
  const book = Book();
  book.Tap(BANKER, 10);
  Record([], 0);
  expect(book.bPending).toBe(true);
});

// The chip of 10 is allowed because it lies on 20 that are already booked. When the record takes
// those away, Submit has to test the minimum of 20 again.
test('a chip that was laid on top of another does not go out below the minimum once that is given back', () => {
  const book = Book();
  Hear(Protocol.TableInfo, { minBet02: 20 });
  Record([20], 20);
  book.Tap(BANKER, 10);
  Record([], 0);
  expect([book.Submit(), table.sent]).toEqual(['minimum', []]);
});

// The last round's bets are shared by the table's books, so Repeats is what keeps the TIE bet of
// the room out of the quick board.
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

// BIG is open in round 30 and closed in 31, so it can be bet but not repeated. The round is set
// back in each pass because NextRound has moved it on.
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

// The join names area 4 but the record names 5, and both books have to follow the record.
test('a quick bet at the joined table is read from the area that its record names', () => {
  Hear(Protocol.JoinTable, { bOk: true, areaID: 4 });
  const [room, quick] = [Book(), Book({ bQuick: true })];
  Bet(quick, BANKER, 30);
  Record([30], 30);
  expect([room, quick].map((book) => book.Stake(BANKER))).toEqual(
    Array(2).fill({ amount: 30, unconfirmed: 0, chips: [30] }),
  );
});

// A reply names its group but not which join it answers. In the first case the reply for 1 must
// not open the book, since joins for 2 and again for 1 are still open. Two joins in a row for one
// group need just one reply, and a reply to the last join makes up for an earlier one that was
// lost.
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

// BANKER is refused as closed and TIE as above its maximum, since 50 + 100 passes 100. Repeat has
// to report the second, which the player can do something about.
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

// The repeated bet is the 100 from the record and the 50 sent after it, kept as two chips.
test('repeat lays the recorded and the sent chips of the last submit, under the same tests', () => {
  const book = Book();
  Record([100], 100);
  book.Tap(BANKER, 50);
  book.Submit();
  Record([100, 50], 150);
  Hear(Protocol.TableStage, { gameStage: Stage.Dealing });
  // The balance is one short of the 150 needed, but the reserved table is the first reason to be
  // told. Once that is lifted the balance refuses, and bPending shows that no part of the bet was
  // laid.
  Hear(Protocol.TableStage, { gameStage: Stage.Betting, reservedTable: 1, memberID: ME, balance: 149 });
  expect(book.Repeat()).toBe('barred');
  Hear(Protocol.TableInfo, { reservedTable: 0 });
  expect([book.Repeat(), book.bPending]).toEqual(['balance', false]);
  gData.myData.balance = 150;
  // With bAutoBet on, Repeat sends the chips itself; no Submit follows here.
  autoBet.bAutoBet = true;
  book.Repeat();
  expect(table.sent.at(-1)?.betArr.map((bet) => bet.addBetMoney)).toEqual([100, 50]);

  // The answer comes before the second tap of a double one.
  gData.myData.balance = 1000;
  // The bet is now booked and the balance would cover another. A second Repeat must still send
  // nothing, or a double tap would stake twice, although bRepeatable stays true.
  Record([100, 50], 150);
  const { length } = table.sent;
  expect(book.bRepeatable).toBe(true);
  book.Repeat();
  expect(table.sent).toHaveLength(length);
});

// The choice of 5000 is on none of these rails. As the book may cut a chip to the rest of the
// balance, passing that choice on could stake far more than the player meant; an empty rail stakes
// nothing.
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
