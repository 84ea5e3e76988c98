/*
 * Browser tests of the roulette room and its reverse form, from single taps to whole rounds.
 * Helpers enter a room, read the staked areas from the cells' ids and clear them again, so the
 * tests can compare the stakes with a plain list of numbers. Whole rounds are described as data by
 * Spin and played by PlayRounds. Other tests measure the board itself, with code that runs in the
 * browser and asks which element lies at a point. Where a test goes through several bets in one
 * room, it cancels between them, because stakes would add up.
 */
import type { FrameLocator } from '@playwright/test';
import { roulette } from '../src/games/roulette';
import { rouletteReverseScoring } from '../src/games/rouletteReverseScoring';
import { Stage } from '../src/protocol/gameID';
import type { LayoutID } from '../src/protocol/layouts';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, screens, test } from './support/fixtures';
import { PlayRounds, type Round, TryEntrances } from './support/roomRounds';
import { ChangeLayout, EnterRoom } from './support/rooms';

const [ROU, REVERSE] = [103, 129];
/**
 * The value of the chip the tests bet with. The expected amounts, such as 1,800.00 below, are
 * worked out from it.
 */
const CHIP = 50;

/**
 * The mode is given for plain roulette only; the reverse game is entered without one.
 */
const Enter = (client: Client, ui: LayoutID, gameID = ROU) =>
  EnterRoom(client, gameID, gameID === ROU ? 'onlyrou' : undefined, ui);

/**
 * Gives the bare numbers of the areas with a stake: lightNum17_20 becomes 17_20. It cuts a fixed
 * length, so it suits tests that stake on number areas, not on ones like Red.
 */
const Staked = (room: FrameLocator) =>
  room.locator('.table_item.betstatus').evaluateAll((cells) => cells.map((cell) => cell.id.slice('lightNum'.length)));

async function ExpectStaked(room: FrameLocator, areas: string): Promise<void> {
  // Both sides are sorted as text, so the order in a list does not matter. An empty string splits
  // into one empty word, which the filter drops, and so stands for no stake at all.
  await expect.poll(async () => (await Staked(room)).sort()).toEqual(areas.split(' ').filter(Boolean).sort());
}

async function Cancel(room: FrameLocator): Promise<void> {
  await room.locator('#cancel_btn').click();
  // Waits until the board is empty, so that the next bet does not mix with the old one.
  await ExpectStaked(room, '');
}

async function SetBalance(client: Client, room: FrameLocator, gameID: number, balance: number): Promise<void> {
  // Takes whole amounts only, since the text waited for adds .00. The wait matters: a bet placed
  // earlier would be judged by the old funds.
  client.server.Push(gameID, Protocol.BalanceUpdate, { memberID: client.member.Profile().memberID, balance });
  await expect(room.locator('.room-user')).toContainText(`${balance}.00`);
}

/**
 * The share of taps at the numbers that hit them. A thumb strays by a normal error of 1.5 mm from what it aims at, which
 * is 9 pixels on a phone.
 */
const StrayHits = (room: FrameLocator) =>
  room.locator('.table_item.number').evaluateAll((cells) => {
    const taps = Array.from({ length: 300 }, (_, tap) => {
      // Turns evenly spaced shares into distances of a normal error in two directions, with no
      // chance involved, so the result is the same on each run. Tap 0 gives about 32 pixels, tap
      // 150 about 10.6 and tap 299 about 0.5. The added half keeps the logarithm away from zero.
      const distance = 9 * Math.sqrt(-2 * Math.log((tap + 0.5) / 300));
      // Turning by the golden angle spreads them evenly.
      return [distance * Math.cos(tap * 2.4), distance * Math.sin(tap * 2.4)] as const;
    });
    // The same 300 taps are tried around the centre of each cell. A tap counts if the topmost
    // element there is the cell or lies in it; one outside the window finds nothing and counts as
    // a miss.
    const hits = cells.flatMap((cell) => {
      const { x, y, width, height } = cell.getBoundingClientRect();
      return taps.filter(([right, down]) =>
        cell.contains(document.elementFromPoint(x + width / 2 + right, y + height / 2 + down)),
      );
    });
    // Hits per cell and per tap, so 1 would mean that no tap went astray.
    return hits.length / cells.length / taps.length;
  });

/**
 * What differs between the two games' rounds. The fields picked from Round are passed on as they
 * are, and the ones below are turned into checks.
 */
interface SpinCase extends Pick<Round, 'sent' | 'lit' | 'rows' | 'net'> {
  areas: string[];
  /**
   * One pattern for each word of the result, in the order shown.
   */
  words: RegExp[];
  /** How the round's numbers are written. */
  label: RegExp;
  /**
   * How many music buttons the room must have: one in plain roulette, none in reverse.
   */
  musicButtons: number;
}

/** A chip on each area, laid with the board open, and the ball on 32. */
function Spin({ areas, words, label, musicButtons, ...outcome }: SpinCase): Round {
  // The first tap opens the board, and the bets follow in the order of areas. The hooks then check
  // the rest of the round at its three moments.
  return {
    ...outcome,
    draws: [32],
    taps: ['#btn-video', ...areas],
    shown: { '#thisopeninfo-box-openno': '32' },
    // While bets are laid the container has no onopen class. The test itself moves the table to
    // Dealing, and the class must come; by the result it must be gone again.
    async AfterBet({ room, table }) {
      const container = room.locator('#container');
      await expect(container).not.toHaveClass(/onopen/);
      await expect(room.locator('#roominfo-box-gameno-gamenoround-value')).toHaveText(label);
      await expect(room.locator('#openMusicBtn')).toHaveCount(musicButtons);
      await expect(room.locator('.bethistory-item')).toHaveCount(areas.length);
      table.ToStage(Stage.Dealing);
      await expect(container).toHaveClass(/onopen/);
    },
    async AtResult({ room }) {
      // A list of patterns also fixes the count: a word too many or too few fails.
      await expect(room.locator('.result-words > *')).toHaveClass(words);
      await expect(room.locator('#container')).not.toHaveClass(/onopen/);
    },
    // The finished round must leave no chips behind, yet the repeat button has to bring back one
    // pending stake for each area.
    async Afterwards({ room, Tap }) {
      await expect(room.locator('.art-stack, #opencard-box.on, .bethistory-item')).toHaveCount(0);
      await Tap('#btn-repeat');
      await expect(room.locator('.table_item .pending')).toHaveCount(areas.length);
    },
  };
}

const plain = { game: roulette, mode: 'onlyrou' };
const reverse = { game: rouletteReverseScoring };

TryEntrances(plain);
TryEntrances(reverse);

// The number 32 returns 50 times 35 plus the stake, 1,800. Red returns 100 and the split 29_32, at
// 17 to 1, returns 900. That makes 2,800 for 200 staked, with the chip on 0 lost, so the net is
// 2,600.
PlayRounds(plain, {
  'a player bets, sees the number and is paid': Spin({
    areas: ['Red', 'Num32', 'Num29_32', 'Num0'],
    words: [/text_118/, /text_18/, /text_270/],
    label: /^\d+ - \d+$/,
    musicButtons: 1,
    sent: { Num0: CHIP, Num32: CHIP, Red: CHIP, Num29_32: CHIP },
    lit: ['Num32', 'Red'],
    rows: [['32', '1:35', '50.00', '1,800.00']],
    net: 2600,
  }),
});

// The ball is on 32, which is red, so both bets win by being missed. The 5 earns 50 times 0.02,
// which is 1, and comes back as 51.00. Black earns 50, and the two gains make the net of 51.
PlayRounds(reverse, {
  'what misses the number is paid': Spin({
    areas: ['Black', 'Num5'],
    words: [/text_117/, /text_17/, /text_271/],
    label: /^\d+ \/ \d+$/,
    musicButtons: 0,
    sent: { Num5: CHIP, Black: CHIP },
    lit: ['Num5', 'Black'],
    rows: [['5', '1:0.02', '50.00', '51.00']],
    net: 51,
  }),
});

for (const screen of ['upright', 'sideways'] as const) {
  test.describe(screen, () => {
    test.use(screens[screen]);

    test('every inside bet lies where a player expects it', async ({ client }) => {
      const room = await Enter(client, 7);
      const inside = roulette.areas.filter(({ name }) => name.startsWith('Num'));
      // Between an area's numbers; a whole street's spot is on its line with the dozens.
      const misses = await room.locator('#betzone-box-no1').evaluate((_, areas) => {
        // The middle of a number's cell as x and y. A cell that does not exist counts as the point
        // 0, 0, so its areas turn up among the misses.
        const Centre = (number: number) => {
          const box = document.getElementById(`lightNum${number}`)?.getBoundingClientRect() ?? new DOMRect();
          return [box.x + box.width / 2, box.y + box.height / 2];
        };
        const Mean = (points: number[][], axis: number) =>
          points.reduce((sum, point) => sum + (point[axis] ?? 0), 0) / points.length;
        // The way from one cell to another along one axis. Measuring it on the page lets the same
        // sums serve the upright and the sideways board.
        const Step = (from: number, to: number, axis: number) => Mean([Centre(to)], axis) - Mean([Centre(from)], axis);
        return areas.flatMap(({ name, numbers }) => {
          const others = numbers.filter((number) => number > 0);
          // Zero's cell has a shape of its own, so in a bet that joins it to others the mean is
          // taken without it and moved towards it afterwards.
          const bWithZero = numbers[0] === 0 && others.length > 0;
          // True if the numbers cover the three remainders of 3, as 4, 5 and 6 do, and so span the
          // board's width. The split 17_20 has only the remainder 2.
          const bStreet = new Set(others.map((number) => number % 3)).size === 3;
          // For 4, 5 and 6 the mean is the centre of 5. One and a half cells in the direction from
          // 2 to 1 lead past the 4 to its outer edge. A bet with zero moves another half cell in
          // the direction from 4 to 1, onto the line between zero and the first street.
          const [x = 0, y = 0] = [0, 1].map(
            (axis) =>
              Mean((bWithZero ? others : numbers).map(Centre), axis) +
              (bStreet ? 1.5 * Step(2, 1, axis) : 0) +
              (bWithZero ? 0.5 * Step(4, 1, axis) : 0),
          );
          const hit = document.elementFromPoint(x, y)?.id;
          return hit === `light${name}` ? [] : `${name} hit ${hit}`;
        });
      }, inside);
      expect(misses).toEqual([]);
      // Seeing that the centres are right is not enough: the spots for splits and corners take
      // room from the numbers, and this limits how much.
      expect(await StrayHits(room)).toBeGreaterThan(0.85);
      // Under the large video the numbers have the small table to themselves.
      await ChangeLayout(client, ROU, 4);
      expect(await StrayHits(room)).toBeGreaterThan(0.8);
    });

    test('a stake of six figures is not cut off at the edge of the screen', async ({ client, server }) => {
      const room = await Enter(client, 7);
      // One large stake on each area, so that the sums at the edges of the board are there to be
      // measured.
      const dtAreaBetMoney = Object.fromEntries(roulette.areas.map(({ id }) => [id, 450_250]));
      const record = { ...server.Table(ROU).areaIDs, memberID: client.member.Profile().memberID, dtAreaBetMoney };
      // The room was entered in layout 7, so only the 4 needs a change. The record is pushed again
      // in the new layout.
      for (const ui of [7, 4] as const) {
        if (ui === 4) await ChangeLayout(client, ROU, ui);
        server.Push(ROU, Protocol.MemberBet, record);
        const sums = room.locator('#betzone-box-no1 .art-stack-sum');
        // With a sum missing, the count of those cut off would be too low to mean anything.
        await expect(sums).toHaveCount(roulette.areas.length);
        const cutOff = await sums.evaluateAll(
          (all) =>
            all.filter((sum) => {
              // The sides are compared with the width of the window this code runs in, which is
              // the room's frame.
              const { left, right } = sum.getBoundingClientRect();
              return left < 0 || right > innerWidth;
            }).length,
        );
        expect(cutOff, `layout ${ui}`).toBe(0);
      }
    });
  });
}

test.describe(() => {
  // The viewport comes after the spread and so replaces the one of the upright screen.
  test.use({ ...screens.upright, viewport: { width: 390, height: 640 } });

  test('on a short phone the counts are picked, and the racetrack scrolls to its far end', async ({ client }) => {
    const room = await Enter(client, 7);
    // The burst's table lies where the racetrack does, and gives way to it.
    const taps = ['changeplaytype', 'btn-friedbet', 'btn-neighbor', 'neighbor_1', 'g2pbm26'];
    for (const id of taps) await room.locator(`#${id}`).tap();
    // With one neighbour on each side, the tap on 26 takes 0 and 3, which lie next to it on the
    // wheel. They are far apart on the table.
    await ExpectStaked(room, '26 0 3');
    await expect(room.locator('#btn-neighbor')).toHaveText('±1');
    await Cancel(room);
    for (const id of ['btn-random', 'random_6']) await room.locator(`#${id}`).tap();
    // Which six are drawn is left to chance, so only their count can be checked.
    await expect(room.locator('.table_item.number.betstatus')).toHaveCount(6);
    await expect(room.locator('.digit-picker.on')).toHaveCount(0);
  });
});

test.describe(() => {
  test.use(screens.upright);

  test('a tap in a number near a line is the number’s, and one on the line is the line’s', async ({ client, page }) => {
    const room = await Enter(client, 7);
    // The box is given in coordinates of the whole page, not of the frame, and the touchscreen
    // takes the same ones.
    const cell = await room.locator('#lightNum17').boundingBox();
    if (!cell) throw new Error('The number is not on show');
    const [x, edge] = [cell.x + cell.width / 2, cell.y + cell.height];
    // Six pixels inside the cell the 17 must still win over the split's spot. The second tap,
    // exactly on the edge that it shares with 20, must go to the split.
    await page.touchscreen.tap(x, edge - 6);
    await ExpectStaked(room, '17');
    await Cancel(room);
    await page.touchscreen.tap(x, edge);
    await ExpectStaked(room, '17_20');
  });
});

test('the arrow keys go about the table, and Tab leaves it', async ({ client, page }) => {
  const room = await Enter(client, 8);
  const Focused = () => room.locator(':focus').getAttribute('id');
  await room.locator('#lightNum0').focus();
  // The entries run in the order written, each from where the last one ended. ArrowDown undoes
  // ArrowUp, and Enter lays a chip without moving the focus.
  const steps = { ArrowRight: 'Num0_2', ArrowUp: 'Num0_2_3', ArrowDown: 'Num0_2', Enter: 'Num0_2' };
  for (const [key, area] of Object.entries(steps)) {
    await page.keyboard.press(key);
    expect(await Focused()).toBe(`light${area}`);
  }
  await ExpectStaked(room, '0_2');
  await page.keyboard.press('Tab');
  // A single Tab leaves the table, whatever its number of spots, and Shift+Tab returns to the spot
  // that was left, not to the first.
  await expect(room.locator('.slot-controls :focus')).toBeVisible();
  await page.keyboard.press('Shift+Tab');
  expect(await Focused()).toBe('lightNum0_2');
  // The button that Tab came in by is no longer on show.
  await room.locator('#changeplaytype').press('Enter');
  await room.locator('#chip_arrow_1').focus();
  await page.keyboard.press('Shift+Tab');
  // The board has been changed since, so the remembered spot is hidden. The focus has to land on a
  // visible one of the second board.
  await expect(room.locator('#betzone-box-no2 :focus')).toBeVisible();
});

test('the wheel scrolls the chips, of which the half chip is none', async ({ client, page }) => {
  const room = await Enter(client, 6);
  const rail = room.locator('#chip_box');
  // The list begins with 05, the half chip. The rail must start at 1, so it has been left out.
  await client.Post('UpdateChipsSetting', { chipsSetting: '05,1,5,10,20,50,100,500,1000,5000,10000' });
  await expect(rail.locator('.chip_item').first()).toHaveAttribute('data-value', '1');
  await rail.hover();
  // An ordinary wheel turns up and down only, while this rail runs sideways, so the turn has to be
  // carried over to scrollLeft.
  await page.mouse.wheel(0, 100);
  await expect.poll(() => rail.evaluate(({ scrollLeft }) => scrollLeft)).toBeGreaterThan(0);
});

test('a resting mouse shows the numbers of a bet only while the table bets', async ({ client, server }) => {
  const room = await Enter(client, 6);
  await room.locator('#lightColumn1').hover();
  const number = room.locator('#lightNum1.covered');
  await expect(number).not.toHaveCSS('box-shadow', 'none');
  // The mouse stays where it is, so the highlight has to vanish because of the stage and not
  // because the pointer left.
  server.Table(ROU).ToStage(Stage.Dealing);
  await expect(number).toHaveCSS('box-shadow', 'none');
});

test('the special bets lay their sets', async ({ client }) => {
  const room = await Enter(client, 6);
  // Each row names the ids to press in turn and the stakes that must result. The rows share one
  // room and depend on their order: only the stakes are cancelled, while the board chosen by
  // changeplaytype stays for the neighbour bet in the next row.
  const sets: [presses: string, areas: string][] = [
    ['attachBetweenRed', '9_12 16_19 18_21 27_30'],
    ['attach_tail_7', '7 17 27'],
    ['changeplaytype g2pbm0', '0 26 32 3 15'],
    ['neighbor_1 g2pbm26', '26 0 3'],
    ['region_orphelins', '1 6 9 14 17 20 31 34'],
    ['btn-lastbet mantissabet-box-m6', '6 16 26 36'],
    ['clickAreaNum5 btn-friedbet clickAreaNum8_11', '4 5 6 7 8 9 10 11 12'],
    ['attachBurst lightNum34 lightNum1', '31 32 34 35 1'],
  ];
  for (const [presses, areas] of sets) {
    for (const id of presses.split(' ')) {
      // A message from the press before may lie over the board, so the next click waits until it
      // has gone.
      await client.Until(() => client.page.locator('#remind_box.on').isHidden());
      await room.locator(`#${id}`).click();
      // These two presses bring up a message. Waiting for it here keeps the check above from
      // passing before it has even appeared.
      if (id === 'btn-friedbet' || id === 'attachBurst') await client.page.locator('#remind_box.on').waitFor();
    }
    await ExpectStaked(room, areas);
    await Cancel(room);
  }
  await room.locator('#attach_random_3').click();
  await expect(room.locator('.table_item.number.betstatus')).toHaveCount(3);
});

test('a special bet is refused out of the betting time, and at a table reserved for others', async ({
  client,
  server,
}) => {
  const room = await Enter(client, 6);
  const table = server.Table(ROU);
  const container = room.locator('#container');
  // The reservation itself gives nothing to wait for here, so the dealer's name is changed in the
  // same message. Once the name is on show, the table is known to be reserved.
  table.Publish(Protocol.TableInfo, { reservedTable: 1, dealerName: 'Reserved' });
  await expect(container).toContainText('Reserved');
  for (const id of ['attachSnakeRoad', 'attach_tail_1', 'attach_random_2', 'changeplaytype', 'g2pbm0']) {
    await room.locator(`#${id}`).click();
  }
  table.Publish(Protocol.TableInfo, { reservedTable: 0, dealerName: 'Open' });
  await expect(container).toContainText('Open');
  // The exact list also covers the loop above: had one of its presses laid a chip, it would show
  // up beside 9, 19 and 29.
  await room.locator('#attach_tail_9').click();
  await ExpectStaked(room, '9 19 29');

  table.ToStage(Stage.Dealing);
  // The chips were laid but not confirmed, and the end of the betting takes them off the board.
  await ExpectStaked(room, '');
  await room.locator('#attachSnakeRoad').click();
  await expect(client.page.locator('#remind_box.on')).toContainText('Open the card, please wait.');
});

test.describe(() => {
  test.use(screens.sideways);

  test('reverse roulette counts only the chips that it lays, down to the last funds', async ({ client }) => {
    const room = await Enter(client, 4, REVERSE);
    const short = room.locator('#status_box.text_6259');
    // These bets are not offered in the reverse game.
    await expect(room.locator('#attachBetweenRed, #btn-blackall, #btn-pataward')).toHaveCount(0);
    // Funds for exactly ten chips. The black diamond lays ten and must go through, so the last
    // chip may use up the balance.
    await SetBalance(client, room, REVERSE, 10 * CHIP);
    await room.locator('#bet_attach_btn').click();
    await room.locator('#attachBlackDiamond').click();
    await ExpectStaked(room, '2 4 6 13 15 22 24 31 33 35');
    await expect(short).toHaveCount(0);

    await Cancel(room);
    await room.locator('#attachSnakeRoad').click();
    await expect(short).toBeVisible();
    // A set that costs more than the funds is refused as a whole, not laid as far as the money
    // goes.
    await ExpectStaked(room, '');
  });
});

test('the statistics follow the slider, and a change of layout leaves one board', async ({ client, server }) => {
  const room = await Enter(client, 6);
  const table = server.Table(ROU);
  // Fourteen results, oldest first. The four 36s stand at the start, so they count in the full
  // list and drop out when only the last ten are taken.
  table.Publish(Protocol.RoadHistory, { liResult: [36, 36, 36, 36, 5, 5, 5, 17, 17, 0, 32, 32, 8, 1] });
  await room.locator('#cardroad_btn').click();
  await client.Until(async () => (await room.locator('#lightNum36 .hot').allTextContents()).join() === '4');
  await room.locator('#recently_rounds_bar').fill('1');
  // In the last ten, 5 came three times, 17 and 32 twice, and 0, 1 and 8 once. Equal counts are
  // ordered by number.
  await expect(room.locator('#hot_points .art-pocket')).toHaveText(['5', '17', '32', '0', '1', '8']);
  // Many numbers did not come at all. Six places are filled with the highest of them, in rising
  // order, and 36 is now one of these.
  await expect(room.locator('#cold_points .art-pocket')).toHaveText(['30', '31', '33', '34', '35', '36']);
  await expect(room.locator('#lightNum36 .cold')).toHaveText('0');
  await room.locator('#cardroadtable_list_btn2').click();
  // Eight of the ten, which is the results other than 0 and 1, lie in the column of 2, 5 and 8.
  await expect(room.locator('#rate_box_row_2')).toHaveText('80%');

  // Goes to the second board first, so that the new layout has something to put back: it must
  // start with one board, the first.
  await room.locator('#changeplaytype').click();
  await client.Post('SetUI', { ui: 8 });
  await client.Until(() => server.Received(Protocol.JoinTable).length > 1);
  await expect(room.locator('.bet_box.on')).toHaveId('betzone-box-no1');
  await expect(room.locator('.table_item')).toHaveCount(157);
  // The choice of ten rounds outlives the change of layout, and so do the marks, six hot and six
  // cold.
  await expect(room.locator('#roundsCount_1')).toHaveText('10');
  await expect(room.locator('.cold_heat_value:visible')).toHaveCount(12);
  await room.locator('#lightNum7').click();
  await expect(room.locator('#lightNum7 .art-stack')).toHaveAttribute('data-amount', String(CHIP));
});

test('the video floats, and a tap on it puts it back', async ({ client, page }) => {
  const room = await Enter(client, 8);
  await room.locator('#videoFloatButton').click();
  await expect(page.locator('#video-container')).toHaveClass(/video_float/);
  await client.HoldClock();
  // The click goes to a point of the page, not to an element, as the floating video lies in the
  // page and outside the room's frame. The point depends on the size of the window and on where
  // the video floats.
  await page.mouse.click(896, 160);
  await expect(page.locator('#video-container')).toHaveClass(/video_drop/);
  await expect(room.locator('#container')).not.toHaveClass(/open_video_player/);
});
