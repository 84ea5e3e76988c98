/*
 * Keeps eight betting places that are built once, shows the first four or eight of them, and puts
 * tables' cells into them or takes them out. Fill finds free places for a list of tables and hands
 * each one to CreateGameTable, which empties whatever is in the way before it builds the cell. The
 * order of the slots array is the numbering, so lookups, moves to the top and renumbering all work
 * from it. A table that enters, leaves or may have a new number is told to refresh.
 */
import { Icon } from '../../../art/Icon';
import { Range } from '../../../common/numbers';
import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { Write } from '../../../roads/Figures';
import { IconButton } from '../../../ui/IconButton';
import { Rearrange, ShieldTaps } from '../../../ui/tapShield';
import { Choice } from '../../screen/Choice';
import { Cell } from '../cell/Cell';
import type { LiveTable } from '../LiveTable';

export const slotNumbers = Range(1, 8);

export type SlotCount = 4 | 8;

interface Slot {
  readonly element: HTMLElement;
  readonly number: HTMLElement;
  cell?: Cell;
}

/** The desktop's fixed betting places. A table is in one of them at most. */
export class Slots {
  fixedTableNum: SlotCount = 4;
  readonly element: HTMLElement;
  /** In the order on show. The elements never move, because that would reload a video inside them. */
  private slots: Slot[];

  constructor(
    OpenPickBox: () => void,
    private readonly OnFilled: (table: LiveTable) => void,
  ) {
    this.slots = slotNumbers.map(() => ({
      element: (
        <div class="pc_multi_bet_table_item">
          <Choice class="multi-empty" onClick={OpenPickBox}>
            <Icon name="plus" />
            <Text id={6611} />
          </Choice>
        </div>
      ),
      number: <b class="tableIndex" />,
    }));
    this.element = (
      <div id="pc_multi_bet_tablebox" class="multi-slots">
        {this.slots.map((slot) => slot.element)}
      </div>
    );
    this.Renumber();
  }

  /** From 1; 0 for a table in no slot. */
  NumberOf(table: LiveTable): number {
    return this.slots.findIndex((slot) => slot.cell?.table === table) + 1;
  }

  CreateGameTable(number: number, table: LiveTable): void {
    const slot = this.slots[number - 1];
    // A number outside 1 to 8 is ignored, and a table that is already in this slot keeps its cell.
    if (!slot || slot.cell?.table === table) return;
    // For a table in no slot the index is -1, which yields undefined, and Empty accepts that. A
    // table that goes from slot 3 to slot 1 leaves 3 first, so it never has two cells.
    this.Empty(this.slots[this.NumberOf(table) - 1]);
    this.Empty(slot);
    // The handler holds the slot and not its number, because the number changes with each move to
    // the top.
    const MoveToTop = WithSound(Effect.Button, () => this.MoveToTop(slot));
    const setToTop = (
      <IconButton
        id={`${table.ID('multipleTable')}_setToTop`}
        class="pc_table_top_btn"
        icon="up"
        name={679}
        onClick={MoveToTop}
      />
    );
    slot.cell = new Cell(table, {
      form: 'slots',
      RoadView: () => (this.fixedTableNum === 8 ? 'eight' : 'four'),
      marks: { number: slot.number, setToTop },
    });
    slot.element.prepend(slot.cell.element);
    ShieldTaps(slot.element);
    // The refresh comes after slot.cell is set, so that NumberOf already finds the table in its
    // new place.
    table.Refresh();
    this.OnFilled(table);
  }

  /** Gives the empty slots, lowest first, to those of `tables` that have none. */
  Fill(tables: readonly LiveTable[]): void {
    for (const table of tables) {
      const number = this.slots.findIndex((slot) => !slot.cell) + 1;
      // The number is 0 when all eight are taken. With four on show and 1 to 4 taken it is 5, a
      // hidden slot, so filling stops there too.
      if (number === 0 || number > this.fixedTableNum) return;
      if (!this.NumberOf(table)) this.CreateGameTable(number, table);
    }
  }

  /** Empties them all. */
  SetCount(count: SlotCount): void {
    // Emptying comes first, so that going from 8 to 4 leaves no table in a slot that is then
    // hidden.
    this.Clear();
    this.fixedTableNum = count;
    this.Renumber();
  }

  Clear(): void {
    for (const slot of this.slots) this.Empty(slot);
  }

  private Empty(slot: Slot | undefined): void {
    const cell = slot?.cell;
    if (!cell) return;
    // The slot lets go of the cell before the table refreshes, so NumberOf gives 0 by then.
    slot.cell = undefined;
    cell.Remove();
    cell.table.Refresh();
  }

  private MoveToTop(slot: Slot): void {
    // The others keep their order: moving C up in A, B, C, D gives C, A, B, D.
    this.slots = [slot, ...this.slots.filter((other) => other !== slot)];
    Rearrange(this.element, () => this.Renumber());
  }

  private Renumber(): void {
    for (const [index, { element, number, cell }] of this.slots.entries()) {
      element.style.order = String(index);
      element.dataset.slot = String(index + 1);
      element.hidden = index >= this.fixedTableNum;
      Write(number, index + 1);
      cell?.table.Refresh();
    }
  }
}
