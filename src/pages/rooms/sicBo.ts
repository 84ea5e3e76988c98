/*
 * Starts the sic bo room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { sicBoRoom } from '../../rooms/sicBo/room';

StartRoom(sicBoRoom);
