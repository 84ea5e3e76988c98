import { format } from '../../../common/format';
import { Exact } from '../../../common/money';
import { Text } from '../../../common/Text';
import { AfterVideo } from '../../../frame/delays';
import type { BetArea } from '../../../games/types';
import type { RoundNumber } from '../../../protocol/records';
import { Write } from '../../../roads/Figures';
import { gData } from '../../../store/gData';
import { AreaLabel } from '../../../ui/AreaLabel';
import { TableName } from '../../../ui/tableNames';
import { WriteNet } from '../cell/figures';
import type { LiveTable } from '../LiveTable';

const MAX_ROWS = 200;

interface Row {
  element: HTMLElement;
  amount: HTMLElement;
  result: HTMLElement;
}

const RowID = (table: LiveTable, area: BetArea, { gameNo, gameNoRound }: RoundNumber) =>
  [table.ID('multipleBetInfo'), area.name, gameNo, gameNoRound].join('_');

/** The player's bets in the slots, newest first: a row for each table, area and round. */
export class BetsByTable {
  private readonly list = <ol id="betInfoContainer" class="scroll" />;
  /** Oldest first. */
  private readonly rows = new Map<string, Row>();

  readonly element = (
    <section class="multi-bets">
      <header>
        <Text id="multi_table" />
        <Text id="multi_bet" />
        <Text id="multi_net" />
      </header>
      {this.list}
      <Text id="multi_no_bets" class="multi-no-bets" />
    </section>
  );

  /** Takes a table's round from the store, where its messages were not heard. */
  CatchUp(table: LiveTable): void {
    this.SetBetInfo(table);
    this.SetResult(table);
  }

  /** Lists the bets that the server has recorded at a table, and not those that it has given back. */
  SetBetInfo(table: LiveTable): void {
    const { group } = table;
    if (!group) return;
    const stakes = gData.GetMyMember(group)?.dtAreaBetMoney;
    for (const area of table.game.areas) {
      const stake = stakes?.[area.id];
      const id = RowID(table, area, group);
      if (stake) Write((this.rows.get(id) ?? this.AddRow(id, table, area)).amount, format(stake));
      else if (stakes) this.Remove(id);
    }
  }

  /** Works the nets out at once: by the time the video shows the result, the store may hold the next round. */
  SetResult(table: LiveTable): void {
    const { group } = table;
    const member = gData.GetMyMember(group);
    if (!group || !member) return;
    const settled = table.game.areas.flatMap((area) => {
      const row = this.rows.get(RowID(table, area, group));
      const [stake, paid] = [member.dtAreaBetMoney[area.id], member.dtMoneyWin[area.id]];
      return row && stake && paid !== undefined ? { row, stake, net: Exact(paid - stake) } : [];
    });
    AfterVideo(() => {
      for (const { row, stake, net } of settled) {
        Write(row.amount, format(stake));
        WriteNet(row.result, net);
      }
    });
  }

  private AddRow(id: string, table: LiveTable, area: BetArea): Row {
    const text = table.definition.listTexts?.[area.name];
    const amount = <b id={`${id}_betAmount`} />;
    const result = <b id={`${id}_result`} class="multi-net" />;
    const element = (
      <li id={id} class="detail_content_list">
        <TableName text={table.text} number={table.number} />
        <p>
          {text === undefined ? <AreaLabel area={area} /> : <Text id={text} />}
          {amount}
        </p>
        {result}
      </li>
    );
    const row = { element, amount, result };
    this.list.prepend(element);
    this.rows.set(id, row);
    for (const oldID of [...this.rows.keys()].slice(0, -MAX_ROWS)) this.Remove(oldID);
    return row;
  }

  private Remove(id: string): void {
    this.rows.get(id)?.element.remove();
    this.rows.delete(id);
  }
}
