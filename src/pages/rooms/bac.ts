/*
 * Starts the baccarat room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { baccaratRoom } from '../../rooms/bac/room';

StartRoom(baccaratRoom);
