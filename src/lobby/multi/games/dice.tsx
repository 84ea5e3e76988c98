// Both sic bos and fish shrimp crab.

import { Die, PictureDie } from '../../../art/Die';
import { Text } from '../../../common/Text';
import { CountDice, DiceOfResult, dicePositions, IsFace } from '../../../games/dice';
import type { DiceGame } from '../../../games/diceGame';
import { facePictures, fishShrimpCrab } from '../../../games/fishShrimpCrab';
import { sicBo } from '../../../games/sicBo';
import { sicBoReverseScoring } from '../../../games/sicBoReverseScoring';
import { Beside } from '../../../roads/Board';
import { DiceCounts, DiceRoundRoad, FaceFigures } from '../../../roads/diceBoards';
import type { TextID } from '../../../texts/texts';
import { DiceThrow } from '../../../ui/throws';
import type { CellDefinition, CellRoadsDefinition, RoadView } from '../CellDefinition';
import { CellModule } from '../CellModule';
import { Offering, TraitCount, TraitTones } from './parts';
import { Thrown } from './Thrown';

/** The rounds on the road, and the room for the counts of faces and sums beside them, in rounds. */
const layouts: Record<Exclude<RoadView, 'classic' | 'pick'>, [rounds: number, counts?: number]> = {
  phone: [8, 8.5],
  plain: [16],
  list: [20],
  four: [15, 9],
  eight: [15],
};

/**
 * Picks the road for each view. It takes the die component as an argument, so sic bo and the
 * picture dice share all the column widths.
 */
const Roads = (Face: typeof Die): CellRoadsDefinition => ({
  bTall: true,
  Board(view, { bNarrow } = {}) {
    // These two views have to return first, because layouts has no entry for either of them.
    if (view === 'pick') return DiceCounts(Face);
    if (view === 'classic') return DiceRoundRoad(Face, ['sum', 'size'], { columns: 14 });
    // A narrow cell gets a column number only, so counts is undefined and the road stands alone,
    // with 11 columns in the four and list views and 7 in the others. Otherwise phone, for
    // example, gives 8 columns to the road and 8.5 to the counts, while plain has no second number
    // and shows 16 columns of road.
    const [columns, counts] = bNarrow ? [view === 'four' || view === 'list' ? 11 : 7] : layouts[view];
    const road = DiceRoundRoad(Face, ['sum', 'size', 'parity'], { columns, bNewestFirst: true });
    return counts ? Beside([road, columns], [DiceCounts(Face), counts]) : road;
  },
});

interface Options {
  Face: typeof Die;
  /** The name of the area for any triple. */
  triple: string;
  /** The areas for a single face, in the order of the faces. */
  faces: readonly { name: string; text: TextID }[];
  /** The classic form's row of those, where it has another order. */
  classicFaces?: readonly string[];
}

/**
 * Shared by both dice forms. TraitCount gets no Value here, so these four show the server's
 * counters.
 */
const traits = (['big', 'small', 'odd', 'even'] as const).map((trait) => TraitCount(trait));

/**
 * Builds everything but gameClass, which the callers add after spreading the result. A key that a
 * caller writes after the spread replaces the one from here.
 */
function DiceCell(game: DiceGame, { Face, triple, faces, classicFaces }: Options): Omit<CellDefinition, 'gameClass'> {
  const singles = faces.map(({ name }) => name);
  // Drops the names that the game has no bet area for, then the rows that this leaves empty, so
  // one list of names serves games with different areas. The number of rows left in usual also
  // decides bLevelRows.
  const Rows = (...rows: (readonly string[])[]) =>
    rows.map((row) => row.filter((name) => name in game.betAreaStrToInt)).filter((row) => row.length > 0);
  const usual = Rows(['Big', 'Small', 'Odd', triple, 'Even'], singles);
  // The triple count is worked out from the history, and its area is passed in because each game
  // names that area differently.
  const withTriples = [...traits, TraitCount('triple', (history) => CountDice(history).tripleCount, triple)];
  return {
    ...Offering(game, {
      phone: usual,
      slots: usual,
      list: Rows(['Big', 'Small', 'Even', 'Odd'], singles),
      classic: Rows(['Small', 'Big', 'Odd', triple, 'Even'], classicFaces ?? singles),
    }),
    lessParts: { phone: ['zoom'] },
    bLevelRows: usual.length > 1,
    tones: { ...TraitTones(), [triple]: 'green' },
    ZoneLabel({ name }) {
      if (name === triple) return <Text id={542} />;
      // A name that is no single face gives index -1 and so face 0. Then faces[-1] is undefined
      // and the zone gets no label from here. OneDice3 has index 2, which gives face 3 and the
      // text at faces[2].
      const face = singles.indexOf(name) + 1;
      const text = faces[face - 1]?.text;
      return (
        text && (
          <span>
            <Face face={face} />
            <Text id={text} class="sr" />
          </span>
        )
      );
    },
    listTexts: Object.fromEntries(faces.map(({ name, text }) => [name, text])),
    roads: Roads(Face),
    counters: traits,
    classicCounters: withTriples,
    sideTotals: withTriples,
    statistics: FaceFigures(Face),
    pickCounters: traits,
    ...Thrown(({ cards, score }) => {
      // Keeps one entry for each position, also where no die has come yet, so that an empty place
      // is drawn there and the later dice don't move up.
      const dealt = dicePositions.map((position) => cards[position]);
      // Until the score the dice lie there without a name, each in its own place.
      const Unnamed = () => ({
        picture: dealt.map((face) => (IsFace(face) ? <Face face={face} /> : <i />)),
        traits: [],
      });
      // The named throw needs a score. Without one the faces so far are shown, and with no face at
      // all the result is undefined.
      return DiceThrow(game, score && DiceOfResult(score.result), Face) ?? (dealt.some(IsFace) ? Unnamed() : undefined);
    }),
  };
}

const pointTexts: readonly TextID[] = [6267, 6268, 6269, 6270, 6271, 6272];
/**
 * Names and texts are paired by position: index 0 gives OneDice1 with text 6267, index 5 gives
 * OneDice6 with 6272.
 */
const sicBoOptions: Options = {
  Face: Die,
  triple: 'AllLeopard',
  faces: pointTexts.map((text, index) => ({ name: `OneDice${index + 1}`, text })),
};

export const lobby_ui_group_sicBo_Multiple = new CellModule({ ...DiceCell(sicBo, sicBoOptions), gameClass: 'sb' });

export const lobby_ui_group_sicBoReverseScoring_Multiple = new CellModule({
  ...DiceCell(sicBoReverseScoring, sicBoOptions),
  gameClass: 'sbr',
});

/**
 * The classic row runs 1, 2, 3 and then 6, 5, 4. Only that row is reordered, since a face's number
 * comes from its place in faces. The classicCounters after the spread replace the list with the
 * triple count, which sideTotals still has.
 */
export const lobby_ui_group_fishShrimpCrab_Multiple = new CellModule({
  ...DiceCell(fishShrimpCrab, {
    Face: PictureDie,
    triple: 'Anytriples',
    faces: facePictures.map(({ text }, index) => ({ name: `Dice${index + 1}`, text })),
    classicFaces: ['Dice1', 'Dice2', 'Dice3', 'Dice6', 'Dice5', 'Dice4'],
  }),
  gameClass: 'fpc',
  classicCounters: traits,
});
