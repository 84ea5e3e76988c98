/*
 * Plays the games in which a banker, zhuang, meets three players, xian1 to xian3. PlayRounds fixes
 * the cards, lays the bets and compares what is sent, shown, lit and paid, while ExpectMarks reads
 * which hands won or tied. The single tests after the rounds drive the demo server by hand,
 * holding, refusing or pushing messages to reach states that a normal round passes too quickly or
 * not at all. They cover missing results, deposits, late taps and chips.
 */
import type { FrameLocator } from '@playwright/test';
import { niuNiu } from '../src/games/niuNiu';
import { paiGow } from '../src/games/paiGow';
import { samGong } from '../src/games/samGong';
import { OpenedTiles, thisBar } from '../src/games/thisBar';
import { Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { expect, screens, test } from './support/fixtures';
import { Tap } from './support/reach';
import { PlayRounds, TryEntrances } from './support/roomRounds';
import { EnterRoom } from './support/rooms';

const niu = { game: niuNiu, mode: 'onlyniuniu' };
const sam = { game: samGong, mode: 'onlysamgong' };
const pai = { game: paiGow, mode: 'onlypaigow' };
const bar = { game: thisBar, mode: 'onlythisbar' };

/**
 * Finds the labels of all hands with the banker's first, so a list compared with it has four
 * entries. An empty string stands for a hand whose label is a text class and not a figure.
 */
const labels = '.hand-name > b';

/** Each hand's name and mark, such as "xian1 won". */
async function ExpectMarks(room: FrameLocator, marks: string[]): Promise<void> {
  // Runs in the browser and can use nothing but its argument. The outcome is taken from the second
  // class, so the mark's own class has to stay first in the markup.
  const Read = (all: Element[]) =>
    all.map((mark) => `${mark.closest<HTMLElement>('.hand')?.dataset.hand} ${mark.classList[1]}`);
  // Losing hands are not matched, so the list also proves that no other hand won or tied.
  await expect.poll(() => room.locator('.hand-mark:is(.won, .tied)').evaluateAll(Read)).toEqual(marks);
}

TryEntrances(niu);
TryEntrances(sam);
// Only the classic switcher lists it.
TryEntrances(pai, { ui: 3 });
TryEntrances(bar, { without: ['lobby', 'switcher'] });

// The draws are grouped by hand, banker first, five cards each. In the first round the banker has
// 4 against 2, a hand of tens and faces, and 7. Player2double gains 142.50 and Player3equal 47.50,
// while Player1double loses 50: 140 in all.
PlayRounds(niu, {
  'a double bet is paid by its own hand': {
    draws: [...[10, 11, 12, 1, 3], ...[30, 31, 32, 21, 41], ...[50, 51, 52, 53, 13], ...[70, 71, 72, 63, 64]],
    taps: ['Player3equal', 'Player2double', 'Player1double'],
    sent: { Player1double: 50, Player2double: 50, Player3equal: 50 },
    // Each double bet of 50 ties up 200 more, four times its stake, and the equal bet ties up
    // nothing.
    AfterBet: ({ room }) => expect(room.locator('#depositNum')).toHaveText('400'),
    shown: { [labels]: ['4', '2', '', '7'], '#xian2-total .text_6385': '' },
    lit: ['Player2equal', 'Player2double', 'Player3equal', 'Player3double'],
    rows: [
      ['1:1', '50.00', '0.00'],
      ['1:2.85', '50.00', '192.50'],
      ['1:0.95', '50.00', '97.50'],
    ],
    net: 140,
    AtResult: ({ room }) => ExpectMarks(room, ['xian2 won', 'xian3 won']),
  },
  "and lost by the banker's": {
    draws: [...[11, 12, 13, 31, 32], ...[1, 21, 22, 42, 9], ...[50, 51, 52, 53, 33], ...[70, 71, 72, 63, 64]],
    taps: ['Player1double'],
    sent: { Player1double: 50 },
    shown: { '#zhuang-total .text_682, #xian1-total .text_6460': ['', ''] },
    lit: [],
    rows: [['1:5', '50.00', '-200.00']],
    net: -250,
    AtResult: ({ room }) => ExpectMarks(room, ['zhuang won']),
  },
});

// Banker and xian3 both have 7, so that pair ties. The two pair bets show different odds:
// Zhuangpair stands at 1:1 and loses, while xian2 loses to the banker and is still paid 1:4 for
// its A-5-9 of hearts. The gains are 800, 200 and 400, less the 50 lost on Zhuangpair, which makes
// 1350.
PlayRounds(sam, {
  'a pair bet is paid by the hand that is made': {
    draws: [...[12, 23, 44], ...[11, 32, 53], ...[41, 45, 49], ...[13, 22, 65]],
    taps: ['Player3tie', 'Player2pair', 'Player1samgong', 'Zhuangpair'],
    sent: { Zhuangpair: 50, Player1samgong: 50, Player2pair: 50, Player3tie: 50 },
    shown: { [labels]: ['7', '', '5', '7'], '#xian1-total .text_27': '' },
    lit: ['Player1win', 'Player1samgong', 'Player2lose', 'Player2pair', 'Player3tie'],
    rows: [
      ['1:1', '50.00', '0.00'],
      ['1:16', '50.00', '850.00'],
      ['1:4', '50.00', '250.00'],
      ['1:8', '50.00', '450.00'],
    ],
    net: 1350,
    AtResult: ({ room }) => ExpectMarks(room, ['xian1 won', 'xian3 tied']),
  },
});

// All three players lose, so Player2lose returns 96.50 and Player1win nothing: 96.50 - 100 = -3.5.
PlayRounds(pai, {
  'a round that the banker sweeps is settled too': {
    draws: [61, 63, 22, 42, 25, 4, 29, 64],
    taps: ['Player1win', 'Player2lose'],
    sent: { Player1win: 50, Player2lose: 50 },
    shown: { [labels]: ['', '', '9', '3'], '#zhuang-total .text_6187, #xian1-total .text_6186': ['', ''] },
    lit: ['Player1lose', 'Player2lose', 'Player3lose'],
    rows: [['1:0.93', '50.00', '96.50']],
    net: -3.5,
    async Afterwards({ client, room }) {
      // The banker's tiles lead the last two rounds.
      await client.Until(() => room.locator('.tile-hand').first().locator('[data-tile="61"]').isVisible());
    },
    AtResult: ({ room }) => ExpectMarks(room, ['zhuang won']),
  },
});

// Each hand has two tiles. Banker and xian2 both hold an 8 and a 2 and tie, xian1 has a pair of
// nines, and xian3's 17 and 4 make 4.5. The gains are 3000 for the pair and 300 for the tie, less
// the 50 on Player3Win: 3250.
PlayRounds(bar, {
  'a pair beats the 2-8 hand, which another ties': {
    draws: [...[8, 2], ...[9, 29], ...[28, 22], ...[17, 4]],
    taps: ['Player3Win', 'Player2Tie', 'Player1Pair'],
    sent: { Player1Pair: 50, Player2Tie: 50, Player3Win: 50 },
    shown: { '#zhuang-total .text_6173, #xian1-total .text_6207': ['', ''] },
    lit: ['Player1Win', 'Player1Pair', 'Player2Tie', 'Player3Lose'],
    rows: [
      ['1:6', '50.00', '350.00'],
      ['1:60', '50.00', '3,050.00'],
    ],
    net: 3250,
    async Afterwards({ client, room, table, Tap }) {
      await Tap('#openedCardBtn');
      // The expected number comes from the game's own function applied to the server's history, so
      // tiles opened in earlier rounds are counted as well.
      const out = OpenedTiles(table.FullData().historyData).length;
      await client.Until(async () => (await room.locator('.point.on').count()) === out);
      // This round alone opened two nines, 9 and 29. Earlier rounds may have opened more, hence no
      // exact number.
      expect(await room.locator('#point_9 .point.on').count()).toBeGreaterThanOrEqual(2);
    },
    async AtResult({ room, client }) {
      await ExpectMarks(room, ['xian1 won', 'xian2 tied']);
      const half = room.locator('#xian3-total');
      // The desktop writes the half point as a figure, the other screens as a text class.
      await (client.screen === 'desktop'
        ? expect(half).toHaveText('4.5')
        : expect(half.locator('.text_6280')).toBeVisible());
    },
  },
});

test('niu niu: without a result the amounts have no odds, and a hand short of a card has no label', async ({
  client,
  server,
}) => {
  const room = await EnterRoom(client, niuNiu.id, niu.mode, 3);
  const table = server.Table(niuNiu.id);
  for (const target of ['Player1equal', 'Player1double', '#bet_btn']) await Tap(room, target);
  // Only the double bet adds to the deposit: 4 x 50 = 200.
  await expect(room.locator('#depositNum')).toHaveText('200');
  await client.HoldClock();
  table.ToStage(Stage.Result);
  // Comes after the result stage, when the hands are dealt, and takes one card back. Only xian1
  // loses its label below, xian2 keeps its own.
  server.Push(niuNiu.id, Protocol.DealCard, { ...table.ids, cardArea: 12, cardID: -1 });
  server.Push(niuNiu.id, Protocol.RoundScore, { ...table.ids, result: -1 });
  await client.Until(() => room.locator('#settlement_box.on').isVisible());
  await expect(room.locator('.result-item .odds')).toHaveText(['', '']);
  await expect(room.locator('.result-item .amount')).toHaveText(['50.00', '50.00']);
  await expect(room.locator('#xian1-total')).toBeHidden();
  await expect(room.locator('#xian2-total')).toBeVisible();
});

test.describe(() => {
  // Holds for both tests in this block and gives them a touch screen, which tap() needs.
  test.use(screens.upright);

  test('niu niu, layout 1: the odds window opens on its bet, and the deposit goes with its round', async ({
    client,
    server,
  }) => {
    const room = await EnterRoom(client, niuNiu.id, niu.mode, 1);
    // Matches two cells, one for each set of odds, so both are compared at once. The double odds
    // are five times the equal ones: 5 x 0.95 = 4.75 and 5 x 1 = 5.
    const firstOdds = room.locator('#odds_box tr:nth-of-type(2) td:last-child');
    await Tap(room, '#doubleOddsBtn');
    await expect(firstOdds).toHaveText(['1:4.75', '1:5']);
    await room.locator('#equalSwitch').tap();
    await expect(firstOdds).toHaveText(['1:0.95', '1:1']);
    await room.locator('#odds_close_btn').tap();

    for (const target of ['Player2double', '#bet_btn']) await Tap(room, target);
    await expect(room.locator('#depositNum')).toHaveText('200');
    await expect(room.locator('#btn-repeat')).toBeHidden();
    // The next round begins without a settlement, and the deposit of the old one must not stay
    // behind.
    server.Table(niuNiu.id).ToBetting();
    await expect(room.locator('#depositNum')).toBeHidden();
  });

  test('niu niu, layout 4: only recorded bets tie up a deposit, a late tap is told, and the hands open early', async ({
    client,
    server,
    page,
  }) => {
    const room = await EnterRoom(client, niuNiu.id, niu.mode, 4);
    const table = server.Table(niuNiu.id);
    const deposit = room.locator('#depositNum');
    const stack = room.locator('#lightPlayer1double .art-stack');
    const Bet = async () => {
      for (const target of ['Player1double', '#bet_btn']) await Tap(room, target);
    };
    // Refuses the next bet only, as the second one below is accepted.
    server.Refuse(niuNiu.id, Protocol.PlaceBet);
    await Bet();
    await expect(stack).toHaveCount(0);
    await expect(deposit).toBeHidden();
    await client.Post('HideMessage');

    // Both messages that could record the bet are kept back, so the server has it while the client
    // still waits.
    const hold = server.Hold(niuNiu.id, Protocol.PlaceBet, Protocol.MemberBet);
    await Bet();
    // Once MemberBet is among the held messages the server has dealt with the bet, so a hidden
    // deposit now means that the client waits for the answer.
    await expect.poll(() => hold.protocols).toContain(Protocol.MemberBet);
    await expect(deposit).toBeHidden();
    await client.HoldClock();
    // The answer comes when the time is over.
    table.Publish(Protocol.BetCountdown, { timeMillisecond: 1 });
    await client.Until(() => room.locator('#waiting-wrapper').isVisible());
    // The end of the betting time must not sweep away chips whose answer is still on its way.
    await expect(stack).toHaveClass(/pending/);
    hold.Release();
    await client.Until(async () => (await deposit.textContent()) === '200');

    await room.locator('#lightPlayer1double').tap();
    await client.Until(() => page.locator('#remind_box .text_multi_bets_closed').isVisible());
    // The late tap adds nothing: the stack keeps the recorded 50.
    await expect(stack).toHaveAttribute('data-amount', '50');

    table.ToStage(Stage.Dealing);
    await client.Until(() => room.locator('#opencard-box.on').isVisible());
    // The window is already open while the server has dealt to area 0 alone.
    expect(Object.keys(table.FullData().dtCard ?? {})).toEqual(['0']);
  });
});

test('this bar: the half chip is marked, drawn and laid as itself, and Repeat waits for the dice', async ({
  client,
  server,
}) => {
  const room = await EnterRoom(client, thisBar.id, bar.mode, 6);
  const table = server.Table(thisBar.id);
  // The setting writes the half chip as 05, while the chip box and the bet use 0.5.
  await client.Post('UpdateChipsSetting', { chipsSetting: '05,1,5,10,20' });
  const Chip = (figure: string) => room.locator(`#chip_box [data-figure="${figure}"]`);
  await Chip('10').click();
  await room.locator('#attachPlayer2Tie').click();
  await expect(room.locator('#lightPlayer2Tie .art-stack')).toHaveAttribute('data-amount', '10');
  await Chip('0.5').click();
  await expect(room.locator('#chip_box .on [data-figure]')).toHaveAttribute('data-figure', '0.5');
  await expect(Chip('0.5')).not.toHaveClass(/chip_b_05/);
  for (const target of ['Player2Tie', '#bet_btn']) await Tap(room, target);
  await expect(room.locator('#lightPlayer2Tie .recorded .art-chip[data-figure="0.5"]')).toBeAttached();
  // The two chips go out as separate entries in the order they were laid, 10 and then 0.5, and not
  // as one sum of 10.5.
  expect(server.Received(Protocol.PlaceBet)).toMatchObject([{ betArr: [{ addBetMoney: 10 }, { addBetMoney: 0.5 }] }]);

  const repeat = room.locator('#btn-repeat');
  await expect(repeat).toBeEnabled();
  // An ID of -1 in this area stands for a die without a result, which blocks Repeat. The push with
  // 4 gives it one and frees the button, with the stage unchanged.
  server.Push(thisBar.id, Protocol.DealCard, { ...table.ids, cardArea: 3, cardID: -1 });
  await expect(repeat).toBeDisabled();
  server.Push(thisBar.id, Protocol.DealCard, { ...table.ids, cardArea: 3, cardID: 4 });
  await expect(repeat).toBeEnabled();
});
