// From joining a table to its first picture, against a bare mpegts.js page on the same stream. The aim is at most 1.3 times.
import type { Page } from '@playwright/test';
import { Protocol } from '../src/protocol/protocol';
import { WithClient } from '../tests/support/Client';
import { JoinTable } from '../tests/support/video';

const WARM_UP = 4;
const ROUNDS = 80;

/** The mean of the middle half. Times come in whole screen frames, so a median would jump by a fifth at a time. */
function Typical(times: number[]): number {
  const quarter = times.length >> 2;
  const middle = times.toSorted((a, b) => a - b).slice(quarter, times.length - quarter);
  return middle.reduce((sum, time) => sum + time) / middle.length;
}

/** In the client: from the request to join until a picture of the new stream is on the screen. */
const TimeJoin = (page: Page, groupID: number) =>
  page.evaluate(
    async (content) => {
      const video = document.querySelector('video');
      const start = performance.now();
      postMessage({ message: 'SendToServer', content });
      await new Promise((resolve) => video?.addEventListener('loadstart', resolve, { once: true }));
      await new Promise((resolve) => video?.requestVideoFrameCallback(resolve));
      return performance.now() - start;
    },
    { gameID: 101, protocol: Protocol.JoinTable, data: { groupID, dtBetLimitSelectID: {} } },
  );

const TimeBare = (page: Page, url: string) =>
  page.evaluate(async (url) => {
    const { mpegts } = globalThis as unknown as { mpegts: typeof import('mpegts.js').default };
    const video = document.body.appendChild(document.createElement('video'));
    const start = performance.now();
    const player = mpegts.createPlayer({ type: 'flv', isLive: true, url });
    player.attachMediaElement(video);
    player.load();
    video.play().catch(() => {});
    await new Promise((resolve) => video.requestVideoFrameCallback(resolve));
    const time = performance.now() - start;
    player.destroy();
    video.remove();
    return time;
  }, url);

await WithClient('desktop', async (client) => {
  const { page, server } = client;
  const bare = await page.context().browser()?.newPage({ viewport: page.viewportSize() });
  if (!bare) return;
  await bare.goto(`${server.url}placeholder/agent`);
  await bare.addScriptTag({ path: 'node_modules/mpegts.js/dist/mpegts.js' });
  await client.Enter({ ui: 6 });
  await JoinTable(client, 2);
  await page.locator('#mainVideoBox[data-state="playing"]').waitFor();

  const ours: number[] = [];
  const theirs: number[] = [];
  for (let round = 0; round < WARM_UP + ROUNDS; round++) {
    // Neither is timed while the other plays, or is still clearing up.
    await client.Post('MainVideoPlayerStop');
    await page.waitForTimeout(300);
    theirs.push(await TimeBare(bare, `${server.url}video/flv/1/live1/720p.flv`));
    await page.waitForTimeout(300);
    ours.push(await TimeJoin(page, 1 + (round % 2)));
  }
  for (const times of [ours, theirs]) times.splice(0, WARM_UP);
  const Compare = (join: number, alone: number) =>
    `${join.toFixed(0)} ms, bare mpegts.js ${alone.toFixed(0)} ms (${(join / alone).toFixed(2)} times)`;
  console.log(`Join to first picture, typical of ${ROUNDS}: ${Compare(Typical(ours), Typical(theirs))}`);
  const Half = (from: number) =>
    Typical(ours.slice(from, from + ROUNDS / 2)) / Typical(theirs.slice(from, from + ROUNDS / 2));
  console.log(
    `  its halves, which agree on a steady machine: ${Half(0).toFixed(2)} and ${Half(ROUNDS / 2).toFixed(2)} times`,
  );
  // Other work on the machine moves this one far less.
  console.log(`Join to first picture, best: ${Compare(Math.min(...ours), Math.min(...theirs))}`);
});
