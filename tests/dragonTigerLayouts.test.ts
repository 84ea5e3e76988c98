import { dragonTiger2 } from '../src/games/dragonTiger';
import { WalkLayouts } from './support/roomWalk';

// The second game's board is the first's with one area more.
WalkLayouts({
  game: dragonTiger2,
  mode: 'onlydgtg2',
  layouts: [0, 1, 2, 3, 4, 6, 7, 8],
  reveals: ['#betSwitchBtn', '#bet_attach_btn', '.sheet .panel-head > button'],
});
