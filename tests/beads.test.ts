/*
 * Tests the fan tan and se die rooms, which share their result box, road counters and spoken
 * results. Whole rounds are given as data to PlayRounds, and Called wraps each of them to check
 * the words on show and the speech as well. The other tests enter a room, publish stages, cards,
 * roads or bet totals from the server's table, and compare what the room draws. SendRoads is the
 * usual way to feed road history, as it lets time pass until the drawing has caught up.
 */
import type { FrameLocator } from '@playwright/test';
import { fanTan } from '../src/games/fanTan';
import { seDie } from '../src/games/seDie';
import { Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { HistoryData } from '../src/protocol/serverMessage';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { Tap } from './support/reach';
import { PlayRounds, type Round, TryEntrances } from './support/roomRounds';
import { ChangeLayout, EnterRoom } from './support/rooms';
import { Listen } from './support/speech';

const beads = { game: fanTan, mode: 'onlyfantan' };
const discs = { game: seDie, mode: 'onlysedie' };
const [BIG, SMALL, ODD, EVEN] = ['text_270', 'text_271', 'text_17', 'text_18'];

const Words = (room: FrameLocator) => room.locator('#opencard-box.on .result-words > *');
/**
 * Spells the discs as the first letters of their sides, in page order, such as 'wwwr'. It reads
 * once without waiting, and no discs give an empty string.
 */
const Sides = (room: FrameLocator, within: string) =>
  room.locator(`${within} .art-disc`).evaluateAll((all) => all.map((disc) => disc.dataset.side?.[0]).join(''));

/** A round with what the result box must say, and what must be spoken. */
function Called(round: Round, words: string[], speech: string): Round {
  // Set in AfterBet and read in AtResult, so it relies on the round calling the two in that order.
  let Heard: () => Promise<string[]>;
  return {
    ...round,
    async AfterBet(play) {
      // Listening starts before the round's own AfterBet, so nothing spoken from then on is
      // missed.
      Heard = await Listen(play.client);
      await round.AfterBet?.(play);
    },
    async AtResult(play) {
      await expect(Words(play.room)).toHaveClass(words);
      // Speech may come later than the words, hence the poll. The list must hold this one entry,
      // so a second announcement fails too.
      await expect.poll(Heard).toEqual([speech]);
      await round.AtResult?.(play);
    },
  };
}

/** Sends the table's roads, and lets time pass until `IsDrawn`. */
async function SendRoads(client: Client, gameID: number, historyData: HistoryData, IsDrawn: () => Promise<boolean>) {
  client.server.Table(gameID).Publish(Protocol.RoadHistory, { historyData });
  // `IsDrawn` must be something that only the new roads bring about, or the wait ends on the old
  // drawing.
  await client.Until(IsDrawn);
}

for (const room of [beads, discs]) TryEntrances(room);

// In the first round the row at 1:1.9 gives back just its stake of 50, a returned bet, while the
// row at 1:0.475 gives 50 × 1.475 = 73.75.
PlayRounds(beads, {
  'bets in both zones are paid, lost and returned': Called(
    {
      draws: [2],
      taps: ['Odd', 'Fan2', 'Nim32', '#lightNga231', 'Ssh123'],
      sent: { Fan2: 50, Odd: 50, Ssh123: 50, Nim32: 50, Nga231: 50 },
      async AfterBet({ room }) {
        // The bet tapped on #lightNga231 must show on this second element for the same area too.
        await expect(room.locator('#attachNga231 .art-stack')).toHaveAttribute('data-amount', '50');
        await expect(room.locator('.bethistory-item')).toHaveCount(5);
      },
      shown: { '#thisopeninfo-box-opendno': '2' },
      lit: ['Fan2', 'Even', 'Kwok12', 'Nim24', 'Nga231', 'Ssh123'],
      rows: [
        ['1:1.9', '50', '50.000'],
        ['1:0.475', '50', '73.750'],
      ],
      net: 132.05,
    },
    [EVEN],
    's_speech_fanTan0003',
  ),
  'an odd number': Called(
    { draws: [3], taps: ['Even'], sent: { Even: 50 }, shown: {}, lit: ['Fan3', 'Odd'], net: -50 },
    [ODD],
    's_speech_fanTan0004',
  ),
});

// In the first round W3R1 wins 50 × 2.6 = 130, Even loses 50 and Small wins 48, a net of 128. In
// the second Even wins the same 48 and Big gets its stake back, so the net is 48.
PlayRounds(discs, {
  'one red is small': Called(
    {
      draws: [1, 0, 0, 0],
      taps: ['Small', 'W3R1', 'Even'],
      sent: { Even: 50, W3R1: 50, Small: 50 },
      shown: { '#se-goal1': '1' },
      lit: ['Odd', 'Small', 'W3R1'],
      rows: [['1:2.6', '50.00', '180.00']],
      net: 128,
      // The red disc was drawn first but is shown last, so the box sorts the discs instead of
      // keeping the order of the draw.
      AtResult: async ({ room }) => expect(await Sides(room, '#opencard-box')).toBe('wwwr'),
    },
    [ODD, SMALL],
    's_speech_seDie0003',
  ),
  'two red are neither big nor small': Called(
    {
      draws: [1, 0, 1, 0],
      taps: ['Big', 'Even'],
      sent: { Even: 50, Big: 50 },
      shown: { '#se-goal1': '2' },
      lit: ['Even'],
      net: 48,
    },
    [EVEN],
    's_speech_seDie0004',
  ),
  'four red, and a total without commas': Called(
    {
      draws: [1, 1, 1, 1],
      taps: ['#chip_box > :nth-child(4)', 'R4'],
      sent: { R4: 100 },
      shown: { '#money-box': '1200.00' },
      lit: ['Even', 'Big', 'R4'],
      rows: [['1:12', '100.00', '1,300.00']],
      net: 1200,
    },
    [EVEN, BIG],
    's_speech_seDie0006',
  ),
});

test("fan tan: the word is the shown number's before the score, and the shares are of the rounds", async ({
  client,
  server,
}) => {
  const room = await EnterRoom(client, fanTan.id, beads.mode, 8);
  const table = server.Table(fanTan.id);
  table.Publish(Protocol.TableStage, { gameStage: Stage.Dealing });
  for (const [cardID, word] of [
    [3, ODD],
    [4, EVEN],
  ] as const) {
    // The number is published while the stage is still Dealing, so the word has to come from the
    // card and not from a result.
    table.Publish(Protocol.DealCard, { cardArea: 1, cardID, inputType: 3 });
    await expect(room.locator('#thisopeninfo-box-opendno')).toHaveText(String(cardID));
    await expect(Words(room)).toHaveClass([word]);
  }

  // Of 8 rounds these are 12.5%, 62.5% and 25%, each rounded on its own to 13, 63 and 25, so the
  // sum may pass 100. The count left out for 4 must read as 0%.
  const history = { dataArr1: [1, 3, 3, 2, 2, 2, 2, 2], number1Count: 1, number2Count: 5, number3Count: 2 };
  const shares = room.locator('.road-counter > small');
  await SendRoads(client, fanTan.id, history, async () => (await shares.last().textContent()) === '0%');
  await expect(shares).toHaveText(['13%', '63%', '25%', '0%']);
  const dtNowBet = { 148: { value: 1234.567, playerCount: 2 }, 17: { value: 12_345_678, playerCount: 9 } };
  table.Publish(Protocol.TableBetTotals, { dtNowBet });
  // Amounts are cut to two decimals here, while millions are shortened on the area and written in
  // full in the pool.
  await expect(room.locator('#moneyBoxNga231')).toHaveText('1,234.57');
  await expect(room.locator('#moneyBoxOdd, #moneyBoxPoolOdd')).toHaveText(['12.3M', '12,345,678']);
  // Odd is 1 + 2 = 3 rounds and even is 5 + 0 = 5.
  await expect(room.locator('#proportion_Odd, #proportion_Even')).toHaveText(['3', '5']);
});

test('se die: the counters, the tabs and the zoom, and a tap and a Repeat that come late', async ({ client, page }) => {
  const room = await EnterRoom(client, seDie.id, discs.mode, 6);
  const counts = room.locator('.road-counter > b');
  // The first counter must be the sum 10 + 30 = 40 and not the totalCount of 99. After it come the
  // counts for 0 to 4 red, with 0 for those not sent.
  const history = { dataArr1: [1, 3], dataArr3: [[1], [8]], number1Count: 10, number3Count: 30, totalCount: 99 };
  await SendRoads(client, seDie.id, history, async () => (await counts.first().textContent()) === '40');
  await expect(counts).toHaveText(['40', '0', '10', '0', '30', '0']);

  await Tap(room, '#bigsmall_btn');
  await expect(room.locator('#zhu_zoom_btn')).toHaveCount(0);
  await Tap(room, '#big_small_zoom_btn');
  await expect(room.locator('#cardroad_box_zoom_box .stroke-tie')).toHaveCount(1);
  await Tap(room, '#cardroad_box_zoom_box');

  for (const target of ['#lightOdd', '#bet_btn']) await Tap(room, target);
  const stack = room.locator('#lightOdd .art-stack');
  // The bet must be recorded before the countdown is cut short, since its 50 is the amount that
  // the late taps may not change.
  await expect(stack).not.toHaveClass(/pending/);
  client.server.Table(seDie.id).Publish(Protocol.BetCountdown, { timeMillisecond: 1500 });
  await client.Until(() => room.locator('#waiting-wrapper.on').isVisible());
  // Held so that the closed moment does not pass by during the clicks.
  await client.HoldClock();
  for (const target of ['#lightOdd', '#btn-repeat']) {
    await room.locator(target).click();
    await client.Until(() => page.locator('#remind_box.on .text_multi_bets_closed').isVisible());
    // Clears the notice, so that the next target has to raise its own.
    await client.Post('HideMessage');
    await expect(stack).toHaveAttribute('data-amount', '50');
  }
});

test.describe(() => {
  // Applies to the tests in this group alone.
  test.use(screens.upright);

  test('se die: the disc list shows the first round after an empty road', async ({ client }) => {
    const room = await EnterRoom(client, seDie.id, discs.mode, 1);
    // A round of 3 gives 'rrrw'. Of the seven rounds in the last list only the latest six are
    // drawn, 6 × 4 = 24 discs, so the 3 at its start drops out.
    for (const [dataArr1, sides] of [
      [[], ''],
      [[3], 'rrrw'],
      [[3, 0, 1, 2, 4, 4, 0], 'wwwwwwwrwwrrrrrrrrrrwwww'],
    ] as const) {
      await SendRoads(client, seDie.id, { dataArr1 }, async () => (await Sides(room, '.road-strip')) === sides);
    }
  });

  test('se die: the chat closes the tips, and a phone on its side shows the panel last asked for', async ({
    client,
    page,
  }) => {
    const room = await EnterRoom(client, seDie.id, discs.mode, 4);
    const chatOpen = room.locator('#container.open_messenger');
    // Nothing was asked for yet, so it is the one that a join opens.
    await page.setViewportSize(screens.sideways.viewport);
    await expect(chatOpen).toBeAttached();
    await page.setViewportSize(screens.upright.viewport);
    // The chat that opened by itself on the side must not stay open when the phone is upright
    // again.
    await expect(chatOpen).not.toBeAttached();

    await Tap(room, '#btn-pataward');
    await expect(room.locator('#tip_box')).toBeVisible();
    await Tap(room, '#openMessageBtn');
    await expect(room.locator('#tip_box')).toBeHidden();
  });

  test('fan tan: the roads make way for a panel, a turn of the phone brings the video view, and zones take turns', async ({
    client,
    page,
    server,
  }) => {
    const room = await EnterRoom(client, fanTan.id, beads.mode, 4);
    const container = room.locator('#container');
    // Expects the room to have the onopen class at the start, takes it off with the video button
    // and then begins the deal. Callers check what the deal does to the class.
    async function DealFromBettingView(): Promise<void> {
      await expect(container).toHaveClass(/onopen/);
      await Tap(room, '#btn-video');
      await expect(container).not.toHaveClass(/onopen/);
      server.Table(fanTan.id).Publish(Protocol.TableStage, { gameStage: Stage.Dealing });
      await expect(container).toHaveAttribute('data-stage', String(Stage.Dealing));
    }

    await Tap(room, '#cardroad_btn');
    await expect(room.locator('#totale_cardrooad_box')).toBeVisible();
    await Tap(room, '.paper-switch');
    await expect(room.locator('#totale_cardrooad_box')).toHaveClass(/black/);
    await Tap(room, '#longRoadBtn');
    await expect(room.locator('.long-road > .road')).toHaveCSS('--columns', '50');
    await Tap(room, '#table_info_btn');
    await expect(room.locator('#totale_cardrooad_box')).toBeHidden();
    await Tap(room, '#btn-pataward');
    await Tap(room, '#menuMask');
    await expect(room.locator('#tip_box')).toBeHidden();
    await Tap(room, '#panelcontrol-box');

    await DealFromBettingView();
    // Upright, the class stays off during the deal; on its side, below, the same steps bring it
    // back.
    await expect(container).not.toHaveClass(/onopen/);
    await page.setViewportSize(screens.sideways.viewport);
    await DealFromBettingView();
    await expect(container).toHaveClass(/onopen/);

    await ChangeLayout(client, fanTan.id, 7);
    await expect(room.locator('#lightSsh123')).toBeHidden();
    // Layout 7 shows one zone at a time, so the button brings Ssh123 in and puts Fan1 away.
    await Tap(room, '#newChangePlayType');
    await expect(room.locator('#lightSsh123')).toBeVisible();
    await expect(room.locator('#lightFan1')).toBeHidden();
  });
});
