import { CountSeDie, DISCS_POSITION, redDiscCounts, seDie } from '../../../games/seDie';
import { Above, Beside } from '../../../roads/Board';
import { ResultFigure, SeDieLook, SeDieRoad } from '../../../roads/countBoards';
import { DiscsLabel } from '../../../ui/DiscsLabel';
import { DiscsThrow } from '../../../ui/throws';
import type { CellDefinition, RoadView, SideFigure } from '../CellDefinition';
import { CellModule } from '../CellModule';
import { InEveryForm, TraitCount, TraitStatistic, TraitTones } from './parts';
import { Thrown } from './Thrown';

/** The columns of the bead road and, where they show, of the streak road and of the two half-size roads beside it. */
const columns: Record<Exclude<RoadView, 'plain'>, [bead: number, streak?: number]> = {
  phone: [5, 8],
  list: [7, 10],
  classic: [14],
  pick: [12],
  four: [8, 12],
  eight: [5, 8],
};

/** By the count of red discs. Two of each is no area. */
const patterns = ['W4', 'W3R1', 'W2R2', 'R3W1', 'R4'];
const results = redDiscCounts.map((count): SideFigure => {
  const name = patterns[count] ?? '';
  return { ...ResultFigure(SeDieLook, count, name), area: name in seDie.betAreaStrToInt ? name : undefined };
});

const Traits = (Figure: typeof TraitStatistic) =>
  (['big', 'small', 'odd', 'even'] as const).map((trait) =>
    Figure(trait, (history) => CountSeDie(history)[`${trait}Count`]),
  );
const counters = [...Traits(TraitCount), ...results.filter(({ area }) => area)];

const definition: CellDefinition = {
  games: [seDie],
  gameClass: 'sd',
  zones: {
    ...InEveryForm(['Big', 'Small', 'Odd', 'Even'], ['W4', 'R4', 'W3R1', 'R3W1']),
    classic: [
      ['Odd', 'Even', 'W4', 'R4'],
      ['R3W1', 'W3R1', 'Big', 'Small'],
    ],
  },
  bLevelRows: true,
  tones: TraitTones(),
  ZoneLabel: ({ name }) => <DiscsLabel name={name} />,
  roads: {
    bTall: true,
    Board(view, { bNarrow } = {}) {
      if (view === 'plain') return SeDieRoad('streak', bNarrow ? 10 : 18);
      const [bead, streak] = bNarrow ? [8] : columns[view];
      if (!streak) return SeDieRoad('bead', bead);
      const traits = Above([SeDieRoad('parity', streak), 1], [SeDieRoad('size', streak), 1]);
      return Beside([SeDieRoad('bead', bead), bead], [SeDieRoad('streak', streak), streak], [traits, streak * 0.6]);
    },
  },
  counters,
  classicCounters: results,
  sideTotals: results,
  statistics: [...Traits(TraitStatistic), ...results],
  pickCounters: counters,
  ...Thrown(({ cards }) => {
    const thrown = DiscsThrow(cards[DISCS_POSITION]);
    return thrown && { ...thrown, sum: cards[DISCS_POSITION] };
  }),
};

export const lobby_ui_group_seDie_Multiple = new CellModule({ ...definition, bWaitsForCountdown: true });

/** Despite its name a second cell for se die's tables, for a page that wants both; `registry.ts` leaves it out. */
export const lobby_ui_group_blackJack2_Multiple = new CellModule(definition);
