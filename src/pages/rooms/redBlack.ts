/*
 * Starts the red-black room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { redBlackRoom } from '../../rooms/redBlack/room';

StartRoom(redBlackRoom);
