import { GetGeometry } from '../../common/appearance';
import type { Child } from '../../common/jsx';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { AfterVideo } from '../../frame/delays';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers, ServerMessage } from '../../protocol/serverMessage';
import type { Board } from '../../roads/Board';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { IsJoinedTable } from '../Dispatcher';
import { IsOn, SetOn, SetPressed } from '../marks';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { slots } from '../slots';
import { TabbedViews, type View } from './TabbedViews';

/** Each is built anew for the present layout. */
interface RoadOptions {
  /** The last few results, newest first: all that a phone has room for beside the board. */
  Latest(): Board;
  /** The roads: under the board on a desktop, the panel's first view on a phone. */
  Roads(): Board;
  /** The panel's further views. */
  Views(): View[];
}

/** The past results of a game with a large board: a strip that is always in sight, and a panel of views. */
export class RoadPanel implements RoomModule {
  private boards: Board[] = [];
  private panel?: HTMLElement;
  private readonly button = (
    <IconButton
      id="cardroad_btn"
      icon="road"
      name="room_statistics"
      onClick={WithSound(Effect.Button, () => this.SetHistoryDisplay(this.panel !== undefined && IsOn(this.panel)))}
    />
  );

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: ({ gameStage }) => gameStage === Stage.Dealing && this.SetHistoryDisplay(true),
  };

  readonly frameMessages: Handlers<ToFrame> = {
    SetShowType: ({ type }) => this.SetHistoryDisplay(type !== 'cardroad_box'),
  };

  constructor(private readonly options: RoadOptions) {}

  Init(): void {
    const { Latest, Roads, Views } = this.options;
    const bDesktop = GetGeometry() === 'desktop';
    const strip = bDesktop ? Roads() : Latest();
    const views = bDesktop
      ? Views()
      : [{ id: 'statistical_data_btn', title: 'room_roads' as const, board: Roads() }, ...Views()];
    this.boards = [strip, ...views.map((view) => view.board)];
    this.panel = views.length > 0 ? this.Panel(TabbedViews(views)) : undefined;
    slots.roads.prepend(
      <div class="road-strip">
        {strip.element}
        {this.panel && this.button}
      </div>,
    );
    if (this.panel) slots.overlay.prepend(this.panel);
  }

  Reset(): void {
    this.SetHistoryDisplay(true);
    this.SetHistoryData();
  }

  SetDataFromServer({ protocol, data }: ServerMessage): void {
    // The roads outlive their round, so this waits for the video alone.
    if (protocol === Protocol.RoadHistory && IsJoinedTable(data)) AfterVideo(() => this.SetHistoryData());
  }

  SetHistoryData(): void {
    const history = gData.GetJoinedGroup()?.historyData;
    for (const board of this.boards) board.Draw(history);
  }

  SetHistoryDisplay(bClose: boolean): void {
    if (this.panel) SetOn(this.panel, !bClose);
    SetPressed(this.button, !bClose);
    if (!bClose) sidePanels.Close('goodroad');
  }

  private Panel(views: Child): HTMLElement {
    return (
      <section id="totale_cardrooad_box" class="room-panel">
        <Text id="room_statistics" class="sr" />
        {views}
        <IconButton
          id="cardroad_close_btn"
          icon="close"
          name="close"
          onClick={WithSound(Effect.Close, () => this.SetHistoryDisplay(true))}
        />
      </section>
    );
  }
}
