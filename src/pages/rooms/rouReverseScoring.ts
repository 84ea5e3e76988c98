/*
 * Starts the reverse-scoring roulette room page from its own definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { rouletteReverseScoringRoom } from '../../rooms/rouReverseScoring/room';

StartRoom(rouletteReverseScoringRoom);
