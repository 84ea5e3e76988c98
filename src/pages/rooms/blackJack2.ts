import { StartRoom } from '../../room/StartRoom';
import { BlackJackRoom } from '../../rooms/blackJack2/room';

StartRoom(BlackJackRoom());
