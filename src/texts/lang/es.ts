/*
 * Spanish words by text id, which the build reads through `catalogues`.
 */
import type { Catalogue } from '../texts';

export const es: Catalogue = {
  room_verify_digits: '4 numeros',
};
