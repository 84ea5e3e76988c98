/*
 * Builds one dice game as a flat list of bet spots handed to `DefineDiceGame`. Spots for triples,
 * colors and single pictures are mapped from short tables, and the shared builders add the trait
 * and sum spots.
 */
import { dtGameID } from '../protocol/gameID';
import type { LimitCode } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import { dieFaces } from './dice';
import { DefineDiceGame, type DiceSpot, type DieColor, SumSpots, TraitSpots } from './diceGame';

/** Faces 1 to 6. `text` names the picture and `areaText` the bet on it. */
export const facePictures = [
  { picture: 'fish', color: 'red', text: 6301, areaText: 857 },
  { picture: 'prawn', color: 'green', text: 6302, areaText: 858 },
  { picture: 'calabash', color: 'blue', text: 6303, areaText: 859 },
  { picture: 'coin', color: 'blue', text: 6304, areaText: 860 },
  { picture: 'crab', color: 'green', text: 6305, areaText: 861 },
  { picture: 'chicken', color: 'red', text: 6306, areaText: 862 },
] as const satisfies { picture: string; color: DieColor; text: TextID; areaText: TextID }[];

const colors: DieColor[] = ['red', 'green', 'blue'];

/**
 * Texts are matched to `colors` by position, so they must come in red, green, blue order.
 * `ColorSpots(2, '04', [851, 852, 853])` gives Color2r with 851, Color2g with 852 and Color2b with
 * 853.
 */
const ColorSpots = (count: number, limit: LimitCode, texts: TextID[]): DiceSpot[] =>
  colors.map((color, index) => {
    return { kind: 'color', color, count, name: `Color${count}${color[0]}`, limit, text: texts[index] };
  });

export const fishShrimpCrab = DefineDiceGame(dtGameID.fishShrimpCrabNet, 47, [
  ...TraitSpots('02'),
  ...dieFaces.map((face): DiceSpot => {
    // Three equal faces ask for a triple; the picture spots below share the kind `faces` but hold
    // one face.
    const faces = [face, face, face];
    return { kind: 'faces', faces, name: `Triples${face}`, limit: '14', text: 512, detail: `: ${face}` };
  }),
  { kind: 'anyTriple', name: 'Anytriples', limit: '12', text: 597 },
  { kind: 'anyColor', name: 'Anycolor', limit: '06', text: 804 },
  ...ColorSpots(1, '02', [848, 849, 850]),
  ...ColorSpots(2, '04', [851, 852, 853]),
  ...ColorSpots(3, '11', [854, 855, 856]),
  ...facePictures.map(({ areaText }, index): DiceSpot => {
    // The face is the index plus one: crab at index 4 becomes Dice5 with text 861. Reordering
    // `facePictures` would therefore change which face a bet names.
    return { kind: 'faces', faces: [index + 1], name: `Dice${index + 1}`, limit: '03', text: areaText };
  }),
  ...SumSpots(['13', '10', '09', '08', '07', '05', '05']),
]);
