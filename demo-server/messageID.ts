/** The ids by which the client's message table knows what the server has to say. */
export const MessageID = {
  DuplicateLogin: 2,
  InvalidLogin: 6,
  JoinFailed: 10,
  BetFailed: 1002,
  InsufficientBalance: 1005,
  UnderMinimum: 1006,
  OverMaximum: 1007,
  PasswordChanged: 1013,
  WrongPassword: 1014,
  SamePassword: 1015,
  OnlyAlphanumeric: 1016,
  NotForGuests: 10024,
} as const;
