import type { IconName } from '../../art/Icon';
import type { TextID } from '../../texts/texts';

/** Everything that the menus can offer, with its icon and its words. */
export const entryLooks = {
  app: ['download', 595],
  autobet: ['check', 6369],
  casino: ['camera', 6480],
  changeUi: ['layout', 6500],
  chips: ['chip', 168],
  deposit: ['wallet', 6601],
  follow: ['heart', 64],
  fullscreen: ['fullscreen', 6481],
  goodroad: ['road', 6374],
  language: ['globe', 6158],
  logout: ['logout', 6148],
  personalinfo: ['user', 61],
  portrait: ['user', 'menu_portrait'],
  rakeback: ['coins', 6436],
  rank: ['trophy', 62],
  report: ['report', 6243],
  rule: ['rules', 6139],
  security: ['lock', 172],
  service: ['service', 657],
  signal: ['wifi', 6551],
  sound: ['music', 243],
  videoLine: ['signal', 6371],
  videoQuality: ['video', 6372],
} as const satisfies Record<string, readonly [IconName, TextID]>;

export type EntryName = keyof typeof entryLooks;

interface Entry {
  Open(): void;
  /** Asked whenever the menu opens, the place changes, a frame has its data, or `RefreshEntries` is called. */
  IsAllowed?(): boolean;
  /** Makes the entry a switch. */
  IsOn?(): boolean;
  /** What a press sounds like: a panel opening unless given; null for nothing. */
  soundID?: string | null;
  /** The menu otherwise stays open beneath what the entry opens. */
  bClosesMenu?: boolean;
}

const entries = new Map<EntryName, Entry>();
const listeners: (() => void)[] = [];

export const GetEntry = (name: EntryName): Entry | undefined => entries.get(name);

/** An entry shows, wherever the layout has a place for it, once its panel has registered. Call it in the feature's `Init`. */
export function RegisterEntry(name: EntryName, entry: Entry): void {
  entries.set(name, entry);
  RefreshEntries();
}

/** To be called when an entry's `IsAllowed` or `IsOn` has a new answer. */
export function RefreshEntries(): void {
  for (const Listener of listeners) Listener();
}

export function OnEntriesChanged(Listener: () => void): void {
  listeners.push(Listener);
}
