/*
 * Lets the player tip the dealer and plays an animation when the server accepts a tip. The
 * layout's `tips` value picks one of two flows: an amount is remembered and sent only once the top
 * window's confirmation comes back as `GiftTip`, while a gift calls `GiftTip` directly. Both leave
 * the chosen sum in `tempCoin`, take it from the balance through the purse and then send it. The
 * total shown counts only accepted tips, which reach the purse through `SetDataFromServer`. `Init`
 * places the elements, and `Reset` must follow to fill in the choices and reveal the button.
 */
import { Chip } from '../../art/Chip';
import { Icon, type IconName } from '../../art/Icon';
import { TellRefusal } from '../../betting/refusal';
import { AbbreviateNumber, format } from '../../common/format';
import { PostToTop } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { Message } from '../../common/messages';
import { session } from '../../common/session';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { main } from '../../frame/main';
import { TypesWith } from '../../games/tableTypes';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers, ServerMessage } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { DealerNameOf } from '../../ui/tableNames';
import { SetShown } from '../../ui/tapShield';
import { Layout } from '../layouts';
import { IsOn, SetOn, SetPressed } from '../marks';
import { PanelHead } from '../PanelHead';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { CHAT_PANEL } from '../sideTools/roomChat';
import { slots } from '../slots';
import { Timer } from '../Timer';
import { fixedAmounts, GiftAmount, gifts } from './amounts';
import { TipPurse } from './TipPurse';

const NAME = 'tip';
/** The table types at which the open panel shares the room with a second video: not all that open with two. */
const defaultTwoVideos = TypesWith(({ studio }) => studio === 'qe');
const COMBO_TIME = 2500;
const MAX_COMBO = 99;
/**
 * In milliseconds, by the layout's `tips`. The same number sets the CSS duration and the moment
 * the element is removed, so the two end together.
 */
const animationTime = { gifts: 1700, amounts: 2500, none: 0 };

/** Tips for the dealer: three amounts that ask first, or ten gifts that go at a tap. */
export class TipPanel implements RoomModule {
  private readonly purse = new TipPurse();
  /** The amount last chosen. */
  private tempCoin = 0;
  private tipComboCount = 0;
  private lastGift: IconName = 'gift';
  private readonly comboTimer = new Timer();
  private readonly animationTimer = new Timer();

  private readonly button = (
    <IconButton
      id="btn-pataward"
      class="glass"
      icon="gift"
      name={6580}
      onClick={WithSound(Effect.Button, () => this.ShowTips(IsOn(this.panel)))}
    />
  );
  private readonly total = <b id="totalTips" class="gold" />;
  private readonly dealer = <b id="ui_8_dealer_name" class="ellipsis" />;
  private readonly choices = <div class="tip-choices" />;
  private readonly panel = (
    <section id="tip_box" class="room-panel" onClick={({ target }) => this.CloseOnMiss(target)}>
      <PanelHead title={6580} closeID="tip_close_btn" onClose={() => this.ShowTips(true)}>
        {this.dealer}
        <span class="tip-total">
          <Text id={731} class="dim" /> {this.total}
        </span>
      </PanelHead>
      {this.choices}
    </section>
  );
  private readonly animation = <div id="tip_animation" />;

  readonly tableMessages: ServerHandlers = {
    // Shuffling and a result both start the count for that table afresh. The message may concern
    // another table; the redraw shows the joined one either way.
    [Protocol.TableStage]: ({ gameStage, groupID = -1 }) => {
      if (gameStage === Stage.Shuffling || gameStage === Stage.Result) this.purse.CleanTotalTipsCount(groupID);
      this.DrawTotal();
    },
    // Dealers change shifts.
    [Protocol.TableInfo]: () => this.DrawDealer(),
    // With amounts, everyone's accepted tips are animated. With gifts only the player's own are,
    // because the animation draws `lastGift` and the combo count, which know nothing of other
    // players' gifts.
    [Protocol.DealerTip]: ({ bOk, memberID, tipMoney = 0 }) => {
      this.DrawTotal();
      if (bOk && (Layout().tips === 'amounts' || memberID === gData.myData.memberID)) this.TipAnimeStart(tipMoney);
    },
  };
  readonly frameMessages: Handlers<ToFrame> = { GiftTip: () => this.GiftTip() };

  /** `bHeedsSetting` false keeps the button in a session that was opened with tipping off. */
  constructor(private readonly options = { bHeedsSetting: true }) {
    // Closes the panel only if it is open without `sidePanels` counting it as open, as happens
    // with amounts, which are never added there. The result tells whether anything was closed.
    sidePanels.CloseTipList = () => {
      const bOpen = IsOn(this.panel) && !sidePanels.IsOpen(NAME);
      if (bOpen) this.SetOpen(false);
      return bOpen;
    };
    sidePanels.CloseTips = () => this.ShowTips(true);
    sidePanels.openFunArr.push(sidePanels.CloseTipList);
  }

  Init(): void {
    const { tips, bTipButton } = Layout();
    // Comes before the early return, so that the container's `open_pataward` class is cleared even
    // in a layout without tips.
    this.SetOpen(false);
    if (tips === 'none') return;
    this.panel.dataset.tips = tips;
    // Stays hidden until `Reset` has checked whether the player may tip.
    this.button.hidden = true;
    if (bTipButton) slots.tools.append(this.button);
    slots.tips.append(this.panel);
    slots.scene.append(this.animation);
    // Must go by the same condition as `ShowTips`, which opens through `sidePanels` only the panel
    // that was added here.
    if (tips === 'gifts') sidePanels.Add(NAME, (bOpen) => this.SetOpen(bOpen));
  }

  Reset(): void {
    this.ShowTips(true);
    this.animation.replaceChildren();
    // A player who can't tip never sees the button. The session's setting hides it too, unless the
    // options say to ignore it.
    this.button.hidden = !gData.myData.bCanTip || (this.options.bHeedsSetting && !session.tip);
    // Rebuilt at each reset, since the gifts' prices depend on the player's currency.
    Fill(
      this.choices,
      Layout().tips === 'gifts'
        ? gifts.map((gift) => this.Gift(gift))
        : fixedAmounts.map((amount) => this.Amount(amount)),
    );
    this.DrawTotal();
  }

  SetDataFromServer(message: ServerMessage): void {
    this.purse.SetDataFromServer(message);
  }

  /** True closes the panel, false opens it. */
  ShowTips(bClose: boolean): void {
    if (Layout().tips !== 'gifts') this.SetOpen(!bClose);
    else if (bClose) sidePanels.Close(NAME);
    else sidePanels.Open(NAME);
  }

  /** Sends the amount last chosen. False when nothing went out. */
  GiftTip(): boolean {
    const { groupID = -1, areaID = -1 } = gData.dtGame[gData.myGameID] ?? {};
    // Without a game record or a table there is nobody to tip, and the balance must not be
    // touched.
    if (groupID < 0) return false;
    const tipMoney = this.tempCoin;
    // The balance is lowered before the message goes out, so that quick taps can't spend the same
    // money twice. The total waits for the server's yes.
    if (!this.purse.Take(tipMoney)) {
      TellRefusal('balance');
      return false;
    }
    main.SendToServer(Protocol.DealerTip, {
      gameID: gData.myGameID,
      groupID,
      areaID,
      tipID: 1,
      tipMoney,
      tipType: 'Balance',
    });
    return true;
  }

  private SetOpen(bOpen: boolean): void {
    SetShown(this.panel, bOpen);
    SetPressed(this.button, bOpen);
    // Group type 0 stands in when no table is joined.
    const bTwoVideos = bOpen && defaultTwoVideos.includes(gData.GetJoinedGroup()?.groupType ?? 0);
    main.container.classList.toggle('open_pataward', bTwoVideos);
    if (bTwoVideos) sidePanels.Close(CHAT_PANEL);
    this.DrawDealer();
  }

  private CloseOnMiss(target: EventTarget | null): void {
    // The click handler sits on the whole panel, so a tap on a button must be let through here;
    // anything else in the panel closes it.
    if (target instanceof Element && target.closest('button')) return;
    PlaySound(Effect.Dismiss);
    this.ShowTips(true);
  }

  private DrawDealer(): void {
    const group = gData.GetJoinedGroup();
    this.dealer.textContent = group ? DealerNameOf(group) : '';
  }

  private Amount(amount: number) {
    // Sends nothing itself. The amount has to be stored before the question is posted, because the
    // yes that returns as `GiftTip` carries no sum.
    const Ask = () => {
      this.tempCoin = amount;
      PostToTop('ShowConfirm', { data: { msgID: Message.AskToTip, args: null }, yesString: 'GiftTip' });
      this.ShowTips(true);
    };
    return (
      <button
        type="button"
        id={`patawardopen-box-money-${amount}`}
        class="tip-amount"
        aria-label={amount}
        onClick={WithSound(Effect.Dismiss, Ask)}
      >
        <Chip value={amount} />
      </button>
    );
  }

  private Gift({ times, text, icon }: (typeof gifts)[number]) {
    const amount = GiftAmount(times, gData.myData.currencyCode);
    const Give = () => {
      this.tempCoin = amount;
      // A gift that was not sent leaves the mark, the combo and the last icon as they were.
      if (!this.GiftTip()) return;
      for (const each of this.choices.children) SetOn(each, each === button);
      // Heart, heart, star counts 1, 2, 1. Once the timer has set the count to 0, another star
      // starts at 1 again. It stops rising at 99.
      this.tipComboCount = icon === this.lastGift ? Math.min(this.tipComboCount + 1, MAX_COMBO) : 1;
      this.lastGift = icon;
      this.comboTimer.Start(() => {
        this.tipComboCount = 0;
      }, COMBO_TIME);
    };
    const button = (
      <button type="button" class="tip_btn" onClick={Give}>
        <Icon name={icon} />
        <Text id={text} class="dim" />
        <b class="tip_money">{AbbreviateNumber(amount, 2)}</b>
      </button>
    );
    return button;
  }

  private DrawTotal(): void {
    this.total.textContent = format(this.purse.Total(gData.GetJoinedGroup()?.groupID ?? -1));
  }

  private TipAnimeStart(amount: number): void {
    const { tips } = Layout();
    // The count is left out if the combo ran out before the server's answer came.
    const shown =
      tips === 'gifts'
        ? [<Icon name={this.lastGift} />, this.tipComboCount > 0 && <b id="tipCombo">×{this.tipComboCount}</b>]
        : [<Chip value={amount} />, <b id="pataward-money">{AbbreviateNumber(amount, 1)}</b>];
    Fill(this.animation, <div style={{ 'animation-duration': `${animationTime[tips]}ms` }}>{shown}</div>);
    this.animationTimer.Start(() => this.animation.replaceChildren(), animationTime[tips]);
  }
}
