import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import { PokerArea, type PokerGame } from './poker';
import { DefineGame } from './types';

const callFactor = 2;

export const caribbeanPoker: PokerGame = {
  ...DefineGame(dtGameID.caribbeanPokerNet, 6218, [
    { id: PokerArea.Ante, name: 'Stage_1', limit: '01', oddsKey: 'None', text: 6219 },
    { id: PokerArea.Call, name: 'Stage_2', limit: '01', limitFactor: callFactor, oddsKey: 'None', text: 6220 },
  ]),
  dealerAreas: Range(1, 5),
  playerAreas: Range(11, 15),
  callFactor,
  handTypes: [
    { oddsKey: 'None', text: 6499 },
    { oddsKey: 'AceKing', text: 'poker_aceKing' },
    { oddsKey: 'OnePair', text: 198 },
    { oddsKey: 'TwoPair', text: 'poker_twoPair' },
    { oddsKey: 'ThreeOfAKind', text: 691 },
    { oddsKey: 'Straight', text: 690 },
    { oddsKey: 'Flush', text: 689 },
    { oddsKey: 'FullHouse', text: 'poker_fullHouse' },
    { oddsKey: 'FourOfAKind', text: 'poker_fourOfAKind' },
    { oddsKey: 'StraightFlush', text: 692 },
    { oddsKey: 'RoyalFlush', text: 'poker_royalFlush' },
  ],
};
