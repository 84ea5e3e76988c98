import type { LayoutDifferences } from '../layouts';

/** Where the rooms with a large board depart from the card tables. */
export const largeBoardDifferences: LayoutDifferences = {
  0: { chipsShow: 3 },
  1: { chipsShow: 3, bStandingStatus: false, bRepeat: false },
  2: { chipsShow: 3, bStandingStatus: false, bRepeat: false },
  3: { chipsShow: 3 },
  6: { chipsShow: 3 },
  7: { bQuietBalance: false, bPadSeconds: false },
  8: { bQuietBalance: false },
};
