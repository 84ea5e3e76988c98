// The values of `groupType` that matter to more than one game.

/** Players with Thai baht do not see this type of table. */
export const SPECIAL_TABLE = 21;

/** These types show their result in the video: a room draws and speaks nothing that the table has not reported. */
export const disableOpenCardArr: readonly number[] = [6, 30, 31, 32, 40, 44, 45, 49, 53];
