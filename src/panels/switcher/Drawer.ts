import type { CardList } from './CardList';

/** What the switcher asks of either of its drawers. */
export interface Drawer {
  readonly element: HTMLElement;
  readonly list: CardList;
  /** Shows the tables that go with a room's game. The drawer is on the screen by now. */
  Open(gameID: number): void;
  UpdateTableSort(): void;
}
