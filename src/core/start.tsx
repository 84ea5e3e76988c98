import { BecomeMainPage } from '../common/frames';
import { session } from '../common/session';
import { GetSettings } from '../common/settings';
import { PauseScalingWhileTyping } from '../common/typing';
import { LOGIN_PAGE } from '../protocol/gameID';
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
  const { enableLogin, bSidLogin } = GetSettings();
  if (!enableLogin && !bSidLogin) {
    ShowNotice('请重新进入游戏', 'Please relogin the game');
    return;
  }

  BecomeMainPage();
  ReadParameters();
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
