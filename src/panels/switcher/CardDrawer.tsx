/*
 * Builds a drawer whose tabs choose a category and whose list shows the tables of that category as
 * full cards. Open and a tab press both end in ClickGameBtnFunc, which sets the category, empties
 * the list and has CreateGameTables fill and sort it. The road switches and a change of geometry
 * meet in SetBigRoad, which refreshes the cards instead of making new ones. Quick-bet panels are
 * kept by card id and handed to whichever card next carries that id.
 */
import { GetGeometry } from '../../common/appearance';
import { Message, ShowMessage } from '../../common/messages';
import { session } from '../../common/session';
import { Text } from '../../common/Text';
import { connections } from '../../core/connections';
import { main_ui_tick } from '../../core/main_ui_tick';
import { games } from '../../games/games';
import type { GroupRecord } from '../../protocol/records';
import { ScrollSideways, ToTopButton } from '../../ui/scrolling';
import { StudioClass } from '../../ui/tableNames';
import { Card } from './Card';
import { CardList } from './CardList';
import { type Category, CategoryOf, categories } from './categories';
import { CloseButton, Mark, Pressed, SortButtons, StopClick, SwitchButton } from './controls';
import type { Drawer } from './Drawer';
import { FullFace } from './FullFace';
import { Layout } from './layouts';
import type { QuickChip } from './QuickChip';
import { QuickPanel } from './QuickPanel';
import { quickBetsByGame } from './quickZones';
import { HasTables, IsOpenGame, OnlyModeGames } from './tables';

/**
 * An only-mode replaces the category's own games altogether, so each tab then leads to the same
 * games.
 */
const GamesOf = (category: Category) => OnlyModeGames() ?? category.gameIDs;

/** Categories over one list of full cards, with quick bets. */
export class CardDrawer implements Drawer {
  readonly element: HTMLElement;
  readonly list: CardList;
  /** By card id. The panels outlive their cards, for the sake of what Repeat remembers. */
  readonly panels = new Map<string, QuickPanel>();
  private category?: Category;
  /** The cards show the big road alone. */
  private bBigRoad = false;
  /** The player has asked for that. */
  private bBigRoadChosen = false;

  private readonly tabs = new Map(
    categories.map((category) => [
      category,
      <button type="button" id={category.btnID} onClick={Pressed(() => this.ClickGameBtnFunc(category))}>
        <Text id={category.text} />
      </button>,
    ]),
  );
  private readonly tabRow = (
    <nav id="game_btn_box" class="tabs" onWheel={(event) => ScrollSideways(this.tabRow, event)}>
      {[...this.tabs.values()]}
    </nav>
  ) as HTMLElement;
  private readonly allRoads = (
    <SwitchButton id="allRoads" icon="grid" text={6364} OnPress={() => this.ChooseRoads(false)} />
  );
  private readonly bigRoad = <SwitchButton id="bigRoad" icon="road" text={4} OnPress={() => this.ChooseRoads(true)} />;
  private readonly sorts: SortButtons;
  private readonly switch_box: HTMLElement;

  constructor(
    OnTableClick: (group: GroupRecord, event: MouseEvent) => void,
    private readonly chip: QuickChip,
  ) {
    const box: HTMLElement = (
      <div id="game_list_box" class="switcher-list scroll" onWheel={(event) => ScrollSideways(box, event)} />
    );
    this.list = new CardList(box, (group) => this.CreateCard(group), OnTableClick);
    this.sorts = new SortButtons(
      'sortSwitchBtns',
      [
        ['betTime', 'sortByBetTime'],
        ['popularity', 'sortByPopularity'],
        ['goodroad', 'sortByGoodRoad'],
      ],
      this.list,
    );
    this.switch_box = (
      <div id="switch_box" hidden>
        {this.sorts.element}
        <div id="roadSwitchBtns">{[this.allRoads, this.bigRoad]}</div>
      </div>
    );
    const toTop = <ToTopButton id="gotop_btn" box={box} Queue={(step) => main_ui_tick.Queue(step)} />;
    for (const control of [toTop, chip.element]) control.addEventListener('click', StopClick);
    this.element = (
      <aside id="changetable_box_ui4" class={['switcher cards', Layout().bCompact && 'compact']}>
        <Text id={6257} class="sr" />
        {this.tabRow}
        {this.switch_box}
        {!Layout().bDocked && <CloseButton id="changetable_close_btn" />}
        {box}
        {toTop}
        {chip.element}
      </aside>
    );
    // SetBigRoad works on the list, so the list must exist by now. No card has been made yet, so
    // this only settles the view for those to come.
    this.Reset();
  }

  Open(gameID: number): void {
    this.CheckChangeTableBtn();
    this.ClickGameBtnFunc(CategoryOf(gameID));
  }

  /** Offers the categories that have something to show. A tab that has been offered stays. */
  CheckChangeTableBtn(): void {
    // Without a mode the tabs are checked as usual; a mode that lacks 'table' leaves them as they
    // are.
    if (session.mode && !session.mode.includes('table')) return;
    for (const [{ gameIDs }, tab] of this.tabs) {
      // One open game and one game with tables are enough; they need not be the same game.
      if (gameIDs.some(IsOpenGame) && gameIDs.some(HasTables)) tab.classList.add('open_btn');
    }
  }

  /** Brings the list of the category on show up to date. */
  CreateGameTables(): void {
    if (!this.category) return;
    this.list.SetGroupList(GamesOf(this.category).filter(IsOpenGame));
    this.UpdateTableSort();
  }

  /** Cards that take bets stay where they are: the next tap would lay its chip at another table. */
  UpdateTableSort(): void {
    // The map also holds panels whose cards are gone, so only a panel that is in the document
    // counts as taking bets.
    const bBetting = [...this.panels.values()].some((panel) => panel.element.isConnected);
    if (this.category?.bSortable && !bBetting) this.sorts.UpdateTableSort();
  }

  OnScaled(): void {
    // The player's wish for the big road outlasts a turn. Without it the geometry decides: upright
    // brings all roads back, anything else the big road alone.
    if (Layout().bTurnsRoads) this.SetBigRoad(this.bBigRoadChosen || GetGeometry() !== 'upright');
  }

  /** After a join. */
  Reset(): void {
    this.bBigRoadChosen = false;
    this.SetBigRoad(Layout().bJoinsOnBigRoad && GetGeometry() === 'sideways');
  }

  /**
   * With no open game, or with no tables in the category, the player gets a message and the drawer
   * stays on its former category. Only past both checks does anything change.
   */
  private ClickGameBtnFunc(category: Category): void {
    const open = GamesOf(category).filter(IsOpenGame);
    if (open.length === 0) ShowMessage(Message.NotOpen);
    else if (!GamesOf(category).some(HasTables)) ShowMessage(Message.Maintenance);
    else {
      this.category = category;
      for (const [each, tab] of this.tabs) Mark(tab, each === category);
      this.switch_box.hidden = !category.bSortable;
      // SetGroupList alone would keep cards that belong to both the old and the new list, and a
      // betting panel among them would hold back the sort.
      this.list.Clear();
      this.CreateGameTables();
      this.list.element.scrollTo(0, 0);
      this.tabs.get(category)?.scrollIntoView({ block: 'nearest', inline: 'center' });
      // This covers the open games of the category, including one that has no tables at the
      // moment.
      for (const gameID of open) connections.SetWsObj(gameID);
    }
  }

  private ChooseRoads(bBigRoad: boolean): void {
    this.bBigRoadChosen = bBigRoad;
    this.SetBigRoad(bBigRoad);
  }

  /**
   * The field must change before SetStage: the refresh makes cards look at their roads again, and
   * their faces learn the view through a function that reads this field.
   */
  private SetBigRoad(bBigRoad: boolean): void {
    this.bBigRoad = bBigRoad;
    this.list.element.classList.toggle('bigroad_style', bBigRoad);
    Mark(this.allRoads, !bBigRoad);
    Mark(this.bigRoad, bBigRoad);
    this.list.SetStage();
  }

  /**
   * The id joins game, group and type, so game 101, group 5, type 2 gives changeTableItem_101_5_2.
   * It is also the key in panels, which is how a table whose card is made again gets its former
   * panel back. No face is built here; Card calls the builder in its first DrawStep.
   */
  private CreateCard(group: GroupRecord): Card {
    const { gameID, groupID, groupType } = group;
    const id = `changeTableItem_${gameID}_${groupID}_${groupType}`;
    const element = (
      <section
        id={id}
        class={['changeTableItem roomItem', `grouptype${groupType}`, StudioClass(groupType)]}
        data-game={gameID}
      />
    );
    // A function rather than a value, because the switches can change bBigRoad while the face
    // lives on.
    const View = () => (this.bBigRoad ? 'plain' : Layout().view);
    return new Card(element, group, (current) => new FullFace(element, current, View, this.PanelSource(id, current)));
  }

  /**
   * Gives undefined for a game without quick bets, or without quick bets in the compact layout.
   * Otherwise it gives a function, so a panel is looked up or made only when the face asks for
   * one.
   */
  private PanelSource(id: string, { gameID, groupID }: GroupRecord): (() => QuickPanel) | undefined {
    const game = games.get(gameID);
    const bets = quickBetsByGame[gameID];
    if (!game || !bets || (Layout().bCompact && !bets.bInCompact)) return undefined;
    return () => {
      const panel = this.panels.get(id) ?? new QuickPanel({ id, game, groupID, bets, Chip: this.chip.RoomChip });
      this.panels.set(id, panel);
      return panel;
    };
  }
}
