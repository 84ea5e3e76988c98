import type { FrameLocator } from '@playwright/test';
import type { Table } from '../../demo-server/engine/table';
import { Sum } from '../../src/common/money';
import { Stage } from '../../src/protocol/gameID';
import type { LayoutID } from '../../src/protocol/layouts';
import { Protocol } from '../../src/protocol/protocol';
import { belowBars, type Screen } from './browser';
import type { Client } from './Client';
import { expect, screens, test } from './fixtures';
import { Tap } from './reach';
import { EnterRoom, type RoomUnderTest } from './rooms';

/** A player at a table, as a round's own steps get it. */
export interface Play {
  client: Client;
  room: FrameLocator;
  table: Table;
  /** Taps areas by name and anything else by selector, in turn. */
  Tap(...targets: string[]): Promise<void>;
}

export interface Round {
  /** The cards, tiles, dice or numbers, in the order in which the game draws them. */
  draws: readonly number[];
  /** Area names and selectors, tapped before Confirm. The chip is 50. */
  taps: readonly string[] | ((screen: Screen) => readonly string[]);
  /** The amounts of the request by area name, in the order in which they are sent. */
  sent: Record<string, number>;
  /** The request's `commission`, in the games that have one. */
  commission?: number;
  /** The game's own moves once the bet is recorded, such as a call. */
  AfterBet?(play: Play): Promise<void>;
  /** By selector, the texts of the visible elements that show the result. */
  shown: Record<string, string | RegExp | (string | RegExp)[]>;
  /** Areas that must be lit. No other may be, unless the server names it a winner. */
  lit: readonly string[];
  /** Rows that the settlement must have, each by its last cells: odds if shown, stake and payout. */
  rows?: readonly (readonly string[])[];
  /** What the player wins or loses. */
  net: number;
  /** Further checks while the result is up. The page's clock stands still. */
  AtResult?(play: Play): Promise<void>;
  /** Further checks once the next round takes bets. */
  Afterwards?(play: Play): Promise<void>;
}

/** Where rounds are played: with a mouse and by touch. */
export const seats = [
  { screen: 'desktop', ui: 6 },
  { screen: 'upright', ui: 4 },
] as const;

const Money = (amount: number) => amount.toLocaleString('en', { minimumFractionDigits: 2 });

/** Runs in the room: the bets that a finger would miss, and the pictures on them that nobody could read. */
const TooSmall = (room: Element) =>
  Object.entries({
    // Roulette's lines share their numbers' edges.
    '[data-betid]:not(.combination)': 24,
    '[data-betid] :is(.art-die, .art-beads, .art-discs)': 12,
  }).flatMap(([selector, least]) =>
    [...room.querySelectorAll(selector)]
      .filter((element) => element.checkVisibility({ visibilityProperty: true }))
      .map((element) => ({ element, box: element.getBoundingClientRect() }))
      .filter(({ box }) => Math.min(box.width, box.height) < least)
      .map(
        ({ element, box }) => `${element.closest('button')?.id}: ${Math.round(box.width)}x${Math.round(box.height)}`,
      ),
  );

/** Runs in the room: what the settlement or the dealt hands lie over, of all that must stay in sight. */
function Covered(room: Element): string[] {
  const Shown = (selector: string) =>
    [...room.querySelectorAll(selector)]
      .filter((element) => element.checkVisibility({ visibilityProperty: true }))
      .map((element) => ({
        name: element.id || element.getAttribute('class'),
        box: element.getBoundingClientRect(),
      }));
  const Under = (upper: string, lower: string) =>
    Shown(lower).flatMap(({ name, box }) =>
      Shown(upper)
        .filter(({ box: { left, right, top, bottom } }) => {
          const common = Math.min(right - box.left, box.right - left, bottom - box.top, box.bottom - top);
          return common > 1;
        })
        .map((cover) => `${name} is under ${cover.name}`),
    );
  return [
    ...Under('#settlement_box', '.slot-board, #opencard-box, .room-round, #bet_btn'),
    ...Under('.hand-name, .poker_item > *', '.slot-labels > *, .room-toolbar button'),
  ];
}

/** Bets in a room that is taking bets, follows the round to its settlement, and ends in the next round's betting. */
export async function PlayRound(client: Client, { game, pages }: RoomUnderTest, round: Round): Promise<void> {
  const { server, page } = client;
  const room = client.Frame(game.id);
  const table = server.Table(game.id);
  const play: Play = {
    client,
    room,
    table,
    async Tap(...targets) {
      for (const target of targets) await Tap(room, target, pages);
    },
  };
  const balance = Sum([client.member.balance, round.net]);
  const Requests = () => server.Received(Protocol.PlaceBet, game.id);
  const earlier = Requests().length;
  const { gameNo, gameNoRound } = table.round;

  table.FixNext(round.draws);
  await play.Tap(...(typeof round.taps === 'function' ? round.taps(client.screen) : round.taps), '#bet_btn');
  const betArr = Object.entries(round.sent).map(([name, addBetMoney]) => ({
    betArea: game.betAreaStrToInt[name],
    addBetMoney,
  }));
  await expect.poll(() => Requests().slice(earlier)).toMatchObject([{ gameNo, gameNoRound, betArr }]);
  expect(Requests().at(-1)?.commission).toBe(round.commission);
  for (const [name, amount] of Object.entries(round.sent)) {
    const stack = room.locator(`[data-betid="${name}"] .art-stack:not(.pending)`).first();
    await expect(stack).toHaveAttribute('data-amount', String(amount));
  }
  expect.soft(await room.locator('#container').evaluate(TooSmall)).toEqual([]);
  await round.AfterBet?.(play);

  // The settlement closes by itself, so from here time passes only while something is awaited.
  await client.HoldClock();
  if (table.round.stage !== Stage.Result) table.ToStage(Stage.Result);
  await client.Until(() => room.locator('#settlement_box.on').isVisible());
  // Some rooms do not group the thousands.
  expect([Money(round.net), round.net.toFixed(2)]).toContain(await room.locator('#money-box').textContent());
  await expect(room.locator('#settlement_box.won')).toHaveCount(round.net > 0 ? 1 : 0);
  const rows = await room
    .locator('.result-item')
    .evaluateAll((all) => all.map((row) => [...row.children].map((cell) => cell.textContent?.trim())));
  for (const row of round.rows ?? []) expect(rows.map((cells) => cells.slice(-row.length))).toContainEqual(row);

  const winners = (table.FullData() as { winBetAreaArr?: number[] }).winBetAreaArr ?? [];
  const mayBeLit = [...round.lit, ...winners.map((id) => game.betAreaIntToStr[id])];
  await expect(async () => {
    await page.clock.runFor(100);
    for (const [selector, texts] of Object.entries(round.shown)) {
      await expect(room.locator(selector).filter({ visible: true })).toHaveText([texts].flat(), { timeout: 200 });
    }
    const lit = await room
      .locator('.opencard[data-betid]')
      .evaluateAll((areas) => areas.map((area) => area.dataset.betid));
    expect(lit).toEqual(expect.arrayContaining([...round.lit]));
    expect(lit.filter((name) => !mayBeLit.includes(name))).toEqual([]);
  }).toPass({ intervals: [0], timeout: 20_000 });
  expect.soft(await room.locator('#container').evaluate(Covered)).toEqual([]);
  await round.AtResult?.(play);

  await page.clock.resume();
  table.PayOut();
  expect(client.member.balance).toBe(balance);
  // The balance is drawn by the room in some layouts, and by the top window in the others.
  const Shows = (place: Pick<FrameLocator, 'getByText'>) =>
    place.getByText(Money(balance)).filter({ visible: true }).count();
  await client.Until(async () => (await Shows(page)) + (await Shows(room)) > 0);
  table.ToBetting();
  await expect(room.locator('.opencard, [data-betid] .area-stack > *, #settlement_box.on')).toHaveCount(0);
  await round.Afterwards?.(play);
}

/**
 * Plays the rounds one after another, in one visit on a desktop and one in a phone's browser. There the player comes by way
 * of the lobby, as an only-mode asks about the video, and without that the board has more room.
 */
export function PlayRounds(subject: RoomUnderTest, rounds: Record<string, Round>): void {
  const { game, mode, Prepare } = subject;
  for (const { screen, ui } of seats) {
    const bPhone = screen === 'upright';
    test.describe(() => {
      test.use(bPhone ? belowBars : screens[screen]);

      test(`game ${game.id}, ${screen}: ${Object.keys(rounds).join('; ')}`, async ({ client }) => {
        const room = await EnterRoom(client, game.id, bPhone ? undefined : mode, ui);
        await Prepare?.(room, client);
        for (const [name, round] of Object.entries(rounds))
          await test.step(name, () => PlayRound(client, subject, round));
      });
    });
  }
}

interface Entrances {
  /** A desktop layout whose lobby and switcher list the game. */
  ui?: LayoutID;
  /** For a game that one of them does not list. */
  without?: readonly ('lobby' | 'switcher')[];
}

/** The room opens on its table from the lobby's card, from another room's switcher, and in its only-mode. */
export function TryEntrances({ game, mode }: RoomUnderTest, { ui = 6, without = [] }: Entrances = {}): void {
  const card = `[id*="_${game.id}_1_"]`;
  const ways: Record<string, false | ((client: Client) => Promise<unknown>)> = {
    "from the lobby's card":
      !without.includes('lobby') &&
      (async (client) => {
        await client.Enter({ ui });
        await client.lobby.locator(`.roomItem${card}`).click();
      }),
    'from the switcher':
      !without.includes('switcher') &&
      (async (client) => {
        const other = await EnterRoom(client, game.id === 101 ? 102 : 101, undefined, ui);
        await other.locator('#change_game_btn, #btn-changetable').click();
        await client.page.locator(`.switcher.on :is(#game_btn_all, #btn-ctgame${game.id})`).click();
        await client.page.locator(`.changeTableItem${card}`).click();
      }),
    'in its only-mode': mode !== undefined && ((client) => client.Enter({ ui, mode })),
  };

  for (const [name, Enter] of Object.entries(ways)) {
    if (!Enter) continue;
    test(`game ${game.id} is entered ${name}`, async ({ client, server }) => {
      const table = server.Table(game.id);
      table.ToBetting();
      await Enter(client);
      const container = client.Frame(game.id).locator('#container[data-group="1"]');
      await expect(container).toBeVisible();
      await expect(container).toHaveAttribute('data-stage', String(Stage.Betting));
      await client.Loaded();
      expect(table.Players()).toContain(client.member);
    });
  }
}
