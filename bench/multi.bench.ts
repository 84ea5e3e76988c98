// The multi-table page with 60 live cells of all its games on a slow device: its longest task while the player scrolls through them.

import { setTimeout as Sleep } from 'node:timers/promises';
import type { Rules } from '../demo-server/engine/rules';
import { Range } from '../src/common/numbers';
import type { Screen } from '../tests/support/browser';
import { type Client, WithClient } from '../tests/support/Client';
import { CPU_SLOWDOWN, Flood, Scroll, WarnIfBusy } from './load';

/** About twice what 60 tables send at their own pace. */
const MESSAGES_PER_SECOND = 60;
/**
 * Has to divide evenly among the 15 games below: 60 gives each of them 4 tables.
 */
const CELLS = 60;

const gameIDs = [101, 102, 103, 104, 105, 106, 107, 108, 110, 111, 112, 125, 126, 128, 129];
const TablesFor = ({ game }: Rules) =>
  gameIDs.includes(game.id) ? Range(1, CELLS / gameIDs.length).map((groupID) => ({ groupID })) : [];

async function Measure(client: Client, ui: number): Promise<number[]> {
  const { page, lobby, server } = client;
  // Long roads are the costly ones.
  for (const table of server.casino.tables) for (const _ of Range(1, 20)) table.ToBetting();
  await client.Enter({ ui, mode: 'onlymultiple' });
  // `nth` counts from 0, so this waits for the 60th cell. Being attached is enough, as a cell far
  // down the list may be out of view.
  await lobby
    .locator('.multi-cell')
    .nth(CELLS - 1)
    .waitFor({ state: 'attached' });

  const devTools = await page.context().newCDPSession(page);
  // The slowdown starts once the cells exist. The pause after it lets the work of loading end, so
  // that its tasks are not taken for those of scrolling.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  await Sleep(3000);
  // The flood is here only for its load, and the number of messages it gives is dropped.
  const [longTasks] = await Promise.all([Scroll(lobby.locator('.multi-list')), Flood(client, MESSAGES_PER_SECOND)]);
  // A problem in the client voids the run, so no figure is printed for a broken page.
  if (client.problems.length > 0) throw new Error(client.problems.join('\n'));
  return longTasks;
}

const screens: [Screen, ui: number][] = [
  ['upright', 4],
  ['desktop', 8],
];

console.log(`${CELLS} live cells, ${MESSAGES_PER_SECOND} messages a second, CPU slowed ${CPU_SLOWDOWN} times`);
WarnIfBusy();
for (const [screen, ui] of screens) {
  const longTasks = await WithClient(screen, (client) => Measure(client, ui), { TablesFor, bRecord: false });
  // The check is needed because `Math.max` of no values is -Infinity.
  const longest = longTasks.length > 0 ? ` (the longest ${Math.round(Math.max(...longTasks))} ms)` : '';
  console.log(
    `${screen}, layout ${ui}: tasks over 50 ms while scrolling: ${longTasks.length}${longest}; the aim is none`,
  );
}
