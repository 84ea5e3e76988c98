import { betDesk } from '../betting/betDesk';
import { PostToTop } from '../common/frames';
import { Guard } from '../common/guard';
import { Message, ShowMessage } from '../common/messages';
import { session } from '../common/session';
import type { ServerRequest } from '../protocol/frameMessages';
import { CHAT, LOBBY } from '../protocol/gameID';
import { Ui } from '../protocol/layouts';
import { Protocol } from '../protocol/protocol';
import { ReadServerMessage, type ServerData, type ServerHandlers, type ServerMessage } from '../protocol/serverMessage';
import { IsRecord } from '../protocol/shape';
import { gData } from '../store/gData';
import { NoteJoin } from './bets';
import { connections } from './connections';
import { extendContainer } from './containers';
import { CopiesOf } from './copyRules';
import { features } from './features';
import { frames } from './frames';
import { HoldsSession, OnGameClosed, OnKick, OnLoginAnswered, ToMessage } from './kick';
import { loading } from './loading';
import { JoinAfterLogin, OnLoginAccepted } from './loginReply';
import { main } from './main';
import { messenger_sr } from './messenger_sr';
import { GetOnlyModeGame } from './modes';
import { tableNews } from './tableNews';

const ALL_GAMES = -1;
/** How long a player waits to be at a table. */
const JOIN_SECONDS = 20;
/** How long after its socket has opened a lobby that is down again still counts: it comes and goes. */
const FLAP_MS = 5000;
/** A lobby that is up answers a heartbeat every 30 seconds. One that does not may be as dead as the game's socket. */
const HEARD_MS = 31_000;
const joinTimers = new Map<number, number>();

/** Without a lobby there is nowhere to go from a game whose server is down. */
function IsStranded(gameID: number): boolean {
  const { openedAt = 0, getMessageTime = 0 } = connections.wsObj.get(LOBBY) ?? {};
  const bHeard = connections.IsLoggedIn(LOBBY) && Date.now() - getMessageTime < HEARD_MS;
  const bLobby = bHeard || Date.now() - openedAt < FLAP_MS;
  return !connections.IsLoggedIn(gameID) && (GetOnlyModeGame() !== undefined || !bLobby);
}

/**
 * A join that meets with silence counts as refused, or the screen would stay covered and the book shut. A second with
 * nowhere to go does not count, so an outage leaves all the time to come back to the table.
 */
function AwaitJoin(gameID: number, seconds = JOIN_SECONDS): void {
  const OnSecond = () => {
    joinTimers.delete(gameID);
    if (!betDesk.IsJoining(gameID)) return;
    const left = IsStranded(gameID) ? seconds : seconds - 1;
    if (left > 0) return AwaitJoin(gameID, left);
    connections.AbandonJoin(gameID);
    Route(gameID, { protocol: Protocol.JoinTable, data: { bOk: false, gameID } });
    if (gameID !== main.nowGameID) return;
    ShowMessage(Message.JoinFailed);
    PostToTop('CloseUI');
  };
  clearTimeout(joinTimers.get(gameID));
  joinTimers.set(gameID, window.setTimeout(OnSecond, 1000));
}

/** How far apart a refusal and the message that says why may come. */
const REASON_MS = 300;
let reasonAt = 0;

/** A bet must not vanish without a word when the server gives none. */
function AwaitReason(): void {
  const refusedAt = Date.now();
  setTimeout(() => reasonAt < refusedAt - REASON_MS && ShowMessage(Message.BetFailed), REASON_MS);
}

/**
 * Asked for here, and not by the lobby, the long list comes in while the lobby's frame is still starting. Each new socket
 * asks again: the tables may have changed while there was none.
 */
function AskForTables(): void {
  const bAsked = connections.wsObj.get(LOBBY)?.sentProtocols.has(Protocol.GetTableList);
  if (!bAsked) connections.Send(LOBBY, Protocol.GetTableList, { type: ALL_GAMES });
}

const reactions: ServerHandlers = {
  [Protocol.LoginByAccount]({ bOk }, gameID) {
    if (!bOk) return;
    if (gameID === LOBBY) AskForTables();
    JoinAfterLogin(gameID);
    // The login may have sent a join. A player who waits already is not to wait for ever.
    if (betDesk.IsJoining(gameID) && !joinTimers.has(gameID)) AwaitJoin(gameID);
    if (gameID === GetOnlyModeGame() && !gData.myData.liOpenGame.includes(gameID)) OnGameClosed();
    if (session.ui === Ui.FullVideoDesktop) extendContainer.classList.add('move');
  },
  [Protocol.JoinTable](_, gameID) {
    if (betDesk.IsJoining(gameID)) return;
    clearTimeout(joinTimers.get(gameID));
    joinTimers.delete(gameID);
  },
  [Protocol.PlaceBet]: ({ bOk }) => !bOk && AwaitReason(),
  [Protocol.ServerMessage](data, gameID) {
    reasonAt = Date.now();
    PostToTop('ShowMessage', { data: ToMessage(data) });
    if (gameID === main.nowGameID) loading.Hide();
  },
  [Protocol.ServerKick]: OnKick,
};

function Take(gameID: number, message: ServerMessage): void {
  const { protocol, data } = message;
  if (protocol === Protocol.LoginByAccount && data.bOk) OnLoginAccepted(gameID, data);
  betDesk.SetDataFromServer(message, gameID);
  for (const table of [reactions, ...features.map((feature) => feature.serverMessages)]) {
    Guard(() => table?.[protocol]?.(data, gameID));
  }
}

/** The store first, then the top window's own views, then the frames. */
function Route(gameID: number, message: ServerMessage): void {
  Take(gameID, message);
  frames.PostOrKeep(gameID, 'SetDataFromServer', message, { gameID });
  const situation = { ui: session.ui, memberID: gData.myData.memberID, loaded: frames.LoadedIDs() };
  for (const [target, copy] of CopiesOf(gameID, message, situation))
    frames.Post(target, 'SetDataFromServer', copy, { gameID });
}

function Hear(gameID: number, heard: ServerMessage): void {
  const { protocol, data } = heard;
  if (protocol === Protocol.LoginByAccount) {
    OnLoginAnswered(gameID, data.bOk);
    // The lobby has let the player in, so neither the store nor a frame may forget them.
    if (!data.bOk && !HoldsSession(gameID)) return;
  }
  const message = tableNews.Sift(heard, gameID);
  if (message) Route(gameID, message);
}

/** What has been said while some features were still on their way. */
let missed: [number, ServerMessage][] | undefined = [];

void main.ready.then(() => {
  for (const [gameID, message] of missed ?? []) Guard(() => Hear(gameID, message));
  missed = undefined;
});

/** The game servers hear of a new password in the lobby server's own words, so the data goes on unread. */
function RelayPasswordChange({ bOk, gameID }: ServerData, frame: unknown): void {
  if (!bOk || !IsRecord(frame) || !IsRecord(frame.data)) return;
  for (const id of connections.wsObj.keys()) {
    if (id !== LOBBY && id !== CHAT && id !== gameID) connections.Send(id, Protocol.ChangePassword, frame.data);
  }
}

/** Only the lobby's server takes these, so a visit confined to one room connects to it for them. */
const accountRequests: readonly number[] = [Protocol.ChangePassword, Protocol.ChangeNickname, Protocol.SetHeadPortrait];

const moneyRequests: readonly number[] = [Protocol.PlaceBet, Protocol.SeatAction, Protocol.DealerTip];

/** A bet that waited for the connection could land in a later round, and a bet that follows a join at another table. */
function WouldGoAstray({ gameID, protocol, data }: ServerRequest): boolean {
  if (!moneyRequests.includes(protocol)) return false;
  const bQuickBet = protocol === Protocol.PlaceBet && data !== undefined && 'groupID' in data;
  return !connections.wsObj.get(gameID)?.bReady || (!bQuickBet && betDesk.IsJoining(gameID));
}

function RefuseHere({ gameID, protocol, data }: ServerRequest): void {
  const groupID = data && 'groupID' in data ? Number(data.groupID) : gData.dtGame[gameID]?.groupID;
  const betSerialNumber = protocol === Protocol.PlaceBet ? data?.betSerialNumber : undefined;
  Route(gameID, { protocol, data: { bOk: false, bUnsent: true, gameID, groupID, betSerialNumber } });
  reasonAt = Date.now();
  ShowMessage(protocol === Protocol.DealerTip ? 'text_tip_failed' : Message.BetFailed);
}

/**
 * A lobby whose first try to reconnect fails as well is covered: its tables stand still, and would seem to be live. But the
 * tables of a game whose own socket is up go on, and may hold bets.
 */
let bLobbyDown = false;
let bLobbyCovered = false;

/** Everything between the connections and the rest of the client. */
export const router = {
  OnMessage(gameID: number, frame: unknown): void {
    const message = ReadServerMessage(frame);
    const ws = connections.wsObj.get(gameID);
    // Accepted or not, this login is not sent again.
    if (ws && message.protocol === Protocol.LoginByAccount) ws.firstData = undefined;
    if (gameID === CHAT) messenger_sr.SetDataFromServer(message);
    else if (!missed) Hear(gameID, message);
    else {
      missed.push([gameID, message]);
      if (gameID === LOBBY && message.protocol === Protocol.LoginByAccount && message.data.bOk) AskForTables();
    }
    if (gameID === LOBBY && message.protocol === Protocol.ChangePassword) RelayPasswordChange(message.data, frame);
  },

  OnUp(gameID: number): void {
    if (gameID === CHAT) return;
    if (gameID === LOBBY) bLobbyDown = false;
    if (bLobbyCovered && main.nowGameID === LOBBY) loading.Hide();
    bLobbyCovered = false;
    if ([gameID, LOBBY].includes(main.nowGameID)) loading.SetTrouble();
  },

  OnDown(gameID: number): void {
    tableNews.SocketDown(gameID);
    const bStillDown = gameID === LOBBY && bLobbyDown;
    bLobbyDown ||= gameID === LOBBY;
    if (gameID !== main.nowGameID || (gameID === LOBBY && connections.bGameUp)) return;
    const group = gData.GetJoinedGroup(gameID);
    // A seated player is on the way back: the next login joins afresh.
    if (group && !betDesk.IsJoining(gameID)) {
      NoteJoin(gameID, group.groupID);
      AwaitJoin(gameID);
    }
    if (betDesk.IsJoining(gameID)) loading.Show(0, 'Disconnected from server. Retrying.');
    else if (bStillDown && main.bLobbyReady && !loading.bShow) {
      bLobbyCovered = true;
      loading.Show();
    }
    const bKnown = connections.wsObj.get(gameID)?.connectedCount;
    if (loading.bShow) loading.SetTrouble(bKnown ? 'connection_lost' : 'unreachable');
  },

  /** A browser opens its sockets one at a time, so while the player waits for a table, those of other games come last. */
  GivesWay: (gameID: number): boolean =>
    ![main.nowGameID, LOBBY, CHAT].includes(gameID) && betDesk.IsJoining(main.nowGameID),

  SendToServer(request: ServerRequest): void {
    const { gameID, protocol, data } = request;
    if (gameID === LOBBY && accountRequests.includes(protocol)) connections.OpenLate(LOBBY);
    const ws = connections.wsObj.get(gameID);
    if (WouldGoAstray(request)) RefuseHere(request);
    else if (!ws) console.log('SendToServer error');
    else {
      ws.SendToServer(protocol, data);
      if (protocol === Protocol.JoinTable && data) {
        NoteJoin(gameID, data.groupID);
        AwaitJoin(gameID);
      }
      if (protocol === Protocol.LeaveTable) gData.LeaveTable(gameID);
    }
  },
};
