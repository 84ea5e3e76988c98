/*
 * Walks the fan tan and se die rooms through the same eight layouts, each game with its own
 * buttons for reaching hidden areas.
 */
import { fanTan } from '../src/games/fanTan';
import { seDie } from '../src/games/seDie';
import { WalkLayouts } from './support/roomWalk';

const layouts = [0, 1, 2, 3, 4, 6, 7, 8] as const;

WalkLayouts({
  game: fanTan,
  mode: 'onlyfantan',
  layouts,
  reveals: ['#btn-video', '#newChangePlayType', '#cardroad_btn', '#cardroad_close_btn'],
});
WalkLayouts({ game: seDie, mode: 'onlysedie', layouts, reveals: ['#bigsmall_btn', '#oddeven_btn', '#big_road_btn'] });
