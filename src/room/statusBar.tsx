/*
 * Shows one text at a time in a box over the video and clears it again. Layouts without a status
 * bar never get the box into the page, yet callers may still show and hide notices. Each `Reset`
 * clears the notice.
 */
import { SetText } from '../common/Text';
import type { TextID } from '../texts/texts';
import { Layout } from './layouts';
import { SetOn } from './marks';
import type { RoomModule } from './RoomModule';
import { slots } from './slots';
import { Timer } from './Timer';

const SHOW_TIME = 3000;

/** Short notices over the video. */
class StatusBar implements RoomModule {
  private readonly element = <div id="status_box" class="status_box" role="status" />;
  private readonly timer = new Timer();

  Init(): void {
    if (Layout().bStatusBar) slots.scene.append(this.element);
  }

  Reset(): void {
    this.HideStatusBar();
  }

  ShowStatusBar(id: TextID): void {
    SetText(this.element, id);
    SetOn(this.element, true);
    // With a standing status the notice stays until something hides it; otherwise it goes after
    // 3000 ms.
    if (!Layout().bStandingStatus) this.timer.Start(() => this.HideStatusBar(), SHOW_TIME);
  }

  HideStatusBar(): void {
    this.timer.Stop();
    SetOn(this.element, false);
    SetText(this.element, undefined);
  }
}

export const statusBar = new StatusBar();
