import { BecomeMainPage } from '../common/frames';
import { session } from '../common/session';
import { GetSettings } from '../common/settings';
import { PauseScalingWhileTyping } from '../common/typing';
import { LOGIN_PAGE } from '../protocol/gameID';
import { gData } from '../store/gData';
import { ApplyBrand } from './brand';
import { type Feature, features } from './features';
import { GetBridge, WatchPauses } from './hostApp';
import { StartHub } from './hub';
import { loading } from './loading';
import { LayoutForDevice, SetLook } from './look';
import { main } from './main';
import { ReadParameters } from './parameters';
import { stage } from './stage';
import { urlController } from './urlController';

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

/** The top window's start-up, in order: parameters, the gateway's settings, the sheets, the session. */
export function Start(parts: Feature[]): void {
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

  urlController.Init(async () => {
    loading.SetMessage('Initializing.');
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
  });
}
