/*
 * Sets up the three bets of this duel game and picks the odds key for Luck, whose pay depends on
 * the winning hand.
 */
import { dtGameID } from '../protocol/gameID';
import { type DuelGame, type DuelHand, DuelLabel, handTypeTexts } from './duel';
import { DefineGame } from './types';

/** The `dtOdds` key by which Luck is paid on a winning hand, if its type has one. */
export function LuckOddsKey({ type }: Pick<DuelHand, 'type'>): string | undefined {
  // These two types pay nothing on Luck, so they have no key.
  if (type === 'HighCard' || type === 'TwoThreeFive') return undefined;
  // Type names double as odds keys, so a flush gives `Flush`; a pair alone is renamed.
  return type === 'Pair' ? 'Pair9Plus' : type;
}

const Label = (hand: DuelHand) => DuelLabel(hand, handTypeTexts);

export const redBlack: DuelGame = {
  ...DefineGame(dtGameID.redBlackNet, 6225, [
    { id: 1, name: 'Red', limit: '01', oddsKey: 'Red', text: 118 },
    { id: 2, name: 'Black', limit: '02', oddsKey: 'Black', text: 117 },
    { id: 3, name: 'Luck', limit: '03', oddsKey: 'Pair9Plus', text: 6227 },
  ]),
  sideTexts: { blue: 336, red: 319 },
  sideLetters: { blue: 'bead_black', red: 'bead_red' },
  counters: { blue: 'blackCount', red: 'redCount', tie: 'tieCount' },
  Label,
  RoadLabel: Label,
};
