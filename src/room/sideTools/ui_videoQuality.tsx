/*
 * Keeps the chosen video quality and tells the top window to start, stop or zoom the main video.
 * Quality changes, whether from a tap or from another frame's message, run through
 * `SetVideoState`, which updates the badge first, then posts to the top window, and finally
 * switches the room's look. Zooming takes a separate path and leaves the quality alone. The layout
 * decides which of the two buttons are placed, and whether a tap on quality steps through the
 * codes or asks the top window to show its own choice.
 */
import { Icon } from '../../art/Icon';
import { bMobile } from '../../common/device';
import { PostToTop } from '../../common/frames';
import { Effect, WithSound } from '../../common/sounds';
import { SetText, Text } from '../../common/Text';
import { main } from '../../frame/main';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { Layout } from '../layouts';
import { SetPressed } from '../marks';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { slots } from '../slots';
import { thisRoom } from '../thisRoom';
import { CHAT_PANEL } from './roomChat';
import { AddSpareTool } from './toolButtons';

/** By quality code. */
const qualities = ['sd', 'hd', 'ld', 'off'] as const;
/**
 * These are indexes into `qualities`: 1 is "hd", 2 is "ld" and 3 is "off". Code 0, "sd", has no
 * constant.
 */
const HIGH = 1;
const LOW = 2;
const OFF = 3;

/** The video's quality and zoom buttons. The room starts the main video through this module. */
class VideoQuality implements RoomModule {
  private quality = bMobile ? LOW : HIGH;
  private readonly badge = <span class="tool-badge" />;
  private readonly qualityBtn = (
    <button
      type="button"
      id="video_quality_btn"
      class="icon-btn glass"
      onClick={WithSound(Effect.Button, () => this.Press())}
    >
      <Icon name="video" />
      <Text id="room_video_quality" class="sr" />
      {this.badge}
    </button>
  );
  private readonly zoomBtn = (
    <IconButton id="zoom_video_btn" class="glass" icon="zoom-in" name="room_video_zoom" onClick={() => this.Zoom()} />
  );

  readonly frameMessages: RoomModule['frameMessages'] = {
    SetVideoState: ({ videoQuality, status }) => this.SetVideoState(videoQuality, status),
  };

  Init(): void {
    this.ShowQuality();
    const { bZoom, quality } = Layout();
    if (bZoom) {
      // Beside a large board the video is small, and zooming is how it is seen at all.
      if (main.container.classList.contains('large-board')) slots.tools.append(this.zoomBtn);
      else AddSpareTool(this.zoomBtn);
    }
    if (quality !== 'none') AddSpareTool(this.qualityBtn);
  }

  SetVideoState(videoQuality: number, status?: number): void {
    this.quality = videoQuality;
    this.ShowQuality();
    // A missing status leaves the zoom mark as it is; 1 sets it and any other number clears it.
    if (status !== undefined) this.SetZoomMark(status === 1);
    const group = gData.GetJoinedGroup();
    // Stopping needs no table, but starting does. Without a joined group nothing is posted, though
    // the new quality is already stored and shown.
    if (videoQuality === OFF) PostToTop('MainVideoPlayerStop', { videoQuality, status });
    else if (group) {
      const { gameID, groupID, groupType } = group;
      PostToTop('MainVideoPlayerStart', { gameID, groupID, groupType, videoQuality, status });
    }
    this.ElecPatternSwitch(videoQuality === OFF);
  }

  SetZoomMark(bZoomed: boolean): void {
    SetPressed(this.zoomBtn, bZoomed);
  }

  /** The view without video. */
  private ElecPatternSwitch(bOn: boolean): void {
    main.container.classList.toggle('electronic', bOn);
    if (bOn) sidePanels.Close(CHAT_PANEL);
  }

  private ShowQuality(): void {
    // A code outside the list gives no name, and the badge then gets an undefined text instead of
    // a wrong one.
    const name = qualities[this.quality];
    this.qualityBtn.dataset.index = String(this.quality);
    SetText(this.badge, name && `quality_${name}`);
  }

  private Press(): void {
    // Taps go 1, 2, 0 and round again, and from 3 (off) to 0, so stepping never turns the video
    // off. The status 0 also clears the zoom mark.
    if (Layout().quality === 'steps') this.SetVideoState(this.quality >= LOW ? 0 : this.quality + 1, 0);
    else PostToTop('VideoQualityAction', { action: 'Show' });
  }

  private Zoom(): void {
    const { classList } = main.container;
    const { bMovingVideo } = Layout();
    if (bMovingVideo && classList.contains('open_video_player')) return;
    const gameID = gData.myGameID;
    const bEmbedded = bMovingVideo && thisRoom.bEmbedsVideo && !classList.contains('onopen');
    // The zoom state has no field: it is read back from the button's class, so the mark must stay
    // in step with the video.
    const bZoomed = !this.zoomBtn.classList.contains('on');
    this.SetZoomMark(bZoomed);
    // The status is 0 or 1 for plain and zoomed, and 2 or 3 for the same two when the video is
    // embedded. Zooming an embedded video thus posts 2 + 1 = 3.
    PostToTop('ChangeStatus', { gameID, status: (bEmbedded ? 2 : 0) + Number(bZoomed) });
  }
}

export const ui_videoQuality = new VideoQuality();
