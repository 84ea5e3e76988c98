import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';

/** What the player has chosen on the lobby screen, for the lists and the multi-table page to read. */
export const choices = {
  /** The selected hall; empty for all of them. */
  hallType: '',
  /** The kinds of good road that the player wants marked. */
  setGoodroadType: [] as readonly number[],
  /** False while the player scrolls the cards, and for half a second after. */
  bRunAnime: true,
};

export const GetHallName = ({ tableDtExtend }: GroupRecord): string =>
  (gData.myData.accountType === 2 ? tableDtExtend.phoneGroupName : tableDtExtend.netGroupName) ?? '';
