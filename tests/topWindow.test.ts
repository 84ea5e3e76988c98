/*
 * Runs the client's top window in a browser against a demo server, and checks how it starts, keeps
 * its connections, handles its frames and is left. The client fixture opens the page and posts
 * messages to it, while the server fixture records what arrives in received and gatewayCalls and
 * can push messages, drop sockets or kick a member. Settings and urlOverrides matter at start-up,
 * so a test changes them before the page load that they are meant for. Tests that provoke problems
 * take them out of client.problems, often checking how many there were.
 */
import type { Page } from '@playwright/test';
import { demoMember } from '../demo-server/server';
import { expect, test } from './support/fixtures';
import { Gate } from './support/Gate';
import { TypeLogin } from './support/loginPage';
import { JoinTable } from './support/rooms';
import { EditSettings } from './support/settings';

const Message = (page: Page) => page.locator('#remind_box.on #remind_txt');

test.describe('starting', () => {
  test('a dead first gateway is passed over, from any sub-path', async ({ client, page, server }) => {
    // Put first in the list, this gateway is tried before the working one. Its relative name is
    // resolved against the sub-path, hence some/folder/nowhere.php in the one problem that is
    // expected.
    await EditSettings(page, "settings.gateways.default.other.unshift('nowhere.php')");
    await page.goto(`${server.url}some/folder/`);
    await client.Until(() => page.locator('#login-box').isVisible());
    expect(client.problems.splice(0)).toEqual([expect.stringContaining('some/folder/nowhere.php')]);
  });

  for (const [change, notice] of [
    ['delete globalThis.settings', 'Copy settings.example.js'],
    ["settings.debug = 'no'", 'debug: expected true or false'],
    ['settings.ui = 9', 'ui: expected a layout number'],
    ['settings.enableLogin = false', 'Please relogin the game'],
  ] as const) {
    test(`${change} stops with a notice`, async ({ client, page, server }) => {
      await EditSettings(page, change);
      await client.Open();
      await expect(page.getByRole('alert')).toContainText(notice);
      // The notice has to come before any call to a gateway: a bad setting stops the start-up
      // before a request goes out.
      expect(server.gatewayCalls).toEqual([]);
    });
  }

  test('what an older settings.js lacks has its default, and is named once', async ({ client, page }) => {
    const warnings: string[] = [];
    page.on('console', (line) => line.type() === 'warning' && warnings.push(line.text()));
    // One setting is deleted and the other is present but undefined; both count as lacking, and a
    // single warning must name the two together.
    await EditSettings(page, 'delete settings.passKey; settings.secondVideoUrl = undefined');
    await client.Enter({ ui: 6 });
    // The room reads one of them.
    await JoinTable(client, 101);
    expect(warnings.filter((line) => line.includes('settings.js'))).toEqual([
      expect.stringContaining('lacks passKey, secondVideoUrl'),
    ]);
  });

  test('a gateway that names no game server stops the start-up', async ({ client, page, server }) => {
    // Undefined takes the address out of the gateway's answer, while deleting the override below
    // brings the usual answer back, so that the Yes button can lead to the login page.
    server.urlOverrides.gs = undefined;
    const alerts: string[] = [];
    page.on('dialog', (dialog) => alerts.push(dialog.message()) && dialog.dismiss());
    await client.Open();
    await expect.poll(() => alerts).toEqual(['GetUrl Error']);
    expect(client.problems.splice(0)).toEqual([expect.stringContaining('no game server')]);

    delete server.urlOverrides.gs;
    await page.getByRole('button', { name: 'Yes' }).click();
    await expect(page.locator('#btn-login')).toBeVisible();
  });

  test('a line template that is code stops the start-up and is not run', async ({ client, page, server }) => {
    // Run as code, this would raise an alert of its own, and 'run' would stand in the list that
    // must hold 'GetUrl Error' alone.
    server.urlOverrides.flv = "http://video,,,101:alert('run')";
    const alerts: string[] = [];
    page.on('dialog', (dialog) => alerts.push(dialog.message()) && dialog.dismiss());
    await client.Open();
    await expect.poll(() => alerts).toEqual(['GetUrl Error']);
    expect(client.problems.splice(0)).toEqual([expect.stringContaining('api error')]);
  });

  test('the host page wins over the query, the query over cookies, and they over the gateway', async ({
    client,
    page,
    server,
  }) => {
    Object.assign(server.urlOverrides, { lang: 'th', ui: '8' });
    await EditSettings(page, "settings.loginparams = ['color=host']");
    await page
      .context()
      .addCookies(Object.entries({ lang: 'ko', ui: '2' }).map(([name, value]) => ({ name, value, url: server.url })));
    // Each source loses to the one above it. For lang the gateway says th and the cookie ko, so ko
    // wins; for ui they say 8 and 2 but the query 0, and layout 0 shows as data-ui 3; for color
    // the query says query and the host page host, so host wins.
    await client.Open({ ui: 0, color: 'query' });
    await expect(page.locator('html[lang="ko"][data-ui="3"][color="host"]')).toBeAttached();
  });

  test("a host's own cookies change nothing, and stay until the player chooses a language", async ({
    client,
    page,
    server,
  }) => {
    const theirs = { mode: 'dark', lang: 'de' };
    await page.context().addCookies(Object.entries(theirs).map(([name, value]) => ({ name, value, url: server.url })));
    await client.Enter({ ui: 6 });
    await expect(page.locator('#btn_game_item1')).toBeVisible();
    const Theirs = async () => (await page.context().cookies()).filter(({ name }) => name in theirs);
    expect((await Theirs()).map(({ value }) => value).sort()).toEqual(['dark', 'de']);
    await client.Post('SetLang', { lang: 'en' });
    // Two values, not three, show that the choice replaced the host's lang cookie and did not set
    // a second one beside it. Sorting makes the order in which the browser lists cookies
    // irrelevant.
    await expect.poll(async () => (await Theirs()).map(({ value }) => value).sort()).toEqual(['dark', 'en']);
  });

  test('a mode that the address names counts, known or not: a room asks before it plays video', async ({
    client,
    page,
  }) => {
    await client.Enter({ ui: 6, mode: 'dark' });
    await JoinTable(client, 101);
    await client.DeclineVideo();
    await expect(page.locator('#remind_box')).toBeHidden();
  });

  test('hostile parameters change nothing', async ({ client, page, server }) => {
    // The dots and slashes would climb out of a folder if this became part of a file path, and the
    // semicolon would add an attribute if it were written to a cookie.
    const path = '../../x;path=/';
    await client.Enter({
      ui: path,
      lang: path,
      co: path,
      stream: path,
      voice: path,
      promotecode: path,
      returnurl: 'javascript:alert(1)',
    });
    await expect(page.locator('html[lang="en"][data-ui="6"][co="zq"]')).toBeAttached();
    expect(await page.locator('#iframe_109').getAttribute('src')).not.toMatch(/javascript|path/);
    await client.Post('LocationReload');
    // Leaving ignores the javascript: return address and goes to the start page, with just the
    // layout in its query and none of the hostile values.
    await page.waitForURL(`${server.url}?ui=6`);
  });
});

test.describe('connections', () => {
  test('malformed frames change nothing, and the next message is handled', async ({ client, page, server }) => {
    await client.Enter();
    const { memberID } = client.member;
    // Four kinds of fault: JSON cut short, null, an array, and a well-formed message whose balance
    // is an object. The first carries a word that must not turn up in the problems reported.
    const frames = ['{"sid":"secret"', 'null', '[]', JSON.stringify({ protocol: 30, data: { memberID, balance: {} } })];
    for (const frame of frames) server.PushText(109, frame);
    server.Push(109, 118, { msgID: 0, args: ['<b>as text</b>'] });
    // Frames on one socket arrive in order, so once this text shows, the four before it have been
    // dealt with and the balance can be checked.
    await expect(Message(page)).toHaveText('<b>as text</b>');
    await expect(page.locator('#extend-container')).toContainText('100,000.00');
    expect(client.problems.join()).not.toContain('secret');
    expect(client.problems.splice(0)).toHaveLength(frames.length);
  });

  test('a dropped socket rejoins the table last asked for, and a bet made meanwhile is refused', async ({
    client,
    page,
    server,
  }) => {
    await client.Enter({ mode: 'onlybac', tableid: 2 });
    await client.Post('SendToServer', { gameID: 101, protocol: 10, data: { groupID: 5 } });
    await expect.poll(() => server.Received(10).length).toBe(2);
    await client.Loaded();
    // With the clock held the reconnection cannot come yet, so the bet meets the gap between the
    // two connections.
    await client.HoldClock();
    server.DropSocket(101);
    await expect(page.locator('#loadingMessage')).toHaveText('Disconnected from server. Retrying.');
    const bet = { betSerialNumber: 1, gameNo: 1, gameNoRound: 1, betArr: [{ betArea: 1, addBetMoney: 50 }] };
    await client.Post('SendToServer', { gameID: 101, protocol: 22, data: bet });
    await expect(Message(page)).toHaveText('Betting failed.');
    await page.clock.resume();
    await client.Until(() => server.Received(10).length === 3);
    await client.Loaded();
    // The address asked for table 2 and the message for table 5, so the join after the drop must
    // name 5. Protocol 1 has gone to 101 twice, once per connection, and the refused bet was not
    // kept to be sent later.
    expect(server.Received(10).map(({ groupID }) => groupID)).toEqual([2, 5, 5]);
    expect(server.Received(1, 101)).toHaveLength(2);
    expect(server.Received(22)).toEqual([]);
  });

  test('a kick ends the session, and its id is not used again', async ({ client, page, server }) => {
    await client.Open({ ui: 2 });
    await TypeLogin(page, demoMember);
    await client.Loaded();
    await expect.poll(() => server.Received(1, 801).length).toBe(1);
    server.Kick();
    await expect(Message(page)).toHaveText('Duplicate login.');
    await page.getByRole('button', { name: 'Confirm', exact: true }).click();
    await expect(page.locator('#login-box')).toBeVisible();
    // Both servers must have a connection without a member before the count below means anything:
    // by then a client that still held the old id would have sent it, and protocol 1 would have
    // been received again.
    await client.Until(() => [109, 801].every((id) => server.Sockets(id).some(({ member }) => !member)));
    await expect(page.locator('#loading-box')).toBeHidden();
    expect(server.Received(1)).toHaveLength(1);
  });

  test('a visit confined to one room sends a portrait to the lobby, and still ends with its room', async ({
    client,
    page,
    server,
  }) => {
    // What the gateway says of a table must not pass for the list of tables.
    server.urlOverrides.tb = JSON.stringify({ 101: { dtGroup: { 1: { tableStatus: 1 } } } });
    await client.Enter({ mode: 'onlybac' });
    await client.Post('SendToServer', { gameID: 109, protocol: 66, data: { headID: 3 } });
    await expect.poll(() => server.Received(66, 109)).toEqual([{ headID: 3 }]);
    server.Kick(101, 3);
    await expect(Message(page)).toHaveText('System maintenance.');
    await expect(page.locator('.gameIframe')).toHaveCount(0);
    // Whether to play the video is no question any more.
    await client.Skip(1000);
    await expect(Message(page)).toHaveText('System maintenance.');
  });

  test('a visit confined to one room begins at a table that the player may enter', async ({ client, server }) => {
    // Tables 1 and 2 are reserved and the stranger asks for 2, so the first table left is 3. The
    // comparison also takes in the length of the list: no join for a reserved table went out
    // before it.
    for (const groupID of [1, 2]) Object.assign(server.Table(101, groupID), { reservedTable: 2 });
    const { sid } = server.casino.members.Register({ account: 'stranger', password: 'secret' }, 'Stranger');
    await client.Open({ sid, mode: 'onlybac', tableid: 2 });
    await client.Loaded();
    expect(server.Received(10)).toMatchObject([{ groupID: 3 }]);
  });

  test('the next account after a kick at a table finds nothing of the one before', async ({ client, page, server }) => {
    await client.Open({ ui: 2 });
    await TypeLogin(page, demoMember);
    await client.Loaded();
    await client.Post('ChangeIFrame', { gameID: 101 });
    await client.Post('SendToServer', { gameID: 101, protocol: 10, data: { groupID: 2 } });
    await expect(page.locator('#iframe_101')).toBeVisible();
    const { sid, userName } = client.member;
    // A reply that is still on its way must not bring the session back.
    const [room] = server.Sockets(101);
    room?.Kick(2);
    room?.Send(0, { bOk: 1, gameID: 101, sid });
    await page.getByRole('button', { name: 'Confirm', exact: true }).click();
    // Emptied between the two accounts, so that the checks below see just what the second one
    // causes, and a trace of the old session id cannot come from the first.
    server.received.length = 0;

    await page.locator('#btn-guest').click();
    await client.Loaded();
    await expect(client.lobby.getByText(userName)).toHaveCount(0);
    await expect(page.locator('#iframe_101')).toHaveCount(0);
    expect(server.Received(0).map(({ dtBetLimitSelectID }) => dtBetLimitSelectID)).toEqual([{}]);
    expect(server.Received(35)).toHaveLength(1);
    expect(JSON.stringify(server.received)).not.toContain(sid);
  });

  test('a kick while the lobby is loading leads to the login page, and the next login works', async ({
    client,
    page,
    server,
  }) => {
    // The handler neither answers nor continues the request, so this script hangs for good.
    // Because of times: 1 the next lobby's request goes through.
    await page.route('**/js/lobby_all-*', () => {}, { times: 1 });
    await client.Open({ ui: 2 });
    // It must be this lobby whose script never comes, and not the next.
    await Promise.all([page.waitForRequest('**/js/lobby_all-*'), TypeLogin(page, demoMember)]);
    await expect.poll(() => server.Received(1, 801).length).toBe(1);
    server.Kick();
    await page.getByRole('button', { name: 'Confirm', exact: true }).click();
    await TypeLogin(page, demoMember);
    await client.Loaded();
  });

  test('a lobby connection that drops before the tables have come asks for them again', async ({ client, page }) => {
    let asked = 0;
    await page.routeWebSocket(/15109$/, (socket) => {
      const toServer = socket.connectToServer();
      socket.onMessage((frame) => {
        // The first request for the tables (protocol 35) is swallowed and the page's socket
        // closed; other frames, and the second request, pass on to the server. The counter goes up
        // only for protocol 35, since && stops before it otherwise.
        if (JSON.parse(String(frame)).protocol === 35 && ++asked === 1) void socket.close();
        else toServer.send(frame);
      });
    });
    await client.Open({ ui: 2, sid: client.member.sid });
    await expect.poll(() => asked).toBeGreaterThan(0);
    await client.Until(() => asked === 2);
    await client.Loaded();
  });

  test("a test account's address is followed to our own origin only", async ({ client, page, server }) => {
    await client.Enter();
    const LogIn = (follow2: string) => server.Push(109, 0, { bOk: 1, sid: client.member.sid, follow2 });
    const left: string[] = [];
    page.on(
      'request',
      (request) => request.isNavigationRequest() && !request.frame().parentFrame() && left.push(request.url()),
    );
    LogIn('debug:http://localhost:1/?a=1');
    // This message is handled after the login reply before it, so its appearance shows that the
    // foreign address did not lead the page away.
    server.Push(109, 118, { msgID: 1 });
    await expect(Message(page)).toBeVisible();
    LogIn(`debug:${server.url}copy/?a=1`);
    await page.waitForURL(/copy/);
    expect(left).toEqual([`${server.url}copy/?a=1&sid=${client.member.sid}`]);
  });
});

test.describe('frames', () => {
  // A file can fail in three ways: it does not come, it comes but throws when run, or it comes
  // with status 200 and the wrong type, which a check of the status alone would let through.
  const answers = {
    missing: { status: 404, body: '' },
    broken: { contentType: 'text/javascript', body: 'throw new Error()' },
    'a page': { contentType: 'text/html', body: '<!doctype html>' },
  };
  for (const [file, fate] of [
    ['iframe_101/index.html*', 'missing'],
    ['js/bac_all-*', 'missing'],
    ['js/bac_all-*', 'broken'],
    ['styles/bac-*.css', 'missing'],
    ['styles/bac-*.css', 'a page'],
  ] as const) {
    test(`a room whose ${file} is ${fate} leads back to the lobby, and loads at the next try`, async ({
      client,
      page,
    }) => {
      await page.route(`**/${file}`, (route) => route.fulfill(answers[fate]));
      // This layout does not load the room ahead of the click.
      await client.Enter({ ui: 2 });
      const Join = async () => {
        await client.Post('ChangeIFrame', { gameID: 101 });
        await client.Post('SendToServer', { gameID: 101, protocol: 10, data: { groupID: 1 } });
      };
      await Join();
      await expect(page.getByRole('alertdialog', { name: 'could not be loaded' })).toBeVisible();
      await page.getByRole('button', { name: 'Confirm', exact: true }).click();
      await expect(page.locator('#iframe_109')).toBeVisible();
      client.problems.length = 0;
      await page.unrouteAll();
      await Join();
      await expect(page.locator('#iframe_101')).toBeVisible();
      await client.Loaded();
    });
  }

  test('a frame that is heard only seconds after it has loaded stays', async ({ client, page, server }) => {
    // On a slow device WebKit lets a window's messages wait, while its timers run.
    await page.addInitScript(() => {
      if (window !== top) return;
      addEventListener('message', (event) => {
        const { isTrusted, data, origin, source } = event;
        // The copy dispatched later is not trusted and passes straight through; without this check
        // it would be caught and delayed again without end.
        if (!isTrusted) return;
        event.stopImmediatePropagation();
        setTimeout(() => dispatchEvent(new MessageEvent('message', { data, origin, source })), 4000);
      });
    });
    server.urlOverrides.ui = '2';
    await client.Open({ sid: client.member.sid });
    const lobby = page.locator('#iframe_109');
    await client.Until(() => lobby.isVisible());
    // Longer than the 4000 ms delay, so that a frame removed for its silence in the meantime would
    // be missing here.
    await client.Skip(5000);
    await expect(lobby).toBeVisible();
  });

  test('a frame that is still loading gets the latest language and layout', async ({ client, page }) => {
    const { promise: released, Release } = Gate();
    await page.route('**/js/lobby_all-*', (route) => released.then(() => route.continue()));
    client.server.urlOverrides.ui = '4';
    // The load event can wait for the lobby frame, whose script is held back by the gate, so the
    // navigation is awaited just until it is committed.
    await page.goto(`${client.server.url}?sid=${client.member.sid}`, { waitUntil: 'commit' });
    await expect(page.locator('#iframe_109')).toBeAttached();
    await client.Post('SetUIAndLang', { ui: 0, lang: 'cn' });
    // The top window has to show the new values before the gate opens. The lobby began to load
    // under layout 4, so it can show 3 only because of the change made meanwhile.
    await expect(page.locator('html[lang="zh-Hans"][data-ui="3"]')).toBeAttached();
    Release();
    await expect(client.lobby.locator('html[lang="zh-Hans"][data-ui="3"]')).toBeAttached();
  });

  test('a question about the cards on show waits until a notice has been read', async ({ client, page }) => {
    await client.Enter();
    await client.Post('ShowMessage', { data: { msgID: 'text_tip_failed' } });
    await client.Post('ShowConfirm', { data: { msgID: 10023 }, yesString: 'GiftTip', bAside: true });
    await expect(Message(page).locator('.text_tip_failed')).toBeVisible();
    await client.Skip(1500);
    await expect(page.getByRole('button', { name: 'Yes' })).toBeVisible();
  });

  test('a confirmation is answered once, and a page that is not ours is not heard', async ({ client, page }) => {
    await client.Enter();
    await page.evaluate(() => {
      // A srcdoc frame has its parent's origin, so the origin of its message does not give it
      // away; its source does. Were the message heard, the page would be left and the mark in the
      // title lost.
      const stranger = document.body.appendChild(document.createElement('iframe'));
      stranger.hidden = true;
      stranger.srcdoc = "<script>parent.postMessage({ message: 'LocationReload' }, '*')</script>";
      addEventListener('message', ({ data }) => {
        if (data.message === 'GiftTip') document.title += '!';
      });
    });
    await client.Post('ShowConfirm', { data: { msgID: 10023 }, yesString: 'GiftTip' });
    await page.getByRole('button', { name: 'Yes' }).click();
    // A second box is opened and confirmed to see whether the first answer lingers: sent again,
    // GiftTip would add a second mark, and the title pattern allows exactly one.
    await client.Post('CheckMessage', { data: { msgID: 1 } });
    await page.getByRole('button', { name: 'Confirm', exact: true }).click();
    await expect(page).toHaveTitle(/^[^!]+!$/);
    await expect(page.locator('#iframe_109')).toBeVisible();
  });
});

test('the start-up report goes out once, with what was measured and without the session id', async ({
  client,
  server,
}) => {
  await client.Enter();
  const Reports = () => server.gatewayCalls.filter(({ cmd }) => cmd === 'SetGameLog');
  await client.Skip(20_000);
  await client.Until(() => Reports().length > 0);
  const measured = expect.stringMatching(/^\d+$/);
  // A list of one element matches only if there is one report. An address with the session id in
  // its query would not equal server.url.
  expect(Reports()).toMatchObject([
    {
      mid: String(client.member.memberID),
      web_address: server.url,
      server_id: '109',
      load_html_time: measured,
      server_delay_time: measured,
    },
  ]);
});

test('the marquee runs the bulletins of the language, and the list adds those for everybody', async ({
  client,
  page,
  server,
}) => {
  await client.Enter();
  const bulletinArr = [
    { language: 'en', dateTime: 'today', contents: '<i>one</i>\nline' },
    { language: '', dateTime: 'today', contents: 'for all' },
    { language: 'cn', dateTime: 'today', contents: '中文' },
  ];
  server.Push(109, 70, { bulletinArr });
  // toHaveText reads a line break as a space, so the missing space before 'line' means that the
  // marquee drops the break, while the list below keeps a gap there. The tags appear as text in
  // both.
  await expect(page.locator('#marquee_content')).toHaveText('<i>one</i>line');
  await page.locator('#btn_news').click();
  await expect(page.locator('#news-dialog p')).toHaveText(['<i>one</i> line', 'for all']);
});

test("another provider's game opens in one frame, and only at a web address", async ({ client, page }) => {
  await client.Enter();
  for (const gid of ['lotus', 'koi']) {
    await client.Post('embedGameAction', { action: 'Open', data: 5008, gid });
    await expect(page.locator('#electronic_3rd')).toHaveAttribute('src', new RegExp(gid));
  }
  // The gateway reports success here, so the refusal can rest on the address alone. The frame of
  // the game opened before must be gone as well.
  await page.route('**/api/Gateway.php', (route) =>
    route.fulfill({ json: { errorCode: 0, result: { url: 'javascript:alert(1)' } } }),
  );
  await client.Post('embedGameAction', { action: 'Open', data: 5008, gid: 'lotus' });
  await expect(page.getByRole('alertdialog', { name: 'could not be opened' })).toBeVisible();
  await expect(page.locator('#electronic_3rd')).toHaveCount(0);
});

test.describe('leaving', () => {
  test('goes to the return address', async ({ client, page, server }) => {
    await client.Enter({ returnurl: `${server.url}rule/en/index.html` });
    await client.Post('LocationReload');
    await page.waitForURL(`${server.url}rule/en/index.html`);
  });

  test('in the host app closes the web view, and a long pause starts afresh with the session id and the rest', async ({
    client,
    page,
    server,
  }) => {
    // Takes the place of the host app's bridge and has to exist before the page's own scripts run;
    // the title records that it was called.
    await page.addInitScript("window.$APIAPP = { closeWebview: () => (document.title = 'closed') }");
    await client.Enter({ color: 'before' });
    await client.Post('LocationReload');
    await expect(page).toHaveTitle('closed');
    const Fire = (name: string) => page.evaluate((type) => void document.dispatchEvent(new Event(type)), name);
    await Fire('deviceready');
    await Fire('pause');
    await client.Skip(20_001);
    // Changed only now, this affects just the page that resume opens, where the layout no longer
    // comes from the gateway and #U_version is clicked before the client loads.
    server.urlOverrides.ui = undefined;
    await Fire('resume');
    await page.waitForURL(`${server.url}index.html?color=before&sid=${client.member.sid}&bSidLogin=false`);
    await page.locator('#U_version').click();
    await client.Loaded();
  });
});
