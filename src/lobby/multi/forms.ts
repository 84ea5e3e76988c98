import { session } from '../../common/session';
import { type LayoutID, Ui } from '../../protocol/layouts';

/**
 * The page's four forms: cards on a phone, a desktop's fixed slots with their pick list, a desktop's filtered list,
 * and the classic list under one video.
 */
export type Form = 'phone' | 'slots' | 'list' | 'classic';

const forms: Partial<Record<LayoutID, Form>> = {
  [Ui.CardsPhone]: 'phone',
  [Ui.FullVideoPhone]: 'phone',
  [Ui.CardsDesktop]: 'slots',
  [Ui.FullVideoDesktop]: 'list',
};

export const GetForm = (): Form => forms[session.ui] ?? 'classic';

export const HasMultiPage = (): boolean => session.ui !== Ui.CompactAbove && session.ui !== Ui.CompactBehind;

/** What only the cells of some forms have. */
export type CellPart =
  | 'banner'
  | 'bettors'
  | 'counters'
  | 'enter'
  | 'goodRoad'
  | 'limitFigures'
  | 'line'
  | 'refresh'
  | 'repeat'
  | 'shuffleCover'
  | 'statistics'
  | 'video'
  | 'zoom';

export const cellParts: Record<Form, readonly CellPart[]> = {
  phone: ['bettors', 'counters', 'goodRoad', 'limitFigures', 'line', 'refresh', 'shuffleCover', 'video', 'zoom'],
  slots: ['banner', 'enter', 'limitFigures', 'refresh', 'statistics', 'video', 'zoom'],
  list: ['enter', 'limitFigures', 'repeat', 'statistics', 'video'],
  classic: ['counters'],
};
