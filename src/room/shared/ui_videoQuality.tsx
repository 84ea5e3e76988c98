/*
 * Keeps the current video quality code and tells the top window of changes in quality or zoom. A
 * press either steps the quality here or asks for the top window's settings, and an incoming
 * SetVideoState message runs the same method as a step does. That method brings the badge, the
 * zoom mark, the player messages and the room's "electronic" class into line together.
 */
import { Icon } from '../../art/Icon';
import { bMobile } from '../../common/device';
import { PostToTop } from '../../common/frames';
import { session } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { SetText, Text } from '../../common/Text';
import { main } from '../../frame/main';
import type { LayoutID } from '../../protocol/layouts';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { roomExtras } from '../extras';
import { SetPressed } from '../marks';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { slots } from '../slots';
import { CHAT_PANEL } from './roomChat';
import { AddSpareTool } from './toolButtons';

/** By quality code. */
const qualities = ['sd', 'hd', 'ld', 'off'] as const;
const HIGH = 1;
const LOW = 2;
const OFF = 3;

/** Here the button steps through the qualities; elsewhere it opens the top window's video settings. */
const steppingLayouts: LayoutID[] = [1, 2];
/** The layouts that have a second placement of the video. */
const zoomLayouts: LayoutID[] = [0, 3, 4, 7, 8, 98, 99];

/** The video's quality and zoom buttons. The room starts the main video through this module. */
class VideoQuality implements RoomModule {
  private quality = bMobile ? LOW : HIGH;
  /**
   * Declared before the button, whose initializer places it; fields are initialized in order.
   */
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
    if (zoomLayouts.includes(session.ui)) {
      // Beside a large board the video is small, and zooming is how it is seen at all.
      if (main.container.classList.contains('large-board')) slots.tools.append(this.zoomBtn);
      else AddSpareTool(this.zoomBtn);
    }
    // Layout 6 has its video settings in the top window's bar.
    if (session.ui !== 6) AddSpareTool(this.qualityBtn);
  }

  SetVideoState(videoQuality: number, status?: number): void {
    this.quality = videoQuality;
    this.ShowQuality();
    // Without a status the zoom mark stays as it was; with one, only 1 sets it.
    if (status !== undefined) this.SetZoomMark(status === 1);
    const group = gData.GetJoinedGroup();
    // Stopping needs no table, but a start has to name one, so without a joined group no start is
    // posted.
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
    // Close does nothing unless the chat is the open panel. In a docked column the home panel, if
    // there is one, takes its place.
    if (bOn) sidePanels.Close(CHAT_PANEL);
  }

  private ShowQuality(): void {
    const name = qualities[this.quality];
    this.qualityBtn.dataset.index = String(this.quality);
    SetText(this.badge, name && `quality_${name}`);
  }

  private Press(): void {
    // The steps go from 1 to 2, from 2 to 0 and from 0 to 1. Off, which is 3, also leads to 0, so
    // stepping never turns the video off. The status 0 clears the zoom mark.
    if (steppingLayouts.includes(session.ui)) this.SetVideoState(this.quality >= LOW ? 0 : this.quality + 1, 0);
    else PostToTop('VideoQualityAction', { action: 'Show' });
  }

  private Zoom(): void {
    const { classList } = main.container;
    if (session.ui === 7 && classList.contains('open_video_player')) return;
    const gameID = gData.myGameID;
    const bEmbedded = session.ui === 7 && roomExtras.bEmbedsVideo && !classList.contains('onopen');
    // The zoom has no field of its own: the button's "on" class is read back as the present state.
    const bZoomed = !this.zoomBtn.classList.contains('on');
    this.SetZoomMark(bZoomed);
    // Zooming sends 1 and unzooming 0, or 3 and 2 when the video is embedded in layout 7.
    PostToTop('ChangeStatus', { gameID, status: (bEmbedded ? 2 : 0) + Number(bZoomed) });
  }
}

export const ui_videoQuality = new VideoQuality();
