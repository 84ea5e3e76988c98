import { PostToTop } from '../../common/frames';
import { Effect, PlaySound } from '../../common/sounds';
import { main } from '../../frame/main';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { Layout } from '../layouts';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { slots } from '../slots';
import { MarkOpen } from './toolButtons';

const PANEL = 'changeTable';

/** The button of the top window's table switcher, which takes its turn with the room's own side panels. */
class ChangeTable implements RoomModule {
  private readonly openFrame = (
    <IconButton
      id="change_game_btn"
      class="glass"
      icon="tables"
      name="room_change_table"
      onClick={() => this.Press()}
    />
  );
  private switchTimeoutID = -1;

  readonly frameMessages: RoomModule['frameMessages'] = {
    OpenChangeTable: () => {
      if (sidePanels.IsOpen(PANEL)) return;
      sidePanels.Open(PANEL);
      clearTimeout(this.switchTimeoutID);
    },
    CloseChangeTable: () => {
      if (!sidePanels.IsOpen(PANEL)) return;
      sidePanels.Close(PANEL);
      // The top window has closed it already.
      clearTimeout(this.switchTimeoutID);
    },
  };

  Init(): void {
    slots.sideTabs.append(this.openFrame);
    sidePanels.Add(PANEL, (bOpen) => this.SetOpen(bOpen));
  }

  /** Where the switcher fills the side column, it comes back with every table. */
  Reset(): void {
    if (sidePanels.IsOpen(PANEL)) this.SetOpen(true);
  }

  private Press(): void {
    if (!sidePanels.IsOpen(PANEL)) sidePanels.Open(PANEL);
    else if (Layout().bSwitcherToggles) sidePanels.Close(PANEL);
    else this.SetOpen(true);
  }

  /** Of the several calls that one action can cause, only the last reaches the top window. */
  private SetOpen(bOpen: boolean): void {
    MarkOpen(this.openFrame, bOpen);
    clearTimeout(this.switchTimeoutID);
    this.switchTimeoutID = window.setTimeout(() => {
      if (!main.showNow) return;
      PlaySound(bOpen ? Effect.Open : Effect.Close);
      PostToTop('ChangeTableAction', { action: bOpen ? 'Open' : 'Close', gameID: gData.myGameID });
    });
  }
}

export const ui_changeTable = new ChangeTable();
