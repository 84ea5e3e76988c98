/*
 * Starts the shared four-hand room with the niu niu variant.
 */
import { StartRoom } from '../../room/StartRoom';
import { FourHandRoom } from '../../rooms/fourHands/room';
import { niuNiuVariant } from '../../rooms/niuNiu/room';

StartRoom(FourHandRoom(niuNiuVariant));
