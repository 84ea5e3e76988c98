/*
 * Imports the game definitions and indexes them by id, for callers that know a game just by its
 * number. Loading this module loads the file of each game listed.
 */
import { andarBahar } from './andarBahar';
import { baccarat, baccaratPhone } from './baccarat';
import { blackJack } from './blackJack';
import { caribbeanPoker } from './caribbeanPoker';
import { dragonTiger, dragonTiger2 } from './dragonTiger';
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

/**
 * A game left out here cannot be found through `games`. Ids must differ, since a `Map` keeps the
 * last entry for a repeated key and the earlier game would silently vanish from the lookup.
 */
const all: Game[] = [
  baccarat,
  baccaratPhone,
  dragonTiger,
  dragonTiger2,
  andarBahar,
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

/** Every game by its id. A room imports its own game's file instead, so that it loads no other. */
export const games: ReadonlyMap<number, Game> = new Map(all.map((game) => [game.id, game]));
