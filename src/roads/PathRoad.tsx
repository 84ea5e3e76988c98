import { Fill } from '../common/jsx';
import { KeepWorded, WordsOf } from '../common/words';
import type { Look, Tone } from './marks';
import { type Place, PlaceFlat, PlaceStreaks } from './placement';
import { type Codes, IsStreaks, RoadBox, type RoadShape } from './Road';

export interface PathRoadOptions extends RoadShape {
  /** `place` counts the `count` marks on show, from 0. */
  Look(code: number, place: number, count: number): Look | undefined;
}

type Placed = Place & { look: Look };

/** Bottom to top. PathRoad.css gives each its width. */
const layers = ['halo', 'bead', 'ring', 'hole', 'dot', 'slash', 'tie', 'pair-rim', 'pair'] as const;
type Layer = (typeof layers)[number];

/** In cells, from a mark's middle. */
const SLASH = 0.3;
const TIE = 0.34;
const PAIR = 0.29;
const LETTER_WIDTH = 0.6;

/** A disc is a stroke of no length with round ends, so it stays round on paper that is stretched. */
const Disc = (x: number, y: number) => `M${x.toFixed(2)} ${y.toFixed(2)}h.001`;
const Slash = (x: number, y: number, reach: number) =>
  `M${(x - reach).toFixed(2)} ${(y + reach).toFixed(2)}l${2 * reach} ${-2 * reach}`;

function Paths(marks: readonly Placed[]): HTMLElement[] {
  const strokes = new Map(layers.map((layer) => [layer, new Map<Tone | undefined, string>()]));
  const Add = (layer: Layer, tone: Tone | undefined, stroke: string) => {
    const byTone = strokes.get(layer);
    byTone?.set(tone, (byTone.get(tone) ?? '') + stroke);
  };
  const AddPair = (tone: Tone, disc: string) => {
    Add('pair-rim', undefined, disc);
    Add('pair', tone, disc);
  };
  for (const { column, row, look } of marks) {
    const [x, y] = [column + 0.5, row + 0.5];
    Add(look.shape, look.tone, look.shape === 'slash' ? Slash(x, y, SLASH) : Disc(x, y));
    if (look.shape === 'ring') Add('hole', undefined, Disc(x, y));
    if (look.bHalo) Add('halo', undefined, Disc(x, y));
    if (look.bTie) Add('tie', 'green', Slash(x, y, TIE));
    if (look.bRedPair) AddPair('red', Disc(x - PAIR, y - PAIR));
    if (look.bBluePair) AddPair('blue', Disc(x + PAIR, y + PAIR));
  }
  return [...strokes].flatMap(([layer, byTone]) =>
    [...byTone].map(([tone, d]) => <path class={[`stroke-${layer}`, tone && `mark-${tone}`]} d={d} />),
  );
}

/** All the labels are one text, whose every letter has its own place. A letter with vowel signs is a text by itself. */
function Labels(marks: readonly Placed[], columns: number, rows: number): HTMLElement[] {
  const letters = marks.flatMap(({ column, row, look }) => {
    const label = look.text === undefined ? String(look.points ?? '') : WordsOf(look.text);
    return (label.match(/\P{M}\p{M}*/gu) ?? []).map((letter, index, { length }) => ({
      letter,
      x: `${((100 * (column + 0.5)) / columns).toFixed(2)}%`,
      y: `${((100 * (row + 0.5)) / rows).toFixed(2)}%`,
      dx: `${(index - (length - 1) / 2) * LETTER_WIDTH}em`,
    }));
  });
  const plain = letters.filter(({ letter }) => letter.length === 1);
  const signed = letters.filter(({ letter }) => letter.length > 1);
  const texts = [plain, ...signed.map((each) => [each])].filter(({ length }) => length > 0);
  return texts.map((text) => {
    const List = (key: 'letter' | 'x' | 'y' | 'dx', separator = ' ') => text.map((each) => each[key]).join(separator);
    return (
      <text x={List('x')} y={List('y')} dx={List('dx')}>
        {List('letter', '')}
      </text>
    );
  });
}

/**
 * A road that is only looked at. It has a few elements where a `Road` has one for every mark, so a list
 * can afford many; but no mark of it can be pressed or made to blink.
 */
export class PathRoad {
  readonly element: HTMLElement;
  private readonly sheet = <svg class="road-sheet" aria-hidden="true" />;
  private marks: Placed[] = [];

  constructor(private readonly options: PathRoadOptions) {
    this.element = RoadBox(options, <div class="road-paper">{this.sheet}</div>);
    KeepWorded(this.sheet, () => this.Paint());
  }

  Draw(codes: Codes<number>): void {
    const { columns, rows = 6, Look } = this.options;
    const flat = codes.flat();
    const places = IsStreaks(codes) ? PlaceStreaks(codes, columns, rows) : PlaceFlat(flat.length, columns, rows);
    const shown = flat.slice(flat.length - places.length);
    this.marks = places.flatMap((place, index) => {
      const look = Look(shown[index] ?? 0, index, places.length);
      return look ? { ...place, look } : [];
    });
    this.Paint();
  }

  private Paint(): void {
    const { columns, rows = 6 } = this.options;
    Fill(
      this.sheet,
      <svg viewBox={`0 0 ${columns} ${rows}`} preserveAspectRatio="none" aria-hidden="true">
        {Paths(this.marks)}
      </svg>,
      Labels(this.marks, columns, rows),
    );
  }
}
