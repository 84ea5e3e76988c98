/*
 * Describes Sam Gong to the shared four-hand table as data and small callbacks: its bets and odds,
 * its speech, its roads and its settlement. The callbacks work from their arguments and the
 * current layout, and keep nothing between rounds.
 */
import { session } from '../../common/session';
import { samGong as odds } from '../../games/printedOdds';
import {
  DecodeSamGongRound,
  SamGongDigit,
  SamGongOddsKey,
  SamGongPointsOf,
  samGong,
  THREE_FACES,
} from '../../games/samGong';
import { type LayoutID, Ui } from '../../protocol/layouts';
import { LongRoad, Names, Outcomes } from '../fourHands/roads';
import { type BetKind, type FourHandVariant, Lose, Tie, Win } from '../fourHands/variant';

/** It pays by the hand that is made, so the table prints no odds. */
const pair: BetKind = { name: 'pair', tone: 'plain', odds: false };

/**
 * In these layouts the roads are drawn by Names, in all others by Outcomes.
 */
const namingLayouts: LayoutID[] = [Ui.ClassicDesktop, Ui.CardsPhone, Ui.CardsDesktop];

/**
 * The order reaches Names alone. Outcomes takes no such option, so bNewestFirst changes nothing in
 * the layouts that use it.
 */
const Road = (columns: number, bNewestFirst = false) =>
  namingLayouts.includes(session.ui) ? Names(samGong, { columns, bNewestFirst }) : Outcomes(samGong, columns);

export const samGongVariant: FourHandVariant = {
  prefix: 'samGong',
  game: samGong,
  titles: [33, 'room_player_1', 'room_player_2', 'room_player_3'],
  main: [Win('win', odds.Win), Lose('lose', odds.Lose)],
  side: [pair, { name: 'samgong', tone: 'gold', odds: odds.ThreeFace }, Tie('tie', odds.Tie)],
  bankerBet: pair,
  bTotals: true,
  hands: {
    leastCards: 2,
    DecodeResult: DecodeSamGongRound,
    speech: {
      banker: 13,
      winners: 17,
      Clip(cards) {
        const code = SamGongPointsOf(cards);
        // A code of 0 or undefined is returned as it is, before any clip is worked out. Three
        // faces have clip 12, and other hands lie two above their digit: 7 gives clip 9, and 9
        // gives 11, just below the three faces.
        return code && (code === THREE_FACES ? 12 : 2 + SamGongDigit(code));
      },
    },
  },
  roads: {
    Strip(size) {
      // The classic desktop is one of the naming layouts, so its 18 columns do run newest first.
      if (size === 'wide') return session.ui === Ui.ClassicDesktop ? Road(18, true) : Road(22);
      return size === 'compact' ? Road(7) : Road(8, true);
    },
    // Just the narrow size has a further view, the long road. The others get an empty list and not
    // undefined.
    Views: (size) => (size === 'narrow' ? [LongRoad(Road(22))] : []),
  },
  settlement: {
    bNeedsResult: true,
    // The key depends on the round's result as well as on the area, so it cannot be found before
    // the result is there. Without a key the answer is undefined, not an object with an empty
    // field.
    OddsPlace(areaID, { result }) {
      const oddsKey = SamGongOddsKey(areaID, result);
      return oddsKey === undefined ? undefined : { oddsKey };
    },
  },
  differences: {
    [Ui.ClassicPhone]: { cardsLeaveAfter: 3000 },
    [Ui.CompactAbove]: { bRepeat: true },
    [Ui.CompactBehind]: { bRepeat: true },
    [Ui.CardsPhone]: { bSplitsStake: true },
    [Ui.CardsDesktop]: { bSplitsStake: true },
  },
  bHeedsTipSetting: true,
};
