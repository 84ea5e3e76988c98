export type Quality = 'green' | 'yellow' | 'red';

/** By the time that an answer took; a failed test reports -1. */
export function QualityOf(milliseconds: number): Quality {
  if (milliseconds < 0 || milliseconds >= 1000) return 'red';
  return milliseconds < 100 ? 'green' : 'yellow';
}

/** An estimate from the round trip alone: nothing is downloaded to measure it. */
export const SpeedText = (roundTrip: number): string => `${Math.max(3, 6 - roundTrip / 100).toFixed(2)}Mbps`;
