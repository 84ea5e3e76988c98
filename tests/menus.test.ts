/*
 * Drives the menus and the outer page around the lobby and game rooms in a browser against the
 * demo server. A table of layouts is turned into one test each, which opens the entries it finds
 * and compares the dialogs they raise with a map of ids. The hand-written tests then follow state
 * across the page, the lobby and the rooms: a test acts on the page, and reads the outcome from
 * the screen, from messages overheard on their way to a frame, or from what the server received.
 * Numbers such as 109 and 101 pick the frame or server connection meant. Listeners, settings and
 * routes are set up before the page is entered, since loading already makes use of them.
 */
import type { Page } from '@playwright/test';
import { demoMember } from '../demo-server/server';
import { Protocol } from '../src/protocol/protocol';
import { expect, screens, test } from './support/fixtures';
import { AgreeAndChoose, TypeLogin } from './support/loginPage';
import { Choose, CloseMenu, JoinBaccarat, Overhear, WatchWindows } from './support/menus';
import { EditSettings } from './support/settings';
import { JoinTable } from './support/video';

/**
 * In these maps the key is the id of a menu entry and the value the id of the dialog it must open.
 * The layout rows spread them together, and a later key wins: layout 99 takes menu_ver2_rule from
 * the cards as rule_board, then replaces it with game_information_box.
 */
const classic = { setChips_item: 'chips_box', lang_item: 'lang_box' };
const lines = { signal_item: 'video_set_box' };
const classicPhone = { ...classic, rule_item: 'rule_board', music_item: 'music_box', service_item: 'service_box' };
const cards = {
  menu_ver2_rule: 'rule_board',
  menu_ver2_chipsSetting: 'chips_box',
  menu_ver2_goodroadSetting: 'goodroad_set_box',
  menu_ver2_music: 'music_box',
  menu_ver2_language: 'lang_box',
};
const cardPhone = { ...cards, menu_ver2_service: 'service_box' };
const embedded = { ...cards, service_item: 'service_box' };
const casino = { ui_6_btn_casino: 'lobbyVideoDialog' };

/** Layout, screen, and the panels that its entries must open. Any further entry has only to open one. */
const layouts = [
  [0, 'upright', { ...classicPhone, ...lines }],
  [1, 'upright', classicPhone],
  [2, 'sideways', classicPhone],
  [3, 'desktop', { ...classic, ...lines, ...casino, ui_3_rule_btn: 'rule_board', ui_3_music_btn: 'music_box' }],
  [4, 'upright', cardPhone],
  [5, 'upright', { ...classicPhone, ...lines }],
  [6, 'desktop', { ...cards, ...casino, ui_3_service_btn: 'service_box' }],
  [7, 'sideways', cardPhone],
  [8, 'desktop', { ...embedded, ...casino, ui_3_music_btn: 'music_box' }],
  [98, 'sideways', embedded],
  [99, 'upright', { ...embedded, menu_ver2_rule: 'game_information_box' }],
] as const;

/** These act at once, or in a new window. */
const withoutPanel = /autobet|set_btn|audioBtn|bigwindows|deposit/;

/** In a mode, the first room asks whether to play its video. */
const DeclineVideo = (page: Page) => page.locator('#remind_box .btn-type2').click();

// Each layout gets a describe of its own because test.use applies to a whole group, and the screen
// differs from row to row.
for (const [ui, screen, panels] of layouts) {
  test.describe(() => {
    // Every click waits for its button to stand still, so the dialogs come up without motion.
    test.use({ ...screens[screen], contextOptions: { reducedMotion: 'reduce' } });

    test(`every entry of layout ${ui} opens its panel, which closes again`, async ({ client, page, server }) => {
      server.urlOverrides.csurl = 'https://help.example/';
      // The help address is answered by the test itself, so an entry that leads there needs no
      // outside network.
      await page.route('https://help.example/', (route) => route.fulfill({ body: 'Help' }));
      await client.Enter(ui === 5 ? { ui, mode: 'onlybactable' } : { ui });
      if (ui === 99) await page.locator('#welcome_confirm_btn').click();

      // Collects entry id against the id of the dialog that came up. The dialog locator matches
      // whatever is open, so it must match exactly one element when its id is read; a second open
      // dialog would make Playwright throw.
      const opened: Record<string, string | null> = {};
      const dialog = page.locator('.dialog.on');
      for (const place of ['.chrome', '.menu-box']) {
        // The entries in the menu box count as visible only once the menu is open, so it is opened
        // before they are listed.
        if (place === '.menu-box') await page.locator('#set_btn').click();
        // The ids are read in one go before anything is clicked. evaluateAll does not wait for
        // elements, and the clicks that follow open and close things, which would disturb a list
        // read along the way.
        const ids = await page.locator(`${place} .entry:visible`).evaluateAll((all) => all.map(({ id }) => id));
        for (const id of ids) {
          // The service button is passed over on layout 3 alone; on layout 6 the same id is
          // expected to open service_box.
          if (withoutPanel.test(id) || (ui === 3 && id === 'ui_3_service_btn')) continue;
          await (place === '.menu-box' ? Choose(page, id) : page.locator(`#${id}`).click());
          opened[id] = await dialog.getAttribute('id');
          await dialog.locator('header > .close_btn').click();
          // Without this wait the next turn could read the id of the dialog that is still closing.
          await expect(dialog).toHaveCount(0);
        }
      }
      // toMatchObject lets further entries through, but a listed entry that was not visible has no
      // key in opened and fails here.
      expect(opened).toMatchObject(panels);
    });
  });
}

test.describe('on a desktop', () => {
  test.use(screens.desktop);

  test('the side menu counts, lists and sorts tables, and tells of a closed game', async ({ client, page, server }) => {
    const Heard = await Overhear(page);
    await client.Enter({ ui: 3 });
    await expect(page.locator('.ui_3_game_item.js_on')).toHaveId('btn_game_item11');
    await expect(page.locator('#table_menu_up')).toBeHidden();

    await page.locator('#btn_game_item1').click();
    const count = await page.locator('#btn_game_item1 .total').textContent();
    // The number on the menu button is the expectation, so the test holds for whatever number of
    // tables the demo server has.
    await expect(client.lobby.locator('.table-card:visible')).toHaveCount(Number(count));
    // The same button is clicked twice: the first click sends the sort "popularity", the second
    // takes it back with null. The poll is needed because the message reaches the lobby some time
    // after the click.
    for (const sort of ['popularity', null]) {
      await page.locator('#hotSwitch_menu').click();
      await expect.poll(() => Heard(109, 'SetSort')).toEqual({ sort });
    }

    // The list of open games now leaves out the one behind btn_game_item3. The balance is pushed
    // after it on the same connection, so a balance on show means that the list has arrived as
    // well.
    server.Push(109, Protocol.LoginByAccount, { bOk: 1, sid: client.member.sid, liOpenGame: [109, 101] });
    server.Push(109, Protocol.BalanceUpdate, { memberID: client.member.memberID, balance: 1000.5 });
    await expect(page.locator('#userBalance')).toHaveText('USD 1,000.50');
    await page.locator('#btn_game_item3').click();
    await expect(page.locator('#remind_box')).toBeVisible();
    // The refused click must not move the selection, which stays on the entry chosen earlier.
    await expect(page.locator('.ui_3_game_item.js_on')).toHaveId('btn_game_item1');
  });

  test('auto-bet follows the player into a room, and the lobby button leads back', async ({ client, page }) => {
    const Heard = await Overhear(page);
    await client.Enter({ ui: 6 });
    await expect(page.locator('#exit_game_btn:visible, #ui_3_outgame_btn:visible, #golobby_btn:visible')).toHaveCount(
      0,
    );
    await page.locator('#ui_6_autobet').click();
    await expect.poll(() => Heard(109, 'SetAutoBet')).toEqual({ bAutoBet: true });

    await JoinBaccarat(client);
    // The switch was turned on before this room was entered, so the page has to remember it and
    // tell the new room; the message to the lobby alone would not do.
    await expect.poll(() => Heard(101, 'SetAutoBet')).toEqual({ bAutoBet: true });
    for (const id of ['ui_6_btn_signal', 'ui_6_btn_video']) {
      await page.locator(`#${id}`).click();
      await page.locator('#video_set_close').click();
    }
    await page.locator('#golobby_btn').click();
    await expect(page.locator('#iframe_109')).toBeVisible();
    await expect(page.locator('#ui_6_btn_video')).toBeHidden();
  });

  test('a change of layout at a table does not leave the lobby empty', async ({ client, page }) => {
    await client.Enter({ ui: 6 });
    await JoinBaccarat(client);
    // The layout changes while the lobby is behind the room, so the lobby has to build its new
    // list out of sight.
    await client.Post('SetUI', { ui: 3 });
    // The html[data-ui="3"] part makes the click wait until the new layout is in force, instead of
    // hitting the button of the old one.
    await page.locator('html[data-ui="3"] #golobby_btn').click();
    await expect(client.lobby.locator('#ui_3_main .table-card').first()).toBeVisible();
  });

  test('the full-screen button follows the real state', async ({ client, page }) => {
    await client.Enter({ ui: 6 });
    const button = page.locator('#ui_3_bigwindows_btn');
    // Two ways out are tried: one through the document, past the button, and one through the
    // button. A button that kept a flag of its own would still count as pressed after the first,
    // and the next turn's click would then leave full screen instead of entering it.
    for (const Leave of [() => page.evaluate(() => document.exitFullscreen()), () => button.click()]) {
      await button.click();
      await expect(page.locator(':fullscreen')).toHaveCount(1);
      await Leave();
      await expect(button).toHaveAttribute('aria-pressed', 'false');
    }
  });

  test('the layout switch swaps the menus, and logging out asks first', async ({ client, page }) => {
    await client.Open({ ui: 6 });
    await TypeLogin(page, demoMember);
    await AgreeAndChoose(page);
    // Loaded is awaited only after the login form and the choices that follow it, because this
    // test starts from Open and not from Enter.
    await client.Loaded();
    await Choose(page, 'menu_ver2_changeUi');
    await expect(page.locator('#ui_3_rule_btn')).toBeVisible();
    await expect(page.locator('#userBalance')).toHaveText('USD 100,000.00');
    await expect(client.lobby.locator('.table-card').first()).toBeVisible();

    await page.locator('#ui_3_outgame_btn').click();
    // In this box .btn-type1 agrees and .btn-type2 declines, as DeclineVideo uses it.
    await page.locator('#remind_box .btn-type1').click();
    await expect(page.locator('#login-box')).toBeVisible();
    await expect(page.locator('#set_btn')).toBeHidden();
  });

  test('a brand’s app is offered to a player who logged in here, and not to one sent by a host site', async ({
    client,
    page,
  }) => {
    // The array is filled as windows are opened, so the poll below reads the same array again each
    // time. An entry joins the address and the window features with a space.
    const opened = await WatchWindows(page);
    await EditSettings(page, `settings.appLinks = { zq: 'https://app.example/' }`);
    await client.Open({ ui: 6 });
    await TypeLogin(page, demoMember);
    await AgreeAndChoose(page);
    await client.Loaded();
    await page.locator('#ui_6_downloadapp_btn').click();
    await expect.poll(() => opened).toEqual(['https://app.example/ noopener']);

    // The settings still hold the link on this second visit, so the hidden button is due to the
    // way the player came in.
    await client.Enter({ ui: 6 });
    await expect(page.locator('#ui_6_downloadapp_btn')).toBeHidden();
  });

  test('the casino video changes its camera, and stops with its dialog', async ({ client, page }) => {
    await client.Enter({ ui: 6 });
    await page.locator('#ui_6_btn_casino').click();
    // The wait for the request starts together with the click; started afterwards, it could miss a
    // request that had already gone out.
    await Promise.all([page.waitForRequest(/fullview03/), page.locator('#btn_channel_3').click()]);
    await page.locator('#lobbyVideoCloseBtn').click();
    await page.locator('#ui_6_btn_casino').click();
    // The chosen camera must survive closing and reopening, while a player left behind by the
    // first opening would make the iframe count 2.
    await expect(page.locator('#lobbyVideoDialog .btn.on')).toHaveId('btn_channel_3');
    await expect(page.locator('#lobbyVideoBox iframe')).toHaveCount(1);
  });
});

test.describe('on a phone', () => {
  test.use(screens.upright);
  const square = { width: 560, height: 560 };

  test('a mode has no way back to the lobby, but one to its return address', async ({ client, page, server }) => {
    await client.Enter({ ui: 4, mode: 'onlybac' });
    // A hidden check passes at once on a page that has drawn nothing yet, so the menu button is
    // awaited first.
    await expect(page.locator('#set_btn')).toBeVisible();
    await expect(page.locator('#golobby_btn')).toBeHidden();

    // The return address lies on the demo server, so the browser can really go there and toHaveURL
    // can compare the full address.
    const returnurl = new URL('placeholder/agent', server.url).href;
    await client.Enter({ ui: 4, mode: 'onlybac', returnurl });
    await DeclineVideo(page);
    await page.locator('#golobby_btn').click();
    await page.locator('#remind_box .btn-type1').click();
    await expect(page).toHaveURL(returnurl);
  });

  test('the square layout tells the room which view to show, and a new table begins with its video', async ({
    client,
    page,
  }) => {
    const Heard = await Overhear(page);
    await page.setViewportSize(square);
    await client.Enter({ ui: 5, mode: 'onlybac' });
    await DeclineVideo(page);
    await page.locator('#cardroad_box_btn').click();
    await expect.poll(() => Heard(101, 'SetShowType')).toEqual({ type: 'cardroad_box' });

    // The road view was chosen at the previous table. Joining another one must reset both sides:
    // the switch in the outer page and the class on the room's container.
    await JoinTable(client, 2);
    await expect(page.locator('#ui5_btn_list .on')).toHaveId('video_box_btn');
    await expect(client.Frame(101).locator('#container')).not.toHaveClass(/cardroad_box/);
  });

  test('a room without a square layout stands upright with no view switch, and neither its mode nor a phone’s screen is square', async ({
    client,
    page,
  }) => {
    await page.setViewportSize(square);
    await client.Enter({ ui: 5, mode: 'onlybactable' });
    await client.Post('ChangeIFrame', { gameID: 117 });
    // Room 117 has to be up before the switch is checked, or the check could describe the room
    // before it.
    await client.Frame(117).locator('#container.on').waitFor();
    await expect(page.locator('#ui5_btn_list')).toBeHidden();
    await expect(client.Frame(117).locator('html')).toHaveAttribute('data-geometry', 'upright');

    await client.Enter({ ui: 5, mode: 'onlycaribbeanpoker' });
    await expect(page.locator('html')).toHaveAttribute('data-ui', '0');

    // The mode is the one that gets the square layout in the test above; here only the screen
    // differs, and layout 5 falls back to 0.
    await page.setViewportSize(screens.upright.viewport);
    await client.Enter({ ui: 5, mode: 'onlybac' });
    await expect(page.locator('html')).toHaveAttribute('data-ui', '0');
  });

  test('without a lobby connection the signal box probes the game’s', async ({ client, page }) => {
    await client.Enter({ ui: 1, mode: 'onlybac' });
    await DeclineVideo(page);
    await Choose(page, 'signal_btn');
    await expect(page.locator('#ping_Box')).toHaveText(/^\d+ms$/);
    await page.locator('#signal_confirm_btn').click();
    // Two entries with similar ids lead to different boxes: signal_btn to the one with the
    // measured delay, signal_item to video_set_box.
    await Choose(page, 'signal_item');
    await expect(page.locator('#video_set_box')).toBeVisible();
  });

  test('layout 99 asks for a nickname, greets by it, and probes while the signal box is open', async ({
    client,
    page,
    server,
  }) => {
    client.member.userName = '';
    await client.Enter({ ui: 99 });
    await page.locator('#nickname_input').fill('Lucky');
    await page.locator('#nickname_confirm_btn').click();
    await page.locator('#set_btn').click();
    await expect(page.locator('#menu_ver2_userName')).toHaveText('Lucky');
    await CloseMenu(page);

    // No nickname is typed on this second visit, so the greeting shows that the first one was kept
    // beyond the page.
    await client.Enter({ ui: 99 });
    await expect(page.locator('#welcome_user_name')).toHaveText('Lucky');
    await page.locator('#welcome_confirm_btn').click();
    await JoinBaccarat(client);
    // Counts the pings the server has had since the start. Opening the box sends the first and ten
    // seconds bring the second. With the box closed, another ten seconds must add none, so
    // reopening makes 3; a timer left running would make it 4.
    const Probes = () => server.Received(Protocol.ServerPing).length;
    await page.locator('#signal_btn').click();
    await expect(page.locator('#ping_Box')).toHaveText(/^\d+ms$/);
    await client.Skip(10_000);
    await expect.poll(Probes).toBe(2);

    await page.locator('#signal_confirm_btn').click();
    await client.Skip(10_000);
    await page.locator('#signal_btn').click();
    await expect.poll(Probes).toBe(3);
    // Each try posts the message again, so one that came too early or was overwritten does not
    // decide the test. The short limit of 500 ms lets a failed try end soon and the next begin.
    await expect(async () => {
      await client.Post('CheckConnectionStatusDone', { name: 'main', message: 'line,Failed', delayTime: -1 });
      await expect(page.locator('#videoConnectStatus')).toHaveClass('big_img red', { timeout: 500 });
    }).toPass();
  });
});
