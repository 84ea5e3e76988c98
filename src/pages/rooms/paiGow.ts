/*
 * Starts the shared four-hand room with the pai gow variant.
 */
import { StartRoom } from '../../room/StartRoom';
import { FourHandRoom } from '../../rooms/fourHands/room';
import { paiGowVariant } from '../../rooms/paiGow/room';

StartRoom(FourHandRoom(paiGowVariant));
