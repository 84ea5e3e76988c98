export type Point = readonly [x: number, y: number];

/** One path for any number of equal circles. */
export const Circles = (centres: readonly Point[], r: number): string =>
  centres.map(([x, y]) => `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`).join('');

/** Places named as on a telephone's keys, "1" top left to "9" bottom right, around a centre. */
export const Keypad = (keys: string, [x, y]: Point, stepX: number, stepY = stepX): Point[] =>
  [...keys].map((key) => {
    const index = Number(key) - 1;
    return [x + ((index % 3) - 1) * stepX, y + (Math.floor(index / 3) - 1) * stepY];
  });

/** The keys that a die shows, by face. */
export const faceKeys = ['', '5', '37', '357', '1379', '13579', '134679'];

/** On Chinese dice and dominoes the one and the four are red. */
export const IsRedFace = (face: number): boolean => face === 1 || face === 4;
