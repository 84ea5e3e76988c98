import { betDesk } from '../betting/betDesk';
import { Sum } from '../common/money';
import { LOBBY, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
import type { ServerData, ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';

/** What both kinds of socket tell of a table. Whoever tells the first key of a fact tells the whole of it. */
const facts = {
  round: [
    'gameStage',
    'gameNo',
    'gameNoRound',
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
    'dtMiCard',
    'totalBetMoney',
    'dtAreaBetMoney',
    'dtAreaBetMoneyArr',
  ],
  roads: ['historyData'],
} as const satisfies Record<string, readonly (keyof ServerData)[]>;
type Fact = keyof typeof facts;
const factNames = Object.keys(facts) as Fact[];

/** The messages that tell one fact and no more. */
const pureNews: Partial<Record<number, Fact>> = {
  [Protocol.TableStage]: 'round',
  [Protocol.BetCountdown]: 'round',
  [Protocol.RoadHistory]: 'roads',
};

const IsSameRound = ({ gameNo, gameNoRound }: ServerData, group: GroupRecord) =>
  gameNo === group.gameNo && gameNoRound === group.gameNoRound;

const IsOlder = (table: ServerData, group: GroupRecord) =>
  table.gameNo === group.gameNo &&
  (Number(table.gameNoRound) < group.gameNoRound ||
    (IsSameRound(table, group) && table.gameStage === Stage.Betting && group.gameStage > Stage.Betting));

const Staked = (bettor: Pick<ServerData, 'dtAreaBetMoney'> = {}) => Sum(Object.values(bettor.dtAreaBetMoney ?? {}));

// A round can only add to the stakes of one that the store knows already, so whoever tells of less tells of the past.

function WithoutOldStakes(area: ServerData, group: GroupRecord): ServerData {
  const known = group.dtArea[area.areaID ?? -1];
  return {
    ...area,
    memberArr: area.memberArr?.filter((now) => Staked(now) >= Staked(known?.dtMember[now.memberID ?? -1])),
    seatArr: area.seatArr?.filter((now) => Staked(now) >= Staked(known?.dtSeat[now.seatID ?? -1])),
  };
}

function IsOldRecord({ protocol, data }: ServerMessage): boolean {
  const { gameID, groupID, areaID = -1, memberID = -1 } = data;
  if (protocol !== Protocol.MemberBet || memberID !== gData.myData.memberID) return false;
  return Staked(data) < Staked(gData.GetGroup(gameID, groupID)?.dtArea[areaID]?.dtMember[memberID]);
}

/**
 * A game's own socket and the lobby's both tell of its tables, and either may lag behind the other. So a table's round
 * and roads are the own socket's to tell once it has begun to. The lobby's stands in before that, and while the other is
 * not logged in.
 */
export class TableNews {
  /** `<fact>/<game>/<table>` of all that the games' own sockets tell. */
  private readonly own = new Set<string>();

  /** Takes the games whose own socket is logged in, as it stands at each message. */
  constructor(private readonly loggedIn: ReadonlySet<number>) {}

  /** The message without what another socket is to tell; nothing when that was all. */
  Sift(message: ServerMessage, socketGameID: number): ServerMessage | undefined {
    const { protocol, data } = message;
    if (IsOldRecord(message)) return undefined;
    const Each = (table: ServerData, gameID = -1) =>
      socketGameID === LOBBY ? this.FromLobby(table, gameID) : this.Note(table, gameID);
    const fact = pureNews[protocol];
    if (socketGameID === LOBBY && fact && this.IsOwn(fact, data, data.gameID)) return undefined;
    const gameArr = data.gameArr?.map((game) => ({
      ...game,
      groupArr: game.groupArr?.map((table) => Each(table, game.gameID)),
    }));
    return { protocol, data: gameArr ? { ...data, gameArr } : Each(data, data.gameID) };
  }

  private Note(table: ServerData, gameID: number): ServerData {
    for (const fact of factNames) {
      if (table[facts[fact][0]] !== undefined) this.own.add(`${fact}/${gameID}/${table.groupID}`);
    }
    return table;
  }

  private IsOwn(fact: Fact, table: ServerData, gameID = -1): boolean {
    const group = gData.GetGroup(gameID, table.groupID);
    const bInCharge = this.loggedIn.has(gameID) || (group && IsOlder(table, group));
    return Boolean(bInCharge) && this.own.has(`${fact}/${gameID}/${table.groupID}`);
  }

  private FromLobby(table: ServerData, gameID: number): ServerData {
    const group = gData.GetGroup(gameID, table.groupID);
    if (!group) return table;
    const news = { ...table };
    for (const fact of factNames) {
      if (this.IsOwn(fact, table, gameID)) for (const key of facts[fact]) delete news[key];
    }
    const bOwnRound = this.IsOwn('round', table, gameID);
    const bSameRound = IsSameRound(table, group);
    // It may be older than the latest cards and bets.
    if (table.dtCard && bSameRound) news.dtCard = { ...table.dtCard, ...group.dtCard };
    else if (bOwnRound) delete news.dtCard;
    // A bet on its way is recorded by the socket that answers it.
    const bStakes = bSameRound && betDesk.At(group).length === 0;
    if (table.areaArr && bStakes) news.areaArr = table.areaArr.map((area) => WithoutOldStakes(area, group));
    else if (bOwnRound) delete news.areaArr;
    return news;
  }
}
