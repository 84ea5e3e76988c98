/*
 * Plays blackjack rooms against the scripted server, alone, with a second browser and on an
 * upright phone. A test fixes the cards, takes a seat with Sit, bets, and then works through the
 * decisions with Answer, which brings the table to a prompt, presses a button and waits for the
 * server to move on. Balances, hand totals and the messages received show whether a decision
 * counted once, and for the right seat. The cards must be fixed before the deal, since every
 * expected total is worked out from them.
 */
import type { FrameLocator } from '@playwright/test';
import { SeatThreeDraws, ToPrompt } from '../demo-server/rules/testBlackJack';
import { Cards } from '../demo-server/rules/testCards';
import { blackJack } from '../src/games/blackJack';
import { Protocol } from '../src/protocol/protocol';
import { screens } from './support/browser';
import { Client } from './support/Client';
import { expect, test } from './support/fixtures';
import { Tap, TryTap } from './support/reach';
import { type Play, PlayRounds, TryEntrances } from './support/roomRounds';
import { ChangeLayout, EnterRoom } from './support/rooms';
import { WalkLayouts } from './support/roomWalk';

const GAME = blackJack.id;
const subject = { game: blackJack, mode: 'onlyblackJack2' };
const Tab = (seat: number) => `#seat${seat} .seat-tab`;

/**
 * Returns only when the seat is marked as the player's own, so a caller can bet on it straight
 * away.
 */
async function Sit(room: FrameLocator, seat: number): Promise<void> {
  await TryTap(room, Tab(seat));
  await Tap(room, `#seat${seat} .enterTableBtn`);
  await expect(room.locator(`#seat${seat}.mine`)).toBeAttached();
}

/** Presses a button at each of the seat's next prompts, and waits until the server has taken the answer. */
async function Answer(
  { room, table }: Pick<Play, 'room' | 'table'>,
  seat: number,
  ...buttons: string[]
): Promise<void> {
  for (const button of buttons) {
    ToPrompt(table, seat);
    // Kept before the tap, because the answer counts as taken when the table's prompt is no longer
    // this one. Without that wait the next ToPrompt could meet the old prompt again.
    const prompt = table.round.betTimeContent;
    await Tap(room, `#seat${seat} .${button}`);
    await expect.poll(() => table.round.betTimeContent).not.toBe(prompt);
  }
}

TryEntrances(subject);

// Names that do not match the pattern are reported as missing: AnteP3 must be found in each
// layout, while AnteP4 must not be expected.
WalkLayouts({
  ...subject,
  layouts: [0, 1, 2, 3, 4, 6, 7, 8],
  reveals: [2, 3, 5, 6, 7, 8, 1].map(Tab),
  // Decisions are buttons, and there is no seat 4.
  Missing: () =>
    blackJack.areas.map(({ name }) => name).filter((name) => !/^((Side)?Ante|Pair|_21Plus3)P[^4]/.test(name)),
});

const ante = { taps: ['AnteP3'], sent: { AnteP3: 50 } };

// In the split, 8 and A make 9/19 and the 2 brings 21; the other 8 gets a 3 and, doubled, a ten
// for 21. Against the dealer's 19 that wins 50 + 100 = 150. Insurance costs 25 and returns 75,
// which makes up for the lost 50. An uninsured blackjack returns 50 + 75 = 125, and a surrender
// gives back half, 25.
PlayRounds(
  { ...subject, Prepare: (room) => Sit(room, 3) },
  {
    'a split, a hit and a double': {
      ...ante,
      draws: SeatThreeDraws('8c 8d', '9c', 'As 2h 3s Th Ts'),
      async AfterBet(play) {
        const { client, room, table } = play;
        await Answer(play, 3, 'actionNoSurrenderBtn', 'actionSplit');
        ToPrompt(table, 3);
        await client.Skip(3000);
        // The first hand reads 9/19 as its ace counts 1 or 11, and the second still has its single
        // 8.
        await client.Until(async () => (await room.locator('#seat3 .cardNum').allTextContents()).join() === '9/19,8');
        await expect(room.locator('#seat3.turn .state.split')).toBeVisible();
        // Split is the one button that may be disabled at this point.
        await expect(room.locator('#seat3 .betBtn :disabled')).toHaveClass(/actionSplit/);
        await Answer(play, 3, 'actionHitBtn', 'actionDoubleBtn');
      },
      shown: { '#openCardListBanker .cardNum': '19', '#seat3 .cardNum': ['21', '21'] },
      lit: ['AnteP3'],
      rows: [['1:1', '50.00', '100.00']],
      net: 150,
    },
    insurance: {
      ...ante,
      draws: SeatThreeDraws('Tc 9d', 'Ah', 'Kh'),
      AfterBet: (play) => Answer(play, 3, 'actionInsuranceBtn', 'actionSandBtn'),
      shown: { '#openCardListBanker .cardNum': 'BJ' },
      lit: [],
      rows: [['1:2', '25.00', '75.00']],
      net: 0,
    },
    'a blackjack, uninsured': {
      ...ante,
      draws: SeatThreeDraws('Ac Kd', 'Ah', '9h'),
      AfterBet: (play) => Answer(play, 3, 'actionSkipBtn'),
      shown: { '#seat3 .cardNum': 'BJ' },
      lit: ['AnteP3'],
      rows: [['1:1.5', '50.00', '125.00']],
      net: 75,
    },
    'a surrender': {
      ...ante,
      draws: SeatThreeDraws('Tc 6d', '9c', 'Th'),
      AfterBet: (play) => Answer(play, 3, 'actionSurrenderBtn'),
      shown: {},
      lit: [],
      rows: [['50.00', '25.00']],
      net: -25,
    },
  },
);

test('two browsers see each other’s seats, chips and decisions', async ({ client, server, browser }) => {
  // Triples the time limit, as two pages are played in turn.
  test.slow();
  const table = server.Table(GAME);
  const holder = await EnterRoom(client, GAME, subject.mode, 6);
  const guest = server.casino.members.AddGuest();
  const second = new Client(await browser.newPage(), server);
  // The clock has to be in place before the page loads the room, so that the room's timers run on
  // it.
  await second.page.clock.install();
  await second.Enter({ ui: 6, mode: subject.mode, sid: guest.sid });
  await second.DeclineVideo();
  const other = second.Frame(GAME);
  table.ToBetting();
  // On a busy machine two players take longer than one countdown.
  table.Publish(Protocol.BetCountdown, { betMillisecond: 120_000, timeMillisecond: 120_000 });
  // The player gets 14 and a 6 for 20, and the dealer's ace and 7 make 18.
  table.FixNext(SeatThreeDraws('Tc 4d', 'Ah', '6s 7h'));

  await Sit(holder, 3);
  // The amounts are running totals: the second bet of 50 brings the stack that the other browser
  // sees to 100.
  for (const amount of ['50', '100']) {
    for (const target of ['AnteP3', '#bet_btn']) await Tap(holder, target);
    await expect(other.locator('#AnteP3 .others .art-stack')).toHaveAttribute('data-amount', amount);
  }
  await expect(other.locator('#AnteP3 .art-chip')).toHaveCount(2);
  await expect(other.locator('#seat3 .playerNameMoney')).toHaveText('Demo99,900.00');
  for (const target of ['SideAnteP3', '#bet_btn']) await Tap(other, target);
  await expect(holder.locator('#SideAnteP3 .others .art-stack')).toHaveAttribute('data-amount', '50');

  ToPrompt(table, 3);
  await Tap(other, '#seat3 .actionInsuranceBtn');
  // The bet of 50 beside the seat and its insurance of 25 are both paid by now.
  await expect.poll(() => guest.balance).toBe(20_000 - 75);
  await Answer({ room: holder, table }, 3, 'actionSkipBtn');
  ToPrompt(table, 3);
  await expect(other.locator('#seat3.turn')).toBeVisible();
  // Someone who bets on another player's seat sees whose turn it is but gets no buttons for it.
  await expect(other.locator('.actionBtnBox.on')).toHaveCount(0);
  await Sit(other, 6);
  await expect(holder.locator('#seat6 .playerName')).toHaveText('Anonymous');
  await Answer({ room: holder, table }, 3, 'actionHitBtn');
  await expect(other.locator('#seat3 .state.addCard')).toBeVisible();

  ToPrompt(table, 3);
  expect(second.problems).toEqual([]);
  // The page is closed without leaving the seat first, and the seat must still come free for
  // others.
  await second.page.close();
  await expect(holder.locator('#seat6 .enterTableBtn')).toBeVisible();
  await Answer({ room: holder, table }, 3, 'actionSandBtn');
  table.ToBetting();
  // The holder wins 100 on 100. The guest wins 50 on the side bet and loses the insurance of 25,
  // so 20,000 becomes 20,025.
  expect([client.member.balance, guest.balance]).toEqual([100_100, 20_025]);
  expect(server.Received(Protocol.LeaveSeat)).toEqual([]);
});

test('a decision survives a rejoin and a refusal, is sent once, and a withdrawn card is counted out', async ({
  client,
  server,
}) => {
  const table = server.Table(GAME);
  const room = await EnterRoom(client, GAME, subject.mode, 6);
  table.FixNext(SeatThreeDraws('Tc 6d', '9c', 'Ks Th'));
  await Sit(room, 3);
  for (const target of ['AnteP3', '#bet_btn']) await Tap(room, target);
  await expect(room.locator('#totl_bet.on')).toBeVisible();
  // What the player has left open must not cover the decision. Alone, the room does not show the strip's button.
  await room.locator('#flytable_btn').dispatchEvent('click');
  for (const button of ['#table_info_btn', '#verifyBtn']) await Tap(room, button);
  await client.Post('SetGoodRoad', { action: 'Show' });
  await client.Post('ShowConfirm', { data: { msgID: 'text_6413' }, yesString: 'SetUnfollow' });
  // The cards do not wait for the news that the deal has begun.
  const stage = server.Hold(GAME, Protocol.TableStage);
  // The prompt has to come through the chat, panels and question opened above.
  ToPrompt(table, 3);
  await expect(room.locator('#seat3 .cardNum')).toHaveText('16');
  stage.Drop();
  await Answer({ room, table }, 3, 'actionNoSurrenderBtn');
  ToPrompt(table, 3);
  // The layout changes while the prompt is open, so the decision has to be there again afterwards.
  await ChangeLayout(client, GAME, 3);

  const double = room.locator('#seat3 .actionDoubleBtn');
  const hold = server.Hold(GAME, Protocol.PlaceBet);
  server.Refuse(GAME, Protocol.PlaceBet);
  // The answer is held back, so the second click of the pair falls in the time when nothing is
  // decided yet. All four buttons must be disabled and just one message sent.
  await double.dblclick();
  await expect(room.locator('#seat3 .betBtn :disabled')).toHaveCount(4);
  await expect.poll(() => hold.protocols).toHaveLength(1);
  hold.Release();
  // After the refusal the same button must work again. The bet of 50 and the double of 50 leave
  // 99,900.
  await double.click();
  await expect.poll(() => client.member.balance).toBe(99_900);
  // The first bet, the refused double and the accepted one.
  expect(server.Received(Protocol.PlaceBet)).toHaveLength(3);

  const total = room.locator('#openCardListP3H1 .cardNum');
  await expect(room.locator('#seat3 .state.double')).toBeVisible();
  // Matches the total only when the same element is also red, as 16 and a king make 26.
  await client.Until(() => total.and(room.locator('.red')).isVisible());
  await expect(total).toHaveText('26');
  await expect(room.locator('#seat3 .state')).toHaveClass('state');
  // Withdraws the seat's third card, so the hand must return to two cards, to 16 and to its normal
  // colour.
  table.Publish(Protocol.DealCard, { cardArea: 303, cardID: -1 });
  await client.Until(async () => (await total.textContent()) === '16');
  await expect(room.locator('#seat3 .art-card')).toHaveCount(2);
  await expect(total).not.toHaveClass(/red/);
});

test.describe('on an upright phone', () => {
  test.use({ ...screens.upright, contextOptions: { reducedMotion: 'reduce' } });

  test('a decision comes out from under a drawer, with the cards dealt in the page’s sleep, takes no stray tap, and is the chosen seat’s', async ({
    client,
    server,
  }) => {
    const table = server.Table(GAME);
    const room = await EnterRoom(client, GAME, subject.mode, 4);
    table.FixNext(Cards('Kc Tc Kd Kh Ks 9c', 'Qc 6d Qd Qh Qs', '4s Th'));
    for (const seat of [8, 3]) {
      await Sit(room, seat);
      await Tap(room, `AnteP${seat}`);
    }
    await Tap(room, '#bet_btn');
    await expect(room.locator('#totl_bet.on')).toBeVisible();
    await Tap(room, '#openMessageBtn');
    await expect(room.locator('#messenger_close_btn')).toBeVisible();
    await client.HoldClock();
    // Opening the prompt must close the chat by itself, since nothing else here presses its close
    // button.
    ToPrompt(table, 3);
    await expect(room.locator('#seat3 .surrenderBtn.on')).toBeAttached();
    await expect(room.locator('#messenger_close_btn')).toBeHidden();
    // The clock stands still, so the 16 can only come from the waking, which has to show cards
    // that were still due.
    await client.Post('WindowResume');
    await expect(room.locator('#seat3 .cardNum')).toHaveText('16');
    await client.page.clock.resume();
    const asked = room.locator('.actionBtnBox').filter({ visible: true });
    // Seats 8 and 3 both have a question open, but only the chosen seat's box may show: none at
    // seat 5, one at seat 8.
    for (const [tab, boxes] of [
      [5, 0],
      [8, 1],
    ] as const) {
      await Tap(room, Tab(tab));
      await expect(asked).toHaveCount(boxes);
    }
    await Tap(room, '#seat8 .actionNoSurrenderBtn');
    await Answer({ room, table }, 3, 'actionNoSurrenderBtn');
    // Each answer must carry the seat it was given for, in the order of the taps.
    expect(server.Received(Protocol.SeatAction).map(({ seatID }) => seatID)).toEqual([8, 3]);

    // What a finger would touch a fifth of a second after the next box has opened.
    const opening = await room.locator('#seat3 .betBtn').evaluateHandle((box) => ({
      touched: new Promise((done) =>
        new MutationObserver(() => {
          // Moves the opening animation to 200 ms, so the check does not depend on how fast the
          // machine is.
          for (const each of box.getAnimations()) each.currentTime = 200;
          if (box.matches('.on')) done(getComputedStyle(box).pointerEvents);
        }).observe(box, { attributes: true }),
      ),
    }));
    // The observer is in place before the prompt comes, so it cannot miss the opening. Its promise
    // travels inside an object, because evaluateHandle would wait for a bare one and the prompt
    // would never be reached.
    ToPrompt(table, 3);
    expect(await opening.evaluate(({ touched }) => touched)).toBe('none');

    server.Refuse(GAME, Protocol.SeatAction);
    await Tap(room, '#seat3 .actionHitBtn');
    // Two answers came before, so the refused hit is the third. The same button must then work for
    // the repeated hit.
    await expect.poll(() => server.Received(Protocol.SeatAction)).toHaveLength(3);
    await Answer({ room, table }, 3, 'actionHitBtn');
    // Place 303 is filled only if the second hit was accepted.
    expect(table.round.dtCard[303]).toBeDefined();

    // On its side, the phone has the chat beside the seats, where a prompt leaves it.
    await client.page.setViewportSize(screens.sideways.viewport);
    await expect(room.locator('#container.docked.open_messenger')).toBeAttached();
    await Answer({ room, table }, 3, 'actionSandBtn');
    // Beside the seats the chat covers nothing, so it must still be open after the decision.
    await expect(room.locator('#container.open_messenger')).toBeAttached();
  });
});
