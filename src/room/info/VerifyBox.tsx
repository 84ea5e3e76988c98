/*
 * Joins an icon button to a small dialog with one input, which a member opens and a guest is
 * refused. Typing switches the confirm button on or off, and both that button and Enter lead to
 * the same submit step, which sends the digits and then closes. Closing by hand and closing after
 * a submit share one cleanup, so the dialog starts empty each time.
 */
import { RefuseGuest } from '../../common/messages';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { KeepPlaceholder } from '../../common/words';
import { main } from '../../frame/main';
import { Protocol } from '../../protocol/protocol';
import { gData } from '../../store/gData';
import { Dialog, SetOpen } from '../../ui/Dialog';
import { IconButton } from '../../ui/IconButton';

/** Sends four digits for the dealer to show, as proof that the video is live. */
export class VerifyBox {
  readonly button = (
    <IconButton
      id="verifyBtn"
      class="glass"
      icon="shield"
      name="room_verify"
      onClick={WithSound(Effect.Button, () => this.Open())}
    />
  );
  /**
   * The handlers read `confirm`, a field set further down. That works because they run on events,
   * after construction has finished.
   */
  private readonly input = (
    <input
      id="verifyBoxInput"
      class="input"
      inputmode="numeric"
      autocomplete="off"
      maxlength="4"
      onInput={() => this.confirm.toggleAttribute('disabled', !this.IsComplete())}
      onKeydown={(event) => event.key === 'Enter' && this.Submit()}
    />
  ) as HTMLInputElement;
  private readonly confirm: HTMLElement = (
    <button
      type="button"
      id="verifyBoxConfirmBtn"
      class="btn go"
      disabled
      onClick={WithSound(Effect.Button, () => this.Submit())}
    >
      <Text id="bet_confirm" />
    </button>
  );
  readonly element = (
    <Dialog
      id="verifyBox"
      title="room_verify"
      size="small"
      closeID="verifyBoxCloseBtn"
      onClose={() => {
        PlaySound(Effect.Dismiss);
        this.CloseVerifyFunc();
      }}
      foot={this.confirm}
    >
      <label for="verifyBoxInput">
        <Text id="room_verify_hint" />
      </label>
      {this.input}
    </Dialog>
  );

  CloseVerifyFunc(): void {
    SetOpen(this.element, false);
    this.input.value = '';
    // Setting `value` from code fires no input event, so the button has to be disabled here by
    // hand.
    this.confirm.toggleAttribute('disabled', true);
  }

  private Open(): void {
    KeepPlaceholder(this.input, 'room_verify_digits');
    if (gData.myData.memberID > 0) SetOpen(this.element, true);
    else RefuseGuest();
  }

  private IsComplete(): boolean {
    return /^\d{4}$/.test(this.input.value);
  }

  private Submit(): void {
    // Enter gets here even while the confirm button is disabled, so the check is needed again.
    if (!this.IsComplete()) return;
    main.SendToServer(Protocol.SubmitVerifyCode, { message: this.input.value });
    this.CloseVerifyFunc();
  }
}
