/*
 * Assembles the blackjack room: one function builds the modules and wires them together, and the
 * room definition carries it along with what differs by layout. The bet panel comes first, because
 * the seats, the settlement rows and the end of the countdown all use it. The seat panel and the
 * card view need each other, so the view gets the panel directly while the panel reaches the view
 * through a callback. The helpers above supply the pool of bets by kind and the labels and odds of
 * settled rows.
 */
import { blackJackRules } from '../../betting/blackJackBets';
import { FormatFloat } from '../../common/format';
import { SpeechID } from '../../common/sounds';
import { BetKind, blackJack as game, KindOf, PaysByHand, SeatArea, SeatOf } from '../../games/blackJack';
import { type BetArea, IDsOf } from '../../games/types';
import { Ui } from '../../protocol/layouts';
import type { GroupRecord } from '../../protocol/records';
import { BetTime } from '../../room/BetTime';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { StageZoom } from '../../room/cardTable/VideoZoom';
import { ClearAway } from '../../room/clearAway';
import { InfoPanel } from '../../room/info/InfoPanel';
import { Pool, ShareBar } from '../../room/info/Pool';
import { Layout, usualLayouts } from '../../room/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { TipPanel } from '../../room/tip/TipPanel';
import { gData } from '../../store/gData';
import { AreaLabel } from '../../ui/AreaLabel';
import { SeatName } from './DecisionBoxes';
import { SeatCards } from './SeatCards';
import { SeatPanel } from './SeatPanel';

/** What everybody has on each kind of spot, over all seats. */
function KindTotals(totals: TableTotals) {
  const tones = { Ante: 'hue-green', Pair: 'hue-blue', _21Plus3: 'hue-red' };
  const areas = (['Ante', 'Pair', '_21Plus3'] as const).flatMap((name) => {
    // Seat 1's area stands for its kind at every seat; a kind that the game lacks is left out.
    const area = game.areaByID.get(SeatArea(1, BetKind[name]));
    return area ? [{ ...area, name, tone: tones[name] }] : [];
  });
  // Collects the areas of the same kind at all seats, so the Ante entry adds up every seat's ante.
  const PartOf = (area: BetArea) => IDsOf(game.areas.filter(({ id }) => KindOf(id) === KindOf(area.id)));
  return Pool(totals, { areas, PartOf, bar: ShareBar(totals, areas, ({ tone }) => tone, PartOf) });
}

const RowLabel = (area: BetArea) => (
  <span class={area.name}>
    <SeatName seat={SeatOf(area.id)} /> <AreaLabel area={area} />
  </span>
);

/** An area's odds depend on the cards, so a row that won shows those it was paid at. */
function PaidOdds({ id }: BetArea, group: GroupRecord): string | undefined {
  // The amount returned includes the stake: 100 staked and 250 back give 250 / 100 - 1 = 1.5 to
  // one. A returned stake or a loss gives undefined, and the caller falls back on other odds.
  const member = gData.GetMyMember(group);
  const [stake = 0, back = 0] = [member?.dtAreaBetMoney[id], member?.dtMoneyWin[id]];
  return stake > 0 && back > stake ? `1:${FormatFloat(back / stake - 1, 2)}` : undefined;
}

function Modules(): RoomModule[] {
  const totals = new TableTotals({ bWholeUnits: true });
  const blackJack2_ui_bet = new BetPanel({ game, rules: blackJackRules });
  const blackJack2_ui_tip = new TipPanel();
  // The callback names the card view, a constant declared further down, so it must not run before
  // that line has been reached. The seat panel calls it only when a new question opens.
  const seatPanel = new SeatPanel(blackJack2_ui_bet, () => {
    ClearAway(blackJack2_ui_tip);
    blackJack2_ui_openCard.CatchUp();
  });
  const blackJack2_ui_betTime = new BetTime('cards', { bEveryStage: true, Notice: () => seatPanel.notice });
  const blackJack2_ui_openCard = new SeatCards(seatPanel);
  const blackJack2_ui_result = new SettlementPanel({
    game,
    Label: RowLabel,
    // Without paid odds a row shows the printed ones, except for an area that pays by hand, which
    // shows none.
    Odds: (area, group) => PaidOdds(area, group) ?? (!PaysByHand(area.id) && blackJack2_ui_bet.OddsText(area)),
    bPlainTotal: true,
    bOneTable: true,
  });
  const blackJack2_ui_info = new InfoPanel({
    totals,
    RoomName: () => game.text,
    Details: () => Layout().bFullPool && KindTotals(totals),
    bVerify: true,
  });

  // The chips that were not sent and the decisions close with their countdown.
  blackJack2_ui_betTime.Watch({ End: () => blackJack2_ui_bet.book.DropLapsed() });

  return [
    totals,
    new ChipsBox(),
    blackJack2_ui_bet,
    seatPanel,
    blackJack2_ui_info,
    blackJack2_ui_betTime,
    blackJack2_ui_openCard,
    blackJack2_ui_result,
    blackJack2_ui_tip,
    new StageZoom({ bJoinResets: true }),
  ];
}

export const blackJackRoom: RoomDefinition = {
  name: 'blackJack2',
  family: 'own-grid',
  layouts: usualLayouts,
  differences: {
    [Ui.CompactAbove]: { bStandingStatus: false },
    [Ui.CompactBehind]: { bStandingStatus: false },
    // The dealer's total is needed to read the result.
    [Ui.CardsPhone]: { cardsLeaveAfter: 0, joinPanel: 'messenger' },
    [Ui.CardsDesktop]: { joinPanel: 'changeTable' },
    [Ui.FullVideoPhone]: { chipsShow: 5, bQuietBalance: false, bPadSeconds: false },
    [Ui.FullVideoDesktop]: { chipsShow: 5, bQuietBalance: false },
  },
  bRoadCover: true,
  welcome: SpeechID('blackJack2', 1),
  Modules,
};
