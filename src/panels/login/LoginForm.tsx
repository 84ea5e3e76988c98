/*
 * Builds the login form and holds what is typed in it, while the login itself is left to the
 * callbacks it is given. The owner reads or fills both fields through credentials, calls
 * ClearPassword once the password has been used, and calls SetLanguage to give the fields their
 * ids and placeholders. The password field's type is the one record of whether the password is
 * visible, and the eye button follows it.
 */
import { Icon } from '../../art/Icon';
import { session } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { Credentials } from '../../core/login/remembered';
import type { Lang } from '../../texts/texts';
import { IconButton } from '../../ui/IconButton';

// A placeholder is an attribute, which the language sheets cannot fill.
const placeholders: Record<Lang, [account: string, password: string]> = {
  cn: ['请输入帐号', '请输入密码'],
  tw: ['請輸入帳號', '請輸入密碼'],
  en: ['Account', 'Password'],
  th: ['หมายเลขบัญชี', 'รหัสผ่าน'],
  vi: ['Tên đăng nhập', 'Mật khẩu'],
  ja: ['アカウント', 'パスワード'],
  ko: ['아이디', '비밀번호'],
  hi: ['खाता संख्या', 'पासवर्ड'],
  ms: ['Akaun', 'Kata laluan'],
  in: ['Username', 'Kata sandi'],
  es: ['Cuenta', 'Contraseña'],
  ru: ['номер счета', 'пароль'],
};

interface Actions {
  Login(): void;
  Guest(): void;
  /** Absent when registration is not offered. */
  Register?(): void;
}

/** The account and password fields with the buttons that lead in. */
export class LoginForm {
  readonly element: HTMLElement;
  /**
   * Public because the owner reads and sets the tick; this class attaches no meaning to it.
   */
  readonly remember = (<input type="checkbox" id="chkbox" />) as HTMLInputElement;
  readonly rememberRow = (
    <label class="login-remember">
      {this.remember}
      <Text id={596} />
    </label>
  );
  /**
   * The ids of both fields depend on the language and are set by SetLanguage, so none is given
   * here.
   */
  private readonly account = (
    <input
      class="input form_control id"
      autocomplete="off"
      autocapitalize="off"
      spellcheck="false"
      enterkeyhint="next"
      onKeydown={(event) => this.NextField(event)}
    />
  ) as HTMLInputElement;
  private readonly password = (
    <input class="input form_control pw" type="password" autocomplete="off" />
  ) as HTMLInputElement;
  /**
   * Asks for the opposite of the present state: a masked field is shown, a visible one masked.
   */
  private readonly eye = (
    <IconButton
      id="displayPasswordBtn"
      icon="eye"
      name="login_show_password"
      onClick={WithSound(Effect.Button, () => this.ShowPassword(this.password.type === 'password'))}
    />
  );

  constructor({ Login, Guest, Register }: Actions) {
    // Handles the login button as well as Enter in the password field. Without preventDefault the
    // browser would submit the form itself and reload the page.
    const Submit = (event: Event) => {
      event.preventDefault();
      Login();
    };
    // Built in the constructor because it needs the callbacks; the field initialisers have run by
    // then, so the inputs exist. Without Register both its button and the form's extra class are
    // left out.
    this.element = (
      <form id="login-box" class={Register && 'v_registered'} onSubmit={Submit}>
        <h1>
          <Text id="login_welcome" />
        </h1>
        <div id="acctInputBox" class="login-field">
          <Icon name="user" />
          {this.account}
        </div>
        <div id="pwdInputBox" class="login-field">
          <Icon name="lock" />
          {this.password}
          {this.eye}
        </div>
        {this.rememberRow}
        <button type="submit" id="btn-login" class="btn go">
          <Text id={123} />
        </button>
        <div class="login-others">
          <button type="button" id="btn-guest" class="btn" onClick={Guest}>
            <Text id={124} />
          </button>
          {Register && (
            <button type="button" id="btn_registered" class="btn" onClick={Register}>
              <Text id={6229} />
            </button>
          )}
        </div>
      </form>
    );
  }

  /** Exactly as typed. */
  get credentials(): Credentials {
    // Nothing is trimmed or checked, so spaces at either end reach the caller.
    return { account: this.account.value, password: this.password.value };
  }

  /**
   * Replaces both values but leaves the masking as it is.
   */
  set credentials({ account, password }: Credentials) {
    this.account.value = account;
    this.password.value = password;
  }

  /** The password has been handed on: the next one is masked again, and a phone's keyboard closes. */
  ClearPassword(): void {
    this.password.value = '';
    this.password.blur();
    this.ShowPassword(false);
  }

  /**
   * Has to run once before the form is used and again after each change of language. The ids
   * change too: with "en" the fields become account-en and password-en. What has been typed is
   * kept.
   */
  SetLanguage(): void {
    const [account, password] = placeholders[session.lang];
    Object.assign(this.account, { id: `account-${session.lang}`, placeholder: account });
    Object.assign(this.password, { id: `password-${session.lang}`, placeholder: password });
  }

  private NextField(event: KeyboardEvent): void {
    if (event.key !== 'Enter') return;
    // Enter would otherwise submit the form from the account field, before a password is typed.
    event.preventDefault();
    this.password.focus();
  }

  /**
   * Sets the button's look, its state for screen readers and the field's type together, so that
   * the three cannot disagree.
   */
  private ShowPassword(bShown: boolean): void {
    this.eye.classList.toggle('on', bShown);
    this.eye.setAttribute('aria-pressed', String(bShown));
    this.password.type = bShown ? 'text' : 'password';
  }
}
