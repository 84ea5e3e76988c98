/*
 * Bets on baccarat tables from the good-road panel, which lists tables with a pattern while the
 * player sits elsewhere. SetGoodRoads decides which tables have one, and OpenPanel enters a room,
 * waits for the count, opens the panel and starts a round at table 7. The tests then tap the parts
 * of that table's card and play the server's side through the table object. They follow a bet
 * until it is paid, refused or overtaken by a new round, and the list as patterns come and go.
 */
import type { DemoServer } from '../demo-server/server';
import { LOBBY, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { EnterOnlyBaccarat } from './support/onlyBaccarat';
import { EnterRoom } from './support/rooms';

/** Gives these tables a long banker streak, and every other table no pattern. */
function SetGoodRoads(server: DemoServer, groupIDs: number[]): void {
  // Every table gets the same road and only historyStatus tells them apart, so a table left out of
  // groupIDs loses the pattern it had.
  for (const { ids } of server.casino.TablesOf(101)) {
    const historyData = { historyStatus: groupIDs.includes(ids.groupID) ? 1 : 0, dataArr2: [[1, 1, 1, 1]] };
    // Sent on the game's socket and on the lobby's, since a client in another game's room has to
    // hear of the pattern too.
    for (const socket of [101, LOBBY]) server.Push(socket, Protocol.RoadHistory, { ...ids, historyData });
  }
}

/** Sits down at table 1 and opens the panel on these tables, with table 7 taking bets. */
async function OpenPanel(client: Client, ui: number, groupIDs = [7], Enter = EnterOnlyBaccarat) {
  const { server } = client;
  const room = await Enter(client, ui);
  // The player's own table is never listed.
  SetGoodRoads(server, Enter === EnterOnlyBaccarat ? [1, ...groupIDs] : groupIDs);
  // The button is pressed only when the count is right, so the panel opens on the finished list.
  await client.Until(async () => (await room.locator('#goodroad_count').textContent()) === String(groupIDs.length));
  await room.locator('#goodroad_btn').click();
  const Part = (name: string) => room.locator(`#goodroadBetArea_101_7_${name}`);
  const table = server.Table(101, 7);
  // The table's own roads would end the pattern.
  const Publish = table.Publish.bind(table);
  // Drops the road messages of table 7 and passes on the rest. SetGoodRoads goes through
  // server.Push and is not affected, so it alone decides the pattern from here on. The original is
  // bound because it is called without its table.
  table.Publish = (protocol, data) => protocol !== Protocol.RoadHistory && Publish(protocol, data);
  table.ToBetting();
  // Waits until the card shows the new round, so that later taps are not made on the old one.
  await expect(Part('gameNoRound')).toHaveText(`${table.round.gameNo}-${table.round.gameNoRound}`);
  return { room, Part, Stack: (area: string) => Part(`light${area}`).locator('.art-stack') };
}

test('a quick bet is sent, recorded, shown again by a rebuilt card, and paid', async ({ client, server }) => {
  const { room, Part, Stack } = await OpenPanel(client, 8);
  const balance = client.page.locator('.user-balance:visible');
  const table = server.Table(101, 7);
  await room.locator('#new_goodroad_chip_box [data-value="100"]').click();
  await Part('lightBanker').click();
  await Part('lightTie').click();
  await Part('commission').click();
  // The odds change to 1:1 as soon as commission is switched, before anything is sent.
  await expect(Part('lightBanker').locator('.quick-odds')).toHaveText('1:1');

  // Somebody else's bet leaves the pending chips alone.
  server.Push(101, Protocol.MemberBet, { ...table.areaIDs, memberID: 987, dtAreaBetMoney: { 2: 10 } });
  await Part('lightBanker').click();
  await Part('confirm').click();
  await expect(Stack('Banker')).not.toHaveClass(/pending/);
  // The taps were banker, tie, banker, but the chips are sent grouped by area: two for banker, 1,
  // and one for tie, 3. Together they cost 300, which takes the balance from 100,000 to 99,700.
  const betArr = [1, 1, 3].map((betArea) => ({ betArea, addBetMoney: 100 }));
  expect(server.Received(Protocol.PlaceBet)).toEqual([{ gameID: 101, groupID: 7, areaID: -1, betArr, commission: 1 }]);
  await expect(balance).toContainText('99,700.00');

  // With a bet recorded, commission can no longer be switched and the card says so.
  await Part('commission').click();
  await expect(Part('alert').locator('.text_6415')).toBeVisible();
  await room.locator('#new_goodroad_close_btn').click();
  // The pattern ends, and the stage is told once more.
  SetGoodRoads(server, []);
  // Repeats the stage of the running round. It must not be taken for a new round, which would
  // clear the bet.
  server.Push(101, Protocol.TableStage, { ...table.ids, gameStage: Stage.Betting });
  await room.locator('#goodroad_btn').click();
  // The two banker chips come back as one stack of 200.
  await expect(Stack('Banker')).toHaveAttribute('data-amount', '200');
  SetGoodRoads(server, [7]);

  // Player 2 + 3, banker 4 + 5.
  table.FixNext([2, 4, 3, 5]);
  // Banker wins with 9 against 5. The 200 at 1:1 returns 400 and the tie is lost, so 99,700
  // becomes 100,100.
  table.ToStage(Stage.Result);
  table.PayOut();
  await expect(balance).toContainText('100,100.00');
  // Score and winner must outlast these nine seconds, and then the closing and opening of the
  // panel, until the next round takes them away.
  await client.Skip(9000);
  await expect(Part('bankerScore')).toHaveText('9');
  await expect(Part('lightBanker')).toHaveClass(/won/);
  await room.locator('#new_goodroad_close_btn').click();
  await room.locator('#goodroad_btn').click();
  await expect(Part('opencard').locator('.art-card:visible')).toHaveCount(4);
  await expect(Part('bankerScore')).toHaveText('9');
  await expect(Part('lightBanker')).toHaveClass(/won/);
  table.ToBetting();
  await expect(Part('opencard')).toBeHidden();
  await expect(Stack('Banker')).toHaveCount(0);

  // The last round's winner does not light up in the next deal.
  await room.locator('#new_goodroad_close_btn').click();
  // The deal starts while the panel is closed, so the card is built afresh in the middle of a
  // round.
  table.ToStage(Stage.Dealing);
  table.Step();
  await room.locator('#goodroad_btn').click();
  await client.Until(() => Part('opencard').isVisible());
  await expect(Part('lightBanker')).not.toHaveClass(/won/);
});

test("a quick bet from another game's room is sent and recorded", async ({ client, server }) => {
  // The player sits in game 102, so no baccarat table is left out and both 3 and 7 are counted.
  // The function ignores the arguments it is given.
  const { Part, Stack } = await OpenPanel(client, 3, [3, 7], () => EnterRoom(client, 102, undefined, 3));
  await Part('lightPlayer').click();
  await Part('confirm').click();
  await expect(Stack('Player')).not.toHaveClass(/pending/);
  // Asks for what came in on socket 101: the bet has to go to baccarat and not to the room's own
  // game.
  expect(server.Received(Protocol.PlaceBet, 101)).toMatchObject([{ groupID: 7, betArr: [{ betArea: 2 }] }]);
  await expect(client.page.locator('.user-balance:visible')).toContainText('99,950.00');

  // The list of a new login may be the first to tell of the next round, and of cards dealt before it.
  const { gameNo, gameNoRound } = server.Table(101, 7).round;
  // Builds a table list that is one round ahead. The new number alone must clear the old chips,
  // and the second call brings two cards that no DealCard message announced.
  const List = (round: object) => {
    const groupArr = [{ groupID: 7, gameNo, gameNoRound: gameNoRound + 1, ...round }];
    server.Push(101, Protocol.GetTableList, { gameArr: [{ gameID: 101, groupArr }] });
  };
  List({ gameStage: Stage.Betting });
  await expect(Stack('Player')).toHaveCount(0);
  List({ gameStage: Stage.Dealing, dtCard: { 1: 12, 2: 7 } });
  await expect(Part('opencard').locator('.art-card')).toHaveCount(2);
});

test("roulette's spin puts the panel away", async ({ client, server }) => {
  const { room } = await OpenPanel(client, 8, [7], () => EnterRoom(client, 103, undefined, 8));
  await expect(room.locator('#new_goodroad_box')).toBeVisible();
  // It is the stage of the player's own table that closes the panel, not that of table 7.
  server.Table(103).ToStage(Stage.Dealing);
  await expect(room.locator('#new_goodroad_box')).toBeHidden();
});

test.describe('on a phone', () => {
  test.use(screens.upright);

  test('a refused quick bet is taken off and the card takes chips again', async ({ client, server }) => {
    const { Part, Stack } = await OpenPanel(client, 4);
    await Part('lightPlayer').tap();
    // The table has gone private, and the client has not heard yet.
    const table = server.Table(101, 7);
    // Makes the server turn the player away while the card still looks open, so the refusal comes
    // only after confirm.
    table.Admits = () => false;
    await Part('confirm').tap();
    await expect(Stack('Player')).toHaveCount(0);
    await client.Skip(2000);

    table.Admits = () => true;
    await Part('lightPlayer').tap();
    await Part('confirm').tap();
    await expect(Stack('Player')).not.toHaveClass(/pending/);
    await expect(Stack('Player')).toHaveAttribute('data-amount', '50');

    // Time runs out with the stage still at betting, so the counter alone has to stop the next
    // tap.
    for (const socket of [101, LOBBY]) server.Push(socket, Protocol.BetCountdown, { ...table.ids, timeMillisecond: 0 });
    await expect(Part('timeCounter')).toHaveText('00');
    await Part('lightPlayer').tap();
    await expect(Part('alert').locator('.text_multi_bets_closed')).toBeVisible();
  });

  test('the list follows the patterns, and a card leads to its table', async ({ client, server }) => {
    const { room, Part } = await OpenPanel(client, 0, [3, 7]);
    const entries = room.locator('.goodroad_list');
    await expect(entries).toHaveText([/B07/, /B03/]);
    SetGoodRoads(server, [7, 9]);
    // The old entries stay for a while, so the order is compared only after B03 has gone.
    await client.Until(async () => !(await entries.allTextContents()).join().includes('B03'));
    await expect(entries).toHaveText([/B09/, /B07/]);

    await Part('navigate').tap();
    // Entering the first room has already sent a JoinTable, so only the last one counts.
    await expect.poll(() => server.Received(Protocol.JoinTable).at(-1)).toMatchObject({ groupID: 7 });
    await expect(room.locator('#goodroad_box')).toBeHidden();
    // Table 7 is now the player's own and drops out of the count, which leaves table 9.
    await expect(room.locator('#goodroad_count')).toHaveText('1');
    SetGoodRoads(server, []);
    await client.Until(() => room.locator('#goodroad_btn').isDisabled());
  });
});
