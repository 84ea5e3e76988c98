// A room and the top window's switcher bet from one balance on a server that is slow, curt or silent.

import assert from 'node:assert';
import fc from 'fast-check';
import { expect, test, vi } from 'vitest';
import { Sum } from '../common/money';
import { baccarat } from '../games/baccarat';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { SentBet } from '../protocol/records';
import type { BetSlip } from '../protocol/requests';
import type { ServerData, ServerMessage } from '../protocol/serverMessage';
import { ANSWER_MS, LATE_MS, On, Total } from './betDesk';

const announced = vi.hoisted((): SentBet[] => []);
vi.mock('../common/frames', () => ({ PostToTop: (_: string, bet: SentBet) => announced.push(bet) }));

const [ME, BALANCE, MINIMUM, MAXIMUM] = [7, 200, 20, 120];
const gameID = baccarat.id;
const areaIDs = [1, 2];
const groupIDs = [1, 2];

/** A window has modules of its own. */
async function OpenWindow() {
  vi.resetModules();
  return { ...(await import('../store/gData')), ...(await import('./betDesk')), ...(await import('./BetBook')) };
}
const [room, top] = [await OpenWindow(), await OpenWindow()];
const windows = [top, room];

interface Wager extends BetSlip {
  groupID: number;
  round: number;
  bRecorded?: boolean;
  /** The client has been told that it was refused, or can know that it is lost. */
  bVoid?: boolean;
}

type Manner = 'polite' | 'record first' | 'no yes' | 'refusal' | 'bare refusal';

class Casino {
  private readonly wagers: Wager[] = [];
  /** A number asks for that table. */
  private requests: (Wager | number)[] = [];
  private answers: (() => void)[] = [];
  private readonly tables = new Map(groupIDs.map((id) => [id, { round: 1, bBetting: true }]));
  /** The table at which the server will book the room's next bet. */
  private seat = 1;
  private betSerialNumber = 0;
  readonly books;

  constructor() {
    for (const { gData, betDesk } of windows) {
      gData.dtGame = {};
      Object.assign(gData.myData, { memberID: ME, accountType: 1, balance: BALANCE });
      betDesk.Restore();
    }
    const start = { minBet02: MINIMUM, maxBet02: MAXIMUM, gameNo: 1, gameNoRound: 1, gameStage: Stage.Betting };
    for (const groupID of groupIDs) this.Hear(Protocol.TableStage, { gameID, groupID, ...start });
    this.Hear(Protocol.JoinTable, { bOk: true, gameID, groupID: 1, areaID: 1 });
    const Send = (slip: BetSlip, { groupID = 0, gameNoRound = 0 }) =>
      this.Take({ ...slip, groupID, round: gameNoRound });
    const common = { game: baccarat, OnChange() {} };
    this.books = [
      new room.BetBook({
        ...common,
        bLaysRest: true,
        Group: () => room.gData.GetJoinedGroup(gameID),
        NextSerial: () => ++this.betSerialNumber,
        Send: (slip, group) => {
          expect(group.groupID).toBe(this.seat);
          Send(slip, group);
        },
      }),
      ...groupIDs.map(
        (id) => new top.BetBook({ ...common, bQuick: true, Group: () => top.gData.GetGroup(gameID, id), Send }),
      ),
    ];
  }

  /** The top window passes on the bets that have been announced to it. */
  Relay(): void {
    for (const bet of announced.splice(0)) for (const { betDesk } of windows) betDesk.Enter(bet);
  }

  Join(groupID: number): void {
    this.seat = groupID;
    this.requests.push(groupID);
    for (const { betDesk } of windows) betDesk.JoinSent({ gameID, groupID });
  }

  Serve(manner: Manner): void {
    const wager = this.requests.shift();
    if (wager === undefined) return;
    if (typeof wager === 'number') {
      this.Say({ protocol: Protocol.JoinTable, data: { bOk: true, gameID, groupID: wager, areaID: 1 } });
      this.Say(this.Record(wager));
      return;
    }
    const { groupID, betSerialNumber, round } = wager;
    const table = this.tables.get(groupID);
    const bOk = Boolean(table?.bBetting && table.round === round && !manner.includes('refusal'));
    wager.bRecorded = bOk;
    const data = manner === 'bare refusal' ? { bOk } : { bOk, gameID, groupID, betSerialNumber };
    const [reply, record] = [{ protocol: Protocol.PlaceBet, data }, this.Record(groupID)];
    if (manner === 'record first') this.Say(record);
    if (!bOk || manner !== 'no yes') this.Say(reply, bOk ? undefined : wager);
    if (manner !== 'record first' && manner !== 'bare refusal') this.Say(record);
  }

  NextStage(groupID: number): void {
    const table = this.tables.get(groupID);
    if (!table) return;
    table.bBetting = !table.bBetting;
    if (table.bBetting) table.round++;
    const stage = { gameNo: 1, gameNoRound: table.round, gameStage: table.bBetting ? Stage.Betting : Stage.Dealing };
    this.Say({ protocol: Protocol.TableStage, data: { gameID, groupID, ...stage } });
  }

  Deliver(): void {
    this.answers.shift()?.();
  }

  /** The requests on their way are lost, and the client finds out by a new login or by the silence. */
  Lose(bLogin: boolean): void {
    while (this.answers.length > 0) this.Deliver();
    for (const wager of this.requests.splice(0)) if (typeof wager !== 'number') wager.bVoid = true;
    if (bLogin) for (const { betDesk } of windows) betDesk.BetsLost(gameID);
    else vi.advanceTimersByTime(ANSWER_MS + LATE_MS);
    if (bLogin) this.Join(this.seat);
  }

  /** Every book draws what stands at its table, and beyond that only its own pending chips. */
  Check(): void {
    for (const book of this.books) {
      const { groupID = 0, gameNoRound = 0 } = book.group ?? {};
      const extra = areaIDs.map((id) => book.Stake(id).amount - this.Staked(groupID, gameNoRound, id));
      assert(Sum(extra) === book.held && Math.min(...extra) >= 0, `${extra} drawn beyond the stakes`);
    }
  }

  private Take(wager: Wager): void {
    this.wagers.push(wager);
    this.requests.push(wager);
    expect(Total(this.Bets((each) => !each.bVoid))).toBeLessThanOrEqual(BALANCE);
    for (const { betArea } of wager.betArr) {
      const staked = this.Staked(wager.groupID, wager.round, betArea);
      expect(staked >= MINIMUM && staked <= MAXIMUM, `${staked} on one area`).toBe(true);
    }
  }

  private Bets(Counts: (wager: Wager) => unknown) {
    return this.wagers.filter(Counts).flatMap((wager) => wager.betArr);
  }

  private Staked(groupID: number, round: number, areaID: number): number {
    return Total(
      On(
        this.Bets((each) => !each.bVoid && each.groupID === groupID && each.round === round),
        areaID,
      ),
    );
  }

  private Record(groupID: number): ServerMessage {
    const round = this.tables.get(groupID)?.round;
    const bets = this.Bets((each) => each.bRecorded && each.groupID === groupID && each.round === round);
    const chips = areaIDs.map((id) => [id, On(bets, id).map((bet) => bet.addBetMoney)] as const);
    const data = {
      ...{ gameID, groupID, areaID: 1, memberID: ME },
      balance: BALANCE - Total(this.Bets((each) => each.bRecorded)),
      dtAreaBetMoney: Object.fromEntries(chips.map(([id, list]) => [id, Sum(list)])),
      dtAreaBetMoneyArr: Object.fromEntries(chips),
    };
    return { protocol: Protocol.MemberBet, data };
  }

  private Say({ protocol, data }: ServerMessage, refused?: Wager): void {
    this.answers.push(() => {
      if (refused) refused.bVoid = true;
      this.Hear(protocol, data);
    });
  }

  private Hear(protocol: number, data: ServerData): void {
    for (const { betDesk } of windows) betDesk.SetDataFromServer({ protocol, data }, gameID);
  }
}

const book = fc.nat(2);
const groupID = fc.constantFrom(...groupIDs);
const manner = fc.constantFrom<Manner>('polite', 'record first', 'no yes', 'refusal', 'bare refusal');
const step = fc.oneof(
  {
    weight: 8,
    arbitrary: fc.tuple(fc.constant('tap'), book, fc.constantFrom(...areaIDs), fc.constantFrom(10, 50, 100)),
  },
  { weight: 6, arbitrary: fc.tuple(fc.constant('submit'), book, fc.boolean()) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('cancel'), book) },
  { weight: 2, arbitrary: fc.tuple(fc.constant('repeat'), book) },
  { weight: 4, arbitrary: fc.tuple(fc.constant('serve'), manner) },
  { weight: 8, arbitrary: fc.tuple(fc.constant('deliver')) },
  { weight: 2, arbitrary: fc.tuple(fc.constant('stage'), groupID) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('join'), groupID) },
  { weight: 1, arbitrary: fc.tuple(fc.constant('lose'), fc.boolean()) },
);

test('in any order of events, what is drawn is what is staked or about to be, and nothing goes out beyond balance or limits', () => {
  vi.useFakeTimers();
  const Play = fc.property(fc.array(step, { maxLength: 120, size: 'max' }), (steps) => {
    const casino = new Casino();
    const { books } = casino;
    try {
      for (const next of steps) {
        if (next[0] === 'tap') books[next[1]]?.Tap(next[2], next[3]);
        else if (next[0] === 'cancel') books[next[1]]?.SetComfirmChips();
        else if (next[0] === 'repeat') books[next[1]]?.Repeat();
        else if (next[0] === 'serve') casino.Serve(next[1]);
        else if (next[0] === 'deliver') casino.Deliver();
        else if (next[0] === 'stage') casino.NextStage(next[1]);
        else if (next[0] === 'join') casino.Join(next[1]);
        else if (next[0] === 'lose') casino.Lose(next[1]);
        else {
          books[next[1]]?.Submit();
          // A message may reach the windows before the top window has heard of the bet.
          if (next[2]) casino.Deliver();
          casino.Relay();
        }
        casino.Check();
      }
    } finally {
      announced.length = 0;
      vi.clearAllTimers();
      for (const each of books) each.SetComfirmChips();
    }
  });
  fc.assert(Play, { seed: 7, numRuns: 250 });
}, 60_000);
