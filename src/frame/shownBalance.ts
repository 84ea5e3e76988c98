import { Exact, Sum } from '../common/money';
import { GetMainVideoDelay } from '../common/videoInfo';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';

/** What these add is no win: a login brings the whole balance, and a refused bet's answer may give its stake back. */
const atOnce: readonly number[] = [Protocol.LoginByAccount, Protocol.MemberBet];

/**
 * The balance as this window draws it: at a table, what a settlement adds waits until the video shows why. The true
 * balance is the store's, and bets are tested against that.
 */
class ShownBalance {
  /** Draw it anew once a gain has waited long enough. */
  readonly views: (() => void)[] = [];
  private gains: { amount: number }[] = [];

  get value(): number {
    return Exact(gData.myData.balance - Sum(this.gains.map(({ amount }) => amount)));
  }

  /** Hears of each message when the store has taken it, with the balance of before and the table that the player sits at. */
  Follow(protocol: number, before: number, seat: GroupRecord | undefined): void {
    const { balance } = gData.myData;
    // A player who has just come to a table has seen none of its results begin.
    if (!seat || protocol === Protocol.JoinTable) this.gains = [];
    else if (balance > before && seat.gameStage !== Stage.Betting && !atOnce.includes(protocol))
      this.Wait(Exact(balance - before));
    // The player has staked money that was yet to be shown.
    if (this.value < 0) this.gains = [];
  }

  /** The player leaves the table, and its video. */
  ShowAll(): void {
    this.gains = [];
    for (const Draw of this.views) Draw();
  }

  /** Its timer is its own: the balance must come right whatever displays are dropped meanwhile. */
  private Wait(amount: number): void {
    const gain = { amount };
    this.gains.push(gain);
    setTimeout(() => {
      this.gains = this.gains.filter((each) => each !== gain);
      for (const Draw of this.views) Draw();
    }, GetMainVideoDelay());
  }
}

export const shownBalance = new ShownBalance();
