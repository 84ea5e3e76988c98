/*
 * Gathers the language files that the page requests while the lobby, the rules and a message are
 * opened, and expects one of each kind, in the player's language.
 */
import { expect, test } from './support/fixtures';

test('a player fetches the words, messages and rules of their own language alone', async ({ client, page }) => {
  const fetched = new Set<string>();
  page.on('request', (request) => {
    // A request for `lang-tw.js`, say, is kept as `lang-tw`; the set drops repeats.
    const file = /\/((?:lang-|messages\/|chunks\/)[a-z]{2})[.-]/.exec(request.url())?.[1];
    if (file) fetched.add(file);
  });
  await client.Enter({ lang: 'tw' });
  await expect(client.lobby.locator('html')).toHaveAttribute('lang', 'zh-Hant');

  await client.Post('ShowRuleBox');
  await expect(page.frameLocator('#rule_board iframe').locator('#game_content_101')).toContainText('遊戲簡介');
  await client.Post('ShowMessage', { data: { msgID: 1005 }, millisec: -1 });
  await expect(page.locator('#remind_txt')).toHaveText('餘額不足');
  expect([...fetched].sort()).toEqual(['chunks/tw', 'lang-tw', 'messages/tw']);
});
