// @vitest-environment happy-dom
import { afterAll, expect, test } from 'vitest';
import { Exact } from '../../src/common/money';
import { DrawResult } from '../../src/panels/account/report/drawings';
import { GetDateRange, Period } from '../../src/panels/account/report/period';
import { ReadBetReport } from '../../src/panels/account/report/rows';
import { Casino } from '../casino';
import { ManualClock } from '../clock';
import { Random } from '../random';
import { allRules } from '../rules/allRules';
import { Answer } from './command';
import { webCommands } from './commands';

/**
 * Half a second before noon in UTC+8, where the report's day turns. The rounds below settle in
 * that day's last second, and 500 ms more puts Today past them.
 */
const clock = new ManualClock(Date.parse('2024-06-11T11:59:59.500+08:00'));
const casino = new Casino(clock, new Random(3), { account: 'tester', password: 'secret' });
const member = casino.demoMember;
/**
 * Read before the first bet, so the later difference is the net result of all rounds.
 */
const opening = member.balance;
afterAll(() => casino.Close());

// Plays one round of each game with a single bet of 100.00. The first ToBetting opens the bets;
// the second carries the round through its settlement to the next betting stage, which puts it in
// the ledger.
for (const { game, crowdAreas } of allRules) {
  const [table] = casino.TablesOf(game.id);
  const area = game.areaByID.get(crowdAreas?.[0] ?? 0) ?? game.areas[0];
  table?.ToBetting();
  if (area) table?.Bet(member, [{ area, cents: 100_00 }], 0);
  table?.ToBetting();
}

/**
 * Runs the server's command and the client's own reader together, so a change of format on either
 * side shows up. The parameter now only shapes the requested period; the clock stays where it is.
 */
function Report(fields: Record<string, string> = {}, now = clock.Now()) {
  const form = new URLSearchParams({ sid: member.sid, ...GetDateRange(Period.Today, 'zq', now), ...fields });
  const { pages, total } = ReadBetReport(
    Answer(webCommands, 'GetGameReport', { casino, form, base: '', urlOverrides: {} }).result,
  );
  // Each round holds one bet, so its first row is enough.
  return { total, rounds: pages.flat().flatMap(({ bets }) => bets?.[0] ?? []) };
}

test('a round of every game is in the report, adds up to the balance and can be replayed', () => {
  const { rounds, total } = Report();
  // The report runs newest first, hence the reversal before comparing with the order of play.
  expect(rounds.map(({ gid }) => gid).reverse()).toEqual(allRules.map(({ game }) => game.id));
  expect(total.winLoss).toBe(Exact(member.balance - opening));
  for (const round of rounds) {
    expect(round.betResult, round.gname).not.toBe('');
    expect(DrawResult(round)?.childElementCount, round.gname).toBeGreaterThan(0);
  }
  expect(rounds.find(({ gid }) => gid === 111)?.resultAnalysis).toMatch(/^[^,]+,[^,]+$/);
});

test('the report keeps to its game and to its day, up to the day’s last second', () => {
  expect(Report({ gid: '103' }).rounds).toMatchObject([{ gid: 103, bet: 100, settime: '2024-06-11 11:59:59' }]);
  expect(Report({}, clock.Now() + 500).rounds).toEqual([]);
});
