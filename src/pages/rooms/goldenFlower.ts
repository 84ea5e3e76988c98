/*
 * Starts the golden flower room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { goldenFlowerRoom } from '../../rooms/goldenFlower/room';

StartRoom(goldenFlowerRoom);
