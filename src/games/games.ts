import { fanTan } from './fanTan';
import { fishShrimpCrab } from './fishShrimpCrab';
import { roulette } from './roulette';
import { rouletteReverseScoring } from './rouletteReverseScoring';
import { seDie } from './seDie';
import { sicBo } from './sicBo';
import { sicBoReverseScoring } from './sicBoReverseScoring';
import type { Game } from './types';

const all: Game[] = [roulette, rouletteReverseScoring, sicBo, sicBoReverseScoring, fanTan, seDie, fishShrimpCrab];

/** Every game by its id. */
export const games: ReadonlyMap<number, Game> = new Map(all.map((game) => [game.id, game]));
