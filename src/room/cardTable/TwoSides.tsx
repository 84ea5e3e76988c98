import { format } from '../../common/format';
import type { Child, ClassValue } from '../../common/jsx';
import { Exact } from '../../common/money';
import { Text } from '../../common/Text';
import { Counter } from '../../games/roadData';
import { type BetArea, IDsOf } from '../../games/types';
import type { GroupRecord } from '../../protocol/records';
import type { TextID } from '../../texts/texts';
import { AreaLabel } from '../../ui/AreaLabel';
import type { BetPanel } from '../bet/BetPanel';
import { AmountOn, BettorsOn, type TableTotals, WHOLE_TABLE } from '../bet/TableTotals';
import { InfoRow } from '../info/InfoPanel';
import { ShareBar } from '../info/Pool';

interface TwoSidesOptions {
  /** The two sides and the tie, from left to right. */
  mainAreas: readonly BetArea[];
  /** The red side and the blue side. */
  sides: readonly BetArea[];
  /** An area's "hue-" class. */
  ToneOf(area: BetArea): string;
  /** The information panel's counts of this shoe, by their keys in `historyData`. */
  counters: readonly { key: string; text: TextID; id: string }[];
}

const sideNames = ['zhuang', 'xian'];

/** What the games of two sides and a tie have in common on the board, in the side panel and in the information panel. */
export class TwoSides {
  constructor(
    private readonly bet: BetPanel,
    private readonly totals: TableTotals,
    private readonly options: TwoSidesOptions,
  ) {}

  /** The board around its areas. */
  Table(...content: Child[]): HTMLElement {
    return (
      <div id="table_box" class="table_box two-sides">
        {content}
      </div>
    );
  }

  private Item(area: BetArea, extra: Child, extraClass: ClassValue): HTMLElement {
    return this.bet.Area(area, { class: ['table_item', this.options.ToneOf(area), extraClass], extra });
  }

  /** A small area, with its bettors and their money where there is room. */
  SideItem(area: BetArea, share?: Child, extraClass?: string): HTMLElement {
    return this.Item(area, [share, this.totals.Crowd(area.id, { name: area.name })], ['lesser', extraClass]);
  }

  /** A large area, with its share of the money on the main areas. */
  MainItem(area: BetArea): HTMLElement {
    const { id, name } = area;
    const share = this.totals.Share([id], IDsOf(this.options.mainAreas), name);
    return this.Item(area, [share, this.totals.Crowd(id, { name })], 'main');
  }

  /** An area's twin in the side panel, where its odds are a fixed text. */
  Twin(area: BetArea, odds: string | undefined, share?: Child): HTMLElement {
    return this.bet.Area(area, {
      id: `attach${area.name}`,
      class: ['attach_bet_area', this.options.ToneOf(area)],
      odds,
      extra: [share, this.totals.Crowd(area.id, { name: `Attach${area.name}` })],
    });
  }

  Details(): HTMLElement[] {
    const { totals, options } = this;
    return [
      <InfoRow title="room_table_bets">{totals.Crowd(WHOLE_TABLE, { name: 'Total', bShort: true })}</InfoRow>,
      ShareBar(this.totals, this.options.mainAreas, this.options.ToneOf),
      <h3>
        <Text id="room_capacity" />
      </h3>,
      ...options.sides.map((side, index) => this.CapacityRow(side, sideNames[index])),
      <h3>
        <Text id="room_this_shoe" />
      </h3>,
      ...options.counters.map(({ key, text, id }) => (
        <InfoRow title={text}>{totals.Figure((group) => Counter(group.historyData, key), id)}</InfoRow>
      )),
    ];
  }

  /** Bets on the two sides offset each other, so the table's limit holds for their difference. */
  private CapacityRow(side: BetArea, name = '') {
    const other = IDsOf(this.options.sides.filter((each) => each !== side));
    const Capacity = (group: GroupRecord) =>
      Exact(group.singleLimit - AmountOn(group, [side.id]) + AmountOn(group, other));
    return (
      <InfoRow title={<AreaLabel area={side} />}>
        {this.totals.Figure((group) => format(Capacity(group), 2), `${name}-box-total`)}
        <span class="dim"> ({this.totals.Figure((group) => BettorsOn(group, side.id), `${name}-box-people`)})</span>
      </InfoRow>
    );
  }
}
