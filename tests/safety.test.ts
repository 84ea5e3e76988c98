/*
 * Checks the limits that the client keeps: where the focus may go, which session ids and languages
 * it accepts, and what other pages learn or change. The tests act through messages posted to the
 * client and pushes from the server, and read the result from the page, its frames and what the
 * server received. Two of them cause a problem on purpose and empty `client.problems` before they
 * end.
 */
import type { Page } from '@playwright/test';
import { Protocol } from '../src/protocol/protocol';
import type { Lang } from '../src/texts/texts';
import { expect, test } from './support/fixtures';
import { Choose, JoinBaccarat } from './support/menus';
import { EditSettings } from './support/settings';
import { JoinTable } from './support/video';

/** Presses Tab round and round, and expects the focus nowhere in the page but inside `selector`. */
async function ExpectFocusKept(page: Page, selector: string): Promise<void> {
  // Twenty steps forward and five back, so that an escape at either end of the dialog shows.
  for (let press = 0; press < 25; press++) {
    await page.keyboard.press(press < 20 ? 'Tab' : 'Shift+Tab');
    await expect(page.locator(`:focus:not(body, ${selector} *)`)).toHaveCount(0, { timeout: 100 });
    // While the focus is inside a frame, the outer document reports the iframe as its active
    // element, so this notices a Tab that slipped into the lobby or a room.
    expect(await page.evaluate(() => document.activeElement?.tagName)).not.toBe('IFRAME');
  }
}

test('the keyboard stays in the topmost dialog, and the table is live again afterwards', async ({
  client,
  page,
  server,
}) => {
  server.Table(101).ToBetting();
  await client.Enter({ ui: 6 });
  await JoinBaccarat(client);
  await Choose(page, 'menu_ver2_chipsSetting');
  await ExpectFocusKept(page, '#chips_box');
  // The message box opens above the chips box, which stays open below it. The focus must move up
  // to the new dialog, and once both are closed it must be kept by the menu.
  await client.Post('CheckMessage', { data: { msgID: 1 } });
  await expect(page.locator('#remind_box')).toBeVisible();
  await ExpectFocusKept(page, '#remind_box');
  await page.locator('#remind_box .btn-type3').click();
  await page.locator('#chips_box .close_btn').click();
  await ExpectFocusKept(page, '.menu-box');
  await page.locator('#menu_ver2_close').click();

  // A notice must leave the table to the player.
  await client.Post('ShowMessage', { data: { msgID: 1 }, millisec: -1 });
  // Playwright clicks only where the element itself would get the click, so a notice lying over
  // the table or a leftover `inert` would make this time out.
  await client.Frame(101).locator('#Banker').click();
  await client.Frame(101).locator('#bet_btn').click();
  await expect.poll(() => server.Received(Protocol.PlaceBet).length).toBe(1);
});

test("a room's dialog shuts its board, until it goes with the layout that held it", async ({
  client,
  page,
  server,
}) => {
  server.Table(101).ToBetting();
  await client.Enter({ ui: 3 });
  await JoinTable(client, 1);
  const room = client.Frame(101);
  await room.locator('#table_info_btn').click();
  await room.locator('#verifyBtn').click();
  await expect(room.locator('[inert] #Banker')).toBeAttached();
  // The layout changes while the dialog is still open, so its own closing never runs. An `inert`
  // left behind would keep the new board, or the room's whole frame, shut.
  await client.Post('SetUIAndLang', { ui: 6, lang: 'en' });
  await expect(room.locator('html[data-ui="6"] #Banker')).toBeVisible();
  await expect(room.locator('#verifyBox')).toBeHidden();
  await expect(room.locator('[inert] #Banker')).toHaveCount(0);
  await expect(page.locator('#iframe_101:not([inert])')).toBeVisible();
});

test('no session id gets past a login form that is switched off', async ({ client, page }) => {
  await EditSettings(page, 'settings.enableLogin = false');
  const notice = page.getByRole('alert').getByText('Please relogin the game');
  // A semicolon does not separate parameters, so the last query has one named `a;sid` and none
  // named `sid`.
  for (const query of ['sid=', 'sid=&ui=2', 'a;sid=x']) {
    await page.goto(`${client.server.url}?${query}`);
    await expect(notice).toBeVisible();
  }
  await client.Open({ sid: 'unknown', bSidLogin: false, ui: 2 });
  await page.getByRole('button', { name: 'Confirm', exact: true }).click();
  await expect(notice).toBeVisible();
});

test("a provider's page hears where we are, not who plays, and leads back only after a tap", async ({
  client,
  page,
}) => {
  await client.Enter();
  const { url: home } = client.server;
  const url = 'https://games.example/';
  await page.route('**/api/Gateway.php', (route) => route.fulfill({ json: { errorCode: 0, result: { url } } }));
  // The page tries to move the top window while it loads, which the browser forbids a foreign
  // frame without a user's action; the catch then writes `blocked`. The button calls the same
  // function, but from a tap.
  const Body = (referrer = 'nowhere') => `
    <script>
      const Leave = () => { top.location = '${home}back' };
      try { Leave() } catch { document.write('blocked') }
    </script>
    <button onclick="Leave()">from ${referrer}</button>`;
  await page.route(url, (route) =>
    route.fulfill({ contentType: 'text/html', body: Body(route.request().headers().referer) }),
  );
  await page.route('**/back', (route) => route.fulfill({ body: 'home' }));
  await client.Post('embedGameAction', { action: 'Open', data: 5008, gid: 'lotus' });
  const game = page.frameLocator('#electronic_3rd');
  await expect(game.locator('body')).toContainText('blocked');
  // The whole text is compared, so a referrer with a query, or none at all (`nowhere`), would
  // fail.
  await expect(game.getByRole('button')).toHaveText(`from ${home}`);
  await game.getByRole('button').click();
  await page.waitForURL('**/back');
  client.problems.length = 0;
});

test("the registration's session id cannot add a parameter, and the way back keeps its own", async ({
  client,
  page,
}) => {
  await client.Open({ ui: 2, co: 'zq' });
  await page.getByRole('button', { name: 'Register' }).click();
  const fields = { username: 'newcomer', password: 'secret1', name: 'Nia', phone: '+123' };
  for (const [field, value] of Object.entries(fields)) await page.locator(`#registered_${field}`).fill(value);
  // Pasted into an address unescaped, this id would end at the `&`, add a second `returnurl`, and
  // cut off the rest with its `#`.
  const result = { sid: 'a=&returnurl=http://elsewhere.test/#' };
  await page.route('**/Gateway.php', (route) => route.fulfill({ json: { errorCode: 0, result } }), { times: 1 });
  await page.locator('#registered_submitBtn').click();
  await page.waitForURL(/sid=/);
  expect(new URL(page.url()).searchParams.getAll('returnurl')).toEqual([`${client.server.url}?ui=2&co=zq`]);
});

test('a language that is a path loads nothing', async ({ client, page }) => {
  await client.Enter();
  const asked: string[] = [];
  page.on('request', (request) => request.url().includes('elsewhere') && asked.push(request.url()));
  await client.Post('SetLang', { lang: '/../../elsewhere' as Lang });
  await expect(page.getByRole('alertdialog', { name: 'could not be loaded' })).toBeVisible();
  expect(asked).toEqual([]);
  // `splice(0)` hands over the problems and empties the list in one go, so the one expected here
  // is both checked and removed.
  expect(client.problems.splice(0)).toHaveLength(1);
});

test("a new password is passed to the game servers in the lobby server's own words", async ({ client, server }) => {
  await client.Enter({ ui: 6 });
  await JoinBaccarat(client);
  // The id is a string here, and toEqual would notice if the client turned it into a number or
  // dropped a field on the way from 109 to 101.
  const data = { bOk: 1, memberID: String(client.member.memberID), bValidPassword: 1 };
  server.Ignore(101, Protocol.ChangePassword);
  server.Push(109, Protocol.ChangePassword, data);
  await expect.poll(() => server.Received(Protocol.ChangePassword, 101)).toEqual([data]);
});

test("under a host page of another origin, leaving loads the host's page again", async ({ client, page, server }) => {
  server.urlOverrides.ui = '6';
  const host = new URL('placeholder/agent', server.url);
  // Both names lead to this machine but count as different origins, so the host page takes
  // whichever one the server's address does not use.
  host.hostname = host.hostname === 'localhost' ? '127.0.0.1' : 'localhost';
  await page.goto(host.href);
  await page.evaluate((src) => {
    const frame = Object.assign(document.createElement('iframe'), { src, width: '1200', height: '700' });
    // Sends the host page's full address, path included, as referrer; by default another origin
    // would get no more than the origin.
    frame.referrerPolicy = 'unsafe-url';
    document.body.replaceChildren(frame);
  }, `${server.url}?sid=${client.member.sid}&returnurl=parentlocationreload`);
  const framed = page.frameLocator('iframe');
  await framed.locator('#ui_3_outgame_btn').click();
  await framed.getByRole('button', { name: 'Yes' }).click();
  // The frame was put in by script, so a fresh load has none. The address alone could not show
  // that the page was loaded again.
  await expect(page.locator('iframe')).toHaveCount(0);
  expect(page.url()).toBe(host.href);
});
