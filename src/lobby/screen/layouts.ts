import { session } from '../../common/session';
import { type LayoutID, Ui } from '../../protocol/layouts';

interface LobbyLayout {
  /** Where the player chooses a game: on the home page's tiles, in a row of tabs, or in the top window's side menu. */
  chooser: 'home' | 'tabs' | 'menu';
  /** Its controls are those of the tab row, by id and by behaviour, whether or not it draws the tabs. */
  bTabRow?: boolean;
  /** The id of the grid of cards. */
  tablesID: string;
  /** The ids of the name and the balance, where the top window does not show them. */
  user?: { name: string; balance: string; picture?: string };
  /** The id of the count of people online, likewise. */
  onlineID?: string;
  /** The top window fetches the player's rank. */
  bRank?: boolean;
  /** The top window has no marquee over this layout's lobby. */
  bMarquee?: boolean;
  /** The ids of the carousels, and of the button that folds them away. */
  banners: string[];
  bannerBtn?: string;
  bBannerFolded?: boolean;
  /** What a chosen order applies to: the baccarat cards, or every card of the all-games and baccarat pages. */
  sorts?: 'baccarat' | 'page';
  /** The sort buttons that the lobby draws; those of the card layouts come with the road switch. */
  switches?: 'classic' | 'cards';
  /** It has a back button of its own, and neither a multi-table page nor halls. */
  bCompact?: boolean;
  /** Other providers' games have a tab, in place of a switch beside the tabs. */
  bSlotTab?: boolean;
  bScrollBar?: boolean;
  bBaccaratOnly?: boolean;
}

const home: LobbyLayout = {
  chooser: 'home',
  tablesID: 'all_tableMain',
  onlineID: 'people_num',
  banners: ['promote_box'],
};
const compact: LobbyLayout = { ...home, bCompact: true };
const cards = {
  banners: ['propagandaBanner'],
  bannerBtn: 'propaganda_btn',
  sorts: 'page',
  switches: 'cards',
  bRank: true,
} satisfies Partial<LobbyLayout>;
const tabs: LobbyLayout = {
  ...cards,
  chooser: 'tabs',
  bTabRow: true,
  tablesID: 'game_list_box',
  user: { name: 'userNameBox', balance: 'userBalanceBox' },
  onlineID: 'onlinePeople',
  bBannerFolded: true,
};
const baccaratOnly: LobbyLayout = { ...tabs, bBaccaratOnly: true, bMarquee: true, bRank: false };

const layouts: Record<LayoutID, LobbyLayout> = {
  [Ui.ClassicPhone]: {
    ...home,
    user: { name: 'userName', balance: 'userBalance', picture: 'userPicture' },
    bannerBtn: 'adbtn',
    sorts: 'baccarat',
    switches: 'classic',
  },
  [Ui.CompactAbove]: compact,
  [Ui.CompactBehind]: compact,
  [Ui.ClassicDesktop]: {
    chooser: 'menu',
    tablesID: 'ui_3_main',
    banners: ['promote_box', 'titleBox'],
    bannerBtn: 'adbtn',
    sorts: 'baccarat',
  },
  [Ui.CardsPhone]: tabs,
  [Ui.Square]: { ...home, bMarquee: true },
  [Ui.CardsDesktop]: { ...cards, chooser: 'menu', tablesID: 'game_list_box' },
  [Ui.FullVideoPhone]: { ...tabs, bSlotTab: true, bScrollBar: true },
  [Ui.FullVideoDesktop]: {
    ...cards,
    chooser: 'menu',
    bTabRow: true,
    tablesID: 'game_list_box',
    bMarquee: true,
  },
  [Ui.BaccaratSwitcher]: baccaratOnly,
  [Ui.BaccaratNickname]: baccaratOnly,
};

export const GetLayout = (): LobbyLayout => layouts[session.ui];
