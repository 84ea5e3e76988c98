/*
 * Assembles a poker room from shared modules, for whichever poker game the variant names. Modules
 * builds the parts in order of need: the bet panel and countdown first, then the call question
 * that uses them, then the board that uses all three. The same instances go into the returned
 * list, so parts that were handed to each other share their state. Which areas light after a round
 * is worked out from the joined group's cards and the player's own stakes.
 */
import { PokerRules } from '../../betting/pokerBets';
import { GetGeometry } from '../../common/appearance';
import { PokerArea, type PokerGame } from '../../games/poker';
import { RankHand } from '../../games/pokerHands';
import { IDsOf } from '../../games/types';
import { Ui } from '../../protocol/layouts';
import { pokerRoads } from '../../roads/familyBoards';
import { BetTime } from '../../room/BetTime';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { FiveRoadPanel } from '../../room/cardTable/FiveRoadPanel';
import { OpenCard } from '../../room/cardTable/OpenCard';
import { CurrentRoads } from '../../room/cardTable/roadLayouts';
import { VideoZoom } from '../../room/cardTable/VideoZoom';
import { InfoPanel } from '../../room/info/InfoPanel';
import { classicTips, InEveryLayout, usualLayouts } from '../../room/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { SettlementPanel } from '../../room/SettlementPanel';
import { TipPanel } from '../../room/tip/TipPanel';
import { gData } from '../../store/gData';
import { BetBoard } from './BetBoard';
import { CallQuestion } from './CallQuestion';
import { IsWhole, PokerCardRules } from './cards';
import { StyleSwitch } from './StyleSwitch';

const { Ante, Call, Side } = PokerArea;

interface Variant extends Pick<RoomDefinition, 'mode' | 'welcome'> {
  game: PokerGame;
  /** The whole board lights once the server names this many winning areas, whichever they are. */
  leastWinners: number;
}

/** What has surely lost stays dark: an ante without its call, and the side bet on less than a pair. */
function LostAreas({ playerAreas }: PokerGame): number[] {
  const group = gData.GetJoinedGroup();
  // No group, member or stake counts as 0. A player without an ante therefore has no lost ante,
  // and that area lights with the rest.
  const { [Ante]: ante = 0, [Call]: call = 0 } = gData.GetMyMember(group)?.dtAreaBetMoney ?? {};
  const cards = playerAreas.map((cardArea) => group?.dtCard[cardArea]);
  // Until all the player's cards are known nothing is held against the side bet, and it stays lit.
  // The check also has to come first because RankHand takes only decoded cards.
  const bLow = IsWhole(cards) && RankHand(cards).shape === 'None';
  return [...(ante > 0 && call === 0 ? [Ante] : []), ...(bLow ? [Side] : [])];
}

const desktopRoads = { bead: 13, big: 22, eye: 24, small: 12, cockroach: 12 };

const differences = InEveryLayout(
  {
    chipsShow: 3,
    bQuietBalance: false,
    bStatusBar: false,
    bPadSeconds: false,
    bHoldHidesCards: false,
    bChipArc: false,
    bReopensPanel: false,
    roadViews: [],
  },
  {
    [Ui.CompactAbove]: { bRepeat: false },
    [Ui.CompactBehind]: { bRepeat: false },
    [Ui.CardsPhone]: { bSplitsStake: true },
    [Ui.CardsDesktop]: { bSplitsStake: true },
  },
  classicTips,
);

function Modules(game: PokerGame, leastWinners: number): RoomModule[] {
  const totals = new TableTotals();
  const bet = new BetPanel({
    game,
    rules: PokerRules(game),
    Lit(winners) {
      // With leastWinners at 2, one named winner lights nothing, and two light all the areas but
      // the lost ones, even those the server did not name.
      const lost = LostAreas(game);
      return winners.length >= leastWinners ? IDsOf(game.areas).filter((id) => !lost.includes(id)) : [];
    },
  });
  const betTime = new BetTime();
  // When the countdown ends for whatever reason, the book is told to drop what has lapsed.
  betTime.Watch({ End: () => bet.book.DropLapsed() });
  const cards = new OpenCard(PokerCardRules(game));
  const tip = new TipPanel();
  const question = new CallQuestion(game, bet, betTime, cards, tip);
  const board = new BetBoard({ game, bet, betTime, question });
  const info = new InfoPanel({ totals, RoomName: () => game.text });
  const roads = new FiveRoadPanel({
    family: pokerRoads,
    // Asked for anew at each call, so the sizes follow a change of geometry.
    Roads: () => (GetGeometry() === 'desktop' ? desktopRoads : CurrentRoads()),
    bPercent: true,
    emptyShare: 33,
    counters: [
      { key: 'bankerCount', text: 283, tone: 'red' },
      { key: 'playerCount', text: 286, tone: 'blue' },
      { key: 'tieCount', text: 337, tone: 'green' },
    ],
    asks: [
      { side: 1, id: 'wenlu_Zhuang', text: 10, tone: 'red' },
      { side: 2, id: 'wenlu_Xian', text: 9, tone: 'blue' },
    ],
  });

  return [
    totals,
    new ChipsBox(),
    bet,
    board,
    roads,
    betTime,
    cards,
    question,
    new SettlementPanel({ game }),
    tip,
    new VideoZoom(),
    info,
    new StyleSwitch(),
  ];
}

/**
 * What is left of the variant, its mode and welcome, goes into the definition as it is.
 */
export const PokerRoom = ({ game, leastWinners, ...options }: Variant): RoomDefinition => ({
  ...options,
  name: 'poker',
  layouts: usualLayouts,
  differences,
  bTableStrip: false,
  // A function, so that each call builds fresh modules and no bets or watchers pass from one room
  // to the next.
  Modules: () => Modules(game, leastWinners),
});
