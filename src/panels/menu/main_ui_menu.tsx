/*
 * Builds the top window's bars and the menu box, and shows or hides their controls as the player
 * moves between login page, lobby and rooms. Init puts two empty containers into the page;
 * InitLayout then fills them from the layout's entry in menuLayouts. The bar buttons, the audio
 * slot and the people counter are single elements that move into each new layout, while the entry
 * buttons and user bars are made anew. State is read from session, main and gData, and actions
 * leave as messages to the top window or to a frame.
 */
import { Icon, type IconName } from '../../art/Icon';
import { Logo } from '../../art/Logo';
import { format } from '../../common/format';
import { PostToTop } from '../../common/frames';
import { type Child, Fill } from '../../common/jsx';
import { AskToLeave, CanLeave } from '../../common/leaving';
import { session, version } from '../../common/session';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { extendContainer } from '../../core/containers';
import { frames } from '../../core/frames';
import { main } from '../../core/main';
import { LOBBY, LOGIN_PAGE } from '../../protocol/gameID';
import { HasEveryLayout, IsDesktopLayout, type LayoutID, Ui } from '../../protocol/layouts';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { IconButton } from '../../ui/IconButton';
import { SetModal } from '../../ui/modal';
import { SetShown } from '../../ui/tapShield';
import { EntryButtons } from './EntryButtons';
import { OnEntriesChanged } from './entries';
import { type MenuLayout, menuLayouts, type Slot } from './layouts';
import { IsInLobby, IsInRoom } from './place';
import { sideMenu } from './sideMenu';
import { UserBar } from './UserBar';
import { ViewSwitch } from './ViewSwitch';

/** The layouts in which leaving a page of the lobby brings the marquee back. */
const marqueeAfterExit: LayoutID[] = [Ui.CardsPhone, Ui.FullVideoPhone, Ui.FullVideoDesktop];
/** The layouts in which the lobby shows its exit only to a player who has somewhere to leave to. */
const exitNeedsAddress: LayoutID[] = [Ui.ClassicDesktop, Ui.CardsPhone, Ui.FullVideoPhone];
/** No mode leads back to the lobby, but for the one that is at home on the multi-table page. */
const HasLobby = () => !session.mode || session.mode === 'onlymultiple';

/**
 * Plays no sound of its own, so a handler that wants one has to play it.
 */
function BarButton(id: string, icon: IconName, text: TextID, OnClick: () => void) {
  return (
    <button type="button" id={id} class="entry" onClick={OnClick}>
      <Icon name={icon} />
      <Text id={text} class="entry-name" />
    </button>
  );
}

/** The top window's bars around the lobby and the rooms, and the menu box. */
class Menu {
  /** The place in the bar for the sound settings' mute button. */
  readonly audioSlot = <div class="audio-slot" />;
  /** Gives the player's figures, each time the docked menu box opens. */
  GetUserInfo?: () => Child;

  /**
   * Hidden until TransFuncDisplay finds the player somewhere other than the login page.
   */
  private readonly bars = <div class="chrome" hidden />;
  /**
   * A click dismisses only when it lands on the box itself, outside the section; clicks on the
   * content bubble up with another target. Escape works from anywhere inside, because key events
   * bubble as well and Open moves the focus there.
   */
  private readonly box = (
    <div
      class="menu-box"
      onClick={({ target }) => target === this.box && this.Dismiss()}
      onKeydown={({ key }) => key === 'Escape' && this.Dismiss()}
    />
  );
  private readonly userInfo = <div class="menu-info" />;
  private readonly onlinePeople = <b id="onlinePeople">0</b>;
  /**
   * One counter with two homes: BuildBars puts it into the side bar's footer in desktop layouts,
   * BuildBox into the menu's header in the others.
   */
  private readonly peopleBox = (
    <div id="all_people_box">
      <Icon name="users" />
      <Text id="menu_online" class="sr" />
      {this.onlinePeople}
    </div>
  );
  private readonly menuButton = BarButton('set_btn', 'menu', 65, () => (this.bOpen ? this.Dismiss() : this.Open()));
  private readonly lobbyButton = BarButton('golobby_btn', 'back', 'menu_lobby', () => this.ReturnToLobby());
  private readonly exitButton = BarButton('exit_game_btn', 'exit', 'menu_exit', () => this.ExitBtnFunc());
  private readonly viewSwitch = new ViewSwitch();
  /**
   * Undefined until the first InitLayout, hence the optional calls on it.
   */
  private buttons?: EntryButtons;
  /**
   * The user bars of the present layout. InitLayout starts a new list, or refreshes would go on
   * reaching bars that are no longer shown.
   */
  private users: UserBar[] = [];

  /**
   * Read from the element's class, so there is no separate flag to keep in step with it.
   */
  private get bOpen(): boolean {
    return this.box.classList.contains('on');
  }

  Init(): void {
    extendContainer.append(this.bars, this.box);
    // Looks up `buttons` at each change, so it reaches the set of the present layout and does
    // nothing before there is one.
    OnEntriesChanged(() => this.buttons?.Refresh());
  }

  /** Builds the bars and the box of the present layout. */
  InitLayout(): void {
    const layout = menuLayouts[session.ui];
    this.buttons = new EntryButtons(() => this.Close());
    this.users = [];
    this.BuildBars(layout, this.buttons);
    this.BuildBox(layout, this.buttons);
    // The box element outlives the layout, so one that was left open is closed here, along with
    // its modal state.
    this.Close();
    this.TransFuncDisplay();
    this.SetPortrait();
    this.RefreshBalance();
  }

  Open(): void {
    const { bDocked } = menuLayouts[session.ui];
    if (bDocked) Fill(this.userInfo, this.GetUserInfo?.());
    this.buttons?.Refresh();
    SetShown(this.box, true);
    // A docked box leaves the rest of the page usable; any other is modal.
    SetModal(this.box, !bDocked);
    this.menuButton.setAttribute('aria-expanded', 'true');
    // The section has tabindex -1: a script can focus it, though the Tab key does not stop there.
    this.box.querySelector('section')?.focus({ preventScroll: true });
  }

  /**
   * Closes silently and leaves the focus alone, for use by the program. Dismiss adds the sound and
   * returns the focus to the menu button when the player closes the box.
   */
  Close(): void {
    SetShown(this.box, false);
    SetModal(this.box, false);
    this.menuButton.setAttribute('aria-expanded', 'false');
  }

  /** Shows the controls that belong to the place on show. */
  TransFuncDisplay(): void {
    this.bars.hidden = main.nowGameID === LOGIN_PAGE;
    // Undoes an earlier SetBtnAction(false), so a button hidden in one place does not stay hidden
    // in the next.
    this.menuButton.hidden = false;
    this.exitButton.hidden = !IsInLobby() || !CanLeave();
    // ExitBtnAction may have turned the button into a back button; a change of place resets it.
    this.SetExitLook(false);
    // Without a lobby the button leaves, if there is somewhere to leave to.
    this.lobbyButton.hidden = !IsInRoom() || !(HasLobby() || session.returnurl);
    // A room that draws a stand-in for the square has no such views.
    this.viewSwitch.element.hidden = !HasEveryLayout(main.nowGameID);
    this.peopleBox.hidden = (session.ui === Ui.CardsPhone || session.ui === Ui.FullVideoPhone) && !IsInLobby();
    this.buttons?.Refresh();
    if (IsInLobby()) frames.Post(LOBBY, 'HideHallBtns');
  }

  /** Every table begins with its video. */
  ResetView(): void {
    if (menuLayouts[session.ui].bViewSwitch) this.viewSwitch.Show('video_box');
  }

  SetBtnAction(bShow: boolean): void {
    this.menuButton.hidden = !bShow;
  }

  /**
   * A request to show is still refused outside the lobby, and in the layouts of exitNeedsAddress
   * also when CanLeave() is false. For example, ExitBtnAction(true) in Ui.CardsPhone with nowhere
   * to leave to keeps the button hidden. The result holds until the next call or the next
   * TransFuncDisplay.
   */
  ExitBtnAction(bShow: boolean, bBack = false): void {
    this.SetExitLook(bBack);
    this.exitButton.hidden = !bShow || !IsInLobby() || (exitNeedsAddress.includes(session.ui) && !CanLeave());
  }

  SetPortrait(): void {
    for (const user of this.users) user.SetPortrait();
  }

  RefreshBalance(): void {
    for (const user of this.users) user.RefreshBalance();
  }

  CheckPeople(): void {
    // Shows 0 as long as the lobby has no entry in dtGame.
    this.onlinePeople.textContent = format(gData.dtGame[LOBBY]?.onlinePeople ?? 0);
  }

  /**
   * Replaces only the button's content, so its id, click handler and place in the bar stay.
   */
  private SetExitLook(bBack: boolean): void {
    Fill(
      this.exitButton,
      <Icon name={bBack ? 'back' : 'exit'} />,
      <Text id={bBack ? 'back' : 'menu_exit'} class="entry-name" />,
    );
  }

  private Dismiss(): void {
    PlaySound(Effect.Close);
    this.Close();
    this.menuButton.focus({ preventScroll: true });
  }

  /**
   * In a mode with a lobby, the lobby is brought up, the floating video is called off in both the
   * top window and the room's frame, and the request to close the room's table comes last.
   */
  private ReturnToLobby(): void {
    if (!HasLobby()) {
      AskToLeave();
      return;
    }
    PlaySound(Effect.Button);
    main.SetLobbyForEK();
    PostToTop('ChangeIFrame', { gameID: LOBBY, bLobby: true });
    PostToTop('VideoFloat', { bFloat: false });
    frames.Post(main.nowGameID, 'CancelVideoFloat');
    this.Close();
    PostToTop('ChangeTableAction', { action: 'Close', gameID: main.nowGameID });
  }

  private ExitBtnFunc(): void {
    // The lobby's frame carries out the leaving; TransFuncDisplay below then gives the button its
    // ordinary look and visibility.
    frames.Post(LOBBY, 'ExitGameAction');
    if (marqueeAfterExit.includes(session.ui)) PostToTop('MarqueeAction', { action: 'Show' });
    this.TransFuncDisplay();
    PlaySound(Effect.Button);
  }

  /**
   * Records the bar in `users`, which is how SetPortrait and RefreshBalance find it, and returns
   * the element for the caller to place.
   */
  private AddUser(id: string, holder: HTMLElement, nameID: string, balanceID: string): HTMLElement {
    const user = new UserBar(id, holder, nameID, balanceID);
    this.users.push(user);
    return user.element;
  }

  private BuildBars({ bar, side, user, userOpens, bViewSwitch, bSortBar }: MenuLayout, buttons: EntryButtons): void {
    // A layout without the given list yields no buttons, thanks to the empty default.
    const Buttons = (slots: Slot[] = []) => slots.map((slot) => buttons.Button(slot));
    const userBar = user && this.AddUser('user_bg', buttons.PortraitHolder(user[0], userOpens), user[1], user[2]);
    const tools = (
      <div class="chrome-bar">
        {this.exitButton}
        {this.lobbyButton}
        <span class="chrome-gap" />
        {Buttons(bar)}
        {this.audioSlot}
        {userBar}
        {this.menuButton}
      </div>
    );
    // In a desktop layout without a `side` list the tools go inside the side bar; with one, they
    // stand apart and the list fills the links.
    const sideBar = IsDesktopLayout(session.ui) && (
      <aside id="ui_3_box" class="chrome-side">
        <Logo />
        {!side && tools}
        {sideMenu.column}
        {bSortBar && sideMenu.sortBar}
        <div class="chrome-links">{Buttons(side)}</div>
        <footer>
          {this.peopleBox}
          <span id="ui_3_version">V{version}</span>
        </footer>
      </aside>
    );
    // Tools that the side bar has taken in already have a parent. Passing them here as well would
    // move them out of it, since an element can be in only one place.
    Fill(this.bars, !tools.parentNode && tools, sideBar, bViewSwitch && this.viewSwitch.element);
  }

  private BuildBox({ boxID, box, portraitOpens, bDocked }: MenuLayout, buttons: EntryButtons): void {
    this.box.id = boxID;
    // Boolean() is needed: toggle() with undefined as its second argument would flip the class
    // instead of removing it.
    this.box.classList.toggle('docked', Boolean(bDocked));
    const holder = buttons.PortraitHolder('menu_ver2_portrait', portraitOpens);
    Fill(
      this.box,
      <section tabindex="-1" aria-labelledby="menu-title">
        <header>
          <h2 id="menu-title">
            <Text id={65} />
          </h2>
          {!IsDesktopLayout(session.ui) && this.peopleBox}
          <IconButton id="menu_ver2_close" icon="close" name="close" onClick={() => this.Dismiss()} />
        </header>
        <div class="scroll">
          {boxID === 'menu_box_ver2' &&
            this.AddUser('menu_ver2_user', holder, 'menu_ver2_userName', 'menu_ver2_balance')}
          {bDocked && this.userInfo}
          <div class="menu-entries">{box.map((slot) => buttons.Button(slot))}</div>
        </div>
      </section>,
    );
  }
}

export const main_ui_menu = new Menu();
