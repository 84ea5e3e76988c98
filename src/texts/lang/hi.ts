/*
 * Hindi words by text id, which the build reads through `catalogues`.
 */
import type { Catalogue } from '../texts';

export const hi: Catalogue = {
  room_verify_digits: '4 संख्या',
};
