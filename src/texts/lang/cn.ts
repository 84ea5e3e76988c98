/*
 * Simplified Chinese words, keyed by the ids that the English catalogue defines.
 */
import type { Catalogue } from '../texts';

export const cn: Required<Catalogue> = {
  6393: '下注成功',
  close: '关闭',
};
