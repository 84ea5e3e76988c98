/*
 * Keeps the desktop layouts' list of game categories with their totals and sort switches, and
 * tells the lobby which page and order to show. Init makes the buttons; later calls change only
 * their classes, attributes and totals. The class open_btn records that a category has something
 * to show, so CheckGameBtn or SetProviderGameCount must run before ChooseOpen can find one. A
 * player's press goes through the checks in Press, the client's own choices through Choose, and
 * both end in ShowPage.
 */
import { Icon } from '../../art/Icon';
import { PostToTop } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { ShowMessage } from '../../common/messages';
import { session } from '../../common/session';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { type Feature, Notify } from '../../core/features';
import { frames } from '../../core/frames';
import { main } from '../../core/main';
import { LOBBY } from '../../protocol/gameID';
import { IsDesktopLayout } from '../../protocol/layouts';
import { gData } from '../../store/gData';
import { SetChosen } from '../../ui/SetChosen';
import { type Category, CategoryIDOfGame, CountTables, elec, GetCategories, multi, WhyEmpty } from './categories';
import { IsInLobby, IsSingleGameMode } from './place';

/**
 * Each row gives a button's id, the sort's name as the lobby receives it, and the label's text.
 * `as const` keeps the literal types instead of widening them to string and number.
 */
const sorts = [
  ['hotSwitch_menu', 'popularity', 6288],
  ['sortSwitch_menu', 'goodroad', 86],
  ['betSwitch_menu', 'betTime', 6287],
] as const;

/** The lobby needs a moment with a new language before it lists the electronic games in it. */
const RELIST_MS = 300;

/**
 * Ties a category to the elements that later updates change, so they need not be looked up in the
 * page.
 */
interface Item {
  category: Category;
  button: HTMLElement;
  total: HTMLElement;
}

/** The desktop layouts' game categories and sort switches. */
class SideMenu {
  readonly column = <nav id="ui_3_menu_box" class="categories scroll" />;
  private readonly switches = sorts.map(([id, sort, text]) => (
    <button
      type="button"
      id={id}
      class="ui3_lobby_switcher"
      data-sort={sort}
      aria-pressed="false"
      onClick={WithSound(Effect.Button, () => this.ToggleSort(sort))}
    >
      <Text id={text} class="ellipsis" />
      <i class="switch" />
    </button>
  ));
  readonly sortBar = (
    <div id="table_menu_up" class="sort-bar">
      <Text id="menu_sort" class="dim" />
      {this.switches}
    </div>
  );
  /**
   * The order of GetCategories matters: the first category supplies the count for the multi-table
   * one, and ChooseOpen prefers the earliest that is open.
   */
  private gameData: Item[] = [];
  /** The category that the lobby shows. */
  private chosenID = '';
  /**
   * Null while no sort is on; two are never on together.
   */
  private sort: string | null = null;
  /**
   * Remembered because CountGameTables rewrites the totals on other occasions too and needs this
   * figure again.
   */
  private providerGameCount = 0;

  Init(): void {
    this.gameData = GetCategories().map((category) => {
      const total = <span class="total" />;
      const button = (
        <button
          type="button"
          id={category.btnID}
          class={['ui_3_game_item', category.kind]}
          hidden={IsSingleGameMode()}
          onClick={() => this.Press(category)}
        >
          <Icon name={category.icon} />
          <Text id={category.text} class="category-name" />
          {total}
        </button>
      );
      return { category, button, total };
    });
    Fill(
      this.column,
      this.gameData.map(({ button }) => button),
    );
  }

  /** Marks the categories that have something to show, in one hall or in any. */
  CheckGameBtn(hall?: string): void {
    for (const { category, button } of this.gameData) {
      // A table category gains or loses the class by whether WhyEmpty gives a reason. The
      // multi-table one can only gain it here, and the electronic games get theirs in
      // SetProviderGameCount.
      if (category.kind === 'tables') button.classList.toggle('open_btn', !WhyEmpty(category, hall));
      else if (category.kind === 'multi' && main.bOpenZqGame && gData.IsMultiOffered())
        button.classList.add('open_btn');
    }
  }

  CountGameTables(): void {
    const all = this.gameData[0]?.category;
    for (const { category, total } of this.gameData) {
      if (category.kind === 'sport') continue;
      // The multi-table category shows the count of the first category in the list instead of one
      // of its own.
      const counted = (category.kind === 'multi' && all) || category;
      total.textContent = String(category.kind === 'elec' ? this.providerGameCount : CountTables(counted));
    }
  }

  /** How many games of other providers are listed. */
  SetProviderGameCount(count: number): void {
    this.providerGameCount = count;
    this.gameData.find(({ category }) => category.kind === 'elec')?.button.classList.add('open_btn');
    this.CountGameTables();
  }

  /** Without an id, the category that the lobby shows. */
  Mark(btnID = this.chosenID): void {
    for (const { button } of this.gameData) {
      button.classList.toggle('js_on', button.id === btnID);
      button.setAttribute('aria-current', String(button.id === btnID));
    }
  }

  IsChosen({ btnID }: Category): boolean {
    return this.chosenID === btnID;
  }

  /**
   * Skips the checks, the sound and the change of frame that belong to a press. An unknown id is
   * ignored.
   */
  Choose(btnID: string): void {
    const category = this.gameData.find(({ button }) => button.id === btnID)?.category;
    if (category) this.ShowPage(category);
  }

  /** Opens the first category that has something to show; with `bKeep`, the chosen one if it has. */
  ChooseOpen(bKeep = false): void {
    const open = this.gameData.filter(({ button }) => button.classList.contains('open_btn'));
    // Without bKeep nothing matches and the first open item is taken. With A and B open and B
    // chosen, ChooseOpen(true) stays with B, while ChooseOpen() goes to A. If none is open, the
    // choice stays as it was.
    const item = open.find(({ category }) => bKeep && this.IsChosen(category)) ?? open[0];
    if (item) this.Choose(item.category.btnID);
  }

  private Press(category: Category): void {
    // Until the password counts as valid, a press only asks the top window to deal with it, and
    // neither page nor mark changes.
    if (category.kind === 'multi' && !gData.myData.bValidPassword) {
      PostToTop('CheckPasswordChanged');
      return;
    }
    PlaySound(Effect.Button);
    // False for the other kinds, so only a table category can be turned down with a message.
    const msgID = category.kind === 'tables' && WhyEmpty(category);
    if (msgID) {
      ShowMessage(msgID);
      return;
    }
    if (category.kind !== 'sport') {
      Notify('CategoryPressed');
      frames.Post(LOBBY, 'ThirdLoadPageAction', { action: 'Hide' });
    }
    // The page is drawn by the lobby, so a press made inside a room has to bring the lobby up as
    // well.
    PostToTop('ChangeIFrame', { gameID: LOBBY });
    this.ShowPage(category);
    PostToTop('ChangeTableAction', { action: 'Close', gameID: main.nowGameID });
  }

  private ShowPage({ btnID, gameIDArr, type, kind }: Category): void {
    // Sports open over the lobby's page, which stays as it is.
    if (kind !== 'sport') {
      this.chosenID = btnID;
      // Inside a room the mark belongs to the room's game. The choice is still recorded, and
      // PlaceChanged marks it once the lobby is on show.
      if (IsInLobby()) this.Mark();
      this.sortBar.classList.toggle('js_on', type === '101');
    }
    frames.Post(LOBBY, 'ShowPageUI3', { btnID, gameIDArr, type });
    this.CountGameTables();
  }

  private ToggleSort(sort: string): void {
    // Pressing the active switch turns sorting off. With 'popularity' on, pressing it again posts
    // null, while pressing 'betTime' replaces it.
    this.sort = this.sort === sort ? null : sort;
    for (const button of this.switches) SetChosen(button, button.dataset.sort === this.sort);
    frames.Post(LOBBY, 'SetSort', { sort: this.sort });
  }
}

export const sideMenu = new SideMenu();

export const sideMenuFeature: Feature = {
  Init: () => sideMenu.Init(),
  ProviderGamesListed: (count) => sideMenu.SetProviderGameCount(count),
  ChooseCategory: (btnID) => sideMenu.Choose(btnID),
  PlaceChanged() {
    sideMenu.sortBar.hidden = !IsInLobby();
    if (IsInLobby()) sideMenu.Mark();
  },
  LangChanged() {
    // Choosing the category again posts ShowPageUI3 once more, although it is already the chosen
    // one.
    if (IsDesktopLayout(session.ui) && sideMenu.IsChosen(elec))
      setTimeout(() => sideMenu.Choose(elec.btnID), RELIST_MS);
  },
  frameMessages: {
    DataReady({ gameID }) {
      if (gameID !== LOBBY || !IsDesktopLayout(session.ui)) return;
      // Has to come first, since ChooseOpen goes by the classes that this sets.
      sideMenu.CheckGameBtn();
      if (session.mode === 'onlymultiple') sideMenu.Choose(multi.btnID);
      else if (!main.bOpenZqGame) sideMenu.Choose(elec.btnID);
      // A change of layout inside a room has emptied the lobby, which the player will come back to.
      else sideMenu.ChooseOpen(!IsInLobby());
    },
    CheckGameBtn({ groupName }) {
      if (!IsDesktopLayout(session.ui)) return;
      sideMenu.CheckGameBtn(groupName);
      // Stays with the player's category if the new hall has something in it, and otherwise moves
      // to the first open one.
      sideMenu.ChooseOpen(true);
    },
    SetSideGameBtn({ gameID }) {
      // Moves only the mark. The chosen category stays, so a return to the lobby can mark the page
      // that it shows.
      sideMenu.Mark(CategoryIDOfGame(gameID));
      sideMenu.CountGameTables();
    },
  },
};
