import type { Lang } from '../texts/texts';
import type { LayoutID } from './layouts';
import type { DeskState, GameRecord, MyData, SentBet } from './records';
import type { Requests } from './requests';
import type { ServerData, ServerMessage } from './serverMessage';

// Each map below goes from a frame message's name to its content; undefined means none.

/** One stream address per stream type; empty where the line has none. */
export interface AddressRecord {
  flvUrl: string;
  hlsUrl: string;
  wsUrl: string;
}

export interface VideoPlayerRecord {
  lastVideoType: string;
  lastVideoDelay: number;
  lastSetVolume?: number;
  lastPosition?: VideoPosition;
  lastScaling?: VideoScaling;
}

export interface VideoPosition {
  xPercent: number;
  yPercent: number;
  bFixLoading?: boolean;
}

export interface VideoScaling {
  width: number;
  height: number;
}

export interface StreamParameterRequest {
  url: string;
  /** The message that takes the completed addresses back to the player. */
  type: '_player_Start' | '_player_CheckConnectionStatus';
  content: AddressRecord;
}

/** `msgID` is an id of the message table, or a text class such as "text_6286". */
export interface MessageData {
  msgID: number | string;
  args?: unknown;
}

/** What the message box does once it has been closed. */
export type DoneAction = 'ReturnToLogin' | 'RetryLoad' | 'ReloadPage';

export interface StageView {
  width: number;
  height: number;
  bPortrait: boolean;
  bRotate90: boolean;
}

export interface Table {
  gameID: number;
  groupID: number;
}

export type ServerRequest = {
  [N in keyof Requests]: { gameID: number; protocol: N; data?: Requests[N] };
}[keyof Requests];

type ShowOrHide = { action: 'Show' | 'Hide' };
type OpenOrClose = { action: 'open' | 'close' };
type VideoState = { videoQuality: number; status: number };
type LayoutChange = { ui: LayoutID; bReload?: boolean; callback?: 'EnterLobbyOrLogin' };

/** The message box's answers: they go back to the window that asked. */
export interface Answers {
  AgreePlayVideo: { args?: unknown };
  GiftTip: { args?: unknown };
  LocationReload: { args?: unknown } | undefined;
  /** Loads the page again. "LocationReload", whatever its name says, leaves the client. */
  ReloadPage: { args?: unknown };
  SetUnfollow: { args: { typeID: 'dealerID' | 'memberID'; individualID: number; bAlert?: boolean } };
  Stage2Bet: { args?: unknown };
}

/** Posted to the top window, which passes them on to every frame. */
export interface Relayed {
  SetLang: { lang: Lang; bReload?: boolean };
  SetUI: LayoutChange;
  SetUIAndLang: LayoutChange & { lang: Lang };
  WindowResume: undefined;
  WindowHidden: undefined;
  UpdateChipsSetting: { chipsSetting: string };
  /** Posted just before the bet's own request. */
  BetSent: SentBet;
  UpdateCommission: Table & { commission: number };
  SyncSoundsData: { bOpenBgm: boolean; bgmVolume: number; bOpenEffect: boolean; effectVolume: number };
  UpdateVideoPlayerInfo: { videoPlayerInfo: Record<string, VideoPlayerRecord> };
}

/** What a video player reports to the window that owns it. */
export interface PlayerReports {
  VideoPlayerNeedParameter: StreamParameterRequest;
  VideoStartPlaying: { name: string };
  VideoUnableToConnect: { name: string };
  CheckConnectionStatusDone: { name: string; message: string; delayTime: number };
}

export interface ToPlayer {
  _player_Pause: undefined;
  _player_Resume: undefined;
  _player_Stop: undefined;
  _player_Start: AddressRecord;
  _player_UpdateHost: AddressRecord;
  _player_SetVolume: number;
  _player_Position: VideoPosition;
  _player_Scaling: VideoScaling;
  _player_CheckConnectionStatus: AddressRecord;
}

export interface ToTop
  extends Relayed,
    Omit<PlayerReports, 'VideoStartPlaying'>,
    Omit<Answers, 'GiftTip' | 'Stage2Bet'> {
  // Connections, frames and start-up
  SendToServer: ServerRequest;
  /** With `gameID` beside the content. */
  GameWsObj: undefined;
  /** With `gameID` beside the content. */
  GameStartLoad: undefined;
  ChangeIFrame: { gameID: number; bLobby?: boolean };
  /** The frame's script runs; its sheets may still be on their way. */
  LoadStarted: { gameID: number; release: string };
  /**
   * The frame's page has loaded, and its script has run. The top window posts this to itself: messages can be seconds
   * late on a slow device, but they keep their order, so what the script has said is heard first.
   */
  PageLoaded: { gameID: number };
  LoadFailed: { gameID: number };
  LoadDone: { gameID: number };
  DataReady: { gameID: number };
  CheckPasswordChanged: undefined;
  SetScaling: { bEnable: boolean };
  /** With content when a table waits for the player. A docked switcher then stays. */
  CloseUI: { bDocked: boolean } | undefined;
  /** A poker table's style: 0 classic, 1 new. The top window has nothing to do about it. */
  ChangeUI: { gameID: number; ui: 0 | 1 };

  // Loading indicators
  LoadingShow: { gameID: number; wait?: number; message?: string };
  LoadingHide: { gameID: number };
  SetCircleLoading: { duration?: number };

  // Message box and rules
  ShowMessage: { data: MessageData; millisec?: number; doneFuncStr?: DoneAction };
  /** With `bAside` the question stands at the screen's foot, and the table stays in sight and in use. */
  ShowConfirm: { data: MessageData; yesString: keyof Answers; noString?: keyof Answers; bAside?: boolean };
  CheckMessage: { data: MessageData; doneFuncStr?: DoneAction };
  /** With `yesString` it withdraws that question, and leaves any other message standing. */
  HideMessage: { yesString: keyof Answers } | undefined;
  ShowNowLine: undefined;
  ShowRule: undefined;
  ShowRuleBox: undefined;

  // Sound
  SoundLoad: { gameID: number } | undefined;
  SoundPlayEffect: { soundID: string };
  PauseBGM: undefined;

  // Video
  MainVideoPlayerStart: Table & { groupType: number } & Partial<VideoState>;
  MainVideoPlayerStop: Partial<VideoState> | undefined;
  MainVideoPlayerPause: undefined;
  MainVideoPlayerResume: undefined;
  MainVideoPlayerPosition: VideoPosition;
  UpdateMainVideo: { content: AddressRecord } | undefined;
  UpdateSecondVideo: { bSecondVideo: boolean };
  ChangeChannel: { gameID: number; channel: number };
  ChangeStatus: { gameID: number; status: number };
  VideoFloat: { bFloat: boolean };
  GetVideoUrl: undefined;
  OpenChangeVideoBox: undefined;
  VideoQualityAction: ShowOrHide;
  MultVideoPlayerStart: Table;
  MultVideoPlayerStop: undefined;

  // Panels
  SettingAction: OpenOrClose;
  PersonalinfoAction: OpenOrClose;
  AssetAction: OpenOrClose;
  NewsAction: OpenOrClose | ShowOrHide;
  FollowAction: { action: 'Open' };
  ChangeTableAction: { action: 'Open' | 'Close'; gameID: number };
  /** With `targetPage` beside the content. */
  LimitAction: { action: 'Open'; gameID: number };
  MultipleAction: { action: 'LimitRequest'; gameID: number };
  SoundsAction: { action: 'Open' | 'ShowMusicBox'; gameID?: number };
  ShowMemberList: { action: 'Open' | 'Close' };
  AudioBtnAction: ShowOrHide;
  SetBtnAction: ShowOrHide;
  SetChipsAction: ShowOrHide;
  SetGoodRoad: ShowOrHide;
  ThirdAction: ShowOrHide;
  DepositMaskAction: ShowOrHide;
  MarqueeAction: ShowOrHide;
  /** `bBack` while it leads to the lobby's home page, and not out of the casino. */
  ExitBtnAction: ShowOrHide & { bBack?: boolean };
  /** A dialog in the frame on show has dimmed all but the top window's bars, which lie over it. */
  DimBars: { bDim: boolean };
  CloseSlotAd: undefined;
  SetSideGameBtn: { gameID: number };
  CheckGameBtn: { groupName: string };

  // Table data
  UpdateOdds: Table & { currentGameID: number };
  UpdateGoodRoad: Table & { groupType: number; goodRoadType: number };
  SetChangeTableSelectChipNum: { selectChipsNum: number };

  // Games of other providers
  embedGameAction: { action: 'Open'; data: number; gid?: string };
  GetGameListFromApi: { gameID?: number } | undefined;
}

export interface ToFrame extends Relayed, PlayerReports, Omit<Answers, 'AgreePlayVideo'> {
  // The lobby and the rooms
  ShowNow: undefined;
  HideNow: undefined;
  Scaling: StageView;
  SetApiUrl: { apiUrl: string[] };
  SetGameData: { myData: MyData; dtGame: Record<number, GameRecord>; desk: DeskState };
  /** This game's socket has logged in anew. */
  AnswersLost: { gameID: number; openedAt: number };
  /** With the connection's `gameID` beside the content, and `bMerged` when the snapshot already holds it. */
  SetDataFromServer: ServerMessage;
  SendToServer: ServerRequest;
  WsSleep: { sid: string };
  AddMessage: { protocol: number; data: ServerData; bFirst?: boolean };
  UpdateOdds: Table | undefined;
  SetAutoBet: { bAutoBet: boolean };
  UpdateGoodroadSetting: { setGoodroadType: number[] };
  UpdatePortrait: { headID: number };

  // Rooms
  /** A join has gone out, whoever asked for it. */
  JoinSent: Table;
  SetVideoState: VideoState;
  SetShowType: { type: 'video_box' | 'bet_box' | 'cardroad_box' };
  GetVideoUrl: { videoUrl: AddressRecord };
  /** The switcher may have opened without the room's asking. */
  OpenChangeTable: undefined;
  CloseChangeTable: undefined;
  CancelVideoFloat: undefined;

  // The lobby
  CheckRedPacket: { bRedPacket: boolean };
  GetPersonalRank: { myRank: number };
  RefreshBalance: undefined;
  /** With `gameID` beside the content. */
  MultVideoPlayerStart: AddressRecord;
  MultVideoPlayerStop: undefined;
  ShowGameTables: { btnID?: string; bOpenZqGame?: boolean } | undefined;
  ShowPageUI3: { btnID: string | null; gameIDArr: number[]; type: string | null };
  ResetTables: undefined;
  SetSort: { sort: string | null };
  HideHallBtns: undefined;
  ShowSlotBtn: undefined;
  CheckThirdGameList: { elecGameArr?: ProviderGame[]; bOpenZqGame: boolean };
  CloseSports: undefined;
  ThirdLoadPageAction: ShowOrHide;
  ExitGameAction: undefined;
}

/** An electronic game of another provider. */
export interface ProviderGame {
  code: number;
  gameId: string;
  name: string;
  /** The lobby's group buttons are 1 to 5 and 99. */
  gameGroup?: number;
}

/** The few fields that travel beside the content. */
export interface Beside {
  gameID?: number;
  targetPage?: number;
  bMerged?: boolean;
  /** To a player: these are the addresses that it asked to have signed. */
  bAnswer?: boolean;
}

export type FrameMessage<Map> = { [Name in keyof Map]: { message: Name; content: Map[Name] } & Beside }[keyof Map];

/** `(name, content, beside)` of any message of a map, as the arguments of a post. */
export type PostArguments<Map> = {
  [Name in keyof Map]: undefined extends Map[Name]
    ? [message: Name, content?: Map[Name], beside?: Beside]
    : [message: Name, content: Map[Name], beside?: Beside];
}[keyof Map];

export type Handlers<Map> = {
  [Name in keyof Map]?: (content: Map[Name], envelope: Beside & { source: Window }) => void;
};
