// A table's `groupType`. All that a type changes stands in its row: to open a new one, add a row. Two things lie
// elsewhere: a video with a place of its own (`video/placements.ts`), and baccarat tables that turn their first cards
// together, which the servers tell by `areaType` (`rooms/bac/BaccaratCards.ts`).

import type { TextID } from '../texts/texts';

type TableKind = 'squeeze' | 'speed' | 'vip' | 'vipSqueeze' | 'vipSpeed' | 'classic' | 'robot' | 'special' | 'premium';

export type KindTexts = Readonly<Partial<Record<TableKind, TextID>>>;

/** Where a table's kind is named: on the lobby's cards, in the room, and in the lists of further tables. */
type KindPlace = 'lobbyName' | 'lobbyBadge' | 'room' | 'listName' | 'listBadge';

export type Studio = 'fy' | 'zq' | 'lmo' | 'qe' | 'pf' | 'tc' | 'ek' | 'hq' | 'oz';

interface TableType {
  kind?: TableKind;
  /** The places that name the kind; all of them, unless given. */
  namedIn?: readonly KindPlace[];
  /** The small card of the table switcher shows the number alone. */
  bNumberAlone?: boolean;
  /** The brand whose studio the table stands in. */
  studio?: Studio;
  /** Its dealers go by the table's number. */
  bNumberedDealer?: boolean;
  /** Its cards are turned in a squeeze phase. */
  bSqueezes?: boolean;
  /** The player may have a device that prints the cards. */
  bCardDevice?: boolean;
  /** The dealer's draws are not announced. */
  bQuietDraws?: boolean;
  /** The video itself shows the result. Some rooms draw their hands once a card is reported, the others nothing. */
  bResultInVideo?: boolean;
  /**
   * Where the player is not offered the choice between commission and none, and so goes on paying it. With `inRoom`, the
   * table's cards elsewhere still offer it.
   */
  hidesCommissionChoice?: 'anywhere' | 'inRoom';
  /** Its room's bets pay commission, whatever the player has chosen. */
  bTakesCommission?: boolean;
  /** The video runs two seconds behind the others'. */
  bSlowVideo?: boolean;
  /** It stands in a hall with cameras of its own. */
  bHallCameras?: boolean;
  /** It opens with two videos on a desktop; side by side in the layout that has room for both. */
  twoVideos?: 'stacked' | 'sideBySide';
  /** Where it opens with see-through bet areas, while there is one video. */
  clearAreas?: 'anywhere' | 'inBaccarat';
  /** The bet areas have a style of their own. */
  bOddAreas?: boolean;
}

/** Players with Thai baht do not see this type of table. */
export const SPECIAL_TABLE = 21;

const onLobbyCards: readonly KindPlace[] = ['lobbyName', 'lobbyBadge'];

const tableTypes: Readonly<Record<number, TableType>> = {
  4: { kind: 'squeeze', bSqueezes: true, bCardDevice: true },
  5: { kind: 'speed' },
  6: { kind: 'classic', bResultInVideo: true, hidesCommissionChoice: 'anywhere' },
  7: { kind: 'vip' },
  8: { kind: 'squeeze', bSqueezes: true },
  9: { kind: 'speed' },
  10: { kind: 'robot' },
  11: { kind: 'classic', studio: 'fy', bNumberedDealer: true },
  13: { kind: 'vipSqueeze', bSqueezes: true },
  14: { kind: 'vipSpeed' },
  16: { kind: 'classic', studio: 'fy', bNumberedDealer: true, bQuietDraws: true, bTakesCommission: true },
  17: { bSlowVideo: true },
  19: { kind: 'squeeze', bSqueezes: true },
  20: { kind: 'vipSpeed', bNumberAlone: true },
  [SPECIAL_TABLE]: { kind: 'special' },
  22: { kind: 'classic', studio: 'zq' },
  24: { bHallCameras: true },
  25: { kind: 'squeeze', namedIn: onLobbyCards, bHallCameras: true },
  26: { kind: 'speed', namedIn: onLobbyCards, bHallCameras: true },
  27: { studio: 'lmo' },
  28: { studio: 'lmo' },
  29: { studio: 'lmo' },
  30: { kind: 'classic', bResultInVideo: true, hidesCommissionChoice: 'anywhere', bHallCameras: true },
  31: { studio: 'lmo', bResultInVideo: true, hidesCommissionChoice: 'anywhere' },
  32: {
    studio: 'qe',
    bResultInVideo: true,
    hidesCommissionChoice: 'anywhere',
    bHallCameras: true,
    twoVideos: 'sideBySide',
    clearAreas: 'anywhere',
  },
  33: { studio: 'qe', bHallCameras: true },
  34: { studio: 'qe', kind: 'squeeze', namedIn: onLobbyCards, bHallCameras: true },
  35: { studio: 'qe', kind: 'speed', namedIn: onLobbyCards, bHallCameras: true },
  36: { kind: 'special', namedIn: ['lobbyName', 'listName'] },
  40: {
    studio: 'pf',
    bNumberedDealer: true,
    bResultInVideo: true,
    hidesCommissionChoice: 'anywhere',
    bHallCameras: true,
    twoVideos: 'sideBySide',
    clearAreas: 'anywhere',
  },
  41: { studio: 'pf', bNumberedDealer: true, bHallCameras: true },
  42: { studio: 'pf', bHallCameras: true },
  43: { studio: 'pf', bHallCameras: true },
  44: { studio: 'pf', bNumberedDealer: true, bResultInVideo: true, bHallCameras: true, clearAreas: 'anywhere' },
  45: { studio: 'tc', bResultInVideo: true, clearAreas: 'anywhere' },
  46: { studio: 'tc' },
  47: { studio: 'tc' },
  48: { studio: 'tc' },
  49: { studio: 'ek', bResultInVideo: true, clearAreas: 'anywhere' },
  50: { studio: 'ek' },
  51: { studio: 'ek' },
  52: { studio: 'ek' },
  53: { bResultInVideo: true, clearAreas: 'anywhere' },
  57: { bOddAreas: true },
  58: { studio: 'hq', kind: 'premium', namedIn: onLobbyCards },
  62: { clearAreas: 'inBaccarat' },
  68: {
    studio: 'oz',
    hidesCommissionChoice: 'inRoom',
    bHallCameras: true,
    twoVideos: 'stacked',
    clearAreas: 'anywhere',
  },
  69: { studio: 'oz', bHallCameras: true },
  70: { studio: 'oz', kind: 'squeeze', namedIn: ['lobbyBadge', 'room'], bHallCameras: true },
  71: { studio: 'oz', kind: 'speed', namedIn: ['lobbyBadge', 'room'], bHallCameras: true },
};

const usual: TableType = {};

export const TableTypeOf = (groupType = -1): TableType => tableTypes[groupType] ?? usual;

/** The types whose row `Has` something. */
export const TypesWith = (Has: (type: TableType) => unknown): readonly number[] =>
  Object.keys(tableTypes)
    .map(Number)
    .filter((groupType) => Has(TableTypeOf(groupType)));

export const disableOpenCardArr = TypesWith(({ bResultInVideo }) => bResultInVideo);
export const hideCommissionArr = TypesWith(({ hidesCommissionChoice }) => hidesCommissionChoice === 'anywhere');
export const squeezeGroupTypes = TypesWith(({ bSqueezes }) => bSqueezes);
export const betAreaStyleSettingArr = TypesWith(({ clearAreas }) => clearAreas);
export const defaultTwoVideos = TypesWith(({ twoVideos }) => twoVideos);
export const sideBySideTypes = TypesWith(({ twoVideos }) => twoVideos === 'sideBySide');
export const panoramaTypes = TypesWith(({ bHallCameras }) => bHallCameras);

/** Baccarat's kinds of table by name. */
export const kindNames: KindTexts = {
  squeeze: 6358,
  speed: 6357,
  vip: 6359,
  vipSqueeze: 6362,
  vipSpeed: 6361,
  classic: 6435,
  special: 6443,
  premium: 6622,
};

/** In a word, beside the game's name. */
export const kindBadges: KindTexts = {
  squeeze: 764,
  speed: 226,
  vip: 6217,
  vipSqueeze: 764,
  vipSpeed: 226,
  classic: 6434,
  robot: 6256,
  special: 6442,
  premium: 6530,
};

/** What `place` calls a type of table, from its `texts`; nothing where it leaves the kind unnamed. */
export function KindText(groupType: number, place: KindPlace, texts: KindTexts): TextID | undefined {
  const { kind, namedIn } = TableTypeOf(groupType);
  return kind && (namedIn?.includes(place) ?? true) ? texts[kind] : undefined;
}
