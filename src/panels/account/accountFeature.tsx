/*
 * Connects the account panels to the menu, the frames' messages and the server's answers. Requests
 * to open one go through WithPanels, which loads and builds the set if there is none yet, while
 * closing and refreshing use `panels?.` and so never cause a load. Discard drops the set when the
 * layout changes, and EndSession also forgets the limit wishes. The shared `epoch` keeps a load
 * that began before such a change from opening anything after it.
 */
import { PostToTop } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { RefuseGuest } from '../../common/messages';
import { OfferReload } from '../../common/release';
import { Effect, PlaySound } from '../../common/sounds';
import type { Feature } from '../../core/features';
import { loading } from '../../core/loading';
import { LOGIN_PAGE } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import { BalanceNews, type ServerData } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { RegisterEntry } from '../menu/entries';
import { main_ui_menu } from '../menu/main_ui_menu';
import type { AccountPanels } from './AccountPanels';
import { AskFollowStatus } from './follow/requests';
import { ForgetWishes, OnJoinSent, OnLimitAnswer } from './limit/choice';
import { HasRakeback, IsMember } from './member';
import { main_ui_deposit } from './money/main_ui_deposit';

/** Made on first use, and anew for each layout and session, so that nobody sees another's figures. */
let panels: AccountPanels | undefined;
/** Counts the moments after which a panel that is still loading must no longer open. */
let epoch = 0;

/** The panels' code, with every game's tables, is fetched only when one of them is wanted. */
async function WithPanels(Use: (panels: AccountPanels) => void): Promise<void> {
  // Once the panels exist, `Use` runs synchronously, within the caller's own call.
  if (!panels) {
    const asked = epoch;
    loading.SetCircleLoading();
    const code = await import('./AccountPanels').catch(OfferReload);
    loading.HideCircleLoading();
    // If the epoch went from 4 to 5 during the load, the caller's wish is dropped without a word.
    // A failed import ends here too, unless OfferReload yields something.
    if (asked !== epoch || !code) return;
    // Two requests may wait for the same code. The first to resume builds the panels, and the
    // second must use those and not replace them.
    panels ??= new code.AccountPanels();
  }
  Use(panels);
}

/**
 * The epoch moves even when there are no panels yet, because a load may be under way. The panels
 * close before the reference goes, as nothing could reach them here afterwards.
 */
function Discard(): void {
  epoch++;
  panels?.Close();
  panels = undefined;
}

/**
 * Wishes left over would be merged into the next session's limit requests. A mere change of layout
 * keeps them, so InitLayout uses Discard alone.
 */
function EndSession(): void {
  ForgetWishes();
  Discard();
}

function RegisterEntries(): void {
  RegisterEntry('report', {
    Open() {
      // The report takes the place of the personal panel, which is closed even if a guest is then
      // refused.
      panels?.main_ui_personalinfo.Close();
      if (IsMember()) void WithPanels(({ main_ui_assets }) => main_ui_assets.Open());
      else RefuseGuest();
    },
  });
  RegisterEntry('personalinfo', {
    soundID: null,
    Open() {
      if (!IsMember()) return RefuseGuest();
      PlaySound(Effect.Open);
      // Opens by way of the PersonalinfoAction message, which has its handler below, and not
      // through WithPanels directly.
      PostToTop('PersonalinfoAction', { action: 'open' });
    },
  });
  RegisterEntry('portrait', {
    Open: () => WithPanels(({ main_ui_personalinfo }) => main_ui_personalinfo.chooser.Open()),
  });
  RegisterEntry('rank', { Open: () => WithPanels(({ main_ui_rank }) => main_ui_rank.Open()) });
  RegisterEntry('follow', { soundID: null, Open: () => WithPanels(({ main_ui_follow }) => main_ui_follow.Open()) });
  RegisterEntry('rakeback', {
    IsAllowed: HasRakeback,
    Open: () => WithPanels(({ main_ui_valid }) => main_ui_valid.Open()),
  });
  RegisterEntry('deposit', {
    IsAllowed: () => main_ui_deposit.depositUrl !== undefined,
    Open: () => main_ui_deposit.Open(),
  });
}

/**
 * The menu gets an empty holder at once, and the figures are put in when the panels are there. If
 * the epoch moves during the load, this holder stays empty.
 */
function MenuFigures(): HTMLElement {
  const holder = <div />;
  void WithPanels(({ main_ui_personalinfo }) => {
    Fill(holder, main_ui_personalinfo.figures.element);
    main_ui_personalinfo.SetPersonalinfoData();
  });
  return holder;
}

/**
 * The panels redraw their lists first. Both kinds are then asked for, because an entry just added
 * has no table until a status reaches it.
 */
function OnFollowListChanged(): void {
  panels?.OnFollowListChanged();
  AskFollowStatus('dealer');
  AskFollowStatus('player');
}

const OnTableChanged = (data: ServerData) => panels?.main_ui_roomMemberList.OnTableChanged(data);

export const accountFeature: Feature = {
  Init() {
    RegisterEntries();
    main_ui_menu.GetUserInfo = MenuFigures;
    gData.messageEventFromServerFuncArray.push(({ data }) => {
      // Goes by the data and not by the protocol, so a balance that comes along with any message
      // is noticed.
      if (BalanceNews(data, gData.myData.memberID)) panels?.main_ui_personalinfo.RefreshBalance();
    });
  },
  InitLayout: Discard,
  NewSession: EndSession,
  PlaceChanged: (gameID) => gameID === LOGIN_PAGE && EndSession(),

  frameMessages: {
    // Only stops panels that are still loading. Those already made are kept, and panelsFeature
    // decides which of the open ones to close.
    CloseUI: () => epoch++,
    // Watches the messages that frames send to the server, as a join calls for the open limit
    // wishes to be sent again.
    SendToServer: ({ protocol }) => protocol === Protocol.JoinTable && OnJoinSent(),
    AssetAction: ({ action }) =>
      action === 'open' ? WithPanels(({ main_ui_assets }) => main_ui_assets.Open()) : panels?.main_ui_assets.Close(),
    PersonalinfoAction: ({ action }) =>
      action === 'open'
        ? WithPanels(({ main_ui_personalinfo }) => main_ui_personalinfo.Open())
        : panels?.main_ui_personalinfo.Close(),
    ShowMemberList: ({ action }) =>
      action === 'Open'
        ? WithPanels(({ main_ui_roomMemberList }) => main_ui_roomMemberList.Open())
        : panels?.main_ui_roomMemberList.Close(),
    ThirdAction: ({ action }) =>
      action === 'Show' ? WithPanels(({ main_ui_third }) => main_ui_third.Open()) : panels?.main_ui_third.Close(),
    DepositMaskAction: ({ action }) =>
      action === 'Show' ? WithPanels(({ main_ui_third }) => main_ui_third.Show()) : panels?.main_ui_third.Close(),
    FollowAction: () => WithPanels(({ main_ui_follow }) => main_ui_follow.Open('dealer')),
    // With `bAlert` a room has asked the question, and acts on the answer itself.
    SetUnfollow: ({ args }) => args.bAlert || WithPanels(({ main_ui_follow }) => main_ui_follow.SetUnfollow(args)),
    LimitAction: ({ gameID }, { targetPage }) =>
      WithPanels(({ main_ui_limit }) => main_ui_limit.Open(targetPage, gameID)),
    MultipleAction: ({ gameID }) => WithPanels(({ main_ui_limit }) => main_ui_limit.Open(IsMember() ? 1 : 0, gameID)),
  },

  serverMessages: {
    [Protocol.SetFollowMembers]: OnFollowListChanged,
    [Protocol.SetFollowDealers]: OnFollowListChanged,
    [Protocol.FollowMemberStatus]: () => panels?.main_ui_follow.ConnectedReflesh('player'),
    [Protocol.FollowDealerStatus]: () => panels?.main_ui_follow.ConnectedReflesh('dealer'),
    // The wish is settled before the panel hears of the change. It must be settled even when no
    // panel was ever made.
    [Protocol.SelectBetLimit](data, gameID) {
      OnLimitAnswer(data, gameID);
      panels?.main_ui_limit.OnLimitsChanged(gameID);
    },
    [Protocol.JoinTable]: OnTableChanged,
    [Protocol.TableStage]: OnTableChanged,
    [Protocol.TakeSeat]: OnTableChanged,
    [Protocol.LeaveSeat]: OnTableChanged,
  },
};
