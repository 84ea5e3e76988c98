import { PostToTop } from '../common/frames';
import { Message } from '../common/messages';
import { session } from '../common/session';
import type { MessageData } from '../protocol/frameMessages';
import { LOBBY, LOGIN_PAGE } from '../protocol/gameID';
import type { ServerData } from '../protocol/serverMessage';
import { connections } from './connections';
import { loading } from './loading';
import { main } from './main';
import { GetOnlyModeGame } from './modes';

/** Duplicate login, invalid account, country not allowed, connection failed. */
const sessionEnders = [2, Message.InvalidAccount, 8, 9];
/** How long a refused login waits for the kick that gives the reason. */
const KICK_WAIT_MS = 1000;

/** By connection, the refusals that wait. */
const refusals = new Map<number, number>();

/** The session rests on the lobby's connection, and on that of the one game it is confined to. Others only shut their game. */
export const HoldsSession = (gameID: number): boolean => gameID === LOBBY || gameID === GetOnlyModeGame();

export const ToMessage = ({ msgID = '', args }: ServerData): MessageData => ({
  msgID: /^\d+$/.test(msgID) ? Number(msgID) : msgID,
  args,
});

function EndSession(data: MessageData): void {
  for (const timer of refusals.values()) clearTimeout(timer);
  refusals.clear();
  main.ForgetSession();
  loading.StopWaiting();
  PostToTop('CheckMessage', { data, doneFuncStr: 'ReturnToLogin' });
  PostToTop('CloseUI');
}

/** The session's one game is closed to this player. */
export const OnGameClosed = (): void => EndSession({ msgID: 'text_game_closed' });

/** A kick ends the session, or puts the player out of the game on show. A game that is not on show closes unnoticed. */
export function OnKick(data: ServerData, gameID: number): void {
  clearTimeout(refusals.get(gameID));
  const bRefused = refusals.delete(gameID);
  if (HoldsSession(gameID) || (!bRefused && sessionEnders.includes(Number(data.msgID)))) {
    loading.StopSimulation();
    loading.Show();
    EndSession(ToMessage(data));
    return;
  }
  if (gameID === main.nowGameID) {
    main.ChangeIFrame(LOBBY);
    PostToTop('ShowMessage', { data: ToMessage(data) });
    PostToTop('CloseUI');
  }
  // The server may have forgotten the login. The next socket sends it afresh, should the game be open by then.
  connections.wsObj.get(gameID)?.Stop();
}

/** A refused login waits for the kick that says why. */
export function OnLoginAnswered(gameID: number, bOk = false): void {
  const GiveUp = () => {
    if (!HoldsSession(gameID)) {
      OnKick({ msgID: 'text_game_closed' }, gameID);
      return;
    }
    // A player without a login page would leave at once, before reading why.
    if (session.bSidLogin) loading.Hide();
    else main.ChangeIFrame(LOGIN_PAGE);
    EndSession({ msgID: Message.InvalidAccount });
  };
  clearTimeout(refusals.get(gameID));
  if (bOk) refusals.delete(gameID);
  else refusals.set(gameID, window.setTimeout(GiveUp, KICK_WAIT_MS));
}
