import { type Geometry, GetGeometry } from '../../common/appearance';
import { session } from '../../common/session';
import type { LayoutID } from '../../protocol/layouts';
import type { RoadLayout } from '../../roads/RoadSet';

const Beside = (bead: number, big: number, small: number): RoadLayout => ({
  bead,
  big,
  eye: 2 * small,
  small,
  cockroach: small,
});

/** On a phone the big road gives up width, so that the derived roads can be read. */
const short = Beside(5, 10, 7);
const besideBoard = { ...Beside(6, 13, 9), upright: short };

const roads: Record<LayoutID, RoadLayout & Partial<Record<Geometry, RoadLayout>>> = {
  0: short,
  1: { big: 17, upright: { big: 20 } },
  2: { big: 10, upright: { big: 20 } },
  3: Beside(12, 16, 16),
  4: { ...Beside(7, 15, 9), upright: short },
  5: { bead: 6, big: 20, eye: 40, small: 20, cockroach: 20, derived: 'under' },
  6: Beside(8, 20, 20),
  7: short,
  8: Beside(12, 20, 20),
  98: besideBoard,
  99: besideBoard,
};

/** The roads that the session's layout shows, and their columns. */
export const CurrentRoads = (): RoadLayout => roads[session.ui][GetGeometry()] ?? roads[session.ui];

const derivedColumns: Record<Geometry, number> = { desktop: 16, sideways: 10, upright: 7 };

/** The three derived roads alone, at twice their usual size. */
export function DerivedRoads(): RoadLayout {
  const columns = derivedColumns[GetGeometry()];
  return { eye: columns, small: columns, cockroach: columns, derived: 'row' };
}
