/*
 * Makes a picture for a provider's game from its data alone. ProviderArt hashes the game id into a
 * seed that sets the hue; some groups borrow a GameArt picture, and the rest get slot reels whose
 * symbol comes from the same seed. The same id therefore always looks the same.
 */
import { Chip } from '../../art/Chip';
import type { ProviderGame } from '../../protocol/frameMessages';
import { GameArt } from './GameArt';
import { MULTI } from './gameTabs';

/** Shapes 24 across, each with its ink. */
const symbols = [
  ['M4 3h16v4c-5 4-7 9-7 14H7c0-5 3-10 7-13H4z', '#d8262f'],
  ['M6 4h12l5 6-11 12L1 10z', '#2b8fe0'],
  ['M12 1l3.3 7.2 7.7.9-5.7 5.3 1.5 7.6-6.8-3.8L5.2 22l1.5-7.6L1 9.1l7.7-.9z', '#e0a214'],
  ['M12 2c5 0 7 4 7 9 0 4 1 5 3 7H2c2-2 3-3 3-7 0-5 2-9 7-9zM9 19h6a3 3 0 0 1-6 0z', '#e07018'],
  ['M12 22C5 16 1 12 1 8a5.7 5.7 0 0 1 11-2 5.7 5.7 0 0 1 11 2c0 4-4 8-11 14z', '#c42a76'],
] as const;

/** The game whose picture stands in for a group that is not played on reels. */
const pictureOfGroup: Record<number, number> = { 2: 110, 3: 121, 4: MULTI, 5: 104 };

/**
 * The remainder is taken at each letter, which keeps the number small and the result between 0 and
 * 9972. "A" gives (7 * 31 + 65) % 9973 = 282.
 */
const Hash = (text: string) => [...text].reduce((hash, letter) => (hash * 31 + letter.charCodeAt(0)) % 9973, 7);

/**
 * All three reels show the same symbol.
 */
function Reels({ seed }: { seed: number }) {
  // A seed of 282 leaves 2 when divided by the five symbols, which picks the third.
  const [shape, ink] = symbols[seed % symbols.length] ?? symbols[0];
  return (
    <span class="game-art reels" aria-hidden="true">
      <svg viewBox="0 0 112 60" aria-hidden="true">
        <rect x="1.5" y="1.5" width="109" height="57" rx="9" fill="#1b1405" stroke="#e3bd6b" stroke-width="3" />
        {[7, 40.5, 74].map((x) => (
          <g transform={`translate(${x} 7)`}>
            <rect width="31" height="46" rx="4" fill="#fffdf7" />
            <path d="M0 7V4q0-4 4-4h23q4 0 4 4v3zM0 39v3q0 4 4 4h23q4 0 4-4v-3z" fill="#0002" />
            <path d={shape} fill={ink} transform="translate(3.5 11)" />
          </g>
        ))}
      </svg>
      <Chip value={1000} />
    </span>
  );
}

/** The gateway sends no pictures, so a game's is made from its group and its id. */
export function ProviderArt({ game }: { game: ProviderGame }) {
  const seed = Hash(game.gameId);
  const gameID = pictureOfGroup[game.gameGroup ?? 0];
  return (
    <span class="provider-art lit" style={{ '--hue': seed % 360 }}>
      {gameID === undefined ? <Reels seed={seed} /> : <GameArt gameID={gameID} />}
    </span>
  );
}
