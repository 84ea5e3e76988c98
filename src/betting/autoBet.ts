/**
 * While it is on, every accepted chip is sent at once, until the player logs out. The top window's menu turns it and
 * tells the frame on show, so each window has its own copy here.
 */
export const autoBet = { bAutoBet: false };
