/*
 * Plays whole betting rounds against the real store, bet desk and rules, with the frames module
 * alone mocked. A TestTable stands in for the server: it feeds protocol messages to the desk,
 * while a book takes taps and pushes its requests into `sent`. The tests then compare refusals,
 * stakes and sent slips with what each game allows. Store, desk and clock are shared by all of
 * them, so a test has to call TestTable.Reset before it builds a table. Time moves only when a
 * test advances the fake clock.
 */
import { describe, expect, test, vi } from 'vitest';
import { PostToTop } from '../common/frames';
import { Message } from '../common/messages';
import { Range } from '../common/numbers';
import { blackJack } from '../games/blackJack';
import { caribbeanPoker } from '../games/caribbeanPoker';
import { niuNiu } from '../games/niuNiu';
import { PokerArea, type PokerGame } from '../games/poker';
import { thisBar } from '../games/thisBar';
import { tripleEdgePoker } from '../games/tripleEdgePoker';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { blackJackRules, Decide } from './blackJackBets';
import { UntilDealt, WhileCounting } from './gates';
import { CallPrice, MayCall, PokerRules, Stage2Bet } from './pokerBets';
import { QuickBook } from './QuickBook';
import { TellRefusal } from './refusal';
import { ME, TestTable } from './testTable';

// Vitest lifts this call above the imports, so the modules under test receive the mocked PostToTop
// as well. TestTable.Reset then gives the mock its behaviour.
vi.mock('../common/frames');

/**
 * One millisecond more than the 20,000 that Countdown grants. IsLate compares with a strict "less
 * than", so at exactly 20,000 the betting would still be open.
 */
const RunOut = () => vi.advanceTimersByTime(20_001);
/**
 * Flattens each slip to area, amount, area, amount and so on, which relies on `betArea` standing
 * before `addBetMoney` in the objects. An action of null is kept at the end, and only an undefined
 * one is dropped.
 */
const Slips = ({ sent }: TestTable) =>
  sent.map(({ betArr, action }) => [...betArr.flatMap(Object.values), ...(action === undefined ? [] : [action])]);

describe('the pokers', () => {
  const { Ante, Call, Side } = PokerArea;

  // The high maxima leave the balance as the only thing that stops a bet, unless a test passes a
  // tighter limit of its own.
  function Sit(game: PokerGame, balance: number, limits: ServerData = {}) {
    TestTable.Reset(balance);
    const table = new TestTable(game, {
      minBet01: 10,
      maxBet01: 10_000,
      maxBet02: 10_000,
      maxBet03: 10_000,
      ...limits,
    });
    const book = table.Book(PokerRules(game));
    const Stake = (...bets: [areaID: number, chip: number][]) => {
      for (const bet of bets) book.Tap(...bet);
      book.Submit();
      table.Accept();
    };
    return { table, book, Stake };
  }

  // An ante needs its own amount plus its call. At caribbean that is 100 + 200, so 1000 covers
  // three; at triple edge it is 100 + 100, so five. With 200 recorded at caribbean, 800 is left,
  // 400 of it is kept for that call, and the other 400 covers one more ante of 300. With 300
  // recorded at triple edge, 700 less 300 covers two of 200.
  test.each([
    ['caribbean', caribbeanPoker, 0, 3],
    ['caribbean', caribbeanPoker, 200, 1],
    ['triple edge', tripleEdgePoker, 0, 5],
    ['triple edge', tripleEdgePoker, 300, 2],
  ])('%s: the calls kept back leave room for so many antes of 100 out of 1000', (_, game, recorded, antes) => {
    const { book, Stake } = Sit(game, 1000);
    if (recorded) Stake([Ante, recorded]);
    // Range includes both ends, so this makes one tap more than `antes`, and that last one must
    // fail.
    expect(Range(0, antes).map(() => book.Tap(Ante, 100))).toEqual([...Array(antes).fill(undefined), 'balance']);
  });

  test('the call takes the last of the balance, once, and again only after a refusal', () => {
    const { table, book, Stake } = Sit(caribbeanPoker, 300);
    const Yes = () => Stage2Bet(book, caribbeanPoker);
    Stake([Ante, 100]);
    // The balance is now 200, exactly the price of the call, so even 10 more on the ante is
    // refused. The call area takes no chips at all, and the question is not open before the second
    // countdown.
    expect([book.Tap(Ante, 10), book.Tap(Call, 10), Yes()]).toEqual(['balance', 'closed', 'closed']);
    table.Countdown();
    expect([book.Tap(Ante, 10), Yes()]).toEqual(['dealing', undefined]);
    // The same countdown is announced again. That must not reopen the question while the first
    // call is still unanswered.
    table.Hear(Protocol.BetCountdown, { betTimeCount: 2 });
    expect([MayCall(book), Yes()]).toEqual([false, 'closed']);
    table.Hear(Protocol.PlaceBet, { bOk: false });
    Yes();
    table.Accept();
    Yes();
    // Three of the five attempts to call send nothing. The two slips of 200 are the refused call
    // and its replacement, and only the accepted one is paid for.
    expect([gData.myData.balance, Slips(table)]).toEqual([
      0,
      [
        [Ante, 100],
        [Call, 200],
        [Call, 200],
      ],
    ]);
  });

  test('the call is priced by every ante that was taken, recorded or not, and kept from further antes alone', () => {
    const { table, book, Stake } = Sit(caribbeanPoker, 1000);
    // A second table that draws on the same balance, with a group number of its own so that the
    // two don't share a record.
    const quick = new TestTable(niuNiu, { maxBet02: 1000 }, 2).Book();
    const Ask = () => [MayCall(book), CallPrice(book, caribbeanPoker)];
    Stake([Ante, 100]);
    // The balance is 900. An ante of 300 would need 900 with its call, on top of the 200 already
    // kept back, so it fails. The other table may still use the whole 900, because the reserve
    // binds antes only.
    expect([book.Tap(Ante, 300), quick.Tap(niuNiu.areas[0]?.id ?? -1, 900)]).toEqual(['balance', undefined]);
    book.Tap(Ante, 100);
    book.Submit();
    table.Countdown();
    // The second ante has been sent but not answered, so the price still rests on the first: 2 x
    // 100. Once it is accepted the price is 400, even before a record arrives.
    expect(Ask()).toEqual([true, 200]);
    table.Hear(Protocol.PlaceBet, { bOk: true });
    expect(Ask()).toEqual([true, 400]);
    Stage2Bet(book, caribbeanPoker);
    // This record holds both antes and no call. It must neither count the accepted ante a second
    // time nor wipe out the call that is still on its way.
    const record = { areaID: 1001, memberID: ME, dtAreaBetMoney: { [Ante]: 200 } };
    table.Hear(Protocol.MemberBet, { ...record, dtAreaBetMoneyArr: { [Ante]: [100, 100] } });
    expect([Slips(table).at(-1), book.Stake(Call).amount, MayCall(book)]).toEqual([[Call, 400], 400, false]);
  });

  test('a late refusal that names no bet is the ante’s, and leaves the call that went out after it', () => {
    const { table, book, Stake } = Sit(caribbeanPoker, 1000);
    Stake([Ante, 100]);
    book.Tap(Ante, 100);
    book.Submit();
    table.Countdown();
    Stage2Bet(book, caribbeanPoker);
    // Without a serial number the refusal has to be matched to a request. The ante went out before
    // the call, so the ante is dropped, and the call of 200, priced by the recorded 100, stays.
    table.Hear(Protocol.PlaceBet, { bOk: false });
    expect([book.Stake(Ante).amount, book.Stake(Call).amount, MayCall(book)]).toEqual([100, 200, false]);
  });

  // The play bet equals the ante here. An ante of 10 gives a call of 10 although the minimum is
  // 50, while an ante of 300 would exceed the maximum of 200, so no slip is sent.
  test.each([
    ['is never raised to its minimum', { minBet02: 50 }, 10, undefined, [[Call, 10]]],
    ['is refused above its maximum', { maxBet02: 200 }, 300, 'maximum', []],
  ])('a play bet %s', (_, limits, ante, refusal, slips) => {
    const { table, book, Stake } = Sit(tripleEdgePoker, 1000, limits);
    Stake([Ante, ante]);
    table.Countdown();
    expect([Stage2Bet(book, tripleEdgePoker), Slips(table).slice(1)]).toEqual([refusal, slips]);
  });

  test('unsent chips end with the first countdown, and the question with the second', () => {
    const { table, book, Stake } = Sit(caribbeanPoker, 1000);
    Stake([Ante, 100]);
    book.Tap(Ante, 50);
    RunOut();
    // The 50 was never submitted. It is gone when time runs out, and a later Submit finds nothing
    // to send, so the count of requests stays at one.
    expect([book.bPending, book.Submit(), table.sent.length]).toEqual([false, undefined, 1]);
    table.Countdown();
    expect([book.bPending, MayCall(book)]).toEqual([false, true]);
    RunOut();
    expect(MayCall(book)).toBe(false);
  });

  test('Repeat lays ante and side bet with the reserve, never the call, and only in the first countdown', () => {
    const { table, book, Stake } = Sit(tripleEdgePoker, 1000);
    expect(book.Tap(Side, 50)).toBe('closed');
    Stake([Ante, 200], [Side, 50]);
    table.Countdown();
    // Both gates shut in the second countdown, but with different refusals: a tap hears "dealing",
    // while Repeat gets the silent "closed".
    expect([book.bRepeatable, book.Repeat()]).toEqual([false, 'closed']);
    Stage2Bet(book, tripleEdgePoker);
    table.Accept();
    table.NextRound();
    // Repeating needs 200 for the ante, 200 in reserve for its call and 50 for the side bet. So
    // 449 is one short and 450 is just enough.
    gData.myData.balance = 449;
    expect(book.Repeat()).toBe('balance');
    gData.myData.balance = 450;
    expect(book.Repeat()).toBeUndefined();
    expect([Ante, Call, Side].map((id) => book.Stake(id).amount)).toEqual([200, 0, 50]);
    RunOut();
    expect([book.Tap(Ante, 10), book.Repeat()]).toEqual(['late', 'late']);
  });
});

describe('blackjack', () => {
  /** The player holds seat 3, and another player seat 5 with an ante. */
  function Sit(balance = 1000) {
    TestTable.Reset(balance);
    const table = new TestTable(blackJack, {
      minBet02: 20,
      maxBet02: 100,
      maxBet03: 100,
      maxBet04: 100,
      maxBet05: 100,
    });
    table.Hear(Protocol.TakeSeat, { areaID: 1001, seatID: 3, memberID: ME });
    table.Hear(Protocol.TakeSeat, { areaID: 1001, seatID: 5, memberID: ME + 1, dtAreaBetMoney: { 501: 20 } });
    const book = table.Book(blackJackRules);
    const Stake = (areaID: number, chip: number) => {
      book.Tap(areaID, chip);
      book.Submit();
      table.Accept(3);
    };
    return { table, book, Stake };
  }

  test('each area’s sum goes out by itself and is answered by itself', () => {
    const { table, book } = Sit();
    // The hundreds of an area's number give the seat. The two taps on 301 become one request of
    // 50, and the requests go out in the order of the areas, not of the taps.
    for (const areaID of [511, 301, 301]) book.Tap(areaID, 25);
    // Among the closed areas, 501 belongs to the other player's ante, and the side bet 321 has to
    // wait until the ante on 301 is recorded, not merely laid.
    expect([311, 501, 101, 321, 302].map((areaID) => book.Tap(areaID, 25))).toEqual(Array(5).fill('closed'));
    book.Submit();
    expect(table.sent).toEqual([
      { betSerialNumber: 1, betArr: [{ betArea: 301, addBetMoney: 50 }] },
      { betSerialNumber: 2, betArr: [{ betArea: 511, addBetMoney: 25 }] },
    ]);
    // Accept answers the latest request only, serial number 2. Area 301 stays unconfirmed, and the
    // book isn't affirmative until that one has its answer too.
    table.Accept();
    expect([book.Stake(301).unconfirmed, book.Stake(511).unconfirmed, book.affirmative]).toEqual([50, 0, false]);
    table.Hear(Protocol.PlaceBet, { bOk: false, betSerialNumber: 1 });
    expect([book.Stake(301).amount, book.Stake(511).amount, book.affirmative]).toEqual([0, 25, true]);
    expect(book.Tap(301, 25)).toBeUndefined();
    RunOut();
    expect([book.bPending, book.Tap(301, 25), book.Repeat()]).toEqual([false, 'dealing', 'dealing']);
  });

  test('Repeat lays last round’s ante and, once that is recorded, its side bets, and nothing twice', () => {
    const { table, book, Stake } = Sit();
    Stake(301, 25);
    Stake(321, 10);
    table.NextRound();
    // Notes whether Repeat was on offer before pressing it, then reads the stakes that the press
    // led to.
    const Press = () => {
      const bOffered = book.bRepeatable;
      book.Repeat();
      return [bOffered, book.Stake(301).amount, book.Stake(321).amount];
    };
    // The side bet can't be laid beside an ante that has no record yet, so the first press brings
    // the ante alone. After Submit and Accept, Repeat is offered once more, for the 10 on 321.
    expect([Press(), Press()]).toEqual([
      [true, 25, 0],
      [false, 25, 0],
    ]);
    book.Submit();
    table.Accept(3);
    expect([Press(), Press()]).toEqual([
      [true, 25, 10],
      [false, 25, 10],
    ]);
  });

  test('decisions go out while dealing, in their own amounts, one for each seat and prompt', () => {
    const { table, book, Stake } = Sit();
    Stake(301, 25);
    // Nothing is staked at seat 5 yet, so there is no amount from which to work out the insurance.
    expect(Decide(book, 5, 'Insurance')).toBe('amount');
    Stake(511, 100);
    table.Hear(Protocol.TableStage, { gameStage: Stage.Dealing });
    Decide(book, 3, 'Insurance');
    Decide(book, 5, 'Insurance');
    table.Countdown();
    Decide(book, 3, 'Split');
    // The split has no answer yet, and until it has one the seat takes no other decision, not even
    // a different one.
    expect([Decide(book, 3, 'Split'), Decide(book, 3, 'DoubleH1')]).toEqual(['locked', 'locked']);
    table.Accept(3);
    expect([book.IsAnswered(3), Decide(book, 5, 'Split')]).toEqual([true, 'closed']);
    table.Countdown();
    Decide(book, 3, 'DoubleH2');
    // The two stakes took serial numbers 1 and 2, the insurances 3 and 4, the split 5, so 6 is the
    // first double. Its refusal frees the seat to send the same decision again.
    table.Hear(Protocol.PlaceBet, { bOk: false, betSerialNumber: 6 });
    Decide(book, 3, 'DoubleH2');
    // Insurance costs half the stake, 12.5 for 25 and 50 for 100. The split and the double each
    // match the 25 on the seat.
    expect(Slips(table).slice(2)).toEqual([
      [306, 12.5, null],
      [516, 50, 'SideInsuranceP5'],
      [302, 25],
      [304, 25],
      [304, 25],
    ]);
  });

  test('whether the balance covers a decision is for the casino to say', () => {
    // The stake of 100 empties the balance, yet the double still goes out for another 100. The
    // book leaves the refusal to the server's reply.
    const { table, book, Stake } = Sit(100);
    Stake(301, 100);
    Decide(book, 3, 'DoubleH1');
    table.Hear(Protocol.PlaceBet, { bOk: false });
    Decide(book, 3, 'Surrender');
    expect(Slips(table).slice(1)).toEqual([
      [303, 100],
      [305, 100, null],
    ]);
  });
});

test.each([
  ['niu niu', niuNiu, [0]],
  ['this bar', thisBar, [1, 2, 3]],
])('in %s Repeat waits for the opening cards, and a late tap is told so', (_, game, cardAreas) => {
  TestTable.Reset(1000);
  const table = new TestTable(game, { maxBet02: 500 });
  const book = table.Book({ TapGate: WhileCounting, RepeatGate: UntilDealt(game.openingAreas) });
  book.Tap(1, 50);
  book.Submit();
  table.Accept();
  table.NextRound();
  // Repeat is tried before each card, so in this bar it must still be closed when two of the three
  // areas have theirs.
  for (const cardArea of cardAreas) {
    expect([book.bRepeatable, book.Repeat()]).toEqual([false, 'closed']);
    table.Hear(Protocol.DealCard, { cardArea, cardID: 5 });
  }
  expect([book.bRepeatable, book.Repeat(), book.Stake(1).amount]).toEqual([true, undefined, 50]);
  RunOut();
  expect(book.Tap(1, 50)).toBe('late');
});

test('a quick tap is told that it is too late or too early, and nothing outside the betting', () => {
  TestTable.Reset(1000);
  const table = new TestTable(niuNiu, { maxBet02: 500 });
  const book = QuickBook(niuNiu, 1, { OnChange() {} });
  // Returns what the tap made TellRefusal post, or undefined for silence. The mock is cleared
  // after the news is heard, so that earlier posts don't count.
  const Told = (news: ServerData) => {
    table.Hear(Protocol.TableStage, news);
    vi.mocked(PostToTop).mockClear();
    TellRefusal(book.Tap(1, 50));
    return vi.mocked(PostToTop).mock.lastCall?.[1];
  };
  const Box = (msgID: number | string) => ({ data: { msgID, args: null } });
  // A countdown that has already ended gives "late". In the other stages the refusal has no
  // message, and back in the betting stage, before a countdown starts, the player is told of the
  // shuffle.
  expect(Told({ timeMillisecond: -1 })).toEqual(Box('text_multi_bets_closed'));
  for (const gameStage of [Stage.Dealing, Stage.Result, Stage.Shuffling, Stage.Closed]) {
    expect(Told({ gameStage })).toBeUndefined();
  }
  expect(Told({ gameStage: Stage.Betting })).toEqual(Box(Message.Shuffling));
  expect([Told({ betTimeCount: 1, timeMillisecond: 9000 }), book.Stake(1).amount]).toEqual([undefined, 50]);
});
