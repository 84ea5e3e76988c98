/*
 * Builds the Dragon Tiger room for the page's game ID and starts it.
 */
import { PageGameID } from '../../frame/pageAddress';
import { StartRoom } from '../../room/StartRoom';
import { DragonTigerRoom } from '../../rooms/dgTg/room';

StartRoom(DragonTigerRoom(PageGameID()));
