import { OpenWindow } from '../../../common/addresses';
import { session } from '../../../common/session';
import { urlController } from '../../../core/urlController';
import { Ui } from '../../../protocol/layouts';
import { AddressForAccount, OutsidePage } from '../../OutsidePage';

const box = new OutsidePage('deposit', 6601);

/** The operator's deposit page. It is not loaded on demand: a new window has to open within the click. */
export const main_ui_deposit = {
  /** Nothing while the settings offer no page that may be opened. */
  get depositUrl(): string | undefined {
    return urlController.depositbutton === 1 ? AddressForAccount(urlController.depositurl) : undefined;
  },

  Open(): void {
    const { depositUrl } = this;
    if (session.ui === Ui.ClassicDesktop) OpenWindow(depositUrl);
    else if (depositUrl) box.Show(depositUrl);
  },
};
