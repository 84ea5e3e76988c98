import { PostToTop } from '../common/frames';
import { Exact } from '../common/money';
import { OddsOf } from '../games/odds';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';
import { betDesk } from './betDesk';

const COMMISSION = 0.05;

/** What a banker bet wins at a baccarat table. A `commission` of 1 means that none is taken. */
export function BankerOdds({ gameID, commission }: Pick<GroupRecord, 'gameID' | 'commission'>): number | undefined {
  const odds = OddsOf(gData.dtGame[gameID]?.dtOdds, 'Banker');
  return odds === undefined ? undefined : Exact(odds + (commission ? COMMISSION : 0));
}

/**
 * Asks for the table's other commission mode; the store and "UpdateOdds" follow by way of the top window.
 * False, with nothing asked, once the player has a bet in the round, recorded or on its way.
 */
export function SwitchCommission(group: GroupRecord, currentGameID = gData.myGameID): boolean {
  if (Object.keys(gData.GetMyMember(group)?.dtAreaBetMoney ?? {}).length > 0) return false;
  if (betDesk.At(group).length > 0) return false;
  const { gameID, groupID } = group;
  PostToTop('UpdateCommission', { gameID, groupID, commission: group.commission ? 0 : 1 });
  PostToTop('UpdateOdds', { gameID, groupID, currentGameID });
  return true;
}
