import { WebAddress } from '../common/addresses';
import { PostToTop } from '../common/frames';
import { Fill } from '../common/jsx';
import { KEYBOARD_CLOSE_MS } from '../common/typing';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';
import { OutsideFrame } from './OutsideFrame';
import { Panel } from './Panel';

/** The box comes up first, and its page a moment later. */
const FRAME_DELAY_MS = 300;

/** An operator's address with the player's account filled in; nothing unless it is a web address. */
export const AddressForAccount = (template: string): string | undefined =>
  WebAddress(template.replace('{account}', encodeURIComponent(gData.myData.account)), location.href);

/** A box that frames a page of the operator's. The page is loaded anew at each opening. */
export class OutsidePage {
  private readonly content: HTMLElement;
  private readonly panel: Panel;
  private timer = 0;

  constructor(
    private readonly name: 'service' | 'deposit',
    title: TextID,
  ) {
    this.content = <div id={`${name}_content`} class="outside-page" />;
    this.panel = new Panel({
      id: `${name}_box`,
      title,
      size: 'large',
      class: 'page-box',
      closeID: `${name}_close`,
      bOutlastsCloseUI: true,
      body: this.content,
      OnClosed: () => this.After(KEYBOARD_CLOSE_MS, () => PostToTop('SetScaling', { bEnable: true })),
    });
  }

  Show(src: string): void {
    const { name, content } = this;
    Fill(content);
    this.panel.Open();
    // We cannot see when a field of that page brings up the keyboard, which would shrink the stage.
    PostToTop('SetScaling', { bEnable: false });
    this.After(FRAME_DELAY_MS, () =>
      Fill(content, <OutsideFrame id={`${name}Iframe`} bFreeWindows aria-labelledby={`${name}_box-title`} src={src} />),
    );
  }

  /** Opening and closing each cancel what the other has left pending. */
  private After(milliseconds: number, Step: () => void): void {
    clearTimeout(this.timer);
    this.timer = window.setTimeout(Step, milliseconds);
  }
}
