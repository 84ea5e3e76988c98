/*
 * Checks which balance changes a seated player sees at once and which wait for the video. Each
 * helper passes one message through the store and then to `shownBalance`, and returns the sum
 * shown afterwards. Both objects are shared by all the tests, so every test begins seated at table
 * 1 with 100, on fake timers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { betDesk } from '../betting/betDesk';
import { videoPlayerInfo } from '../common/videoInfo';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { shownBalance } from './shownBalance';

const [GAME, ME] = [101, 7];
const drawn: number[] = [];
shownBalance.views.push(() => drawn.push(shownBalance.value));

/**
 * `Now` has to run before the store takes the message and `Follow` after it, because the change is
 * the difference between the two balances.
 */
function Hear(protocol: number, data: ServerData = {}): number {
  const before = shownBalance.Now();
  gData.SetDataFromServer({ protocol, data: { gameID: GAME, groupID: 1, ...data } }, GAME);
  shownBalance.Follow(protocol, before, gData.GetJoinedGroup(GAME));
  return shownBalance.value;
}
const Join = (groupID = 1) => Hear(Protocol.JoinTable, { bOk: true, groupID });
const Balance = (balance: number) => Hear(Protocol.BalanceUpdate, { memberID: ME, balance });
const Bets = (balance: number) => Hear(Protocol.MemberBet, { memberID: ME, balance });

// Joining drops whatever still waited. `drawn` is emptied in place, since the view registered
// above goes on pushing into that same array.
beforeEach(() => {
  vi.useFakeTimers();
  gData.dtGame = {};
  Object.assign(gData.myData, { memberID: ME, balance: 100 });
  Join();
  drawn.length = 0;
});
afterEach(() => {
  vi.runAllTimers();
  delete videoPlayerInfo.main;
  vi.useRealTimers();
});

// The repeated 150.1 is no change, so it neither starts a second wait nor draws anything.
test.each([
  ['', 3000],
  ['Hls', 8000],
])('a win waits for the %s video, and is drawn then whatever else happens', (lastVideoType, lastVideoDelay) => {
  videoPlayerInfo.main = { lastVideoType, lastVideoDelay };
  expect(Balance(150.1)).toBe(100);
  expect(gData.myData.balance).toBe(150.1);
  vi.advanceTimersByTime(lastVideoDelay - 1);
  expect([Balance(150.1), drawn]).toEqual([100, []]);
  vi.advanceTimersByTime(1);
  expect([shownBalance.value, drawn]).toEqual([150.1, [150.1]]);
});

// With 50 waiting, a true balance of 130 shows as 80. The second win starts its own wait at 1000
// ms, so it appears 1000 ms after the first.
test('meanwhile a bet and its refund are drawn at once, and a further win waits in its turn', () => {
  Balance(150);
  expect([Bets(130), Bets(150)]).toEqual([80, 100]);
  vi.advanceTimersByTime(1000);
  expect(Balance(155)).toBe(100);
  vi.advanceTimersByTime(2000);
  expect(shownBalance.value).toBe(150);
  vi.advanceTimersByTime(1000);
  expect(shownBalance.value).toBe(155);
});

// The drop to 40 waits because nothing was staked. With a tip of 10 on its way the next drop
// counts as spending, so 30 shows as 90 while the 60 still waits.
test('a loss beyond the stakes waits as well, and a tip on its way does not', () => {
  expect(Balance(40)).toBe(100);
  betDesk.Enter({ gameID: GAME, groupID: 1, betArr: [], tipMoney: 10, id: 1, round: '', deadline: Date.now() + 5000 });
  expect(Balance(30)).toBe(90);
  betDesk.Restore();
  vi.advanceTimersByTime(3000);
  expect(drawn).toEqual([30]);
});

// The return to 90 is a sum the account had just had, so it is shown without waiting. After 1000
// ms such sums are forgotten, and the rise to 80 waits like any win.
test('an older sum from a slower socket is not taken for a win, and a gift that follows comes off once', () => {
  expect([Bets(90), Bets(80)]).toEqual([90, 80]);
  betDesk.Enter({ gameID: GAME, groupID: 1, betArr: [], tipMoney: 10, id: 1, round: '', deadline: Date.now() + 5000 });
  Balance(90);
  expect([Balance(80), Balance(70)]).toEqual([80, 70]);
  betDesk.Restore();
  vi.advanceTimersByTime(1000);
  expect(Balance(80)).toBe(70);
});

test('nothing waits while the table takes bets', () => {
  Hear(Protocol.TableStage, { gameStage: Stage.Betting });
  expect([Balance(150), Balance(120)]).toEqual([150, 120]);
});

// 20 less the waiting 50 would be -30, so the wait is dropped. Its timer still fires, but must
// draw 20 again.
test('staking money that still waits shows the rest of it', () => {
  Balance(150);
  expect(Bets(20)).toBe(20);
  vi.runAllTimers();
  expect(drawn.every((value) => value === 20)).toBe(true);
});

test.each<[string, () => void]>([
  ['another table is joined', () => Join(2)],
  ['the same one is joined again', () => Join()],
  [
    'the player leaves',
    () => {
      gData.LeaveTable(GAME);
      shownBalance.ShowAll();
    },
  ],
])('nothing waits any longer when %s', (_, Go) => {
  Balance(150);
  Go();
  expect(shownBalance.value).toBe(150);
  vi.runAllTimers();
  expect(shownBalance.value).toBe(150);
});

// The login comes while the player is seated, so its protocol is what spares it the wait; for the
// second change it is the lack of a table.
test('a login and money in the lobby are drawn at once', () => {
  expect(Hear(Protocol.LoginByAccount, { bOk: true, memberID: ME, balance: 120 })).toBe(120);
  gData.LeaveTable(GAME);
  expect(Balance(140)).toBe(140);
});
