import { Envelope, IsMainPage, PostEnvelope } from '../../common/frames';
import { VersionQuery } from '../../common/release';
import { GetDefaultVideoType, type VideoKind } from '../../common/videoInfo';
import type { FrameMessage, PostArguments, ToPlayer, VideoPosition, VideoScaling } from '../../protocol/frameMessages';
import type { StreamAddresses, StreamPlayer } from './StreamPlayer';

interface Options {
  /** The player's name in its reports. */
  name: string;
  muted: boolean;
  /** Of the frame element. */
  id?: string;
  kind?: VideoKind;
}

/**
 * A player in a frame of its own that fills `container`. It can be used at once, and its `video` moved to another
 * box at any time: a frame loads anew when it is moved, so each load is told again what it should be doing.
 */
export class PlayerFrame implements StreamPlayer {
  readonly video: HTMLIFrameElement;
  /** The latest message of each name that still holds, oldest first. */
  private readonly standing = new Map<keyof ToPlayer, FrameMessage<ToPlayer>>();
  private bLoaded = false;

  constructor(container: Element, { name, muted, id, kind = GetDefaultVideoType() }: Options) {
    const src = `${IsMainPage() ? './' : '../'}iframe_video${kind}/index.html?name=${name}&muted=${muted}&${VersionQuery()}`;
    const style = { 'vertical-align': 'top', width: '100%', height: '100%' };
    this.video = (
      <iframe
        id={id}
        title={name}
        src={src}
        scrolling="no"
        allow="autoplay"
        tabindex="-1"
        style={style}
        onLoad={() => this.OnLoad()}
      />
    ) as HTMLIFrameElement;
    container.append(this.video);
  }

  Start(addresses: StreamAddresses): void {
    this.Forget('_player_Pause', '_player_UpdateHost');
    this.Send('_player_Start', addresses);
  }

  Stop(): void {
    this.Forget('_player_Start');
    this.Send('_player_Stop');
  }

  Pause(): void {
    this.Send('_player_Pause');
  }

  Resume(): void {
    this.Forget('_player_Pause');
    this.Send('_player_Resume');
  }

  UpdateHost(addresses: StreamAddresses): void {
    this.Send('_player_UpdateHost', addresses);
  }

  SetVolume(value: number): void {
    this.Send('_player_SetVolume', value);
  }

  Position(position: VideoPosition): void {
    this.Send('_player_Position', position);
  }

  Scaling(scaling: VideoScaling): void {
    this.Send('_player_Scaling', scaling);
  }

  CheckConnectionStatus(addresses: StreamAddresses): void {
    this.Send('_player_CheckConnectionStatus', addresses);
    if (this.bLoaded) this.Forget('_player_CheckConnectionStatus');
  }

  private Forget(...names: (keyof ToPlayer)[]): void {
    for (const name of names) this.standing.delete(name);
  }

  private Send(...message: PostArguments<ToPlayer>): void {
    const envelope = Envelope<ToPlayer>(...message);
    this.Forget(envelope.message);
    this.standing.set(envelope.message, envelope);
    if (this.bLoaded) PostEnvelope<ToPlayer>(this.video.contentWindow, envelope);
  }

  private OnLoad(): void {
    this.bLoaded = true;
    for (const envelope of this.standing.values()) PostEnvelope<ToPlayer>(this.video.contentWindow, envelope);
    this.Forget('_player_CheckConnectionStatus');
  }
}
