import { KeyValues } from '../common/addresses';
import { SetSessionKey, session } from '../common/session';
import { GetSettings } from '../common/settings';
import { gData } from '../store/gData';
import { ReadCookies } from './cookies';
import { IsMode } from './modes';

/** The entry page's parameters that only the top window needs. */
export const parameters = {
  /** A parameter named the layout, or the language, so the gateway may not. */
  assignUI: false,
  assignLang: false,
  /** The table to join after the login; it is used once. */
  tableid: undefined as number | undefined,
  /** Sounds start muted. */
  mute: false,
  /** The login page offers its layout switch. */
  switch: false,
};

const ownKeys: Record<string, (value: string) => void> = {
  sid(value) {
    if (value === 'null' || value === '') return;
    gData.myData.sid = value;
    session.bSidLogin = true;
  },
  fakeip(value) {
    gData.myData.fakeIP = value;
  },
  tableid(value) {
    parameters.tableid = Number.parseInt(value, 10) || undefined;
  },
  mute(value) {
    parameters.mute = value === 'true';
  },
  switch(value) {
    parameters.switch = value === '1';
  },
};

/** Reads the settings script, then cookies, query string and the host page's entries; the later source wins. */
export function ReadParameters(): void {
  const { debug, bSidLogin, co, lang, ui, assignUI, loginparams } = GetSettings();
  Object.assign(session, { debug, bSidLogin, co, lang, ui });
  parameters.assignUI = assignUI;
  // A host's own cookies come along, and one of them may be called "mode".
  const cookies = ReadCookies().filter(([key, value]) => key !== 'mode' || IsMode(value));
  const given = KeyValues([...location.search.slice(1).split('&'), ...loginparams.splice(0)]);
  for (const [key, value] of [...cookies, ...given]) {
    if (Object.hasOwn(ownKeys, key)) ownKeys[key]?.(value);
    else if (SetSessionKey(key, value)) {
      parameters.assignUI ||= key === 'ui';
      parameters.assignLang ||= key === 'lang';
    }
  }
}
