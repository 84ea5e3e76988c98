import type { ClassValue } from '../common/jsx';
import { type CardCode, DecodeCard } from '../games/cards';
import { HALF_TILE, TileValue } from '../games/thisBar';
import { monogram } from './brand';
import { Card } from './Card';
import { Circles, faceKeys, IsRedFace, Keypad, type Point } from './pips';

interface TileProps {
  /** Without a valid code the tile lies face down. */
  code?: CardCode;
  class?: ClassValue;
}

/** The 32 dominoes by the cards that stand for them: the two halves as the digits of a number. */
// biome-ignore format: a row for each suit
const dominoes: Partial<Record<CardCode, number>> = {
  4: 22, 6: 33, 7: 25, 8: 26, 10: 55,
  22: 11, 24: 13, 25: 14, 26: 15, 27: 16, 28: 44, 29: 45, 30: 46, 31: 56, 32: 66,
  42: 11, 44: 13, 45: 23, 46: 15, 47: 16, 48: 44, 49: 36, 50: 46, 51: 56, 52: 66,
  61: 24, 63: 12, 64: 22, 66: 33, 67: 34, 68: 35, 70: 55,
};

const [red, white, blue, green] = ['#e5383f', '#fffdf7', '#1f4fa8', '#17804c'];

function Half({ pips, y, bHeaven }: { pips: number; y: number; bHeaven: boolean }) {
  const Pips = (keys: string) => Circles(Keypad(keys, [20, y], 9, 11), pips === 1 ? 7.5 : 4.4);
  return (
    <>
      <path d={Pips(faceKeys[pips] ?? '')} fill={IsRedFace(pips) ? red : white} />
      {bHeaven && <path d={Pips(y < 44 ? '147' : '369')} fill={red} />}
    </>
  );
}

/** A pai gow domino, 1em wide and 2.2em high. A card that stands for no domino is shown as the card. */
export function PaiGowTile({ code, class: extra }: TileProps) {
  const halves = dominoes[code ?? -1];
  if (!halves && DecodeCard(code)) return <Card code={code} class={extra} />;
  return (
    <svg class={['art-domino', extra]} viewBox="0 0 40 88" data-tile={halves ? code : 'back'}>
      {halves ? (
        <>
          <Half pips={Math.floor(halves / 10)} y={23} bHeaven={halves === 66} />
          <Half pips={halves % 10} y={63} bHeaven={halves === 66} />
        </>
      ) : (
        <path d={monogram} transform="translate(1 25) scale(.8)" fill="#e3bd6b99" />
      )}
    </svg>
  );
}

const centre: Point = [25, 32];
const Dots = (keys: string, stepX = 11, stepY = 17) => Keypad(keys, centre, stepX, stepY);

/** The dots of the tiles 1 to 9: their radius, and their places by colour. */
// biome-ignore format: a row for each tile
const dotTiles: Partial<Record<number, [radius: number, dots: Record<string, Point[]>]>> = {
  1: [17, { [red]: Dots('5') }],
  2: [11, { [green]: Dots('2', 0, 14), [blue]: Dots('8', 0, 14) }],
  3: [8, { [blue]: Dots('1'), [red]: Dots('5'), [green]: Dots('9') }],
  4: [8.5, { [blue]: Dots('19', 11, 14), [green]: Dots('37', 11, 14) }],
  5: [7.5, { [blue]: Dots('19', 12), [red]: Dots('5'), [green]: Dots('37', 12) }],
  6: [7, { [green]: Dots('13', 9, 19), [red]: Keypad('1379', [25, 43], 9, 8) }],
  7: [6, { [green]: Keypad('159', [25, 16], 13, 5), [red]: Keypad('1379', [25, 45], 8, 7) }],
  8: [6, { [blue]: [...Dots('1379', 9, 21), ...Dots('1379', 9, 7)] }],
  9: [6, { [blue]: Dots('123', 14), [red]: Dots('456', 14), [green]: Dots('789', 14) }],
};

/** A this bar tile, 1em wide and 1.36em high: 1 to 9 dots, or the empty frame that is worth a half. */
export function ThisBarTile({ code, class: extra }: TileProps) {
  const value = TileValue(code);
  const [radius = 0, dots = {}] = dotTiles[value ?? 0] ?? [];
  return (
    <svg class={['art-tile', extra]} viewBox="0 0 50 68" data-tile={value ?? 'back'}>
      {Object.entries(dots).map(([colour, places]) => (
        <path
          d={Circles(places, radius) + Circles(places, radius * 0.62) + Circles(places, radius * 0.42)}
          fill={colour}
          fill-rule="evenodd"
        />
      ))}
      {value === HALF_TILE && (
        <path d="M10 10h30v44H10zM19 15h12l4 4v26l-4 4H19l-4-4V19z" fill="none" stroke={blue} stroke-width="2.5" />
      )}
      {value === undefined && <path d={monogram} transform="translate(1 9)" fill="#f2d48d99" />}
    </svg>
  );
}
