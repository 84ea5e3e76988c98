import { PostToTop } from '../common/frames';
import { OfferReload } from '../common/release';
import type { Handlers, ToFrame } from '../protocol/frameMessages';
import { LOBBY } from '../protocol/gameID';
import { modules } from './modules';

const EXPECTED_SECONDS = 10;

/** The multi-table page's frame messages, once it is there. */
export const multiMessages: Handlers<ToFrame> = {};

let sheet: Promise<unknown> | undefined;

/** The page names this sheet in a `meta` element. It goes right behind that, and so before the layout's sheet. */
function LoadSheet(): Promise<unknown> {
  const mark = document.querySelector<HTMLMetaElement>('meta[name="sheet-multi"]');
  const link = Object.assign(document.createElement('link'), { rel: 'stylesheet', href: mark?.content });
  mark?.after(link);
  return new Promise((resolve, reject) => {
    link.onload = resolve;
    link.onerror = () => {
      link.remove();
      sheet = undefined;
      reject(new Error(`The style sheet ${link.href} did not load`));
    };
  });
}

/** Fetches the multi-table page, script and sheet, which most visits never open. */
export async function LoadMulti(): Promise<void> {
  PostToTop('LoadingShow', { gameID: LOBBY, wait: EXPECTED_SECONDS });
  try {
    sheet ??= LoadSheet();
    const [multi] = await Promise.all([modules.ImportMulti?.(), sheet]);
    if (modules.multi || !multi) return;
    modules.multi = multi;
    Object.assign(multiMessages, multi.frameMessages);
    multi.Init();
  } catch (error) {
    OfferReload(error);
  } finally {
    PostToTop('LoadingHide', { gameID: LOBBY });
  }
}
