/*
 * Builds the room shared by the games with a banker and three player hands from a variant that
 * holds what is particular to each. `FourHandRoom` makes the definition, and its `Modules` creates
 * the totals, bet panel, board and settlement panel first, as later modules refer to them. The
 * board names the areas in the settlement, the bet panel writes their odds, and the settlement
 * panel in turn can hold back the cards.
 */
import { UntilDealt, WhileCounting } from '../../betting/gates';
import { SpeechID } from '../../common/sounds';
import { Ui } from '../../protocol/layouts';
import { BetTime } from '../../room/BetTime';
import { AttachPanel } from '../../room/bet/AttachPanel';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { OpenCard } from '../../room/cardTable/OpenCard';
import { StageZoom } from '../../room/cardTable/VideoZoom';
import { InfoPanel } from '../../room/info/InfoPanel';
import { InEveryLayout, usualLayouts } from '../../room/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { TipPanel } from '../../room/tip/TipPanel';
import { BetBoard } from './BetBoard';
import { FourHandCards } from './cards';
import { FourHandRoads } from './roads';
import type { FourHandVariant } from './variant';

/**
 * One object for both compact layouts, so a change here reaches the two of them.
 */
const compact = { bRepeat: false };
const shared = InEveryLayout(
  { chipsShow: 3, bStandingStatus: false, bQuietBalance: false, bPadSeconds: false },
  {
    [Ui.CompactAbove]: compact,
    [Ui.CompactBehind]: compact,
    [Ui.CardsPhone]: { bQuietBalance: true, bEarlyHands: true },
    [Ui.FullVideoPhone]: { bChipArc: false, bHoldHidesCards: false },
  },
);

function Modules(variant: FourHandVariant): RoomModule[] {
  // The default lets a variant leave out its settlement. `OddsPlace` is taken out because it is
  // used here, and only the remaining options are passed on to the panel.
  const { game, settlement: { OddsPlace, ...settlement } = {} } = variant;
  const totals = new TableTotals();
  const bet = new BetPanel({
    game,
    rules: { TapGate: WhileCounting, RepeatGate: UntilDealt(game.openingAreas) },
  });
  const board = new BetBoard(variant, bet, totals);
  // The variant's options are spread first, so they cannot replace `game`, `Label` or `Odds`.
  const result = new SettlementPanel({
    ...settlement,
    game,
    Label: (area) => board.FullName(area),
    Odds(area, group) {
      // Without `OddsPlace` the area's own odds count. With it, the group decides: the fields of
      // the place returned override the area's, and if there is no place no odds are written.
      const place = OddsPlace ? OddsPlace(area.id, group) : area;
      return place && bet.OddsText({ ...area, ...place });
    },
  });

  // A variant's own modules get the same `bet`, so their bets join those of the board. The attach
  // panel exists only for variants with side bets. `IsHeldBack` reads `result.bOpen` at each call,
  // so for a variant with `bYields` the cards follow the settlement panel as it opens and closes.
  return [
    totals,
    new ChipsBox(),
    bet,
    board,
    ...(variant.Modules?.(bet) ?? []),
    ...(variant.side ? [new AttachPanel(() => board.SideBets(), { title: 'room_side_bets', bSheet: false })] : []),
    FourHandRoads(variant),
    new BetTime(),
    new OpenCard({ ...FourHandCards(variant), IsHeldBack: () => variant.hands.bYields === true && result.bOpen }),
    result,
    new TipPanel({ bHeedsSetting: variant.bHeedsTipSetting ?? false }),
    new StageZoom({ bJoinResets: !variant.bKeepsZoom }),
    new InfoPanel({ totals, RoomName: () => game.text, Details: () => board.Details(), bVerify: variant.bVerify }),
  ];
}

/** A banker against three player hands. */
export const FourHandRoom = (variant: FourHandVariant): RoomDefinition => ({
  name: variant.prefix.toLowerCase(),
  family: 'four-hands',
  layouts: usualLayouts,
  differences: InEveryLayout({}, shared, variant.differences),
  welcome: SpeechID(variant.prefix, 1),
  ...variant.options,
  // Comes after `variant.options`, so those may change the fields above but not the modules.
  Modules: () => Modules(variant),
});
