// The small read-outs of cells and pick items. Each is drawn from the table's record alone.

import { Icon } from '../../../art/Icon';
import { FormatFloat, format } from '../../../common/format';
import { Sum } from '../../../common/money';
import { SetText, Text } from '../../../common/Text';
import { Counter } from '../../../games/roadData';
import { AreasNamed, IDsOf } from '../../../games/types';
import { WHOLE_TABLE } from '../../../protocol/gameID';
import type { GroupRecord } from '../../../protocol/records';
import { type Figure, Figures, Write } from '../../../roads/Figures';
import { ShownBettors } from '../../../ui/bettors';
import { GoodRoadOf } from '../../choices';
import type { CellDefinition } from '../CellDefinition';
import type { LiveTable } from '../LiveTable';

/**
 * Pairs an element, made once, with the `Draw` that updates it in place, so that callers can loop
 * over different read-outs alike.
 */
export interface Readout {
  readonly element: HTMLElement;
  Draw(group: GroupRecord): void;
}

export function Rounds(id: string, { CountRounds }: CellDefinition): Readout {
  const count = <b id={`${id}_totalRound`} />;
  return {
    element: (
      <span class="figure multi-rounds">
        <Text id={6258} />
        {count}
      </span>
    ),
    // A game's own `CountRounds` goes before the record's `totalCount`. With `??` a count of 0 is
    // kept, and just null or undefined falls through.
    Draw: (group) => Write(count, CountRounds?.(group) ?? Counter(group.historyData, 'totalCount')),
  };
}

export function Payout(id: string, table: LiveTable): Readout {
  const element = <b id={`${id}_result`} class="multi-payout" role="status" />;
  return {
    element,
    // Takes no record: the win comes from what the table shows at the moment. Undefined hides the
    // figure, while 0 is a result and reads with a plus.
    Draw() {
      const { moneyWin } = table.shown;
      element.toggleAttribute('hidden', moneyWin === undefined);
      if (moneyWin !== undefined) WriteNet(element, moneyWin);
    },
  };
}

/**
 * The plus is added here and the minus is left to `format`. A net of 0 is not negative, so it gets
 * the plus and no red.
 */
export function WriteNet(element: HTMLElement, net: number): void {
  Write(element, (net < 0 ? '' : '+') + format(net, 2));
  element.classList.toggle('red', net < 0);
}

export function Counters(id: string, figures: readonly Figure[]): Readout {
  const { element, Draw } = Figures(figures, id);
  return { element, Draw: (group) => Draw(group.historyData) };
}

export function Bettors(id: string): Readout {
  const count = <span id={`${id}_totalBetPeople`} />;
  return {
    element: (
      <span class="multi-bettors">
        <Icon name="users" />
        <Text id="table_bettors" class="sr" />
        {count}
      </span>
    ),
    Draw: (group) => Write(count, ShownBettors(group, WHOLE_TABLE)),
  };
}

export function GoodRoadBadge(id: string): Readout {
  const element = <span id={`${id}_goodroadType`} class="tag multi-good-road ellipsis" />;
  return {
    element,
    Draw(group) {
      const text = GoodRoadOf(group);
      SetText(element, text);
      element.hidden = text === undefined;
    },
  };
}

/** A slot's statistics: each side's wins in the shoe, and what the table has staked on it in this round. */
export function SideTotals(id: string, { definition, game }: LiveTable): Readout {
  // `areas` goes before `area`, and a row with neither sums no areas. The rest of the entry is the
  // figure for the row's wins, so each row has a `Counters` of its own.
  const rows = (definition.sideTotals ?? definition.counters).map(({ area, areas, ...figure }) => ({
    areaIDs: IDsOf(AreasNamed(game, areas ?? (area ? [area] : []))),
    wins: Counters(id, [figure]),
    money: <span id={area && `${id}_moneyBox${area}`} />,
    people: <span id={area && `${id}_peopleBox${area}`} />,
  }));
  return {
    element: (
      <div class="multi-side-totals">
        <Text id="multi_wins" class="dim" />
        <Text id="table_bets" class="dim" />
        <Text id="table_bettors" class="dim" />
        {rows.map(({ wins, money, people }) => [wins.element, money, people])}
      </div>
    ),
    Draw(group) {
      for (const { areaIDs, wins, money, people } of rows) {
        wins.Draw(group);
        // A row without `area` has no ids on its cells, so they stay empty even if `areas` names
        // some.
        if (!money.id) continue;
        // Each stake goes through `FormatFloat` with two decimals before the sum, and an area
        // missing from `dtNowBet` adds 0. Stakes of 10.5 and 20 on two areas give 30.5 before the
        // last formatting.
        Write(money, format(Sum(areaIDs.map((areaID) => FormatFloat(group.dtNowBet[areaID]?.value ?? 0, 2)))));
        Write(people, ShownBettors(group, ...areaIDs));
      }
    },
  };
}
