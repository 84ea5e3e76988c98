/*
 * Plays baccarat rooms in a browser against a scripted server, covering bets, cards, sounds, tips,
 * roads and videos. A test enters a room, may join another table or bet, then moves the server's
 * table by hand with ToStage, Step or Publish, and reads both the room's elements and the messages
 * the server has received. Cards and notices come on timers, so a test either lets time pass with
 * client.Until and client.Skip, or holds the clock and runs it in steps. Bet and Join wait for the
 * room's answer, so what follows starts from a settled state.
 */
import type { FrameLocator } from '@playwright/test';
import { baccarat } from '../src/games/baccarat';
import { Stage } from '../src/protocol/gameID';
import type { LayoutID } from '../src/protocol/layouts';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { PlayRound, TryEntrances } from './support/roomRounds';
import { EnterRoom } from './support/rooms';

const BAC = 101;
/** In dealing order: the player's 2 and 4 stand against the banker's natural 9. */
const bankerWins = [2, 44, 24, 65];
/**
 * Milliseconds. Checks that a card or result stays away wait at least this long, so a value below
 * the room's own delay would let them pass too early.
 */
const VIDEO_DELAY = 3000;

const subject = { game: baccarat, mode: 'onlybac' };

const Enter = (client: Client, ui: LayoutID) => EnterRoom(client, BAC, subject.mode, ui);
/**
 * Matches pending and recorded stacks alike, so a count of 0 means that the area has no chips of
 * either kind.
 */
const Stack = (room: FrameLocator, area: string) => room.locator(`#${area} .art-stack`);
const Cards = (room: FrameLocator) => room.locator('#opencard-box .art-card');

async function ExpectRecorded(room: FrameLocator, area: string, amount: number): Promise<void> {
  // A stack is recorded once it has lost the pending class, and data-amount is the area's running
  // total: 50 and a repeat of 50 must read 100.
  await expect(room.locator(`#${area} .art-stack:not(.pending)`)).toHaveAttribute('data-amount', String(amount));
}

/**
 * The 50 awaited at the end is the area's total, so the area must have no recorded bet yet and the
 * chosen chip must be worth 50.
 */
async function Bet(room: FrameLocator, area: string): Promise<void> {
  await room.locator(`#${area}`).click();
  await room.locator('#bet_btn').click();
  await ExpectRecorded(room, area, 50);
}

async function Join(client: Client, room: FrameLocator, groupID: number): Promise<void> {
  // The table is opened for bets before the join, so a caller can bet as soon as the room shows
  // the new group.
  client.server.Table(BAC, groupID).ToBetting();
  await client.Post('SendToServer', { gameID: BAC, protocol: Protocol.JoinTable, data: { groupID } });
  await expect(room.locator('#container')).toHaveAttribute('data-group', String(groupID));
}

TryEntrances(subject);

// Each screen has a first layout and another to change to. With four upsets per screen this makes
// eight tests. The const assertion keeps the literal types, so that `screen` can index `screens`.
for (const { screen, ui, otherUI } of [
  { screen: 'desktop', ui: 6, otherUI: 8 },
  { screen: 'upright', ui: 4, otherUI: 7 },
] as const) {
  test.describe(screen, () => {
    test.use(screens[screen]);

    // Entering has already sent one JoinTable, so a second one shows that the room has joined
    // again.
    const Rejoined = (client: Client) => client.Until(() => client.server.Received(Protocol.JoinTable).length > 1);
    // These run between the first bet and the second. Those that change something wait for its
    // effect, or the checks after them could read the room as it was before.
    const upsets: Record<string, (client: Client, room: FrameLocator) => Promise<void>> = {
      'an undisturbed round': async () => {},
      async 'a dropped connection'(client) {
        client.server.DropSocket(BAC);
        await Rejoined(client);
        await client.Loaded();
      },
      async 'a change of layout'(client, room) {
        await client.Post('SetUI', { ui: otherUI });
        await expect(room.locator('html')).toHaveAttribute('data-ui', String(otherUI));
        await Rejoined(client);
      },
      async 'a change of language'(client, room) {
        await client.Post('SetLang', { lang: 'cn' });
        await expect(room.locator('html')).toHaveAttribute('lang', 'zh-Hans');
      },
    };

    for (const [name, Upset] of Object.entries(upsets)) {
      // The 100 on the banker is built from two bets of 50 with the upset between them. At 1:0.95
      // it gives back 195, a net of 95, so the payment also proves that the first bet has lasted.
      test(`a player bets, sees the cards and is paid through ${name}`, async ({ client, server }) => {
        const room = await Enter(client, ui);
        await PlayRound(client, subject, {
          draws: bankerWins,
          taps: ['Banker'],
          sent: { Banker: 50 },
          commission: 0,
          async AfterBet({ Tap }) {
            await Upset(client, room);
            await ExpectRecorded(room, 'Banker', 50);
            await Tap('#btn-repeat');
            // Repeat only lays out pending chips; the confirm button makes them count, which
            // brings 50 to 100.
            await expect(room.locator('#Banker .art-stack.pending')).toBeVisible();
            await Tap('#bet_btn');
            await ExpectRecorded(room, 'Banker', 100);
            // The numbering must run on across the upset. Had it begun again after a rejoin, the
            // second bet would carry 1.
            expect(server.Received(Protocol.PlaceBet).map((bet) => bet.betSerialNumber)).toEqual([1, 2]);
          },
          shown: { '#xian-goal, .hand.on #zhuang-goal': ['6', '9'] },
          lit: ['Banker'],
          rows: [['100.00', '195.00']],
          net: 95,
          AtResult: () => expect(Cards(room)).toHaveCount(4),
        });
        // A bet after the payment shows that the room is open for the next round.
        await Bet(room, 'Player');
      });
    }
  });
}

test('cards wait for the video, a withdrawn one goes, and a round that is over shows nothing', async ({
  client,
  server,
}) => {
  const room = await Enter(client, 6);
  const table = server.Table(BAC);
  // Waits until the room has taken in the stage, which comes before any drawing that is held back
  // for the video.
  const Reach = (stage: number) => expect(room.locator('#container')).toHaveAttribute('data-stage', String(stage));
  table.ToStage(Stage.Dealing);
  table.Step();
  await Reach(Stage.Dealing);
  await expect(Cards(room)).toHaveCount(0);
  const first = room.locator('#miCardContainer1 .art-card');
  await client.Until(() => first.isVisible());

  // A cardID of -1 withdraws the card that lies at this position.
  table.Publish(Protocol.DealCard, { cardArea: 1, cardID: -1 });
  await client.Until(() => first.isHidden());

  // Both stages are sent back to back, so the result is still waiting for the video when its round
  // ends.
  table.ToStage(Stage.Result);
  table.ToBetting();
  await Reach(Stage.Betting);
  await client.Skip(2 * VIDEO_DELAY);
  // The bet proves that the room is still at work, so the empty result box below does not come
  // from a stalled page.
  await Bet(room, 'Tie');
  await expect(room.locator('.opencard, .hand.on, #opencard-box.on')).toHaveCount(0);
});

test('waking the page drops the cards that were due, and no other timer', async ({ client, server }) => {
  const room = await Enter(client, 6);
  const table = server.Table(BAC);
  await client.HoldClock();
  // With the clock held, the page's timers run only when the test moves time.
  const Frame = () => client.page.clock.runFor(50);
  const notice = room.locator('#status_box.on');
  table.ToStage(Stage.Dealing);
  table.Step();
  table.Publish(Protocol.PlaceBet, { bOk: true });
  await expect(notice).toBeAttached();

  await client.Post('WindowResume');
  // Only Frame can bring the change, so the zero interval and the timeout of 1 ms keep the tries
  // from waiting in real time. The notice's timer must have survived the waking.
  await expect(() => Frame().then(() => expect(notice).toHaveCount(0, { timeout: 1 }))).toPass({ intervals: [0] });
  // The whole delay has to pass before the absence of a card proves anything.
  await client.page.clock.runFor(VIDEO_DELAY);
  await expect(Cards(room)).toHaveCount(0);
});

test('a round is heard: the last seconds, the end of betting, the scores and the winner', async ({
  client,
  server,
}) => {
  const room = await Enter(client, 6);
  const table = server.Table(BAC);
  const heard: string[] = [];
  await client.page.exposeFunction('Heard', (soundID: string) => heard.push(soundID));
  await client.page.evaluate(
    "addEventListener('message', ({ data }) => data.message === 'SoundPlayEffect' && Heard(data.content.soundID))",
  );
  await client.HoldClock();
  // Moves time until the sound is heard, then returns and empties the list, so that the next call
  // sees only newer sounds. A sound that never comes is ended by the test's timeout.
  const RunTo = async (soundID: string) => {
    while (!heard.includes(soundID)) await client.page.clock.runFor(250);
    return heard.splice(0);
  };

  table.Publish(Protocol.BetCountdown, { timeMillisecond: 6900 });
  // The last entry is the awaited sound itself; slice(-7, -1) takes the six before it and ignores
  // anything earlier.
  expect((await RunTo('s_speech_common0003')).slice(-7, -1)).toEqual([
    ...Array(5).fill('s_effect0007'),
    's_effect0008',
  ]);
  await expect(room.locator('#status_box')).toHaveClass(/text_652/);

  table.FixNext(bankerWins);
  table.ToStage(Stage.Result);
  const speech = (await RunTo('s_speech_bac0014')).filter((soundID) => soundID.includes('speech'));
  // Player six, banker nine, banker wins.
  expect(speech).toEqual(['s_speech_bac0021', 's_speech_bac0011', 's_speech_bac0014']);
});

test('a refused bet leaves the board, which takes chips again', async ({ client, server }) => {
  const room = await Enter(client, 6);
  await Bet(room, 'Banker');
  const table = server.Table(BAC);
  // From here on the table answers bets with a code instead of taking them. The bet on Banker came
  // before and must stay.
  table.Bet = () => 1007;
  // A server that says no more than "no".
  table.PublishBets = () => {};
  await room.locator('#Tie').click();
  await room.locator('#bet_btn').click();
  await expect(Stack(room, 'Tie')).toHaveCount(0);
  await ExpectRecorded(room, 'Banker', 50);
  await client.Until(() => client.page.locator('#remind_box.on').isHidden());
  // A new pending chip shows that the refusal has not locked the board.
  await room.locator('#Player').click();
  await expect(Stack(room, 'Player')).toHaveClass(/pending/);
});

test('the commission switch changes the odds and the bet, until there is a bet, and at any type of table', async ({
  client,
  server,
}) => {
  const room = await Enter(client, 6);
  const table = server.Table(BAC);
  const odds = room.locator('#Banker .area-odds');
  // A value of 1 goes with odds of 1:1 and 0 with 1:0.95, so the final [1, 0] is one bet of each
  // kind.
  const Sent = () => server.Received(Protocol.PlaceBet).map((bet) => bet.commission);
  await expect(odds).toHaveText('1:0.95');
  await room.locator('#free_btn').click();
  await expect(odds).toHaveText('1:1');
  await Bet(room, 'Banker');
  expect(Sent()).toEqual([1]);
  // With a bet down the switch must not work: a notice comes up and the odds stay as they are.
  await room.locator('#free_btn').click();
  await expect(client.page.locator('#remind_box.on')).toBeVisible();
  await expect(odds).toHaveText('1:1');

  // Tables of this type always take commission.
  Object.assign(table, { groupType: 16 });
  await Join(client, room, 2);
  await expect(odds).toHaveText('1:0.95');
  await Join(client, room, 1);
  await expect(room.locator('#free_btn')).toHaveAttribute('aria-pressed', 'true');
  await expect(odds).toHaveText('1:0.95');
  await Bet(room, 'Banker');
  expect(Sent()).toEqual([1, 0]);
});

test('a player with a bet squeezes by hand, and the card device hears of each card', async ({
  client,
  server,
  page,
}) => {
  const printed: string[] = [];
  // Set before the room opens, so that no request gets past it. The reply is a script that throws
  // if the page runs it, since the answer is to be ignored.
  await page.route('http://127.0.0.1:8642/**', (route) => {
    const query = new URL(route.request().url()).searchParams;
    printed.push(`${query.get('CardType')}/${query.get('CardNumber')}`);
    return route.fulfill({ contentType: 'text/javascript', body: 'throw new Error("the answer was run")' });
  });
  const room = await Enter(client, 6);
  await Join(client, room, 3);
  // The bet is what lets the player squeeze; without one the cards turn by themselves, as the next
  // test shows.
  await Bet(room, 'Banker');
  const table = server.Table(BAC, 3);
  table.FixNext(bankerWins);
  table.ToStage(Stage.Dealing);
  while (Object.keys(table.round.dtCard).length < 4) table.Step();
  table.Step();
  const turns = room.locator('.page-turn');
  await client.Until(async () => (await turns.count()) === 4);
  await expect(Cards(room)).toHaveCount(0);

  // The press starts at y 280. A pull of 100 to y 180 must leave the card closed, while going on
  // to y 5, a pull of 275, opens it.
  await turns.first().hover({ position: { x: 105, y: 280 } });
  await page.mouse.down();
  await turns.first().hover({ position: { x: 105, y: 180 } });
  await expect(room.locator('.page-turn.open')).toHaveCount(0);
  await turns.first().hover({ position: { x: 105, y: 5 } });
  await page.mouse.up();
  await expect(room.locator('.page-turn.open')).toHaveCount(1);
  // All four cards are reported although only one is open. Sorting removes the order in which the
  // requests came.
  expect(printed.sort()).toEqual(['0/4', '1/3', '2/3', '3/1']);

  // The result also shows the three cards that were never squeezed.
  table.ToStage(Stage.Result);
  await client.Until(async () => (await Cards(room).count()) === 4);
  await expect(turns).toHaveCount(0);
});

test('without a bet the squeezed cards turn by themselves, two at a time, and a third one clear of the totals', async ({
  client,
  server,
  page,
}) => {
  await page.route('http://127.0.0.1:8642/**', (route) => route.fulfill());
  const room = await Enter(client, 6);
  await Join(client, room, 3);
  const table = server.Table(BAC, 3);
  table.FixNext([2, 1, 23, 4, 5]);
  table.ToStage(Stage.Dealing);
  while (Object.keys(table.round.dtCard).length < 4) table.Step();
  // Held before the last step, so that the moment between the first pair and the second can be
  // caught.
  await client.HoldClock();
  table.Step();
  const open = room.locator(':has(> .page-turn.open)');
  await client.Until(async () => (await open.count()) > 0);
  expect(await open.evaluateAll((places) => places.map(({ id }) => id.at(-1)))).toEqual(['1', '2']);
  await client.Until(async () => (await open.count()) === 4);

  while (!table.round.dtCard[5]) table.Step();
  table.Step();
  const third = room.locator('#operate_miCardContainer5');
  await client.Until(() => third.isVisible());
  const [card, total] = [await third.boundingBox(), await room.locator('#xian-goal').boundingBox()];
  // The card's right edge, x plus width, must lie left of the total. A total without a box counts
  // as 0, which fails.
  expect((card?.x ?? 0) + (card?.width ?? 0)).toBeLessThan(total?.x ?? 0);
});

test('tips go out after a question, or as gifts with a combo', async ({ client, server }) => {
  const room = await Enter(client, 6);
  const Tips = () => server.Received(Protocol.DealerTip).map((tip) => tip.tipMoney);
  await room.locator('#btn-pataward').click();
  await room.locator('#patawardopen-box-money-50').click();
  expect(Tips()).toEqual([]);
  await client.page.locator('#remind_box.on .go:visible').click();
  await expect(room.locator('#pataward-money')).toHaveText('50');

  await client.Post('SetUI', { ui: 8 });
  await expect(room.locator('.tip_btn')).toHaveCount(10);
  await room.locator('#btn-pataward').click();
  await expect(room.locator('#ui_8_dealer_name')).toHaveText('Mia');
  // Three quick clicks send three tips of 0.1 without a question, so the total becomes 50 + 0.3 =
  // 50.3.
  await room.locator('.tip_btn').first().click({ clickCount: 3 });
  await expect(room.locator('#tipCombo')).toHaveText('×3');
  await expect(room.locator('#totalTips')).toHaveText('50.3');
  expect(Tips()).toEqual([50, 0.1, 0.1, 0.1]);
  await room.locator('#totalTips').click();
  await expect(room.locator('#tip_box')).toBeHidden();
});

test('the ask road, the verify box and the second video', async ({ client, server }) => {
  const room = await Enter(client, 3);
  await room.locator('#wenlu_Xian').click();
  await expect(room.locator('#cardroad-box-small-zhu .historyAsk')).toHaveClass(/mark-blue/);
  await expect(room.locator('#cardroad-box-small-zhu .historyAsk')).toBeVisible();

  await room.locator('#table_info_btn').click();
  await room.locator('#verifyBtn').click();
  await expect(room.locator('#verifyBoxInput')).toHaveAttribute('placeholder', '4 numbers');
  // One letter among the digits must keep the code from being sent.
  await room.locator('#verifyBoxInput').fill('12a4');
  await expect(room.locator('#verifyBoxConfirmBtn')).toBeDisabled();
  await room.locator('#verifyBoxInput').fill('1234');
  await room.locator('#verifyBoxConfirmBtn').click();
  await expect.poll(() => server.Received(Protocol.SubmitVerifyCode)).toEqual([{ message: '1234' }]);

  await Join(client, room, 4);
  await expect(room.locator('.historyAsk')).toHaveCount(0);
  await expect(room.locator('#container')).toHaveClass(/two_videos/);
  await expect(room.locator('#container')).not.toHaveClass(/godVideo/);
  // The video was declined on the way in, and the second waits for it too.
  await client.Post('AgreePlayVideo', { args: null });
  await expect(room.locator('#iframe_secondVideo')).toBeVisible();
  await expect(room.locator('#free_btn')).toBeHidden();
});

test("everybody's bets show on every area, with the rings of the side bets", async ({ client, server }) => {
  const room = await Enter(client, 6);
  const dtNowBet = {
    4: { value: 1500.5, playerCount: 11 },
    6: { value: 12345, playerCount: 2 },
    18: { value: 4115, playerCount: 1 },
  };
  server.Push(BAC, Protocol.TableBetTotals, { ...server.Table(BAC).ids, dtNowBet });
  // A joined selector finds elements in page order, whatever the order of the ids, so the expected
  // texts must follow the page.
  const Shown = (...ids: string[]) => room.locator(ids.map((id) => `#${id}:visible`).join());
  // The 13 people are 11 + 2, without the single player of entry 18.
  await expect(Shown('peopleBoxBPair', 'moneyBoxBPair')).toHaveText(['13', '1,500.5']);
  // The rings share 12,345 + 4,115 = 16,460, of which the two amounts are 75% and 25%. The 1,500.5
  // is left out.
  await expect(Shown('Big_bet_rate', 'moneyBoxAttachBig', 'SuperTie_bet_rate')).toHaveText(['75%', '12,345', '25%']);
  await room.locator('#table_info_btn').click();
  await expect(Shown('moneyBoxPoolSuperTie3')).toHaveText('4,115');
});
