// Bets against a server that answers late, out of turn, curtly or not at all.

import type { FrameLocator } from '@playwright/test';
import { Envelope } from '../src/common/frames';
import { baccarat } from '../src/games/baccarat';
import type { ToTop } from '../src/protocol/frameMessages';
import { CHAT, LOBBY, Stage } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { Client } from './support/Client';
import { expect, test } from './support/fixtures';
import { ChangeLayout, EnterRoom, JoinTable as GoToTable } from './support/rooms';

const BAC = 101;
const { PlaceBet, MemberBet, BalanceUpdate, JoinTable, ServerMessage } = Protocol;

/**
 * Finds the chips drawn on an area. The class `pending` marks those not booked yet, sent or not,
 * and `data-amount` holds their sum.
 */
const Stack = (room: FrameLocator, area: string) => room.locator(`#${area} .art-stack`);
const Said = ({ page }: Client, words: string) => expect(page.locator('#remind_box')).toContainText(words);

/** A countdown that no slow machine outlasts. */
function LongCountdown({ server }: Client, groupID: number): void {
  const { ids } = server.Table(BAC, groupID);
  // The client hears of a table by the game's socket and by the lobby's, so both are told the same
  // 900 seconds.
  for (const socket of [BAC, LOBBY]) server.Push(socket, Protocol.BetCountdown, { ...ids, timeMillisecond: 900_000 });
}

/** The page's clock creeps, so that no message goes and no socket comes back before the test has looked. */
async function Slowly(client: Client, Act: () => Promise<void>): Promise<void> {
  await client.HoldClock();
  await Act();
  await client.page.clock.resume();
}

async function Press(client: Client, room: FrameLocator, ...ids: string[]): Promise<void> {
  for (const id of ids) {
    await room.locator(`#${id}`).click();
    // With the clock held, the page's timers stand still, so each click gets 50 ms of page time in
    // which to take effect before the next.
    await client.page.clock.runFor(50);
  }
}

async function Bet(client: Client, room: FrameLocator, area: string): Promise<void> {
  // Counts from what the server has received so far, so a test can bet repeatedly. The wait ends
  // when the bet arrives, not when it is answered, which lets it work with held and ignored
  // answers.
  const before = client.server.Received(PlaceBet).length;
  await Press(client, room, area, 'bet_btn');
  await expect.poll(() => client.server.Received(PlaceBet).length).toBe(before + 1);
}

test('a bet on its way cannot be cancelled, and holds the commission mode, but no money that other tables need', async ({
  client,
  server,
  page,
}) => {
  // Leaves the member 10,000 cents, that is 100. Banker takes 50 in the room, and the other 50
  // must still be free at table 2, so the bet on its way may be counted only once.
  client.member.Move('tip', 10_000 - client.member.available);
  const room = await EnterRoom(client, BAC, undefined, 6);
  await room.locator('#change_game_btn, #btn-changetable').click();
  const Quick = (part: string) => page.locator(`.switcher.on [id^="changeTableItem_101_2_"][id$="_${part}"]`);
  server.Table(BAC, 2).ToBetting();
  LongCountdown(client, 2);
  await Quick('bet').click();

  await Slowly(client, async () => {
    // Holds back the answers on the game's socket, while the lobby's socket goes on delivering.
    const hold = server.Hold(BAC);
    await Bet(client, room, 'Banker');
    await expect(room.locator('#cancel_btn')).toBeDisabled();
    // The new balance has come by the lobby's socket already.
    await Quick('quickPlayer').click();
    await expect(Quick('quickPlayer').locator('.art-stack')).toHaveAttribute('data-amount', '50');
    // A press on the commission switch while the bet is unanswered must be met with a message
    // instead of a change of mode.
    await Press(client, room, 'free_btn');
    await Said(client, 'Has been bet');
    // The two answers about the bet go through first, then whatever else was held.
    hold.Pass(MemberBet, PlaceBet);
    hold.Release();
  });
  await expect(Stack(room, 'Banker')).not.toHaveClass(/pending/);
  await expect(Stack(room, 'Banker')).toHaveAttribute('data-amount', '50');
  // The chips at table 2 were laid but not confirmed, so the room's bet is the only one sent.
  expect(server.Received(PlaceBet)).toHaveLength(1);
});

test('a room outlives a bare refusal and a late one, and in silence it keeps the bet and takes no other', async ({
  client,
  server,
}) => {
  const room = await EnterRoom(client, BAC, 'onlybac', 6);
  const table = server.Table(BAC);
  // This refusal carries no data that says which bet it means; the one bet on its way must be
  // taken back.
  server.Refuse(BAC, PlaceBet);
  await Bet(client, room, 'Banker');
  await expect(Stack(room, 'Banker')).toHaveCount(0);

  const refusal = server.Hold(BAC, PlaceBet);
  // The refusal of the second bet is kept until a new round has begun and a third bet is waiting.
  // Its serial number 2 then tells the room that it does not concern the third.
  server.Refuse(BAC, PlaceBet, { betSerialNumber: 2 });
  await Bet(client, room, 'Banker');
  table.ToStage(Stage.Result);
  table.ToBetting();
  await expect(Stack(room, 'Banker')).toHaveCount(0);
  // Waits until the room shows the new round, so that the next bet belongs to it.
  await expect(room.locator('#gameRound')).toHaveText(String(table.round.gameNoRound));
  await Slowly(client, async () => {
    // Covers this one bet only; the bet on Tie further down is answered again.
    server.Ignore(BAC, PlaceBet);
    await Bet(client, room, 'Player');
    refusal.Release();
    server.Push(BAC, ServerMessage, { msgID: 1002 });
    await Said(client, 'Betting failed.');
    await expect(Stack(room, 'Player')).toHaveClass(/pending/);
  });
  // Ten seconds pass without an answer. The bet may not be dropped, since the server might have
  // booked it, and a further press may not raise it above 50.
  await client.Skip(10_000);
  await Press(client, room, 'Player');
  await expect(room.locator('#bet_btn')).toBeDisabled();
  await expect(Stack(room, 'Player')).toHaveAttribute('data-amount', '50');
  // The next round ends the wait. The room cannot know what became of the bet, so it asks the
  // player to check and clears the board.
  table.ToStage(Stage.Result);
  table.ToBetting();
  await Said(client, 'Please check your bet.');
  await expect(Stack(room, 'Player')).toHaveCount(0);

  const answers = server.Hold(BAC, PlaceBet, MemberBet);
  await Bet(client, room, 'Tie');
  await client.Skip(10_000);
  answers.Release();
  await expect(Stack(room, 'Tie')).not.toHaveClass(/pending/);
  await expect(Stack(room, 'Tie')).toHaveAttribute('data-amount', '50');
  // Banker twice, both refused, then Player, which got no answer, and Tie, answered late. None was
  // sent a second time.
  expect(server.Received(PlaceBet)).toHaveLength(4);

  const betArea = baccarat.betAreaStrToInt.Banker ?? 0;
  // The board holds 100 on Banker and 50 on Player when the bet goes out, but the server books
  // just 50 on Banker. The room must show what was booked, not what was sent.
  server.BookOnly(BAC, { betArea, addBetMoney: 50 });
  await Press(client, room, 'Banker', 'Player');
  await Bet(client, room, 'Banker');
  await expect(Stack(room, 'Player')).toHaveCount(0);
  await expect(Stack(room, 'Banker')).toHaveAttribute('data-amount', '50');
  server.GiveBack(client.member, table, [betArea]);
  await expect(Stack(room, 'Banker')).toHaveCount(0);
  // With a chip of 20 the new stack must read 20; 70 would mean that the returned 50 was still
  // counted.
  await room.locator('#chip_box [data-value="20"]').click();
  await Bet(client, room, 'Banker');
  await expect(Stack(room, 'Banker')).not.toHaveClass(/pending/);
  await expect(Stack(room, 'Banker')).toHaveAttribute('data-amount', '20');
});

test('no chip is taken or sent while a join waits, and the chosen chip outlives a change of layout', async ({
  client,
  server,
}) => {
  const room = await EnterRoom(client, BAC, 'onlybac', 6);
  server.Table(BAC, 2).ToBetting();
  await room.locator('#chip_box [data-value="10"]').click();
  await Press(client, room, 'Banker');
  // Without the answer the join stays open. The chip laid for the old table must go at once, and
  // until the new table is known no press may lay another.
  const hold = server.Hold(BAC);
  await client.Post('SendToServer', { gameID: BAC, protocol: JoinTable, data: { groupID: 2 } });
  await expect(Stack(room, 'Banker')).toHaveCount(0);
  await Press(client, room, 'Player');
  await expect(room.locator('#bet_btn')).toBeDisabled();
  hold.Release();
  await expect(room.locator('#container')).toHaveAttribute('data-group', '2');

  await client.Post('SetUI', { ui: 8 });
  // One join came from entering the room, one from the move to table 2, and one from the change of
  // layout.
  await expect.poll(() => server.Received(JoinTable).length).toBe(3);
  // Whatever the join has brought is heard before this.
  server.Push(BAC, BalanceUpdate, { memberID: client.member.memberID, balance: 777 });
  await expect(client.page.getByText('777.00').first()).toBeVisible();
  await expect(room.locator('#chip_box .on')).toHaveAttribute('data-value', '10');
  await Press(client, room, 'Player');
  await expect(Stack(room, 'Player')).toHaveAttribute('data-amount', '10');

  // The room has yet to hear of this join, however long its next frame takes.
  server.Hold(BAC);
  const join = Envelope<ToTop>('SendToServer', { gameID: BAC, protocol: JoinTable, data: { groupID: 1 } });
  // Swallows the `JoinSent` message in the room, then posts the join and presses the bet button in
  // the same turn. The room still believes that it may bet, so the page around it, which hears of
  // the join first, has to turn the bet down.
  await room.locator('#bet_btn').evaluate((button: HTMLElement, message: unknown) => {
    // Keeps the real function, bound to its window, before the property is replaced; every other
    // message still goes through it.
    const Hear = postMessage.bind(window) as (message: { message: string }, origin: string) => void;
    Object.assign(window, {
      postMessage: (...post: Parameters<typeof Hear>) => post[0].message !== 'JoinSent' && Hear(...post),
    });
    parent.postMessage(message);
    button.click();
  }, join);
  await Said(client, 'Betting failed');
  expect(server.Received(PlaceBet)).toEqual([]);
});

test('a rejoin before the score lights no winner of the round before, and a tip is not kept for a socket that is down', async ({
  client,
  server,
}) => {
  const room = await EnterRoom(client, BAC, 'onlybac', 6);
  const table = server.Table(BAC);
  const lit = room.locator('#table_box .opencard');
  table.ToStage(Stage.Result);
  await client.Until(async () => (await lit.count()) > 0);
  table.ToBetting();
  await expect(lit).toHaveCount(0);
  // Announces the result stage without a score. The room still has to light nothing, as the winner
  // it knows belongs to the round before.
  server.Push(BAC, JoinTable, { bOk: 1, ...table.areaIDs, gameStage: Stage.Result });
  // Waits for the stage to arrive, because zero lit areas would also be true before the message
  // was heard.
  await expect(room.locator('#container')).toHaveAttribute('data-stage', String(Stage.Result));
  await expect(lit).toHaveCount(0);

  await room.locator('#btn-pataward').click();
  await room.locator('#patawardopen-box-money-50').click();
  await Slowly(client, async () => {
    // The socket goes down after the tip is chosen and before it is confirmed. The 200 ms let the
    // page notice the loss while the connection is still away.
    server.DropSocket(BAC);
    await expect.poll(() => server.Sockets(BAC)).toEqual([]);
    await client.page.clock.runFor(200);
    await client.page.locator('#remind_box.on .btn-type1').press('Enter');
    await expect(client.page.getByRole('alertdialog', { name: 'Your tip was not sent.' })).toBeVisible();
  });
  // The second join shows that the socket is back, so a tip kept for later would have had its
  // chance to go out.
  await client.Until(() => server.Received(JoinTable).length === 2);
  expect(server.Received(Protocol.DealerTip)).toEqual([]);
});

test('a bet that the casino is slow to book outlives a visit to the lobby and another layout, and is staked once', async ({
  client,
  server,
  page,
}) => {
  const room = await EnterRoom(client, BAC, undefined, 6);
  const table = server.Table(BAC);
  LongCountdown(client, 1);
  // The server receives the bet but says nothing, so the bet stays open until the test books it by
  // hand below.
  server.Ignore(BAC, PlaceBet);
  await Bet(client, room, 'Banker');
  // Used after the visit to the lobby and again after the change of layout. The presses must leave
  // 50 on Banker and nothing on Player, and no message box may open.
  const IsWaiting = async () => {
    await expect(Stack(room, 'Banker')).toHaveClass(/pending/);
    await Press(client, room, 'Banker', 'Player');
    await expect(Stack(room, 'Banker')).toHaveAttribute('data-amount', '50');
    await expect(Stack(room, 'Player')).toHaveCount(0);
    await expect(page.locator('#remind_box.on')).toHaveCount(0);
  };
  await client.Post('ChangeIFrame', { gameID: LOBBY });
  await expect(room.locator('#container')).toBeHidden();
  await expect(Stack(room, 'Banker')).toHaveAttribute('data-amount', '50');
  await GoToTable(client, BAC);
  await IsWaiting();
  await ChangeLayout(client, BAC, 8);
  await IsWaiting();

  const [area] = baccarat.areas.filter(({ name }) => name === 'Banker');
  if (!area) throw new Error('No such area');
  // Books what the ignored bet had asked for, 5,000 cents or 50, and then sends the yes and the
  // member's bets. The stack must stay at 50, not be doubled, and the client must not have sent
  // the bet again.
  table.Bet(client.member, [{ area, cents: 5000 }], 0);
  server.Push(BAC, PlaceBet, { bOk: 1, ...table.ids });
  table.PublishBets(client.member);
  await expect(Stack(room, 'Banker')).not.toHaveClass(/pending/);
  await expect(Stack(room, 'Banker')).toHaveAttribute('data-amount', '50');
  expect(server.Received(PlaceBet)).toHaveLength(1);
});

test('a tip is taken from its room’s balance once, and a booked bet stays drawn under any area, also in a room that is left', async ({
  client,
  server,
  page,
}) => {
  // Leaves 100, of which the tip takes 50.
  client.member.Move('tip', 10_000 - client.member.available);
  const room = await EnterRoom(client, BAC, undefined, 6);
  const { ids } = server.Table(BAC);
  const { memberID } = client.member;
  LongCountdown(client, 1);
  await room.locator('#btn-pataward').click();
  await room.locator('#patawardopen-box-money-50').click();
  await Slowly(client, async () => {
    // The balance comes before the tip's yes.
    const yes = server.Hold(BAC, Protocol.DealerTip);
    await page.locator('#remind_box.on .btn-type1').press('Enter');
    await expect.poll(() => yes.protocols.length).toBe(1);
    await expect(page.getByText('50.00').first()).toBeAttached();
    // The new balance of 50 is already known while the yes is still held. If the room took off the
    // tip a second time, nothing would be left for this chip of 50.
    await Press(client, room, 'Tie');
    await expect(Stack(room, 'Tie')).toHaveAttribute('data-amount', '50');
    await Press(client, room, 'cancel_btn');
    yes.Release();
  });
  await room.locator('#change_game_btn, #btn-changetable').click();
  const Quick = (part: string) => page.locator(`.switcher.on [id^="changeTableItem_101_1_"][id$="_${part}"]`);
  await Quick('bet').click();

  // The request gets no answer, so the pushed bets below are the first the client hears of the
  // booking.
  server.Ignore(BAC, PlaceBet);
  await Quick('quickBanker').click();
  await Quick('confirm').click();
  await expect.poll(() => server.Received(PlaceBet).length).toBe(1);
  const stakes = { dtAreaBetMoney: { 1: 50 }, dtAreaBetMoneyArr: { 1: [50] } };
  // `areaID` comes after the spread and replaces the table's own. Both the cell and the room must
  // still accept the 50 as booked.
  server.Push(BAC, MemberBet, { ...ids, areaID: 77, memberID, ...stakes });
  for (const stack of [Quick('quickBanker').locator('.art-stack'), Stack(room, 'Banker')]) {
    await expect(stack).not.toHaveClass(/pending/);
    await expect(stack).toHaveAttribute('data-amount', '50');
  }

  // This chip is laid but not sent, so it must go when the room is left, while the booked 50 on
  // Banker stays.
  await Press(client, room, 'Tie');
  await expect(Stack(room, 'Tie')).toHaveCount(1);
  await client.Post('ChangeIFrame', { gameID: LOBBY });
  await expect(Stack(room, 'Tie')).toHaveCount(0);
  await expect(Stack(room, 'Banker')).toHaveAttribute('data-amount', '50');
});

test('the price of a poker call is kept from further antes, and from no other bet', async ({
  client,
  server,
  page,
}) => {
  const POKER = 117;
  // Leaves 150. After an ante of 50 the remaining 100 would pay for another chip, but it is kept
  // for the call, so a second ante is refused. A baccarat bet of 50 may still draw on it.
  client.member.Move('tip', 15_000 - client.member.available);
  const room = await EnterRoom(client, POKER, undefined, 6);
  await room.locator('#change_game_btn, #btn-changetable').click();
  await page.locator('.switcher.on #game_btn_all').click();
  const Quick = (part: string) => page.locator(`.switcher.on [id^="changeTableItem_101_1_"][id$="_${part}"]`);
  server.Table(BAC).ToBetting();
  LongCountdown(client, 1);
  server.Table(POKER).Publish(Protocol.BetCountdown, { timeMillisecond: 900_000 });
  await Quick('bet').click();
  await Bet(client, room, 'lightStage_1');
  await expect(room.locator('#myTotalBet')).toHaveText('50');
  await Press(client, room, 'lightStage_1');
  await Said(client, 'Insufficient balance.');
  await Quick('quickBanker').click();
  await Quick('confirm').click();
  await expect.poll(() => server.Received(PlaceBet, BAC)).toHaveLength(1);

  await client.Post('ChangeIFrame', { gameID: LOBBY });
  await expect(room.locator('#container')).toBeHidden();
  // The ante is booked, so it stays drawn although the room is hidden.
  await expect(Stack(room, 'lightStage_1')).toHaveAttribute('data-amount', '50');
});

test('chips that were not sent tie up nothing at other tables and no tip, and go out until the cards come', async ({
  client,
  server,
  page,
}) => {
  client.member.Move('tip', 10_000 - client.member.available);
  const room = await EnterRoom(client, BAC, undefined, 6);
  const table = server.Table(BAC);
  await room.locator('#change_game_btn, #btn-changetable').click();
  const Quick = (part: string) => page.locator(`.switcher.on [id^="changeTableItem_101_2_"][id$="_${part}"]`);
  server.Table(BAC, 2).ToBetting();
  LongCountdown(client, 2);
  await Quick('bet').click();
  // Two presses lay the whole 100 at table 2. As nothing has been sent, a chip of 50 in the room
  // and a tip of 50 must be possible as well.
  for (const _ of [1, 2]) await Quick('quickBanker').click();
  await expect(Quick('quickBanker').locator('.art-stack')).toHaveAttribute('data-amount', '100');
  await Press(client, room, 'Banker', 'btn-pataward', 'patawardopen-box-money-50');
  await page.locator('#remind_box.on .btn-type1').press('Enter');
  await expect.poll(() => client.member.balance).toBe(50);

  // One millisecond ends the betting time at once. The cards have not come yet, so the chip in the
  // room must still go out and use up the 50 that the tip left.
  for (const socket of [BAC, LOBBY]) server.Push(socket, Protocol.BetCountdown, { ...table.ids, timeMillisecond: 1 });
  await expect(room.locator('#waiting-wrapper')).toBeVisible();
  await Press(client, room, 'bet_btn');
  await expect(Stack(room, 'Banker')).not.toHaveClass(/pending/);
  expect(client.member.balance).toBe(0);
  // The 100 laid here is checked again when it is sent. Nothing is left by now, so it must be
  // refused.
  await Quick('confirm').click();
  await Said(client, 'Insufficient balance.');
  expect(client.member.balance).toBe(0);
});

test('a cell keeps its chips through a new table list and a new login, and gives up a bet that went down with its socket', async ({
  client,
  server,
  page,
}) => {
  const { lobby } = client;
  await client.Enter({ ui: 8 });
  await page.locator('#btn_game_item6').click();
  // A socket with a member is one that has logged in, which has to happen before the cell can bet.
  await expect.poll(() => server.Sockets(BAC).some(({ member }) => member)).toBe(true);
  const id = (part: string) => `groupMultiple_101_1_${part}`;
  const stack = Stack(lobby, id('lightBanker'));
  server.Table(BAC).ToBetting();
  LongCountdown(client, 1);
  // Three digits show that the cell has taken over the long countdown.
  await expect(lobby.locator(`#${id('countdown')}`)).toHaveText(/^\d{3}$/);
  await Press(client, lobby, id('lightBanker'));
  const chatJoins = server.Received(Protocol.JoinChatRoom, CHAT).length;
  const { ids } = server.Table(BAC, 2);
  // The new list names only table 2, whose cell must go. Table 1 is not mentioned and must keep
  // its cell and its chips.
  server.Push(LOBBY, Protocol.GetTableList, { gameArr: [{ ...ids, tableStatus: 0 }] });
  await expect(lobby.locator('#groupMultiple_101_2')).toHaveCount(0);
  server.DropSocket(LOBBY);
  await client.Until(() => server.Received(Protocol.LoginBySid, LOBBY).length === 2);
  // Serves as a marker: once 777.00 is on the page, the messages sent earlier on the new lobby
  // socket have been heard.
  server.Push(LOBBY, BalanceUpdate, { memberID: client.member.memberID, balance: 777 });
  await expect(page.getByText('777.00').first()).toBeAttached();
  await client.Skip(1000);
  await expect(stack).toHaveClass(/pending/);
  // A new login to the lobby must not make the client join the chat again.
  expect(server.Received(Protocol.JoinChatRoom, CHAT)).toHaveLength(chatJoins);

  await Slowly(client, async () => {
    server.Ignore(BAC, PlaceBet);
    await Press(client, lobby, id('confirm'));
    await expect.poll(() => server.Received(PlaceBet).length).toBe(1);
    // The bet was received but not answered, and now its socket is gone. Until there is a new one
    // the chips have to stay, since their fate is open.
    server.DropSocket(BAC);
    await expect.poll(() => server.Sockets(BAC).length).toBe(0);
    await expect(stack).toHaveClass(/pending/);
    // What the client refuses by itself is no word from the socket: the lobby's goes on standing in for it.
    await page.clock.runFor(1000);
    await Press(client, lobby, id('lightPlayer'), id('confirm'));
    await Said(client, 'Betting failed.');
    await expect(stack).toHaveClass(/pending/);
    // With the game's socket down, the lobby's countdown must be followed. From 500 seconds the
    // cell has to reach a number between 490 and 499.
    server.Push(LOBBY, Protocol.BetCountdown, { ...server.Table(BAC).ids, timeMillisecond: 500_000 });
    // The clock is held, so each attempt moves it by 100 ms before looking; a plain wait would see
    // no change.
    await expect(async () => {
      await page.clock.runFor(100);
      await expect(lobby.locator(`#${id('countdown')}`)).toHaveText(/^49\d$/, { timeout: 100 });
    }).toPass();
    // Advances by 250 ms at a time, for 4.5 seconds at most, and stops as soon as a logged-in
    // socket is back. With that login the unanswered bet has to be given up.
    for (let waited = 0; waited < 4500 && !server.Sockets(BAC).some(({ member }) => member); waited += 250) {
      await page.clock.runFor(250);
    }
    await expect(stack).toHaveCount(0);
  });
  await Press(client, lobby, id('lightBanker'), id('confirm'));
  await expect(stack).not.toHaveClass(/pending/);
  // The lost bet and this one. The attempt made while the socket was down did not reach the
  // server, then or later.
  expect(server.Received(PlaceBet)).toHaveLength(2);
});
