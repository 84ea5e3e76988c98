import { Card } from '../../../art/Card';
import { Die, PictureDie } from '../../../art/Die';
import { Discs } from '../../../art/Discs';
import { FanTanBeads } from '../../../art/FanTanBeads';
import { RouletteNumber } from '../../../art/Roulette';
import { ThisBarTile } from '../../../art/Tiles';
import type { Child } from '../../../common/jsx';
import { Text } from '../../../common/Text';
import { BaccaratPoints } from '../../../games/baccarat';
import { type CardCode, DecodeCard } from '../../../games/cards';
import { DiceOfText } from '../../../games/dice';
import type { DiceGame } from '../../../games/diceGame';
import { IsFanTanResult } from '../../../games/fanTan';
import { fishShrimpCrab } from '../../../games/fishShrimpCrab';
import { type HandLabel, ReadHandList } from '../../../games/hands';
import { NiuClassOf, NiuLabel } from '../../../games/niuNiu';
import { type RouletteGame, roulette } from '../../../games/roulette';
import { rouletteReverseScoring } from '../../../games/rouletteReverseScoring';
import { samGong } from '../../../games/samGong';
import { DecodeDiscs } from '../../../games/seDie';
import { sicBo } from '../../../games/sicBo';
import { sicBoReverseScoring } from '../../../games/sicBoReverseScoring';
import { thisBar } from '../../../games/thisBar';
import { ParityOf, type Trait, traitTexts } from '../../../games/traits';
import { HandWords } from '../../../roads/HandTable';
import type { TextID } from '../../../texts/texts';
import type { BetRow } from './rows';

type Result = Pick<BetRow, 'gid' | 'gameResult' | 'resultAnalysis'>;
/** Gives nothing for a result that lacks what its game needs. */
type Drawing = (result: Result) => HTMLElement | undefined;

type Place = readonly [key: string, title: TextID, side: 'red' | 'blue' | 'gold'];
/** `analysis` is what the gateway says of the hand. */
type Judge = (codes: CardCode[], analysis: string | undefined) => HandLabel | undefined;

const Hands =
  (kind: string, places: readonly Place[], Label?: Judge, Piece = Card): Drawing =>
  ({ gameResult, resultAnalysis }) => {
    const dealt = ReadHandList(gameResult);
    const hands = places.map(([key, title, side]) => {
      const index = dealt.findIndex(([name]) => name === key);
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
    return hands.includes(undefined) ? undefined : <div class={['replay-hands', kind]}>{hands}</div>;
  };

/** A picture over what the game calls it. A zero or a triple has one name for all its traits. */
const Thrown = (picture: Child, traits: (Trait | undefined)[], sum?: number) => (
  <div class="replay-thrown">
    <div>{picture}</div>
    <p>
      {[...new Set(traits)].map((trait) => trait && <Text id={traitTexts[trait].word} class="pill" />)}
      {sum !== undefined && <b class="pill">{sum}</b>}
    </p>
  </div>
);

const Whole = ({ gameResult }: Result) => Number.parseInt(gameResult, 10);

const Spin =
  (game: RouletteGame): Drawing =>
  (result) => {
    const traits = game.Traits(Whole(result));
    return traits && Thrown(<RouletteNumber number={Whole(result)} />, [traits.color, traits.parity, traits.size]);
  };

const Dice =
  (game: DiceGame, Piece = Die): Drawing =>
  ({ gameResult }) => {
    const faces = DiceOfText(gameResult);
    if (!faces) return undefined;
    const { size, parity, sum } = game.Score(faces);
    const dice = faces.map((face) => <Piece face={face} />);
    return Thrown(dice, [size, parity], sum);
  };

function Beads(result: Result) {
  const count = Whole(result);
  return IsFanTanResult(count) ? Thrown(<FanTanBeads count={count} />, [ParityOf(count)]) : undefined;
}

function FourDiscs(result: Result) {
  const round = DecodeDiscs(Whole(result));
  return round && Thrown(<Discs red={Whole(result)} />, [round.parity, round.size]);
}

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
  107: Beads,
  108: FourDiscs,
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

export const DrawResult: Drawing = (result) =>
  result.gameResult === 'cancel' ? <Text id={778} class="replay-text" /> : (drawings[result.gid] ?? FreeText)(result);
