import type { GroupRecord } from '../../../protocol/records';
import { viewport, type Watched } from '../../../ui/viewport';
import type { LiveTable, TableView } from '../LiveTable';

export type Step = () => void;

export interface Face {
  /** All but the roads. It touches only what has changed. */
  Draw(group: GroupRecord): void;
  HasCurrentRoads(group: GroupRecord): boolean;
  /** Takes the table's road record, and gives the steps that draw it. */
  SetHistory(group: GroupRecord): Step[];
}

/** A table's box on the page. It is empty until it first comes into view, and is drawn only while it is in view. */
export abstract class LazyView<Contents extends Face = Face> implements TableView, Watched {
  protected face?: Contents;
  private roadSteps: Step[] = [];

  constructor(
    readonly table: LiveTable,
    readonly element: HTMLElement,
  ) {
    table.views.add(this);
    viewport.Watch(this);
  }

  get bHeavy(): boolean {
    return !this.face;
  }

  protected abstract Build(): Contents;

  Refresh(): void {
    const { group } = this.table;
    if (!group || !viewport.Shows(this)) return;
    this.face?.Draw(group);
    if (!this.face?.HasCurrentRoads(group) || this.roadSteps.length > 0) viewport.Queue(this);
  }

  /** First the face, then the roads' paper, then each road. */
  DrawStep(): void {
    const { group } = this.table;
    if (!group) return;
    if (!this.face) {
      this.face = this.Build();
      this.Refresh();
      return;
    }
    if (this.face.HasCurrentRoads(group)) this.roadSteps.shift()?.();
    else this.roadSteps = this.face.SetHistory(group);
    if (this.roadSteps.length > 0) viewport.Queue(this);
  }

  Remove(): void {
    this.table.views.delete(this);
    viewport.Forget(this);
    this.element.remove();
  }
}
