// Full-size cards, as a player sees them when one is squeezed.
import { type Card, type CardCode, DecodeCard } from '../games/cards';
import { CourtFigure } from './CourtFigure';
import { CardBack, CardBlank, Rank, Suit, SuitInk } from './cardParts';
import type { Point } from './pips';

const Pair = (y: number): Point[] => [
  [31, y],
  [69, y],
];
const [top, bottom] = [Pair(26), Pair(114)];
const corners = [...top, ...bottom];
const threeASide = [...corners, ...Pair(70)];
const fourASide = [...corners, ...Pair(55), ...Pair(85)];
const Middle = (...ys: number[]) => ys.map((y): Point => [50, y]);

/** By rank. Players read a squeezed card by how many pips lie along its edge, so these are the customary places. */
const pipPlaces: Partial<Record<number, Point[]>> = {
  1: Middle(70),
  2: Middle(26, 114),
  3: Middle(26, 70, 114),
  4: corners,
  5: [...corners, ...Middle(70)],
  6: threeASide,
  7: [...threeASide, ...Middle(48)],
  8: [...threeASide, ...Middle(48, 92)],
  9: [...fourASide, ...Middle(70)],
  10: [...fourASide, ...Middle(40.5, 99.5)],
};

const halfTurns = [undefined, 'rotate(180 50 70)'];

function Face({ card: { suit, rank }, bIndexes }: { card: Card; bIndexes: boolean }) {
  const pips = pipPlaces[rank];
  const size = rank === 1 ? 46 : 20;
  return (
    <g fill={SuitInk(suit)}>
      <CardBlank />
      {pips?.map(([x, y]) => (
        <Suit suit={suit} x={x} y={y} size={y > 70 ? -size : size} />
      ))}
      {halfTurns.map((transform) => (
        <g transform={transform}>
          {!pips && <CourtFigure suit={suit} rank={rank} />}
          {bIndexes && [<Rank rank={rank} x={10} y={17} size={14} />, <Suit suit={suit} x={10} y={26} size={10} />]}
        </g>
      ))}
    </g>
  );
}

/**
 * A card as a picture of 500 x 700 for a canvas; without a valid code, its back. It can be drawn
 * once it has loaded (`await image.decode()`). Leaving out the corner indexes keeps a squeeze in suspense.
 */
export function CardImage(code?: CardCode, { bIndexes = true, bMakersBack = false } = {}): HTMLImageElement {
  const card = DecodeCard(code);
  const picture = (
    <svg viewBox="0 0 100 140" width="500" height="700">
      {card ? <Face card={card} bIndexes={bIndexes} /> : <CardBack bMakers={bMakersBack} />}
    </svg>
  );
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(picture))}`;
  return image;
}
