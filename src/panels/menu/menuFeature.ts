/*
 * Connects the menu to the rest of the client. It registers the entries whose actions are carried
 * out here, and turns changes of place and messages from frames and the server into calls on
 * main_ui_menu. The auto-bet setting lives in the shared autoBet object, which is posted to the
 * current frame when it is switched and to a frame when that is shown.
 */
import { autoBet } from '../../betting/autoBet';
import { OpenWindow, WebAddress } from '../../common/addresses';
import { PostToTop } from '../../common/frames';
import { AskToLeave, CanLeave } from '../../common/leaving';
import { ShowMessage } from '../../common/messages';
import { session } from '../../common/session';
import { GetSettings } from '../../common/settings';
import { Effect } from '../../common/sounds';
import { extendContainer } from '../../core/containers';
import type { Feature } from '../../core/features';
import { frames } from '../../core/frames';
import { main } from '../../core/main';
import { urlController } from '../../core/urlController';
import { LOGIN_PAGE } from '../../protocol/gameID';
import { Ui } from '../../protocol/layouts';
import { Protocol } from '../../protocol/protocol';
import { BalanceNews } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { RefreshEntries, RegisterEntry } from './entries';
import { main_ui_menu } from './main_ui_menu';
import { IsInRoom } from './place';

/** Where the table switcher opens by itself, it does so this long after a room has come up. */
const SWITCHER_DELAY_MS = 550;
/**
 * Kept so that the next change of place can cancel a pending opening; clearing 0 does nothing.
 */
let switcherTimer = 0;

function SwitchAutoBet(): void {
  autoBet.bAutoBet = !autoBet.bAutoBet;
  frames.Post(main.nowGameID, 'SetAutoBet', autoBet);
  ShowMessage(autoBet.bAutoBet ? 'text_6411' : 'text_6414');
  // The entry reads its state through IsOn, so it has to be refreshed after the flag has changed.
  RefreshEntries();
}

const IsFullScreen = () => Boolean(document.fullscreenElement);

function SetFullWindow(): void {
  // The browser may refuse either request; the rejected promise then ends as a console warning.
  (IsFullScreen() ? document.exitFullscreen() : document.documentElement.requestFullscreen()).catch(console.warn);
}

function RegisterOwnEntries(): void {
  const soundID = Effect.Button;
  RegisterEntry('autobet', { Open: SwitchAutoBet, IsOn: () => autoBet.bAutoBet, soundID });
  RegisterEntry('fullscreen', {
    Open: SetFullWindow,
    IsOn: IsFullScreen,
    IsAllowed: () => Boolean(document.fullscreenEnabled),
    soundID,
  });
  // Full screen can also end without the entry, for instance with the Escape key, so the entry
  // follows the browser's event.
  document.addEventListener('fullscreenchange', RefreshEntries);
  RegisterEntry('logout', { Open: AskToLeave, IsAllowed: CanLeave, soundID: null });
  RegisterEntry('changeUi', {
    Open: () => main.ChangeUI(),
    IsAllowed: () => !urlController.bAssignedUI,
    soundID,
    bClosesMenu: true,
  });
  // Worked out once, at Init. When it is undefined, IsAllowed turns the entry down.
  const appLink = WebAddress(GetSettings().appLinks[session.co], location.href);
  RegisterEntry('app', {
    Open: () => OpenWindow(appLink),
    IsAllowed: () => appLink !== undefined && !session.bSidLogin,
    soundID,
    bClosesMenu: true,
  });
  RegisterEntry('videoLine', { Open: () => PostToTop('OpenChangeVideoBox'), soundID, bClosesMenu: true });
  RegisterEntry('videoQuality', {
    Open: () => PostToTop('VideoQualityAction', { action: 'Show' }),
    soundID,
    bClosesMenu: true,
  });
}

function RefreshUser(): void {
  main_ui_menu.SetPortrait();
  main_ui_menu.RefreshBalance();
}
const DimBars = (bDim: boolean) => extendContainer.classList.toggle('dimmed', bDim);
const CheckPeople = () => main_ui_menu.CheckPeople();

export const menuFeature: Feature = {
  Init() {
    main_ui_menu.Init();
    RegisterOwnEntries();
    gData.messageEventFromServerFuncArray.push(({ data }) => {
      // The member ID is read for each message, so a login after Init is taken into account.
      if (BalanceNews(data, gData.myData.memberID)) main_ui_menu.RefreshBalance();
    });
  },
  InitLayout: () => main_ui_menu.InitLayout(),
  PlaceChanged(gameID) {
    if (gameID === LOGIN_PAGE) {
      // Auto-bet does not outlast a return to the login page.
      autoBet.bAutoBet = false;
      main_ui_menu.Close();
    }
    main_ui_menu.TransFuncDisplay();
    DimBars(false);
    // Must come before the early return: a player who goes back to the lobby 300 ms after entering
    // a room would otherwise have the switcher open there at 550 ms.
    clearTimeout(switcherTimer);
    if (session.ui !== Ui.BaccaratSwitcher || !IsInRoom()) return;
    const OpenSwitcher = () => PostToTop('ChangeTableAction', { action: 'Open', gameID: 101 });
    switcherTimer = window.setTimeout(OpenSwitcher, SWITCHER_DELAY_MS);
  },
  // SwitchAutoBet posts to the current frame alone, so another one learns the setting when it is
  // shown.
  FrameShown: (gameID) => frames.Post(gameID, 'SetAutoBet', autoBet),
  frameMessages: {
    DataReady({ gameID }) {
      RefreshUser();
      RefreshEntries();
      // Data can also arrive for a frame that is not the current one, which must not reset the
      // view of the room on show.
      if (gameID === main.nowGameID && IsInRoom()) main_ui_menu.ResetView();
    },
    CloseUI: () => main_ui_menu.Close(),
    DimBars: ({ bDim }) => DimBars(bDim),
    SetBtnAction: ({ action }) => main_ui_menu.SetBtnAction(action === 'Show'),
    ExitBtnAction: ({ action, bBack }) => main_ui_menu.ExitBtnAction(action === 'Show', bBack),
  },
  serverMessages: {
    [Protocol.LoginByAccount]: RefreshUser,
    [Protocol.SetHeadPortrait]: RefreshUser,
    [Protocol.ChangeNickname]: RefreshUser,
    [Protocol.OnlineCount]: CheckPeople,
    [Protocol.GetTableList]: CheckPeople,
  },
};
