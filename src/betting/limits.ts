import { Exact } from '../common/money';
import type { BetArea } from '../games/types';
import { gData } from '../store/gData';

/** The least and the most that the player may have on an area, in whole units. */
export function AreaLimits(gameID: number, { limit, limitFactor = 1 }: BetArea): { min: number; max: number } {
  const game = gData.dtGame[gameID];
  const Whole = (value = 0) => Math.ceil(Exact(value * limitFactor));
  return { min: Whole(game?.[`minBet${limit}`]), max: Whole(game?.[`maxBet${limit}`]) };
}
