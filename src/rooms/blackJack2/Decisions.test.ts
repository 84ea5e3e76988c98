/*
 * Drives Decisions through a simulated blackjack table and checks which offers stay open, which
 * bets go out and which actions are sent. Sit builds the scene anew for each test that needs a
 * table. Ask plays a prompt with a fresh countdown, Take and Decline answer it, and Hear, on the
 * table or on the decisions, brings the server's reply. Answers that are bets show up in Bets, the
 * others in `said`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { blackJackRules } from '../../betting/blackJackBets';
import { ME, TestTable } from '../../betting/testTable';
import { blackJack } from '../../games/blackJack';
import { Protocol } from '../../protocol/protocol';
import type { SeatPrompt, ServerData } from '../../protocol/serverMessage';
import { Decisions } from './Decisions';
import { ShownDecision } from './offers';

vi.mock('../../common/frames');

// The clock is faked before Sit runs, so the table's countdown starts on it and
// advanceTimersByTime can run it out.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** The player holds seat 3 with an ante, and has bet behind seat 5, whose record does not say so. */
function Sit() {
  TestTable.Reset(1000);
  const table = new TestTable(blackJack, { maxBet02: 100, maxBet05: 100 });
  const Seat = (seatID: number, memberID: number, dtAreaBetMoney = {}) =>
    table.Hear(Protocol.TakeSeat, { areaID: 1001, seatID, memberID, dtAreaBetMoney });
  Seat(3, ME);
  Seat(5, ME + 1, { 501: 20 });
  Seat(6, ME + 2, { 601: 20 });
  const book = table.Book(blackJackRules);
  // These two stakes of 50 are what later doubles, splits and insurances are reckoned from. They
  // are also the first two messages in `table.sent`, which Bets skips; another bet placed here
  // would have to change its slice(2).
  for (const areaID of [301, 511]) {
    book.Tap(areaID, 50);
    book.Submit();
    table.Accept(3);
  }
  const said: string[] = [];
  const decisions = new Decisions(
    book,
    ({ seatID, action }) => said.push(`${seatID} ${action}`),
    () => {},
  );
  const Ask = (nowSeatID: number, ...entries: [seatID: number, ...checkArr: string[]][]) => {
    const actionArr: SeatPrompt['actionArr'] = entries.map(([seatID, ...checkArr]) => ({ seatID, checkArr }));
    // Offers are empty while IsLate holds for the group, so the prompt needs a running countdown.
    table.Countdown();
    decisions.SetActionButtons({ actionArr, nowSeatID });
    return Object.fromEntries(decisions.offers);
  };
  const Bets = () => table.sent.slice(2).map(({ betArr }) => Object.values(betArr[0] ?? {}));
  return { table, decisions, said, Seat, Ask, Bets };
}

test('only the first matching entry counts, and only where the player has a part', () => {
  const { Ask, Seat } = Sit();
  const both = [
    [3, 'Hit1', 'Fold'],
    [-1, 'Insurance'],
  ] satisfies [number, ...string[]][];
  expect(Ask(3, ...both)).toEqual({ 3: { Hit: 'Hit1' } });
  // Seat 6 has no entry of its own, so the one for -1 counts, and it reaches both seats where the
  // player has a stake.
  expect(Ask(6, ...both)).toEqual({ 3: { Insurance: 'Insurance' }, 5: { Insurance: 'Insurance' } });
  expect(Ask(5, [5, 'Hit', 'Surrender'])).toEqual({});
  expect(Ask(3)).toEqual({});
  // The stake on 521 is what shuts seat 5 out here: without it, the same surrender prompt is
  // offered at both seats in a later test.
  Seat(5, ME + 1, { 501: 20, 521: 10 });
  expect(Ask(-1, [-1, 'Surrender'])).toEqual({ 3: { Surrender: 'Surrender' } });
});

test('a prompt takes one answer, and another once that one is refused, however long the table is silent', () => {
  const { table, decisions, said, Ask, Bets } = Sit();
  const Press = (...words: Parameters<Decisions['Take']>[1][]) => words.map((word) => decisions.Take(3, word));
  Ask(3, [3, 'StandH2', 'HitH2', 'DoubleH2']);
  // Split was not in the prompt, so it is locked. The first Double stakes 50 on 304, and that
  // stake locks the second Double and the Hit.
  Press('Split', 'Double', 'Double', 'Hit');
  vi.advanceTimersByTime(5000);
  Press('Double', 'Hit');
  // The refused bet leaves no stake on 304, so the seat counts as unanswered and the next Hit goes
  // through, once.
  table.Hear(Protocol.PlaceBet, { bOk: false });
  Press('Hit', 'Hit', 'Double');
  decisions.Hear({ bOk: false });
  Press('Stand');
  vi.advanceTimersByTime(5000);
  Press('Hit');
  // A yes leaves the answer standing, so the last Hit stays locked.
  decisions.Hear({ seatID: 3, action: 'StandH2' });
  Press('Hit');
  expect([Bets(), said]).toEqual([[[304, 50]], ['3 HitH2', '3 StandH2']]);
});

test('each seat answers a question for itself, from the player’s own stake', () => {
  const { table, decisions, said, Ask, Bets } = Sit();
  Ask(-1, [-1, 'Insurance']);
  decisions.Take(5, 'Insurance');
  expect([...decisions.offers.keys()]).toEqual([3]);
  // Only the first of these is sent: after it seat 3 has no question left, and seat 5 has answered
  // with its bet. That bet is 25, half the player's own 50, not half the holder's 20.
  for (const seat of [3, 3, 5]) decisions.Decline(seat, 'Insurance');
  decisions.Take(3, 'Insurance');
  expect([Bets(), said, decisions.offers.size]).toEqual([[[516, 25]], ['3 NoInsurance'], 0]);
  table.Hear(Protocol.PlaceBet, { bOk: false });
  expect([...decisions.offers.keys()]).toEqual([5]);
});

test('a refusal that names no seat reopens all that had no answer, and a yes closes its seat again', () => {
  const { decisions, Ask } = Sit();
  Ask(-1, [-1, 'Surrender']);
  for (const seat of [3, 5]) decisions.Decline(seat, 'Surrender');
  const Open = (news: ServerData) => {
    decisions.Hear(news);
    return [...decisions.offers.keys()];
  };
  expect(Open({ bOk: false })).toEqual([3, 5]);
  expect(Open({ seatID: 3, action: 'NoSurrender' })).toEqual([5]);
  // That is the word of the seat's holder, not the player's.
  expect(Open({ seatID: 5, action: 'NoSurrender' })).toEqual([5]);
  // Seat 3 stays closed because its answer already has a yes, and a refusal only marks answers
  // that have had no word.
  expect(Open({ bOk: false })).toEqual([5]);
});

test('a stake is not offered again by a repeated prompt, nor a second one by a countdown without a prompt', () => {
  const { table, decisions, Ask, Bets } = Sit();
  Ask(-1, [-1, 'Insurance']);
  decisions.Take(3, 'Insurance');
  table.Accept(3);
  // The new prompt clears the recorded answers, so it is the accepted stake on 306 that keeps
  // insurance from being offered at seat 3 again.
  expect(Ask(-1, [-1, 'Insurance'])).toEqual({ 5: { Insurance: 'Insurance' } });
  Ask(3, [3, 'Stand', 'Double1', 'Split']);
  decisions.Take(3, 'Split');
  // A countdown alone does not clear the recorded split on 302, so the Double after it is locked
  // and no fifth number appears in Bets.
  table.Countdown();
  decisions.Take(3, 'Double');
  expect(Bets().flat()).toEqual([306, 25, 302, 50]);
  expect(Ask(3, [3, 'Stand', 'Split'])).toEqual({ 3: { Stand: 'Stand' } });
});

test('a decision outlasts changes at other seats, but not its own seat or its countdown', () => {
  const { table, decisions, Seat, Ask } = Sit();
  Ask(3, [3, 'Hit']);
  Seat(7, ME + 3);
  table.Hear(Protocol.LeaveSeat, { areaID: 1001, seatID: 6 });
  expect(decisions.offers.size).toBe(1);
  table.Hear(Protocol.LeaveSeat, { areaID: 1001, seatID: 3 });
  expect(decisions.offers.size).toBe(0);
  Seat(3, ME);
  vi.advanceTimersByTime(60_000);
  expect(decisions.Take(3, 'Hit')).toBe('locked');
});

test('an icon shows the decision that a string names, but no refusal and no insurance', () => {
  // The word may sit inside a longer string, and 'SplitHit', which holds two, shows as Split.
  const actions = ['SideSurrenderP3', 'NoSurrender', 'HitInsurance', 'SplitHit', 'DoubleP3H1', 'Fold'];
  expect(actions.map(ShownDecision)).toEqual(['Surrender', undefined, undefined, 'Split', 'Double', undefined]);
});
