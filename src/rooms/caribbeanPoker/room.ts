/*
 * Configures the shared poker room for Caribbean poker, with its own mode and welcome.
 */
import { SpeechID } from '../../common/sounds';
import { caribbeanPoker } from '../../games/caribbeanPoker';
import { PokerRoom } from '../poker/room';

export const caribbeanPokerRoom = PokerRoom({
  game: caribbeanPoker,
  mode: 'onlycaribbeanpoker',
  welcome: SpeechID('caribbeanPoker', 1),
  leastWinners: 1,
});
