import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import { PokerArea, type PokerGame } from './poker';
import { DefineGame } from './types';

/** An entry of this game's `dtOdds` is [lose multiple, ante bonus, side bet]. */
const SIDE_ODDS_INDEX = 2;

export const tripleEdgePoker: PokerGame = {
  ...DefineGame(dtGameID.tripleEdgePokerNet, 6222, [
    { id: PokerArea.Ante, name: 'Stage_1', limit: '01', oddsKey: 'Straight', text: 6219 },
    { id: PokerArea.Call, name: 'Stage_2', limit: '02', oddsKey: 'Straight', text: 6220 },
    { id: PokerArea.Side, name: 'Stage_3', limit: '03', oddsKey: 'OnePair', oddsIndex: SIDE_ODDS_INDEX, text: 6223 },
  ]),
  dealerAreas: Range(1, 3),
  playerAreas: Range(11, 13),
  callFactor: 1,
  handTypes: [
    { oddsKey: 'None', text: 6499 },
    { oddsKey: 'OnePair', text: 198 },
    { oddsKey: 'Flush', text: 689 },
    { oddsKey: 'Straight', text: 690 },
    { oddsKey: 'ThreeOfAKind', text: 691 },
    { oddsKey: 'StraightFlush', text: 692 },
  ],
};
