import { Icon } from '../../art/Icon';
import { AbbreviateNumber, FormatFloat, format } from '../../common/format';
import { Sum } from '../../common/money';
import { WHOLE_TABLE } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import type { ServerHandlers } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { ShownBettors } from '../../ui/bettors';
import { IsCompactLayout } from '../layouts';
import type { RoomModule } from '../RoomModule';

const LONG_AMOUNT = 10_000;

export const AmountOn = (group: GroupRecord, areaIDs: readonly number[]): number =>
  FormatFloat(Sum(areaIDs.map((id) => group.dtNowBet[id]?.value ?? 0)), 2);

interface TotalsOptions {
  /** Each area's money counts in whole units; the whole table's does not. */
  bWholeUnits?: boolean;
}

/** Figures that follow the joined table: what everybody has bet, above all. List it before the modules that use it. */
export class TableTotals implements RoomModule {
  private draws: ((group: GroupRecord) => void)[] = [];
  /**
   * A round's totals, and the counts of the shoe, stay on show until the server sends new totals or table data. The
   * store's roads may be ahead of the video.
   */
  private held?: Pick<GroupRecord, 'dtNowBet' | 'historyData'>;

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableInfo]: () => this.SetTaiHong(),
    [Protocol.TableStage]: () => this.Draw(),
    [Protocol.TableBetTotals]: () => this.SetTaiHong(),
    [Protocol.TakeSeat]: () => this.Draw(),
    [Protocol.LeaveSeat]: () => this.Draw(),
  };

  constructor(private readonly options: TotalsOptions = {}) {}

  Init(): void {
    this.draws = [];
  }

  Reset(): void {
    this.SetTaiHong();
  }

  /** Takes the table's totals, the "tai hong", from the store. */
  SetTaiHong(): void {
    const group = gData.GetJoinedGroup();
    const dtNowBet = { ...group?.dtNowBet };
    if (this.options.bWholeUnits) {
      for (const [id, entry] of Object.entries(dtNowBet)) {
        if (Number(id) !== WHOLE_TABLE) dtNowBet[id] = { ...entry, value: Math.round(entry.value) };
      }
    }
    this.held = group && { dtNowBet, historyData: group.historyData };
    this.Draw();
  }

  /** Runs `Draw` whenever the table's figures change, until the next layout. */
  Watch(Draw: (group: GroupRecord) => void): void {
    this.draws.push(Draw);
  }

  /** An element that always shows `Read` of the table. */
  Figure(Read: (group: GroupRecord) => string | number, id?: string): HTMLElement {
    const element = <span id={id} />;
    this.Watch((group) => {
      const text = String(Read(group));
      if (element.textContent !== text) element.textContent = text;
    });
    return element;
  }

  /** The bettors and the money on an area, or on several together. `bShort` abbreviates the money. */
  Crowd(areas: number | readonly number[], { name = '', bShort = false } = {}): HTMLElement {
    return this.Figures([areas].flat(), name, (amount) => (bShort ? AbbreviateNumber(amount, 2) : format(amount)));
  }

  /** `Crowd` for a small cell, where a long amount is abbreviated. The compact layouts have none. */
  CellCrowd(areaID: number, name: string): HTMLElement | false {
    const Money = (amount: number) => (amount < LONG_AMOUNT ? format(amount) : AbbreviateNumber(amount, 1));
    return !IsCompactLayout() && this.Figures([areaID], name, Money);
  }

  private Figures(areaIDs: readonly number[], name: string, Money: (amount: number) => string): HTMLElement {
    return (
      <span class="area-crowd">
        <Icon name="user" />
        {this.Figure((group) => ShownBettors(group, ...areaIDs), name ? `peopleBox${name}` : undefined)}
        <Icon name="coins" />
        {this.Figure((group) => Money(AmountOn(group, areaIDs)), name ? `moneyBox${name}` : undefined)}
      </span>
    );
  }

  /** A ring and a percentage: the money on `areaIDs` as a share of that on `amongIDs`. */
  Share(areaIDs: readonly number[], amongIDs: readonly number[], name: string): HTMLElement {
    const Percent = (group: GroupRecord) =>
      Math.round((100 * AmountOn(group, areaIDs)) / AmountOn(group, amongIDs)) || 0;
    const stroke = <circle cx="10" cy="10" r="8" pathLength="100" />;
    this.Watch((group) => stroke.setAttribute('stroke-dasharray', `${Percent(group)} 100`));
    return (
      <span class="area-share">
        <svg viewBox="0 0 20 20" aria-hidden="true">
          <circle cx="10" cy="10" r="8" />
          {stroke}
        </svg>
        {this.Figure((group) => `${Percent(group)}%`, `${name}_bet_rate`)}
      </span>
    );
  }

  private Draw(): void {
    const group = gData.GetJoinedGroup();
    if (!group) return;
    const shown = { ...group, ...this.held };
    for (const Draw of this.draws) Draw(shown);
  }
}
