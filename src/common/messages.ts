import { PostToTop } from './frames';

/** The ids of the message table that the client raises itself. The servers raise the others. */
export const Message = {
  InvalidAccount: 6,
  JoinFailed: 10,
  BetFailed: 1002,
  LowBalance: 1005,
  UnderMinimum: 1006,
  OverMaximum: 1007,
  CheckBet: 1008,
  EmptyFields: 10002,
  Shuffling: 10010,
  Dealing: 10011,
  PasswordsDiffer: 10013,
  EnableFlash: 10017,
  Maintenance: 10021,
  NotOpen: 10022,
  AskToTip: 10023,
  NotForGuests: 10024,
  ListFull: 10025,
  AskToCall: 10027,
  BadPromotionCode: 10028,
  BadCurrency: 10029,
  BadAccount: 10030,
  BadPassword: 10031,
  BadName: 10032,
  Registered: 10033,
  NotRegistered: 10034,
  AlreadyBet: 10035,
  BadPhone: 10036,
  AskToPlayVideo: 10037,
} as const;

/** Opens the top window's message box on a message id or a text class. */
export const ShowMessage = (msgID: number | string, millisec?: number): void =>
  PostToTop('ShowMessage', { data: { msgID, args: null }, millisec });
export const RefuseGuest = (): void => ShowMessage(Message.NotForGuests);
