/*
 * Shows the current language on a button and offers the others in a dialog. A click marks a
 * language; depending on the layout it is applied at once or waits for the confirm button.
 * Applying posts the choice to the top frame and closes the dialog, and session.lang is not
 * changed here. The owner places button and dialog, and must call Refresh for the button to show a
 * name.
 */
import { Icon } from '../../art/Icon';
import { PostToTop } from '../../common/frames';
import { session } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { baccaratLayouts, type LayoutID, Ui } from '../../protocol/layouts';
import { type Lang, languageNames, languages } from '../../texts/texts';
import { Dialog, SetOpen } from '../../ui/Dialog';

/** Where a pick waits for the confirm button; elsewhere it applies at once. */
const layoutsThatConfirm: LayoutID[] = [Ui.CardsPhone, Ui.FullVideoPhone, ...baccaratLayouts];
/**
 * The buttons are built from this list and Mark pairs them with it by index, so its order must not
 * change afterwards.
 */
const offered = languages.filter((lang) => lang !== 'ru');

/** The login page's language button and its list. */
export class LanguageChoice {
  /**
   * The marked language, which may differ from session.lang until it is applied.
   */
  private picked = session.lang;
  private readonly name = <span />;
  private readonly items = offered.map((lang) => (
    <button
      type="button"
      id={`language-list-${lang}`}
      class="btn"
      onClick={WithSound(Effect.Button, () => this.Pick(lang))}
    >
      {languageNames[lang]}
    </button>
  ));
  private readonly confirm = (
    <button type="button" id="confirm_btn" class="btn go" onClick={WithSound(Effect.Confirm, () => this.Apply())}>
      <Text id={3} />
    </button>
  );
  readonly button = (
    <button type="button" id="btn-changelanguage" class="btn" onClick={WithSound(Effect.Button, () => this.Open())}>
      <Icon name="globe" />
      {this.name}
    </button>
  );
  readonly dialog = (
    <Dialog
      id="language-list"
      title={6353}
      closeID="language_close_btn"
      onClose={WithSound(Effect.Dismiss, () => this.Close())}
    >
      {this.items}
      {this.confirm}
    </Dialog>
  );

  Refresh(): void {
    this.name.textContent = languageNames[session.lang];
  }

  private Open(): void {
    // Starts again from the language in use, so a pick that was left unconfirmed last time is
    // forgotten.
    this.Mark(session.lang);
    // Decided at each opening, as the layout may have changed. Pick reads this same flag to know
    // whether to wait.
    this.confirm.hidden = !layoutsThatConfirm.includes(session.ui);
    SetOpen(this.dialog, true);
  }

  private Close(): void {
    SetOpen(this.dialog, false);
  }

  private Mark(lang: Lang): void {
    this.picked = lang;
    // A language that is not offered matches no index and leaves all buttons unmarked.
    for (const [at, item] of this.items.entries()) item.classList.toggle('on', offered[at] === lang);
  }

  private Pick(lang: Lang): void {
    this.Mark(lang);
    // A hidden confirm button could never be pressed, so the click itself has to apply the pick.
    if (this.confirm.hidden) this.Apply();
  }

  private Apply(): void {
    PostToTop('SetLang', { lang: this.picked });
    this.Close();
  }
}
