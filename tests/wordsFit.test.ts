/*
 * Walks through the client on each screen in seats and expects Misfits to find no text that does
 * not fit, from the login page to a settled round in the games' rooms. The checks are soft, so one
 * misfit does not hide those in later places. In a room the server's table is driven from betting
 * with full stakes to the result, and each stage is measured once it shows. The clock is held from
 * the bets to the end of the settlement and must run again before the next room is joined.
 */
import type { FrameLocator, Page } from '@playwright/test';
import { AreaLimit } from '../demo-server/engine/limits';
import { baccaratPhone } from '../src/games/baccarat';
import { games } from '../src/games/games';
import { Stage, WHOLE_TABLE } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { type Lang, languages, languageTags } from '../src/texts/texts';
import { expect, screens, test } from './support/fixtures';
import { AddFonts, otherFonts } from './support/fonts';
import { Choose, CloseMenu } from './support/menus';
import { Settle, TryTap } from './support/reach';
import { seats } from './support/roomRounds';
import { JoinTable } from './support/rooms';
import { demanding, Misfits, WordPlaces } from './support/words';

const ExpectFit = async (place: string, window: Page | FrameLocator, langs?: readonly Lang[]) =>
  expect.soft(await Misfits(window, langs), place).toEqual([]);

const panels = ['rank', 'chipsSetting', 'goodroadSetting', 'music'];
const rooms = [...games.keys()].filter((gameID) => gameID !== baccaratPhone.id);
/** A visit takes in several rooms, as opening the client costs more than measuring one. */
const tours = [0, 1, 2].map((tour) => rooms.filter((_, at) => at % 3 === tour));

// An init script runs before the page's own scripts and in every frame, so the fonts are added in
// the lobby and the rooms too.
test.beforeEach(({ page }) => page.addInitScript(AddFonts, otherFonts));

for (const { screen, ui } of seats) {
  test.describe(() => {
    test.use({ ...screens[screen], contextOptions: { reducedMotion: 'reduce' } });
    test.slow();

    test(`${screen}: the words fit the login page, the lobby, the menus and the multi-table page`, async ({
      client,
      page,
    }) => {
      const { lobby } = client;
      await client.Open({ ui });
      await page.locator('#btn-login').waitFor();
      await ExpectFit('login', page, languages);
      await client.Enter({ ui });
      await lobby.locator('.table-card').first().waitFor();
      // Each change is awaited, so that no language overtakes the one before.
      for (const lang of languages) {
        await client.Post('SetLang', { lang });
        await expect(lobby.locator('html')).toHaveAttribute('lang', languageTags[lang]);
      }
      await ExpectFit('lobby', lobby, languages);

      await page.locator('#set_btn').click();
      await ExpectFit('menu', page, languages);
      for (const panel of panels) {
        await Choose(page, `menu_ver2_${panel}`);
        // Waits for real content, beyond the heading and the tabs. An empty panel has no words to
        // misfit and would pass without being tested.
        await page.locator('.dialog.on :is(.line:not(.head), .dialog-body > :not(.tabs))').first().waitFor();
        await ExpectFit(panel, page);
        await page.locator('.dialog.on header > .close_btn').click();
      }
      // The menu does not stay open behind the panels on every screen, so it is closed only where
      // it is visible.
      if (await page.locator('.menu-box').isVisible()) await CloseMenu(page);

      await (screen === 'desktop' ? page.locator('#btn_game_item6') : lobby.locator('#game_btn_multi')).click();
      await lobby.locator('.multi-cell [id$="_confirm"]').first().waitFor();
      await ExpectFit('multi-table', lobby);
      // Only the desktop goes on to the view of eight tables.
      if (screen !== 'desktop') return;
      await lobby.locator('#fixed_multi_table_btn2').click();
      await lobby.locator('.eight_table').waitFor();
      await ExpectFit('eight tables', lobby);
    });

    // Rooms are dealt out by position: the first tour gets numbers 0, 3, 6 and so on, the next 1,
    // 4, 7.
    for (const tour of tours) {
      test(`${screen}: the words fit games ${tour.join(', ')} while betting and settling`, async ({
        client,
        page,
        server,
      }) => {
        await client.Enter({ ui });
        const { member } = client;
        // One deposit has to cover the highest bets on every area in all rooms of the tour.
        member.Move('deposit', 9e7);
        for (const gameID of tour) {
          const [room, table] = [client.Frame(gameID), server.Table(gameID)];
          await JoinTable(client, gameID);
          table.ToBetting();
          // A full house bets the longest sums that are shown whole.
          const ids = [WHOLE_TABLE, ...table.rules.game.areas.map(({ id }) => id)];
          table.Publish(Protocol.TableBetTotals, {
            dtNowBet: Object.fromEntries(ids.map((id) => [id, { value: 9876, playerCount: 36 }])),
          });
          await Settle(room);
          // Where there is a button to enter the table it is tapped first, and the member's own
          // mark must exist before the board is measured.
          if (await TryTap(room, '.enterTableBtn')) await room.locator('.mine').first().waitFor({ state: 'attached' });
          await expect(room.locator('.area-crowd', { hasNotText: '9' })).toHaveCount(0);
          await ExpectFit(`the empty board of ${gameID}`, room);

          // Taken while the board has no chips of the member, to be compared with the places once
          // the bets lie on it.
          const before = await WordPlaces(room);
          // Chips leave a name and its odds the least room, so every area that takes them gets all it may.
          for (const area of table.rules.game.areas) {
            // The limit is in whole units and a bet in cents, so a maximum of 500 becomes 50000.
            const cents = AreaLimit(table.rules, member, area).max * 100;
            table.Bet(member, [{ area, cents }], 0);
          }
          // Published once after all bets are in, so the room gets them together.
          table.PublishBets(member);
          // A pending stack may still change, so a confirmed one must be there before the clock
          // stops.
          await room.locator('[data-betid] .art-stack:not(.pending)').first().waitFor({ state: 'attached' });
          await client.HoldClock();
          await ExpectFit(`betting in ${gameID}`, room);
          expect.soft(await WordPlaces(room), `chips in ${gameID} move no words`).toEqual(before);

          table.ToStage(Stage.Result);
          await client.Until(() => room.locator('#settlement_box.on').isVisible());
          // A settlement of one row takes a form of its own. It is on its way while the long one is measured.
          const [stake] = table.sheet.TicketOf(member).stakes;
          // A stake is a pair of key and value, so the first one alone makes a settlement with a
          // single entry.
          const dtMoneyWin = Object.fromEntries([stake ?? []]);
          table.Publish(Protocol.RoundSettlement, { ...table.areaIDs, memberID: member.memberID, dtMoneyWin });
          await ExpectFit(`settling in ${gameID}`, room, ['en', ...demanding]);
          await client.Skip(3000);
          // The long settlement has several rows, so a count of exactly one shows that the short
          // one has taken its place.
          await client.Until(async () => (await room.locator('.result-item').count()) === 1);
          await ExpectFit(`settling one bet in ${gameID}`, room, ['en']);
          // The next room in the tour needs running time to load and settle.
          await page.clock.resume();
        }
        await ExpectFit('the bars over a room', page);
      });
    }
  });
}
