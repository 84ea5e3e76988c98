/*
 * Plays the server and the top window for the betting tests. Messages given to Hear go through the
 * desk into the store, books made by Book push their requests into `sent`, and Accept answers the
 * latest of them. Reset has to run before a table is constructed, since it installs the fake clock
 * and links the mocked PostToTop to the desk.
 */
import { vi } from 'vitest';
import { PostToTop } from '../common/frames';
import { Sum } from '../common/money';
import type { Game } from '../games/types';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
import type { BetSlip } from '../protocol/requests';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { autoBet } from './autoBet';
import { BetBook, type BetRules } from './BetBook';
import { betDesk } from './betDesk';

export const ME = 7;
const AREA = 1001;

/** A table in its first countdown, for unit tests that have mocked `common/frames`. */
export class TestTable {
  readonly sent: BetSlip[] = [];
  private betSerialNumber = 0;

  /** Empties the store and the desk, stops the clock and stands in for the top window. */
  static Reset(balance: number): void {
    vi.useFakeTimers();
    // Book holds on to its game's record, so replacing `dtGame` alone would leave older books with
    // their tables.
    for (const game of Object.values(gData.dtGame)) game.dtGroup = {};
    gData.dtGame = {};
    Object.assign(gData.myData, { memberID: ME, accountType: 1, balance });
    autoBet.bAutoBet = false;
    betDesk.Restore();
    // Only "BetSent" has an effect, and at once, without a real message between windows.
    vi.mocked(PostToTop).mockImplementation((...post) => post[0] === 'BetSent' && betDesk.Enter(post[1]));
  }

  constructor(
    private readonly game: Game,
    limits: ServerData,
    private readonly groupID = 1,
  ) {
    // The table has to be in the store first, because NextRound reads its record through `group`,
    // which throws when there is none.
    this.Hear(Protocol.TableInfo, limits);
    this.NextRound();
  }

  get group(): GroupRecord {
    const group = gData.GetGroup(this.game.id, this.groupID);
    if (!group) throw new Error('The store has been emptied');
    return group;
  }

  Book(rules: Partial<BetRules> = {}): BetBook {
    const game = gData.dtGame[this.game.id];
    return new BetBook({
      game: this.game,
      Group: () => game?.dtGroup[this.groupID],
      NextSerial: () => ++this.betSerialNumber,
      Send: (slip) => this.sent.push(slip),
      OnChange() {},
      ...rules,
    });
  }

  Hear(protocol: number, data: ServerData): void {
    const gameID = this.game.id;
    betDesk.SetDataFromServer({ protocol, data: { gameID, groupID: this.groupID, ...data } }, gameID);
  }

  NextRound(): void {
    const round = { gameNo: 1, gameNoRound: this.group.gameNoRound + 1 };
    this.Hear(Protocol.TableStage, { ...round, gameStage: Stage.Betting });
    this.Countdown();
  }

  /**
   * Counts on from the record, so a second call within a round opens the second countdown.
   */
  Countdown(): void {
    this.Hear(Protocol.BetCountdown, { betTimeCount: this.group.betTimeCount + 1, timeMillisecond: 20_000 });
  }

  /** Accepts and records the latest request. */
  Accept(seatID?: number): void {
    const { betArr = [], betSerialNumber } = this.sent.at(-1) ?? {};
    // A copy, with a new list for each area that grows, so that the store's record changes only
    // through the message below.
    const chips = { ...gData.GetMyMember(this.group)?.dtAreaBetMoneyArr };
    for (const { betArea, addBetMoney } of betArr) chips[betArea] = [...(chips[betArea] ?? []), addBetMoney];
    // The reply comes first and the record second. The record carries the totals for the round,
    // not just the new bet: 100 on top of 100 gives 200 and the list [100, 100].
    this.Hear(Protocol.PlaceBet, { bOk: true, betSerialNumber });
    this.Hear(Protocol.MemberBet, {
      areaID: AREA,
      memberID: ME,
      seatID,
      balance: gData.myData.balance - Sum(betArr.map((bet) => bet.addBetMoney)),
      dtAreaBetMoney: Object.fromEntries(Object.entries(chips).map(([id, list]) => [id, Sum(list)])),
      dtAreaBetMoneyArr: chips,
    });
  }
}
