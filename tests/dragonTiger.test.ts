/*
 * Plays two games of dragon against tiger and checks stacks, pay, speech and tips. Short rounds
 * are described as data for PlayRounds. The long test drives the table itself, because it needs a
 * certain round number and has to stop in the middle of a deal. The last two tests look at bets
 * made outside the main board: in the side panel, and on another game from within this room.
 */
import type { FrameLocator } from '@playwright/test';
import { dragonTiger, dragonTiger2 } from '../src/games/dragonTiger';
import { LAST_SIDE_BET_ROUND } from '../src/games/resultBits';
import { LOBBY, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { expect, screens, test } from './support/fixtures';
import { PlayRound, PlayRounds, seats, TryEntrances } from './support/roomRounds';
import { EnterRoom } from './support/rooms';
import { Listen } from './support/speech';

const BAC = 101;
const DRAGON_TIGER = 102;
const plain = { game: dragonTiger, mode: 'onlydgtg' };
const withPair = { game: dragonTiger2, mode: 'onlydgtg2' };
/**
 * Card IDs as the server deals them, not points: the room shows 73 as 13 and 45 as 5.
 */
const cards = { spadeKing: 73, heartFive: 45, clubNine: 9 };

/**
 * Limited to the table's own box, so stacks of a quick bet on another game are not counted.
 */
const Stacks = (room: FrameLocator) => room.locator('#table_box .art-stack');

/**
 * Leaving out pending stacks makes this wait for the server's confirmation, not just for the tap.
 */
async function ExpectRecorded(room: FrameLocator, area: string, amount: number): Promise<void> {
  await expect(room.locator(`#${area} .art-stack:not(.pending)`)).toHaveAttribute('data-amount', String(amount));
}

TryEntrances(plain);
TryEntrances(withPair);

// Two nines tie, and the selector finds both of them in hands that are not lit. 50 at 1:50 wins
// 2,500 and comes back with its stake as 2,550.
PlayRounds(withPair, {
  'there is a Pair bet, and a tie lights neither hand': {
    draws: [cards.clubNine, cards.clubNine],
    taps: ['Pair'],
    sent: { Pair: 50 },
    shown: { '.hand:not(.on) b': ['9', '9'] },
    lit: ['Pair', 'Tie'],
    rows: [['1:50', '50.00', '2,550.00']],
    net: 2500,
    AtResult: ({ room }) => expect(room.locator('.result-item .text_198')).toBeVisible(),
  },
});

for (const { screen, ui } of seats) {
  test.describe(screen, () => {
    test.use(screens[screen]);

    test('a player bets, is paid for round 30, and then finds the side bets closed', async ({ client, server }) => {
      const table = server.Table(DRAGON_TIGER);
      const room = await EnterRoom(client, DRAGON_TIGER, plain.mode, ui);
      // Each call opens another round, until the last one that still takes side bets.
      while (table.round.gameNoRound < LAST_SIDE_BET_ROUND) table.ToBetting();
      await expect(room.locator('#gameRound')).toHaveText('30');
      await expect(room.locator('#Pair')).toHaveCount(0);
      const Heard = await Listen(client);
      // The comma separates two whole selectors, so the dragon's total must lie in a lit hand and
      // the tiger's need not.
      const totals = '.hand.on #dragon-goal, #tiger-goal';

      // DragonOdd wins 50 × 0.75 = 37.50. The 50 won on Dragon and the 50 lost on Tie cancel out,
      // so that is the net as well.
      await PlayRound(client, plain, {
        draws: [cards.spadeKing, cards.heartFive],
        taps: ['DragonOdd', 'Tie', 'Dragon'],
        sent: { Dragon: 50, Tie: 50, DragonOdd: 50 },
        async AfterBet() {
          table.ToStage(Stage.Dealing);
          // A single step deals one card, which shows the dragon's 13 while the tiger's total is
          // still empty.
          table.Step();
          await client.Until(() => room.locator('#miCardContainer1 .art-card').isVisible());
          await expect(room.locator(totals)).toHaveText(['13', '']);
        },
        shown: { [totals]: ['13', '5'] },
        lit: ['Dragon', 'DragonBlack', 'DragonOdd', 'TigerOdd', 'TigerRed'],
        rows: [['1:0.75', '50.00', '87.50']],
        net: 37.5,
        async AtResult() {
          // Dragon king, tiger five, dragon wins.
          await client.Until(async () => (await Heard()).length >= 3);
          expect(await Heard()).toEqual(['0028', '0006', '0029'].map((clip) => `s_speech_dgTg${clip}`));
        },
        // The next round is past the limit. The tap on TigerEven adds nothing, and the repeat
        // brings back two of the three bets, areas 1 and 3. The match on betArr also fixes its
        // length, so a third bet would fail.
        async Afterwards({ Tap }) {
          await expect(room.locator('#table_box .overRound')).toHaveCount(8);
          await Tap('TigerEven', '#btn-repeat', '#bet_btn');
          await ExpectRecorded(room, 'Dragon', 50);
          await expect(Stacks(room)).toHaveCount(2);
          expect(server.Received(Protocol.PlaceBet)[1]).toMatchObject({ betArr: [{ betArea: 1 }, { betArea: 3 }] });
        },
      });
    });
  });
}

test('the side panel bets on the same areas as the board, and each table has its own tip total', async ({
  client,
  server,
}) => {
  const room = await EnterRoom(client, DRAGON_TIGER, 'onlydgtg', 8);
  await room.locator('#bet_attach_btn').click();
  await room.locator('#attachTigerRed').click();
  await room.locator('#TigerRed').click();
  await room.locator('#bet_btn').click();
  // One tap in the panel and one on the board add up to 100 on the same area.
  await ExpectRecorded(room, 'attachTigerRed', 100);

  await room.locator('#btn-pataward').click();
  // Three clicks give 0.3, so this tip is 0.1 each time.
  await room.locator('.tip_btn').first().click({ clickCount: 3 });
  await expect(room.locator('#totalTips')).toHaveText('0.3');
  server.Table(DRAGON_TIGER, 2).ToBetting();
  await client.Post('SendToServer', { gameID: DRAGON_TIGER, protocol: Protocol.JoinTable, data: { groupID: 2 } });
  await expect(room.locator('#totalTips')).toHaveText('0');
  await expect(Stacks(room)).toHaveCount(0);
});

test('a quick bet on baccarat from this room is placed and confirmed', async ({ client, server }) => {
  const room = await EnterRoom(client, DRAGON_TIGER, undefined, 6);
  const table = server.Table(BAC, 7);
  table.ToBetting();
  await room.locator('#goodroad_btn').click();
  const historyData = { historyStatus: 1, dataArr2: [[1, 1, 1, 1]] };
  // Baccarat's road is pushed through the lobby's socket, since this room belongs to another game.
  server.Push(LOBBY, Protocol.RoadHistory, { ...table.ids, historyData });
  const Part = (name: string) => room.locator(`#goodroadBetArea_101_7_${name}`);
  await client.Until(async () => (await Part('lightBanker').count()) > 0);

  await Part('lightBanker').click();
  await Part('confirm').click();
  await ExpectRecorded(room, 'goodroadBetArea_101_7_lightBanker', 50);
  expect(server.Received(Protocol.PlaceBet, BAC)).toMatchObject([
    { groupID: 7, betArr: [{ betArea: 1, addBetMoney: 50 }] },
  ]);
  await expect(client.page.getByText('99,950.00').filter({ visible: true })).toBeVisible();
  // The quick bet must leave this room's own board empty.
  await expect(Stacks(room)).toHaveCount(0);
});
