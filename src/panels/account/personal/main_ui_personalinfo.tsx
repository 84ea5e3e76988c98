/*
 * Shows the player's portrait and name with a balance or a membership tag, then the figures and a
 * win rate bar for each listed game. The layout picks one of two sets of element ids, texts and
 * games when the panel is built, and in one layout the figures stay out of the panel. Opening
 * draws what the store already holds; a member's statistics are then asked of the gateway and
 * filled in when they come, while anyone else gets zeros at once.
 */
import { Icon } from '../../../art/Icon';
import { Portrait } from '../../../art/Portrait';
import { format } from '../../../common/format';
import { CallGateway, EncodeFormData, NO_ANSWER } from '../../../common/http';
import { Fill } from '../../../common/jsx';
import { session } from '../../../common/session';
import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { urlController } from '../../../core/urlController';
import { games } from '../../../games/games';
import { Ui } from '../../../protocol/layouts';
import { gData } from '../../../store/gData';
import { Panel } from '../../Panel';
import { FormOfLayout } from '../forms';
import { IsMember } from '../member';
import { Rate } from '../parts';
import { Decimal, Fields, Newest, WinRate } from '../replies';
import { type FigureIDs, Figures } from './Figures';
import { PortraitChooser } from './PortraitChooser';

const CardFigureIDs = (prefix: string): FigureIDs => ({
  rank: `${prefix}_rank`,
  online: `${prefix}_onlineCount`,
  todayBet: `${prefix}_todayBet`,
  totalBet: `${prefix}_betAmount`,
});

const forms = {
  card: {
    panelID: 'personal_box',
    portraitID: 'personal_portrait',
    nameID: 'personal_name',
    figureIDs: CardFigureIDs('personal'),
    ratesText: 263,
    gameIDs: [101, 102, 108, 103, 104, 105, 107],
  },
  classic: {
    panelID: 'personalinfo-dialog',
    portraitID: 'btn-changeheadshot',
    nameID: 'playerdetail-nickname',
    figureIDs: {
      rank: 'playerdetail-rank',
      online: 'starinfo-box-onlineTime-value',
      todayBet: 'starinfo-box-todayBet-value',
      totalBet: 'starinfo-box-historyBet-value',
    },
    ratesText: 171,
    gameIDs: [101, 102, 103, 104, 105, 107, 108, 110, 111, 112, 117, 121, 122, 127],
  },
} as const;

/** The player's portrait, name and statistics. */
export class PersonalPanel {
  /**
   * These fields come first because the initialisers below read them, down to the panel, which
   * takes in the elements built before it.
   */
  private readonly bCard = FormOfLayout() === 'card';
  private readonly form = forms[FormOfLayout()];
  private readonly bFiguresInMenu = session.ui === Ui.FullVideoDesktop;
  private readonly requests = new Newest();

  /**
   * The prefix 'my' gives ids such as my_rank. The time online is graded by stars only outside the
   * card form.
   */
  readonly figures = new Figures(this.bFiguresInMenu ? CardFigureIDs('my') : this.form.figureIDs, !this.bCard);
  readonly chooser = new PortraitChooser(() => this.SetIdentity());
  private readonly portrait = (
    <button
      type="button"
      id={this.form.portraitID}
      class="personal-portrait"
      onClick={WithSound(Effect.Open, () => this.chooser.Open())}
    />
  );
  private readonly identity = <div />;
  private readonly balance = <b id="personal_balance" />;
  private readonly rates = <div class="personal-rates" />;
  private readonly panel = new Panel({
    id: this.form.panelID,
    title: 61,
    class: ['account-panel personal', this.bFiguresInMenu && 'brief'],
    closeID: 'personal_close',
    body: [
      <section>
        <div class="personal-identity">
          {this.portrait}
          {this.identity}
        </div>
        {!this.bFiguresInMenu && this.figures.element}
      </section>,
      <section>
        <h3>
          <Text id={this.form.ratesText} />
        </h3>
        {this.rates}
      </section>,
    ],
  });

  constructor() {
    // An empty record draws each bar at 0%, so the section is not blank before the first reply.
    this.SetRates({});
  }

  Open(): void {
    this.panel.Open();
    this.SetPersonalinfoData();
  }

  Close(): void {
    this.panel.Close();
  }

  /** The bar beside the panel shows it too, so the two must agree. */
  RefreshBalance(): void {
    this.balance.textContent = format(gData.myData.balance, 2);
  }

  SetPersonalinfoData(): void {
    this.SetIdentity();
    this.figures.Start();
    if (IsMember()) void this.GetMemberInfo();
    else this.SetStatistics({});
  }

  private async GetMemberInfo(): Promise<void> {
    const query = EncodeFormData({ cmd: 'GetMemberInfo', sid: gData.myData.sid });
    const addresses = urlController.apiUrl.map((address) => `${address}?${query}`);
    const reply = await this.requests.Of(CallGateway(addresses, {}, Fields));
    // A reply overtaken by a later request arrives as undefined and is ignored. A refusal clears
    // the statistics, but when no answer came the old ones stay on show.
    if (reply?.bOk) this.SetStatistics(reply.result);
    else if (reply && reply.errorCode !== NO_ANSWER) this.SetStatistics({});
  }

  /**
   * Redraws from the store, and also serves as the chooser's callback after a portrait is saved.
   * The card form places the one balance element under the name; the classic form refreshes it
   * without placing it and shows a tag for member or not instead.
   */
  private SetIdentity(): void {
    const { headID, userName } = gData.myData;
    this.RefreshBalance();
    Fill(this.portrait, <Portrait headID={headID} />, <Icon name="camera" />, <Text id={184} class="sr" />);
    Fill(
      this.identity,
      <h3 id={this.form.nameID} class="ellipsis">
        {IsMember() ? userName : <Text id={60} />}
      </h3>,
      this.bCard ? (
        this.balance
      ) : (
        <span id="playerdetail-handle" class="tag">
          <Text id={IsMember() ? 170 : 169} />
        </span>
      ),
    );
  }

  /**
   * An empty record shows zeros: a missing bet is read as NaN, which SetBets shows as 0, and a
   * missing rate counts as 0%.
   */
  private SetStatistics({ TodayWirate, TodayVaildbet, HistoryBet }: Record<string, unknown>): void {
    this.SetRates(Fields(TodayWirate));
    this.figures.SetBets(Decimal(TodayVaildbet), Decimal(HistoryBet));
  }

  private SetRates(rates: Record<string, unknown>): void {
    // The form's order is the order of the bars, and an id that games does not hold is dropped
    // through the empty array.
    const listed = this.form.gameIDs.flatMap((gameID) => games.get(gameID) ?? []);
    Fill(
      this.rates,
      listed.map(({ id, text }) => <Rate text={text} percent={WinRate(rates[id])} />),
    );
  }
}
