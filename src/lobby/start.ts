import { PostToTop } from '../common/frames';
import { main } from '../frame/main';
import { LOBBY } from '../protocol/gameID';
import { layoutIDs } from '../protocol/layouts';
import { choices } from './choices';
import { lobby_sr } from './lobby_sr';
import { lobby_ui_lobby } from './lobby_ui_lobby';
import { type LobbyModules, modules } from './modules';

export function StartLobby({ lists, multi }: LobbyModules): void {
  Object.assign(modules, { lists, multi });
  main.Start({
    layouts: layoutIDs,
    Init() {
      lobby_sr.Init();
      lobby_ui_lobby.Init();
      for (const list of lists) list.Init();
      multi?.Init();
    },
    ResponsiveView: () => multi?.ResponsiveView?.(),
    LayoutChanged() {
      lobby_ui_lobby.ShowPage();
      if (lobby_sr.bGetFirstProtocol35) PostToTop('DataReady', { gameID: LOBBY });
    },
    frameMessages: [
      {
        ShowPageUI3: ({ gameIDArr }) => lobby_ui_lobby.ShowTables(gameIDArr),
        ShowGameTables: () => lobby_ui_lobby.ShowTables(lists.flatMap((list) => list.gameIDs)),
        UpdateGoodroadSetting: (setting) => Object.assign(choices, setting),
      },
      multi?.frameMessages ?? {},
    ],
  });
}
