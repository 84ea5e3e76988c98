/*
 * Builds a table's box for the pick list and keeps it in step with the table's record and the
 * slots. The constructor makes the empty outer box; `LazyView` calls `Build` once the box comes
 * into view, then uses the returned face's `Draw`, `HasCurrentRoads` and `SetHistory` as the table
 * changes. The read-outs draw from the record, while the slot number comes from `slots`, so a
 * change of slot shows at the next `Draw`.
 */
import { Text } from '../../../common/Text';
import type { HistoryData } from '../../../protocol/serverMessage';
import { StepsOf } from '../../../roads/Board';
import { Write } from '../../../roads/Figures';
import { StageBadge } from '../../../ui/StageBadge';
import { TableName } from '../../../ui/tableNames';
import { Choice, MarkChosen } from '../../screen/Choice';
import type { LiveTable } from '../LiveTable';
import { type Slots, slotNumbers } from '../page/Slots';
import { Bettors, Counters, GoodRoadBadge, Rounds } from './figures';
import { type Face, LazyView } from './LazyView';

/** A table in the pick list, with a button for each slot that it can be put in. */
export class PickItem extends LazyView {
  constructor(
    table: LiveTable,
    private readonly slots: Slots,
  ) {
    const classes = ['gameroom-box', 'multi-pick', table.definition.gameClass];
    super(table, <section id={table.ID('groupMultiple')} class={classes} />);
  }

  protected Build(): Face {
    const { table, slots, element } = this;
    const { id } = element;
    const stage = new StageBadge(id);
    const bettors = Bettors(id);
    const badge = table.definition.bGoodRoads ? GoodRoadBadge(id) : undefined;
    const { pickCounters } = table.definition;
    const counts = pickCounters ? [Rounds(id, table.definition), Counters(id, pickCounters)] : [];
    const board = table.definition.roads.Board('pick');
    const nowTableNum = <b id={`${id}_nowTableNum`} />;
    const buttons = slotNumbers.map((number) => (
      <Choice class="addtable_num" onClick={() => slots.CreateGameTable(number, table)}>
        <Text id="multi_slot" class="sr" /> {number}
      </Choice>
    ));
    const face = (
      <div class="multi-face">
        <header>
          <TableName id={`${id}_room-name`} text={table.text} number={table.number} />
          {bettors.element}
          {stage.element}
        </header>
        {stage.timeBar}
        <div class="multi-stage">
          <div class="multi-paper">{board.element}</div>
        </div>
        {pickCounters && <div class="multi-counts">{counts.map((count) => count.element)}</div>}
        <div class="multi-marks">
          {badge?.element}
          <span class="tag multi-here">
            <Text id="multi_slot" /> {nowTableNum}
          </span>
        </div>
        <footer>{buttons}</footer>
      </div>
    );

    let history: HistoryData | undefined;
    return {
      element: face,
      Draw(group) {
        for (const readout of [stage, bettors, badge, ...counts]) readout?.Draw(group);
        const number = slots.NumberOf(table);
        element.classList.toggle('addnowtable', number > 0);
        // `number` is 0 for a table in no slot: the label goes blank, and index -1 finds no button
        // to mark. In slot 3 the label reads 3 and the button at index 2 is marked, which relies
        // on `slotNumbers` counting up from 1.
        Write(nowTableNum, number || '');
        MarkChosen(buttons, buttons[number - 1]);
      },
      // Compares by identity, so changed roads are noticed if they come as a new object.
      HasCurrentRoads: ({ historyData }) => historyData === history,
      SetHistory({ historyData }) {
        // Stored before the steps are returned. Otherwise `HasCurrentRoads` would stay false, and
        // the next `DrawStep` would ask for the steps again instead of running them.
        history = historyData;
        return StepsOf(board, history);
      },
    };
  }
}
