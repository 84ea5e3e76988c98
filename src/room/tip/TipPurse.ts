import { Exact, IsPositiveAmount } from '../../common/money';
import { Protocol } from '../../protocol/protocol';
import type { ServerMessage } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';

/** The money side of tipping. */
export class TipPurse {
  /** By table, the sum of the tips that the server has accepted. */
  private readonly totalTipsCount = new Map<number, number>();

  Total(groupID: number): number {
    return this.totalTipsCount.get(groupID) ?? 0;
  }

  CleanTotalTipsCount(groupID: number): void {
    this.totalTipsCount.delete(groupID);
  }

  /** Lowers this room's balance at once; the server's next one replaces it. False when it does not cover the tip. */
  Take(tipMoney: number): boolean {
    const { myData } = gData;
    if (!IsPositiveAmount(tipMoney) || myData.balance < tipMoney) return false;
    myData.balance = Exact(myData.balance - tipMoney);
    return true;
  }

  /** A tip's yes goes to the whole table. */
  SetDataFromServer({ protocol, data }: ServerMessage): void {
    const { bOk, gameID, groupID = -1, memberID, tipMoney = 0 } = data;
    if (protocol !== Protocol.DealerTip || !bOk || gameID !== gData.myGameID || memberID !== gData.myData.memberID)
      return;
    this.totalTipsCount.set(groupID, Exact(this.Total(groupID) + tipMoney));
  }
}
