/*
 * Puts the red and black room together from the shared modules and those of the duel games. The
 * bet panel is built first, because the board draws its areas through it, and the settlement takes
 * its row labels and odds from the areas module. The totals are one instance, listed as a module
 * and read by the info panel.
 */
import { WhenLate } from '../../betting/gates';
import { SpeechID } from '../../common/sounds';
import { redBlack as game } from '../../games/redBlack';
import { Ui } from '../../protocol/layouts';
import { BetTime } from '../../room/BetTime';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { OpenCard } from '../../room/cardTable/OpenCard';
import { StageZoom } from '../../room/cardTable/VideoZoom';
import { InfoPanel } from '../../room/info/InfoPanel';
import { classicTips, usualLayouts } from '../../room/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { TipPanel } from '../../room/tip/TipPanel';
import { DuelBoard, DuelDifferences } from '../duel/basics';
import { DuelCards } from '../duel/cards';
import { DuelRoads } from '../duel/roads';
import { Areas, RowLabel, RowOdds } from './areas';

function Modules(): RoomModule[] {
  const totals = new TableTotals();
  // Tapping a bet and repeating one share a single gate, so both close at the same moment.
  const late = WhenLate('dealing');
  const redBlack_ui_bet = new BetPanel({ game, rules: { TapGate: late, RepeatGate: late } });

  // The duel code knows its sides as blue and red; here blue is shown as black.
  const redBlack_ui_openCard = new OpenCard(
    DuelCards(game, {
      blue: { name: 'black', text: 117, tone: 'black' },
      red: { name: 'red', text: 118, tone: 'red' },
    }),
  );

  const redBlack_ui_result = new SettlementPanel({ game, Label: RowLabel, Odds: RowOdds });

  // The board receives functions rather than finished areas, so it decides when they are drawn.
  return [
    totals,
    new ChipsBox(),
    redBlack_ui_bet,
    DuelBoard(
      () => Areas(redBlack_ui_bet, 'Luck'),
      () => Areas(redBlack_ui_bet, 'Black', 'Red'),
    ),
    DuelRoads(game, { bPercent: true }),
    new BetTime(),
    redBlack_ui_openCard,
    redBlack_ui_result,
    new TipPanel(),
    new StageZoom({ bJoinResets: true }),
    new InfoPanel({ totals, RoomName: () => game.text }),
  ];
}

/**
 * In the differences classicTips is spread first, so the two compact entries replace any it has
 * for the same layouts.
 */
export const redBlackRoom: RoomDefinition = {
  name: 'redblack',
  layouts: usualLayouts,
  differences: DuelDifferences(
    { bStatusBar: false, bHoldHidesCards: false, bReopensPanel: false },
    { ...classicTips, [Ui.CompactAbove]: { bRepeat: false }, [Ui.CompactBehind]: { bRepeat: false } },
  ),
  bTableStrip: false,
  welcome: SpeechID('redBlack', 1),
  Modules,
};
