import { format } from '../../common/format';
import type { Child } from '../../common/jsx';
import { Exact } from '../../common/money';
import { Text } from '../../common/Text';
import { type BetArea, IDsOf } from '../../games/types';
import type { GroupRecord } from '../../protocol/records';
import { Count } from '../../roads/Figures';
import type { TextID } from '../../texts/texts';
import { AreaLabel } from '../../ui/AreaLabel';
import { RealBettors } from '../../ui/bettors';
import { AmountOn, type TableTotals } from '../bet/TableTotals';
import { InfoRow } from './InfoPanel';

const Heading = (id: TextID) => (
  <h3>
    <Text id={id} />
  </h3>
);

/** What element ids call the banker, or the red side, and the player, or the blue. */
const sideNames = ['zhuang', 'xian'];

/** What the red side and the blue side can still take. Their bets offset each other, so the limit is on the difference. */
export function Capacity(totals: TableTotals, sides: readonly BetArea[]): Child {
  const Row = (side: BetArea, index: number) => {
    const other = IDsOf(sides.filter((each) => each !== side));
    const Left = (group: GroupRecord) => Exact(group.singleLimit - AmountOn(group, [side.id]) + AmountOn(group, other));
    const box = `${sideNames[index]}-box`;
    return (
      <InfoRow title={<AreaLabel area={side} />}>
        {totals.Figure((group) => format(Left(group), 2), `${box}-total`)}
        <span class="dim"> ({totals.Figure((group) => RealBettors(group, side.id), `${box}-people`)})</span>
      </InfoRow>
    );
  };
  return [Heading('room_capacity'), sides.map(Row)];
}

export interface ShoeCount {
  /** In `historyData`. Several are added up. */
  key: string | string[];
  text: TextID | HTMLElement;
  /** Of the count's element. */
  id: string;
}

export const ShoeCounts = (totals: TableTotals, counts: readonly ShoeCount[]): Child => [
  Heading('room_this_shoe'),
  counts.map(({ key, text, id }) => (
    <InfoRow title={text}>{totals.Figure((group) => Count(...[key].flat())(group.historyData), id)}</InfoRow>
  )),
];

/** An area, or a result that has none, in a game whose result is a small count. */
interface Counted extends Pick<BetArea, 'name' | 'lead' | 'text'> {
  wins: readonly number[];
}

/** How many rounds there have been, and in how many each of these has won. */
export const ResultCounts = (totals: TableTotals, counted: readonly Counted[]): Child =>
  ShoeCounts(totals, [
    { key: 'totalCount', text: 6258, id: 'proportion_total' },
    ...counted.map((area) => ({
      key: area.wins.map((result) => `number${result}Count`),
      text: <AreaLabel area={area} />,
      id: `proportion_${area.name}`,
    })),
  ]);
