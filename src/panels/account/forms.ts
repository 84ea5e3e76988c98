import { session } from '../../common/session';
import { type LayoutID, modernLayouts } from '../../protocol/layouts';

export type Form = 'card' | 'classic';

/** The form that a panel takes in the present layout. A panel may have the card form in `more` layouts. */
export const FormOfLayout = (...more: LayoutID[]): Form =>
  [...modernLayouts, ...more].includes(session.ui) ? 'card' : 'classic';
