/*
 * Defines the fan tan cell, with bets on odd, even and each single result. The area names are
 * built from fanTanResults, and the zones, tones and counters all use the same names. Odd and even
 * are counted from the history, and the throw combines the number from the cards with the names
 * from the score.
 */
import { CountFanTan, FAN_TAN_POSITION, fanTan, fanTanResults } from '../../../games/fanTan';
import { Beside } from '../../../roads/Board';
import { FanTanLook, FanTanParityLook, FanTanRoad, fanTanTones, ResultFigure } from '../../../roads/countBoards';
import { BeadsThrow } from '../../../ui/throws';
import type { RoadView } from '../CellDefinition';
import { CellModule } from '../CellModule';
import { InEveryForm, Offering, TraitCount, TraitStatistic, TraitTones } from './parts';
import { Thrown } from './Thrown';

/** The columns of the number road and, where it shows, of the odd and even road. */
const columns: Record<RoadView, [numbers: number, parity?: number]> = {
  phone: [10, 10],
  plain: [20],
  list: [10, 10],
  classic: [14],
  pick: [12],
  four: [12, 12],
  eight: [8, 8],
};

const fans = fanTanResults.map((result) => `Fan${result}`);
/**
 * The area links each figure to the bet of the same result, so the name must match the one built
 * in fans.
 */
const results = fanTanResults.map((result) => ({
  ...ResultFigure(FanTanLook, result, `Fan${result}-box-total`),
  area: `Fan${result}`,
}));

/**
 * Takes TraitCount or TraitStatistic, which differ in their labels. Both get a Value here, so the
 * count comes from CountFanTan, under oddCount or evenCount, and not from the server's counter.
 */
const Parities = (Figure: typeof TraitStatistic) =>
  (['odd', 'even'] as const).map((trait) => ({
    ...Figure(trait, (history) => CountFanTan(history)[`${trait}Count`]),
    tone: fanTanTones[trait],
  }));

export const lobby_ui_group_fanTan_Multiple = new CellModule({
  ...Offering(fanTan, InEveryForm(['Odd', 'Even'], fans)),
  gameClass: 'ft',
  bWaitsForCountdown: true,
  bLevelRows: true,
  tones: { ...TraitTones(fanTanTones), ...Object.fromEntries(fans.map((name) => [name, 'gold'])) },
  roads: {
    Board(view, { bNarrow } = {}) {
      // A narrow cell has no second number, so only the number road is drawn, with 10 columns. The
      // same happens in plain, classic and pick, while phone sets two roads of 10 columns side by
      // side at equal width.
      const [numbers, parity] = bNarrow ? [10] : columns[view];
      return parity ? Beside([FanTanRoad(numbers), 1], [FanTanRoad(parity, FanTanParityLook), 1]) : FanTanRoad(numbers);
    },
  },
  counters: Parities(TraitCount),
  classicCounters: results,
  sideTotals: results,
  statistics: [...Parities(TraitStatistic), ...results],
  pickCounters: [...Parities(TraitCount), ...results],
  // The number comes as a card, and its name with the score.
  ...Thrown(({ cards, score }) => {
    const count = cards[FAN_TAN_POSITION];
    const thrown = BeadsThrow(count);
    // Before the score comes the traits are an empty list, though the number is already shown.
    return thrown && { ...thrown, sum: count, traits: BeadsThrow(score?.result)?.traits ?? [] };
  }, fanTanTones),
});
