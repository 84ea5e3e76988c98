import { OpenWindow, WebAddress } from '../../../common/addresses';
import { PostToTop } from '../../../common/frames';
import { Fill } from '../../../common/jsx';
import { session } from '../../../common/session';
import { stage } from '../../../core/stage';
import { urlController } from '../../../core/urlController';
import { gData } from '../../../store/gData';
import { Panel } from '../../Panel';

const CREATE_DELAY_MS = 300;
/** The time that a phone's keyboard takes to go. */
const SCALING_DELAY_MS = 400;

/** The operator's deposit page. It is not loaded on demand: a new window has to open within the click. */
class Deposit {
  private timeoutID = 0;
  private readonly content = <div id="deposit_content" />;
  private readonly panel = new Panel({
    id: 'deposit_box',
    title: 6601,
    size: 'large',
    class: 'account-panel flush',
    closeID: 'deposit_close',
    bOutlastsCloseUI: true,
    body: this.content,
    OnClosed: () => this.Later(SCALING_DELAY_MS, () => PostToTop('SetScaling', { bEnable: true })),
  });

  /** Nothing while the settings offer no page that may be opened. */
  get depositUrl(): string | undefined {
    if (urlController.depositbutton !== 1) return undefined;
    const address = urlController.depositurl.replace('{account}', encodeURIComponent(gData.myData.account));
    return WebAddress(address, location.href);
  }

  Open(): void {
    if (session.ui === 3) {
      OpenWindow(this.depositUrl);
      return;
    }
    Fill(this.content);
    this.Later(CREATE_DELAY_MS, () => this.CreateIframe());
    this.panel.Open();
    // We cannot see when a field of that page brings up the keyboard, which would shrink the stage.
    stage.bScaling = false;
  }

  private CreateIframe(): void {
    const { clientWidth: width, clientHeight: height } = this.content;
    Fill(
      this.content,
      <iframe
        id="depositIframe"
        src={this.depositUrl}
        width={width}
        height={height}
        aria-labelledby="deposit_box-title"
      />,
    );
  }

  /** Opening and closing each cancel what the other has left pending. */
  private Later(milliseconds: number, Run: () => void): void {
    clearTimeout(this.timeoutID);
    this.timeoutID = window.setTimeout(Run, milliseconds);
  }
}

export const main_ui_deposit = new Deposit();
