import type { LimitCode } from '../protocol/serverMessage';
import type { TextID } from '../texts/texts';

export interface BetArea {
  /** `betArea` on the wire. Roulette's reach 2^37, so never `&` or `<<` them: use `BitwiseAND`. */
  id: number;
  name: string;
  /** The limit pair that holds for this area. */
  limit: LimitCode;
  /** Both limits are this many times the pair's, before rounding up. */
  limitFactor?: number;
  /** Its key in `dtOdds`. */
  oddsKey: string;
  /** The place of its win multiple in that entry, where it is not 1. */
  oddsIndex?: number;
  /** Digits that stand before the words: the 1 of fan tan's "1 Nim 2". */
  lead?: string;
  /** The label is `lead`, the words of this text and `detail`, each if there is one. */
  text?: TextID;
  /** The part of the label that is the same in every language, such as "1, 2, 3". */
  detail?: string;
  /** Its name away from the board, as in a settlement row, where the label would not do. */
  fullText?: TextID;
}

/** What is true of a game on every screen. */
export interface Game<Area extends BetArea = BetArea> {
  id: number;
  /** Its name. */
  text: TextID;
  /** In the order in which bets are sent. */
  areas: readonly Area[];
  betAreaIntToStr: Readonly<Record<number, string>>;
  betAreaStrToInt: Readonly<Record<string, number>>;
  areaByID: ReadonlyMap<number, Area>;
  /** For a game with areas that close late in a shoe. */
  IsAreaClosed?(areaID: number, gameNoRound: number): boolean;
}

export function DefineGame<Area extends BetArea>(
  id: number,
  text: TextID,
  areas: readonly Area[],
  IsAreaClosed?: Game['IsAreaClosed'],
): Game<Area> {
  return {
    IsAreaClosed,
    id,
    text,
    areas,
    betAreaIntToStr: Object.fromEntries(areas.map((area) => [area.id, area.name])),
    betAreaStrToInt: Object.fromEntries(areas.map((area) => [area.name, area.id])),
    areaByID: new Map(areas.map((area) => [area.id, area])),
  };
}

/** An area whose odds go by its own name. */
export function NamedArea(id: number, name: string, limit: LimitCode, text: TextID): BetArea {
  return { id, name, limit, oddsKey: name, text };
}

/** In the order of `names`. A name that the game lacks is left out. */
export const AreasNamed = <Area extends BetArea>(game: Game<Area>, names: readonly string[]): Area[] =>
  names.flatMap((name) => game.areas.filter((area) => area.name === name));

export const IDsOf = (areas: readonly BetArea[]): number[] => areas.map((area) => area.id);
