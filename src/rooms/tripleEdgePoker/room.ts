/*
 * Builds a poker room by handing PokerRoom its game, mode, welcome clip and least winners.
 */
import { SpeechID } from '../../common/sounds';
import { tripleEdgePoker } from '../../games/tripleEdgePoker';
import { PokerRoom } from '../poker/room';

export const tripleEdgePokerRoom = PokerRoom({
  game: tripleEdgePoker,
  mode: 'onlytripleedgepoker',
  welcome: SpeechID('tripleEdgePoker', 1),
  leastWinners: 2,
});
