import type { GroupRecord } from '../../protocol/records';
import type { SteppedBoard } from '../../roads/SteppedBoard';
import { gData } from '../../store/gData';
import { viewport, type Watched } from '../../ui/viewport';
import { ownRoad } from './ownRoad';
import { IsHere } from './tables';

export interface Face {
  readonly roads: SteppedBoard;
  /** All but the roads. It touches only what has changed. */
  Draw(group: GroupRecord): void;
  /** Its card has left the list. */
  Remove?(): void;
}

/** One table's card. It is an empty box until it first comes into view, and is drawn only while it is in view. */
export class Card implements Watched {
  private face?: Face;
  private readonly table: Pick<GroupRecord, 'gameID' | 'groupID' | 'groupType'>;

  constructor(
    readonly element: HTMLElement,
    { gameID, groupID, groupType }: GroupRecord,
    private readonly Build: (group: GroupRecord) => Face,
  ) {
    this.table = { gameID, groupID, groupType };
    viewport.Watch(this);
  }

  /** Its table, unless that has left the store or become another type of table. */
  get group(): GroupRecord | undefined {
    return gData.GetSameGroup(this.table);
  }

  Refresh(): void {
    const { group } = this;
    if (!group) return;
    this.element.classList.toggle('here', IsHere(group));
    if (!viewport.Shows(this)) return;
    const seen = ownRoad.Seen(group);
    this.face?.Draw(seen);
    if (!this.face?.roads.IsCurrent(seen)) viewport.Queue(this);
  }

  DrawStep(): void {
    const { group } = this;
    if (!group) return;
    const seen = ownRoad.Seen(group);
    if (this.face) this.face.roads.DrawStep(seen);
    else {
      this.face = this.Build(group);
      this.face.Draw(seen);
    }
    if (!this.face.roads.IsCurrent(seen)) viewport.Queue(this);
  }

  Remove(): void {
    this.face?.Remove?.();
    viewport.Forget(this);
    this.element.remove();
  }
}
