import { betDesk } from '../betting/betDesk';
import { Handle, Listen, PostToTop } from '../common/frames';
import { OfferReload } from '../common/release';
import { session, view } from '../common/session';
import { videoPlayerInfo } from '../common/videoInfo';
import type { FrameMessage, Handlers, PostArguments, Relayed, ToFrame, ToTop } from '../protocol/frameMessages';
import { allGameIDs, LOBBY } from '../protocol/gameID';
import { baccaratLayouts, IsDesktopLayout, type LayoutID, Ui } from '../protocol/layouts';
import { Protocol } from '../protocol/protocol';
import { gData } from '../store/gData';
import { NoteBet } from './bets';
import { connections } from './connections';
import { extendContainer } from './containers';
import { type Feature, features, Notify } from './features';
import { frames } from './frames';
import { Leave, ReloadPage } from './hostApp';
import { loadController } from './loadController';
import { loading } from './loading';
import { KeepLanguage, SetLook } from './look';
import { LayoutForDevice } from './lookFiles';
import { main } from './main';
import { main_ui_tick } from './main_ui_tick';
import { GetFirstGame, GetTableModeButton } from './modes';
import { router } from './router';
import { stage } from './stage';
import { timings } from './timings';
import { urlController } from './urlController';

const loadFailed = { msgID: 'text_load_failed' };
const lobbyOpensOnTab: LayoutID[] = [Ui.CardsPhone, Ui.FullVideoPhone, ...baccaratLayouts];

/** Every frame gets it, now or when it has loaded. */
function Relay(...message: PostArguments<ToFrame>): void {
  for (const gameID of allGameIDs) frames.PostOrKeep(gameID, ...message);
}

/** A frame that is yet to be created will find the layout and the language in its address. */
function RelayToCreated(...message: PostArguments<ToFrame>): void {
  for (const gameID of frames.iframe_games.keys()) frames.PostOrKeep(gameID, ...message);
}

type LookChange = Partial<Relayed['SetUIAndLang']>;

async function ApplyLook({ ui, lang = session.lang, bReload }: LookChange): Promise<void> {
  loading.SetCircleLoading();
  try {
    await SetLook(ui === undefined ? session.ui : LayoutForDevice(ui), lang, bReload);
  } catch (error) {
    OfferReload(error);
    return;
  } finally {
    loading.HideCircleLoading();
  }
  if (ui === undefined) {
    KeepLanguage();
    RelayToCreated('SetLang', { lang: session.lang, bReload });
  } else {
    main_ui_tick.Reset();
    main.InitLayout();
    RelayToCreated('SetUIAndLang', { ui: session.ui, lang: session.lang, bReload });
  }
  Notify('LangChanged');
}

/** A player on the way in goes on even when the look did not load: the one before is still there. */
async function ChangeLook(change: LookChange): Promise<void> {
  await ApplyLook(change);
  if (change.callback !== 'EnterLobbyOrLogin') return;
  if (gData.myData.sid) main.ChangeIFrame(LOBBY);
  else Notify('Login');
}

function OnLoadDone({ gameID }: ToTop['LoadDone']): void {
  if (!frames.iframe_games.has(gameID)) return;
  frames.MarkLoaded(gameID);
  // The stage may have turned while the frame was loading.
  frames.Post(gameID, 'Scaling', view);
  frames.Post(gameID, 'SetApiUrl', { apiUrl: urlController.apiUrl });
  frames.Post(gameID, 'UpdateVideoPlayerInfo', { videoPlayerInfo });
  frames.Post(gameID, 'SetGameData', { myData: gData.myData, dtGame: gData.dtGame, desk: betDesk.state });
  if (gameID === main.nowGameID) main.ChangeIFrame(gameID);
  frames.FlushBacklog(gameID);
  if (timings.loadHtmlTime < 0) timings.loadHtmlTime = Date.now() - timings.loadHtmlStartTime;
}

/** The frame is dropped, so that the next visit loads it afresh. */
function OnLoadFailed({ gameID }: ToTop['LoadFailed']): void {
  frames.Remove(gameID);
  if (gameID !== main.nowGameID) return;
  loading.Hide();
  if (gameID === LOBBY || GetFirstGame() !== LOBBY) {
    PostToTop('CheckMessage', { data: loadFailed, doneFuncStr: 'RetryLoad' });
    return;
  }
  // The click that asked for the room has also joined a table.
  router.SendToServer({ gameID, protocol: Protocol.LeaveTable });
  main.ChangeIFrame(LOBBY, true);
  PostToTop('CheckMessage', { data: loadFailed });
}

function OnDataReady({ gameID }: ToTop['DataReady']): void {
  main.bLobbyReady ||= gameID === LOBBY;
  main.bOpenZqGame ||= gData.myData.liOpenGame.some((id) => allGameIDs.includes(id));
  extendContainer.classList.toggle('electronic_game', !main.bOpenZqGame);
  // In the desktop layouts the side menu chooses the first page.
  if (gameID !== LOBBY || IsDesktopLayout(session.ui)) return;
  if (lobbyOpensOnTab.includes(session.ui)) frames.Post(LOBBY, 'ShowGameTables', { bOpenZqGame: main.bOpenZqGame });
  else if (session.mode === 'onlymultiple') frames.Post(LOBBY, 'ShowGameTables');
  main.SetLobbyForEK();
}

const beforeFeatures: Handlers<ToTop> = {
  SendToServer: router.SendToServer,
  BetSent: NoteBet,
  GameWsObj: (_, { gameID }) => gameID && connections.SetWsObj(gameID),
  GameStartLoad(_, { gameID }) {
    if (!gameID) return;
    connections.SetWsObj(gameID);
    loadController.LoadStart(gameID);
  },
  ChangeIFrame: ({ gameID, bLobby }) => main.ChangeIFrame(gameID, bLobby),
  LoadStarted: ({ gameID, release }) => loadController.MarkStarted(gameID, release),
  PageLoaded: ({ gameID }) => loadController.IsSilent(gameID) && OnLoadFailed({ gameID }),
  LoadFailed: OnLoadFailed,
  LoadDone: OnLoadDone,
  DataReady: OnDataReady,
  LocationReload: Leave,
  ReloadPage,
  SetScaling({ bEnable }) {
    stage.bScaling = bEnable;
    stage.Scaling();
  },

  LoadingShow: ({ gameID, wait, message }) => gameID === main.nowGameID && loading.Show(wait, message),
  LoadingHide: ({ gameID }) => gameID === main.nowGameID && loading.Hide(),
  SetCircleLoading: ({ duration }) => loading.SetCircleLoading(duration),

  SetLang: ChangeLook,
  SetUI: ChangeLook,
  SetUIAndLang: ChangeLook,
  WindowResume() {
    for (const ws of connections.wsObj.values()) ws.WakeUp();
    Relay('WindowResume');
  },
  WindowHidden: () => Relay('WindowHidden'),
  UpdateChipsSetting: (content) => Relay('UpdateChipsSetting', content),
  SyncSoundsData: (content) => Relay('SyncSoundsData', content),
  UpdateCommission(content) {
    gData.SetCommission(content);
    Relay('UpdateCommission', content);
  },
  UpdateVideoPlayerInfo(content) {
    Object.assign(videoPlayerInfo, content.videoPlayerInfo);
    Relay('UpdateVideoPlayerInfo', { videoPlayerInfo });
  },
  UpdateOdds({ gameID, groupID, currentGameID }) {
    if (currentGameID !== LOBBY) frames.Post(currentGameID, 'UpdateOdds');
    frames.Post(LOBBY, 'UpdateOdds', { gameID, groupID });
  },
};

const afterFeatures: Handlers<ToTop> = {
  DataReady({ gameID }) {
    // A table-mode's page replaces whichever was chosen first.
    const btnID = GetTableModeButton();
    if (gameID === LOBBY && btnID !== undefined) main.ChangeGameTable(btnID);
  },
};

const HandlersOf = (parts: Feature[]) => parts.map((feature) => feature.frameMessages);

/** What has been posted while some features were still on their way. */
let missed: [FrameMessage<ToTop>, Window][] | undefined = [];

/** The top window's one listener. It hears itself and the frames it made, never another provider's page. */
export function StartHub(): void {
  Listen<ToTop>(
    (source) => source === window || frames.Owns(source),
    (envelope, source) => {
      missed?.push([envelope, source]);
      Handle([beforeFeatures, ...HandlersOf(features), afterFeatures], envelope, source);
    },
  );
}

/** Hands the features that came late the messages that they have missed. */
export function CatchUp(late: Feature[]): void {
  for (const [envelope, source] of missed ?? []) Handle(HandlersOf(late), envelope, source);
  missed = undefined;
}
