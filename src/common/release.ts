import { PostToTop } from './frames';
import { version } from './session';

/** The hash of the build's content, which the build writes into every page. */
export const GetRelease = (): string => document.documentElement.dataset.release ?? '';

/** The name that the build gives a file whose content may change with every release. */
export const NameInRelease = (path: string, release: string): string => path.replace(/(?=\.\w+$)/, `-${release}`);

/** The address of a file that the build has named so. */
export const InRelease = (path: string): string => `${NameInRelease(path, GetRelease())}?version=${version}`;

/** Ends the address of a page of ours: its name stays from one release to the next, and no cache may mix the two. */
export const VersionQuery = (): string => `version=${version}&h=${GetRelease()}`;

/** Whether a server that answers lacks this release's files. */
const IsReplaced = (): Promise<boolean> =>
  fetch(document.documentElement.dataset.root + InRelease('messages/en.json'), {
    method: 'HEAD',
    cache: 'no-store',
  }).then(
    ({ status }) => status === 404,
    () => false,
  );

const AskToReload = (msgID: string) => PostToTop('ShowConfirm', { data: { msgID }, yesString: 'ReloadPage' });

/** For code that was imported on demand and did not come. Only a reload asks for it again. */
export function OfferReload(error: unknown): undefined {
  console.error(error);
  void IsReplaced().then((bReplaced) => AskToReload(bReplaced ? 'text_new_version' : 'text_load_reload'));
}

export const OfferNewVersion = (): void => AskToReload('text_new_version');
