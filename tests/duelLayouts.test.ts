/*
 * Walks golden flower, red black and andar bahar through one shared list of layouts, which has no
 * 5, and names for each game the buttons that reveal more.
 */
import { andarBahar } from '../src/games/andarBahar';
import { goldenFlower } from '../src/games/goldenFlower';
import { redBlack } from '../src/games/redBlack';
import { WalkLayouts } from './support/roomWalk';

const layouts = [0, 1, 2, 3, 4, 6, 7, 8] as const;

WalkLayouts({ game: goldenFlower, mode: 'onlygoldenflower', layouts, reveals: ['#btn_history'] });
WalkLayouts({ game: redBlack, mode: 'onlyredblack', layouts, reveals: ['#btn_history'] });
WalkLayouts({ game: andarBahar, mode: 'onlyandarbahar', layouts, reveals: ['#three_zoom_btn'] });
