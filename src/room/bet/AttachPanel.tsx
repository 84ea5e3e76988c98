import type { Child } from '../../common/jsx';
import { Effect, PlaySound } from '../../common/sounds';
import type { TextID } from '../../texts/texts';
import { IconButton } from '../../ui/IconButton';
import { SetShown } from '../../ui/tapShield';
import { IsSideDocked, Layout } from '../layouts';
import { SetPressed } from '../marks';
import { PanelHead } from '../PanelHead';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { slots } from '../slots';

const NAME = 'attachBet';

/** The panel of extra bets, in the layouts that have one. */
export class AttachPanel implements RoomModule {
  private readonly button = (
    <IconButton
      id="bet_attach_btn"
      class="glass"
      icon="plus"
      name="room_side_bets"
      onClick={() => this.SwitchAttach(sidePanels.IsOpen(NAME) && !IsSideDocked())}
    />
  );

  /** `Content` builds the panel's areas for the present layout. Without `bSheet` only a side column has the panel. */
  constructor(
    private readonly Content: () => Child,
    private readonly options: { title: TextID; bSheet: boolean } = { title: 'room_side_bets', bSheet: true },
  ) {}

  Init(): void {
    const { attach } = Layout();
    const { title, bSheet } = this.options;
    if (attach === 'none' || (attach === 'sheet' && !bSheet)) return;
    const box = (
      <section id="bet_attach_box" class={['room-panel', attach]}>
        <PanelHead title={title} onClose={() => sidePanels.Close(NAME)} />
        <div class="attach-areas scroll">{this.Content()}</div>
      </section>
    );
    (attach === 'side' ? slots.side : slots.scene).append(box);
    slots.sideTabs.prepend(this.button);
    const SetOpen = (bOpen: boolean) => {
      SetShown(box, bOpen);
      SetPressed(this.button, bOpen);
    };
    sidePanels.Add(NAME, SetOpen, { bHome: true });
  }

  ResponsiveView(): void {
    // Without its column the panel would lie on the very buttons that confirm its bets.
    this.button.hidden = Layout().attach === 'side' && !IsSideDocked();
  }

  /** True closes the panel, false opens it. */
  SwitchAttach(bClose: boolean): void {
    PlaySound(bClose ? Effect.Close : Effect.Open);
    if (bClose) sidePanels.Close(NAME);
    else sidePanels.Open(NAME);
  }
}
