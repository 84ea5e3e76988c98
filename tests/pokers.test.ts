/*
 * Plays two pokers in which the player first lays an ante and is then asked, with cards on the
 * table, whether to call or fold. The scripted rounds fix the draws, and Decide steps in after the
 * ante to open the question, answer it and move on to the deal. The later tests start from Ante,
 * which hands back the room, its table and helpers that push countdowns or a late yes. The order
 * matters throughout: the question appears only when the ante has been confirmed and the table has
 * moved to the next stage.
 */
import { caribbeanPoker } from '../src/games/caribbeanPoker';
import { CALL_ROUND, PokerArea } from '../src/games/poker';
import { tripleEdgePoker } from '../src/games/tripleEdgePoker';
import { Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, test } from './support/fixtures';
import { type Play, PlayRounds, TryEntrances } from './support/roomRounds';
import { ChangeLayout, EnterRoom } from './support/rooms';
import { WalkLayouts } from './support/roomWalk';

const caribbean = { game: caribbeanPoker, mode: 'onlycaribbeanpoker' };
const tripleEdge = { game: tripleEdgePoker, mode: 'onlytripleedgepoker' };

/**
 * The box is shared with other messages, so the text is part of the match: the question counts as
 * hidden while another message fills the box.
 */
const Question = ({ page }: Client) => page.locator('#remind_box.on', { hasText: 'Place a bet?' });
/**
 * The click waits for the question to show, so this may be called while another message still
 * covers it.
 */
const Answer = (client: Client, bYes: boolean) =>
  Question(client)
    .locator(bYes ? '.btn-type1' : '.btn-type2')
    .click();

/** Deals the player's cards, which must be in plain sight beside the question, and answers it. */
const Decide =
  (call?: number) =>
  async ({ client, room, table }: Play) => {
    // On a phone this is a drawer over the video.
    await room.locator('#table_info_btn').click();
    await expect(room.locator('#table_info_box.on')).toBeVisible();
    // Read before the stage moves on, because it decides what to expect afterwards: a docked box
    // stays open beside the question, while the upright drawer must have closed by itself.
    const bDocked = (await room.locator('[data-geometry="upright"]').count()) === 0;
    table.NextStage();
    await expect(Question(client)).toBeVisible();
    const hand = room.locator('[data-hand="xian"]');
    await expect(hand.locator('.art-card')).toHaveCount(table.gameID === caribbeanPoker.id ? 5 : 3);
    await expect(room.locator('#table_info_box.on')).toHaveCount(bDocked ? 1 : 0);
    await expect(room.locator('.area-prompt.on')).toHaveId('stage2_prompt');
    await expect(Question(client)).toHaveCSS('background-color', 'rgba(0, 0, 0, 0)');
    // A box is null when its element is not visible, which fails the check too. Otherwise the
    // bottom edge of the hand must lie above the top of the question.
    const [cards, box] = [await hand.boundingBox(), await Question(client).locator('section').boundingBox()];
    expect(cards && box && cards.y + cards.height < box.y).toBe(true);

    // No amount means a fold. With an amount the call must be recorded before the deal starts, or
    // the stage could overtake the answer.
    await Answer(client, call !== undefined);
    if (call) await expect(room.locator('#lightStage_2 .recorded')).toHaveAttribute('data-amount', String(call));
    table.ToStage(Stage.Dealing);
    await expect(room.locator('#container')).toHaveAttribute('data-stage', String(Stage.Dealing));
    await expect(hand.locator('.art-card').first()).toBeVisible();
  };

for (const subject of [caribbean, tripleEdge]) {
  TryEntrances(subject, { without: ['switcher'] });
  // Only the classic switcher lists the pokers.
  TryEntrances({ game: subject.game }, { ui: 3, without: ['lobby'] });
  WalkLayouts({ ...subject, layouts: [0, 1, 2, 3, 4, 6, 7, 8] });
}

/**
 * Ids that are 20 apart share a rank, so 5, 25, 45 and 65 are the four fives. Below, 2, 22 and 42
 * are the three twos.
 */
const fourFives = [5, 25, 45, 65, 12];
const threeTwos = [2, 22, 42, 68, 13];

// The first five draws are the player's hand and the next five the dealer's. Each row holds a
// stake and what comes back: in the first round 50 returns 100 and 100 returns 2,100, so the net
// is 50 + 2,000 = 2,050. The rounds lean on their order, since the repeat button sends the ante of
// the round before, without its call. Rows need not cover each stake: with an unqualified dealer
// the call of 100 just comes back, and the net of 50 is the ante's win.
PlayRounds(caribbean, {
  'a call is paid by the hand': {
    draws: [...fourFives, ...threeTwos],
    taps: ['Stage_2', 'Stage_1'],
    sent: { Stage_1: 50 },
    AfterBet: Decide(100),
    shown: { '.hand.on #xian-goal > .text_poker_fourOfAKind, .hand:not(.on) #zhuang-goal > .text_691': ['', ''] },
    lit: ['Stage_1', 'Stage_2'],
    rows: [
      ['50.00', '100.00'],
      ['100.00', '2,100.00'],
    ],
    net: 2050,
  },
  'a fold loses the repeated ante': {
    draws: [...threeTwos, ...fourFives],
    taps: ['#btn-repeat'],
    sent: { Stage_1: 50 },
    AfterBet: Decide(),
    shown: { '.hand.on #zhuang-goal > .text_poker_fourOfAKind': '' },
    lit: [],
    rows: [['50.00', '0.00']],
    net: -50,
  },
  'a folded ante stays dark, though its hand would have won': {
    draws: [...fourFives, ...threeTwos],
    taps: ['Stage_1'],
    sent: { Stage_1: 50 },
    AfterBet: Decide(),
    shown: { '.hand.on #xian-goal > .text_poker_fourOfAKind': '' },
    lit: ['Stage_2'],
    rows: [['50.00', '0.00']],
    net: -50,
    // One is expected although the player folded: the area that lights is the call, which was
    // never staked.
    AtResult: ({ room }) => expect(room.locator('.opencard')).toHaveCount(1),
  },
  'a dealer who does not qualify pays the ante alone, yet both areas light': {
    draws: [...fourFives, 2, 23, 47, 69, 11],
    taps: ['Stage_1'],
    sent: { Stage_1: 50 },
    AfterBet: Decide(100),
    shown: { '#zhuang-goal > .text_6499': '' },
    lit: ['Stage_1', 'Stage_2'],
    rows: [['100.00', '100.00']],
    net: 50,
  },
});

// Here three draws go to each hand, so 4, 25, 46 is the straight. Its net is 100 on the ante with
// bonus, 50 on the call and 300 on the side bet, 450 in all. The first tap on Stage_3 adds nothing
// as no ante lies yet, which is why two taps send only 50. In the last round the repeat button
// brings back both bets of the round before; the ante loses 50, the side bet wins 50, and the net
// is 0.
PlayRounds(tripleEdge, {
  'a straight wins with its bonus and the side bet, which waits for an ante': {
    draws: [4, 25, 46, 2, 22, 69],
    taps: ['Stage_3', 'Stage_1', 'Stage_3'],
    sent: { Stage_1: 50, Stage_3: 50 },
    AfterBet: Decide(50),
    shown: { '.hand.on #xian-goal > .text_690, #zhuang-goal > .text_198': ['', ''] },
    lit: ['Stage_1', 'Stage_2', 'Stage_3'],
    rows: [
      ['50.00', '150.00'],
      ['50.00', '100.00'],
      ['50.00', '350.00'],
    ],
    net: 450,
  },
  'a high card wins, and the side bet on it stays dark': {
    draws: [1, 33, 49, 72, 3, 26],
    taps: ['Stage_1', 'Stage_3'],
    sent: { Stage_1: 50, Stage_3: 50 },
    AfterBet: Decide(50),
    shown: { '.hand.on #xian-goal > .text_6499': '' },
    lit: ['Stage_1', 'Stage_2'],
    rows: [['50.00', '0.00']],
    net: 50,
  },
  'the side bet outlives a fold, and one winning area lights none': {
    draws: [4, 24, 46, 2, 22, 62],
    taps: ['#btn-repeat'],
    sent: { Stage_1: 50, Stage_3: 50 },
    AfterBet: Decide(),
    shown: { '.hand.on #zhuang-goal > .text_691': '' },
    lit: [],
    rows: [
      ['50.00', '0.00'],
      ['50.00', '100.00'],
    ],
    net: 0,
    // Unlike the folded caribbean round above, none is expected here, in step with the empty list
    // of lit areas.
    AtResult: ({ room }) => expect(room.locator('.opencard')).toHaveCount(0),
  },
});

/** Sits down at caribbean poker and sends an ante of 50. */
async function Ante(client: Client, Before?: () => void) {
  const { server } = client;
  const { id } = caribbeanPoker;
  const room = await EnterRoom(client, id, caribbean.mode, 6);
  const table = server.Table(id);
  table.ToBetting();
  await expect(room.locator('.area-prompt.on')).toHaveId('stage1_prompt');
  // Runs when the room is ready but nothing is staked, so a hold set here catches the answer to
  // the ante.
  Before?.();
  await room.locator('#lightStage_1').click();
  await room.locator('#bet_btn').click();
  // Looks at the server's own sheet, not the page, so it also succeeds while the answer to the bet
  // is held back.
  await expect.poll(() => table.sheet.TicketOf(client.member).stakes.size).toBe(1);
  return {
    room,
    table,
    // The first bet received is the ante itself, so what is left are the calls.
    Calls: () => server.Received(Protocol.PlaceBet, id).slice(1),
    /** The countdown once more, with so many seconds left. */
    async Countdown(seconds: number) {
      // The 990 ms keep the display near the full second: 40 is sent as 40,990 ms. The wait below
      // accepts a clock less than 5 seconds behind, so 36 passes for 40. A test that pushes
      // several countdowns raises each by 20, so that the old number cannot pass for the new one.
      const data = { ...table.round.CountdownData(), betMillisecond: 99_000, timeMillisecond: seconds * 1000 + 990 };
      server.Push(id, Protocol.BetCountdown, { ...table.ids, ...data });
      await expect
        .poll(async () => seconds - Number(await room.locator('#countdown-time').textContent()))
        .toBeLessThan(5);
    },
    /** A yes that was already on its way. */
    StrayYes: () => room.locator('html').evaluate(() => postMessage({ message: 'Stage2Bet', content: {} })),
  };
}

test('the question is put once, however late the ante is answered, and a call goes out once', async ({
  client,
  server,
}) => {
  const { id } = caribbeanPoker;
  let hold: ReturnType<typeof server.Hold> | undefined;
  const { room, table, Calls, Countdown, StrayYes } = await Ante(client, () => {
    // Both kinds are held, so neither the reply nor the notice of the bet can confirm the ante
    // early.
    hold = server.Hold(id, Protocol.PlaceBet, Protocol.MemberBet);
  });
  table.NextStage();
  await Countdown(40);
  // The stage and the countdown are there, but the ante is unconfirmed, so there is nothing to ask
  // yet.
  await expect(Question(client)).toBeHidden();
  hold?.Release();
  // It outlives the message that a tap on the table brings.
  await expect(Question(client)).toBeVisible();
  await room.locator('#lightStage_1').click();
  await expect(Question(client)).toBeHidden();
  await Answer(client, false);
  // A new countdown in the same stage must not put the question again after a no.
  await Countdown(60);
  await expect(Question(client)).toBeHidden();
  await expect(room.locator('#btn-repeat')).toBeDisabled();

  // A refused call is asked for again.
  server.Refuse(id, Protocol.PlaceBet);
  // A no is not final: a tap on the call area brings the question back.
  await room.locator('#lightStage_2').click();
  await Answer(client, true);
  await expect.poll(Calls).toHaveLength(1);
  await expect(Question(client)).toBeVisible();
  hold = server.Hold(id, Protocol.PlaceBet, Protocol.MemberBet);
  await Answer(client, true);
  await expect(room.locator('#lightStage_2 .pending')).toBeVisible();

  // While the call is pending, a countdown, a tap and a stray yes each get a chance to send it
  // again.
  await Countdown(80);
  await room.locator('#lightStage_2').click();
  await StrayYes();
  hold.Release();
  await expect(room.locator('#lightStage_2 .recorded')).toHaveAttribute('data-amount', '100');
  await expect(Question(client)).toBeHidden();
  // The call is twice the ante of 50. Two are expected, the refused one and the accepted one, and
  // a third would fail the match by length.
  const call = { betArr: [{ betArea: PokerArea.Call, addBetMoney: 100 }] };
  expect(Calls()).toMatchObject([call, call]);
});

test('the question ends with its countdown, comes back after a join, and takes no other message with it', async ({
  client,
  page,
}) => {
  const { room, table, Calls, Countdown, StrayYes } = await Ante(client);
  table.NextStage();
  await Answer(client, false);
  // The no is not carried over: joining again in another layout asks afresh.
  await ChangeLayout(client, caribbeanPoker.id, 3);
  await expect(Question(client)).toBeVisible();
  await expect(room.locator('.poker_item .art-card')).toHaveCount(6);

  await client.Until(() => Question(client).isHidden());
  await expect(room.locator('#waiting-wrapper')).toBeVisible();
  // The countdown has run out, so this yes comes too late and must send nothing.
  await StrayYes();

  await Countdown(40);
  await expect(Question(client)).toBeVisible();
  await client.Post('CheckMessage', { data: { msgID: 10021, args: null } });
  table.ToStage(Stage.Dealing);
  await expect(room.locator('#opencard-wrapper')).toBeVisible();
  await StrayYes();
  // This button belongs to the message posted before the deal. The click can succeed only if
  // withdrawing the question left that message open.
  await page.locator('#remind_box.on .btn-type3').click();
  expect(Calls()).toEqual([]);
});

test('the deal withdraws the question and wakes the card device, whose answer is not run', async ({
  client,
  server,
  page,
}) => {
  const asked: string[] = [];
  // Set before the table changes its group type, so the request is caught here and never leaves
  // the test. The body would throw if the page ran it as a script.
  await page.route('http://127.0.0.1:8642/**', (route) => {
    asked.push(route.request().url());
    return route.fulfill({ contentType: 'text/javascript', body: 'throw new Error("the answer was run")' });
  });
  const { table } = await Ante(client);
  table.NextStage();
  await expect(Question(client)).toBeVisible();
  server.Push(table.gameID, Protocol.TableInfo, { ...table.ids, groupType: 4 });
  table.ToStage(Stage.Dealing);
  await expect(Question(client)).toBeHidden({ timeout: 5000 });
  await expect.poll(() => asked).toEqual([expect.stringMatching(/\/api\/ConnectDevice\?callback=\w+$/)]);
});

test('a card that comes after the question does not wait for the video', async ({ client }) => {
  const { room, table } = await Ante(client);
  table.Publish(Protocol.BetCountdown, { betTimeCount: CALL_ROUND, timeMillisecond: 60_000 });
  await expect(Question(client)).toBeVisible();
  // From here time moves only by the loop below, at most 50 steps of 20 ms, so the card has one
  // second of page time to appear.
  await client.HoldClock();
  table.Publish(Protocol.DealCard, { cardArea: 15, cardID: 7 });
  const card = room.locator('#miCardContainer15 > .art-card');
  // Far fewer frames than the video is behind.
  for (let frame = 0; frame < 50 && !(await card.isVisible()); frame++) await client.page.clock.runFor(20);
  await expect(card).toBeVisible();
});

test('the side bet is prompted once an ante lies, layout 6 takes no tips, and the board has two styles', async ({
  client,
}) => {
  const room = await EnterRoom(client, tripleEdgePoker.id, tripleEdge.mode, 6);
  await expect(room.locator('.area-prompt.on')).toHaveId('stage1_prompt');
  await room.locator('#lightStage_1').click();
  // The tap alone is enough for this prompt; the ante has not been sent.
  await expect(room.locator('#stage3_prompt')).toBeVisible();
  await expect(room.locator('#btn-pataward')).toHaveCount(0);
  await room.locator('.switchvideo.jingdian').click();
  await expect(room.locator('#container.newstyle .switchvideo.yule')).toBeVisible();
});
