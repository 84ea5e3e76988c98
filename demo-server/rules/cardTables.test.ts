/*
 * Plays real tables of a casino stage by stage and checks which bets are taken and what they do to
 * the member's money. Open builds the casino and hands out a Bet function, which gives undefined
 * for a bet that is taken and a message ID for one that is refused. The tests fix the coming cards
 * before ToBetting starts the round, since the order of these calls decides which cards that round
 * gets.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Stage } from '../../src/protocol/gameID';
import { Casino } from '../casino';
import { ManualClock } from '../clock';
import { MessageID } from '../messageID';
import { Random } from '../random';
import { Cards } from './testCards';

afterEach(() => vi.useRealTimers());

/** Table 1 of a game as its betting opens, and the demo member's way to bet there. */
function Open(gameID: number) {
  const casino = new Casino(new ManualClock(), new Random(7), { account: 'demo', password: 'secret' });
  const [table] = casino.TablesOf(gameID);
  if (!table) throw new RangeError(`game ${gameID} has no table`);
  table.ToStage(Stage.Result);
  const member = casino.demoMember;
  const Bet = (id: number, amount: number) => {
    const area = table.rules.game.areaByID.get(id);
    // An id the game lacks becomes an empty list of bets, so the table itself has to answer it.
    // Amounts are whole units here and cents at the table.
    return table.Bet(member, area ? [{ area, cents: amount * 100 }] : [], 0);
  };
  return { table, member, Bet };
}

test('caribbean poker takes a call of twice the highest ante, once the cards are seen', () => {
  const { table, member, Bet } = Open(117);
  table.FixNext([5, 25, 45, 9, 12, 2, 22, 47, 68, 13]);
  table.ToBetting();
  const before = member.balance;
  expect(Bet(1, 10_000)).toBeUndefined();
  table.NextStage();
  // The stage is Betting again because the call has a betting round of its own. Integer keys are
  // listed in ascending order, so this shows which areas hold cards, not the order of dealing.
  expect([table.round.stage, Object.keys(table.round.dtCard)]).toEqual([
    Stage.Betting,
    ['1', '11', '12', '13', '14', '15'],
  ]);
  expect(Bet(2, 20_000)).toBeUndefined();
  table.ToBetting();
  expect(member.balance - before).toBe(10_000 + 3 * 20_000);
});

test('triple edge poker takes no stake while the cards come, and a play bet only once and in time', () => {
  const { table, Bet } = Open(121);
  const { BetFailed } = MessageID;
  table.ToBetting();
  // The bets are placed from left to right, so the first is tried before there is an ante.
  expect([Bet(3, 50), Bet(1, 50), Bet(2, 50)]).toEqual([BetFailed, undefined, BetFailed]);
  while (!table.round.dtCard[11]) table.Step();
  expect([Bet(1, 50), Bet(2, 50), Bet(3, 50)]).toEqual([BetFailed, BetFailed, BetFailed]);
  table.NextStage();
  expect([Bet(3, 50), Bet(2, 100), Bet(2, 50), Bet(2, 50)]).toEqual([BetFailed, BetFailed, undefined, BetFailed]);
  table.ToBetting();
  Bet(1, 50);
  table.ToStage(Stage.Dealing);
  expect(Bet(2, 50)).toBe(BetFailed);
});

test('a niu niu double bet ties up five times its stake until the payout, three seconds after the result', () => {
  vi.useFakeTimers();
  const { table, member, Bet } = Open(105);
  member.Move('bet', 499_00 - member.available);
  // The banker's bull 8 costs the first player the stake twice.
  table.FixNext(Cards('2c', 'Kh Qh Jh 4d 4h', 'Ac Ad 2d 2h 9c'));
  table.ToBetting();
  // Five times 100 is more than the 499 available, while five times 99 is 495 and leaves 4.
  expect([Bet(2, 100), Bet(2, 99)]).toEqual([MessageID.InsufficientBalance, undefined]);
  table.ToStage(Stage.Result);
  const Books = () => [member.balance, member.available, member.ledger.rounds.length];
  vi.advanceTimersByTime(2999);
  expect(Books()).toEqual([400, 4_00, 0]);
  vi.advanceTimersByTime(1);
  // The stake of 99 had already left the balance; losing double takes another 99, from 400 to 301,
  // and frees the rest of what was tied up.
  expect(Books()).toEqual([301, 301_00, 1]);
});
