/*
 * Puts the golden flower room together from the shared duel parts and the general room modules.
 * `Modules` builds one set of them and wires them to each other: the totals feed the information
 * panel, and the bet panel makes the board's areas and supplies the odds that the settlement
 * prints. The definition at the end hands that function to the room together with the layout
 * differences and the welcome clip.
 */
import { WhenLate } from '../../betting/gates';
import { GetGeometry } from '../../common/appearance';
import { session } from '../../common/session';
import { SpeechID } from '../../common/sounds';
import { DecodeDuel } from '../../games/duel';
import { goldenFlower as game } from '../../games/goldenFlower';
import { AreasNamed } from '../../games/types';
import { Ui } from '../../protocol/layouts';
import { BetTime } from '../../room/BetTime';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { OpenCard } from '../../room/cardTable/OpenCard';
import { StageZoom } from '../../room/cardTable/VideoZoom';
import { InfoPanel } from '../../room/info/InfoPanel';
import { Capacity, ShoeCounts } from '../../room/info/sections';
import { usualLayouts } from '../../room/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { TipPanel } from '../../room/tip/TipPanel';
import { DuelBoard, DuelDifferences } from '../duel/basics';
import { DuelCards } from '../duel/cards';
import { DuelRoads } from '../duel/roads';
import { Areas } from './areas';

const Speech = (clip: number) => SpeechID('goldenFlower', clip);
/**
 * A tie has no clip of its own, so it passes in silence.
 */
const winnerSpeech = { red: Speech(2), blue: Speech(3), tie: undefined };

function RoadSize() {
  // This must come before the next test, which would give a sideways cards phone the upright grid
  // of 16 columns.
  if (session.ui === Ui.CardsPhone && GetGeometry() === 'sideways') return { columns: 30, hands: 8 };
  // Layouts other than these two phones get no size from here.
  return session.ui === Ui.CardsPhone || session.ui === Ui.FullVideoPhone ? { columns: 16, hands: 5 } : undefined;
}

function Modules(): RoomModule[] {
  const totals = new TableTotals();
  // One gate serves both single taps and repeated bets, so the two are held back on the same
  // terms.
  const late = WhenLate('dealing');
  const goldenFlower_ui_bet = new BetPanel({ game, rules: { TapGate: late, RepeatGate: late } });

  const goldenFlower_ui_openCard = new OpenCard({
    ...DuelCards(game, {
      blue: { name: 'dragon', text: 31, tone: 'blue' },
      red: { name: 'phoenix', text: 6163, tone: 'red' },
    }),
    // A result that does not decode counts as a tie here and so is not spoken.
    ResultSpeech: ({ result }) => winnerSpeech[DecodeDuel(result)?.winner ?? 'tie'],
  });

  const goldenFlower_ui_info = new InfoPanel({
    totals,
    RoomName: () => game.text,
    Details: () => [
      Capacity(totals, AreasNamed(game, ['Phoenix', 'Dragon'])),
      ShoeCounts(totals, [
        { key: game.counters.blue, text: 31, id: 'openDragonCount' },
        { key: game.counters.red, text: 6163, id: 'openPhoenixCount' },
        { key: game.counters.tie, text: 26, id: 'openTieCount' },
      ]),
    ],
  });

  // The totals, the bet panel, the cards and the information panel are listed as the very
  // instances wired up above. A second instance here would leave the others reading one that the
  // room does not run.
  return [
    totals,
    new ChipsBox(),
    goldenFlower_ui_bet,
    DuelBoard(
      () => Areas(goldenFlower_ui_bet, 'Straight', 'Flush', 'StraightFlush', 'AnyTriple'),
      () => Areas(goldenFlower_ui_bet, 'Dragon', 'Pair9Plus', 'Phoenix'),
    ),
    DuelRoads(game, { Size: RoadSize }),
    new BetTime(),
    goldenFlower_ui_openCard,
    new SettlementPanel({ game, Odds: (area) => goldenFlower_ui_bet.OddsText(area) }),
    new TipPanel(),
    new StageZoom(),
    goldenFlower_ui_info,
  ];
}

/**
 * `Modules` is passed uncalled, so importing the room builds no panels, and each call makes a
 * fresh set.
 */
export const goldenFlowerRoom: RoomDefinition = {
  name: 'goldenflower',
  layouts: usualLayouts,
  differences: DuelDifferences(
    {},
    {
      [Ui.CompactAbove]: { bStatusBar: false },
      [Ui.CompactBehind]: { bStatusBar: false },
      [Ui.CardsPhone]: { bQuietBalance: true, bEarlyHands: true, joinPanel: 'messenger' },
      [Ui.CardsDesktop]: { joinPanel: 'changeTable' },
      [Ui.FullVideoPhone]: { bStatusBar: false },
    },
  ),
  bRoadCover: true,
  welcome: Speech(1),
  Modules,
};
