import { expect, test } from 'vitest';
import { games } from './games';

// The server knows an area by its id alone, and a wrong limit pair lets a refused bet through.
// Each entry is id, name and limit pair, in send order. The larger tables are tested beside their games.
test.each([
  [
    101,
    `1 Banker 02, 2 Player 02, 3 Tie 03, 4 BPair 04, 5 PPair 04, 6 Big 05, 7 Small 05, 8 BankerNatural 06,
    9 PlayerNatural 06, 10 Super6 07, 11 AnyPair 08, 12 PerfectPair 09, 13 BankerDragonBonus 10,
    14 PlayerDragonBonus 10, 15 SuperTie0 11, 16 SuperTie1 11, 17 SuperTie2 11, 18 SuperTie3 11, 19 SuperTie4 12,
    20 SuperTie5 12, 21 SuperTie6 13, 22 SuperTie7 13, 23 SuperTie8 12, 24 SuperTie9 12`,
  ],
  [
    126,
    `1 Dragon 02, 2 Tiger 02, 3 Tie 03, 4 DragonOdd 04, 5 DragonEven 04, 6 TigerOdd 04, 7 TigerEven 04,
    8 DragonRed 05, 9 DragonBlack 05, 10 TigerRed 05, 11 TigerBlack 05, 12 Pair 06`,
  ],
  [108, '1 Odd 02, 2 Even 02, 3 R4 04, 4 W4 04, 5 R3W1 03, 6 W3R1 03, 7 Big 02, 8 Small 02'],
  [111, '1 Phoenix 02, 2 Dragon 02, 3 Pair9Plus 03, 4 Straight 04, 5 Flush 05, 6 StraightFlush 06, 7 AnyTriple 07'],
  [117, '1 Stage_1 01, 2 Stage_2 01'],
  [121, '1 Stage_1 01, 2 Stage_2 02, 3 Stage_3 03'],
  [122, '1 Red 01, 2 Black 02, 3 Luck 03'],
  [128, '1 Andar 01, 2 Bahar 02'],
])('the bet areas of game %i', (gameID, areas) => {
  expect(games.get(gameID)?.areas.map(({ id, name, limit }) => `${id} ${name} ${limit}`)).toEqual(areas.split(/,\s+/));
});
