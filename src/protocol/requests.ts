import type { Protocol } from './protocol';

type P = typeof Protocol;
/** Game id to the id of the limit set chosen for it. */
export type BetLimitChoice = Record<string, number>;

export interface LoginDetails {
  dtBetLimitSelectID: BetLimitChoice;
  /** Asks a game's server to send its tables with the login reply. */
  bGroupList?: boolean;
  videoName: string;
  videoDelay: number;
  userAgent: string;
  fakeIP?: string;
}

export interface Bet {
  betArea: number;
  addBetMoney: number;
}

/** The part of a bet's request that is the same from every screen. */
export interface BetSlip {
  betSerialNumber?: number;
  betArr: Bet[];
  /** With blackjack's insurance and surrender. */
  action?: string | null;
}

/** A room names the round and bets at the joined table; a quick bet names the table and no round. */
type PlaceBetRequest = BetSlip & { commission?: number } & (
    | { gameNo: number; gameNoRound: number }
    | { gameID: number; groupID: number; areaID: number }
  );

interface TablePlace {
  gameID: number;
  groupID: number;
  areaID: number;
}

interface RequestsByName {
  LoginByAccount: LoginDetails & { account: string; password: string };
  LoginBySid: LoginDetails & { sid: string };
  JoinTable: { groupID: number; dtBetLimitSelectID?: BetLimitChoice; seatID?: number | null };
  JoinChatRoom: TablePlace;
  LeaveTable: undefined;
  GetStreamUrlSearch: { callbackID: number; streamUrl: string };
  PlaceBet: PlaceBetRequest;
  SeatAction: { seatID: number; action: string };
  TakeSeat: { seatID: number };
  GetTableList: { type: number };
  DealerTip: TablePlace & { tipID: number; tipMoney: number; tipType: 'Balance' };
  SelectBetLimit: { dtBetLimitSelectID: BetLimitChoice };
  SetHeadPortrait: { headID: number };
  SaveChipsSetting: { chipsSetting: string };
  SetFollowMembers: { follow1: string };
  SetFollowDealers: { follow2: string };
  FollowMemberStatus: { memberIDArr: number[] };
  FollowDealerStatus: { dealerIDArr: number[] };
  /** The lobby server's reply is passed on to the game servers as it came, hence the open record. */
  ChangePassword: { oldPassword: string; newPassword: string } | Record<string, unknown>;
  ChatMessage: TablePlace & { messageType: 'Example' | 'Emoji' | 'TextMessage'; arguments: unknown; contents: string };
  ChangeNickname: { newUserName: string };
  GetTableNews: undefined;
  /** The lobby connection reports the ids as text, a game connection its own as a number. */
  ReportGameSocket: { gameID: number | string };
  SubmitVerifyCode: { message: string };
  ServerPing: undefined;
  Heartbeat: undefined;
}

/** Protocol number to the data that the client sends under it. */
export type Requests = { [Name in keyof RequestsByName as P[Name]]: RequestsByName[Name] };

/** `(protocol, data)` of any request, as the arguments of a send. */
export type RequestArguments = {
  [N in keyof Requests]: undefined extends Requests[N]
    ? [protocol: N, data?: Requests[N]]
    : [protocol: N, data: Requests[N]];
}[keyof Requests];
