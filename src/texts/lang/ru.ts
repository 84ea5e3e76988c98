/*
 * Russian words by text id, which the build reads through `catalogues`.
 */
import type { Catalogue } from '../texts';

export const ru: Catalogue = {
  room_verify_digits: '4 номера',
};
