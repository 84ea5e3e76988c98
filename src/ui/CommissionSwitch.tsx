import { SwitchCommission } from '../betting/commission';
import { Effect, WithSound } from '../common/sounds';
import { Text } from '../common/Text';
import { hideCommissionArr } from '../games/tableTypes';
import type { Table } from '../protocol/frameMessages';
import { gData } from '../store/gData';
import type { Notice } from './Notice';

/** The no-commission switch on a baccarat table's card. Call `Draw` again on "UpdateOdds". */
export class CommissionSwitch {
  readonly element: HTMLElement;

  /** `CurrentGameID` is the frame that hears of the new odds, where that is not this window. */
  constructor(
    id: string,
    private readonly table: Table,
    private readonly notice: Notice,
    private readonly CurrentGameID?: () => number,
  ) {
    this.element = (
      <button type="button" id={id} class="commission-switch" onClick={WithSound(Effect.Button, () => this.Flip())}>
        <span class="switch" />
        <Text id={6293} />
      </button>
    );
    this.Draw();
  }

  Draw(): void {
    const group = this.Group();
    this.element.hidden = !group || hideCommissionArr.includes(group.groupType);
    this.element.classList.toggle('on', Boolean(group?.commission));
    this.element.ariaPressed = String(Boolean(group?.commission));
  }

  private Group() {
    return gData.GetGroup(this.table.gameID, this.table.groupID);
  }

  private Flip(): void {
    const group = this.Group();
    if (!group) return;
    if (SwitchCommission(group, this.CurrentGameID?.())) this.notice.Show(148, group.commission ? 'switch_off' : 36);
    else this.notice.Show(6415);
  }
}
