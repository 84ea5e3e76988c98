import { betDesk } from '../betting/betDesk';
import { Exact, Sum } from '../common/money';
import { GetMainVideoDelay } from '../common/videoInfo';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';

/** The messages whose balance shows at once: the login's, and the one that tells of a bet or of its refusal. */
const atOnce: readonly number[] = [Protocol.LoginByAccount, Protocol.MemberBet];

/** How long after a faster socket another may still tell of a sum that the account had. */
const LAG_MS = 1000;

interface Money {
  balance: number;
  /** The balance less the bets and tips on their way. */
  unspent: number;
}

/**
 * The balance as this window draws it: at a table, whatever changes it but the player's own spending waits until the
 * video can show why. The true balance is the store's, and bets are tested against that.
 */
class ShownBalance {
  /** They draw the balance anew once a change has waited long enough. */
  readonly views: (() => void)[] = [];
  /** The changes that are yet to be drawn. */
  private waiting: { amount: number }[] = [];
  /** The sums that the account had of late, and until when. */
  private past: { balance: number; until: number }[] = [];

  get value(): number {
    return Exact(gData.myData.balance - Sum(this.waiting.map(({ amount }) => amount)));
  }

  /** For `Follow`, before the store takes a message. */
  Now(): Money {
    return { balance: gData.myData.balance, unspent: betDesk.unspent };
  }

  /** Hears of each message when the store has taken it, with the money of before and the table that the player sits at. */
  Follow(protocol: number, before: Money, seat: GroupRecord | undefined): void {
    const change = Exact(gData.myData.balance - before.balance);
    const bEcho = change !== 0 && this.IsEcho(before.balance);
    // A player who has just come to a table has seen none of its results begin.
    if (!seat || protocol === Protocol.JoinTable) this.waiting = [];
    else {
      const bSpent = change < 0 && before.unspent < before.balance;
      // A table that takes bets has no result to give away.
      const bTelling = seat.gameStage !== Stage.Betting && !bEcho;
      if (change !== 0 && bTelling && !bSpent && !atOnce.includes(protocol)) this.Wait(change);
    }
    // The player has staked money that was yet to be shown.
    if (this.value < 0) this.waiting = [];
  }

  /** The player leaves the table, and its video. */
  ShowAll(): void {
    this.waiting = [];
    for (const Draw of this.views) Draw();
  }

  /** Notes the sum of before, and says whether the new one is old news: a faster socket had told of it. */
  private IsEcho(previous: number): boolean {
    const now = performance.now();
    this.past = this.past.filter(({ until }) => until > now - LAG_MS);
    this.past.push({ balance: previous, until: now });
    return this.past.some(({ balance }) => balance === gData.myData.balance);
  }

  /** Not by `AfterVideo`: the balance must come right whatever displays are dropped meanwhile. */
  private Wait(amount: number): void {
    const change = { amount };
    this.waiting.push(change);
    setTimeout(() => {
      this.waiting = this.waiting.filter((each) => each !== change);
      for (const Draw of this.views) Draw();
    }, GetMainVideoDelay());
  }
}

export const shownBalance = new ShownBalance();
