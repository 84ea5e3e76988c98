import { PostToTop } from '../../common/frames';
import { GetDefaultVideoType, GetVideoDelay, type VideoKind, videoPlayerInfo } from '../../common/videoInfo';
import type { VideoPlayerRecord, VideoPosition, VideoScaling } from '../../protocol/frameMessages';
import { PlayerFrame } from './PlayerFrame';
import type { StreamAddresses, StreamPlayer } from './StreamPlayer';

/**
 * The player of one name, whatever its kind. It keeps the name's record in `videoPlayerInfo`, makes a player of a kind
 * when that kind is first chosen, and hands it the volume and the place that the one before it had.
 */
export class NamedPlayer<P extends StreamPlayer = StreamPlayer> implements StreamPlayer {
  /** Of the kind in use. */
  current: P;
  private readonly videoPlayerObj = new Map<VideoKind, P>();
  private readonly record: VideoPlayerRecord = { lastVideoType: '', lastVideoDelay: -1 };

  constructor(
    private readonly name: string,
    private readonly CreateNew: (kind: VideoKind, previous?: P) => P,
  ) {
    this.current = this.GetVideoPlayer(GetDefaultVideoType());
  }

  get video(): HTMLElement {
    return this.current.video;
  }

  /** Takes a kind into use; the name's other players are stopped and hidden. */
  GetVideoPlayer(kind: VideoKind): P {
    const { record, videoPlayerObj } = this;
    if (record.lastVideoType === kind) return this.current;
    const player = videoPlayerObj.get(kind) ?? this.CreateNew(kind, this.current);
    videoPlayerObj.set(kind, player);
    for (const other of videoPlayerObj.values()) {
      other.video.hidden = other !== player;
      if (other !== player) other.Stop();
    }
    if (record.lastSetVolume !== undefined) player.SetVolume(record.lastSetVolume);
    if (record.lastPosition) player.Position(record.lastPosition);
    if (record.lastScaling) player.Scaling(record.lastScaling);

    this.current = player;
    this.Remember({ lastVideoType: kind, lastVideoDelay: GetVideoDelay(kind) });
    // Only its own record: this window's copies of the others may be out of date.
    PostToTop('UpdateVideoPlayerInfo', { videoPlayerInfo: { [this.name]: record } });
    return player;
  }

  Start(addresses: StreamAddresses): void {
    this.GetVideoPlayer(GetDefaultVideoType()).Start(addresses);
  }

  Stop(): void {
    this.current.Stop();
  }

  Pause(): void {
    this.current.Pause();
  }

  Resume(): void {
    this.current.Resume();
  }

  UpdateHost(addresses: StreamAddresses): void {
    this.current.UpdateHost(addresses);
  }

  SetVolume(lastSetVolume: number): void {
    this.Remember({ lastSetVolume });
    this.current.SetVolume(lastSetVolume);
  }

  Position(lastPosition: VideoPosition): void {
    this.Remember({ lastPosition });
    this.current.Position(lastPosition);
  }

  Scaling(lastScaling: VideoScaling): void {
    this.Remember({ lastScaling });
    this.current.Scaling(lastScaling);
  }

  CheckConnectionStatus(addresses: StreamAddresses): void {
    this.current.CheckConnectionStatus(addresses);
  }

  private Remember(values: Partial<VideoPlayerRecord>): void {
    videoPlayerInfo[this.name] = Object.assign(this.record, values);
  }
}

/** A named player with sound, in a frame inside `container`. It can be used at once, and its `video` moved elsewhere. */
export const GetVideoPlayer = (name: string, container: Element): NamedPlayer =>
  new NamedPlayer<StreamPlayer>(
    name,
    (kind, previous) => new PlayerFrame(previous?.video.parentElement ?? container, { name, kind, muted: false }),
  );
