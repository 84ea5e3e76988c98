import { session } from '../common/session';
import { GetSettings, WhenBooted } from '../common/settings';
import { LOBBY } from '../protocol/gameID';
import { gData } from '../store/gData';
import { LayoutForDevice, LoadLook } from './lookFiles';
import { GetFirstGame } from './modes';
import { ReadParameters } from './parameters';
import { urlController } from './urlController';

/** Has the browser fetch, all at once, the files that the build lists in a template of the page. */
export const FetchAhead = (id: string): void =>
  document.head.append(document.querySelector<HTMLTemplateElement>(`template#${id}`)?.content ?? '');

/** Without a login form, only a session id lets a player in. */
export function HasWayIn(): boolean {
  const { enableLogin, bSidLogin } = GetSettings();
  return enableLogin || (bSidLogin && Boolean(gData.myData.sid));
}

/**
 * What needs none of the large scripts, and so is under way while they come: the parameters, the gateway's answer, the
 * sheets and the files of a player who skips the login form.
 */
function TakeHeadStart(): void {
  try {
    ReadParameters();
  } catch {
    // A setting is bad. `Start` will name it on the screen.
    return;
  }
  if (!HasWayIn()) return;
  void urlController.Ask();
  // The gateway seldom names another look. `SetLook` reports a failure.
  LoadLook(LayoutForDevice(session.ui), session.lang).catch(() => {});
  if (!gData.myData.sid) return;
  FetchAhead('after_login');
  if (GetFirstGame() === LOBBY) FetchAhead('lobby_files');
}

WhenBooted(TakeHeadStart);
