import type { Handlers, ToFrame } from '../protocol/frameMessages';
import type { NowBetEntry, ServerMessage } from '../protocol/serverMessage';

type TableStep = (gameID: number, groupID: number) => void;

/** What a game's table list offers to the lobby. It draws its cards into `boxes.tablesContainer`. */
export interface TableList {
  readonly gameIDs: readonly number[];
  /** At the start and after every change of layout. */
  Init(): void;
  /** Removes its cards and stops refreshing them. The lobby calls it whenever it leaves a page of tables. */
  Reset(): void;
  /** Adds its cards after those already there and keeps them current. The lobby has put the box on show. */
  ShowPage(): void;
  /** Brings a game's cards in step with the store; without a game it adds none. */
  SetGroupList(gameID?: number): void;
  SetGameInfo: TableStep;
  SetHistory: TableStep;
  /** Blackjack's seats. */
  SetPlayerInfo?: TableStep;
  /** The bet totals on a card. An area missing from `dtNowBet` keeps its figures. */
  SetNowBetInfo?(gameID: number, groupID: number, dtNowBet: Record<string, NowBetEntry>): void;
}

/** The steps that the multi-table page hands on to the cell of one table. */
export type CellStep = 'CloseOpenCardBox' | 'SetGameInfo' | 'SetHistory' | 'SetNowBetInfo' | 'SetScore';

/** What the multi-table page offers to the lobby. It draws into `boxes.multipleBox`. */
export interface MultiTablePage extends Record<CellStep, TableStep> {
  Init(): void;
  /** The lobby has put the box on show. It is called again, to bring the cells in step, when the lobby returns into view. */
  ShowPage(): void;
  /** Lists the tables again, and leaves the chips and the chat as they are. */
  SetGroupList(): void;
  /** The lobby has left the page: its video and its timers stop. */
  HidePage(): void;
  ResponsiveView?(): void;
  SetShowCard(gameID: number, groupID: number, cardArea: number): void;
  SetAlertMsg(gameID: number, groupID: number, text: 6393): void;
  UpdateMultiLimit(gameID: number): void;
  /** Every message as it arrives, even while the lobby is hidden: the player's bets and their settlement. */
  SetDataFromServer(message: ServerMessage): void;
  /** Its chips, odds, auto-bet, chat and video messages. */
  readonly frameMessages: Handlers<ToFrame>;
}

export interface LobbyModules {
  lists: readonly TableList[];
  ImportMulti?(): Promise<MultiTablePage>;
  /** Unset until the page is first opened. */
  multi?: MultiTablePage;
}

/** Filled by the page's entry, so that the lobby imports neither the lists nor the multi-table page. */
export const modules: LobbyModules = { lists: [] };

export const ListOfGame = (gameID: number): TableList | undefined =>
  modules.lists.find((list) => list.gameIDs.includes(gameID));
