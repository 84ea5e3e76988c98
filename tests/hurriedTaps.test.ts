/*
 * Taps the same point of a touch screen again after the page has changed under it, with the tap
 * shield on. A way to tap is taken while its target is at rest, and it keeps the point even when
 * something else comes to lie there. Several checks have two halves: the early tap must do
 * nothing, and a later one at the same point must work, which proves that the point was a live
 * one.
 */
import type { Locator, Page } from '@playwright/test';
import { LOBBY } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { expect, screens, test } from './support/fixtures';
import { JoinTable } from './support/rooms';

test.use({ ...screens.upright, bTapShield: true });

/**
 * A shield that still lies over the page would take the next tap, so a step that is meant to work
 * waits here first.
 */
const Settled = (page: Page) => expect(page.locator('.tap-shield')).toHaveCount(0);

/** Gives a way to tap where `target` is now, whatever lies there by then. */
async function AimAt(target: Locator) {
  const page = target.page();
  await expect(target).toBeVisible();
  await Settled(page);
  // Measured once, so the point stays the same when the target moves or goes.
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  return () => page.touchscreen.tap(x + width / 2, y + height / 2);
}

test('a double tap on what goes lays no chip on the board below, and a tap on a notice reaches what it covers', async ({
  client,
  page,
  server,
}) => {
  server.Table(101).ToBetting();
  await client.Enter({ ui: 4 });
  await JoinTable(client, 101);
  const room = client.Frame(101);
  const stakes = room.locator('.slot-board .art-stack');

  await room.locator('#btn-pataward').tap();
  // The second tap falls beside the question that the first has brought.
  const TapAmount = await AimAt(room.locator('#patawardopen-box-money-50'));
  await TapAmount();
  await TapAmount();
  const TapYes = await AimAt(page.locator('#remind_box .btn-type1'));
  await TapYes();
  await TapYes();
  await Settled(page);
  await expect.poll(() => server.Received(Protocol.DealerTip).length).toBe(1);
  await expect(stakes).toHaveCount(0);
  // By now a tap there is meant for the board.
  await TapYes();
  // The point does lie over the board, so the count of zero above was not due to a tap that
  // missed.
  await expect(stakes).not.toHaveCount(0);
  await room.locator('#cancel_btn').tap();

  await client.Post('ChangeIFrame', { gameID: LOBBY });
  const { lobby } = client;
  const chips = lobby.locator('.multi-cell .art-stack');
  await lobby.locator('#game_btn_multi').tap();
  const TapBanker = await AimAt(lobby.locator('#groupMultiple_101_1_lightBanker'));
  // The table closes, and the next one's cell takes its place.
  server.Table(101, 2).ToBetting();
  server.Push(LOBBY, Protocol.TableInfo, { gameID: 101, groupID: 1, tableStatus: 0 });
  server.Push(LOBBY, Protocol.GetTableList, { gameArr: [{ gameID: 101 }] });
  await expect(lobby.locator('#groupMultiple_101_1')).toHaveCount(0);
  // This tap comes too soon after the change and must lay nothing. The same one lays a chip once
  // the double-tap time is over.
  await TapBanker();
  await client.OutlastDoubleTap();
  await expect(chips).toHaveCount(0);
  await TapBanker();
  await expect(chips).toHaveCount(1);
  await lobby.locator('#offMultipleBtn').tap();

  const TapCard = await AimAt(lobby.locator('.table-card').nth(2));
  await TapCard();
  await TapCard();
  await expect(room.locator('#container')).toBeVisible();
  await Settled(page);
  await expect(stakes).toHaveCount(0);

  await room.locator('#openChipsBtn').tap();
  await page.locator('#chip_b_1').tap();
  const chosen = page.locator('#chips_box .content_chip.on');
  await expect(chosen).toHaveCount(10);
  const TapNotice = await AimAt(page.locator('#remind_box section'));
  await TapNotice();
  // The notice lies over a chosen chip, so the tap passes through it and takes that chip off: 10
  // become 9.
  await expect(chosen).toHaveCount(9);
});

test('a tap on a list that has just sorted itself joins no table', async ({ client, page, server }) => {
  const Joins = () => server.Received(Protocol.JoinTable, 101);
  await client.Enter({ ui: 4 });
  const { lobby } = client;
  await lobby.locator('#sortByBetTime').tap();
  await client.HoldClock();
  const First = () =>
    lobby.locator('.lobby-tables > *').evaluateAll((cards: HTMLElement[]) => {
      // The cards are ordered by style, so their order in the document does not tell which one is
      // on top.
      const [first] = cards.sort((a, b) => Number(a.style.order) - Number(b.style.order));
      return first?.id;
    });
  const first = await First();
  const Tap = await AimAt(lobby.locator(`#${first}`));
  server.Table(101, 7).ToBetting();
  // The clock is held and moves in steps of 100 ms, so the tap falls soon after the new order
  // appears.
  while ((await First()) === first) await page.clock.runFor(100);
  await Tap();
  // A swipe that began on a shield would not scroll.
  await expect(lobby.locator('.tap-shield')).toHaveCount(0);
  await client.OutlastDoubleTap();
  expect(Joins()).toEqual([]);
  await page.clock.resume();
  // The clock of a browser's events may lag for good after a sleep.
  await lobby.locator('html').evaluate(() => Object.defineProperty(Event.prototype, 'timeStamp', { value: 0 }));
  await client.Skip(1000);
  await Tap();
  // The same point now joins table 7, which the sorting has brought to the top.
  await expect.poll(Joins).toMatchObject([{ groupID: 7 }]);
});
