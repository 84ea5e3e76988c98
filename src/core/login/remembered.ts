import { GetSettings } from '../../common/settings';
import { GetCookie, RemoveCookie, SetCookie } from '../cookies';
import { Decrypt, Encrypt } from './cipher';

export interface Credentials {
  account: string;
  password: string;
}

const days = 180;

const IsSame = (a: string | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();
const Read = (name: string) => Decrypt(GetCookie(name), GetSettings().passKey);
const Write = (name: string, value: string) => SetCookie(name, Encrypt(value, GetSettings().passKey), { days });

/** This visit's login, kept in memory in case the player sets a pattern later on. */
let current: Credentials | undefined;
/** `current` was made in a layout without remember-me, so only a new pattern may put it on the device. */
let bHeldBack = false;

/** What this device keeps of a login. The password is on it only while remember-me or a pattern needs it. */
export const remembered = {
  IsTicked: (): boolean => GetCookie('bRemember') === 'true',
  HasPattern: (): boolean => Read('patternPwd') !== '',
  IsPattern: (pattern: string): boolean => Read('patternPwd') === pattern,
  GetCredentials: (): Credentials => ({ account: Read('bAcct'), password: Read('bPwd') }),

  SetLogin(credentials: Credentials, bRemember: boolean): void {
    current = credentials;
    bHeldBack = false;
    if (bRemember) SetCookie('bRemember', 'true', { days });
    else RemoveCookie('bRemember');
    this.Store();
  },

  HoldLogin(credentials: Credentials): void {
    current = credentials;
    bHeldBack = !IsSame(Read('bAcct'), credentials.account);
  },

  /** The player has changed the password of the account that is logged in. */
  SetPassword(account: string, password: string): void {
    if (!IsSame(current?.account, account) && !IsSame(Read('bAcct'), account)) return;
    current = { account, password };
    this.Store();
  },

  SetPattern(pattern: string): void {
    Write('patternPwd', pattern);
    // The device then remembers another account, so its tick of remember-me does not hold for this one.
    if (current && bHeldBack) this.SetLogin(current, false);
    else this.Store();
  },

  ClearPattern(): void {
    RemoveCookie('patternPwd');
    this.Store();
  },

  /** A pattern serves only the account that set it. */
  SetLastAccount(account: string): void {
    const last = Read('lastAcct');
    if (!IsSame(current?.account, account)) current = undefined;
    if (last !== '' && last !== account) this.ClearPattern();
    Write('lastAcct', account);
  },

  /** Writes the login, or removes it when nothing needs it. */
  Store(): void {
    if (!this.IsTicked() && !this.HasPattern()) {
      RemoveCookie('bAcct');
      RemoveCookie('bPwd');
    } else if (current && !bHeldBack) {
      Write('bAcct', current.account);
      Write('bPwd', current.password);
    }
  },
};
