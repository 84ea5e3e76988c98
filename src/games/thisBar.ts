import { dtGameID } from '../protocol/gameID';
import type { HistoryData } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import type { CardCode } from './cards';
import { type FourHandGame, type FourHandRound, type Outcome, PerHand, type Player, players } from './fourHands';
import { type DealtHand, DigitAt, type HandLabel, IsResult, ReadHandList } from './hands';
import { Codes, FlatRoad } from './roadData';
import { type BetArea, DefineGame } from './types';

/** The blank tile, worth half a point. The others show 1 to 9 dots. */
export const HALF_TILE = 17;
export const tileValues: readonly number[] = [1, 2, 3, 4, 5, 6, 7, 8, 9, HALF_TILE];

/** One set of tiles lasts this many rounds. */
export const ROUNDS_PER_SET = 5;

/** Two decimal digits a player, player 1 last: one of `outcomeCodes`, plus `PAIR_CODE` for a pair. */
type ThisBarResultCode = number;
export const outcomeCodes = { win: 1, lose: 2, tie: 4 } as const;
export const PAIR_CODE = 8;

export function TileValue(code: CardCode | undefined): number | undefined {
  return code !== undefined && tileValues.includes(code % 20) ? code % 20 : undefined;
}

type ThisBarHand =
  | { kind: 'pair'; value: number }
  | { kind: 'twoEight' }
  /** 0 to 9.5. */
  | { kind: 'points'; points: number };

export function JudgeThisBar(hand: DealtHand): ThisBarHand | undefined {
  const [a, b] = hand.map(TileValue);
  if (a === undefined || b === undefined) return undefined;
  const [low, high] = a < b ? [a, b] : [b, a];
  if (low === high) return { kind: 'pair', value: low };
  if (low === 2 && high === 8) return { kind: 'twoEight' };
  return { kind: 'points', points: high === HALF_TILE ? low + 0.5 : (low + high) % 10 };
}

// Points count from 0, the others from 1 in the order of `tileValues`.
const pointTexts: readonly TextID[] = [6276, 6267, 6268, 6269, 6270, 6271, 6272, 6273, 6274, 6275];
const halfPointTexts: readonly TextID[] = [6277, 6278, 6279, 6280, 6281, 6282, 6283, 6284, 6285];
const pairTexts: readonly TextID[] = [6215, 6214, 6213, 6212, 6211, 6210, 6209, 6208, 6207, 6206];
const roadPairTexts: readonly TextID[] = [6469, 6468, 6467, 6466, 6465, 6464, 6463, 6462, 6461, 6470];

/** A road has shorter words for pairs and the 2-8 hand; the form "number" writes points as a bare number. */
export function ThisBarLabel(
  hand: ThisBarHand | undefined,
  form: 'full' | 'road' | 'number' = 'full',
): HandLabel | undefined {
  switch (hand?.kind) {
    case 'pair':
      return { text: (form === 'road' ? roadPairTexts : pairTexts)[tileValues.indexOf(hand.value)] };
    case 'twoEight':
      return { text: form === 'road' ? 6391 : 6173 };
    case 'points':
      if (form === 'number') return { detail: String(hand.points) };
      return { text: Number.isInteger(hand.points) ? pointTexts[hand.points] : halfPointTexts[hand.points - 1.5] };
    default:
      return undefined;
  }
}

const outcomes: Readonly<Record<number, Outcome>> = { 1: 'win', 2: 'lose', 4: 'tie', 9: 'win', 10: 'lose', 12: 'tie' };

interface ThisBarRound extends FourHandRound {
  /** The tile codes of each hand, banker first. */
  tiles: CardCode[][];
}

/** The first piece of `resultContent` is not a hand. */
export function DecodeThisBarRound(
  code: ThisBarResultCode | undefined,
  resultContent?: unknown,
): ThisBarRound | undefined {
  if (!IsResult(code)) return undefined;
  const tiles = ReadHandList(resultContent)
    .slice(1, 5)
    .map(([, codes]) => codes);
  return {
    tiles,
    outcomes: players.map((player) => outcomes[DigitAt(code, 100, player - 1)]),
    labels: tiles.map((hand) => ThisBarLabel(JudgeThisBar(hand), 'road')),
  };
}

/** The road, oldest first; with tiles and hand names when the record has them. */
export function ThisBarRounds(history: HistoryData | undefined): ThisBarRound[] {
  const records = history?.resultObjArr;
  if (records?.length)
    return records.flatMap((record) => DecodeThisBarRound(record.result, record.resultContent) ?? []);
  return FlatRoad(history, 'dataArr1').flatMap((code) => DecodeThisBarRound(code) ?? []);
}

/** The values of the tiles that are out of the current set. Once it is used up, a fresh one is in play. */
export function OpenedTiles(history: HistoryData | undefined): number[] {
  const rounds: unknown = history?.lastFiveRoundArr;
  if (!Array.isArray(rounds) || rounds.length >= ROUNDS_PER_SET) return [];
  return rounds.flatMap((round) => Object.values(round ?? {}).flatMap(Codes)).flatMap((code) => TileValue(code) ?? []);
}

const kinds = [
  { kind: 'Win', limit: '02', text: 29 },
  { kind: 'Lose', limit: '02', text: 30 },
  { kind: 'Tie', limit: '04', text: 26 },
  { kind: 'Pair', limit: '03', text: 198 },
] as const;

interface ThisBarArea extends BetArea {
  player: Player;
  kind: (typeof kinds)[number]['kind'];
}

const areas: readonly ThisBarArea[] = players.flatMap((player) =>
  kinds.map((row, index) => {
    const name = `Player${player}${row.kind}`;
    return { ...row, id: 4 * player - 3 + index, name, oddsKey: name, player };
  }),
);

export const thisBar: FourHandGame<ThisBarArea> = {
  ...DefineGame(dtGameID.thisBarNet, 6173, areas),
  handAreas: PerHand((hand) => [2 * hand + 4, 2 * hand + 5]),
  handTexts: [283, 664, 665, 666],
  openingAreas: [1, 2, 3],
  winAreas: [1, 5, 9],
  winCounters: ['player1WinCount', 'player2WinCount', 'player3WinCount'],
  Label: (hand) => ThisBarLabel(JudgeThisBar(hand)),
  Rounds: ThisBarRounds,
};
