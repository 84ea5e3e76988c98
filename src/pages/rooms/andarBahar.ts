/*
 * Starts the Andar Bahar room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { andarBaharRoom } from '../../rooms/andarBahar/room';

StartRoom(andarBaharRoom);
