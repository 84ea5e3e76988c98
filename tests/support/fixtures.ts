import { test as base, expect } from '@playwright/test';
import type { DemoServer } from '../../demo-server/server';
import { Client, StartServer } from './Client';

export { screens } from './browser';
export { expect };

/**
 * Every test gets its own demo server and a page with a clock that it can skip. A test fails when the page logged
 * an error; one that provokes errors takes them out of `client.problems`.
 */
export const test = base.extend<{ server: DemoServer; client: Client }>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads a fixture's needs from this pattern
  server: async ({}, use) => {
    const server = await StartServer();
    await use(server);
    await server.Close();
  },
  client: async ({ page, server }, use) => {
    await page.clock.install();
    const client = new Client(page, server);
    await use(client);
    expect(client.problems).toEqual([]);
    await page.close();
  },
});
