/*
 * Korean words by text id; numbered server notices have a separate table.
 */
import type { Catalogue } from '../texts';

export const ko: Catalogue = {
  room_verify_digits: '숫자 4개',
};
