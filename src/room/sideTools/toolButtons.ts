import { GetGeometry } from '../../common/appearance';
import { PostToTop } from '../../common/frames';
import { view } from '../../common/session';
import { Layout } from '../layouts';
import { slots } from '../slots';

/** A button that is seldom needed: a desktop has room for it beside the video, a phone has not. */
export function AddSpareTool(button: HTMLElement): void {
  (GetGeometry() === 'desktop' ? slots.tools : slots.moreTools).append(button);
}

/** Shows whether a button's panel is open. */
export function MarkOpen(button: HTMLElement, bOpen: boolean): void {
  button.classList.toggle('on', bOpen);
  button.ariaExpanded = String(bOpen);
}

let bMenuHidden = false;

/** A layout may do without the top window's menu button while a panel covers that edge. */
export function CoverMenuButton(bCovered: boolean): void {
  const bHide = bCovered && Layout().bPanelsCoverMenu && !view.bPortrait;
  if (bHide !== bMenuHidden) PostToTop('SetBtnAction', { action: bHide ? 'Hide' : 'Show' });
  bMenuHidden = bHide;
}
