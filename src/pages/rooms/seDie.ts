/*
 * Starts the seDie room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { seDieRoom } from '../../rooms/seDie/room';

StartRoom(seDieRoom);
