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
  private latest = 0;
  /** Oldest first, without those that no socket can be behind. */
  private told: Told[] = [];
  /** How far in `told` each socket has come. */
  private readonly places = new Map<number, Told>();

  /** The message, with the latest balance if it tells the player's. */
  Correct({ protocol, data }: ServerMessage, socket: number): ServerMessage {
    const bLogin = protocol === Protocol.LoginByAccount;
    const bOwn = bLogin || data.memberID === gData.myData.memberID;
    if (!bOwn || data.balance === undefined) return { protocol, data };
    return { protocol, data: { ...data, balance: this.Hear(data.balance, socket, bLogin) } };
  }

  private Hear(balance: number, socket: number, bLogin: boolean): number {
    const at = Date.now();
    const place = this.places.get(socket);
    this.told = this.told.filter((each) => at - each.at < LAG_MS);
    const ahead = this.told.slice(place ? this.told.indexOf(place) + 1 : 0);
    // A login tells how things stand.
    const known = bLogin ? undefined : [place, ...ahead].find((each) => each?.balance === balance);
    const now = known ?? { balance, at };
    this.places.set(socket, now);
    if (!known) {
      this.told.push(now);
      this.latest = balance;
    }
    return this.latest;
  }
}

export const balances = new Balances();
