import { betDesk } from '../betting/betDesk';
import { LOBBY } from '../protocol/gameID';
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

/** How long the lobby's socket must have told of a game alone before it is believed. */
const SILENCE_MS = 10_000;

/**
 * The lobby's socket and a game's own both tell of the game's tables, and either may lag behind the other. Only one of
 * them can be believed: the game's own, which also takes the bets, as long as it speaks. The lobby's stands in for it.
 */
class TableNews {
  /** The games whose own socket has spoken, and since when only the lobby's has told of them. */
  private readonly silentSince = new Map<number, number | undefined>();

  /** The message without what another socket is to tell; nothing when that was all. */
  Sift(message: ServerMessage, socket: number): ServerMessage | undefined {
    const { protocol, data } = message;
    if (socket !== LOBBY) {
      this.silentSince.set(socket, undefined);
      return message;
    }
    if (data.gameArr) return { protocol, data: { ...data, gameArr: data.gameArr.map((game) => this.SiftGame(game)) } };
    if (!this.Speaks(data.gameID)) return message;
    return events.includes(protocol) ? BalanceNews(data, gData.myData.memberID) : { protocol, data: Lasting(data) };
  }

  SocketDown(gameID: number): void {
    this.silentSince.delete(gameID);
  }

  /** Asked at each word of the lobby's. A game's socket that has yet to tell of a bet is waited for. */
  private Speaks(gameID = -1): boolean {
    if (!this.silentSince.has(gameID)) return false;
    const since = this.silentSince.get(gameID) ?? Date.now();
    this.silentSince.set(gameID, since);
    return since + SILENCE_MS > Date.now() || betDesk.Awaits(gameID);
  }

  private SiftGame(game: ServerData): ServerData {
    if (!this.Speaks(game.gameID)) return game;
    return { ...game, groupArr: game.groupArr?.map((table) => Lasting(table, game.gameID)) };
  }
}

export const tableNews = new TableNews();
