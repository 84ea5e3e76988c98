/*
 * Vietnamese words by text id; numbered server notices have a separate table.
 */
import type { Catalogue } from '../texts';

export const vi: Catalogue = {
  room_verify_digits: '4 số',
};
