import type { IconName } from '../../art/Icon';
import { Message } from '../../common/messages';
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { ESPORTS, SPORTS } from '../lobby_ui_group_embedGame';

/** Stands for the multi-table page in a list of game ids. */
export const MULTI = 0;

export interface GameTabEntry {
  /** Its games, in the order in which they are listed. */
  id: readonly [first: number, ...more: number[]];
  element_id: string;
  text: TextID;
  /** The kind of page, as the side menu names it. */
  type: string;
}

const Tile = (text: TextID, ...id: GameTabEntry['id']): GameTabEntry => ({
  id,
  element_id: `btn_game${id[0]}`,
  text,
  type: String(id[0]),
});

export const multiTile: GameTabEntry = { id: [MULTI], element_id: 'btn-multiple', text: 49, type: 'multi' };
export const esportsTile: GameTabEntry = {
  id: [ESPORTS],
  element_id: 'btn_game199',
  text: 'lobby_esports',
  type: 'sport',
};

/** Their games are another provider's. */
export const providerTiles: readonly GameTabEntry[] = [
  esportsTile,
  { id: [SPORTS], element_id: 'btn_game198', text: 6226, type: 'sport' },
];

/** The tiles of the home page. */
export const lobby_data: readonly GameTabEntry[] = [
  Tile(40, 101),
  Tile(41, 102, 126),
  multiTile,
  Tile(42, 103, 129),
  Tile(43, 104, 125),
  Tile(44, 105),
  Tile(27, 106),
  Tile(46, 107),
  Tile(48, 108),
  Tile(47, 110),
  Tile(173, 111),
  Tile(6174, 112),
  Tile(6218, 117),
  Tile(6222, 121),
  Tile(6225, 122),
  Tile(8, 127),
  Tile(6493, 128),
  ...providerTiles,
];

const Tab = (type: string, text: TextID, icon: IconName, ...id: GameTabEntry['id']) => ({
  id,
  element_id: `game_btn_${type}`,
  text,
  type,
  icon,
});

const otherGames = [105, 128, 110, 107, 111, 106, 127] as const;

/** The tabs of the tab row. */
export const gameData = [
  Tab('all', 6444, 'grid', 101, 102, 126, 103, 129, 104, 125, 108, ...otherGames),
  Tab('multi', 49, 'tables', MULTI),
  Tab('101', 40, 'cards', 101),
  Tab('102', 41, 'crown', 102, 126),
  Tab('103', 42, 'wheel', 103, 129),
  Tab('104', 43, 'dice', 104, 125),
  Tab('108', 48, 'discs', 108),
  Tab('other', 175, 'more', ...otherGames),
];

/** The multi-table page is offered while one of these is open, and counts their players. */
export const multiTableGames = [101, 102, 103, 104];

export const IsOpenGame = (gameID: number): boolean => gData.myData.liOpenGame.includes(gameID);

export const GetTables = ({ id }: GameTabEntry): GroupRecord[] =>
  id.flatMap((gameID) => gData.GetVisibleGroups(gameID));

/** The message that says why a tile or a tab cannot be opened, if it cannot. */
export function GetRefusal(entry: GameTabEntry): number | undefined {
  if (entry.id[0] === MULTI) return undefined;
  if (!entry.id.some(IsOpenGame)) return Message.NotOpen;
  return GetTables(entry).length === 0 ? Message.Maintenance : undefined;
}
