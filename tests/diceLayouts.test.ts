/*
 * Walks three dice games through the same eight layouts, naming the controls that open what is
 * folded away.
 */
import { fishShrimpCrab } from '../src/games/fishShrimpCrab';
import { sicBo } from '../src/games/sicBo';
import { sicBoReverseScoring } from '../src/games/sicBoReverseScoring';
import { WalkLayouts } from './support/roomWalk';

const layouts = [0, 1, 2, 3, 4, 6, 7, 8] as const;
const reveals = ['#btn-video', '#changeplaytype', '#newChangePlayType', '#cardroad_btn', '#cardroad_close_btn'];
/**
 * Taken from the game's own list of areas, so the exception follows when an area with such a name
 * is added.
 */
const colorBets = fishShrimpCrab.areas.map(({ name }) => name).filter((name) => /color/i.test(name));

WalkLayouts({ layouts, reveals: [...reveals, '#bet_attach_btn'], game: sicBo, mode: 'onlysicbo' });
WalkLayouts({ layouts, reveals, game: sicBoReverseScoring, mode: 'onlysicboreversescoring' });
WalkLayouts({ layouts, reveals, game: fishShrimpCrab, mode: 'onlyfishshrimpcrab', Missing: () => colorBets });
