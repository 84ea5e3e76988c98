import { BecomeMainPage, PostToTop } from '../common/frames';
import { session } from '../common/session';
import { GetSettings } from '../common/settings';
import { PauseScalingWhileTyping } from '../common/typing';
import { LOBBY, LOGIN_PAGE } from '../protocol/gameID';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';
import { ApplyBrand } from './brand';
import { connections } from './connections';
import { type Feature, features, Tell } from './features';
import { GetBridge, WatchPauses } from './hostApp';
import { CatchUp, StartHub } from './hub';
import { loading } from './loading';
import { LayoutForDevice, LoadLook, SetLook } from './look';
import { main } from './main';
import { GetFirstGame } from './modes';
import { ReadParameters } from './parameters';
import { stage } from './stage';
import { urlController } from './urlController';

/** How long the gateway may take before the player is told. */
const GATEWAY_MS = 6000;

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
    return true;
  } catch (error) {
    ShowNotice('settings.js is missing or has a bad setting', (error as Error).message);
    return false;
  }
}

/** Has the browser fetch, all at once, the files that the build lists in a template of the page. */
const FetchAhead = (id: string) =>
  document.head.append(document.querySelector<HTMLTemplateElement>(`template#${id}`)?.content ?? '');

/** Says why nothing happens, on a screen that has had no look so far. */
async function ShowTrouble(trouble: TextID): Promise<void> {
  loading.SetTrouble(trouble);
  await SetLook(LayoutForDevice(session.ui), session.lang).catch(() => {});
  if (!loading.bTroubled) return;
  stage.Scaling(true);
  loading.Show();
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
 * The top window's start-up, in order: parameters, the gateway's settings, the sheets, the login page with its own
 * `parts`, the other parts, the session.
 */
export function Start(parts: Feature[], ImportOthers: () => Promise<Feature[]>): void {
  if (!HasSettings()) return;
  ReadParameters();
  const { enableLogin, bSidLogin } = GetSettings();
  if (!enableLogin && !(bSidLogin && gData.myData.sid)) {
    ShowNotice('请重新进入游戏', 'Please relogin the game');
    return;
  }
  // No parameter may bring back a login form that the deployment has switched off.
  session.bSidLogin ||= !enableLogin;

  BecomeMainPage();
  ApplyBrand();
  WatchPauses();
  loading.Init();
  loading.SetMessage('Getting URL Settings.');

  const FetchOthers = () => {
    FetchAhead('after_login');
    return ImportOthers().catch((error) => void console.error(error));
  };
  // They must not hold up the login form. A player who skips the form needs them at once.
  const others = gData.myData.sid ? FetchOthers() : undefined;
  if (others && GetFirstGame() === LOBBY) FetchAhead('lobby_files');
  // The gateway seldom names another look, so these need not wait for its answer. `SetLook` reports a failure.
  LoadLook(LayoutForDevice(session.ui), session.lang).catch(() => {});

  const patience = setTimeout(() => ShowTrouble('unreachable'), GATEWAY_MS);
  const OnAnswer = async () => {
    clearTimeout(patience);
    loading.SetTrouble();
    loading.SetMessage('Initializing.');
    if (others) connections.OpenEarly(GetFirstGame());
    if (GetBridge()) session.returnurl ??= 'vendorappapi';
    try {
      await SetLook(LayoutForDevice(session.ui), session.lang);
    } catch (error) {
      ShowNotice((error as Error).message);
      return;
    }
    features.push(...parts);
    StartHub();
    PauseScalingWhileTyping();
    window.addEventListener('resize', () => stage.DoResize());
    // A phone's toolbars and keyboard can change the window's size without saying so.
    setInterval(() => main.nowGameID === LOGIN_PAGE && stage.Scaling(), 1000);
    main.Init();
    // In a task of its own, so that the form can be drawn first.
    setTimeout(async () => Join(await (others ?? FetchOthers())));
  };
  urlController.Init(OnAnswer, () => {
    clearTimeout(patience);
    void ShowTrouble('load_failed');
  });
}
