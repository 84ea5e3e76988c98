/*
 * Claims a waiting gift of money and shows the amount won. The button carries the class "on" while
 * gData.myData.bCheckRedPacket is set; a click asks the gateway for the packet, and a good reply
 * clears that flag, writes the prize and opens the box. Nothing here watches the flag, so
 * CheckRedPacket has to be called after it changes elsewhere.
 */
import { Logo } from '../../art/Logo';
import { format } from '../../common/format';
import { PostToTop } from '../../common/frames';
import { CallGateway, NO_ANSWER } from '../../common/http';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { main } from '../../frame/main';
import { number, Shape } from '../../protocol/shape';
import { gData } from '../../store/gData';
import { SetOpen } from '../../ui/Dialog';

const ReadPrize = Shape({ money: number }, ['money']);

/** A gift of money that waits for the player to open it. */
class RedPacket {
  private bClaiming = false;
  private readonly prize = <b id="redPacketPrize" />;
  private readonly closeBtn = (
    <button
      type="button"
      id="redPacketBoxCloseBtn"
      class="btn go"
      onClick={WithSound(Effect.Dismiss, () => SetOpen(this.box, false))}
    >
      <Text id="close" />
    </button>
  );

  readonly button = (
    <button type="button" id="redPacketBtn" class="packet-btn open" onClick={() => this.ClickRedPacketBtnFunc()}>
      <span class="packet">
        <Logo markOnly />
      </span>
      <Text id="lobby_packet" class="sr" />
    </button>
  );

  readonly box: HTMLElement = (
    <div id="redPacketBox" class="packet-box" role="dialog" aria-labelledby="redPacketTitle">
      <section class="packet">
        <Logo markOnly />
        <h2 id="redPacketTitle">
          <Text id="lobby_packet_won" />
        </h2>
        {this.prize}
        <Text id="lobby_packet_paid" />
        {this.closeBtn}
      </section>
    </div>
  );

  /**
   * Independent of the class "open", which SetRedPacket controls.
   */
  CheckRedPacket(): void {
    this.button.classList.toggle('on', gData.myData.bCheckRedPacket);
  }

  /** Whether the page on show has room for the button. */
  SetRedPacket(bOpen: boolean): void {
    this.button.classList.toggle('open', bOpen);
  }

  private async ClickRedPacketBtnFunc(): Promise<void> {
    // A second claim would be refused, and the refusal would cover the prize.
    if (this.bClaiming) return;
    // Set before the await, so that a click during the request returns at the check above.
    this.bClaiming = true;
    const reply = await CallGateway(main.apiUrl, { cmd: 'GetRed', sid: gData.myData.sid }, ReadPrize);
    // Released before the reply is examined, so a refused claim can be tried again.
    this.bClaiming = false;
    if (!reply.bOk) {
      // With NO_ANSWER nothing is shown here; another refusal brings up a message in the top
      // window.
      if (reply.errorCode !== NO_ANSWER) PostToTop('ShowMessage', { data: { msgID: 'text_6532' } });
      return;
    }
    PlaySound(Effect.Settled);
    // Cleared locally, so the button goes off at once.
    gData.myData.bCheckRedPacket = false;
    this.CheckRedPacket();
    this.prize.textContent = format(reply.result.money);
    SetOpen(this.box, true);
    // Focus comes after opening, because a button that is not displayed cannot take it.
    this.closeBtn.focus({ preventScroll: true });
  }
}

export const redPacket = new RedPacket();
