// The games whose roads are a bead plate, a big road and three derived roads.

import { Range } from '../common/numbers';
import { type AndarBaharSide, AndarBaharStreakWinner, AndarBaharWinner } from '../games/andarBahar';
import { DecodeBaccaratBead, EncodeBaccaratBead } from '../games/baccarat';
import { DecodeDragonTigerBead, EncodeDragonTigerBead } from '../games/dragonTiger';
import { type Bead, DecodeResultBits, type RoundResult, type Winner } from '../games/resultBits';
import type { HistoryData } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import type { Look, Tone } from './marks';

/** 1 is the banker, the dragon or andar; 2 the player, the tiger or bahar. */
export type Side = 1 | 2;

interface BeadRoad {
  key: string;
  Look(code: number): Look | undefined;
  /** A side times this is the code of its win with nothing else known. */
  sideUnit: number;
}

export interface RoadFamily {
  /** What the keys of each side's ask codes begin with. */
  sideKeys: Record<Side, string>;
  beads: BeadRoad;
  beadsWithPoints: BeadRoad;
  BigLook(code: number): Look | undefined;
}

const tones: Record<Winner, Tone> = { SideA: 'red', SideB: 'blue', Tie: 'green' };
const Colours = (round: RoundResult) => ({
  tone: tones[round.winner],
  bRedPair: round.bPairA,
  bBluePair: round.bPairB,
});

function BigLook(code: number): Look | undefined {
  const round = DecodeResultBits(code);
  if (!round || round.winner === 'Tie') return undefined;
  return { shape: 'ring', bTie: round.bTie, ...Colours(round) };
}

/** The rounds behind the big-road mark that begins at round `first`: one win, and the ties around it. */
export function BigRoadRounds(history: HistoryData | undefined, first: number): number[] {
  const rounds = history?.resultObjArr ?? [];
  const IsTie = (index: number) => DecodeResultBits(rounds[index]?.result)?.bTie;
  let last = first;
  while (IsTie(last) && last + 1 < rounds.length) last++;
  while (IsTie(last + 1)) last++;
  return Range(first, last);
}

function DuelFamily(
  sideKeys: Record<Side, string>,
  letters: Record<Winner, TextID>,
  DecodeBead: (code: number) => Bead | undefined,
  sideUnit: number,
): RoadFamily {
  const BeadLook = (round?: RoundResult & Partial<Bead>): Look | undefined =>
    round && { shape: 'bead', text: letters[round.winner], points: round.points, ...Colours(round) };
  return {
    sideKeys,
    beads: { key: 'dataArr1', sideUnit: 1, Look: (code) => BeadLook(DecodeResultBits(code)) },
    beadsWithPoints: { key: 'dataArr6', sideUnit, Look: (code) => BeadLook(DecodeBead(code)) },
    BigLook,
  };
}

export const baccaratRoads = DuelFamily(
  { 1: 'banker', 2: 'player' },
  { SideA: 'bead_banker', SideB: 'bead_player', Tie: 'bead_tie' },
  DecodeBaccaratBead,
  EncodeBaccaratBead(1, 0, 0),
);

// In English a tiger and a tie would share their letter.
export const dragonTigerRoads = DuelFamily(
  { 1: 'dragon', 2: 'tiger' },
  { SideA: 'bead_dragon', SideB: 'bead_tiger', Tie: 'bead_equal' },
  DecodeDragonTigerBead,
  EncodeDragonTigerBead(1, 0, 0),
);

const andarBaharSides: Record<AndarBaharSide, { tone: Tone; text: TextID }> = {
  Andar: { tone: 'blue', text: 'bead_andar' },
  Bahar: { tone: 'red', text: 'bead_bahar' },
};

const andarBaharBeads: BeadRoad = {
  key: 'dataArr1',
  sideUnit: 1,
  Look(code) {
    const side = AndarBaharWinner(code);
    return side && { shape: 'bead', ...andarBaharSides[side] };
  },
};

export const andarBaharRoads: RoadFamily = {
  sideKeys: { 1: 'andar', 2: 'bahar' },
  beads: andarBaharBeads,
  beadsWithPoints: andarBaharBeads,
  BigLook(code) {
    const side = AndarBaharStreakWinner(code);
    return side && { shape: 'ring', tone: andarBaharSides[side].tone };
  },
};

/** The number in a derived road's keys (`dataArr3`, `bankerAsk3`), and the shape of its marks. */
export const derivedRoads = {
  eye: { number: 3, shape: 'ring' },
  small: { number: 4, shape: 'dot' },
  cockroach: { number: 5, shape: 'slash' },
} as const;

export type DerivedKind = keyof typeof derivedRoads;

const derivedTones: Partial<Record<number, Tone>> = { 1: 'red', 2: 'blue' };

export function DerivedLook(kind: DerivedKind, code: number): Look | undefined {
  const tone = derivedTones[code & 3];
  return tone && { shape: derivedRoads[kind].shape, tone };
}

export const AskKey = (family: RoadFamily, side: Side, kind: DerivedKind): string =>
  `${family.sideKeys[side]}Ask${derivedRoads[kind].number}`;
