/*
 * Starts the fish-shrimp-crab room page from its room definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { fishShrimpCrabRoom } from '../../rooms/fishShrimpCrab/room';

StartRoom(fishShrimpCrabRoom);
