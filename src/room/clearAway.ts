import { PostToTop } from '../common/frames';
import { SetOpen } from '../ui/Dialog';
import { IsSideDocked } from './layouts';
import { sidePanels } from './sidePanels';
import { ui_flyTable } from './sideTools/ui_flyTable';
import { slots } from './slots';
import type { TipPanel } from './tip/TipPanel';

/** For a question about the cards that runs out in seconds: nothing may lie over them, in this window or the top one. */
export function ClearAway(tip: Pick<TipPanel, 'ShowTips'>): void {
  const bDocked = IsSideDocked();
  tip.ShowTips(true);
  ui_flyTable.DisplayFlyTable(true);
  if (!bDocked) sidePanels.Close();
  for (const dialog of slots.overlay.querySelectorAll('.dialog.on')) SetOpen(dialog, false);
  // "CloseUI" leaves these open.
  PostToTop('SetGoodRoad', { action: 'Hide' });
  for (const yesString of ['GiftTip', 'SetUnfollow'] as const) PostToTop('HideMessage', { yesString });
  PostToTop('CloseUI', { bDocked });
}
