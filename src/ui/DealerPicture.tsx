import { WebAddress } from '../common/addresses';
import { session } from '../common/session';
import type { GroupRecord } from '../protocol/records';

/** The layout that shows a dealer's second picture. */
const SECOND_PICTURE_LAYOUT = 7;

export const DealerImageOf = (group: GroupRecord): string =>
  session.ui === SECOND_PICTURE_LAYOUT ? group.dealerImage2 : group.dealerImage;

/** A dealer's picture. It fills whatever size `element` is given. */
export class DealerPicture {
  readonly element: HTMLElement;
  private name = '';

  constructor(id?: string) {
    this.element = <div id={id} class="dealer-picture" />;
  }

  /** The name is the server's. One that is no relative or http(s) address of a file leaves the picture as it is. */
  Show(name: string): void {
    if (name === this.name) return;
    this.name = name;
    const address = name.includes('.') && WebAddress(name, location.href);
    if (address) this.element.style.backgroundImage = `url("${address.replace(/["\\]/g, '\\$&')}")`;
  }
}
