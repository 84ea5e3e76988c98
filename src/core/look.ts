import { SetTypeClass } from '../common/appearance';
import { session } from '../common/session';
import type { LayoutID } from '../protocol/layouts';
import { IsLang, type Lang, languageTags } from '../texts/texts';
import { extendContainer, mainContainer } from './containers';
import { GetCookie, SetCookie } from './cookies';
import { LanguageForLayout, LoadLook } from './lookFiles';

export const KeepLanguage = (): void => SetCookie('lang', session.lang, { path: '/' });

/** Loads the sheets of a layout and a language and makes them the session's. When one fails, nothing changes. */
export async function SetLook(ui: LayoutID, asked: Lang, bReload?: boolean): Promise<void> {
  const lang = LanguageForLayout(asked, ui);
  await LoadLook(ui, lang, bReload);
  Object.assign(session, { ui, lang });
  document.documentElement.lang = languageTags[lang];
  const kept = GetCookie('lang');
  // A language that is none of ours is in the host's own cookie, which stays until the player chooses here.
  if (kept === '' || IsLang(kept)) KeepLanguage();
  SetTypeClass(mainContainer);
  SetTypeClass(extendContainer);
}
