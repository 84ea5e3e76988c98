/*
 * Defines one multi-table cell that serves both dragonTiger and dragonTiger2. Bet area names tie
 * the definition together: a name in zones takes its colour from the same key in tones, and a
 * counter points to its area by it. The counters and statistics read their numbers from the road
 * record through Wins, and TwoHands shows the cards of the two sides with their scores.
 */
import { dragonTiger, dragonTiger2, dragonTigerCardAreas, IsDragonTigerAreaClosed } from '../../../games/dragonTiger';
import { dragonTigerRoads } from '../../../roads/families';
import { CellModule } from '../CellModule';
import { FamilyRoads, Wins } from './familyRoads';
import { TwoHands } from './Hands';

/**
 * The first row in each form, and the only one in the phone and classic forms.
 */
const sides = ['Dragon', 'Tie', 'Tiger'];

/**
 * Each game is copied before IsAreaClosed is set, so the shared game objects stay as they are. The
 * dragon hand reads bankerScore and the tiger hand playerScore, and swapping them would put each
 * score under the other hand.
 */
export const lobby_ui_group_dgTg_Multiple = new CellModule({
  games: [dragonTiger, dragonTiger2].map((game) => ({ ...game, IsAreaClosed: IsDragonTigerAreaClosed })),
  gameClass: 'dt',
  zones: {
    phone: [sides],
    classic: [sides],
    list: [sides, ['DragonOdd', 'TigerOdd', 'DragonEven', 'TigerEven']],
    slots: [sides, ['DragonOdd', 'DragonEven', 'TigerOdd', 'TigerEven']],
  },
  tones: {
    Dragon: 'red',
    DragonOdd: 'red',
    DragonEven: 'red',
    Tiger: 'blue',
    TigerOdd: 'blue',
    TigerEven: 'blue',
    Tie: 'green',
  },
  roads: FamilyRoads(dragonTigerRoads, [
    { name: 'xianwenlu', side: 1, text: 11, tone: 'red' },
    { name: 'zhuangwenlu', side: 2, text: 12, tone: 'blue' },
  ]),
  counters: [
    { ...Wins('Dragon', 302, 'red', 'dragonCount'), area: 'Dragon' },
    { ...Wins('Tiger', 301, 'blue', 'tigerCount'), area: 'Tiger' },
    { ...Wins('her', 'bead_equal', 'green', 'tieCount'), area: 'Tie' },
  ],
  statistics: [
    Wins('Tiger', 32, 'blue', 'tigerCount'),
    Wins('Dragon', 31, 'red', 'dragonCount'),
    Wins('her', 26, 'green', 'tieCount'),
    Wins('TigerOdd', 6335, 'blue', 'tigerOddCount'),
    Wins('DragonOdd', 6331, 'red', 'dragonOddCount'),
    Wins('TigerEven', 6336, 'blue', 'tigerEvenCount'),
    Wins('DragonEven', 6332, 'red', 'dragonEvenCount'),
  ],
  Outcome: TwoHands(
    { name: 'dragon', text: 31, tone: 'red', cardAreas: [dragonTigerCardAreas.dragon], score: 'bankerScore' },
    { name: 'tiger', text: 32, tone: 'blue', cardAreas: [dragonTigerCardAreas.tiger], score: 'playerScore' },
  ),
});
