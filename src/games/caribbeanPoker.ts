/*
 * Defines Caribbean poker as two stakes, the card areas of dealer and player, and the hand names
 * from weakest to strongest.
 */
import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import { PokerArea, type PokerGame } from './poker';
import { DefineGame } from './types';

/**
 * Feeds both the call area's `limitFactor` and the game's `callFactor`, so the two stay equal.
 */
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
    'None',
    'AceKing',
    'OnePair',
    'TwoPair',
    'ThreeOfAKind',
    'Straight',
    'Flush',
    'FullHouse',
    'FourOfAKind',
    'StraightFlush',
    'RoyalFlush',
  ],
};
