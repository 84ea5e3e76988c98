import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import { BalanceNews, type ServerData, type ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';

/** What happens at a table, as both its game's socket and the lobby's tell it. */
const events: readonly number[] = [
  Protocol.TableStage,
  Protocol.MemberBet,
  Protocol.DealCard,
  Protocol.RoundScore,
  Protocol.RoadHistory,
  Protocol.RoundSettlement,
  Protocol.TableBetTotals,
  Protocol.CardPrompt,
  Protocol.BetCountdown,
  Protocol.SqueezeCard,
];

/** What is true of a table at one moment only. Other messages tell it along with what stays. */
const momentKeys = [
  'gameNo',
  'gameNoRound',
  'gameStage',
  'betTimeCount',
  'betTimeContent',
  'betMillisecond',
  'betMilliSecond',
  'timeMillisecond',
  'result',
  'liResult',
  'playerScore',
  'bankerScore',
  'winBetAreaArr',
  'dtCard',
  'dtMiCard',
  'dtNowBet',
  'historyData',
  'areaArr',
  'totalBetMoney',
  'dtAreaBetMoney',
  'dtAreaBetMoneyArr',
] as const satisfies readonly (keyof ServerData)[];

/** What stays of a table that the store knows already. */
function Lasting(table: ServerData, gameID = table.gameID): ServerData {
  const news = { ...table };
  if (gData.GetGroup(gameID, table.groupID)) for (const key of momentKeys) delete news[key];
  return news;
}

/**
 * The lobby's socket and a game's own both tell of the game's tables, and either may lag behind the other. Only one of
 * them can be believed: the game's own, which also takes the bets, as long as it is up. The lobby's stands in for it, but
 * takes no table back to an earlier round of its shoe.
 */
class TableNews {
  /** The games whose own socket has spoken since it opened. */
  private readonly games = new Set<number>();

  /** The message without what is over or another socket's to tell; nothing when that was all. */
  Sift(message: ServerMessage, socket: number): ServerMessage | undefined {
    const { protocol, data } = message;
    if (socket !== LOBBY) this.games.add(socket);
    const bNextRound = Number(gData.GetGroup(data.gameID, data.groupID)?.gameStage) < Stage.Dealing;
    // The old stakes would lie on the new board as if they were booked.
    if (protocol === Protocol.RoundSettlement && bNextRound) return BalanceNews(data, gData.myData.memberID);
    if (socket !== LOBBY) return message;
    if (data.gameArr) return { protocol, data: { ...data, gameArr: data.gameArr.map((game) => this.SiftGame(game)) } };
    if (this.IsNews(data)) return message;
    return events.includes(protocol) ? BalanceNews(data, gData.myData.memberID) : { protocol, data: Lasting(data) };
  }

  SocketDown(gameID: number): void {
    this.games.delete(gameID);
  }

  /** Whether the lobby's word on a table counts. */
  private IsNews({ gameID = -1, groupID, gameNo, gameNoRound }: ServerData): boolean {
    const group = gData.GetGroup(gameID, groupID);
    return !this.games.has(gameID) && !(gameNo === group?.gameNo && Number(gameNoRound) < Number(group?.gameNoRound));
  }

  private SiftGame(game: ServerData): ServerData {
    const { gameID, groupArr } = game;
    const Table = (table: ServerData) => (this.IsNews({ ...table, gameID }) ? table : Lasting(table, gameID));
    return { ...game, groupArr: groupArr?.map(Table) };
  }
}

export const tableNews = new TableNews();
