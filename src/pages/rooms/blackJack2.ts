/*
 * Starts the blackjack room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { blackJackRoom } from '../../rooms/blackJack2/room';

StartRoom(blackJackRoom);
