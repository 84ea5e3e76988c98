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
const Stacked = (bead: number, big: number, eye: number): RoadLayout => ({
  bead,
  big,
  eye,
  small: eye,
  cockroach: eye,
  derived: 'stacked',
});

/** A third of a phone's short strip is too low for a derived road, so the big road gives up width and they get half. */
const short = Beside(5, 10, 7);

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
  98: { ...Stacked(6, 20, 15), upright: short },
  99: { ...Stacked(12, 12, 11), upright: short },
};

/** The roads that the session's layout shows, and their columns. */
export const CurrentRoads = (): RoadLayout => roads[session.ui][GetGeometry()] ?? roads[session.ui];

/** The three derived roads alone, at a size that can be read. */
export function DerivedRoads(): RoadLayout {
  const columns = GetGeometry() === 'upright' ? 24 : 48;
  return { eye: 2 * columns, small: columns, cockroach: columns };
}
