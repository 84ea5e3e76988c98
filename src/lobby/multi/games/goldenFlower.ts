/*
 * Defines the golden flower cell, a duel between a blue dragon hand and a red phoenix hand. Labels
 * and winner are both decoded from the score's result, so neither is known before the score. The
 * board switches between the big road and the table of rounds by view, zoom and width, and the two
 * tabs rely on this by setting a zoom or leaving it out.
 */
import { DecodeDuel, type DuelSide, duelHandAreas } from '../../../games/duel';
import { goldenFlower } from '../../../games/goldenFlower';
import { Beside } from '../../../roads/Board';
import { DuelBigRoad, DuelRounds, goldenFlowerBoards } from '../../../roads/duelBoards';
import type { TextID } from '../../../texts/texts';
import type { CellRoadsDefinition, RoadView } from '../CellDefinition';
import { CellModule } from '../CellModule';
import { type Hand, Hands } from './Hands';
import { Offering } from './parts';

const Side = (side: DuelSide, name: string, text: TextID): Hand => ({
  name,
  text,
  tone: side,
  cardAreas: duelHandAreas[side],
  Label({ score }) {
    const hand = DecodeDuel(score?.result)?.[side];
    // The 2-3-5 hand's name holds its ranks already.
    return hand && goldenFlower.RoadLabel(hand.type === 'TwoThreeFive' ? { ...hand, rank: '' } : hand);
  },
});

/**
 * Keyed by side because DecodeDuel names the winner that way, which lets Winner look the hand up
 * directly.
 */
const hands = { blue: Side('blue', 'dragon', 31), red: Side('red', 'phoenix', 6163) };

const bigRoadColumns: Record<RoadView, number> = {
  phone: 8,
  plain: 20,
  list: 20,
  classic: 18,
  pick: 12,
  four: 20,
  eight: 14,
};

const Board: CellRoadsDefinition['Board'] = (view, { zoom, bNarrow } = {}) => {
  // The order of these tests matters. A wide four view gets the larger table, a narrow one falls
  // through to the smaller table that eight uses, and a zoom skips both and reaches the big road.
  if (view === 'four' && !zoom && !bNarrow) return DuelRounds(goldenFlower, 5, 20);
  if ((view === 'four' || view === 'eight') && !zoom) return DuelRounds(goldenFlower, 3, 10);
  const bigRoad = DuelBigRoad(goldenFlower, bNarrow ? 10 : bigRoadColumns[view]);
  // Only a wide phone view shows both, with one part of the width for the big road and two for the
  // rounds.
  return view === 'phone' && !bNarrow ? Beside([bigRoad, 1], [DuelRounds(goldenFlower, 5, 10), 2]) : bigRoad;
};

const sides = [['Dragon', 'Phoenix']];
const withPair = [['Dragon', 'Pair9Plus', 'Phoenix']];
/**
 * The first two figures are paired by index with sides, Dragon and then Phoenix. The row withPair
 * wouldn't do, as its second name is Pair9Plus.
 */
const counters = goldenFlowerBoards.counters.section;

export const lobby_ui_group_goldenFlower_Multiple = new CellModule({
  ...Offering(goldenFlower, { phone: sides, slots: sides, list: withPair, classic: withPair }),
  gameClass: 'gf',
  classicIn: ['list'],
  tones: { Dragon: 'blue', Phoenix: 'red', Pair9Plus: 'green' },
  roads: {
    Board,
    tabs: [
      { name: 'btn_hot', text: 4, zoom: 'big' },
      { name: 'btn_history', text: 116 },
    ],
    bTall: true,
  },
  counters,
  sideTotals: counters.slice(0, 2).map((figure, side) => ({ ...figure, area: sides[0]?.[side] })),
  // Counts one less than the round number and never below 0: round 5 gives 4, and round 0 gives 0.
  CountRounds: ({ gameNoRound }) => Math.max(0, gameNoRound - 1),
  Outcome: Hands([hands.blue, hands.red], {
    Winner({ score }) {
      // A tie is passed on as the word itself, any other winner as its Hand object. Without a
      // decoded result this stays undefined.
      const winner = DecodeDuel(score?.result)?.winner;
      return winner && (winner === 'tie' ? winner : hands[winner]);
    },
  }),
});
