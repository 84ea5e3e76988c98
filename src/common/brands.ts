// All that a brand changes, but for what its operator sets in settings.js: addresses, icons and links.

import { dtGameID } from '../protocol/gameID';
import { session } from './session';

/**
 * Where a chosen hall counts. "buttons" are the hall buttons themselves, with the multi-table page and the list of
 * telephone tables; "mainLists" are the lobby's lists of baccarat and dragon tiger, and "lists" its others.
 */
export type HallPlace = 'buttons' | 'paiGowCells' | 'lists' | 'mainLists';

interface Brand {
  /** The chips that new players start with. */
  chips?: string;
  /** What a login first asks for: consent to the terms, or the choice of a layout. */
  loginStep?: 'agreement' | 'layoutChoice';
  /** The login page offers no app to download. */
  bPlainLogin?: boolean;
  /** On the maker's own hosts guests see other providers' games too. */
  bGuestsSeeProviders?: boolean;

  /** The side menu's categories, where they are not the usual ones. */
  menu?: 'short' | 'multiFirst';
  /** The classic lobby on a phone has every game's tables on one page. */
  bOneTableList?: boolean;
  /** The lobby's exit leaves, and does not go back to its home page first. */
  bExitLeaves?: boolean;
  /** The lobby's banners start unfolded in every layout. */
  bBannersOpen?: boolean;
  /** The lobby's header has a way to the payment channels. */
  bBank?: boolean;
  /** Its tables are grouped in halls. These places keep to the one that the player has chosen by the "buttons". */
  halls?: readonly HallPlace[];
  /** The multi-table page is open only to the accounts that have it among their games. */
  bMultiByAccount?: boolean;
  /** The multi-table page has these games alone. */
  multiGames?: readonly number[];

  /** How many cameras show the casino floor, where there are not five. */
  channels?: number;
  /** The path of the stream from camera `index`, 1 to 5. */
  FloorPath?(index: number): string;
  /** The dragon tiger rooms offer the brand's extra cameras, as baccarat's does for any brand that has some. */
  bDragonTigerCameras?: boolean;
  /** In a squeeze the banker's cards have the maker's back. */
  bTwoBacks?: boolean;
  /** An accepted bet is not announced. */
  bQuietBets?: boolean;
  /** The chat hides who speaks. */
  bHidesNames?: boolean;

  /** The hour, on the casino's clock, at which a day of the reports begins, where it is not noon. */
  dayBegins?: number;
  /** The limit panel has dragon tiger's Pair in every layout. */
  bPairLimit?: boolean;
  /** Other providers' wallets hold the player's currency, and not RMB. */
  bOwnCurrency?: boolean;
}

const twoBacks: Brand = { bTwoBacks: true };

/** By brand code. One without a row has nothing of its own. */
const brands: Readonly<Record<string, Brand>> = {
  zq: { loginStep: 'agreement', bGuestsSeeProviders: true },
  ek: { loginStep: 'layoutChoice', bOneTableList: true, bExitLeaves: true, halls: ['lists', 'mainLists'] },
  fy: { multiGames: [dtGameID.bacNet] },
  lumio: {
    bPlainLogin: true,
    menu: 'short',
    bBank: true,
    halls: ['buttons', 'lists'],
    multiGames: [dtGameID.bacNet, dtGameID.dgTgNet, dtGameID.niuNiuNet],
    bOwnCurrency: true,
  },
  lp_orba: { chips: '1000,10000,100000,200000,1000000', bQuietBets: true },
  oz: { halls: ['mainLists'], bDragonTigerCameras: true },
  pf: { halls: ['buttons', 'lists', 'mainLists'], FloorPath: (index) => `uo0${index}/720p`, bHidesNames: true },
  pmr: {
    menu: 'multiFirst',
    halls: ['buttons', 'paiGowCells', 'lists'],
    bMultiByAccount: true,
    channels: 1,
    FloorPath: () => 'pmr1/720p',
    bDragonTigerCameras: true,
  },
  qe: {
    halls: ['buttons', 'paiGowCells', 'lists', 'mainLists'],
    channels: 2,
    FloorPath: (index) => `qe0${index === 2 ? 3 : index}/720p`,
    bDragonTigerCameras: true,
    bHidesNames: true,
    dayBegins: 7,
    bPairLimit: true,
  },
  tc: { halls: ['buttons', 'lists', 'mainLists'], bTwoBacks: true },
  ux: { bBannersOpen: true },
  ao: twoBacks,
  dal: twoBacks,
  gu: twoBacks,
  newqe: twoBacks,
  newuo: twoBacks,
  uy: twoBacks,
  ye: twoBacks,
};

const usual: Brand = {};

export const GetBrand = (co = session.co): Brand => (Object.hasOwn(brands, co) ? brands[co] : undefined) ?? usual;
