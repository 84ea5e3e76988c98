/*
 * Defines the baccarat cell as data: its areas in each form, their colours, the roads, the win
 * counts and the card box. `CellModule` takes the whole. The box comes from `TwoHands`, which
 * finds the winner from the two scores, and `Reveal` tells which card areas to show for a given
 * one.
 */
import { baccarat, baccaratCardAreas, CardsBeforeThird } from '../../../games/baccarat';
import { KindText, kindNames, TableTypeOf } from '../../../games/tableTypes';
import { baccaratRoads } from '../../../roads/families';
import { CellModule } from '../CellModule';
import { FamilyRoads, Wins } from './familyRoads';
import { TwoHands } from './Hands';

const sides = ['Player', 'Tie', 'Banker'];
/**
 * Used both as `minorAreas` and within the zones, so a change here reaches each form.
 */
const pairs = ['PPair', 'BPair'];

/**
 * The `area` ties each count to a bet area, which `SideTotals` needs for its stakes when a
 * definition has no `sideTotals`.
 */
const counters = [
  { ...Wins('zhuang', 283, 'red', 'bankerCount'), area: 'Banker' },
  { ...Wins('xian', 286, 'blue', 'playerCount'), area: 'Player' },
  { ...Wins('her', 337, 'green', 'tieCount'), area: 'Tie' },
];

export const lobby_ui_group_Bac_Multiple = new CellModule({
  games: [baccarat],
  gameClass: 'bac',
  GetGameName: (groupType) => KindText(groupType, 'listName', kindNames),
  bCommission: true,
  bGoodRoads: true,
  minorAreas: pairs,
  zones: {
    phone: [[...sides, ...pairs]],
    classic: [[...sides, ...pairs]],
    list: [sides, pairs],
    slots: [sides, [...pairs, 'Big', 'PlayerDragonBonus', 'BankerDragonBonus', 'Small']],
  },
  tones: {
    Player: 'blue',
    PPair: 'blue',
    PlayerDragonBonus: 'blue',
    Banker: 'red',
    BPair: 'red',
    BankerDragonBonus: 'red',
    Tie: 'green',
  },
  roads: FamilyRoads(baccaratRoads, [
    { name: 'zhuangwenlu', side: 1, text: 10, tone: 'red' },
    { name: 'xianwenlu', side: 2, text: 9, tone: 'blue' },
  ]),
  counters,
  statistics: [
    Wins('zhuang', 24, 'red', 'bankerCount'),
    Wins('xian', 25, 'blue', 'playerCount'),
    Wins('her', 26, 'green', 'tieCount'),
    Wins('BPair', 164, 'red', 'bankerPairCount'),
    Wins('PPair', 160, 'blue', 'playerPairCount'),
  ],
  Outcome: TwoHands(
    { name: 'xian', text: 25, tone: 'blue', cardAreas: baccaratCardAreas.player, score: 'playerScore' },
    { name: 'zhuang', text: 24, tone: 'red', cardAreas: baccaratCardAreas.banker, score: 'bankerScore' },
  ),
  // At a squeeze table the first four cards wait for a fifth or for the score, and the newest stays hidden.
  Reveal(cardArea, { groupType }) {
    // An ordinary table gives back just the area asked for; a squeeze table leaves the choice to
    // `CardsBeforeThird`.
    return TableTypeOf(groupType).bSqueezes ? CardsBeforeThird(cardArea) : [cardArea];
  },
});
