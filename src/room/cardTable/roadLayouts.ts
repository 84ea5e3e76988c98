import { type Geometry, GetGeometry } from '../../common/appearance';
import { session } from '../../common/session';
import { type LayoutID, Ui } from '../../protocol/layouts';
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
  [Ui.ClassicPhone]: short,
  [Ui.CompactAbove]: { big: 17, upright: { big: 20 } },
  [Ui.CompactBehind]: { big: 10, upright: { big: 20 } },
  [Ui.ClassicDesktop]: Beside(12, 16, 16),
  [Ui.CardsPhone]: { ...Beside(7, 15, 9), upright: short },
  [Ui.Square]: { bead: 6, big: 20, eye: 40, small: 20, cockroach: 20, derived: 'under' },
  [Ui.CardsDesktop]: Beside(8, 20, 20),
  [Ui.FullVideoPhone]: short,
  [Ui.FullVideoDesktop]: Beside(12, 20, 20),
  [Ui.BaccaratSwitcher]: besideBoard,
  [Ui.BaccaratNickname]: besideBoard,
};

/** The roads that the session's layout shows, and their columns. */
export const CurrentRoads = (): RoadLayout => roads[session.ui][GetGeometry()] ?? roads[session.ui];

const derivedColumns: Record<Geometry, number> = { desktop: 16, sideways: 10, upright: 7 };

/** The three derived roads alone, at twice their usual size. */
export function DerivedRoads(): RoadLayout {
  const columns = derivedColumns[GetGeometry()];
  return { eye: columns, small: columns, cockroach: columns, derived: 'row' };
}
