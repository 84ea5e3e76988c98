import { streamPrefixes } from '../../src/core/videoLines';

/** The loops: a table with a card shoe, and one for each other thing that a game is played with. */
export type Clip = 'studio' | 'wheel' | 'dice' | 'discs' | 'beads' | 'tiles' | 'dominoes';

/** The games that are not dealt from a shoe. */
const clipByGame = new Map<number, Clip>([
  ...[103, 129].map((gameID) => [gameID, 'wheel'] as const),
  ...[104, 125, 110].map((gameID) => [gameID, 'dice'] as const),
  [107, 'beads'],
  [108, 'discs'],
  [112, 'dominoes'],
  [113, 'tiles'],
]);

export const ClipOfGame = (gameID: number): Clip => clipByGame.get(gameID) ?? 'studio';

/** A stream's path names its game by a prefix before the table's number. */
export function ClipOfStream({ pathname }: URL): Clip {
  const prefix = /\/video\/\w+\/\d\/(\w+?)\d+f?\b/.exec(pathname)?.[1];
  return ClipOfGame(Number(Object.entries(streamPrefixes).find(([, known]) => known === prefix)?.[0]));
}

/** The socket lines' own path templates for those games: the built-in stream numbers overlap from game to game. */
export const socketTemplates = [...clipByGame.keys()]
  .map((gameID) => `${gameID}:'${streamPrefixes[gameID]}'+groupID+(channel==1?'f':'')`)
  .join('@');
