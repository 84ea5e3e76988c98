const { userAgent = '', maxTouchPoints = 0 } = globalThis.navigator ?? {};

/** An iPad calls itself a Mac, but no Mac has a touch screen. */
export const bMobile =
  /Android|webOS|iPhone|iPad|iPod|BlackBerry|IEMobile|Opera Mini/i.test(userAgent) ||
  (userAgent.includes('Macintosh') && maxTouchPoints > 1);
export const bIOS = /iPad|iPhone|iPod|Macintosh/.test(userAgent);
