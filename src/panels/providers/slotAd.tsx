/*
 * Shows a notice about electronic games in the lobby when data first becomes ready, if the player
 * has such games. A flag spends that one chance, and leaving the lobby or pressing the close
 * button takes the notice down.
 */
import { Icon } from '../../art/Icon';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { extendContainer } from '../../core/containers';
import type { Feature } from '../../core/features';
import { main } from '../../core/main';
import { LOBBY } from '../../protocol/gameID';
import { IconButton } from '../../ui/IconButton';
import { HasProviderGames } from './main_ui_embedGame';

let bShowSlotAd = true;

const Close = () => slotAdDom.classList.remove('on');

const slotAdDom = (
  <aside id="slot_ad">
    <Icon name="slots" />
    <p>
      <Text id="slot_ad_title" class="gold" />
      <Text id="slot_ad_text" />
    </p>
    <IconButton id="slot_ad_close" icon="close" name="close" onClick={WithSound(Effect.Close, Close)} />
  </aside>
);

/** Tells a player who has electronic games about them, once, and never over a table or the multi-table page. */
export const slotAdFeature: Feature = {
  Init: () => extendContainer.append(slotAdDom),
  PlaceChanged: (gameID) => gameID !== LOBBY && Close(),
  frameMessages: {
    CloseSlotAd() {
      // Also works ahead of time: a close that comes before DataReady keeps the notice from
      // appearing.
      bShowSlotAd = false;
      Close();
    },
    DataReady() {
      if (bShowSlotAd && main.nowGameID === LOBBY && HasProviderGames()) slotAdDom.classList.add('on');
      // Cleared even when nothing was shown, so a later DataReady does not try again.
      bShowSlotAd = false;
    },
  },
};
