/*
 * Starts the shared four-hand room with the sam gong variant.
 */
import { StartRoom } from '../../room/StartRoom';
import { FourHandRoom } from '../../rooms/fourHands/room';
import { samGongVariant } from '../../rooms/samGong/room';

StartRoom(FourHandRoom(samGongVariant));
