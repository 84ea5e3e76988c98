import type { ClassValue } from '../common/jsx';
import { AddOneResultToArr2, Counter, FlatRoad, StreakRoad } from '../games/roadData';
import type { HistoryData } from '../protocol/serverMessage';
import {
  AskKey,
  BigRoadRounds,
  type DerivedKind,
  DerivedLook,
  derivedRoads,
  type RoadFamily,
  type Side,
} from './families';
import { type Look, Mark } from './marks';
import { PathRoad } from './PathRoad';
import { Road } from './Road';

type RoadKind = 'bead' | 'big' | DerivedKind;
const kinds: readonly RoadKind[] = ['bead', 'big', 'eye', 'small', 'cockroach'];

type Columns = Record<RoadKind, number>;

/** Where the derived roads lie (see RoadSet.css). Each gives its tracks' widths, in sixths of the set's height. */
const arrangements = {
  /** Right of the big road at half size, the big eye road over the other two. */
  beside: ({ bead, big, eye, small, cockroach }: Columns) => [bead, big, (small || eye) / 2, cockroach / 2],
  /** Right of the big road at its size. */
  row: ({ bead, big, eye, small, cockroach }: Columns) => [bead, big, eye, small, cockroach],
  /** In one row under the big road, at two thirds of its size. */
  below: ({ bead, eye, small, cockroach }: Columns) => [bead, ...[eye, small, cockroach].map((width) => width * 0.4)],
  /** In two rows under the big road, at half its size. */
  under: ({ bead, small, cockroach }: Columns) => [bead, small / 4, cockroach / 4],
};

/** The columns of each road. A road that is left out is not shown. */
export interface RoadLayout extends Partial<Columns> {
  /** "beside" unless given. */
  derived?: keyof typeof arrangements;
}

interface RoadSetOptions {
  /** Beads carry the winner's points, which show while the set or an element around it has the class `points`. */
  bPoints?: boolean;
  /** Beads and big-road marks list their rounds in `data-index`, as places in `resultObjArr`. */
  bRounds?: boolean;
  /** It is only looked at, so its roads are `PathRoad`s. It has no points, rounds or blinking previews. */
  bStill?: boolean;
  ids?: Partial<Record<RoadKind, string>>;
  class?: ClassValue;
}

/** Any of the five roads of one table as a block. Give `element` a width, a height or both. */
export class RoadSet {
  readonly element: HTMLElement;
  private readonly beads: RoadFamily['beads'];
  private readonly roads = new Map<RoadKind, Road | PathRoad>();
  private history?: HistoryData;

  constructor(
    private readonly family: RoadFamily,
    layout: RoadLayout,
    private readonly options: RoadSetOptions = {},
  ) {
    this.beads = options.bPoints ? family.beadsWithPoints : family.beads;
    this.element = <div class={['road-set', options.class]} />;
    this.SetLayout(layout);
  }

  /** Rearranges the set, and draws the same table again. */
  SetLayout({ derived = 'beside', ...given }: RoadLayout): void {
    const columns = { bead: 0, big: 0, eye: 0, small: 0, cockroach: 0, ...given };
    this.roads.clear();
    for (const kind of kinds) if (columns[kind]) this.roads.set(kind, this.BuildRoad(kind, columns[kind]));
    this.element.replaceChildren(...[...this.roads.values()].map((road) => road.element));

    const widths = arrangements[derived](columns);
    const total = widths.reduce((sum, width) => sum + width);
    this.element.dataset.derived = derived;
    this.element.style.setProperty('--tracks', widths.map((width) => `${width}fr`).join(' '));
    this.element.style.setProperty('--ratio', String(total / 6));
    if (this.history) this.Draw(this.history);
  }

  Draw(history: HistoryData | undefined): void {
    for (const Step of this.Steps(history)) Step();
  }

  /** `Draw`, one road a step. A still set is cheap enough for two: the beads, and the rest. */
  Steps(history: HistoryData | undefined): (() => void)[] {
    this.history = history;
    const steps = [...this.roads].map(([kind, road]) => () => {
      road.Draw(kind === 'bead' ? FlatRoad(this.history, this.beads.key) : this.Streaks(kind));
    });
    if (!this.options.bStill || steps.length < 2) return steps;
    const DrawRest = () => {
      for (const Step of steps.slice(1)) Step();
    };
    return [...steps.slice(0, 1), DrawRest];
  }

  /** Shows the roads last drawn as they would be if `side` won next, until the next `Draw`. */
  Ask(side: Side): void {
    for (const [kind, road] of this.roads) {
      if (kind === 'bead') {
        road.Draw([...FlatRoad(this.history, this.beads.key), side * this.beads.sideUnit], { bAsk: true });
      } else {
        const code = kind === 'big' ? side : Counter(this.history, AskKey(this.family, side, kind));
        road.Draw(AddOneResultToArr2(this.Streaks(kind), code), { bAsk: code !== 0 });
      }
    }
  }

  private Streaks(kind: 'big' | DerivedKind): number[][] {
    return StreakRoad(this.history, `dataArr${kind === 'big' ? 2 : derivedRoads[kind].number}`);
  }

  private Rounds(kind: RoadKind, index: number): number[] {
    return kind === 'big' ? BigRoadRounds(this.history, index) : [index];
  }

  private Look(kind: RoadKind, code: number): Look | undefined {
    if (kind === 'bead') return this.beads.Look(code);
    return kind === 'big' ? this.family.BigLook(code) : DerivedLook(kind, code);
  }

  private BuildRoad(kind: RoadKind, columns: number): Road | PathRoad {
    const bDerived = kind in derivedRoads;
    const shape = { columns, bFine: bDerived, id: this.options.ids?.[kind], class: `road-${kind}` };
    if (this.options.bStill) return new PathRoad({ ...shape, Look: (code) => this.Look(kind, code) });
    return new Road({
      ...shape,
      Render: (cell, code, index) => {
        Mark(cell, this.Look(kind, code));
        if (this.options.bRounds && !bDerived) cell.dataset.index = this.Rounds(kind, index).join();
      },
      Folded: this.options.bRounds ? (_, index) => this.Rounds(kind, index).length - 1 : undefined,
    });
  }
}
