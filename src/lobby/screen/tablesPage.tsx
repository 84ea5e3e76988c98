import { Text } from '../../common/Text';
import { dtGameID } from '../../protocol/gameID';
import { ScrollBar } from '../../ui/ScrollBar';
import { ToTopButton } from '../../ui/scrolling';
import { viewport } from '../../ui/viewport';
import { boxes } from '../boxes';
import { ListOfGame, type TableList } from '../modules';
import { GetLayout } from './layouts';
import { Strip } from './scrolling';

/** The scrolled page: whatever stands above the cards, and the cards of the lists on show. */
export class TablesPage {
  /** Scrolls away with the cards. */
  readonly head = <div class="lobby-head" />;
  private lists: TableList[] = [];
  private readonly strip = Strip({
    box: boxes.tablesContainer,
    leftID: 'baccaratLeftBtn',
    rightID: 'baccaratRightBtn',
  });
  private readonly scroller = (
    <div class="lobby-scroller scroll">
      {this.head}
      {this.strip.element}
      <Text id="lobby_no_tables" class="lobby-empty" />
    </div>
  );
  private readonly scrollBar = <ScrollBar box={this.scroller} name="lobby" />;
  readonly element = (
    <div class="lobby-page">
      {this.scroller}
      {this.scrollBar}
      <ToTopButton id="gotop_btn" box={this.scroller} />
    </div>
  );

  constructor() {
    this.element.addEventListener('scroll', () => viewport.PauseRefresh(), { capture: true });
  }

  Init(): void {
    const { tablesID, bScrollBar } = GetLayout();
    boxes.tablesContainer.id = tablesID;
    this.scrollBar.hidden = !bScrollBar;
  }

  /** Builds the cards of these games, in this order. */
  Show(gameIDs: readonly number[]): void {
    this.Clear();
    this.lists = [...new Set(gameIDs.flatMap((gameID) => ListOfGame(gameID) ?? []))];
    this.element.classList.toggle('sideways-list', GetLayout().bCompact === true && gameIDs[0] === dtGameID.bacNet);
    this.Refresh();
  }

  /** Brings the cards in step with the store, and keeps the player's place among them. */
  Refresh(): void {
    for (const list of this.lists) list.ShowPage();
    if (GetLayout().bCompact) this.strip.SetArrows();
  }

  RefreshGame(gameID: number): void {
    this.lists.find((list) => list.gameIDs.includes(gameID))?.SetGroupList(gameID);
  }

  Clear(): void {
    for (const list of this.lists.splice(0)) list.Reset();
  }

  ScrollToTop(): void {
    this.scroller.scrollTop = 0;
  }
}
