import type { Child, ClassValue } from '../../common/jsx';
import { type BetArea, IDsOf } from '../../games/types';
import { WHOLE_TABLE } from '../../protocol/gameID';
import type { BetPanel } from '../bet/BetPanel';
import type { TableTotals } from '../bet/TableTotals';
import { InfoRow } from '../info/InfoPanel';
import { ShareBar } from '../info/Pool';
import { Capacity, type ShoeCount, ShoeCounts } from '../info/sections';

interface TwoSidesOptions {
  /** The two sides and the tie, from left to right. */
  mainAreas: readonly BetArea[];
  /** The red side and the blue side. */
  sides: readonly BetArea[];
  /** An area's "hue-" class. */
  ToneOf(area: BetArea): string;
  counters: readonly ShoeCount[];
}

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

  /** An area's twin in the side panel, where its odds are the printed ones. */
  Twin(area: BetArea, odds: number | undefined, share?: Child): HTMLElement {
    return this.bet.Area(area, {
      id: `attach${area.name}`,
      class: ['attach_bet_area', this.options.ToneOf(area)],
      odds,
      extra: [share, this.totals.Crowd(area.id, { name: `Attach${area.name}` })],
    });
  }

  Details(): Child {
    const { totals, options } = this;
    return [
      <InfoRow title="room_table_bets">{totals.Crowd(WHOLE_TABLE, { name: 'Total', bShort: true })}</InfoRow>,
      ShareBar(totals, options.mainAreas, options.ToneOf),
      Capacity(totals, options.sides),
      ShoeCounts(totals, options.counters),
    ];
  }
}
