// A curt server must not leave the screen covered for good.
import type { Route } from '@playwright/test';
import { LOBBY, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, test } from './support/fixtures';
import { JoinBaccarat } from './support/menus';

const BAC = 101;

/**
 * Two posts stand in for the player's clicks: the first switches to the room's frame, the second
 * asks for table 1 there. Nothing is awaited beyond the posts themselves, so each test decides
 * what must happen next.
 */
async function AskForTable(client: Client): Promise<void> {
  await client.Post('ChangeIFrame', { gameID: BAC });
  await client.Post('SendToServer', { gameID: BAC, protocol: Protocol.JoinTable, data: { groupID: 1 } });
}

/**
 * Both checks are needed. Playwright calls a frame visible even when something lies over it, so a
 * lobby behind a loading box that never goes away would pass the first check alone.
 */
async function ExpectLobby({ page }: Client): Promise<void> {
  await expect(page.locator(`#iframe_${LOBBY}`)).toBeVisible();
  await expect(page.locator('#loading-box')).toBeHidden();
}

test('a join, and a rejoin, that is refused without a word leads back to the lobby', async ({ client, server }) => {
  // This layout does not load the room ahead of the click.
  await client.Enter({ ui: 2 });
  // One call spends itself on one join: the second AskForTable below gets its table with nothing
  // reset, and the refusal has to be set again before the rejoin.
  server.Refuse(BAC, Protocol.JoinTable);
  await AskForTable(client);
  // Without this wait ExpectLobby could pass at once, on the lobby that was still showing before
  // the room opened. The state 'attached' asks for presence in the page and not for visibility, so
  // a room that is already hidden again still counts.
  await client.Frame(BAC).locator('#container.on').waitFor({ state: 'attached' });
  await ExpectLobby(client);

  await AskForTable(client);
  await client.Frame(BAC).locator('#container[data-group="1"]').waitFor();
  server.Refuse(BAC, Protocol.JoinTable);
  server.DropSocket(BAC);
  // The three joins are the refused one, the accepted one, and the one the room sends by itself
  // after its socket is cut. Waiting for the third keeps ExpectLobby from judging too early.
  await client.Until(() => server.Received(Protocol.JoinTable).length === 3);
  await ExpectLobby(client);
});

test('a join that is never answered leads back to the lobby, and the next one can bet', async ({
  client,
  page,
  server,
}) => {
  server.Table(BAC).ToBetting();
  await client.Enter({ ui: 2 });
  const room = client.Frame(BAC);
  const Joins = () => server.Received(Protocol.JoinTable).length;
  server.Ignore(BAC, Protocol.JoinTable);
  await AskForTable(client);
  await room.locator('#container.on').waitFor();
  await expect.poll(Joins).toBe(1);
  await client.Until(() => page.locator('#remind_box', { hasText: 'Into the table failed.' }).isVisible());
  await ExpectLobby(client);
  // The room has logged in twice by now, though the test cut no socket: once on opening and once
  // more after the failed join. The next request is set up after that second login has arrived.
  await expect.poll(() => server.Received(Protocol.LoginBySid, BAC).length).toBe(2);

  // This one goes down with its socket, whose next login asks again.
  server.Ignore(BAC, Protocol.JoinTable);
  await AskForTable(client);
  await expect.poll(Joins).toBe(2);
  server.DropSocket(BAC);
  // The second join was ignored, so the third is the one that gets an answer and fills in the
  // table's group.
  await client.Until(() => Joins() === 3);
  await room.locator('#container[data-group="1"]').waitFor();
  // If a timer from the unanswered join were still running, these 20 seconds would let it strike
  // before the bet is tried.
  await client.Skip(20_000);
  await room.locator('#Banker').click();
  await room.locator('#bet_btn').click();
  await expect.poll(() => server.Received(Protocol.PlaceBet).length).toBe(1);
});

// The two names are also names of methods on the server, called below as server[fate]. The const
// assertion keeps them as literal types, without which that lookup would not type-check.
for (const fate of ['Refuse', 'Ignore'] as const) {
  test(`an only-mode whose join meets with "${fate}" shows the lobby's tables`, async ({ client, page, server }) => {
    server[fate](BAC, Protocol.JoinTable);
    await client.Open({ sid: client.member.sid, ui: 2, mode: 'onlybac' });
    await client.Frame(BAC).locator('#container.on').waitFor({ state: 'attached' });
    await expect.poll(() => server.Received(Protocol.JoinTable).length).toBe(1);
    // A refusal ends without a message, so there is a box to wait for in the ignored case alone.
    if (fate === 'Ignore') await client.Until(() => page.locator('#remind_box.on').isVisible());
    await ExpectLobby(client);
    // The lobby's frame can be visible and still empty, so a button inside it has to show as well.
    await expect(client.Frame(LOBBY).locator('#container button:visible').first()).toBeVisible();
  });
}

test('a login that is never answered is told after a minute, until the way in is found', async ({
  client,
  page,
  server,
}) => {
  server.Ignore(BAC, Protocol.LoginBySid);
  await client.Open({ sid: client.member.sid, ui: 2, mode: 'onlybac' });
  await expect.poll(() => server.Received(Protocol.LoginBySid, BAC).length).toBe(1);
  const question = page.locator('#remind_box.on .text_load_reload');
  // Each turn moves on by 4 seconds before it looks, so a wait of one minute takes about 15 turns.
  await client.Until(async () => {
    await client.Skip(4000);
    return question.isVisible();
  });
  // Time alone has not made the room repeat its login. It takes the cut socket below to bring a
  // new one, which is answered and leads on to the join.
  expect(server.Received(Protocol.LoginBySid, BAC)).toHaveLength(1);

  server.DropSocket(BAC);
  await client.Until(() => server.Received(Protocol.JoinTable).length === 1);
  await client.Loaded();
  await expect(question).toHaveCount(0);
});

test.describe('without a casino', () => {
  const trouble = (client: Client) => client.page.locator('#loading_trouble');

  // Three ways to fail: the request breaks off, it succeeds with a body that is no gateway answer,
  // or its handler does nothing and leaves it hanging. All three must end in the same text.
  for (const [fault, fate] of [
    ['refuses', (route: Route) => route.abort()],
    ['is a page', (route: Route) => route.fulfill({ body: '<p>' })],
    ['is slow', () => {}],
  ] as const) {
    test(`a gateway that ${fault} is told, until it answers`, async ({ client, page }) => {
      await page.route('**/Gateway.php', fate);
      await client.Open({ ui: 2, lang: 'es' });
      await client.Until(() => trouble(client).isVisible());
      await expect(trouble(client)).toHaveClass(/text_unreachable/);
      // Lets the requests through that were held, too.
      await page.unrouteAll();
      await client.Until(() => page.locator('#btn-login').isVisible());
      await expect(page.locator('#loading-box')).toBeHidden();
      // The failures were provoked here, so what was gathered from them is dropped. Setting the
      // length empties the same array instead of putting a new one in its place.
      client.problems.length = 0;
    });
  }

  test('a lobby that cannot reconnect is covered until it or a game can', async ({ client, page, server }) => {
    await client.Enter();
    // After this post baccarat's socket logs in although no table has been asked for, which gives
    // the page two connections to lose.
    await client.Post('GameWsObj', undefined, { gameID: BAC });
    await expect.poll(() => server.Received(Protocol.LoginBySid, BAC).length).toBe(1);
    const down = new Set<number>([LOBBY]);
    // The route applies to sockets opened from now on, so the open ones still have to be dropped
    // by the server. The last three digits of the address give the game: 15101 is 101. The set is
    // read at each attempt, so changing it later changes the fate of the next one.
    await page.routeWebSocket(/15(101|109)$/, (socket) => {
      const gameID = Number(socket.url().slice(-3));
      return void (down.has(gameID) ? socket.close() : socket.connectToServer());
    });
    server.DropSocket(LOBBY);
    await client.Skip(10_000);
    await expect(page.locator('#loading-box')).toBeHidden();

    // The lobby is down from the start. In the first turn baccarat joins it, the cover appears,
    // and baccarat is let back in. In the second turn baccarat goes down again and the lobby is
    // the one released, so each of the two has to lift the cover alone.
    for (const gameID of [BAC, LOBBY]) {
      down.add(BAC);
      server.DropSocket(BAC);
      await client.Until(() => trouble(client).isVisible());
      await expect(trouble(client)).toHaveClass(/text_connection_lost/);
      down.delete(gameID);
      await client.Until(() => page.locator('#loading-box').isHidden());
      await ExpectLobby(client);
    }
  });
});

test('a room that loads through a flood of messages still finds its table', async ({ client, page, server }) => {
  await client.Enter({ ui: 2 });
  // This wait starts now but is not awaited here. The route below holds the room's page back until
  // the balance shows 777.00, which happens after the flood.
  const flooded = page.locator('#userBalance', { hasText: '777.00' }).waitFor();
  await page.route('**/iframe_101/index.html*', (route) => flooded.then(() => route.continue()));
  await AskForTable(client);
  await expect.poll(() => server.Received(Protocol.JoinTable).length).toBe(1);
  for (let count = 0; count < 1100; count++) server.Push(BAC, Protocol.OnlineCount, { gameID: BAC });
  // Messages on one socket arrive in order, so a page that shows this balance has already taken in
  // all 1,100 before it.
  server.Push(BAC, Protocol.BalanceUpdate, { memberID: client.member.memberID, balance: 777 });
  await client.Frame(BAC).locator('#container[data-group="1"]').waitFor();
  await client.Loaded();
});

test('a card at an absurd place turns no hidden card', async ({ client, server }) => {
  const table = server.Table(BAC);
  table.ToBetting();
  await client.Enter();
  await JoinBaccarat(client);
  const room = client.Frame(BAC);
  const here = { gameID: BAC, groupID: 1 };
  server.Push(BAC, Protocol.TableStage, { ...here, gameStage: Stage.Dealing, gameMode: 2 });
  // 2 ** 31 is one more than the largest signed 32-bit integer, and bitwise operators turn it into
  // -2147483648. Both cards carry the ID 9, so the last check catches either one being turned up.
  for (const cardArea of [1, 2 ** 31]) server.Push(BAC, Protocol.DealCard, { ...here, cardArea, cardID: 9 });
  await room.locator(`[data-stage="${Stage.Dealing}"]`).waitFor();
  // The check below looks for something absent and would pass at once, so time has to go by first
  // for a card to turn.
  await client.Skip(10_000);
  await client.Skip(1000);
  await expect(room.locator('.poker_item [data-card="9"]')).toHaveCount(0);
});
