import { Message, ShowMessage } from '../common/messages';
import type { TextID } from '../texts/texts';

/** Why a chip was not laid. */
export type Refusal =
  /** The account may not bet at this table. */
  | 'barred'
  /** The player has asked for a table and has no reply yet. */
  | 'joining'
  /** The table is not taking bets. */
  | 'stage'
  /** The stage is still betting, but its time is up. */
  | 'late'
  /** The player is asked to wait for the shuffle, or for the cards. */
  | 'shuffling'
  | 'dealing'
  /** The game has no such area, or the area takes no chip now. */
  | 'closed'
  | 'banned'
  /** The last bet has no record yet. */
  | 'locked'
  /** The amount is not a positive number. */
  | 'amount'
  | 'balance'
  | 'minimum'
  | 'maximum';

/** What a card that takes quick bets says in its own place, where other screens open the message box. */
export const lateText: TextID = 'multi_bets_closed';

const messages: Partial<Record<Refusal, number | string>> = {
  late: `text_${lateText}`,
  shuffling: Message.Shuffling,
  dealing: Message.Dealing,
  balance: Message.LowBalance,
  minimum: Message.UnderMinimum,
  maximum: Message.OverMaximum,
  banned: 'text_6541',
};

export const HasMessage = (refusal: Refusal | undefined): boolean => refusal !== undefined && refusal in messages;

/** Opens the message box for the refusals that have a message on every screen. The others pass in silence. */
export function TellRefusal(refusal: Refusal | undefined): void {
  const msgID = refusal && messages[refusal];
  if (msgID) ShowMessage(msgID);
}
