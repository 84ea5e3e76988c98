// Rooms: what the first and each further one download, how soon a tap shows its chip on a slow phone, and whether one leaks.

import { setTimeout as Sleep } from 'node:timers/promises';
import type { FrameLocator, Locator } from '@playwright/test';
import { pages } from '../scripts/build/pages';
import { dtGameID, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { type Client, WithClient } from '../tests/support/Client';
import { CountBytes, Kilobytes } from './support';

const BAC = dtGameID.bacNet;
const CPU_SLOWDOWN = 4;
const TAPS = 60;
const BASE_ROUND = 30;
const ROUNDS = 300;

/** For each tap, the frame in which its chip is painted: 1 is the next. */
const TapFrames = (target: Locator): Promise<number[]> =>
  target.evaluate(async (area: HTMLElement, taps) => {
    const frames: number[] = [];
    for (let tap = 0; tap < taps; tap++) {
      await new Promise((resolve) => setTimeout(resolve, 40));
      const Amount = () => area.querySelector('.art-stack')?.getAttribute('data-amount');
      const before = Amount();
      area.click();
      let count = 0;
      for (; Amount() === before && count < 60; count++) await new Promise(requestAnimationFrame);
      frames.push(count);
    }
    return frames;
  }, TAPS);

/**
 * Goes from the lobby through the rooms in turn, and gives what the last one downloaded. An only-mode will not do:
 * skipping to its question about the video hands the page's frames to the test clock.
 */
async function Visit(client: Client, ...gameIDs: number[]): Promise<string> {
  const NewBytes = CountBytes(client.page);
  await client.Enter({ ui: 4 });
  for (const gameID of gameIDs) {
    // The top window may still be fetching its late parts.
    await Sleep(2000);
    await NewBytes();
    client.server.Table(gameID).ToBetting();
    await client.Post('ChangeIFrame', { gameID });
    await client.Post('SendToServer', { gameID, protocol: Protocol.JoinTable, data: { groupID: 1 } });
    await client.Frame(gameID).locator('#container[data-group="1"]').waitFor();
    await client.Loaded();
  }
  return `${Kilobytes(await NewBytes())} gzipped`;
}

async function PlayRound(client: Client, room: FrameLocator): Promise<void> {
  const { server } = client;
  const table = server.Table(BAC);
  const Shown = (selector: string) =>
    room.locator('#container').evaluate(async (container, wanted) => {
      while (!container.ownerDocument.querySelector(wanted)) await new Promise(requestAnimationFrame);
    }, selector);
  table.ToBetting();
  await Shown(`[data-stage="${Stage.Betting}"]`);
  const bets = server.Received(Protocol.PlaceBet).length;
  await room.locator('#Banker').dispatchEvent('click');
  await room.locator('#bet_btn:enabled').dispatchEvent('click');
  while (server.Received(Protocol.PlaceBet).length === bets) await Sleep(2);
  table.ToStage(Stage.Result);
  await Shown('#settlement_box.on');
}

async function TimeTaps({ page }: Client, name: string, area: Locator): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  const frames = (await TapFrames(area)).sort((a, b) => a - b);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const slowest = frames[Math.ceil(0.95 * TAPS) - 1];
  console.log(`${name}, tap to drawn chip: ${slowest} frames (95th percentile, CPU / ${CPU_SLOWDOWN})`);
}

// Each in a browser of its own, so that no room finds its family's files fetched by another.
for (const { entry, script, folders } of pages) {
  const gameID = Number(folders[0]?.replace('iframe_', ''));
  if (!entry.includes('/rooms/') || gameID === BAC) continue;
  const size = await WithClient('upright', (client) => Visit(client, BAC, gameID));
  console.log(`${script.replace('_all', '')} (${gameID}) after baccarat: ${size}`);
}

await WithClient('upright', async (client) => {
  await Visit(client, dtGameID.sicBoNet);
  await TimeTaps(client, 'sic bo', client.Frame(dtGameID.sicBoNet).locator('#lightBig'));
});

await WithClient('upright', async (client) => {
  console.log(`first room: ${await Visit(client, BAC)}`);
  const room = client.Frame(BAC);

  await TimeTaps(client, 'baccarat', room.locator('#Banker'));
  const devTools = await client.page.context().newCDPSession(client.page);

  // Without a video delay the rounds can follow one another at once.
  await client.Post('UpdateVideoPlayerInfo', {
    videoPlayerInfo: { main: { lastVideoType: 'HttpFlv', lastVideoDelay: 0 } },
  });
  client.server.Table(BAC).ToStage(Stage.Result);
  await room.locator(`[data-stage="${Stage.Result}"]`).waitFor();
  for (let round = 1; round <= ROUNDS; round++) {
    await PlayRound(client, room);
    if (round !== BASE_ROUND && round !== ROUNDS) continue;
    await Sleep(1000);
    await devTools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await devTools.send('Runtime.getHeapUsage');
    const { nodes } = await devTools.send('Memory.getDOMCounters');
    console.log(`round ${round}: heap ${(usedSize / 1e6).toFixed(2)} MB, ${nodes} DOM nodes`);
  }
});
