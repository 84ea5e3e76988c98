import { Post } from '../common/frames';
import { StreamRequests } from '../common/StreamRequests';
import { session } from '../common/session';
import { connections } from '../core/connections';
import { videoContainer } from '../core/containers';
import type { Feature } from '../core/features';
import { frames } from '../core/frames';
import { main } from '../core/main';
import type { ToPlayer, ToTop } from '../protocol/frameMessages';
import { LOBBY, LOGIN_PAGE } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import { VideoStatus } from '../protocol/videoStatus';
import { gData } from '../store/gData';
import { floatingVideo } from './floatingVideo';
import { Quality, main_ui_video as video } from './main_ui_video';
import { videoBox } from './videoBox';

const ASK_DELAY_MS = 1000;

const streamRequests = new StreamRequests({
  gameID: 0,
  Send(callbackID, streamUrl) {
    connections.Send(connections.LobbyOr(main.nowGameID), Protocol.GetStreamUrlSearch, { callbackID, streamUrl });
  },
  OnExpiry({ source, type, content }) {
    // A preview has no other line: it gets its addresses back, and asks again.
    if (source === window) FailOver();
    else Post<ToPlayer>(source, type, content, { bAnswer: true });
  },
});

function TakeState({ videoQuality, status }: ToTop['MainVideoPlayerStop'] = {}): void {
  video.videoQuality = videoQuality ?? video.videoQuality;
  video.statusObj[video.playingGameID] = status ?? video.GetStatus();
}

function SetTable(gameID: number, groupID: number, groupType = gData.GetGroup(gameID, groupID)?.groupType ?? 0): void {
  video.playingGameID = gameID;
  video.playingGroupID = groupID;
  video.playingGroupType = groupType;
}

/** A room's second video plays from these, so while the video is off the room is kept waiting for them. */
function SendVideoUrl(): void {
  if (video.videoQuality === Quality.off) return;
  frames.Post(main.nowGameID, 'GetVideoUrl', { videoUrl: video.GetVideoUrlContent() });
}

function FailOver(): void {
  video.FailOver();
  // The room's other views of the table would start on the line that failed.
  SendVideoUrl();
}

/** Video that is off stays off, and is only placed. */
const PlayAgain = () => video.PlayVideo(!video.bPlayingVideo);

export const videoFeature: Feature = {
  Init() {
    video.Init();
    videoBox.Init();
    floatingVideo.VideoFloat(false);
    floatingVideo.AddVideoMouseEvent();
    videoContainer.classList.add('no-table');
  },

  InitLayout() {
    video.videoQuality = session.mode ? Quality.off : Quality.hd;
    if (!session.mode) video.askVideoPlay = false;
  },

  PlaceChanged(gameID, previous) {
    video.playingGameID = gameID;
    videoContainer.classList.toggle('no-table', gameID === LOGIN_PAGE || gameID === LOBBY);
    if (gameID === previous) return;
    video.StopVideo();
    floatingVideo.VideoFloat(false);
    video.PlayVideo(true);
  },

  Uncovered() {
    // The lobby loads without the engine; by the first table it should be there. A start reports a failure.
    if (video.lines.length > 0 && video.videoQuality !== Quality.off) video.player?.current.Prepare().catch(() => {});
  },

  Scaled: () => video.PlayVideo(true),

  frameMessages: {
    SendToServer: ({ protocol }) => protocol === Protocol.JoinTable && video.StopVideo(),
    DataReady: ({ gameID }) => gameID !== LOBBY && setTimeout(() => video.AskVideoPlayFunc(), ASK_DELAY_MS),
    CloseUI: () => videoBox.DisplayVidoeWindow(true),

    MainVideoPlayerStart({ gameID, groupID, groupType, ...state }) {
      // The player may have left the room while its message was on the way.
      if (gameID !== main.nowGameID) return;
      video.bPlayingVideo = true;
      SetTable(gameID, groupID, groupType);
      TakeState(state);
      video.PlayVideo();
      SendVideoUrl();
    },
    MainVideoPlayerStop(state) {
      TakeState(state);
      video.StopVideo();
      video.PlayVideo(true);
    },
    MainVideoPlayerPause: () => video.player?.Pause(),
    MainVideoPlayerResume: () => video.player?.Resume(),
    MainVideoPlayerPosition: (position) => video.player?.Position(position),
    UpdateMainVideo(update) {
      if (!update?.content) PlayAgain();
      else if (video.bPlayingVideo) video.player?.Start(update.content);
    },
    UpdateSecondVideo({ bSecondVideo }) {
      video.bSecondVideo = bSecondVideo;
      PlayAgain();
    },
    ChangeChannel({ gameID, channel }) {
      video.channelObj[gameID] = channel;
      PlayAgain();
    },
    ChangeStatus({ gameID, status }) {
      video.statusObj[gameID] = status;
      video.PlayVideo(true);
    },
    VideoFloat: ({ bFloat }) => floatingVideo.VideoFloat(bFloat),
    GetVideoUrl: SendVideoUrl,
    AgreePlayVideo() {
      video.videoQuality = Quality.hd;
      video.SendVideoState(main.nowGameID);
    },

    OpenChangeVideoBox: () => videoBox.OpenChangeVideoBox(),
    VideoQualityAction: ({ action }) => videoBox.DisplayVidoeWindow(action !== 'Show'),

    MultVideoPlayerStart({ gameID, groupID }) {
      if (main.nowGameID !== LOBBY) return;
      SetTable(gameID, groupID);
      frames.Post(LOBBY, 'MultVideoPlayerStart', video.GetVideoUrlContent(), { gameID });
    },
    MultVideoPlayerStop: () => frames.Post(LOBBY, 'MultVideoPlayerStop'),

    VideoPlayerNeedParameter: (request, { source }) => streamRequests.Ask(request, source),
    VideoUnableToConnect: ({ name }) => name === 'main' && FailOver(),
    CheckConnectionStatusDone: (result) => result.name === 'main' && videoBox.ShowTest(result),
  },

  serverMessages: {
    [Protocol.GetStreamUrlSearch]: (data) => streamRequests.Complete(data.callbackID, data.streamUrlSearch),
    [Protocol.JoinTable]({ bOk, gameID, groupID }) {
      if (!bOk || gameID !== main.nowGameID) return;
      SetTable(gameID, groupID ?? 0);
      video.statusObj[gameID] = VideoStatus.Normal;
      video.bSecondVideo = true;
      // A room that is loaded will ask for this very stream in a moment, so it can be on its way while the room redraws.
      if (frames.IsLoaded(gameID) && video.videoQuality !== Quality.off) video.PlayVideo();
      // After the reply itself has gone to the room, which has to know its table to answer.
      queueMicrotask(() => video.SendVideoState(gameID));
    },
  },
};
