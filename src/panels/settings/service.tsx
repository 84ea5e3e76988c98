import { OpenWindow, WebAddress } from '../../common/addresses';
import { PostToTop } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { session } from '../../common/session';
import type { Feature } from '../../core/features';
import { urlController } from '../../core/urlController';
import { gData } from '../../store/gData';
import { RegisterEntry } from '../menu/entries';
import { Panel } from '../Panel';

/** The box comes up first and its page a moment later; after it, a phone's keyboard needs time to go. */
const FRAME_DELAY_MS = 300;
const KEYBOARD_CLOSE_MS = 400;

/** The customer-service page for the player's account, when the gateway offers one at a web address. */
export function GetServiceUrl(): string | undefined {
  const { csbutton, csurl } = urlController;
  if (csbutton !== 1) return undefined;
  return WebAddress(csurl.replace('{account}', encodeURIComponent(gData.myData.account)), location.href);
}

export const GetAgentUrl = (): string | undefined =>
  urlController.agbutton === 1 ? WebAddress(urlController.agurl, location.href) : undefined;

class Service {
  private readonly content = <div id="service_content" />;
  private readonly panel = new Panel({
    id: 'service_box',
    title: 657,
    size: 'large',
    class: 'page-box',
    closeID: 'service_close',
    bOutlastsCloseUI: true,
    body: this.content,
    OnClosed: () => this.After(KEYBOARD_CLOSE_MS, () => PostToTop('SetScaling', { bEnable: true })),
  });
  private timer = 0;

  Open(): void {
    const serviceUrl = GetServiceUrl();
    if (!serviceUrl) return;
    // A secure page may not frame a plain one.
    if (serviceUrl.startsWith('http:') || session.ui === 3) {
      OpenWindow(serviceUrl);
      return;
    }
    Fill(this.content);
    this.panel.Open();
    // We cannot tell when the player types in that page, so the stage is not fitted while it shows.
    PostToTop('SetScaling', { bEnable: false });
    this.After(FRAME_DELAY_MS, () => this.CreateIframe(serviceUrl));
  }

  private CreateIframe(src: string): void {
    // Our own address may hold the session id.
    Fill(
      this.content,
      <iframe id="serviceIframe" referrerpolicy="no-referrer" aria-labelledby="service_box-title" src={src} />,
    );
  }

  /** Replaces whichever step is still waiting. */
  private After(milliseconds: number, Step: () => void): void {
    clearTimeout(this.timer);
    this.timer = window.setTimeout(Step, milliseconds);
  }
}

const main_ui_service = new Service();

export const serviceFeature: Feature = {
  Init() {
    RegisterEntry('service', {
      Open: () => main_ui_service.Open(),
      IsAllowed: () => GetServiceUrl() !== undefined,
      bClosesMenu: true,
    });
  },
};
