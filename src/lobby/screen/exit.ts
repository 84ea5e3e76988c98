import { PostToTop } from '../../common/frames';
import { session } from '../../common/session';

const IsTableMode = () => session.mode?.includes('table') === true;

/** In a table-mode the way back from the list leads to the host's site, and not to the home page. */
export const LeavesFromList = (): boolean => IsTableMode() && session.returnurl !== undefined;

/** A table-mode without a return address has no way back at all. */
export const IsKeptOnList = (): boolean => IsTableMode() && session.returnurl === undefined;

/** On a page opened from the home page, the top window's exit button leads back there. */
export function SetExitBtn(): void {
  if (IsKeptOnList()) PostToTop('ExitBtnAction', { action: 'Hide' });
  else if (!session.mode?.startsWith('only')) PostToTop('ExitBtnAction', { action: 'Show', bBack: !LeavesFromList() });
}
