/*
 * Starts the lobby by storing the page's modules and giving main the hooks for set-up, resizing
 * and layout changes, along with the handlers for frame messages.
 */
import { bMobile } from '../common/device';
import { PostToTop } from '../common/frames';
import { session } from '../common/session';
import { main } from '../frame/main';
import { LOBBY } from '../protocol/gameID';
import { layoutIDs } from '../protocol/layouts';
import { multiMessages } from './loadMulti';
import { lobby_sr } from './lobby_sr';
import { lobby_ui_lobby } from './lobby_ui_lobby';
import { lobbyMessages } from './lobbyMessages';
import { type LobbyModules, modules } from './modules';

export function StartLobby({ lists, ImportMulti }: LobbyModules): void {
  // Stored before main.Start, so that the hooks find them in place.
  Object.assign(modules, { lists, ImportMulti });
  main.Start({
    layouts: layoutIDs,
    Init() {
      lobby_sr.Init();
      lobby_ui_lobby.Init();
      for (const list of lists) list.Init();
      // The multi-table module may not be loaded yet, hence the optional call.
      modules.multi?.Init();
    },
    ResponsiveView: () => modules.multi?.ResponsiveView?.(),
    LayoutChanged() {
      // Until lobby_sr sets this flag, a layout change neither checks the tabs nor reports
      // DataReady.
      if (!lobby_sr.bGetFirstProtocol35) return;
      lobby_ui_lobby.CheckGameBtn();
      PostToTop('DataReady', { gameID: LOBBY });
    },
    frameMessages: [lobbyMessages, multiMessages],
  });
  // A phone plays sound only after a touch, and this player has had no login page to touch.
  if (session.bSidLogin && bMobile) document.addEventListener('click', () => PostToTop('SoundLoad'), { once: true });
}
