/*
 * Adds a tool button, in four listed games only, that asks the top window to open its member list.
 */
import { PostToTop } from '../../common/frames';
import { dtGameID } from '../../protocol/gameID';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import type { RoomModule } from '../RoomModule';
import { AddSpareTool } from './toolButtons';

const gamesWithList: number[] = [dtGameID.bacNet, dtGameID.dgTgNet, dtGameID.dgTg2Net, dtGameID.andarBaharNet];

const Open = () => PostToTop('ShowMemberList', { action: 'Open' });

/** The button of the top window's list of the players at this table. */
export const ui_roomMemberList: RoomModule = {
  Init() {
    // The game is read once, at Init, so gData.myGameID has to be set before the modules start.
    if (!gamesWithList.includes(gData.myGameID)) return;
    AddSpareTool(<IconButton id="btn_thistable" class="glass" icon="users" name="room_players" onClick={Open} />);
  },
};
