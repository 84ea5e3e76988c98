import { randomBytes, randomUUID, scryptSync, timingSafeEqual } from 'node:crypto';
import { Amount, type Cents } from './cents';
import type { Clock } from './clock';
import { Append, Ledger, Net, type TradeKind } from './ledger';

export const GUEST_ACCOUNT = 'ANONYMOUS';
const WIN_RATE_ROUNDS = 20;

export interface MemberDetails {
  kind: 'member' | 'guest' | 'simulated';
  memberID: number;
  account: string;
  userName: string;
  currencyCode: string;
}

export class Member {
  readonly kind: MemberDetails['kind'];
  readonly memberID: number;
  readonly account: string;
  readonly currencyCode: string;
  /** The same on all of the member's connections. */
  readonly sid: string;
  readonly ledger = new Ledger();
  userName: string;
  headID = 1;
  chipsSetting = '';
  follow1 = '';
  follow2 = '';
  bRedPacket = false;
  /** False makes the client ask for a new password before a table opens. */
  bValidPassword = true;
  /** How far the member's video lags, as their client reports at login. */
  videoDelay = 3000;
  /** Game id to the id of the chosen limit set. */
  readonly limitChoice = new Map<number, number>();
  /** Game id to the names of the areas that the member may not bet on. */
  readonly bannedAreas = new Map<number, string[]>();
  /** The part of the balance that open bets may still lose on top of their stakes. */
  held: Cents = 0;
  private cents: Cents = 0;
  private password: { salt: Buffer; hash: Buffer } | undefined;

  constructor(
    details: MemberDetails,
    private readonly clock: Clock,
  ) {
    this.kind = details.kind;
    this.memberID = details.memberID;
    this.account = details.account;
    this.userName = details.userName;
    this.currencyCode = details.currencyCode;
    this.sid = `${this.kind === 'guest' ? GUEST_ACCOUNT : ''}${randomUUID()}`;
  }

  get balance(): number {
    return Amount(this.cents);
  }

  get available(): Cents {
    return this.cents - this.held;
  }

  /** The percentage of the latest rounds that ended with a gain. */
  get winRate(): number {
    const rounds = this.ledger.rounds.slice(-WIN_RATE_ROUNDS);
    const won = rounds.filter(({ bets }) => Net(bets) > 0);
    return Math.round((100 * won.length) / Math.max(rounds.length, 1));
  }

  /** The only way in which the balance changes. */
  Move(kind: TradeKind, cents: Cents): void {
    if (cents === 0) return;
    this.cents += cents;
    Append(this.ledger.trades, { time: this.clock.Now(), kind, amount: Amount(cents), balance: this.balance });
  }

  SetPassword(password: string): void {
    const salt = randomBytes(16);
    this.password = { salt, hash: scryptSync(password, salt, 32) };
  }

  HasPassword(password: string): boolean {
    if (!this.password) return false;
    return timingSafeEqual(scryptSync(password, this.password.salt, 32), this.password.hash);
  }

  /** The keys that name the member in a message. */
  Profile() {
    const { memberID, userName, headID, currencyCode, balance, winRate } = this;
    return { memberID, userName, headID, currencyCode, currencyName: currencyCode, currencyRate: 1, balance, winRate };
  }
}
