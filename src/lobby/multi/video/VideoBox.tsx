/*
 * Gives a cell a box for the video and a separate button to call it there. The cell does not open
 * the box itself: a click goes to multiVideo, which works with the box as a VideoHolder through
 * its SetOpen. How the box and the roads share the cell is kept in the classes `open_video` and
 * `roads_first` on the cell, and the table refreshes after they change.
 */
import type { IconName } from '../../../art/Icon';
import { GetGeometry } from '../../../common/appearance';
import { PostToTop } from '../../../common/frames';
import { Effect, WithSound } from '../../../common/sounds';
import type { TextID } from '../../../texts/texts';
import { IconButton } from '../../../ui/IconButton';
import { ShieldTaps } from '../../../ui/tapShield';
import type { Form } from '../forms';
import type { LiveTable } from '../LiveTable';
import { multiVideo, type VideoHolder } from './multiVideo';

/**
 * The form also decides two things by itself: `slots` adds the button that swaps video and roads,
 * and `phone` scrolls to the cell on opening.
 */
interface Options {
  form: Form;
  bZoom: boolean;
  bRefresh: boolean;
  bLine: boolean;
}

/** A cell's place for the page's video, and the button that fetches the video there. */
export class VideoBox implements VideoHolder {
  readonly element: HTMLElement;
  readonly button: HTMLElement;
  /**
   * Public, while only this class changes it, through SetZoomed, which keeps the zoom button in
   * step.
   */
  bZoomed = false;
  private readonly zoomButton?: HTMLElement;

  constructor(
    private readonly cell: HTMLElement,
    readonly table: LiveTable,
    private readonly options: Options,
  ) {
    const { form, bZoom, bRefresh, bLine } = options;
    // The ids are built from the id of the cell, which therefore has to be set before the box is
    // made: a cell `x` gets `x_video_btn`.
    const Button = (
      suffix: string,
      icon: IconName,
      name: TextID,
      OnClick: () => void,
      sound: string = Effect.Button,
    ) => <IconButton id={`${cell.id}_${suffix}`} icon={icon} name={name} onClick={WithSound(sound, OnClick)} />;
    this.button = Button('video_btn', 'video', 6289, () => this.Toggle());
    if (bZoom) this.zoomButton = Button('zoom_btn', 'zoom-in', 'room_video_zoom', () => this.ToggleZoom());
    this.element = (
      <div id={`${cell.id}_video_box`} class="multi-video">
        <div class="multi-video-tools">
          {bLine && Button('signal_btn', 'signal', 130, () => PostToTop('OpenChangeVideoBox'), Effect.Open)}
          {bRefresh && Button('refresh_btn', 'refresh', 'multi_refresh', () => multiVideo.Restart())}
          {this.zoomButton}
          {form === 'slots' && Button('videoSwitchBtn', 'road', 6291, () => this.ToggleRoads())}
        </div>
      </div>
    );
  }

  /** It stands beside the roads and takes some of their width. */
  get bBeside(): boolean {
    // All three conditions must hold. Once the roads come first, or when the geometry is upright,
    // the answer is false even with the video open.
    const { classList } = this.cell;
    return classList.contains('open_video') && !classList.contains('roads_first') && GetGeometry() !== 'upright';
  }

  SetOpen(bOpen: boolean): void {
    // Opening and closing both start from the plain state, so a zoom or a swap from the last time
    // does not carry over.
    this.SetZoomed(false);
    this.cell.classList.remove('roads_first');
    this.cell.classList.toggle('open_video', bOpen);
    this.button.classList.toggle('on', bOpen);
    // The refresh follows the class changes, because bBeside reads them and would otherwise still
    // give the old answer.
    this.table.Refresh();
    // Not scrollIntoView, which would also shift the stage around the list.
    if (bOpen && this.options.form === 'phone') this.cell.parentElement?.scrollTo({ top: this.cell.offsetTop });
  }

  /** It may move the cells of other tables under the finger. */
  private Toggle(): void {
    ShieldTaps(this.cell);
    multiVideo.Toggle(this);
  }

  private ToggleRoads(): void {
    this.cell.classList.toggle('roads_first');
    this.table.Refresh();
  }

  private ToggleZoom(): void {
    // The flag turns first, so that the new zoom state is in place when multiVideo positions the
    // picture again.
    this.SetZoomed(!this.bZoomed);
    multiVideo.PlayerSetPositionAndScaling();
  }

  private SetZoomed(bZoomed: boolean): void {
    this.bZoomed = bZoomed;
    // Without bZoom there is no such button, yet SetOpen still comes through here.
    this.zoomButton?.classList.toggle('on', bZoomed);
  }
}
