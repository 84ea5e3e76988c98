import { PostToTop } from '../../common/frames';
import { gData } from '../../store/gData';

const NOT_FOR_GUESTS = 10024;

export const IsMember = (): boolean => gData.myData.memberID > 0;
export const HasRakeback = (): boolean => IsMember() && gData.myData.bShowValid;

export const ShowMessage = (msgID: number | string): void => PostToTop('ShowMessage', { data: { msgID, args: null } });
export const RefuseGuest = (): void => ShowMessage(NOT_FOR_GUESTS);
