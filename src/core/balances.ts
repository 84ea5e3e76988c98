import { Protocol } from '../protocol/protocol';
import type { ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';

/** A socket that is silent for so long is given up, so none lags any further. */
const LAG_MS = 60_000;

interface Told {
  balance: number;
  at: number;
}

/**
 * All sockets tell the same balances in the same order, and any of them may lag. So what another has told already is no
 * news from one that comes after it, however it compares with the latest.
 */
class Balances {
  /** Oldest first, without those that were replaced too long ago for any socket to tell them. */
  private told: Told[] = [];
  /** How far in `told` each socket has come that is up. */
  private readonly places = new Map<number, Told>();

  /** Another session begins. */
  Reset(): void {
    this.told = [];
    this.places.clear();
  }

  SocketDown(gameID: number): void {
    this.places.delete(gameID);
  }

  /** The message, with the latest balance if it tells the player's. */
  Correct({ protocol, data }: ServerMessage, socket: number): ServerMessage {
    const bOwn = protocol === Protocol.LoginByAccount || data.memberID === gData.myData.memberID;
    if (!bOwn || data.balance === undefined) return { protocol, data };
    return { protocol, data: { ...data, balance: this.Hear(data.balance, socket) } };
  }

  private Hear(balance: number, socket: number): number {
    const at = Date.now();
    this.told = this.told.filter((_, index, told) => at - (told[index + 1]?.at ?? at) < LAG_MS);
    const known = this.Find(balance, socket);
    const now = known ?? { balance, at };
    if (!known) this.told.push(now);
    this.places.set(socket, now);
    return this.told.at(-1)?.balance ?? balance;
  }

  /** Where a socket is that tells this balance, if that is no news. */
  private Find(balance: number, socket: number): Told | undefined {
    const Is = (each: Told) => each.balance === balance;
    const place = this.places.get(socket);
    if (place) return [place, ...this.told.slice(this.told.indexOf(place) + 1)].find(Is);
    // A new socket is hardly behind the others, unless its first word is late. Alone, it is always right.
    return this.places.size > 0 ? this.told.findLast(Is) : undefined;
  }
}

export const balances = new Balances();
