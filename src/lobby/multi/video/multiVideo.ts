import { PostToTop } from '../../../common/frames';
import { view } from '../../../common/session';
import type { AddressRecord } from '../../../protocol/frameMessages';
import { GetVideoPlayer, type NamedPlayer } from '../../../video/player/NamedPlayer';
import { GetForm } from '../forms';
import type { LiveTable } from '../LiveTable';
import { GetCrop, wholePicture } from './crops';

/** A player who taps from cell to cell opens no stream on the way. */
const START_DELAY_MS = 500;

/** A place where the video can show one table. */
export interface VideoHolder {
  readonly table: LiveTable;
  /** The box for the player. */
  readonly element: HTMLElement;
  /** Unset where the picture is shown whole. */
  readonly bZoomed?: boolean;
  SetOpen(bOpen: boolean): void;
}

/** The page's one video. It is stopped before it is moved or started, so no second stream is ever open. */
class MultiVideo {
  private multiVideoPlayer?: NamedPlayer;
  private holder?: VideoHolder;
  private playVideoTimeoutID = 0;

  get table(): LiveTable | undefined {
    return this.holder?.table;
  }

  /** A cell's video button. */
  Toggle(holder: VideoHolder): void {
    if (holder === this.holder) this.CloseMultiVideo();
    else this.Open(holder, START_DELAY_MS);
  }

  Open(holder: VideoHolder, delay = 0): void {
    this.CloseMultiVideo();
    this.holder = holder;
    holder.SetOpen(true);
    this.multiVideoPlayer ??= GetVideoPlayer('multi', holder.element);
    const { video } = this.multiVideoPlayer;
    if (video.parentElement !== holder.element) holder.element.append(video);
    this.playVideoTimeoutID = window.setTimeout(() => this.AskForStream(), delay);
  }

  Restart(): void {
    clearTimeout(this.playVideoTimeoutID);
    PostToTop('MultVideoPlayerStop');
    this.AskForStream();
  }

  CloseMultiVideo(): void {
    if (!this.holder) return;
    clearTimeout(this.playVideoTimeoutID);
    this.holder.SetOpen(false);
    this.holder = undefined;
    this.Stop();
    PostToTop('MultVideoPlayerStop');
  }

  /** A holder is leaving the page. */
  Release(holder: VideoHolder): void {
    if (holder === this.holder) this.CloseMultiVideo();
  }

  PlayerSetPositionAndScaling(): void {
    const { table, bZoomed } = this.holder ?? {};
    if (!table?.group) return;
    const crop = bZoomed === undefined ? wholePicture : GetCrop(table.group, { ...view, form: GetForm() }, bZoomed);
    if (!crop) return;
    const [xPercent, yPercent, width, height] = crop;
    this.multiVideoPlayer?.Position({ xPercent, yPercent, bFixLoading: true });
    this.multiVideoPlayer?.Scaling({ width, height });
  }

  /** The top window's answer. One that comes after the video was closed is dropped. */
  Start(addresses: AddressRecord): void {
    if (this.holder) this.multiVideoPlayer?.Start(addresses);
  }

  Stop(): void {
    this.multiVideoPlayer?.Stop();
  }

  private AskForStream(): void {
    if (!this.table) return;
    const { gameID, groupID } = this.table;
    this.PlayerSetPositionAndScaling();
    PostToTop('MultVideoPlayerStart', { gameID, groupID });
  }
}

export const multiVideo = new MultiVideo();
