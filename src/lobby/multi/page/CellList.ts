import { GetSortItem, type Rule } from '../../../ui/sortRules';
import { Rearrange } from '../../../ui/tapShield';
import { choices } from '../../choices';
import type { LazyView } from '../cell/LazyView';
import type { LiveTable } from '../LiveTable';

/** A scrolling list with one view for each table: the cells of three forms, and the pick items of the fourth. */
export class CellList {
  /** In the order on show. */
  private views = new Map<LiveTable, LazyView>();
  /** The player has chosen the order. */
  private bSorted = false;

  constructor(
    readonly element: HTMLElement,
    private readonly View: (table: LiveTable) => LazyView,
  ) {}

  get tables(): LiveTable[] {
    return [...this.views.keys()];
  }

  /** Lists just these tables. A table that stays keeps its view, and in a sorted list its place. */
  SetGroupList(tables: readonly LiveTable[]): void {
    const staying = this.bSorted ? this.tables.filter((table) => tables.includes(table)) : [];
    Rearrange(this.element, () => this.Arrange([...new Set([...staying, ...tables])]));
  }

  SortTableFunc(rule: Rule, bChosen: boolean): void {
    const items = this.tables.flatMap((table) =>
      table.group ? { table, ...GetSortItem(table.group, choices.setGoodroadType) } : [],
    );
    this.bSorted = bChosen;
    Rearrange(this.element, () => this.Arrange(items.sort(rule).map(({ table }) => table)));
    this.element.scrollTop = 0;
  }

  /** Only the display order of a view changes: moving its element would reload a video inside it. */
  private Arrange(tables: readonly LiveTable[]): void {
    const views = new Map(tables.map((table) => [table, this.views.get(table) ?? this.View(table)]));
    for (const [table, view] of this.views) if (!views.has(table)) view.Remove();
    this.views = views;
    let previous: HTMLElement | undefined;
    for (const [place, { element }] of [...views.values()].entries()) {
      element.style.order = String(place);
      if (!element.parentElement)
        this.element.insertBefore(element, previous ? previous.nextSibling : this.element.firstChild);
      previous = element;
    }
  }
}
