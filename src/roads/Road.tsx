import type { ClassValue } from '../common/jsx';
import { type Grid, type HistoryItemRenderer, historyController } from './historyController';

export interface RoadOptions<Code> {
  columns: number;
  /** 6 unless given. */
  rows?: number;
  Render: HistoryItemRenderer<Code>;
  Folded?: Grid<Code>['Folded'];
  /** Small marks, four to a square of the paper. */
  bFine?: boolean;
  id?: string;
  class?: ClassValue;
}

type Codes<Code> = readonly Code[] | readonly (readonly Code[])[];
type DrawOptions<Code> = Partial<Pick<Grid<Code>, 'Render' | 'bAsk'>>;

const IsStreaks = <Code,>(codes: Codes<Code>): codes is readonly (readonly Code[])[] => Array.isArray(codes[0]);

/**
 * A road on squared paper. Give `element` a width, a height or both: the paper fills the box, and
 * the cells take the largest size that fits. Inside a cell, 1em is the cell's size.
 */
export class Road<Code extends number | string = number> {
  readonly element: HTMLElement;
  private readonly paper = <div class="road-paper" />;
  private readonly grid: Grid<Code>;
  private Redraw?: () => void;

  constructor({ columns, rows = 6, Render, Folded, bFine, id, class: extra }: RoadOptions<Code>) {
    this.grid = { columns, rows, Render, Folded };
    this.element = (
      <div id={id} class={['road', bFine && 'fine', extra]} style={{ '--columns': columns, '--rows': rows }}>
        {this.paper}
      </div>
    );
  }

  /** Replaces what is shown by a flat list of codes or by a list of streaks, oldest first. */
  Draw(codes: Codes<Code>, options?: DrawOptions<Code>): void {
    const grid = { ...this.grid, ...options };
    this.paper.replaceChildren(
      IsStreaks(codes)
        ? historyController.GetHistoryFragment2(codes, grid)
        : historyController.GetHistoryFragment1(codes, grid),
    );
    this.Redraw = () => this.Draw(codes, options);
  }

  SetColumns(columns: number): void {
    if (columns === this.grid.columns) return;
    this.grid.columns = columns;
    this.element.style.setProperty('--columns', String(columns));
    this.Redraw?.();
  }
}
