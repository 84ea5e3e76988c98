/*
 * Lets a player change the login password in a panel that also carries the pattern lock's row. A
 * submitted form is checked here, then sent to the lobby, and the new password is held until the
 * reply decides whether the remembered login takes it over. The panel opens from the menu, and
 * also unasked after a login or a frame message when the account's bValidPassword is not set.
 */
import { SendToGame } from '../../common/frames';
import { Message, RefuseGuest, ShowMessage } from '../../common/messages';
import { session } from '../../common/session';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { Feature } from '../../core/features';
import { remembered } from '../../core/login/remembered';
import { LOBBY } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import { gData } from '../../store/gData';
import type { Lang, TextID } from '../../texts/texts';
import { RegisterEntry } from '../menu/entries';
import { Panel } from '../Panel';
import { main_ui_setting_patternLock } from './patternLock';

/**
 * Both limits are inclusive: 4 and 12 characters pass, 3 and 13 are refused.
 */
const MIN_LENGTH = 4;
const MAX_LENGTH = 12;
/**
 * The submit button sits in the panel's foot, outside the form, and reaches it only through this
 * id.
 */
const FORM_ID = 'changepassword-form';

/**
 * The texts stand in the order of PasswordSettings.inputs: old, new, repeated. A language without
 * a list gets empty placeholders.
 */
const placeholders: Partial<Record<Lang, string[]>> = {
  cn: ['请输入原登入密码', '请输入新登入密码', '请确认新密码'],
  tw: ['請輸入原登入密碼', '請輸入新登入密碼', '請確認新密碼'],
};

const IsGuest = () => gData.myData.accountType === 0;

const Input = (name: string, autocomplete: string) =>
  (
    <input type="password" id={`changepassword-dialog-${name}`} class="input" autocomplete={autocomplete} />
  ) as HTMLInputElement;

const Field = (text: TextID, input: HTMLElement) => (
  <label>
    <Text id={text} />
    {input}
  </label>
);

class PasswordSettings {
  private readonly oldPassword = Input('oldPassword', 'current-password');
  private readonly newPassword = Input('newPassword', 'new-password');
  private readonly newPasswordCheck = Input('newPasswordCheck', 'new-password');
  /**
   * The order must match the placeholder lists, which are read by index.
   */
  private readonly inputs = [this.oldPassword, this.newPassword, this.newPasswordCheck];
  /** The new password that the server has yet to answer for. */
  private asked?: string;
  private readonly panel = new Panel({
    id: 'passwordsetting-panel',
    title: 172,
    size: 'small',
    class: 'settings',
    closeID: 'passwordCloseBtn',
    body: [
      main_ui_setting_patternLock.row,
      <form id={FORM_ID} onSubmit={(event) => this.Submit(event)}>
        {Field(6152, this.oldPassword)}
        {Field(6153, this.newPassword)}
        {Field(6154, this.newPasswordCheck)}
        <Text id={6150} class="dim" />
      </form>,
    ],
    foot: (
      <button type="submit" form={FORM_ID} class="btn go btn-submit">
        <Text id={3} />
      </button>
    ),
    // Typed passwords do not outlast the panel. The field asked is left alone, so a reply that
    // comes after closing still updates the remembered login.
    OnClosed: () => {
      for (const input of this.inputs) input.value = '';
    },
  });

  OpenSetPasswordWindow(): void {
    main_ui_setting_patternLock.CheckPatternBtnStatus();
    this.DisplayInputRegion();
    this.panel.Open();
  }

  DisplayInputRegion(): void {
    for (const [index, input] of this.inputs.entries()) input.placeholder = placeholders[session.lang]?.[index] ?? '';
  }

  /** The remembered login follows the change, or the pattern would log in with the old password. */
  OnReply(bOk: boolean): void {
    // A refused change leaves the remembered login as it was, and a reply with nothing asked is
    // ignored.
    if (bOk && this.asked !== undefined) remembered.SetPassword(gData.myData.account, this.asked);
    this.asked = undefined;
  }

  private Submit(event: Event): void {
    // Without this the browser would submit the form itself and load a new page.
    event.preventDefault();
    const newPassword = this.newPassword.value;
    // Length is judged before equality, so an empty new password gets the length message even when
    // both fields match. The old password is left for the server to judge.
    if (newPassword.length < MIN_LENGTH || newPassword.length > MAX_LENGTH) ShowMessage('text_6150');
    else if (newPassword !== this.newPasswordCheck.value) ShowMessage(Message.PasswordsDiffer);
    else {
      PlaySound(Effect.Confirm);
      // Set before sending, so that OnReply finds it.
      this.asked = newPassword;
      SendToGame(LOBBY, Protocol.ChangePassword, { oldPassword: this.oldPassword.value, newPassword });
    }
  }
}

const main_ui_setting_security = new PasswordSettings();

/** An account whose password the server has marked must set a new one before it plays. */
function ChangePasswordAlert(): void {
  if (!gData.myData.bValidPassword) main_ui_setting_security.OpenSetPasswordWindow();
}

export const securityFeature: Feature = {
  Init() {
    RegisterEntry('security', {
      // Guests do see the entry, but opening it only brings the refusal.
      Open: () => (IsGuest() ? RefuseGuest() : main_ui_setting_security.OpenSetPasswordWindow()),
      // Guests pass at once; others need a login without bSidLogin and an identity other than 1.
      IsAllowed: () => IsGuest() || (!session.bSidLogin && gData.myData.identity !== 1),
    });
  },
  // Placeholders are plain strings put on the inputs, so a new language has to write them again.
  LangChanged: () => main_ui_setting_security.DisplayInputRegion(),
  Scaled: (bTurned) => bTurned && main_ui_setting_patternLock.Reset(),
  frameMessages: { CheckPasswordChanged: ChangePasswordAlert },
  serverMessages: {
    [Protocol.LoginByAccount]: ({ bOk }) => bOk && ChangePasswordAlert(),
    // The request went to the lobby, so replies under another game's id are passed over.
    [Protocol.ChangePassword]: ({ bOk }, gameID) => gameID === LOBBY && main_ui_setting_security.OnReply(Boolean(bOk)),
  },
};
