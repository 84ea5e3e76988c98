/*
 * Checks the table cards of the lobby: what they draw, when they draw it and what a click on them
 * sends. News reaches a card either from a demo table moved through its stages or from a message
 * pushed by hand, and the card is then read in the lobby's document. Clicks are judged by the
 * requests the server received, or by the messages the lobby posted when the top window is kept
 * from acting on them.
 */
import { LOBBY, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { WayBack } from './support/menus';

const Card = ({ lobby }: Client, gameID: number, groupID = 1) =>
  lobby.locator(`.roomItem[id*="_${gameID}_${groupID}_"]`);

/** The labels of so many beads. */
const Letters = (letters: string, beads: number) => new RegExp(`^[${letters}]{${beads}}$`);

/** Changes what the lobby knows of a table, whichever socket it hears. */
const Tell = (
  { server }: Client,
  gameID: number,
  groupID: number,
  keys: object,
  protocol: number = Protocol.TableInfo,
) => {
  for (const socket of [gameID, LOBBY]) server.Push(socket, protocol, { gameID, groupID, ...keys });
};

/** Keeps the top window from acting on what the lobby posts, and gives a reader of those messages. */
async function Intercept({ page }: Client): Promise<() => Promise<unknown[]>> {
  // The handle refers to the array inside the page, not to a copy, so messages posted later are
  // found in it too. Because the replaced function merely records, a click does not leave the
  // lobby and the next card can be clicked at once.
  const posted = await page.evaluateHandle(() => {
    const messages: { message: string }[] = [];
    window.postMessage = (message) => messages.push(message);
    return messages;
  });
  // Emptying the array makes each reading start where the last one ended. The load messages are
  // dropped, as they would upset comparisons of the exact sequence.
  return () => posted.evaluate((all) => all.splice(0).filter(({ message }) => message !== 'GameStartLoad'));
}

test.describe('on a desktop', () => {
  test.use(screens.desktop);

  test('a card follows its table through a round, also after the app has been away', async ({ client, server }) => {
    const table = server.Table(101, 1);
    await client.Enter({ ui: 6 });
    const card = Card(client, 101);
    const countdown = card.locator('.stage-countdown');
    const beads = card.locator('.road-bead text');
    table.ToBetting();
    // The round now taking bets has no result yet, so the road is one bead short of its number: in
    // round 8 there are 7 beads.
    const rounds = table.round.gameNoRound - 1;
    await expect(beads).toHaveText(Letters('BPT', rounds));
    await expect(countdown).toHaveText(/^1[4-9]$/);
    await expect(countdown).not.toHaveClass(/red/);

    await card.evaluate(() => postMessage({ message: 'WindowResume' }));
    // The countdown must have gone on after the resume: one that read 19 is at 4 after these 15
    // seconds, which is also low enough to turn red.
    await client.Skip(15_000);
    await expect(countdown).toHaveText(/^[0-4]$/);
    await expect(countdown).toHaveClass(/red/);

    table.ToStage(Stage.Result);
    await expect(card.locator('[id$=_open]')).toBeVisible();
    await expect(countdown).toBeHidden();
    await expect(beads).toHaveText(Letters('BPT', rounds + 1));
    await expect(card.locator('[id$=_board-no]')).toHaveText(String(rounds + 1));

    Tell(client, 101, 1, { dtNowBet: { '-1': { value: 1500, playerCount: 12 } } }, Protocol.TableBetTotals);
    await expect(card.locator('.card-total')).toHaveText('1.5K14');

    await client.Post('SetLang', { lang: 'cn' });
    // A change of language redraws the beads that are already there, with their number unchanged.
    await expect(beads).toHaveText(Letters('庄闲和', rounds + 1));

    Tell(client, 101, 1, { groupType: 32 });
    await expect(card).toHaveCount(0);
  });

  test('a card out of view is not drawn, and is current once scrolled to', async ({ client, server }) => {
    await client.Enter({ ui: 6 });
    const card = Card(client, 128);
    const table = server.Table(128);
    table.ToStage(Stage.Result);
    // Waits until a card in view has been drawn. Without this, the checks for an empty card below
    // could pass merely because nothing had been drawn so far.
    await expect(Card(client, 101).locator('.road-bead text')).toBeVisible();
    await expect(card).toHaveClass(/next_display_none/);
    await expect(card.locator('.card-face')).toHaveCount(0);
    await card.scrollIntoViewIfNeeded();
    // The result came in while the card was hidden and must be among the beads, so nothing is
    // subtracted from the round number here.
    await expect(card.locator('.road-bead text')).toHaveText(Letters('AB', table.round.gameNoRound));
  });

  test('a click asks for its table on the socket of its own game', async ({ client, server }) => {
    // The request goes out before the room has loaded, so this one may take its time.
    await client.page.route('**/iframe_126/**', () => {});
    await client.Enter({ ui: 6 });
    await Card(client, 126).click();
    await expect.poll(() => server.Received(Protocol.JoinTable, 126)).toMatchObject([{ groupID: 1 }]);
    // Without a game number the list covers the other sockets as well, which proves that the
    // request went out once and nowhere else.
    expect(server.Received(Protocol.JoinTable)).toEqual([{ groupID: 1, dtBetLimitSelectID: expect.any(Object) }]);
  });

  test('a room that does not load ends in a message, and the lobby goes on', async ({ client, server }) => {
    await client.page.route('**/iframe_104/**', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
    await client.Enter({ ui: 6 });
    await Card(client, 104).click();
    await client.Until(() => client.page.locator('#remind_box.on').isVisible());
    await client.page.locator('#remind_box.on button:visible').click();
    await Card(client, 101).click();
    // The failed room must not block the lobby: the next click still gets its request through.
    await expect.poll(() => server.Received(Protocol.JoinTable, 101)).toMatchObject([{ groupID: 1 }]);
  });

  test('a click is refused at a table reserved for others, and before a due change of password', async ({ client }) => {
    await client.Enter({ ui: 6 });
    const others = { reservedTableMemberIDArr: [], reservedTableParentIDArr: [], dealerName: 'Reserved' };
    // Both tables are reserved with empty lists of members, and differ just in the value: 1 still
    // lets the click through, 2 refuses it.
    Tell(client, 101, 1, { reservedTable: 1, ...others });
    Tell(client, 101, 2, { reservedTable: 2, ...others });
    await expect(Card(client, 101, 2)).toContainText('Reserved');
    const Posted = await Intercept(client);
    const Click = async (groupID: number) => {
      await Card(client, 101, groupID).click();
      return Posted();
    };
    // Builds the expected sequence from names alone. Other fields of a message are ignored, but
    // length and order count, so a refused click may post these three and nothing more.
    const Named = (...names: string[]) => names.map((message) => ({ message }));
    const sounds = Named('CheckPasswordChanged', 'SoundLoad', 'SoundPlayEffect');

    expect(await Click(2)).toMatchObject(sounds);
    expect(await Click(1)).toMatchObject([...sounds, ...Named('ChangeIFrame', 'SendToServer')]);

    client.server.Push(LOBBY, Protocol.BalanceUpdate, { memberID: client.member.memberID, bValidPassword: false });
    // The push takes a moment to arrive, so the click is repeated until the password check is the
    // sole message left. That works because each reading empties the record.
    await expect.poll(() => Click(1)).toMatchObject(Named('CheckPasswordChanged'));
  });

  test('a blackjack seat is asked for only when it is free, and by the click that picked it', async ({ client }) => {
    await client.Enter({ ui: 6 });
    const card = Card(client, 127);
    await card.scrollIntoViewIfNeeded();
    // There is no seat 4, and the numbers run down from 8 as they stand on the card.
    await expect(card.locator('.seat')).toHaveText(['8', '7', '6', '5', '3', '2', '1']);
    const Posted = await Intercept(client);
    const Join = (seatID: number | null) => ({ content: { gameID: 127, data: { groupID: 1, seatID } } });
    const Click = async (selector: string) => {
      await card.locator(selector).first().click();
      // The sounds are posted first, so the last message tells whether the click led to a request.
      return (await Posted()).at(-1);
    };

    expect(await Click('[data-index="3"]')).toMatchObject(Join(3));
    // A click on a player's name is not a choice of seat: it still joins the table, with seatID
    // null.
    expect(await Click('.userName')).toMatchObject(Join(null));

    Tell(client, 127, 1, { reservedTable: 2, dealerName: 'Reserved' });
    await expect(card).toContainText('Reserved');
    // At a reserved table the sequence ends with the sound, so no request followed even though
    // seat 3 was picked.
    expect(await Click('[data-index="3"]')).toMatchObject({ message: 'SoundPlayEffect' });
    Tell(client, 127, 1, { reservedTable: 0, dealerName: 'Open' });
    await expect(card).toContainText('Open');
    // Seat 3 was clicked twice before this. A click on the title must not bring that choice back.
    expect(await Click('.card-title')).toMatchObject(Join(null));
  });

  test('hostile names stay text, and a table without roads or betting time still shows', async ({ client }) => {
    const requests: string[] = [];
    await client.page.route(/evil/, (route) => {
      // Keeps the path alone, so a word that stands in the query of an address does not show up in
      // the list.
      requests.push(new URL(route.request().url()).pathname);
      return route.fulfill({ body: '' });
    });
    await client.Enter({ ui: 6 });
    const card = Card(client, 101);
    const picture = card.locator('.dealer-picture');
    await picture.waitFor();
    const dealerName = '<img src=/evil.png>';
    Tell(client, 101, 1, { dealerName, dealerImage: 'javascript:evil.png' });
    await expect(card.locator('.card-dealer-name')).toHaveText(dealerName);
    // An address with this scheme is not used, and the card falls back to a picture of its own.
    await expect(picture).toHaveCSS('background-image', /dealers\/1\.svg/);

    Tell(client, 101, 1, { dealerImage: '/a.png?\\"), url(/evil.png' });
    // The quote and the bracket have to stay inside the query of one address. Had they ended it,
    // /evil.png would be listed as a second request.
    await expect.poll(() => requests).toEqual(['/a.png']);

    Tell(client, 101, 1, { gameStage: Stage.Betting, betMillisecond: 0, timeMillisecond: 0 }, Protocol.TableStage);
    Tell(client, 101, 1, { historyData: { totalCount: 0 } }, Protocol.RoadHistory);
    await expect(card.locator('.road path')).toHaveCount(0);
    await expect(card.locator('.card-counters b')).toHaveText(['0', '0', '0']);
    // No time left out of no time at all would be 0 divided by 0. The bar has to come to rest at
    // its empty end instead of getting an unusable number.
    await expect(card.locator('[id$=_timeBar]')).toHaveAttribute('style', /translateX\(-100%\)/);
    // Asked again at the end, so that a late request, such as one for the image in the dealer's
    // name, would still be noticed.
    expect(requests).toEqual(['/a.png']);
  });
});

test.describe('on a phone', () => {
  test.use(screens.upright);

  test('the cards follow the road style', async ({ client }) => {
    await client.Enter({ ui: 4 });
    const roads = Card(client, 101).locator('.road');
    await expect(roads).toHaveCount(5);
    await client.lobby.locator('#bigRoad').click();
    // The big road style leaves one road out of five on the card, and a ring in it shows that it
    // was drawn and not just made room for.
    await expect(roads).toHaveCount(1);
    await expect(roads.locator('.stroke-ring').first()).toBeAttached();
  });

  test("a good road's name is whole beside the longest table name and the largest bets", async ({ client }) => {
    await client.Enter({ ui: 4 });
    Tell(client, 101, 3, { historyData: { historyStatus: 3 } }, Protocol.RoadHistory);
    Tell(client, 101, 3, { dtNowBet: { '-1': { value: 1_234_567, playerCount: 1234 } } }, Protocol.TableBetTotals);
    const name = Card(client, 101, 3).locator('.card-good-road.on');
    await expect(name).toBeVisible();
    await expect(Card(client, 101, 3).locator('.card-total')).toContainText('1.2M');
    // Text that is cut off is wider than its box, so a difference of 0 means that the whole name
    // fits beside the 1.2M.
    expect(await name.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
  });

  for (const ui of [0, 1]) {
    test(`every game's roads move on its card in layout ${ui}`, async ({ client, server }) => {
      test.slow();
      await client.Enter({ ui });
      for (const gameID of [101, 102, 103, 104, 105, 106, 107, 108, 110, 111, 112, 117, 121, 122, 128]) {
        await client.lobby.locator(`#btn_game${gameID}`).click();
        const board = Card(client, gameID).locator('.card-board');
        // The games draw their boards in different ways, as paths, as paper marks or as cells, and
        // any of these will do as a sign that the board is ready to be compared.
        await expect(board.locator('.road path, .road-paper > i, .hand-cell').first()).toBeAttached();
        const before = await board.innerHTML();
        for (let round = 0; round < 2; round++) server.Table(gameID).ToStage(Stage.Result);
        // Comparing the markup works for any kind of board. The message names the game, as the
        // loop would otherwise not tell which one stood still.
        await expect.poll(() => board.innerHTML(), `game ${gameID}`).not.toBe(before);
        await WayBack(client, ui).click();
      }
    });
  }
});

test('Tab reaches every table, drawn or not, and Enter joins it', async ({ client, page, server }) => {
  await client.Enter({ ui: 6 });
  const cards = client.lobby.locator('.table-card:visible');
  await cards.first().focus();
  // The first card has the focus already and is left out. The limit on presses is four times the
  // cards that remain, say 40 for 10, so a card that cannot be reached ends in a failure and not
  // in an endless loop.
  const unreached = new Set(await cards.evaluateAll((all) => all.slice(1).map(({ id }) => id)));
  // A card's seats are stops of their own.
  for (let presses = 4 * unreached.size; unreached.size > 0 && presses > 0; presses--) {
    await page.keyboard.press('Tab');
    // The script runs in the document of the card, where the focus is. A stop that is not a table
    // card removes nothing from the set.
    unreached.delete(await cards.first().evaluate(() => document.activeElement?.id ?? ''));
  }
  expect([...unreached]).toEqual([]);
  await cards.first().press('Enter');
  await expect.poll(() => server.Received(Protocol.JoinTable, 101)).toHaveLength(1);
});
