import { Protocol } from './protocol';
import {
  anything,
  FullShape,
  flag,
  IsRecord,
  LenientListOf,
  LenientMapOf,
  LenientShape,
  ListOf,
  number,
  type Reader,
  type Shaped,
  text,
} from './shape';

export const limitCodes = ['01', '02', '03', '04', '05', '06', '07', '08', '09', '10', '11', '12', '13', '14'] as const;
/** Names the limit pair `minBet<code>` and `maxBet<code>` of a game. */
export type LimitCode = (typeof limitCodes)[number];
export type LimitKey = `${'min' | 'max'}Bet${LimitCode}`;
export const limitKeys = limitCodes.flatMap((code): LimitKey[] => [`minBet${code}`, `maxBet${code}`]);

const numbers = ListOf(number);

/** Only 1 is a yes: any other figure may be the code of a failure. */
const success: Reader<boolean> = (value) => value === 1 || value === '1' || value === true || value === 'true';

/** A value, or a list of values, for the places in a text. Turning a record into text can throw, so it is left blank. */
const printable: Reader<unknown> = (value) => {
  if (Array.isArray(value)) return value.map(printable);
  return IsRecord(value) ? '' : value;
};

const resultRecord = LenientShape({ gameNo: number, gameNoRound: number, result: number, resultContent: anything }, [
  'result',
]);
export type ResultRecord = ReturnType<typeof resultRecord>;

/** One list of codes per streak, oldest first. */
export type StreakColumns = number[][];

/** A table's roads. What each `dataArr<n>` and counter holds differs by game: read them with `games/roadData`. */
export interface HistoryData {
  historyStatus?: number;
  totalCount?: number;
  resultObjArr?: ResultRecord[];
  [roadOrCounter: string]: unknown;
}

const nowBetEntry = FullShape({ value: number, playerCount: number });
export type NowBetEntry = ReturnType<typeof nowBetEntry>;

const limitSet = LenientShape({ id: number, sort: number, data: text }, ['id', 'data']);
const betLimitRecord = (value: unknown) => ({ sort: 0, ...limitSet(value) });
export type BetLimitRecord = ReturnType<typeof betLimitRecord>;

const bulletin = LenientShape({ language: text, dateTime: text, contents: text }, ['contents']);
export type Bulletin = ReturnType<typeof bulletin>;

const tableExtension = LenientShape({ netType: number, phoneType: number, netGroupName: text, phoneGroupName: text });
export type TableExtension = ReturnType<typeof tableExtension>;

const seatPrompt = LenientShape({
  actionArr: ListOf(LenientShape({ seatID: number, checkArr: ListOf(anything) })),
  nowSeatID: number,
});
export type SeatPrompt = ReturnType<typeof seatPrompt>;

const entries: Reader<ServerData[]> = LenientListOf((value) => ReadServerData(value));

/** A key means the same under every protocol, so one table checks them all. */
const fields = {
  // Where a message belongs
  gameID: number,
  groupID: number,
  areaID: number,
  areaType: number,
  memberID: number,
  seatID: number,
  seatIDArr: numbers,
  guid: text,
  bOk: success,
  betSerialNumber: number,

  // The account
  sid: text,
  mode: anything,
  account: text,
  accountType: number,
  identity: number,
  contractType: anything,
  userName: text,
  headID: number,
  status: anything,
  statusContent: anything,
  currencyCode: text,
  currencyName: anything,
  currencyRate: number,
  balance: number,
  lockChips: anything,
  chips: anything,
  orgLv: anything,
  orgLv1ID: anything,
  orgLv2ID: anything,
  orgLv3ID: anything,
  orgLv4ID: anything,
  orgParentID: number,
  dtBetLimitInfoList: LenientMapOf(LenientMapOf(betLimitRecord)),
  dtBetLimitSelectID: LenientMapOf(number),
  chipsSetting: text,
  follow1: text,
  follow2: text,
  bConnected: flag,
  bCanTip: flag,
  bCheckRedPacket: flag,
  bShowValid: flag,
  bValidPassword: flag,
  bLockBet: flag,
  liOpenGame: LenientListOf(number),
  bulletinArr: LenientListOf(bulletin),

  // A game
  liBanBetArea: LenientListOf(text),
  bVIPMaster: flag,
  video: anything,
  onlinePeople: number,
  dtTips: anything,
  dtOdds: LenientMapOf(numbers),
  ...(Object.fromEntries(limitKeys.map((key) => [key, number])) as Record<LimitKey, Reader<number>>),

  // A table
  groupType: number,
  commission: number,
  singleLimit: number,
  tableMinBet: number,
  tableMaxBet: number,
  tableTieMinBet: number,
  tableTieMaxBet: number,
  tablePairMinBet: number,
  tablePairMaxBet: number,
  userCount: number,
  dealerID: number,
  dealerName: text,
  dealerImage: text,
  dealerImage2: text,
  keyStatus: number,
  gameMode: number,
  startAreaID: number,
  sceneAreaID: number,
  multiAreaID: number,
  flvArr: anything,
  tableStatus: number,
  tableSort: number,
  tableSort2: number,
  reservedTable: number,
  reservedTableParentIDArr: numbers,
  reservedTableMemberIDArr: numbers,
  tableDtExtend: tableExtension,
  historyData: LenientShape({
    historyStatus: number,
    totalCount: number,
    resultObjArr: ListOf(resultRecord),
  }) as Reader<HistoryData>,
  liResult: numbers,

  // A round
  gameNo: number,
  gameNoRound: number,
  gameStage: number,
  betMillisecond: number,
  betMilliSecond: number,
  timeMillisecond: number,
  betTimeCount: number,
  betTimeContent: seatPrompt,
  miCardMillisecond: number,
  miCardMilliSecond: number,
  dtCard: LenientMapOf(number),
  dtMiCard: LenientMapOf(number),
  cardArea: number,
  cardID: number,
  inputType: number,
  promptCardAreaArr: numbers,
  action: text,
  playerScore: number,
  bankerScore: number,
  result: number,
  winBetAreaArr: numbers,
  dtNowBet: LenientMapOf(nowBetEntry),

  // A member's bets
  winRate: number,
  totalBetMoney: number,
  dtAreaBetMoney: LenientMapOf(number),
  dtAreaBetMoneyArr: LenientMapOf(numbers),
  moneyWin: number,
  moneyWinLoss: number,
  dtMoneyWin: LenientMapOf(number),
  tipMoney: number,

  // Notices and answers
  msgID: text,
  args: printable,
  callbackID: number,
  streamUrlSearch: text,

  // Chat
  sender: text,
  senderID: number,
  senderName: text,
  messageType: text,
  arguments: printable,
  contents: text,
};

/** Keys that hold lists of further records of the same kind. */
const listKeys = [
  'gameArr',
  'groupArr',
  'areaArr',
  'memberArr',
  'seatArr',
  'followMemberArr',
  'followDealerArr',
  'memberInfoArr',
  'messageBoxArr',
] as const;
type Lists = { [Key in (typeof listKeys)[number]]?: ServerData[] };

export interface ServerData extends Shaped<typeof fields>, Lists {
  /** No server's word: the client refuses what has not gone out. */
  bUnsent?: boolean;
}

export interface ServerMessage {
  protocol: number;
  data: ServerData;
}

/** What a module does on each protocol it cares about; `socketGameID` is the connection the message came on. */
export type ServerHandlers = Partial<Record<number, (data: ServerData, socketGameID: number) => void>>;

export const ReadServerData = LenientShape({
  ...fields,
  ...Object.fromEntries(listKeys.map((key) => [key, entries])),
}) as Reader<ServerData>;

/** The one place where a socket's JSON becomes typed. A key of the wrong shape is left out; only a bad envelope throws. */
export function ReadServerMessage(value: unknown): ServerMessage {
  if (!IsRecord(value)) throw new TypeError('expected an envelope');
  return { protocol: number(value.protocol), data: ReadServerData(value.data ?? {}) };
}

/** Whether an entry of `gameArr` tells how the rounds stand. The lobby's list does not where the game's own socket tells. */
export const TellsRounds = ({ groupArr = [] }: ServerData): boolean =>
  groupArr.some(({ gameStage }) => gameStage !== undefined);

/** What a message says of a member's balance, by itself. */
export const BalanceNews = ({ memberID, balance }: ServerData, ofMember: number): ServerMessage | undefined =>
  memberID === ofMember && balance !== undefined
    ? { protocol: Protocol.BalanceUpdate, data: { memberID, balance } }
    : undefined;
