/*
 * Gives a cell its cancel, repeat and confirm buttons, which act on the table's book. A press is
 * queued behind the chip taps instead of running at once, and a refused repeat or confirm is told
 * to the player through TellCellRefusal. Draw then sets which buttons can be pressed from the
 * state of the book.
 */
import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { IconButton } from '../../../ui/IconButton';
import type { LiveTable } from '../LiveTable';
import { QueueTap, TellCellRefusal } from './BetZones';

/** Cancel, repeat and confirm. */
export class CellButtons {
  readonly element: HTMLElement;
  private readonly cancel: HTMLElement;
  private readonly repeat?: HTMLElement;
  private readonly confirm: HTMLElement;

  constructor(
    private readonly table: LiveTable,
    id: string,
    bRepeat: boolean,
  ) {
    const { book } = table;
    // Behind the taps that are still queued, so that a quick Confirm takes them along.
    const Queued = (Step: () => void) => () => QueueTap(this.element, Step);
    // The queue needs `this.element`, which is set last in the constructor; that works because it
    // is read only at the press.
    const Cancel = Queued(() => book.SetComfirmChips());
    const BtnRepeatClick = WithSound(
      Effect.BetButton,
      Queued(() => TellCellRefusal(table, book.Repeat())),
    );
    const BtnSubmitClick = WithSound(
      Effect.BetButton,
      Queued(() => TellCellRefusal(table, book.Submit())),
    );
    this.cancel = <IconButton id={`${id}_cancel`} icon="close" name={6600} onClick={Cancel} />;
    if (bRepeat) {
      this.repeat = <IconButton id={`${id}_repeat`} icon="repeat" name="multi_repeat" onClick={BtnRepeatClick} />;
    }
    this.confirm = (
      <button type="button" id={`${id}_confirm`} class="btn" onClick={BtnSubmitClick}>
        <Text id={6599} />
      </button>
    );
    this.element = <div class="jueding-box">{[this.cancel, this.repeat, this.confirm]}</div>;
  }

  Draw(): void {
    // With no chips pending, cancel and confirm are both disabled; repeat goes by its own
    // condition and may be absent.
    const { bPending, bRepeatable } = this.table.book;
    this.cancel.toggleAttribute('disabled', !bPending);
    this.repeat?.toggleAttribute('disabled', !bRepeatable);
    this.confirm.toggleAttribute('disabled', !bPending);
    this.confirm.classList.toggle('go', bPending);
  }
}
