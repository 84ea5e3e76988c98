import { betDesk } from '../betting/betDesk';
import { Sum } from '../common/money';
import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord, RoundNumber } from '../protocol/records';
import { BalanceNews, type ServerData, type ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';

/** What is true at one point of a round only. */
const momentKeys = [
  'gameNo',
  'gameNoRound',
  'gameStage',
  'betTimeCount',
  'betTimeContent',
  'result',
  'liResult',
  'playerScore',
  'bankerScore',
  'winBetAreaArr',
  'dtMiCard',
  'dtNowBet',
  'historyData',
] as const satisfies readonly (keyof ServerData)[];
const timeKeys = [
  'betMillisecond',
  'betMilliSecond',
  'timeMillisecond',
] as const satisfies readonly (keyof ServerData)[];

/** What tells of a player's stakes. The news of a player's arrival has these keys too. */
const stakeKeys = [
  'totalBetMoney',
  'dtAreaBetMoney',
  'dtAreaBetMoneyArr',
] as const satisfies readonly (keyof ServerData)[];

/** The messages that name no round. They mean the one in which their socket has last seen the table. */
const roundNews: readonly number[] = [
  Protocol.MemberBet,
  Protocol.DealCard,
  Protocol.RoundScore,
  Protocol.RoadHistory,
  Protocol.RoundSettlement,
  Protocol.TableBetTotals,
  Protocol.CardPrompt,
  Protocol.SqueezeCard,
];

/** A point in a table's course. */
interface Moment extends RoundNumber {
  gameStage: number;
  betTimeCount: number;
  /** The socket that was the first to tell of this moment, and the one that was the first to tell the time left. */
  teller: number;
  timer?: number;
}

const NamesMoment = ({ gameNo, gameStage, betTimeCount }: ServerData) =>
  gameNo !== undefined || gameStage !== undefined || betTimeCount !== undefined;
const IsSameRound = (a: Moment, b: Moment) => a.gameNo === b.gameNo && a.gameNoRound === b.gameNoRound;
const IsSame = (a: Moment, b: Moment) =>
  IsSameRound(a, b) && a.gameStage === b.gameStage && a.betTimeCount === b.betTimeCount;

/** How far one table has come, and how much of that each socket has told. */
class Course {
  private latest?: Moment;
  private readonly told = new Map<number, Moment>();
  /** Kept, because a shoe need not have a higher number than the one before. */
  private readonly pastShoes = new Set<number>();

  /** Follows a socket to the moment that a message names, if it names one. */
  Follow(teller: number, data: ServerData): void {
    const told = this.told.get(teller);
    const before = told ?? this.latest;
    if (data.gameStage === undefined && (!before || !NamesMoment(data))) return;
    const { gameStage = before?.gameStage ?? 0 } = data;
    // A stage need not name its round, but a betting stage after another one is the next round's.
    const bNext = before && gameStage === Stage.Betting && before.gameStage !== Stage.Betting;
    const { gameNo = before?.gameNo ?? 0, gameNoRound = (before?.gameNoRound ?? 0) + (bNext ? 1 : 0) } = data;
    const stage = { gameNo, gameNoRound, gameStage, teller };
    const bSameStage = before && IsSame({ ...stage, betTimeCount: before.betTimeCount }, before);
    const now = { ...stage, betTimeCount: data.betTimeCount ?? (bSameStage ? before.betTimeCount : 0) };

    this.told.set(teller, now);
    if (this.latest && (IsSame(now, this.latest) || this.IsPast(now, this.latest, told))) return;
    if (this.latest && this.latest.gameNo !== gameNo) this.pastShoes.add(this.latest.gameNo);
    this.latest = now;
  }

  /** The socket has told of the present moment, or of none yet. */
  IsUpToDate(socket: number): boolean {
    const told = this.told.get(socket);
    return !told || !this.latest || IsSame(told, this.latest);
  }

  IsInRound(socket: number): boolean {
    const told = this.told.get(socket);
    return !told || !this.latest || IsSameRound(told, this.latest);
  }

  /** The round that the socket is still in, where the table has left it. */
  PastRound(socket: number): RoundNumber | undefined {
    return this.IsInRound(socket) ? undefined : this.told.get(socket);
  }

  IsFirst(socket: number): boolean {
    return this.IsUpToDate(socket) && (this.latest?.teller ?? socket) === socket;
  }

  /** Only one socket tells the time left. It counts from a message's arrival, so a slower one would put off the end. */
  TellsTime(socket: number): boolean {
    if (this.latest && this.IsUpToDate(socket)) this.latest.timer ??= socket;
    return this.latest === undefined || this.latest.timer === socket;
  }

  private IsPast(now: Moment, latest: Moment, told?: Moment): boolean {
    // A socket that has told of the latest moment tells of what came after it, whatever the numbers say.
    if (told && IsSame(told, latest)) return false;
    if (now.gameNo !== latest.gameNo) return this.pastShoes.has(now.gameNo);
    if (now.gameNoRound !== latest.gameNoRound) return now.gameNoRound < latest.gameNoRound;
    if (now.gameStage !== latest.gameStage) return now.gameStage < latest.gameStage;
    return now.betTimeCount < latest.betTimeCount;
  }
}

const Staked = (bettor: Pick<ServerData, 'dtAreaBetMoney'> = {}) => Sum(Object.values(bettor.dtAreaBetMoney ?? {}));

// A round can only add to the stakes that the store knows already, so whoever tells of less tells of the past.

function WithoutOldStakes(area: ServerData, group: GroupRecord): ServerData {
  const known = group.dtArea[area.areaID ?? -1];
  return {
    ...area,
    memberArr: area.memberArr?.filter((now) => Staked(now) >= Staked(known?.dtMember[now.memberID ?? -1])),
    seatArr: area.seatArr?.filter((now) => Staked(now) >= Staked(known?.dtSeat[now.seatID ?? -1])),
  };
}

const HasShrunk = ({ areaID = -1, memberID = -1, ...now }: ServerData, group: GroupRecord | undefined) =>
  now.dtAreaBetMoney !== undefined && Staked(now) < Staked(group?.dtArea[areaID]?.dtMember[memberID]);

export const IsOldRecord = ({ protocol, data }: ServerMessage): boolean =>
  protocol === Protocol.MemberBet &&
  data.memberID === gData.myData.memberID &&
  HasShrunk(data, gData.GetGroup(data.gameID, data.groupID));

/**
 * The lobby's socket and a game's own both tell of the game's tables, and either may lag behind the other, stall or be
 * down. So each moment of a round counts once, from whichever tells of it first, and what is said of the past is left
 * out. A room hears its own game's socket alone, and whole: its bets name their round.
 */
class TableNews {
  private readonly courses = new Map<string, Course>();

  /** Another session begins, with an empty store. */
  Reset(): void {
    this.courses.clear();
  }

  /** The message without what is old or told already; nothing when that was all. */
  Sift({ protocol, data }: ServerMessage, socket: number): ServerMessage | undefined {
    if (data.gameArr) {
      const gameArr = data.gameArr.map((game) => ({
        ...game,
        groupArr: game.groupArr?.map((table) => this.SiftTable(table, socket, game.gameID)),
      }));
      return { protocol, data: { ...data, gameArr } };
    }
    const news = this.SiftTable(data, socket, data.gameID);
    const course = this.CourseOf(data, data.gameID);
    const bTold =
      (protocol === Protocol.TableStage && !course.IsFirst(socket)) ||
      (protocol === Protocol.BetCountdown && !course.TellsTime(socket));
    const bPast = roundNews.includes(protocol) && !course.IsInRound(socket);
    return bTold || bPast ? BalanceNews(data, gData.myData.memberID) : { protocol, data: news };
  }

  /** The round that the message is about, when the table has left that round. */
  PastRound(data: ServerData, socket: number): RoundNumber | undefined {
    return this.CourseOf(data, data.gameID).PastRound(socket);
  }

  private CourseOf({ groupID }: ServerData, gameID = -1): Course {
    const key = `${gameID}/${groupID}`;
    const course = this.courses.get(key) ?? new Course();
    this.courses.set(key, course);
    return course;
  }

  private SiftTable(table: ServerData, socket: number, gameID?: number): ServerData {
    if (table.groupID === undefined) return table;
    const course = this.CourseOf(table, gameID);
    course.Follow(socket, table);
    const group = gData.GetGroup(gameID, table.groupID);
    if (!group) return table;
    const news = { ...table };
    const bPast = NamesMoment(table) && !course.IsUpToDate(socket);
    if (bPast) for (const key of momentKeys) delete news[key];
    if (table.timeMillisecond !== undefined && !course.TellsTime(socket)) for (const key of timeKeys) delete news[key];

    // A bet on its way is recorded by the socket that answers it.
    const bAwaited = socket === LOBBY && betDesk.At(group).length > 0;
    if (bAwaited || !course.IsInRound(socket) || HasShrunk(table, group)) for (const key of stakeKeys) delete news[key];
    if (!course.IsInRound(socket)) {
      delete news.dtCard;
      delete news.areaArr;
    } else if (table.gameNo === group.gameNo && table.gameNoRound === group.gameNoRound) {
      // The latest cards and bets may be newer than the list.
      if (table.dtCard && socket === LOBBY) news.dtCard = { ...table.dtCard, ...group.dtCard };
      news.areaArr = table.areaArr?.map((area) => WithoutOldStakes(area, group));
      if (bAwaited) delete news.areaArr;
    }
    return news;
  }
}

export const tableNews = new TableNews();
