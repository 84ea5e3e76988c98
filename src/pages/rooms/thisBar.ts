/*
 * Starts the shared four-hand room with the thisBar variant.
 */
import { StartRoom } from '../../room/StartRoom';
import { FourHandRoom } from '../../rooms/fourHands/room';
import { thisBarVariant } from '../../rooms/thisBar/room';

StartRoom(FourHandRoom(thisBarVariant));
