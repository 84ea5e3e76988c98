import { IsMainPage, PostToTop } from '../common/frames';
import { Guard } from '../common/guard';
import { Message, ShowMessage } from '../common/messages';
import { Exact, Sum } from '../common/money';
import type { Table } from '../protocol/frameMessages';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { BetState, DeskState, GroupRecord, OpenBet, SentBet } from '../protocol/records';
import type { Bet } from '../protocol/requests';
import type { ServerData, ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';

/** How long a quick bet shuts its table without its record. */
const QUICK_MS = 1000;
/** How long the answer to a bet may take, even past its round. */
const LATE_MS = 30_000;

export const Total = (bets: readonly Bet[]): number => Sum(bets.map((bet) => bet.addBetMoney));
export const On = (bets: readonly Bet[], areaID: number): Bet[] => bets.filter((bet) => bet.betArea === areaID);

/** What has happened at a table: its stage or the player's stakes have changed, a countdown begins, or the player leaves. */
export type TableEvent = 'change' | 'countdown' | 'leaving';

/** Whoever draws bets that are on their way. */
export interface DeskListener {
  Hear(event: TableEvent, table: Table): void;
}

const IsAt = (a: Table, b: Pick<ServerData, 'gameID' | 'groupID'>) => a.gameID === b.gameID && a.groupID === b.groupID;
const GroupOf = ({ gameID, groupID }: Table) => gData.GetGroup(gameID, groupID);
/** What every window calls the round: a room may be behind the others. */
const RoundName = (table: Table) => {
  const { gameNo = 0, gameNoRound = 0 } = GroupOf(table) ?? {};
  return `${gameNo}/${gameNoRound}`;
};
/** Its round is not over. A table that closes ends it, too. */
function IsPresent(bet: OpenBet): boolean {
  const group = GroupOf(bet);
  return group !== undefined && group.roundSerial === bet.roundSerial && group.gameStage !== Stage.Closed;
}

/** Their fate at the casino is open. */
const unanswered: readonly BetState[] = ['early', 'sent', 'lost'];
/** The store does not hold them yet, so they are drawn from here. */
const drawn: readonly BetState[] = [...unanswered, 'accepted'];

/** The stakes of one member that a message gives, at whatever depth, each with the ids of the levels above it. */
function StakesOf(memberID: number, data: ServerData, above: ServerData = {}): ServerData[] {
  const { gameID = above.gameID, groupID = above.groupID, areaID = above.areaID, dtAreaBetMoney } = data;
  const ids = { gameID, groupID, areaID };
  const below = data.gameArr ?? data.groupArr ?? data.areaArr ?? data.memberArr ?? [];
  const own = data.memberID === memberID && dtAreaBetMoney ? [{ ...ids, dtAreaBetMoney }] : [];
  return [...own, ...below.flatMap((each) => StakesOf(memberID, each, ids))];
}

/** What the store holds in the place of such stakes. */
const StoredStakes = ({ gameID, groupID, areaID = -1 }: ServerData) =>
  gData.GetGroup(gameID, groupID)?.dtArea[areaID]?.dtMember[gData.myData.memberID]?.dtAreaBetMoney;

/** Gives a message to the store. Says which stakes of the player's it has brought, and what was known before. */
function Merge(message: ServerMessage, socketGameID: number) {
  const stakes = StakesOf(gData.myData.memberID, message.data).map((now) => ({ now, known: StoredStakes(now) }));
  gData.SetDataFromServer(message, socketGameID);
  // The store drops the records of the player's other logins.
  return stakes.filter(({ now }) => StoredStakes(now) === now.dtAreaBetMoney);
}

/**
 * The player's bets and joins that are on their way, whichever window sent them. Every window has a desk. The top window
 * tells each of every request and every answer, in one order, so they agree.
 *
 * The life of a bet: its states, and what leads from one to the next. Only a message does; silence settles nothing. "The
 * record" is the player's at the table, once it has grown by some of the bet: what the server has booked stands, however
 * little. A bet that is gone has left the desk.
 *
 *   early     The top window has yet to pass it on: sent. What this window hears before that is about older bets.
 *   sent      Yes: accepted. No: gone. The record comes before the yes: recorded. Its socket has logged in again, so no
 *             answer can come: lost.
 *   accepted  The record: gone. After a new login any record will do: it is newer than the bet.
 *   recorded  The store draws it. It only waits for its yes, which would else pass for the next bet's: gone.
 *   lost      The next list or record that tells the stakes at its table shows whether it was booked: gone.
 *
 * A bet is drawn until its round is over, and stays for `LATE_MS` at least, since its answer may yet come.
 */
class BetDesk {
  /** Oldest first. */
  private bets: OpenBet[] = [];
  /** By game, the joins that have had no reply, oldest first. */
  private joins: DeskState['joins'] = {};
  private readonly listeners = new Set<DeskListener>();

  /** For a frame that has just loaded, along with the store. */
  get state(): DeskState {
    const { bets, joins } = this;
    return { bets, joins };
  }

  Restore({ bets, joins }: DeskState = { bets: [], joins: {} }): void {
    this.bets = bets;
    this.joins = joins;
  }

  Listen(listener: DeskListener): void {
    this.listeners.add(listener);
  }

  StopListening(listener: DeskListener): void {
    this.listeners.delete(listener);
  }

  /** The bets of a table's present round that the store does not hold yet. */
  At(group: GroupRecord | undefined, states: readonly BetState[] = drawn): OpenBet[] {
    return this.bets.filter((bet) => states.includes(bet.state) && group && IsAt(bet, group) && IsPresent(bet));
  }

  /** A room's bet shuts the room until its record comes. Any other bet shuts its table for a second at most. */
  IsShut(group: GroupRecord | undefined, bQuick = false): boolean {
    return this.At(group).some((bet) => !(bQuick || bet.bQuick) || bet.sentAt + QUICK_MS > Date.now());
  }

  /** While this holds, the server would book a room's bet at another table than the one on show. */
  IsJoining(gameID: number): boolean {
    return (this.joins[gameID] ?? []).some((join) => !join.bSettled);
  }

  /** The table that the player will be at once all joins are answered, if any waits. */
  Destination(gameID: number): number | undefined {
    return this.joins[gameID]?.at(-1)?.groupID;
  }

  /** This bet is about to be sent. It counts here at once, and everywhere once the top window has passed it on. */
  Announce(request: Omit<SentBet, 'id' | 'sentAt' | 'round'>): void {
    const bet = { ...request, round: RoundName(request), id: Math.random(), sentAt: Date.now() };
    this.Enter(bet, 'early');
    PostToTop('BetSent', bet);
  }

  Enter(sent: SentBet, state: BetState = 'sent'): void {
    const early = this.bets.find(({ id }) => id === sent.id);
    // It may come from a window that is still in the round before.
    const { roundSerial } = (sent.round === RoundName(sent) && GroupOf(sent)) || {};
    if (early?.state === 'early') early.state = state;
    else if (!early) this.bets.push({ ...sent, state, roundSerial });
    this.Tell('change', sent);
  }

  JoinSent({ gameID, groupID }: Table): void {
    this.joins[gameID] = [...(this.joins[gameID] ?? []), { groupID }];
    this.Tell('leaving', { gameID, groupID: gData.dtGame[gameID]?.groupID ?? -1 });
  }

  /** A game's socket has logged in again, so the answers that the one before it owed will never come. */
  AnswersLost(gameID: number, openedAt: number): void {
    delete this.joins[gameID];
    for (const bet of this.bets.filter((each) => each.gameID === gameID && each.sentAt <= openedAt)) {
      if (bet.state === 'recorded') this.Remove(bet);
      else if (bet.state === 'sent') bet.state = 'lost';
      else if (bet.state === 'accepted') bet.bOutlived = true;
      this.Tell('change', bet);
    }
  }

  /** Everything that the servers say comes here. A bet leaves the desk in the very step in which its record arrives. */
  SetDataFromServer(message: ServerMessage, socketGameID: number): void {
    const { protocol, data } = message;
    // A refusal need name neither its game nor its table.
    const { gameID = socketGameID, groupID = -1 } = data;
    const table = { gameID, groupID };
    const answered = protocol === Protocol.PlaceBet ? this.TakeAnswer(gameID, data) : undefined;
    if (protocol === Protocol.JoinTable) this.TakeJoin(table, data);

    const present = this.bets.filter(IsPresent);
    const records = Merge(message, socketGameID);
    const recorded = records.flatMap(({ now, known }) => this.TakeRecord(now, known));
    const listed = data.gameArr?.flatMap(({ groupArr = [] }) => groupArr.filter(({ areaArr }) => areaArr)) ?? [];
    const told = protocol === Protocol.MemberBet ? records.map(({ now }) => now) : listed;
    const IsTold = (bet: OpenBet) => bet.gameID === socketGameID && told.some((each) => each.groupID === bet.groupID);
    const refused = this.bets.filter((bet) => bet.state === 'lost' && IsPresent(bet) && IsTold(bet));
    const over = present.filter((bet) => !IsPresent(bet));
    this.End(over, refused);

    for (const bet of [answered, ...recorded, ...refused, ...over]) if (bet) this.Tell('change', bet);
    const bOwnRecord = protocol === Protocol.MemberBet && data.memberID === gData.myData.memberID;
    if (protocol === Protocol.TableStage || bOwnRecord) this.Tell('change', table);
    if (protocol === Protocol.BetCountdown) this.Tell('countdown', table);
  }

  /**
   * An answer need not say which bet it is to. One socket answers in order: a yes is to the oldest that has had none, even
   * one of the round before, and a no to the oldest of this round, or a stake that does not stand would stay drawn.
   */
  private TakeAnswer(gameID: number, { bOk, bUnsent, betSerialNumber, groupID }: ServerData): OpenBet | undefined {
    const states = bOk ? ['sent', 'recorded'] : ['sent'];
    const waiting = this.bets.filter(
      (each) =>
        states.includes(each.state) &&
        IsAt(each, { gameID, groupID: groupID ?? each.groupID }) &&
        (!betSerialNumber || betSerialNumber === each.betSerialNumber),
    );
    const bet = bUnsent ? waiting.at(-1) : (!bOk && waiting.find(IsPresent)) || waiting[0];
    if (bet && bOk && bet.state === 'sent') bet.state = 'accepted';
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
   * The player's record, or what another message holds of it, such as the table list of a new login. Each bet claims
   * its part of what the record has grown by, the likeliest first, and none may count twice.
   */
  private TakeRecord({ gameID, groupID, dtAreaBetMoney: now = {} }: ServerData, known: typeof now = {}): OpenBet[] {
    const grown = new Map(Object.entries(now).map(([id, sum]) => [Number(id), Exact(sum - (known[id] ?? 0))]));
    const Claim = ({ betArea, addBetMoney }: Bet) => {
      const left = grown.get(betArea) ?? 0;
      grown.set(betArea, Math.max(0, Exact(left - addBetMoney)));
      return left > 0;
    };
    // The first record after a login is older than what has been sent since.
    const order = ['accepted', 'lost', 'sent'] as const;
    const booked = order
      .flatMap((state) => this.At(gData.GetGroup(gameID, groupID), [state]))
      .filter((bet) => bet.betArr.map(Claim).includes(true) || bet.bOutlived);
    for (const bet of booked) {
      if (bet.state === 'sent') bet.state = 'recorded';
      else this.Remove(bet);
    }
    return booked;
  }

  /** The player hears that a bet has failed, or that nobody has said what became of it. */
  private End(over: readonly OpenBet[], refused: readonly OpenBet[]): void {
    this.bets = this.bets.filter((bet) =>
      IsPresent(bet) ? !refused.includes(bet) : bet.sentAt + LATE_MS > Date.now(),
    );
    if (!IsMainPage()) return;
    if (refused.length > 0) ShowMessage(Message.BetFailed);
    else if (over.some((bet) => unanswered.includes(bet.state))) ShowMessage(Message.CheckBet);
  }

  private Remove(bet: OpenBet): void {
    this.bets = this.bets.filter((each) => each !== bet);
  }

  private Tell(event: TableEvent, table: Table): void {
    for (const listener of this.listeners) Guard(() => listener.Hear(event, table));
  }
}

export const betDesk = new BetDesk();
