import { betDesk } from '../../betting/betDesk';
import { Exact, IsPositiveAmount } from '../../common/money';
import { Protocol } from '../../protocol/protocol';
import type { ServerMessage } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';

interface Tip {
  groupID: number;
  amount: number;
  /** The store's balance is still the one that this tip was taken from. */
  bAdvanced: boolean;
}

/** The money side of tipping: a tip leaves the balance at once, and comes back if the server refuses it. */
export class TipPurse {
  /** Sent and not answered, oldest first. */
  private open: Tip[] = [];
  private readonly totalTipsCount = new Map<number, number>();

  Total(groupID: number): number {
    return this.totalTipsCount.get(groupID) ?? 0;
  }

  CleanTotalTipsCount(groupID: number): void {
    this.totalTipsCount.delete(groupID);
  }

  /** A join has come between: the answers still owed will never arrive. */
  Reset(): void {
    this.open = [];
  }

  /** False, with nothing counted, when the balance does not cover the tip beside the player's chips. */
  Take(groupID: number, amount: number): boolean {
    const { myData } = gData;
    if (!IsPositiveAmount(amount) || betDesk.free < amount) return false;
    myData.balance = Exact(myData.balance - amount);
    this.Count(groupID, amount);
    this.open.push({ groupID, amount, bAdvanced: true });
    return true;
  }

  SetDataFromServer({ protocol, data }: ServerMessage): void {
    const { myData } = gData;
    const bOwn = data.memberID === myData.memberID;
    if (bOwn && data.balance !== undefined) for (const tip of this.open) tip.bAdvanced = false;
    // A refusal goes to the tipper alone and need not name them.
    if (protocol !== Protocol.DealerTip || (!bOwn && (data.bOk || data.memberID !== undefined))) return;
    const tip = this.open.shift();
    if (!tip || data.bOk) return;
    if (tip.bAdvanced) myData.balance = Exact(myData.balance + tip.amount);
    this.Count(tip.groupID, -tip.amount);
  }

  private Count(groupID: number, amount: number): void {
    this.totalTipsCount.set(groupID, Math.max(0, Exact(this.Total(groupID) + amount)));
  }
}
