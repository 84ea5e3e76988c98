import { dragonTiger2 } from '../src/games/dragonTiger';
import { layoutIDs } from '../src/protocol/layouts';
import { WalkLayouts } from './support/roomWalk';

// The second game's board is the first's with one area more.
WalkLayouts({
  game: dragonTiger2,
  mode: 'onlydgtg2',
  layouts: layoutIDs,
  reveals: ['#betSwitchBtn', '#bet_attach_btn', '.sheet .panel-head > button'],
});
