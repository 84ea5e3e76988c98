import { PostToTop } from '../common/frames';
import { session } from '../common/session';
import { Ui } from '../protocol/layouts';

export const ESPORTS = 5001;
export const SPORTS = 5002;

/** The compact layouts have no panel for another provider's page. */
export const CanEmbedGames = (): boolean => session.ui !== Ui.CompactAbove && session.ui !== Ui.CompactBehind;

/** Sports and e-sports belong to other providers, whose pages the top window opens. */
export const lobby_ui_group_embedGame = {
  ShowPage(code: number): void {
    if (CanEmbedGames()) PostToTop('embedGameAction', { action: 'Open', data: code });
  },
};
