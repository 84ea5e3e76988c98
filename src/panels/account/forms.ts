import { session } from '../../common/session';
import type { LayoutID } from '../../protocol/layouts';

export type Form = 'card' | 'classic';

const cardLayouts: readonly LayoutID[] = [4, 6, 7, 8];

/** The form that a panel takes in the present layout. A panel may have the card form in `more` layouts. */
export const FormOfLayout = (...more: LayoutID[]): Form =>
  [...cardLayouts, ...more].includes(session.ui) ? 'card' : 'classic';
