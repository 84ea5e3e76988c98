import { ChipRail } from '../../ui/ChipRail';

/** The chip that a quick bet lays: the room's, unless the drawer hides the room's chips and one of its own is picked. */
export class QuickChip {
  private picked?: number;
  readonly rail = new ChipRail({
    class: 'switcher-chips',
    choice: {
      Selected: () => this.selectChipsNum,
      Select: (value) => {
        this.picked = value;
      },
    },
  });

  constructor(private readonly RoomChip: () => number) {}

  get selectChipsNum(): number {
    return this.picked ?? this.RoomChip();
  }

  FollowRoom(): void {
    this.picked = undefined;
    this.rail.SetChipsBox();
  }
}
