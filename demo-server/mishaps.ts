import { Protocol } from '../src/protocol/protocol';
import type { Data } from './hub';

interface Kept {
  protocol: number;
  Deliver(): void;
}

/** What the server has said on one game's sockets and the client has not heard yet. */
export class Hold {
  private kept: Kept[] = [];

  constructor(
    readonly Catches: (gameID: number, protocol: number) => boolean,
    private readonly End: () => void,
  ) {}

  /** Of the messages that wait, oldest first. */
  get protocols(): number[] {
    return this.kept.map((message) => message.protocol);
  }

  Keep(message: Kept): void {
    this.kept.push(message);
  }

  /** Lets the waiting messages of these protocols through, in the order named, and goes on holding. */
  Pass(...protocols: number[]): void {
    for (const protocol of protocols) {
      for (const message of this.kept) if (message.protocol === protocol) message.Deliver();
      this.kept = this.kept.filter((message) => message.protocol !== protocol);
    }
  }

  /** Ends the hold, and delivers what waits. */
  Release(): void {
    for (const message of this.kept) message.Deliver();
    this.Drop();
  }

  /** Ends the hold; what waits is lost. */
  Drop(): void {
    this.kept = [];
    this.End();
  }
}

interface Snub {
  protocol: number;
  gameID: number;
  /** What is said in place of the true answer, if anything. */
  reply?: Data;
  /** Keys that replace the request's, which is then carried out and answered. */
  changes?: Data;
}

/** The ways in which a test makes the server slow, silent or curt. */
export class Mishaps {
  private readonly holds = new Set<Hold>();
  private readonly snubs: Snub[] = [];

  Hold(gameID: number, protocols: readonly number[]): Hold {
    const Catches = (id: number, protocol: number) =>
      id === gameID && (protocols.length > 0 ? protocols.includes(protocol) : protocol !== Protocol.Heartbeat);
    const hold: Hold = new Hold(Catches, () => this.holds.delete(hold));
    this.holds.add(hold);
    return hold;
  }

  /** Every message to a client passes here. */
  Carry(gameID: number, protocol: number, Deliver: () => void): void {
    const hold = [...this.holds].find(({ Catches }) => Catches(gameID, protocol));
    if (hold) hold.Keep({ protocol, Deliver });
    else Deliver();
  }

  Snub(snub: Snub): void {
    this.snubs.push(snub);
  }

  /** The snub that a request is due, once. */
  TakeSnub(gameID: number, protocol: number): Snub | undefined {
    const index = this.snubs.findIndex((snub) => snub.gameID === gameID && snub.protocol === protocol);
    return index < 0 ? undefined : this.snubs.splice(index, 1)[0];
  }
}
