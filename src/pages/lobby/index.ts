import { lists } from '../../lobby/lists/lists';
import { StartLobby } from '../../lobby/start';

StartLobby({ lists });
