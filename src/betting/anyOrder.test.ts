// The room, the lobby's cells and the top window's switcher bet from one balance on servers that are slow, curt or silent.

import assert from 'node:assert';
import fc from 'fast-check';
import { expect, test, vi } from 'vitest';
import { Sum } from '../common/money';
import { CopiesOf } from '../core/copyRules';
import { baccarat } from '../games/baccarat';
import { dragonTiger } from '../games/dragonTiger';
import type { Table } from '../protocol/frameMessages';
import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { SentBet } from '../protocol/records';
import type { Bet, BetSlip } from '../protocol/requests';
import type { ServerData, ServerMessage } from '../protocol/serverMessage';
import { On, Total } from './betDesk';

const announced = vi.hoisted((): SentBet[] => []);
vi.mock('../common/frames', () => ({
  IsMainPage: () => false,
  PostToTop: (_: string, bet: SentBet) => announced.push(bet),
}));

const [ME, BALANCE, MINIMUM, MAXIMUM] = [7, 200, 20, 120];
const [BAC, TIGER] = [baccarat.id, dragonTiger.id];
const areaIDs = [1, 2];
const seats: Table[] = [
  { gameID: BAC, groupID: 1 },
  { gameID: BAC, groupID: 2 },
  { gameID: TIGER, groupID: 1 },
];
const sockets = [BAC, TIGER, LOBBY];

/** A window has modules of its own. */
async function OpenWindow() {
  vi.resetModules();
  return {
    ...(await import('../store/gData')),
    ...(await import('../core/tableNews')),
    ...(await import('./betDesk')),
    ...(await import('./BetBook')),
  };
}
const [top, room, lobby] = [await OpenWindow(), await OpenWindow(), await OpenWindow()];
const windows = [top, room, lobby];
const frames: Record<number, typeof top> = { [BAC]: room, [LOBBY]: lobby };
/** Whose books the casino's are. */
const owners = [room, lobby, top, room];

/** Its `betArr` is what the client can know of it: until a record has told of it, all that was asked for. */
interface Wager extends BetSlip {
  table: ServerTable;
  round: number;
  /** What the server has taken of it. */
  booked?: Bet[];
  bTold?: boolean;
  /** The client has been told that it was refused, or can know that it is lost. */
  bVoid?: boolean;
}

interface ServerTable extends Table {
  round: number;
  bBetting: boolean;
}

interface Sockets {
  /** The client hears them in the order in which the servers have spoken. */
  bInStep: boolean;
  /** They tell only of their own game's bets, and of the balance after those. */
  bOwn?: boolean;
}

type Manner = 'polite' | 'in part' | 'record first' | 'old record first' | 'no yes' | 'refusal' | 'bare refusal';

class Casino {
  readonly tables: ServerTable[] = seats.map((seat) => ({ ...seat, round: 1, bBetting: true }));
  readonly books;
  private readonly wagers: Wager[] = [];
  /** A number asks for that table of baccarat. */
  private requests: (Wager | number)[] = [];
  /** What each socket has said and the client has not heard. */
  private said: { socket: number; Hear(): void }[] = [];
  /** The sockets that have died, and the client has yet to notice. */
  private readonly dead = new Set<number>();
  /** The table at which the server will book the room's next bet. */
  private seat = 1;
  private betSerialNumber = 0;
  /** By game, how often its socket has logged in. The player's records name their login. */
  private readonly logins = new Map<number, number>();

  constructor(private readonly ways: Sockets) {
    for (const { gData, betDesk } of windows) {
      gData.dtGame = {};
      Object.assign(gData.myData, { memberID: ME, accountType: 1, balance: BALANCE });
      betDesk.Restore();
    }
    for (const socket of sockets) this.LogIn(socket);
    const limits = { minBet02: MINIMUM, maxBet02: MAXIMUM };
    for (const table of this.tables) {
      this.Hear(table.gameID, { protocol: Protocol.TableInfo, data: { ...this.StageOf(table), ...limits } });
    }
    this.Hear(BAC, { protocol: Protocol.JoinTable, data: { bOk: true, gameID: BAC, groupID: 1, areaID: 1 } });
    const Send = (slip: BetSlip, { gameID, groupID, gameNoRound }: Table & { gameNoRound: number }) => {
      const table = this.tables.find((each) => each.gameID === gameID && each.groupID === groupID);
      assert(table);
      this.Take({ ...slip, table, round: gameNoRound });
    };
    const Quick = ({ BetBook, gData }: typeof top, { gameID, groupID }: Table) =>
      new BetBook({
        game: gameID === BAC ? baccarat : dragonTiger,
        OnChange() {},
        bQuick: true,
        Group: () => gData.GetGroup(gameID, groupID),
        Send,
      });
    this.books = [
      new room.BetBook({
        game: baccarat,
        OnChange() {},
        bLaysRest: true,
        Group: () => room.gData.GetJoinedGroup(BAC),
        NextSerial: () => ++this.betSerialNumber,
        Send,
      }),
      ...seats.map((seat, index) => Quick(owners[index + 1] ?? top, seat)),
    ];
  }

  /** The top window passes on the bets that have been announced to it. */
  Relay(): void {
    for (const bet of announced.splice(0)) for (const { betDesk } of windows) betDesk.Enter(bet);
  }

  Join(groupID: number): void {
    this.seat = groupID;
    this.requests.push(groupID);
    for (const { betDesk } of windows) betDesk.JoinSent({ gameID: BAC, groupID });
  }

  /** Answers the oldest join, though an older bet may still be waiting. */
  Seat(): void {
    const groupID = this.requests.find((request) => typeof request === 'number');
    if (groupID === undefined) return;
    this.requests.splice(this.requests.indexOf(groupID), 1);
    const table = this.tables.find((each) => each.gameID === BAC && each.groupID === groupID);
    this.Say(BAC, Protocol.JoinTable, { bOk: true, gameID: BAC, groupID, areaID: 1 });
    if (table) this.Record(table)();
  }

  /** The player has staked at a table on another device. */
  StakeElsewhere({ gameID, groupID }: ServerTable): void {
    const stakes = { totalBetMoney: 50, dtAreaBetMoney: { 1: 50 }, dtAreaBetMoneyArr: { 1: [50] } };
    this.Say(gameID, Protocol.MemberBet, { gameID, groupID, areaID: 2, memberID: ME, guid: 'another', ...stakes });
  }

  Serve(manner: Manner): void {
    const [wager] = this.requests;
    if (typeof wager === 'number') this.Seat();
    if (wager === undefined || typeof wager === 'number') return;
    this.requests.shift();
    const { table, betSerialNumber, round } = wager;
    const { gameID, groupID, bBetting } = table;
    const bCovered = Total(wager.betArr) <= this.balance;
    const bOk = bBetting && table.round === round && bCovered && !manner.includes('refusal');
    const SayOldRecord = this.Record(table);
    // The server has the last word on what it takes.
    if (bOk) wager.booked = manner === 'in part' ? wager.betArr.slice(0, 1) : wager.betArr;
    const reply = manner === 'bare refusal' ? { bOk } : { bOk, gameID, groupID, betSerialNumber };
    const Learn = () => {
      wager.bVoid = !bOk;
    };
    const SayRecord = this.Record(table);
    if (manner === 'record first') SayRecord();
    if (!bOk || manner !== 'no yes') this.Say(gameID, Protocol.PlaceBet, reply, Learn);
    if (manner === 'old record first') SayOldRecord();
    if (manner !== 'record first' && manner !== 'bare refusal') SayRecord();
    this.SayBalance(table);
  }

  /** The casino gives back the bets at a table that it has booked and told of. */
  GiveBack(table: ServerTable): void {
    for (const wager of this.wagers) if (wager.table === table && wager.bTold) wager.booked = [];
    this.Record(table)();
    this.SayBalance(table);
  }

  NextStage(table: ServerTable): void {
    // A line that is a whole round behind is a dead one: by its next betting, all has been said and heard of the last.
    const IsWaiting = (request: Wager | number) => typeof request !== 'number' && request.table === table;
    if (!table.bBetting) {
      while (this.requests.some(IsWaiting)) this.Serve('refusal');
      while (this.said.some(({ socket }) => socket === table.gameID)) this.Deliver(table.gameID);
    }
    table.bBetting = !table.bBetting;
    if (table.bBetting) table.round++;
    for (const socket of [table.gameID, LOBBY]) this.Say(socket, Protocol.TableStage, this.StageOf(table));
  }

  /** The lobby's server lists the tables as they are. */
  List(): void {
    this.Say(LOBBY, Protocol.GetTableList, { gameArr: this.Snapshot(...seats.map(({ gameID }) => gameID)) });
  }

  /** The oldest message, or that of one socket. */
  Deliver(socket?: number): void {
    const next = this.said.find((each) => this.ways.bInStep || socket === undefined || each.socket === socket);
    this.said = this.said.filter((each) => each !== next);
    next?.Hear();
  }

  DeliverAll(): void {
    for (const socket of [LOBBY, ...sockets])
      while (this.said.some((each) => each.socket === socket)) this.Deliver(socket);
  }

  /** From now on nothing that a socket says arrives, though the server goes on taking what was sent before. */
  Die(socket: number): void {
    this.dead.add(socket);
    this.said = this.said.filter((each) => each.socket !== socket);
  }

  /** A socket goes down with all that was on its way, and logs in again. */
  Drop(gameID: number): void {
    this.dead.delete(gameID);
    const IsLost = (wager: Wager) => wager.table.gameID === gameID && !wager.booked;
    for (const wager of this.wagers) if (IsLost(wager)) wager.bVoid = true;
    this.requests = this.requests.filter((each) => gameID !== (typeof each === 'number' ? BAC : each.table.gameID));
    this.said = this.said.filter(({ socket }) => socket !== gameID);
    if (this.ways.bInStep) this.DeliverAll();
    for (const { betDesk } of windows) betDesk.AnswersLost(gameID, Date.now());
    this.logins.set(gameID, (this.logins.get(gameID) ?? 0) + 1);
    this.Booked((table) => table.gameID === gameID)();
    this.LogIn(gameID);
    if (gameID === BAC) this.Join(this.seat);
  }

  /**
   * Every book draws what stands at its table, and beyond that only its own pending chips. The room's is shut unless the
   * table on show is the one at which the server would book the bet.
   */
  Check(): void {
    assert(room.betDesk.IsJoining(BAC) || room.gData.GetJoinedGroup(BAC)?.groupID === this.seat, 'another table');
    for (const [index, book] of this.books.entries()) {
      const { group } = book;
      const sent = (owners[index] ?? top).betDesk.At(group).flatMap((bet) => bet.betArr);
      const wrong = areaIDs.map((id) => {
        const { amount, unconfirmed } = book.Stake(id);
        const pending = unconfirmed - Total(On(sent, id));
        return amount - pending - (group ? this.Staked(group, group.gameNoRound, id) : 0);
      });
      assert(
        wrong.every((sum) => sum === 0),
        `${wrong} drawn beyond the stakes`,
      );
    }
  }

  /** Once everything has been said, every window knows what is left, and the room's book is open. */
  Settle(): void {
    for (const socket of this.dead) this.Drop(socket);
    while (this.requests.length > 0) this.Serve('polite');
    this.DeliverAll();
    expect(windows.map(({ gData }) => gData.myData.balance)).toEqual(windows.map(() => this.balance));
    expect(room.betDesk.IsJoining(BAC)).toBe(false);
  }

  private GuidOf(gameID: number): string {
    return `${this.logins.get(gameID)}`;
  }

  private LogIn(gameID: number): void {
    const login = { bOk: true, gameID, guid: this.GuidOf(gameID), gameArr: this.Snapshot(gameID) };
    const data = { ...login, memberID: ME, balance: this.balance };
    this.Hear(gameID, { protocol: Protocol.LoginByAccount, data });
  }

  private get balance(): number {
    return BALANCE - Total(this.wagers.flatMap((wager) => wager.booked ?? []));
  }

  private Take(wager: Wager): void {
    this.wagers.push(wager);
    this.requests.push(wager);
    for (const { betArea } of wager.betArr) {
      const staked = this.Staked(wager.table, wager.round, betArea);
      expect(staked >= MINIMUM && staked <= MAXIMUM, `${staked} on one area`).toBe(true);
    }
  }

  private Staked({ gameID, groupID }: Table, round: number, areaID: number): number {
    const IsThere = ({ bVoid, table, ...wager }: Wager) =>
      !bVoid && table.gameID === gameID && table.groupID === groupID && wager.round === round;
    return Total(
      On(
        this.wagers.filter(IsThere).flatMap((wager) => wager.betArr),
        areaID,
      ),
    );
  }

  private StageOf({ gameID, groupID, round, bBetting }: ServerTable) {
    return { gameID, groupID, gameNo: 1, gameNoRound: round, gameStage: bBetting ? Stage.Betting : Stage.Dealing };
  }

  private Snapshot(...gameIDs: number[]): ServerData[] {
    return [...new Set(gameIDs)].map((gameID) => ({
      gameID,
      groupArr: this.tables
        .filter((table) => table.gameID === gameID)
        .map((table) => ({
          ...this.StageOf(table),
          areaArr: [{ areaID: 1, memberArr: [{ memberID: ME, ...this.Stakes(table) }] }],
        })),
    }));
  }

  private Stakes(table: ServerTable) {
    const bets = this.wagers
      .filter((wager) => wager.table === table && wager.round === table.round)
      .flatMap((wager) => wager.booked ?? []);
    const chips = areaIDs.map((id) => [id, On(bets, id).map((bet) => bet.addBetMoney)] as const);
    return {
      guid: this.GuidOf(table.gameID),
      totalBetMoney: Total(bets),
      dtAreaBetMoney: Object.fromEntries(chips.map(([id, list]) => [id, Sum(list)])),
      dtAreaBetMoneyArr: Object.fromEntries(chips),
    };
  }

  /** What the player's record at a table is now, to be said then or later. */
  private Record(table: ServerTable): () => void {
    const { gameID, groupID } = table;
    const data = { gameID, groupID, areaID: 1, memberID: ME, balance: this.balance, ...this.Stakes(table) };
    const Learn = this.Booked((each) => each === table);
    return () => this.Say(gameID, Protocol.MemberBet, data, Learn);
  }

  /** What a client learns when it hears of these tables as they are now. */
  private Booked(IsTold: (table: ServerTable) => boolean): () => void {
    const told = this.wagers.filter((wager) => wager.booked && IsTold(wager.table));
    const news = told.map((wager) => [wager, { betArr: wager.booked, bTold: true, bVoid: false }] as const);
    return () => {
      for (const [wager, change] of news) Object.assign(wager, change);
    };
  }

  private SayBalance({ gameID }: Table): void {
    for (const socket of this.ways.bOwn ? [gameID] : sockets)
      this.Say(socket, Protocol.BalanceUpdate, { memberID: ME, balance: this.balance });
  }

  /** `Learn` is run when the client hears it. */
  private Say(socket: number, protocol: number, data: ServerData, Learn = () => {}): void {
    const Hear = () => {
      Learn();
      this.Hear(socket, { protocol, data });
    };
    if (!this.dead.has(socket)) this.said.push({ socket, Hear });
  }

  /** As the top window routes it. */
  private Hear(socket: number, heard: ServerMessage): void {
    const message = top.tableNews.Sift(heard, socket);
    if (!message) return;
    top.betDesk.SetDataFromServer(message, socket);
    frames[socket]?.betDesk.SetDataFromServer(message, socket);
    for (const [id, copy] of CopiesOf(socket, message, { ui: 6, memberID: ME, loaded: [LOBBY, BAC] })) {
      frames[id]?.betDesk.SetDataFromServer(copy, socket);
    }
  }
}

const book = fc.nat(3);
const table = fc.nat(2);
const socket = fc.constantFrom(...sockets);
const manner = fc.constantFrom<Manner>(
  'polite',
  'in part',
  'record first',
  'old record first',
  'no yes',
  'refusal',
  'bare refusal',
);
const step = fc.oneof(
  { weight: 2, arbitrary: fc.tuple(fc.constant('seat')) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('elsewhere'), table) },
  {
    weight: 8,
    arbitrary: fc.tuple(fc.constant('tap'), book, fc.constantFrom(...areaIDs), fc.constantFrom(10, 50, 100)),
  },
  { weight: 6, arbitrary: fc.tuple(fc.constant('submit'), book, fc.boolean()) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('cancel'), book) },
  { weight: 2, arbitrary: fc.tuple(fc.constant('repeat'), book) },
  { weight: 4, arbitrary: fc.tuple(fc.constant('serve'), manner) },
  { weight: 10, arbitrary: fc.tuple(fc.constant('deliver'), socket) },
  { weight: 3, arbitrary: fc.tuple(fc.constant('stage'), table) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('list')) },
  { weight: 2, arbitrary: fc.tuple(fc.constant('return'), table) },
  { weight: 4, arbitrary: fc.tuple(fc.constant('join'), fc.constantFrom(1, 2)) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('die'), socket) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('drop'), socket) },
  { weight: 8, arbitrary: fc.tuple(fc.constant('wait')) },
);
type Step = typeof step extends fc.Arbitrary<infer Each> ? Each : never;

/** A bet whose record goes down with the socket, as does the news of the next round, and the same bet again. */
const bet: Step[] = [
  ['tap', 3, 1, 50],
  ['submit', 3, false],
  ['serve', 'polite'],
  ['deliver', TIGER],
];
const lostRecord: Step[] = [...bet, ['stage', 2], ['stage', 2], ['drop', TIGER], ...bet, ['deliver', TIGER]];
/** A stake that the casino gives back while every socket is dead, as in a lift. */
const outage: Step[] = [
  ...bet,
  ...Array<Step>(5).fill(['deliver', TIGER]),
  ...sockets.map((each): Step => ['die', each]),
  ['return', 2],
  ...sockets.map((each): Step => ['drop', each]),
];

test.each<[string, Sockets]>([
  ['that keep in step', { bInStep: true }],
  ['that tell only of their own game', { bInStep: true, bOwn: true }],
  ['that lag behind each other', { bInStep: false }],
])(
  'in any order of events, what is drawn is what is staked or about to be, within the limits, with sockets %s',
  (_, ways) => {
    vi.useFakeTimers();
    const Play = fc.property(fc.array(step, { maxLength: 120, size: 'max' }), (steps) => {
      const casino = new Casino(ways);
      const { books } = casino;
      try {
        for (const next of steps) {
          if (next[0] === 'tap') books[next[1]]?.Tap(next[2], next[3]);
          else if (next[0] === 'cancel') books[next[1]]?.SetComfirmChips();
          else if (next[0] === 'repeat') books[next[1]]?.Repeat();
          else if (next[0] === 'serve') casino.Serve(next[1]);
          else if (next[0] === 'deliver') casino.Deliver(next[1]);
          else if (next[0] === 'stage') casino.NextStage(casino.tables[next[1]] ?? assert.fail());
          else if (next[0] === 'list') casino.List();
          else if (next[0] === 'seat') casino.Seat();
          else if (next[0] === 'elsewhere') casino.StakeElsewhere(casino.tables[next[1]] ?? assert.fail());
          else if (next[0] === 'return') casino.GiveBack(casino.tables[next[1]] ?? assert.fail());
          else if (next[0] === 'join') casino.Join(next[1]);
          else if (next[0] === 'die') casino.Die(next[1]);
          else if (next[0] === 'drop') casino.Drop(next[1]);
          else if (next[0] === 'wait') vi.advanceTimersByTime(1000);
          else {
            books[next[1]]?.Submit();
            // A message may reach the windows before the top window has heard of the bet.
            if (next[2]) casino.Deliver();
            casino.Relay();
          }
          casino.Check();
        }
        casino.Settle();
      } finally {
        announced.length = 0;
        for (const each of books) each.Close();
      }
    });
    fc.assert(Play, {
      seed: 7,
      numRuns: 250,
      examples: [[lostRecord], [outage]],
    });
  },
  60_000,
);
