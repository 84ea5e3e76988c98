import { andarBahar } from './andarBahar';
import { baccarat, baccaratPhone } from './baccarat';
import { dragonTiger, dragonTiger2 } from './dragonTiger';
import type { Game } from './types';

const all: readonly Game[] = [
  // One game a line.
  baccarat,
  baccaratPhone,
  dragonTiger,
  dragonTiger2,
  andarBahar,
];

/** Game id to game. A room imports its own game's file instead, so that it loads no other. */
export const games: ReadonlyMap<number, Game> = new Map(all.map((game) => [game.id, game]));
