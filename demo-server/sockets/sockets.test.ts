/*
 * Runs the demo server on a manual clock and talks to it through bare socket clients, covering
 * logins, broken frames, table messages, bets, chat, tips and following. Every test gets a fresh
 * server with the same seed, so a change of balance or password does not reach the next one. `Sit`
 * is the usual start: it brings a table to betting, joins it and hands back a `Bet` helper. `Ask`
 * gives whatever arrived before the pong, so replies are picked out by protocol number and nothing
 * waits on real time.
 */
import { once } from 'node:events';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Stage } from '../../src/protocol/gameID';
import { ManualClock } from '../clock';
import type { Data } from '../hub';
import { type DemoServer, demoMember, StartDemoServer } from '../server';
import { Last, Protocols, TestClient } from '../testClient';

const guest = { account: 'ANONYMOUS', password: '0000' };
/** The banker wins 9 to 7. */
const bankerWins = [7, 9, 10, 11];

let clock: ManualClock;
let server: DemoServer;

beforeEach(async () => {
  // Game time moves only when a test advances this clock or pushes a table on.
  clock = new ManualClock();
  server = await StartDemoServer({ root: '.', seed: 3, clock, bRecord: true });
});
afterEach(() => server.Close());

/** Joins a baccarat table at the start of its betting. */
async function Sit(login = demoMember, groupID = 1) {
  // The table is brought to betting before the join, so the client starts with the whole betting
  // time ahead of it.
  const table = server.Table(101, groupID);
  table.ToBetting();
  const client = await TestClient.LogIn(server, 101, login);
  const joining = await client.Ask(10, { groupID });
  function Bet(chips: [betArea: unknown, addBetMoney: unknown][], more: Data = {}) {
    // Read at each call, so the helper still names the current round after the table has moved on.
    // `more` is spread last and can override it, as the case with `gameNoRound: 0` does.
    const { gameNo, gameNoRound } = table.round;
    const betArr = chips.map(([betArea, addBetMoney]) => ({ betArea, addBetMoney }));
    return client.Ask(22, { betSerialNumber: 1, gameNo, gameNoRound, betArr, ...more });
  }
  return { table, client, joining, Bet };
}

describe('logging in', () => {
  it('gives a guest a session that the other sockets accept', async () => {
    // 109 is the lobby, which gets the bulletins (70) after the login reply without asking for
    // them.
    const lobby = await TestClient.Open(server, 109);
    const messages = await lobby.Ask(0, guest);
    const { sid, memberID, liOpenGame } = Last(messages, 0) ?? {};
    expect(Last(messages, 0)).toMatchObject({ bOk: true, gameID: 109, accountType: 0, userName: 'Anonymous' });
    expect(sid).toMatch(/^ANONYMOUS./);
    expect(memberID).toBeLessThan(-1);
    expect(liOpenGame).toContain(101);
    expect(new Set(Last(messages, 70)?.bulletinArr?.map((entry) => entry.language))).toEqual(new Set(['en', 'cn']));

    // A login by `sid` is sent as protocol 1 but answered as 0. `bGroupList` is what brings
    // `gameArr` with it.
    const reply = Last(await (await TestClient.Open(server, 101)).Ask(1, { sid, bGroupList: true }), 0);
    expect(reply).toMatchObject({ bOk: true, gameID: 101, sid, memberID });
    expect(reply?.gameArr?.find((game) => game.gameID === 101)?.groupArr).toHaveLength(12);
  });

  it.each([
    [0, { ...demoMember, password: 'wrong' }],
    [0, { account: 'nobody', password: 'x' }],
    [0, { account: '', password: '' }],
    [1, { sid: 'dead' }],
    [1, {}],
  ])('refuses %i %j and answers nothing after it', async (protocol, data) => {
    const client = await TestClient.Open(server, 109);
    // The refusal comes under 0 for both kinds of login, followed by the kick as 119.
    expect(await client.Ask(protocol, data)).toMatchObject([
      { protocol: 0, data: { bOk: false } },
      { protocol: 119, data: { msgID: '6' } },
    ]);
    // The table list is for members only, and a refused login leaves the connection without one,
    // so there is no reply at all.
    expect(await client.Ask(35)).toEqual([]);
  });

  it('changes a password only against the old one', async () => {
    const lobby = await TestClient.LogIn(server, 109, demoMember);
    const Change = async (oldPassword: string) =>
      Last(await lobby.Ask(91, { oldPassword, newPassword: 'fresh99' }), 118);
    // 1014 is the refusal and 1013 the success. The second call works only if the first has left
    // the old password in place.
    expect((await Change('wrong'))?.msgID).toBe('1014');
    expect((await Change(demoMember.password))?.msgID).toBe('1013');
    // `demoMember` still holds the old password, so this login must fail. The kick that follows
    // does not close the socket, which is why the next login can use it.
    expect(Last(await lobby.Ask(0, { ...demoMember }), 0)?.bOk).toBe(false);
    expect(Last(await lobby.Ask(0, { ...demoMember, password: 'fresh99' }), 0)?.bOk).toBe(true);
  });

  it("remembers a member's choices for the next login", async () => {
    const client = await TestClient.LogIn(server, 101, demoMember);
    // 99 is no known limit record, so game 102 keeps its default, seen as 2 below, while 101 takes
    // record 1 with its limits of 1 to 1000.
    expect(Last(await client.Ask(60, { dtBetLimitSelectID: { 101: 1, 102: 99 } }), 60)).toMatchObject({
      minBet02: 1,
      maxBet02: 1000,
    });
    await client.Ask(66, { headID: 4 });
    await client.Ask(67, { chipsSetting: '1,5' });
    await client.Ask(69, { follow2: '1,a.svg,Mia;' });
    await client.Ask(113, { newUserName: 'Ann' });
    // An empty choice changes nothing, so this reply shows what was stored on the member by the
    // messages above.
    expect(Last(await client.Ask(0, { ...demoMember, dtBetLimitSelectID: {} }), 0)).toMatchObject({
      dtBetLimitSelectID: { 101: 1, 102: 2 },
      headID: 4,
      chipsSetting: '1,5',
      follow2: '1,a.svg,Mia;',
      userName: 'Ann',
    });
  });
});

describe('a socket', () => {
  it('has its heartbeats answered, logged in or not', async () => {
    const client = await TestClient.Open(server, 801);
    // The heartbeat is among the open handlers, so this client needs no login.
    expect(Protocols(await client.Ask(999))).toEqual([999]);
  });

  it('survives garbage', async () => {
    // Keeps the expected warnings out of the test output and records them for the check on the
    // password.
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const { client } = await Sit();
    // The first two are not JSON, and the second holds a password that must not reach the log.
    // `toString` would name an inherited method if it were looked up among the handlers. The last
    // has a sound envelope but gives a number where a list belongs.
    const frames = [
      '',
      '{"password":"secret',
      'null',
      '[]',
      '{"protocol":"toString","data":{}}',
      '{"protocol":87,"data":{"memberIDArr":5}}',
    ];
    for (const frame of [...frames, Buffer.from([0xff, 0xfe, 0])]) client.socket.send(frame);
    // A reply here shows that none of the frames closed the socket or logged the member out.
    expect(Protocols(await client.Ask(998))).toEqual([998]);
    // A frame this large is not just dropped: it costs the client its socket.
    client.socket.send(Buffer.alloc(1_000_000));
    await once(client.socket, 'close');
    // 555 is neither the lobby, chat nor a game with tables, so the socket is refused.
    await expect(TestClient.Open(server, 555)).rejects.toThrow();
    // The server must still take a new client after all this.
    expect(Last((await Sit()).joining, 10)?.bOk).toBe(true);
    expect(String(warn.mock.calls)).not.toContain('secret');
    warn.mockRestore();
  });

  it("is at a test's command", async () => {
    const { client } = await Sit();
    expect(server.Received(10, 101)).toEqual([{ groupID: 1 }]);
    // A push and a kick are plain messages, 118 and 119, that arrive in the order given. Only
    // `DropSocket` ends the connection.
    server.Push(101, 118, { msgID: 3 });
    server.Kick(101);
    expect(Protocols(await client.Take())).toEqual([118, 119]);
    server.DropSocket(101);
    await once(client.socket, 'close');
  });
});

describe('tables', () => {
  it('are all in the snapshot, in mid-shoe and out of step, and the lobby hears only their outline', async () => {
    const lobby = await TestClient.LogIn(server, 109, guest);
    const gameArr = Last(await lobby.Ask(35, { type: -1 }), 35)?.gameArr ?? [];
    const tables = gameArr.flatMap((game) => game.groupArr ?? []);
    expect(gameArr.find((game) => game.gameID === 109)?.onlinePeople).toBeGreaterThan(0);
    expect(gameArr.find((game) => game.gameID === 101)).toMatchObject({
      dtOdds: { Banker: [1, 0.95] },
      maxBet02: 10_000,
    });
    // The tables of all the games together must match the casino's own count, so no game is left
    // out.
    expect(tables).toHaveLength(server.casino.tables.length);
    // No table may have an empty history, which is what being in mid-shoe means here.
    expect(tables.filter((table) => !table.historyData?.totalCount)).toEqual([]);
    // Tables in step would all show the same time left, and the set would shrink to one entry.
    expect(new Set(tables.map((table) => table.timeMillisecond)).size).toBeGreaterThan(5);

    clock.Advance(90_000);
    // The set drops repeats, as many tables send the same kinds of message in 90 seconds. Bets
    // (23) and seats (28) must not be among them.
    expect(new Set(Protocols(await lobby.Take()))).toEqual(new Set([20, 21, 26, 33, 38]));
  });

  it('follow a join with the state of the round and the players', async () => {
    const { joining, client } = await Sit();
    // The reply to the join comes first, then table info (21), stage (20), countdown (38), bet
    // totals (33), the member's own bets (23) and the seats (28).
    expect(Protocols(joining).slice(0, 7)).toEqual([10, 21, 20, 38, 33, 23, 28]);
    expect(Last(joining, 10)).toMatchObject({ bOk: true, gameID: 101, groupID: 1, areaID: 1001, areaType: 1 });
    clock.Advance(4500);
    await client.Take();
    // Betting lasts 20,000 ms, so 4,500 ms into it a second join shows 15,500 left.
    expect(Last(await client.Ask(10, { groupID: 1 }), 38)?.timeMillisecond).toBe(15_500);
    expect(Last(await client.Ask(114), 114)?.memberInfoArr).toHaveLength(Last(joining, 10)?.userCount ?? 0);
  });

  it('keep strangers from betting at, or entering, the reserved ones', async () => {
    // A guest may sit at table 11 but not bet there, and may not even join table 12. The demo
    // member is let in at 12.
    expect(Last(await (await Sit(guest, 11)).Bet([[1, 10]]), 22)?.bOk).toBe(false);
    expect(Last((await Sit(guest, 12)).joining, 10)?.bOk).toBe(false);
    expect(Last((await Sit(demoMember, 12)).joining, 10)?.bOk).toBe(true);
  });

  it('let the four cards and each third card be squeezed at the squeeze table', async () => {
    const { table, client } = await Sit(demoMember, 3);
    // Cards are dealt in turn to player and banker: 1 and 2 make 3 for the player, 7 and 10 make 7
    // for the banker. The player draws the 5 and the banker stands, so there is a fifth card but
    // no sixth.
    table.FixNext([1, 7, 2, 10, 5]);
    table.ToStage(Stage.Result);
    const squeezes = (await client.Take()).filter(({ protocol }) => protocol === 71);
    // The first four cards come in one message, and the third card in one of its own, numbered 5.
    expect(squeezes.map(({ data }) => data.dtMiCard)).toEqual([{ 1: 1, 2: 7, 3: 2, 4: 10 }, { 5: 5 }]);
  });
});

describe('bets', () => {
  it('are recorded, settled to the hundredth and entered in the ledger', async () => {
    const { table, client, Bet } = await Sit();
    await Bet([
      [1, 10],
      [3, 20],
    ]);
    // Asking for `commission: 1` on a later chip does not change the bet, which stays at the 0 it
    // was first placed with. The stakes come to 10 + 20 + 0.55 = 30.55.
    const placed = await Bet([[1, 0.55]], { commission: 1 });
    expect(Last(placed, 23)).toMatchObject({
      totalBetMoney: 30.55,
      dtAreaBetMoneyArr: { 1: [10, 0.55], 3: [20] },
      commission: 0,
      balance: 99_969.45,
    });

    // The player holds 7 + 10, which counts 7, and the banker 9 + 11, which counts 9.
    table.FixNext(bankerWins);
    table.ToStage(Stage.Result);
    const settled = await client.Take();
    expect(Last(settled, 25)).toMatchObject({
      playerScore: 7,
      bankerScore: 9,
      result: 1,
      winBetAreaArr: [1, 7, 8, 13],
    });
    // Area 1 returns 10.55 × 1.95 = 20.5725, kept as 20.57, and area 3 returns nothing, so the
    // round comes to 20.57 − 30.55 = −9.98. The balance is still the one from before the payout.
    const settlement = { areaID: 1001, dtMoneyWin: { 1: 20.57, 3: 0 }, moneyWin: -9.98, balance: 99_969.45 };
    expect(Last(settled, 31)).toMatchObject(settlement);
    table.PayOut();
    // The payout adds the 20.57 to 99,969.45.
    expect(Last(await client.Take(), 30)?.balance).toBe(99_990.02);
    // The ledger has one bet for each area, so the chips of 10 and 0.55 appear as a single stake.
    expect(server.casino.demoMember.ledger.rounds).toMatchObject([
      {
        gameID: 101,
        dtCard: { 1: 7, 2: 9, 3: 10, 4: 11 },
        outcome: { result: 1 },
        bets: [
          { stake: 10.55, returned: 20.57 },
          { stake: 20, returned: 0 },
        ],
      },
    ]);
  });

  it('can be quick bets with no join, and are paid after the socket has gone', async () => {
    const table = server.Table(101, 2);
    table.ToBetting();
    const client = await TestClient.LogIn(server, 101, demoMember);
    // The bet names its table itself, as this connection has joined none. `areaID: -1` is answered
    // with the table's real area, 2001.
    const replies = await client.Ask(22, {
      gameID: 101,
      groupID: 2,
      areaID: -1,
      betArr: [{ betArea: 1, addBetMoney: 100 }],
      commission: 1,
    });
    expect(Last(replies, 22)).toMatchObject({ bOk: true, gameID: 101, groupID: 2 });
    expect(Last(replies, 23)).toMatchObject({ groupID: 2, areaID: 2001, totalBetMoney: 100 });
    // Dropped while the bet is open, so the payout has no socket to be sent to.
    server.DropSocket(101);
    table.FixNext(bankerWins);
    // Going on to the next betting plays the round out, payout included. With `commission: 1` the
    // banker pays even money, so 100 returns 200.
    table.ToBetting();
    expect(server.casino.demoMember.balance).toBe(100_100);
  });

  it('tell of every payout in its turn when the rounds are hurried on', async () => {
    const { table, client, Bet } = await Sit();
    const balances: unknown[] = [];
    for (const _ of [1, 2]) {
      await Bet([[1, 100]], { commission: 1 });
      table.FixNext(bankerWins);
      table.ToStage(Stage.Result);
      // Hurries past the payout to the next betting. The message with the new balance (30) must
      // still be sent for this round.
      table.ToBetting();
      balances.push(...(await client.Take()).flatMap(({ protocol, data }) => (protocol === 30 ? [data.balance] : [])));
    }
    // Each round wins 100. Two equal balances, or a missing one, would mean that a payout was
    // skipped or told late.
    expect(balances).toEqual([100_100, 100_200]);
  });

  it("can be booked in part and given back, at a test's command", async () => {
    const { table, client, Bet } = await Sit();
    const { demoMember: member } = server.casino;
    // Only the chip named here is booked from the next bet. The 50 on area 3 is left out and not
    // charged, though the bet as a whole is answered as accepted.
    server.BookOnly(101, { betArea: 1, addBetMoney: 100 });
    const booked = await Bet([
      [1, 100],
      [3, 50],
    ]);
    expect(Last(booked, 22)?.bOk).toBe(true);
    expect(Last(booked, 23)).toMatchObject({ dtAreaBetMoney: { 1: 100 }, totalBetMoney: 100, balance: 99_900 });

    // With this the stakes are 150 and the balance 99,850. Giving back area 1 returns 100, which
    // makes 99,950.
    await Bet([[3, 50]]);
    server.GiveBack(member, table, [1]);
    const shrunk = await client.Take();
    expect(Last(shrunk, 23)).toMatchObject({ dtAreaBetMoney: { 3: 50 }, totalBetMoney: 50, balance: 99_950 });
    // The undefined value takes `balance` out of the bet message, so the client learns of the
    // refund only from message 30.
    server.GiveBack(member, table, [3], { balance: undefined });
    const emptied = await client.Take();
    expect(Last(emptied, 23)).toMatchObject({ dtAreaBetMoney: {}, totalBetMoney: 0 });
    expect(Last(emptied, 23)).not.toHaveProperty('balance');
    expect(Last(emptied, 30)?.balance).toBe(100_000);

    // With every bet given back there is nothing to settle, so no settlement (31) is sent.
    table.ToStage(Stage.Result);
    expect(Protocols(await client.Take())).not.toContain(31);
    expect(member.balance).toBe(100_000);
  });

  type Seat = Awaited<ReturnType<typeof Sit>>;
  const Member = () => server.casino.demoMember;
  // Reads the balance only after `Prepare`, which may itself spend money on a bet or a tip. The
  // comparison then covers the refused bet alone, a chip of 100.
  const After =
    (Prepare: (seat: Seat) => unknown, area = 1) =>
    async (seat: Seat) => {
      await Prepare(seat);
      const before = Member().balance;
      return { before, replies: await seat.Bet([[area, 100]]) };
    };
  // For bets that are wrong in themselves and need no preparation at the table.
  const Of = (chips: [unknown, unknown][], more?: Data) => async (seat: Seat) => ({
    before: Member().balance,
    replies: await seat.Bet(chips, more),
  });

  // Each row holds a name, an attempt and the message id expected: 1005 for the balance, 1006 for
  // the minimum, 1007 for the maximum and 1002 for the rest. One bad chip refuses the whole bet,
  // good chips included. `Move` counts in hundredths, so `99_99` leaves 99.99 against a bet of
  // 100. The earlier 9,950 plus 100 passes the maximum of 10,000, and 10.001 is finer than a
  // hundredth.
  it.each([
    ['late', After(() => clock.Advance(20_000)), 1002],
    ['for another round', Of([[1, 10]], { gameNoRound: 0 }), 1002],
    ['made after leaving', After(({ client }) => client.Ask(18)), 1002],
    ['for an unknown table', Of([[1, 10]], { gameID: 101, groupID: 99 }), 1002],
    ['under the minimum', Of([[1, 9.99]]), 1006],
    ['over the maximum with the earlier chips', After(({ Bet }) => Bet([[1, 9950]])), 1007],
    [
      'over the maximum on one of its areas',
      Of([
        [1, 10],
        [3, 2000.01],
      ]),
      1007,
    ],
    ['over the balance', After(() => Member().Move('tip', 99_99 - Member().available)), 1005],
    ['on a banned area', After(() => Member().bannedAreas.set(101, ['Banker'])), 1002],
    [
      'on Big after round 30',
      After(({ table }) => {
        // Stops at round 31. The bet that follows names that round, so it is refused for its area
        // and not for an outdated round number.
        while (table.round.gameNoRound <= 30) table.ToBetting();
      }, 6),
      1002,
    ],
    [
      'on an unknown area',
      Of([
        [1, 10],
        [25, 10],
      ]),
      1002,
    ],
    ['empty', Of([]), 1002],
    ['not a list', Of([], { betArr: 'all' }), 1002],
    [
      'partly negative',
      Of([
        [1, 100],
        [1, -50],
      ]),
      1002,
    ],
    ...[0, '10', null, 10.001, 1e300].map(
      (amount) => [`of ${JSON.stringify(amount)}`, Of([[1, amount]]), 1002] as const,
    ),
  ] as const)('are refused when %s, and move no money', async (_, Try, msgID) => {
    const { before, replies } = await Try(await Sit());
    expect(Last(replies, 22)?.bOk).toBe(false);
    // Message ids reach the client as strings, while the table above lists them as numbers.
    expect(Last(replies, 118)?.msgID).toBe(String(msgID));
    expect(Member().balance).toBe(before);
  });

  it('must be covered for all that they can lose', async () => {
    const table = server.Table(105);
    // An area where the loss can be five times the stake, so that much must be covered.
    const double = table.rules.game.areas.find((area) => table.rules.Risk?.(area) === 5);
    table.ToBetting();
    // Leaves exactly 599.99 to bet with.
    Member().Move('tip', 599_99 - Member().available);
    const client = await TestClient.LogIn(server, 105, demoMember);
    const Bet = async (addBetMoney: number) =>
      Last(await client.Ask(22, { ...table.ids, betArr: [{ betArea: double?.id, addBetMoney }] }), 22)?.bOk;
    // 120 needs 600 and is refused; 100 needs 500 and leaves 99.99. Then 20 needs 100 and is
    // refused, while 19 needs only 95.
    expect([await Bet(120), await Bet(100), await Bet(20), await Bet(19)]).toEqual([false, true, false, true]);
  });
});

describe('company', () => {
  // 801 is the chat socket, and message 11 chooses the table whose room it listens to.
  async function EnterChat(groupID: number) {
    const chat = await TestClient.LogIn(server, 801, demoMember);
    await chat.Ask(11, { gameID: 101, groupID, areaID: -1 });
    return chat;
  }

  it("keeps chat within a table's room, and tells it to latecomers", async () => {
    // Both connections belong to the same member, so it is the room of the connection, not the
    // person, that decides who hears a line.
    const [speaker, elsewhere] = [await EnterChat(1), await EnterChat(2)];
    const line = { messageType: 'TextMessage', arguments: '', contents: 'Good luck' };
    const heard = { ...line, gameID: 101, sender: 'Player', senderName: 'Demo' };
    // The speaker hears the line too, with the sender's name and the game added by the server.
    expect(await speaker.Ask(101, line)).toMatchObject([{ protocol: 101, data: heard }]);
    // A client may not send this type of message, and nothing comes back, not even a refusal.
    expect(await speaker.Ask(101, { ...line, messageType: 'WinMoney' })).toEqual([]);
    expect(await elsewhere.Take()).toEqual([]);
    // Entering a room brings its earlier lines (102), with the newest last.
    expect(Last(await elsewhere.Ask(11, { gameID: 101, groupID: 1 }), 102)?.messageBoxArr?.at(-1)).toMatchObject(heard);
  });

  it('takes a tip that the balance covers, and announces it', async () => {
    const { client } = await Sit();
    const chat = await EnterChat(1);
    // A negative tip, and one a hundredth above the balance of 100,000, are both refused.
    for (const tipMoney of [-5, 100_000.01]) expect(Last(await client.Ask(53, { tipMoney }), 53)?.bOk).toBe(false);
    const replies = await client.Ask(53, { tipMoney: 0.1 });
    expect(Last(replies, 53)).toMatchObject({ bOk: true, groupID: 1, tipMoney: 0.1 });
    expect(Last(replies, 30)?.balance).toBe(99_999.9);
    // The tip is announced as a chat line whose `arguments` is a comma-separated list, with the
    // name in field 1 and the amount in field 4.
    const fields = String(Last(await chat.Take(), 101)?.arguments).split(',');
    expect([fields[1], fields[4]]).toEqual(['Demo', '0.1']);
    expect(server.casino.demoMember.ledger.tips).toMatchObject([{ gameID: 101, groupID: 1, amount: 0.1 }]);
  });

  it('says where followed people are', async () => {
    const { table } = await Sit(demoMember, 2);
    const lobby = await TestClient.LogIn(server, 109, guest);
    const here = { gameID: 101, groupID: 2, bConnected: true };
    // An id that belongs to nobody connected is still listed, marked as not connected, and the
    // answers keep the order asked.
    const members = await lobby.Ask(87, { memberIDArr: [server.casino.demoMember.memberID, 5] });
    expect(Last(members, 87)?.followMemberArr).toMatchObject([here, { memberID: 5, bConnected: false }]);
    expect(Last(await lobby.Ask(88, { dealerIDArr: [table.dealer.dealerID] }), 88)?.followDealerArr).toMatchObject([
      here,
    ]);
  });
});
