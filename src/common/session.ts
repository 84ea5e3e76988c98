import type { StageView } from '../protocol/frameMessages';
import { IsLayoutID, type LayoutID, Ui } from '../protocol/layouts';
import { IsLang, type Lang } from '../texts/texts';
import { Decoded, IsPlainToken, WebAddress } from './addresses';

interface Session {
  /** Layout, language and brand. */
  ui: LayoutID;
  lang: Lang;
  co: string;
  /** An only-mode, a table-mode or a name of the host's own, with which the video starts off. */
  mode?: string;
  /** The player came with a session id and never sees the login page. */
  bSidLogin: boolean;
  /** Running in the host app. */
  bApp: boolean;
  debug: boolean;
  /** False hides the tip button. */
  tip: boolean;
  spin: boolean;
  /** An http(s) address, a path, or one of `returnKeywords`. */
  returnurl?: string;
  /** "off" runs the multi-table page without video. */
  video?: string;
  /** The folder of spoken announcements. */
  voice?: string;
  /** The preferred kind of video player. */
  stream?: string;
  /** "local" talks to servers on this machine and lists every table. */
  gs?: 'local';
  /** Colour theme. */
  color?: string;
  /** The id of the gateway line in use, and the address of the client's pages. */
  urlindex: string;
  wwwUrl: string;
}

export const version = '24.6.11.1';

/** The settings of this visit. The top window reads them from its parameters, a frame from its address. */
export const session: Session = {
  ui: Ui.CardsPhone,
  lang: 'en',
  co: 'zq',
  bSidLogin: false,
  bApp: false,
  debug: false,
  tip: true,
  spin: false,
  urlindex: '0',
  wwwUrl: '',
};

/** The size of the stage in pixels, and how it is turned. */
export const view: StageView = { width: 1920, height: 1080, bPortrait: false, bRotate90: false };

const returnKeywords = ['vendorappapi', 'parentlocationreload'];

function ReturnAddress(value: string): string | undefined {
  if (returnKeywords.includes(value)) return value;
  // Parameters are read as they stand, but whoever builds an address encodes what is in it.
  const decoded = Decoded(value);
  // Another page of the client's own host.
  if (decoded.startsWith('/')) return decoded;
  const address = value.startsWith('http') || !value.includes('.') ? value : `http://${value}`;
  if (WebAddress(address)) return address;
  return decoded === value ? undefined : ReturnAddress(decoded);
}

const Flag = (value: string) => value === 'true';
const Token = (value: string) => (IsPlainToken(value) ? value : undefined);

/** These values enter paths, cookies and navigations, so each key takes only what it knows. */
const readers: { [Key in keyof Session]?: (value: string) => Session[Key] | undefined } = {
  ui(value) {
    const ui = Number.parseInt(value, 10);
    return IsLayoutID(ui) ? ui : undefined;
  },
  lang: (value) => (IsLang(value) ? value : undefined),
  co: Token,
  mode: Token,
  bSidLogin: Flag,
  tip: Flag,
  spin: Flag,
  returnurl: ReturnAddress,
  video: Token,
  voice: Token,
  stream: Token,
  gs: (value) => (value === 'local' ? value : undefined),
  color: Token,
};

/** Takes one parameter into the session. False when the key is not the session's or the value is no good for it. */
export function SetSessionKey(key: string, value: string): boolean {
  const setting =
    Object.hasOwn(readers, key) && value !== 'undefined' ? readers[key as keyof Session]?.(value) : undefined;
  if (setting !== undefined) Object.assign(session, { [key]: setting });
  return setting !== undefined;
}
