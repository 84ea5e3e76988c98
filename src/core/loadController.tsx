import { PostToTop } from '../common/frames';
import { EncodeFormData } from '../common/http';
import { GetRelease, OfferNewVersion } from '../common/release';
import { session, version, view } from '../common/session';
import { KeepTitled } from '../common/words';
import { LOBBY } from '../protocol/gameID';
import { mainContainer } from './containers';
import { frames } from './frames';

/** The frames whose script runs, each with its release. */
const started = new WeakMap<HTMLIFrameElement, string>();

/** The keys of a page's address, in their order. */
const addressKeys = [
  'bApp',
  'co',
  'bSidLogin',
  'mode',
  'tip',
  'ui',
  'lang',
  'debug',
  'version',
  'urlindex',
  'wwwUrl',
  'returnurl',
  'video',
  'gameid',
  'spin',
  'width',
  'height',
  'bPortrait',
  'bRotate90',
  'voice',
  'stream',
  'gs',
  'color',
  'h',
] as const;

function PageAddress(gameID: number): string {
  const values = { ...session, ...view, version, gameid: gameID, h: GetRelease() };
  // A setting without a value goes as the text "undefined".
  const query = EncodeFormData(Object.fromEntries(addressKeys.map((key) => [key, String(values[key])])));
  return `iframe_${gameID}/index.html?${query}`;
}

export const loadController = {
  /** Creates a game's frame, hidden, unless it exists. */
  LoadStart(gameID: number): void {
    if (frames.iframe_games.has(gameID)) return;
    const frame = (
      <iframe
        id={`iframe_${gameID}`}
        class="gameIframe"
        seamless
        scrolling="no"
        allow="autoplay"
        hidden
        src={PageAddress(gameID)}
        onLoad={() => PostToTop('PageLoaded', { gameID })}
      />
    ) as HTMLIFrameElement;
    KeepTitled(frame, gameID === LOBBY ? 'menu_lobby' : 'multi_table');
    frames.iframe_games.set(gameID, frame);
    mainContainer.before(frame);
  },

  MarkStarted(gameID: number, release: string): void {
    const frame = frames.iframe_games.get(gameID);
    if (frame) started.set(frame, release);
  },

  /** An error page loads without a word, and so does one whose script is missing or broken. */
  IsSilent(gameID: number): boolean {
    const frame = frames.iframe_games.get(gameID);
    return frame !== undefined && !started.has(frame);
  },

  /** A page that has come with a newer release may not understand this window, nor this window it. Asked once. */
  CheckRelease(gameID: number): void {
    const frame = frames.iframe_games.get(gameID);
    if (!frame || started.get(frame) === GetRelease()) return;
    started.set(frame, GetRelease());
    OfferNewVersion();
  },
};
