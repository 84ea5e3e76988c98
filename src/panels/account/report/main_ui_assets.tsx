/*
 * Runs the report window: two tabs, two filters, a paged table for each tab, and the popups for a
 * round's bets and its replay. Opening, changing tab and changing a filter all end in SetTable,
 * which builds the request from the current state, asks the gateway and fills the table of the tab
 * it asked for. shownQuery ties the visible lines to the request that produced them, and decides
 * whether they may stay during a reload or after a failure. From a bet line control passes to
 * OpenDetail and on to the replay box.
 */
import { CallGateway, NO_ANSWER } from '../../../common/http';
import { Fill } from '../../../common/jsx';
import { session } from '../../../common/session';
import { Effect, PlaySound } from '../../../common/sounds';
import { urlController } from '../../../core/urlController';
import { games } from '../../../games/games';
import { type LayoutID, Ui } from '../../../protocol/layouts';
import { anything } from '../../../protocol/shape';
import { gData } from '../../../store/gData';
import { SetChosen } from '../../../ui/SetChosen';
import { Panel } from '../../Panel';
import { Empty, HeadLine, Tab, Waiting } from '../parts';
import { Newest } from '../replies';
import { type Choice, Dropdown } from './Dropdown';
import { BetLine, RoundLine, SumLine, TradeLine } from './lines';
import { PagedTable } from './PagedTable';
import { GetDateRange, Period } from './period';
import { ReplayBox } from './ReplayBox';
import { type BetRow, ReadBetReport, ReadTradeReport } from './rows';

const periods: Choice[] = [
  [Period.Today, 188],
  [Period.ThisWeek, 6518],
  [Period.LastWeek, 6519],
];
/**
 * Value 0 stands for no filter and is sent as an empty gid. Ids that the games map does not hold
 * drop out through the empty array.
 */
const gameChoices: Choice[] = [
  [0, 6444],
  ...[101, 102, 126, 103, 104, 105, 107, 108, 110, 128]
    .flatMap((gameID) => games.get(gameID) ?? [])
    .map(({ id, text }): Choice => [id, text]),
];
const layoutsWithGameFilter: LayoutID[] = [
  Ui.ClassicDesktop,
  Ui.CardsDesktop,
  Ui.FullVideoDesktop,
  Ui.BaccaratSwitcher,
];

/** The bet report and the trade report, as the gateway computes them. */
export class ReportPanel {
  private bTrades = false;
  private readonly requests = new Newest();
  /** The request whose answer is on show. */
  private shownQuery = '';

  /**
   * The seven headings match the cells of RoundLine and SumLine by position.
   */
  private readonly bets = new PagedTable('report_bet', 'payout', [6473, 16, 195, 149, 6455, 237, 6379]);
  /**
   * Five headings, in the order of TradeLine's cells.
   */
  private readonly trades = new PagedTable('report_quota', 'amount', [194, 201, 203, 205, 204]);
  private readonly betTab = <Tab id="report_bet_btn" text={186} onClick={() => this.ChooseTab(false)} />;
  private readonly tradeTab = <Tab id="report_quota_btn" text={187} onClick={() => this.ChooseTab(true)} />;
  private readonly period = new Dropdown(
    ['report_period_box', 'report_period_txt', 'report_period_list'],
    periods,
    () => this.Refilter(),
  );
  private readonly game = new Dropdown(['gameReportBox', 'gameReportText', 'gameReportList'], gameChoices, () =>
    this.Refilter(),
  );
  private readonly panel = new Panel({
    id: 'report_box',
    title: 6243,
    size: 'large',
    class: 'account-panel flush report',
    closeID: 'report_box_close',
    head: (
      <div class="report-head">
        <div class="tabs">
          {this.betTab}
          {this.tradeTab}
        </div>
        {this.period.element}
        {this.game.element}
      </div>
    ),
    body: [this.bets.element, this.trades.element],
    // Otherwise a list left open would still be open when the panel is shown again.
    OnClosed: () => this.CloseLists(),
  });

  private readonly detailLines = <div id="report_detail_content" class="scroll" role="rowgroup" />;
  private readonly detail = new Panel({
    id: 'report_detail_box',
    title: 6379,
    class: 'account-panel flush report',
    closeID: 'report_detail_close',
    bOutlastsCloseUI: true,
    body: (
      <div class="ledger" role="table">
        <HeadLine texts={[194, 196, 149, 6455, 237, 199]} />
        {this.detailLines}
      </div>
    ),
  });
  private readonly replay = new ReplayBox();

  constructor() {
    // The path names the elements the click passed through, which lets CloseLists spare the list
    // being used.
    this.panel.element.addEventListener('click', (event) => this.CloseLists(event.composedPath()));
  }

  Open(): void {
    this.panel.Open();
    void this.SetTable();
  }

  Close(): void {
    this.panel.Close();
  }

  private async SetTable(): Promise<void> {
    // Taken before the wait below. The player may change tab meanwhile, and the answer must still
    // be read as the kind of report that was asked for.
    const { bTrades } = this;
    SetChosen(this.betTab, !bTrades);
    SetChosen(this.tradeTab, bTrades);
    this.bets.element.hidden = bTrades;
    this.trades.element.hidden = !bTrades;
    this.game.element.hidden = bTrades || !layoutsWithGameFilter.includes(session.ui);

    const form = {
      cmd: bTrades ? 'GetTradeReport' : 'GetGameReport',
      lang: session.lang,
      sid: gData.myData.sid,
      gid: this.game.value || '',
      ...GetDateRange(this.period.value, session.co, Date.now()),
      cardtype: 1,
      packet: bTrades ? undefined : 1,
    };
    // Serves as the identity of the request. It holds the date range, so "today" becomes a
    // different query once the casino's day turns, and an undefined packet is left out.
    const query = JSON.stringify(form);
    const table = bTrades ? this.trades : this.bets;
    // Lines of another period or game must not stand under this one's name.
    if (query !== this.shownQuery) {
      // Empty means that no valid lines are in view, which the failure branch below relies on.
      // When the query is unchanged, the old lines stay up while they are fetched again.
      this.shownQuery = '';
      table.SetNote(<Waiting />);
    }

    // Goes through one shared Newest for both tabs; when it yields no reply, the table and
    // shownQuery are left as they are.
    const reply = await this.requests.Of(CallGateway(urlController.apiUrl, form, anything));
    if (!reply) return;
    // Without an answer, lines that belong to this same query are kept; the warning appears only
    // if there are none.
    if (!reply.bOk && reply.errorCode === NO_ANSWER) {
      if (!this.shownQuery) table.SetNote(<Empty icon="warning" text="load_failed" />);
      return;
    }
    // Any other error counts as an answer: the query is marked as shown and the readers get
    // undefined for a result.
    this.shownQuery = query;
    const result = reply.bOk ? reply.result : undefined;
    if (bTrades) table.SetBody(ReadTradeReport(result), (rows) => rows.map(TradeLine));
    else this.SetBets(result);
  }

  /**
   * The total covers the whole report, so its line is added after the entries of whichever page is
   * drawn.
   */
  private SetBets(result: unknown): void {
    const { pages, total } = ReadBetReport(result);
    this.bets.SetBody(pages, (entries) => [
      entries.map((entry) => RoundLine(entry, (bets) => this.OpenDetail(bets))),
      SumLine(200, total, 'total'),
    ]);
  }

  /**
   * The tuple type guarantees a first bet, which the replay needs. Each opening replaces the lines
   * of the round before.
   */
  private OpenDetail(bets: [BetRow, ...BetRow[]]): void {
    // All bets of a group are of one round, and the first carries its result.
    Fill(
      this.detailLines,
      bets.map((bet) => BetLine(bet, () => this.replay.Open(bets[0]))),
    );
    this.detail.Open();
  }

  private ChooseTab(bTrades: boolean): void {
    // Pressing the current tab makes no sound and sends no request.
    if (bTrades === this.bTrades) return;
    PlaySound(Effect.Button);
    // Must be set before SetTable, which reads it to choose the request and the visible table.
    this.bTrades = bTrades;
    void this.SetTable();
  }

  private Refilter(): void {
    // Both tables go back to the first page, as the filters outlive a change of tab and a narrower
    // report may have fewer pages.
    this.bets.GoTo(1);
    this.trades.GoTo(1);
    void this.SetTable();
  }

  /** Closes the lists, but for one that a click went through. */
  private CloseLists(clicked: EventTarget[] = []): void {
    // With no path given both lists close. A list that was clicked is left alone, so its own
    // handling of the click is not undone.
    for (const list of [this.period, this.game]) if (!clicked.includes(list.element)) list.Switch(false);
  }
}
