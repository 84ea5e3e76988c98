/*
 * Loads the rule pages and checks which game's entry is open for a given query. OpenRules goes
 * straight to a page on the test server, so those tests need no login. The pinch test enters the
 * client instead, because there the rules sit in an iframe and the page around it must not zoom.
 * The screen set for the phone group holds for that group's tests only.
 */
import { languages } from '../src/texts/texts';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';

const OpenRules = ({ page, server }: Client, path: string) => page.goto(new URL(`rule/${path}`, server.url).href);

test('every language has its page, opened at the game asked for', async ({ client, page }) => {
  for (const lang of languages) {
    await OpenRules(client, `${lang}/index.html?orientation=landscape&gameid=107&ui=3&co=ek`);
    await expect(page.locator('.game_box:visible')).toHaveId('game_content_107');
    await expect(page.locator('.game_box:visible')).toContainText('1:2.85');
    await expect(page.locator('.menu_list')).toHaveCount(lang === 'cn' ? 21 : 20);
  }
  await expect(page.locator('html[co=ek] body.C2_box.landscape')).toBeVisible();
});

test('every game opens its rules; the lobby and a crafted address open baccarat', async ({ client, page }) => {
  // Each pair is a query and the entry it must open: 127 has its own, while 129 opens 103, 125
  // opens 104 and 109 opens 101. The last query holds a quote and a bracket that would end an
  // attribute selector, a `ui` that names a property inherited by plain objects, and a bare
  // percent sign that cannot be decoded.
  for (const [query, entry] of [
    ['gameid=127&ui=4', 127],
    ['gameid=129&ui=4', 103],
    ['gameid=125&ui=4', 104],
    ['gameid=109&ui=4', 101],
    ['gameid="]<b>&ui=constructor&orientation=a b&co=<x>%', 101],
  ]) {
    await OpenRules(client, `en/index.html?${query}`);
    await expect(page.locator('.game_box:visible')).toHaveId(`game_content_${entry}`);
  }
  // Given a string, toHaveClass compares the whole attribute, so a class taken from the crafted
  // `orientation` or `ui` would fail here.
  await expect(page.locator('html:not([co]) body')).toHaveClass('rule_page C_box with_menu');
});

test.describe('on a phone', () => {
  test.use({ ...screens.upright, viewport: { width: 340, height: 600 } });

  test('headers unfold one entry at a time, and nothing is too wide', async ({ client, page }) => {
    for (const lang of ['en', 'cn']) {
      await OpenRules(client, `${lang}/index.html?gameid=98&ui=4`);
      // `all()` below does not wait for elements, so on an unfinished page the loop could run over
      // an empty list and check nothing.
      await page.locator('#game_content_98').waitFor();
      for (const header of await page.locator('.ui4_menu_btn').all()) {
        await header.click();
        const box = page.locator('.game_box:visible');
        await expect(box).toHaveId((await header.getAttribute('aria-controls')) ?? '');
        expect(await box.evaluate((each) => each.scrollWidth - each.clientWidth)).toBe(0);
      }
    }
    // The header pressed last still has its entry open; a second press must fold it and leave
    // none.
    await page.locator('.ui4_menu_btn.on').click();
    await expect(page.locator('.game_box:visible')).toHaveCount(0);

    await page.locator('#ui4_menu_btn_117').click();
    await client.Skip(50);
    await expect(page.locator('#ui4_menu_btn_101')).not.toBeInViewport();
    await page.locator('#ui4_top_btn').click();
    await expect(page.locator('#ui4_menu_btn_101')).toBeInViewport();
    await expect(page.locator('#ui4_top_btn')).toBeHidden();
  });

  test('two fingers enlarge the text of the rules, and never the page', async ({ client, page }) => {
    await client.Enter({ ui: 4 });
    const device = await page.context().newCDPSession(page);
    // Both fingers stay at equal distance from x 170, the middle of the 340 pixel screen. Their
    // gap grows from 80 to 120 pixels, a factor of 1.5, which takes the text from 14px to 21px.
    async function Spread(): Promise<void> {
      const At = (distance: number) => [170 - distance, 170 + distance].map((x, id) => ({ x, y: 300, id }));
      await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: At(40) });
      for (const distance of [50, 60])
        await device.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: At(distance) });
      await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    }
    // This pinch comes before the rules are shown, and must change neither their first text size
    // nor the scale of the page.
    await Spread();
    await client.Post('ShowRuleBox');
    const text = page.frameLocator('#rule_board iframe').locator('.game_box:visible');
    await expect(text).toHaveCSS('font-size', '14px');
    // Tells the reader's place by the text of the table row in the middle of the frame, to compare
    // it before and after the text grows.
    const Middle = () =>
      text.evaluate(() => document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest('tr')?.textContent);
    await text
      .locator('tr')
      .nth(8)
      .evaluate((row) => row.scrollIntoView({ block: 'center' }));
    const row = await Middle();
    await Spread();
    await expect(text).toHaveCSS('font-size', '21px');
    expect(row && (await Middle())).toBe(row);
    expect(await page.evaluate(() => visualViewport?.scale)).toBe(1);
  });

  for (const path of ['en/index.html?ui=0', 'index.html?ui=4']) {
    test(`the menu of ${path} folds away after a choice`, async ({ client, page }) => {
      await OpenRules(client, path);
      await page.locator('.menu_btn').click();
      await page.locator('#game_btn_111').click();
      await expect(page.locator('.game_box:visible')).toHaveId('game_content_111');
      await expect(page.locator('#menu_box')).toBeHidden();
    });
  }
});
