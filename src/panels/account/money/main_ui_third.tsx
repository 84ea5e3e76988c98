/*
 * Takes a deposit order from the choice of method to the page on which it is paid. Open asks the
 * gateway for the payment list and reveals the tabs found in it; picking a tab draws its channels
 * and picks the first, which sets psID. CheckOrder brings the reading of the amount and both
 * buttons into line after each change. CreateOrder then sends the order and opens the page of the
 * reply, leaving a link on show when the browser may refuse the window.
 */
import { Icon } from '../../../art/Icon';
import { OpenWindow, WebAddress } from '../../../common/addresses';
import { GetBrand } from '../../../common/brands';
import { format } from '../../../common/format';
import { CallGateway, type FormData } from '../../../common/http';
import { type Child, Fill } from '../../../common/jsx';
import { ShowMessage } from '../../../common/messages';
import { ReadAmount } from '../../../common/ReadAmount';
import { session } from '../../../common/session';
import { Effect } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { urlController } from '../../../core/urlController';
import { gData } from '../../../store/gData';
import { SetChosen } from '../../../ui/SetChosen';
import { Panel } from '../../Panel';
import { Empty, Waiting } from '../parts';
import { Fields, Items, Newest, Words } from '../replies';

const ORDER_PAGE_DELAY_MS = 500;
const NOTICE_MS = 3000;

/** Three of the methods go by their Chinese names in every language. */
const methods: Record<string, () => Child> = {
  // The keys have to match those of the gateway's list, since Open reveals a tab only if its key
  // is in the reply.
  wechat: () => <Text id={6247} />,
  alipay: () => <Text id={6248} />,
  union: () => '雲閃付',
  qq: () => 'QQ支付',
  bank: () => '網銀支付',
};

const After = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * The payment gateway's addresses are derived from the general ones by replacing the first
 * 'Gateway' in each: a path of /Gateway becomes /PayGateway. Only orders set bOnce.
 */
function CallPayGateway(form: FormData, bOnce?: boolean) {
  const addresses = urlController.api3rdUrl.map((address) => address.replace('Gateway', 'PayGateway'));
  return CallGateway(addresses, form, Fields, bOnce);
}

/**
 * A reply of type 'form' has its data added to the address as a query, and one of type 'url' is
 * used as it is. Any other type, or an empty address, gives undefined, which CreateOrder reports
 * as a failed order.
 */
function OrderPage({ redirect_type, redirect_url, form }: Record<string, unknown>): string | undefined {
  const address = Words(redirect_url);
  if (!address) return undefined;
  if (redirect_type === 'form') return `${address}?data=${Words(Fields(form).data)}`;
  return redirect_type === 'url' ? address : undefined;
}

/** Deposits through the operator's payment gateway: a method, one of its channels and an amount. */
export class PaymentPanel {
  private readonly listRequests = new Newest();
  private thirdDataArr: Record<string, unknown> = {};
  /** The chosen channel; always one that is on show. */
  private psID?: string;
  /**
   * Keeps the submit button disabled through CheckOrder, even if the player types or changes
   * channel while an order is under way.
   */
  private bOrdering = false;

  /**
   * All tabs start hidden, and Open reveals those that the gateway offers.
   */
  private readonly tabs = new Map(
    Object.entries(methods).map(([method, Label]) => [
      method,
      <button type="button" id={`third_item_${method}`} hidden onClick={() => this.ClickThirdItemFunc(method)}>
        {Label()}
      </button>,
    ]),
  );
  private readonly channels = <div id="port_container" />;
  private readonly input = (
    <input
      id="third_input"
      class="input"
      inputmode="numeric"
      autocomplete="off"
      aria-describedby="third_reading"
      onInput={() => this.CheckOrder()}
    />
  ) as HTMLInputElement;
  private readonly currency = GetBrand().bOwnCurrency ? gData.myData.currencyCode : 'RMB';
  /** The amount as it will be ordered, or why it cannot be. */
  private readonly reading = <p id="third_reading" role="status" />;
  private readonly submit = (
    <button type="button" id="third_submit_btn" class="btn go" disabled onClick={() => this.CreateOrder()}>
      <Text id={781} />
    </button>
  );
  /** Stands in for `submit` when the order's page came too late for the browser to open a window unasked. */
  private readonly pageLink = (
    <a id="third_page_link" class="btn go" target="_blank" rel="noopener" hidden onClick={() => this.CheckOrder()}>
      <Text id={6244} />
      <Icon name="forward" />
    </a>
  );
  /**
   * Field initialisers run from top to bottom, so the elements used in the body and foot have to
   * be declared above this one.
   */
  private readonly panel = new Panel({
    id: 'deposit_mask',
    title: 6244,
    class: 'account-panel',
    closeID: 'deposit_close_btn',
    closeSound: Effect.Button,
    bOutlastsCloseUI: true,
    head: (
      <div id="third_list" class="tabs">
        {[...this.tabs.values()]}
      </div>
    ),
    body: (
      <div id="third_content">
        <Text id={6245} class="dim" />
        {this.channels}
        <label for="third_input" class="dim">
          <Text id={6249} />
        </label>
        <div class="amount">
          {this.input}
          <b id="myCurrency">{this.currency}</b>
        </div>
        {this.reading}
      </div>
    ),
    foot: [this.submit, this.pageLink],
  });

  async Open(): Promise<void> {
    this.Show();
    // An order's page still waits to be opened.
    if (!this.pageLink.hidden) return;
    // Only while no channel is chosen; on later openings the old channels stay usable until the
    // reply comes.
    if (this.psID === undefined) Fill(this.channels, <Waiting />);
    const { sid, currencyCode: currency } = gData.myData;
    const reply = await this.listRequests.Of(
      CallPayGateway({ code: 'service', action: 'getPaymentList', sid, currency }),
    );
    // A call without a usable reply changes nothing, and neither does a failed one while a channel
    // is chosen. A failure without a channel goes on with an empty list, so that the waiting sign
    // gives way to the empty one.
    if (!reply || (!reply.bOk && this.psID !== undefined)) return;
    this.thirdDataArr = reply.bOk ? Fields(reply.result.list) : {};
    for (const [method, tab] of this.tabs) if (method in this.thirdDataArr) tab.hidden = false;
    // Picks the first visible tab. If there is none, the parameter's default '' matches no method
    // and no tab is marked.
    this.ClickThirdItemFunc([...this.tabs].find(([, tab]) => !tab.hidden)?.[0]);
  }

  /** As it was left, without asking for the list. */
  Show(): void {
    this.panel.Open();
  }

  Close(): void {
    this.panel.Close();
  }

  private ClickThirdItemFunc(chosen = ''): void {
    for (const [method, tab] of this.tabs) SetChosen(tab, method === chosen);
    // A channel without an ID could not be named in an order, so it is not offered.
    const channels = Items(this.thirdDataArr[chosen]).filter(({ ps_id }) => Words(ps_id) !== '');
    const buttons = channels.map((channel) => (
      <button type="button" class="btn channel" onClick={() => ClickChannelFunc(channel)}>
        {Words(channel.name)}
      </button>
    ));
    // Without a channel, psID becomes undefined and CheckOrder disables the submit button.
    // Channels are compared by identity, so two with equal contents are still marked separately.
    const ClickChannelFunc = (channel: Record<string, unknown> | undefined) => {
      for (const [index, button] of buttons.entries()) SetChosen(button, channels[index] === channel);
      this.input.placeholder = channel ? `${Words(channel.single_min)} - ${Words(channel.single_max)}` : '';
      this.psID = channel && Words(channel.ps_id);
      this.CheckOrder();
    };
    Fill(this.channels, buttons.length > 0 ? buttons : <Empty icon="wallet" />);
    ClickChannelFunc(channels[0]);
  }

  /** Nothing when the field holds no amount that can be ordered: orders are in whole units, and none is rounded. */
  private get amount(): number | undefined {
    // Text that cannot be read counts as 0 and is refused like a typed 0. So 100 passes, while
    // 100.5 fails as it is not a whole number.
    const amount = ReadAmount(this.input.value, session.lang) ?? 0;
    return amount > 0 && Number.isSafeInteger(amount) ? amount : undefined;
  }

  private CheckOrder(): void {
    const { amount, input, psID } = this;
    // A comma or a point between the thousands would itself have two readings.
    Fill(
      this.reading,
      amount !== undefined && <b class="gold">{`${format(amount, 0, 3, '\u00a0')} ${this.currency}`}</b>,
    );
    input.removeAttribute('aria-invalid');
    // An amount that is present but unusable leaves the button enabled, so that a click can
    // explain the trouble through RefuseAmount.
    this.submit.toggleAttribute('disabled', psID === undefined || input.value.trim() === '' || this.bOrdering);
    // Any change withdraws the link to an earlier order's page and brings the submit button back.
    this.ShowPageLink(false);
  }

  private RefuseAmount(): void {
    Fill(this.reading, <Text id="amount_unclear" />);
    this.input.setAttribute('aria-invalid', 'true');
    this.input.focus();
  }

  /**
   * Exactly one of the two is visible, and Open takes a visible link as the sign of an unopened
   * page.
   */
  private ShowPageLink(bShow: boolean): void {
    this.pageLink.hidden = !bShow;
    this.submit.hidden = bShow;
  }

  private SetOrdering(bOrdering: boolean): void {
    // Has to be set before CheckOrder, which reads it to enable or disable the button.
    this.bOrdering = bOrdering;
    Fill(this.submit, bOrdering && <i class="spinner" />, <Text id={781} />);
    this.CheckOrder();
  }

  /** One order at a time. A pause after each keeps the second tap of a double one from ordering again. */
  private async CreateOrder(): Promise<void> {
    // Read before the first await, so the order is for the channel and amount on show at the
    // click, whatever is changed later.
    const { psID, amount } = this;
    if (amount === undefined) return this.RefuseAmount();
    const { sid, memberID } = gData.myData;
    const order = { sid, code: 'payment', action: 'creatOrder', ps_id: psID, amount, bank: '' };
    this.SetOrdering(true);
    const reply = await CallPayGateway(order, true);
    const page = reply.bOk ? WebAddress(OrderPage(reply.result), location.href) : undefined;
    // The button is still disabled during this pause: with a reply after 800 ms, it comes back
    // after 1300 ms.
    await After(ORDER_PAGE_DELAY_MS);
    // Comes before the returns below, so the button recovers in every case, and before
    // ShowPageLink, because the CheckOrder inside it hides the link.
    this.SetOrdering(false);
    // The player may have logged out meanwhile.
    if (memberID !== gData.myData.memberID) return;
    if (!page) return ShowMessage('text_order_failed', NOTICE_MS);
    this.pageLink.setAttribute('href', page);
    // The link appears when the browser reports that the click no longer counts, or cannot tell.
    // The window is tried either way.
    this.ShowPageLink(!navigator.userActivation?.isActive);
    OpenWindow(page);
  }
}
