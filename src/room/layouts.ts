import { GetGeometry } from '../common/appearance';
import { session } from '../common/session';
import { baccaratLayouts, type LayoutID, layoutIDs, Ui } from '../protocol/layouts';
import { thisRoom } from './thisRoom';

const usual = {
  /** The most chips drawn in one stack. */
  chipsShow: 5,
  /** An area shows what is recorded and what is being added as two stakes. */
  bSplitsStake: false,
  /** A short balance is told in the status bar, not in the message box. */
  bQuietBalance: false,
  /** A notice stays in the status bar until the next one. */
  bStandingStatus: false,
  /** Without the status bar, its notices go unseen. */
  bStatusBar: true,
  /** The bet buttons include Repeat. */
  bRepeat: true,
  /** Fixed amounts that ask first, gifts that go at a tap, or no tipping. */
  tips: 'amounts' as 'amounts' | 'gifts' | 'none',
  /** Without the button the player cannot tip, but still sees the tips of others. */
  bTipButton: true,
  /** Where the extra bets lie: in the side column, which a room has only then, in a sheet over the video, or nowhere. */
  attach: 'none' as 'side' | 'sheet' | 'none',
  /** The winner is named in words beside the cards. */
  bWinText: false,
  /** The hands show as the deal begins, before their first card. */
  bEarlyHands: false,
  /** On an upright phone the cards leave the video this many ms after the result; with 0 they stay. */
  cardsLeaveAfter: 0,
  /** A long touch on the cards shows the video under them. */
  bHoldHidesCards: false,
  /** The chips lie along an arc. */
  bChipArc: false,
  /** A large board turns by whole pages at a swipe, in place of scrolling. */
  bSwipesPages: false,
  /** A large board's zones take turns, in place of lying side by side. */
  bZonesTurn: false,
  /** A large board has its tools: longer roads, statistics and, at roulette, the fast bets and the rules window. */
  bBoardTools: false,
  /** There is room for more of the table's bets: their total, a bar of its shares and, in some games, further areas. */
  bFullPool: false,
  /** The countdown always has two digits. */
  bPadSeconds: false,
  /** A button steps through the camera channels. */
  bChannels: false,
  /** The top window's settings button hides with the room's buttons. */
  bHidesSettings: false,
  /** The settlement lists the bets under its total, and has a close button. */
  bResultRows: true,
  /** The side panel that opens by itself, perhaps before the join is answered, and so outlasts it. */
  standingPanel: '',
  /** What a docked side column shows after a join, in place of its first panel. */
  joinPanel: '',
  /** A phone that is turned on its side shows the panel last asked for again. */
  bReopensPanel: true,
  /** The roads have room for one small board and a few counts. */
  bCompactRoads: false,
  /** What the player can do with the roads. */
  roadViews: [] as readonly ('zoom' | 'points' | 'derived')[],
  /** How the room's header shows the player; with "none" the top window does. */
  player: 'none' as 'name' | 'portrait' | 'none',
  /** The limit button shows the player's range. */
  bLimitRange: true,
  /** The limit button opens the room's own table news in place of the top window's limit panel. */
  bLimitOpensNews: false,
  /** Unfollowing a dealer asks first, and following is answered with a notice. */
  bFollowAsks: false,
  /** Past table 120, a player who may not tip may not follow the dealer either. */
  bFollowNeedsTips: false,
  /** The quality button opens the top window's video settings, steps through the qualities, or is the top window's. */
  quality: 'settings' as 'settings' | 'steps' | 'none',
  /** The video has a second placement, and a button for it. */
  bZoom: true,
  /** The video can float, or lie inside the page of a room that embeds it; zooming heeds both. */
  bMovingVideo: false,
  /** A second press of its button closes the table switcher. */
  bSwitcherToggles: false,
  /** The good roads stand side by side in a sheet, not one at a time in a side panel. */
  bGoodRoadSheet: false,
  /** The columns of a road in the table strip. */
  stripColumns: 10,
  /** On a phone on its side the chat opens and closes with a side panel's sounds. */
  bChatSounds: false,
  /** On a phone on its side the top window's menu button hides while a panel covers that edge. */
  bPanelsCoverMenu: false,
};

type RoomLayout = typeof usual;
export type LayoutDifferences = Partial<Record<LayoutID, Partial<RoomLayout>>>;

const compact = {
  bStandingStatus: true,
  tips: 'none',
  bChannels: true,
  bCompactRoads: true,
  bHidesSettings: true,
  bResultRows: false,
  bLimitRange: false,
  quality: 'steps',
  bZoom: false,
} as const;
const modern = { chipsShow: 3, bQuietBalance: true, bWinText: true, bFollowAsks: true, bBoardTools: true };
const fullVideo = { ...modern, tips: 'gifts', attach: 'sheet', bSwitcherToggles: true, bGoodRoadSheet: true } as const;

const differences: LayoutDifferences = {
  [Ui.ClassicPhone]: { player: 'portrait' },
  [Ui.CompactAbove]: compact,
  [Ui.CompactBehind]: compact,
  [Ui.ClassicDesktop]: { bLimitRange: false },
  [Ui.CardsPhone]: {
    ...modern,
    attach: 'side',
    cardsLeaveAfter: 6000,
    bSwipesPages: true,
    roadViews: ['zoom', 'derived'],
    player: 'name',
    bChatSounds: true,
  },
  [Ui.Square]: { bStandingStatus: true, bZoom: false },
  [Ui.CardsDesktop]: {
    attach: 'side',
    roadViews: ['points', 'derived'],
    bBoardTools: true,
    bFollowAsks: true,
    bFollowNeedsTips: true,
    quality: 'none',
    bZoom: false,
  },
  [Ui.FullVideoPhone]: {
    ...fullVideo,
    bHoldHidesCards: true,
    bChipArc: true,
    bZonesTurn: true,
    bPadSeconds: true,
    roadViews: ['points'],
    player: 'name',
    bMovingVideo: true,
    stripColumns: 9,
    bChatSounds: true,
    bPanelsCoverMenu: true,
  },
  [Ui.FullVideoDesktop]: { ...fullVideo, roadViews: ['points', 'derived'], bFullPool: true },
  [Ui.BaccaratSwitcher]: { standingPanel: 'changeTable', cardsLeaveAfter: 6000, player: 'name' },
  [Ui.BaccaratNickname]: { cardsLeaveAfter: 6000, player: 'name' },
};

/** The layouts that most rooms have. */
export const usualLayouts = layoutIDs.filter((ui) => ui !== Ui.Square && !baccaratLayouts.includes(ui));

/** The same differences in each of those, under the ones of single layouts. */
export const InEveryLayout = (
  all: Partial<RoomLayout>,
  ...tables: (LayoutDifferences | undefined)[]
): LayoutDifferences =>
  Object.fromEntries(usualLayouts.map((ui) => [ui, Object.assign({}, all, ...tables.map((table) => table?.[ui]))]));

/** For a room that takes no tips in the cards' desktop layout and in those of full video. */
export const classicTips: LayoutDifferences = {
  [Ui.CardsDesktop]: { bTipButton: false },
  [Ui.FullVideoPhone]: { tips: 'none' },
  [Ui.FullVideoDesktop]: { tips: 'none' },
};

/** How a room behaves in the layout that it draws. Where things lie is the style sheets' business. */
export const Layout = (): RoomLayout => ({
  ...usual,
  ...differences[session.ui],
  ...thisRoom.differences?.[session.ui],
});

export const IsCompactLayout = (): boolean => session.ui === Ui.CompactAbove || session.ui === Ui.CompactBehind;

/** Whether the side panels have a column of their own beside the video. */
export const IsSideDocked = (): boolean => Layout().attach === 'side' && GetGeometry() !== 'upright';
