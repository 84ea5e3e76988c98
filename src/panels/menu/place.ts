import { main } from '../../core/main';
import { LOBBY, LOGIN_PAGE } from '../../protocol/gameID';

export const IsInLobby = (): boolean => main.nowGameID === LOBBY;
export const IsInRoom = (): boolean => main.nowGameID !== LOBBY && main.nowGameID !== LOGIN_PAGE;
