import { PostToTop } from './frames';
import { session } from './session';

/** A player who was handed over by a host site, with no address to go back to, has nowhere to leave to. */
export const CanLeave = (): boolean => !session.bSidLogin || Boolean(session.returnurl);

export function AskToLeave(): void {
  PostToTop('ShowConfirm', { data: { msgID: 'text_6286' }, yesString: 'LocationReload' });
}
