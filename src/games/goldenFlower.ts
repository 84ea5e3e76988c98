/*
 * Describes a duel between a blue and a red side: its bet areas, its counters and two ways to name
 * a hand. Both namings go through `DuelLabel` with their own text table, one for the panel and one
 * for the road.
 */
import { dtGameID } from '../protocol/gameID';
import { type DuelGame, DuelLabel, type HandTypeTexts, handTypeTexts } from './duel';
import { DefineGame } from './types';

const areas = [
  { id: 1, name: 'Phoenix', limit: '02', text: 6163 },
  { id: 2, name: 'Dragon', limit: '02', text: 31 },
  { id: 3, name: 'Pair9Plus', limit: '03', text: 6164, fullText: 224 },
  { id: 4, name: 'Straight', limit: '04', text: 6165, fullText: 227 },
  { id: 5, name: 'Flush', limit: '05', text: 6166 },
  { id: 6, name: 'StraightFlush', limit: '06', text: 6167 },
  { id: 7, name: 'AnyTriple', limit: '07', text: 6168 },
] as const;

/**
 * The later keys override those spread in from `handTypeTexts`, so the shared table stays
 * unchanged.
 */
const panelTexts: HandTypeTexts = { ...handTypeTexts, AnyTriple: 6498, HighCard: 6499 };
const roadTexts: HandTypeTexts = { ...handTypeTexts, TwoThreeFive: 166 };

export const goldenFlower: DuelGame = {
  ...DefineGame(
    dtGameID.goldenFlowerNet,
    173,
    areas.map((area) => ({ ...area, oddsKey: area.name })),
  ),
  sideTexts: { blue: 302, red: 91 },
  counters: { blue: 'dragonCount', red: 'phoenixCount', tie: 'tieCount' },
  // This type skips `DuelLabel` and is named by text 6497 alone.
  Label: (hand) => (hand.type === 'TwoThreeFive' ? { text: 6497 } : DuelLabel(hand, panelTexts)),
  RoadLabel: (hand) => DuelLabel(hand, roadTexts),
};
