import { GetGeometry } from '../common/appearance';
import { format } from '../common/format';
import { type Child, Fill } from '../common/jsx';
import { Effect, PlaySound, WithSound } from '../common/sounds';
import { Text } from '../common/Text';
import type { BetArea, Game } from '../games/types';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord, MemberRecord } from '../protocol/records';
import type { ServerHandlers } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';
import { AreaLabel } from '../ui/AreaLabel';
import { IconButton } from '../ui/IconButton';
import { SetShown } from '../ui/tapShield';
import { Layout } from './layouts';
import { IsOn } from './marks';
import type { RoomModule } from './RoomModule';
import { sidePanels } from './sidePanels';
import { slots } from './slots';
import { Timer } from './Timer';

const SHOW_TIME = 5000;

/** A desktop's strip is wide and low, so the rows stand in columns. */
const DESKTOP_COLUMNS = 3;
const DESKTOP_ROWS = 4;
/** For rows that are too wide, each on top of the last. */
const tighterForms = ['tight', 'stacked', 'two-lines', 'paired'];
/** For rows that are too many, likewise. */
const lowerForms = ['low', 'scrolls'];

const InCents = (...amounts: number[]) => amounts.map((amount) => format(amount, 2));

const FullName = (area: BetArea) => (area.fullText ? <Text id={area.fullText} /> : <AreaLabel area={area} />);

interface SettlementOptions {
  game: Game;
  /** For rows whose names depend on the round. */
  Label?(area: BetArea, group: GroupRecord): Child;
  /** For a game whose rows show odds too. */
  Odds?(area: BetArea, group: GroupRecord): Child;
  /** A row's stake and payout, where they do not have two decimals. */
  Amounts?(stake: number, payout: number): [string, string];
  /** No panel opens for a round whose `result` is 0. */
  bNeedsResult?: boolean;
  /** An area without odds or without a stake gets no row. */
  bWholeRowsOnly?: boolean;
  /** The panel is too narrow for rows in columns, on a desktop too. */
  bOneTable?: boolean;
  /** The total has no commas between its thousands. */
  bPlainTotal?: boolean;
}

/** What the player won or lost in the round, area by area. */
export class SettlementPanel implements RoomModule {
  private readonly timer = new Timer();
  private readonly money = <b id="money-box" />;
  private readonly tables = <div id="result-box-set-scroll" class="scroll" />;
  private readonly closeButton = (
    <IconButton
      id="paicairesult-box-btn-close"
      icon="close"
      name={146}
      onClick={WithSound(Effect.Button, () => this.Close())}
    />
  );
  private readonly element = (
    <section id="settlement_box" role="status">
      <header>
        <Text id={145} class="result-title" />
        {this.money}
        {this.closeButton}
      </header>
      {this.tables}
    </section>
  );

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: ({ gameStage = Stage.Result }) => gameStage < Stage.Result && this.Close(),
  };
  readonly delayedMessages: ServerHandlers = {
    [Protocol.RoundSettlement]: ({ memberID = gData.myData.memberID }) => {
      if (memberID === gData.myData.memberID) this.SetResult();
    },
  };

  constructor(private readonly options: SettlementOptions) {
    // Its slot changes with a turn of the phone, and when the video and the board change places.
    new ResizeObserver(() => this.Fit()).observe(slots.result);
  }

  get bOpen(): boolean {
    return IsOn(this.element);
  }

  Init(): void {
    for (const part of [this.closeButton, this.tables]) part.hidden = !Layout().bResultRows;
    slots.result.append(this.element);
  }

  Reset(): void {
    this.Close();
  }

  Close(): void {
    this.timer.Stop();
    SetShown(this.element, false);
  }

  SetResult(): void {
    const group = gData.GetJoinedGroup();
    const member = gData.GetMyMember(group);
    const bSettling = group?.gameStage === Stage.Dealing || group?.gameStage === Stage.Result;
    if (!bSettling || !member || member.totalBetMoney <= 0) return;
    const { bNeedsResult, bPlainTotal } = this.options;
    if (bNeedsResult && !Number(group.result)) return;

    const { moneyWin } = member;
    const total = format(moneyWin, 2);
    this.money.textContent = bPlainTotal ? total.replaceAll(',', '') : total;
    this.element.classList.toggle('won', moneyWin > 0);
    this.element.classList.toggle('lost', moneyWin < 0);
    Fill(this.tables, Layout().bResultRows && this.Tables(this.Rows(group, member)));
    PlaySound(Effect.Settled);
    // They lie in the same place.
    sidePanels.CloseTips?.();
    SetShown(this.element, true);
    this.Fit();
    this.timer.Start(() => this.Close(), SHOW_TIME);
  }

  /** No figure may be cut off, and in some currencies they run to millions. */
  private Fit(): void {
    const { tables, element } = this;
    const { classList } = element;
    classList.remove(...tighterForms, ...lowerForms);
    for (const form of tighterForms) classList.toggle(form, tables.scrollWidth > tables.clientWidth);
    for (const form of lowerForms) classList.toggle(form, tables.scrollHeight > tables.clientHeight);
  }

  private Rows(group: GroupRecord, { dtMoneyWin, dtAreaBetMoney }: MemberRecord): HTMLElement[] {
    const { game, Label, Odds, Amounts = InCents, bWholeRowsOnly } = this.options;
    // Whole-number keys come in rising order.
    return Object.entries(dtMoneyWin).flatMap(([id, payout]) => {
      const area = game.areaByID.get(Number(id));
      const odds = area && Odds?.(area, group);
      const stake = dtAreaBetMoney[id];
      if (!area) console.error(`error:${id}`);
      if (bWholeRowsOnly && (!odds || stake === undefined)) return [];
      const [staked, paid] = Amounts(stake ?? 0, payout);
      return (
        <tr class={['result-item', payout > 0 && 'paid']}>
          <td class="bettype">{area && (Label?.(area, group) ?? FullName(area))}</td>
          {Odds && <td class="odds">{odds}</td>}
          <td class="amount">{staked}</td>
          <td class="get">{paid}</td>
        </tr>
      );
    });
  }

  private Tables(rows: HTMLElement[]): HTMLElement[] {
    const { Odds, bOneTable } = this.options;
    const titles: TextID[] = Odds ? [147, 140, 149, 150] : [147, 149, 150];
    const most = GetGeometry() === 'desktop' && !bOneTable ? DESKTOP_COLUMNS : 1;
    const count = Math.min(Math.ceil(rows.length / DESKTOP_ROWS), most);
    const size = Math.ceil(rows.length / count);
    return Array.from({ length: count }, (_, index) => (
      <table>
        <thead>
          <tr>
            {titles.map((id) => (
              <th>
                <Text id={id} />
              </th>
            ))}
          </tr>
        </thead>
        <tbody>{rows.slice(index * size, (index + 1) * size)}</tbody>
      </table>
    ));
  }
}
