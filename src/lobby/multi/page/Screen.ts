import type { LiveTable } from '../LiveTable';
import type { BetsByTable } from './BetsByTable';
import type { CellList } from './CellList';

/** The page as one of its forms builds it. */
export interface Screen {
  readonly element: HTMLElement;
  readonly list: CellList;
  readonly betList?: BetsByTable;
  /** The page has come on show, or the lobby has come back into view with it. */
  Show?(): void;
  Hide?(): void;
  /** The list holds these tables now; they come by game and by number. */
  SetTables?(tables: readonly LiveTable[]): void;
  /** The screen is about to be replaced. */
  Remove?(): void;
}

/** What a screen may ask of the page. */
export interface ScreenHost {
  /** Lists the tables of these games, in their order. */
  SortGameBtnFunc(gameIDs: readonly number[]): void;
}
