import { LoadLanguageSheet, LoadLayoutSheet, SetTypeClass } from '../common/appearance';
import { bMobile } from '../common/device';
import { session } from '../common/session';
import { LOBBY } from '../protocol/gameID';
import { HasEveryLayout, type LayoutID } from '../protocol/layouts';
import { IsLang, type Lang, languageTags } from '../texts/texts';
import { extendContainer, mainContainer } from './containers';
import { GetCookie, SetCookie } from './cookies';
import { LoadMessageTable } from './messageTable';
import { GetModeGame } from './modes';

const onPhone: Partial<Record<LayoutID, LayoutID>> = { 3: 0, 6: 4 };
const onDesktop: Partial<Record<LayoutID, LayoutID>> = { 0: 3, 4: 6, 7: 6 };

/** The square needs a mode, and not that of a room without a square layout: squeezed in, that would be half its size. */
function CanBeSquare(): boolean {
  const gameID = GetModeGame() ?? LOBBY;
  return Boolean(session.mode) && (gameID === LOBBY || HasEveryLayout(gameID));
}

/** The layout that this device gets for the one asked for. */
export function LayoutForDevice(ui: LayoutID): LayoutID {
  if (ui === 5 && !CanBeSquare()) return 0;
  return (bMobile ? onPhone : onDesktop)[ui] ?? ui;
}

/** Layouts 1 and 2 offer only Chinese, Thai and English. */
export function LanguageForLayout(lang: Lang, ui: LayoutID): Lang {
  if ((ui !== 1 && ui !== 2) || lang === 'cn' || lang === 'th') return lang;
  return lang === 'tw' ? 'cn' : 'en';
}

export function LoadLook(ui: LayoutID, asked: Lang, bReload?: boolean): Promise<unknown> {
  const lang = LanguageForLayout(asked, ui);
  return Promise.all([LoadLayoutSheet(ui, bReload), LoadLanguageSheet(lang, bReload), LoadMessageTable(lang)]);
}

export const KeepLanguage = (): void => SetCookie('lang', session.lang, { path: '/' });

/** Loads the sheets of a layout and a language and makes them the session's. When one fails, nothing changes. */
export async function SetLook(ui: LayoutID, asked: Lang, bReload?: boolean): Promise<void> {
  const lang = LanguageForLayout(asked, ui);
  await LoadLook(ui, lang, bReload);
  Object.assign(session, { ui, lang });
  document.documentElement.lang = languageTags[lang];
  const kept = GetCookie('lang');
  // One that is none of ours is the host's, until the player chooses here.
  if (kept === '' || IsLang(kept)) KeepLanguage();
  SetTypeClass(mainContainer);
  SetTypeClass(extendContainer);
}
