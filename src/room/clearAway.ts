import { PostToTop } from '../common/frames';
import { IsSideDocked } from './layouts';
import { sidePanels } from './sidePanels';
import type { TipPanel } from './tip/TipPanel';

/** For a question about the cards that runs out in seconds: nothing may lie over them, in this window or the top one. */
export function ClearAway(tip: Pick<TipPanel, 'ShowTips'>): void {
  const bDocked = IsSideDocked();
  tip.ShowTips(true);
  if (!bDocked) sidePanels.Close();
  PostToTop('CloseUI', { bDocked });
}
