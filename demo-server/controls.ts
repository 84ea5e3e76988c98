import { LOBBY } from '../src/protocol/gameID';
import { Protocol } from '../src/protocol/protocol';
import type { BetSlip } from '../src/protocol/requests';
import type { Casino } from './casino';
import type { Table } from './engine/table';
import type { Connection, Data } from './hub';
import type { Member } from './member';
import { MessageID } from './messageID';
import type { Hold } from './mishaps';
import type { ClientMessage } from './sockets/gameSocket';
import type { Streams } from './video/Streams';

/** What a test can see and do from behind the server. A `gameID` names that game's open sockets. */
export class Controls {
  /** What the clients sent on their sockets, oldest first; kept only with the option `bRecord`. */
  readonly received: ClientMessage[] = [];
  /** The forms that the gateways got, likewise. */
  readonly gatewayCalls: Record<string, string>[] = [];
  /** Keys that replace those of the reply to "GetUrl"; `undefined` leaves one out. */
  readonly urlOverrides: Data = {};

  constructor(
    readonly casino: Casino,
    readonly streams: Streams,
  ) {}

  /** A live table, to steer with `FixNext`, `ToBetting`, `NextStage` and `ToStage`. */
  Table(gameID: number, groupID = 1): Table {
    const table = this.casino.FindTable({ gameID, groupID });
    if (!table) throw new RangeError(`game ${gameID} has no table ${groupID}`);
    return table;
  }

  /** The data of each message that the clients sent under `protocol`, on any socket or on one game's. */
  Received(protocol: number, gameID?: number): Data[] {
    const messages = this.received.filter((message) => message.protocol === protocol);
    return messages.filter((message) => (gameID ?? message.gameID) === message.gameID).map(({ data }) => data);
  }

  Sockets(gameID: number): Connection[] {
    return [...this.casino.hub.connections].filter((connection) => connection.gameID === gameID);
  }

  Push(gameID: number, protocol: number, data: Data = {}): void {
    for (const connection of this.Sockets(gameID)) connection.Send(protocol, data);
  }

  /** Sends a frame that need not be a message. */
  PushText(gameID: number, text: string): void {
    for (const connection of this.Sockets(gameID)) connection.wire.send(text);
  }

  /** Keeps back what the server says under these protocols, or all but the heartbeat, to deliver, reorder or lose. */
  Hold(gameID: number, ...protocols: number[]): Hold {
    return this.casino.hub.mishaps.Hold(gameID, protocols);
  }

  /** The next request of `protocol` is not carried out. Its answer has `bOk` 0 and `data` alone: no ids, no message. */
  Refuse(gameID: number, protocol: number, data: Data = {}): void {
    this.casino.hub.mishaps.Snub({ gameID, protocol, reply: { bOk: 0, ...data } });
  }

  /** The next request of `protocol` is neither carried out nor answered. */
  Ignore(gameID: number, protocol: number): void {
    this.casino.hub.mishaps.Snub({ gameID, protocol });
  }

  /** The next bet is answered with a yes, and these chips alone are booked. */
  BookOnly(gameID: number, ...betArr: BetSlip['betArr']): void {
    this.casino.hub.mishaps.Snub({ gameID, protocol: Protocol.PlaceBet, changes: { betArr } });
  }

  /**
   * Gives a member's stakes on these areas back during the betting. `changes` replace keys of the record that tells of
   * it, such as `balance`; `undefined` leaves one out.
   */
  GiveBack(member: Member, table: Table, areaIDs: readonly number[], changes?: Data): void {
    table.sheet.GiveBack(member, areaIDs);
    table.PublishBets(member, changes);
    table.PublishTotals();
    this.casino.hub.SendBalance(member);
  }

  DropSocket(gameID: number): void {
    for (const connection of this.Sockets(gameID)) connection.wire.terminate();
  }

  Kick(gameID: number = LOBBY, msgID: number = MessageID.DuplicateLogin, args: unknown = null): void {
    for (const connection of this.Sockets(gameID)) connection.Kick(msgID, args);
  }
}
