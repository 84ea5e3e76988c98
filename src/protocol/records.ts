import type { Bet } from './requests';
import type {
  BetLimitRecord,
  Bulletin,
  HistoryData,
  LimitKey,
  NowBetEntry,
  SeatPrompt,
  ServerData,
  TableExtension,
} from './serverMessage';

// The records of the store. They cross frames by value, so they hold data only.
// What the server sends and nothing reads is kept as sent, under the type unknown.

export interface FollowMemberInfo {
  memberID: number;
  headID: number;
  userName: string;
}

export interface FollowDealerInfo {
  dealerID: number;
  dealerImage: string;
  dealerName: string;
}

export interface MyData {
  /** Local time of the page's first login. */
  loginTime: number;
  /** -1 before the login; below that for a guest. */
  memberID: number;
  account: string;
  /** 0 guest; 1 and 2 members, on a table's net side and phone side. */
  accountType: number;
  /** 0 shows tables under their second number. */
  identity: number;
  userName: string;
  /** Empty while there is no session. */
  sid: string;
  fakeIP?: string;
  currencyCode: string;
  currencyRate: number;
  balance: number;
  /** The player's agent, whom a reserved table may admit. */
  orgParentID: number;
  /** Game id to limit id to limit set. */
  dtBetLimitInfoList: Record<string, Record<string, BetLimitRecord>>;
  dtBetLimitSelectID: Record<string, number>;
  headID: number;
  chipsSetting: string;
  /** Followed players: "memberID,headID,userName" joined by ";". */
  follow1: string;
  dtFollow1Info: Record<number, FollowMemberInfo>;
  follow1InfoArr: FollowMemberInfo[];
  /** Followed dealers: "dealerID,dealerImage,dealerName" joined by ";". */
  follow2: string;
  dtFollow2Info: Record<number, FollowDealerInfo>;
  follow2InfoArr: FollowDealerInfo[];
  followMemberArr: ServerData[];
  followDealerArr: ServerData[];
  bCanTip: boolean;
  bCheckRedPacket: boolean;
  /** Shows the rakeback entry. */
  bShowValid: boolean;
  /** False forces a new password before a table opens. */
  bValidPassword: boolean;
  bLockBet: boolean;
  /** Ids above 5000 are games of other providers. */
  liOpenGame: number[];
  bulletinArr: Bulletin[];
  soundBOpenBgm: boolean;
  soundBgmVolume: number;
  soundBOpenEffect: boolean;
  soundEffectVolume: number;
  mode?: unknown;
  contractType?: unknown;
  status?: unknown;
  statusContent?: unknown;
  currencyName?: unknown;
  lockChips?: unknown;
  chips?: unknown;
  orgLv?: unknown;
  orgLv1ID?: unknown;
  orgLv2ID?: unknown;
  orgLv3ID?: unknown;
  orgLv4ID?: unknown;
}

/** A game, with the player's limits and odds in it, and its tables in `dtGroup`. */
export interface GameRecord extends Record<LimitKey, number> {
  gameID: number;
  /** The table last asked for: the top window rejoins it after a reconnect. */
  goingGroupID: number;
  /** The login instance; member data of another instance is ignored. */
  guid: string;
  /** The joined table and area; -1 when not at a table. */
  groupID: number;
  areaID: number;
  areaType: number;
  /** The names of the areas that this account may not bet on. */
  liBanBetArea: string[];
  /** Already inflated. */
  onlinePeople: number;
  selectChipsNum: number;
  /** Area name to [lose multiple, win multiple]. */
  dtOdds: Record<string, number[]>;
  dtGroup: Record<number, GroupRecord>;
  bVIPMaster: boolean;
  video?: unknown;
  dtTips?: unknown;
}

/** Names a round at its table. */
export interface RoundNumber {
  /** Counts the shoes. */
  gameNo: number;
  /** Counts the rounds of the shoe. */
  gameNoRound: number;
}

/** What a table forgets when its next round begins. */
export interface RoundData {
  /** Which countdown of the round is running. */
  betTimeCount: number;
  betTimeContent: SeatPrompt;
  /** Coded per game; -1 while there is none. */
  result: number;
  playerScore: number;
  bankerScore: number;
  /** The `winBetAreaArr` of this very round: empty until its score is known. */
  scoredAreas: number[];
  /** Position (`cardArea`) to card, die, number or tile. */
  dtCard: Record<string, number>;
  /** The cards being squeezed; "mi" is to squeeze. */
  dtMiCard: Record<string, number>;
  /** Bet area to its totals; `WHOLE_TABLE` is everything. */
  dtNowBet: Record<string, NowBetEntry>;
}

/** One live table, which the protocol calls a group. */
export interface GroupRecord extends RoundData, RoundNumber {
  gameID: number;
  groupID: number;
  /** The player's own area here, once they have bet. */
  areaID: number;
  groupType: number;
  /** 1 means that baccarat is played without commission. */
  commission: number;
  singleLimit: number;
  /** Counts the round resets, so that a delayed display can tell that its round is over. */
  roundSerial: number;
  /** The round has begun without a number, so the next number is this round's. */
  bUnnumbered?: boolean;
  gameStage: number;
  dealerID: number;
  dealerName: string;
  dealerImage: string;
  dealerImage2: string;
  /** The length of the betting time and the local time at which it ends. */
  betMillisecond: number;
  betTimeMillisecondEnd: number;
  /** The same for the squeeze. */
  miCardMillisecond: number;
  miCardTimeMillisecondEnd: number;
  /** 2 shows the earlier cards together. */
  gameMode: number;
  /** The main area, which holds blackjack's seats. */
  startAreaID: number;
  userCount: number;
  /** Outlives the round, until the next result. */
  winBetAreaArr: number[];
  historyData: HistoryData;
  /** The latest results, a window of fixed length. */
  liResult: number[];
  dtArea: Record<number, AreaRecord>;
  /** Both must be 1 for the table to be listed. */
  keyStatus: number;
  tableStatus: number;
  tableSort: number;
  tableSort2: number;
  /** 1: only the listed members and agents may bet; 2: only they may enter. */
  reservedTable: number;
  reservedTableParentIDArr: number[];
  reservedTableMemberIDArr: number[];
  tableDtExtend: TableExtension;
  tableMinBet?: number;
  tableMaxBet?: number;
  tableTieMinBet?: number;
  tableTieMaxBet?: number;
  tablePairMinBet?: number;
  tablePairMaxBet?: number;
  sceneAreaID?: number;
  multiAreaID?: number;
  flvArr?: unknown;
}

/** A part of a table, with the players and seats in it. The areas that take bets are in `games/`. */
export interface AreaRecord {
  gameID: number;
  groupID: number;
  areaID: number;
  areaType: number;
  /** Emptied every round. */
  dtMember: Record<number, MemberRecord>;
  dtSeat: Record<number, SeatRecord>;
}

export interface Bettor {
  gameID: number;
  groupID: number;
  areaID: number;
  memberID: number;
  userName: string;
  headID: number;
  currencyCode: string;
  currencyName?: unknown;
  currencyRate: number;
  balance: number;
  totalBetMoney: number;
  /** Bet area to its amount, and to the chips as they were laid. */
  dtAreaBetMoney: Record<string, number>;
  dtAreaBetMoneyArr: Record<string, number[]>;
}

export interface MemberRecord extends Bettor {
  winRate: number;
  bVIPMaster: boolean;
  seatIDArr: number[];
  /** The round's net, and per area what came back with the stake. */
  moneyWin: number;
  moneyWinLoss: number;
  dtMoneyWin: Record<string, number>;
}

export interface SeatRecord extends Bettor {
  seatID: number;
  guid: string;
}

/** A request to place a bet, as every window hears of it. */
export interface SentBet {
  /** Serial numbers are each screen's own, and some screens have none. */
  id: number;
  gameID: number;
  groupID: number;
  betSerialNumber?: number;
  betArr: Bet[];
  /** Shoe and round. */
  round: string;
  /** It was made outside the table's room. */
  bQuick?: boolean;
  /** By the local clock. */
  sentAt: number;
}

/** How far a bet on its way has come. `BetDesk` says what leads from one state to the next. */
export type BetState = 'early' | 'sent' | 'accepted' | 'recorded' | 'lost';

export interface OpenBet extends SentBet {
  state: BetState;
  /** This window's `roundSerial` of the bet's round. */
  roundSerial?: number;
  /** It was accepted on a socket that is gone. */
  bOutlived?: boolean;
}

/** A table that has been asked for and not yet given. */
export interface OpenJoin {
  groupID: number;
  /** An earlier reply has already led there. */
  bSettled?: boolean;
}

export interface DeskState {
  bets: OpenBet[];
  joins: Record<number, OpenJoin[]>;
}
