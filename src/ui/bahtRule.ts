import { SPECIAL_TABLE } from '../games/tableTypes';
import { dtGameID } from '../protocol/gameID';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';

const games: readonly number[] = [dtGameID.bacNet, dtGameID.andarBaharNet];

/** Neither the lobby nor the multi-table page lists two games' special tables for players with Thai baht. */
export const IsHiddenInBaht = ({ gameID, groupType }: GroupRecord): boolean =>
  groupType === SPECIAL_TABLE && games.includes(gameID) && gData.myData.currencyCode === 'THB';
