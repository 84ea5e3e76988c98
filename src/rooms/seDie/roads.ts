/*
 * Sets up the road panel of Se Die: the roads in its strip, their columns, their enlarged forms
 * and the counters. The panel is given Strip as a callback, which answers with one board or with a
 * list of tabs. Strip reads the layout and the screen's geometry when it runs, so its boards fit
 * the moment they were made.
 */
import { GetGeometry } from '../../common/appearance';
import { session } from '../../common/session';
import { redDiscCounts } from '../../games/seDie';
import { type LayoutID, Ui } from '../../protocol/layouts';
import { Beside, type Board } from '../../roads/Board';
import { CountBead, DiscRoad, SeDieLook, SeDieRoad } from '../../roads/countBoards';
import { Count } from '../../roads/Figures';
import type { CounterOptions } from '../../room/roads/RoadCounters';
import { RoadPanel, type RoadSetting } from '../../room/roads/RoadPanel';
import type { View } from '../../room/roads/TabbedViews';

/**
 * Taken from SeDieRoad itself, so a kind added there stops the records below from compiling until
 * they have an entry for it.
 */
type Kind = Parameters<typeof SeDieRoad>[0];
type Columns = Record<Kind, number>;

const DISC_ROUNDS = 6;

/**
 * The size and parity roads share one width: Of(12, 19, 32) gives 12 columns to the beads, 19 to
 * each of those two and 32 to the streaks.
 */
const Of = (bead: number, traits: number, streak: number): Columns => ({ bead, size: traits, parity: traits, streak });

/** The roads' columns in their two sizes: for a wide strip, and for a narrow one. */
const usual = { wide: Of(16, 16, 32), narrow: Of(16, 16, 20) };
/**
 * A layout that is absent here uses the usual columns. Those that put usual.narrow under wide have
 * 20 streak columns in both sizes.
 */
const sizes: Partial<Record<LayoutID, typeof usual>> = {
  [Ui.ClassicPhone]: { ...usual, wide: usual.narrow },
  [Ui.CardsPhone]: { wide: Of(12, 19, 32), narrow: Of(6, 10, 20) },
  [Ui.CardsDesktop]: { ...usual, wide: usual.narrow },
  [Ui.FullVideoPhone]: { wide: Of(10, 14, 24), narrow: Of(7, 8, 16) },
  [Ui.FullVideoDesktop]: { ...usual, wide: Of(20, 23, 46) },
};

const tabs = [
  { kind: 'bead', id: 'zhu_btn', title: 'room_bead_road' },
  { kind: 'size', id: 'bigsmall_btn', title: 6472 },
  { kind: 'parity', id: 'oddeven_btn', title: 253 },
] as const;

const zoomIDs: Record<Kind, string> = {
  bead: 'zhu_zoom_btn',
  size: 'big_small_zoom_btn',
  parity: 'odd_even_zoom_btn',
  streak: 'big_zoom_btn',
};
/**
 * An enlarged road's width depends on the geometry alone and is the same for all four kinds.
 */
const zoomColumns = { upright: 16, sideways: 32, desktop: 20 };

/** The big road lies beside each of the others. Where two roads would be too small to read, it has a tab of its own. */
function Strip({ size, Zoomable }: RoadSetting): Board | View[] {
  if (size === 'compact') return DiscRoad(DISC_ROUNDS);
  const geometry = GetGeometry();
  // Only an upright screen takes the narrow columns; a desktop counts as wide. CardsPhone held
  // upright thus has 6 bead columns and 20 streak columns.
  const columns = (sizes[session.ui] ?? usual)[geometry === 'upright' ? 'narrow' : 'wide'];
  // The enlarged road is passed as a function, so it is not built together with the small one.
  const Road = (kind: Kind) =>
    Zoomable(zoomIDs[kind], SeDieRoad(kind, columns[kind]), () => SeDieRoad(kind, zoomColumns[geometry]));

  if (geometry === 'sideways' || session.ui === Ui.ClassicPhone) {
    // The big road comes last, as a fourth tab, and each tab holds a single road.
    const all = [...tabs, { kind: 'streak', id: 'big_road_btn', title: 4 } as const];
    return all.map(({ kind, ...tab }) => ({ ...tab, board: Road(kind) }));
  }
  // Each road goes in with its column count, such as 16 beside 32. The streak road is made anew
  // for each tab, because one element cannot stand in two places of the page.
  return tabs.map(({ kind, ...tab }) => ({
    ...tab,
    board: Beside([Road(kind), columns[kind]], [Road('streak'), columns.streak]),
  }));
}

/**
 * The keys follow the history's counters: a count of 3 reads number3Count.
 */
const counters = redDiscCounts.map((count) => ({
  key: `number${count}Count`,
  text: () => CountBead(SeDieLook, count),
  tone: SeDieLook(count)?.tone ?? 'plain',
}));
/**
 * The rounds are counted from the same keys as the counters, so a count added to redDiscCounts
 * reaches both.
 */
const counterOptions: CounterOptions = { counters, Rounds: Count(...counters.map(({ key }) => key)), leastBar: 15 };

export const SeDieRoads = (): RoadPanel =>
  new RoadPanel({ Strip, Counters: (size) => (size === 'compact' ? undefined : counterOptions) });
