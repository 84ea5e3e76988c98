/*
 * Starts the reverse-scoring sic bo room page from its own definition.
 */
import { StartRoom } from '../../room/StartRoom';
import { sicBoReverseScoringRoom } from '../../rooms/sicBoReverseScoring/room';

StartRoom(sicBoReverseScoringRoom);
