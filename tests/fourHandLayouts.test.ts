/*
 * Walks niu niu, sam gong, pai gow and this bar through the same layouts, again without a 5. They
 * share one list of buttons to press, so a selector changed here changes all four walks.
 */
import { niuNiu } from '../src/games/niuNiu';
import { paiGow } from '../src/games/paiGow';
import { samGong } from '../src/games/samGong';
import { thisBar } from '../src/games/thisBar';
import { WalkLayouts } from './support/roomWalk';

const layouts = [0, 1, 2, 3, 4, 6, 7, 8] as const;
const reveals = ['#lastTwoBtn', '#openedCardBtn', '#cardroad_btn', '#cardroad_close_btn', '#bet_attach_btn'];

WalkLayouts({ game: niuNiu, mode: 'onlyniuniu', layouts, reveals });
WalkLayouts({ game: samGong, mode: 'onlysamgong', layouts, reveals });
WalkLayouts({ game: paiGow, mode: 'onlypaigow', layouts, reveals });
WalkLayouts({ game: thisBar, mode: 'onlythisbar', layouts, reveals });
