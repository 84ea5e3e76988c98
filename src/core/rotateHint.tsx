import { Icon } from '../art/Icon';
import { session } from '../common/session';
import { Ui } from '../protocol/layouts';
import { extendContainer } from './containers';
import type { Feature } from './features';

const SHOW_MS = 1500;

const cover = (
  <div id="rotate_loading">
    <Icon name="rotate" />
  </div>
);
let rotateTimeoutID = 0;

/** Marks the moment in which the card layouts rearrange themselves after the phone was turned. */
export const rotateHintFeature: Feature = {
  Init: () => extendContainer.append(cover),
  Scaled(bTurned) {
    if (!bTurned || (session.ui !== Ui.CardsPhone && session.ui !== Ui.FullVideoPhone)) return;
    clearTimeout(rotateTimeoutID);
    cover.classList.add('on');
    rotateTimeoutID = window.setTimeout(() => cover.classList.remove('on'), SHOW_MS);
  },
};
