import { STREAM_ID_RANGE } from '../common/StreamRequests';
import { dtGameID, LOBBY } from '../protocol/gameID';
import type { LayoutID } from '../protocol/layouts';
import { IsOwnTipAnswer, type ServerMessage } from '../protocol/serverMessage';

const fromGameToLobby = [0, 20, 21, 24, 25, 26, 30, 31, 33, 38];
const fromGameToAll = [60, 68, 69, 87, 88];
/** Any room's good-road panel takes quick bets on baccarat, and must hear how they went. */
const fromBaccaratToAll = [23, 30];
/** Where that panel also shows the rounds. */
const baccaratRounds = [20, 24, 25, 26, 38, 71];
const layoutsWithRounds: LayoutID[] = [4, 7, 8];
const fromLobbyToAll = [20, 21, 26, 35, 38, 68, 69, 87, 88, 91];

interface Situation {
  ui: LayoutID;
  memberID: number;
  /** The game ids of the loaded frames. */
  loaded: number[];
}

/** The frames, besides its connection's own, that get a copy of a server message. None gets it twice. */
export function CopyTargets(
  socketGameID: number,
  { protocol, data }: ServerMessage,
  { ui, memberID, loaded }: Situation,
): number[] {
  const bLobby = socketGameID === LOBBY;
  const bBaccarat = socketGameID === dtGameID.bacNet;
  const bToAll = bLobby
    ? fromLobbyToAll.includes(protocol)
    : fromGameToAll.includes(protocol) ||
      (bBaccarat && fromBaccaratToAll.includes(protocol)) ||
      (bBaccarat && baccaratRounds.includes(protocol) && layoutsWithRounds.includes(ui));
  const bToLobby = fromGameToLobby.includes(protocol);
  // Every window keeps count of the player's bets and tips on their way.
  const bOwnBet =
    protocol === 22 || (protocol === 23 && data.memberID === memberID) || IsOwnTipAnswer({ protocol, data }, memberID);
  const asker = bLobby && protocol === 19 ? Math.floor((data.callbackID ?? 0) / STREAM_ID_RANGE) : undefined;

  return loaded.filter(
    (gameID) =>
      gameID !== socketGameID &&
      (bOwnBet || (bToAll && gameID !== data.gameID) || (bToLobby && gameID === LOBBY) || gameID === asker),
  );
}
