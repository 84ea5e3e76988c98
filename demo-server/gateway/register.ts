/*
 * Registers a member from the posted form and answers with the new session id.
 */
import { GUEST_ACCOUNT } from '../member';
import { type Commands, ErrorCode, Refusal } from './command';

const specialSymbol = /[-~`!@#$%^&()_+{}?;:><,*=]/;

function Field(form: URLSearchParams, name: string, minLength: number, maxLength: number): string {
  // A missing field becomes empty text, which fails the length check because the minimums used
  // here are all above zero.
  const value = form.get(name) ?? '';
  if (value.length >= minLength && value.length <= maxLength && !specialSymbol.test(value)) return value;
  throw new Refusal(ErrorCode.BadField, `invalid ${name}`);
}

export const registerCommands: Commands = {
  MemberRegister({ casino, form }) {
    const account = Field(form, 'username', 5, 17);
    const password = Field(form, 'password', 6, 20);
    const name = Field(form, 'name', 1, 30);
    // The guest name is reserved even though no registered member may hold it.
    if (account === GUEST_ACCOUNT || casino.members.ByAccount(account)) {
      throw new Refusal(ErrorCode.Taken, 'the account exists');
    }
    // Anything other than exactly RMB, a missing field included, becomes USD.
    const currency = form.get('currency') === 'RMB' ? 'RMB' : 'USD';
    return { sid: casino.members.Register({ account, password }, name, currency).sid };
  },
};
