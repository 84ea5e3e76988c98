/*
 * Connects the login form with the remembered login: it fills the form at the start, keeps what a
 * member logs in with, and offers a pattern as another way in. Init uses main_ui_login, so the
 * login feature's Init must have run before it.
 */
import { session } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { mainContainer } from '../../core/containers';
import type { Feature } from '../../core/features';
import { PatternPad } from '../../core/login/PatternPad';
import { remembered } from '../../core/login/remembered';
import { type LayoutID, Ui } from '../../protocol/layouts';
import { gData } from '../../store/gData';
import { Dialog, SetOpen } from '../../ui/Dialog';
import { layoutsThatRemember, main_ui_login } from './main_ui_login';

/**
 * A layout listed here must also be in layoutsThatRemember, or Init returns before it can open the
 * lock.
 */
export const layoutsWithPattern: LayoutID[] = [Ui.CardsPhone, Ui.FullVideoPhone];

/**
 * Returns false for a wrong pattern and leaves the dialog open. A right one puts the stored
 * credentials into the form and takes the same path as typed ones.
 */
function InputPassword(pattern: string): boolean {
  if (!remembered.IsPattern(pattern)) return false;
  SetOpen(patternLock, false);
  main_ui_login.form.credentials = remembered.GetCredentials();
  main_ui_login.LoginFunc();
  return true;
}

const patternLock: HTMLElement = (
  <Dialog
    id="verifyPatternBox"
    title={6400}
    size="small"
    closeID="verifyPatternBox_close"
    onClose={WithSound(Effect.Close, () => SetOpen(patternLock, false))}
  >
    {new PatternPad(InputPassword).element}
  </Dialog>
);

/** Remember-me and the pattern. They need the cipher, which the form shows without. */
export const rememberedLoginFeature: Feature = {
  Init() {
    const { form } = main_ui_login;
    mainContainer.append(patternLock);
    // The tick is read only in layouts whose form shows it.
    main_ui_login.Remember = (credentials) => {
      if (layoutsThatRemember.includes(session.ui)) remembered.SetLogin(credentials, form.remember.checked);
      else remembered.HoldLogin(credentials);
    };
    // Must stay below the assignment of Remember, which the other layouts need as well.
    if (!layoutsThatRemember.includes(session.ui)) return;
    remembered.Store();
    // A player who has begun to type meanwhile is left to it.
    if (form.credentials.account) return;
    if (remembered.IsTicked()) {
      form.remember.checked = true;
      form.credentials = remembered.GetCredentials();
    }
    if (layoutsWithPattern.includes(session.ui) && remembered.HasPattern()) SetOpen(patternLock, true);
  },
  frameMessages: {
    // A guest leaves a member's login and pattern as they are.
    DataReady: () => gData.myData.accountType !== 0 && remembered.SetLastAccount(gData.myData.account),
  },
};
