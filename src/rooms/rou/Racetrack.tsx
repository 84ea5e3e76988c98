import type { ClassValue } from '../../common/jsx';
import { Range } from '../../common/numbers';
import { Text } from '../../common/Text';
import { PocketColor, wheelOrder } from '../../games/rouletteWheel';
import { sectors } from './betSets';
import { PreviewOn } from './preview';

/** In per cent: along the track, and across it. */
type Point = readonly [along: number, across: number];

/** How far each bend reaches along the track, and the infield's share of its width. */
const BEND = 11.5;
const INFIELD = 0.42;
/** Pockets on a straight, in the bend that holds zero, and in the other. */
const [STRAIGHT, ZERO_BEND, FAR_BEND] = [15, 3, 4];
const FIRST_POCKET = 24;

/** `place` counts pockets clockwise from the start of the top straight; `radius` is 1 on the outer rail. */
function OnRail(place: number, radius: number): Point {
  const Straight = (pockets: number) => (pockets / STRAIGHT) * (100 - 2 * BEND);
  const Bend = (centre: number, turn: number): Point => [
    centre + BEND * radius * Math.sin(Math.PI * turn),
    50 - 50 * radius * Math.cos(Math.PI * turn),
  ];
  const back = place - STRAIGHT - ZERO_BEND;
  if (place <= STRAIGHT) return Bend(BEND + Straight(place), 0);
  if (back <= 0) return Bend(100 - BEND, (place - STRAIGHT) / ZERO_BEND);
  if (back <= STRAIGHT) return Bend(100 - BEND - Straight(back), 1);
  return Bend(BEND, 1 + (back - STRAIGHT) / FAR_BEND);
}

const STEPS = 6;
const Rail = (from: number, to: number, radius: number) =>
  Range(0, (to - from) * STEPS).map((step) => OnRail((from + step / STEPS) % wheelOrder.length, radius));

const PocketOutline = (place: number) => [...Rail(place, place + 1, 1), ...Rail(place, place + 1, INFIELD).reverse()];

/** The stretches of the inner rail that each sector's part of the infield borders on. */
const sectorOutlines = {
  tiers: Rail(28, 40, INFIELD),
  orphelins: [...Rail(3, 8, INFIELD), ...Rail(25, 28, INFIELD)],
  voisins: [...Rail(8, 13, INFIELD), ...Rail(20, 25, INFIELD)],
  jeuZero: Rail(13, 20, INFIELD),
};

/** Makes an element the outline's bounding box, with the outline for a track that lies and for one that stands. */
function Shape(outline: Point[]) {
  const Extent = (values: number[]) => [Math.min(...values), Math.max(...values) - Math.min(...values)] as const;
  const [start, length] = Extent(outline.map(([along]) => along));
  const [side, width] = Extent(outline.map(([, across]) => across));
  const inBox = outline.map(([along, across]): Point => [(along - start) / length, (across - side) / width]);
  const Polygon = (points: Point[]) =>
    `polygon(${points.map((point) => point.map((share) => `${(share * 100).toFixed(1)}%`).join(' '))})`;
  return {
    '--start': `${start}%`,
    '--length': `${length}%`,
    '--side': `${side}%`,
    '--breadth': `${width}%`,
    '--lying': Polygon(inBox),
    '--standing': Polygon(inBox.map(([along, across]) => [1 - across, along])),
  };
}

interface Props {
  /** The numbers that a tap on a pocket bets on. */
  Around(number: number): readonly number[];
  OnBet(numbers: readonly number[]): void;
  /** Has a number's chips drawn on its pocket. */
  Show(number: number, pocket: HTMLElement): void;
}

/** The wheel's pockets as an oval, around its four sectors. */
export function Racetrack({ Around, OnBet, Show }: Props) {
  const pockets = new Map<number, HTMLElement>();
  const Preview = (numbers: readonly number[]) => {
    for (const [number, pocket] of pockets) pocket.classList.toggle('covered', numbers.includes(number));
  };
  const Cell = (id: string, classes: ClassValue, outline: Point[], label: Node, Numbers: () => readonly number[]) => {
    const cell = (
      <button
        type="button"
        id={id}
        class={['track-cell', classes]}
        style={Shape(outline)}
        onClick={() => OnBet(Numbers())}
      >
        <i />
        {label}
      </button>
    );
    PreviewOn(cell, Numbers, Preview);
    return cell;
  };

  const first = wheelOrder.indexOf(FIRST_POCKET);
  for (const [place, number] of [...wheelOrder.slice(first), ...wheelOrder.slice(0, first)].entries()) {
    const pocket = Cell(`g2pbm${number}`, PocketColor(number), PocketOutline(place), <b>{number}</b>, () =>
      Around(number),
    );
    Show(number, pocket);
    pockets.set(number, pocket);
  }
  return (
    <div class="track-box">
      <div class="racetrack">
        {sectors.map(({ name, title, numbers }) =>
          Cell(`region_${name}`, 'region_bet', sectorOutlines[name], <Text id={title} />, () => numbers),
        )}
        {[...pockets.values()]}
      </div>
    </div>
  );
}
