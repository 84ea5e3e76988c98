/*
 * Puts the baccarat room together: it creates the modules, links those that depend on each other,
 * and exports the room's definition. The links are made by passing instances, so the board and the
 * information panel read the same totals, and the cards set the same countdown that is shown.
 * Commission is settled here too, in one function used for both the bets and Banker's odds.
 */
import { BankerOdds } from '../../betting/commission';
import { bMobile } from '../../common/device';
import { SpeechID } from '../../common/sounds';
import { baccarat } from '../../games/baccarat';
import {
  betAreaStyleSettingArr,
  defaultTwoVideos,
  KindText,
  type KindTexts,
  kindNames,
  panoramaTypes,
  sideBySideTypes,
  TableTypeOf,
} from '../../games/tableTypes';
import { layoutIDs, Ui } from '../../protocol/layouts';
import type { GroupRecord } from '../../protocol/records';
import { baccaratRoads } from '../../roads/families';
import { BetTime } from '../../room/BetTime';
import { AttachPanel } from '../../room/bet/AttachPanel';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { FiveRoadPanel } from '../../room/cardTable/FiveRoadPanel';
import { SecondVideo } from '../../room/cardTable/SecondVideo';
import { VideoZoom } from '../../room/cardTable/VideoZoom';
import { InfoPanel } from '../../room/info/InfoPanel';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { TipPanel } from '../../room/tip/TipPanel';
import { BaccaratCards } from './BaccaratCards';
import { BetBoard } from './BetBoard';
import { CommissionSwitch } from './CommissionSwitch';

/** The information panel says nothing of VIP where it can name another kind. */
const roomNames: KindTexts = { ...kindNames, vipSqueeze: kindNames.squeeze, vipSpeed: kindNames.speed, robot: 6255 };

/**
 * A table type that takes commission always gives 0, whatever choice the group still carries;
 * elsewhere the group's own value holds.
 */
const Commission = ({ groupType, commission }: GroupRecord): number =>
  TableTypeOf(groupType).bTakesCommission ? 0 : commission;

/**
 * Each call makes a new set of modules, so nothing carries over from one call to the next.
 * Creation follows dependency: totals and the bet panel before the board, the countdown before the
 * cards.
 */
function Modules(): RoomModule[] {
  const totals = new TableTotals();

  const bac_ui_bet = new BetPanel({
    game: baccarat,
    Commission,
    // Only Banker's odds depend on commission; undefined for the rest means no special odds. The
    // group is copied with its commission replaced, so the odds follow the same rule as the bets
    // and the stored group stays unchanged.
    Odds: (area, group) =>
      area.name === 'Banker' ? BankerOdds({ ...group, commission: Commission(group) }) : undefined,
  });
  const board = new BetBoard(bac_ui_bet, totals);
  const bac_ui_chipsBox = new ChipsBox();
  const bac_ui_betTime = new BetTime();
  const bac_ui_openCard = new BaccaratCards(bac_ui_betTime);
  const bac_ui_result = new SettlementPanel({ game: baccarat });
  const bac_ui_tip = new TipPanel();
  const bac_ui_info = new InfoPanel({
    totals,
    // Falls back to the game's own name when the table type has no kind to show.
    RoomName: ({ groupType }) => KindText(groupType, 'room', roomNames) ?? baccarat.text,
    Details: () => board.Details(),
    bVerify: true,
  });

  // The ask buttons use side 1 for Banker and 2 for Player. Rounds are left out on mobile devices.
  const bac_ui_history = new FiveRoadPanel({
    family: baccaratRoads,
    counters: [
      { key: 'bankerCount', text: 283, tone: 'red' },
      { key: 'playerCount', text: 286, tone: 'blue' },
      { key: 'tieCount', text: 'bead_tie', tone: 'green' },
      { key: 'bankerPairCount', text: 'room_banker_pairs', tone: 'red', bMinor: true },
      { key: 'playerPairCount', text: 'room_player_pairs', tone: 'blue', bMinor: true },
    ],
    asks: [
      { side: 1, id: 'wenlu_Zhuang', text: 10, tone: 'red' },
      { side: 2, id: 'wenlu_Xian', text: 9, tone: 'blue' },
    ],
    bPoints: true,
    bRounds: !bMobile,
    bGoodRoads: true,
  });

  // The instances created above must be the ones listed, as a second `TableTotals` or `BetTime`
  // would not be the one the others hold. The attached panel gets a function, so the side bets are
  // built when it asks for them.
  return [
    totals,
    bac_ui_chipsBox,
    bac_ui_bet,
    new CommissionSwitch(),
    board,
    new AttachPanel(() => board.SideBets()),
    bac_ui_history,
    bac_ui_betTime,
    bac_ui_openCard,
    bac_ui_result,
    bac_ui_tip,
    new VideoZoom(),
    bac_ui_info,
    new SecondVideo({ marker: 'live', defaultTwoVideos, sideBySideTypes, panoramaTypes, betAreaStyleSettingArr }),
  ];
}

/**
 * `Modules` is handed over uncalled, so importing this definition builds no part of the room.
 */
export const baccaratRoom: RoomDefinition = {
  name: 'bac',
  layouts: layoutIDs,
  differences: {
    [Ui.FullVideoDesktop]: { bFollowNeedsTips: true },
    [Ui.BaccaratNickname]: { bLimitOpensNews: true },
  },
  bMemberList: true,
  bRoadCover: true,
  welcome: SpeechID('bac', 28),
  Modules,
};
