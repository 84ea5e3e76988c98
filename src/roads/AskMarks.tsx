import { Counter } from '../games/roadData';
import type { HistoryData } from '../protocol/serverMessage';
import { AskKey, DerivedLook, type RoadFamily, type Side } from './families';
import { Mark } from './marks';

/** For an ask button: the marks that a side's win would add to the three derived roads. Each is 1em. */
export class AskMarks {
  private readonly cells = (['eye', 'small', 'cockroach'] as const).map((kind) => ({ kind, cell: <i /> }));
  readonly element = <span class="ask-marks">{this.cells.map(({ cell }) => cell)}</span>;

  constructor(
    private readonly family: RoadFamily,
    private readonly side: Side,
  ) {}

  Draw(history: HistoryData | undefined): void {
    for (const { kind, cell } of this.cells) {
      Mark(cell, DerivedLook(kind, Counter(history, AskKey(this.family, this.side, kind))));
    }
  }
}
