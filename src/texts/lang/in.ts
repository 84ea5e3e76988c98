/*
 * Indonesian words; exported as `id`, since `in` is a reserved word.
 */
import type { Catalogue } from '../texts';

export const id: Catalogue = {
  room_verify_digits: '4 angka',
};
