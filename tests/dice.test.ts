/*
 * Plays rounds of three dice games and checks what the room lights, pays, writes and speaks. Most
 * rounds are plain data: Throw adds the checks they share to each description, and PlayRounds
 * plays them through its hooks, first AfterBet and then AtResult. The later tests work below that
 * level, publishing single messages into an open room to check when the dice appear and how roads
 * and statistics are drawn. Two of them hold the page's clock, so that time moves by exact steps.
 */
import type { FrameLocator } from '@playwright/test';
import { fishShrimpCrab } from '../src/games/fishShrimpCrab';
import { sicBo } from '../src/games/sicBo';
import { sicBoReverseScoring } from '../src/games/sicBoReverseScoring';
import { Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { expect, screens, test } from './support/fixtures';
import { Settle, Tap } from './support/reach';
import { PlayRounds, type Round, TryEntrances } from './support/roomRounds';
import { ChangeLayout, EnterRoom } from './support/rooms';
import { Listen } from './support/speech';

const plain = { game: sicBo, mode: 'onlysicbo' };
const reverse = { game: sicBoReverseScoring, mode: 'onlysicboreversescoring' };
const pictured = { game: fishShrimpCrab, mode: 'onlyfishshrimpcrab' };
/**
 * These are numbers of texts, which Throw looks for as classes: BIG is expected as text_270.
 */
const [BIG, SMALL, ODD, EVEN, TRIPLE] = [270, 271, 17, 18, 512];

/**
 * Reads the faces in page order and does not wait. While the result box is closed the answer is an
 * empty list, which the timing test uses to prove that no dice are shown.
 */
const Faces = (room: FrameLocator) =>
  room.locator('#opencard-box.on .art-die').evaluateAll((dice) => dice.map((die) => Number(die.dataset.face)));

/** A round with what the result box must say, and what must be spoken. */
function Throw(round: Omit<Round, 'shown'>, total: number, words: number[], speech: string[]): Round {
  // Set in AfterBet and read in AtResult, so the hooks must run in that order. Listening begins
  // once the bet has been placed.
  let Heard: () => Promise<string[]>;
  return {
    ...round,
    shown: { '#thisopeninfo-box-total': String(total) },
    // This replaces the hook that came in with the spread, so the round's own one is called at the
    // end. An AtResult given in the round would be replaced without being run.
    async AfterBet(play) {
      Heard = await Listen(play.client);
      await expect(play.room.locator('.bethistory-item')).toHaveCount(Object.keys(round.sent).length);
      await round.AfterBet?.(play);
    },
    async AtResult({ room }) {
      expect(await Faces(room)).toEqual(round.draws);
      // Given a list, toHaveClass compares number and order too, so one word more or less fails.
      await expect(room.locator('.result-words > *')).toHaveClass(words.map((id) => `text_${id}`));
      await expect.poll(Heard).toEqual(speech);
    },
  };
}

for (const room of [plain, reverse, pictured]) TryEntrances(room);

// In the first round the throw adds up to 11. Five bets of 50 are placed and Leopard3 loses, so
// the other four win 2,100 between them to leave a net of 2,050. The 1:30 row pays 1,500 and
// returns the stake, which makes 1,550. In the second, 9 is an odd sum, yet Odd is not lit: its 50
// is lost, and the other two win 1,350 for a net of 1,300.
PlayRounds(plain, {
  'bets in both zones are paid': Throw(
    {
      draws: [6, 1, 4],
      taps: ['Sum11', 'Big', '#lightTwoDice14', 'Leopard3', '#changeplaytype', 'Dice146', '#changeplaytype'],
      sent: { Big: 50, TwoDice14: 50, Sum11: 50, Leopard3: 50, Dice146: 50 },
      // The tap went to lightTwoDice14, but the stack is looked up on attachTwoDice14: both
      // elements stand for one bet area.
      async AfterBet({ room }) {
        await expect(room.locator('#attachTwoDice14 .art-stack')).toHaveAttribute('data-amount', '50');
        await expect(room.locator('#roominfo-box-gameno-gamenoround-value')).toHaveText(/^\d+ - \d+$/);
      },
      lit: ['Big', 'Odd', 'Sum11', 'OneDice6', 'TwoDice14', 'Dice146'],
      rows: [['1:30', '50.00', '1,550.00']],
      net: 2050,
    },
    11,
    [BIG, ODD],
    ['s_speech_sicBo0002'],
  ),
  'a triple keeps no parity of the round before': Throw(
    {
      draws: [3, 3, 3],
      taps: ['Odd', 'OneDice3', 'AllLeopard'],
      sent: { Odd: 50, OneDice3: 50, AllLeopard: 50 },
      lit: ['OneDice3', 'DoubleDice3', 'Leopard3', 'AllLeopard', 'Sum9'],
      net: 1300,
    },
    9,
    [TRIPLE],
    ['s_speech_sicBo0054'],
  ),
});

// 2 + 3 + 5 is 10, yet Big and Odd are lit. Sum10 loses 50 and Sum18 wins 50 × 0.004 = 0.20, so
// the net of -2.30 leaves 47.50 as the win on Big.
PlayRounds(reverse, {
  'a low, even throw is called big and odd': Throw(
    {
      draws: [2, 3, 5],
      taps: ['Sum18', 'Sum10', 'Big'],
      sent: { Big: 50, Sum10: 50, Sum18: 50 },
      async AfterBet({ room, Tap }) {
        await expect(room.locator('#lightSum18 .area-odds')).toHaveText('1:0.004');
        await expect(room.locator('#openMusicBtn, #btn-pataward')).toHaveCount(0);
        // These two taps are never confirmed. Their 100 forms a stack of its own beside the
        // recorded 50 and enters neither the bets sent nor the net.
        await Tap('Big', 'Big');
        await expect(room.locator('#lightBig .art-stack')).toHaveText(['100', '50']);
      },
      lit: ['Big', 'Odd', 'Sum18'],
      rows: [['1:0.004', '50.00', '50.20']],
      net: -2.3,
    },
    10,
    [BIG, ODD],
    [],
  ),
});

PlayRounds(pictured, {
  'the total is spoken': Throw(
    {
      draws: [1, 5, 1],
      taps: ['Sum7', '#lightDice1', 'Triples2'],
      sent: { Triples2: 50, Dice1: 50, Sum7: 50 },
      lit: ['Small', 'Odd', 'Dice1', 'Dice5', 'Sum7'],
      net: 650,
    },
    7,
    [SMALL, ODD],
    ['s_speech_fishShrimpCrab0005'],
  ),
  'a triple has its parity, and 18 has no speech': Throw(
    { draws: [6, 6, 6], taps: ['Anytriples'], sent: { Anytriples: 50 }, lit: ['Triples6', 'Anytriples'], net: 1200 },
    18,
    [TRIPLE, EVEN],
    [],
  ),
});

test('the dice show as the video reaches the third, and go with a withdrawn die or a new round', async ({
  client,
  server,
}) => {
  const room = await EnterRoom(client, sicBo.id, plain.mode, 6);
  const table = server.Table(sicBo.id);
  let marks = 0;
  /** Returns once the room has heard all that was sent, and `milliseconds` have passed since. */
  async function Pass(milliseconds: number): Promise<void> {
    // The number is new on each call and messages arrive in order, so once the room shows it,
    // whatever was published before has been heard too. With the clock held the page would not get
    // on by itself, hence the 17 ms, about one frame, before each look.
    table.Publish(Protocol.TableBetTotals, { dtNowBet: { 1: { value: ++marks, playerCount: 1 } } });
    await expect(async () => {
      await client.page.clock.runFor(17);
      expect(await room.locator('#moneyBoxBig').textContent()).toBe(String(marks));
    }).toPass({ intervals: [100] });
    await client.page.clock.runFor(milliseconds);
  }
  const Deal = (cardArea: number, cardID: number, inputType = 0) =>
    table.Publish(Protocol.DealCard, { cardArea, cardID, inputType });

  // This layout has no way to tip.
  await expect(room.locator('#btn-pataward')).toHaveCount(0);
  await client.HoldClock();
  table.Publish(Protocol.TableStage, { gameStage: Stage.Dealing });
  Deal(1, 2);
  Deal(2, 5);
  await Pass(2000);
  Deal(3, 6);
  // 1.5 seconds after the third die nothing shows, though the first two were dealt long before.
  // Another 1.6 seconds bring all three at once.
  await Pass(1500);
  expect(await Faces(room)).toEqual([]);
  await Pass(1600);
  expect(await Faces(room)).toEqual([2, 5, 6]);

  // What is keyed in by hand waits for no video.
  Deal(2, -1, 3);
  // The ID -1 withdraws the second die. With two left the box shows none at all, and the next deal
  // puts a 1 into the same place, between 2 and 6.
  await Pass(100);
  expect(await Faces(room)).toEqual([]);
  Deal(2, 1, 3);
  await Pass(100);
  expect(await Faces(room)).toEqual([2, 1, 6]);

  Deal(3, 4);
  table.Publish(Protocol.TableStage, { gameStage: Stage.Betting });
  // Longer than the 3.1 seconds that were enough to show a die above, so the 4 dealt just before
  // the new round would have appeared by now if it were still waiting.
  await Pass(3500);
  expect(await Faces(room)).toEqual([]);
});

test('the roads and statistics are drawn as the server sends them', async ({ client, server }) => {
  const room = await EnterRoom(client, sicBo.id, plain.mode, 8);
  server.Table(sicBo.id).Publish(Protocol.RoadHistory, {
    historyData: {
      dataArr1: ['1,1,1', '6,4,1', '4,5,1'],
      dataArr2: [3, 11, 10],
      dataArr5: ['1,1,1,3,3,3', '6,4,1,11,2,2', '4,5,1,10,1,1'],
      totalCount: 3,
      tripleCount: 1,
    },
  });
  for (const id of ['btn_history', 'cardroad_btn', 'cardroadtable_list_btn3']) await room.locator(`#${id}`).click();
  await client.Until(async () => (await room.locator('#cardroadtable_list3 > li').count()) === 3);
  // The list runs backwards: the totals were sent as 3, 11, 10.
  await expect(room.locator('#cardroadtable_list3 .dice_count')).toHaveText(['10', '11', '3']);
  await expect(room.locator('#cardroadtable_list3 > .on .round-details > span')).toHaveClass([/text_19/, /text_260/]);
  await expect(room.locator('.road-strip .dice-plate .mark-red')).toHaveText(['6,4,1']);
  await room.locator('#statistical_data_btn').click();
  const counts = room.locator('#proportion_total, #proportion_leopard');
  // The counts do not yet show what RoadHistory brought. The next bet totals, even empty ones,
  // make the room draw them.
  await expect(counts).not.toHaveText(['3', '1']);
  server.Table(sicBo.id).Publish(Protocol.TableBetTotals, { dtNowBet: {} });
  await expect(counts).toHaveText(['3', '1']);
});

test.describe(() => {
  test.use(screens.upright);

  test('a board turns by whole pages in layout 4, and scrolls elsewhere', async ({ client, page }) => {
    const room = await EnterRoom(client, sicBo.id, plain.mode, 4);
    const strip = room.locator('#table_bg');
    const { y = 0, width = 0 } = (await strip.boundingBox()) ?? {};
    // Touches go through the DevTools protocol, which ties this test to Chromium.
    const devTools = await page.context().newCDPSession(page);
    const ExpectOffset = (offset: number) =>
      expect.poll(async () => Math.abs((await strip.evaluate((box) => box.scrollLeft)) - offset)).toBeLessThan(2);
    // A positive distance moves the finger left and so scrolls right: 250 goes from 340 to 90, and
    // -100 from 50 to 150. The clock runs between touch and move, which gives the page the
    // duration it measures.
    async function Swipe(distance: number, milliseconds: number): Promise<void> {
      const from = distance > 0 ? 340 : 50;
      const At = (x: number) => [{ x, y: y + 20 }];
      await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: At(from) });
      await page.clock.runFor(milliseconds);
      await devTools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: At(from - distance) });
      await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    }

    await expect(room.locator('#rightArrow')).toBeEnabled();
    await client.HoldClock();
    // A page turns when the swipe is long or quick: 100 in 600 ms turns nothing and 250 does,
    // while 20 is enough when it takes 200 ms.
    const swipes: [distance: number, milliseconds: number, page: number][] = [
      [100, 600, 0],
      [250, 600, 1],
      [40, 200, 1],
      // This one turns nothing, so the flick after it must still go back.
      [-100, 600, 1],
      [-20, 200, 0],
    ];
    for (const [distance, milliseconds, shown] of swipes) {
      await Swipe(distance, milliseconds);
      await ExpectOffset(shown * width);
    }
    await page.clock.resume();
    await Settle(room);
    await expect(room.locator('.betstatus')).toHaveCount(0);

    await ChangeLayout(client, sicBo.id, 7);
    await Tap(room, '#rightArrow');
    await ExpectOffset(width);
    await expect(room.locator('#rightArrow')).toBeDisabled();
    await Tap(room, '#bet_attach_btn');
    await Tap(room, '#ui7_lightAllLeopard');
    // One tap in the side panel marks the area twice, because two elements on the page carry the
    // same bet ID.
    await expect(room.locator('[data-betid="AllLeopard"] .pending')).toHaveCount(2);
  });
});
