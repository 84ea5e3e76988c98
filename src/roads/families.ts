// The games whose roads are a bead plate, a big road and three derived roads.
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

type Winners<Value> = Partial<Record<number, Value>>;

const tie = 4;
const tones: Winners<Tone> = { 1: 'red', 2: 'blue', [tie]: 'green' };
const Pairs = (bits: number) => ({ bRedPair: (bits & 8) !== 0, bBluePair: (bits & 16) !== 0 });

function BeadLook(bits: number, letters: Winners<TextID>, points?: number): Look | undefined {
  const tone = tones[bits & 7];
  return tone && { shape: 'bead', tone, text: letters[bits & 7], points, ...Pairs(bits) };
}

function BigLook(bits: number): Look | undefined {
  const tone = tones[bits & 3];
  return tone && { shape: 'ring', tone, bTie: (bits & tie) !== 0, ...Pairs(bits) };
}

/** Beads whose codes hold the result, then side 2's figure and side 1's, each of them below `base`. */
function PointBeads(letters: Winners<TextID>, base: number): BeadRoad {
  return {
    key: 'dataArr6',
    sideUnit: base * base,
    Look(code) {
      const bits = Math.floor(code / base / base);
      const figure = (bits & 1 ? code : Math.floor(code / base)) % base;
      // A figure is a hand's points or a card's code, and this gives the rank of the latter.
      return BeadLook(bits, letters, figure % 20);
    },
  };
}

function DuelFamily(sideKeys: Record<Side, string>, letters: Winners<TextID>, base: number): RoadFamily {
  return {
    sideKeys,
    beads: { key: 'dataArr1', sideUnit: 1, Look: (code) => BeadLook(code, letters) },
    beadsWithPoints: PointBeads(letters, base),
    BigLook,
  };
}

export const baccaratRoads = DuelFamily(
  { 1: 'banker', 2: 'player' },
  { 1: 'bead_banker', 2: 'bead_player', [tie]: 'bead_tie' },
  10,
);

// In English a tiger and a tie would share their letter.
export const dragonTigerRoads = DuelFamily(
  { 1: 'dragon', 2: 'tiger' },
  { 1: 'bead_dragon', 2: 'bead_tiger', [tie]: 'bead_equal' },
  100,
);

const andarBaharSides: Winners<{ tone: Tone; text: TextID }> = {
  1: { tone: 'blue', text: 'bead_andar' },
  2: { tone: 'red', text: 'bead_bahar' },
};

const andarBaharBeads: BeadRoad = {
  key: 'dataArr1',
  sideUnit: 1,
  Look(code) {
    const side = andarBaharSides[Number(String(code)[0])];
    return side && { shape: 'bead', ...side };
  },
};

export const andarBaharRoads: RoadFamily = {
  sideKeys: { 1: 'andar', 2: 'bahar' },
  beads: andarBaharBeads,
  beadsWithPoints: andarBaharBeads,
  BigLook(code) {
    const side = andarBaharSides[code & 31];
    return side && { shape: 'ring', tone: side.tone };
  },
};

/** The number in a derived road's keys (`dataArr3`, `bankerAsk3`), and the shape of its marks. */
export const derivedRoads = {
  eye: { number: 3, shape: 'ring' },
  small: { number: 4, shape: 'dot' },
  cockroach: { number: 5, shape: 'slash' },
} as const;

export type DerivedKind = keyof typeof derivedRoads;

export function DerivedLook(kind: DerivedKind, code: number): Look | undefined {
  const tone = tones[code & 3];
  return tone && { shape: derivedRoads[kind].shape, tone };
}

export const AskKey = (family: RoadFamily, side: Side, kind: DerivedKind): string =>
  `${family.sideKeys[side]}Ask${derivedRoads[kind].number}`;
