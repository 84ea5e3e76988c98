/*
 * Offers the payment channels and checks an order against them. Both commands read the same table,
 * so the limits a client is shown are the ones an order has to meet. Nothing is stored: an
 * accepted order only yields an address.
 */
import { Caller, type Commands, ErrorCode, Refusal } from './command';

const Channel = (ps_id: number, name: string, single_min: number, single_max: number) => ({
  ps_id,
  name,
  single_min,
  single_max,
});

const list = {
  wechat: [Channel(1, 'Demo QR', 10, 3000), Channel(2, 'Demo App', 100, 5000)],
  alipay: [Channel(3, 'Demo Wallet', 50, 20_000)],
  bank: [Channel(4, 'Demo Bank', 500, 50_000)],
};

/** The payment gateway, by the field `action`. An order leads to a placeholder, and no money moves. */
export const paymentActions: Commands = {
  getPaymentList(call) {
    Caller(call);
    return { list };
  },

  creatOrder(call) {
    Caller(call);
    // An order names a channel by ps_id alone, so ids must be unique across the three groups.
    const channels = Object.values(list).flat();
    const channel = channels.find(({ ps_id }) => ps_id === Number(call.form.get('ps_id')));
    if (!channel) throw new Refusal(ErrorCode.NotFound, 'unknown channel');
    const amount = Number(call.form.get('amount'));
    // The negated range also refuses NaN, which Number gives for text such as "abc". Both limits
    // count as valid: channel 1 takes 10 and 3000.
    if (!(amount >= channel.single_min && amount <= channel.single_max))
      throw new Refusal(ErrorCode.BadField, 'invalid amount');
    return { redirect_type: 'url', redirect_url: `${call.base}/placeholder/payment` };
  },
};
