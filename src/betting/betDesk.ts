import { IsMainPage, PostToTop } from '../common/frames';
import { Guard } from '../common/guard';
import { Message, ShowMessage } from '../common/messages';
import { Exact, Sum } from '../common/money';
import type { Table } from '../protocol/frameMessages';
import { Protocol } from '../protocol/protocol';
import type { BetState, DeskState, GroupRecord, OpenBet, SentBet } from '../protocol/records';
import type { Bet } from '../protocol/requests';
import { IsOwnTipAnswer, type ServerData, type ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';

/** How long a bet waits for its answer. */
export const ANSWER_MS = 5000;
/** How much longer its answer may still come. A socket that is silent for so long is given up. */
export const LATE_MS = 30_000;

export const Total = (bets: readonly Bet[]): number => Sum(bets.map((bet) => bet.addBetMoney));
export const On = (bets: readonly Bet[], areaID: number): Bet[] => bets.filter((bet) => bet.betArea === areaID);

/** What has happened at a table: its stage or the player's stakes have changed, a countdown begins, or the player leaves. */
export type TableEvent = 'change' | 'countdown' | 'leaving';

/** A bet book, as the desk knows it. */
export interface DeskBook {
  /** The chips that it has not sent. */
  readonly held: number;
  /** What it keeps back of the balance for a bet that may follow. */
  readonly reserve: number;
  Hear(event: TableEvent, table: Table): void;
}

const IsAt = (a: Table, b: Pick<ServerData, 'gameID' | 'groupID'>) => a.gameID === b.gameID && a.groupID === b.groupID;
const IsTip = (bet: SentBet) => bet.tipMoney !== undefined;
const RoundOf = ({ gameID, groupID }: Table) => gData.GetGroup(gameID, groupID)?.roundSerial;
/** What every window calls the round: a room may be behind the others. */
const RoundName = ({ gameID, groupID }: Table) => {
  const { gameNo = 0, gameNoRound = 0 } = gData.GetGroup(gameID, groupID) ?? {};
  return `${gameNo}/${gameNoRound}`;
};

/** The stakes of one member that a message gives, at whatever depth, each with the ids of the levels above it. */
function StakesOf(memberID: number, data: ServerData, above: ServerData = {}): ServerData[] {
  const { gameID = above.gameID, groupID = above.groupID, areaID = above.areaID, dtAreaBetMoney } = data;
  const ids = { gameID, groupID, areaID };
  const below = data.gameArr ?? data.groupArr ?? data.areaArr ?? data.memberArr ?? [];
  const own = data.memberID === memberID && dtAreaBetMoney ? [{ ...ids, dtAreaBetMoney }] : [];
  return [...own, ...below.flatMap((each) => StakesOf(memberID, each, ids))];
}

const unanswered: readonly BetState[] = ['early', 'sent'];
/** They are drawn, and taken off the balance until it allows for them. */
const open: readonly BetState[] = [...unanswered, 'accepted'];

/**
 * The player's bets, tips and joins that are on their way, whichever window sent them: they all draw on one balance.
 * Every window has a desk. The top window tells each of every request and every answer, in one order, so they agree.
 *
 * The life of a bet: its states, and what leads from one to the next. "The record" is the player's at the table, once
 * it has grown by some of the bet: what the server has booked stands, however little. A bet that is gone has left the
 * desk.
 *
 *   early     The top window has yet to pass it on: sent. What this window hears before that is about older bets.
 *   sent      Yes: accepted. No: gone. The record comes before the yes: recorded. `ANSWER_MS` without any: silent.
 *   accepted  The record, or the next round: gone. A record without the bet may be older than the bet, but not after
 *             `ANSWER_MS`: gone. Without any record it stays for its round, and locks its table no longer.
 *   recorded  It only waits for its yes, which would else pass for the next bet's. Yes, or its time is up: gone.
 *   silent    It may yet be booked. Yes: accepted. No, or `LATE_MS` more: gone. The record: recorded.
 *   lost      Its socket has logged in again, so no answer can come. The next list or record of its table shows whether
 *             it was booked: gone.
 *
 * A tip has no record: the balance after its yes ends it, and so does silence.
 */
class BetDesk {
  /** In the top window: what the room on show keeps back for a bet that may follow. */
  roomReserve = 0;
  /** Oldest first. */
  private bets: OpenBet[] = [];
  /** By game, the joins that have had no reply, oldest first. */
  private joins: DeskState['joins'] = {};
  private readonly books = new Set<DeskBook>();

  /** For a frame that has just loaded, along with the store. */
  get state(): DeskState {
    const { bets, joins } = this;
    return { bets, joins };
  }

  /** The balance less the bets and tips on their way. */
  get unspent(): number {
    const owed = this.bets.filter(({ state, bCharged }) => open.includes(state) && !bCharged);
    return Exact(gData.myData.balance - Sum(owed.map((bet) => bet.tipMoney ?? (bet.bFree ? 0 : Total(bet.betArr)))));
  }

  /** What is kept back for bets that may follow, in whichever window: no other bet may take it. */
  get reserve(): number {
    return Sum([this.roomReserve, ...[...this.books].map((book) => book.reserve)]);
  }

  /** What a further chip or a tip may take. */
  get free(): number {
    return Exact(this.unspent - this.reserve - Sum([...this.books].map((book) => book.held)));
  }

  Restore({ bets, joins }: DeskState = { bets: [], joins: {} }): void {
    this.roomReserve = 0;
    this.bets = bets;
    this.joins = joins;
    for (const bet of bets) this.Watch(bet);
  }

  AddBook(book: DeskBook): void {
    this.books.add(book);
  }

  RemoveBook(book: DeskBook): void {
    this.books.delete(book);
  }

  /** The bets of a table's present round that the store does not hold yet. */
  At(group: GroupRecord | undefined, states: readonly BetState[] = open): OpenBet[] {
    if (!group) return [];
    const IsHere = (bet: OpenBet) => IsAt(bet, group) && bet.roundSerial === group.roundSerial;
    return this.bets.filter((bet) => !IsTip(bet) && states.includes(bet.state) && IsHere(bet));
  }

  /** The bets of a table's present round that were given up in silence, and that their socket may still answer. */
  Silent(group: GroupRecord | undefined): OpenBet[] {
    return this.At(group, ['silent']);
  }

  /** Whether a bet at this table still waits for the server. */
  IsWaiting(group: GroupRecord | undefined): boolean {
    return this.At(group).some((bet) => unanswered.includes(bet.state) || bet.deadline > Date.now());
  }

  /** Whether every bet at this table has had its yes or its record. */
  IsAnswered(group: GroupRecord | undefined): boolean {
    return this.At(group, unanswered).length === 0;
  }

  /** The sum of the tips at a table that have had no answer. */
  UnansweredTips(table: Table): number {
    const tips = this.bets.filter((bet) => unanswered.includes(bet.state) && IsAt(bet, table));
    return Sum(tips.map((bet) => bet.tipMoney ?? 0));
  }

  /** While this holds, the server would book a room's bet at another table than the one on show. */
  IsJoining(gameID: number): boolean {
    return (this.joins[gameID] ?? []).some((join) => !join.bSettled);
  }

  /** The table that the player will be at once all joins are answered, if any waits. */
  Destination(gameID: number): number | undefined {
    return this.joins[gameID]?.at(-1)?.groupID;
  }

  /** This bet or tip is about to be sent. It counts here at once, and everywhere once the top window has passed it on. */
  Announce(request: Omit<SentBet, 'id' | 'deadline' | 'round'>): void {
    const bet = { ...request, round: RoundName(request), id: Math.random(), deadline: Date.now() + ANSWER_MS };
    this.Enter(bet, 'early');
    PostToTop('BetSent', bet);
  }

  Enter(sent: SentBet, state: BetState = 'sent'): void {
    const early = this.bets.find(({ id }) => id === sent.id);
    if (early?.state === 'early') early.state = state;
    else if (!early) {
      // It may come from a window that is still in the round before.
      const roundSerial = sent.round === RoundName(sent) ? RoundOf(sent) : undefined;
      const bet = { ...sent, state, roundSerial };
      this.bets.push(bet);
      this.Watch(bet);
    }
    this.Tell('change', sent);
  }

  JoinSent({ gameID, groupID }: Table): void {
    this.joins[gameID] = [...(this.joins[gameID] ?? []), { groupID }];
    this.Tell('leaving', { gameID, groupID: gData.dtGame[gameID]?.groupID ?? -1 });
  }

  /** A game's socket has logged in again, so the answers that the one before it owed will never come. */
  AnswersLost(gameID: number, openedAt: number): void {
    delete this.joins[gameID];
    for (const bet of this.bets.filter((each) => each.gameID === gameID && each.deadline - ANSWER_MS <= openedAt)) {
      if (bet.state === 'recorded' || (bet.state === 'sent' && IsTip(bet))) this.Remove(bet);
      else if (bet.state === 'sent' || bet.state === 'silent') bet.state = 'lost';
      this.Tell('change', bet);
    }
  }

  /** Gives a message to the store. A bet leaves the desk in the very step in which its record arrives. */
  SetDataFromServer(message: ServerMessage, socketGameID: number): void {
    const { protocol, data } = message;
    // A refusal need name neither its game nor its table.
    const { gameID = socketGameID, groupID = -1 } = data;
    const table = { gameID, groupID };
    const bOwn = data.memberID === gData.myData.memberID;
    const bTip = IsOwnTipAnswer(message, gData.myData.memberID);
    const answered = bTip || protocol === Protocol.PlaceBet ? this.TakeAnswer(gameID, data, bTip) : undefined;
    const recorded = this.bets.length > 0 ? StakesOf(gData.myData.memberID, data).flatMap(this.TakeRecord) : [];
    if (bOwn && data.balance !== undefined)
      this.TakeBalance(socketGameID, protocol === Protocol.MemberBet ? table : undefined);
    if (protocol === Protocol.JoinTable) this.TakeJoin(table, data);

    gData.SetDataFromServer(message, socketGameID);
    const told =
      protocol === Protocol.MemberBet && bOwn ? [data] : data.gameArr?.flatMap((game) => game.groupArr ?? []);
    if (told) this.DropLost((bet) => bet.gameID === socketGameID && told.some((each) => each.groupID === bet.groupID));
    const staked = this.bets.filter((bet) => bet.state === 'accepted' && !IsTip(bet));
    this.Remove(...staked.filter((bet) => bet.roundSerial !== RoundOf(bet)));
    for (const bet of [answered, ...recorded]) if (bet) this.Tell('change', bet);
    if (protocol === Protocol.TableStage || (protocol === Protocol.MemberBet && bOwn)) this.Tell('change', table);
    if (protocol === Protocol.BetCountdown) this.Tell('countdown', table);
  }

  /**
   * An answer without a serial number is to the oldest bet that has had none, even one of the round before. But a bet
   * that has met with silence was probably lost, so a yes is to a later one; a no might unlock a table too early.
   */
  private TakeAnswer(
    gameID: number,
    { bOk, betSerialNumber, groupID }: ServerData,
    bTip: boolean,
  ): OpenBet | undefined {
    const states = bOk ? ['sent', 'silent', 'recorded'] : ['sent', 'silent'];
    const waiting = this.bets.filter(
      (each) =>
        states.includes(each.state) &&
        IsTip(each) === bTip &&
        IsAt(each, { gameID, groupID: groupID ?? each.groupID }) &&
        (!betSerialNumber || betSerialNumber === each.betSerialNumber),
    );
    const bet = (bOk && waiting.find(({ state }) => state !== 'silent')) || waiting[0];
    if (bet && bOk && bet.state !== 'recorded') bet.state = 'accepted';
    else if (bet) this.Remove(bet);
    return bet;
  }

  /**
   * Replies come in the order of the joins, so one settles those before it too. Those after it change nothing unless one
   * of them leads to another table. A reply that nothing waits for, such as the second to a join sent twice, is no news.
   */
  private TakeJoin({ gameID, groupID }: Table, { bOk }: ServerData): void {
    const asked = this.joins[gameID] ?? [];
    const later = bOk ? asked.slice(asked.findIndex((join) => join.groupID === groupID) + 1) : [];
    const bThere = later.every((join) => join.groupID === groupID);
    this.joins[gameID] = later.map((join) => ({ ...join, bSettled: join.bSettled || bThere }));
  }

  /**
   * A balance that comes after a bet's yes on the same socket allows for the bet. One that comes with a record does not
   * allow for what that table's record lacks. A tip has no record but the balance.
   */
  private TakeBalance(socketGameID: number, recorded?: Table): void {
    for (const bet of this.bets) {
      if (recorded && !IsTip(bet) && IsAt(bet, recorded)) continue;
      const bInOrder = bet.gameID === socketGameID || bet.deadline <= Date.now();
      bet.bCharged ||= bInOrder && bet.state === 'accepted';
      if (IsTip(bet) && bet.bCharged) this.Remove(bet);
    }
  }

  /**
   * The player's record, or what another message holds of it, such as the table list of a new login. Each bet claims
   * its part of what the record has grown by, the likeliest first, and none may count twice.
   */
  private readonly TakeRecord = ({ gameID, groupID, areaID = -1, dtAreaBetMoney: now = {} }: ServerData): OpenBet[] => {
    const group = gData.GetGroup(gameID, groupID);
    const known = group?.dtArea[areaID]?.dtMember[gData.myData.memberID]?.dtAreaBetMoney ?? {};
    const grown = new Map(Object.entries(now).map(([id, sum]) => [Number(id), Exact(sum - (known[id] ?? 0))]));
    const Claim = ({ betArea, addBetMoney }: Bet) => {
      const left = grown.get(betArea) ?? 0;
      grown.set(betArea, Math.max(0, Exact(left - addBetMoney)));
      return left > 0;
    };
    // The first record after a login is older than what has been sent since.
    const order = ['accepted', 'lost', 'sent', 'silent'] as const;
    const bets = order.flatMap((state) => this.At(group, [state]));
    return bets.filter((bet) => {
      const bBooked = bet.betArr.map(Claim).includes(true);
      // One that comes before the yes says nothing of a bet that has been taken since.
      bet.bMissing = bet.state === 'accepted' && !bBooked && !bet.bFree;
      if (bBooked && (bet.state === 'sent' || bet.state === 'silent')) bet.state = 'recorded';
      else if (bBooked || (bet.bMissing && bet.deadline <= Date.now())) this.Remove(bet);
      return bBooked;
    });
  };

  /** What the first list or record after a login does not hold has never reached the server. */
  private DropLost(IsTold: (bet: OpenBet) => boolean): void {
    const lost = this.bets.filter((bet) => bet.state === 'lost' && IsTold(bet));
    this.Remove(...lost);
    if (lost.length === 0 || !IsMainPage()) return;
    // The list tells only of the present round: a bet on an earlier one may have been booked after all.
    const bKnown = lost.some((bet) => bet.roundSerial === RoundOf(bet));
    ShowMessage(bKnown ? Message.BetFailed : 'text_bet_unanswered');
  }

  private Watch(bet: OpenBet): void {
    const After = (ms: number, Act: () => void) =>
      setTimeout(() => this.bets.includes(bet) && Act(), bet.deadline + ms - Date.now());
    // A frame that has just loaded also gets bets that have been given up.
    if (bet.deadline > Date.now() || bet.state === 'sent') After(0, () => this.EndWait(bet));
    After(LATE_MS, () => bet.state !== 'accepted' && this.Remove(bet));
  }

  /** The player may bet again, and should know when a bet without an answer may have been booked after all. */
  private EndWait(bet: OpenBet): void {
    const bUnanswered = unanswered.includes(bet.state);
    // A tip's yes may come after the balance that allows for it.
    const bTipOver = IsTip(bet) && (bUnanswered || bet.bCharged !== undefined);
    if (bTipOver || bet.state === 'recorded' || bet.bMissing) this.Remove(bet);
    else if (bUnanswered) {
      bet.state = 'silent';
      if (IsMainPage()) ShowMessage('text_bet_unanswered');
    }
    this.Tell('change', bet);
  }

  private Remove(...bets: OpenBet[]): void {
    this.bets = this.bets.filter((bet) => !bets.includes(bet));
  }

  private Tell(event: TableEvent, table: Table): void {
    for (const book of this.books) Guard(() => book.Hear(event, table));
  }
}

export const betDesk = new BetDesk();
