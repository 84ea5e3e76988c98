/*
 * Builds one poker game's constant description: three bet areas with lookups by id and name from
 * `DefineGame`, plus the card areas and hand names.
 */
import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import { PokerArea, type PokerGame } from './poker';
import { DefineGame } from './types';

/** The side bet's multiple comes after the ante's in an entry of `dtOdds`. */
const SIDE_ODDS_INDEX = 2;

/**
 * Ante and call share the `Straight` odds at the default place 1, while the side bet reads
 * `OnePair` at 2.
 */
export const tripleEdgePoker: PokerGame = {
  ...DefineGame(dtGameID.tripleEdgePokerNet, 6222, [
    { id: PokerArea.Ante, name: 'Stage_1', limit: '01', oddsKey: 'Straight', text: 6219 },
    { id: PokerArea.Call, name: 'Stage_2', limit: '02', oddsKey: 'Straight', text: 6220 },
    { id: PokerArea.Side, name: 'Stage_3', limit: '03', oddsKey: 'OnePair', oddsIndex: SIDE_ODDS_INDEX, text: 6223 },
  ]),
  dealerAreas: Range(1, 3),
  playerAreas: Range(11, 13),
  callFactor: 1,
  handTypes: ['None', 'OnePair', 'Flush', 'Straight', 'ThreeOfAKind', 'StraightFlush'],
};
