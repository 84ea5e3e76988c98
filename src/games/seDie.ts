import { dtGameID } from '../protocol/gameID';
import type { HistoryData, LimitCode } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import { Counter } from './roadData';
import { type Parity, ParityOf, type Size } from './traits';
import { type BetArea, DefineGame } from './types';

/** The result of a round: how many of the four discs lie red side up. */
export type RedDiscCount = number;

/** The count is dealt to this place in `dtCard`. */
export const DISCS_POSITION = 1;
export const redDiscCounts: readonly RedDiscCount[] = [0, 1, 2, 3, 4];

export interface SeDieArea extends BetArea {
  wins: readonly RedDiscCount[];
}

function Area(id: number, name: string, limit: LimitCode, text: TextID, wins: RedDiscCount[]): SeDieArea {
  return { id, name, limit, oddsKey: name, text, wins };
}

export const seDie = DefineGame(dtGameID.seDieNet, 48, [
  Area(1, 'Odd', '02', 17, [1, 3]),
  Area(2, 'Even', '02', 18, [0, 2, 4]),
  Area(3, 'R4', '04', 256, [4]),
  Area(4, 'W4', '04', 257, [0]),
  Area(5, 'R3W1', '03', 258, [3]),
  Area(6, 'W3R1', '03', 259, [1]),
  Area(7, 'Big', '02', 270, [3, 4]),
  Area(8, 'Small', '02', 271, [0, 1]),
]);

export type Disc = 'red' | 'white';

export interface SeDieRound {
  /** As they are drawn, left to right. */
  discs: readonly Disc[];
  parity: Parity;
  /** Two red and two white are neither big nor small. */
  size?: Size;
}

const rounds: Omit<SeDieRound, 'parity'>[] = [
  { discs: ['white', 'white', 'white', 'white'], size: 'small' },
  { discs: ['white', 'white', 'white', 'red'], size: 'small' },
  { discs: ['white', 'white', 'red', 'red'] },
  { discs: ['red', 'red', 'red', 'white'], size: 'big' },
  { discs: ['red', 'red', 'red', 'red'], size: 'big' },
];

export function DecodeDiscs(count: RedDiscCount | undefined): SeDieRound | undefined {
  if (count === undefined) return undefined;
  const round = rounds[count];
  return round && { ...round, parity: ParityOf(count) };
}

/** Added to a count in the big/small road (`dataArr3`) to mark its cell with a tie. */
export const DISC_TIE_MARK = 5;

export const DecodeDiscSizeCode = (code: number): { size: Size; bTie: boolean } => ({
  size: code % DISC_TIE_MARK > 2 ? 'big' : 'small',
  bTie: code >= DISC_TIE_MARK,
});

/** The server counts each result; the rest follows from those. */
export function CountSeDie(history: HistoryData | undefined) {
  const Rounds = (count: RedDiscCount) => Counter(history, `number${count}Count`);
  return {
    dtResultCount: new Map(redDiscCounts.map((count) => [count, Rounds(count)])),
    oddCount: Rounds(1) + Rounds(3),
    evenCount: Rounds(0) + Rounds(2) + Rounds(4),
    bigCount: Rounds(3) + Rounds(4),
    smallCount: Rounds(0) + Rounds(1),
  };
}
