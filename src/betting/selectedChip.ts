import { ParseChips } from '../common/chips';
import { gData } from '../store/gData';

const HALF_CHIP = 0.5;

/** Most rooms leave the half chip off their rails. */
export const chipRules = { bHalfChip: true };

/** The chips on this frame's rails. */
export const OfferedChips = (): number[] =>
  ParseChips(gData.myData.chipsSetting).filter((value) => chipRules.bHalfChip || value !== HALF_CHIP);

/** The chip that a tap lays in this frame, and that its rails mark: the one chosen, else the third on offer or the last. */
export function SelectedChip(): number {
  const offered = OfferedChips();
  const chosen = gData.dtGame[gData.myGameID]?.selectChipsNum ?? 0;
  return offered.includes(chosen) ? chosen : (offered[2] ?? offered.at(-1) ?? 0);
}

export function SelectChip(value: number): void {
  const game = gData.dtGame[gData.myGameID];
  if (game) game.selectChipsNum = value;
}
