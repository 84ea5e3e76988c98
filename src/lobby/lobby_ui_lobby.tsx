/*
 * Builds the lobby screen for the current layout and moves it between four views: home, tables,
 * multi-table and electronic games. Tiles, tabs and chosen halls lead to Open, which refuses an
 * entry or remembers it and shows its page, while the top window's side menu comes in through
 * ShowPageUI3 and leaves no entry behind. Every change of page goes through SetView, which shuts
 * down the old page before the new one is filled. Init has to run before anything is visible, and
 * Reset then brings the parts in line with the store.
 */
import { Icon } from '../art/Icon';
import { GetBrand } from '../common/brands';
import { PostToTop } from '../common/frames';
import { Fill } from '../common/jsx';
import { AskToLeave, CanLeave } from '../common/leaving';
import { ShowMessage } from '../common/messages';
import { session } from '../common/session';
import { Effect, WithSound } from '../common/sounds';
import { SetText, Text } from '../common/Text';
import { main } from '../frame/main';
import type { ToFrame } from '../protocol/frameMessages';
import { dtGameID, providerGameIDs } from '../protocol/gameID';
import { Ui } from '../protocol/layouts';
import { gData } from '../store/gData';
import { IconButton } from '../ui/IconButton';
import { Marquee } from '../ui/Marquee';
import { ShieldTaps } from '../ui/tapShield';
import { boxes } from './boxes';
import { choices } from './choices';
import { LoadMulti } from './loadMulti';
import { lobby_ui_group_embedGame, SPORTS } from './lobby_ui_group_embedGame';
import { modules } from './modules';
import { banners } from './screen/banners';
import { Choice } from './screen/Choice';
import { electronicGames } from './screen/electronicGames';
import { IsKeptOnList, LeavesFromList, SetExitBtn } from './screen/exit';
import {
  esportsTile,
  type GameTabEntry,
  GetRefusal,
  gameData,
  IsOpenGame,
  lobby_data,
  MULTI,
  multiTableGames,
  multiTile,
  providerTiles,
} from './screen/gameTabs';
import { Halls } from './screen/halls';
import { header } from './screen/header';
import { HomePage, IsTileOffered } from './screen/homePage';
import { GetLayout } from './screen/layouts';
import { redPacket } from './screen/redPacket';
import { Switches } from './screen/switches';
import { TablesPage } from './screen/tablesPage';
import { TabRow } from './screen/tabRow';
import { TypeSwitch } from './screen/typeSwitch';

type View = 'home' | 'tables' | 'multi' | 'electronic';

const electronicCodes = [5003, 5004, ...providerGameIDs];
/** The side-menu entries and the tabs that have the sort and road switches. */
const pagesWithSwitches = ['all', '101'];

/** The lobby screen: it puts the parts together for a layout, and moves between its pages. */
class LobbyScreen {
  /**
   * What is on show now, while `entry` is what was opened last. The two can differ: going back to
   * the home page or to the electronic games leaves `entry` set.
   */
  private view: View = 'home';
  /** The tile or tab last opened. */
  private entry?: GameTabEntry;

  readonly tables = new TablesPage();
  readonly switches = new Switches(() => this.tables.ScrollToTop());
  readonly halls = new Halls(() => this.OnHallChosen());
  readonly tabRow = new TabRow(
    (entry) => this.Open(entry),
    () => this.ShowElectronic(),
  );
  private readonly home = new HomePage((entry) => this.OnTileClick(entry));
  private readonly typeSwitch = new TypeSwitch((bElectronic) =>
    bElectronic ? this.ShowElectronic() : this.ShowLive(),
  );
  private readonly marquee = new Marquee('marquee_container');
  private readonly title = <span />;
  private readonly backBtn = (
    <IconButton
      id="back_btn"
      icon="back"
      name="lobby_back"
      onClick={WithSound(Effect.Dismiss, () => this.OnBackClick())}
    />
  );
  /** A desktop has no home page for this tile to stand on. */
  private readonly esportsBtn = (
    <Choice id={esportsTile.element_id} class="btn" onClick={() => this.Open(esportsTile)}>
      <Icon name="trophy" />
      <Text id={esportsTile.text} />
    </Choice>
  );
  private readonly root = <div id="lobby" class="lobby" />;
  readonly loadingPage = (
    <div id="loading_page" class="lobby-loading">
      <span class="spinner" />
    </div>
  );

  /**
   * Whatever page was open is forgotten: it ends with no entry, no marked tab and the home view,
   * also in layouts that have no home page.
   */
  Init(): void {
    const { chooser, bTabRow, bMarquee, bCompact } = GetLayout();
    for (const part of [this.tables, this.switches, this.halls, this.tabRow, banners, electronicGames]) part.Init();
    // A menu layout without a marquee has no header, so the bank, red packet and banner buttons
    // move in among the tools. The same test decides both places, because an element such as
    // `redPacket.button` can stand in only one.
    const bHeader = chooser !== 'menu' || bMarquee;
    Fill(
      this.tables.head,
      banners.element,
      <div class="lobby-tools">
        {chooser !== 'tabs' && <h1>{this.title}</h1>}
        {this.switches.switch_box}
        {chooser === 'menu' && !bTabRow && this.esportsBtn}
        {!bHeader && [header.BankButton(), redPacket.button, banners.Button()]}
      </div>,
      chooser === 'home' && this.home.element,
    );
    // The pages all stay inside the main element; SetView only names the current one on the root.
    Fill(
      this.root,
      bHeader && (
        <header class="lobby-header">
          {bCompact && this.backBtn}
          {chooser !== 'menu' && header.User()}
          {header.BankButton()}
          {redPacket.button}
          {banners.Button()}
        </header>
      ),
      bMarquee && <div class="lobby-marquee">{this.marquee.element}</div>,
      <div class="lobby-nav">
        {this.typeSwitch.element}
        {chooser === 'tabs' && this.tabRow.element}
      </div>,
      <main id="lobby_container">
        {this.halls.hallBox}
        {this.tables.element}
        {boxes.multipleBox}
        {electronicGames.element}
      </main>,
      header.Figures(),
      redPacket.box,
      this.loadingPage,
    );
    this.root.dataset.chooser = chooser;
    this.root.classList.toggle('only-multiple', session.mode === 'onlymultiple');
    Fill(main.container, this.root);
    main.container.classList.toggle('live_video', session.mode === 'onlymultiple' && session.video === 'off');
    this.entry = undefined;
    this.tabRow.Mark(undefined);
    this.SetView('home');
    this.Reset();
  }

  /** Reads everything from the store again: after a snapshot, and when the lobby comes back into view. */
  Reset(): void {
    header.SetUserInfo();
    header.RefreshBalance();
    header.UpdatePortrait(gData.myData.headID);
    header.CountTime();
    this.home.CheckThirdGameBtn();
    this.esportsBtn.hidden = !IsTileOffered(esportsTile);
    this.SetTypeBtn();
    this.CheckPeople();
    this.SetMarquee();
    if (this.view === 'multi') modules.multi?.SetGroupList();
    this.tables.Refresh();
    // Comes after the refresh, so that the sorting deals with the tables as they now are.
    this.switches.UpdateTableSort();
  }

  /** Nothing was drawn while the lobby was hidden. */
  ShowNow(): void {
    // If the multi-table page is still loading there is nothing to call; ShowMulti shows it once
    // it has arrived.
    if (this.view === 'multi') modules.multi?.ShowPage();
    this.Reset();
  }

  /** On a page reached from the home page, the exit button leads back. The top window forgets that when it moves on. */
  OfferWayBack(): void {
    // A remembered entry is not enough, since it outlives the return to the home page.
    if (this.entry && GetLayout().chooser === 'home' && !this.IsAtHome()) SetExitBtn();
  }

  CheckPeople(): void {
    header.CheckPeople();
    this.home.CheckPeople();
  }

  SetMarquee(lang = session.lang): void {
    this.marquee.SetMarquee(gData.myData.bulletinArr, lang);
  }

  SetTypeBtn(): void {
    this.typeSwitch.SetTypeBtn(this.view === 'electronic');
  }

  /** Works out from the tables which tabs and halls there are. */
  CheckGameBtn(): void {
    this.halls.CreateHallBtn();
    this.tabRow.CheckGameBtn(choices.hallType);
  }

  /** The multi-table page is all that this visit is for, and none of its games is open. */
  IsShutOut(): boolean {
    const bClassic = session.ui === Ui.ClassicPhone || session.ui === Ui.ClassicDesktop;
    // An empty list of multi-table games also counts as none open.
    return session.mode === 'onlymultiple' && bClassic && !multiTableGames.some(IsOpenGame);
  }

  /** Back to the home page, in the layouts that have one. */
  ShowPage(): void {
    if (GetLayout().chooser !== 'home') return;
    this.home.CheckThirdGameBtn();
    this.CheckPeople();
    this.SetView('home');
    this.tables.ScrollToTop();
  }

  /** Opens a tile of the home page or a tab, whichever the layout has. */
  ClickGameBtnFunc(elementID: string): void {
    // ShowGameTables picks its id by the same `bTabRow` test, so the id and the list searched
    // belong together. An unknown id opens nothing.
    const entries = GetLayout().bTabRow ? gameData : lobby_data;
    const entry = entries.find(({ element_id }) => element_id === elementID);
    if (entry) this.Open(entry);
  }

  /** Opens the tab that the tab row starts on. */
  OpenFirstTab(): void {
    const { bTabRow, bSlotTab } = GetLayout();
    const tab = this.tabRow.GetOffered(bSlotTab ? gameData.find(({ type }) => type === '101') : undefined);
    if (bTabRow && tab) this.Open(tab);
  }

  ShowGameTables({ btnID, bOpenZqGame }: ToFrame['ShowGameTables'] = {}): void {
    // Only an explicit false stops it. An empty message goes on and opens the first tab, or the
    // multi-table page in a visit meant for that alone.
    if (bOpenZqGame === false) return;
    if (btnID !== undefined) this.ClickGameBtnFunc(btnID);
    else if (session.mode !== 'onlymultiple') this.OpenFirstTab();
    else this.ClickGameBtnFunc(GetLayout().bTabRow ? 'game_btn_multi' : multiTile.element_id);
  }

  /** Builds the open tab anew. */
  ResetTables(): void {
    // Open finds the same entry on a page other than home, so the list keeps its scroll position.
    if (this.entry && this.view !== 'electronic' && GetLayout().chooser === 'tabs') this.Open(this.entry);
  }

  /** Shows what the player chose in the top window's side menu. */
  ShowPageUI3({ gameIDArr, type }: ToFrame['ShowPageUI3']): void {
    if (gameIDArr.includes(SPORTS)) {
      // Returns before `entry` is cleared, because the page beneath stays as it is.
      lobby_ui_group_embedGame.ShowPage(SPORTS);
      return;
    }
    // A menu choice is no tile or tab. With the old entry left in place, ResetTables or a chosen
    // hall would open that again instead.
    this.entry = undefined;
    if (gameIDArr.includes(MULTI)) this.ShowMulti();
    else if (gameIDArr.some((id) => electronicCodes.includes(id))) {
      this.SetView('electronic');
      electronicGames.OpenElecGameBtns();
    } else {
      // Without a type the title is that of "all". `gameData` comes first, so its text wins where
      // both lists have the type.
      const named = [...gameData, ...lobby_data].find((entry) => entry.type === (type ?? 'all'));
      SetText(this.title, named?.text);
      // The game "this bar" has a list, but no page shows it.
      const gameIDs = gameIDArr.flatMap((id) =>
        id === dtGameID.thisBarNet ? [] : id === dtGameID.bacPhone ? dtGameID.bacNet : id,
      );
      // A choice of `bacPhone` and `thisBarNet` arrives here as `bacNet` alone. The type is passed
      // as it came, so a null one turns the switches off although the title is that of "all".
      this.ShowTables(gameIDs, type);
      this.tables.ScrollToTop();
    }
  }

  CheckThirdGameList({ elecGameArr = [], bOpenZqGame }: ToFrame['CheckThirdGameList']): void {
    electronicGames.CreateElecGameBtns(elecGameArr);
    this.typeSwitch.bThirdGame = bOpenZqGame;
    this.SetTypeBtn();
    // With a menu, the player's choice there decides the page, so the new list must not move the
    // screen.
    if (GetLayout().chooser === 'menu') return;
    // A missing flag counts as closed here, unlike in ShowGameTables.
    if (!bOpenZqGame) this.ShowElectronic();
    else if (this.view === 'electronic') this.ShowLive();
  }

  ExitGameAction(): void {
    const bAtHome = this.IsAtHome() || session.mode === 'onlymultiple';
    // Only the home layout can step back instead of leaving. From its tables view in an ordinary
    // visit, with LeavesFromList and the brand's bExitLeaves both false, this goes to the home
    // page.
    if (GetLayout().chooser !== 'home' || bAtHome || LeavesFromList() || GetBrand().bExitLeaves) AskToLeave();
    else this.ShowPage();
  }

  private IsAtHome(): boolean {
    return this.view === 'home' || this.view === 'electronic';
  }

  private OnBackClick(): void {
    if (this.IsAtHome() || LeavesFromList()) AskToLeave();
    else this.ShowPage();
  }

  private OnTileClick(entry: GameTabEntry): void {
    if (entry === multiTile) {
      PostToTop('CheckPasswordChanged');
      if (!gData.myData.bValidPassword) return;
    }
    this.Open(entry);
  }

  /**
   * With a menu, the top window is told the hall and answers for the page. Otherwise the tab row
   * is worked out anew before it is asked which tab it offers for the old entry; if there is none,
   * the page stays.
   */
  private OnHallChosen(): void {
    const { chooser } = GetLayout();
    if (chooser === 'menu') {
      PostToTop('CheckGameBtn', { groupName: choices.hallType });
      return;
    }
    this.CheckGameBtn();
    const entry = chooser === 'tabs' ? this.tabRow.GetOffered(this.entry) : this.entry;
    if (entry) this.Open(entry);
  }

  private Open(entry: GameTabEntry): void {
    // Provider pages and refused entries return before anything is changed, so the current page
    // and its entry stay intact.
    if (providerTiles.includes(entry)) {
      lobby_ui_group_embedGame.ShowPage(entry.id[0]);
      return;
    }
    const msgID = GetRefusal(entry);
    if (msgID) {
      ShowMessage(msgID);
      return;
    }
    const { chooser } = GetLayout();
    // Must be worked out before `entry` and the view change. Reopening the tab on show gives false
    // and keeps the scroll position; opening the same tile from the home page gives true.
    const bOtherPage = entry !== this.entry || this.IsAtHome();
    this.entry = entry;
    if (chooser === 'home') this.halls.OfferFor(entry);
    SetText(this.title, entry.text);
    if (entry.id[0] === MULTI) this.ShowMulti();
    else this.ShowTables(entry.id, entry.type);
    if (bOtherPage) this.tables.ScrollToTop();
    if (chooser === 'tabs') this.tabRow.Mark(entry);
    // Has to follow the change of view, since it does nothing while the view still counts as home.
    this.OfferWayBack();
  }

  private ShowTables(gameIDs: readonly number[], type: string | null): void {
    // Clears the old cards and names the view before the new tables are drawn.
    this.SetView('tables');
    this.tables.Show(gameIDs);
    this.switches.SetPage(pagesWithSwitches.includes(type ?? ''));
  }

  private ShowMulti(): void {
    this.SetView('multi');
    PostToTop('CloseSlotAd');
    // The page is loaded at its first opening. The player may have gone elsewhere by the time it
    // arrives, so the view is checked again before it is shown.
    if (modules.multi) modules.multi.ShowPage();
    else void LoadMulti().then(() => this.view === 'multi' && modules.multi?.ShowPage());
  }

  private ShowElectronic(): void {
    // `entry` is kept, so that ShowLive can ask the tab row for the tab that was open before.
    this.SetView('electronic');
    this.tabRow.Mark('slots');
    electronicGames.OpenChosenGroup();
  }

  private ShowLive(): void {
    const tab = this.tabRow.GetOffered(this.entry);
    if (GetLayout().chooser === 'home') this.ShowPage();
    else if (tab) this.Open(tab);
  }

  /** Whatever the page that is left had running stops. */
  private SetView(view: View): void {
    // Needs the old view, so it comes before the assignment. Reopening the multi-table page hides
    // it first as well, and ShowMulti then shows it again.
    if (this.view === 'multi') modules.multi?.HidePage();
    // Also runs when one tab of tables follows another and the view stays the same.
    this.tables.Clear();
    if (view !== this.view) ShieldTaps(this.root);
    this.view = view;
    this.root.dataset.view = view;
    // This and the back button read `this.view`, so they come after it is set.
    this.SetTypeBtn();
    redPacket.SetRedPacket(view !== 'multi');
    // Where the player cannot leave, the button is useful only if it leads to the home page. On a
    // tables page it shows unless IsKeptOnList holds; at home it is hidden.
    this.backBtn.hidden = !CanLeave() && (this.IsAtHome() || IsKeptOnList());
  }
}

export const lobby_ui_lobby = new LobbyScreen();
