/*
 * Runs Andar Bahar rounds with fixed cards through the shared room tests, then feeds one room
 * hand-made table messages. The shared rounds are prepared by drawing a known joker, and each
 * compares stakes, payouts and visible cards with the draws. The last test goes round the game's
 * own flow and publishes late, repeated and corrected messages itself.
 */
import type { FrameLocator } from '@playwright/test';
import { Range } from '../src/common/numbers';
import { andarBahar as game } from '../src/games/andarBahar';
import { Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { expect, test } from './support/fixtures';
import { PlayRounds, TryEntrances } from './support/roomRounds';
import { EnterRoom, type RoomUnderTest } from './support/rooms';
import { Listen } from './support/speech';

const KING = 73;
const Clips = (...clips: string[]) => clips.map((clip) => `s_speech_andarBahar${clip}`);

/**
 * Prepare uses Cards, which is declared further down; that works because it is called only after
 * the module has loaded.
 */
const subject: RoomUnderTest = {
  game,
  mode: 'onlyandarbahar',
  // The joker is drawn as the betting opens.
  async Prepare(room, client) {
    const table = client.server.Table(game.id);
    // The joker is set between the old round's result and the new betting, which is when it is
    // drawn.
    table.ToStage(Stage.Result);
    table.FixNext([KING]);
    table.ToBetting();
    // A list of one card turns into "73" as text, so an empty hand or a second card does not
    // match.
    await client.Until(async () => `${await Cards(room, 'joker')}` === `${KING}`);
  },
};

/**
 * Takes only the visible cards, in the order in which they stand in the page.
 */
const Cards = (room: FrameLocator, hand: string) =>
  room
    .locator(`[data-hand="${hand}"] .art-card:visible`)
    .evaluateAll((cards) => cards.map((card) => Number(card.dataset.card)));

TryEntrances(subject);

// The cases build on each other: the 7 that ends the first one's draws is the joker that 27
// matches in the second. Andar returns 95 on 50 at 1:0.9, and Bahar's lost 50 makes the net -5.
PlayRounds(subject, {
  'the eleventh card of Andar matches the joker': {
    // Clubs and diamonds in turn; last comes the next round's joker.
    draws: [...Range(1, 10).flatMap((rank) => [rank, 20 + rank]), 13, 7],
    taps: ['Bahar', 'Andar'],
    sent: { Andar: 50, Bahar: 50 },
    shown: { '.hand.on #andar-goal': '11', '#bahar-goal': '10', '.area-odds': ['1:0.9', '1:1'] },
    lit: ['Andar'],
    rows: [
      ['50.00', '95.00'],
      ['50.00', '0.00'],
    ],
    net: -5,
    // Each hand shows its last nine cards, so Andar's 1 and 2 and Bahar's 21 are out of sight.
    async AtResult({ room }) {
      expect(await Cards(room, 'andar')).toEqual([...Range(3, 10), 13]);
      expect(await Cards(room, 'bahar')).toEqual(Range(22, 30));
    },
  },
  'Bahar matches at once': {
    draws: [1, 27],
    taps: ['Bahar'],
    sent: { Bahar: 50 },
    shown: { '.hand.on #bahar-goal': '1' },
    lit: ['Bahar'],
    net: 50,
    AtResult: async ({ room }) => expect(await Cards(room, 'joker')).toEqual([7]),
  },
});

test('a late tap is refused; the deal keeps the joker, corrects cards in their places, wakes the device and speaks no missing score', async ({
  client,
  server,
  page,
}) => {
  const calls: string[] = [];
  // Answers the local device's address with a script that throws, so the call has to be a plain
  // fetch whose answer is not run.
  await page.route('http://127.0.0.1:8642/**', (route) => {
    calls.push(`${route.request().resourceType()} ${new URL(route.request().url()).pathname}`);
    return route.fulfill({ contentType: 'text/javascript', body: 'throw new Error("the answer was run")' });
  });
  const room = await EnterRoom(client, game.id, subject.mode, 6);
  await subject.Prepare?.(room, client);
  const table = server.Table(game.id);
  const Heard = await Listen(client);
  const Deal = (cardArea: number, cardID: number) => table.Publish(Protocol.DealCard, { cardArea, cardID });

  await client.HoldClock();
  // The joker leaves room for the notices of the betting.
  table.Publish(Protocol.PlaceBet, { bOk: true });
  await expect(room.locator('#status_box.text_6393')).toBeVisible();

  table.Publish(Protocol.TableInfo, { groupType: 4 });
  table.Publish(Protocol.BetCountdown, { timeMillisecond: 1 });
  await client.Until(() => room.locator('#waiting-wrapper.on').isVisible());
  await room.locator('#Andar').click();
  await page.clock.runFor(100);
  await expect(page.locator('#remind_box .text_multi_bets_closed')).toBeVisible();

  table.Publish(Protocol.TableStage, { gameStage: Stage.Dealing });
  // Areas 101 to 111 are Andar's places 1 to 11. The later 110 and 104 replace the cards in places
  // 10 and 4, while the 19 sent to 112 does not appear.
  for (const n of Range(1, 11)) Deal(100 + n, n);
  await client.Until(async () => (await Cards(room, 'andar')).at(-1) === 11);
  Deal(110, 50);
  Deal(104, 44);
  Deal(112, 19);
  for (const cardArea of [5, 5]) table.Publish(Protocol.CardPrompt, { promptCardAreaArr: [cardArea] });
  // By its low bits this result would be Andar's, and so would either score's clip.
  table.Publish(Protocol.RoundScore, { result: 25, playerScore: -1, bankerScore: 12 });
  await client.Until(async () => (await Heard()).length >= 2);

  expect(await Cards(room, 'joker')).toEqual([KING]);
  expect(await Cards(room, 'andar')).toEqual([3, 44, 5, 6, 7, 8, 9, 50, 11]);
  // The exact list also rules out a clip for either score and a third clip from the repeated
  // prompt.
  expect(await Heard()).toEqual(Clips('0025', '0027'));
  expect(calls).toEqual(['fetch /api/ConnectDevice']);
});
