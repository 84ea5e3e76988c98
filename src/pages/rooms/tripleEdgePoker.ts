/*
 * Starts the triple edge poker room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { tripleEdgePokerRoom } from '../../rooms/tripleEdgePoker/room';

StartRoom(tripleEdgePokerRoom);
