import type { HistoryData, StreakColumns } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import { ResultBits } from './resultBits';

export interface GoodRoad {
  /** `historyStatus` of a baccarat table whose big road ends in this pattern. */
  id: number;
  text: TextID;
  /** The pattern as a big road. */
  sample: StreakColumns;
}

function Pattern(id: number, text: TextID, streaks: string): GoodRoad {
  const Code = (side: string) => (side === 'B' ? ResultBits.SideA : ResultBits.SideB);
  return { id, text, sample: streaks.split(' ').map((streak) => [...streak].map(Code)) };
}

export const goodRoads: readonly GoodRoad[] = [
  Pattern(1, 75, 'BBBB'),
  Pattern(2, 76, 'PPPP'),
  Pattern(3, 77, 'BB PPP BB'),
  Pattern(4, 78, 'B P B P'),
  Pattern(5, 79, 'BB PP BB PP'),
  Pattern(6, 80, 'B PP B PP'),
  Pattern(7, 81, 'P BB P BB'),
  Pattern(8, 82, 'BBBB P BB P'),
  Pattern(9, 83, 'PP B PPPP BB'),
  Pattern(10, 84, 'B P BB P B P BB'),
  Pattern(11, 85, 'P B PP B P'),
];

/** The pattern that a road ends in, if it is one of those chosen. */
export const ChosenGoodRoad = ({ historyStatus }: HistoryData, chosen: readonly number[]): GoodRoad | undefined =>
  goodRoads.find(({ id }) => id === historyStatus && chosen.includes(id));
