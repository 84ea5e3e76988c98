/** Text id to words, one entry a line. Every other language falls back to this catalogue. */
export const en = {
  6393: 'Bet accepted',
  close: 'Close',
};
