// One room of each family loses its socket, and must come back showing what the server holds.

import { SeatThreeDraws, ToPrompt } from '../demo-server/rules/testBlackJack';
import { LOBBY, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, test } from './support/fixtures';
import { Tap } from './support/reach';
import type { Play } from './support/roomRounds';
import { EnterRoom, JoinTable } from './support/rooms';

const { PlaceBet, MemberBet, BalanceUpdate, SeatAction } = Protocol;

/** Cuts a game's socket, and waits until the player is back at the table. */
async function Away(client: Client, gameID: number, Meanwhile: () => void = () => {}): Promise<void> {
  const { server, page } = client;
  const Joins = () => server.Received(Protocol.JoinTable, gameID).length;
  // Counted before the cut, because earlier visits have left joins of their own. Waiting for more
  // than this number proves a new one.
  const joins = Joins();
  server.DropSocket(gameID);
  // Runs while the socket is down, so what happens in here reaches the player through the rejoin
  // and not as live messages.
  Meanwhile();
  await client.Until(() => Joins() > joins);
  await expect(page.locator('#loading-box')).toBeHidden();
}

/** The next such request is lost on its way. */
async function Lose({ client: { server }, table }: Play, protocol: number, Send: () => Promise<void>): Promise<void> {
  const sent = server.Received(protocol).length;
  server.Ignore(table.gameID, protocol);
  await Send();
  // Waits until the request has arrived, so that it is really lost before the caller goes on.
  await expect.poll(() => server.Received(protocol).length).toBe(sent + 1);
}

interface Visit {
  gameID: number;
  /**
   * Serves both as the target to tap and as the data-betid under which the stack is found again.
   */
  area: string;
  /** Finds one element for each entry of the round's `dtCard`. */
  pieces?: string;
  Prepare?(play: Play): Promise<void>;
  /** The game's own troubles once the bet stands. */
  Midway?(play: Play): Promise<void>;
}

const [cards, dice] = ['.poker_item > *', '.result-box.on .art-die'];

/**
 * Each inner list becomes one test, in which one login visits its games one after another.
 */
const tours: Visit[][] = [
  [
    { gameID: 112, area: 'Player1win', pieces: cards },
    { gameID: 111, area: 'Dragon', pieces: cards },
    {
      gameID: 104,
      area: 'Big',
      pieces: dice,
      async Midway({ client, room, table }) {
        // All three dice fall while the player is away, so the room has to build them from the
        // table's state.
        await Away(client, table.gameID, () => {
          while (Object.keys(table.round.dtCard).length < 3) table.Step();
        });
        await expect(room.locator('#container')).toHaveAttribute('data-stage', String(Stage.Dealing));
        await expect(room.locator(dice)).toHaveCount(3);
      },
    },
    { gameID: 103, area: 'Red' },
  ],
  [
    {
      gameID: 117,
      area: 'Stage_1',
      pieces: cards,
      async Midway(play) {
        const { client, room, table } = play;
        const yes = client.page.locator('#remind_box.on', { hasText: 'Place a bet?' }).locator('.btn-type1');
        table.NextStage();
        await expect(yes).toBeVisible();
        // 900 seconds keep the call open through the 10 that are skipped below.
        table.Publish(Protocol.BetCountdown, { timeMillisecond: 900_000 });
        await Lose(play, PlaceBet, () => yes.click());
        // The call may yet come to light, until the table tells after the login that there is none.
        await client.Skip(10_000);
        await expect(yes).toBeHidden();
        await expect(room.locator('#lightStage_2 .art-stack')).toHaveClass(/pending/);
        // The login settles what became of the lost call: the question returns and can be answered
        // again. With the first 50, the 100 of the call makes 150.
        await Away(client, table.gameID);
        await yes.click();
        await expect(room.locator('#myTotalBet')).toHaveText('150');
      },
    },
    {
      gameID: 127,
      area: 'AnteP3',
      pieces: cards,
      // The cards are fixed and the seat is taken before the tour places its bet on AnteP3.
      async Prepare({ room, table, Tap }) {
        table.FixNext(SeatThreeDraws('5c 6d', 'Ah', '2s 7h'));
        await Tap('#seat3 .enterTableBtn');
        await expect(room.locator('#seat3.mine')).toBeAttached();
      },
      async Midway(play) {
        const { client, room, table, Tap } = play;
        ToPrompt(table, 3);
        await Lose(play, SeatAction, () => Tap('#seat3 .actionSkipBtn'));
        // The lost skip must not count as the player's decision. The prompt is open again after
        // the login, and insurance adds 25 to the 50 already bet.
        await Away(client, table.gameID);
        await Tap('#seat3 .actionInsuranceBtn');
        await expect(room.locator('#myTotalBet')).toHaveText('75');
      },
    },
  ],
];

for (const tour of tours) {
  test(`games ${tour.map(({ gameID }) => gameID).join(', ')} outlive a lost socket under a bet and over its settlement`, async ({
    client,
    server,
    page,
  }) => {
    test.slow();
    const { member } = client;
    // Reads the balance from the server's own member at each call, so the page is compared with
    // what the casino holds at that moment.
    const ExpectBalance = () =>
      expect(page.locator('#ui_6_user_balance')).toContainText(
        member.balance.toLocaleString('en', { minimumFractionDigits: 2 }),
      );
    await client.Enter({ ui: 6 });

    for (const { gameID, area, pieces, Prepare, Midway } of tour) {
      const [room, table] = [client.Frame(gameID), server.Table(gameID)];
      const play: Play = {
        client,
        room,
        table,
        async Tap(...targets) {
          for (const target of targets) await Tap(room, target);
        },
      };
      await JoinTable(client, gameID);
      table.ToBetting();
      table.Publish(Protocol.BetCountdown, { timeMillisecond: 900_000 });
      await Prepare?.(play);

      // Holds back the two messages that would confirm the bet. The server's sheet already has the
      // 50, the room has heard nothing, and the messages are then dropped with the socket. A stack
      // that is no longer pending can therefore owe that to the rejoin alone.
      const record = server.Hold(gameID, MemberBet, BalanceUpdate);
      await play.Tap(area, '#bet_btn');
      await expect.poll(() => table.sheet.TicketOf(member).total).toBe(50);
      await Away(client, gameID, () => record.Drop());
      const stack = room.locator(`[data-betid="${area}"] > .area-stack > *`).first();
      await expect(stack).not.toHaveClass(/pending/);
      await expect(stack).toHaveAttribute('data-amount', '50');
      await expect(room.locator('#countdown-time')).toHaveText(/^\d\d?$/);
      await ExpectBalance();
      await Midway?.(play);

      const Roads = () => room.locator('.slot-roads').innerHTML();
      const roads = await Roads();
      // The round ends and is paid while the player is away. Roads, result box and balance must
      // all be current on return, without the room having seen the result happen.
      await Away(client, gameID, () => {
        table.ToStage(Stage.Result);
        table.PayOut();
      });
      await expect(room.locator('#container')).toHaveAttribute('data-stage', String(Stage.Result));
      await expect(room.locator('#opencard-box.on')).toBeVisible();
      if (pieces) await expect(room.locator(pieces)).toHaveCount(Object.keys(table.round.dtCard).length);
      // Tables with seats are left out of this comparison. Elsewhere the finished round must have
      // changed the drawn road.
      if (!table.seats) expect(await Roads()).not.toBe(roads);
      await expect(room.locator('.betRelatedBtn:enabled, .actionBtnBox.on')).toHaveCount(0);
      await expect(page.locator('#remind_box.on')).toHaveCount(0);
      await ExpectBalance();
    }
  });
}

test('the lobby’s new login brings a new session id, and the player’s table stays open', async ({ client, server }) => {
  const { gameID } = server.Table(101);
  const room = await EnterRoom(client, gameID, undefined, 6);
  const { member } = client;
  const { members } = server.casino;
  // The old id is good for one more login.
  members.BySid = () => member;
  // Changes the member in place, so the lookup above returns the new ID with it.
  Object.assign(member, { sid: 'new' });
  server.DropSocket(LOBBY);
  // The lobby's socket was the one cut, yet the game has to log in again with the new ID. The tap
  // that follows shows that its table still takes chips.
  await client.Until(() => server.Received(Protocol.LoginBySid, gameID).some(({ sid }) => sid === 'new'));
  await room.locator('#Player').click();
  await expect(room.locator('#Player .pending')).toBeVisible();
});
