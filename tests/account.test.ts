/*
 * Plays the account panels in a browser page against a test server whose tables, members and
 * gateway calls the tests can read and steer. A test enters a client, brings about a round or a
 * reply, acts on the page, and compares what is drawn with what the server received. Notices and
 * timeouts run on the page's clock, which the tests move by hand. Order matters: routes, window
 * watchers and address overrides are set before the action that meets them, and the cards of a
 * round before its result stage.
 */
import type { Locator, Page, Route } from '@playwright/test';
import { Stage } from '../src/protocol/gameID';
import type { LayoutID } from '../src/protocol/layouts';
import { Protocol } from '../src/protocol/protocol';
import type { TextID } from '../src/texts/texts';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { Choose, WatchWindows } from './support/menus';
import { EnterRoom } from './support/rooms';

/**
 * The same id is written out as 101 in selectors, URL patterns and limit maps below, so a change
 * here has to be made there too.
 */
const BAC = 101;
/** In dealing order: the player's 2 and 4 stand against the banker's natural 9. */
const bankerWins = [2, 44, 24, 65];
const GUEST_REFUSAL = 'Guest is not support this function';

/**
 * Rows count from 0. With a list of texts, toHaveText also checks the number and the order of the
 * cells.
 */
const Cells = (holder: Locator, row = 0) => holder.getByRole('row').nth(row).getByRole('cell');
/**
 * A gateway call carries its name in cmd or in action; cmd wins where both are present.
 */
const Calls = ({ server }: Client, name: string) =>
  server.gatewayCalls.filter(({ cmd, action }) => (cmd ?? action) === name);
/**
 * The envelope of a successful gateway reply, in the form that route.fulfill takes.
 */
const Result = (result: unknown) => ({ json: { errorCode: 0, errorMessage: '', result } });

/** Expects a notice with a text, or with the words of a text id, and lets it go. */
async function ExpectMessage(page: Page, message: string | { id: TextID }): Promise<void> {
  const words = page.locator('#remind_txt');
  // A plain string has to equal the whole notice. An id is looked up as the class text_<id> inside
  // it, which keeps the check apart from the wording.
  if (typeof message === 'string') await expect(words).toHaveText(message);
  else await expect(words.locator(`.text_${message.id}`)).toBeAttached();
  // The words outlast the box, and must not pass for the next notice's.
  await words.evaluate((element) => element.replaceChildren());
  // The notice closes on a timer, so the page's clock is moved on instead of waiting.
  await page.clock.fastForward(1500);
}

/** Lets the test answer the gateway commands whose address or form matches. */
async function Intercept(page: Page, command: RegExp, Answer: (route: Route) => unknown): Promise<void> {
  // The handler registered last runs first, and fallback hands the request to the one before it.
  // Several interceptions can therefore be active on one page, each taking only its own commands.
  await page.route(/Gateway\.php/, (route) => {
    const request = route.request();
    // Address and form are joined into one string, so a pattern may match a query parameter or a
    // posted field. Without a form the second part reads "null".
    return command.test(`${request.url()}&${request.postData()}`) ? Answer(route) : route.fallback();
  });
}

/** Rounds that the member has won with 100 on the banker. */
function PlayRounds({ server, member }: Client, count: number): void {
  // The rounds go to table 2, without touching the page. Each one pays 95 net on a bet of 100,
  // which is where the 1,140 for twelve rounds and the 285 for three come from further down.
  const table = server.Table(BAC, 2);
  const chips = table.rules.game.areas.slice(0, 1).map((area) => ({ area, cents: 100_00 }));
  for (let round = 0; round < count; round++) {
    // The order is fixed: the bet needs an open table, the cards must be set before the result
    // stage deals them, and the payout needs the result.
    table.ToBetting();
    table.Bet(member, chips, 0);
    table.FixNext(bankerWins);
    table.ToStage(Stage.Result);
    table.PayOut();
  }
}

const SitDown = (client: Client, ui: LayoutID) => EnterRoom(client, BAC, 'onlybac', ui);

test.describe('far from the casino’s time zone', () => {
  // With the browser in another zone, a report range worked out from local time could miss the
  // round just played.
  test.use({ timezoneId: 'America/Los_Angeles' });

  test('a member bets, finds the round in the reports and replays it', async ({ client, page, server }) => {
    const room = await SitDown(client, 6);
    const table = server.Table(BAC);
    await room.locator('#Banker').click();
    await room.locator('#Tie').click();
    await room.locator('#bet_btn').click();
    // Two bets of 50 leave 99,900 of the 100,000 that the member starts with. The balance is
    // polled because the bet has to travel from the room to the server first.
    await expect.poll(() => client.member.balance).toBe(99_900);
    table.FixNext(bankerWins);
    table.ToStage(Stage.Result);
    table.PayOut();

    await page.locator('#ui_3_report_btn').click();
    const { gameNo, gameNoRound } = table.round;
    const lines = page.locator('#report_bet_content');
    // One line stands for the whole round: 47.5 won on Banker less 50 lost on Tie makes -2.5.
    await expect(Cells(lines)).toHaveText([
      /:\d\d/,
      `${gameNo}-${gameNoRound}`,
      'Baccarat 1',
      '100',
      '100',
      '-2.5',
      '',
    ]);
    await lines.getByRole('button').click();
    const detail = page.locator('#report_detail_content');
    // The detail splits the round by bet. Banker comes first with its 47.5, and the lost Tie is
    // the one amount in red.
    await expect(Cells(detail)).toHaveText([/:\d\d/, 'Banker', '50', '50', '47.5', '']);
    await expect(detail.locator('.red')).toHaveText('-50');

    await detail.getByRole('button').first().click();
    // The cards are dealt in turn, so 2 and 24 make the player's 6, and 44 and 65 the banker's 9.
    await expect(page.locator('#openResultBox figcaption')).toHaveText(['6', '9']);
    const video = page.locator('#replay_video');
    await expect(video).toHaveAttribute(
      'src',
      new RegExp(`OpenVideo&gtype=101&table=1&no1=${gameNo}&no2=${gameNoRound}$`),
    );
    // The address alone would pass for a video that cannot be decoded; a moving time shows that it
    // plays.
    await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.currentTime)).toBeGreaterThan(0);

    await page.locator('#replay_box .close_btn').click();
    await page.locator('#report_detail_close').click();
    await page.locator('#report_quota_btn').click();
    // The first line is the payout: the stake of 50 comes back with the 47.5 won, which takes
    // 99,900 to 99,997.5.
    await expect(Cells(page.locator('#report_quota_content'))).toHaveText([
      /:\d\d/,
      'Payout',
      '99,900',
      '99,997.5',
      '97.5',
    ]);
  });
});

test('a report is paged and filtered, and a late reply is not drawn', async ({ client, page }) => {
  // Twelve rounds at ten lines a page leave two lines for the second page.
  PlayRounds(client, 12);
  await SitDown(client, 3);
  await page.locator('#ui_3_report_btn').click();
  const lines = page.locator('#report_bet_content');
  await expect(lines.getByRole('button')).toHaveCount(10);
  await page.locator('#menu_ver2_payoutEnd').click();
  // The page sum covers the two lines shown, 2 × 95 = 190, and the total all twelve, 12 × 95 =
  // 1,140.
  await expect(lines.locator('.sum .green')).toHaveText(['190', '1,140']);
  // Turning the page has sent no second request: the pages are cut from the one reply.
  expect(Calls(client, 'GetGameReport')).toHaveLength(1);

  const held: Route[] = [];
  // Only Baccarat's request matches and is kept open. Roulette's goes through, so the replies
  // arrive in the reverse of the order in which the games were chosen.
  await Intercept(page, /gid=101/, (route) => held.push(route));
  for (const game of ['Baccarat', 'Roulette']) {
    await page.locator('#gameReportBox').click();
    await page.locator('#gameReportList').getByRole('button', { name: game }).click();
    // The old lines have to go as soon as a game is chosen, before its reply is there.
    await expect(lines.locator('.line')).toHaveCount(0);
  }
  await expect(lines.locator('.text_account_empty')).toBeVisible();
  // The wait is set up before the held request is let go, and is tied to that very request, so
  // that another one's end cannot satisfy it.
  await Promise.all([
    page.waitForEvent('requestfinished', (request) => request === held[0]?.request()),
    held[0]?.continue(),
  ]);
  // Going to the first page draws the list anew. A late reply that was stored, though not drawn at
  // once, would show up here.
  await page.locator('#menu_ver2_payoutStart').click();
  await expect(lines.locator('.text_account_empty')).toBeVisible();
  await expect(page.locator('#report_bet .report-pager')).toHaveText('1/1');
});

test('a member changes the limit set once the server agrees, and is held to it at the table', async ({
  client,
  page,
  server,
}) => {
  const room = await SitDown(client, 6);
  const asked = () => server.Received(Protocol.SelectBetLimit, BAC).length;
  // Hides the imported Choose within this test. It expects exactly one request for each
  // submission.
  const Choose = async (name: string) => {
    const requests = asked();
    await room.locator('#limit_btn').click();
    // Checked at each opening: after a refusal, and while a choice is still unanswered, the set in
    // force stays marked.
    await expect(page.locator('.limitset_item.select')).toHaveText('10 - 10,000');
    await page.getByRole('button', { name }).click();
    await page.locator('#limitSubmit').click();
    await expect.poll(asked).toBe(requests + 1);
  };
  server.Refuse(BAC, Protocol.SelectBetLimit);
  await Choose('1 - 1,000');
  await ExpectMessage(page, { id: 'limit_failed' });

  // Replies are held back from here on, so that two choices and a join are under way together.
  const hold = server.Hold(BAC, Protocol.SelectBetLimit);
  await Choose('100 - 50,000');
  await Choose('1 - 1,000');
  // A window that has yet to hear of the choice joins with the old one.
  const oldChoice = { groupID: 1, dtBetLimitSelectID: { 101: 2 } };
  await client.Post('SendToServer', { gameID: BAC, protocol: Protocol.JoinTable, data: oldChoice });
  // Three messages are waiting: the two choices and the join that carries the old set.
  await expect.poll(() => hold.protocols.length).toBe(3);
  await expect(page.locator('#remind_txt')).toBeEmpty();
  hold.Release();
  await ExpectMessage(page, { id: 6412 });
  // The last choice wins, not the old set named by the join. The map also carries set 2 for game
  // 102, so choosing for one game leaves the other's entry as it was.
  expect(server.Received(Protocol.SelectBetLimit, BAC).at(-1)).toMatchObject({
    dtBetLimitSelectID: { 101: 1, 102: 2 },
  });

  await room.locator('#limit_btn').click();
  await page.locator('#infoNavItem').click();
  // The third row is the 1:8 bet, whose maximum of 200 in the new set is the one tested at the
  // table below.
  await expect(Cells(page.locator('#roomlimit_content_body'), 2)).toHaveText(['', '1:8', '1', '200']);
  const thumb = page.locator('#roomlimit_content_body_scroll_item');
  await expect(thumb).toBeVisible();
  await expect(thumb).toHaveCSS('--scrolled', '0');
  await page.locator('#roomlimit_content_body').evaluate((rows) => rows.scrollTo(0, rows.scrollHeight));
  // Scroll positions may be rounded, so the end of the list can read slightly under 1.
  await expect(thumb).toHaveCSS('--scrolled', /^(1|0\.9)/);
  await page.locator('#limit_close').click();

  // Chips of 50 reach the maximum with the fourth tap. The fifth would make 250, so the stack
  // stays at 200 and the notice appears.
  for (let chips = 0; chips < 5; chips++) await room.locator('#Tie').click();
  await expect(room.locator('#Tie .art-stack')).toHaveAttribute('data-amount', '200');
  await ExpectMessage(page, 'Exceeds the maximum limit.');
});

for (const [gameID, mode] of [
  [BAC, 'onlybac'],
  [126, 'onlydgtg2'],
] as const) {
  test(`the member list of game ${gameID} shows the bets, follows at a press and stays fresh`, async ({
    client,
    page,
    server,
  }) => {
    const table = server.Table(gameID);
    const player = table.crowd.players.at(-1);
    if (!player) throw new Error('The table is empty');
    // The name contains both separators of the follow list, where commas part the fields and
    // semicolons the entries. It has to be stored as A12B, or one player would be read back as
    // several broken entries.
    player.userName = 'A;1,2,B';
    const room = await EnterRoom(client, gameID, mode, 3);
    await room.locator('#btn_thistable').click();
    // The member's own entry is listed too, but cannot be followed.
    await expect(page.locator(`#followBtn_${client.member.memberID}`)).toBeDisabled();
    await expect(page.locator('.member-entry').first().locator('.bets')).toHaveText(/\d\.00/);

    const button = page.locator(`#followBtn_${player.memberID}`);
    await button.click();
    // Following moves the player to the top of the list, although this was the last of the crowd.
    await expect(page.locator('.member-entry').first().locator('.following')).toBeVisible();
    expect(client.member.follow1).toBe(`${player.memberID},${player.headID},A12B;`);
    await button.click();
    // A string has to equal the whole class attribute, so no other state class may be left on the
    // button.
    await expect(button).toHaveClass('unfollow');

    // A player who sits down while the list is open is added to it, and the name Anonymous is
    // drawn as "guest".
    server.Push(gameID, Protocol.TakeSeat, { ...table.areaIDs, memberID: -50, userName: 'Anonymous', seatID: 9 });
    await expect(page.locator('#userList_-50 .name')).toHaveText('guest');
  });
}

test('in layout 3 the deposit page opens in a new window, and the stage still follows its own', async ({
  client,
  page,
  server,
}) => {
  const opened = await WatchWindows(page);
  // The override is in place before entering. The account takes the place of the marker in braces.
  server.urlOverrides.depositurl = 'https://bank.example/?who={account}';
  await client.Enter({ ui: 3 });
  await page.locator('#ui_3_deposit_btn').click();
  await expect.poll(() => opened).toEqual([`https://bank.example/?who=${client.member.account} noopener`]);
  await expect(page.locator('#deposit_box')).toHaveCount(0);
  await page.setViewportSize({ width: 800, height: 450 });
  // The window's own size still drives the stage after the other window was opened: 800 by 450
  // gives a width of 800px.
  await expect(page.locator('html')).toHaveCSS('--stage-width', '800px');
});

test.describe('on a phone', () => {
  test.use(screens.upright);

  test('a member follows a dealer and is taken to that table from the lobby', async ({ client, page, server }) => {
    // A frame locator is resolved at each use, so it can be made before the room exists.
    const room = client.Frame(BAC);
    await client.Enter({ ui: 0 });
    await client.Post('ChangeIFrame', { gameID: BAC });
    await client.Post('SendToServer', { gameID: BAC, protocol: Protocol.JoinTable, data: { groupID: 2 } });
    // The follow button acts on the dealer of the current table, so the test waits until the room
    // shows table 2.
    await expect(room.locator('#container')).toHaveAttribute('data-group', '2');
    await room.locator('.room-follow').tap();
    const entry = page.locator('#attention-dialog .follow-entry');
    await expect(entry).toHaveText(`${server.Table(BAC, 2).dealer.dealerName} 2`);
    await page.locator('#attention_close').tap();
    await page.locator('#golobby_btn').tap();
    // The server must have seen the member leave, or the same check after the return would pass
    // without any move.
    await expect.poll(() => server.Table(BAC, 2).Players()).not.toContain(client.member);

    await Choose(page, 'btn-follow');
    await entry.getByRole('button', { name: 'Go to table' }).tap();
    await expect(page.locator('#iframe_101')).toBeVisible();
    await expect.poll(() => server.Table(BAC, 2).Players()).toContain(client.member);
    await expect(page.locator('#attention-dialog, .menu-box.on')).toHaveCount(0);
  });

  test('a guest is refused the reports, the profile and the limit sets', async ({ client, page, server }) => {
    await client.Enter({ ui: 4, sid: server.casino.members.AddGuest().sid });
    for (const id of ['menu_ver2_report', 'menu_ver2_portrait']) {
      await Choose(page, id);
      await ExpectMessage(page, GUEST_REFUSAL);
    }
    await expect(page.locator('#rakeback_item')).toBeHidden();
    await expect(page.locator('.account-panel')).toHaveCount(0);

    await Choose(page, 'menu_ver2_rank');
    // The leaderboard stays open to guests. The exact comparison also shows that the call carries
    // nothing but its name and the language.
    await expect.poll(() => Calls(client, 'GetTodayWinrate')).toEqual([{ cmd: 'GetTodayWinrate', lang: 'en' }]);
    await client.Post('MultipleAction', { action: 'LimitRequest', gameID: BAC });
    await page.locator('#settingNavItem').tap();
    await ExpectMessage(page, GUEST_REFUSAL);
    await expect(page.locator('#limitInfoContent')).toBeVisible();
    // The refusal comes from the page itself: neither panel's request has left it.
    expect([...Calls(client, 'GetGameReport'), ...Calls(client, 'GetMemberInfo')]).toEqual([]);
  });

  test('leaderboards mask names, follow up to ten players and ask once in ten minutes', async ({ client, page }) => {
    // Nine entries leave room for exactly one more under the limit of ten.
    const nine = Array.from({ length: 9 }, (_, index) => `${9000 + index},1,Someone;`).join('');
    client.member.follow1 = nine;
    await client.Enter({ ui: 4 });
    await Choose(page, 'menu_ver2_rank');
    const richest = page.locator('#rank_regal_content .scroll');
    // The member's own line comes first, with the name masked and no follow button, so the first
    // button found in the list belongs to somebody else.
    await expect(Cells(richest)).toHaveText(['1', 'De***mo', '100,000.00', '']);
    await expect(Cells(richest).getByRole('button')).toHaveCount(0);

    const marks = richest.getByRole('button');
    await marks.first().tap();
    await expect(page.locator('#followMsgBox .text_6408')).toBeVisible();
    // The new entry is appended and the nine old ones keep their text and order.
    await expect.poll(() => client.member.follow1).toMatch(new RegExp(`^${nine}\\d+,\\d+,\\w+;$`));
    await marks.nth(1).tap();
    await ExpectMessage(page, 'over the limit');
    await expect(richest.locator('.follow-mark.on')).toHaveCount(1);
    // A tap on a marked player asks before it removes the entry; the list then equals the original
    // nine again.
    await marks.first().tap();
    await page.locator('#remind_box:has(.text_6413) .btn-type1').tap();
    await expect.poll(() => client.member.follow1).toBe(nine);
    await expect(richest.locator('.follow-mark.on')).toHaveCount(0);

    // Both times count from the present, not from each other: after 1 minute the first reply still
    // serves, after 11 it is asked for again.
    for (const [minutes, requests] of [
      [1, 1],
      [11, 2],
    ] as const) {
      await page.locator('#rank_box_close').tap();
      await page.clock.setSystemTime(Date.now() + minutes * 60_000);
      await Choose(page, 'menu_ver2_rank');
      await expect.poll(() => Calls(client, 'GetRichKing').length).toBe(requests);
    }
  });

  test('the profile and the rakeback follow from the rounds played', async ({ client, page, server }) => {
    await client.Enter({ ui: 4 });
    PlayRounds(client, 3);
    await Choose(page, 'menu_ver2_portrait');
    await expect(page.locator('#personal_rank')).toHaveText(/^\d+$/);
    await expect(page.locator('#personal_todayBet')).toHaveText('300.00');
    await expect(page.locator('#personal_todayBet_star .on')).toHaveCount(1);
    // All three rounds were on the banker and won, so the first rate is 100% and the other six are
    // 0%.
    await expect(page.locator('.personal-rates b')).toHaveText(['100%', ...Array(6).fill('0%')]);
    // The ids are tapped in this order: open the portraits, pick number 7, save.
    for (const id of ['personal_portrait', 'hs7', 'changeheadshot-save']) await page.locator(`#${id}`).tap();
    await expect(page.locator(':is(#personal_portrait, #menu_ver2_portrait) .pb107')).toHaveCount(2);
    await expect.poll(() => server.Received(Protocol.SetHeadPortrait)).toEqual([{ headID: 7 }]);
    await page.locator('#personal_close').tap();

    await Choose(page, 'rakeback_item');
    // The rakeback is half a percent of the bets: 300 gives 1.50.
    await expect(page.locator('#rakeback_box dd')).toHaveText(['300.00', '1.50']);
    await page.locator('#validSettleBtn').tap();
    await ExpectMessage(page, { id: 6440 });
    // Three wins of 95 and the rakeback of 1.50 bring 100,000 to 100,286.5.
    expect(client.member.balance).toBe(100_286.5);
    await Choose(page, 'rakeback_item');
    await expect(page.locator('#validCostValue')).toHaveText('0.00');
    await expect(page.locator('#validSettleBtn')).toBeHidden();
  });

  test('an order needs a positive amount on a channel that is shown, and opens only a web page', async ({
    client,
    page,
  }) => {
    const opened = await WatchWindows(page);
    const channels = [{ ps_id: 8, name: 'Wallet', single_min: 100, single_max: 5000 }];
    await Intercept(page, /getPaymentList/, (route) => route.fulfill(Result({ list: { bank: [], alipay: channels } })));
    const orders: string[] = [];
    const pages = ['javascript:alert(1)', 'https://pay.example/go'];
    await Intercept(page, /creatOrder/, (route) => {
      // push returns the new length, so the first order gets the first address and the second
      // order the next.
      const redirect_url = pages[orders.push(route.request().postData() ?? '') - 1];
      return route.fulfill(Result({ redirect_type: 'form', redirect_url, form: { data: 'a%2Fb' } }));
    });
    await client.Enter({ ui: 4 });
    await client.Post('ThirdAction', { action: 'Show' });
    const [amount, submit] = [page.locator('#third_input'), page.locator('#third_submit_btn')];
    await expect(amount).toHaveAttribute('placeholder', '100 - 5000');
    await expect(submit).toBeDisabled();
    const reading = page.locator('#third_reading');
    // A negative amount, a fraction, and one that can be read as 20 or as 20,000. The field says
    // nothing while typing; the hint comes with the submission.
    for (const text of ['-5', '250.75', '20.000']) {
      await amount.fill(text);
      await expect(reading).toBeEmpty();
      await submit.tap();
      await expect(reading.locator('.text_amount_unclear')).toBeVisible();
    }
    await amount.fill('1,250.00');
    await expect(reading).toHaveText('1 250 RMB');
    // The bank list is empty, so the button goes off although the amount is good.
    await page.locator('#third_item_bank').tap();
    await expect(submit).toBeDisabled();
    await page.locator('#third_item_alipay').tap();

    // The first order is answered with a script address, which counts as a failed order. Only the
    // second may open a window.
    await submit.tap();
    await ExpectMessage(page, { id: 'order_failed' });
    await submit.tap();
    // The form value arrives already encoded and must not be encoded again, which would turn %2F
    // into %252F.
    await expect.poll(() => opened).toEqual(['https://pay.example/go?data=a%2Fb noopener']);
    expect(orders[1]).toBe(`sid=${client.member.sid}&code=payment&action=creatOrder&ps_id=8&amount=1250&bank=`);
  });

  test('a double tap makes one order, and the player hears when it was not made or its page is late', async ({
    client,
    page,
  }) => {
    const opened = await WatchWindows(page);
    const channels = [{ ps_id: 8, name: 'Wallet', single_min: 100, single_max: 5000 }];
    await Intercept(page, /getPaymentList/, (route) => route.fulfill(Result({ list: { alipay: channels } })));
    const orders: Route[] = [];
    await Intercept(page, /creatOrder/, (route) => orders.push(route));
    await client.Enter({ ui: 4 });
    await client.Post('ThirdAction', { action: 'Show' });
    const [amount, submit] = [page.locator('#third_input'), page.locator('#third_submit_btn')];
    await amount.fill('250');

    // Two ways to fail: a refusal in the gateway's envelope and a body that is not JSON. Both have
    // to release the button for the next order.
    const answers = [{ json: { errorCode: 9, errorMessage: 'limit' } }, { body: '<html>' }];
    for (const [index, answer] of answers.entries()) {
      await submit.dblclick();
      await expect(submit).toBeDisabled();
      // A second order from the double tap would push the counts that follow too high, and the
      // final count of three at the latest.
      await expect.poll(() => orders.length).toBe(index + 1);
      await orders[index]?.fulfill(answer);
      await ExpectMessage(page, { id: 'order_failed' });
    }

    await submit.dblclick();
    await expect.poll(() => orders.length).toBe(3);
    // A slow order stays pending: 25 seconds on, the button still cannot send another.
    await client.Skip(25_000);
    await expect(submit).toBeDisabled();
    // By now the browser has forgotten the tap, and would block the window.
    await page.evaluate(() => Object.defineProperty(navigator, 'userActivation', { value: { isActive: false } }));
    await orders[2]?.fulfill(Result({ redirect_type: 'url', redirect_url: 'https://pay.example/new' }));
    const link = page.locator('#third_page_link');
    await expect(link).toHaveAttribute('href', 'https://pay.example/new');
    await expect(submit).toBeHidden();
    // A new amount starts a new order, so the link to the finished one gives way to the button.
    await amount.fill('300');
    await expect(submit).toBeEnabled();
    await expect(link).toBeHidden();
    expect(opened).toEqual(['https://pay.example/new noopener']);
    expect(orders).toHaveLength(3);
  });

  test('the deposit page is framed with the account encoded, and only from a web address', async ({
    client,
    page,
    server,
  }) => {
    await client.Enter({ ui: 4 });
    // An unencoded ampersand would end the account parameter after "a".
    server.Push(109, Protocol.LoginByAccount, { bOk: 1, sid: client.member.sid, account: 'a&b' });
    await Choose(page, 'deposit_item');
    await expect(page.locator('#depositIframe')).toHaveAttribute('src', /deposit\?account=a%26b$/);

    server.urlOverrides.depositurl = 'javascript:alert(1)';
    await client.Enter({ ui: 4 });
    await page.locator('#set_btn').tap();
    // The menu must be seen open first; otherwise the hidden deposit item would prove nothing.
    await expect(page.locator('#rakeback_item')).toBeVisible();
    await expect(page.locator('#deposit_item')).toBeHidden();
  });

  // Valid JSON with the wrong shapes: null and numbers in place of records, a number and a string
  // in place of lists.
  const odd = {
    report: [{ 0: { 0: null }, 1: 7 }, 3],
    richRanking: [null, {}],
    TdallRank: 5,
    TodayWirate: [],
    list: 'x',
  };
  const badReplies: Record<string, Parameters<Route['fulfill']>[0]> = {
    empty: Result(null),
    refused: { json: { errorCode: 9 } },
    'not JSON': { body: '<html>' },
    malformed: Result(odd),
  };

  test('panels can be used and closed whatever the gateway replies', async ({ client, page }) => {
    // The index also picks the layout, so the order of the replies matters: the even ones run in
    // layout 0, the odd ones in layout 4.
    for (const [index, [kind, reply]] of Object.entries(badReplies).entries()) {
      await test.step(kind, async () => {
        // Earlier steps leave their handlers on the page. The newest runs first, so this step's
        // reply is the one that counts.
        await Intercept(page, /Report|King|Winrate|MemberInfo|GetValid|PaymentList/, (route) => route.fulfill(reply));
        const bCard = index % 2 === 1;
        await client.Enter({ ui: bCard ? 4 : 0 });
        const openers = [
          () => Choose(page, bCard ? 'menu_ver2_report' : 'report_item'),
          () => Choose(page, bCard ? 'menu_ver2_rank' : 'btn-ranking'),
          () => Choose(page, bCard ? 'menu_ver2_portrait' : 'btn-personalinfo'),
          () => Choose(page, 'rakeback_item'),
          () => client.Post('ThirdAction', { action: 'Show' }),
        ];
        const panel = page.locator('.account-panel');
        for (const Open of openers) {
          // The wait starts before the panel opens, or a quick reply could be missed.
          await Promise.all([page.waitForResponse(/Gateway/), Open()]);
          await expect(panel.locator('.spinner')).toHaveCount(0);
          await panel.locator('.close_btn').tap();
          // The panel has to be gone before the next opener runs, since the locator matches
          // whichever panel is open.
          await expect(panel).toHaveCount(0);
        }
      });
    }
  });

  test('panels whose request is lost are asked for again, and lead to a reload when they do not come', async ({
    client,
    page,
  }) => {
    await client.Enter({ ui: 4 });
    await page.route(/AccountPanels/, (route) => route.abort());
    await Choose(page, 'menu_ver2_report');
    const offer = page.getByRole('alertdialog', { name: 'This could not be loaded. Reload the page?' });
    // Both waits are started together, so that the load event of the reload is not missed.
    await Promise.all([page.waitForEvent('load'), offer.locator('.btn-type1').click()]);
    await client.Loaded();

    await page.unrouteAll();
    // A route that ends after one request can leave the next one hanging.
    let requests = 0;
    // Only the first request fails. The panel then appears without a reload, because the page asks
    // again by itself.
    await page.route(/AccountPanels/, (route) => (requests++ === 0 ? route.abort() : route.continue()));
    await Choose(page, 'menu_ver2_report');
    await expect(page.locator('#report_box')).toBeVisible();
    // Emptied in place, since the client holds this array; the failed loads were brought about on
    // purpose.
    client.problems.length = 0;
  });
});
