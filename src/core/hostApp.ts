import { SidParameter, WebAddress } from '../common/addresses';
import { PostToTop } from '../common/frames';
import { session } from '../common/session';
import { gData } from '../store/gData';
import { SetCookie } from './cookies';
import { stage } from './stage';

/** A page that has been away for longer starts afresh. */
const STALE_MS = 20_000;

type Bridge = { closeWebview?: () => void } | (() => void);

/** The object through which the host app lets us close its web view. */
export function GetBridge(): Bridge | undefined {
  const host = window as { $APPAPI?: Bridge; $APIAPP?: Bridge };
  return host.$APPAPI ?? host.$APIAPP;
}

function StartAfresh(): void {
  const page = location.href.replace(/[?#].*/, '');
  location.replace(session.ui > 0 ? `${page}?ui=${session.ui}` : page);
}

/** A parent on another origin cannot be reloaded, only sent to as much of its address as it has told us. */
function ReloadParent(): void {
  const origin = location.ancestorOrigins?.[0] ?? '';
  const address = WebAddress(document.referrer.startsWith(origin) ? document.referrer : origin);
  try {
    if (parent === window || window.frameElement) parent.location.reload();
    else if (address) parent.location.replace(address);
    else StartAfresh();
  } catch {
    // The host's sandbox forbids us to touch the parent. The session must still go from the screen.
    StartAfresh();
  }
}

/** Leaves the client: to the host app, the embedding page or the return address, else to a fresh entry page. */
export function Leave(): void {
  const { returnurl } = session;
  if (returnurl === 'vendorappapi') {
    const bridge = GetBridge();
    if (bridge && 'closeWebview' in bridge) bridge.closeWebview?.();
    else if (typeof bridge === 'function') bridge();
  } else if (returnurl === 'parentlocationreload') ReloadParent();
  else if (returnurl) location.assign(returnurl);
  else StartAfresh();
}

/** A session id that came in a cookie was used up at the start, and its player has no other way back in. */
export function ReloadPage(): void {
  if (session.bSidLogin) SetCookie('sid', gData.myData.sid, { path: '/' });
  location.reload();
}

/** Logs in afresh on the same page: the host app gave it its brand, mode, layout and way back. */
function Reopen(): void {
  const kept = location.search.slice(1).split('&');
  const others = kept.filter((entry) => entry && !/^(sid|bSidLogin)=/.test(entry));
  location.assign(`index.html?${[...others, SidParameter(gData.myData.sid), 'bSidLogin=false'].join('&')}`);
}

/** Turns the page's visibility, or the host app's pause and resume, into "WindowHidden" and "WindowResume". */
export function WatchPauses(): void {
  let pauseDateTime = 0;
  let resumeCheck: number | undefined;
  const IsStale = () => Date.now() - pauseDateTime > STALE_MS;
  const Pause = () => {
    pauseDateTime = Date.now();
    PostToTop('WindowHidden');
  };
  const Resume = () => {
    stage.DoResize();
    PostToTop('WindowResume');
  };

  // Some web views send no event when they come back, so a hidden page also looks for itself.
  const CheckShown = () => {
    if (document.hidden || resumeCheck === undefined) return;
    clearInterval(resumeCheck);
    resumeCheck = undefined;
    if ((navigator as { standalone?: boolean }).standalone && IsStale()) PostToTop('LocationReload');
    Resume();
  };
  const OnVisibility = () => {
    if (!document.hidden) return CheckShown();
    Pause();
    resumeCheck ??= window.setInterval(CheckShown, 1000);
  };
  document.addEventListener('visibilitychange', OnVisibility);

  const OnDeviceReady = () => {
    console.log('deviceready');
    document.removeEventListener('visibilitychange', OnVisibility);
    session.bApp = true;
    document.addEventListener('pause', () => {
      console.log('pause');
      Pause();
    });
    document.addEventListener('resume', () => {
      console.log('resume');
      if (IsStale()) Reopen();
      else Resume();
    });
  };
  document.addEventListener('deviceready', OnDeviceReady, { once: true });
}
