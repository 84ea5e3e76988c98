import { dtGameID } from '../protocol/gameID';
import type { HistoryData, LimitCode } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import { Counter } from './roadData';
import { IsWholeBetween } from './traits';
import { type BetArea, DefineGame } from './types';

/** The round's number is dealt to this place in `dtCard`. */
export const FAN_TAN_POSITION = 1;
export const fanTanResults: readonly number[] = [1, 2, 3, 4];

export const IsFanTanResult = (value: number | undefined): value is number => IsWholeBetween(value, 1, 4);

const limits = {
  Odd: '02',
  Even: '02',
  Fan: '03',
  Nim: '04',
  Kwok: '05',
  Nga: '06',
  Ssh: '07',
} as const satisfies Record<string, LimitCode>;

export type FanTanFamily = keyof typeof limits;

/** Its id has two bits a result: the lower when the area wins on it, the higher when the stake is returned. */
export interface FanTanArea extends BetArea {
  oddsKey: FanTanFamily;
  wins: readonly number[];
  pushes: readonly number[];
}

type Label = Pick<BetArea, 'lead' | 'text' | 'detail'>;

const Digits = (text: string): number[] => [...text].map(Number);
const Mask = (results: number[]): number => results.reduce((mask, result) => mask + 4 ** (result - 1), 0);

function Area(family: FanTanFamily, digits: string, label: Label, wins: number[], pushes: number[] = []): FanTanArea {
  const id = Mask(wins) + 2 * Mask(pushes);
  return { id, name: family + digits, limit: limits[family], oddsKey: family, ...label, wins, pushes };
}

const Others = (results: number[]): number[] => fanTanResults.filter((result) => !results.includes(result));

const Nim = (win: number, push: number) =>
  Area('Nim', `${win}${push}`, { lead: `${win}`, text: 69, detail: `${push}` }, [win], [push]);

/** Wins on its first two digits, loses on the third and is returned on the number it does not name. */
const Nga = (digits: string, text: TextID) =>
  Area('Nga', digits, { text }, Digits(digits).slice(0, 2), Others(Digits(digits)));

const areas = [
  Area('Odd', '', { text: 17 }, [1, 3]),
  Area('Even', '', { text: 18 }, [2, 4]),
  ...fanTanResults.map((result) => Area('Fan', `${result}`, { lead: `${result}`, text: 68 }, [result])),
  ...fanTanResults.flatMap((win) => Others([win]).map((push) => Nim(win, push))),
  ...['12', '23', '34', '14'].map((digits) => Area('Kwok', digits, { lead: digits, text: 70 }, Digits(digits))),
  Nga('231', 6176),
  Nga('241', 94),
  Nga('341', 6175),
  Nga('132', 96),
  Nga('142', 97),
  Nga('342', 98),
  Nga('123', 99),
  Nga('143', 100),
  Nga('243', 101),
  Nga('124', 102),
  Nga('134', 103),
  Nga('234', 104),
  ...['123', '124', '134', '234'].map((digits) => Area('Ssh', digits, { text: 72, detail: digits }, Digits(digits))),
];

export const fanTan = DefineGame(
  dtGameID.fanTanNet,
  46,
  areas.sort((a, b) => a.id - b.id),
);

/** The server counts each result; odd and even follow from those. */
export function CountFanTan(history: HistoryData | undefined) {
  const Rounds = (result: number) => Counter(history, `number${result}Count`);
  return {
    dtResultCount: new Map(fanTanResults.map((result) => [result, Rounds(result)])),
    oddCount: Rounds(1) + Rounds(3),
    evenCount: Rounds(2) + Rounds(4),
  };
}
