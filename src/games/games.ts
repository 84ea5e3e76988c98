import { blackJack } from './blackJack';
import { caribbeanPoker } from './caribbeanPoker';
import { fanTan } from './fanTan';
import { fishShrimpCrab } from './fishShrimpCrab';
import { goldenFlower } from './goldenFlower';
import { niuNiu } from './niuNiu';
import { paiGow } from './paiGow';
import { redBlack } from './redBlack';
import { roulette } from './roulette';
import { rouletteReverseScoring } from './rouletteReverseScoring';
import { samGong } from './samGong';
import { seDie } from './seDie';
import { sicBo } from './sicBo';
import { sicBoReverseScoring } from './sicBoReverseScoring';
import { thisBar } from './thisBar';
import { tripleEdgePoker } from './tripleEdgePoker';
import type { Game } from './types';

const all: Game[] = [
  roulette,
  rouletteReverseScoring,
  sicBo,
  sicBoReverseScoring,
  fanTan,
  seDie,
  fishShrimpCrab,
  niuNiu,
  samGong,
  goldenFlower,
  paiGow,
  thisBar,
  redBlack,
  caribbeanPoker,
  tripleEdgePoker,
  blackJack,
];

/** Every game by its id. */
export const games: ReadonlyMap<number, Game> = new Map(all.map((game) => [game.id, game]));
