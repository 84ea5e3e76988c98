// Bets laid in haste, under the shields that take stray taps. Here every tap is meant.

import { setTimeout as delay } from 'node:timers/promises';
import type { Locator, Page } from '@playwright/test';
import type { Table } from '../demo-server/engine/table';
import { Sum } from '../src/common/money';
import { LOBBY, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { JoinTable } from './support/rooms';

test.use({ bTapShield: true });

/** Between one tap and the next. */
const PACE = 100;
/** No slow machine outlasts it. */
const BET_TIME = 900_000;
/** A disabled button is never reached. */
const MOST_KEYS = 200;

type Press = () => Promise<void>;
/** Finds where `target` lies. What it gives presses there, whatever lies there by then. */
type Find = (page: Page, target: Locator) => Promise<Press>;

const Pointing =
  (PressAt: (page: Page, x: number, y: number) => Promise<void>): Find =>
  async (page, target) => {
    const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
    return () => PressAt(page, x + width / 2, y + height / 2);
  };

/** Runs in the page: the next key for `target`. A large board is one stop of the Tab key. */
function KeyFor(target: Element): string {
  const focused = document.activeElement ?? document.body;
  if (focused === target) return 'Enter';
  if (target.closest('[role="toolbar"]')?.contains(focused)) {
    return focused.getBoundingClientRect().right < target.getBoundingClientRect().right ? 'ArrowRight' : 'ArrowLeft';
  }
  return focused.compareDocumentPosition(target) & Node.DOCUMENT_POSITION_FOLLOWING ? 'Tab' : 'Shift+Tab';
}

const Typing: Find = async (page, target) => async () => {
  for (let key = '', presses = 0; key !== 'Enter' && presses < MOST_KEYS; presses++) {
    key = await target.evaluate(KeyFor);
    await page.keyboard.press(key);
  }
};

/** Where a player bets on a table. */
interface Place {
  table: Table;
  areas: readonly [string, string];
  Area(name: string): Locator;
  /** The rail, if the player changes the chip. */
  chips?: Locator;
  confirm: Locator;
  repeat?: Locator;
  /** It shows the result, and goes when the next round opens. */
  result?: Locator;
}

/** Lays chips and confirms them at once, twice over, and repeats them all as soon as the next round opens. */
async function BetInHaste(client: Client, Find: Find, place: Place): Promise<void> {
  const { page, server, member } = client;
  const { table, areas, Area, chips, confirm, repeat, result } = place;
  const { game } = table.rules;
  const [one, other] = [Area(areas[0]), Area(areas[1])];
  const Chip = (value: number) => (chips ? [chips.locator(`[data-value="${value}"]`)] : []);
  const high = chips ? 100 : 50;

  /** Everything is found before the first press. */
  const Aim = async (...targets: Locator[]) => {
    const presses: Press[] = [];
    for (const target of targets) presses.push(await Find(page, target));
    return presses;
  };

  async function Press(...targets: Locator[]): Promise<void> {
    for (const PressOne of await Aim(...targets)) {
      await PressOne();
      await delay(PACE / 2);
      // Others bet here, and two more tables rush through their rounds.
      table.Step();
      for (const busy of server.casino.TablesOf(game.id).slice(-2)) {
        busy.round.countdownLeft = 0;
        busy.NextStage();
      }
      await delay(PACE / 2);
    }
  }

  /** The casino has booked these chips on the two areas, and no others, and they are drawn. */
  async function ExpectBooked(...booked: [number[], number[]]): Promise<void> {
    const byArea = Object.fromEntries(areas.map((name, index) => [game.betAreaStrToInt[name], booked[index]]));
    await expect.poll(() => table.sheet.TicketOf(member).Data().dtAreaBetMoneyArr).toEqual(byArea);
    for (const [index, area] of [one, other].entries()) {
      const stack = area.locator('.art-stack:not(.pending)');
      await expect(stack).toHaveAttribute('data-amount', String(Sum(booked[index] ?? [])));
    }
  }

  for (const part of [one, other, confirm]) await part.scrollIntoViewIfNeeded();
  // A busy device may draw no frame between two taps.
  await client.HoldClock();
  for (const PressOne of await Aim(one, ...Chip(100), one)) await PressOne();
  await page.clock.resume();
  await Press(one, other, ...Chip(50), one, confirm);
  await ExpectBooked([50, high, high, 50], [high]);
  await Press(other, confirm);
  await ExpectBooked([50, high, high, 50], [high, 50]);
  if (!repeat) return;

  table.round.countdownLeft = 0;
  table.ToStage(Stage.Result);
  if (result) await client.Until(() => result.isVisible());
  table.ToBetting();
  await expect(one.locator('.art-stack')).toHaveCount(0);
  await expect(repeat).toBeEnabled();
  await Press(repeat);
  await expect(confirm).toBeEnabled();
  await Press(confirm);
  await ExpectBooked([50, high, high, 50], [high, 50]);
}

for (const { by, Find, screen, ui } of [
  { by: 'touch', Find: Pointing((page, x, y) => page.touchscreen.tap(x, y)), screen: 'upright', ui: 4 },
  { by: 'mouse', Find: Pointing((page, x, y) => page.mouse.click(x, y)), screen: 'desktop', ui: 8 },
  { by: 'keyboard', Find: Typing, screen: 'desktop', ui: 6 },
] as const) {
  test.describe(() => {
    test.use(screens[screen]);

    test(`by ${by}, every chip that is laid in haste is booked`, async ({ client, page, server }) => {
      test.slow();
      const { lobby } = client;
      const bKeyboard = by === 'keyboard';

      async function BetInRoom(gameID: number, ...areas: [string, string]): Promise<void> {
        await JoinTable(client, gameID);
        const room = client.Frame(gameID);
        await BetInHaste(client, Find, {
          table: server.Table(gameID),
          areas,
          Area: (name) => room.locator(`.slot-board [data-betid="${name}"]`),
          chips: bKeyboard ? undefined : room.locator('#chip_box'),
          confirm: room.locator('#bet_btn'),
          repeat: room.locator('#btn-repeat'),
          result: room.locator('#settlement_box.on'),
        });
      }

      /** On the card of a baccarat table that the player has not joined. */
      async function BetOnCard(groupID: number, card: Locator, bRepeat: boolean, chips?: Locator): Promise<void> {
        const Button = (name: string) => card.locator(`button[id$="${name}"]`);
        await BetInHaste(client, Find, {
          table: server.Table(101, groupID),
          areas: ['Banker', 'Player'],
          Area: Button,
          chips,
          confirm: Button('_confirm'),
          repeat: bRepeat ? Button('_repeat') : undefined,
        });
      }

      for (const table of [...[1, 2, 3, 7].map((groupID) => server.Table(101, groupID)), server.Table(103)]) {
        Object.assign(table, { betMillisecond: BET_TIME });
        table.ToBetting();
      }
      await client.Enter({ ui });
      if (!bKeyboard) {
        await BetInRoom(101, 'Banker', 'Player');
        const room = client.Frame(101);
        await room.locator('#change_game_btn').click();
        const card = page.locator('.switcher.on .changeTableItem[id*="_101_2_"]');
        await card.locator('[id$="_bet"]').click();
        await BetOnCard(2, card, true);

        // The other tables leave the list as they play on.
        const historyData = { historyStatus: 1, dataArr2: [[1, 1, 1, 1]] };
        for (const { ids } of server.casino.TablesOf(101)) {
          server.Push(101, Protocol.RoadHistory, { ...ids, historyData });
        }
        await client.Until(() => room.locator('#goodroad_btn').isEnabled());
        await room.locator('#goodroad_btn').click();
        if (ui === 4) await room.locator('.goodroad_list', { hasText: 'B07' }).click();
        await BetOnCard(7, room.locator('#goodroadBetArea_101_7'), false, room.locator('#new_goodroad_chip_box'));
      }

      await BetInRoom(103, 'Num2', 'Num5');

      await client.Post('ChangeIFrame', { gameID: LOBBY });
      await (ui === 4 ? lobby.locator('#game_btn_multi') : page.locator('#btn_game_item6')).click();
      const cell = lobby.locator('.multi-cell[id$="_101_3"]');
      await cell.scrollIntoViewIfNeeded();
      await BetOnCard(3, cell, ui === 8, bKeyboard ? undefined : lobby.locator('.multi .chip-rail'));
    });
  });
}
