import { PostToTop } from './frames';
import { version } from './session';

/** The hash of the build's content, which the build writes into every page. */
export const GetRelease = (): string => document.documentElement.dataset.release ?? '';

/** Ends the address of each file of ours whose name stays from one release to the next, so that no cache mixes two. */
export const VersionQuery = (): string => `version=${version}&h=${GetRelease()}`;

/** For code that was imported on demand and did not come. If a new release has replaced it, only a reload helps. */
export function OfferReload(error: unknown): undefined {
  console.error(error);
  PostToTop('ShowConfirm', { data: { msgID: 'text_load_reload' }, yesString: 'ReloadPage' });
}
