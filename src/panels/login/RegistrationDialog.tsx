/*
 * Builds the registration dialog, sends the form to the gateway and, on success, takes the page to
 * its own address with the new session in the parameters. An agent's code found at the start is
 * filled in and locked, and hides the choice of currency. The entries are checked before anything
 * is sent. State lives in the inputs themselves, which the submit handler reads afresh each time.
 */
import { Decoded, SidParameter } from '../../common/addresses';
import { CallGateway } from '../../common/http';
import { Message, ShowMessage } from '../../common/messages';
import { Text } from '../../common/Text';
import { GetCookie, SetCookie } from '../../core/cookies';
import { urlController } from '../../core/urlController';
import { FullShape, text } from '../../protocol/shape';
import type { TextID } from '../../texts/texts';
import { Dialog, SetOpen } from '../../ui/Dialog';
import { CheckRegistration, IsPromotionCode } from './registrationRules';

/** An agent's code, from the page address or else from an earlier page of this visit. */
function TakePromotionCode(): string {
  const offered = new URLSearchParams(location.search).get('promotecode')?.trim();
  // A missing or blank parameter falls through to the cookie.
  const code = offered || Decoded(GetCookie('promotecode'));
  // A malformed code in the address ends here: the cookie is neither tried in its place nor
  // overwritten.
  if (!IsPromotionCode(code)) return '';
  // Encoded to suit a cookie, and undone by Decoded above. The root path makes it readable from
  // the site's other pages.
  SetCookie('promotecode', encodeURIComponent(code), { path: '/' });
  return code;
}

/**
 * The name becomes part of the id, as in registered_phone.
 */
const Input = (name: string, type = 'text') =>
  (
    <input id={`registered_${name}`} class="input" type={type} autocomplete="off" autocapitalize="off" />
  ) as HTMLInputElement;

const Field = (label: TextID, control: HTMLElement) => (
  <label>
    <Text id={label} class="dim" />
    {control}
  </label>
);

export function RegistrationDialog() {
  const promotecode = Input('promotecode');
  const username = Input('username');
  const password = Input('password', 'password');
  const name = Input('name');
  const phone = Input('phone', 'tel');
  const currency = (
    <select id="registered_currency" class="input">
      <option>RMB</option>
      <option>USD</option>
    </select>
  ) as HTMLSelectElement;
  // The button stands in the dialog's foot, outside the form, so the form attribute is what ties
  // it to the submit handler.
  const submit = (
    <button type="submit" form="registeredDom" id="registered_submitBtn" class="btn go">
      <Text id={3} />
    </button>
  ) as HTMLButtonElement;

  // The agent's code settles the currency.
  const currencyRow = Field(6230, currency);
  promotecode.value = TakePromotionCode();
  // A code that was found cannot be edited. Its value is still sent, because the handler reads the
  // input directly and not through form data.
  promotecode.disabled = promotecode.value !== '';
  currencyRow.hidden = promotecode.disabled;

  async function Registered(event: Event): Promise<void> {
    event.preventDefault();
    const form = {
      promotecode: promotecode.value,
      username: username.value,
      password: password.value,
      name: name.value,
      phone: phone.value,
      currency: currency.value,
    };
    const broken = CheckRegistration(form);
    // A broken rule ends the attempt before the button is disabled, so the entries can be
    // corrected and sent again.
    if (broken) return ShowMessage(broken);
    // Blocks a second registration while the first is under way.
    submit.disabled = true;
    const reply = await CallGateway(urlController.apiUrl, { cmd: 'MemberRegister', ...form }, FullShape({ sid: text }));
    // Freed again after a failure, but kept disabled after success until the page is left.
    submit.disabled = reply.bOk;
    ShowMessage(reply.bOk ? Message.Registered : Message.NotRegistered);
    if (!reply.bOk) return;
    // Parameters added behind a fragment would become part of it and not reach the server, so the
    // fragment is cut off first.
    const page = location.href.replace(/#.*/, '');
    const parameters = `${SidParameter(reply.result.sid)}&returnurl=${encodeURIComponent(page)}`;
    // An address that already has a query is extended with "&", one without gets "?". The delay of
    // 1.5 seconds leaves the success message on view before the page changes.
    setTimeout(() => location.assign(`${page}${page.includes('?') ? '&' : '?'}${parameters}`), 1500);
  }

  const dialog = (
    <Dialog
      id="registered_box"
      title={6229}
      closeID="registered_closeBtn"
      onClose={() => SetOpen(dialog, false)}
      foot={submit}
    >
      <form id="registeredDom" onSubmit={Registered}>
        {Field(6228, promotecode)}
        {currencyRow}
        {Field(6231, username)}
        {Field(6232, password)}
        {Field(6233, name)}
        {Field(6252, phone)}
      </form>
    </Dialog>
  );
  return dialog;
}
