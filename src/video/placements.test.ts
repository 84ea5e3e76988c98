/*
 * Checks where FindPlacement puts the video. Place completes a partial situation with usual values
 * and turns the answer into one string, which the table of cases compares with expected numbers
 * and the last test searches for gaps over every game and layout.
 */
import { expect, test } from 'vitest';
import { games } from '../games/games';
import { layoutIDs } from '../protocol/layouts';
import { FindPlacement, type Situation } from './placements';

/**
 * Gives "x y; width height" in percent, with "stays" for a half that FindPlacement leaves
 * undefined.
 */
function Place(situation: Partial<Situation>): string {
  const usual = {
    gameID: 101,
    groupID: 1,
    groupType: 1,
    ui: 6,
    bPortrait: false,
    status: 0,
    bSecondVideo: false,
  } as const;
  const { position, scaling } = FindPlacement({ ...usual, ...situation });
  return [position, scaling].map((part) => (part ? Object.values(part).join(' ') : 'stays')).join('; ');
}

// The first fitting entry wins. With ui 3 and status 1 the usual table meets an entry without
// numbers and stays, but group 590 lies within 581 to 600 and meets an earlier entry, which gives
// -29 -30; 180 180.
test.each<[Partial<Situation>, string]>([
  [{ ui: 4, bPortrait: true, status: 1 }, '-102 -33; 300 100'],
  [{ ui: 99, bPortrait: true, status: 1 }, '-100 -33; 300 100'],
  [{ ui: 3, status: 1 }, 'stays; stays'],
  [{ ui: 3, status: 1, gameID: 122, groupID: 590 }, '-29 -30; 180 180'],
  [{ ui: 3, groupType: 32, bSecondVideo: true }, '8 8; 50 60'],
  [{ ui: 3, groupType: 32 }, '10 3; 90 86'],
  [{ ui: 4, status: 1, groupType: 21, groupID: 506 }, '-26 -47; 130 130'],
  [{ ui: 7, bPortrait: true, status: 1, groupType: 22 }, 'stays; stays'],
  [{ ui: 7, bPortrait: true, status: 1, groupType: 22, groupID: 203 }, '-102 -37; 300 100'],
  [{ ui: 7, groupType: 17, groupID: 552 }, 'stays; stays'],
  [{ ui: 7, groupType: 17, groupID: 552, status: 1 }, '-100 -143; 300 300'],
  [{ ui: 7, groupType: 17, groupID: 512 }, '0 0; 100 89'],
  [{ ui: 8, groupType: 17, status: 1 }, 'stays; 250 250'],
  [{ ui: 8, groupType: 17, groupID: 512, status: 1 }, '-9.5 -32; 130 130'],
  [{ ui: 7, gameID: 103, status: 4 }, '8 23; 50 50'],
  [{ ui: 7, gameID: 103, status: 2 }, '0.5 45; 28 28'],
  [{ ui: 7, gameID: 107, status: 3 }, '-33 -12; 100 100'],
  [{ ui: 5, gameID: 127 }, '0 5; 100 56'],
  [{ ui: 98, gameID: 107 }, '0 8; 75 70'],
  [{ ui: 8, gameID: 127, status: 1 }, '11.5 0; 88.5 100'],
])('%j puts the video at %s', (situation, placement) => expect(Place(situation)).toBe(placement));

test('every game has a place in every layout, to which a tap on the floating video returns', () => {
  for (const gameID of games.keys()) {
    for (const ui of layoutIDs) {
      for (const bPortrait of [3, 5, 6, 8].includes(ui) ? [false] : [false, true]) {
        const usual = Place({ gameID, ui, bPortrait });
        // Either half missing fails here, since the video would then keep what an earlier room
        // gave it.
        expect(usual, `game ${gameID}, layout ${ui}`).not.toContain('stays');
        expect(Place({ gameID, ui, bPortrait, status: 2 })).toBe(usual);
      }
    }
  }
});
