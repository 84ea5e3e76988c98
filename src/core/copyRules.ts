import { STREAM_ID_RANGE } from '../common/StreamRequests';
import { dtGameID, LOBBY } from '../protocol/gameID';
import { type LayoutID, Ui } from '../protocol/layouts';
import { Protocol } from '../protocol/protocol';
import { BalanceNews, type ServerMessage } from '../protocol/serverMessage';

const fromGameToLobby: readonly number[] = [
  Protocol.LoginByAccount,
  Protocol.DealCard,
  Protocol.RoundScore,
  Protocol.RoundSettlement,
  Protocol.TableBetTotals,
];
/** Both kinds of connection tell of these moments of a table; `tableNews` lets only one of them speak. */
const moments = [Protocol.TableStage, Protocol.TableInfo, Protocol.RoadHistory, Protocol.BetCountdown];
const follows = [
  Protocol.SetFollowMembers,
  Protocol.SetFollowDealers,
  Protocol.FollowMemberStatus,
  Protocol.FollowDealerStatus,
];
const fromGameToAll: readonly number[] = [...moments, ...follows, Protocol.SelectBetLimit];
const fromLobbyToAll: readonly number[] = [...moments, ...follows, Protocol.ChangePassword];
/** Any room's good-road panel takes quick bets on baccarat, and must hear how they went. */
const fromBaccaratToAll: readonly number[] = [Protocol.MemberBet];
/** The cards, which the good-road panel also shows in some layouts. */
const baccaratCards: readonly number[] = [Protocol.DealCard, Protocol.RoundScore, Protocol.SqueezeCard];
const layoutsWithCards: LayoutID[] = [Ui.CardsPhone, Ui.FullVideoPhone, Ui.FullVideoDesktop];

interface Situation {
  ui: LayoutID;
  memberID: number;
  /** The game ids of the loaded frames. */
  loaded: number[];
}

/**
 * The frames, besides its connection's own, that get a copy of a server message, and none gets it twice. The others hear
 * of a new balance at least: all windows draw one, and no two of them listen to the same connections.
 */
export function CopiesOf(
  socketGameID: number,
  message: ServerMessage,
  { ui, memberID, loaded }: Situation,
): [gameID: number, copy: ServerMessage][] {
  const { protocol, data } = message;
  const bLobby = socketGameID === LOBBY;
  const bBaccarat = socketGameID === dtGameID.bacNet;
  const bToAll = bLobby
    ? fromLobbyToAll.includes(protocol)
    : fromGameToAll.includes(protocol) ||
      (bBaccarat && fromBaccaratToAll.includes(protocol)) ||
      (bBaccarat && baccaratCards.includes(protocol) && layoutsWithCards.includes(ui));
  const bToLobby = fromGameToLobby.includes(protocol);
  // Every window keeps count of the player's bets on their way.
  const bOwnBet = protocol === Protocol.PlaceBet || (protocol === Protocol.MemberBet && data.memberID === memberID);
  const bAddress = bLobby && protocol === Protocol.GetStreamUrlSearch;
  const asker = bAddress ? Math.floor((data.callbackID ?? 0) / STREAM_ID_RANGE) : undefined;
  const balance = BalanceNews(data, memberID);

  function For(gameID: number): (ServerMessage | undefined)[] {
    const bWhole = bOwnBet || (bToAll && gameID !== data.gameID) || (bToLobby && gameID === LOBBY) || gameID === asker;
    if (!data.gameArr || gameID === LOBBY) return [bWhole ? message : balance];
    // A login's tables are a list too. Of its own game's, a room hears on its own connection.
    const gameArr = data.gameArr.filter((game) => game.gameID !== gameID);
    return [{ protocol: Protocol.GetTableList, data: { gameArr } }, balance];
  }
  return loaded
    .filter((gameID) => gameID !== socketGameID)
    .flatMap((gameID) => For(gameID).flatMap((copy) => (copy ? [[gameID, copy] as [number, ServerMessage]] : [])));
}
