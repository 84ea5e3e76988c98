import { GetGeometry } from '../../common/appearance';
import { session } from '../../common/session';
import { type LayoutID, Ui } from '../../protocol/layouts';
import type { BoardView, CardShell } from '../../roads/gameBoards';
import type { StageTexts } from '../../ui/StageBadge';
import { boxes } from '../boxes';
import type { ListDefinition } from './ListDefinition';

/** How a layout builds its cards. */
export interface CardLayout {
  shell: CardShell;
  view: BoardView;
  /** Takes the place of `view` on an upright screen. */
  uprightView?: BoardView;
  stageTexts?: StageTexts;
  /** The bet figures stand in a line of their own, over the name. */
  bBetsOnTop?: boolean;
  /** The brand's logo stands for the dealer, and the card has no stage, round count or good-road badge. */
  bBare?: boolean;
}

const compact: CardLayout = {
  shell: 'compact',
  view: 'strip',
  stageTexts: { shuffling: 245, betting: 50, dealing: 54 },
};

const cardLayouts: Record<LayoutID, CardLayout> = {
  [Ui.ClassicPhone]: { shell: 'link', view: 'wide', uprightView: 'narrow' },
  [Ui.CompactAbove]: compact,
  [Ui.CompactBehind]: compact,
  [Ui.ClassicDesktop]: { shell: 'link', view: Ui.ClassicDesktop },
  [Ui.CardsPhone]: { shell: 'section', view: Ui.CardsPhone },
  [Ui.Square]: { shell: 'link', view: 'wide' },
  [Ui.CardsDesktop]: { shell: 'section', view: Ui.CardsDesktop },
  [Ui.FullVideoPhone]: {
    shell: 'section',
    view: Ui.FullVideoPhone,
    stageTexts: { shuffling: 6619, dealing: 6620 },
    bBetsOnTop: true,
  },
  [Ui.FullVideoDesktop]: { shell: 'section', view: Ui.FullVideoDesktop },
  [Ui.BaccaratSwitcher]: { shell: 'section', view: Ui.CardsPhone },
  [Ui.BaccaratNickname]: { shell: 'section', view: Ui.CardsPhone, bBare: true },
};

export function CardLayoutOf({ linkCardIn }: ListDefinition): CardLayout {
  const layout = cardLayouts[session.ui];
  const bReplaced =
    layout.shell === 'section' ? linkCardIn : layout.shell === 'compact' && linkCardIn === 'everyLayout';
  return bReplaced ? cardLayouts[Ui.ClassicDesktop] : layout;
}

/** The boards that a card shows just now: they follow the screen's turn and the player's road style. */
export function CurrentView({ view, uprightView }: CardLayout): BoardView {
  const bPlain = cardLayouts[session.ui].shell === 'section' && boxes.tablesContainer.matches('.bigroad_style');
  if (bPlain) return 'plain';
  return (GetGeometry() === 'upright' && uprightView) || view;
}
