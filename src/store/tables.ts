import { InflateOnlinePeople } from '../common/numbers';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { AreaRecord, Bettor, GameRecord, GroupRecord, MemberRecord } from '../protocol/records';
import { limitKeys, type ServerData } from '../protocol/serverMessage';
import { Copy, type SharedKey } from './copy';
import { NewBettor, NewGame, NewGroup, NewMember, NewRound } from './defaults';

/** The gateway's per-table overrides: game id to table id to keys. */
export type GameAssign = Record<string, { dtGroup?: Record<string, ServerData> }>;

interface Tree {
  myData: { memberID: number };
  dtGame: Record<number, GameRecord>;
  dtGameAssign: GameAssign;
}

/** An area of this type is never the player's own. */
const OTHER_AREA = 2;

const gameKeys: SharedKey<GameRecord>[] = ['liBanBetArea', 'dtTips', 'video', 'dtOdds', ...limitKeys];

const groupKeys = new Set<string>([
  'groupType',
  'singleLimit',
  'tableMinBet',
  'tableMaxBet',
  'tableTieMinBet',
  'tableTieMaxBet',
  'tablePairMinBet',
  'tablePairMaxBet',
  'userCount',
  'dealerID',
  'dealerName',
  'dealerImage',
  'dealerImage2',
  'betMillisecond',
  'betTimeCount',
  'betTimeContent',
  'keyStatus',
  'gameMode',
  'playerScore',
  'bankerScore',
  'startAreaID',
  'sceneAreaID',
  'multiAreaID',
  'dtCard',
  'winBetAreaArr',
  'liResult',
  'dtMiCard',
  'reservedTable',
  'reservedTableParentIDArr',
  'reservedTableMemberIDArr',
  'tableDtExtend',
  'tableSort',
  'tableSort2',
  'historyData',
  'flvArr',
  'tableStatus',
] satisfies SharedKey<GroupRecord>[]);

const bettorKeys = [
  'userName',
  'currencyCode',
  'currencyName',
  'currencyRate',
  'balance',
  'totalBetMoney',
  'dtAreaBetMoney',
  'dtAreaBetMoneyArr',
] satisfies SharedKey<Bettor>[];

const memberKeys: SharedKey<MemberRecord>[] = [
  ...bettorKeys,
  'winRate',
  'bVIPMaster',
  'seatIDArr',
  'moneyWin',
  'moneyWinLoss',
  'dtMoneyWin',
];

function ClearDataToNextRound(group: GroupRecord): void {
  for (const area of Object.values(group.dtArea)) {
    area.dtMember = {};
    for (const seat of Object.values(area.dtSeat)) {
      Object.assign(seat, { totalBetMoney: 0, dtAreaBetMoney: {}, dtAreaBetMoneyArr: {} });
    }
  }
  Object.assign(group, NewRound());
  group.roundSerial++;
}

function StartSqueeze(group: GroupRecord, length: number): void {
  group.miCardMillisecond = length;
  group.miCardTimeMillisecondEnd = Date.now() + length;
}

type GroupRules = {
  [Key in keyof ServerData]?: (group: GroupRecord, value: NonNullable<ServerData[Key]>, data: ServerData) => void;
};

/** The table keys that are more than a copy. No rule changes a list or map of the message's in place: it may still be posted. */
const groupRules: GroupRules = {
  betMilliSecond(group, length) {
    group.betMillisecond = length;
  },
  timeMillisecond(group, left) {
    group.betTimeMillisecondEnd = Date.now() + left;
  },
  miCardMillisecond: StartSqueeze,
  miCardMilliSecond: StartSqueeze,
  gameNo(group, gameNo, { gameNoRound = 0 }) {
    const bNext = gameNo !== group.gameNo || gameNoRound !== group.gameNoRound;
    if (bNext && !group.bUnnumbered) ClearDataToNextRound(group);
    Object.assign(group, { gameNo, gameNoRound, bUnnumbered: false });
  },
  gameStage(group, stage, { gameNo }) {
    if (stage !== group.gameStage && (stage === Stage.Shuffling || stage === Stage.Betting)) {
      ClearDataToNextRound(group);
      group.bUnnumbered = gameNo === undefined;
    }
    group.gameStage = stage;
  },
  result(group, result) {
    group.result = result;
    if (group.liResult.length > 0) group.liResult = [...group.liResult.slice(1), result];
  },
  dtNowBet(group, totals) {
    // Totals come over two sockets; the one with fewer bettors is the older.
    for (const [area, entry] of Object.entries(totals)) {
      if ((group.dtNowBet[area]?.playerCount ?? 0) <= entry.playerCount) group.dtNowBet[area] = entry;
    }
  },
  cardArea(group, position, { cardID = -1 }) {
    group.dtCard = { ...group.dtCard, [position]: cardID };
    if (cardID === -1) delete group.dtCard[position];
  },
};

function SetHead(bettor: Bettor, { headID }: ServerData): void {
  if (headID !== undefined) bettor.headID = Math.max(headID, 1);
}

/** The player may be logged in on another device, too, whose records tell of other stakes. */
const IsOtherLogin = (game: GameRecord, { guid = game.guid }: ServerData) => guid !== game.guid;

function SetMember(game: GameRecord, area: AreaRecord, protocol: number, data: ServerData): void {
  const { memberID = -1, seatID } = data;
  if (memberID === -1 || IsOtherLogin(game, data)) return;
  area.dtMember[memberID] ??= NewMember(area, memberID);
  const member = area.dtMember[memberID];
  Copy(member, data, memberKeys);
  SetHead(member, data);
  if (seatID === undefined) return;
  if (protocol === Protocol.TakeSeat) member.seatIDArr = [...new Set([...member.seatIDArr, seatID])];
  if (protocol === Protocol.LeaveSeat) member.seatIDArr = member.seatIDArr.filter((seat) => seat !== seatID);
}

function SetSeat(area: AreaRecord, protocol: number, data: ServerData): void {
  const { seatID = 0, seatIDArr } = data;
  if (protocol === Protocol.LeaveSeat) {
    delete area.dtSeat[seatID];
    return;
  }
  for (const id of seatIDArr?.length ? seatIDArr : [seatID]) {
    if (id <= 0) continue;
    area.dtSeat[id] ??= { ...NewBettor(area, -1), seatID: id, guid: '' };
    Copy(area.dtSeat[id], data, [...bettorKeys, 'guid', 'memberID']);
    SetHead(area.dtSeat[id], data);
  }
}

/** A join lists the area afresh. The player's stakes stand until their record comes again, or they could be staked twice. */
function ForgetOthers(area: AreaRecord, memberID: number): void {
  const own = area.dtMember[memberID];
  Object.assign(area, { dtMember: own ? { [memberID]: { ...own, seatIDArr: [] } } : {}, dtSeat: {} });
}

function SetArea(tree: Tree, game: GameRecord, group: GroupRecord, protocol: number, data: ServerData): void {
  const { areaID = -1 } = data;
  if (areaID === -1) return;
  group.dtArea[areaID] ??= {
    gameID: game.gameID,
    groupID: group.groupID,
    areaID,
    areaType: -1,
    dtMember: {},
    dtSeat: {},
  };
  const area = group.dtArea[areaID];
  Copy(area, data, ['areaType']);
  if (protocol === Protocol.JoinTable && data.bOk) ForgetOthers(area, tree.myData.memberID);
  for (const member of [data, ...(data.memberArr ?? [])]) SetMember(game, area, protocol, member);
  for (const seat of [data, ...(data.seatArr ?? [])]) SetSeat(area, protocol, seat);
  // The player's stake was booked under a commission mode of its own, whether it comes in a list or alone.
  const own = data.memberArr?.find((each) => each.memberID === tree.myData.memberID && !IsOtherLogin(game, each));
  if (own && area.areaType !== OTHER_AREA) Copy(group, own, ['commission']);
  // The message that would have named the player's area may have gone down with a socket.
  const bStaked = (area.dtMember[tree.myData.memberID]?.totalBetMoney ?? 0) > 0;
  if (bStaked && group.areaID === -1 && area.areaType !== OTHER_AREA) group.areaID = areaID;
}

function SetGroup(tree: Tree, game: GameRecord, protocol: number, data: ServerData): void {
  const { groupID = -1 } = data;
  if (groupID === -1) return;
  game.dtGroup[groupID] ??= NewGroup(game.gameID, groupID);
  const group = game.dtGroup[groupID];

  // Overrides go into the message itself, so the frames that it is passed to see them too.
  const assigned = tree.dtGameAssign[game.gameID]?.dtGroup?.[groupID];
  if (assigned)
    Copy(
      data,
      assigned,
      (['flvArr', 'tableStatus'] as const).filter((key) => key in data),
    );

  // In the order sent: a round reset clears what earlier keys of the same message had set.
  for (const [key, value] of Object.entries(data)) {
    if (groupKeys.has(key)) Object.assign(group, { [key]: value });
    else if (Object.hasOwn(groupRules, key)) groupRules[key as keyof ServerData]?.(group, value as never, data);
  }
  // A snapshot without a result may still list the winners of the round before.
  const bScore = protocol === Protocol.RoundScore || (data.result ?? -1) !== -1;
  if (bScore && data.winBetAreaArr) group.scoredAreas = data.winBetAreaArr;
  const bOwn = data.memberID === tree.myData.memberID && !IsOtherLogin(game, data);
  if (protocol === Protocol.MemberBet && bOwn && data.areaType !== OTHER_AREA) {
    Copy(group, data, ['areaID', 'commission']);
  }
  for (const area of [data, ...(data.areaArr ?? [])]) SetArea(tree, game, group, protocol, area);
}

/** Offers one record to every level of the tree, and its nested lists to the levels below. */
export function SetGame(tree: Tree, protocol: number, data: ServerData): void {
  const { gameID } = data;
  if (gameID === undefined) return;
  tree.dtGame[gameID] ??= NewGame(gameID);
  const game = tree.dtGame[gameID];
  Copy(game, data, gameKeys);
  if (data.onlinePeople !== undefined) game.onlinePeople = InflateOnlinePeople(data.onlinePeople);
  if ((protocol === Protocol.LoginByAccount || data.groupArr) && data.guid) game.guid = data.guid;
  if (protocol === Protocol.JoinTable && data.bOk && data.areaType !== OTHER_AREA) {
    Copy(game, data, ['groupID', 'areaID', 'areaType', 'bVIPMaster']);
  }
  for (const group of [data, ...(data.groupArr ?? [])]) SetGroup(tree, game, protocol, group);
}
