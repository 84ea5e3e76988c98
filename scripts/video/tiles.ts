// The tables of the tile games, with their tiles face down.
import { Each, type Scene } from './drawing';
import { emblem, tray } from './studio';

interface Tile {
  back: string;
  /** Of the side that is turned to the player. */
  edge: string;
  line: string;
  width: number;
  /** How far it reaches away from the player. */
  length: number;
}

const HEIGHT = 15;
const LAYERS = 2;

/** A row of tiles, two deep. */
function Wall({ back, edge, line, width, length }: Tile, columns: number): string {
  const half = (columns * width) / 2;
  const rows = Each(LAYERS, (layer) =>
    Each(
      columns,
      (column) => `<g stroke="${line}" transform="translate(${column * width - half} ${-layer * HEIGHT})">
        <rect y="${-length}" width="${width}" height="${length}" rx="3" fill="${back}"/>
        <rect width="${width}" height="${HEIGHT}" rx="2" fill="${edge}"/><path d="M1 3h${width - 2}" stroke="${back}" stroke-width="5"/></g>`,
    ),
  );
  return `<rect x="${-half - 4}" y="-20" width="${2 * half + 14}" height="42" fill="#000b" filter="url(#soft)"/>${rows}`;
}

/** What is left of the wall lies on one side, and what has been played on the other. */
const Table = (tile: Tile): Scene => ({
  curtain: ['#150620', '#3c1458', '#542074', '#2c0e42', '#150620'],
  props: `${emblem}${tray}<g transform="translate(418 426) scale(.8)">${Wall(tile, 3)}</g>
    <g transform="translate(868 426) scale(.8)">${Wall(tile, 5)}</g>`,
});

export const tiles = Table({ back: '#25ab6b', edge: '#f4efe2', line: '#0d4a35', width: 32, length: 25 });
export const dominoes = Table({ back: '#2b303a', edge: '#14171c', line: '#8a909b', width: 28, length: 32 });
