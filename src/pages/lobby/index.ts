/*
 * Starts the lobby with its lists; the multi-table module is imported on demand.
 */
import { lists } from '../../lobby/lists/lists';
import { StartLobby } from '../../lobby/start';

StartLobby({
  lists,
  ImportMulti: async () =>
    (await import('../../lobby/multi/lobby_ui_group_main_Multiple')).lobby_ui_group_main_Multiple,
});
