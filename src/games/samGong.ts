import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import { Against, type FourHandGame, type FourHandRound, PerHand, type Player, players } from './fourHands';
import { type DealtHand, DigitAt, type HandLabel, IsFaceCard, IsResult, WholeHand } from './hands';
import { FlatRoad } from './roadData';
import { type BetArea, DefineGame } from './types';

/** The strength of a hand: 3 × points + face cards + 1, or `THREE_FACES`. */
type SamGongPointsCode = number;
export const THREE_FACES = 31;

/** What a pair bet pays on. A hand's code is one of these, or 0, plus its `SamGongPointsCode`. */
export const pairTypes = { Pair: 32, Flush: 64, Straight: 96, ThreeOfAKind: 128, StraightFlush: 160 } as const;

/** One hand's code a digit, the banker's lowest. */
type SamGongResult = number;
export const SAM_GONG_BASE = 200;

const kinds = [
  { kind: 'win', limit: '02', oddsKey: 'Win', text: 29 },
  { kind: 'lose', limit: '02', oddsKey: 'Lose', text: 30 },
  { kind: 'tie', limit: '03', oddsKey: 'Tie', text: 26 },
  { kind: 'samgong', limit: '04', oddsKey: 'ThreeFace', text: 27 },
  { kind: 'pair', limit: '05', oddsKey: 'Pair', text: 28 },
] as const;

/** By player, in the order of `kinds`. */
const fullTexts = {
  1: [694, 695, 703, 700, 701],
  2: [696, 697, 708, 705, 706],
  3: [698, 699, 713, 710, 711],
} as const;

interface SamGongArea extends BetArea {
  hand: 0 | Player;
  kind: (typeof kinds)[number]['kind'];
}

const areas: readonly SamGongArea[] = [
  { ...kinds[4], id: 1, name: 'Zhuangpair', hand: 0, fullText: 715 },
  ...players.flatMap((hand) =>
    kinds.map((row, index) => ({
      ...row,
      id: 5 * hand - 3 + index,
      name: `Player${hand}${row.kind}`,
      hand,
      fullText: fullTexts[hand][index],
    })),
  ),
];

export function SamGongPointsOf(hand: DealtHand): SamGongPointsCode | undefined {
  const cards = WholeHand(hand, 3);
  if (!cards) return undefined;
  const faces = cards.filter(IsFaceCard).length;
  const points = cards.reduce((sum, card) => sum + (IsFaceCard(card) ? 0 : card.rank), 0) % 10;
  return faces === 3 ? THREE_FACES : 3 * points + faces + 1;
}

/** The points, 0 to 9, of any code but `THREE_FACES`. */
export const SamGongDigit = (code: SamGongPointsCode): number => Math.floor((code - 1) / 3);

function JudgeForUI4(code: SamGongPointsCode | undefined): HandLabel | undefined {
  if (code === undefined || code < 1 || code > THREE_FACES) return undefined;
  if (code === THREE_FACES) return { text: 27 };
  const detail = String(SamGongDigit(code));
  const faces = (code - 1) % 3;
  return faces === 0 ? { detail, unit: 6263 } : { text: faces === 1 ? 6261 : 6262, detail };
}

interface SamGongRound extends FourHandRound {
  points: PerHand<SamGongPointsCode>;
  /** The `dtOdds` key of each hand that is a pair or better. */
  pairKeys: PerHand<string | undefined>;
}

export function DecodeSamGongRound(code: SamGongResult | undefined): SamGongRound | undefined {
  if (!IsResult(code)) return undefined;
  const points = PerHand((hand) => DigitAt(code, SAM_GONG_BASE, hand) % 32);
  if (points.includes(0)) return undefined;
  return {
    points,
    pairKeys: PerHand(
      (hand) => Object.entries(pairTypes).find(([, type]) => type === (DigitAt(code, SAM_GONG_BASE, hand) & 480))?.[0],
    ),
    outcomes: players.map((player) => Against(points[player], points[0])),
    labels: points.map(JudgeForUI4),
  };
}

/** The `dtOdds` key of an area in a round: a pair bet is paid by the type of its hand, so it needs the result. */
export function SamGongOddsKey(areaID: number, code: SamGongResult | undefined): string | undefined {
  const area = samGong.areaByID.get(areaID);
  if (area?.kind !== 'pair') return area?.oddsKey;
  const round = DecodeSamGongRound(code);
  return round && (round.pairKeys[area.hand] ?? area.oddsKey);
}

export const samGong: FourHandGame<SamGongArea> = {
  ...DefineGame(dtGameID.samGongNet, 27, areas),
  handAreas: PerHand((hand) => Range(10 * hand + 1, 10 * hand + 3)),
  handTexts: [283, 281, 287, 290],
  openingAreas: [0],
  winAreas: [2, 7, 12],
  winCounters: ['player1Count', 'player2Count', 'player3Count'],
  Label: (hand) => JudgeForUI4(SamGongPointsOf(hand)),
  Rounds: (history) => FlatRoad(history, 'dataArr1').flatMap((code) => DecodeSamGongRound(code) ?? []),
};
