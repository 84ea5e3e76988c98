import { PostToTop } from '../../common/frames';
import { IconButton } from '../../ui/IconButton';
import type { RoomModule } from '../RoomModule';
import { thisRoom } from '../thisRoom';
import { AddSpareTool } from './toolButtons';

const Open = () => PostToTop('ShowMemberList', { action: 'Open' });

/** The button of the top window's list of the players at this table. */
export const ui_roomMemberList: RoomModule = {
  Init() {
    if (!thisRoom.bMemberList) return;
    AddSpareTool(<IconButton id="btn_thistable" class="glass" icon="users" name="room_players" onClick={Open} />);
  },
};
