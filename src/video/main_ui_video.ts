import { PostToTop } from '../common/frames';
import { Message } from '../common/messages';
import { GetRandom } from '../common/numbers';
import { session, view } from '../common/session';
import { GetDefaultVideoType } from '../common/videoInfo';
import { videoContainer } from '../core/containers';
import { frames } from '../core/frames';
import { urlController } from '../core/urlController';
import type { VideoLine } from '../core/videoLines';
import { VideoStatus } from '../protocol/videoStatus';
import { gData } from '../store/gData';
import { FindPlacement } from './placements';
import { NamedPlayer } from './player/NamedPlayer';
import { Player } from './player/Player';
import { ListenerMessage } from './player/playerPage';
import { noAddresses, type StreamAddresses } from './player/StreamPlayer';

export const Quality = { sd: 0, hd: 1, ld: 2, off: 3 } as const;

/** Which stream is meant; whatever is left out is as it is for the main video. */
interface StreamChoice {
  /** Of the line. */
  index?: number;
  videoQuality?: number;
  ui?: number;
  status?: number;
  channel?: number;
  co?: string;
  gameID?: number;
  groupID?: number;
  groupType?: number;
}

/** The top window's video control: which table's stream plays under the room, from which line, and where. */
class VideoControl {
  /** The list that the main video takes its line from: 0 FLV, 1 HLS. */
  videoType = 0;
  /** The FLV, HLS and WebSocket lines, and the chosen one of each. */
  videoUrlDataArr: VideoLine[][] = [];
  videoIndexArr: number[] = [];
  videoQuality: number = Quality.sd;
  /** By game id: the camera, and the room's view. Both are 0 until a room sets them. */
  readonly channelObj: Record<number, number> = {};
  readonly statusObj: Record<number, number> = {};
  bPlayingVideo = false;
  playingGameID = 0;
  playingGroupID = 0;
  playingGroupType = 0;
  bSecondVideo = false;
  /** The player has yet to be asked whether video may use their traffic. */
  askVideoPlay = true;
  /** There from `Init` on. */
  player?: NamedPlayer<Player>;
  /** The table's own stream, on the line that the player was last given. */
  private tableStream = noAddresses;

  Init(): void {
    this.videoType = GetDefaultVideoType() === 'Hls' ? 1 : 0;
    this.videoUrlDataArr = [urlController.flvUrlArr, urlController.hlsUrlArr, urlController.wsUrlArr];
    this.videoIndexArr = [urlController.flvUrlIndex, urlController.hlsUrlIndex, urlController.wsUrlIndex];
    this.player = new NamedPlayer('main', (kind) => {
      const player = new Player(kind, { name: 'main', parent: videoContainer });
      ListenerMessage(player, window);
      return player;
    });
  }

  get lines(): VideoLine[] {
    return this.videoUrlDataArr[this.videoType] ?? [];
  }

  get lineIndex(): number {
    return this.videoIndexArr[this.videoType] ?? 0;
  }

  GetStatus(gameID = this.playingGameID): number {
    return this.statusObj[gameID] ?? VideoStatus.Normal;
  }

  GetVideoUrlContent(choice: StreamChoice = {}): StreamAddresses {
    const { gameID = this.playingGameID, groupID = this.playingGroupID } = choice;
    if (gameID === 0 || groupID === 0) return noAddresses;
    const parameters = {
      videoQuality: choice.videoQuality ?? this.videoQuality,
      ui: choice.ui ?? session.ui,
      status: choice.status ?? this.GetStatus(gameID),
      channel: choice.channel ?? this.channelObj[gameID] ?? 0,
      co: choice.co ?? session.co,
      gameID,
      groupID,
      seatNo: choice.groupType ?? this.playingGroupType,
    };
    const [flvUrl = '', hlsUrl = '', wsUrl = ''] = this.videoUrlDataArr.map((lines, type) => {
      const chosen = choice.index ?? this.videoIndexArr[type] ?? 0;
      const first = chosen < lines.length ? chosen : 0;
      // A line that does not carry this table passes it on to the next.
      for (let step = 0; step < lines.length; step++) {
        const index = (first + step) % lines.length;
        const line = lines[index];
        const path = line?.base && line.GetPath({ ...parameters, index });
        if (path) return `${line.base}/${path}`;
      }
      return '';
    });
    return { flvUrl, hlsUrl, wsUrl };
  }

  /** Places the video for the room's layout and view; unless `force`, also starts the table's stream. */
  PlayVideo(force = false): void {
    const { player, playingGameID: gameID, playingGroupID: groupID, bSecondVideo } = this;
    const { position, scaling } = FindPlacement({
      gameID,
      groupID,
      groupType: gData.GetGroup(gameID, groupID)?.groupType ?? 0,
      ui: session.ui,
      bPortrait: view.bPortrait,
      status: this.GetStatus(),
      bSecondVideo,
    });
    if (position) player?.Position(position);
    if (scaling) player?.Scaling(scaling);
    if (force) return;
    this.tableStream = this.GetVideoUrlContent();
    player?.Start(this.tableStream);
  }

  StopVideo(): void {
    this.bPlayingVideo = false;
    this.player?.Stop();
  }

  /** Tells a room the quality and its view; it answers by starting or stopping the video. */
  SendVideoState(gameID: number): void {
    frames.PostOrKeep(gameID, 'SetVideoState', { videoQuality: this.videoQuality, status: this.GetStatus(gameID) });
  }

  /** The player's choice of line. */
  ChooseLine(index: number): void {
    if (index === this.lineIndex) return;
    this.videoIndexArr[this.videoType] = index;
    // A floating video lies over the room, and would hide the board from its usual place.
    if (this.GetStatus() !== VideoStatus.Floating) this.statusObj[this.playingGameID] = VideoStatus.Normal;
    if (this.bPlayingVideo) this.SendVideoState(this.playingGameID);
  }

  /** Moves to any other line. */
  FailOver(): void {
    const count = this.lines.length;
    if (count > 1) this.videoIndexArr.fill((this.lineIndex + 1 + GetRandom(count - 1)) % count);
    const previous = this.tableStream;
    this.tableStream = this.GetVideoUrlContent();
    this.player?.current.UpdateHost(this.tableStream, previous);
  }

  /** How many ms a stream takes to answer, or -1. Every feature also hears it as "CheckConnectionStatusDone". */
  async TestLine(choice?: StreamChoice): Promise<number> {
    return (await this.player?.current.CheckConnectionStatus(this.GetVideoUrlContent(choice))) ?? -1;
  }

  AskVideoPlayFunc(): void {
    // After the end of a session, the question would take the place of the reason.
    if (!this.askVideoPlay || !gData.myData.sid) return;
    this.askVideoPlay = false;
    PostToTop('ShowConfirm', { data: { msgID: Message.AskToPlayVideo, args: null }, yesString: 'AgreePlayVideo' });
  }
}

export const main_ui_video = new VideoControl();
