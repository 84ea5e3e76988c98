/*
 * Traditional Chinese words by text id, kept apart from those in `cn`.
 */
import type { Catalogue } from '../texts';

export const tw: Catalogue = {
  room_verify_digits: '請輸入4位數字',
};
