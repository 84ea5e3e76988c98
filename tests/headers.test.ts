import { readFileSync } from 'node:fs';
import { dtGameID } from '../src/protocol/gameID';
import { expect, test } from './support/fixtures';
import { StartProxy } from './support/Proxy';
import { JoinTable } from './support/video';

test.use({ bVideo: true });

/** The README's policy, with the demo server in place of the casino's. */
function PolicyFor(url: string): string {
  const [, policy = ''] = /Content-Security-Policy "(.+?)"/.exec(readFileSync('README.md', 'utf8')) ?? [];
  const { host } = new URL(url);
  return policy.replace(/https:\/\/\w+\.example/g, `http://${host}`).replace(/wss:\S+\.example/, `ws://${host}`);
}

test('the client plays under the policy that the README gives', async ({ client, page, server }) => {
  const policy = PolicyFor(server.url);
  const proxy = await StartProxy(server.url, () => ({ 'content-security-policy': policy }));
  Object.assign(server, { url: proxy.url });
  // Whatever the policy refuses is logged as an error, which fails the test.
  await client.Enter({ ui: 6, stream: 'HttpFlv' });
  await JoinTable(client, 1);
  await expect(client.Frame(dtGameID.bacNet).locator('.bet-area').first()).toBeVisible();
  await expect(page.locator('#mainVideoBox')).toHaveAttribute('data-state', 'playing', { timeout: 60_000 });
  expect(client.problems).toEqual([]);

  await page.evaluate(
    "document.head.append(Object.assign(document.createElement('script'), { text: 'injected = 1' }))",
  );
  expect(client.problems.splice(0)).toEqual([expect.stringContaining('Content Security Policy')]);
  proxy.Close();
});
