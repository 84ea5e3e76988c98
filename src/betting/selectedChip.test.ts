/*
 * Checks the chip used while none is chosen: without the half chip, "05,1,5,10,20" offers four,
 * and the third is 10.
 */
import { expect, test } from 'vitest';
import { gData } from '../store/gData';
import { chipRules, SelectedChip } from './selectedChip';

test.each([
  ['05,1,5,10,20', 10],
  ['10,20', 20],
  ['05,1', 1],
])('of the chips "%s", a room without the half chip starts with %i', (chipsSetting, chip) => {
  chipRules.bHalfChip = false;
  gData.myData.chipsSetting = chipsSetting;
  expect(SelectedChip()).toBe(chip);
});
