/*
 * Tests the page on which a player follows and bets on several tables at once, in four layouts and
 * against the demo server. MultiPage turns a table and a part name into locators and wraps the
 * steps that tests share, such as opening a round, betting and filling a slot. The tests steer
 * both ends: they move the server's tables through betting, result and payout, and click in the
 * lobby frame, then compare cells, balance and bet list with the server's record. A round goes in
 * a fixed order: open betting, bet, fix the cards, reach the result, pay out, and skip the video
 * delay before looking at a cell. Later groups cover slots, lost connections, sorting, lazy
 * loading and the single video.
 */
import type { Locator } from '@playwright/test';
import type { Table } from '../demo-server/engine/table';
import { Net } from '../demo-server/ledger';
import { baccarat } from '../src/games/baccarat';
import { EncodeCard } from '../src/games/cards';
import { CHAT, LOBBY, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';

/**
 * Milliseconds that the tests skip before they look for a result in a cell, which holds it back
 * for the video. The balance is checked before this skip.
 */
const VIDEO_DELAY = 3000;
/**
 * Cards are listed in the order dealt, one to each side in turn, the player's or dragon's first.
 * So 2, 4, 3, 5 gives the player 2 + 3 = 5 and the banker 4 + 5 = 9. In 3, 10, 5, 2 the ten counts
 * nothing, which leaves 3 + 5 = 8 against 2.
 */
const Hearts = (...ranks: number[]) => ranks.map((rank) => EncodeCard(2, rank));
/** Player 5 and banker 9; player 8 and banker 2; dragon K and tiger 4. */
const [bankerWins, playerWins, dragonWins] = [Hearts(2, 4, 3, 5), Hearts(3, 10, 5, 2), Hearts(13, 4)];

/**
 * The button that leads to the page, by layout. Layouts 0 and 4 have it inside the lobby frame, 6
 * and 8 in the menu of the outer page.
 */
const ways: Record<number, (client: Client) => Locator> = {
  0: ({ lobby }) => lobby.locator('#btn-multiple'),
  4: ({ lobby }) => lobby.locator('#game_btn_multi'),
  6: ({ page }) => page.locator('#btn_game_item6'),
  8: ({ page }) => page.locator('#btn_game_item6'),
};

/** The multi-table page, as a player works it. */
class MultiPage {
  /**
   * The layout is kept because the ids of the cells depend on it.
   */
  constructor(
    private readonly client: Client,
    private readonly ui: number,
  ) {}

  static async Open(client: Client, ui: number): Promise<MultiPage> {
    await client.Enter({ ui });
    // For a layout missing from ways the optional call cuts the whole chain short, click included,
    // and the method goes straight to waiting.
    await ways[ui]?.(client).click();
    // The cells talk to each game over its own connection. Waiting for a logged-in socket of these
    // three games keeps a test from betting before there is anyone to take the bet; a test of
    // another game waits for its socket itself.
    for (const gameID of [101, 102, 128]) {
      await expect.poll(() => client.server.Sockets(gameID).some((socket) => socket.member)).toBe(true);
    }
    return new MultiPage(client, ui);
  }

  /**
   * Builds ids such as multipleTable_101_1_lightBanker on layout 6 and
   * groupMultiple_101_1_lightBanker elsewhere. Without a part the id is that of the cell itself.
   */
  Cell({ gameID, groupID }: Table, part?: string): Locator {
    const id = [this.ui === 6 ? 'multipleTable' : 'groupMultiple', gameID, groupID, ...(part ? [part] : [])];
    return this.client.lobby.locator(`#${id.join('_')}`);
  }

  Stack(table: Table, area: string): Locator {
    return this.Cell(table, `light${area}`).locator('.art-stack');
  }

  /**
   * The row of one bet in the bet list, matched by the start and end of its id, whatever stands
   * between. The round number is read when the method is called, not when the locator is used. A
   * locator made before the next round therefore keeps pointing at the old round's row, which the
   * tests of late results depend on.
   */
  Row({ gameID, groupID, round }: Table, area: string): Locator {
    return this.client.lobby.locator(
      `[id^="multipleBetInfo_${gameID}_${groupID}_${area}_"][id$="_${round.gameNoRound}"]`,
    );
  }

  /** A cell is drawn only while it is in view. */
  async LookAt(table: Table): Promise<void> {
    await this.Cell(table).scrollIntoViewIfNeeded();
  }

  /** The next round, with a countdown that no slow machine outlasts. */
  async OpenBetting(table: Table): Promise<void> {
    table.ToBetting();
    // The countdown goes to the lobby connection as well as the game's, so the cell gets it from
    // whichever it follows. 900,000 ms are 900 seconds, and the display keeps the three digits
    // awaited below for a good 800 seconds.
    for (const gameID of [LOBBY, table.gameID]) {
      this.client.server.Push(gameID, Protocol.BetCountdown, { ...table.ids, timeMillisecond: 900_000 });
    }
    await this.LookAt(table);
    await expect(this.Cell(table, 'countdown')).toHaveText(/^\d{3}$/);
  }

  /**
   * Puts one chip on the table for each name, so a name given twice means two chips, and confirms
   * them together. It needs an open round. Stacks must be pending before the confirmation and
   * settled after it, so on return the bets count as accepted and the next step can build on them.
   */
  async Bet(table: Table, ...areas: string[]): Promise<void> {
    await this.LookAt(table);
    for (const area of areas) await this.Cell(table, `light${area}`).click();
    for (const area of areas) await expect(this.Stack(table, area)).toHaveClass(/pending/);
    await this.Cell(table, 'confirm').click();
    for (const area of areas) await expect(this.Stack(table, area)).not.toHaveClass(/pending/);
  }

  /**
   * Assigns a table to a numbered slot through the chooser. The entries there have groupMultiple
   * ids even on layout 6, whose cells use multipleTable, so Cell cannot be used for them.
   */
  async PutInSlot({ gameID, groupID }: Table, slot: number): Promise<void> {
    const { lobby } = this.client;
    const item = lobby.locator(`#groupMultiple_${gameID}_${groupID}`);
    await lobby.locator('#setMultiTableBtn').click();
    await item.scrollIntoViewIfNeeded();
    // An entry is clicked only after it has drawn a road, a hand or statistics.
    await expect(item.locator('.road path, .hand-cell, .board-statistics > *').first()).toBeAttached();
    await item.getByRole('button', { name: String(slot) }).click();
    // The entry must show its new number before the chooser is closed, so the caller finds the
    // table in place.
    await expect(item.locator('[id$="_nowTableNum"]')).toHaveText(String(slot));
    await lobby.locator('#setMultiTableCloseBtn').click();
  }

  /** "<game>_<table>" of the cells, in the order on show. */
  Order(): Promise<string[]> {
    // Sorts by position on the screen, top to bottom and then left to right, because the order in
    // the document need not be the order the player sees. The lazy pattern strips the id up to its
    // first underscore: multipleTable_101_1 becomes 101_1. The positions are read once without
    // waiting, so a change that takes time has to be polled.
    return this.client.lobby.locator('.multi-cell').evaluateAll((cells) =>
      cells
        .map((cell) => ({ name: cell.id.replace(/^\w+?_/, ''), box: cell.getBoundingClientRect() }))
        .sort((a, b) => a.box.top - b.box.top || a.box.left - b.box.left)
        .map(({ name }) => name),
    );
  }
}

/**
 * Layouts 6 and 8 show the balance in the outer page, the other two in the lobby frame. The whole
 * body is searched there, so callers match with toContainText.
 */
const balanceOf = (client: Client, ui: number) =>
  ui === 6 || ui === 8 ? client.page.locator('body') : client.lobby.locator('.lobby-balance');

/** Two areas of each game, in the order in which they are sent, and how many pieces its result has. */
const otherPlays: { gameID: number; areas: Record<string, number>; pieces?: number; fix?: number[] }[] = [
  { gameID: 103, areas: { Red: 91447186090, Odd: 45812984490 }, pieces: 1 },
  { gameID: 104, areas: { Big: 1, OneDice4: 8 }, pieces: 3 },
  { gameID: 105, areas: { Player1equal: 1, Player3double: 6 }, pieces: 20 },
  { gameID: 106, areas: { Player1win: 2, Player3lose: 13 }, pieces: 12 },
  { gameID: 107, areas: { Fan3: 16, Odd: 17 }, pieces: 1 },
  { gameID: 108, areas: { Odd: 1, R3W1: 5 }, pieces: 4 },
  { gameID: 110, areas: { Small: 2, Dice6: 27 }, pieces: 3 },
  { gameID: 111, areas: { Phoenix: 1, Dragon: 2 }, pieces: 6 },
  { gameID: 112, areas: { Player1win: 1, Player2lose: 4 }, pieces: 8 },
  { gameID: 126, areas: { Dragon: 1, Tiger: 2 }, pieces: 2 },
  { gameID: 128, areas: { Andar: 1, Bahar: 2 } },
  // A triple or a zero would light none of these two games' zones.
  { gameID: 125, areas: { Big: 1, Even: 4 }, pieces: 3, fix: [1, 4, 6] },
  { gameID: 129, areas: { Small: 524286, Black: 45991767380 }, pieces: 1, fix: [7] },
];

/**
 * toFixed writes the minus itself, so only the plus has to be added: 190 gives +190.00, -50 gives
 * -50.00, and zero counts as a plus.
 */
const Signed = (net: number) => (net < 0 ? '' : '+') + net.toFixed(2);

const forms = [
  { form: 'phone cards', ui: 4, screen: screens.upright },
  { form: 'slots', ui: 6, screen: screens.desktop },
  { form: 'desktop list', ui: 8, screen: screens.desktop },
  { form: 'classic list', ui: 0, screen: screens.upright },
];

for (const { form, ui, screen } of forms) {
  test.describe(form, () => {
    test.use(screen);

    test('bets on three tables of two games in one period are confirmed, decided and paid', async ({
      client,
      server,
    }) => {
      const multi = await MultiPage.Open(client, ui);
      // With chips of 100 the stakes are 300, 100 and 100, which takes 100,000 down to 99,500.
      // Banker on the first table wins 200 at 0.95, that is 190, and the tie loses 100; the second
      // table loses 100 and the third wins 100. The net of 90 gives the final 100,090.
      const plays = [
        { table: server.Table(101, 1), areas: ['Banker', 'Banker', 'Tie'], cards: bankerWins, winner: 'Banker' },
        { table: server.Table(101, 2), areas: ['Banker'], cards: playerWins, winner: 'Player' },
        { table: server.Table(102, 1), areas: ['Dragon'], cards: dragonWins, winner: 'Dragon' },
      ];
      // Layout 6 shows only the tables in its slots. Slot 3 is used so that the two baccarat
      // tables of this test stay on show.
      if (ui === 6) await multi.PutInSlot(server.Table(102, 1), 3);
      // All rounds are opened before the first bet, so the three bets overlap in time and none may
      // disturb another.
      for (const { table } of plays) await multi.OpenBetting(table);
      await client.lobby.locator('.multi .chip_item[data-value="100"]').click();
      for (const { table, areas } of plays) await multi.Bet(table, ...areas);

      const Chips = (...areas: number[]) => areas.map((betArea) => ({ betArea, addBetMoney: 100 }));
      // Serial numbers count separately for each game: the second baccarat bet is 1000002, while
      // the first one in game 102 starts at 1000001 again. Two clicks on one area stay two entries
      // in betArr, and commission is sent for baccarat only.
      expect(server.Received(Protocol.PlaceBet)).toEqual([
        { betSerialNumber: 1000001, gameID: 101, groupID: 1, areaID: -1, betArr: Chips(1, 1, 3), commission: 0 },
        { betSerialNumber: 1000002, gameID: 101, groupID: 2, areaID: -1, betArr: Chips(1), commission: 0 },
        { betSerialNumber: 1000001, gameID: 102, groupID: 1, areaID: -1, betArr: Chips(1) },
      ]);
      if (ui !== 0) await expect(multi.Cell(server.Table(102, 1), 'alert').locator('.text_6393')).toBeAttached();
      await expect(balanceOf(client, ui)).toContainText('99,500.00');

      for (const { table, cards } of plays) {
        // The cards are fixed before the table moves to its result, since that step deals them.
        table.FixNext(cards);
        table.ToStage(Stage.Result);
        table.PayOut();
      }
      await expect(balanceOf(client, ui)).toContainText('100,090.00');
      await client.Skip(VIDEO_DELAY);
      for (const { table, cards, winner } of plays) {
        await multi.LookAt(table);
        await expect(multi.Cell(table, `light${winner}`)).toHaveClass(/won/);
        // Game 102 has a tie area too, so this can be checked for all three tables. The first one
        // even carries a losing bet there.
        await expect(multi.Cell(table, 'lightTie')).not.toHaveClass(/won/);
        await expect(multi.Cell(table, 'opencard').locator('.art-card')).toHaveCount(cards.length);
      }
      // The king counts 13 in this game, with no reduction to a last digit as in baccarat.
      await expect(multi.Cell(server.Table(102, 1), 'dragon-total')).toHaveText('13');
      if (ui !== 6) return;
      await expect(multi.Cell(server.Table(101, 2), 'winnerTxt1')).toHaveClass('text_25');
      // The list has the newest bet at the top: the dragon's win, the loss on the second table,
      // then the tie and the banker bet of the first.
      await expect(client.lobby.locator('#betInfoContainer .multi-net')).toHaveText([
        '+100.00',
        '-100.00',
        '-100.00',
        '+190.00',
      ]);
    });

    test('every other game takes a bet, shows its result and settles', async ({ client, server }) => {
      // One test goes through a dozen games, so Playwright's time limit is tripled.
      test.slow();
      const multi = await MultiPage.Open(client, ui);
      // Pai gow has no slot.
      const plays = otherPlays.filter(({ gameID }) => gameID !== 112 || ui !== 6);
      for (const { gameID, areas, pieces, fix = [] } of plays) {
        const table = server.Table(gameID, 1);
        // Open waits for three games only; the others may still be logging in at this point.
        await expect.poll(() => server.Sockets(gameID).some((socket) => socket.member)).toBe(true);
        if (ui === 6) await multi.PutInSlot(table, 1);
        await multi.OpenBetting(table);
        // The areas are clicked in reverse to show that the order of the clicks does not decide
        // the order in the request. For game 103 Odd is clicked first, yet Red must be sent first.
        // That is not the order of the numbers either, as Red has the larger one.
        await multi.Bet(table, ...Object.keys(areas).reverse());
        // The outer array must match in length, so each game may have sent one request only.
        // Serial numbers and amounts are left unchecked.
        expect(server.Received(Protocol.PlaceBet, gameID)).toMatchObject([
          { gameID, betArr: Object.values(areas).map((betArea) => ({ betArea })) },
        ]);

        table.FixNext(fix);
        table.ToStage(Stage.Result);
        table.PayOut();
        // Results take different times to appear from game to game, so a lit zone is awaited
        // instead of skipping a fixed delay.
        const winner = multi.Cell(table).locator('.quick-zone.won').first();
        await client.Until(() => winner.isVisible());
        const shown = multi.Cell(table, 'opencard').locator('[class^="art-"]:not(.art-discs)');
        // Andar bahar is dealt until a card matches, so its number of cards is not known
        // beforehand; it is enough that one shows.
        await (pieces ? expect(shown).toHaveCount(pieces) : expect(shown.first()).toBeVisible());
        // Takes the newest round of this game from the member's ledger. If there were none, the
        // empty list would fail the length check below with a clear message.
        const bets = client.member.ledger.rounds.findLast((round) => round.gameID === gameID)?.bets ?? [];
        expect(bets).toHaveLength(2);
        // The bet list with its nets is checked on layout 6 only. What it shows must agree with
        // the net that the demo server's own ledger works out.
        for (const bet of ui === 6 ? bets : []) {
          await expect(multi.Row(table, bet.area.name).locator('.multi-net')).toHaveText(Signed(Net([bet])));
        }
        if (gameID === 112) await expect(multi.Cell(table, 'result')).toHaveText(Signed(Net(bets)));
      }
      if (ui !== 8) return;
      await client.lobby.locator('#multigame_btn_other').click();
      // parseInt stops at the underscore, so 105_1 gives 105. The set drops the repeats but keeps
      // the order in which the games first appear.
      const shown = new Set((await multi.Order()).map((name) => Number.parseInt(name, 10)));
      expect([...shown]).toEqual([105, 128, 110, 107, 111, 106, 112]);
    });
  });
}

test.describe('slots', () => {
  test.use(screens.desktop);

  test('a table is in one slot at most, and a gap is filled before anything is overwritten', async ({
    client,
    server,
  }) => {
    const multi = await MultiPage.Open(client, 6);
    // Table 101_2 leaves slot 2 for slot 4 and replaces what was there. Slot 2 is now a gap, and
    // three cells remain.
    await multi.PutInSlot(server.Table(101, 2), 4);
    expect(await multi.Order()).toEqual(['101_1', '101_3', '101_2']);

    // Choosing the page again from the menu fills the gap: 101_4 goes into slot 2, between 101_1
    // and 101_3, and no other cell moves.
    await ways[6]?.(client).click();
    await expect.poll(() => multi.Order()).toEqual(['101_1', '101_4', '101_3', '101_2']);
    // Moves the table to the first place; those that stood before it shift back by one and keep
    // their order.
    await multi.Cell(server.Table(101, 3), 'setToTop').click();
    expect(await multi.Order()).toEqual(['101_3', '101_1', '101_4', '101_2']);
    await client.lobby.locator('#fixed_multi_table_btn2').click();
    expect(await multi.Order()).toEqual([1, 2, 3, 4, 5, 6, 7, 8].map((groupID) => `101_${groupID}`));
  });

  test('a result overtaken by the next round draws nothing there, but its nets are written', async ({
    client,
    server,
  }) => {
    const multi = await MultiPage.Open(client, 6);
    const table = server.Table(101, 1);
    await multi.OpenBetting(table);
    await multi.Bet(table, 'Banker', 'Player');
    server.GiveBack(client.member, table, [baccarat.betAreaStrToInt.Player ?? 0]);
    // The row of the returned bet must be gone before the area is bet on again, or the check of
    // the new row could meet the old one.
    await expect(multi.Row(table, 'Player')).toHaveCount(0);
    await multi.Bet(table, 'Player');
    // These locators are made while the round is current, because Row writes its number into them;
    // made after OpenBetting they would look for rows of the new round.
    const rows = ['Banker', 'Player'].map((area) => multi.Row(table, area).locator('.multi-net'));
    table.FixNext(bankerWins);
    table.ToStage(Stage.Result);
    table.PayOut();
    // The banker's 50 wins 47.50 and the player's 50 is lost, so 100,000 becomes 99,997.50.
    await expect(balanceOf(client, 6)).toContainText('99,997.50');
    // The next round opens before the delay has passed. When the held-back result falls due, its
    // nets still belong in the old rows, but the cell already serves the new round and must stay
    // without cards, stacks or lit zones.
    await multi.OpenBetting(table);
    await client.Skip(VIDEO_DELAY);
    for (const [index, row] of rows.entries()) await expect(row).toHaveText(index === 0 ? '+47.50' : '-50.00');
    await expect(multi.Cell(table, 'opencard')).toBeHidden();
    await expect(multi.Cell(table).locator('.won, .art-stack')).toHaveCount(0);

    // The result may come all at once with the next round.
    await multi.Bet(table, 'Banker');
    const late = multi.Row(table, 'Banker').locator('.multi-net');
    table.FixNext(bankerWins);
    // From here the messages of game 101 pile up, so the result and the start of the next round
    // arrive together on release. OpenBetting can still see its countdown in the meantime, since
    // it pushes that over the lobby connection too.
    const hold = server.Hold(101);
    table.ToStage(Stage.Result);
    await multi.OpenBetting(table);
    hold.Release();
    await client.Skip(VIDEO_DELAY);
    await expect(late).toHaveText('+47.50');
  });

  test('a bet and a result that went down with the socket show once it is back', async ({ client, server }) => {
    const multi = await MultiPage.Open(client, 6);
    const table = server.Table(101, 1);
    await multi.OpenBetting(table);
    // Lets something happen on the server while the client hears nothing of it. Messages are held
    // back first, the socket is cut, and the held ones are thrown away, so they cannot reach the
    // new connection. It returns once a different socket has logged in. What the page shows
    // afterwards must come from the state it is given on reconnecting.
    const LoseAll = async (Happen: () => unknown) => {
      const hold = server.Hold(101);
      await Happen();
      const [old] = server.Sockets(101);
      server.DropSocket(101);
      hold.Drop();
      await client.Until(() => server.Sockets(101).some((socket) => socket !== old && socket.member));
    };
    await LoseAll(async () => {
      await multi.Cell(table, 'lightBanker').click();
      await multi.Cell(table, 'confirm').click();
      // The bet must have reached the server before the socket is cut; otherwise there would be
      // nothing to restore.
      await expect.poll(() => server.Received(Protocol.PlaceBet)).toHaveLength(1);
    });
    await expect(multi.Row(table, 'Banker')).toContainText('50');
    await expect(multi.Stack(table, 'Banker')).toHaveAttribute('data-amount', '50');
    await expect(multi.Stack(table, 'Banker')).not.toHaveClass(/pending/);

    table.FixNext(bankerWins);
    await LoseAll(() => table.ToStage(Stage.Result));
    await expect(multi.Cell(table, 'zhuang-total')).toHaveText('9');
    await expect(multi.Cell(table, 'lightBanker')).toHaveClass(/won/);
  });

  test('andar bahar draws a card once, and repeats as soon as the next round opens', async ({ client, server }) => {
    const multi = await MultiPage.Open(client, 6);
    const table = server.Table(128, 1);
    await multi.PutInSlot(table, 1);
    await multi.OpenBetting(table);
    // No earlier round of this table holds a bet yet, so there is nothing to repeat.
    await expect(multi.Cell(table, 'repeat')).toBeDisabled();
    await multi.Bet(table, 'Andar', 'Bahar', 'Bahar');

    const card = { ...table.ids, cardArea: 101, cardID: EncodeCard(0, 9) };
    // The same card comes over two connections, as lobby and game both report it, and may be drawn
    // only once. The card for the other side is sent last: once it shows, a doubled first card
    // would have had its turn too.
    for (const gameID of [LOBBY, 128]) server.Push(gameID, Protocol.DealCard, card);
    server.Push(128, Protocol.DealCard, { ...card, cardArea: 201 });
    await expect(multi.Cell(table, 'bahar_card_box').locator('.art-card')).toHaveCount(1, { timeout: 15_000 });
    await expect(multi.Cell(table, 'andar_card_box').locator('.art-card')).toHaveCount(1);

    await multi.OpenBetting(table);
    // The old stack must have gone before the repeat, or the amount below could be that of the
    // last round. Two chips of 50 on Bahar come back as 100.
    await expect(multi.Stack(table, 'Bahar')).toHaveCount(0);
    await multi.Cell(table, 'repeat').click();
    await expect(multi.Stack(table, 'Bahar')).toHaveAttribute('data-amount', '100');
  });

  test('with auto-confirm each chip is a request of its own, and a repeat is one', async ({ client, page, server }) => {
    const multi = await MultiPage.Open(client, 6);
    const table = server.Table(128, 1);
    await page.locator('#ui_6_autobet').click();
    await multi.PutInSlot(table, 1);
    await multi.OpenBetting(table);
    // No confirmation is clicked here. Each turn waits until its chip is accepted, so that the
    // next goes out as a request of its own. The amounts are running totals for the area: the
    // second chip on Bahar makes 100.
    for (const [area, amount] of [
      ['Bahar', '50'],
      ['Bahar', '100'],
      ['Andar', '50'],
    ] as const) {
      await multi.Cell(table, `light${area}`).click();
      await expect(multi.Stack(table, area)).toHaveAttribute('data-amount', amount);
      await expect(multi.Stack(table, area)).not.toHaveClass(/pending/);
    }
    await multi.OpenBetting(table);
    await expect(multi.Stack(table, 'Bahar')).toHaveCount(0);
    await multi.Cell(table, 'repeat').click();
    await expect
      .poll(() => server.Received(Protocol.PlaceBet))
      .toMatchObject([[2], [2], [1], [1, 2, 2]].map((areas) => ({ betArr: areas.map((betArea) => ({ betArea })) })));
  });

  test('the ask road previews a win until the next result, and the switches change the roads', async ({
    client,
    server,
  }) => {
    const multi = await MultiPage.Open(client, 6);
    const table = server.Table(101, 1);
    await multi.OpenBetting(table);
    const roads = multi.Cell(table, 'cardroadBox');
    // The present round has no result yet, so a road shows one bead fewer than the round number.
    await expect(roads.locator('.road-bead .mark-bead')).toHaveCount(table.round.gameNoRound - 1);
    for (const [button, mark] of [
      ['zhuangwenlu', /mark-red/],
      ['xianwenlu', /mark-blue/],
    ] as const) {
      // Each question replaces the one before: toHaveClass needs a single marked element, so two
      // previews at once would fail.
      await multi.Cell(table, button).click();
      await expect(roads.locator('.road-bead .historyAsk')).toHaveClass(mark);
    }
    table.ToBetting();
    await expect(roads.locator('.historyAsk')).toHaveCount(0);

    // The clicks build on one another. The first leaves two roads, and the other button then
    // switches to three and, on its second click, to five.
    for (const [button, count] of [
      ['bigRoadSwitchBtn', 2],
      ['threeRoadSwitchBtn', 3],
      ['threeRoadSwitchBtn', 5],
    ] as const) {
      await multi.Cell(table, button).click();
      await expect(roads.locator('.road')).toHaveCount(count);
    }
  });

  test('totals without the whole table keep its bettors, and show in the statistics', async ({ client, server }) => {
    const multi = await MultiPage.Open(client, 6);
    const table = server.Table(101, 1);
    await multi.OpenBetting(table);
    await multi.Cell(table, 'statisticsBtn').click();
    await client.lobby.locator('#setMultiTableBtn').click();
    const bettors = client.lobby.locator('#groupMultiple_101_1_totalBetPeople');
    // Sends totals for a single key, with -1 standing for the whole table. The second call below
    // leaves that key out, as an update for one area does, and this must not wipe the number of
    // bettors.
    const Totals = (area: number, value: number) =>
      server.Push(101, Protocol.TableBetTotals, { ...table.ids, dtNowBet: { [area]: { value, playerCount: 5000 } } });
    Totals(-1, 9000);
    await expect(bettors).toHaveText(/^\d{4,}$/);
    const before = await bettors.innerText();
    Totals(1, 1234.5);
    // This amount comes with the second update, so once it shows, the check of the bettors below
    // really looks at the state after it.
    await expect(multi.Cell(table, 'moneyBoxBanker')).toHaveText('1,234.5');
    await expect(bettors).toHaveText(before);
  });

  test("the lobby's chat room is joined, written to and read", async ({ client, server }) => {
    await MultiPage.Open(client, 6);
    await expect
      .poll(() => server.Received(Protocol.JoinChatRoom, CHAT))
      .toContainEqual({ gameID: LOBBY, groupID: -1, areaID: -1 });
    // Markup typed by a player has to appear as plain text.
    await client.lobby.locator('#inputTextBox').fill('<b>luck</b>');
    await client.lobby.locator('#sendTextBtn').click();
    await expect(client.lobby.locator('#messenger_list')).toContainText('<b>luck</b>');

    server.DropSocket(CHAT);
    // After the connection is lost the client must ask to join the room a second time, or what is
    // written next would not come back to it.
    await client.Until(() => server.Received(Protocol.JoinChatRoom, CHAT).length === 2);
    await client.lobby.locator('#inputTextBox').fill('again');
    await client.lobby.locator('#sendTextBtn').click();
    // The list must hold exactly these two entries, so an old message that came again with the new
    // connection would fail here.
    await expect(client.lobby.locator('.messenger_item')).toHaveText([/<b>luck<.b>$/, /again$/]);
    await client.lobby.locator('#pc_multi_detail_chat_btn').click();
    await expect(client.lobby.locator('#chatRoom')).toBeHidden();
  });

  test('after a visit to a room the cells show the present round, roads and cards', async ({ client, server }) => {
    const multi = await MultiPage.Open(client, 6);
    const [table, other] = [server.Table(101, 2), server.Table(101, 4)];
    await multi.OpenBetting(table);
    await multi.Cell(server.Table(101, 1), 'enter').click();
    await expect(client.page.locator('#iframe_101')).toBeVisible();
    expect(server.Received(Protocol.JoinTable, 101)[0]).toEqual({ groupID: 1 });

    // Both changes happen while the player is in a room: one table goes on to a new round, and the
    // other gets its result.
    other.ToBetting();
    table.FixNext(playerWins);
    table.ToStage(Stage.Result);
    await ways[6]?.(client).click();
    await expect(multi.Cell(other, 'room-info')).toHaveText(`${other.round.gameNo} - ${other.round.gameNoRound}`);
    await expect(multi.Cell(table, 'xian-total')).toHaveText('8');
    // This round is decided, so the beads equal the round number, not one fewer as during betting.
    await expect(multi.Cell(table).locator('.road-bead .mark-bead')).toHaveCount(table.round.gameNoRound);
  });
});

test.describe('desktop list', () => {
  test.use(screens.desktop);

  test('a limit set chosen from one cell shows on the others of its game', async ({ client, page, server }) => {
    const multi = await MultiPage.Open(client, 8);
    await multi.Cell(server.Table(101, 1), 'room-limit').click();
    await page.getByRole('button', { name: '1 - 1,000' }).click();
    await page.locator('#limitSubmit').click();
    // The limit was chosen at table 1 and is read at table 2, in the short form in which the cells
    // write 1 - 1,000.
    await expect(multi.Cell(server.Table(101, 2), 'room-limit')).toHaveText('1-1K');
  });

  test('commission, refusals, the end of the countdown and the game filter', async ({ client, server }) => {
    const multi = await MultiPage.Open(client, 8);
    const table = server.Table(101, 1);
    await multi.OpenBetting(table);
    await multi.Cell(table, 'commissionBtn').click();
    await expect(multi.Cell(table, 'BankerRate')).toHaveText('1:1');
    // The bet is made with the switch on, so the request carries commission 1. After it the mode
    // of this round is fixed, and a further click on the switch brings an alert.
    await multi.Bet(table, 'Banker');
    expect(server.Received(Protocol.PlaceBet)[0]).toMatchObject({ commission: 1 });
    await multi.Cell(table, 'commissionBtn').click();
    await expect(multi.Cell(table, 'alert').locator('.text_6415')).toBeAttached();

    await multi.Cell(table, 'lightBanker').click();
    await expect(multi.Stack(table, 'Banker')).toHaveAttribute('data-amount', '100');
    // Cancelling takes back the unconfirmed chip only: 50 are confirmed, a second chip makes 100,
    // and 50 remain.
    await multi.Cell(table, 'cancel').click();
    await expect(multi.Stack(table, 'Banker')).toHaveAttribute('data-amount', '50');

    // Both connections report the end, so neither is left with the long countdown from
    // OpenBetting.
    for (const gameID of [LOBBY, 101]) server.Push(gameID, Protocol.BetCountdown, { ...table.ids, timeMillisecond: 0 });
    await expect(multi.Cell(table, 'countdown')).toHaveText('0');
    await multi.Cell(table, 'lightPlayer').click();
    await expect(multi.Cell(table, 'alert').locator('.text_multi_bets_closed')).toBeAttached();
    await expect(multi.Stack(table, 'Player')).toHaveCount(0);

    await client.lobby.locator('#multigame_btn_102').click();
    // The filter is wider than its number suggests: game 126 is shown along with 102.
    expect(await multi.Order()).toEqual(['102_1', '102_2', '126_1']);

    // The last round of the shoe with side bets, and the next.
    const late = server.Table(102, 1);
    while (late.round.gameNoRound < 49) late.ToBetting();
    // The loop stops at round 49 and OpenBetting moves the table on once more, so the side bet
    // that is accepted falls in round 50. The one that must be ignored falls in round 51.
    await multi.OpenBetting(late);
    await multi.Bet(late, 'DragonOdd');
    await multi.OpenBetting(late);
    await multi.Cell(late, 'lightDragonOdd').click();
    // The bet on Dragon gives the ignored click time to take effect. Its request has been made and
    // accepted before the empty side area is checked.
    await multi.Bet(late, 'Dragon');
    await expect(multi.Stack(late, 'DragonOdd')).toHaveCount(0);
  });
});

test.describe('phone cards', () => {
  test.use(screens.upright);

  test('cells out of view stay empty; a sort reorders them and a second click undoes it', async ({
    client,
    server,
  }) => {
    const multi = await MultiPage.Open(client, 4);
    const table = server.Table(102, 2);
    // The first cell is awaited before the other is found empty, as a page that has not drawn yet
    // would pass that check too.
    await expect(multi.Cell(server.Table(101, 1), 'lightTie')).toBeVisible();
    await expect(multi.Cell(table)).toBeEmpty();

    await multi.OpenBetting(table);
    await multi.Cell(table, 'xianwenlu').click();
    // On this game the button gives a red mark, while in baccarat the button of the same name
    // gives a blue one.
    await expect(multi.Cell(table).locator('.historyAsk')).toHaveClass(/mark-red/);
    await client.lobby.locator('#multi_sort_betTime').click();
    // Table 102_2 has just been given 900 seconds for betting, and the sort by time brings it to
    // the front. The second click restores the usual order.
    expect((await multi.Order())[0]).toBe('102_2');
    await client.lobby.locator('#multi_sort_betTime').click();
    expect((await multi.Order()).slice(0, 2)).toEqual(['101_1', '101_2']);

    await client.lobby.locator('#offMultipleBtn').click();
    await expect(client.lobby.locator('.roomItem').first()).toBeVisible();
  });

  test('the page is fetched when it is first opened, and closes the advert that would cover its chips', async ({
    client,
    page,
  }) => {
    const fetched: Promise<string>[] = [];
    // Listening starts before the page is opened, so no script or style sheet is missed. The word
    // boundary keeps .json files out.
    page.on('response', (response) => /\.(js|css)\b/.test(response.url()) && fetched.push(response.text()));
    const CellFiles = async () => (await Promise.all(fetched)).filter((text) => text.includes('multi-zones')).length;
    client.server.urlOverrides.ui = '4';
    await client.Open({ sid: client.member.sid });
    await client.Loaded();
    // The advert has to be seen first, or its absence further down would prove nothing.
    await expect(page.locator('#slot_ad')).toBeVisible();
    expect(await CellFiles()).toBe(0);

    await ways[4]?.(client).click();
    await expect(client.lobby.locator('#groupMultiple_101_1_lightTie')).toBeVisible();
    await expect(page.locator('#slot_ad')).toBeHidden();
    // The text that marks the cells is found in two files, and neither was fetched before the page
    // was opened.
    expect(await CellFiles()).toBe(2);
  });

  test('"onlymultiple" opens on the page, with no way back and, if asked, no video', async ({ client }) => {
    await client.Enter({ ui: 0, mode: 'onlymultiple', video: 'off' });
    await expect(client.lobby.locator('#groupMultiple_101_1_lightBanker')).toBeVisible();
    await expect(client.lobby.locator('#multipleroom-box-btn-back')).toBeHidden();
    await expect(client.lobby.locator('#mult-video-dialog')).toBeHidden();
    await expect(client.lobby.locator('iframe')).toHaveCount(0);

    // Video was turned off on entering, and a change of layout must not bring it back. The button
    // is awaited in the document first, so the hidden check applies to the new layout's cells.
    await client.Post('SetUI', { ui: 8, bReload: false });
    await expect(client.lobby.locator('#groupMultiple_101_1_video_btn')).toBeAttached();
    await expect(client.lobby.locator('#groupMultiple_101_1_video_btn')).toBeHidden();
  });

  test.describe('with video', () => {
    test.use({ bVideo: true });

    test('the one video moves between cells, and only one stream is ever open', async ({ client, server }) => {
      const { open } = server.streams;
      let most = 0;
      // Replaces add on the server's set of open streams to record the highest number open at
      // once. A look at the set from time to time could miss a short overlap. The original is
      // bound to the set before it is replaced, so the new function neither calls itself nor loses
      // its receiver. This is done before the page opens its first stream.
      const Add = open.add.bind(open);
      open.add = (url) => {
        most = Math.max(most, open.size + 1);
        return Add(url);
      };
      const multi = await MultiPage.Open(client, 4);
      const paths = new Set<string>();
      for (const table of [server.Table(101, 1), server.Table(102, 1)]) {
        await multi.LookAt(table);
        await multi.Cell(table, 'video_btn').click();
        const player = multi.Cell(table, 'video_box').locator('iframe').contentFrame();
        await expect(player.locator('[data-state="playing"]')).toBeAttached({ timeout: 20_000 });
        await expect(client.lobby.locator('iframe')).toHaveCount(1);
        for (const url of open) paths.add(url.pathname);
      }
      // Two paths mean that the second table really played a stream of its own, and a peak of 1
      // means that the first was closed before it was opened.
      expect(paths.size).toBe(2);
      expect(most).toBe(1);

      const last = server.Table(102, 1);
      const picture = multi.Cell(last, 'video_box').locator('iframe').contentFrame().locator('.player-box');
      await multi.Cell(last, 'zoom_btn').click();
      await expect(picture).toHaveAttribute('style', /translate\(-25%, -35%\) scale\(1.5/);
      // Keeps the one open stream as an object. After the refresh the poll expects a single entry
      // that is a different object, so a second stream beside the old one would fail as well. The
      // zoom must outlast the refresh.
      const [before] = open;
      await multi.Cell(last, 'refresh_btn').click();
      await expect.poll(() => [...open].map((url) => url !== before)).toEqual([true]);
      await expect(picture).toHaveAttribute('style', /scale\(1.5/);

      // The same button also ends the video, and the server must then see no stream at all.
      await multi.Cell(last, 'video_btn').click();
      await expect.poll(() => open.size).toBe(0);
    });

    test('the classic page plays when it comes into view, though it was built behind a room', async ({
      client,
      page,
      server,
    }) => {
      await client.Enter({ ui: 8, mode: 'onlymultiple' });
      await client.lobby.locator('.multi-enter').first().click();
      await client.Frame(101).locator('#container[data-group="1"]').waitFor();
      await client.Loaded();
      await client.DeclineVideo();
      await client.Post('SetUI', { ui: 0, bReload: false });
      // The lobby is still behind the room here, so the check asks only that the new view is in
      // the document, not that it can be seen.
      await expect(client.lobby.locator('#lobby[data-view="multi"][data-chooser="home"]')).toBeAttached();
      await page.locator('#golobby_btn').click();
      await expect(client.lobby.locator('#mult-video-dialog')).toBeVisible();
      // Coming back into view has to start the video without a click, and with one stream only.
      await expect.poll(() => server.streams.open.size).toBe(1);
    });
  });
});
