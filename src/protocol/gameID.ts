/** Every game id by name. The order matters: a guest's open games and relayed messages follow it. */
export const dtGameID = {
  lobbyNet: 109,
  bacNet: 101,
  dgTgNet: 102,
  rouNet: 103,
  sicBoNet: 104,
  niuNiuNet: 105,
  samGongNet: 106,
  fanTanNet: 107,
  seDieNet: 108,
  fishShrimpCrabNet: 110,
  goldenFlowerNet: 111,
  paiGowNet: 112,
  thisBarNet: 113,
  twoDiceNet: 116,
  caribbeanPokerNet: 117,
  blackJackNet: 118,
  texasHoldemNet: 119,
  wheelOfFortuneNet: 120,
  tripleEdgePokerNet: 121,
  redBlackNet: 122,
  niuNiu2Net: 123,
  niuNiu3Net: 124,
  sicBoReverseScoringNet: 125,
  dgTg2Net: 126,
  blackJack2Net: 127,
  andarBaharNet: 128,
  rouReverseScoringNet: 129,
  bacPhone: 301,
  messenger: 801,
} as const;

export const allGameIDs: readonly number[] = Object.values(dtGameID);

export const LOBBY = dtGameID.lobbyNet;
export const CHAT = dtGameID.messenger;
/** The place on show before anyone has logged in. */
export const LOGIN_PAGE = 0;

/** A table's `gameStage`. */
export const Stage = { Shuffling: 0, Betting: 1, Dealing: 2, Result: 3, Closed: 4 } as const;

/** The key of `dtNowBet` under which the whole table's totals stand. */
export const WHOLE_TABLE = -1;

/** The providers of electronic games whose list the gateway gives. */
export const providerGameIDs: readonly number[] = [5008, 5009, 5010, 5011, 5026, 5031];
