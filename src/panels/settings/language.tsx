/*
 * Lets the player pick a language from those the current layout supports. A press merely marks the
 * language; Confirm posts it to the top window, which is where the change is left to happen.
 * Opening the panel forgets an earlier unconfirmed pick.
 */
import { Icon } from '../../art/Icon';
import { PostToTop } from '../../common/frames';
import { session } from '../../common/session';
import type { Feature } from '../../core/features';
import { LanguageForLayout } from '../../core/lookFiles';
import { type Lang, languageNames, languages } from '../../texts/texts';
import { SetChosen } from '../../ui/SetChosen';
import { ConfirmButton } from '../ConfirmButton';
import { RegisterEntry } from '../menu/entries';
import { Panel } from '../Panel';

class LanguageSettings {
  /** Picked since the panel opened, and not yet confirmed. */
  private picked?: Lang;
  private readonly items = new Map(
    languages.map((lang) => [
      lang,
      <button type="button" id={`language_${lang}`} class="language_item choice" onClick={() => this.Pick(lang)}>
        <Icon name="check" class="tick" />
        <span class="choice-name">{languageNames[lang]}</span>
      </button>,
    ]),
  );
  private readonly panel = new Panel({
    id: 'lang_box',
    title: 6158,
    class: 'settings',
    closeID: 'langCloseBtn',
    body: <div id="language_box">{[...this.items.values()]}</div>,
    foot: <ConfirmButton id="lang_confirm" text={781} OnConfirm={() => this.Confirm()} />,
  });

  Open(): void {
    // An item is hidden when LanguageForLayout would put another language in its place for this
    // layout.
    for (const [lang, item] of this.items) item.hidden = LanguageForLayout(lang, session.ui) !== lang;
    this.Pick(undefined);
    this.panel.Open();
  }

  Close(): void {
    this.panel.Close();
  }

  private Pick(picked: Lang | undefined): void {
    this.picked = picked;
    // With nothing picked, the mark falls on the language in use.
    for (const [lang, item] of this.items) SetChosen(item, lang === (picked ?? session.lang));
  }

  private Confirm(): void {
    // Confirming without a pick just closes the panel and posts nothing.
    if (this.picked) PostToTop('SetLang', { lang: this.picked });
    this.Close();
  }
}

const main_ui_setting_language = new LanguageSettings();

export const languageFeature: Feature = {
  Init: () => RegisterEntry('language', { Open: () => main_ui_setting_language.Open() }),
  // Which items are hidden is worked out on opening, so a panel left open across a layout change
  // would show the old layout's languages.
  InitLayout: () => main_ui_setting_language.Close(),
  frameMessages: {
    SettingAction: ({ action }) => action === 'close' && main_ui_setting_language.Close(),
  },
};
