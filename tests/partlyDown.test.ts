// One game's server is down, shut or curt, and the lobby and the other games are well.
import { LOBBY, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { Tap } from './support/reach';
import { EnterRoom, JoinTable } from './support/rooms';

/**
 * Each id ends the address of its game's socket and the id of its frame, so 101 gives 15101 and
 * iframe_101.
 */
const [BAC, DRAGON_TIGER, ROULETTE] = [101, 102, 103];

async function ExpectLobby({ page }: Client): Promise<void> {
  await expect(page.locator(`#iframe_${LOBBY}`)).toBeVisible();
  await expect(page.locator('#loading-box')).toBeHidden();
}

/** Opens a game's socket behind another room or the lobby. */
async function OpenIdle(client: Client, gameID: number): Promise<void> {
  // Waits for exactly one login, so the game must not have logged in earlier in the test; a count
  // already at 2 would never match.
  await client.Post('GameWsObj', undefined, { gameID });
  await expect.poll(() => client.server.Received(Protocol.LoginBySid, gameID).length).toBe(1);
}

/** Breaks a socket, and keeps it from coming back until the answer is called. */
async function TakeDown({ page, server }: Client, gameID: number): Promise<() => void> {
  let bDown = true;
  // The route catches only sockets opened after it is set, so it has to stand before the drop: the
  // open socket is cut by the server, and each new attempt then meets the closed door. The pattern
  // is anchored at the end, so 103 matches 15103 and leaves the other games alone.
  await page.routeWebSocket(new RegExp(`/15${gameID}$`), (socket) => {
    if (bDown) void socket.close();
    else socket.connectToServer();
  });
  server.DropSocket(gameID);
  // The answer only lifts the block. It opens nothing itself; the client's own next attempt gets
  // through.
  return () => {
    bDown = false;
  };
}

test('maintenance of one game puts nobody out of another', async ({ client, page, server }) => {
  const room = await EnterRoom(client, ROULETTE, undefined, 6);
  await OpenIdle(client, BAC);
  await Tap(room, 'Red');
  const Close = (gameID: number) => server.Push(gameID, Protocol.ServerKick, { msgID: '3' });
  // The kick falls between the tap on Red and the sending of the bet, so the stake of 50 must
  // survive another game's closing.
  Close(BAC);
  await Tap(room, '#bet_btn');
  await expect.poll(() => server.Table(ROULETTE).sheet.TicketOf(client.member).total).toBe(50);
  await expect(page.locator('#remind_box')).toBeHidden();

  Close(ROULETTE);
  await expect(page.locator('#remind_box')).toContainText('System maintenance.');
  await ExpectLobby(client);
});

test("a game's server that refuses the login shuts that game alone, until it is open again", async ({
  client,
  page,
  server,
}) => {
  await client.Enter({ ui: 2 });
  await OpenIdle(client, BAC);
  const Logins = () => server.Received(Protocol.LoginBySid, BAC).length;
  // A refusal is used up by one login, so it is ordered again below. The logins run: 1 from
  // OpenIdle, 2 refused after the drop, 3 refused as well, 4 accepted.
  server.Refuse(BAC, Protocol.LoginBySid);
  server.DropSocket(BAC);
  await client.Until(() => Logins() === 2);
  server.Refuse(BAC, Protocol.LoginBySid);
  server.Push(BAC, Protocol.ServerKick, { msgID: '6' });
  await ExpectLobby(client);
  await client.Post('ChangeIFrame', { gameID: BAC });
  await client.Until(() => page.locator('#remind_box.on .text_game_closed').isVisible());
  await ExpectLobby(client);
  await client.Until(() => Logins() === 4);
  await JoinTable(client, BAC);

  // A new session id may be refused under its old name, and then accepted.
  const { sid, memberID } = client.member;
  for (const bOk of [0, 1]) server.Push(BAC, Protocol.LoginByAccount, { bOk, sid, memberID, accountType: 1 });
  // Without a session id, a reply means the one that the player has.
  server.Push(LOBBY, Protocol.LoginByAccount, { bOk: 1, memberID, accountType: 1 });
  // Time has to pass first, or the checks below would succeed before a wrongly opened message had
  // a chance to show.
  await client.Skip(1500);
  await expect(page.locator(`#iframe_${BAC}`)).toBeVisible();
  await expect(page.locator('#remind_box')).toBeHidden();
});

test('a player whose game server is gone is taken to the lobby, and so is one who leaves as the line breaks', async ({
  client,
  page,
  server,
}) => {
  await client.Enter({ ui: 6 });
  await JoinTable(client, ROULETTE);
  // With the page's clock held, the reconnect cannot finish before the player has asked for the
  // lobby.
  await client.HoldClock();
  server.DropSocket(ROULETTE);
  await expect(page.locator('#loading-box')).toBeVisible();
  await client.Post('ChangeIFrame', { gameID: LOBBY, bLobby: true });
  await page.clock.resume();
  await ExpectLobby(client);

  // The table's socket comes back behind the lobby: one login from joining, one after the drop.
  await client.Until(() => server.Received(Protocol.LoginBySid, ROULETTE).length === 2);
  await JoinTable(client, ROULETTE);
  const Mend = await TakeDown(client, ROULETTE);
  await expect(page.locator('#loading_trouble')).toHaveClass(/text_connection_lost/);
  await client.Until(() => page.locator('#remind_box', { hasText: 'Into the table failed.' }).isVisible());
  await ExpectLobby(client);
  Mend();
  // Read with no await after Mend, so a login beyond this count can only have come through the
  // lifted block.
  const logins = server.Received(Protocol.LoginBySid, ROULETTE).length;
  await client.Until(() => server.Received(Protocol.LoginBySid, ROULETTE).length > logins);
  await JoinTable(client, ROULETTE);
});

test('a player whose game server is gone is taken to a lobby that comes and goes, too', async ({ client, server }) => {
  await EnterRoom(client, ROULETTE, undefined, 6);
  await TakeDown(client, ROULETTE);
  // Eight cuts with 4 seconds each make 32 seconds in which the lobby is never up for long, though
  // it is back with one socket before each new cut.
  for (let cut = 0; cut < 8; cut++) {
    server.DropSocket(LOBBY);
    for (let second = 0; second < 4; second++) await client.Skip(1000);
    await expect.poll(() => server.Sockets(LOBBY).length).toBe(1);
  }
  await ExpectLobby(client);
});

for (const mode of [undefined, 'onlyrou']) {
  test(`with no lobby to go to${mode ? ' in an only-mode' : ''}, the player waits at the table until the line is back`, async ({
    client,
    page,
  }) => {
    await EnterRoom(client, ROULETTE, mode, 6);
    const Mend = await TakeDown(client, ROULETTE);
    // In an only-mode the lobby's socket is left alone, and the optional call further down then
    // does nothing.
    const MendLobby = mode ? undefined : await TakeDown(client, LOBBY);
    const Wait = async (seconds: number) => {
      // Time moves in steps of 3 seconds, so 66 takes 22 skips and 15 takes 5.
      for (let second = 0; second < seconds; second += 3) await client.Skip(3000);
    };
    await Wait(66);
    // The lobby is back first, and the game has its time, too.
    MendLobby?.();
    await Wait(15);
    await expect(page.locator('#loading_trouble')).toHaveClass(/text_connection_lost/);
    // The message that the table failed belongs to a move to the lobby, so its absence shows that
    // the player was not sent away.
    await expect(page.locator('#remind_box')).toBeHidden();
    Mend();
    await client.Until(() => page.locator('#loading-box').isHidden());
    await expect(page.locator(`#iframe_${ROULETTE}`)).toBeVisible();
  });
}

test('a lobby that has fallen silent along with the game is nowhere to go, either', async ({
  client,
  page,
  server,
}) => {
  await EnterRoom(client, ROULETTE, undefined, 6);
  const Heartbeats = () => server.Received(Protocol.Heartbeat, LOBBY).length;
  // The first heartbeat must have gone out before the holds are set, so that the silence falls on
  // a lobby that was answering.
  while (Heartbeats() === 0) await client.Skip(1000);
  const silence = [server.Hold(LOBBY), server.Hold(LOBBY, Protocol.Heartbeat)];
  await client.Skip(31_000);
  const Mend = await TakeDown(client, ROULETTE);
  await expect(page.locator('#loading-box')).toBeVisible();
  // The lobby's socket will be given up only after this.
  await page.clock.runFor(25_000);
  await expect(page.locator('#loading-box')).toBeVisible();
  // The lobby's socket still counts as open here, so an open socket alone must not be taken for a
  // place to go.
  expect(server.Sockets(LOBBY)).toHaveLength(1);
  for (const hold of silence) hold.Release();
  Mend();
  await client.Until(() => page.locator('#loading-box').isHidden());
  await expect(page.locator(`#iframe_${ROULETTE}`)).toBeVisible();
});

test("after an outage the other games' sockets come back behind the player's own table", async ({ client, server }) => {
  await EnterRoom(client, ROULETTE, undefined, 6);
  await OpenIdle(client, BAC);
  const Mend = await TakeDown(client, ROULETTE);
  server.DropSocket(BAC);
  const Logins = (gameID: number) => server.Received(Protocol.LoginBySid, gameID).length;
  for (let second = 0; second < 12; second += 3) await client.Skip(3000);
  // BAC's server is up through these 12 seconds, yet it sees no second login while the player's
  // own table is down.
  expect(Logins(BAC)).toBe(1);
  Mend();
  await client.Until(() => Logins(BAC) === 2);
  // Read as soon as BAC has its second login: roulette must already have its own, which proves the
  // order.
  expect(Logins(ROULETTE)).toBe(2);
});

test.describe('on a phone', () => {
  test.use(screens.upright);

  test('a lobby that was cut off shows the tables as they are now', async ({ client, server }) => {
    await client.Enter({ ui: 4 });
    await client.lobby.locator(`#game_btn_${DRAGON_TIGER}`).click();
    const Card = (groupID: number) => client.lobby.locator(`.roomItem[id*="_${DRAGON_TIGER}_${groupID}_"]`);
    await expect(Card(2)).toBeVisible();
    server.DropSocket(LOBBY);
    // Both changes follow the drop with no await between, so the lobby cannot reconnect and read
    // the old tables. Only its second request for the list can bring them.
    server.Table(DRAGON_TIGER, 2).round.stage = Stage.Closed;
    Object.assign(server.Table(DRAGON_TIGER).dealer, { dealerName: 'Newcomer' });
    await client.Until(() => server.Received(Protocol.GetTableList).length === 2);
    await expect(Card(1)).toContainText('Newcomer');
    await expect(Card(2)).toBeHidden();
  });
});
