/*
 * Builds the login page and leads a player from typed or guest credentials to the first game. Both
 * ways in meet in Proceed, which keeps the credentials in pending while the brand's login step
 * opens the agreement, the layout choice or neither. Login then takes the pending credentials and
 * sends them. The feature at the end creates the single page object in Init, and its other hooks
 * read that object, so Init has to run first.
 */
import { Icon, type IconName } from '../../art/Icon';
import { OpenWindow } from '../../common/addresses';
import { GetBrand } from '../../common/brands';
import { PostToTop } from '../../common/frames';
import { Message, ShowMessage } from '../../common/messages';
import { session, version } from '../../common/session';
import { GetSettings } from '../../common/settings';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { connections } from '../../core/connections';
import { extendContainer, mainContainer } from '../../core/containers';
import type { Feature } from '../../core/features';
import { loading } from '../../core/loading';
import type { Credentials } from '../../core/login/remembered';
import { main } from '../../core/main';
import { GetFirstGame } from '../../core/modes';
import { parameters } from '../../core/parameters';
import { urlController } from '../../core/urlController';
import { LOGIN_PAGE } from '../../protocol/gameID';
import { baccaratLayouts, type LayoutID, modernLayouts, Ui } from '../../protocol/layouts';
import type { TextID } from '../../texts/texts';
import { Dialog, SetOpen } from '../../ui/Dialog';
import { FloorView } from '../FloorView';
import { GetAgentUrl, GetServiceUrl } from '../settings/service';
import { LanguageChoice } from './LanguageChoice';
import { LayoutChoice } from './LayoutChoice';
import { LoginForm } from './LoginForm';
import { RegistrationDialog } from './RegistrationDialog';
import { Showcase } from './Showcase';

/**
 * Login compares the account with this, so that a guest's login is not passed to Remember.
 */
const GUEST = 'ANONYMOUS';
export const layoutsThatRemember: LayoutID[] = [...modernLayouts, ...baccaratLayouts];
/**
 * In a layout outside this list, a brand whose step is the agreement goes straight to Login,
 * without the layout choice that Agree might have opened.
 */
const layoutsWithAgreement: LayoutID[] = [Ui.ClassicPhone, Ui.ClassicDesktop, ...modernLayouts];

const Link = (id: string, icon: IconName, text: TextID, OnClick: () => void) => (
  <button type="button" id={id} class="btn" onClick={WithSound(Effect.Button, OnClick)}>
    <Icon name={icon} />
    <Text id={text} />
  </button>
);

/** The first screen of a player who comes without a session id, and the steps from it to the lobby. */
class LoginPage {
  /** The login on its way through the agreement and the layout choice. */
  private pending?: Credentials;
  /** Keeps a member's login on this device, as far as the player wants that. */
  Remember?: (credentials: Credentials) => void;
  private readonly registration = RegistrationDialog();
  readonly language = new LanguageChoice();
  readonly layoutChoice = new LayoutChoice();
  /**
   * Register is a function only if the url's value parses to 1. parseInt reads leading digits, so
   * "1x" counts too, while a missing value gives NaN and leaves it undefined.
   */
  readonly form = new LoginForm({
    Login: () => this.LoginFunc(),
    // The guest password is read from the settings at this call, not when the page object is made.
    Guest: () => this.Proceed({ account: GUEST, password: GetSettings().guestPassword }),
    Register: Number.parseInt(urlController.register, 10) === 1 ? () => SetOpen(this.registration, true) : undefined,
  });

  /**
   * Agreeing goes on with the login that Proceed left in pending. Disagreeing sends nothing to the
   * server from here; it only posts LocationReload.
   */
  private readonly agreement = (
    <Dialog
      id="game_agreement_box"
      title="agreement_title"
      foot={[
        <button
          type="button"
          id="game_agreement_btn_disagree"
          class="btn"
          onClick={WithSound(Effect.Button, () => PostToTop('LocationReload'))}
        >
          <Text id={6543} />
        </button>,
        <button
          type="button"
          id="game_agreement_btn_agree"
          class="btn go"
          onClick={WithSound(Effect.Button, () => this.Agree())}
        >
          <Text id={6542} />
        </button>,
      ]}
    >
      <Text id="agreement_text" />
    </Dialog>
  );

  /**
   * Draw is called from Init and again whenever the place becomes the login page. This flag keeps
   * the elements from being inserted twice.
   */
  private bDrawn = false;

  constructor() {
    // Attached here and not in Draw, because ShowSelectUiPage can open the layout choice even when
    // the login page was never drawn.
    extendContainer.append(this.agreement, this.layoutChoice.dialog);
  }

  /** The page itself, which a player with a session id may never see. */
  Draw(): void {
    if (this.bDrawn) return;
    this.bDrawn = true;
    const floorView = new FloorView('view');
    // False for a brand with the plain login, and undefined where session.co has no link. Either
    // way the download button below is left out.
    const app = !GetBrand().bPlainLogin && GetSettings().appLinks[session.co];
    mainContainer.prepend(
      <main class="login-page">
        <nav class="login-tools">
          {parameters.switch && Link('ui_switch_btn', 'layout', 6500, () => main.ChangeUI())}
          {this.language.button}
        </nav>
        <Showcase />
        {this.form.element}
        <nav class="login-links">
          {Link('btn-video', 'video', 129, () => floorView.Show())}
          {app && Link('login_app', 'download', 595, () => OpenWindow(app))}
          {GetServiceUrl() && Link('online_service_btn', 'service', 657, () => OpenWindow(GetServiceUrl()))}
          {GetAgentUrl() && Link('agentBtn', 'users', 6614, () => OpenWindow(GetAgentUrl()))}
        </nav>
        <small class="version-box">{version}</small>
        <p id="advertisement" class="tag">
          <Icon name="star" class="an2" /> <Text id="login_banner" />
        </p>
      </main>,
      this.language.dialog,
      this.registration,
    );
  }

  /** Sends the pending login. The lobby loads meanwhile. */
  async Login(): Promise<void> {
    loading.SetCircleLoading();
    await main.ready;
    // Taken after the wait and cleared at once, so that one login is sent only once: of two calls
    // waiting together, the first gets the credentials and the second finds none.
    const credentials = this.pending;
    this.pending = undefined;
    // The place may have changed during the wait. The credentials are already cleared by then, so
    // a login that stops here has to start again from Proceed.
    if (!credentials || main.nowGameID !== LOGIN_PAGE) {
      loading.Hide();
      return;
    }
    main.ChangeIFrame(GetFirstGame());
    connections.Login(GetFirstGame(), credentials);
    if (session.ui === Ui.CompactAbove) PlaySound(Effect.Greeting);
    // Remember is unset until the remembered-login feature's Init assigns it. Without it the login
    // still goes through, but nothing is kept.
    if (credentials.account !== GUEST) this.Remember?.(credentials);
  }

  /**
   * Serves both the form's button and the pattern lock, which fills the form first. With an empty
   * account or password only the message appears, and pending keeps its value.
   */
  LoginFunc(): void {
    const { credentials } = this.form;
    if (credentials.account && credentials.password) this.Proceed(credentials);
    else ShowMessage(Message.EmptyFields);
  }

  /**
   * The common path of members and guests. A new call replaces a login still waiting in pending,
   * so the latest choice is the one sent.
   */
  private Proceed(credentials: Credentials): void {
    this.pending = credentials;
    this.form.ClearPassword();
    PlaySound(Effect.Button);
    const { loginStep } = GetBrand();
    // The steps exclude one another here: a brand with 'layoutChoice' never opens the agreement,
    // while one with 'agreement' can still reach the layout choice through Agree.
    if (loginStep === 'agreement' && layoutsWithAgreement.includes(session.ui)) SetOpen(this.agreement, true);
    else if (loginStep === 'layoutChoice' && main.HasLayoutChoice()) this.layoutChoice.Open();
    else void this.Login();
  }

  private Agree(): void {
    SetOpen(this.agreement, false);
    if (main.HasLayoutChoice()) this.layoutChoice.Open();
    else void this.Login();
  }
}

/**
 * Undefined until Init runs. Other modules see the assigned object through the live import, so
 * they may use it inside functions but not while they are being loaded.
 */
export let main_ui_login: LoginPage;

function Refresh(): void {
  main_ui_login.form.SetLanguage();
  main_ui_login.form.rememberRow.hidden = !layoutsThatRemember.includes(session.ui);
  main_ui_login.language.Refresh();
}

export const loginFeature: Feature = {
  Init() {
    main_ui_login = new LoginPage();
    // While the container is hidden the page is not built; PlaceChanged does it if the player
    // comes to the login page later.
    if (!mainContainer.hidden) main_ui_login.Draw();
  },
  PlaceChanged: (gameID) => gameID === LOGIN_PAGE && main_ui_login.Draw(),
  InitLayout: Refresh,
  LangChanged: Refresh,
  ShowSelectUiPage: () => main_ui_login.layoutChoice.Open(),
  // With no pending login this sends nothing: it waits for main.ready and hides the loading circle
  // again.
  Login: () => main_ui_login.Login(),
  frameMessages: {
    CloseUI: () => main_ui_login.layoutChoice.Close(),
  },
};
