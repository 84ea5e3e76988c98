/*
 * Starts the fan-tan room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { fanTanRoom } from '../../rooms/fanTan/room';

StartRoom(fanTanRoom);
