/** What the start-up report tells of the first connection and the first frame, in ms; -1 until measured. */
export const timings = {
  /** The first connection other than chat. */
  serverDelayTimeID: 0,
  serverDelayStartTime: 0,
  serverDelayTime: -1,
  loadHtmlStartTime: 0,
  loadHtmlTime: -1,
};
