/*
 * Shows a round's cards or dice in a box that opens by the definition's own rule or, without one,
 * when the table is dealt or has cards. An open box redraws only for a new round object, which the
 * table makes at each change.
 */
import { HasCards, type Outcome, type ShownRound } from '../CellDefinition';
import type { LiveTable } from '../LiveTable';
import type { Readout } from './figures';

/** The round's cards or dice, over the roads. Its contents are built when it first opens. */
export function CardBox(cellID: string, table: LiveTable, bBanner: boolean): Readout & { bBehind: boolean } {
  const element = <div id={`${cellID}_opencard`} class="multi-card-box" hidden />;
  let outcome: Outcome | undefined;
  let drawn: ShownRound | undefined;
  return {
    element,
    bBehind: false,
    Draw() {
      const { shown, definition } = table;
      const bOpen = definition.Opens?.(shown) ?? (table.bDealt || HasCards(shown));
      element.toggleAttribute('hidden', !bOpen);
      this.bBehind = false;
      if (!bOpen || shown === drawn) return;
      if (!outcome) {
        outcome = definition.Outcome(cellID, { bBanner });
        element.append(outcome.element);
      }
      outcome.Draw(shown);
      this.bBehind = outcome.bBehind ?? false;
      // An outcome that is behind does not count as drawn, so the next Draw repeats the same
      // round.
      drawn = this.bBehind ? undefined : shown;
    },
  };
}
