import { videoKinds } from '../../src/common/videoInfo';

/** The name of a script in js/, and its source. */
export interface Entry {
  script: string;
  entry: string;
}

/** A page of the client: its script, its sheets and where it is written. */
export interface Page extends Entry {
  /** Under dist/; the top window's is the root. */
  folders: string[];
  /** Runs as soon as it has come, ahead of the large script that builds on it. */
  first?: Entry;
  /** Names from `sheets`. */
  sheets: string[];
  /** Those that the page only names, for its script to fetch when they are wanted. */
  lateSheets?: string[];
  kind: 'top' | 'frame' | 'player' | 'rule';
}

/**
 * A sheet is every .css file in its folders, bar those of a folder marked "!".
 * Pages share sheets, so a second room fetches only its own.
 */
export const sheets: Record<string, string[]> = {
  base: ['src/styles', '!src/styles/layouts', 'src/ui', 'src/art', 'src/roads'],
  player: ['src/video/player'],
  rule: ['src/rule', 'src/styles/layouts'],
  room: ['src/chat', 'src/room', '!src/room/largeBoard'],
  bac: ['src/rooms/bac'],
  dgTg: ['src/rooms/dgTg'],
  andarBahar: ['src/rooms/andarBahar'],
  duel: ['src/rooms/duel'],
  rou: ['src/room/largeBoard', 'src/rooms/rou'],
  dice: ['src/room/largeBoard', 'src/rooms/dice'],
  fanTan: ['src/room/largeBoard', 'src/rooms/fanTan'],
  seDie: ['src/rooms/seDie'],
  poker: ['src/rooms/poker'],
  fourHands: ['src/rooms/fourHands', 'src/rooms/niuNiu', 'src/rooms/thisBar'],
  blackJack2: ['src/rooms/blackJack2'],
  lobby: ['src/lobby', '!src/lobby/multi'],
  multi: ['src/chat', 'src/lobby/multi'],
  top: ['src/core', 'src/panels', 'src/video'],
};

/** It has no folders here: `WriteRulePages` writes it once per language. */
export const rulePage: Page = {
  folders: [],
  script: 'rule',
  entry: 'src/pages/rule/index.ts',
  sheets: ['base', 'rule'],
  kind: 'rule',
};

/** A room's script, entry and own sheet all go by its prefix. */
const Room = (prefix: string, ...gameIDs: number[]): Page => ({
  folders: gameIDs.map((gameID) => `iframe_${gameID}`),
  script: `${prefix}_all`,
  entry: `src/pages/rooms/${prefix}.ts`,
  sheets: ['base', 'room', prefix],
  kind: 'frame',
});

/** One of several rooms that share a sheet. */
const FamilyRoom = (prefix: string, gameID: number, sheet: string): Page => ({
  ...Room(prefix, gameID),
  sheets: ['base', 'room', sheet],
});

export const pages: Page[] = [
  // First, as most visits begin with it: the other rooms share its code.
  Room('bac', 101),
  Room('dgTg', 102, 126),
  Room('andarBahar', 128),
  FamilyRoom('goldenFlower', 111, 'duel'),
  FamilyRoom('redBlack', 122, 'duel'),
  FamilyRoom('niuNiu', 105, 'fourHands'),
  FamilyRoom('samGong', 106, 'fourHands'),
  FamilyRoom('paiGow', 112, 'fourHands'),
  FamilyRoom('thisBar', 113, 'fourHands'),
  Room('rou', 103),
  FamilyRoom('rouReverseScoring', 129, 'rou'),
  FamilyRoom('sicBo', 104, 'dice'),
  FamilyRoom('sicBoReverseScoring', 125, 'dice'),
  FamilyRoom('fishShrimpCrab', 110, 'dice'),
  Room('fanTan', 107),
  Room('seDie', 108),
  FamilyRoom('caribbeanPoker', 117, 'poker'),
  FamilyRoom('tripleEdgePoker', 121, 'poker'),
  Room('blackJack2', 127),
  rulePage,
  {
    folders: videoKinds.map((kind) => `iframe_video${kind}`),
    script: 'video_player',
    entry: 'src/pages/player/index.ts',
    sheets: ['base', 'player'],
    kind: 'player',
  },
  {
    folders: ['iframe_109'],
    script: 'lobby_all',
    entry: 'src/pages/lobby/index.ts',
    sheets: ['base', 'lobby'],
    lateSheets: ['multi'],
    kind: 'frame',
  },
  {
    folders: ['.'],
    script: 'main_all',
    entry: 'src/pages/top/index.ts',
    first: { script: 'main_first', entry: 'src/pages/top/first.ts' },
    sheets: ['base', 'top'],
    kind: 'top',
  },
];
