import { IsLayoutID } from '../protocol/layouts';
import { anything, FullShape, flag, ListOf, MapOf, type Reader, Shape, text } from '../protocol/shape';
import { IsLang } from '../texts/texts';
import { IsPlainToken } from './addresses';
import { defaultSettings } from './defaultSettings';

function Such<T>(Test: (value: unknown) => value is T, expected: string): Reader<T> {
  return (value) => {
    if (Test(value)) return value;
    throw new TypeError(`expected ${expected}`);
  };
}

type Decrypt = (bytes: Uint8Array, key: string, position: number) => Uint8Array;

const texts = ListOf(text);

/** One brand's gateway addresses, by where the page is served from. */
const gatewayRow = Shape({ origins: MapOf(texts), maker: texts, other: texts }, ['other']);

// `defaultSettings` tells what each of them means.
const ReadSettings = FullShape({
  debug: flag,
  enableLogin: flag,
  bSidLogin: flag,
  loginparams: texts,
  register: text,
  assignUI: flag,
  co: Such((value): value is string => typeof value === 'string' && IsPlainToken(value), 'a brand code'),
  lang: Such(IsLang, 'a language code'),
  ui: Such(IsLayoutID, 'a layout number'),
  gateways: MapOf(gatewayRow),
  makerDomains: texts,
  debugOrigins: texts,
  passKey: Such((value): value is string => typeof value === 'string' && value.length === 64, '64 characters'),
  guestPassword: text,
  lineCheckUrl: text,
  brandsWithIcons: texts,
  appLinks: MapOf(text),
  signedHostMarker: text,
  secondVideoUrl: MapOf(MapOf(Shape({ flvUrl: text, hlsUrl: text, wsUrl: text }))),
  previewStreamHosts: MapOf(FullShape({ flv: text, hls: text })),
  wfStreamKey: text,
  wfDecrypt: Such((value): value is Decrypt => typeof value === 'function', 'a function'),
});

export type Settings = ReturnType<typeof ReadSettings>;

let settings: Settings | undefined;

type Page = { settings?: unknown; booted?: Promise<unknown>; parent?: Page };
const page = globalThis as Page;

/** Starts a page that loads settings.js itself, once that has come or failed. In a browser that is too old, never. */
export const WhenBooted = (Start: () => void): void => void page.booted?.then(Start);

/** What settings.js sets. The lobby and the rooms have the top window's. */
function ReadFile(): Record<string, unknown> {
  const file = page.settings ?? (page.booted ? undefined : page.parent?.settings);
  if (file) return MapOf(anything)(file);
  throw new TypeError("Copy settings.example.js to settings.js, or mend the mistake that the browser's console names.");
}

/**
 * The deployment's settings. What the file lacks has its default, as it outlives releases. A room fills in its own, since
 * it can be newer than the top window. Throws with the name of a malformed one.
 */
export function GetSettings(): Settings {
  settings ??= ReadSettings({ ...defaultSettings, ...ReadFile() });
  return settings;
}

export function LackingSettings(): string[] {
  const file = ReadFile();
  return Object.keys(defaultSettings).filter((name) => !(name in file));
}
