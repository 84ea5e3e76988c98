/*
 * Builds the room definition for either dragon tiger game from its ID. `Modules` makes the panels
 * and wires them together: the board works on the bet panel and the table totals, the settlement
 * panel takes its odds text from the bet panel, and the info and attach panels ask the board for
 * their content. What depends on the game is settled once, at the top of `Modules`, and on the
 * studio by filtering the table types of the second video.
 */
import { GetBrand } from '../../common/brands';
import { SpeechID } from '../../common/sounds';
import { dragonTiger, dragonTiger2 } from '../../games/dragonTiger';
import { defaultTwoVideos, panoramaTypes, sideBySideTypes, TableTypeOf, TypesWith } from '../../games/tableTypes';
import { layoutIDs, Ui } from '../../protocol/layouts';
import { dragonTigerRoads } from '../../roads/families';
import { BetTime } from '../../room/BetTime';
import { AttachPanel } from '../../room/bet/AttachPanel';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { FiveRoadPanel } from '../../room/cardTable/FiveRoadPanel';
import { OpenCard } from '../../room/cardTable/OpenCard';
import { SecondVideo } from '../../room/cardTable/SecondVideo';
import { VideoZoom } from '../../room/cardTable/VideoZoom';
import { InfoPanel } from '../../room/info/InfoPanel';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { TipPanel } from '../../room/tip/TipPanel';
import { BetBoard } from './BetBoard';
import { cardRules } from './cards';

/** This game's tables in the studio of "pf" have one view only. */
const HasMoreViews = (groupType: number) => TableTypeOf(groupType).studio !== 'pf';

/**
 * Each call makes a new set of panels, so no state passes from one set to the next.
 */
function Modules(gameID: number): RoomModule[] {
  // An ID other than that of `dragonTiger2` gets the first game. Choosing the pair in one step
  // keeps the video marker in line with the game.
  const [game, marker] = gameID === dragonTiger2.id ? [dragonTiger2, 'dtsp'] : [dragonTiger, 'dt'];
  // The board, the info panel and the module list must hold this same instance. With a second one
  // they would no longer work from the same totals.
  const totals = new TableTotals();
  const dgTg_ui_bet = new BetPanel({ game });
  const board = new BetBoard(game, dgTg_ui_bet, totals);
  const dgTg_ui_chipsBox = new ChipsBox();
  const dgTg_ui_betTime = new BetTime();
  const dgTg_ui_openCard = new OpenCard(cardRules);
  // The odds are asked of the bet panel area by area when they are needed, so a settlement shows
  // the same text as the bet panel gives at that moment.
  const dgTg_ui_result = new SettlementPanel({ game, Odds: (area) => dgTg_ui_bet.OddsText(area) });
  const dgTg_ui_tip = new TipPanel();
  const dgTg_ui_info = new InfoPanel({
    totals,
    RoomName: () => game.text,
    // A callback, so the board's details are made when the info panel asks for them and not while
    // the modules are still being built.
    Details: () => board.Details(),
    bVerify: true,
  });
  const dgTg_ui_history = new FiveRoadPanel({
    family: dragonTigerRoads,
    bPoints: true,
    emptyShare: 33,
    counters: [
      { key: 'dragonCount', text: 302, tone: 'red' },
      { key: 'tigerCount', text: 301, tone: 'blue' },
      { key: 'tieCount', text: 26, tone: 'green' },
    ],
    asks: [
      { side: 1, id: 'wenlu_Zhuang', text: 11, tone: 'red' },
      { side: 2, id: 'wenlu_Xian', text: 12, tone: 'blue' },
    ],
  });

  // The panels without a variable are made in place, because no other module refers to them.
  return [
    totals,
    dgTg_ui_chipsBox,
    dgTg_ui_bet,
    board,
    new AttachPanel(() => board.SideBets()),
    dgTg_ui_history,
    dgTg_ui_betTime,
    dgTg_ui_openCard,
    dgTg_ui_result,
    dgTg_ui_tip,
    new VideoZoom(),
    dgTg_ui_info,
    new SecondVideo({
      marker,
      // Only an explicit true offers the cameras; a brand that leaves the flag out does not. The
      // brand is read at each call.
      OffersCameras: () => GetBrand().bDragonTigerCameras === true,
      defaultTwoVideos: defaultTwoVideos.filter(HasMoreViews),
      sideBySideTypes: sideBySideTypes.filter(HasMoreViews),
      betAreaStyleSettingArr: TypesWith(({ clearAreas }) => clearAreas === 'anywhere'),
      panoramaTypes: panoramaTypes.filter(HasMoreViews),
    }),
  ];
}

/** One room serves both games; the second has the Pair bet and its own streams. */
export const DragonTigerRoom = (gameID: number): RoomDefinition => ({
  name: 'dgtg',
  layouts: layoutIDs,
  differences: {
    [Ui.FullVideoPhone]: { chipsShow: 5, bQuietBalance: false, bPadSeconds: false, roadViews: [] },
    [Ui.FullVideoDesktop]: { chipsShow: 5, bQuietBalance: false, roadViews: [] },
  },
  bMemberList: true,
  bRoadCover: true,
  welcome: SpeechID('dgTg', 30),
  // The panels are made when this is called, not when the definition is, so a definition can exist
  // without any panel.
  Modules: () => Modules(gameID),
});
