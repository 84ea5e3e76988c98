/*
 * Puts together the Se Die room from its table, roads, result, settlement and information modules.
 * Modules makes one TableTotals and one BetPanel and hands them on, so the bet board, the pool and
 * the result counts all work from the same totals. The room's definition then adds the welcome and
 * the settings in which single layouts differ.
 */
import { WhileCounting } from '../../betting/gates';
import { session } from '../../common/session';
import { SpeechID } from '../../common/sounds';
import { seDie as game } from '../../games/seDie';
import { AreasNamed } from '../../games/types';
import { modernLayouts, Ui } from '../../protocol/layouts';
import { BetTime } from '../../room/BetTime';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { StageZoom } from '../../room/cardTable/VideoZoom';
import { InfoPanel } from '../../room/info/InfoPanel';
import { Pool, ShareBar } from '../../room/info/Pool';
import { ResultCounts } from '../../room/info/sections';
import { IsCompactLayout, Layout, usualLayouts } from '../../room/layouts';
import { ServedOdds } from '../../room/oddsColumn';
import { ResultBox } from '../../room/ResultBox';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { TipPanel } from '../../room/tip/TipPanel';
import { BetBoard, ToneOf } from './BetBoard';
import { discsPainter } from './result';
import { SeDieRoads } from './roads';

const evenBets = AreasNamed(game, ['Odd', 'Even', 'Big', 'Small']);
/** Two of each colour is no area, but is counted all the same. */
const twoOfEach = { name: 'R2W2', text: 'sedie_two_each', wins: [2] } as const;
/**
 * AreasNamed is called in parts so that the two-each entry, which it could not find among the
 * areas, can stand in the middle of the patterns. The even bets follow them.
 */
const counted = [...AreasNamed(game, ['W4', 'W3R1']), twoOfEach, ...AreasNamed(game, ['R3W1', 'R4']), ...evenBets];

function Modules(): RoomModule[] {
  const totals = new TableTotals();
  // Taps and repeated bets pass through the same gate, so both are bound to the same condition.
  const bet = new BetPanel({ game, rules: { TapGate: WhileCounting, RepeatGate: WhileCounting } });

  // Being a function, it reads the layout when it is called. In a layout that is not modern the
  // first entry is false, and without bFullPool the share bar is false too.
  const Details = () => [
    modernLayouts.includes(session.ui) && ResultCounts(totals, counted),
    Pool(totals, { areas: game.areas, bar: Layout().bFullPool && ShareBar(totals, evenBets, ToneOf) }),
  ];

  // The totals and the bet panel stand in this list and are also passed to BetBoard. They must be
  // the same objects: a new one made for the board would be missing from the list.
  return [
    totals,
    new ChipsBox(),
    bet,
    new BetBoard(bet, totals),
    SeDieRoads(),
    new BetTime('discs'),
    new ResultBox(discsPainter),
    new SettlementPanel({ game, Odds: ServedOdds, bPlainTotal: true }),
    new TipPanel(),
    new StageZoom({ bJoinResets: true }),
    new InfoPanel({
      totals,
      // A function, so the game's text is read when the name is asked for and not when the panel
      // is made.
      RoomName: () => game.text,
      // In a compact layout the check ends in false before Details runs, so neither the counts nor
      // the pool are built.
      Details: () => !IsCompactLayout() && Details(),
      bVerify: true,
    }),
  ];
}

/**
 * One object serves both compact layouts, as the next one serves both full-video layouts. A change
 * for just one of them needs a copy.
 */
const compact = { bStandingStatus: false };
const fullVideo = { chipsShow: 5, bQuietBalance: false, bPadSeconds: false };

export const seDieRoom: RoomDefinition = {
  name: 'sedie',
  layouts: usualLayouts,
  differences: {
    [Ui.CompactAbove]: compact,
    [Ui.CompactBehind]: compact,
    [Ui.CardsPhone]: { joinPanel: 'messenger' },
    [Ui.CardsDesktop]: { joinPanel: 'changeTable', roadViews: ['zoom'] },
    [Ui.FullVideoPhone]: fullVideo,
    [Ui.FullVideoDesktop]: fullVideo,
  },
  welcome: SpeechID('seDie', 1),
  Modules,
};
