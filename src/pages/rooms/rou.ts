/*
 * Starts the roulette room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { rouletteRoom } from '../../rooms/rou/room';

StartRoom(rouletteRoom);
