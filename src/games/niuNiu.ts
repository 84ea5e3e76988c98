import { Range } from '../common/numbers';
import { dtGameID } from '../protocol/gameID';
import type { HistoryData } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';
import { type FourHandGame, type FourHandRound, type Outcome, PerHand, type Player, players } from './fourHands';
import { type DealtHand, DigitAt, type HandLabel, IsFaceCard, IsResult, WholeHand } from './hands';
import { FlatRoad } from './roadData';
import { type BetArea, DefineGame } from './types';

/** 1 no bull, 2 to 10 bull 1 to 9, 11 bull-bull, 12 five face cards. */
export type NiuHandClass = number;
export const NO_NIU = 1;
export const NIU_NIU = 11;
export const WU_GONG = 12;

/** Two decimal digits a hand, the banker's last. Each is a `NiuHandClass`, plus `NIU_WON` if it beat the banker. */
type NiuRoundCode = number;
export const NIU_WON = 20;

/** A double bet can lose five times its stake, so it ties up four more. */
export const DEPOSIT_FACTOR = 4;

const classNames = ['NoNiu', ...Range(1, 9).map((bull) => `Niu${bull}`), 'NiuNiu', 'WuGong'];

/** The keys of `dtOdds`: 0 for the equal bets, else by `NiuHandClass`. */
export const oddsIntToStr: Readonly<Record<number, string>> = Object.fromEntries([
  [0, 'Equal'],
  ...classNames.map((name, index) => [index + 1, name]),
  ...classNames.map((name, index) => [index + 1 + NIU_WON, `Super${name}`]),
]);

interface NiuArea extends BetArea {
  player: Player;
  bDouble: boolean;
}

const fullTexts = { 1: [658, 659], 2: [660, 661], 3: [662, 663] } as const;

const areas: readonly NiuArea[] = players.flatMap((player): NiuArea[] => {
  const [equal, double] = fullTexts[player];
  const name = `Player${player}`;
  const id = 2 * player;
  return [
    {
      id: id - 1,
      name: `${name}equal`,
      limit: '02',
      oddsKey: 'Equal',
      text: 113,
      fullText: equal,
      player,
      bDouble: false,
    },
    { id, name: `${name}double`, limit: '03', oddsKey: 'NoNiu', text: 114, fullText: double, player, bDouble: true },
  ];
});

export function NiuClassOf(hand: DealtHand): NiuHandClass | undefined {
  const cards = WholeHand(hand, 5);
  if (!cards) return undefined;
  if (cards.every(IsFaceCard)) return WU_GONG;
  const values = cards.map((card) => Math.min(card.rank, 10));
  const bull = values.reduce((sum, value) => sum + value) % 10;
  // Three cards make a multiple of ten exactly when the other two leave the same rest as the whole hand.
  const bBull = values.some((a, index) => values.slice(index + 1).some((b) => (a + b) % 10 === bull));
  if (!bBull) return NO_NIU;
  return bull === 0 ? NIU_NIU : bull + 1;
}

const namedClasses: Record<'full' | 'short' | 'replay', Record<NiuHandClass, TextID>> = {
  full: { [NO_NIU]: 6460, [NIU_NIU]: 6385, [WU_GONG]: 682 },
  short: { [NO_NIU]: 37, [NIU_NIU]: 38, [WU_GONG]: 39 },
  replay: { [NO_NIU]: 681, [NIU_NIU]: 44, [WU_GONG]: 682 },
};

/** The short form fits a small road cell: a bull of 1 to 9 is its bare number. */
export function NiuLabel(
  handClass: NiuHandClass | undefined,
  form: keyof typeof namedClasses = 'full',
): HandLabel | undefined {
  if (handClass === undefined) return undefined;
  const text = namedClasses[form][handClass];
  if (text) return { text };
  const detail = String(handClass - 1);
  return form === 'short' ? { detail } : { text: 38, detail };
}

export interface NiuRound extends FourHandRound {
  classes: PerHand<NiuHandClass>;
}

export function DecodeNiuRound(code: NiuRoundCode | undefined): NiuRound | undefined {
  if (!IsResult(code)) return undefined;
  const classes = PerHand((hand) => DigitAt(code, 100, hand) % NIU_WON);
  if (classes.some((handClass) => handClass < NO_NIU || handClass > WU_GONG)) return undefined;
  return {
    classes,
    outcomes: players.map((player): Outcome => (DigitAt(code, 100, player) > NIU_WON ? 'win' : 'lose')),
    labels: classes.map((handClass) => NiuLabel(handClass)),
  };
}

export const NiuRounds = (history: HistoryData | undefined): NiuRound[] =>
  FlatRoad(history, 'dataArr1').flatMap((code) => DecodeNiuRound(code) ?? []);

/** Where in `dtOdds` an area's multiple for a round stands. A double bet follows the class of the hand that won. */
export function NiuOdds(areaID: number, code: NiuRoundCode | undefined): { key: string; index: 0 | 1 } | undefined {
  const area = niuNiu.areaByID.get(areaID);
  const round = DecodeNiuRound(code);
  if (!area || !round) return undefined;
  const bWon = round.outcomes[area.player - 1] === 'win';
  const key = oddsIntToStr[area.bDouble ? round.classes[bWon ? area.player : 0] : 0];
  return key === undefined ? undefined : { key, index: bWon ? 1 : 0 };
}

export const niuNiu: FourHandGame<NiuArea> = {
  ...DefineGame(dtGameID.niuNiuNet, 44, areas),
  handAreas: PerHand((hand) => Range(10 * hand + 1, 10 * hand + 5)),
  handTexts: [283, 281, 287, 290],
  openingAreas: [0],
  winAreas: [1, 3, 5],
  winCounters: ['player1Count', 'player2Count', 'player3Count'],
  Label: (hand) => NiuLabel(NiuClassOf(hand)),
  Rounds: NiuRounds,
};
