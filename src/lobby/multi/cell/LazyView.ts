import type { GroupRecord } from '../../../protocol/records';
import { viewport, type Watched } from '../../../ui/viewport';
import type { LiveTable, TableView } from '../LiveTable';

export type Step = () => void;

export interface Face {
  readonly element: HTMLElement;
  /** The steps that put it together, where that is too much for one frame. */
  readonly parts?: readonly Step[];
  /** All but the roads. It touches only what has changed. */
  Draw(group: GroupRecord): void;
  /** `Draw` has more to do in the next frame. */
  readonly bBehind?: boolean;
  HasCurrentRoads(group: GroupRecord): boolean;
  /** Takes the table's road record, and gives the steps that draw it. */
  SetHistory(group: GroupRecord): Step[];
}

/** A table's box on the page. It is empty until it first comes into view, and is drawn only while it is in view. */
export abstract class LazyView<Contents extends Face = Face> implements TableView, Watched {
  protected face?: Contents;
  private faceSteps: Step[] = [];
  private roadSteps: Step[] = [];

  constructor(
    readonly table: LiveTable,
    readonly element: HTMLElement,
  ) {
    table.views.add(this);
    viewport.Watch(this);
  }

  get bReturnsInTurn(): boolean {
    return this.face !== undefined;
  }

  protected abstract Build(): Contents;

  Refresh(): void {
    const { group } = this.table;
    if (!group || !viewport.Shows(this)) return;
    this.face?.Draw(group);
    if (!this.face?.HasCurrentRoads(group) || this.roadSteps.length > 0 || this.face.bBehind) viewport.Queue(this);
  }

  /** First the face and its parts, then the roads' paper, then each road. */
  DrawStep(): void {
    const { group } = this.table;
    if (!group) return;
    if (!this.face) {
      this.face = this.Build();
      this.faceSteps = [...(this.face.parts ?? [])];
      this.element.append(this.face.element);
    } else if (this.faceSteps.length > 0) this.faceSteps.shift()?.();
    else if (this.face.HasCurrentRoads(group)) this.roadSteps.shift()?.();
    else this.roadSteps = this.face.SetHistory(group);
    this.Refresh();
  }

  Remove(): void {
    this.table.views.delete(this);
    viewport.Forget(this);
    this.element.remove();
  }
}
