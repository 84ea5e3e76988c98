import { SendToGame } from '../../../common/frames';
import { main } from '../../../core/main';
import { LOBBY, LOGIN_PAGE } from '../../../protocol/gameID';
import { Protocol } from '../../../protocol/protocol';
import { FollowedIDs } from '../../../store/followList';
import { gData } from '../../../store/gData';
import { IsSingleGameMode } from '../../menu/place';

export type Kind = 'dealer' | 'player';

/** A single-game mode has no lobby connection. */
const FollowConnection = () => (IsSingleGameMode() ? main.nowGameID : LOBBY);

export const FollowList = (kind: Kind): string => gData.myData[kind === 'dealer' ? 'follow2' : 'follow1'];

/** Asks where the followed people are. */
export function AskFollowStatus(kind: Kind): void {
  if (main.nowGameID === LOGIN_PAGE) return;
  const ids = FollowedIDs(FollowList(kind));
  if (kind === 'dealer') SendToGame(FollowConnection(), Protocol.FollowDealerStatus, { dealerIDArr: ids });
  else SendToGame(FollowConnection(), Protocol.FollowMemberStatus, { memberIDArr: ids });
}

/** Sends a whole new list. The store takes it from the server's answer. */
export function UpdateFollowThread(kind: Kind, list: string): void {
  if (kind === 'dealer') SendToGame(FollowConnection(), Protocol.SetFollowDealers, { follow2: list });
  else SendToGame(FollowConnection(), Protocol.SetFollowMembers, { follow1: list });
}
