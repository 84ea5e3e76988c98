/*
 * Plays a table with video through a proxy that is given the README's own headers, so that the
 * documented policy is tested as it is written. The proxy's address replaces the server's before
 * the client enters, and referers are gathered from then on.
 */
import { readFileSync } from 'node:fs';
import { dtGameID } from '../src/protocol/gameID';
import { expect, test } from './support/fixtures';
import { StartProxy } from './support/Proxy';
import { JoinTable } from './support/video';

test.use({ bVideo: true });

/** The headers that the README gives to pages, with the demo server in place of the casino's. */
function HeadersFor(url: string): Record<string, string> {
  // The lazy match ends at the first closing brace of the block. A README without such a block
  // gives an empty text, and so no headers at all.
  const [, pages = ''] = /location \/ {(.+?)}/s.exec(readFileSync('README.md', 'utf8')) ?? [];
  const { host } = new URL(url);
  // Only the first wss address is replaced, as its pattern lacks the global flag.
  const ours = pages.replace(/https:\/\/\w+\.example/g, `http://${host}`).replace(/wss:\S+\.example/, `ws://${host}`);
  return Object.fromEntries([...ours.matchAll(/add_header (\S+) "(.+?)";/g)].map(([, name, value]) => [name, value]));
}

test('the client plays with the headers that the README gives, and tells nobody its session id', async ({
  client,
  page,
  server,
}) => {
  const headers = HeadersFor(server.url);
  const proxy = await StartProxy(server.url, () => headers);
  Object.assign(server, { url: proxy.url });
  const referrers = new Set<string | undefined>();
  page.on('request', (request) => referrers.add(request.headers().referer));
  // Whatever the policy refuses is logged as an error, which fails the test.
  await client.Enter({ ui: 6, stream: 'HttpFlv' });
  await JoinTable(client, 1);
  await expect(client.Frame(dtGameID.bacNet).locator('.bet-area').first()).toBeVisible();
  await expect(page.locator('#mainVideoBox')).toHaveAttribute('data-state', 'playing', { timeout: 60_000 });
  expect(client.problems).toEqual([]);
  expect([...referrers].filter((address) => address?.includes('sid='))).toEqual([]);

  await page.evaluate(
    "document.head.append(Object.assign(document.createElement('script'), { text: 'injected = 1' }))",
  );
  // Taking the refusal out of the list keeps this one expected error from failing the test.
  expect(client.problems.splice(0)).toEqual([expect.stringContaining('Content Security Policy')]);
  proxy.Close();
});
