// Golden flower and red black.

import type { FrameLocator } from '@playwright/test';
import { goldenFlower } from '../src/games/goldenFlower';
import { redBlack } from '../src/games/redBlack';
import { Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { expect, test } from './support/fixtures';
import { Tap } from './support/reach';
import { PlayRounds, type Round, TryEntrances } from './support/roomRounds';
import { EnterRoom } from './support/rooms';
import { Listen } from './support/speech';

/**
 * One object serves both TryEntrances and PlayRounds, so a game's entrances and rounds run in the
 * same mode.
 */
const flower = { game: goldenFlower, mode: 'onlygoldenflower' };
const colours = { game: redBlack, mode: 'onlyredblack' };
/**
 * These are text numbers and not ranks: ExpectTypes turns 198 into the class text_198, so their
 * size says nothing about which hand is better.
 */
const [PAIR, STRAIGHT, FLUSH, TWO_THREE_FIVE, THREE_OF_A_KIND] = [198, 6165, 6166, 6497, 6498];

/** The blue side's cards and the red side's, as they are dealt. Clubs are 1 to 13, diamonds from 21, hearts from 41. */
const Dealt = (blue: number[], red: number[]) => blue.flatMap((card, at) => [card, red[at] ?? 0]);

/**
 * Given an array, toHaveClass checks the number of spans and their order too, so the first type
 * belongs to the first hand and a missing name fails. Each string must equal the whole class
 * attribute.
 */
async function ExpectTypes(room: FrameLocator, types: number[]): Promise<void> {
  await expect(room.locator('.hand-name > b > span')).toHaveClass(types.map((id) => `text_${id}`));
}

/** A round with the clips that must be spoken. */
function Spoken(clips: string[], round: Round): Round {
  // Set in AfterBet and read in AtResult, so the wrapper relies on the bet coming before the
  // result.
  let Heard: () => Promise<string[]>;
  return {
    ...round,
    // Stands after the spread and so replaces an AfterBet of the wrapped round. AtResult below
    // differs, as it runs the round's own checks first.
    async AfterBet({ client }) {
      Heard = await Listen(client);
    },
    async AtResult(play) {
      await round.AtResult?.(play);
      // The whole list is compared in order: '0003' must be heard as s_speech_goldenFlower0003
      // with nothing before or after it, and an empty list means that no clip was spoken.
      await expect.poll(Heard).toEqual(clips.map((clip) => `s_speech_goldenFlower${clip}`));
    },
  };
}

TryEntrances(flower);
// No switcher lists red black, and the lobby has it only among the other games.
TryEntrances(colours, { without: ['lobby', 'switcher'] });

test("red black is entered from the lobby's other games", async ({ client }) => {
  await client.Enter({ ui: 6 });
  // The game button is looked up in the outer page, the room entry in the lobby.
  await client.page.locator('#btn_game_item5').click();
  await client.lobby.locator('.roomItem[id*="_122_1_"]').click();
  await expect(client.Frame(redBlack.id).locator(`.room-name > .text_${redBlack.text}`)).toBeVisible();
});

// Dealt alternates the sides, so the first round draws 5, 9, 26, 29, 47, 42: blue gets 5-6-7 and
// red a pair of nines. Four bets cost 200. Dragon returns 98.50, Straight 400 and Pair9Plus, which
// has no row here, the 150 that is left, so the net is 648.5 - 200 = 448.5.
PlayRounds(flower, {
  "dragon's straight beats a pair": Spoken(['0003'], {
    draws: Dealt([5, 26, 47], [9, 29, 42]),
    taps: ['Straight', 'Dragon', 'Flush', 'Pair9Plus'],
    sent: { Dragon: 50, Pair9Plus: 50, Straight: 50, Flush: 50 },
    shown: { '.hand.on #dragon-goal': '7', '.hand:not(.on) #phoenix-goal': '9' },
    lit: ['Dragon', 'Pair9Plus', 'Straight'],
    rows: [
      ['1:0.97', '50.00', '98.50'],
      ['1:7', '50.00', '400.00'],
      ['1:8', '50.00', '0.00'],
    ],
    net: 448.5,
    // The first card drawn and the last one are looked for in their own containers, which catches
    // hands that are swapped or filled in the wrong order.
    async AtResult({ room }) {
      await ExpectTypes(room, [STRAIGHT, PAIR]);
      await expect(room.locator('#miCardContainer2 > .art-card')).toHaveAttribute('data-card', '5');
      await expect(room.locator('#miCardContainer5 > .art-card')).toHaveAttribute('data-card', '42');
      await expect(room.locator('.room-name > .ellipsis')).toContainClass(`text_${goldenFlower.text}`);
    },
    async Afterwards({ room, Tap }) {
      await Tap('#btn_history');
      await expect(room.locator('.hand-cell.on')).toHaveText(['7', '9']);
      // The winner's mark must narrow the two cells to the 7, as both hands are shown but only one
      // won.
      await expect(room.locator('.hand-cell.on.win')).toHaveText('7');
    },
  }),
  "phoenix's 2-3-5 beats three aces, and has no rank": Spoken(['0002'], {
    draws: Dealt([1, 21, 41], [2, 23, 45]),
    taps: ['AnyTriple', 'Phoenix'],
    sent: { Phoenix: 50, AnyTriple: 50 },
    shown: { '#dragon-goal': 'A', '.hand.on #phoenix-goal': '' },
    lit: ['Phoenix'],
    net: -1.5,
    // Dragon's three aces do not pay AnyTriple, because the hand that won is the 2-3-5. Only
    // Phoenix returns money: 98.50 - 100 = -1.5.
    AtResult: ({ room }) => ExpectTypes(room, [THREE_OF_A_KIND, TWO_THREE_FIVE]),
  }),
  'a tie returns the stake in silence': Spoken([], {
    draws: Dealt([13, 28, 44], [33, 48, 4]),
    taps: ['Dragon'],
    sent: { Dragon: 50 },
    shown: { '.hand:not(.on) .hand-name > b': ['K', 'K'] },
    lit: [],
    net: 0,
  }),
});

// Black's pair of kings loses to 2, 7 and queen of hearts. Red returns 98.50 and Luck 200 on
// stakes of 100, a net of 198.5. In the second round A-8-4 beats K-8-4, so Black wins, but Luck
// shows a dash and returns nothing.
PlayRounds(colours, {
  'Luck is paid on the winning flush': {
    draws: Dealt([13, 33, 4], [42, 47, 52]),
    taps: ['Luck', 'Red'],
    sent: { Red: 50, Luck: 50 },
    shown: { '#black-goal': 'K', '.hand.on #red-goal': 'Q' },
    lit: ['Red', 'Luck'],
    rows: [
      ['1:0.97', '50.00', '98.50'],
      ['1:3', '50.00', '200.00'],
    ],
    net: 198.5,
    AtResult: ({ room }) => ExpectTypes(room, [PAIR, FLUSH]),
  },
  'a high card has no odds for Luck': {
    draws: Dealt([1, 28, 44], [33, 48, 4]),
    taps: ['Luck', 'Black'],
    sent: { Black: 50, Luck: 50 },
    shown: { '.hand.on #black-goal': 'A' },
    lit: ['Black'],
    rows: [['–', '50.00', '0.00']],
    net: -1.5,
  },
});

test("the Luck row names the winner's hand whichever area is listed first", async ({ client, server }) => {
  const room = await EnterRoom(client, redBlack.id, colours.mode, 6);
  const table = server.Table(redBlack.id);
  await Tap(room, 'Luck');
  await Tap(room, '#bet_btn');
  await expect(room.locator('#lightLuck .art-stack:not(.pending)')).toBeVisible();

  await client.HoldClock();
  // Keeps the settlement back until the score with the reordered areas has been published, so that
  // the result window is filled from that order.
  const settlement = server.Hold(redBlack.id, Protocol.RoundSettlement);
  // The cards must be fixed before the table moves to the result, which deals them.
  table.FixNext(Dealt([13, 33, 4], [42, 47, 52]));
  table.ToStage(Stage.Result);
  table.Publish(Protocol.RoundScore, { winBetAreaArr: [3, 1] });
  settlement.Release();
  await client.Until(() => room.locator('#settlement_box.on').isVisible());
  await expect(room.locator(`.result-item:has(.text_${FLUSH}) .odds`)).toHaveText('1:3');
});

test('a late tap is refused, and hands have no names while the round has no result', async ({ client, server }) => {
  const room = await EnterRoom(client, goldenFlower.id, flower.mode, 6);
  const table = server.Table(goldenFlower.id);
  // A countdown of one millisecond ends the betting time at once, without a change of stage.
  table.Publish(Protocol.BetCountdown, { timeMillisecond: 1 });
  await expect(room.locator('#waiting-wrapper.on')).toBeVisible();
  await client.HoldClock();
  await room.locator('#lightDragon').click();
  // The clock is held, so the time that the reminder needs has to be run by hand.
  await client.page.clock.runFor(100);
  await expect(client.page.locator('#remind_box')).toContainText('Open the card, please wait.');
  await expect(room.locator('.art-stack')).toHaveCount(0);

  // The road still holds an earlier shoe, with an entry for this round.
  const resultObjArr = Array.from({ length: 99 }, () => ({ result: 2_0807_0409 }));
  // The 99 entries are alike, so a round number up to 99 finds a result here that must not be
  // taken for its own.
  table.Publish(Protocol.RoadHistory, { historyData: { resultObjArr } });
  table.ToStage(Stage.Dealing);
  table.Step();
  // An area has won although the result is -1: the area opens and the cards are shown, but no hand
  // may be named or marked as the winner.
  table.Publish(Protocol.RoundScore, { result: -1, winBetAreaArr: [3] });
  await client.Until(() => room.locator('#lightPair9Plus.opencard').isVisible());
  await expect(room.locator('#opencard-box .art-card').first()).toBeVisible();
  await expect(room.locator('.hand-name > b > *, .hand.on')).toHaveCount(0);
});
