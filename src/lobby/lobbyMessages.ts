/*
 * Carries messages sent to the lobby's frame over to the lobby screen, the header, the banners and
 * the red packet, and runs the repeating work that goes on while the lobby is on show. ShowNow and
 * HideNow share one list of timers; the other entries hand a message on. Where a message brings a
 * new setting, it is stored before the screen is called, so that a redraw reads the new value.
 */
import { PostToTop } from '../common/frames';
import type { Handlers, ToFrame } from '../protocol/frameMessages';
import { dtGameID } from '../protocol/gameID';
import { gData } from '../store/gData';
import { IsSortKind } from '../ui/sortRules';
import { choices } from './choices';
import { lobby_sr } from './lobby_sr';
import { lobby_ui_lobby } from './lobby_ui_lobby';
import { banners } from './screen/banners';
import { header } from './screen/header';
import { redPacket } from './screen/redPacket';

/** What is refreshed while the lobby is on show, and every how many milliseconds. */
const refreshes: [step: () => void, period: number][] = [
  [() => lobby_ui_lobby.CheckPeople(), 30_000],
  [() => lobby_ui_lobby.switches.UpdateTableSort(), 5000],
  [() => banners.ShowNextSlide(), 3000],
  [() => header.CountTime(), 1000],
];
/**
 * Also the flag for "on show": undefined until ShowNow and again after HideNow.
 */
let timers: number[] | undefined;

export const lobbyMessages: Handlers<ToFrame> = {
  ShowNow() {
    lobby_ui_lobby.OfferWayBack();
    // A second set of intervals would overwrite the ids of the first, which HideNow could then no
    // longer clear.
    if (timers) return;
    timers = refreshes.map(([step, period]) => window.setInterval(step, period));
    lobby_ui_lobby.ShowNow();
    // The interval alone would first move the slides after 3 seconds.
    if (lobby_sr.bGetFirstProtocol35) banners.ShowNextSlide();
  },
  HideNow() {
    for (const timer of timers ?? []) clearInterval(timer);
    timers = undefined;
  },
  SetLang: ({ lang }) => lobby_ui_lobby.SetMarquee(lang),
  LocationReload: () => PostToTop('LocationReload'),
  ExitGameAction: () => lobby_ui_lobby.ExitGameAction(),

  RefreshBalance: () => header.RefreshBalance(),
  UpdatePortrait({ headID }) {
    gData.myData.headID = headID;
    header.UpdatePortrait(headID);
  },
  GetPersonalRank: ({ myRank }) => header.SetRank(myRank),
  CheckRedPacket({ bRedPacket }) {
    gData.myData.bCheckRedPacket = bRedPacket;
    redPacket.CheckRedPacket();
  },

  ShowGameTables: (content) => lobby_ui_lobby.ShowGameTables(content),
  ShowPageUI3: (choice) => lobby_ui_lobby.ShowPageUI3(choice),
  ResetTables: () => lobby_ui_lobby.ResetTables(),
  // A value that is no known sort arrives as undefined.
  SetSort: ({ sort }) => lobby_ui_lobby.switches.SortBtnFunc(IsSortKind(sort) ? sort : undefined),
  UpdateGoodroadSetting({ setGoodroadType }) {
    choices.setGoodroadType = setGoodroadType;
    lobby_ui_lobby.tables.RefreshGame(dtGameID.bacNet);
    lobby_ui_lobby.switches.UpdateTableSort();
  },
  HideHallBtns: () => lobby_ui_lobby.halls.Hide(),

  ShowSlotBtn: () => lobby_ui_lobby.tabRow.ShowSlotBtn(),
  CheckThirdGameList: (list) => lobby_ui_lobby.CheckThirdGameList(list),
  CloseSports: () => lobby_ui_lobby.SetTypeBtn(),
  ThirdLoadPageAction: ({ action }) => lobby_ui_lobby.loadingPage.classList.toggle('on', action === 'Show'),
};
