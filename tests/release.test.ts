/*
 * Browser tests of how the page starts and restarts: it notices a newer build, waits for scripts
 * that come late, recovers from files that cannot be had and turns down an old browser. The
 * release test builds a private copy of the project twice and serves both builds from the same
 * dist folder through a caching proxy, so its steps depend on their order. The tests after it need
 * no build: they hold back, refuse or record chosen requests, then check what the page showed and
 * what the server had received by then.
 */
import { execFile } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, renameSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { demoMember } from '../demo-server/server';
import { Client, StartServer } from './support/Client';
import { expect, test } from './support/fixtures';
import { Gate } from './support/Gate';
import { TypeLogin } from './support/loginPage';
import { StartProxy } from './support/Proxy';

/**
 * Reads the whole file, lets Change turn its text into the new text and writes that back. A
 * replace that finds nothing leaves the file as it was without an error, so it is the later
 * expectations that prove the edit took hold.
 */
const Edit = (file: string, Change: (text: string) => string) =>
  writeFileSync(file, Change(readFileSync(file, 'utf8')));

/** Lets browsers keep everything but the entry page for a day, as a careless web server would. */
const Caching = (path: string, status?: number) => ({
  'cache-control': /^\/(\?|$)/.test(path) || status !== 200 ? 'no-cache' : 'max-age=86400',
});

test('after a new release an open page offers a reload, and a caching browser then runs the new one', async ({
  page,
}) => {
  // Triples the time limit, as the test runs two full builds.
  test.slow();
  const copy = mkdtempSync(join(tmpdir(), 'release-'));
  for (const name of ['src', 'scripts', 'package.json', 'package-lock.json', 'tsconfig.json'])
    cpSync(name, join(copy, name), { recursive: true });
  // These two are linked, not copied, and the build reads them through the links. The targets are
  // made absolute because a relative one would be looked up from the copy's folder. The type
  // matters on Windows only, where a junction needs no special rights.
  for (const name of ['assets', 'node_modules']) symlinkSync(resolve(name), join(copy, name), 'junction');
  // Runs the build with the same Node as the tests, inside the copy. The promise rejects when the
  // script exits with an error, so a failed build ends the test there.
  const Build = () => promisify(execFile)(process.execPath, ['--import', 'tsx', 'scripts/build.ts'], { cwd: copy });
  await Build();
  const server = await StartServer({ root: join(copy, 'dist'), bVideo: false });
  const proxy = await StartProxy(server.url, Caching);
  try {
    // Object.assign changes the server object itself: from here on its url is the proxy's, so the
    // client goes through the cache headers. The proxy has to be started first, while url still
    // holds the server's own address.
    const client = new Client(page, Object.assign(server, { url: proxy.url }));
    // A session id in a cookie is gone once it has been read.
    await page.context().addCookies([{ name: 'sid', value: client.member.sid, url: proxy.url }]);
    await client.Enter({ sid: 'null' });

    const operatorsFile = join(copy, 'dist/settings.js');
    // Stands for a file that was changed by hand in the output folder. The second build must leave
    // it alone, which is checked right after that build.
    writeFileSync(operatorsFile, 'settings = mine');
    // Marks the second build: a window that runs its code gets a global named release with the
    // value 2. The page and its first frame are both asked for it at the end.
    Edit(join(copy, 'src/common/jsx.ts'), (code) => `${code}Object.assign(globalThis, { release: 2 });`);
    Edit(join(copy, 'src/common/defaultSettings.ts'), (code) =>
      code.replace("guestPassword: '0000'", "guestPassword: 'new'"),
    );
    Edit(join(copy, 'src/texts/lang/en.ts'), (code) => code.replace("menu_lobby: '", "menu_lobby: 'New "));
    await Build();
    expect(readFileSync(operatorsFile, 'utf8')).toBe('settings = mine');

    await client.Post('AssetAction', { action: 'open' });
    const offer = page.getByRole('alertdialog', { name: 'A new version is out. Reload the page?' });
    await offer.locator('.btn-type2').click();
    // The offer was answered with its other button, without a reload. It must be on show again
    // after the next message.
    await client.Post('ChangeIFrame', { gameID: 107 });
    await expect(offer).toBeVisible();

    // The entry page is up before its files, and a cache must not learn the old ones by the new names.
    const parts = ['js', 'messages'];
    // Takes the scripts and the messages out of the served folder while the entry page stays,
    // which is the state halfway through an upload.
    for (const part of parts) renameSync(join(copy, 'dist', part), join(copy, part));
    // The wait for the load event is set up before the click, otherwise a quick reload could be
    // over before anyone listens.
    await Promise.all([page.waitForEvent('load'), offer.locator('.btn-type1').click()]);
    // The parts come back one at a time, so the notice is met twice: first for js, then, after a
    // load, for messages.
    for (const part of parts) {
      await expect(page.getByRole('alert').filter({ hasText: 'is missing' })).toBeVisible();
      renameSync(join(copy, part), join(copy, 'dist', part));
      // Nothing in the test asks for this load. The page has to reload by itself once the file it
      // lacked can be had.
      await page.waitForEvent('load');
    }
    await client.Loaded();
    expect(await page.evaluate('[release, frames[0].release, settings.guestPassword]')).toEqual([2, 2, 'new']);
    await expect(page.locator('#iframe_109')).toHaveAttribute('title', /^New /);
    // The same message brought up the offer before. Now it opens its own box, so the page no
    // longer takes itself for an old release.
    await client.Post('AssetAction', { action: 'open' });
    await expect(page.locator('#report_box')).toBeVisible();
  } finally {
    // Users are closed before what they use: the page, the proxy, the server and last the folder.
    // Removing the copy takes away the links in it, not the folders they point to.
    await page.close();
    proxy.Close();
    await server.Close();
    rmSync(copy, { recursive: true });
  }
});

test('a login waits for the parts that are slow to come, and they miss nothing', async ({ client, page, server }) => {
  const { promise: released, Release } = Gate();
  // Each request for these files stays pending until Release is called, which makes the slow
  // network exact instead of a matter of timing.
  await page.route('**/afterLogin-*', (route) => released.then(() => route.continue()));
  // Waiting for the commit only, since the load event could hang on files that are still held
  // back.
  await page.goto(`${server.url}?ui=2`, { waitUntil: 'commit' });
  await TypeLogin(page, demoMember);
  await expect(page.locator('#loading_start')).toBeVisible();
  // Sent while the parts are missing. The volume control at the end shows that the message was
  // kept for them.
  await client.Post('SoundsAction', { action: 'Open' });
  expect(server.casino.hub.connections).toEqual(new Set());

  Release();
  await client.Loaded();
  await expect(client.lobby.locator('.table-card, .lobby-home').first()).toBeAttached();
  await expect(page.locator('#bgmVolumeController')).toBeVisible();
});

test('a visit by session id logs in and asks for the tables while its scripts come, and misses no answer', async ({
  client,
  page,
  server,
}) => {
  const [parts, lobby] = [Gate(), Gate()];
  await page.route('**/afterLogin-*', (route) => parts.promise.then(() => route.continue()));
  await page.route('**/iframe_109/*', (route) => lobby.promise.then(() => route.continue()));
  server.urlOverrides.ui = '4';
  await page.goto(`${server.url}?sid=${client.member.sid}`, { waitUntil: 'commit' });
  // The request for the tables must arrive while both gates are still shut.
  await expect.poll(() => server.Received(35)).toHaveLength(1);

  parts.Release();
  lobby.Release();
  await client.Loaded();
  await expect(client.lobby.locator('.table-card').first()).toBeAttached();
  // Still one request: the tables on show come from the first answer, not from asking again.
  expect(server.Received(35)).toHaveLength(1);
});

test('parts that do not come at the start lead to a reload', async ({ client, page, server }) => {
  await page.route('**/afterLogin-*', (route) => route.fulfill({ status: 404, body: '' }));
  server.urlOverrides.ui = '4';
  await client.Open({ sid: client.member.sid });
  const notice = page.getByRole('alertdialog', { name: 'could not be loaded' });
  await expect(notice).toBeVisible();
  // The block has to go before the button is pressed, or the reload would meet the same 404.
  await page.unrouteAll();
  await notice.getByRole('button', { name: 'Confirm' }).click();
  await client.Loaded();
  client.problems.length = 0;
});

test.describe(() => {
  test.use({ bVideo: true, userAgent: 'Macintosh' });

  test('music and the video library wait for the lobby, and preloaded sounds for a room', async ({ client, page }) => {
    const heavy: string[] = [];
    // Notes the matching piece of each address, such as sounds/bgm, and adds nothing for an
    // address without a match.
    page.on('request', (each) => heavy.push(...(/sounds\/\w+|mpegts|\.flv/.exec(each.url()) ?? [])));
    let SendTables: (() => void) | undefined;
    // Once onMessage is set on the server's side, its frames reach the page only when they are
    // sent on here. Those with protocol 35 are kept back in SendTables; the others pass at once.
    await page.routeWebSocket(/15109$/, (socket) =>
      socket.connectToServer().onMessage((frame) => {
        if (JSON.parse(String(frame)).protocol === 35) SendTables = () => socket.send(frame);
        else socket.send(frame);
      }),
    );
    // Not awaited yet, as entering cannot end before the tables are let through below.
    const entered = client.Enter({ ui: 6, stream: 'HttpFlv' });
    await expect.poll(() => SendTables).toBeDefined();
    expect(heavy).toEqual([]);
    SendTables?.();
    await entered;
    await expect.poll(() => heavy).toEqual(expect.arrayContaining(['sounds/bgm', 'mpegts']));
    const Effects = () => heavy.filter((name) => name === 'sounds/effect').length;
    expect(Effects()).toBeLessThan(3);
    await client.lobby.locator('[id^="groupBac_101_1_"]').first().click();
    await expect.poll(Effects).toBeGreaterThan(10);
  });
});

test('a browser that is too old gets one notice, and nothing starts', async ({ client, page, server }) => {
  // Answers no to a question that has 1cqw as one of its arguments and yes to the rest, so a
  // current browser looks like one without container units.
  await page.addInitScript("CSS.supports = (...question) => !question.includes('1cqw')");
  await client.Open({ sid: client.member.sid });
  // Gives a start that should not happen the time to show itself; the empty lists below would
  // prove little if read too soon.
  await page.waitForLoadState('networkidle');
  await expect(page.getByRole('alert')).toContainText('too old');
  expect(server.gatewayCalls).toEqual([]);
  await expect(page.locator('iframe')).toHaveCount(0);
});
