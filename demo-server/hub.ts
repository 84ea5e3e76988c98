import { CHAT, LOBBY } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import { Append } from './ledger';
import type { Member } from './member';
import { Mishaps } from './mishaps';

/** The `data` of a message. Its keys go out in the order in which they are written. */
export type Data = Record<string, unknown>;

interface Place {
  gameID: number;
  groupID: number;
}

const IsSamePlace = (a: Place | undefined, b: Place) => a?.gameID === b.gameID && a.groupID === b.groupID;

export interface Wire {
  send(text: string): void;
  terminate(): void;
}

/** One socket of one client. */
export class Connection {
  /** Nobody until a login has been accepted. */
  member: Member | undefined;
  /** The joined table or, on the chat socket, the table whose chat room has been entered. */
  place: Place | undefined;

  constructor(
    readonly gameID: number,
    readonly wire: Wire,
    private readonly mishaps: Mishaps,
  ) {}

  Send(protocol: number, data: Data = {}): void {
    const frame = JSON.stringify({ protocol, data });
    this.mishaps.Carry(this.gameID, protocol, () => this.wire.send(frame));
  }

  /** Shows a message of the client's message table. */
  Tell(msgID: number): void {
    this.Send(Protocol.ServerMessage, { msgID, args: null });
  }

  Kick(msgID: number, args: unknown = null): void {
    this.Send(Protocol.ServerKick, { msgID, args });
  }
}

/** What the lobby socket hears of every table. */
const lobbyProtocols: readonly number[] = [
  Protocol.TableStage,
  Protocol.TableInfo,
  Protocol.RoadHistory,
  Protocol.TakeSeat,
  Protocol.LeaveSeat,
  Protocol.TableBetTotals,
  Protocol.BetCountdown,
];

const CHAT_HISTORY = 20;

/** The open connections, and who among them hears what. */
export class Hub {
  readonly connections = new Set<Connection>();
  readonly mishaps = new Mishaps();
  private readonly chatLines = new Map<string, Data[]>();

  LoggedIn(): Connection[] {
    return [...this.connections].filter((connection) => connection.member);
  }

  /** The game connections that have joined a table. */
  Seated(place: Place): Connection[] {
    return this.LoggedIn().filter((connection) => connection.gameID !== CHAT && IsSamePlace(connection.place, place));
  }

  Of(member: Member): Connection[] {
    return this.LoggedIn().filter((connection) => connection.member === member);
  }

  /** An event of one of a game's tables. */
  Broadcast(gameID: number, protocol: number, data: Data): void {
    const listeners = lobbyProtocols.includes(protocol) ? [gameID, LOBBY] : [gameID];
    for (const connection of this.LoggedIn())
      if (listeners.includes(connection.gameID)) connection.Send(protocol, data);
  }

  /** A member's own bets and winnings go by the game's socket, or by the lobby's when that one is not open. */
  ToMember(member: Member, gameID: number, protocol: number, data: Data): void {
    const own = this.Of(member);
    const route = own.some((connection) => connection.gameID === gameID) ? gameID : LOBBY;
    for (const connection of own) if (connection.gameID === route) connection.Send(protocol, data);
  }

  SendBalance(member: Member): void {
    const { memberID, balance } = member;
    for (const connection of this.Of(member)) connection.Send(Protocol.BalanceUpdate, { memberID, balance });
  }

  ChatHistory({ gameID, groupID }: Place): Data[] {
    const key = `${gameID}_${groupID}`;
    const lines = this.chatLines.get(key) ?? [];
    this.chatLines.set(key, lines);
    return lines;
  }

  Chat(place: Place, line: Data): void {
    const data = { gameID: place.gameID, groupID: place.groupID, areaID: -1, ...line };
    Append(this.ChatHistory(place), data, CHAT_HISTORY);
    for (const connection of this.LoggedIn()) {
      if (connection.gameID === CHAT && IsSamePlace(connection.place, place))
        connection.Send(Protocol.ChatMessage, data);
    }
  }

  /** The server's own line in a table's chat. */
  Notice(place: Place, messageType: 'Tip' | 'WinMoney', fields: readonly (string | number)[]): void {
    const joined = fields.map((field) => String(field).replaceAll(',', ' ')).join(',');
    this.Chat(place, { sender: 'GameServer', messageType, arguments: joined, contents: '' });
  }
}
