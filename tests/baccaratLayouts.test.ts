/*
 * Walks the baccarat room through every listed layout, pressing the `reveals` to reach areas that
 * are not in view at first.
 */
import { baccarat, superTieAreas } from '../src/games/baccarat';
import { layoutIDs } from '../src/protocol/layouts';
import { WalkLayouts } from './support/roomWalk';

WalkLayouts({
  game: baccarat,
  mode: 'onlybac',
  layouts: layoutIDs,
  reveals: [
    '#landscapeBetSwitchBtn',
    '#betSwitchBtn',
    '#naturalDragonBonu',
    '#SuperTie',
    '#superTieUnfoldBtn',
    '#bet_attach_btn',
    '#attachSuperTie',
    '.sheet .panel-head > button',
  ],
  // Layouts 4, 6, 7 and 8 must show every area.
  Missing: (ui) => ([4, 6, 7, 8].includes(ui) ? [] : superTieAreas.map(({ name }) => name)),
});
