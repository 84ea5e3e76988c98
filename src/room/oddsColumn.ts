import { Exact } from '../common/money';
import { OddsOf } from '../games/odds';
import type { BetArea } from '../games/types';
import { gData } from '../store/gData';

/** What the settlement's odds column says of an area: the served odds, or nothing when there are none. */
export function ServedOdds({ oddsKey, oddsIndex }: BetArea): string {
  const odds = OddsOf(gData.dtGame[gData.myGameID]?.dtOdds, oddsKey, oddsIndex);
  return odds === undefined ? '' : `1:${Exact(odds)}`;
}
