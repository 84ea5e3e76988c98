/*
 * Plays the drawer that lets a player bet at another table, or move there, without going through
 * the lobby. A test enters a room, presses the button inside that room's frame and then works on
 * cards that live in the top page. The demo server is driven from the same test: it moves tables
 * through their stages, pushes news to the sockets and keeps the requests it received, so both the
 * screen and the traffic can be checked. Order matters: a table has to take bets before chips are
 * laid, and to reach its result before it pays out.
 */
import { demoMember } from '../demo-server/server';
import { Stage } from '../src/protocol/gameID';
import type { LayoutID } from '../src/protocol/layouts';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { AgreeAndChoose, TypeLogin } from './support/loginPage';
import { EnterRoom } from './support/rooms';

/** Sits down at baccarat table 1, by way of the lobby, and opens the switcher. */
async function OpenSwitcher(client: Client, ui: LayoutID, mode?: string) {
  await EnterRoom(client, 101, mode, ui);
  return PressSwitcher(client);
}

/**
 * Needs a room of game 101 on show, because the button is looked up in that frame while the drawer
 * is looked up in the top page. What it returns are locators, which search again at each use, so
 * they go on working after the drawer has been closed and opened anew.
 */
async function PressSwitcher(client: Client) {
  const { page } = client;
  const room = client.Frame(101);
  const button = room.locator('#change_game_btn');
  await button.click();
  const drawer = page.locator('.switcher.on');
  await expect(drawer).toBeVisible();
  // The underscore after the group number keeps table 1 from matching table 10 or 12 as well.
  const Card = (gameID: number, groupID: number) => drawer.locator(`.changeTableItem[id*="_${gameID}_${groupID}_"]`);

  /** Opens the quick bets of a table that has just begun to take bets. */
  async function Panel(gameID: number, groupID: number) {
    const table = client.server.Table(gameID, groupID);
    const Part = (name: string) => Card(gameID, groupID).locator(`[id$="_${name}"]`);
    // The round moves on only once a socket of this game carries a member, so a signed-in listener
    // is there to hear of it.
    await expect.poll(() => client.server.Sockets(gameID).some(({ member }) => member)).toBe(true);
    // A card out of view has no content, so its bet button can be pressed only after this scroll.
    await Card(gameID, groupID).scrollIntoViewIfNeeded();
    table.ToBetting();
    await Part('bet').click();
    await expect(Part('countdown')).toBeVisible();
    return { table, Part, Stack: (area: string) => Part(`quick${area}`).locator('.art-stack') };
  }
  return { room, button, drawer, Card, Panel };
}

/**
 * Turns pairs of area and money into the form of a request: [1, 100] becomes betArea 1 with
 * addBetMoney 100. Order and duplicates are kept, since two chips on one area travel as two
 * entries.
 */
const Bets = (...bets: [number, number][]) => bets.map(([betArea, addBetMoney]) => ({ betArea, addBetMoney }));

test('a quick bet is placed without leaving and paid, and auto-bet repeats all of it at once', async ({
  client,
  server,
  page,
}) => {
  // The player sits at table 1 and bets at table 2, so the quick bets here concern a table that
  // was not joined.
  const { room, button, Panel } = await OpenSwitcher(client, 6);
  const { table, Part, Stack } = await Panel(101, 2);
  await room.locator('#chip_box [data-value="100"]').click();
  await expect(room.locator('#chip_box .on')).toHaveAttribute('data-value', '100');
  await Part('quickTie').click();
  await Part('quickBanker').click();
  // Somebody else's bet leaves the unsent chips alone.
  server.Push(101, Protocol.MemberBet, { ...table.areaIDs, memberID: 987, dtAreaBetMoney: { 2: 10 } });
  await Part('quickBanker').click();
  await Part('confirm').click();
  await expect(Stack('Banker')).not.toHaveClass(/pending/);
  // The chips were laid as Tie, Banker, Banker, but the request lists area 1 twice and then area
  // 3. It goes by area, not by the order of the clicks.
  const request = { gameID: 101, groupID: 2, areaID: -1, betArr: Bets([1, 100], [1, 100], [3, 100]), commission: 0 };
  expect(server.Received(Protocol.PlaceBet)).toEqual([request]);

  // Player 2 + 3, banker 4 + 5.
  table.FixNext([2, 4, 3, 5]);
  // Banker wins by 9 to 5, and 9 from two cards ends the hand without a third.
  table.ToStage(Stage.Result);
  await expect(Part('quickBanker')).toHaveClass(/won/);
  table.PayOut();
  // The two Banker chips of 100 win 190 after 5 percent commission and the Tie chip loses 100, so
  // 100,000 grows by 90.
  await expect(page.getByText('100,090.00').first()).toBeVisible();
  // The one request to join came from sitting down at table 1; betting at table 2 must not add
  // another.
  expect(server.Received(Protocol.JoinTable)).toHaveLength(1);

  // What Repeat remembers outlives the card.
  await button.click();
  // The old quick bets have to be gone before Panel opens them again, or the checks below could
  // pass on what was left of them.
  await expect(Part('confirm')).toHaveCount(0);
  await Panel(101, 2);
  await expect(Part('quickBanker')).not.toHaveClass(/won/);
  await page.getByRole('button', { name: 'Auto-confirm' }).click();
  await client.Skip(2000);
  // Confirm is not pressed this time. With auto-confirm on, Repeat alone has to send the same
  // three chips, and in a single request.
  await Part('repeat').click();
  await expect(Stack('Tie')).not.toHaveClass(/pending/);
  expect(server.Received(Protocol.PlaceBet)).toEqual([request, request]);
});

test('every game takes a quick bet on each of its zones', async ({ client, server }) => {
  test.slow();
  const { drawer, Panel } = await OpenSwitcher(client, 8);
  await drawer.locator('#game_btn_all').click();
  // The number of quick zones expected on table 1 of each game. It is checked against the odds on
  // show and again against the stacks that the server has accepted.
  const zoneCounts = {
    102: 3,
    126: 3,
    103: 3,
    129: 3,
    104: 4,
    125: 4,
    108: 8,
    105: 6,
    128: 2,
    110: 4,
    107: 6,
    111: 2,
    106: 6,
  };
  // Keys that look like integers come out in ascending order, so the games are visited as 102,
  // 103, 104 and so on, not as they are written above.
  for (const [key, count] of Object.entries(zoneCounts)) {
    const { Part } = await Panel(Number(key), 1);
    const zones = Part('betArea').locator('.quick-zone');
    // An array of patterns checks the count too: four patterns fail on three or on five zones. It
    // also waits for the zones, which the call to all() in the loop below does not do.
    await expect(zones.locator('.quick-odds')).toHaveText(Array(count).fill(/^1:\d/));
    for (const zone of await zones.all()) await zone.click();
    await Part('confirm').click();
    await expect(zones.locator('.art-stack:not(.pending)')).toHaveCount(count);
  }
  // This area number is larger than 32 bits can hold, so it must reach the server as a full number
  // and not be cut short on the way.
  expect(server.Received(Protocol.PlaceBet, 103)[0]?.betArr).toContainEqual({ betArea: 91447186090, addBetMoney: 50 });
});

test('cards are sorted, follow their tables, and a blackjack seat is asked for', async ({ client, server }) => {
  const { drawer, Card } = await OpenSwitcher(client, 8);
  const { ids } = server.Table(101, 9);
  server.Push(101, Protocol.TableBetTotals, {
    ...ids,
    dtNowBet: { '-1': { value: 1, playerCount: 90 }, 1: { value: 1500, playerCount: 3 } },
  });
  server.Push(101, Protocol.RoadHistory, { ...ids, historyData: { historyStatus: 3, dataArr2: [[1, 1]] } });
  // With this groupType the table is no longer one for this player's list, and its card has to go
  // while the drawer is open.
  server.Push(101, Protocol.TableInfo, { ...server.Table(101, 2).ids, groupType: 77 });
  await client.Until(async () => (await Card(101, 2).count()) === 0);
  await drawer.locator('#sortByPopularity').click();
  // Sorting shows in the CSS order of a card and not in its place in the document, so the rank is
  // read from the style.
  await expect(Card(101, 9)).toHaveCSS('order', '0');
  // The first side takes its figures from entry 1, where 1500 is shortened to 1.5K, and not from
  // entry -1 with its 90 players.
  await expect(Card(101, 9).locator('.card-side').first()).toHaveText('1.5K/3');
  await expect(Card(101, 9).locator('.text_77')).toBeVisible();
  // A second press turns the sorting off again, which puts table 1 back in front.
  await drawer.locator('#sortByPopularity').click();
  await expect(Card(101, 1)).toHaveCSS('order', '0');

  await drawer.locator('#game_btn_other').click();
  // Out of view, a card is not even built.
  await expect(Card(105, 1)).not.toBeEmpty();
  await expect(Card(127, 1).locator('*')).toHaveCount(0);
  await Card(127, 1).scrollIntoViewIfNeeded();
  // The room itself is not what is tested.
  await client.page.route('**/iframe_127/**', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  // Which seats are taken is left open: the test picks the first free one and reads its number
  // from the element, to compare it with the request.
  const seat = Card(127, 1).locator('.cardroadList:has(.free)').first();
  const seatID = Number(await seat.getAttribute('data-index'));
  await seat.click();
  await expect.poll(() => server.Received(Protocol.JoinTable, 127)).toEqual([{ groupID: 1, seatID }]);
});

test('reverse-scoring roulette opens the docked switcher at every table', async ({ client, page }) => {
  await EnterRoom(client, 129, undefined, 6);
  // Nobody has pressed the button here. Entering game 129 is enough to open the drawer, while game
  // 103 below leaves it closed until it is asked for.
  await expect(page.locator('.switcher.on .here')).toHaveId(/_129_1_/);
  await page.locator('.changeTableItem[id*="_103_3_"]').click();
  await expect(client.Frame(103).locator('#bet_attach_box')).toBeVisible();
  await expect(page.locator('.switcher.on')).toHaveCount(0);
  await client.Frame(103).locator('#change_game_btn').click();
  await page.locator('.changeTableItem[id*="_129_1_"]').click();
  await expect(page.locator('.switcher.on .here')).toHaveId(/_129_1_/);

  await expect(page.locator('#game_list_box')).not.toContainClass('bigroad_style');
  // The window is resized with the drawer open, so the style has to follow the new size without a
  // reload.
  await page.setViewportSize({ width: 1280, height: 720 });
  await expect(page.locator('#game_list_box')).toContainClass('bigroad_style');
});

test('the side menu marks the game of the table, and back in the lobby the page on show', async ({ client, page }) => {
  const { drawer, Card } = await OpenSwitcher(client, 6);
  const marked = page.locator('.ui_3_game_item.js_on');
  await drawer.locator('#game_btn_103').click();
  await Card(103, 1).click();
  await expect(marked).toHaveId('btn_game_item3');
  await page.locator('#golobby_btn').click();
  // The mark has to leave item 3 again, although the last game played was 103.
  await expect(marked).toHaveId('btn_game_item11');
});

test('a table whose room does not load ends in a message and the lobby', async ({ client, page, server }) => {
  const { drawer, Card } = await OpenSwitcher(client, 6);
  await page.route('**/iframe_104/**', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await drawer.locator('#game_btn_104').click();
  await Card(104, 1).click();
  await client.Until(() => page.locator('#remind_box.on .text_load_failed').isVisible());
  await page.locator('#remind_box').getByRole('button', { name: 'Confirm', exact: true }).click();
  // The request to join had already gone out when the room failed, so the place at the table has
  // to be given back, and once only.
  await expect.poll(() => server.Received(Protocol.LeaveTable, 104)).toHaveLength(1);
  await client.lobby.locator('.table-card[id*="101_2"]').click();
  // The result is not needed: the drawer locator from the start of the test finds the new drawer
  // just as well.
  await PressSwitcher(client);
  await expect(drawer.locator('.here')).toHaveId(/_101_2_/);
});

test('after a kick the next account finds no chips, nothing to repeat and no auto-bet', async ({
  client,
  page,
  server,
}) => {
  const next = { account: 'second', password: 'secret' };
  server.casino.members.Register(next, 'Second');
  // Sits down by posting the two messages itself, the change of frame before the request to join,
  // since this test signs in through the form and not through EnterRoom. It serves both accounts.
  async function Sit() {
    await client.Loaded();
    await client.Post('ChangeIFrame', { gameID: 101 });
    await client.Post('SendToServer', { gameID: 101, protocol: Protocol.JoinTable, data: { groupID: 1 } });
    await client.Frame(101).locator('#container[data-group="1"]').waitFor();
    return PressSwitcher(client);
  }
  await client.Open({ ui: 6 });
  await TypeLogin(page, demoMember);
  await AgreeAndChoose(page);
  const { Part, Stack } = await (await Sit()).Panel(101, 2);
  await page.getByRole('button', { name: 'Auto-confirm' }).click();
  await client.Skip(2000);
  await Part('quickBanker').click();
  // No confirm was pressed, so an accepted stack proves that auto-confirm was on for the first
  // account.
  await expect(Stack('Banker')).not.toHaveClass(/pending/);

  server.Kick();
  await page.locator('#remind_box').getByRole('button', { name: 'Confirm', exact: true }).click();
  await expect(page.locator('.switcher.on')).toHaveCount(0);
  // The second login waits until a socket without a member exists, that is, until the first
  // account is really signed out.
  await client.Until(() => server.Sockets(109).some(({ member }) => !member));
  await TypeLogin(page, next);
  await AgreeAndChoose(page);
  await Sit();
  await Part('bet').click();
  await expect(Part('repeat')).toBeDisabled();
  await expect(Stack('Banker')).toHaveCount(0);
  await Part('quickPlayer').click();
  // A chip that still waits for confirm shows that auto-confirm is off again. The count below
  // agrees: the one bet on record is that of the first account.
  await expect(Part('confirm')).toBeEnabled();
  expect(server.Received(Protocol.PlaceBet)).toHaveLength(1);
});

// Layout 6 shows the balance in the top page, layout 4 inside the room, which is why Shown picks
// its window by layout.
for (const { screen, ui, balance } of [
  { screen: 'desktop', ui: 6, balance: '#ui_6_user_balance' },
  { screen: 'upright', ui: 4, balance: '#userBalanceBox' },
] as const) {
  test.describe(screen, () => {
    test.use(screens[screen]);

    test("a win is in the balance once the casino tells of it, and on the table's own card with the video", async ({
      client,
      server,
      page,
    }) => {
      const room = await EnterRoom(client, 101, undefined, ui);
      const table = server.Table(101);
      await room.locator('#Banker').click();
      await room.locator('#bet_btn').click();
      await expect(room.locator('#Banker .art-stack:not(.pending)')).toBeVisible();
      const { drawer, Card } = await PressSwitcher(client);
      // Reads the balance, the round number on the card and the number of winning marks together,
      // so that one comparison tells which of them have moved.
      const Shown = async () => [
        await (ui === 6 ? page : room).locator(balance).textContent(),
        await Card(101, 1).locator('[id$="_board-no"]').textContent(),
        await Card(101, 1).locator('.won').count(),
      ];
      await Card(101, 1).locator('[id$="_bet"]').click();
      await expect(drawer.locator('.here')).toHaveId(/_101_1_/);
      const rounds = Number((await Shown())[1]);
      table.FixNext([2, 44, 24, 65]);
      table.ToStage(Stage.Dealing);
      // The room has to reach the dealing stage before the clock is held, as it could not be
      // relied on to draw it afterwards.
      await expect(room.locator('#container')).toHaveAttribute('data-stage', String(Stage.Dealing));
      await client.HoldClock();

      // The page's clock stands still, so nothing that waits for the video or the next frame is drawn.
      table.ToStage(Stage.Result);
      table.PayOut();
      // A bet of 50 on Banker wins 47.50 after commission. The balance shows it at once, while the
      // card still has the old round and no winning mark.
      await expect.poll(Shown).toEqual(['USD 100,047.50', String(rounds), 0]);
      await page.clock.runFor(2900);
      expect(await Shown()).toEqual(['USD 100,047.50', String(rounds), 0]);
      // At 2900 ms the card was unchanged and at 3100 ms it has the new round, so the delay for
      // the video lies between the two.
      await page.clock.runFor(200);
      expect(await Shown()).toEqual(['USD 100,047.50', String(rounds + 1), 1]);
    });
  });
}

test.describe('on a phone', () => {
  test.use(screens.upright);

  for (const ui of [0, 4] as const) {
    test(`layout ${ui}: a card leads to its table, unless it is the player's own or closed to them`, async ({
      client,
      server,
    }) => {
      const { room, button, drawer, Card } = await OpenSwitcher(client, ui);
      server.Push(101, Protocol.TableInfo, { ...server.Table(101, 3).ids, reservedTable: 2 });
      await expect(drawer.locator('.here')).toHaveId(/_101_1_/);
      // Table 1 is the player's own, 3 has just been reserved and 2 is open. A tap closes the
      // drawer in each case, and the drawer is opened again at the end of each turn, also for the
      // checks after the loop.
      for (const groupID of [1, 3, 2]) {
        await Card(101, groupID).tap();
        await expect(drawer).toHaveCount(0);
        await expect(button).not.toHaveClass(/\bon\b/);
        if (groupID === 2) await expect(room.locator('#container')).toHaveAttribute('data-group', '2');
        await button.tap();
      }
      // The first request is left out because it comes from entering the room. Of the three taps,
      // just the one on table 2 may have sent anything.
      expect(server.Received(Protocol.JoinTable).slice(1)).toEqual([{ groupID: 2 }]);
      await expect(drawer.locator('.here')).toHaveId(/_101_2_/);

      // The two layouts use different ids for the button of a game. The table of game 126 is found
      // under the button of 102.
      await drawer.locator('#btn-ctgame102, #game_btn_102').tap();
      await Card(126, 1).tap();
      await expect(client.Frame(126).locator('#container')).toHaveAttribute('data-group', '1');
    });
  }

  test('the classic drawer shows its games first, and 550 ms later the tables', async ({ client, page }) => {
    const { drawer, Card } = await OpenSwitcher(client, 0);
    // A tap on the player's own table closes the drawer without leaving the room, so it can be
    // opened again with the clock held.
    await Card(101, 1).tap();
    await expect(drawer).toHaveCount(0);
    await client.HoldClock();
    await client.Post('ChangeTableAction', { action: 'Open', gameID: 101 });
    await expect(drawer.locator('#btn-ctgame101')).toBeVisible();
    // 549 ms are one too few and the next makes 550, which pins the delay to the millisecond.
    await page.clock.runFor(549);
    await expect(drawer.locator('#table-list')).toBeHidden();
    await page.clock.runFor(1);
    await expect(drawer.locator('.here')).toBeInViewport();
    await expect(drawer.locator('#table-list')).toBeVisible();
    // Only games without tables are announced.
    await expect(drawer.locator('.switcher-soon:visible')).toHaveCount(0);
  });

  test('an only-mode keeps to its game, and the drawer shows the room’s chip', async ({ client, server }) => {
    const { drawer, Panel } = await OpenSwitcher(client, 4, 'onlybac');
    await expect(drawer.locator('#game_btn_box > :visible')).toHaveId('game_btn_101');
    const { table, Part, Stack } = await Panel(101, 2);
    await Part('commission').tap();
    // Playing without commission changes the odds on the card, and the request further down has to
    // carry commission 1 to match.
    await expect(Part('BankerRate')).toHaveText('1:1');
    await expect(drawer.locator('.switcher-chip .chip_b_50')).toBeVisible();
    await Part('quickBanker').tap();
    await Part('confirm').tap();
    await expect(Stack('Banker')).not.toHaveClass(/pending/);
    expect(server.Received(Protocol.PlaceBet)).toMatchObject([{ betArr: Bets([1, 50]), commission: 1 }]);

    // The countdown runs out while the stage stays as it was, so zero alone has to close the
    // betting.
    table.Publish(Protocol.BetCountdown, { timeMillisecond: 0 });
    await expect(Part('countdown')).toHaveText('0');
    await Part('quickTie').tap();
    await expect(Part('alert').locator('.text_multi_bets_closed')).toBeVisible();
    await Part('repeat').tap();
    // Repeat has to be refused as well: had it gone through, the stack would stand at 100.
    await expect(Stack('Banker')).toHaveAttribute('data-amount', '50');
  });
});
