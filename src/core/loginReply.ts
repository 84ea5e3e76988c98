import { MayEnter } from '../betting/admission';
import { WebAddress } from '../common/addresses';
import { session } from '../common/session';
import { GetSettings } from '../common/settings';
import { CHAT, LOBBY } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { NoteJoin, NoteLogin } from './bets';
import { connections } from './connections';
import { Notify } from './features';
import { main } from './main';
import { parameters } from './parameters';

/** A test account's `follow2` can name another copy of the client. The session id goes along, so only known origins count. */
function FollowDebugAddress(follow2 = ''): void {
  if (!follow2.startsWith('debug')) return;
  const target = WebAddress(follow2.split(';')[0]?.slice('debug:'.length), location.href);
  if (!target || ![location.origin, ...GetSettings().debugOrigins].includes(new URL(target).origin)) return;
  if (!location.href.startsWith(target.replace(/\?.*/, ''))) {
    location.assign(`${target}${target.includes('?') ? '&' : '?'}${location.search.slice(1)}`);
  }
}

const HasJoined = (gameID: number) => connections.wsObj.get(gameID)?.sentProtocols.has(Protocol.JoinTable) ?? false;

/** The table that a room's connection should join now that it is logged in, or -1. */
function TableToJoin(gameID: number): number {
  const game = gData.dtGame[gameID];
  const { tableid } = parameters;
  parameters.tableid = undefined;
  if (HasJoined(gameID)) return -1;
  if (game && game.goingGroupID !== -1) return game.goingGroupID;
  // None are known if the casino tells its tables after the login. It then judges the parameter, or table 1.
  const listed = gData.GetVisibleGroups(gameID);
  const first = listed.find(MayEnter) ?? listed[0];
  // The parameter counts once, and only while the player has chosen no table.
  const bOpen = listed.some((group) => group.groupID === tableid && MayEnter(group));
  if (tableid !== undefined && (!first || bOpen)) return tableid;
  return session.mode ? (first?.groupID ?? 1) : -1;
}

/** Takes the player to a table, once the store has those that came with the login. */
export function JoinAfterLogin(gameID: number): void {
  const groupID = gameID === main.nowGameID && gameID !== LOBBY ? TableToJoin(gameID) : -1;
  if (groupID <= 0) return;
  NoteJoin(gameID, groupID);
  connections.Send(gameID, Protocol.JoinTable, { dtBetLimitSelectID: gData.myData.dtBetLimitSelectID, groupID });
}

/** The lobby server wants to know which game connections the player has. */
function ReportConnections(gameID: number): void {
  const others = [...connections.wsObj.keys()].filter((id) => id !== LOBBY && id !== CHAT);
  for (const id of gameID === LOBBY ? others.map(String) : [gameID]) {
    connections.Send(LOBBY, Protocol.ReportGameSocket, { gameID: id });
  }
}

/** By game, which of its connection's sockets was the last to be logged in. */
const loggedIn = new Map<number, number>();

/** What an accepted login sets off, while the store still holds the session as it was. */
export function OnLoginAccepted(gameID: number, { sid = gData.myData.sid, memberID = -1, follow2 }: ServerData): void {
  FollowDebugAddress(follow2);
  const { connectedCount = 0, openedAt = 0 } = connections.wsObj.get(gameID) ?? {};
  // A new session id is told to the sockets that are open, and those lose no answer by it.
  if (loggedIn.get(gameID) !== connectedCount) {
    loggedIn.set(gameID, connectedCount);
    NoteLogin(gameID, openedAt);
    // A join that waited for the login has gone out behind it.
    const { goingGroupID = -1 } = gData.dtGame[gameID] ?? {};
    if (HasJoined(gameID) && goingGroupID > 0) NoteJoin(gameID, goingGroupID);
  }

  const known = gData.myData.sid;
  if (!known || (sid !== known && !sid.startsWith('ANONYMOUS'))) {
    Notify('NewSession', sid, memberID);
    for (const other of connections.wsObj.keys()) if (other !== gameID) connections.Login(other, { sid });
  }

  ReportConnections(gameID);
}
