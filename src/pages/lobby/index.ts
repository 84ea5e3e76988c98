import { lists } from '../../lobby/lists/lists';
import { lobby_ui_group_main_Multiple } from '../../lobby/multi/lobby_ui_group_main_Multiple';
import { StartLobby } from '../../lobby/start';

StartLobby({ lists, multi: lobby_ui_group_main_Multiple });
