import { session } from '../../common/session';
import { main } from '../../core/main';
import { LOBBY, LOGIN_PAGE } from '../../protocol/gameID';

export const IsInLobby = (): boolean => main.nowGameID === LOBBY;
export const IsInRoom = (): boolean => main.nowGameID !== LOBBY && main.nowGameID !== LOGIN_PAGE;

/** A player who was handed over by a host site, with no address to go back to, has nowhere to leave to. */
export const CanLeave = (): boolean => !session.bSidLogin || Boolean(session.returnurl);
