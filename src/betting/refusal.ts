import { Message, ShowMessage } from '../common/messages';

/** Why a chip was not laid. */
export type Refusal =
  /** The account may not bet at this table. */
  | 'barred'
  /** The table is not taking bets. */
  | 'stage'
  /** The stage is still betting, but its time is up. */
  | 'late'
  /** The game has no such area, or the area takes no chip now. */
  | 'closed'
  | 'banned'
  /** The server has yet to answer the last bet. */
  | 'locked'
  /** The amount is not a positive number. */
  | 'amount'
  | 'balance'
  | 'maximum';

const messages: Partial<Record<Refusal, number | string>> = {
  balance: Message.LowBalance,
  maximum: Message.OverMaximum,
  banned: 'text_6541',
};

/** Opens the message box for the refusals that have a message on every screen. The others pass in silence. */
export function TellRefusal(refusal: Refusal | undefined): void {
  const msgID = refusal && messages[refusal];
  if (msgID) ShowMessage(msgID);
}
