/*
 * Starts the Caribbean poker room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { caribbeanPokerRoom } from '../../rooms/caribbeanPoker/room';

StartRoom(caribbeanPokerRoom);
