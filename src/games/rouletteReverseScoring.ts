/*
 * Derives the reverse-scoring game from plain roulette, keeping its area ids and order but
 * swapping the traits of a winning number.
 */
import { dtGameID } from '../protocol/gameID';
import { type RouletteArea, type RouletteGame, roulette } from './roulette';
import { opposite } from './traits';
import { DefineGame } from './types';

const LAST_OUTSIDE_ORDINAL = 49;

/**
 * Straight-up areas are copied, as changing `limit` in place would alter plain roulette too.
 */
const areas = roulette.areas
  .filter((area) => area.ordinal <= LAST_OUTSIDE_ORDINAL)
  .map((area): RouletteArea => (area.kind === 'straight' ? { ...area, limit: '04' } : area));

export const rouletteReverseScoring: RouletteGame = {
  ...DefineGame(dtGameID.rouReverseScoringNet, 6514, areas),
  Traits(number) {
    const plain = roulette.Traits(number);
    return plain && { color: opposite[plain.color], parity: opposite[plain.parity], size: opposite[plain.size] };
  },
};
