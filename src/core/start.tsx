import { BecomeMainPage, PostToTop } from '../common/frames';
import { session } from '../common/session';
import { GetSettings, LackingSettings } from '../common/settings';
import { PauseScalingWhileTyping } from '../common/typing';
import { LOBBY, LOGIN_PAGE } from '../protocol/gameID';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';
import { ApplyBrand } from './brand';
import { connections } from './connections';
import { RemoveCookie } from './cookies';
import { type Feature, features, Tell } from './features';
import { FetchAhead, HasWayIn } from './headStart';
import { GetBridge, ReloadPage, WatchPauses } from './hostApp';
import { CatchUp, StartHub } from './hub';
import { loadController } from './loadController';
import { loading } from './loading';
import { SetLook } from './look';
import { LayoutForDevice } from './lookFiles';
import { main } from './main';
import { GetOnlyModeGame } from './modes';
import { router } from './router';
import { stage } from './stage';
import { urlController } from './urlController';

/** How long the gateway may take before the player is told. */
const GATEWAY_MS = 6000;
/** How long the page waits before it asks for a missing part again, as it does for those that `boot.js` watches. */
const RELOAD_MS = 5000;

function ShowNotice(...lines: string[]): void {
  document.body.append(
    <div class="start-notice" role="alert">
      {lines.map((line) => (
        <p>{line}</p>
      ))}
    </div>,
  );
}

function HasSettings(): boolean {
  try {
    GetSettings();
    const lacking = LackingSettings();
    if (lacking.length > 0)
      console.warn(`settings.js lacks ${lacking.join(', ')}: settings.example.js has the defaults`);
    return true;
  } catch (error) {
    ShowNotice('settings.js is missing or has a bad setting', (error as Error).message);
    return false;
  }
}

/** Says why nothing happens, on a screen that has had no look so far. */
async function ShowTrouble(trouble: TextID): Promise<void> {
  loading.SetTrouble(trouble);
  await SetLook(LayoutForDevice(session.ui), session.lang).catch(() => {});
  if (!loading.bTroubled) return;
  stage.Scaling(true);
  loading.Show();
}

/** Without its sheets and messages the page is of no use. While a release is on its way up, they may still be missing. */
function AskAgain(error: unknown): void {
  console.error(error);
  document.getElementById('incomplete')?.removeAttribute('hidden');
  setTimeout(ReloadPage, RELOAD_MS);
}

function Join(late: Feature[] | undefined): void {
  if (!late) {
    PostToTop('CheckMessage', { data: { msgID: 'text_load_failed' }, doneFuncStr: 'ReloadPage' });
    return;
  }
  features.push(...late);
  Tell(late, 'Init');
  Tell(late, 'Scaled', false);
  Tell(late, 'InitLayout');
  CatchUp(late);
  main.Begin();
}

/**
 * The top window's start-up, in order: the gateway's settings, the sheets, the login page with its own `parts`, the
 * other parts, the session. `headStart` has begun with the first two.
 */
export function Start(parts: Feature[], ImportOthers: () => Promise<Feature[]>): void {
  if (!HasSettings()) return;
  if (!HasWayIn()) {
    ShowNotice('请重新进入游戏', 'Please relogin the game');
    return;
  }
  // Used up only here: a page that lacked a script is loaded again, and needs it then.
  if (gData.myData.sid) RemoveCookie('sid', '/');
  // No parameter may bring back a login form that the deployment has switched off.
  session.bSidLogin ||= !GetSettings().enableLogin;

  BecomeMainPage();
  ApplyBrand();
  WatchPauses();
  loading.Init();
  loading.SetMessage('Getting URL Settings.');

  const FetchOthers = () => {
    FetchAhead('after_login');
    return ImportOthers().catch((error) => void console.error(error));
  };
  // The other parts must not hold up the login form. A player who skips the form needs them at once.
  const others = gData.myData.sid ? FetchOthers() : undefined;

  const patience = setTimeout(() => ShowTrouble('unreachable'), GATEWAY_MS);
  const OnAnswer = async () => {
    clearTimeout(patience);
    loading.SetTrouble();
    loading.SetMessage('Initializing.');
    connections.router = router;
    const ui = LayoutForDevice(session.ui);
    // The session begins while the other parts come, unless the player has to choose first.
    const firstGame = others && (GetOnlyModeGame() ?? (main.HasLayoutChoice(ui) ? undefined : LOBBY));
    if (firstGame !== undefined) connections.SetWsObj(firstGame);
    if (GetBridge()) session.returnurl ??= 'vendorappapi';
    try {
      await SetLook(ui, session.lang);
    } catch (error) {
      AskAgain(error);
      return;
    }
    features.push(...parts);
    StartHub();
    PauseScalingWhileTyping();
    window.addEventListener('resize', () => stage.DoResize());
    // A phone's toolbars and keyboard can change the window's size without saying so.
    setInterval(() => main.nowGameID === LOGIN_PAGE && stage.Scaling(), 1000);
    main.Init();
    if (firstGame !== undefined) loadController.LoadStart(firstGame);
    // In a task of its own, so that the form can be drawn first.
    setTimeout(async () => Join(await (others ?? FetchOthers())));
  };
  urlController.Init(OnAnswer, () => {
    clearTimeout(patience);
    void ShowTrouble('load_reload');
  });
}
