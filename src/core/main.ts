import { betDesk } from '../betting/betDesk';
import { GetBrand } from '../common/brands';
import { PostToTop } from '../common/frames';
import { session } from '../common/session';
import { Effect } from '../common/sounds';
import { CHAT, dtGameID, LOBBY, LOGIN_PAGE } from '../protocol/gameID';
import { baccaratLayouts, IsDesktopLayout, type LayoutID, Ui } from '../protocol/layouts';
import { gData } from '../store/gData';
import { ShieldTaps } from '../ui/tapShield';
import { connections } from './connections';
import { extendContainer, mainContainer } from './containers';
import { Notify } from './features';
import { frames } from './frames';
import { loadController } from './loadController';
import { loading } from './loading';
import { GetFirstGame, GetOnlyModeGame } from './modes';
import { stage } from './stage';
import { timings } from './timings';
import { urlController } from './urlController';

/** The classic and the card layouts, each with its counterpart. */
const otherFamily: Partial<Record<LayoutID, LayoutID>> = {
  [Ui.ClassicPhone]: Ui.CardsPhone,
  [Ui.ClassicDesktop]: Ui.CardsDesktop,
  [Ui.CardsPhone]: Ui.ClassicPhone,
  [Ui.CardsDesktop]: Ui.ClassicDesktop,
  [Ui.FullVideoDesktop]: Ui.ClassicDesktop,
};
const layoutsOnOffer: LayoutID[] = [Ui.ClassicPhone, Ui.ClassicDesktop, Ui.CardsPhone, Ui.CardsDesktop];
/** Where the lobby has a row of tabs, and where it shows the player's name and balance. */
const lobbyWithTabs: LayoutID[] = [Ui.CardsPhone, Ui.FullVideoPhone, Ui.FullVideoDesktop, ...baccaratLayouts];
const lobbyWithUser: LayoutID[] = [Ui.ClassicPhone, Ui.CardsPhone, Ui.FullVideoPhone, ...baccaratLayouts];
const brandEKGames = [
  101, 102, 126, 103, 129, 104, 125, 108, 105, 128, 110, 107, 111, 106, 112, 113, 117, 121, 122, 127,
];

/** The top window's controller: it starts the session and moves the player between the login page and the frames. */
class Main {
  /** The place on show. */
  nowGameID: number = LOGIN_PAGE;
  /** At least one of the live games is open to the player. */
  bOpenZqGame = false;
  /** The lobby has had its first list of the tables. */
  bLobbyReady = false;

  private MarkReady = () => {};
  /** Every feature is in. There is no login and no frame before that, so none of them misses what those say. */
  readonly ready = new Promise<void>((resolve) => {
    this.MarkReady = resolve;
  });

  /** Runs once the gateway's settings and the sheets are in. A player without a session id sees the login page. */
  Init(): void {
    timings.loadHtmlStartTime = Date.now();
    extendContainer.classList.toggle('live_video', session.mode === 'onlymultiple' && session.video === 'off');
    // Once the browser has drawn what was covered.
    loading.OnClosed = () => requestAnimationFrame(() => setTimeout(() => !loading.bShow && this.OnUncovered()));
    mainContainer.hidden = Boolean(gData.myData.sid);
    Notify('Init');
    this.InitLayout();
    if (!gData.myData.sid) loading.Hide();
  }

  /** Runs once every feature is in. */
  Begin(): void {
    const onlyGame = GetOnlyModeGame();
    if (!gData.myData.sid) connections.SetWsObj(GetFirstGame());
    else if (onlyGame !== undefined) this.ChangeIFrame(onlyGame);
    else if (!this.HasLayoutChoice()) {
      this.ChangeIFrame(LOBBY);
      if (session.ui === Ui.CompactAbove) PostToTop('SoundPlayEffect', { soundID: Effect.Greeting });
    } else Notify('ShowSelectUiPage');
    connections.SetWsObj(CHAT);
    this.MarkReady();
  }

  /** After the start and after every change of layout. */
  InitLayout(): void {
    stage.Scaling(true);
    Notify('InitLayout');
  }

  /** Shows the login page (0), the lobby or a room. `bLobby` when the player went back with the lobby button. */
  ChangeIFrame(gameID: number, bLobby = false): void {
    const previous = this.nowGameID;
    this.nowGameID = gameID;
    if (gameID === LOGIN_PAGE && session.bSidLogin) {
      PostToTop('LocationReload');
      return;
    }
    if (gameID === LOGIN_PAGE) this.ForgetSession();
    else if (gameID !== previous) frames.Post(previous, 'HideNow');
    const left = frames.iframe_games.get(previous);
    if (left && gameID !== previous) ShieldTaps(left);
    mainContainer.hidden = gameID !== LOGIN_PAGE;
    for (const [id, frame] of frames.iframe_games) frame.hidden = id !== gameID || !frames.IsLoaded(id);
    Notify('PlaceChanged', gameID, previous);

    if (gameID === LOGIN_PAGE) loading.Hide();
    else if (frames.IsLoaded(gameID)) this.ShowFrame(gameID, bLobby);
    else {
      // "LoadDone" brings us back here.
      if (gameID === timings.serverDelayTimeID) timings.loadHtmlStartTime = Date.now();
      loading.SetTrouble();
      loading.Show(60);
      connections.SetWsObj(gameID);
      loadController.LoadStart(gameID);
    }
  }

  /** Whoever logs in next starts with new frames and an empty store, and so finds nothing of this account. */
  ForgetSession(): void {
    frames.Clear();
    gData.LogOut();
    betDesk.Restore();
    connections.ForgetSession();
    this.bOpenZqGame = false;
    this.bLobbyReady = false;
  }

  /** Opens a category of the side menu, or a tab of the lobby. */
  ChangeGameTable(btnID: string): void {
    if (IsDesktopLayout(session.ui)) Notify('ChooseCategory', btnID);
    else frames.Post(LOBBY, 'ShowGameTables', { btnID });
  }

  /** The player may pick the classic or the card layout, unless the gateway or a parameter has settled on another. */
  HasLayoutChoice(ui = session.ui): boolean {
    return !urlController.bAssignedUI && layoutsOnOffer.includes(ui);
  }

  /** Switches between the classic and the card layout. */
  ChangeUI(): void {
    PostToTop('SetUIAndLang', { ui: otherFamily[session.ui] ?? Ui.ClassicPhone, lang: session.lang, bReload: false });
  }

  /** A brand's classic lobby may have every game's tables on one page. */
  SetLobbyForEK(): void {
    if (session.ui !== Ui.ClassicPhone || !GetBrand().bOneTableList) return;
    frames.Post(LOBBY, 'ShowPageUI3', { btnID: null, type: null, gameIDArr: brandEKGames });
  }

  private OnUncovered(): void {
    if (!frames.IsLoaded(this.nowGameID)) return;
    // The game that most players go to next. Its list of tables is long, and must not hold up the lobby.
    const bNext = this.nowGameID === LOBBY && (session.ui === Ui.CardsPhone || session.ui === Ui.FullVideoPhone);
    if (bNext && gData.myData.liOpenGame.includes(dtGameID.bacNet)) connections.SetWsObj(dtGameID.bacNet);
    Notify('Uncovered');
  }

  private ShowFrame(gameID: number, bLobby: boolean): void {
    loadController.CheckRelease(gameID);
    frames.Post(gameID, 'ShowNow');
    Notify('FrameShown', gameID);
    if (!loading.bShow) Notify('Uncovered');
    if (gameID !== LOBBY) return;
    // Whatever the room that has been left was waiting for.
    if (this.bLobbyReady) loading.Hide();
    if (bLobby && lobbyWithTabs.includes(session.ui)) frames.Post(LOBBY, 'ResetTables');
    if (lobbyWithUser.includes(session.ui)) {
      frames.Post(LOBBY, 'RefreshBalance');
      frames.Post(LOBBY, 'UpdatePortrait', { headID: gData.myData.headID });
    }
  }
}

export const main = new Main();
