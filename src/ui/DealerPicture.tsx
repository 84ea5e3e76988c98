import { WebAddress } from '../common/addresses';
import { session } from '../common/session';
import type { GroupRecord } from '../protocol/records';

/** The layout that shows a dealer's second picture. */
const SECOND_PICTURE_LAYOUT = 7;

export const DealerImageOf = (group: GroupRecord): string =>
  session.ui === SECOND_PICTURE_LAYOUT ? group.dealerImage2 : group.dealerImage;

/** The name is the server's. It counts only as a relative or http(s) address of a file. */
const AddressOf = (name: string) => name.includes('.') && WebAddress(name, location.href);

/** The images are held, so that the browser keeps them ready. */
const preloaded = new Map<string, HTMLImageElement>();
let preloading = Promise.resolve();

/** Fetches pictures one after another, so that none has to be fetched and parsed in the middle of a scroll. */
export function PreloadPicture(name: string): void {
  const address = AddressOf(name);
  if (!address || preloaded.has(address)) return;
  const image = new Image();
  preloaded.set(address, image);
  const Load = (done: () => void) => {
    for (const type of ['load', 'error']) image.addEventListener(type, () => done());
    Object.assign(image, { fetchPriority: 'low', src: address });
  };
  preloading = preloading.then(() => new Promise<void>(Load));
}

/** A dealer's picture. It fills whatever size `element` is given. */
export class DealerPicture {
  readonly element: HTMLElement;
  private name = '';

  constructor(id?: string) {
    this.element = <div id={id} class="dealer-picture" />;
  }

  /** A name that is no address leaves the picture as it is. */
  Show(name: string): void {
    if (name === this.name) return;
    this.name = name;
    const address = AddressOf(name);
    if (address) this.element.style.backgroundImage = `url("${address.replace(/["\\]/g, '\\$&')}")`;
  }
}
