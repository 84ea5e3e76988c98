/*
 * Builds baccarat's rows for the information panel: the table's bets, how they divide over the
 * main areas, the room left on each side, and the shoe's Big and Small counts. Each figure is
 * registered with `totals` as a function of the group, so it is worked out again from the group
 * passed in and nothing is stored here.
 */
import { format } from '../../common/format';
import { Exact } from '../../common/money';
import { Text } from '../../common/Text';
import { baccarat } from '../../games/baccarat';
import { Counter } from '../../games/roadData';
import type { GroupRecord } from '../../protocol/records';
import { AmountOn, BettorsOn, type TableTotals, WHOLE_TABLE } from '../../room/bet/TableTotals';
import { InfoRow } from '../../room/info/InfoPanel';
import type { TextID } from '../../texts/texts';
import { IDsOf, mainAreas, ToneOf } from './areas';

const { Banker = 0, Player = 0 } = baccarat.betAreaStrToInt;

/** Bets on the two sides offset each other, so the table's limit holds for their difference. */
const Capacity = (group: GroupRecord, side: number, other: number) =>
  Exact(group.singleLimit - AmountOn(group, [side]) + AmountOn(group, [other]));

function ShareBar(totals: TableTotals) {
  // Each bar grows by its part of the main bets: 300, 100 and 100 give 0.6, 0.2 and 0.2. Before
  // the first bet each gets 1, which makes them equally wide and avoids dividing by zero.
  const bars = mainAreas.map((area) => {
    const bar = <i id={`betBar${area.name}`} class={ToneOf(area)} />;
    totals.Watch((group) => {
      // The total covers Player, Tie and Banker only, so that the parts add up to 1; side bets do
      // not count.
      const total = AmountOn(group, IDsOf(mainAreas));
      bar.style.flexGrow = String(total > 0 ? AmountOn(group, [area.id]) / total : 1);
    });
    return bar;
  });
  return <div class="share-bar">{bars}</div>;
}

/** Baccarat's part of the information panel. */
export function Details(totals: TableTotals): HTMLElement[] {
  // Arguments run own side first, then the opposite one. With a limit of 10,000, 6,000 on Banker
  // and 2,000 on Player, Banker has 6,000 left and Player 14,000.
  const Side = (title: TextID, name: string, side: number, other: number) => (
    <InfoRow title={title}>
      {totals.Figure((group) => format(Capacity(group, side, other), 2), `${name}-box-total`)}
      <span class="dim"> ({totals.Figure((group) => BettorsOn(group, side), `${name}-box-people`)})</span>
    </InfoRow>
  );
  const Count = (title: TextID, key: string, id: string) => (
    <InfoRow title={title}>{totals.Figure((group) => Counter(group.historyData, key), id)}</InfoRow>
  );
  return [
    <InfoRow title="room_table_bets">{totals.Crowd(WHOLE_TABLE, { name: 'Total', bShort: true })}</InfoRow>,
    ShareBar(totals),
    <h3>
      <Text id="bac_capacity" />
    </h3>,
    Side(24, 'zhuang', Banker, Player),
    Side(25, 'xian', Player, Banker),
    <h3>
      <Text id="bac_this_shoe" />
    </h3>,
    Count(270, 'bigCount', 'openBigCount'),
    Count(271, 'smallCount', 'openSmallCount'),
  ];
}
