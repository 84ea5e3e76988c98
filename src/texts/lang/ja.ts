/*
 * Japanese words by text id; numbered server notices have a separate table.
 */
import type { Catalogue } from '../texts';

export const ja: Catalogue = {
  room_verify_digits: '4つの数字',
};
