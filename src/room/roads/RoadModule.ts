import { AfterVideo } from '../../frame/delays';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Protocol } from '../../protocol/protocol';
import type { HistoryData, ServerMessage } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { IsJoinedTable } from '../Dispatcher';
import type { RoomModule } from '../RoomModule';
import { ZoomBox } from './ZoomBox';

/** Keeps a room's roads in step with its video. */
export abstract class RoadModule implements RoomModule {
  /** What is on show; the store's may be ahead of the video. */
  protected history?: HistoryData;
  protected readonly zoom = new ZoomBox(() => this.history);

  // Waking the page drops the delayed displays, and the roads must not stay a round behind.
  readonly frameMessages: Handlers<ToFrame> = { WindowResume: () => this.SetHistoryData() };

  Reset(): void {
    this.zoom.Close();
    this.SetHistoryData();
  }

  SetDataFromServer({ protocol, data }: ServerMessage): void {
    // The roads outlive their round, so this waits for the video alone.
    if (protocol === Protocol.RoadHistory && IsJoinedTable(data)) AfterVideo(() => this.SetHistoryData());
  }

  SetHistoryData(): void {
    this.history = gData.GetJoinedGroup()?.historyData;
    this.Draw();
  }

  protected abstract Draw(): void;
}
