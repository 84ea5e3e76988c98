import { Ui } from '../../protocol/layouts';
import type { LayoutDifferences } from '../layouts';

/** Where the rooms with a large board depart from the card tables. */
export const largeBoardDifferences: LayoutDifferences = {
  [Ui.ClassicPhone]: { chipsShow: 3 },
  [Ui.CompactAbove]: { chipsShow: 3, bStandingStatus: false, bRepeat: false },
  [Ui.CompactBehind]: { chipsShow: 3, bStandingStatus: false, bRepeat: false },
  [Ui.ClassicDesktop]: { chipsShow: 3 },
  [Ui.CardsDesktop]: { chipsShow: 3 },
  [Ui.FullVideoPhone]: { bQuietBalance: false, bPadSeconds: false },
  [Ui.FullVideoDesktop]: { bQuietBalance: false },
};
