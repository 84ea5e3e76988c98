/*
 * Follows a player's settings from the menus to the places that must obey them: the lobby, the
 * rooms, the server and the next visit. A further client.Enter or client.Open within a test starts
 * a new visit, and so shows what was stored. Where messages to the frames matter, Overhear comes
 * before the visit, and the function it returns gives what a frame was told, by game number and
 * message name. SubmitPasswords and ExpectMessage work as a pair, since a submission is answered
 * in the message box. The upright screen holds for the whole file except the desktop group.
 */
import type { Page } from '@playwright/test';
import { demoMember } from '../demo-server/server';
import { Protocol } from '../src/protocol/protocol';
import { expect, screens, test } from './support/fixtures';
import { AgreeAndChoose, DrawPattern, TypeLogin } from './support/loginPage';
import { Choose, CloseMenu, JoinBaccarat, Overhear } from './support/menus';

test.use(screens.upright);

/**
 * Fills the inputs in order: the current password, the new one, the new one again. The panel must
 * be open already; it stays open after an answer, so a test can submit several times in a row.
 */
async function SubmitPasswords(page: Page, ...passwords: string[]): Promise<void> {
  const fields = page.locator('#passwordsetting-panel input');
  for (const [index, password] of passwords.entries()) await fields.nth(index).fill(password);
  await page.locator('#passwordsetting-panel .btn-submit').click();
}

/** Reads the message box's message and taps it away. */
async function ExpectMessage(page: Page, message: RegExp | { textClass: string }): Promise<void> {
  const box = page.locator('#remind_box.on');
  if (message instanceof RegExp) await expect(box).toContainText(message);
  else await expect(box.locator(`.${message.textClass}`)).toBeVisible();
  // Sends the click to the box itself, whereas an ordinary click would land on whatever lies at
  // its centre.
  await box.dispatchEvent('click');
}

test('a chip set of 5 to 10 reaches the lobby, a room and the next login', async ({ client, page }) => {
  const Heard = await Overhear(page);
  await client.Enter();
  await Choose(page, 'menu_ver2_chipsSetting');
  // The set starts with ten chips, the most allowed, so adding 1 is refused. Taking out 10, 20,
  // 50, 100 and 500 leaves five, the fewest allowed, so taking out 1000 is refused too and it
  // stays. Adding 5 then makes the six chips expected below.
  for (const value of [1, 10, 20, 50, 100, 500, 1000]) {
    await page.locator(`#chip_b_${value}`).click();
    if (value === 1 || value === 1000) await ExpectMessage(page, { textClass: 'text_92' });
  }
  await page.locator('#chip_b_5').click();
  await page.locator('#chipSubmit').click();
  const chipsSetting = '5,1000,5000,10000,20000,50000';
  await expect.poll(() => Heard(109, 'UpdateChipsSetting')).toEqual({ chipsSetting });
  await CloseMenu(page);

  // `join()` puts commas between the values, which is the form of `chipsSetting`, so the two
  // compare as plain strings.
  const RoomChips = () =>
    client
      .Frame(101)
      .locator('.chip-rail:visible .chip_item')
      .evaluateAll((chips) => chips.map((chip) => chip.dataset.value).join());
  await JoinBaccarat(client);
  await expect.poll(RoomChips).toBe(chipsSetting);

  await client.Enter();
  await JoinBaccarat(client);
  await expect.poll(RoomChips).toBe(chipsSetting);
  // This change is made with the room open, which must take it over without a new join. Without
  // the 5 there are five chips left, still enough to submit.
  await Choose(page, 'menu_ver2_chipsSetting');
  await page.locator('#chip_b_5').click();
  await page.locator('#chipSubmit').click();
  await expect.poll(RoomChips).toBe('1000,5000,10000,20000,50000');
});

test('a confirmed language reaches every frame and the next login, an abandoned one nothing', async ({
  client,
  page,
}) => {
  await client.Enter();
  await JoinBaccarat(client);
  await Choose(page, 'menu_ver2_language');
  await page.locator('#language_ja').click();
  await page.locator('#langCloseBtn').click();
  await Choose(page, 'menu_ver2_language');
  // Japanese was chosen but the box was closed without confirming, so on reopening English must be
  // marked again. Confirming now must therefore change nothing, which the address of the rules
  // shows.
  await expect(page.locator('.language_item.on')).toHaveId('language_en');
  await page.locator('#lang_confirm').click();

  await Choose(page, 'menu_ver2_rule');
  await expect(page.locator('#rule_board iframe')).toHaveAttribute('src', /rule\/en\/.*gameid=101&ui=4/);
  await page.locator('#rule_board .close_btn').click();

  await Choose(page, 'menu_ver2_language');
  await page.locator('#language_cn').click();
  await page.locator('#lang_confirm').click();
  // The page, the lobby and the room are separate documents, and each has to set its own language.
  for (const place of [page, client.lobby, client.Frame(101)]) {
    await expect(place.locator('html')).toHaveAttribute('lang', 'zh-Hans');
  }
  await page.getByRole('button', { name: '游戏规则' }).click();
  await expect(page.locator('#rule_board iframe')).toHaveAttribute('src', /rule\/cn\//);

  await client.Enter();
  await expect(client.lobby.locator('html')).toHaveAttribute('lang', 'zh-Hans');
});

test('a pattern logs in at the next visit, with the password that was changed since', async ({
  client,
  page,
  server,
}) => {
  await client.Open();
  await TypeLogin(page, demoMember);
  await AgreeAndChoose(page);
  await client.Loaded();
  await Choose(page, 'menu_ver2_security');
  await page.locator('#setPatternLockBtn').click();
  // This shorter pattern leaves the confirm button disabled. The click after the next one waits
  // for the button to be enabled, and so proves that 0, 2, 8 is accepted.
  await DrawPattern(page, 0, 2, 5);
  await expect(page.locator('#setPatternBox_confirm')).toBeDisabled();
  await DrawPattern(page, 0, 2, 8);
  await page.locator('#setPatternBox_confirm').click();
  await expect(page.locator('#setPatternLockBtn')).toHaveAttribute('aria-pressed', 'true');

  // Neither this pair nor the next agrees with its repetition. Both must be turned down in the
  // client, which the empty list of received changes confirms.
  await SubmitPasswords(page, demoMember.password, 'abc', 'abd');
  await ExpectMessage(page, { textClass: 'text_6150' });
  await SubmitPasswords(page, demoMember.password, 'abcd', 'abce');
  await ExpectMessage(page, /./);
  expect(server.Received(Protocol.ChangePassword)).toEqual([]);
  await SubmitPasswords(page, demoMember.password, 'abcd', 'abcd');
  await ExpectMessage(page, /./);
  // A refused change must not reach the remembered login.
  await SubmitPasswords(page, 'wrong', 'other', 'other');
  await ExpectMessage(page, /./);

  await client.Open();
  await DrawPattern(page, 0, 2, 8);
  await AgreeAndChoose(page);
  await client.Loaded();
  // Nothing was typed on this visit, so the password comes from the stored login. It must have
  // followed the accepted change to `abcd`, and not the refused one to `other`.
  expect(server.Received(Protocol.LoginByAccount).at(-1)).toMatchObject({ password: 'abcd' });

  await Choose(page, 'menu_ver2_security');
  // Pressed while a pattern is set, the button removes it, so the next visit must show the login
  // form instead of the pattern box.
  await page.locator('#setPatternLockBtn').click();
  await client.Open();
  await expect(page.locator('#login-box')).toBeVisible();
  await expect(page.locator('#verifyPatternBox')).toBeHidden();
});

test("a visit confined to one room changes the password on the lobby's server", async ({ client, page, server }) => {
  // With this mark on the member the password panel opens by itself, which is why the test submits
  // without going through a menu.
  client.member.bValidPassword = false;
  await client.Enter({ ui: 4, mode: 'onlydgtg' });
  await client.DeclineVideo();
  // So far the visit has not logged in at the lobby's server, 109. The change must succeed all the
  // same, and its result must still be passed on to the room's server, 102.
  expect(server.Received(Protocol.LoginBySid, 109)).toEqual([]);
  await SubmitPasswords(page, demoMember.password, 'abcd', 'abcd');
  await ExpectMessage(page, /./);
  expect(client.member.HasPassword('abcd')).toBe(true);
  await expect.poll(() => server.Received(Protocol.ChangePassword, 102)).toMatchObject([{ bOk: 1 }]);
});

test('a classic layout offers no pattern, and stores the login only once another sets one', async ({
  client,
  page,
}) => {
  await client.Open({ ui: 1 });
  await TypeLogin(page, demoMember);
  await client.Loaded();
  // No pattern can be set in layout 1, so nothing there needs the password again and the cookies
  // must not hold it.
  expect(await page.evaluate(() => document.cookie)).not.toContain('bPwd');
  await Choose(page, 'security_item');
  await expect(page.locator('#setPatternLockBtn')).toBeHidden();
  await page.locator('#passwordCloseBtn').click();
  // The layout changes within the same visit. The login typed under layout 1 must still be at
  // hand, because the pattern set now has to log in at the next visit.
  await client.Post('SetUI', { ui: 7 });
  await expect(page.locator('html')).toHaveAttribute('data-ui', '7');
  await Choose(page, 'menu_ver2_security');
  await page.locator('#setPatternLockBtn').click();
  await DrawPattern(page, 0, 2, 8);
  await page.locator('#setPatternBox_confirm').click();

  await client.Open({ ui: 7 });
  await DrawPattern(page, 0, 2, 8);
  await page.locator('#game_agreement_btn_agree').click();
  await client.Loaded();
});

test('a password that the server has marked keeps the tables shut until it is changed', async ({ client, page }) => {
  client.member.bValidPassword = false;
  await client.Enter();
  await page.locator('#passwordCloseBtn').click();
  // The panel was closed without a change, so pressing a table must bring it back instead of
  // opening the room; otherwise the submission below would find no fields.
  await client.lobby.locator('[id^="groupBac_101_1_"]').first().click();
  await SubmitPasswords(page, demoMember.password, 'abcd', 'abcd');
  await ExpectMessage(page, /./);
  await page.locator('#passwordCloseBtn').click();
  await JoinBaccarat(client);
});

test('the good-road filter goes to the frame on show, and to the next', async ({ client, page }) => {
  const Heard = await Overhear(page);
  await client.Enter();
  await Choose(page, 'menu_ver2_goodroadSetting');
  await page.locator('#goodroad_set_selectAll').click();
  // The press on `selectAll` has emptied the selection, so these two clicks switch types on. They
  // are clicked as 10, 2 but must be sent in ascending order, as [2, 10].
  for (const type of [10, 2]) await page.locator(`#goodroad_set_content [data-type="${type}"]`).click();
  await page.locator('#goodroad_set_submit').click();
  await expect.poll(() => Heard(109, 'UpdateGoodroadSetting')).toEqual({ setGoodroadType: [2, 10] });

  await Choose(page, 'menu_ver2_goodroadSetting');
  // This selection is closed without being submitted, so the room that opens next must still be
  // told [2, 10].
  await page.locator('#goodroad_set_selectAll').click();
  await page.locator('#goodroad_set_close').click();
  await CloseMenu(page);
  await JoinBaccarat(client);
  await expect.poll(() => Heard(101, 'UpdateGoodroadSetting')).toEqual({ setGoodroadType: [2, 10] });
});

test('a visit can start muted, and the switches and the audio button tell the frames', async ({ client, page }) => {
  const Heard = await Overhear(page);
  const ExpectSounds = (bOpenBgm: boolean, bOpenEffect: boolean) =>
    expect.poll(() => Heard(109, 'SyncSoundsData')).toMatchObject({ bOpenBgm, bOpenEffect });
  await client.Enter({ ui: 0, mute: true });
  await ExpectSounds(false, false);
  await Choose(page, 'music_item');
  await page.locator('#Music_bgmSwitcher').click();
  await ExpectSounds(true, false);
  await page.locator('#soundCloseBtn').click();
  await CloseMenu(page);
  // Music is on and effects are off at this point. The first press of the audio button silences
  // both, and the second switches both on, including the effects that were off before.
  for (const bOn of [false, true]) {
    await page.locator('#audioBtn').click();
    await ExpectSounds(bOn, bOn);
  }
});

test('in layout 4 a sound switch undoes a mute, and moves its slider to silence and back', async ({ client, page }) => {
  const Heard = await Overhear(page);
  await client.Enter({ mute: true });
  await Choose(page, 'menu_ver2_music');
  const slider = page.locator('#effectVolumeController');
  const switcher = page.locator('#Music_effectsSwitcher');
  await slider.fill('40');
  // Moving the slider during a mute sets the level but does not end the mute.
  await expect(switcher).toHaveAttribute('aria-pressed', 'false');
  // The first press ends the mute at the level just set. The second switches off and moves the
  // slider to -100, its silent end, and the third must bring back the 40 from before.
  for (const [level, bOn] of [
    ['40', true],
    ['-100', false],
    ['40', true],
  ] as const) {
    await switcher.click();
    await expect(slider).toHaveValue(level);
    await expect(switcher).toHaveAttribute('aria-pressed', String(bOn));
  }
  await expect.poll(() => Heard(109, 'SyncSoundsData')).toMatchObject({ bOpenBgm: false, bOpenEffect: true });

  const mute = page.locator('#audioBtn');
  // With the effects off and the music at -100 nothing can be heard, so the audio button must show
  // a mute that nobody pressed. Pressing it has to restore the effects' 40.
  await switcher.click();
  await page.locator('#bgmVolumeController').fill('-100');
  await expect(mute).toHaveAttribute('aria-pressed', 'true');
  await page.locator('#soundCloseBtn').click();
  await CloseMenu(page);
  await mute.click();
  await expect(mute).toHaveAttribute('aria-pressed', 'false');
  await Choose(page, 'menu_ver2_music');
  await expect(slider).toHaveValue('40');
});

test('layout 99 prints the odds of baccarat', async ({ client, page }) => {
  await client.Enter({ ui: 99 });
  await client.Post('ShowRuleBox');
  // Given an array, toHaveText checks the number of cells and their order as well as each text.
  await expect(page.locator('.bet-table td:last-child')).toHaveText(['1:0.95', '1:1', '1:8', '1:11', '1:11']);
});

test('customer service opens only at a web address, with the account encoded and no way back', async ({
  client,
  page,
  server,
}) => {
  Object.assign(server.urlOverrides, { csurl: 'javascript:alert(1)', agurl: 'javascript:alert(1)' });
  await client.Open();
  // Waits for the login form first, since a count of zero buttons would also hold on a page that
  // is not drawn yet.
  await expect(page.locator('#login-box')).toBeVisible();
  await expect(page.locator('#online_service_btn, #agentBtn')).toHaveCount(0);

  delete server.urlOverrides.csurl;
  server.urlOverrides.ui = '4';
  await client.Open({ sid: server.casino.members.Register({ account: 'a&b=#c', password: 'abcd' }, 'Odd').sid });
  await client.Loaded();
  // The wait for the new page begins together with the menu choice, because a window that opens at
  // once would be missed by a later wait.
  const [popup] = await Promise.all([page.context().waitForEvent('page'), Choose(page, 'menu_ver2_service')]);
  // Unencoded, the `&` would start another parameter and the `#` would cut the account short. The
  // `$` makes sure that nothing else follows it.
  await expect(popup).toHaveURL(/service\?account=a%26b%3D%23c$/);
  expect(await popup.evaluate(() => opener)).toBeNull();
  await popup.close();

  await page.setViewportSize(screens.sideways.viewport);
  await expect(page.locator('html')).toHaveAttribute('data-geometry', 'sideways');
});

test.describe('on a desktop', () => {
  test.use({ ...screens.desktop, isMobile: false, hasTouch: false, userAgent: 'Mozilla/5.0 (X11; Linux x86_64)' });

  test('the music list steps round, and a pressed track switches the music on', async ({ client, page }) => {
    await client.Enter({ ui: 6, mute: true });
    await Choose(page, 'menu_ver2_music');
    const tracks = page.locator('.music_list');
    await page.locator('#music_btn_previous').click();
    // The list is a ring of four: one step back from the first track leads to index 3, and one
    // step on from there returns to index 0. Stepping alone leaves the music off.
    await expect(tracks.nth(3)).toHaveAttribute('aria-pressed', 'true');
    await page.locator('#music_btn_next').click();
    await expect(tracks.nth(0)).toHaveAttribute('aria-pressed', 'true');
    await expect(page.locator('#Music_bgmSwitcher')).toHaveAttribute('aria-pressed', 'false');
    // The request is awaited from before the press, so that a track fetched at once is still
    // noticed.
    await Promise.all([page.waitForRequest(/Harbour_Lights/), tracks.nth(1).click()]);
    await expect(page.locator('#Music_bgmSwitcher')).toHaveAttribute('aria-pressed', 'true');
  });

  test('the rules keep their page from one showing to the next', async ({ client, page }) => {
    await client.Enter({ ui: 6 });
    await client.Post('ShowRuleBox');
    const rules = page.frameLocator('#rule_board iframe');
    await rules.locator('#ui4_menu_btn_103').click();
    await client.Post('CloseUI');
    await expect(page.locator('#rule_board')).toBeHidden();
    // This message names no game, so entry 103 can be on show only if the frame kept its state
    // while the board was hidden.
    await client.Post('ShowRuleBox');
    await expect(rules.locator('#game_content_103')).toBeVisible();
  });
});
