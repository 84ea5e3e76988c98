import { IsMainPage, PostToTop } from '../common/frames';
import { Guard } from '../common/guard';
import { Message, ShowMessage } from '../common/messages';
import { Exact, Sum } from '../common/money';
import type { Table } from '../protocol/frameMessages';
import { Protocol } from '../protocol/protocol';
import type { DeskState, GroupRecord, OpenBet, SentBet } from '../protocol/records';
import type { Bet } from '../protocol/requests';
import { IsOwnTipAnswer, type ServerData, type ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';

/** How long a bet waits for its answer. */
export const ANSWER_MS = 5000;
/** How much longer its answer may still come. A socket that is silent for so long is given up. */
export const LATE_MS = 30_000;

export const Total = (bets: readonly Bet[]): number => Sum(bets.map((bet) => bet.addBetMoney));
export const On = (bets: readonly Bet[], areaID: number): Bet[] => bets.filter((bet) => bet.betArea === areaID);

/** What has happened at a table: to the bets on their way, to the player's record, its stage, its countdown, the seat. */
export type TableEvent = 'sent' | 'recorded' | 'stage' | 'countdown' | 'leaving';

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

/**
 * The player's bets, tips and joins that are on their way, whichever window sent them: they all draw on one balance.
 * Every window has a desk. The top window tells each of every request and every answer, in one order, so they agree.
 *
 * The life of a bet: its states, and what leads from one to the next. "The record" is the player's at the table, once
 * it has grown by the bet. A bet that is gone has left the desk.
 *
 *   early      (`bEarly`) The top window passes it on: sent. What this window hears before that is about older bets.
 *   sent       Yes: accepted. No: gone. The record comes before the yes: overtaken. `ANSWER_MS` without any of them:
 *              given up. Its game's socket logs in again: lost.
 *   accepted   (`bAccepted`) The record, or the next round: gone. No record within `ANSWER_MS` of its sending: overdue.
 *   overdue    (`bOverdue`) The record, or the next round: gone.
 *   overtaken  (in `overtaken`) It is staked, and only waits for its yes, which would else pass for the next bet's. When
 *              that has come, or its time is up: gone.
 *   given up   (in `givenUp`) No, or `LATE_MS` more: gone. The record: overtaken, or gone if it has had its yes. The
 *              socket logs in again: lost.
 *   lost       (given up, and `bLost`) No answer can come. The next list or record of its table shows whether it was
 *              booked: gone.
 *
 * The first four are in `open`: they are drawn, they are taken off the balance until it allows for them itself, and all
 * but an overdue one lock their table. A tip has no record: the balance after its yes ends it, and so does silence.
 */
class BetDesk {
  /** In the top window: what the room on show keeps back for a bet that may follow. */
  roomReserve = 0;
  /** Oldest first. */
  private open: OpenBet[] = [];
  /** Those whose record has overtaken their yes, which must not be taken for the next bet's. */
  private overtaken: OpenBet[] = [];
  /** Those given up in silence. Their answer and their record may yet come, and are not the next bet's either. */
  private givenUp: OpenBet[] = [];
  /** By game, the joins that have had no reply, oldest first. */
  private joins: DeskState['joins'] = {};
  /** A book lives as long as its view does. */
  private readonly books = new Set<WeakRef<DeskBook>>();

  /** For a frame that has just loaded, along with the store. */
  get state(): DeskState {
    const { open, overtaken, givenUp, joins } = this;
    return { open, overtaken, givenUp, joins };
  }

  /** The balance less the bets and tips on their way. */
  get unspent(): number {
    return this.Less((bet) => !bet.bCharged);
  }

  /** The balance less the bets and tips that were sent after it came, and that it therefore cannot allow for. */
  get expected(): number {
    return this.Less((bet) => !bet.bMaybeCharged);
  }

  /** What is kept back for bets that may follow, in whichever window: no other bet may take it. */
  get reserve(): number {
    return Sum([this.roomReserve, ...this.Books().map((book) => book.reserve)]);
  }

  /** What a further chip or a tip may take. */
  get free(): number {
    return Exact(this.unspent - this.reserve - Sum(this.Books().map((book) => book.held)));
  }

  Restore({ open, overtaken, givenUp, joins }: DeskState = { open: [], overtaken: [], givenUp: [], joins: {} }): void {
    this.roomReserve = 0;
    this.open = open;
    this.overtaken = overtaken;
    this.givenUp = givenUp;
    this.joins = joins;
    const late = [...overtaken, ...givenUp];
    for (const bet of [...open, ...late.filter((each) => each.deadline > Date.now())]) this.Watch(bet);
    for (const bet of late) this.ForgetLate(bet);
  }

  AddBook(book: DeskBook): void {
    this.books.add(new WeakRef(book));
  }

  /** The bets of a table's present round that the store does not hold yet. */
  At(group: GroupRecord | undefined, bets: readonly OpenBet[] = this.open): OpenBet[] {
    if (!group) return [];
    return bets.filter((bet) => !IsTip(bet) && IsAt(bet, group) && bet.roundSerial === group.roundSerial);
  }

  /** The bets of a table's present round that were given up in silence, and that their socket may still answer. */
  Silent(group: GroupRecord | undefined): OpenBet[] {
    return this.At(group, this.givenUp).filter((bet) => !bet.bLost);
  }

  /** The sum of the tips at a table that have had no answer. */
  UnansweredTips(table: Table): number {
    return Sum(this.open.filter((bet) => !bet.bAccepted && IsAt(bet, table)).map((bet) => bet.tipMoney ?? 0));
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
    this.Enter({ ...bet, bEarly: true });
    PostToTop('BetSent', bet);
  }

  Enter(sent: SentBet & Pick<OpenBet, 'bEarly'>): void {
    const bet: OpenBet = { ...sent };
    this.open = [...this.open.filter(({ id }) => id !== bet.id), bet];
    this.FollowRounds();
    this.Watch(bet);
    this.Tell('sent', bet);
  }

  JoinSent({ gameID, groupID }: Table): void {
    this.joins[gameID] = [...(this.joins[gameID] ?? []), { groupID }];
    this.Tell('leaving', { gameID, groupID: gData.dtGame[gameID]?.groupID ?? -1 });
  }

  /** A game's socket has logged in again, so the answers that the one before it owed will never come. */
  AnswersLost(gameID: number, openedAt: number): void {
    const IsLost = (bet: OpenBet) => bet.gameID === gameID && bet.deadline - ANSWER_MS <= openedAt;
    delete this.joins[gameID];
    this.overtaken = this.overtaken.filter((bet) => !IsLost(bet));
    for (const bet of this.Heard(gameID).filter((bet) => !bet.bAccepted && IsLost(bet))) {
      this.GiveUp(bet);
      this.Tell('sent', bet);
    }
    for (const bet of this.givenUp) bet.bLost ||= IsLost(bet);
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
    const recorded = this.TakeStakes(data);
    if (bOwn && data.balance !== undefined)
      this.TakeBalance(socketGameID, protocol === Protocol.MemberBet ? table : undefined);
    if (protocol === Protocol.JoinTable) this.TakeJoin(table, data);

    gData.SetDataFromServer(message, socketGameID);
    this.FollowRounds();
    const told =
      protocol === Protocol.MemberBet && bOwn ? [data] : data.gameArr?.flatMap((game) => game.groupArr ?? []);
    if (told) this.DropLost((bet) => bet.gameID === socketGameID && told.some((each) => each.groupID === bet.groupID));
    this.Remove(this.open.filter((bet) => bet.bAccepted && !IsTip(bet) && bet.roundSerial !== RoundOf(bet)));
    for (const bet of [answered, ...recorded]) if (bet) this.Tell('sent', bet);
    if (protocol === Protocol.MemberBet && bOwn) this.Tell('recorded', table);
    if (protocol === Protocol.BetCountdown) this.Tell('countdown', table);
    if (protocol === Protocol.TableStage) this.Tell('stage', table);
  }

  /** An answer without a serial number is to the oldest bet that has had none, even one of the round before. */
  private TakeAnswer(
    gameID: number,
    { bOk, betSerialNumber, groupID }: ServerData,
    bTip: boolean,
  ): OpenBet | undefined {
    const bet = [...this.givenUp, ...(bOk ? this.overtaken : []), ...this.Heard(gameID)].find(
      (each) =>
        !each.bAccepted &&
        !each.bLost &&
        IsTip(each) === bTip &&
        IsAt(each, { gameID, groupID: groupID ?? each.groupID }) &&
        (!betSerialNumber || betSerialNumber === each.betSerialNumber),
    );
    if (bet && bOk) bet.bAccepted = true;
    else if (bet) this.Remove([bet]);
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
   * A balance that comes after a bet's yes on the same socket allows for the bet, and one on another socket perhaps. One
   * that comes with a record does not allow for what that table's record lacks. A tip has no record but the balance.
   */
  private TakeBalance(socketGameID: number, recorded?: Table): void {
    for (const bet of this.open) {
      if (recorded && !IsTip(bet) && IsAt(bet, recorded)) continue;
      bet.bMaybeCharged = true;
      if (bet.gameID === socketGameID || bet.deadline <= Date.now()) bet.bCharged = bet.bAccepted;
    }
    this.Remove(this.open.filter((bet) => IsTip(bet) && bet.bCharged));
  }

  /**
   * The player's record settles the bets that it has grown by: it may be older than a bet. Other messages hold stakes
   * too, such as the table list of a new login, and none may count twice.
   */
  private TakeStakes(data: ServerData): OpenBet[] {
    const records = this.open.length + this.givenUp.length > 0 ? StakesOf(gData.myData.memberID, data) : [];
    return records.flatMap(({ gameID = -1, groupID = -1, ...record }) => this.SettleGrown({ gameID, groupID }, record));
  }

  private SettleGrown(table: Table, { areaID = -1, dtAreaBetMoney: now = {} }: ServerData): OpenBet[] {
    const group = gData.GetGroup(table.gameID, table.groupID);
    const known = { ...group?.dtArea[areaID]?.dtMember[gData.myData.memberID]?.dtAreaBetMoney };
    const bets = this.At(group, [...this.givenUp, ...this.open]).filter((bet) => !bet.bEarly);
    const accepted = bets.filter((bet) => bet.bAccepted);
    const settled: OpenBet[] = [];
    for (const bet of new Set([...accepted, ...bets])) {
      const With = (id: number) => Exact((known[id] ?? 0) + Total(On(bet.betArr, id)));
      const sums = bet.betArr.map(({ betArea }) => [betArea, With(betArea)] as const);
      if (sums.some(([id, sum]) => sum > (now[id] ?? 0))) continue;
      Object.assign(known, Object.fromEntries(sums));
      settled.push(bet);
    }
    this.overtaken.push(...settled.filter((bet) => !bet.bAccepted && !bet.bLost));
    return this.Remove(settled);
  }

  /** What the first list or record after a login does not hold has never reached the server. */
  private DropLost(IsTold: (bet: OpenBet) => boolean): void {
    const lost = this.Remove(this.givenUp.filter((bet) => bet.bLost && IsTold(bet)));
    if (lost.length === 0 || !IsMainPage()) return;
    // The list tells only of the present round: a bet on an earlier one may have been booked after all.
    const bKnown = lost.some((bet) => bet.roundSerial === RoundOf(bet));
    ShowMessage(bKnown ? Message.BetFailed : 'text_bet_unanswered');
  }

  /** A bet from another window may belong to a round that this one has yet to hear of. */
  private FollowRounds(): void {
    for (const bet of this.open) if (bet.round === RoundName(bet)) bet.roundSerial ??= RoundOf(bet);
  }

  /**
   * A game's bets that an answer can be meant for. Those that the top window has yet to pass on are not among them: an
   * answer that is heard before "BetSent" is older than the bet.
   */
  private Heard(gameID: number): OpenBet[] {
    return this.open.filter((bet) => bet.gameID === gameID && !bet.bEarly);
  }

  /** An unanswered bet is given up. An accepted one is staked: it stays for its round, but holds up no other. */
  private Watch(bet: OpenBet): void {
    setTimeout(() => {
      this.overtaken = this.overtaken.filter((each) => each !== bet);
      if (!this.open.includes(bet)) return;
      if (!bet.bAccepted) {
        this.GiveUp(bet);
        // The player may bet again, and should know that this bet may have been booked after all.
        if (!IsTip(bet) && IsMainPage()) ShowMessage('text_bet_unanswered');
      } else if (!IsTip(bet)) bet.bOverdue = true;
      // No balance has come since the server took the tip, so the balance before its yes was the new one.
      else if (bet.bMaybeCharged) this.Remove([bet]);
      this.Tell('sent', bet);
    }, bet.deadline - Date.now());
  }

  private GiveUp(bet: OpenBet): void {
    this.Remove([bet]);
    if (IsTip(bet)) return;
    this.givenUp.push(bet);
    this.ForgetLate(bet);
  }

  private ForgetLate(bet: OpenBet): void {
    const Forget = () => {
      this.overtaken = this.overtaken.filter((each) => each !== bet);
      this.givenUp = this.givenUp.filter((each) => each !== bet);
    };
    setTimeout(Forget, bet.deadline + LATE_MS - Date.now());
  }

  private Remove(bets: OpenBet[]): OpenBet[] {
    this.open = this.open.filter((bet) => !bets.includes(bet));
    this.givenUp = this.givenUp.filter((bet) => !bets.includes(bet));
    return bets;
  }

  private Less(IsOwed: (bet: OpenBet) => boolean): number {
    const owed = this.open.filter(IsOwed).map((bet) => bet.tipMoney ?? Total(bet.betArr));
    return Exact(gData.myData.balance - Sum(owed));
  }

  private Tell(event: TableEvent, table: Table): void {
    for (const book of this.Books()) Guard(() => book.Hear(event, table));
  }

  private Books(): DeskBook[] {
    for (const reference of this.books) if (!reference.deref()) this.books.delete(reference);
    return [...this.books].flatMap((reference) => reference.deref() ?? []);
  }
}

export const betDesk = new BetDesk();
