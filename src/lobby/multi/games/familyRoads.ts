/*
 * Supplies the road boards and counters for games whose roads form a family. FamilyRoads turns a
 * view, and a zoom if there is one, into a layout of column counts and hands that to a new
 * RoadSet. Wins makes a figure that reads one named counter.
 */
import { Count, type Figure } from '../../../roads/Figures';
import type { RoadFamily } from '../../../roads/families';
import type { Tone } from '../../../roads/marks';
import { type RoadLayout, RoadSet } from '../../../roads/RoadSet';
import type { TextID } from '../../../texts/texts';
import type { CellRoadsDefinition, RoadView, RoadZoom } from '../CellDefinition';

/**
 * Columns for each road. A road without a number, such as the bead road in plain, isn't asked for
 * in that view.
 */
const layouts: Record<RoadView, RoadLayout> = {
  phone: { bead: 5, big: 8, eye: 16, small: 8, cockroach: 8 },
  list: { bead: 5, big: 11, eye: 14, small: 7, cockroach: 7 },
  classic: { bead: 5, big: 16, eye: 8, small: 8, cockroach: 8, derived: 'below' },
  plain: { big: 20 },
  pick: { big: 12 },
  four: { bead: 7, big: 24, eye: 12, small: 12, cockroach: 12, derived: 'below' },
  eight: { bead: 4, big: 5, eye: 12, small: 6, cockroach: 6 },
};

const Zoomed: Record<RoadZoom, (view: RoadView) => RoadLayout> = {
  // Keeps the view's own bead columns and widens the big road to 12, so phone goes from 5 and 8 to
  // 5 and 12.
  big: (view) => ({ bead: layouts[view].bead, big: 12 }),
  derived(view) {
    const columns = view === 'eight' ? 5 : 7;
    return { eye: columns, small: columns, cockroach: columns, derived: 'row' };
  },
};

/** The roads of the games that have the five of baccarat. */
export const FamilyRoads = (
  family: RoadFamily,
  buttons?: NonNullable<CellRoadsDefinition['asks']>['buttons'],
): CellRoadsDefinition => ({
  // A zoom replaces the view's layout entirely. Exactly one of bPoints and bStill is set,
  // depending on bLively.
  Board: (view, { zoom, bLively } = {}) =>
    new RoadSet(family, zoom ? Zoomed[zoom](view) : layouts[view], bLively ? { bPoints: true } : { bStill: true }),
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
