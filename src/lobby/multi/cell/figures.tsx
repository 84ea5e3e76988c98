// The small read-outs of cells and pick items. Each is drawn from the table's record alone.

import { Icon } from '../../../art/Icon';
import { FormatFloat, format } from '../../../common/format';
import { SetText, Text } from '../../../common/Text';
import type { GroupRecord } from '../../../protocol/records';
import { Count, type Figure, Figures, Write } from '../../../roads/Figures';
import type { TextID } from '../../../texts/texts';
import { BettorsOn, WHOLE_TABLE } from '../../../ui/BetTotals';
import { GoodRoadOf } from '../../choices';
import type { LiveTable } from '../LiveTable';

export interface Readout {
  readonly element: HTMLElement;
  Draw(group: GroupRecord): void;
}

export const Rounds = (label: TextID): Figure => ({ name: 'totalRound', label, Value: Count('totalCount') });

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
    Draw: (group) => Write(count, BettorsOn(group, WHOLE_TABLE)),
  };
}

export function GoodRoadBadge(id: string): Readout {
  const element = <span id={`${id}_goodroadType`} class="tag multi-good-road" />;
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
  const rows = definition.counters.map(({ area, ...figure }) => ({
    areaID: area === undefined ? undefined : game.betAreaStrToInt[area],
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
      for (const { areaID, wins, money, people } of rows) {
        wins.Draw(group);
        if (areaID === undefined) continue;
        Write(money, format(FormatFloat(group.dtNowBet[areaID]?.value ?? 0, 2)));
        Write(people, BettorsOn(group, areaID));
      }
    },
  };
}
