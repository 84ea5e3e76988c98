/*
 * Puts two roulette games through the shared layout walk with the same layouts and the same
 * controls to reveal; the `onlyrou` mode goes with `roulette` alone.
 */
import { roulette } from '../src/games/roulette';
import { rouletteReverseScoring } from '../src/games/rouletteReverseScoring';
import { WalkLayouts } from './support/roomWalk';

const walk = {
  layouts: [0, 1, 2, 3, 4, 6, 7, 8],
  reveals: [
    '#btn-video',
    '#cardroad_btn',
    '#cardroadtable_list_btn2',
    '#cardroad_close_btn',
    '#changeplaytype',
    '#btn-lastbet',
    '#mantissabet-close',
    '#btn-neighbor',
    '#neighbor_3',
    '#btn-random',
    '#random-close',
  ],
} as const;

WalkLayouts({ ...walk, game: roulette, mode: 'onlyrou' });
WalkLayouts({ ...walk, game: rouletteReverseScoring });
