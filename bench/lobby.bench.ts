// The lobby under a busy server on a slow device: its longest task while scrolling, and what a message costs.

import { setTimeout as Sleep } from 'node:timers/promises';
import type { Rules } from '../demo-server/engine/rules';
import { Range } from '../src/common/numbers';
import { dtGameID } from '../src/protocol/gameID';
import type { Screen } from '../tests/support/browser';
import { type Client, WithClient } from '../tests/support/Client';
import { CPU_SLOWDOWN, Flood, Scroll, WarnIfBusy } from './load';

const MESSAGES_PER_SECOND = 200;

/** Half of the tables are baccarat's, and these ten games share the rest. */
const otherGames = [102, 103, 104, 105, 106, 107, 108, 110, 111, 128];

/**
 * Of 20 tables baccarat gets 10 and the ten other games 1 each; of 200 it is 100 and 10. `count`
 * has to be a multiple of 20, so that the shares are whole and add up to it: `Measure` waits for
 * the row with that number.
 */
const TablesFor =
  (count: number) =>
  ({ game }: Rules) => {
    const share = game.id === dtGameID.bacNet ? 1 / 2 : otherGames.includes(game.id) ? 1 / 20 : 0;
    return Range(1, count * share).map((groupID) => ({ groupID }));
  };

async function Measure(client: Client, ui: number, tables: number) {
  const { page, lobby, server } = client;
  // Long roads are the costly ones.
  for (const table of server.casino.tables) for (const _ of Range(1, 20)) table.ToBetting();
  page.setDefaultTimeout(120_000);
  await client.Enter({ ui });
  await lobby
    .locator('.roomItem')
    .nth(tables - 1)
    .waitFor({ state: 'attached' });

  const devTools = await page.context().newCDPSession(page);
  // `threadTicks` counts the processor time of the thread, so waiting for a busy machine is not
  // charged to the messages.
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  // Slowed only now, so that the lobby loads at full speed.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  // `TaskDuration` is a running total in seconds, so only the difference between two readings
  // tells anything.
  const Busy = async () =>
    1000 * ((await devTools.send('Performance.getMetrics')).metrics.find((m) => m.name === 'TaskDuration')?.value ?? 0);
  // Lets the work left over from loading die down before the first reading.
  await Sleep(3000);

  // This flood runs without scrolling, to keep the cost of that out of the figure. At 200 messages
  // a second for 8 seconds about 1600 go out, so 800 ms of work would make 0.5 ms each.
  const before = await Busy();
  const messages = await Flood(client, MESSAGES_PER_SECOND);
  const perMessage = ((await Busy()) - before) / messages;
  // Both last about 8 seconds, so the list scrolls under load throughout.
  const [longTasks] = await Promise.all([Scroll(lobby.locator('.lobby-tables')), Flood(client, MESSAGES_PER_SECOND)]);
  if (client.problems.length > 0) throw new Error(client.problems.join('\n'));
  return { perMessage, longTasks };
}

const screens: [Screen, ui: number][] = [
  ['upright', 4],
  ['desktop', 6],
];

console.log(`${MESSAGES_PER_SECOND} messages a second, CPU slowed ${CPU_SLOWDOWN} times`);
WarnIfBusy();
for (const [screen, ui] of screens) {
  const Run = (tables: number) =>
    WithClient(screen, (client) => Measure(client, ui, tables), { TablesFor: TablesFor(tables), bRecord: false });
  const few = await Run(20);
  const { perMessage, longTasks } = await Run(200);
  const longest = longTasks.length > 0 ? ` (the longest ${Math.round(Math.max(...longTasks))} ms)` : '';
  console.log(`${screen}, layout ${ui}`);
  console.log(`  tasks over 50 ms while scrolling 200 tables: ${longTasks.length}${longest}; the aim is none`);
  console.log(
    `  main thread per message: ${few.perMessage.toFixed(2)} ms with 20 tables, ${perMessage.toFixed(2)} ms with 200,` +
      ` ${(perMessage / few.perMessage).toFixed(2)} times as much; the aim is at most 1.5`,
  );
}
