import { OpenWindow, WebAddress } from '../../common/addresses';
import { session } from '../../common/session';
import type { Feature } from '../../core/features';
import { urlController } from '../../core/urlController';
import { Ui } from '../../protocol/layouts';
import { RegisterEntry } from '../menu/entries';
import { AddressForAccount, OutsidePage } from '../OutsidePage';

/** The customer-service page for the player's account, when the gateway offers one at a web address. */
export const GetServiceUrl = (): string | undefined =>
  urlController.csbutton === 1 ? AddressForAccount(urlController.csurl) : undefined;

export const GetAgentUrl = (): string | undefined =>
  urlController.agbutton === 1 ? WebAddress(urlController.agurl, location.href) : undefined;

const main_ui_service = new OutsidePage('service', 657);

function OpenService(): void {
  const serviceUrl = GetServiceUrl();
  if (!serviceUrl) return;
  // A secure page may not frame a plain one.
  if (serviceUrl.startsWith('http:') || session.ui === Ui.ClassicDesktop) OpenWindow(serviceUrl);
  else main_ui_service.Show(serviceUrl);
}

export const serviceFeature: Feature = {
  Init: () =>
    RegisterEntry('service', { Open: OpenService, IsAllowed: () => GetServiceUrl() !== undefined, bClosesMenu: true }),
};
