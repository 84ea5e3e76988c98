/*
 * Drives the lobby through its layouts on a phone and on a desktop and compares the tables it
 * shows with fixed lists. The checks read the visible cards back as keys such as 101_3 in the
 * order the player sees, so a wrong order fails as surely as a missing table. Changes come from
 * three sides: clicks on the page, protocol messages pushed by the demo server, and messages
 * posted between the frames. These take effect in their own time, which is why many expectations
 * poll.
 */
import { Envelope } from '../src/common/frames';
import type { PostArguments, ToFrame } from '../src/protocol/frameMessages';
import { LOBBY } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { WayBack } from './support/menus';

/** The tables on show as "game_table", in the order in which the player sees them. */
const Tables = (client: Client) =>
  client.lobby
    .locator('.roomItem:visible')
    .evaluateAll((cards) =>
      cards
        .sort((a, b) => Number(getComputedStyle(a).order) - Number(getComputedStyle(b).order))
        .map((card) => card.id.split('_').slice(1, 3).join('_')),
    );

/**
 * The key 101_3 gives 101, as the parse stops at the underscore. The set keeps each game once, in
 * the order of its first card.
 */
const Games = async (client: Client) => [...new Set((await Tables(client)).map((key) => Number.parseInt(key, 10)))];
const ExpectGames = (client: Client, games: number[]) => expect.poll(() => Games(client)).toEqual(games);
const Press = (client: Client, id: string) => client.lobby.locator(`#${id}`).click();
const Message = (client: Client) => client.page.locator('#remind_box.on #remind_txt');

/**
 * The message is sent from inside the outer page, so the lobby receives it as if that page had
 * posted it.
 */
const PostToLobby = (client: Client, ...message: PostArguments<ToFrame>) =>
  client.page
    .locator(`#iframe_${LOBBY}`)
    .evaluate(
      (frame: HTMLIFrameElement, envelope) => frame.contentWindow?.postMessage(envelope),
      Envelope<ToFrame>(...message) as unknown,
    );

/** Only the house brand has its icons here. */
const EnterAsBrand = async (client: Client, parameters: { ui: number; co: string }) => {
  await client.page.route('**/vendor_logo_bg/**', (route) => route.fulfill());
  await client.Enter(parameters);
  // Problems about the logos are dropped in place, so that whoever holds the array sees the
  // change, while other problems stay and still count.
  client.problems.splice(0, Infinity, ...client.problems.filter((problem) => !problem.includes('vendor_logo_bg')));
};

const otherTabGames = [105, 128, 110, 107, 111, 106, 127];
const tiles = [
  [101],
  [102, 126],
  [103, 129],
  [104, 125],
  ...[105, 106, 107, 108, 110, 111, 112, 117, 121, 122, 127, 128].map((id) => [id]),
];

test.describe('on a phone', () => {
  test.use(screens.upright);

  for (const ui of [4, 7]) {
    test(`every tab of layout ${ui} shows its games`, async ({ client }) => {
      await client.Enter({ ui });
      await expect(client.lobby.locator(ui === 7 ? '#game_btn_101' : '#game_btn_all')).toContainClass('on');
      // The tab that a layout opens on comes late in the list (101 in layout 7, all in layout 4),
      // so that its press has something to change.
      for (const [tab, games] of [
        ['102', [102, 126]],
        ['103', [103, 129]],
        ['104', [104, 125]],
        ['108', [108]],
        ['other', otherTabGames],
        ['101', [101]],
        ['all', [101, 102, 126, 103, 129, 104, 125, 108, ...otherTabGames]],
      ] as const) {
        await Press(client, `game_btn_${tab}`);
        await ExpectGames(client, [...games]);
      }
    });
  }

  for (const ui of [98, 99]) {
    test(`layout ${ui} offers baccarat alone`, async ({ client }) => {
      await client.Enter({ ui });
      await ExpectGames(client, [101]);
      await expect(client.lobby.locator('.game_btn:visible')).toHaveCount(1);
    });
  }

  for (const ui of [0, 1, 2]) {
    test(`every tile of layout ${ui} opens its games, and the back button leads home`, async ({ client }) => {
      test.slow();
      await client.Enter({ ui });
      // A count that starts with 1 to 9 shows that table data has come in, before any tile is
      // pressed.
      await expect(client.lobby.locator('#player-no-101')).toHaveText(/^[1-9]/);
      for (const games of tiles) {
        await Press(client, `btn_game${games[0]}`);
        // The tile of 102 opens 102 and 126 in layout 0, but 102 alone in layouts 1 and 2.
        await ExpectGames(client, ui === 0 ? games : games.slice(0, 1));
        await WayBack(client, ui).click();
      }
      // This player has no address to leave to.
      await expect(WayBack(client, ui)).toBeHidden();
      await expect(client.lobby.locator('.roomItem')).toHaveCount(0);
    });
  }

  test('the exit button leads home from a list, and asks on the home page', async ({ client }) => {
    // With an address to leave to, the button stays on the home page and asks there, but in a list
    // it goes one step back without a question.
    await client.Enter({ ui: 0, returnurl: 'http://host.test/' });
    await Press(client, 'btn_game101');
    await client.page.locator('#exit_game_btn').click();
    await expect(client.lobby.locator('#lobby_box')).toBeVisible();
    await expect(Message(client)).toBeHidden();
    await client.page.locator('#exit_game_btn').click();
    await expect(client.page.locator('#remind_box.on .text_6286')).toBeVisible();
  });

  test('a game without a table says so and leaves the page as it is', async ({ client, server }) => {
    await client.Enter({ ui: 4 });
    await Press(client, 'game_btn_101');
    for (const { ids } of server.casino.TablesOf(108))
      server.Push(LOBBY, Protocol.TableInfo, { ...ids, tableStatus: 0 });
    // The balance is pushed after the closings, so once it shows, the lobby should have dealt with
    // them too, and the press finds game 108 without a table.
    server.Push(LOBBY, Protocol.BalanceUpdate, { memberID: client.member.memberID, balance: 2500000.75 });
    await expect(client.lobby.locator('#userBalanceBox')).toHaveText('USD 2,500,000.75');
    await Press(client, 'game_btn_108');
    await expect(Message(client)).toBeVisible();
    await ExpectGames(client, [101]);
  });

  test('the cards take each order, follow it and go back to their own', async ({ client, server }) => {
    await client.Enter({ ui: 7 });
    await ExpectGames(client, [101]);
    const plain = await Tables(client);
    const First = async () => (await Tables(client))[0];
    const Push = (protocol: number, groupID: number, data: object) =>
      server.Push(101, protocol, { gameID: 101, groupID, ...data });

    await Press(client, 'sortByPopularity');
    Push(Protocol.TableBetTotals, 9, { dtNowBet: { '-1': { value: 1500, playerCount: 90 } } });
    await client.Until(async () => (await First()) === '101_9');

    await Press(client, 'sortByBetTime');
    server.Table(101, 7).ToBetting();
    Push(Protocol.BetCountdown, 7, { timeMillisecond: 90_000 });
    await client.Until(async () => (await First()) === '101_7');

    await Press(client, 'sortByGoodRoad');
    // The status matches the type 99 that the next line selects, which makes table 11 a good road
    // and lifts it to the top.
    Push(Protocol.RoadHistory, 11, { historyData: { historyStatus: 99, totalCount: 0 } });
    await PostToLobby(client, 'UpdateGoodroadSetting', { setGoodroadType: [99] });
    await client.Until(async () => (await First()) === '101_11');

    // A second press on the same button turns the order off again, and the cards must stand as
    // they did before the first one.
    await Press(client, 'sortByGoodRoad');
    expect(await Tables(client)).toEqual(plain);
    await Press(client, 'bigRoad');
    await expect(client.lobby.locator('#game_list_box')).toContainClass('bigroad_style');
  });

  test('a hall narrows the tabs and the cards', async ({ client }) => {
    await EnterAsBrand(client, { ui: 4, co: 'qe' });
    await Press(client, 'game_btn_101');
    await client.lobby.locator('[data-type="hall_jade"]').click();
    expect(await Tables(client)).toEqual(['101_3', '101_6', '101_9', '101_12']);
    await expect(client.lobby.locator('#game_btn_108')).toBeHidden();
    await client.lobby.locator('[data-type=""]').click();
    await expect(client.lobby.locator('#game_btn_108')).toBeVisible();
    expect(await Tables(client)).toHaveLength(12);
  });

  test('a tile whose tables share one hall drops the hall chosen', async ({ client }) => {
    await EnterAsBrand(client, { ui: 0, co: 'qe' });
    await Press(client, 'btn_game101');
    await client.lobby.locator('[data-type="hall_jade"]').click();
    expect(await Tables(client)).toHaveLength(4);
    await WayBack(client, 0).click();
    // The hall was chosen among the baccarat tables. Had it stayed in force here, the tables of
    // 108 would be filtered by a choice that the hidden box no longer lets the player undo.
    await Press(client, 'btn_game108');
    await ExpectGames(client, [108]);
    await expect(client.lobby.locator('#ui_3_hall_box')).toBeHidden();
  });

  test('a red packet is claimed once and reaches the balance', async ({ client, server }) => {
    await client.Enter({ ui: 4 });
    // Keeps digits and the point alone: `USD 2,500,000.75` becomes 2500000.75.
    const Balance = async () =>
      Number((await client.lobby.locator('#userBalanceBox').innerText()).replace(/[^\d.]/g, ''));
    const before = await Balance();
    await Press(client, 'redPacketBtn');
    const prize = client.lobby.locator('#redPacketPrize');
    await expect(prize).toBeVisible();
    await expect(client.page.locator('#extend-container')).toHaveClass(/dimmed/);
    // Polled, since the new balance may show later than the prize; the comparison allows for the
    // rounding of decimals.
    await expect.poll(Balance).toBeCloseTo(before + Number(await prize.innerText()));
    await Press(client, 'redPacketBoxCloseBtn');
    await expect(client.lobby.locator('#redPacketBtn')).toBeHidden();
    await expect(client.page.locator('#extend-container')).not.toHaveClass(/dimmed/);

    // A packet that the gateway no longer has.
    await PostToLobby(client, 'CheckRedPacket', { bRedPacket: true });
    await Press(client, 'redPacketBtn');
    await expect(Message(client)).toBeVisible();
    await expect(prize).toBeHidden();
    // One claim was granted and one refused, so the second packet was really asked for rather than
    // turned away in the page.
    expect(server.gatewayCalls.filter(({ cmd }) => cmd === 'GetRed')).toHaveLength(2);
  });

  test("other providers' games are grouped, searched and opened by their whole id", async ({ client, server }) => {
    await client.Enter({ ui: 4 });
    await Press(client, 'slot_btn');
    const games = client.lobby.locator('.elecGameBtn:visible > .ellipsis');
    await expect(games).toHaveText(['Golden Lotus', 'Lantern Night', 'Fruit Orchard']);
    await expect(client.lobby.locator('#ui4_elecSortBtn_3')).toBeHidden();
    await Press(client, 'ui4_elecSortBtn_2');
    await expect(games).toHaveText(['Lucky Koi', 'Coral Reef']);
    await Press(client, 'live_btn');
    await expect.poll(() => Games(client)).toContain(101);

    await Press(client, 'slot_btn');
    await Press(client, 'ui4_elecSortBtn_1');
    await client.lobby.locator('#ui4_third_search_bar').fill('NIGHT');
    await client.lobby.locator('#ui4_third_search_bar').press('Enter');
    // Case does not count in the search. The click needs exactly one visible game, so it also
    // fails if the search leaves more than Lantern Night.
    await games.click();
    // The id goes out as the whole text, not cut at its underscore.
    await expect.poll(() => server.gatewayCalls.at(-1)).toMatchObject({ code: '5008', gameId: 'lantern_night' });
  });

  test('the banners turn and the clock counts, also after the page was away', async ({ client }) => {
    await client.Enter({ ui: 0 });
    // Hiding and resuming come first, so the checks below show that the banners and the counter
    // still run afterwards.
    await client.Post('WindowHidden');
    await client.Post('WindowResume');
    const slide = () => client.lobby.locator('#promote_box').getAttribute('style-type');
    const first = await slide();
    await client.Until(async () => (await slide()) !== first);
    await client.Skip(20_000);
    // Twenty seconds are skipped, and the pattern takes 20 to 59, which leaves room for the time
    // the test itself needs.
    await expect(client.lobby.locator('#time_counter')).toHaveText(/^00:00:[2-5]\d$/);
    await Press(client, 'adbtn');
    await expect(client.lobby.locator('#promote_box')).toBeHidden();
  });

  for (const ui of [0, 4, 7]) {
    test(`"onlymultiple" opens layout ${ui} on the multi-table page, which only the exit leaves`, async ({
      client,
      page,
      server,
    }) => {
      const exit = page.locator('#exit_game_btn');
      await client.Enter({ ui, mode: 'onlymultiple' });
      await expect(client.lobby.locator('#groupMultiple_101_1_lightBanker')).toBeVisible();
      await expect(client.lobby.locator('#redPacketBtn')).toBeHidden();
      await expect(client.lobby.locator('.multi-back')).toBeHidden();
      await expect(exit).toBeHidden();

      // An address on the demo server, so that leaving stays within the test's own pages. Without
      // one, as in the first visit, there is no exit button.
      const returnurl = new URL('placeholder/agent', server.url).href;
      await client.Enter({ ui, mode: 'onlymultiple', returnurl });
      await expect(client.lobby.locator('#groupMultiple_101_1_lightBanker')).toBeVisible();
      await exit.click();
      await page.locator('#remind_box .btn-type1').click();
      await expect(page).toHaveURL(returnurl);
    });
  }
});

test.describe('with other games open to the account', () => {
  test.use(screens.upright);
  // Must be called before the client enters, because only sockets opened afterwards are routed.
  // Messages from the page go through unchanged; in those from the server the list of open games
  // is replaced, so the games 101 and 105 are written as `[101,105]`.
  const OpenGames = ({ page }: Client, games: number[]) =>
    page.routeWebSocket(/15\d{3}$/, (socket) => {
      socket.connectToServer().onMessage((frame) => {
        socket.send(String(frame).replace(/"liOpenGame":\[.*?\]/, `"liOpenGame":[${games}]`));
      });
    });

  test('only open games have a tile, and so do e-sports and sports', async ({ client }) => {
    await OpenGames(client, [LOBBY, 105, 126, 5001, 5002]);
    await client.Enter({ ui: 0 });
    const Tiles = () => client.lobby.locator('.game-tile').evaluateAll((all) => all.map(({ id }) => id));
    // Game 126 is open but brings no tile of its own.
    await expect.poll(Tiles).toEqual(['btn_game105', 'btn_game199', 'btn_game198']);
  });

  test("one brand has the multi-table tile only while the lobby's own id is open", async ({ client }) => {
    // The lobby's id is left out here, so the baccarat tile stays while the multi-table one goes.
    await OpenGames(client, [101]);
    await EnterAsBrand(client, { ui: 0, co: 'pmr' });
    await expect(client.lobby.locator('#btn_game101')).toBeVisible();
    await expect(client.lobby.locator('#btn-multiple')).toHaveCount(0);
  });

  for (const mode of ['onlymultiple', 'onlybac']) {
    test(`"${mode}" without one of its games says so and leads out`, async ({ client, page, server }) => {
      await OpenGames(client, [LOBBY, 105]);
      server.urlOverrides.ui = '0';
      // The way out leads to layout 2 while the page is opened in layout 0, so the address tells
      // the two apart.
      await client.Open({ sid: client.member.sid, ui: 0, mode, returnurl: `${server.url}?ui=2` });
      await page.getByRole('alertdialog', { name: 'closed' }).getByRole('button', { name: 'Confirm' }).click();
      await page.waitForURL('**/?ui=2');
    });
  }
});

test.describe('on a desktop', () => {
  test.use(screens.desktop);
  const Choose = (client: Client, item: number) => client.page.locator(`#btn_game_item${item}`).click();

  for (const ui of [3, 6, 8]) {
    test(`every side-menu entry of layout ${ui} shows its games`, async ({ client }) => {
      await client.Enter({ ui });
      // The last entry gathers the games that have no entry of their own, among them 112, 117, 121
      // and 122, which the phone's `other` tab leaves out.
      for (const [item, games] of [
        [1, [101]],
        [2, [102, 126]],
        [9, [108]],
        [3, [103, 129]],
        [4, [104, 125]],
        [5, [105, 128, 110, 107, 111, 106, 112, 117, 121, 122, 127]],
      ] as const) {
        await Choose(client, item);
        await ExpectGames(client, [...games]);
      }
      await Choose(client, 7);
      await expect(client.lobby.locator('.elecGameBtn:visible')).toHaveCount(6);
      await ExpectGames(client, []);
    });
  }

  for (const [ui, parameters] of [
    [6, {}],
    [8, { returnurl: 'host.example' }],
  ] as const) {
    test(`in layout ${ui}, a room that the page of "onlymultiple" opens leads back to it`, async ({ client, page }) => {
      await client.Enter({ ui, mode: 'onlymultiple', ...parameters });
      const enter = client.lobby.locator('.multi-enter').first();
      // The first load of the room fails and the route then expires, so the second press gets
      // through.
      await page.route('**/iframe_101/**', (route) => route.abort(), { times: 1 });
      await enter.click();
      await page.getByRole('alertdialog', { name: 'could not be loaded' }).getByRole('button').click();
      // Drops what the aborted load has logged, so that problems from here on still count.
      client.problems.length = 0;

      await enter.click();
      await expect(page.locator('#iframe_101')).toBeVisible();
      await client.Loaded();
      await client.DeclineVideo();
      await page.locator('#golobby_btn').click();
      await expect(enter).toBeVisible();
    });
  }

  test('a hall narrows the categories and their cards', async ({ client, page }) => {
    await EnterAsBrand(client, { ui: 6, co: 'qe' });
    await page.locator('#btn_game_item1').click();
    await client.lobby.locator('[data-type="hall_jade"]').click();
    await expect.poll(() => Tables(client)).toEqual(['101_3', '101_6', '101_9', '101_12']);
  });

  test('a change of layout keeps every game, each table once', async ({ client }) => {
    await client.Enter({ ui: 6 });
    await expect.poll(() => Games(client)).toContain(122);
    const tables = await Tables(client);
    // Each layout keeps its cards in a box of its own. Equal numbers of direct children mean that
    // none was left behind or added twice on the way from 6 to 3 and back.
    for (const [ui, box] of [
      [3, '#ui_3_main'],
      [6, '#game_list_box'],
    ] as const) {
      await client.Post('SetUI', { ui });
      await expect(client.lobby.locator(`${box} > .roomItem`)).toHaveCount(tables.length);
      expect(await Tables(client)).toEqual(tables);
    }
  });

  test('tables that opened or closed while the lobby was hidden are found on the way back', async ({
    client,
    server,
  }) => {
    await client.Enter({ ui: 6 });
    await Choose(client, 1);
    // The underscore after the group number keeps tables 10, 11 and 12 from matching.
    await client.lobby.locator('[id^="groupBac_101_1_"].roomItem').click();
    await expect(client.page.locator('#iframe_101')).toBeVisible();
    await client.Loaded();
    // Sent while the room is open in place of the lobby. Table 3 must follow table 1 after the
    // return, which shows that the closing was not lost.
    server.Push(LOBBY, Protocol.TableInfo, { gameID: 101, groupID: 2, tableStatus: 0 });
    await client.page.locator('#golobby_btn').click();
    await expect.poll(async () => (await Tables(client)).slice(0, 2)).toEqual(['101_1', '101_3']);
  });
});
