/*
 * Shows a button that switches the joined table between commission and no commission, with a short
 * hint beside it. A press asks `SwitchCommission` to make the change, and `Reset` then paints the
 * button from the group's own `commission`. The button keeps no state of its own, so `Reset` runs
 * again after bets and odds updates.
 */
import { SwitchCommission } from '../../betting/commission';
import { Message, ShowMessage } from '../../common/messages';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { TableTypeOf } from '../../games/tableTypes';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers } from '../../protocol/serverMessage';
import { SetOn, SetPressed } from '../../room/marks';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { Timer } from '../../room/Timer';
import { gData } from '../../store/gData';

const HINT_TIME = 1000;

/** Chooses between baccarat with commission and without. */
export class CommissionSwitch implements RoomModule {
  private readonly timer = new Timer();
  private readonly hint = (
    <div id="commission_tips_box" class="pill" role="status">
      <Text id={6169} />
    </div>
  );
  private readonly button = (
    <button type="button" id="free_btn" class="btn bet-extra" onClick={WithSound(Effect.Button, () => this.Switch())}>
      <Text id="bac_no_commission" />
    </button>
  );

  readonly tableMessages: ServerHandlers = { [Protocol.MemberBet]: () => this.Reset() };
  readonly frameMessages: Handlers<ToFrame> = { UpdateOdds: () => this.Reset() };

  Init(): void {
    slots.controls.append(this.button, this.hint);
  }

  Reset(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    // Any defined value of `hidesCommissionChoice` hides the button, even false; only a table type
    // that leaves it out offers the choice.
    this.button.hidden = TableTypeOf(group.groupType).hidesCommissionChoice !== undefined;
    // Pressed means no commission, which the group stores as any value but 0.
    SetPressed(this.button, group.commission !== 0);
  }

  private Switch(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    // A refused switch leaves the button and hint as they were and only tells the player why.
    if (!SwitchCommission(group)) {
      ShowMessage(Message.AlreadyBet);
      return;
    }
    // Read after the switch, so the hint appears when commission has just become 0, and a switch
    // the other way takes it down at once.
    SetOn(this.hint, group.commission === 0);
    this.timer.Start(() => SetOn(this.hint, false), HINT_TIME);
  }
}
