import { GetGeometry } from '../common/appearance';
import { session } from '../common/session';

/** Whether the side panels have a column of their own beside the video. */
export const IsSideDocked = (): boolean => session.ui === 6 || (session.ui === 4 && GetGeometry() === 'sideways');
