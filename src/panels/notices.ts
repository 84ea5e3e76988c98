/*
 * Asks the top window to show a message, passing no arguments along.
 */
import { PostToTop } from '../common/frames';

const NOT_FOR_GUESTS = 10024;

export const ShowMessage = (msgID: number | string): void => PostToTop('ShowMessage', { data: { msgID, args: null } });
export const RefuseGuest = (): void => ShowMessage(NOT_FOR_GUESTS);
