/*
 * Draws a small picture for each game out of cards, chips, dice and other ready-made parts. A
 * table maps a game id to a hue and a function that returns placed pieces; helpers such as Fan and
 * Dice work out the places for the common arrangements. GameArt calls that function and turns each
 * piece's numbers into inline styles, while GetGameHue reads only the colour, for use by whatever
 * surrounds the picture.
 */
import { Card } from '../../art/Card';
import { Chip } from '../../art/Chip';
import { Die, PictureDie } from '../../art/Die';
import { Disc } from '../../art/Discs';
import { FanTanBeads } from '../../art/FanTanBeads';
import { Icon } from '../../art/Icon';
import { RouletteWheel } from '../../art/Roulette';
import { PaiGowTile } from '../../art/Tiles';
import { EncodeCard } from '../../games/cards';
import { ESPORTS, SPORTS } from '../lobby_ui_group_embedGame';
import { MULTI } from './gameTabs';

/** A thing of the game, its distance from the middle, its width and its turn in degrees. Lengths are hundredths of the picture. */
type Piece = [node: HTMLElement, x: number, y: number, size: number, turn?: number];

/**
 * Takes the suit first and the rank second, so that a suit can be handed straight to `map`, as
 * game 117 does. The index that `map` adds is ignored.
 */
const Suit = (suit: number) => (rank: number) => EncodeCard(suit, rank);
const [Club, Diamond, Heart, Spade] = [Suit(0), Suit(1), Suit(2), Suit(3)];

/** Cards held in a hand; one without a code lies face down. */
function Fan(...codes: (number | undefined)[]): Piece[] {
  // Four or more cards are drawn smaller and at a fixed step of 17, so that they still fit.
  const size = codes.length > 3 ? 36 : 44;
  // Fewer cards spread wider the fewer they are: two stand 32 apart, three about 22.7.
  const step = codes.length > 3 ? 17 : 56 / codes.length + 4;
  return codes.map((code, index) => {
    // The place is counted from the middle of the hand: -0.5 and 0.5 for two cards, -2 to 2 for
    // five.
    const place = index - (codes.length - 1) / 2;
    // The square lowers the outer cards into an arc, and the turn grows with the distance. In a
    // hand of five the last card has x = 34, y = 6 and a turn of about 21 degrees, while the
    // middle one stands upright at y = -4.
    return [<Card code={code} />, place * step, place ** 2 * 2.5 - 4, size, place * step * 0.62];
  });
}

const CardPair = (left: number, right: number): Piece[] => [
  [<Card code={left} />, -25, -3, 44, -10],
  [<Card code={right} />, 25, -3, 44, 10],
];

/**
 * The second chip lies 15 further right and 7 lower than the first. Callers pass a smaller `x` to
 * bring the pair closer to the middle.
 */
const Chips = (first: number, second: number, x = 34): Piece[] => [
  [<Chip value={first} />, x, 26, 27, -14],
  [<Chip value={second} />, x + 15, 33, 27, 12],
];

/**
 * Takes the component itself, so that plain and picture dice share one arrangement.
 */
const Dice = (Face: typeof Die, [a, b, c]: number[]): Piece[] => [
  [<Face face={a} />, 2, -20, 38, 14],
  [<Face face={b} />, -25, 16, 40, -16],
  [<Face face={c} />, 24, 20, 40, 9],
];

/**
 * Pieces is a function because a DOM node can stand in only one place: each picture needs nodes of
 * its own, and the same game may be shown several times on a page.
 */
const pictures: Record<number, { hue: number; Pieces(): Piece[] }> = {
  101: { hue: 352, Pieces: () => [...Fan(Spade(13), Heart(9)), ...Chips(100, 1000, 28)] },
  102: { hue: 24, Pieces: () => [...CardPair(Heart(13), Spade(12)), [<Chip value={50} />, 0, 28, 30]] },
  103: { hue: 156, Pieces: () => [[<RouletteWheel number={17} />, 0, 0, 88, 28], ...Chips(50, 500, 30)] },
  104: { hue: 218, Pieces: () => Dice(Die, [4, 5, 6]) },
  105: { hue: 38, Pieces: () => Fan(Club(3), Diamond(7), Spade(11), Heart(12), Spade(13)) },
  106: { hue: 282, Pieces: () => Fan(Club(11), Heart(12), Spade(13)) },
  107: { hue: 176, Pieces: () => [[<FanTanBeads count={3} />, -4, 0, 76], ...Chips(20, 10, 26)] },
  108: {
    hue: 198,
    Pieces: () => [
      [<Disc side="red" />, -16, -22, 36],
      [<Disc side="white" />, 24, -14, 36],
      [<Disc side="white" />, -24, 18, 36],
      [<Disc side="red" />, 16, 25, 36],
    ],
  },
  110: { hue: 188, Pieces: () => Dice(PictureDie, [2, 1, 5]) },
  111: { hue: 44, Pieces: () => Fan(Diamond(1), Club(1), Heart(1)) },
  112: {
    hue: 140,
    Pieces: () => [
      [<PaiGowTile code={32} />, -31, 3, 29, -12],
      [<PaiGowTile code={22} />, 0, -3, 29],
      [<PaiGowTile code={28} />, 31, 3, 29, 12],
    ],
  },
  117: { hue: 204, Pieces: () => Fan(...[10, 11, 12, 13, 1].map(Heart)) },
  121: { hue: 250, Pieces: () => Fan(Spade(12), Spade(13), Spade(1)) },
  122: { hue: 336, Pieces: () => CardPair(Heart(1), Spade(1)) },
  127: { hue: 150, Pieces: () => [...Fan(Heart(11), Spade(1)), ...Chips(500, 50, 28)] },
  128: { hue: 312, Pieces: () => [...Fan(undefined, undefined, Diamond(7))] },
  [MULTI]: {
    hue: 264,
    Pieces: () => [
      [<RouletteWheel />, 22, -10, 58],
      [<Card code={Heart(1)} />, -24, -2, 40, -14],
      [<Die face={5} />, 8, 26, 28, 16],
      [<Chip value={1000} />, 38, 26, 27],
    ],
  },
  [SPORTS]: { hue: 128, Pieces: () => [[<Icon name="sports" class="gold" />, 0, 0, 72]] },
  [ESPORTS]: { hue: 230, Pieces: () => [[<Icon name="trophy" class="gold" />, 0, 0, 72]] },
};

/** The hue of the ground that a game's picture stands on. */
export const GetGameHue = (gameID: number): number => pictures[gameID]?.hue ?? 0;

/** A still life of a game's things, 1em high and a little wider. */
export function GameArt({ gameID }: { gameID: number }) {
  // Offsets count from the centre, so x = 34 and y = 26 become left 84% and top 76%. An id without
  // a row yields an empty span, and GetGameHue gives 0 for it.
  return (
    <span class="game-art" aria-hidden="true">
      {pictures[gameID]?.Pieces().map(([node, x, y, size, turn = 0]) => (
        <span style={{ left: `${50 + x}%`, top: `${50 + y}%`, 'font-size': `${size}%`, rotate: `${turn}deg` }}>
          {node}
        </span>
      ))}
    </span>
  );
}
