import { Fill } from '../common/jsx';
import { main } from '../frame/main';
import { boxes } from './boxes';
import { ListOfGame, modules } from './modules';

/** The lobby screen. */
export const lobby_ui_lobby = {
  Init(): void {
    Fill(main.container, <div class="lobby-scroller scroll">{boxes.tablesContainer}</div>);
  },

  /** Back to the home page, in the layouts that have one. */
  ShowPage(): void {},

  ShowTables(gameIDs: readonly number[]): void {
    for (const list of modules.lists) list.Reset();
    for (const list of new Set(gameIDs.map(ListOfGame))) list?.ShowPage();
  },
};
