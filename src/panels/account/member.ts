/*
 * Answers two questions about the current player from gData: a memberID above zero makes a member,
 * and rakeback also needs bShowValid.
 */
import { gData } from '../../store/gData';

export const IsMember = (): boolean => gData.myData.memberID > 0;
export const HasRakeback = (): boolean => IsMember() && gData.myData.bShowValid;
