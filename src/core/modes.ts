import { session } from '../common/session';
import { LOBBY } from '../protocol/gameID';
import { type LayoutID, Ui } from '../protocol/layouts';

/** "only" and a game's name here opens that room alone; with "table" after it, the lobby on that game's list. */
const gameByName: Record<string, number> = {
  bac: 101,
  dgtg: 102,
  rou: 103,
  sicbo: 104,
  niuniu: 105,
  samgong: 106,
  fantan: 107,
  sedie: 108,
  fishshrimpcrab: 110,
  goldenflower: 111,
  paigow: 112,
  thisbar: 113,
  caribbeanpoker: 117,
  tripleedgepoker: 121,
  redblack: 122,
  blackJack2: 127,
  andarbahar: 128,
};

/** Only-mode to the game whose frame opens first. */
const modeObj = new Map<string | undefined, number>([
  ['onlymultiple', LOBBY],
  ['onlysicboreversescoring', 125],
  ['onlydgtg2', 126],
  ...Object.entries(gameByName).map(([name, gameID]) => [`only${name}`, gameID] as const),
]);

const tableModeObj = new Map<string | undefined, number>(
  Object.entries(gameByName).map(([name, gameID]) => [`only${name}table`, gameID]),
);

/** The games with a side-menu category and a tab of their own; the rest share one. */
const categoryItem: Record<number, number> = { 101: 1, 102: 2, 103: 3, 104: 4, 108: 9 };

const Strip = (gameID: number) => `btn_game${gameID}`;
const Category = (gameID: number) => `btn_game_item${categoryItem[gameID] ?? 5}`;
const Tab = (gameID: number) => `game_btn_${gameID in categoryItem ? gameID : 'other'}`;
const buttonOf: Partial<Record<LayoutID, (gameID: number) => string>> = {
  [Ui.ClassicPhone]: Strip,
  [Ui.CompactBehind]: Strip,
  [Ui.Square]: Strip,
  [Ui.ClassicDesktop]: Category,
  [Ui.CardsDesktop]: Category,
  [Ui.FullVideoDesktop]: Category,
  [Ui.CardsPhone]: Tab,
  [Ui.FullVideoPhone]: Tab,
  [Ui.BaccaratSwitcher]: Tab,
  [Ui.BaccaratNickname]: Tab,
};

export const IsMode = (mode: string): boolean => modeObj.has(mode) || tableModeObj.has(mode);

/** The game that the session is confined to, if it is. */
export const GetOnlyModeGame = (): number | undefined => modeObj.get(session.mode);

/** The game whose room or list the mode opens. */
export const GetModeGame = (): number | undefined => GetOnlyModeGame() ?? tableModeObj.get(session.mode);

/** Where a session begins. */
export const GetFirstGame = (): number => GetOnlyModeGame() ?? LOBBY;

/** In a table-mode, the lobby button that shows its game's tables in the present layout. */
export function GetTableModeButton(): string | undefined {
  const gameID = tableModeObj.get(session.mode);
  return gameID === undefined ? undefined : (buttonOf[session.ui]?.(gameID) ?? '');
}
