import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import type { LimitCode } from '../protocol/serverMessage';
import { type CardCode, DecodeCard } from './cards';
import { type Bead, DecodeResultBits, LAST_SIDE_BET_ROUND } from './resultBits';
import { type BetArea, DefineGame, NamedArea } from './types';

const superTieLimits: readonly LimitCode[] = ['11', '11', '11', '11', '12', '12', '13', '13', '12', '12'];

/** A tie at 0 to 9 points, in that order. */
export const superTieAreas: readonly BetArea[] = superTieLimits.map((limit, points) => ({
  ...NamedArea(15 + points, `SuperTie${points}`, limit, 6330),
  detail: String(points),
}));

const areas = [
  NamedArea(1, 'Banker', '02', 24),
  NamedArea(2, 'Player', '02', 25),
  NamedArea(3, 'Tie', '03', 26),
  NamedArea(4, 'BPair', '04', 268),
  NamedArea(5, 'PPair', '04', 269),
  NamedArea(6, 'Big', '05', 270),
  NamedArea(7, 'Small', '05', 271),
  NamedArea(8, 'BankerNatural', '06', 6313),
  NamedArea(9, 'PlayerNatural', '06', 6314),
  NamedArea(10, 'Super6', '07', 6315),
  NamedArea(11, 'AnyPair', '08', 6316),
  NamedArea(12, 'PerfectPair', '09', 6317),
  NamedArea(13, 'BankerDragonBonus', '10', 6318),
  NamedArea(14, 'PlayerDragonBonus', '10', 6319),
  ...superTieAreas,
];

const earlyAreaIDs = [6, 7, ...Range(15, 24)];

/** Big, Small and the super ties close late in a shoe. */
export const IsBaccaratAreaClosed = (areaID: number, gameNoRound: number): boolean =>
  gameNoRound > LAST_SIDE_BET_ROUND && earlyAreaIDs.includes(areaID);

export const baccarat = DefineGame(dtGameID.bacNet, 40, areas, IsBaccaratAreaClosed);
export const baccaratPhone = DefineGame(dtGameID.bacPhone, 'game_baccarat_phone', areas, IsBaccaratAreaClosed);

/** The keys of `dtCard`: each hand's first, second and third card. */
export const baccaratCardAreas = { player: [1, 3, 5], banker: [2, 4, 6] } as const;

/** The cards that were dealt before a third card; none for any other number that a server may send. */
export const CardsBeforeThird = (cardArea: number): number[] =>
  cardArea === 5 || cardArea === 6 ? Range(1, cardArea - 1) : [];

/** Tens and pictures count 0, and so does a place without a card. */
export function BaccaratCardPoints(code: CardCode | undefined): number {
  const rank = DecodeCard(code)?.rank ?? 0;
  return rank < 10 ? rank : 0;
}

/** The running total of the cards dealt so far. */
export const BaccaratPoints = (cards: readonly (CardCode | undefined)[]): number =>
  cards.reduce<number>((sum, code) => sum + BaccaratCardPoints(code), 0) % 10;

export const EncodeBaccaratBead = (result: number, playerPoints: number, bankerPoints: number): number =>
  result * 100 + playerPoints * 10 + bankerPoints;

/** Reads a code of `dataArr6`. */
export function DecodeBaccaratBead(code: number): Bead | undefined {
  const result = DecodeResultBits(Math.floor(code / 100));
  return result && { ...result, points: (result.winner === 'SideA' ? code : Math.floor(code / 10)) % 10 };
}
