import { session } from '../../common/session';
import { main } from '../../core/main';
import { LOBBY, LOGIN_PAGE } from '../../protocol/gameID';

export const IsInLobby = (): boolean => main.nowGameID === LOBBY;
export const IsInRoom = (): boolean => main.nowGameID !== LOBBY && main.nowGameID !== LOGIN_PAGE;

/** The visit is confined to one room, or to the multi-table page. */
export const IsSingleGameMode = (): boolean => Boolean(session.mode) && !session.mode?.includes('table');
