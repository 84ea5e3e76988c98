import { betDesk, type DeskListener } from '../../betting/betDesk';
import { Exact, IsPositiveAmount } from '../../common/money';
import { IsOwnTipAnswer, type ServerMessage } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';

/** The money side of tipping. A tip on its way is the bet desk's, so it counts against the balance in every window. */
export class TipPurse implements DeskListener {
  /** By table, the tips that the server has accepted. */
  private readonly totalTipsCount = new Map<number, number>();

  constructor(private readonly OnChange: () => void) {
    betDesk.Listen(this);
  }

  /** What has been given at a table, and what is on its way there. */
  Total(groupID: number): number {
    return Exact(this.Given(groupID) + betDesk.UnansweredTips({ gameID: gData.myGameID, groupID }));
  }

  CleanTotalTipsCount(groupID: number): void {
    this.totalTipsCount.delete(groupID);
  }

  /** False, with nothing counted, when the balance does not cover the tip. Chips that are not sent leave it alone. */
  Take(groupID: number, tipMoney: number): boolean {
    if (!IsPositiveAmount(tipMoney) || betDesk.unspent < tipMoney) return false;
    betDesk.Announce({ gameID: gData.myGameID, groupID, betArr: [], tipMoney });
    return true;
  }

  Hear(): void {
    this.OnChange();
  }

  SetDataFromServer(message: ServerMessage): void {
    const { bOk, gameID, groupID = -1, tipMoney = 0 } = message.data;
    if (!bOk || gameID !== gData.myGameID || !IsOwnTipAnswer(message, gData.myData.memberID)) return;
    this.totalTipsCount.set(groupID, Exact(this.Given(groupID) + tipMoney));
    this.OnChange();
  }

  private Given(groupID: number): number {
    return this.totalTipsCount.get(groupID) ?? 0;
  }
}
