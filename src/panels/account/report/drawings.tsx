/*
 * Draws the result of a round from the gateway's result text. DrawResult picks a drawing by game
 * id: card and tile games go through Hands, which reads named hands and lays them out in fixed
 * places, while wheels, dice, beads and discs become a throw that Thrown puts above its words and
 * sum. An id without an entry is shown as plain lines of text. Undefined travels up from any of
 * these steps when the result does not fit the game, and callers must expect it.
 */
import { Card } from '../../../art/Card';
import { Die, PictureDie } from '../../../art/Die';
import { ThisBarTile } from '../../../art/Tiles';
import { Text } from '../../../common/Text';
import { BaccaratPoints } from '../../../games/baccarat';
import { type CardCode, DecodeCard } from '../../../games/cards';
import { DiceOfText } from '../../../games/dice';
import type { DiceGame } from '../../../games/diceGame';
import { fishShrimpCrab } from '../../../games/fishShrimpCrab';
import { type HandLabel, ReadHandList } from '../../../games/hands';
import { NiuClassOf, NiuLabel } from '../../../games/niuNiu';
import { type RouletteGame, roulette } from '../../../games/roulette';
import { rouletteReverseScoring } from '../../../games/rouletteReverseScoring';
import { samGong } from '../../../games/samGong';
import { sicBo } from '../../../games/sicBo';
import { sicBoReverseScoring } from '../../../games/sicBoReverseScoring';
import { thisBar } from '../../../games/thisBar';
import { traitTexts } from '../../../games/traits';
import { HandWords } from '../../../roads/HandTable';
import type { TextID } from '../../../texts/texts';
import { BeadsThrow, DiceThrow, DiscsThrow, SpinThrow, type Throw } from '../../../ui/throws';
import type { BetRow } from './rows';

type Result = Pick<BetRow, 'gid' | 'gameResult' | 'resultAnalysis'>;
/** Gives nothing for a result that lacks what its game needs. */
type Drawing = (result: Result) => HTMLElement | undefined;

/**
 * The key is the hand's name in the result text; the side becomes the class of its figure.
 */
type Place = readonly [key: string, title: TextID, side: 'red' | 'blue' | 'gold'];
/** `analysis` is what the gateway says of the hand. */
type Judge = (codes: CardCode[], analysis: string | undefined) => HandLabel | undefined;

/**
 * Takes the game's fixed parts and gives back a drawing. The order of the places is the order on
 * screen, whatever order the gateway sends. Piece is the component for one code, a card unless the
 * game passes another.
 */
const Hands =
  (kind: string, places: readonly Place[], Label?: Judge, Piece = Card): Drawing =>
  ({ gameResult, resultAnalysis }) => {
    const dealt = ReadHandList(gameResult);
    const hands = places.map(([key, title, side]) => {
      // The analysis lists its words in the order of the dealt hands, not of the places. With
      // "p:1,2,3;d:4,5,6" and "Run,Pair", the place "d" is drawn first but has index 1, so it gets
      // "Pair".
      const index = dealt.findIndex(([name]) => name === key);
      // A key that was not dealt has index -1, which reads as undefined here and leaves the place
      // undefined below.
      const codes = dealt[index]?.[1];
      return (
        codes && (
          <figure class={side}>
            <figcaption>
              <Text id={title} class="title" />
              {HandWords(Label?.(codes, resultAnalysis.split(',')[index]))}
            </figcaption>
            <div>
              {codes.map((code) => (
                <Piece code={code} />
              ))}
            </div>
          </figure>
        )
      );
    });
    // One absent hand cancels the whole drawing, so a partial deal is never shown as a result. An
    // empty hand is an array, hence truthy, and passes.
    return hands.includes(undefined) ? undefined : <div class={['replay-hands', kind]}>{hands}</div>;
  };

/** A picture over what the game calls it. */
const Thrown = (thrown: Throw | undefined) =>
  thrown && (
    <div class="replay-thrown">
      <div>{thrown.picture}</div>
      <p>
        {thrown.traits.map((trait) => (
          <Text id={traitTexts[trait].word} class="pill" />
        ))}
        {thrown.sum !== undefined && <b class="pill">{thrown.sum}</b>}
      </p>
    </div>
  );

/**
 * Text without a leading number gives NaN, which is passed on to the throw; for an empty result in
 * game 108 that ends in no drawing.
 */
const Whole = ({ gameResult }: Result) => Number.parseInt(gameResult, 10);

const Spin =
  (game: RouletteGame): Drawing =>
  (result) =>
    Thrown(SpinThrow(game, Whole(result)));

/**
 * Piece is the die's look; game 110 passes pictures in place of the default.
 */
const Dice =
  (game: DiceGame, Piece = Die): Drawing =>
  ({ gameResult }) =>
    Thrown(DiceThrow(game, DiceOfText(gameResult), Piece));

/**
 * The pieces are set as text children, so markup in the gateway's words shows as typed and is not
 * interpreted.
 */
const FreeText: Drawing = ({ gameResult }) => (
  <div class="replay-text">
    {gameResult.split(/\s+/).map((line) => (
      <p>{line}</p>
    ))}
  </div>
);

const baccaratHands = Hands(
  'two',
  [
    ['p', 286, 'blue'],
    ['b', 283, 'red'],
  ],
  (codes) => ({ detail: String(BaccaratPoints(codes)) }),
);
/**
 * One card decides each side, so its rank is the label: code 52 shows 12. A code that cannot be
 * decoded leaves the label without a detail.
 */
const dragonTigerHands = Hands(
  'two',
  [
    ['d', 302, 'red'],
    ['t', 301, 'blue'],
  ],
  ([code]) => ({ detail: DecodeCard(code)?.rank.toString() }),
);
const fourPlaces: Place[] = [
  ['p1', 281, 'blue'],
  ['p2', 287, 'blue'],
  ['p3', 290, 'blue'],
  ['b', 283, 'red'],
];

/**
 * Ids that share a drawing differ in nothing here. Leaving an id out is allowed and selects
 * FreeText, so a new game shows its raw result until it gets an entry.
 */
const drawings: Partial<Record<number, Drawing>> = {
  101: baccaratHands,
  301: baccaratHands,
  102: dragonTigerHands,
  126: dragonTigerHands,
  103: Spin(roulette),
  129: Spin(rouletteReverseScoring),
  104: Dice(sicBo),
  125: Dice(sicBoReverseScoring),
  110: Dice(fishShrimpCrab, PictureDie),
  105: Hands('four fanned', fourPlaces, (codes) => NiuLabel(NiuClassOf(codes), 'replay')),
  106: Hands('four', fourPlaces, samGong.Label),
  113: Hands('four', fourPlaces, thisBar.Label, ThisBarTile),
  107: (result) => Thrown(BeadsThrow(Whole(result))),
  108: (result) => Thrown(DiscsThrow(Whole(result))),
  111: Hands(
    'two',
    [
      ['d', 302, 'blue'],
      ['p', 91, 'red'],
    ],
    (_, detail) => ({ detail }),
  ),
  128: Hands('runs', [
    ['g', 680, 'gold'],
    ['a', 6494, 'blue'],
    ['b', 6495, 'red'],
  ]),
};

/**
 * The cancel test comes before the lookup because it holds for all games; as a hand list, "cancel"
 * would lack its places and draw nothing.
 */
export const DrawResult: Drawing = (result) =>
  result.gameResult === 'cancel' ? <Text id={778} class="replay-text" /> : (drawings[result.gid] ?? FreeText)(result);
