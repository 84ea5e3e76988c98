/** Another player's name as leaderboards show it. */
export const HideName = (name: string): string => `${name.slice(0, 2)}***${name.length < 2 ? '' : name.slice(-2)}`;
