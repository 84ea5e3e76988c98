import { PostToTop } from '../common/frames';
import { Message } from '../common/messages';
import { session } from '../common/session';
import type { MessageData } from '../protocol/frameMessages';
import { LOBBY, LOGIN_PAGE } from '../protocol/gameID';
import type { ServerData } from '../protocol/serverMessage';
import { loading } from './loading';
import { main } from './main';
import { GetOnlyModeGame } from './modes';

/** Duplicate login, invalid account, country not allowed, connection failed. */
const sessionEnders = [2, Message.InvalidAccount, 8, 9];
/** How long a refused login waits for the kick that gives the reason. */
const KICK_WAIT_MS = 1000;

let refusalTimer: number | undefined;

export const ToMessage = ({ msgID = '', args }: ServerData): MessageData => ({
  msgID: /^\d+$/.test(msgID) ? Number(msgID) : msgID,
  args,
});

function EndSession(data: MessageData): void {
  clearTimeout(refusalTimer);
  refusalTimer = undefined;
  main.ForgetSession();
  loading.StopWaiting();
  PostToTop('CheckMessage', { data, doneFuncStr: 'ReturnToLogin' });
  PostToTop('CloseUI');
}

/** The session's one game is closed to this player. */
export const OnGameClosed = (): void => EndSession({ msgID: 'text_game_closed' });

/** A kick ends the session, or only puts the player out of a game. */
export function OnKick(data: ServerData, gameID: number): void {
  const bEnds = refusalTimer !== undefined || sessionEnders.includes(Number(data.msgID));
  if (bEnds || gameID === LOBBY || GetOnlyModeGame() !== undefined) {
    loading.StopSimulation();
    loading.Show();
    EndSession(ToMessage(data));
  } else {
    // The room that is left may still have been loading, whichever game the kick came from.
    if (main.nowGameID !== LOBBY) loading.Hide();
    main.ChangeIFrame(LOBBY);
    PostToTop('ShowMessage', { data: ToMessage(data) });
    PostToTop('CloseUI');
  }
}

/** A refusal on any connection makes the store forget the account, so the session cannot go on. */
export function OnLoginRefused(): void {
  clearTimeout(refusalTimer);
  refusalTimer = window.setTimeout(() => {
    // A player without a login page would leave at once, before reading why.
    if (session.bSidLogin) loading.Hide();
    else main.ChangeIFrame(LOGIN_PAGE);
    EndSession({ msgID: Message.InvalidAccount });
  }, KICK_WAIT_MS);
}
