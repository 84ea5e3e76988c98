import type { GroupRecord } from '../../../protocol/records';
import { viewport, type Watched } from '../../../ui/viewport';
import type { LiveTable, TableView } from '../LiveTable';

export interface Face {
  /** All but the roads. It touches only what has changed. */
  Draw(group: GroupRecord): void;
  HasCurrentRoads(group: GroupRecord): boolean;
  SetHistory(group: GroupRecord): void;
}

/** A table's box on the page. It is empty until it first comes into view, and is drawn only while it is in view. */
export abstract class LazyView<Contents extends Face = Face> implements TableView, Watched {
  protected face?: Contents;

  constructor(
    readonly table: LiveTable,
    readonly element: HTMLElement,
  ) {
    table.views.add(this);
    viewport.Watch(this);
  }

  protected abstract Build(): Contents;

  Refresh(): void {
    const { group } = this.table;
    if (!group || !viewport.Shows(this)) return;
    this.face?.Draw(group);
    if (!this.face?.HasCurrentRoads(group)) viewport.Queue(this);
  }

  /** Building is as costly as the roads, so it takes its turn with them. */
  DrawStep(): void {
    const { group } = this.table;
    if (!group) return;
    this.face ??= this.Build();
    this.face.Draw(group);
    this.face.SetHistory(group);
  }

  Remove(): void {
    this.table.views.delete(this);
    viewport.Forget(this);
    this.element.remove();
  }
}
