/** For so many milliseconds after a tap, the next one may be the second of a double tap. */
export const DOUBLE_TAP = 400;
