import type { ClassValue } from '../common/jsx';
import { ReplaceInBatches } from './batches';
import { type Grid, type HistoryItemRenderer, historyController } from './historyController';

export interface RoadShape {
  columns: number;
  /** 6 unless given. */
  rows?: number;
  /** Small marks, four to a square of the paper. */
  bFine?: boolean;
  id?: string;
  class?: ClassValue;
}

interface RoadOptions<Code> extends RoadShape {
  Render: HistoryItemRenderer<Code>;
  Folded?: Grid<Code>['Folded'];
}

export type Codes<Code> = readonly Code[] | readonly (readonly Code[])[];
type DrawOptions<Code> = Partial<Pick<Grid<Code>, 'Render' | 'bAsk'>>;

export const IsStreaks = <Code,>(codes: Codes<Code>): codes is readonly (readonly Code[])[] => Array.isArray(codes[0]);

export const RoadBox = ({ columns, rows = 6, bFine, id, class: extra }: RoadShape, paper: HTMLElement): HTMLElement => (
  <div id={id} class={['road', bFine && 'fine', extra]} style={{ '--columns': columns, '--rows': rows }}>
    {paper}
  </div>
);

/**
 * A road on squared paper. Give `element` a width, a height or both: the paper fills the box, and
 * the cells take the largest size that fits. Inside a cell, 1em is the cell's size.
 */
export class Road<Code extends number | string = number> {
  readonly element: HTMLElement;
  private readonly paper = <div class="road-paper" />;
  private readonly grid: Grid<Code>;

  constructor(options: RoadOptions<Code>) {
    const { columns, rows = 6, Render, Folded } = options;
    this.grid = { columns, rows, Render, Folded };
    this.element = RoadBox(options, this.paper);
  }

  /** Replaces what is shown by a flat list of codes or by a list of streaks, oldest first. */
  Draw(codes: Codes<Code>, options?: DrawOptions<Code>): void {
    const grid = { ...this.grid, ...options };
    this.paper.replaceChildren(
      IsStreaks(codes)
        ? historyController.GetHistoryFragment2(codes, grid)
        : historyController.GetHistoryFragment1(codes, grid),
    );
  }

  /** `Draw` of a flat list, a few cells a step. */
  Steps(codes: readonly Code[]): (() => void)[] {
    const { grid } = this;
    return ReplaceInBatches(this.paper, grid.columns * grid.rows, () => [
      ...historyController.GetHistoryFragment1(codes, grid).children,
    ]);
  }
}
