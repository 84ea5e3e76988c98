import { SpeechID } from '../../common/sounds';
import { PokerArea } from '../../games/poker';
import { SIDE_ODDS_INDEX, tripleEdgePoker } from '../../games/tripleEdgePoker';
import { PokerRoom } from '../poker/room';

export const tripleEdgePokerRoom = PokerRoom({
  game: tripleEdgePoker,
  mode: 'onlytripleedgepoker',
  welcome: SpeechID('tripleEdgePoker', 1),
  leastWinners: 2,
  payTables: [
    { title: 6223, oddsIndex: SIDE_ODDS_INDEX, areaID: PokerArea.Side },
    { title: 'poker_anteBonus', oddsIndex: 1 },
  ],
});
