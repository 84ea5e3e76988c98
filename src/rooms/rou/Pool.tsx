/*
 * Builds the rows that show how much the whole table has staked, area by area, with a red and
 * black bar in the widest layout. The totals object supplies the amounts: Crowd gives a row its
 * content, and Watch registers the callback that resizes the bar.
 */
import { session } from '../../common/session';
import { Text } from '../../common/Text';
import { AreasNamed, IDsOf } from '../../games/types';
import { AmountOn, type TableTotals, WHOLE_TABLE } from '../../room/bet/TableTotals';
import { InfoRow } from '../../room/info/InfoPanel';
import { Rate } from './hitRates';
import { IsInside } from './tableGrid';
import type { Variant } from './variant';

function ColorBar({ game }: Variant, totals: TableTotals) {
  const sides = AreasNamed(game, ['Red', 'Black']);
  const bars = sides.map(({ id, name }) => {
    const bar = <i id={`betBar${name}`} class={name.toLowerCase()} />;
    totals.Watch((group) => {
      const both = AmountOn(group, IDsOf(sides));
      // With nothing on either colour both halves take 50%, which also avoids dividing by zero.
      // With 300 on red and 100 on black the widths are 75% and 25%.
      bar.style.width = `${both > 0 ? Rate(AmountOn(group, [id]), both) : 50}%`;
    });
    return bar;
  });
  return <div class="color-bar">{bars}</div>;
}

/** What everybody has on the even-money bets; the widest layout has all the outside bets and the table's total. */
export function Pool(variant: Variant, totals: TableTotals) {
  const bWhole = session.ui === 8 && !variant.bReverse;
  // The filter makes a new array, so sorting it leaves the order of the game's own areas alone.
  const areas = variant.game.areas
    .filter((area) => (bWhole ? !IsInside(area) : area.kind === 'evenMoney'))
    .sort((a, b) => a.ordinal - b.ordinal);
  return [
    <h3>
      <Text id="room_table_bets" />
    </h3>,
    bWhole && [
      <InfoRow title="rou_total">{totals.Crowd(WHOLE_TABLE, { name: 'Total', bShort: true })}</InfoRow>,
      ColorBar(variant, totals),
    ],
    areas.map(({ id, name, text }) => text && <InfoRow title={text}>{totals.Crowd(id, { name })}</InfoRow>),
  ];
}
