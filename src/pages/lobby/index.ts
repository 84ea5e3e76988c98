import { StartLobby } from '../../lobby/start';

StartLobby({ lists: [] });
