import { Count, type Figure } from '../../../roads/Figures';
import type { RoadFamily } from '../../../roads/families';
import type { Tone } from '../../../roads/marks';
import { type RoadLayout, RoadSet } from '../../../roads/RoadSet';
import type { TextID } from '../../../texts/texts';
import type { CellRoadsDefinition, RoadView, RoadZoom } from '../CellDefinition';

const layouts: Record<RoadView, RoadLayout> = {
  4: { bead: 5, big: 8, eye: 16, small: 8, cockroach: 8 },
  7: { bead: 5, big: 10, eye: 20, small: 10, cockroach: 10 },
  8: { bead: 7, big: 12, eye: 8, small: 8, cockroach: 8, derived: 'stacked' },
  classic: { bead: 5, big: 19, eye: 38, small: 18, cockroach: 18, derived: 'under' },
  plain: { big: 20 },
  pick: { big: 12 },
  four: { bead: 12, big: 20, eye: 40, small: 20, cockroach: 20, derived: 'under' },
  eight: { bead: 5, big: 5, eye: 20, small: 10, cockroach: 10 },
};

const zoomed: Record<RoadZoom, RoadLayout> = { big: { big: 12 }, derived: { eye: 22, small: 11, cockroach: 11 } };

/** The roads of the games that have the five of baccarat. */
export const FamilyRoads = (
  family: RoadFamily,
  buttons?: NonNullable<CellRoadsDefinition['asks']>['buttons'],
): CellRoadsDefinition => ({
  Board: (view, { zoom, bLively } = {}) =>
    new RoadSet(
      family,
      zoom ? { bead: layouts[view].bead, ...zoomed[zoom] } : layouts[view],
      bLively ? { bPoints: true } : { bStill: true },
    ),
  switches: ['points', 'big', 'derived'],
  asks: buttons && { family, buttons },
});

/** A counter of the road record, shown in the element "<cell id>_<name>-box-total". */
export const Wins = (name: string, label: TextID, tone: Tone, counter: string): Figure => ({
  name: `${name}-box-total`,
  label,
  tone,
  Value: Count(counter),
});
