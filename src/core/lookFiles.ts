import { LoadLanguageSheet, LoadLayoutSheet } from '../common/appearance';
import { bMobile } from '../common/device';
import { session } from '../common/session';
import { LOBBY } from '../protocol/gameID';
import { CounterpartFor, HasEveryLayout, type LayoutID, Ui } from '../protocol/layouts';
import type { Lang } from '../texts/texts';
import { LoadMessageTable } from './messageTable';
import { GetModeGame } from './modes';

/** The square needs a mode, and not that of a room without a square layout: squeezed in, that would be half its size. */
function CanBeSquare(): boolean {
  const gameID = GetModeGame() ?? LOBBY;
  return Boolean(session.mode) && (gameID === LOBBY || HasEveryLayout(gameID));
}

/** A square on a phone's whole screen leaves half of it empty, and its words are too small to read. */
function IsPhoneScreen(): boolean {
  const { innerWidth: width, innerHeight: height } = window;
  return bMobile && Math.max(width, height) > 1.4 * Math.min(width, height);
}

/** The layout that this device gets for the one asked for. */
export function LayoutForDevice(ui: LayoutID): LayoutID {
  if (ui === Ui.Square && (!CanBeSquare() || IsPhoneScreen())) return Ui.ClassicPhone;
  return CounterpartFor(bMobile, ui);
}

/** The compact layouts offer only Chinese, Thai and English. */
export function LanguageForLayout(lang: Lang, ui: LayoutID): Lang {
  if ((ui !== Ui.CompactAbove && ui !== Ui.CompactBehind) || lang === 'cn' || lang === 'th') return lang;
  return lang === 'tw' ? 'cn' : 'en';
}

export function LoadLook(ui: LayoutID, asked: Lang, bReload?: boolean): Promise<unknown> {
  const lang = LanguageForLayout(asked, ui);
  return Promise.all([LoadLayoutSheet(ui, bReload), LoadLanguageSheet(lang, bReload), LoadMessageTable(lang)]);
}
