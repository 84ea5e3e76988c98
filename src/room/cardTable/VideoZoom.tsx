import { PostToTop } from '../../common/frames';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers } from '../../protocol/serverMessage';
import { VideoStatus } from '../../protocol/videoStatus';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { Layout } from '../layouts';
import { SetOn, SetPressed } from '../marks';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';

/** The compact layouts' button that steps through the views of the video. A join tells the top window the view again. */
abstract class CameraButton implements RoomModule {
  protected videoZoomStatus = 0;
  protected readonly button = (
    <IconButton
      id="btn_video"
      class="glass"
      icon="camera"
      name="room_camera"
      onClick={() => this.ChangeVideoZoomStatus((this.videoZoomStatus + 1) % this.viewCount)}
    />
  );

  constructor(
    private readonly viewCount: number,
    private readonly firstView: number,
  ) {}

  Init(): void {
    this.videoZoomStatus = this.firstView;
    if (Layout().bChannels) slots.tools.append(this.button);
  }

  Reset(): void {
    this.ChangeVideoZoomStatus(this.videoZoomStatus);
  }

  protected ChangeVideoZoomStatus(status: number): void {
    if (!Layout().bChannels) return;
    this.videoZoomStatus = status;
    this.Show(status);
  }

  protected abstract Show(status: number): void;
}

const Channel = { Normal: 0, Close: 1, Auto: 2 };

/** For a table with several cameras: the usual one, the close one, or whichever the stage calls for. */
export class VideoZoom extends CameraButton {
  constructor() {
    super(Object.keys(Channel).length, Channel.Auto);
  }

  protected Show(channel: number): void {
    SetOn(this.button, channel === Channel.Close);
    this.button.classList.toggle('auto', channel === Channel.Auto);
    PostToTop('ChangeChannel', { gameID: gData.myGameID, channel });
  }
}

interface StageZoomOptions {
  /** Only the button zooms. */
  bByHandOnly?: boolean;
  /** A join zooms out. */
  bJoinResets?: boolean;
}

/** For a table with one camera, whose picture is enlarged for the deal. The button overrules that until the next stage. */
export class StageZoom extends CameraButton {
  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: ({ gameStage }) => {
      if (this.options.bByHandOnly || gameStage === undefined || gameStage > Stage.Dealing) return;
      this.ChangeVideoZoomStatus(gameStage === Stage.Dealing ? VideoStatus.Zoomed : VideoStatus.Normal);
    },
  };

  constructor(private readonly options: StageZoomOptions = {}) {
    super(2, VideoStatus.Normal);
  }

  override Reset(): void {
    this.ChangeVideoZoomStatus(this.options.bJoinResets ? VideoStatus.Normal : this.videoZoomStatus);
  }

  protected Show(status: number): void {
    SetPressed(this.button, status === VideoStatus.Zoomed);
    PostToTop('ChangeStatus', { gameID: gData.myGameID, status });
  }
}
