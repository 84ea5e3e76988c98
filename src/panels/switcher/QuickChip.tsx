import { Chip } from '../../art/Chip';
import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';

/** Shows the room's chip, which a quick bet lays, where the drawer covers the room's own rail. */
export class QuickChip {
  readonly element = <p class="switcher-chip" />;

  constructor(readonly RoomChip: () => number) {}

  FollowRoom(): void {
    Fill(this.element, [<Text id="switcher_chip" class="dim" />, <Chip value={this.RoomChip()} />]);
  }
}
