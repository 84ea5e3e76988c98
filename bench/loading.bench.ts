// A first visit on a slow phone, from a server that compresses: to the login form, and by session id to the lobby.

import { type Client, WithClient } from '../tests/support/Client';
import { CPU_SLOWDOWN, WarnIfBusy } from './load';
import { SlowLine } from './slowLine';
import { Kilobytes } from './support';

const BITS_PER_SECOND = 1_600_000;
const LATENCY_MS = 150;
const ROUNDS = 3;

/**
 * `Query` is added to the address. `IsThere` is sent into the page as source text, so it may use
 * only the page's globals and nothing from this module.
 */
interface Visit {
  name: string;
  aim: string;
  Query(client: Client): string;
  /** Runs in the top window. */
  IsThere(): boolean;
}

const visits: Visit[] = [
  {
    name: 'login form',
    aim: '90 kB, 20 requests, 1.25 s',
    Query: () => '',
    IsThere: () => document.querySelector('body:has(#btn-login) #loading_start:not(.on)') !== null,
  },
  {
    name: 'lobby by session id',
    aim: '250 kB, 2.5 s',
    Query: ({ member }) => `?sid=${member.sid}`,
    IsThere: () => document.querySelector('body:has(#iframe_109:not([hidden])) #loading-box:not(.on)') !== null,
  },
];

/**
 * `time` runs by the page's own clock, from the start of the navigation until just after the
 * awaited state is drawn. `requests` and `bytes` cover only what was asked for before that state
 * was seen.
 */
async function Measure(client: Client, { Query, IsThere }: Visit) {
  const { page, server } = client;
  server.urlOverrides.ui = '4';
  const devTools = await page.context().newCDPSession(page);
  // Each address that came over the wire, with when it was first asked for.
  const asked = new Map<string, { at: number; bytes: number }>();
  devTools.on('Network.requestWillBeSent', ({ requestId, wallTime, request }) => {
    // `wallTime` is in seconds; in milliseconds it compares with the page's `Date.now()`. Data and
    // blob addresses are left out, as they do not cross the line.
    if (request.url.startsWith('http')) asked.set(requestId, { at: 1000 * wallTime, bytes: 0 });
  });
  // A request left out above has no entry, so its size lands on a throwaway object.
  devTools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) =>
    Object.assign(asked.get(requestId) ?? {}, { bytes: encodedDataLength }),
  );
  await devTools.send('Network.enable');
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  // Has to be registered before the page is opened. It checks only when a class changes. The
  // timeout inside the animation frame lets the browser draw the new state before the time is
  // read.
  await page.addInitScript(`new MutationObserver((_, observer) => {
    if (!(${IsThere})()) return;
    observer.disconnect();
    const at = Date.now();
    requestAnimationFrame(() => setTimeout(() => (globalThis.there = { at, time: performance.now() })));
  }).observe(document, { subtree: true, attributeFilter: ['class'] })`);

  const line = await SlowLine(server.url, BITS_PER_SECOND, LATENCY_MS);
  await page.goto(line.url + Query(client), { waitUntil: 'commit' });
  const there = await page.waitForFunction('globalThis.there', undefined, { polling: 200 });
  const { at, time } = (await there.jsonValue()) as { at: number; time: number };
  // Requests begun before `at` may still be running, and their sizes are known only once they
  // finish.
  await page.waitForLoadState('networkidle');
  line.Close();
  if (client.problems.length > 0) throw new Error(client.problems.join('\n'));
  const sizes = [...asked.values()].filter((each) => each.at < at && each.bytes > 0).map(({ bytes }) => bytes);
  return { time, requests: sizes.length, bytes: sizes.reduce((sum, size) => sum + size, 0) };
}

console.log(`${BITS_PER_SECOND / 1e6} Mbit/s, ${LATENCY_MS} ms, CPU slowed ${CPU_SLOWDOWN} times; median of ${ROUNDS}`);
WarnIfBusy();
for (const visit of visits) {
  const rounds = [];
  while (rounds.length < ROUNDS) rounds.push(await WithClient('upright', (c) => Measure(c, visit), { bGzip: true }));
  // With 3 rounds `ROUNDS >> 1` is 1, the middle one by time. The requests and bytes are that
  // round's, not medians of their own.
  const { time = 0, requests, bytes = 0 } = rounds.sort((a, b) => a.time - b.time)[ROUNDS >> 1] ?? {};
  console.log(
    `  ${visit.name}: ${Kilobytes(bytes)}, ${requests} requests, ${(time / 1000).toFixed(1)} s (aim: ${visit.aim})`,
  );
}
