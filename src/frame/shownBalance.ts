import { betDesk } from '../betting/betDesk';
import { Exact, Sum } from '../common/money';
import { GetMainVideoDelay } from '../common/videoInfo';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';

/** The messages whose balance shows at once: the login's, and the one that tells of a bet or of its refusal. */
const atOnce: readonly number[] = [Protocol.LoginByAccount, Protocol.MemberBet];

interface Money {
  balance: number;
  /** The balance less the bets and tips on their way. */
  unspent: number;
  /** The balance as it will be once it allows for the bets and tips that were sent since it came. */
  expected: number;
}

interface Change {
  amount: number;
  /** The balance before this change. */
  before: number;
}

/**
 * The balance as this window draws it: at a table, whatever changes it but the player's own spending waits until the
 * video can show why. The true balance is the store's, and bets are tested against that.
 */
class ShownBalance {
  /** They draw the balance anew once a change has waited long enough. */
  readonly views: (() => void)[] = [];
  /** Oldest first. */
  private waiting: Change[] = [];

  get value(): number {
    return Exact(gData.myData.balance - Sum(this.waiting.map(({ amount }) => amount)));
  }

  /** For `Follow`, before the store takes a message. */
  Now(): Money {
    return { balance: gData.myData.balance, unspent: betDesk.unspent, expected: betDesk.expected };
  }

  /** Hears of each message when the store has taken it, with the money of before and the table that the player sits at. */
  Follow(protocol: number, before: Money, seat: GroupRecord | undefined): void {
    // A player who has just come to a table has seen none of its results begin.
    if (!seat || protocol === Protocol.JoinTable) this.waiting = [];
    else if (gData.myData.balance !== before.balance) this.Take(protocol, before);
    // The player has staked money that was yet to be shown.
    if (this.value < 0) this.waiting = [];
  }

  /** The player leaves the table, and its video. */
  ShowAll(): void {
    this.waiting = [];
    for (const Draw of this.views) Draw();
  }

  /** Every socket tells of each balance, and a slower one goes back to older ones, which must not be seen. */
  private Take(protocol: number, { balance: before, unspent, expected }: Money): void {
    const { balance } = gData.myData;
    // A bet of all that a win has brought goes back to an older balance too, but is news.
    if (balance < before && balance === expected) return;
    const known = this.waiting.findLastIndex((change) => change.before === balance);
    const bSpent = balance < before && unspent < before;
    if (known >= 0) this.waiting.splice(known);
    else if (!bSpent && !atOnce.includes(protocol)) this.Wait({ amount: Exact(balance - before), before });
  }

  /** Not by `AfterVideo`: the balance must come right whatever displays are dropped meanwhile. */
  private Wait(change: Change): void {
    this.waiting.push(change);
    setTimeout(() => {
      this.waiting = this.waiting.filter((each) => each !== change);
      for (const Draw of this.views) Draw();
    }, GetMainVideoDelay());
  }
}

export const shownBalance = new ShownBalance();
