/*
 * Offers two layouts and sends the chosen one to the top frame, choosing by itself after ten
 * seconds. A click and the timer both end in ClickUiFunc, which closes the dialog, brings the
 * loading screen back and posts the layout with the current language. The single timer handle is
 * shared by opening and closing, so at most one countdown runs.
 */
import { PostToTop } from '../../common/frames';
import { Range } from '../../common/numbers';
import { session } from '../../common/session';
import { Text } from '../../common/Text';
import { loading } from '../../core/loading';
import { LayoutForDevice } from '../../core/lookFiles';
import { Ui } from '../../protocol/layouts';
import type { TextID } from '../../texts/texts';
import { Dialog, SetOpen } from '../../ui/Dialog';

type Kind = 'old' | 'new';

const AUTOMATIC_MS = 10_000;

/** The choice between the classic and the card layout, after which the player goes in. */
export class LayoutChoice {
  readonly dialog = (
    <Dialog id="select_box" title={6520}>
      {this.Item('old', 'C_version', 6521, 'login_classic_hint')}
      {this.Item('new', 'U_version', 6522, 'login_new_hint')}
    </Dialog>
  );
  /**
   * Zero until the first opening; clearing it then does nothing.
   */
  private countDownFunc = 0;

  /** A player who does not choose gets the card layout. */
  Open(): void {
    // The loading screen gives way to the dialog, and ClickUiFunc shows it again.
    loading.Hide();
    SetOpen(this.dialog, true);
    // Opening twice would otherwise leave the first countdown running with no handle to stop it.
    clearTimeout(this.countDownFunc);
    this.countDownFunc = window.setTimeout(() => this.ClickUiFunc('new'), AUTOMATIC_MS);
  }

  Close(): void {
    clearTimeout(this.countDownFunc);
    SetOpen(this.dialog, false);
  }

  private ClickUiFunc(kind: Kind): void {
    // Closing first also stops the countdown, which could otherwise post a second choice after a
    // click.
    this.Close();
    loading.Show(60);
    // The phone layout stands for its family here; LayoutForDevice gives the one to send.
    const ui = LayoutForDevice(kind === 'old' ? Ui.ClassicPhone : Ui.CardsPhone);
    PostToTop('SetUIAndLang', { ui, lang: session.lang, bReload: false, callback: 'EnterLobbyOrLogin' });
  }

  /**
   * Called while the dialog field is being initialised, so it must not read fields declared below
   * it. The sketch gets three blocks for "old" and six for "new".
   */
  private Item(kind: Kind, id: string, name: TextID, hint: TextID) {
    return (
      <button type="button" id={id} class={['layout-item', kind]} onClick={() => this.ClickUiFunc(kind)}>
        <span class="layout-sketch">
          {Range(1, kind === 'old' ? 3 : 6).map(() => (
            <i />
          ))}
        </span>
        <Text id={name} class="layout-name" />
        <Text id={hint} class="dim" />
        <Text id="login_start" class={['btn', kind === 'new' && 'go']} />
      </button>
    );
  }
}
