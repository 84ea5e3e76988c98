/*
 * Shows a member's rakeback figures and lets the member settle them. Open shows the panel at once
 * and lets GetValidData fill in the figures when they arrive. Settle closes the panel, sends the
 * settlement and, if it succeeds, fetches the figures anew.
 */
import { CallGateway } from '../../../common/http';
import { Fill } from '../../../common/jsx';
import { ShowMessage } from '../../../common/messages';
import { Effect, PlaySound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { urlController } from '../../../core/urlController';
import { anything, FullShape, type Reader, text } from '../../../protocol/shape';
import { gData } from '../../../store/gData';
import { Panel } from '../../Panel';
import { HasRakeback } from '../member';
import { Decimal, Newest } from '../replies';

/**
 * The sid is read at the time of each call, so a request carries the session that is then current.
 */
const Call = <T,>(cmd: string, Read: Reader<T>) =>
  CallGateway(urlController.apiUrl, { cmd, sid: gData.myData.sid }, Read);

/** The rakeback that a member has earned, and its settlement. */
export class RakebackPanel {
  private readonly requests = new Newest();
  private readonly valid = <dd id="validValue">–</dd>;
  private readonly validCost = <dd id="validCostValue">–</dd>;
  private readonly settle = (
    <button type="button" id="validSettleBtn" class="btn go" hidden onClick={() => this.Settle()}>
      <Text id={6439} />
    </button>
  );
  private readonly panel = new Panel({
    id: 'rakeback_box',
    title: 6436,
    size: 'small',
    class: 'account-panel',
    closeID: 'rakeback_close',
    bOutlastsCloseUI: true,
    body: [
      <dl>
        <dt>
          <Text id={6437} />
        </dt>
        {this.valid}
        <dt>
          <Text id={6438} />
        </dt>
        {this.validCost}
      </dl>,
      this.settle,
    ],
  });

  Open(): void {
    void this.GetValidData();
    this.panel.Open();
  }

  Close(): void {
    this.panel.Close();
  }

  private async GetValidData(): Promise<void> {
    if (!HasRakeback()) return;
    const reply = await this.requests.Of(Call('GetValid', FullShape({ valid: text, validCost: text })));
    // A failed or missing reply leaves the earlier figures and the button as they were.
    if (!reply?.bOk) return;
    Fill(this.valid, reply.result.valid);
    Fill(this.validCost, reply.result.validCost);
    // The button starts hidden and appears only for an amount above zero: '12.5' shows it, '0'
    // hides it.
    this.settle.hidden = Decimal(reply.result.validCost) <= 0;
  }

  private async Settle(): Promise<void> {
    // Closing first takes the button away, so a second click cannot land while the settlement is
    // under way.
    this.Close();
    // Asked again here because the player may have changed since the panel was opened.
    if (!HasRakeback()) return;
    PlaySound(Effect.Confirm);
    const { bOk } = await Call('SettlementValid', anything);
    // Not awaited, so the message need not wait for the new figures, which are fetched for the
    // next opening.
    if (bOk) void this.GetValidData();
    ShowMessage(bOk ? 'text_6440' : 'text_6441');
  }
}
