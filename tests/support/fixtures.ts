import { test as base, expect } from '@playwright/test';
import type { DemoServer } from '../../demo-server/server';
import { Client, StartServer } from './Client';
import { AddFonts, latinFonts } from './fonts';

export { screens } from './browser';
export { expect };

/** Runs in every window. The page lays itself out, moves and takes taps as ever, but nothing of it is painted. */
function GoUnpainted(): void {
  if (window !== top) return;
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(':root { opacity: 0 }');
  document.adoptedStyleSheets.push(sheet);
}

/** Runs in every window. A test taps faster than any finger, but never on what it has not found in its place. */
function TapAtOnce(): void {
  const sheet = new CSSStyleSheet();
  sheet.replaceSync('.tap-shield { display: none }');
  document.adoptedStyleSheets.push(sheet);
  // No press comes too soon after a list has moved its entries.
  Object.defineProperty(PointerEvent.prototype, 'timeStamp', { value: Number.POSITIVE_INFINITY });
}

/**
 * Every test gets its own demo server and a page with a clock that it can skip. A test fails when the page logged
 * an error; one that provokes errors takes them out of `client.problems`.
 */
export const test = base.extend<{ server: DemoServer; client: Client; bVideo: boolean; bTapShield: boolean }>({
  // Decoding is dear, so the tables show video only after `test.use({ bVideo: true })`.
  bVideo: [false, { option: true }],
  // Waiting out the shields over whatever has just come or gone would take minutes.
  bTapShield: [false, { option: true }],
  server: async ({ bVideo }, use) => {
    const server = await StartServer({ bVideo });
    await use(server);
    await server.Close();
  },
  client: async ({ page, server, bVideo, bTapShield }, use) => {
    await page.addInitScript(AddFonts, latinFonts);
    await page.clock.install();
    // Nobody sees the page, and painting it would take a quarter of the time.
    if (!bVideo) await page.addInitScript(GoUnpainted);
    if (!bTapShield) await page.addInitScript(TapAtOnce);
    const client = new Client(page, server);
    await use(client);
    expect(client.problems).toEqual([]);
    await page.close();
  },
});
