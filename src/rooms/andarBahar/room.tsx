/*
 * Assembles the Andar Bahar room from the shared room modules and describes it in one definition.
 * `Modules` builds a new set on each call, with a single `TableTotals` feeding both the board and
 * the information panel, and the bet panel supplying the board's two areas. Layout questions are
 * asked inside callbacks or `Init`, not while the modules are being constructed. The definition
 * adds what this room changes in particular layouts.
 */
import { WhileCounting } from '../../betting/gates';
import { GetGeometry } from '../../common/appearance';
import { session } from '../../common/session';
import { SpeechID } from '../../common/sounds';
import { andarBahar as game } from '../../games/andarBahar';
import { OddsFor } from '../../games/odds';
import { andarBahar as odds } from '../../games/printedOdds';
import { type BetArea, IDsOf } from '../../games/types';
import { Ui } from '../../protocol/layouts';
import { andarBaharRoads } from '../../roads/families';
import { BetTime } from '../../room/BetTime';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { FiveRoadPanel } from '../../room/cardTable/FiveRoadPanel';
import { CurrentRoads } from '../../room/cardTable/roadLayouts';
import { VideoZoom } from '../../room/cardTable/VideoZoom';
import { InfoPanel } from '../../room/info/InfoPanel';
import { Pool, ShareBar } from '../../room/info/Pool';
import { ShoeCounts } from '../../room/info/sections';
import { IsCompactLayout, usualLayouts } from '../../room/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { slots } from '../../room/slots';
import { TipPanel } from '../../room/tip/TipPanel';
import { AndarBaharCards } from './cards';

const IsAndar = ({ name }: BetArea) => name === 'Andar';
/**
 * Used for the board's areas and for the share bar, so a side has the same colour in both.
 * Whatever is not named "Andar" is red.
 */
const ToneOf = (area: BetArea) => (IsAndar(area) ? 'hue-blue' : 'hue-red');

/** The two bets, side by side. */
function Board(bet: BetPanel, totals: TableTotals): RoomModule {
  // In a compact layout `extra` is false, and the area shows neither its share of the bets nor its
  // crowd.
  const Side = (area: BetArea) =>
    bet.Area(area, {
      class: ['table_item', 'main', ToneOf(area)],
      odds: OddsFor(area, odds),
      extra: !IsCompactLayout() && [
        totals.Share([area.id], IDsOf(game.areas), area.name),
        totals.Crowd(area.id, { name: area.name }),
      ],
    });
  return {
    Init() {
      slots.board.append(
        <div id="table_box" class="table_box two-sides">
          {game.areas.map(Side)}
        </div>,
      );
    },
  };
}

/**
 * Replaces the usual road sizes when `IsBesideBoard` holds.
 */
const besideBoard = { bead: 6, big: 12, eye: 18, small: 9, cockroach: 9 };
/**
 * Both conditions are needed: the same two phone layouts held upright use `CurrentRoads`, and so
 * does every other layout when sideways.
 */
const IsBesideBoard = () =>
  GetGeometry() === 'sideways' && (session.ui === Ui.ClassicPhone || session.ui === Ui.FullVideoPhone);

function Modules(): RoomModule[] {
  // One instance for all: it is listed as a module below and also handed to the board and the
  // information panel, which would show different figures if each had its own.
  const totals = new TableTotals();
  const andarBahar_ui_bet = new BetPanel({ game, rules: { TapGate: WhileCounting } });
  const andarBahar_ui_history = new FiveRoadPanel({
    family: andarBaharRoads,
    counters: [
      { key: 'andarCount', text: 702, tone: 'blue' },
      { key: 'baharCount', text: 704, tone: 'red' },
    ],
    // A function, so that the geometry is read when the roads are asked for and not fixed at
    // construction.
    Roads: () => (IsBesideBoard() ? besideBoard : CurrentRoads()),
    emptyShare: 50,
    bGoodRoads: true,
  });

  const andarBahar_ui_info = new InfoPanel({
    totals,
    RoomName: () => game.text,
    // Gives false in compact layouts, where the pool and the shoe counts are left out.
    Details: () =>
      !IsCompactLayout() && [
        Pool(totals, { areas: game.areas, bar: ShareBar(totals, game.areas, ToneOf) }),
        ShoeCounts(totals, [
          { key: 'totalCount', text: 'room_total', id: 'proportion_total' },
          { key: 'andarCount', text: 6494, id: 'openAndarCount' },
          { key: 'baharCount', text: 6495, id: 'openBaharCount' },
        ]),
      ],
    bVerify: true,
  });

  // The bet panel is listed in its own right as well as passed to `Board`, which only places its
  // areas and handles no messages.
  return [
    totals,
    new ChipsBox(),
    andarBahar_ui_bet,
    Board(andarBahar_ui_bet, totals),
    andarBahar_ui_history,
    new BetTime(),
    new AndarBaharCards(),
    new SettlementPanel({ game }),
    new TipPanel(),
    new VideoZoom(),
    andarBahar_ui_info,
  ];
}

/**
 * Shared by the phone and desktop full video layouts below, so a change here reaches both.
 */
const fullVideo = { chipsShow: 5, bQuietBalance: false, bWinText: false, bPadSeconds: false, roadViews: [] };

export const andarBaharRoom: RoomDefinition = {
  name: 'andarbahar',
  layouts: usualLayouts,
  differences: {
    [Ui.CompactAbove]: { bStandingStatus: false },
    [Ui.CompactBehind]: { bStandingStatus: false },
    [Ui.CardsPhone]: { bEarlyHands: true, joinPanel: 'messenger' },
    [Ui.CardsDesktop]: { joinPanel: 'changeTable' },
    [Ui.FullVideoPhone]: fullVideo,
    [Ui.FullVideoDesktop]: fullVideo,
  },
  bMemberList: true,
  bRoadCover: true,
  bHalfChip: true,
  welcome: SpeechID('andarBahar', 28),
  Modules,
};
