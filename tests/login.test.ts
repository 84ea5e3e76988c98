/*
 * Logs in as a guest, as a member, as a new member and by session id, and checks both ends: what
 * the demo server received, and what the page shows or keeps in cookies. An account and password
 * arrive as protocol 0 and a session id as protocol 1, so the protocol tells which way was taken.
 */
import type { Page } from '@playwright/test';
import { demoMember } from '../demo-server/server';
import { defaultSettings } from '../src/common/defaultSettings';
import { Encrypt } from '../src/core/login/cipher';
import { expect, screens, test } from './support/fixtures';
import { AgreeAndChoose, DrawPattern, TypeLogin } from './support/loginPage';

const CookieNames = async (page: Page) => (await page.context().cookies()).map(({ name }) => name).sort();

test('a guest reaches the lobby, and the chat is logged in with the same session', async ({ client, page, server }) => {
  await client.Open();
  await page.getByRole('button', { name: 'Play as a guest' }).click();
  await AgreeAndChoose(page);
  await client.Loaded();
  expect(server.Received(0, 109)).toMatchObject([{ account: 'ANONYMOUS', bGroupList: false, videoDelay: 3000 }]);
  expect(server.Received(1, 801)).toMatchObject([{ sid: expect.stringMatching(/^ANONYMOUS/) }]);
  expect(await CookieNames(page)).not.toContain('bAcct');
});

test("a guest's visit leaves a member's login and pattern as they were", async ({ client, page, server }) => {
  const stored = { patternPwd: '["0-0"]', bAcct: 'member', bPwd: 'secret', lastAcct: 'member', bRemember: '' };
  const names = Object.keys(stored).sort();
  const cookies = Object.entries(stored).map(([name, text]) => ({
    name,
    value: text ? Encrypt(text, defaultSettings.passKey) : 'true',
    url: server.url,
  }));
  await page.context().addCookies(cookies);
  await client.Open({ ui: 6 });
  await page.getByRole('button', { name: 'Play as a guest' }).click();
  await AgreeAndChoose(page);
  await client.Loaded();
  // The cookies are read only once the lobby shows tables, so that a late clean-up would be caught
  // too.
  await client.Until(() => client.lobby.locator('.table-card').first().isVisible());
  // Compares names alone; other cookies may be there as well.
  expect(await CookieNames(page)).toEqual(expect.arrayContaining(names));
});

for (const bRemember of [false, true]) {
  test(`a member's password is ${bRemember ? '' : 'not '}kept with remember-me ${bRemember ? 'on' : 'off'}`, async ({
    client,
    page,
  }) => {
    await client.Open();
    await page.getByRole('checkbox', { name: 'Remember me' }).setChecked(bRemember);
    await TypeLogin(page, demoMember);
    await AgreeAndChoose(page);
    await client.Loaded();
    expect((await CookieNames(page)).includes('bPwd')).toBe(bRemember);
    // The password is stored encrypted if at all, so its plain text must not turn up in a cookie,
    // whether the box is ticked or not.
    expect(JSON.stringify(await page.context().cookies())).not.toContain(demoMember.password);
    await client.Open();
    // The second visit must be able to turn the cookie back into the password.
    await expect(page.getByPlaceholder('Password')).toHaveValue(bRemember ? demoMember.password : '');
  });
}

test('a wrong password is told, is not sent again, and the right one then works', async ({ client, page, server }) => {
  await client.Open({ co: 'zq', ui: 2 });
  await page.locator('#btn-login').click();
  await expect(page.locator('#remind_txt')).toHaveText('Please enter your account password.');
  await TypeLogin(page, { ...demoMember, password: 'wrong' });
  await expect(page.locator('#remind_txt')).toHaveText('Connect error or invalid username & password.');
  await page.getByRole('button', { name: 'Confirm', exact: true }).click();
  await expect(page.locator('#loading-box')).toBeHidden();
  // The refused socket is replaced, and a login that was kept would go out on the new one.
  await client.Until(() => server.Sockets(109).length === 1);
  await TypeLogin(page, demoMember);
  await client.Loaded();
  // Two logins in all: the empty form was stopped in the page, and the wrong password went out
  // once.
  expect(server.Received(0).map(({ password }) => password)).toEqual(['wrong', demoMember.password]);
});

test('a refusal that no kick follows leads back to the login page', async ({ client, page }) => {
  // The route never connects to the server, so the page gets this refusal for whatever it sends
  // and the socket is not closed afterwards.
  await page.routeWebSocket(/15109$/, (socket) =>
    socket.onMessage(() => socket.send('{"protocol":0,"data":{"bOk":0}}')),
  );
  await client.Open({ ui: 2 });
  await TypeLogin(page, demoMember);
  await expect(page.locator('#remind_txt')).toHaveText('Connect error or invalid username & password.');
  await expect(page.locator('#loading-box')).toBeHidden();
  await expect(page.locator('#login-box')).toBeVisible();
});

test('an only-mode without a session id asks for a login and then opens its room', async ({ client, page, server }) => {
  await client.Open({ ui: 2, mode: 'onlybac' });
  await TypeLogin(page, demoMember);
  await client.Loaded();
  await expect(page.locator('#iframe_101')).toBeVisible();
  // No socket of 109 is open, so the player went straight to the room.
  expect(server.Sockets(109)).toEqual([]);
});

test('a session id is offered the layout choice, and gets the card layout after ten seconds', async ({
  client,
  page,
}) => {
  await page.context().addCookies([{ name: 'sid', value: client.member.sid, url: client.server.url }]);
  await client.Open({ ui: 3 });
  await expect(page.locator('#select_box')).toBeVisible();
  // Nobody answers the choice, so the time runs out, and the lobby comes up as type6 although the
  // address asked for 3.
  await client.Skip(10_000);
  await client.Loaded();
  await expect(client.lobby.locator('#container')).toHaveClass(/type6/);
  // The cookie that brought the session id is gone once the player is in.
  expect(await CookieNames(page)).not.toContain('sid');
});

test('a "0@" session id logs in with the account and password inside it', async ({ client, server }) => {
  const plain = `${demoMember.account};${demoMember.password}`;
  // Each character code is added to the one before it, the first to the length of the text. For
  // `ab;c` that gives 97+4, 98+97, 59+98 and 99+59, written below as `%65%c3%9d%9e`.
  const sums = [...plain].map((unit, at) => unit.charCodeAt(0) + (at === 0 ? plain.length : plain.charCodeAt(at - 1)));
  await client.Enter({ sid: `0@${sums.map((sum) => `%${sum.toString(16)}`).join('')}` });
  expect(server.Received(0, 109)).toMatchObject([demoMember]);
});

test('registration with a promotion code logs the new member in', async ({ client, page, server }) => {
  await client.Open({ ui: 2, promotecode: 'AGENT.7' });
  await page.getByRole('button', { name: 'Register' }).click();
  await expect(page.getByRole('textbox', { name: 'Promotion code' })).toBeDisabled();
  await expect(page.locator('#registered_currency')).toBeHidden();
  // The lone plus makes the page refuse the phone number; the other fields stay filled in for the
  // second try.
  for (const [field, value] of Object.entries({ username: 'newcomer', password: 'secret1', name: 'Nia', phone: '+' })) {
    await page.locator(`#registered_${field}`).fill(value);
  }
  await page.locator('#registered_submitBtn').click();
  await expect(page.locator('#remind_txt')).toHaveText('phone number formatted incorrectly');
  await page.locator('#registered_phone').fill('+123');
  await page.locator('#registered_submitBtn').click();
  await client.Loaded();
  expect(server.gatewayCalls).toContainEqual(
    expect.objectContaining({ cmd: 'MemberRegister', promotecode: 'AGENT.7' }),
  );
  // The new member goes in with a session id, not with the password just typed. If no member had
  // been created, the expected id would be undefined and the check would fail.
  expect(server.Received(1, 109)).toMatchObject([{ sid: server.casino.members.ByAccount('newcomer')?.sid }]);
});

test.describe('on a phone', () => {
  test.use(screens.upright);

  test('a language applies when it is confirmed, and is still there at the next visit', async ({ client, page }) => {
    await client.Open();
    await page.getByRole('button', { name: 'English' }).tap();
    await page.getByRole('button', { name: '简体中文' }).tap();
    await page.getByRole('button', { name: 'Confirm', exact: true }).tap();
    await expect(page.getByRole('button', { name: '游客试玩' })).toBeVisible();
    // No language is passed this time either, so the choice must have been stored.
    await client.Open();
    await expect(page.getByPlaceholder('请输入帐号')).toBeVisible();
  });

  test('the stored pattern logs in, and another does not', async ({ client, page, server }) => {
    const stored = {
      patternPwd: '["0-0","0-1","0-2","1-2","2-2"]',
      bAcct: demoMember.account,
      bPwd: demoMember.password,
    };
    const cookies = Object.entries(stored).map(([name, text]) => ({
      name,
      value: Encrypt(text, defaultSettings.passKey),
      url: server.url,
    }));
    await page.context().addCookies(cookies);
    await client.Open();
    // The points are numbered from 0 in threes, so 5 is `1-2`. This is the stored pattern drawn
    // backwards, from 8 over 5, 2 and 1 to 0, and it is refused because the order counts.
    await DrawPattern(page, 8, 2, 0);
    await expect(page.locator('#canvasPattern')).toHaveAttribute('data-state', 'refused');
    // Passing from 0 to 2 takes in 1, and from 2 to 8 takes in 5, which gives the five stored
    // points.
    await DrawPattern(page, 0, 2, 8);
    await AgreeAndChoose(page);
    await client.Loaded();
    expect(server.Received(0, 109)).toMatchObject([demoMember]);
  });
});
