import { Icon } from '../../art/Icon';
import { GetGeometry } from '../../common/appearance';
import { PostToTop } from '../../common/frames';
import { session } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { main } from '../../frame/main';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Stage } from '../../protocol/gameID';
import { type LayoutID, Ui } from '../../protocol/layouts';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers } from '../../protocol/serverMessage';
import { VideoStatus } from '../../protocol/videoStatus';
import { gData } from '../../store/gData';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { GOOD_ROAD_PANEL } from '../sideTools/goodroad/ui_goodroad';
import { ui_videoQuality } from '../sideTools/ui_videoQuality';
import { slots } from '../slots';

/** "switch" changes between the two views. The others keep the video large, or the board with a video that can float. */
type Views = 'switch' | 'video' | 'board';

const usualViews: Partial<Record<LayoutID, Views>> = {
  [Ui.CompactAbove]: 'video',
  [Ui.CompactBehind]: 'video',
  [Ui.FullVideoPhone]: 'board',
  [Ui.FullVideoDesktop]: 'board',
};
const FLOATING = 'open_video_player';

interface ViewOptions {
  /** The layouts in which this room departs from the usual. */
  views?: typeof usualViews;
  /** The layouts in which the video can float; unless given, those that keep the board. */
  floatsIn?: readonly LayoutID[];
  /** On an upright phone the board lies under the video. Without it, the room's sheet stands it beside the video. */
  bWide?: boolean;
  /** On an upright phone the deal leaves the view as it is. */
  bStaysUpright?: boolean;
  /** Every change of size or orientation goes back to the video view, unzoomed. */
  bRestarts?: boolean;
}

/**
 * Shares a room between its video and a board too large to lie beside it. The video has the room while a round is
 * played out (the container's class "onopen"), and the board from the result on ("board-first").
 */
export class VideoView implements RoomModule {
  private bVideoView = true;
  private readonly button = (
    <button
      type="button"
      id="btn-video"
      class="btn bet-extra view-button"
      onClick={WithSound(Effect.Button, () => this.SetView(!this.bVideoView))}
    >
      <span class="view-face">
        <Icon name="video" />
        <Text id={346} />
      </span>
      <span class="view-face">
        <Icon name="grid" />
        <Text id={345} />
      </span>
    </button>
  );
  private readonly floatButton = (
    <button type="button" id="videoFloatButton" class="icon-btn glass" onClick={() => this.FloatVideo()}>
      <Icon name="fullscreen" />
      <Text id="room_float_video" class="sr" />
    </button>
  );

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: ({ gameStage }) => {
      if (gameStage !== Stage.Dealing) return;
      sidePanels.Close(GOOD_ROAD_PANEL);
      this.ShowVideo();
    },
  };
  readonly delayedMessages: ServerHandlers = { [Protocol.RoundScore]: () => this.HideVideo() };
  readonly frameMessages: Handlers<ToFrame> = {
    CancelVideoFloat: () => this.CancelVideoFloat(),
    // The room answers by starting the video, in the view that the top window knows. A join has set that back: tell it.
    SetVideoState: () => main.tick.funArr.push(() => this.views === 'switch' && this.TellView()),
  };

  constructor(private readonly options: ViewOptions = {}) {}

  private get views(): Views {
    return this.options.views?.[session.ui] ?? usualViews[session.ui] ?? 'switch';
  }

  Init(): void {
    main.container.classList.add('large-board');
    main.container.classList.toggle('wide-board', this.options.bWide === true);
    main.container.dataset.views = this.views;
    main.container.prepend(<div class="video-window" />);
    if (this.views === 'switch') slots.controls.append(this.button);
    if (this.options.floatsIn?.includes(session.ui) ?? this.views === 'board') slots.tools.append(this.floatButton);
    this.bVideoView = true;
    this.Draw();
  }

  Reset(): void {
    this.InitVideo();
  }

  ResponsiveView(): void {
    if (this.options.bRestarts && this.views !== 'video') {
      this.bVideoView = true;
      this.Draw();
      ui_videoQuality.SetZoomMark(false);
      this.TellView();
    }
    this.InitVideo();
  }

  ShowVideo(): void {
    if (!(this.options.bStaysUpright && GetGeometry() === 'upright')) this.SetView(true);
  }

  HideVideo(): void {
    this.SetView(false);
  }

  /** Puts the video where the present view has it. One that the zoom button has enlarged stays so. */
  InitVideo(): void {
    if (this.views === 'switch' || main.container.classList.contains(FLOATING)) this.TellView();
    this.CancelVideoFloat();
  }

  CancelVideoFloat(): void {
    main.container.classList.remove(FLOATING);
    if (main.showNow) PostToTop('VideoFloat', { bFloat: false });
  }

  private FloatVideo(): void {
    if (main.container.classList.contains(FLOATING)) return;
    main.container.classList.add(FLOATING);
    PostToTop('VideoFloat', { bFloat: true });
    PostToTop('ChangeStatus', { gameID: gData.myGameID, status: VideoStatus.Floating });
  }

  private SetView(bVideoView: boolean): void {
    if (this.views !== 'switch' || bVideoView === this.bVideoView) return;
    this.bVideoView = bVideoView;
    this.Draw();
    if (!main.container.classList.contains(FLOATING)) this.TellView();
  }

  private TellView(): void {
    const status = this.bVideoView ? VideoStatus.Normal : VideoStatus.Zoomed;
    PostToTop('ChangeStatus', { gameID: gData.myGameID, status });
  }

  private Draw(): void {
    const { bVideoView } = this;
    main.container.classList.toggle('onopen', bVideoView);
    main.container.classList.toggle('board-first', !bVideoView || this.views === 'board');
    this.button.classList.toggle('on', bVideoView);
  }
}
