import { PostToTop } from '../../common/frames';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { Layout } from '../layouts';
import { SetOn } from '../marks';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';

const Channel = { Normal: 0, Close: 1, Auto: 2 };

/** The compact layouts' button that steps through the table's camera channels. */
export class VideoZoom implements RoomModule {
  private videoZoomStatus = Channel.Auto;
  private readonly button = (
    <IconButton
      id="btn_video"
      class="glass"
      icon="camera"
      name="room_camera"
      onClick={() => this.ChangeVideoZoomStatus((this.videoZoomStatus + 1) % Object.keys(Channel).length)}
    />
  );

  Init(): void {
    this.videoZoomStatus = Channel.Auto;
    if (Layout().bChannels) slots.tools.append(this.button);
  }

  Reset(): void {
    if (Layout().bChannels) this.ChangeVideoZoomStatus(this.videoZoomStatus);
  }

  private ChangeVideoZoomStatus(channel: number): void {
    this.videoZoomStatus = channel;
    SetOn(this.button, channel === Channel.Close);
    this.button.classList.toggle('auto', channel === Channel.Auto);
    PostToTop('ChangeChannel', { gameID: gData.myGameID, channel });
  }
}
