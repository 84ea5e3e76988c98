import { dtGameID } from '../protocol/gameID';
import type { CardCode } from './cards';
import { type Bead, DecodeResultBits, LAST_SIDE_BET_ROUND } from './resultBits';
import { DefineGame, NamedArea } from './types';

const areas = [
  NamedArea(1, 'Dragon', '02', 31),
  NamedArea(2, 'Tiger', '02', 32),
  NamedArea(3, 'Tie', '03', 26),
  NamedArea(4, 'DragonOdd', '04', 6331),
  NamedArea(5, 'DragonEven', '04', 6332),
  NamedArea(6, 'TigerOdd', '04', 6335),
  NamedArea(7, 'TigerEven', '04', 6336),
  NamedArea(8, 'DragonRed', '05', 6334),
  NamedArea(9, 'DragonBlack', '05', 6333),
  NamedArea(10, 'TigerRed', '05', 6338),
  NamedArea(11, 'TigerBlack', '05', 6337),
];

/** Odd, even, red and black close late in a shoe. */
const SideBetsCloseAfter = (lastRound: number) => (areaID: number, gameNoRound: number) =>
  gameNoRound > lastRound && areaID >= 4 && areaID <= 11;

const IsClosedInRoom = SideBetsCloseAfter(LAST_SIDE_BET_ROUND);
/** The servers take the side bets for longer than the room offers them, and the multi-table page goes by the servers. */
export const IsDragonTigerAreaClosed = SideBetsCloseAfter(50);

export const dragonTiger = DefineGame(dtGameID.dgTgNet, 41, areas, IsClosedInRoom);
export const dragonTiger2 = DefineGame(
  dtGameID.dgTg2Net,
  6452,
  [...areas, NamedArea(12, 'Pair', '06', 198)],
  IsClosedInRoom,
);

/** The keys of `dtCard`. A side scores its card's rank: `bankerScore` is the dragon's, `playerScore` the tiger's. */
export const dragonTigerCardAreas = { dragon: 1, tiger: 2 } as const;

export const EncodeDragonTigerBead = (result: number, tiger: CardCode, dragon: CardCode): number =>
  result * 10000 + tiger * 100 + dragon;

/** Reads a code of `dataArr6`. */
export function DecodeDragonTigerBead(code: number): Bead | undefined {
  const result = DecodeResultBits(Math.floor(code / 10000));
  return result && { ...result, points: ((result.winner === 'SideA' ? code : Math.floor(code / 100)) % 100) % 20 };
}
