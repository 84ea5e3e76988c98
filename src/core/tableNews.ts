import { betDesk } from '../betting/betDesk';
import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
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

const RoundOf = ({ gameNo, gameNoRound }: Pick<ServerData, 'gameNo' | 'gameNoRound'>) => `${gameNo}/${gameNoRound}`;

/** The message tells of an earlier round of the shoe. */
const IsPast = ({ gameNo, gameNoRound }: ServerData, group: GroupRecord) =>
  gameNo === group.gameNo && Number(gameNoRound) < group.gameNoRound;

/** A stake is at the table or on its way there, and only the game's own socket tells what becomes of it. */
function HasStake(group: GroupRecord | undefined): boolean {
  const bBooked = group?.gameStage !== Stage.Result && (gData.GetMyMember(group)?.totalBetMoney ?? 0) > 0;
  return bBooked || betDesk.At(group).length > 0;
}

/** How long the lobby's socket must have told of a game alone before it is believed. */
const SILENCE_MS = 10_000;

interface OwnSocket {
  /** Since when only the lobby's has told of the game. */
  silentSince?: number;
  /** By table, the rounds that it has left on the lobby's word. What this socket still tells of them is old. */
  left: Map<number, Set<string>>;
}

/**
 * The lobby's socket and a game's own both tell of the game's tables, and either may lag behind the other. Only one of
 * them can be believed: the game's own, which also takes the bets, as long as it speaks. The lobby's stands in for it.
 */
class TableNews {
  /** By game, once they have spoken. */
  private readonly sockets = new Map<number, OwnSocket>();

  /** The message without what is old, or another socket's to tell; nothing when that was all. */
  Sift(message: ServerMessage, socket: number): ServerMessage | undefined {
    const { protocol, data } = message;
    if (socket === LOBBY && data.gameArr)
      return { protocol, data: { ...data, gameArr: data.gameArr.map((game) => this.SiftGame(game)) } };
    // Each road is told whole, so a late one still brings the last results.
    const bTrue = socket === LOBBY ? this.IsLed(data) : !this.IsOld(data, socket) || protocol === Protocol.RoadHistory;
    if (bTrue) return message;
    return events.includes(protocol) ? BalanceNews(data, gData.myData.memberID) : { protocol, data: Lasting(data) };
  }

  SocketDown(gameID: number): void {
    this.sockets.delete(gameID);
  }

  /** Whether a game's own socket is behind, where the lobby's has led the table on. */
  private IsOld(data: ServerData, socket: number): boolean {
    const { gameArr, groupID = -1, gameNoRound } = data;
    // A list, as after a login, tells of the present.
    const left = (!gameArr && this.sockets.get(socket)?.left) || new Map<number, Set<string>>();
    this.sockets.set(socket, { left });
    const rounds = left.get(groupID);
    const group = gData.GetGroup(socket, groupID);
    if (!rounds || !group) return false;
    if (gameNoRound === undefined || IsPast(data, group) || rounds.has(RoundOf(data))) return true;
    left.delete(groupID);
    return false;
  }

  /** Whether the lobby's socket leads the table. Asked at each word of it. */
  private IsLed({ gameID = -1, groupID = -1, ...data }: ServerData): boolean {
    const own = this.sockets.get(gameID);
    if (!own) return true;
    own.silentSince ??= Date.now();
    const group = gData.GetGroup(gameID, groupID);
    if (own.silentSince + SILENCE_MS > Date.now() || HasStake(group) || (group && IsPast(data, group))) return false;
    if (group && data.gameNoRound !== undefined && RoundOf(data) !== RoundOf(group)) {
      const rounds = (own.left.get(groupID) ?? new Set()).add(RoundOf(group));
      rounds.delete(RoundOf(data));
      own.left.set(groupID, rounds);
    }
    return true;
  }

  private SiftGame(game: ServerData): ServerData {
    const { gameID, groupArr } = game;
    const Table = (table: ServerData) => (this.IsLed({ gameID, ...table }) ? table : Lasting(table, gameID));
    return { ...game, groupArr: groupArr?.map(Table) };
  }
}

export const tableNews = new TableNews();
