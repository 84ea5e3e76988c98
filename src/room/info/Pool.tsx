import type { Child } from '../../common/jsx';
import { Text } from '../../common/Text';
import type { BetArea } from '../../games/types';
import { WHOLE_TABLE } from '../../protocol/gameID';
import { AreaLabel } from '../../ui/AreaLabel';
import { AmountOn, type TableTotals } from '../bet/TableTotals';
import { InfoRow } from './InfoPanel';

/**
 * How the table's money is shared among some areas. `ToneOf` gives a class that sets `--tone`.
 * With `PartOf`, each bar stands for several areas.
 */
export function ShareBar<Area extends BetArea>(
  totals: TableTotals,
  areas: readonly Area[],
  ToneOf: (area: Area) => string,
  PartOf = (area: Area): number[] => [area.id],
): HTMLElement {
  const bars = areas.map((area) => {
    const bar = <i id={`betBar${area.name}`} class={ToneOf(area)} />;
    totals.Watch((group) => {
      const total = AmountOn(group, areas.flatMap(PartOf));
      bar.style.flexGrow = String(total > 0 ? AmountOn(group, PartOf(area)) / total : 1);
    });
    return bar;
  });
  return <div class="share-bar">{bars}</div>;
}

interface PoolOptions<Area> {
  areas: readonly Area[];
  /** In place of an area's name. */
  Label?(area: Area): HTMLElement;
  /** The areas that a row stands for, where they are several. */
  PartOf?(area: Area): number[];
  /** With a `ShareBar` the table's total is shown too. */
  bar?: HTMLElement | false;
}

/** What everybody has on some areas, for the information panel. */
export function Pool<Area extends BetArea>(
  totals: TableTotals,
  { areas, Label, PartOf, bar }: PoolOptions<Area>,
): Child {
  return [
    <h3>
      <Text id="room_table_bets" />
    </h3>,
    bar && [<InfoRow title="room_total">{totals.Crowd(WHOLE_TABLE, { name: 'Total', bShort: true })}</InfoRow>, bar],
    areas.map((area) => (
      <InfoRow title={Label?.(area) ?? <AreaLabel area={area} />}>
        {totals.Crowd(PartOf?.(area) ?? area.id, { name: `Pool${area.name}` })}
      </InfoRow>
    )),
  ];
}
