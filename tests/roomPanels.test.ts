/*
 * Browser tests of what surrounds the betting in a room: chat, following a dealer, the strip of
 * other tables, the tools, the limits and the chip rail. A test enters a room in a given layout,
 * works its controls and compares what is shown with what the server received. Where the server
 * has to act first, the test pushes or publishes a message and waits for its effect on the page.
 * The phone tests run in groups with their own screen, since they tap instead of click.
 */
import { CHAT } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { expect, screens, test } from './support/fixtures';
import { EnterOnlyBaccarat } from './support/onlyBaccarat';
import { EnterRoom } from './support/rooms';

test('chat sends texts, phrases and emoji, and shows what is said as plain text', async ({ client, server }) => {
  const room = await EnterOnlyBaccarat(client, 3);
  const field = room.locator('#inputTextBox');
  const mine = room.locator('.messenger_item.me');
  await room.locator('#openMessageBtn').click();

  // One character too many: Enter leaves the text in the field, and the list of received messages
  // below has no trace of it.
  await field.fill('x'.repeat(151));
  await field.press('Enter');
  await expect(field).toHaveValue('x'.repeat(151));
  await field.fill('<b>hello</b>');
  await field.press('Enter');
  await room.locator('#msg_btn').click();
  await room.locator('.smessage_item').last().click();
  await room.locator('#smj_btn').click();
  await room.locator('.semoji_item').last().click();

  await expect(mine).toHaveCount(3);
  await expect(mine.first()).toHaveText('Demo : <b>hello</b>');
  // The phrase and the emoji are drawn as elements of their own, found by class. They carry the
  // numbers 159 and 28, while the server is sent 9 and 28.
  await expect(mine.locator('.text_159, .emoji28')).toHaveCount(2);
  const place = { gameID: 101, groupID: 1, areaID: -1 };
  // The whole list is compared, so a message too many, a wrong order or the refused long text
  // would fail here.
  expect(server.Received(Protocol.ChatMessage)).toEqual([
    { ...place, messageType: 'TextMessage', arguments: '', contents: '<b>hello</b>' },
    { ...place, messageType: 'Example', arguments: '9', contents: '' },
    { ...place, messageType: 'Emoji', arguments: '28', contents: '' },
  ]);

  // The next connection is told the last lines once more.
  const say = { sender: 'Player', senderName: 'Ann', messageType: 'TextMessage', arguments: '' };
  server.DropSocket(CHAT);
  // The second JoinChatRoom shows that the dropped connection was replaced. A line said earlier
  // could be lost between the two.
  await client.Until(() => server.Received(Protocol.JoinChatRoom).length === 2);
  server.casino.hub.Chat(place, { ...say, senderID: 7, contents: 'new' });
  // Three own lines and Ann's make four. If the lines that are told again were added again, there
  // would be more.
  await expect(room.locator('.messenger_item')).toHaveCount(4);
  await expect(mine).toHaveCount(3);
});

test('a dealer is followed, unfollowed after a question, and refused by a full list', async ({ client, server }) => {
  // Builds the list in the form the server keeps: number, picture and name with commas, and a
  // semicolon after each dealer. others(2) gives 900,a.png,Ann;901,a.png,Ann;
  const others = (count: number) => Array.from({ length: count }, (_, id) => `${900 + id},a.png,Ann;`).join('');
  // Nine are followed at the start, so the tenth still fits. Later the list is filled to ten to
  // reach the limit.
  client.member.follow2 = others(9);
  const room = await EnterOnlyBaccarat(client, 8);
  const heart = room.locator('#follow_croupier');
  const { dealerID, dealerImage, dealerName } = server.Table(101, 1).dealer;

  await heart.click();
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  expect(client.member.follow2).toBe(`${others(9)}${dealerID},${dealerImage},${dealerName};`);

  await heart.click();
  // Unfollowing asks first, and the list changes only once this is confirmed. The room is in a
  // frame, but the question belongs to the page around it.
  await client.page.locator('#remind_box .go:visible').click();
  await expect(heart).toHaveAttribute('aria-pressed', 'false');
  expect(client.member.follow2).toBe(others(9));

  server.Push(101, Protocol.SetFollowDealers, { follow2: others(10) });
  // The full list changes nothing that could be waited for, so a balance is pushed after it on the
  // same game. Once the new sum is on show, the list before it has arrived too.
  server.Push(101, Protocol.BalanceUpdate, { memberID: client.member.memberID, balance: 1500.5 });
  await expect(client.page.locator('.user-balance:visible')).toContainText('1,500.50');
  await heart.click();
  await expect(client.page.locator('#remind_txt')).toHaveText('over the limit');
  // One request to follow and one to unfollow. The refused third press was stopped in the page and
  // never sent.
  expect(server.Received(Protocol.SetFollowDealers)).toHaveLength(2);
});

test.describe('on a phone', () => {
  test.use(screens.upright);

  test("a dealer's long name leaves the round its number", async ({ client, server }) => {
    const room = await EnterOnlyBaccarat(client, 4);
    const label = room.locator('.room-round');
    server.Table(101, 1).Publish(Protocol.TableInfo, { dealerName: 'Alexandrina' });
    await expect(label).toContainText('Alexandrina');
    // Runs in the browser, so it may use nothing from the test around it.
    const RightOf = (element: Element) => element.getBoundingClientRect().right;
    const number = await label.locator(':scope > :last-child').evaluate(RightOf);
    // The number is the label's last child. With its right edge inside the label's, a long name
    // has been shortened instead of pushing the number out.
    expect(number).toBeLessThan(await label.evaluate(RightOf));
  });

  test('the strip counts down, brings open tables forward and moves the player', async ({ client, server }) => {
    const room = await EnterOnlyBaccarat(client, 7);
    const items = room.locator('.flytable_table_list');
    const seventh = room.locator('#flytableItem_101_7_1');
    // Starts the betting at table 7 just before the strip is opened, so its clock must still stand
    // between 20 and 29 seconds.
    server.Table(101, 7).ToBetting();
    await room.locator('#table_info_btn').tap();
    await room.locator('#flytable_btn').tap();
    await expect(items).toHaveCount(12);
    await expect(items.first()).toHaveClass(/\bon\b/);
    await expect(seventh.locator('.time_count')).toHaveText(/^2\d$/);

    await seventh.focus();
    // The order changes while the strip is open, and table 7 moves to the front.
    await client.Until(async () => (await items.first().getAttribute('id')) === 'flytableItem_101_7_1');
    // An element that is taken out and put in elsewhere loses the focus, so the strip has to keep
    // it through the move. Otherwise a keyboard user would lose the place.
    await expect(seventh).toBeFocused();
    await seventh.tap();
    await expect.poll(() => server.Received(Protocol.JoinTable).at(-1)).toEqual({ groupID: 7 });
    await expect(room.locator('#flytable_box')).toBeHidden();
  });

  test('the tools open their panels, zoom the roads and clear the video', async ({ client, server, page }) => {
    const room = await EnterOnlyBaccarat(client, 4);
    server.Push(101, Protocol.BalanceUpdate, { memberID: client.member.memberID, balance: 1500.5 });
    await expect(room.locator('#userBalanceBox')).toHaveText('USD 1,500.50');

    await room.locator('#big_zoom_btn').tap();
    const zoom = room.locator('#cardroad_box_zoom_box');
    // The enlarged road must hold one mark for each round that the counter names.
    await expect(zoom.locator('.road-paper > i')).toHaveCount(
      Number(await room.locator('[data-counter="totalCount"] b').innerText()),
    );
    await zoom.tap();
    await expect(zoom).toBeHidden();

    // The size of a mark follows the paper's font size, read as computed pixels, so the zoom is
    // measured without naming a size.
    const MarkSize = () =>
      room.locator('.road-eye .road-paper').evaluate((paper) => Number.parseFloat(getComputedStyle(paper).fontSize));
    const usual = await MarkSize();
    await room.locator('#three_zoom_btn').tap();
    expect(await MarkSize()).toBeGreaterThanOrEqual(2 * usual);
    await room.locator('#three_zoom_btn').tap();
    // Exactly the former size: the second tap must undo the first without a remainder.
    expect(await MarkSize()).toBe(usual);

    await room.locator('#table_info_btn').tap();
    for (const id of ['limit_btn', 'btn_thistable', 'signal_icon', 'video_quality_btn']) {
      await room.locator(`#${id}`).tap();
      // These dialogs open in the page, outside the room's frame. Strict matching also demands
      // that only one is on show at a time.
      const dialog = page.locator('.dialog.on:visible');
      await dialog.locator('button:has(.text_close)').tap();
      // The next button may be tapped only when the dialog is gone, as it could lie over the
      // button.
      await expect(dialog).toHaveCount(0);
    }

    await room.locator('#menuMask').tap();
    await expect(room.locator('#table_info_box')).toBeHidden();

    const tools = room.locator('.room-toolbar button:visible');
    await room.locator('#table_info_btn').tap();
    await room.locator('#btnHidden').tap();
    // The check needs exactly one match, so it proves both that the other tools are hidden and
    // that the button to bring them back remains.
    await expect(tools).toHaveId('btnHidden');
    await tools.tap();
    await expect(room.locator('#openMessageBtn')).toBeVisible();
  });

  test("table news shows the table's limits, the player's and who is there", async ({ client, server }) => {
    const room = await EnterOnlyBaccarat(client, 99);
    // In the page the pair ending in 03 belongs to the tie and the one ending in 04 to the pairs.
    // The value 4500 tests the short form, 4.5K.
    server.Push(101, Protocol.SelectBetLimit, { gameID: 101, minBet03: 3, maxBet03: 300, minBet04: 4, maxBet04: 4500 });
    // Neither pushed pair may show up here: this button keeps to the range of the main bet.
    await expect(room.locator('#limitValue')).toHaveText('10-10K');
    await room.locator('#limit_btn').tap();

    await expect(room.locator('#table_news_thistable_box dd')).toHaveText(['500K', '50K', '50K']);
    // The count is read from the server's own table, so the test does not depend on how many
    // players it seats.
    await expect(room.locator('.table_content_list')).toHaveCount(server.Table(101, 1).Players().length);
    await room.locator('#table_news_personal_btn').tap();
    await expect(room.locator('#table_news_personal_Tie')).toHaveText('3-300');
    await expect(room.locator('#table_news_personal_Pair')).toHaveText('4-4.5K');
    await room.locator('#table_news_btn').tap();
    await expect(room.locator('#table_news_box')).toBeHidden();
  });

  test('in the layout with table news, dragon tiger, which has none, opens the limits', async ({ client, page }) => {
    const room = await EnterRoom(client, 102, 'onlydgtg', 99);
    // The same button in the same layout as in the test above, but here it must lead to the dialog
    // of the limits in the page.
    await room.locator('#limit_btn').tap();
    await expect(page.locator('#limit_close')).toBeVisible();
  });
});

test.describe('on a phone on its side', () => {
  test.use(screens.sideways);

  test("the arrows scroll layout 1's chips up and down", async ({ client }) => {
    const room = await EnterOnlyBaccarat(client, 1);
    const Top = () => room.locator('#chip_box').evaluate((rail) => rail.scrollTop);
    // The rail has to be filled before it can scroll, and a chosen chip shows that it is.
    await expect(room.locator('#chip_box .on')).toBeVisible();
    await room.locator('#chip_arrow_2').tap();
    // Polled, since the scrolling may take a while after the tap.
    await expect.poll(Top).toBeGreaterThan(0);
    await room.locator('#chip_arrow_1').tap();
    await expect.poll(Top).toBe(0);
  });
});
