import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { main } from '../../../frame/main';
import { Stage } from '../../../protocol/gameID';
import type { GroupRecord } from '../../../protocol/records';
import { IconButton } from '../../../ui/IconButton';
import type { LiveTable } from '../LiveTable';
import { TellCellRefusal } from './BetZones';

/** Behind the taps that are still queued, so that a quick Confirm takes them along. */
const Queued = (step: () => void) => () => main.tick.priorityFunArr.push(step);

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
    const Cancel = Queued(() => book.SetComfirmChips());
    const BtnRepeatClick = WithSound(
      Effect.BetButton,
      Queued(() => TellCellRefusal(table, book.Repeat())),
    );
    const BtnSubmitClick = WithSound(
      Effect.BetButton,
      Queued(() => book.Submit()),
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

  Draw({ gameStage }: GroupRecord): void {
    const { bPending, bRepeatable, affirmative } = this.table.book;
    // Cancel also frees a table whose last bet was never answered.
    this.cancel.toggleAttribute('disabled', !bPending && affirmative);
    this.repeat?.toggleAttribute('disabled', !bRepeatable || gameStage !== Stage.Betting);
    this.confirm.toggleAttribute('disabled', !bPending);
    this.confirm.classList.toggle('go', bPending);
  }
}
